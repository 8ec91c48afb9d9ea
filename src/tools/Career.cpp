/*
 * Plays the game through its buttons, as a person does, and reports how each fight went. `Attempt`
 * is one round: buy a medkit if one is due, spend, open the level's loadout, start and fight. Menu
 * steps go mostly through `Click`, which has `Reach` clear popups away until the button is there;
 * an exception ends a career that gets stuck. The profiles are read directly to decide what to buy
 * and whether a purchase went through, but the buying is done by clicks. Tries, income and the
 * last ware tried carry over between attempts.
 */
#include "tools/Career.h"

#include <algorithm>
#include <limits>
#include <ranges>
#include <stdexcept>

#include "core/data/DataLoader.h"
#include "core/data/ELevel.h"
#include "core/data/GameConfig.h"
#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "gameplay/GameState.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/InLevel.h"
#include "menus/shell/CharacterTips.h"
#include "menus/shell/ShopTips.h"
#include "player/BoosterProfile.h"
#include "player/KorrinProfile.h"
#include "player/PlayerMain.h"
#include "progression/Prices.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/Mission.h"
#include "tools/Person.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

constexpr float kGlance = 0.7f;       // s between two clicks
constexpr int kMostTries = 90;        // to get to a button
constexpr float kLongestFight = 900;  // s
constexpr int kTriesWithoutMedkit = 3;
constexpr int kTriesUntilHeWonders = 3;
constexpr int kLevelsAhead = 10;  // whose pay he counts on when he chooses a gun
constexpr int kGunsLead = 3;      // steps by which the gun stays ahead of the soldier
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
constexpr std::string_view kVideos[] = {"Rewards/Bonus", "ForVideo", "Congratulation/Double"};
constexpr float kVideoTime = 5.5f;  // s
constexpr std::string_view kWaysHome[] = {"Buttons/Menu", "Buttons/Restart", "Other/Home"};

using enum ETypeWeapon;
// A ware without a tab is a soldier.
constexpr Career::Ware kFirstSoldier{{}, 0};

// The steps that he has paid for, or -1 as long as it is not his.
int ProgressOf(const Career::Ware& ware) {
  const auto id = static_cast<size_t>(ware.id);
  if (!ware.tab) {
    const KorrinProfile& soldier = *ProfileManager::korrins.at(id);
    const bool isOwn = ProfileManager::InforChars.at(id)->IsUnLocked;
    // Levels and ranks both count, so `Improve` sees a rank as a step, and unlocking as the step
    // up from -1.
    return isOwn ? soldier.LevelUpgrade + soldier.RankUpped : -1;
  }
  if (ware.tab == GRENADE) return ProfileManager::grenadesProfile.at(id)->LevelUpGrade;
  if (ware.tab == KNIFE) {
    const MeleProfile& melee = *ProfileManager::melesProfile.at(id);
    return melee.Unlock ? melee.LevelUpGradeMelee : -1;
  }
  const WeaponProfile& gun =
      *(ware.tab == PRIMARY ? ProfileManager::weaponsRifle : ProfileManager::weaponsSpecial).at(id);
  return gun.GetGunBuy() ? gun.GetLevelUpgrade() + gun.GetRankUpped() : -1;
}

// What bears a red mark.
std::vector<Career::Ware> Marked() {
  std::vector<Career::Ware> wares;
  const auto take = [&wares](std::optional<ETypeWeapon> tab, const std::vector<bool>& marks) {
    // The marks count from 1 and the ids from 0: a mark at 2 means ware 1. Entry 0 is not read.
    for (int i = 1; i < std::ssize(marks); ++i)
      if (marks[i]) wares.push_back({tab, i - 1});
  };
  take({}, CharacterTips::GetLisEnableTips());
  for (const ETypeWeapon tab : {PRIMARY, SPECIAL, KNIFE, GRENADE})
    take(tab, ShopTips::CheckTipTab(tab));
  return wares;
}

// What it comes to when all of the gold goes into it, as far as his fragments and gems allow.
int PowerFor(const WeaponProfile& gun, int gold) {
  const GunValue& value = gun.Gun_Value;
  const bool isFirst = &gun == ProfileManager::weaponsRifle[0].get();
  int fragments = PopupManager::Owned(value.CurrencyRankUp);
  int gems = PopupManager::Owned(Item::Gem);
  int rank = 0;
  int level = 0;
  if (gun.GetGunBuy()) {
    rank = gun.GetRankUpped();
    level = gun.GetLevelUpgrade();
  } else if ((fragments -= value.ValueUpgrade(0)) < 0) {
    // A gun that he can't even unlock promises nothing.
    return 0;
  }
  while (level < GameConfig::WEAPON_LEVEL_MAX_2) {
    // The step onto a rank's first level needs that rank. Were there ten levels to a rank, rank 0
    // at level 9 would pay gems and fragments here and then gold for level 10; a gun that already
    // has rank 1 at level 9 would pay the gold alone.
    if (level + 1 == GameConfig::WEAPON_LEVEL_RANKUP * (rank + 1)) {
      gems -= GemsForGunRank(isFirst ? 0 : 1, rank);
      fragments -= value.CostRankUp.at(rank++);
      if (gems < 0 || fragments < 0) break;
    }
    // Leaving before `level` is raised keeps it at the last step that he could pay in full.
    if ((gold -= value.ValueUpgrade(level + 1)) < 0) break;
    ++level;
  }
  return gun.PowerByLevel(level);
}

