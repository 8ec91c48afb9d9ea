#include "tools/Career.h"

#include <algorithm>
#include <stdexcept>

#include "core/data/DataLoader.h"
#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "gameplay/GameState.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/InLevel.h"
#include "player/BoosterProfile.h"
#include "player/KorrinProfile.h"
#include "player/PlayerMain.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/Mission.h"
#include "tools/Person.h"
#include "tools/ScriptedPlayer.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr float kGlance = 0.7f;       // s between two clicks
constexpr int kMostTries = 90;        // to get to a button
constexpr float kLongestFight = 900;  // s
constexpr int kTriesWithoutMedkit = 3;
constexpr int kGunsLead = 3;  // steps by which the gun stays ahead of the soldier
constexpr std::string_view kMaps[] = {"Jungle", "Desert", "Winter", "Harbour", "Volcano"};
constexpr std::string_view kHome = "Modes/Campaign";
// What he presses, in this order, to get rid of whatever stands in his way.
constexpr std::string_view kWaysOn[] = {"Front/Skip",
                                        "Window/Claim",
                                        "Later",
                                        "Buttons/No",
                                        "Ok",
                                        "Window/Close",
                                        "Anywhere",
                                        "Placard/Close",
                                        "Congratulation/Skip",
                                        "Congratulation/Continue"};
constexpr std::string_view kWaysHome[] = {"Buttons/Menu", "Buttons/Restart", "Other/Home"};

int GunProgress() {
  const WeaponProfile& gun = *ProfileManager::weaponsRifle.at(*ProfileManager::rifleGunCurrentId);
  return gun.GetLevelUpgrade() + gun.GetRankUpped();
}

int SoldierProgress() {
  const KorrinProfile& soldier = *ProfileManager::korrins[0];
  return soldier.LevelUpgrade + soldier.RankUpped;
}

template <class Buttons>
bool ClickAny(Session& session, const Buttons& buttons) {
  for (const std::string_view button : buttons) {
    if (!session.Find(button)) continue;
    session.Click(button);
    return true;
  }
  return false;
}

bool HasResult() {
  const Ref<GameManager>& game = GameManager::Instance();
  return game && game->StateManager->popupEndMission->isActive();
}

}  // namespace

Career::Career(const Setup& setup) : setup_(setup), session_({.seed = setup.seed}) {
  session_.Start();
  session_.Wait(2 * kGlance);
  session_.Click(kHome);
  session_.WaitForScene("Tutorial");
  Fight(0);
}

float Career::Hours() {
  return std::chrono::duration<float, std::ratio<3600>>(session_.clock().Local() - start_).count();
}

void Career::Reach(std::string_view button) {
  for (int tries = 0; tries < kMostTries; ++tries) {
    session_.Wait(kGlance);
    if (session_.Find(button) && !session_.Find(kWaysOn[0])) return;
    if (ClickAny(session_, kWaysOn) || button != kHome || ClickAny(session_, kWaysHome)) continue;
    if (!GameManager::Instance()) session_.Press(Key::Back);
  }
  throw std::runtime_error(Text("he finds no ", button, " in ", session_.world().sceneName()));
}

void Career::Click(std::string_view button) {
  Reach(button);
  session_.Click(button);
}

Career::Outcome Career::Fight(int earlierTries) {
  if (setup_.person) {
    session_.HandOver(
        std::make_shared<Person>(*setup_.person, setup_.seed + ++fights_, earlierTries));
  } else {
    session_.HandOver(std::make_shared<ScriptedPlayer>());
  }
  Outcome outcome{.tries = earlierTries + 1};
  float health = 0;
  const auto isOver = [&] {
    const float before = std::exchange(health, LocalSoldier().PercentHP());
    outcome.healthLost += std::max(before - health, 0.0f);
    if (GameState() == EGamePlay::LOST || World::Current().isPlayHeld) ClickAny(session_, kWaysOn);
    return HasResult();
  };
  if (!session_.WaitUntil(isOver, kLongestFight))
    throw std::runtime_error(Text(session_.world().sceneName(), " has no end"));
  session_.HandOver(nullptr);
  const GameManager& game = *GameManager::Instance();
  outcome.isWon = game.StateManager->popupEndMission->state == EndMission::CampaignWin;
  outcome.seconds = game.mMission->TimeGamePlay;
  outcome.coins = game.COIN_COLLECTED;
  outcome.place = game.player->GetPosition();
  return outcome;
}

