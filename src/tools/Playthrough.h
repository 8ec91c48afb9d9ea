#pragma once

#include <array>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>

#include "core/Game.h"
#include "engine/World.h"
#include "gameplay/EGamePlay.h"
#include "tools/Screens.h"
#include "tools/levels/FoesInView.h"

namespace game {

const char* NameOf(EGamePlay result);  // "won", "lost" or "stuck"

// Plays levels without a window, as fast as it can, and keeps the score. It begins with a new save.
class Playthrough {
 public:
  struct Score {
    EGamePlay state = EGamePlay::NONE;  // WIN or LOST once the level is over
    float seconds = 0;                  // of play
    int kills = 0;
    float damage = 0;  // that the soldier took
    int deaths = 0;
    int coins = 0;
    std::array<bool, 3> stars{};  // those whose conditions are met
    Vec2 place;                   // where the soldier ended
    bool operator==(const Score&) const = default;
  };

  Playthrough(std::uint64_t seed, std::shared_ptr<InputSource> player, Vec2 screen = kScreens[0]);
  ~Playthrough();

  void Start(const std::string& level);
  std::function<void()> beforeFrame;  // what else goes on meanwhile
  // False once the level is over, or was left.
  bool Frame();
  const Score& Play(const std::string& level);

  const Score& score() const { return score_; }
  const FoesInView& foes() const { return foes_; }
  World& world() { return world_; }

 private:
  void KeepScore();

  World world_;
  std::string level_;
  Score score_;
  FoesInView foes_;
  float health_ = 0;  // of the soldier in the last frame
};

}  // namespace game