// Clicks the first one that is on the screen and leaves the rest, so the order of the list is a
// priority. The click may change the screen, so callers look again before the next.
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

// A new career begins with the tutorial: the first press on the campaign button leads there, and
// it is fought like a level.
Career::Career(const Setup& setup) : setup_(setup), session_({.seed = setup.seed}) {
  session_.Start();
  session_.Wait(2 * kGlance);
  session_.Click(kHome);
  session_.WaitForScene("Tutorial");
  Fight(0);
}

float Career::Hours() {
  // 5400 s on the session's clock make 1.5.
  return std::chrono::duration<float, std::ratio<3600>>(session_.clock().Local() - start_).count();
}

void Career::Reach(std::string_view button) {
  // 90 looks, 0.7 s apart, give the game at least 63 s to show the button.
  for (int tries = 0; tries < kMostTries; ++tries) {
    session_.Wait(kGlance);
    // As long as there is something to skip, the button doesn't count as reached. The skip button
    // has to stay first in `kWaysOn` for this.
    if (session_.Find(button) && !session_.Find(kWaysOn[0])) return;
    // One thing is pressed each time round, and then he looks again. On the way to a button other
    // than home he just waits once nothing is left to press here.
    if (WatchVideo() || ClickAny(session_, kWaysOn) || button != kHome ||
        ClickAny(session_, kWaysHome))
      continue;
    // The last resort on the way home, and just in the menus: inside a level he waits for its
    // buttons.
    if (!GameManager::Instance()) session_.Press(Key::Back);
  }
  throw std::runtime_error(Text("he finds no ", button, " in ", session_.world().sceneName()));
}

bool Career::WatchVideo() {
  // False means that nothing was pressed, so callers go on to other buttons.
  if (!setup_.watchesVideos || !ClickAny(session_, kVideos)) return false;
  session_.Wait(kVideoTime);
  return true;
}

void Career::Click(std::string_view button) {
  Reach(button);
  session_.Click(button);
}

Career::Outcome Career::Fight(int earlierTries) {
  // The seed moves on with each fight: from 5 the first gets 6 and the second 7.
  session_.HandOver(MakePlayer(setup_.person, setup_.seed + ++fights_, earlierTries));
  Outcome outcome{.tries = earlierTries + 1};
  float health = 0;
  const auto isOver = [&] {
    // Health regained isn't set against losses: 80, 50, 70 and 40 add up to 60 lost. The starting
    // 0 keeps the first look from counting as a loss.
    const float before = std::exchange(health, LocalSoldier().PercentHP());
    outcome.healthLost += std::max(before - health, 0.0f);
    const bool isStopped = GameState() == EGamePlay::LOST || World::Current().isPlayHeld;
    // A video is tried before the other ways on, which might give the fight up.
    if (isStopped && !WatchVideo()) ClickAny(session_, kWaysOn);
    return HasResult();
  };
  if (!session_.WaitUntil(isOver, kLongestFight))
    throw std::runtime_error(Text(session_.world().sceneName(), " has no end"));
  session_.HandOver(nullptr);
  // Read while the level is still loaded, since the next clicks may leave it.
  const GameManager& game = Game();
  outcome.isWon = game.StateManager->popupEndMission->state == EndMission::CampaignWin;
  outcome.seconds = game.mMission->TimeGamePlay;
  outcome.coins = game.COIN_COLLECTED;
  outcome.place = game.player->GetPosition();
  return outcome;
}

Career::Outcome Career::Attempt(int level, GameMode::Mode mode) {
  int& tries = tries_[{mode, level}];
  // Without `buysMedkits` he buys from the fourth attempt at a level on, and just when he has none
  // left.
  if ((setup_.buysMedkits || tries >= kTriesWithoutMedkit) &&
      ProfileManager::boosterProfile->GetItem(EBooster::MEDKIT) == 0) {
    // The medkit is sold on the loadout, which `Spend` may leave again, so it is opened a second
    // time below.
    OpenLoadout(level, mode);
    BuyMedkit();
  }
  mindsSoldier_ |= tries >= kTriesUntilHeWonders;
  Spend();
  OpenLoadout(level, mode);
  // Counted after spending, so that purchases don't lower the income of a win.
  const int gold = PopupManager::Owned(Item::Gold);
  Click("Right/Start");
  const std::string scene = Text("Level ", level);
  if (!session_.WaitUntil([&] { return session_.world().sceneName() == scene; }, 2))
    Click("WarningUpgrade/Window/Next");  // though he is warned that he is weak
  session_.WaitForScene(scene);
  // `Fight` gets the number before it goes up: 0 for the first attempt.
  const Outcome outcome = Fight(tries++);
  if (outcome.isWon) income_ = PopupManager::Owned(Item::Gold) - gold;
  return outcome;
}

