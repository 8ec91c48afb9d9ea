#pragma once

#include <memory>
#include <string>

#include "core/Calendar.h"
#include "core/persistence/BaseProfileDataType.h"

namespace game {

// The days on which something that comes once a day was due. The key holds the newest one's day of
// the year, which is all that older saves have; its year and the days before it stand beside it.
class SavedDay {
 public:
  enum Form { Enciphered, Plain };
  explicit SavedDay(std::string_view key, Form form = Enciphered);

  int day() const { return day_.Get(-1); }  // of the year; -1 for never
  // Each day is new once, however the clock goes to and fro within a month. Days that lie ahead,
  // saved by a clock that was wrong, hold nobody up.
  bool IsNewDay(LocalTime now = LocalNow()) const;
  void Set(LocalTime now = LocalNow());

 private:
  struct Number {
    int Get(int missing) const;
    void Set(int value) const;

    std::string key;
    std::shared_ptr<IntProfileData> enciphered;  // absent in the plain form
  };
  static constexpr int kDaysKept = 32;

  int DaysAhead(LocalTime now) const;  // of the newest day

  Number day_, year_;
  Number kept_;  // a bit for each day back from the newest one
};

}  // namespace game
