/*
 * Runs the main menu: it brings old saves up to date, refreshes locks and badges, opens the popups
 * that are due and leads to the other forms. AtStart handles newcomers and the daily bookkeeping,
 * while Show redraws the menu and picks the popups. These follow one another through their
 * OnClosed callbacks: daily gift, then restore or sale, then the update warning. The flag
 * isPopupClosed joins that chain to a waiting routine, which starts upgrade tutorials only
 * afterwards. Button handlers log the click and pass on to methods that other code can call
 * without logging.
 */
#include "menus/main_menu/FormMainMenu.h"

#include <algorithm>
#include <utility>

#include "core/SplashScreen.h"
#include "core/ThisPlatform.h"
#include "core/data/DataLoader.h"
#include "core/data/ELevel.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "gameplay/GameMode.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/loadout/FormLoadout.h"
#include "menus/shell/CharacterTips.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/ReadingOrder.h"
#include "menus/shell/ShopTips.h"
#include "menus/shell/TopBar.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "online/adverts/AdmobManager.h"
#include "online/analytics/FireBaseManager.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "online/backend/RemoteConfigFirebase.h"
#include "online/backup/DialogWarningOldData.h"
#include "online/leaderboard/LeaderboardRank.h"
#include "online/leaderboard/PopupLeaderboard.h"
#include "online/promotion/CrossAdsManager.h"
#include "platform/rooms/Rooms.h"
#include "progression/daily/DailyGiftProfile.h"
#include "progression/daily/GiftVideoReward.h"
#include "progression/daily/PopupDailyGift.h"
#include "progression/daily/PopupGacha.h"
#include "progression/daily/PopupGift.h"
#include "progression/daily/PopupLuckySpin.h"
#include "progression/daily/SavedDay.h"
#include "progression/daily/SpinProfile.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/popups/UnaskedPopups.h"
#include "progression/quests/AchievementManager.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/quests/ui/PopupQuest.h"
#include "progression/shop/DailySaleProfile.h"
#include "progression/shop/InAppProfile.h"
#include "progression/shop/SaleManager.h"
#include "progression/shop/StarterPackProfile.h"
#include "progression/shop/sales/BestSaleCalculator.h"
#include "progression/shop/sales/PopupDailySale.h"
#include "progression/shop/sales/PopupStarterPack.h"
#include "tools/autocheck/AutoCheckLevel.h"

