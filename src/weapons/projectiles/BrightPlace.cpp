/*
 * Decides from the game mode whether the background is bright: by the current boss in boss mode,
 * by the level number in the campaign. Other modes count as dark.
 */
#include "weapons/projectiles/BrightPlace.h"

#include <algorithm>

#include "bosses/EBoss.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"

namespace game {
namespace {

// Both ends are included: 12 and 35 are bright, 11 and 36 are not.
constexpr int kFirstBrightLevel = 12;  // the desert and the snow
constexpr int kLastBrightLevel = 35;
constexpr EBoss kBrightArenas[] = {EBoss::Spider_Toxic,  EBoss::War_Bunker,
                                   EBoss::Super_Spider,  EBoss::Mechanical_Scorpion,
                                   EBoss::Schneider_G25, EBoss::Ultron};

}  // namespace

bool IsPlaceBright() {
  const GameMode::ModePlay mode = GameMode::Instance().modePlay;
  if (mode == GameMode::Boss_Mode)
    return std::ranges::count(kBrightArenas, ProfileManager::bossCurrent) > 0;
  // Without a game manager, a campaign counts as dark.
  const Ref<GameManager>& game = GameManager::Instance();
  return mode == GameMode::Campaign && game && game->Level >= kFirstBrightLevel &&
         game->Level <= kLastBrightLevel;
}

}  // namespace game
