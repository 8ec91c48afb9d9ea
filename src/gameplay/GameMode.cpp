#include "gameplay/GameMode.h"

#include "core/persistence/ProfileManager.h"
#include "gameplay/Difficulty.h"
#include "gameplay/GameManager.h"
#include "menus/campaign/CampaignProfile.h"

namespace game {

GameMode& GameMode::Instance() {
  static GameMode mode;
  return mode;
}

int GameMode::EMode() const {
  if (Style == MultiPlayer) return SUPER_HARD;
  if (modePlay == Campaign) return MODE;
  if (modePlay == Boss_Mode) return modeBossMode;
  return NORMAL;
}

float GameMode::GetMode() {
  const GameMode& mode = Instance();
  const Ref<GameManager>& game = GameManager::Instance();
  switch (mode.modePlay) {
    case Campaign:
      return CampaignFactor(mode.MODE, game ? game->Level : 0);
    case Boss_Mode:
      return BossModeFactor(mode.modeBossMode);
    case CoOpMode:
      return 5;
    default:
      return 1;
  }
}

void GameMode::CheckUnlockDifficulty() {
  auto& levels = ProfileManager::_CampaignProfile->MapsProfile;
  constexpr int kLevelsInMap = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  for (size_t first = 0; first < levels.size(); first += kLevelsInMap)
    for (const int difficulty : {NORMAL, HARD})
      if (levels[first + kLevelsInMap - 1].GetStar(difficulty) > 0)
        levels[first].SetUnlocked(difficulty + 1, true);
}

}  // namespace game
