/*
 * Plays through menus, fights and result screens, and checks what the player owns after the
 * program has been restarted. The first fixture adds waits for fights, tutorials and late buttons.
 * The second records the different saves that an action leaves behind, then starts the game from
 * each and counts the holdings. Its tests call Watch just before the action and AfterEachDeath
 * once it is over, and expect to see only the state before a deal and the states after it, with
 * nothing half done between them.
 */
#include "core/Bootstrap.h"
#include "core/EventDispatcher.h"
#include "core/EventID.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "gameplay/GameStateManager.h"
#include "gameplay/result/ResultOffers.h"
#include "level/InLevel.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/campaign/WorldMapProfile.h"
#include "player/BoosterProfile.h"
#include "player/PlayerBooster.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "tests/menus/MenuTest.h"
#include "tools/ScriptedPlayer.h"
#include "weapons/guns/CacheGunProfile.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

class WholeLoopTest : public MenuTest {
 protected:
  // The scene is there before the fight runs, so both are awaited. A failed assertion leaves only
  // this helper, and the calling test goes on.
  void WaitForFight(std::string_view level) {
    session.WaitForScene(level);
    ASSERT_TRUE(session.WaitUntil(IsGameRunning));
  }
  void SkipTutorial() {
    session.Wait(0.5f);  // one that is due begins a moment after its form
    if (session.Find("Front/Skip")) Click({"Front/Skip"});
  }
  // For buttons that come at a moment not known beforehand, such as those of a result screen;
  // Click gives a button only half a second.
  void ClickWhenThere(std::string_view button) {
    session.WaitUntil([&] { return static_cast<bool>(session.Find(button)); });
    session.Click(button);
  }
};

TEST_F(WholeLoopTest, ANewcomerClicksHisWayToABetterGunAndFindsItAllAfterARestart) {
  // This also wipes the finished tutorials that the fixture has set, so the first click on the
  // campaign leads into the tutorial level.
  session.world().preferences.DeleteAll();
  session.Start();
  Click({"Modes/Campaign"});
  session.WaitForScene("Tutorial");
  session.Restart();  // that level has a test of its own
  Click({"Modes/Campaign"});
  Click({"Level1-1", "Anywhere", "Anywhere", "Level/Start", "Right/Start"});
  WaitForFight("Level 0");
  // Kept until the last fight, where the upgraded gun is measured against it.
  const float firstDamage = LocalSoldier().GunCurrent->WeaponCurrent().cacheGunProfile->Damage;
  session.HandOver(std::make_shared<ScriptedPlayer>());
  ASSERT_TRUE(session.WaitUntil([] { return GameState() == EGamePlay::WIN; }, 240));
  // The script has to let go before the test clicks on by itself.
  session.HandOver(nullptr);
  EXPECT_GT(Game().COIN_COLLECTED, 0);

  // With the gold that he has won, the main menu leads him to his gun.
  ClickWhenThere("Buttons/Menu");
  Click({"Arms/Weapons", "Buttons/Upgrade", "Confirm", "Anywhere"});
  EXPECT_EQ(ProfileManager::weaponsRifle[0]->GetLevelUpgrade(), 1);

  // The loadout's tutorial gives him ice grenades and a booster.
  session.Restart();
  SkipTutorial();
  Click({"Modes/Campaign", "Level1-2Boss", "Level/Start"});
  Click({"Grenade/Next", "Grenade/Plus", "More", "Window/Buy", "Speed/Card", "Right/Start"});
  WaitForFight("Level 1");
  EXPECT_GT(LocalSoldier()._PlayerBooster->speedBooster, 1);
  EXPECT_EQ(*ProfileManager::LevelRankClaimedProfile, 0);
  EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  EXPECT_EQ(PopupManager::Owned(Item::Gem), 5 + 7);  // for the boss and the new rank
  EXPECT_TRUE(ProfileManager::bossModeProfile->bossProfiles[1].CheckUnlock(0));  // the same
  ClickWhenThere("RankReward/Window/Claim");
  EXPECT_EQ(*ProfileManager::LevelRankClaimedProfile, 1);
  ClickWhenThere("Buttons/Restart");
  session.WaitForScene("UICampaign");

  PopupManager::SaveReward(Item::Gem, 500);  // weeks of play
  Click({"Level/Start", "Damage/Card", "Window/Buy", "Soldier/Upgrade"});
  SkipTutorial();
  Click({"Cards/Girl", "UnlockByGems"});
  session.Wait(3);
  // Read after the purchases have settled, so that the comparison after the restart shows that the
  // spending was saved too.
  const int gold = Gold();

  session.Restart();
  EXPECT_EQ(Gold(), gold);
  SkipTutorial();
  Click({"Modes/Campaign", "Level1-3", "Level/Start", "Right/Start"});
  WaitForFight("Level 2");
  PlayerMain& player = LocalSoldier();
  const CacheGunProfile& gun = *player.GunCurrent->WeaponCurrent().cacheGunProfile;
  EXPECT_EQ(gun.LevelUpgrade, 1);
  // The booster alone must not explain the gain: with a first damage of 10 and a booster of 0.1,
  // the gun has to do more than 11, so the upgrade must count as well.
  EXPECT_GT(gun.Damage, firstDamage * (1 + player._PlayerBooster->DamagedBooster));
  EXPECT_EQ(player._PlayerData->IDCharacter, 1);
  EXPECT_EQ(player._PlayerData->IDGrenades, 1);
  EXPECT_GE(Game().numberGrenades, 2);
  EXPECT_GT(player._PlayerBooster->DamagedBooster, 0);
}

