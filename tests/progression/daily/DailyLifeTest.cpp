#include <gmock/gmock.h>

#include <array>
#include <chrono>
#include <map>
#include <set>

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "enemies/KillCredit.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/ui/Button.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/TopBar.h"
#include "platform/store/Store.h"
#include "player/BoosterProfile.h"
#include "progression/daily/DailyGiftProfile.h"
#include "progression/daily/GiftVideoReward.h"
#include "progression/daily/ListInforGacha.h"
#include "progression/daily/PopupDailyGift.h"
#include "progression/daily/PopupGacha.h"
#include "progression/daily/PopupLuckySpin.h"
#include "progression/daily/SpinProfile.h"
#include "progression/daily/TimePlay.h"
#include "progression/daily/TodayGift.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/UnaskedPopups.h"
#include "progression/quests/AchievementManager.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/quests/DailyQuestProfile.h"
#include "progression/quests/ui/DailyQuest.h"
#include "progression/quests/ui/PopupQuest.h"
#include "progression/quests/ui/QuestRow.h"
#include "progression/rewards/VipManager.h"
#include "tests/progression/GiftsAndShopsTest.h"
#include "tools/Saves.h"
#include "tools/Session.h"
#include "weapons/profiles/GrenadeProfile.h"

namespace game {
namespace {

using namespace std::chrono;
using testing::Each, testing::ElementsAre;
using Belongings = std::map<Item, int>;

Belongings Owned() {
  Belongings owned;
  for (int item = 1; item < kItemCount; ++item) owned[Item{item}] = PopupManager::Owned(Item{item});
  owned[Item::Exp_Vip] = VipManager::Exp();
  owned[Item::Ticket_Spin] = ProfileManager::spinProfile->TotalSpin;
  owned[Item::Common_Crate] = ProfileManager::userProfile->GetTotalGacha(0);
  owned[Item::Epic_Crate] = ProfileManager::userProfile->GetTotalGacha(1);
  int& supplies = owned[Item::None];  // all in one
  for (const auto& grenade : ProfileManager::grenadesProfile) supplies += grenade->TotalBomb;
  for (int booster = 0; booster <= static_cast<int>(EBooster::DOUBLE_COIN); ++booster)
    supplies += ProfileManager::boosterProfile->GetItem(EBooster{booster});
  return owned;
}

class DailyLifeTest : public GiftsAndShopsTest<> {
 protected:
  // Starts the game as a player does; true if the calendar had a gift for him.
  bool ComeBack() {
    session.Restart();
    session.Wait(0.5f);
    if (!session.Find("DailyGift/Window/Claim")) return false;
    const DailyGiftProfile& calendar = *ProfileManager::dailyGiftProfile;
    const InforReward gift = calendar.RewardOf(calendar.giftToday->day);
    const Belongings before = Owned();
    const GiftProfile& day = *calendar.giftToday;
    session.Click("DailyGift/Window/Claim");
    session.Frame();
    EXPECT_EQ(day.dateTime.Data(), floor<days>(LocalNow())) << "the calendar marks it as today's";
    if (gift.item == Item::Gold || gift.item == Item::Gem)
      EXPECT_EQ(PopupManager::Owned(gift.item), before.at(gift.item) + gift.amount);
    if (PopupManager::CheckAmountItem(gift.item)) EXPECT_NE(Owned(), before) << NameOf(gift.item);
    session.Wait(2);
    const bool doubles =
        PopupManager::CheckAmountItem(gift.item) || !VipManager::Benefits().items.empty();
    EXPECT_EQ(static_cast<bool>(session.Find("Congratulation/Double")), doubles)
        << NameOf(gift.item);
    return true;
  }

  void CloseAll() {
    ASSERT_TRUE(session.WaitUntil([this] {
      if (session.Find("Left/Quest")) return true;
      session.Press(Key::Back);
      return false;
    }));
  }

  // True if that button of a popup has changed what he owns.
  bool Pays(std::string_view hub, std::string_view button) {
    Click({hub});
    const Belongings before = Owned();
    if (session.Find(button)) session.Click(button);
    const bool hasPaid = Owned() != before;
    CloseAll();
    return hasPaid;
  }