void Career::OpenLoadout(int level, GameMode::Mode mode) {
  constexpr int kLevelsInMap = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  const int map = level / kLevelsInMap;
  const bool isNextCampaign = level == 0 && mode != GameMode::NORMAL;
  // He first looks in on the map of the level before, for its chests. With eight levels to a map,
  // level 8 lies on map 1 and level 7 on map 0. Level 0 of a harder campaign follows the last map
  // of the next easier one; level 0 of the first has none before it, and `max` keeps it on map 0.
  const int mapBefore =
      isNextCampaign ? std::size(kMaps) - 1 : std::max(level - 1, 0) / kLevelsInMap;
  Reach(kHome);
  Click(kHome);
  Click(Text("Maps/", kMaps[mapBefore]));
  Choose(isNextCampaign ? GameMode::Mode{mode - 1} : mode);
  OpenChests();
  Click(Text("Maps/", kMaps[map]));
  Choose(mode);
  const std::string marker = Text("Level", StageName(map, level % kLevelsInMap));
  Click(DataLoader::missionDataRoot_Normal[level].missionDataLevel.idBoss < 0 ? marker
                                                                              : marker + "Boss");
  Click("Level/Start");
}

void Career::Choose(GameMode::Mode mode) {
  constexpr std::string_view kChoices[] = {"Chooser/Normal", "Chooser/Hard", "Chooser/Crazy"};
  // Normal is taken as chosen already, so nothing is pressed.
  if (mode == GameMode::NORMAL) return;
  Click("Difficulty/Chosen");
  // Indexed by mode, so the names have to follow the order of GameMode's values.
  Click(kChoices[mode]);
}

void Career::BuyMedkit() {
  const BoosterProfile& boosters = *ProfileManager::boosterProfile;
  // Too little gold isn't an error: he goes on without one.
  if (PopupManager::Owned(Item::Gold) < boosters.GetItemPrice(EBooster::MEDKIT)) return;
  Click("Right/Medkit/Plus");
  Click("Buy/Window/Buy");
}

void Career::OpenChests() {
  for (const char* chest : {"Chest1/Chest", "Chest2/Chest", "Chest3/Chest"}) Click(chest);
}

void Career::Spend() {
  if (setup_.spends == Manner::nothing) return;
  if (setup_.spends == Manner::marks || setup_.spends == Manner::evenly) {
    FollowMarks();
  } else {
    PayForGunAndSoldier();
  }
  // Has to come last, since buying leaves the thing bought in his hands.
  HoldTheBest();
}

void Career::PayForGunAndSoldier() {
  // Chosen once for the round, so that his gold isn't split between guns.
  const Ware gun{PRIMARY, GunToPayFor()};
  const bool paysForSoldier = setup_.spends != Manner::guns || mindsSoldier_;
  const auto improvesEither = [&] {
    if (!paysForSoldier) return Improve(gun);
    // With the soldier at 4 the gun is paid for up to 8 before his turn comes. If the one whose
    // turn it is can't grow, the other is tried, and the loop ends when neither can.
    const bool isGunsTurn = ProgressOf(gun) <= ProgressOf(kFirstSoldier) + kGunsLead;
    return isGunsTurn ? Improve(gun) || Improve(kFirstSoldier)
                      : Improve(kFirstSoldier) || Improve(gun);
  };
  while (improvesEither()) {
  }
}

// The guns that he has, and those that his fragments buy. One that starts weak may still be the
// best once he has paid for its first steps. When his own can't grow, he has all the time for it.
int Career::GunToPayFor() const {
  if (setup_.spends == Manner::first) return 0;
  const WeaponProfile& held = *ProfileManager::weaponsRifle.at(*ProfileManager::rifleGunCurrentId);
  // With 500 gold and 200 from his last win he reckons with 2500.
  const int gold = held.GetLevelUpgrade() == GameConfig::WEAPON_LEVEL_MAX_2
                       ? std::numeric_limits<int>::max()
                       : PopupManager::Owned(Item::Gold) + kLevelsAhead * income_;
  const auto promise = [gold](int gun) {
    return PowerFor(*ProfileManager::weaponsRifle[gun], gold);
  };
  // Equal promises go to the gun that comes first.
  return std::ranges::max(std::views::iota(0, GameConfig::MAX_GUN_DEFAULT), {}, promise);
}

