/*
 * Holds the one mode object of the program and answers from it how hard the present game is; what
 * is open to the player comes from the loaded profiles instead. The `Play` methods set the fields
 * before a fight, and `EMode` and `GetMode` read them later. Campaign and boss mode keep separate
 * difficulties, so choosing one leaves the other as it was.
 */
#include "gameplay/GameMode.h"

#include <algorithm>

#include "core/persistence/ProfileManager.h"
#include "gameplay/Difficulty.h"
#include "gameplay/GameManager.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/campaign/CampaignProfile.h"

namespace game {

GameMode& GameMode::Instance() {
  static GameMode mode;
  return mode;
}

void GameMode::PlayLevel(ELevel level, Mode difficulty) {
  const bool isSpecial = static_cast<int>(level) >= GameConfig::START_LEVEL_SPECIAL;
  Style = SinglPlayer;
  modePlay = isSpecial ? Special_Campaign : Campaign;
  MODE = difficulty;
  ProfileManager::eLevelCurrent = level;
}

void GameMode::PlayTutorial() {
  PlayLevel({}, TUTORIAL);
  ProfileManager::MapCurrent = ProfileManager::LevelCurrent = 0;
}

void GameMode::PlayBoss(EBoss boss, Mode difficulty) {
  Style = SinglPlayer;
  modePlay = Boss_Mode;
  modeBossMode = difficulty;
  ProfileManager::bossCurrent = boss;
}

void GameMode::PlayMatch(ModePlay mode) {
  Style = MultiPlayer;
  modePlay = mode;
}

void GameMode::BackToMenus() {
  Style = SinglPlayer;
  // `IsTutorial` looks at `MODE` alone, and neither `PlayBoss` nor `PlayMatch` sets it. Left at
  // TUTORIAL, it would make the next boss fight or match count as a tutorial.
  if (IsTutorial()) MODE = NORMAL;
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
      // With 100 levels left, log10 gives 2, so HARD yields 6 and SUPER_HARD 18; NORMAL and
      // TUTORIAL yield 1. Without a play scene it reckons with level 0.
      return CampaignFactor(mode.MODE, game ? game->Level : 0);
    case Boss_Mode:
      return BossModeFactor(mode.modeBossMode);
    case CoOpMode:
      return 5;
    default:
      return 1;
  }
}

bool GameMode::IsOpen(ModePlay mode) {
  if (mode == Boss_Mode)
    return ProfileManager::bossModeProfile->bossProfiles[kFirstBoss].CheckUnlock(NORMAL);
  if (mode == PvpMode)
    return ProfileManager::_CampaignProfile->MapsProfile[kLevelThatOpensPvp].GetStar(NORMAL) > 0;
  return true;
}

bool GameMode::IsOpen(Mode difficulty) {
  return std::ranges::any_of(
      ProfileManager::_CampaignProfile->MapsProfile,
      [=](const MapProfile& level) { return level.GetUnlocked(difficulty); });
}

void GameMode::CheckUnlockDifficulty() {
  auto& levels = ProfileManager::_CampaignProfile->MapsProfile;
  constexpr int kLevelsInMap = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  // A star in a map's last level on NORMAL opens its first level on HARD, and one on HARD opens
  // SUPER_HARD. The number of levels must be a multiple of `kLevelsInMap`, or the last index would
  // run past the end.
  for (size_t first = 0; first < levels.size(); first += kLevelsInMap)
    for (const int difficulty : {NORMAL, HARD})
      if (levels[first + kLevelsInMap - 1].GetStar(difficulty) > 0)
        levels[first].SetUnlocked(difficulty + 1, true);
}

}  // namespace game
