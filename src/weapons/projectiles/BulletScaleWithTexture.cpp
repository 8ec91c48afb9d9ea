#include "weapons/projectiles/BulletScaleWithTexture.h"

#include <algorithm>

#include "bosses/EBoss.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"

namespace game {
namespace {

// Light added to a bright sky or to snow does not show.
bool IsPlaceBright() {
  const GameMode::ModePlay mode = GameMode::Instance().modePlay;
  if (mode == GameMode::Campaign) {
    const Ref<GameManager>& game = GameManager::Instance();
    return game && game->Level >= 12 && game->Level < 36;
  }
  if (mode != GameMode::Boss_Mode) return false;
  using enum EBoss;
  constexpr EBoss kInTheOpen[] = {Spider_Toxic,        War_Bunker,    Super_Spider,
                                  Mechanical_Scorpion, Schneider_G25, Ultron};
  return std::ranges::find(kInTheOpen, ProfileManager::bossCurrent) != std::end(kInTheOpen);
}

}  // namespace

void BulletScaleWithTexture::WhenSwitchedOn() {
  IsPlaceBright() ? SetShaderNonSoft() : SetShaderSoft();
}

void BulletScaleWithTexture::BecameInvisible() { object().Switch(false); }

}  // namespace game
