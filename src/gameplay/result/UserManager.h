#pragma once

namespace game {

// How the player has fared since the program began.
class UserManager {
 public:
  static UserManager& User() {
    static UserManager user;
    return user;
  }

  void YouLost() { ++countLostRepeat_; }
  void ResetCountRepeat() { countLostRepeat_ = 0; }
  int CountLost() const { return countLostRepeat_; }  // games in a row
  bool RepeatLost() const { return countLostRepeat_ > 0; }

 private:
  int countLostRepeat_ = 0;
};

}  // namespace game
