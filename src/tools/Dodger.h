#pragma once

#include <functional>
#include <utility>
#include <vector>

#include "core/Game.h"
#include "engine/SceneObject.h"

namespace game {

class PlayerMain;

// The scripted player's eye for danger. It knows no enemy: it sees what stands on the layers that
// hurt, omens and warnings included, and supposes that all of it goes on as it moves now.
class Dodger {
 public:
  struct Move {
    int way = 0;  // -1 is left
    bool jumps = false;
    bool sits = false;
    bool operator==(const Move&) const = default;
  };
  struct Plan {
    static constexpr float kNever = 99;  // s
    int way = 0;
    float runsFor = kNever;  // s
    float jumpsAt = kNever;  // s
    bool sits = false;

    Move FirstMove() const;
    void GoOn();  // by a frame
  };
  struct Threat {
    Rect area;
    Vec2 velocity;
    float from = 0;    // s until it hurts
    float until = 99;  // s until it no longer does
  };

  // The wish itself where that is safe, or else the way out that costs least. Once a frame.
  Move Choose(const PlayerMain& player, Move wish, bool isInHurry);

  std::function<bool(const SceneObject& danger)> knows;  // asked once a frame; absent: all
  size_t follows = 1000;                                 // dangers at once, the nearest ones

 private:
  void Look(Vec2 from);
  void Note(const SceneObject& object);
  Vec2 Track(const SceneObject& object, Vec2 place);

  std::vector<Threat> threats_;
  std::vector<std::pair<const SceneObject*, Vec2>> seen_, seenBefore_;
  Plan plan_;
  int framesHeldBack_ = 0;
};

}  // namespace game