// A mark says nothing of the gems of a rank: where he was turned away he doesn't ask again.
void Career::FollowMarks() {
  std::vector<Ware> inVain;
  for (;;) {
    // Read anew each time, since a purchase can change what is marked.
    std::vector<Ware> wares = Marked();
    std::erase_if(wares, [&](const Ware& ware) { return std::ranges::count(inVain, ware) > 0; });
    if (wares.empty()) return;
    // Goes round the marks: the first after the last one tried, and from the front again at the
    // end. The search needs `wares` in ascending order, so the tabs in `Marked` have to follow the
    // order of ETypeWeapon; soldiers, without a tab, sort first.
    const auto next = std::ranges::upper_bound(wares, lastWare_);
    // Evenly means the ware with the fewest steps, so what is still locked, at -1, comes first.
    lastWare_ = setup_.spends == Manner::evenly ? std::ranges::min(wares, {}, ProgressOf)
                : next == wares.end()           ? wares.front()
                                                : *next;
    if (!Improve(lastWare_)) inVain.push_back(lastWare_);
  }
}

// A look at something puts it into his hands.
void Career::HoldTheBest() {
  const auto hold = [this](std::optional<ETypeWeapon> tab, int held, size_t count,
                           const auto& worth) {
    const int best = std::ranges::max(std::views::iota(0, static_cast<int>(count)), {}, worth);
    // Something just as good isn't worth the trip.
    if (worth(best) > worth(held)) Open({tab, best});
  };
  hold(PRIMARY, *ProfileManager::rifleGunCurrentId, ProfileManager::weaponsRifle.size(),
       [](int gun) {
         const WeaponProfile& profile = *ProfileManager::weaponsRifle[gun];
         // Worth 0 keeps a gun that isn't his from being chosen.
         return profile.GetGunBuy() ? profile.Power() : 0;
       });
  hold(GRENADE, *ProfileManager::grenadeCurrentId, ProfileManager::grenadesProfile.size(),
       [](int grenade) { return int{ProfileManager::grenadesProfile[grenade]->TotalBomb}; });
  hold({}, ProfileManager::settingProfile->IDChar, ProfileManager::korrins.size(), [](int soldier) {
    const bool isOwn = ProfileManager::InforChars[soldier]->IsUnLocked;
    return isOwn ? ProfileManager::korrins[soldier]->HP() : 0;
  });
}

// What is his own is in his hands as soon as its card is pressed.
void Career::Open(const Ware& ware) {
  constexpr std::string_view kTabs[] = {"Tabs/Main", "Tabs/Special", "Tabs/Melee", "Tabs/Grenades"};
  constexpr std::string_view kSoldiers[] = {"Cards/Boy1", "Cards/Girl", "Cards/Boy2"};
  Reach(kHome);
  Click(ware.tab ? "Arms/Weapons" : "Arms/Soldiers");
  Reach("Other/Home");
  if (!ware.tab) return Click(kSoldiers[ware.id]);
  // The screen is taken to open on the main guns. `kTabs` has to follow the order of ETypeWeapon.
  if (ware.tab != PRIMARY) Click(kTabs[static_cast<int>(*ware.tab)]);
  OpenCard(ware.id);
}

void Career::OpenCard(int card) {
  constexpr float kCard = 200;  // pixels
  const auto find = [this](int i) { return session_.Find(Text("Cards/Card", i)); };
  // The first card in view; the search needs at least one on the screen.
  int shown = 0;
  while (!find(shown)) ++shown;
  if (!find(card)) {
    const Vec2 place = session_.PixelsOf(*find(shown));
    // From card 2 to card 5 the drag is 3 * 200 = 600 pixels; to a card further back it is
    // negative.
    session_.Drag(place, place + Vec2{0, kCard * static_cast<float>(card - shown)});
    session_.Wait(kGlance);
  }
  Click(Text("Cards/Card", card));
}

bool Career::Improve(const Ware& ware) {
  // In order of preference: gems unlock a ware just when no earlier button has brought a step.
  constexpr std::string_view kSteps[] = {"Buttons/UnlockByFragments", "Buttons/Upgrade",
                                         "Buttons/RankUp", "Buttons/UnlockByGems"};
  const int before = ProgressOf(ware);
  Open(ware);
  for (const std::string_view step : kSteps) {
    if (!session_.Find(step)) continue;
    session_.Click(step);
    session_.Wait(kGlance);
    if (session_.Find("Confirm")) session_.Click("Confirm");
    // Asks the profile, not the screen, whether the purchase went through. One step is enough;
    // callers come back for more.
    if (ProgressOf(ware) > before) return true;
    ClickAny(session_, kWaysOn);  // he is told what he is short of
  }
  return false;
}

}  // namespace game
