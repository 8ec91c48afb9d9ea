/*
 * Starts the scene of a boss and waits until the game runs and the boss is there, so boss and
 * player are set once the constructor returns. Tests then drive the fight through the health of
 * the two.
 */
#pragma once

#include <stdexcept>

#include "bosses/frame/BossFrame.h"
#include "gameplay/GameState.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "tools/BossFight.h"
#include "tools/Session.h"

namespace game {

// A boss fight that has just begun, with nobody at the keys.
struct BossArena : Session {
  explicit BossArena(const BossKind& kind, GameMode::Mode mode = GameMode::NORMAL) {
    PrepareBossFight(kind, mode);
    Begin(kind);
  }
  explicit BossArena(EBoss which, GameMode::Mode mode = GameMode::NORMAL)
      : BossArena(*FindBossKind(which), mode) {}

  void Begin(const BossKind& kind) {
    Start(kind.scene);
    if (!WaitUntil([] { return IsGameRunning() && BossOfScene(); }))
      throw std::runtime_error(Text(kind.name, " does not begin"));
    boss = BossOfScene();
    player = Game().player;
  }

  void WoundTo(float share) {
    // Only ever takes health away: at 300 of 300 a share of 0.5 costs 150, and at 100 nothing
    // happens.
    const float excess = boss->HP - share * boss->MaxHP();
    if (excess > 0) boss->AddHealthPoint(-excess, EWeapon::EXCEPTION);
  }
  void Kill() { boss->AddHealthPoint(-2 * boss->MaxHP(), EWeapon::EXCEPTION); }
  // Whether he had been hurt.
  bool Heal() {
    // The exchange fills his health and returns what he had before.
    return std::exchange(player->HP, player->_PlayerData->HPMax()) < player->_PlayerData->HPMax();
  }

  Ref<BossFrame> boss;
  Ref<PlayerMain> player;
};

}  // namespace game