Career::Outcome Career::Attempt(int level, GameMode::Mode mode) {
  int& tries = tries_[{mode, level}];
  if ((setup_.buysMedkits || tries >= kTriesWithoutMedkit) &&
      ProfileManager::boosterProfile->GetItem(EBooster::MEDKIT) == 0) {
    OpenLoadout(level, mode);
    BuyMedkit();
  }
  if (setup_.upgrades) Spend();
  OpenLoadout(level, mode);
  Click("Right/Start");
  const std::string scene = Text("Level ", level);
  if (!session_.WaitUntil([&] { return session_.world().sceneName() == scene; }, 2))
    Click("WarningUpgrade/Window/Next");  // though he is warned that he is weak
  session_.WaitForScene(scene);
  return Fight(tries++);
}

void Career::OpenLoadout(int level, GameMode::Mode mode) {
  constexpr int kLevelsInMap = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  const int map = level / kLevelsInMap;
  const bool isNextCampaign = level == 0 && mode != GameMode::NORMAL;
  const int mapBefore =
      isNextCampaign ? std::size(kMaps) - 1 : std::max(level - 1, 0) / kLevelsInMap;
  Reach(kHome);
  Click(kHome);
  Click(Text("Maps/", kMaps[mapBefore]));
  Choose(isNextCampaign ? GameMode::Mode{mode - 1} : mode);
  OpenChests();
  Click(Text("Maps/", kMaps[map]));
  Choose(mode);
  const std::string marker = Text("Level", map + 1, '-', level % kLevelsInMap + 1);
  Click(DataLoader::missionDataRoot_Normal[level].missionDataLevel.idBoss < 0 ? marker
                                                                              : marker + "Boss");
  Click("Level/Start");
}

void Career::Choose(GameMode::Mode mode) {
  constexpr std::string_view kChoices[] = {"Chooser/Normal", "Chooser/Hard", "Chooser/Crazy"};
  if (mode == GameMode::NORMAL) return;
  Click("Difficulty/Chosen");
  Click(kChoices[mode]);
}

void Career::BuyMedkit() {
  const BoosterProfile& boosters = *ProfileManager::boosterProfile;
  if (PopupManager::Owned(Item::Gold) < boosters.GetItemPrice(EBooster::MEDKIT)) return;
  Click("Right/Medkit/Plus");
  Click("Buy/Window/Buy");
}

void Career::OpenChests() {
  for (const char* chest : {"Chest1/Chest", "Chest2/Chest", "Chest3/Chest"}) Click(chest);
}

void Career::TakeSecondGun() {
  const WeaponProfile& first = *ProfileManager::weaponsRifle[EWeaponProfile::M4A1];
  const WeaponProfile& second = *ProfileManager::weaponsRifle[EWeaponProfile::MACHINE];
  const GunValue& value = second.Gun_Value;
  if (second.GetGunBuy() || PopupManager::Owned(value.CurrencyUnlock) < value.ValueUpgrade(0))
    return;
  int gold = PopupManager::Owned(Item::Gold);
  int level = 0;
  while (level + 1 < GameConfig::WEAPON_LEVEL_RANKUP &&
         (gold -= value.ValueUpgrade(level + 1)) >= 0)
    ++level;
  if (second.PowerByLevel(level) <= first.Power()) return;
  Reach(kHome);
  Click("Arms/Weapons");
  Click("Cards/Card1");
  Click("Buttons/UnlockByFragments");
}

void Career::Spend() {
  TakeSecondGun();
  const auto gun = [this] { return Improve("Arms/Weapons", GunProgress); };
  const auto soldier = [this] { return Improve("Arms/Soldiers", SoldierProgress); };
  while (GunProgress() <= SoldierProgress() + kGunsLead ? gun() || soldier() : soldier() || gun()) {
  }
}

bool Career::Improve(std::string_view form, int (*progress)()) {
  constexpr std::string_view kSteps[] = {"Buttons/Upgrade", "Buttons/RankUp"};
  const int before = progress();
  Reach(kHome);
  Click(form);
  Reach("Other/Home");
  if (ClickAny(session_, kSteps)) {
    session_.Wait(kGlance);
    if (session_.Find("Confirm")) session_.Click("Confirm");
  }
  return progress() > before;
}

}  // namespace game
