#include <gmock/gmock.h>

#include <chrono>
#include <map>

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/ui/Button.h"
#include "menus/shell/MenuManager.h"
#include "platform/store/Store.h"
#include "player/BoosterProfile.h"
#include "progression/daily/DailyGiftProfile.h"
#include "progression/daily/ListInforGacha.h"
#include "progression/daily/PopupLuckySpin.h"
#include "progression/daily/SpinProfile.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/UnaskedPopups.h"
#include "progression/quests/DailyQuestManager.h"
#include "progression/quests/DailyQuestProfile.h"
#include "progression/rewards/VipManager.h"
#include "tools/Saves.h"
#include "tools/ScriptedPlayer.h"
#include "tools/Session.h"
#include "weapons/profiles/GrenadeProfile.h"

namespace game {
namespace {

using namespace std::chrono;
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

class DailyLifeTest : public testing::Test {
 protected:
  DailyLifeTest() {
    sink_ = Log::SetSink([](Log::Level level, std::string_view line) {
      if (level == Log::Level::Error) ADD_FAILURE() << line;
    });
    SetTutorialsDone(session.world(), true);
  }
  ~DailyLifeTest() override {
    Log::SetSink(sink_);
    platform::Store::installed = nullptr;
  }

  void Click(std::initializer_list<std::string_view> buttons) {
    for (const std::string_view button : buttons) {
      session.Click(button);
      session.Wait(0.3f);
    }
  }

  void TakeReward() {
    const auto way = [this] {
      const Ref<SceneObject> skip = session.Find("Congratulation/Skip");
      return skip ? skip : session.Find("Congratulation/Continue");
    };
    ASSERT_TRUE(session.WaitUntil([&] { return static_cast<bool>(way()); }));
    session.Click(*way());
    session.Wait(0.5f);
  }

  // Starts the game as a player does; true if the calendar had a gift for him.
  bool ComeBack() {
    session.Restart();
    session.Wait(0.5f);
    if (!session.Find("DailyGift/Window/Claim")) return false;
    const DailyGiftProfile& calendar = *ProfileManager::dailyGiftProfile;
    const InforReward gift = calendar.RewardOf(calendar.giftToday->day);
    const Belongings before = Owned();
    session.Click("DailyGift/Window/Claim");
    session.Frame();
    if (gift.item == Item::Gold || gift.item == Item::Gem)
      EXPECT_EQ(PopupManager::Owned(gift.item), before.at(gift.item) + gift.amount);
    if (PopupManager::CheckAmountItem(gift.item)) EXPECT_NE(Owned(), before) << NameOf(gift.item);
    return true;
  }

  Session session;

 private:
  Log::Sink sink_;
};

TEST_F(DailyLifeTest, AMonthBringsOneGiftForEachDayOnWhichHeComes) {
  UnaskedPopups::mayOpen = true;
  session.clock().now = sys_days{year{2026} / 12 / 15} + hours{9};
  for (int day = 0, visits = 0; day < 30; ++day, session.clock().now += days{1}) {
    SCOPED_TRACE(day);
    if (day == 4) continue;
    EXPECT_EQ(ComeBack(), ++visits % 8 != 0);  // a day lies between two weeks
    if (day % 6 == 0) EXPECT_FALSE(ComeBack());
    if (day != 9) continue;
    session.clock().now -= days{1};
    EXPECT_FALSE(ComeBack()) << "with the clock set back";
    session.clock().now += days{1};
    EXPECT_FALSE(ComeBack()) << "with the clock set right again";
  }
}

TEST_F(DailyLifeTest, PriceAndGoodsAreSavedTogetherWheneverTheProgramEnds) {
  const struct {
    std::string_view hub, first, button;
    Item price;
  } kCases[] = {{"Left/Lucky", "", "Window/Spin", Item::Ticket_Spin},
                {"Left/Gacha", "Window/Epic", "Window/Open", Item::Epic_Crate},
                {"Gold/Plus", "", "GoldPage/1", Item::Gem},
                {"Left/ShopItem", "", "Shelf/3", Item::Gold}};
  MakeRich();
  PopupManager::SaveReward(Item::Ticket_Spin, 9);
  PopupManager::SaveReward(Item::Epic_Crate, 9);
  session.Start("Menu");
  for (const auto& [hub, first, button, price] : kCases) {
    for (const float seconds : {0.f, 1.f, 7.f}) {
      SCOPED_TRACE(Text(button, ' ', seconds));
      session.clock().now += hours{4};  // the shop is stocked anew
      Click({hub});
      if (!first.empty()) Click({first});
      Belongings before = Owned();
      session.Click(button);
      session.Wait(seconds);
      Belongings after = Owned();
      session.Restart("Menu");
      EXPECT_EQ(Owned(), after);
      EXPECT_LE(after[price], before[price]);
      before.erase(price);
      after.erase(price);
      EXPECT_NE(after, before);
    }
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

  for (const GachaData& table : DataLoader::dataGacha) {
    const ListInforGacha crate(table);
    std::map<Item, double> drawn;
    for (int draw = 0; draw < kDraws; ++draw) drawn[crate.GetRewardGacha().item] += 1.0 / kDraws;
    for (const auto& [item, quantity, percent] : table.components)
      EXPECT_NEAR(drawn[item], percent / 100.0, kTolerance) << NameOf(item);
  }
}

TEST_F(DailyLifeTest, KillsInAFightCompleteAQuestThatPaysOnce) {
  session.Start("Menu");
  DailyQuestManager& quests = DailyQuestManager::Instance();
  const auto [goal, total] = quests.GetTotal(0);
  ASSERT_EQ(quests.InforOf(0).Type, EDailyQuest::ENEMY);
  quests.Profile(0).Total.setValue(goal - 2);
  session.Restart("Level 0");
  session.HandOver(std::make_shared<ScriptedPlayer>());
  ASSERT_TRUE(
      session.WaitUntil([&] { return quests.Profile(0).State == DailyQuestProfile::DONE; }, 40));
  session.HandOver(nullptr);

  session.Restart("Menu");
  const DailyQuestManager::InforQuest quest = quests.InforOf(0);
  const int before = PopupManager::Owned(quest.item);
  Click({"Left/Quest", "Quest0/Claim"});
  EXPECT_EQ(PopupManager::Owned(quest.item), before + quest.amount);
  session.Restart("Menu");
  Click({"Left/Quest"});
  EXPECT_FALSE(session.Find("Quest0/Claim"));
  Click({"Quest1/Go"});
  session.WaitForScene("UICampaign");
}

TEST_F(DailyLifeTest, AnAchievementPaysEachTierOnce) {
  session.Start("Menu");
  PopupManager::SaveReward(Item::Machine_Gun, 1);
  Click({"Left/Quest", "Window/Achievements"});
  const Ref<SceneObject> claim = session.Find("Claim");  // for his first new gun
  ASSERT_TRUE(claim);
  const int gems = PopupManager::Owned(Item::Gem);
  session.Click(*claim);
  session.Restart("Menu");
  EXPECT_GT(PopupManager::Owned(Item::Gem), gems);
  Click({"Left/Quest", "Window/Achievements"});
  EXPECT_FALSE(session.Find("Claim"));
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