namespace game {
namespace {

using Tutorials = TutorialUIManager;

constexpr std::string_view kTutorialScene = "Tutorial";
constexpr int kVisitsBetweenOffers = 5;

// Keys of fragments in old saves, with the item that each one is paid out as.
constexpr std::pair<std::string_view, Item> kOldFragments[] = {
    {"Weapon_Fragment_T1", Item::Machine_Gun_Fragment},
    {"Weapon_Fragment_T2", Item::Ice_Gun_Fragment},
    {"Weapon_Fragment_T3", Item::Spread_Gun_Fragment},
    {"Weapon_Fragment_T4", Item::MGL_140_Fragment},
    {"Character_Fragment_T1", Item::John_D_Fragment},
    {"Character_Fragment_T2", Item::Yoo_na_Fragment},
    {"Character_Fragment_T3", Item::Dvornikov_Fragment},
};

const MapProfile& Level(int level) { return ProfileManager::_CampaignProfile->MapsProfile[level]; }

// Splits a level number into map and place for the message: with 10 levels in a map, level 23
// would be map 2, place 3. Callers whose text names no stage leave the level at 0.
void Refuse(Localization0 title, Localization0 why, int levelThatOpens = 0) {
  constexpr int kInMap = GameConfig::CAMPAIGN_LEVEL_MAX_INMAP;
  const std::string stage = StageName(levelThatOpens / kInMap, levelThatOpens % kInMap, ".");
  PopupManager::Instance()->ShowDialog(nullptr, Dialog2::kMessage, GetText(why, {stage}),
                                       GetText(title));
}

void OpenLobby(FormLoadout::Type type, FormUI lobby) {
  // Must be set before the lobby leads on to the loadout, which reads this type as soon as it is
  // switched on.
  FormLoadout::PrepareFor(type);
  DataLoader::LoadDataCampaign();
  Menu().ChangeForm(lobby, FormUI::Menu);
}

// Own rank and top list are fetched only after the score has been accepted, so they can include
// it. A failed post leaves the board as it was.
void PostStars() {
  LeaderboardRank& board = PlayfabManager::Instance()->GetLeaderBoard(/*isPvp=*/false);
  board.PostMyScore(ProfileManager::_CampaignProfile->GetTotalStar(), [&board](bool isPosted) {
    if (!isPosted) return;
    board.GetMyProfile();
    board.GetTopPlayer();
  });
}

}  // namespace

void FormMainMenu::AtStart() {
  obj_ListTut.push_back(Menu().topUI->imgVip->object());
  AdmobManager::Instance().RequestInterstitial();
  // A test build with everything unlocked skips the tutorial and all the daily work below.
  if (AdmobManager::Instance().isTest && ProfileManager::unlockAll) return;
  Tutorials& tutorial = *Menu().tutorial;
  if (!tutorial.IsDone(Tutorials::Tut_FormMainMenu_1) && !ProfileManager::unlockAll) {
    // Level 1 still locked on NORMAL marks a real newcomer, who gets the tutorial. A player with
    // progress but no tutorial mark just has it marked as done. Both return here, so the work
    // below waits for a later start of the menu.
    isFirtOpen = !Level(1).GetUnlocked(GameMode::NORMAL);
    if (isFirtOpen) return tutorial.StartTutorial(Tutorials::Tut_FormMainMenu_1);
    return tutorial.MarkDone(Tutorials::Tut_FormMainMenu_1);
  }
  // Coming back from a match or lobby can leave a room connection open, which the menu doesn't
  // need.
  if (const Ref<platform::Rooms> rooms = world().FindFirst<platform::Rooms>())
    if (rooms->client.IsConnectedAndReady()) rooms->client.Disconnect();
  CountLoginDay();
  CrossAdsManager::Instance().HideFloatAds();
  AchievementManager::MissionWeaponShop();
  // The starter pack is worked out before CheckSale, and Show reads the outcome when it sets the
  // sale buttons.
  ProfileManager::starterPackProfile->Calculator();
  ProfileManager::starterPackProfile->Check();
  SaleManager::Instance().CheckSale();
  FormLoadout::ChooseAllBoostersAtFirst();
  PostStars();
}

// Counts the days on which the game was opened, not the visits. A second start on the same day
// returns early; on a new day a stored 4 becomes 5, and 5 is what gets logged.
void FormMainMenu::CountLoginDay() {
  constexpr std::string_view kLastDay = "zandor.quillet.savedailylogin";
  constexpr std::string_view kDays = "zandor.quillet.savedailylogin2";
  Preferences& saved = world().preferences;
  SavedDay last(kLastDay, SavedDay::Plain);
  if (!last.IsNewDay()) return;
  // Marks today as counted, so the next call today stops at the test above.
  last.Set();
  saved.Set(kDays, saved.GetInt(kDays) + 1);
  FireBaseManager::LogMarketing(FireBaseManager::DAILYGIFT_MARKETING, saved.GetInt(kDays));
}

void FormMainMenu::Show() {
  // Comes before the badges are drawn, so that they already count the converted crates.
  Guarded("Chuyển đổi mảnh súng bị lỗi", [this] { ConvertOldSave(); });
  FormBase::Show();
  Guarded("Analytics", [] { FireBaseManager::Instance().OnSetUserProperty(); });
  FitScreen();
  Menu().ShowSoldier();
  Menu().topUI->ShowNamePlayer();
  ShowLocks();
  // AtStart sets this for a newcomer, whose tutorial shouldn't be covered by sales, badges or
  // popups.
  if (isFirtOpen) return;

  Tutorials::tutorialIDCurrent = Tutorials::None;
  OnShowButtonSale();
  ShowBadges();
  if (AutoCheckLevel::isAutoCheck) {
    // The automatic check plays campaign levels until it reaches its limit, then turns to the
    // bosses.
    const bool hasLevels = AutoCheckLevel::LevelCampaign < AutoCheckLevel::CheckToLevelCampaign;
    return hasLevels ? OnCampaign() : OnBossMode();
  }
  // Has to run before the routine starts, because it sets isPopupClosed and isShowDailyGift, which
  // the routine reads.
  OpenPopupsOfTheDay();
  StartRoutine(StartUpgradeTutorial());
}

void FormMainMenu::ConvertOldSave() {
  for (const auto& [old, fragment] : kOldFragments) ConvertFrag(old, fragment);
  UserProfile& user = *ProfileManager::userProfile;
  // Moves crates of kind 2 to kind 1 by passing changes: 3 crates give 3 for kind 1 and -3 for
  // kind 2. This runs at each Show, and the test skips it when there are none.
  if (const int crates = user.GetTotalGacha(2); crates > 0) {
    user.SetGachaValue(1, crates);
    user.SetGachaValue(2, -crates);
  }
}

void FormMainMenu::ConvertFrag(std::string_view idFragOld, Item idFragNew) {
  Preferences& saved = World::Current().preferences;
  const std::string key = Text("zandor.quillet.", idFragOld);
  if (saved.GetInt(key) <= 0) return;
  PopupManager::SaveReward(idFragNew, saved.GetInt(key), "ConvertFragOldVersion");
  // Emptying the old key keeps the next Show from paying the same fragments again. It comes after
  // the reward, so a failure in SaveReward leaves the old count in place.
  saved.Set(key, 0);
}

void FormMainMenu::FitScreen() {
  const float length = ThisPlatform::Length01();
  const float notch = ThisPlatform::IsIphoneX() ? 50 : 0;
  ReadingOrder::PlaceAcross(*rect_Left, notch);
  // The right panel is also shifted vertically, by the full -55 when Length01 is 1 and not at all
  // when it is 0.
  rect_Right->SetAnchoredPosition({ReadingOrder::Across(-notch), -55 * length});
  for (const Ref<UiRect>& rect : {rect_Right, rect_Weapon})
    rect->object().SetLocalScale(Vec2{1, 1} * (0.9f + 0.1f * length));
  Menu().obj_Characters->SetLocalScale(Vec2{1, 1} * (0.8f + 0.2f * length));
}

void FormMainMenu::ShowLocks() {
  objLockBossMode->Switch(!GameMode::IsOpen(GameMode::Boss_Mode));
  // The lock named for Endless shows whether PvP is open.
  objLockEndless->Switch(!GameMode::IsOpen(GameMode::PvpMode));
}

// Called at Show and again whenever one of the popups closes, since a claimed reward or a purchase
// can put a badge out.
void FormMainMenu::ShowBadges() {
  objTipWeapon->Switch(ShopTips::CheckTipAll()[0]);
  objTipSelectChar->Switch(CharacterTips::GetLisEnableTips()[0]);
  const SpinProfile& spin = *ProfileManager::spinProfile;
  objAlertLucky->Switch(spin.Free() || spin.TotalSpin > 0);
  objAlertGift->Switch(CheckTipGift());
  // CheckDailyQuest returns -1 when there is nothing to point at; any other value, or a completed
  // achievement, lights the badge.
  objAlertQuest->Switch(DailyQuestManager::Instance().CheckDailyQuest() != -1 ||
                        AchievementManager::hasCompleted());
  CheckAlertGacha();
  Menu().topUI->ShowCoin();
}

bool FormMainMenu::CheckTipGift() {
  // Must come first: otherwise yesterday's finished steps would still count today and the badge
  // would stay dark.
  GiftVideoReward::StartOverOnNewDay();
  return GiftVideoReward::RewardCurrent() < GiftVideoReward::kSteps;
}

void FormMainMenu::CheckAlertGacha() {
  const UserProfile& user = *ProfileManager::userProfile;
  const auto isOwned = [&user](int kind) { return user.GetTotalGacha(kind) > 0; };
  // One crate of kind 0, 1 or 2 is enough, and so is a free draw.
  objAlertGacha->Switch(std::ranges::any_of(std::array{0, 1, 2}, isOwned) || user.gachaFreeProfile);
}

void FormMainMenu::OnShowButtonSale() {
  // Recalculates isStarterPackReady, which the next line reads.
  SaleManager::Instance().OnCalculatorStarterPack();
  objStarterPack->Switch(SaleManager::Instance().isStarterPackReady);
  // A negative ID means that no daily sale is set.
  objDailySale->Switch(ProfileManager::dailySaleProfile->ID >= 0);
}

void FormMainMenu::AfterUpdates() {
  // The text is rebuilt only while the sale button can be seen.
  if (objDailySale->isActive()) txtTimeSaleOff->text = Text('(', TimeLeftToday(), ')');
}

// The daily gift, then one offer, then the warning of a new version.
void FormMainMenu::OpenPopupsOfTheDay() {
  // Each fifth counted visit brings an offer and starts the count again. On other visits
  // isPopupClosed becomes true at once, except on the first visit after launch, when it stays
  // false until the sale chain below has ended.
  if (++timesVisitMenu >= kVisitsBetweenOffers) {
    timesVisitMenu = 0;
    OnShowSalePack();
  } else {
    isPopupClosed = !SplashScreen::isCheckFirstOpen;
  }
  PopupDailyGift::ClearAndNewStart();
  // Reads and clears the flag in one step. It must stay after the branch above, which still needs
  // the old value.
  const bool isFirstVisit = std::exchange(SplashScreen::isCheckFirstOpen, false);
  isShowDailyGift = UnaskedPopups::mayOpen && ProfileManager::dailyGiftProfile->giftToday;
  if (isShowDailyGift) {
    OnShowDailyGift();
  } else if (isFirstVisit && !OfferRestore()) {
    OnShowSalePack(OnRequireUpdateGame);
  }
}

// Clearing the flag makes the question appear once for each time it is raised. True tells the
// caller to open no sale of its own, as the dialog is given the callback that does so.
bool FormMainMenu::OfferRestore() {
  if (!std::exchange(FirebaseDatabaseManager::Instance().isNeedRestoreNow, false)) return false;
  DialogWarningOldData::Open(0, [this] { OnShowSalePack(OnRequireUpdateGame); });
  return true;
}

void FormMainMenu::AfterDailyGift() {
  ShowBadges();
  // An accepted restore check ends the method before isReadyShowDailySale is read, so that flag
  // stays set for later.
  if (OfferRestore() || !std::exchange(PopupDailyGift::isReadyShowDailySale, false)) return;
  const SaleManager& sales = SaleManager::Instance();
  const bool hasStarterPack =
      sales.OnShowSalePack() == SaleManager::TYPE_SALE::StarterPack_1 && sales.isStarterPackReady;
  // An offer follows only if there is something to sell: a starter pack that is ready or a daily
  // sale with a valid ID.
  if (hasStarterPack || ProfileManager::dailySaleProfile->ID >= 0)
    OnShowSalePack(OnRequireUpdateGame);
}

void FormMainMenu::OnShowSalePack(std::function<void()> OnClose) {
  // Wraps the caller's callback so that every way out also sets isPopupClosed. Without it, the
  // routine waiting in StartUpgradeTutorial would never go on.
  const auto closed = [this, OnClose] {
    if (OnClose) OnClose();
    isPopupClosed = true;
  };
  // When selling isn't allowed, the ending runs at once and the update warning still gets its
  // turn.
  if (!UnaskedPopups::MaySell()) return closed();
  SaleManager& sales = SaleManager::Instance();
  const bool isFromServer = sales.HasSaleServerToday();
  // A sale from the server goes before the starter pack, and the starter pack before the sale of
  // the day.
  if (!isFromServer && sales.OnShowSalePack() == SaleManager::TYPE_SALE::StarterPack_1)
    return ShowStarterPack(closed);
  ShowSaleOfTheDay(isFromServer, closed);
}

void FormMainMenu::ShowStarterPack(std::function<void()> closed) {
  PopupStarterPack& popup = Menu().Need(Menu().popupStarterPack);
  // Buying hides the button immediately; closing the popup then recalculates all sale buttons and
  // badges.
  popup.obtained = [this] { objStarterPack->Switch(false); };
  popup.OnClosed = [this, closed] {
    OnShowButtonSale();
    ShowBadges();
    if (closed) closed();
  };
  popup.OnShowPack(false);
}

void FormMainMenu::BtnDailySale() {
  FireBaseManager::LogClick("DailySale");
  ShowSaleOfTheDay(SaleManager::Instance().HasSaleServerToday(), nullptr);
}

// Chooses among four offers in a fixed order: the server's sale, today's double gem sale, a random
// daily sale if none is set yet, and otherwise the one already set. `closed` is empty when the
// player opened the sale by button.
void FormMainMenu::ShowSaleOfTheDay(bool isFromServer, std::function<void()> closed) {
  if (isFromServer) {
    Menu().Need(Menu().popupSaleFromServer).OnClosed = std::move(closed);
    return Menu().popupSaleFromServer->OnShow();
  }
  PopupDailySale& popup = Menu().Need(Menu().popupDailySale);
  popup.OnClosed = std::move(closed);
  popup.obtained = [this] {
    objDailySale->Switch(ProfileManager::dailySaleProfile->ID >= 0);
    ShowBadges();
  };
  if (SaleManager::Instance().HasSaleClientToday()) return popup.OnShowDoubleGem();
  if (ProfileManager::dailySaleProfile->ID < 0) {
    popup.OnShowDailySaleRandom();
  } else {
    popup.OnShowDailySale();
  }
}

// Static, so it can be passed as a plain callback. The flag is cleared as it is read, so the
// warning isn't repeated at the next sale.
void FormMainMenu::OnRequireUpdateGame() {
  if (std::exchange(FirebaseDatabaseManager::Instance().isRequireUpdateGame, false))
    PopupManager::Instance()->ShowWarningUpdateGame();
}

Routine FormMainMenu::StartUpgradeTutorial() {
  // The conditions below are read only after the wait, so they reflect what the player bought or
  // claimed in the popups.
  co_await Until([this] { return isPopupClosed; });
  // A visit that opened the daily gift starts none of these tutorials.
  if (Tutorials::isFirstTutorial || isShowDailyGift) co_return;
  Tutorials& tutorial = *Menu().tutorial;
  if (ShopTips::CheckTipWeapon(ETypeWeapon::PRIMARY, 0)[ShopTips::Upgrade])
    tutorial.StartIfDue(Tutorials::Tut_UpgradeWeapon);
  if (CharacterTips::CanUpgrade(*ProfileManager::korrins[0]))
    tutorial.StartIfDue(Tutorials::Tut_UpgradeCharacter);
  const VipProfile& vip = ProfileManager::inAppProfile->vipProfile;
  // The VIP tutorial needs both a current VIP entry and a reward that can still be claimed at that
  // level.
  if (vip.Current() && vip.CanClaim(vip.level())) tutorial.StartIfDue(Tutorials::Tut_LevelUpVip);
  if (DailyQuestManager::Instance().CheckDailyQuest() != -1)
    tutorial.StartIfDue(Tutorials::Tut_RewardQuest);
}

void FormMainMenu::OnCampaign() {
  DataLoader::LoadDataCampaign();
  Menu().ChangeForm(FormUI::UICampaign, FormUI::Menu);
}

void FormMainMenu::BtnCampaign() {
  if (Menu().async) return;
  FireBaseManager::LogClick("Campaign");
  // Read before Advance, because advancing can end the very tutorial that is asked about.
  const bool isNewcomer = Tutorials::IsRunning(Tutorials::Tut_FormMainMenu_1);
  Menu().tutorial->Advance(Tutorials::Tut_FormMainMenu_1, 1);
  if (!isNewcomer) return OnCampaign();

  // A newcomer goes straight into the tutorial scene instead of the campaign map, but the campaign
  // data is loaded for both.
  DataLoader::LoadDataCampaign();
  GameMode::Instance().PlayTutorial();
  Menu().LoadScene(kTutorialScene);
}

void FormMainMenu::OnBossMode() {
  // unlockAll opens the mode regardless of progress. Otherwise the message names the stage tied to
  // the first boss.
  if (!GameMode::IsOpen(GameMode::Boss_Mode) && !ProfileManager::unlockAll)
    return Refuse(Localization0::Boss_Mode,
                  Localization0::Boss_mode_is_only_available_after_completing_Stage,
                  BossProfile::LevelOfBoss(GameMode::kFirstBoss));
  DataLoader::LoadDataBossMode();
  Menu().ChangeForm(FormUI::UIBossMode, FormUI::Menu);
}

// With unlockAll both the stage requirement and the maintenance switch are passed over. The click
// is logged only once the player gets through.
void FormMainMenu::BtnPVP() {
  if (!ProfileManager::unlockAll) {
    if (!GameMode::IsOpen(GameMode::PvpMode))
      return Refuse(Localization0::PVP,
                    Localization0::PvP_mode_is_only_available_after_completing_Stage,
                    GameMode::kLevelThatOpensPvp);
    // A value of exactly 1 means maintenance; any other lets the player in.
    if (RemoteConfigFirebase::Instance()->GetLongValue(RemoteConfigFirebase::MULTIPLAYER_RUNNING,
                                                       GameConfig::DEFAULT_MULTIPLAYER_RUNNING) ==
        1)
      return Refuse(Localization0::Maintenance, Localization0::PvP_mode_is_under_maintenance);
  }
  FireBaseManager::LogClick("PvP");
  OpenLobby(FormLoadout::PVP, FormUI::UIPvp);
}

// Has no stage requirement and logs no click, unlike PvP.
void FormMainMenu::BtnCoOp() { OpenLobby(FormLoadout::CoOp, FormUI::UICoOp); }

void FormMainMenu::OnShowShop() { Menu().ChangeForm(FormUI::UIWeapon, FormUI::Menu); }

void FormMainMenu::OnShowCharacter() { Menu().ChangeForm(FormUI::UICharacter, FormUI::Menu); }

void FormMainMenu::OnShowGacha() {
  PopupManager& popups = *PopupManager::Instance();
  popups.ShowGacha();
  popups.mPopupGacha->OnClosed = [this] { ShowBadges(); };
}

// Setting OnClosed before Show replaces a callback left from an earlier opening and refreshes the
// badges after claims.
void FormMainMenu::Open(PopupBase& popup) {
  popup.OnClosed = [this] { ShowBadges(); };
  popup.Show();
}

void FormMainMenu::OnShowGift() { Open(Menu().Need(Menu().popupGift)); }

void FormMainMenu::OnShowLuckySpin() { Open(Menu().Need(Menu().popupLuckySpin)); }

void FormMainMenu::OnShowQuest() { Open(Menu().Need(Menu().popupQuest)); }

// Doesn't use Open, because closing the gift has to lead on to the restore question and the sales.
// The button takes this same path.
void FormMainMenu::OnShowDailyGift() {
  PopupDailyGift& popup = Menu().Need(Menu().popupDailyGift);
  popup.OnClosed = [this] { AfterDailyGift(); };
  popup.Show();
}

void FormMainMenu::BtnShopItem() {
  FireBaseManager::LogClick("ShopItem");
  PopupManager::Instance()->ShowShopItem([this] { ShowBadges(); });
}

// Logs even when the mode turns out to be locked. The automatic check calls OnBossMode directly,
// so it isn't counted as a click.
void FormMainMenu::BtnBossMode() {
  FireBaseManager::LogClick("BossMode");
  OnBossMode();
}

void FormMainMenu::BtnWeapon() {
  FireBaseManager::LogClick("Weapon");
  OnShowShop();
}

void FormMainMenu::BtnCharacter() {
  FireBaseManager::LogClick("Character");
  OnShowCharacter();
}

void FormMainMenu::BtnGacha() {
  FireBaseManager::LogClick("Gacha");
  OnShowGacha();
}

void FormMainMenu::BtnGift() {
  FireBaseManager::LogClick("OnlineGift");
  OnShowGift();
}

void FormMainMenu::BtnLucky() {
  FireBaseManager::LogClick("LuckySpin");
  OnShowLuckySpin();
}

void FormMainMenu::BtnDailyGift() {
  FireBaseManager::LogClick("DailyGift");
  OnShowDailyGift();
}

void FormMainMenu::BtnQuest() {
  FireBaseManager::LogClick("Quest");
  OnShowQuest();
}

void FormMainMenu::BtnStarterPack() {
  FireBaseManager::LogClick("StarterPack");
  // No callback is needed here: nothing waits for a popup that the player opened himself.
  ShowStarterPack(nullptr);
}

void FormMainMenu::BtnLeaderboard() {
  FireBaseManager::LogClick("Leaderboard");
  OnShowLeaderboard();
}

void FormMainMenu::OnShowLeaderboard() { Menu().popupLeaderboard->Show(); }

}  // namespace game
