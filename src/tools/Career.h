#pragma once

#include <boost/describe/enum.hpp>
#include <map>
#include <optional>
#include <string_view>
#include <vector>

#include "gameplay/GameMode.h"
#include "menus/weapons/ETypeWeapon.h"
#include "tools/Session.h"

namespace game {

struct Limits;

// What somebody spends his gold, gems and fragments on.
enum class Manner {
  best,    // his soldier and the gun that they make the best one
  first,   // his soldier and his first gun
  guns,    // guns alone, until he has lost a few times in a row and sees the soldiers' red mark
  marks,   // whatever bears a red mark, in turn
  evenly,  // whatever he has, the weakest first
  nothing,
};
BOOST_DESCRIBE_ENUM(Manner, best, first, guns, marks, evenly, nothing)

// A player who begins with nothing and makes his way through the campaign by the real menus. A
// cautious one, and whoever keeps losing at a level, sees to it first that he has a medkit.
class Career {
 public:
  struct Setup {
    std::uint64_t seed = 1;
    Manner spends = Manner::best;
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
  // A weapon of a tab or, without one, a soldier.
  struct Ware {
    std::optional<ETypeWeapon> tab;
    int id = 0;
    auto operator<=>(const Ware&) const = default;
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
  void Spend();
  void PayForGunAndSoldier();
  int GunToPayFor() const;
  void FollowMarks();
  void HoldTheBest();
  void Open(const Ware& ware);
  void OpenCard(int card);
  bool Improve(const Ware& ware);

  const Setup setup_;
  Session session_;
  std::map<std::pair<GameMode::Mode, int>, int> tries_;  // by level
  std::uint64_t fights_ = 0;
  int income_ = 0;             // gold of the last victory
  Ware lastWare_;              // that bore a red mark
  bool mindsSoldier_ = false;  // though he wanted guns alone
  const LocalTime start_ = session_.clock().Local();
};

}  // namespace game
