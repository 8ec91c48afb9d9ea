/*
 * Builds the line that says what is being played, in the interface's language. MatchTitle chooses
 * by game mode; boss fights and campaign levels with a boss share BossTitle, which takes the name
 * from NameOf.
 */
#include "gameplay/result/MatchTitle.h"

#include "bosses/EBoss.h"
#include "core/data/ELevel.h"
#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "engine/Text.h"
#include "gameplay/BossOfLevel.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

std::string BossTitle(EBoss boss) { return Text(GetText(Localization0::Boss), ": ", NameOf(boss)); }

std::string CampaignTitle() {
  const int level = Game().Level;
  constexpr int kLevelsInMap = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  // Level counts on through all maps: with 10 levels in a map, level 13 would give map 1 and stage
  // 3, both from 0.
  const std::string title = Text(GetText(Localization0::Campaign), ' ',
                                 StageName(level / kLevelsInMap, level % kLevelsInMap));
  const std::optional<EBoss> boss = BossOfLevel();
  return boss ? Text(title, " (", BossTitle(*boss), ')') : title;
}

}  // namespace

std::string NameOf(EBoss boss) {
  // The boss names in Localization0 must follow Heroic_Mech in the order of EBoss: boss 2 takes
  // the entry two places after it.
  const int first = static_cast<int>(Localization0::Heroic_Mech);
  return GetText(Localization0{first + static_cast<int>(boss)});
}

std::string MatchTitle(int maxPlayers) {
  const GameMode& mode = GameMode::Instance();
  switch (mode.modePlay) {
    case GameMode::Boss_Mode:
      return BossTitle(ProfileManager::bossCurrent);
    case GameMode::PvpMode:
      return GetText(Localization0::PVP) + (maxPlayers < 3 ? " 1-1" : " 1-3");
    case GameMode::CoOpMode:
      return GetText(Localization0::CoOp);
    case GameMode::Endless:
      return GetText(Localization0::Endless);
    default:
      return mode.IsTutorial() ? GetText(Localization0::Tutorial) : CampaignTitle();
  }
}

}  // namespace game