// Ends the program in every frame of something that it watches: each different save that a frame
// leaves behind is started anew, to see what the player then has.
class DeadBatteryTest : public WholeLoopTest {
 protected:
  using Save = std::map<std::string, std::string, std::less<>>;
  using Holdings = std::vector<int>;

  // Used as an input source because it is then polled in every frame. It presses nothing and
  // copies the preferences only when they differ from the last copy, so a save that comes back
  // later is recorded again.
  struct Watcher : InputSource {
    void Poll(Input&) override {
      const Save& save = World::Current().preferences.values();
      if (saves.empty() || saves.back() != save) saves.push_back(save);
    }
    std::vector<Save> saves;
  };

  // The frame run here records the save before the action, which gives the first holding that the
  // tests expect.
  void Watch() {
    session.HandOver(watcher_);
    session.Frame();
  }

  // In the order in which they came to be.
  std::vector<Holdings> AfterEachDeath(const std::function<Holdings()>& count) {
    // Gives late writes a last chance to be recorded before the saves are played back.
    session.Wait(1);
    std::vector<Holdings> seen;
    // Looping over a copy keeps the iterators valid if the watcher is polled during the restarts
    // below and adds to its own list.
    for (const Save& save : std::vector(watcher_->saves)) {
      // Without this, keys that a later save had written would survive into an earlier one that
      // lacks them.
      session.world().preferences.DeleteAll();
      for (const auto& [key, value] : save) session.world().preferences.Set(key, value);
      session.Restart("Menu");
      session.Wait(2);
      // Neighbours with equal holdings count once, because saves also differ in things that the
      // test does not count. Holdings of {100, 0}, {100, 0} and {50, 1} give two entries.
      if (seen.empty() || seen.back() != count()) seen.push_back(count());
    }
    return seen;
  }

 private:
  const std::shared_ptr<Watcher> watcher_ = std::make_shared<Watcher>();
};

TEST_F(DeadBatteryTest, AGunIsPaidAndUpgradedOrNeither) {
  MakeRich();
  session.Start("UIWeapon");
  const int gold = Gold();
  const int price = ProfileManager::weaponsRifle[0]->Gun_Value.ValueUpgrade(1);
  Watch();
  Click({"Buttons/Upgrade", "Confirm"});
  const auto count = [] {
    return Holdings{Gold(), ProfileManager::weaponsRifle[0]->GetLevelUpgrade()};
  };
  // A save between payment and upgrade would add a third entry, {gold - price, 0} or {gold, 1},
  // and fail the match.
  EXPECT_THAT(AfterEachDeath(count),
              testing::ElementsAre(Holdings{gold, 0}, Holdings{gold - price, 1}));
}

