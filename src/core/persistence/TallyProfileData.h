#pragma once

#include "core/persistence/RangedProfileData.h"

namespace game {

// A saved count that moves during a fight, where enciphering and writing it each time is too dear.
class TallyProfileData {
 public:
  explicit TallyProfileData(std::string_view tag, std::int32_t defaultValue = 0)
      : stored_(tag, defaultValue, 0), count_(stored_) {}

  std::int32_t Data() const { return count_; }
  operator std::int32_t() const { return count_; }
  void setValue(std::int32_t count) {
    Note(count);
    Save();
  }
  void Note(std::int32_t count) { count_ = std::max(count, 0); }  // in memory, until `Save`
  void Save() { stored_.setValue(count_); }

 private:
  RangedProfileData stored_;
  std::int32_t count_;
};

}  // namespace game
