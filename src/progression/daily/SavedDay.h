#pragma once

#include <memory>
#include <string>

#include "core/Calendar.h"
#include "core/persistence/BaseProfileDataType.h"

namespace game {

// The day on which something that comes once a day was last due. Its key holds the day of the
// year, which is all that older saves have; the year stands beside it.
class SavedDay {
 public:
  enum Form { Enciphered, Plain };
  explicit SavedDay(std::string_view key, Form form = Enciphered);

  int day() const { return day_.Get(-1); }  // of the year; -1 for never
  // A clock that is set back brings no new day, or going to and fro would pay each time. What lies
  // more than a month ahead was saved by a clock that was wrong, and holds nobody up.
  bool IsNewDay(LocalTime now = LocalNow()) const;
  void Set(LocalTime now = LocalNow());

 private:
  struct Number {
    int Get(int missing) const;
    void Set(int value) const;

    std::string key;
    std::shared_ptr<IntProfileData> enciphered;  // absent in the plain form
  };
  Number day_, year_;
};

}  // namespace game