  // What the day still gives: the calendar's gift, the first quest, the free crate and a slot of
  // the item shop.
  std::array<bool, 4> Visit() {
    UnaskedPopups::mayOpen = true;
    const bool gift = ComeBack();
    UnaskedPopups::mayOpen = false;
    CloseAll();
    for (int kill = 0; kill < Quests().GetTotal(0).requirement; ++kill) killCounted({});
    const int gold = Gold();
    const bool quest = Pays("Left/Quest", "Quest0/Claim");
    EXPECT_EQ(Gold(), gold + (quest ? Quests().InforOf(0).amount : 0));
    for (const int kind : {0, 1}) ProfileManager::userProfile->SetGachaValue(kind, -99);
    const bool crate = Pays("Left/Gacha", "Window/Open");
    return {gift, quest, crate, Pays("Left/ShopItem", "Shelf/3")};
  }
};

TEST_F(DailyLifeTest, AMonthPaysEachDayOnWhichHeComesOnce) {
  MakeRich();
  session.clock().now = sys_days{year{2026} / 12 / 15} + hours{9};
  for (int day = 0, visits = 0; day < 30; ++day, session.clock().now += days{1}) {
    SCOPED_TRACE(day);
    if (day == 4) continue;
    const bool isRestDay = ++visits % 8 == 0;  // one lies between two weeks of the calendar
    EXPECT_THAT(Visit(), ElementsAre(!isRestDay, true, true, true));
    if (day == 0) EXPECT_THAT(Visit(), Each(false)) << "a second time";
    if (day != 8 && day != 17) continue;  // a day of rest, and New Year's Day
    // The shop, which gives nothing away, is restocked by any such change.
    const auto onlyTheShop = ElementsAre(false, false, false, true);
    session.clock().now -= days{1};
    EXPECT_THAT(Visit(), onlyTheShop) << "with the clock set back";
    session.clock().now += days{1};
    EXPECT_THAT(Visit(), onlyTheShop) << "with the clock set right again";
  }
}

TEST_F(DailyLifeTest, WhoPlaysPastMidnightKeepsHisQuestsUntilTheNextStart) {
  session.clock().now = sys_days{year{2026} / 12 / 15} + hours{23};
  session.Start("Menu");
  for (int kill = 0; kill < Quests().GetTotal(0).requirement; ++kill) killCounted({});
  const int gold = Gold();
  const int reward = Quests().InforOf(0).amount;
  Click({"Arms/Weapons"});
  session.clock().now += hours{2};
  Click({"Other/Home", "Left/Quest"});
  EXPECT_EQ(MenuManager::Instance()->popupQuest->dailyQuest->txtTimer->text, "0:00:00 ");
  Click({"Quest0/Claim"});
  EXPECT_EQ(Gold(), gold + reward);
  session.Restart("Menu");
  EXPECT_EQ(Quests().Profile(0).State, DailyQuestProfile::NOT_DONE);
}

TEST_F(DailyLifeTest, PriceAndGoodsAreSavedTogetherInWhicheverFrameTheProgramEnds) {
  const struct {
    std::vector<std::string_view> way;
    std::string_view button;
    Item price;
  } kCases[] = {{{"Left/Lucky"}, "Window/Spin", Item::Ticket_Spin},
                {{"Left/Lucky", "Tickets/Add"}, "AddSpin/Window/Buy", Item::Gold},
                {{"Left/Gacha", "Window/Epic"}, "Window/Open", Item::Epic_Crate},
                {{"Gold/Plus"}, "GoldPage/1", Item::Gem},
                {{"Left/ShopItem"}, "Shelf/3", Item::Gold}};
  MakeRich();
  PopupManager::SaveReward(Item::Ticket_Spin, 9);
  PopupManager::SaveReward(Item::Epic_Crate, 9);
  session.Start("Menu");
  for (const auto& [way, button, price] : kCases) {
    SCOPED_TRACE(button);
    Click(way);
    Belongings before = Owned();
    std::set saves{session.world().preferences.values()};  // of all frames; most are alike
    session.beforeFrame = [&] { saves.insert(session.world().preferences.values()); };
    session.Click(button);
    session.Wait(7);
    session.beforeFrame = nullptr;
    Belongings after = Owned();

    std::set<Belongings> found;
    for (const auto& save : saves) {
      session.world().preferences.DeleteAll();
      for (const auto& [key, value] : save) session.world().preferences.Set(key, value);
      session.Restart("Menu");
      found.insert(Owned());
    }
    EXPECT_EQ(found, (std::set{before, after}));
    EXPECT_LT(after[price], before[price]);
    before.erase(price);
    after.erase(price);
    EXPECT_NE(after, before);
  }
}

TEST_F(DailyLifeTest, TheWheelStopsOnWhatWasDrawn) {
  session.Start("Menu");
  PopupManager::SaveReward(Item::Ticket_Spin, 3);
  Click({"Left/Lucky"});
  const PopupLuckySpin& popup = *MenuManager::Instance()->popupLuckySpin;
  for (int spin = 0; spin < 3; ++spin) {
    Click({"Window/Spin"});
    session.Wait(3.5f);
    const auto highest = std::ranges::max_element(
        popup.itemSpins, {}, [](const auto& card) { return card->object().position().y; });
    EXPECT_EQ(highest - popup.itemSpins.begin(), popup.lockSpinId);
    TakeReward();
  }
}

TEST_F(DailyLifeTest, WhoClosesTheWheelOrTheCratesAtOnceFindsTheirButtonAgain) {
  session.Start("Menu");
  PopupManager::SaveReward(Item::Ticket_Spin, 2);
  PopupManager::SaveReward(Item::Common_Crate, 2);
  const std::pair<std::string_view, std::string_view> draws[] = {{"Left/Lucky", "Window/Spin"},
                                                                 {"Left/Gacha", "Window/Open"}};
  for (const auto& [popup, button] : draws) {
    Click({popup, button});
    ASSERT_TRUE(session.WaitUntil([&] { return bool(session.Find("Congratulation/Skip")); }));
    session.Click("Congratulation/Skip");
    session.Press(Key::Back);
    Click({popup, button});
    session.Restart("Menu");
  }
}

TEST_F(DailyLifeTest, EachStartBringsAFreeSpin) {
  session.Restart();
  const SpinProfile& spin = *ProfileManager::spinProfile;
  EXPECT_TRUE(spin.Free());
  Click({"Left/Lucky", "Window/Spin"});
  ASSERT_TRUE(session.WaitUntil([&] { return !spin.Free(); }));  // the video is over
  session.Restart();
  EXPECT_TRUE(ProfileManager::spinProfile->Free());
}

TEST_F(DailyLifeTest, TheTopBarGivesNoDrawAway) {
  const std::pair<std::string_view, std::string_view> draws[] = {{"Left/Lucky", "Window/Spin"},
                                                                 {"Left/Gacha", "Window/Open"}};
  for (const auto& [popup, button] : draws) {
    session.Restart("Menu");
    PopupManager::SaveReward(Item::Ticket_Spin, 1);
    PopupManager::SaveReward(Item::Common_Crate, 1);
    const Label& shown = *MenuManager::Instance()->topUI->txtCoin;
    const int before = PopupManager::Owned(Item::Gold);
    Click({popup, button});
    PopupManager::SaveReward(Item::Gold, 1);  // in case he drew none
    session.Wait(1);
    EXPECT_EQ(shown.text, Text(before)) << popup;
    TakeReward();
    EXPECT_EQ(shown.text, Text(PopupManager::Owned(Item::Gold))) << popup;
  }
}

TEST_F(DailyLifeTest, WheelAndCratesKeepToTheOddsOfTheirTables) {
  constexpr int kDraws = 100'000;
  constexpr double kTolerance = 0.006;
  session.Start("Menu");
  std::map<int, double> slots;
  for (int draw = 0; draw < kDraws; ++draw) slots[PopupLuckySpin::GetSpin()] += 1.0 / kDraws;
  double sum = 0;
  for (int slot = 0; slot < PopupLuckySpin::kSlots; ++slot)
    sum += ProfileManager::spinProfile->GetSpinRate(slot);
  for (int slot = 0; slot < PopupLuckySpin::kSlots; ++slot)
    EXPECT_NEAR(slots[slot], ProfileManager::spinProfile->GetSpinRate(slot) / sum, kTolerance);

  Click({"Left/Gacha"});
  const int kStated[][6] = {{17, 17, 11, 32, 18, 5}, {24, 25, 17, 15, 16, 3}};  // %
  for (const int kind : {0, 1}) {
    const ListInforGacha crate(DataLoader::dataGacha[kind]);
    std::map<Item, double> drawn;
    for (int draw = 0; draw < kDraws; ++draw) drawn[crate.GetRewardGacha().item] += 1.0 / kDraws;
    Click({kind == 0 ? "Window/Common" : "Window/Epic", "Window/Help"});
    for (int cell = 0; cell < 6; ++cell) {
      const Label& label = *PopupManager::Instance()->mPopupGacha->txtPercentItem[cell];
      double part = 0;
      for (const auto& card : label.object().parent()->FindAllInChildren<CardBase>())
        if (card->isActive()) part += drawn[card->item];
      EXPECT_EQ(label.text, Text(kStated[kind][cell], '%'));
      EXPECT_NEAR(part, kStated[kind][cell] / 100.0, kTolerance);
    }
    Click({"Window/Odds"});
  }
}

TEST_F(DailyLifeTest, AReducedTicketCostsWhatItsLabelSays) {
  MakeRich();
  PopupManager::SaveReward(Item::Exp_Vip, 1000);  // three tenths off
  session.Start("Menu");
  const int gold = Gold();
  Click({"Left/Lucky", "Tickets/Add", "More", "More"});
  EXPECT_EQ(TextAt("Cost/Text"), "3360");
  Click({"AddSpin/Window/Buy"});
  EXPECT_EQ(Gold(), gold - 3360);
  EXPECT_EQ(ProfileManager::spinProfile->TotalSpin, 3);
}

TEST_F(DailyLifeTest, AVideoOpensTheCrateThatItWasWatchedFor) {
  session.Start("Menu");
  session.Wait(2);  // for the videos to load
  Click({"Left/Gacha", "Window/Open"});
  TakeReward();
  ProfileManager::userProfile->SetGachaValue(PopupGacha::kEpic, -9);
  Click({"Window/Open"});
  PopupGacha& popup = *PopupManager::Instance()->mPopupGacha;
  popup.ClickToGacha(PopupGacha::kEpic);
  const auto isOpening = [&](int kind) { return popup.objReward[kind]->isActive(); };
  ASSERT_TRUE(session.WaitUntil([&] { return isOpening(0) || isOpening(1); }));
  EXPECT_TRUE(isOpening(PopupGacha::kCommon));
}

TEST_F(DailyLifeTest, OnlyAnOpenCalendarClaimsWhenItIsClosed) {
  session.Start("Menu");
  const int gold = Gold();
  MenuManager& menu = *MenuManager::Instance();
  const PopupDailyGift& calendar = menu.Need(menu.popupDailyGift);
  menu.ClearPopUpStack();
  EXPECT_EQ(Gold(), gold);
  Click({"Left/DailyGift"});
  EXPECT_EQ(calendar.Gifts[1]->txt_Day->text, "روز ۲");
  session.Press(Key::Back);
  TakeReward();
  EXPECT_FALSE(calendar.isActive);
  EXPECT_EQ(Gold(), gold + 2000);
}

TEST_F(DailyLifeTest, TheVideoLadderPaysEachStepOnceADay) {
  int step = 0;
  const auto openGifts = [&] {
    session.Restart("Menu");
    session.Wait(2);  // for the videos to load
    Click({"Left/Gift"});
    EXPECT_FALSE(session.Find(Text("Videos/", step - 1, "/Claim"))) << "is paid";
  };
  session.Start("Menu");
  for (const int gems : {5, 10, 15, 20, 30}) {
    openGifts();
    const int before = Gems();
    TimePlay::timeVideoReward = 300;
    session.Click(Text("Videos/", step++, "/Claim"));
    session.Wait(5.5f);
    EXPECT_EQ(Gems(), before + gems);
  }
  openGifts();
  EXPECT_EQ(GiftVideoReward::RewardCurrent(), GiftVideoReward::kSteps);
  session.clock().now += days{1};
  openGifts();
  EXPECT_EQ(GiftVideoReward::RewardCurrent(), 0);
}

TEST_F(DailyLifeTest, AQuestWithoutAGoalHasAFullBarAndLeadsToItsTabOfTheShop) {
  session.Start("Menu");
  for (const auto& [target, tile] :
       {std::pair{EIDPopup::INAPP_GEM, "GemPage/0/Buy"}, {EIDPopup::INAPP_GOLD, "GoldPage/0"}}) {
    Quests().DailyQuests[0].Mission.Enemy->Total = 0;
    Quests().DailyQuests[0].IDPopup = target;
    Click({"Left/Quest"});
    EXPECT_EQ(MenuManager::Instance()->popupQuest->dailyQuest->Mission[0]->imgLine->fillAmount, 1);
    Click({"Quest0/Go"});
    EXPECT_TRUE(session.Find(tile));
    Click({"Inapp/Window/Close"});
  }
}

TEST_F(DailyLifeTest, SavedIconsThatAreNoneOfOursAreLeftOut) {
  session.Start("Menu");
  StringProfileData("com.tessaly.zandor.quillet.AchievementManager.ArrayAchivementCompleted", "")
      .setValue("../../saves/x@Achievements/Tanks@/etc/hostname");
  EXPECT_THAT(AchievementManager::GetLastAchievement(), ElementsAre("Achievements/Tanks"));
  Click({"Main/Profile"});
}

TEST_F(DailyLifeTest, PlayTimeGoesOnThroughScenesAndIsSavedAtAPause) {
  session.Start("Menu");
  session.Wait(3);
  Click({"Arms/Weapons"});
  session.WaitForScene("UIWeapon");
  session.Wait(3);
  const int played = TimePlay::timeRunGame;
  EXPECT_NEAR(played, 7, 1);
  session.world().PauseApplication(true);
  session.Restart("Menu");
  EXPECT_EQ(TimePlay::timeRunGame, played + 1);
}

TEST_F(DailyLifeTest, PacksComeOnlyFromAStoreAndLeadToAVipGift) {
  session.Start("Menu");
  const Belongings before = Owned();
  Click({"Gems/Plus", "GemPage/1/Buy"});
  EXPECT_EQ(Owned(), before);

  platform::Store::installed = std::make_shared<platform::StandInStore>();
  session.Restart("Menu");
  Click({"Gems/Plus", "GemPage/1/Buy"});
  EXPECT_EQ(PopupManager::Owned(Item::Gem), before.at(Item::Gem) + 150);
  session.Restart("Menu");
  ASSERT_GT(VipManager::LevelCurrent(), 0);
  const Belongings withPack = Owned();
  Click({"Main/Vip", "Gift/Claim"});
  EXPECT_NE(Owned(), withPack);
  TakeReward();
  EXPECT_FALSE(session.Find("Gift/Claim") &&
               session.Find("Gift/Claim")->Find<Button>()->interactable);
}

TEST_F(DailyLifeTest, TheTutorialOfVipLeadsToItsGiftAndEnds) {
  session.Start("Menu");
  PopupManager::SaveReward(Item::Exp_Vip, 40);
  session.world().preferences.Set("tutorial.menu.Vip", 0);
  session.Restart("Menu");
  session.Wait(1);
  Click({"Main/Vip", "Anywhere", "Gift/Claim"});
  for (int press = 0; press < 6 && !session.Find("VipPopup/Window/Close"); ++press) {
    session.Wait(2);
    for (const char* way : {"Anywhere", "Congratulation/Skip", "Congratulation/Continue"})
      if (session.Find(way)) Click({way});
  }
  Click({"VipPopup/Window/Close", "Left/Quest"});
}

TEST_F(DailyLifeTest, PlayTimeOutlivesADeadBatteryAndBringsItsGiftOnce) {
  session.Start("Menu");
  session.Wait(125);
  session.Restart("Menu");
  const int gold = PopupManager::Owned(Item::Gold);
  Click({"Left/Gift", "Online/Claim"});
  EXPECT_GT(PopupManager::Owned(Item::Gold), gold);
  session.Restart("Menu");
  Click({"Left/Gift"});
  EXPECT_FALSE(session.Find("Online/Claim"));
}

}  // namespace
}  // namespace game