TEST_F(DeadBatteryTest, AGunsRankTakesBothOfItsPricesOrNone) {
  Bootstrap::CatchUp();
  // Exactly the price of the rank, so that both amounts must end at zero together.
  PopupManager::SaveReward(Item::Gem, 10);
  PopupManager::SaveReward(Item::M4A1_Fragment, 20);
  // At level 9 the first rank is at its end and the form offers a rank instead of a level.
  ProfileManager::weaponsRifle[0]->SetLevelUpgrade(9);
  session.Start("UIWeapon");
  Watch();
  Click({"Buttons/RankUp", "Confirm"});
  session.Wait(4);  // its show
  const auto count = [] {
    return Holdings{PopupManager::Owned(Item::Gem), PopupManager::Owned(Item::M4A1_Fragment),
                    ProfileManager::weaponsRifle[0]->GetRankUpped()};
  };
  EXPECT_THAT(AfterEachDeath(count), testing::ElementsAre(Holdings{10, 20, 0}, Holdings{0, 0, 1}));
}

TEST_F(DeadBatteryTest, BoostersArePaidAndHandedOverOrNeither) {
  session.Start("UILoadOut");
  const int price = ProfileManager::boosterProfile->GetItemPrice(EBooster::ARMOR);
  // Enough for two pieces and no more: "More" raises the number to two, and the purchase leaves no
  // gold.
  PopupManager::SaveReward(Item::Gold, 2 * price);
  Watch();
  Click({"Armor/Card", "More", "Window/Buy"});
  const auto count = [] {
    return Holdings{Gold(), ProfileManager::boosterProfile->GetItem(EBooster::ARMOR)};
  };
  EXPECT_THAT(AfterEachDeath(count), testing::ElementsAre(Holdings{2 * price, 0}, Holdings{0, 2}));
}

TEST_F(DeadBatteryTest, ARankComesWithItsReward) {
  session.Start("Level 0");
  WaitForFight("Level 0");
  // One point short of the 70 that the count below looks for, so that finishing the level brings
  // the new rank.
  PopupManager::SaveReward(Item::Exp, 69);
  Watch();
  EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  ClickWhenThere("RankReward/Window/Claim");
  ClickWhenThere("Buttons/Menu");
  // Read at the very end, so it includes the pay for the level. The first holding expects no gold
  // at all, hence rank, gems and gold have to arrive in the same save.
  const int gold = Gold();
  const auto count = [] {
    return Holdings{*ProfileManager::ExpRankProfile >= 70, *ProfileManager::LevelRankClaimedProfile,
                    PopupManager::Owned(Item::Gem), Gold()};
  };
  EXPECT_THAT(AfterEachDeath(count),
              testing::ElementsAre(Holdings{0, 0, 0, 0}, Holdings{1, 1, 7, gold}));
}

TEST_F(DeadBatteryTest, TheVideoAfterALevelPaysOnce) {
  session.Start("Level 0");
  WaitForFight("Level 0");
  EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  // The offer must be there before the gold is read and the watch begins; the pay for the level
  // itself then belongs to the first holding.
  session.WaitUntil([&] { return static_cast<bool>(session.Find("Rewards/Bonus")); });
  const int gold = Gold();
  Watch();
  session.Click("Rewards/Bonus");
  // Read while the result screen still exists, as the next click leaves it.
  const int bonus = session.world().FindFirst<ResultOffers>()->CoinVideoReward;
  ClickWhenThere("Buttons/Menu");
  EXPECT_THAT(AfterEachDeath([] { return Holdings{Gold()}; }),
              testing::ElementsAre(Holdings{gold}, Holdings{gold + bonus}));
}

TEST_F(DeadBatteryTest, AChestPaysOnceAndOnceMoreForTheVideo) {
  // Four levels with three stars each give 12, which is just what the first chest asks for.
  WinLevels(4);
  session.Start("UICampaign");
  Watch();
  Click({"Chest1/Chest"});
  ClickWhenThere("Double");
  session.Wait(9);  // the video, and the cards that it adds
  Back();
  const auto count = [] {
    return Holdings{ProfileManager::worldMapProfile[0]->GetClaimedGift(0, 0),
                    PopupManager::Owned(Item::Gem), PopupManager::Owned(Item::M4A1_Fragment)};
  };
  // Unopened, opened, and doubled by the video: 50 gems and 20 fragments become 100 and 40. The
  // claimed flag must change in the same save as the first payment.
  EXPECT_THAT(AfterEachDeath(count),
              testing::ElementsAre(Holdings{0, 0, 0}, Holdings{1, 50, 20}, Holdings{1, 100, 40}));
}

}  // namespace
}  // namespace game
