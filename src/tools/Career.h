#pragma once

#include <functional>
#include <map>
#include <string_view>

#include "gameplay/GameMode.h"
#include "tools/Session.h"

namespace game {

struct Limits;

// A player who begins with nothing and makes his way through the campaign by the real menus. He
// spends what he earns on his gun and his first soldier, though a cautious one, and whoever keeps
// losing at a level, sees to it first that he has a medkit. Once his gold would make another gun
// the better one, he keeps to that.
class Career {
 public:
  struct Setup {
    std::uint64_t seed = 1;
    bool upgrades = true;
    bool buysMedkits = false;
    bool watchesVideos = false;      // whatever they are offered for on his way
    const Limits* person = nullptr;  // absent: the scripted player himself
  };
  struct Outcome {
    bool isWon = false;
    int tries = 0;         // at this level, with this one
    float healthLost = 0;  // 1 is all that he has
    float seconds = 0;     // of play
    int coins = 0;         // gold
    Vec2 place;            // where he ended
  };
  explicit Career(const Setup& setup);

  Outcome Attempt(int level, GameMode::Mode mode = GameMode::NORMAL);
  float Hours();  // of play so far

 private:
  void Reach(std::string_view button);
  bool WatchVideo();  // false: none is offered
  void Click(std::string_view button);
  void OpenLoadout(int level, GameMode::Mode mode);
  void Choose(GameMode::Mode mode);
  Outcome Fight(int earlierTries);
  void OpenChests();
  void BuyMedkit();
  int GunToPayFor() const;
  void Spend();
  void HoldBestGun();
  void OpenWeapon(int gun);
  void OpenSoldiers();
  bool Improve(const std::function<int()>& progress);

  const Setup setup_;
  Session session_;
  std::map<std::pair<GameMode::Mode, int>, int> tries_;  // by level
  std::uint64_t fights_ = 0;
  int income_ = 0;  // gold of the last victory
  const LocalTime start_ = session_.clock().Local();
};

}  // namespace game
