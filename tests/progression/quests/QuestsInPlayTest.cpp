/*
 * Plays real fights, stages and menu visits to check that each deed moves the right quests and
 * achievements, and that each of them pays once. Approach deals quests and leaves each counter one
 * short, the test performs the deeds, and ExpectAllDoneAndPaidOnce saves, restarts and claims
 * everything through the menu. One fixture template serves both the proving ground and full
 * sessions, and the race at the end uses the match fixture. Later tests cover where Go leads, the
 * tutorial, the profile page, surplus, VIP bonuses and which quests may be dealt.
 */
#include <memory>
#include <set>
#include <vector>

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/BaseEnemy.h"
#include "enemies/ETypeEnemy.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/result/PopupWinLost.h"
#include "level/InLevel.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/campaign/CampaignProfile.h"
#include "player/BoosterProfile.h"
#include "player/PlayerMain.h"
#include "progression/quests/AchievementData.h"
#include "progression/quests/AchievementManager.h"
#include "progression/quests/AchievementProfile.h"
#include "tests/multiplayer/MatchTest.h"
#include "tests/progression/GiftsAndShopsTest.h"
#include "tools/ArmedGround.h"
#include "tools/BossFight.h"
#include "tools/ScriptedPlayer.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

using Ids = std::vector<int>;

// Claiming moves an achievement on to its next tier, so call this again after a claim rather than
// keep the reference. An id outside the list throws.
AchievementProfile::Tier& TierOf(int achievement) {
  return DataLoader::achievement.at(achievement).profile->Current();
}

template <class Game>
class QuestsTest : public GiftsAndShopsTest<Game> {
 protected:
  using Base = GiftsAndShopsTest<Game>;
  using Base::Click, Base::Quests, Base::session;

  // Each of these lacks one more deed.
  void Approach(const Ids& quests, const Ids& achievements) {
    // Quests are dealt in the given order, so the index in this list is also the slot. The other
    // helpers rely on that to turn slots back into ids.
    Base::Deal(quests_ = quests);
    for (int slot = 0; slot < std::ssize(quests); ++slot)
      Quests().Profile(slot).Total.setValue(Quests().GetTotal(slot).requirement - 1);
    for (const int id : achievements_ = achievements)
      TierOf(id).Total.setValue(DataLoader::achievement[id].Current().TotalRequirement - 1);
  }

  // The result keeps the order of dealing. Tests list their quests in the order in which they
  // expect to finish them, and can then look at the last entry alone.
  Ids DoneQuests() const {
    Ids done;
    for (int slot = 0; slot < std::ssize(quests_); ++slot)
      if (Quests().Profile(slot).State == DailyQuestProfile::DONE) done.push_back(quests_[slot]);
    return done;
  }

  // Only tiers that are done and not yet claimed remain, in the order given to Approach.
  Ids DoneAchievements() const {
    Ids done = achievements_;
    std::erase_if(done, [](int id) { return TierOf(id).State != AchievementProfile::DONE; });
    return done;
  }

  // Pausing writes the progress and the restart reads it back, so the states compared here come
  // from the save. Everything is then claimed through the menu, and after a second restart no
  // claim button may be left on either page.
  void ExpectAllDoneAndPaidOnce() {
    ProfileManager::LevelRankClaimedProfile->setValue(99);  // so that no new rank pays besides
    session.world().PauseApplication(true);
    session.Restart("Menu");
    ASSERT_EQ(DoneQuests(), quests_);
    ASSERT_EQ(DoneAchievements(), achievements_);
    Click({"Left/Quest"});
    // CheckDailyQuest names a slot that is ready to claim, or -1 once there is none. Each claim
    // takes its slot out of the search.
    for (int slot; (slot = Quests().CheckDailyQuest()) != -1;)
      Claim(Text("Quest", slot), Quests().InforOf(slot).item, Quests().InforOf(slot).amount);
    Click({"Window/Achievements"});
    // A surplus can fill the next tier as well, so each achievement is claimed until its current
    // tier is no longer done. The failure check ends the loop when a claim did not work.
    for (int id = std::ssize(DataLoader::achievement) - 1; id >= 0; --id)
      while (TierOf(id).State == AchievementProfile::DONE && !this->HasFailure())
        Claim(Text("Achievement", id), Item::Gem, DataLoader::achievement[id].Current().MS);

    session.Restart("Menu");
    Click({"Left/Quest"});
    EXPECT_FALSE(session.Find("Claim"));
    Click({"Window/Achievements"});
    EXPECT_FALSE(session.Find("Claim"));
  }

 private:
  // The balance must grow by exactly the given amount. The popups are closed afterwards, because
  // one left open would cover the next row.
  void Claim(std::string_view row, Item money, int amount) {
    const int before = PopupManager::Owned(money);
    Click({Text(row, "/Claim")});
    EXPECT_EQ(PopupManager::Owned(money), before + amount) << row;
    while (PopupManager::Instance()->CloseAll()) session.Wait(0.1f);
  }

  Ids quests_, achievements_;
};

class QuestsOnTheGroundTest : public QuestsTest<ArmedGround> {
 protected:
  // With 1 HP left the first hit kills. Achievement 0 counts every kill, so its total shows when
  // the enemy is down, whatever weapon the key uses. The ground is cleared so that the next kill
  // starts without leftover enemies.
  void Kill(BaseEnemy& enemy, Key key = Key::H) {
    session.Fight(0.3f);
    enemy.HP = 1;
    const int before = TierOf(0).Total;
    session.Hold(key, true);
    EXPECT_TRUE(session.Fight(15, [&] { return TierOf(0).Total > before; }));
    session.Hold(key, false);
    session.Clear();
  }
  BaseEnemy& Spawn(ETypeEnemy type) {
    return session.Spawn(EnemyKinds()[FindEnemyKind(static_cast<int>(type))], 2, false);
  }
};

TEST_F(QuestsOnTheGroundTest, EachWeaponAndTheMedkitMoveTheirOwn) {
  // These are quest ids, and the enumerators without a value continue from the one before: kMany
  // is 2, kMelee 6 and kSpecialGun 7.
  enum { kAny, kMainGun, kMany, kCombo = 4, kGrenade, kMelee, kSpecialGun, kMedkit = 14 };
  PopupManager::SaveReward(Item::M61_Grenades, 9);
  PopupManager::SaveReward(Item::Medkit, 1);
  session.Restart("ProvingGround");
  ASSERT_TRUE(session.WaitUntil(IsGameRunning));
  session.Clear();
  session.Fight(2);
  // Both lists follow the order of the deeds below; sorting them would break the checks of the
  // last entry.
  Approach({kAny, kMany, kMelee, kGrenade, kMainGun, kCombo, kSpecialGun, kMedkit},
           {0, 6, 5, 3, 4});

  // At 0.6 from the stand the fire key uses the blade, so this kill finishes the melee quest and
  // leaves that of the main gun open.
  Kill(session.SpawnRifleman(ProvingGround::kStand.x + 0.6f));
  EXPECT_EQ(DoneQuests(), (Ids{kAny, kMany, kMelee}));
  EXPECT_EQ(DoneAchievements(), (Ids{0, 6}));
  session.Fight(2);  // until the blade is put away
  Kill(session.SpawnRifleman(3), Key::K);
  EXPECT_EQ(DoneQuests().back(), kGrenade);
  EXPECT_EQ(DoneAchievements().back(), 5);
  // Six kills in quick succession build the combo, and the main gun quest is finished on the way.
  // It stands before the combo in the list, so the final check is what proves it.
  for (int kill = 0; kill < 6; ++kill) Kill(session.SpawnRifleman(2));
  EXPECT_EQ(DoneQuests().back(), kCombo);
  EXPECT_EQ(DoneAchievements().back(), 3);
  session.Arm(*std::ranges::find(GunKinds(), EWeapon::LASER, &GunKind::weapon), /*rank=*/0);
  Kill(session.SpawnRifleman(2));
  EXPECT_EQ(DoneQuests().back(), kSpecialGun);
  // Half the health is taken away so that the medkit has something to heal.
  session.soldier().HP /= 2;
  session.Press(Key::Q);
  ExpectAllDoneAndPaidOnce();
}

TEST_F(QuestsOnTheGroundTest, EachKindOfEnemyAndDifficultyMovesItsOwn) {
  using enum ETypeEnemy;
  Approach({8, 9, 10, 11, 12, 13}, {9, 7, 8, 1, 2});
  size_t done = 0;
  for (const ETypeEnemy type : {SNIPER, FIRE, ROCKET, KNIFE, TANK_2}) {
    Kill(Spawn(type));
    // Exactly one more quest may finish with each kind, so a kill that moved a second quest would
    // fail here.
    EXPECT_EQ(DoneQuests().size(), ++done);
  }
  Kill(Spawn(HELICOPTER));
  EXPECT_EQ(DoneAchievements(), (Ids{9, 7, 8}));
  // Changing the mode of the running game is enough for the next kill to count for that
  // difficulty. These two kills finish what is still open: quest 13 and achievements 1 and 2.
  for (const GameMode::Mode difficulty : {GameMode::HARD, GameMode::SUPER_HARD}) {
    GameMode::Instance().MODE = difficulty;
    Kill(session.SpawnRifleman(2));
  }
  ExpectAllDoneAndPaidOnce();
}

class QuestsInPlayTest : public QuestsTest<Session> {
 protected:
  QuestsInPlayTest() {
    MakeRich();
    session.Start("Menu");
  }

  // Plays a scene to its end with the scripted player. Any outcome ends the wait, so the caller's
  // checks have to show that it was a win. The soldier is touched only once the game runs.
  void Win(std::string_view scene) {
    session.world().LoadScene(scene);
    session.HandOver(std::make_shared<ScriptedPlayer>());
    ASSERT_TRUE(session.WaitUntil(IsGameRunning));
    LocalSoldier().isBatTu = true;
    ASSERT_TRUE(session.WaitUntil([] { return Contestant::Outcome().has_value(); }, 300));
  }
};

TEST_F(QuestsInPlayTest, AWonStageMovesBoostersStagesGoldStarsAndItsMap) {
  using enum EBooster;
  // Levels 1 to 11 get their stars beforehand, so level 0 is the only one of the twelve still
  // missing and winning it completes the map.
  for (int level = 1; level < 12; ++level)
    ProfileManager::_CampaignProfile->MapsProfile[level].SetStar(GameMode::NORMAL, 2);
  for (const EBooster booster : {SPEED, DAMAGE, CRITICAL_HIT, MAGNET, ARMOR})
    ProfileManager::boosterProfile->SetUseItem(booster, true);
  // The achievement must still be under way when the stage is won, whatever the preparation above
  // has done to it.
  TierOf(10).State.setValue(AchievementProfile::DOING);
  Approach({3, 15, 16, 17, 18, 19, 21, 22}, {10, 11, 14});
  Win("Level 0");
  ExpectAllDoneAndPaidOnce();
}

TEST_F(QuestsInPlayTest, AWonBossFightMovesBossesAndBossMode) {
  const BossKind& boss = *FindBossKind(EBoss::T_REX);
  PrepareBossFight(boss);
  ReachPower(1'000'000);
  Approach({20, 28, DailyQuestManager::MAX - 1}, {12});
  Win(boss.scene);
  ExpectAllDoneAndPaidOnce();
}

TEST_F(QuestsInPlayTest, GoLeadsToWhereTheQuestIsDone) {
  // An empty deed means that only the scene is checked and the quest must stay open. The other
  // rows name the clicks that finish the quest once Go has led there.
  const struct {
    int id;
    std::string_view scene;
    std::vector<std::string_view> deed;
  } kCases[] = {{0, "UICampaign", {}},
                {28, "UIBossMode", {}},
                {29, "UIPvp", {}},
                {23, "UIWeapon", {"Buttons/Upgrade", "Confirm", "Confirm"}},
                {24, "UICharacter", {"Buttons/Upgrade", "Confirm"}},
                {25, "Menu", {"Window/Spin"}},
                {26, "Menu", {"Window/Open"}},
                {27, "Menu", {"GoldPage/1"}}};
  // The wins, the unlocked boss and the spin ticket open the places and pay for the deeds that the
  // cases need.
  WinLevels(14);
  ProfileManager::bossModeProfile->bossProfiles[1].SetUnlock(0, true);
  PopupManager::SaveReward(Item::Ticket_Spin, 1);
  for (const auto& [id, scene, deed] : kCases) {
    SCOPED_TRACE(id);
    Deal({id});
    Click({"Left/Quest", "Quest0/Go"});
    session.WaitForScene(scene);
    Click(deed);
    EXPECT_EQ(Quests().Profile(0).State == DailyQuestProfile::DONE, !deed.empty());
    session.Restart("Menu");
    if (deed.empty()) continue;
    // Gold is read after the deed and a restart, so what an upgrade cost does not blur the reward.
    const int gold = Gold();
    Click({"Left/Quest", "Quest0/Claim"});
    EXPECT_EQ(Gold(), gold + Quests().InforOf(0).amount);
    session.Restart("Menu");
    EXPECT_EQ(Quests().Profile(0).State, DailyQuestProfile::COMPLETED);
  }
}

TEST_F(QuestsInPlayTest, TheTutorialLeadsToAQuestThatIsDoneAndEnds) {
  Quests().Profile(5).State.setValue(DailyQuestProfile::DONE);
  // A stored 0 makes the quest tutorial due again. While it runs Left/Lucky is hidden, and the
  // last click below can only work once it has ended.
  session.world().preferences.Set("tutorial.menu.Quest", 0);
  session.Restart("Menu");
  session.Wait(1);
  EXPECT_FALSE(session.Find("Left/Lucky"));
  Click({"Left/Quest", "Quest5/Claim"});
  TakeReward();
  Click({"Quests/Window/Close", "Left/Lucky"});
}

TEST_F(QuestsInPlayTest, TheProfileShowsWhatWasClaimedFromThere) {
  // Owning this gun is what makes achievement 13 ready to claim.
  PopupManager::SaveReward(Item::Machine_Gun, 1);
  Click({"Main/Profile", "Window/Achievements", "Achievement13/Claim"});
  TakeReward();
  Click({"Quests/Window/Close"});
  // The medal is found by its position among the children, so a changed layout of the profile
  // window breaks this line.
  const Image& medal = *session.Find("Window/Achievements")->Child(1)->Child(0)->Find<Image>();
  EXPECT_TRUE(medal.isActive());
  EXPECT_EQ(AchievementManager::GetLastAchievement().back(), "Achievements/Guns");
}

// Each achievement from 14 on belongs to one map and mode. The map with ID 1, for example, owns
// levels 12 to 23. The tier must still be open before each new star, so eleven stages are not
// enough and stars won for other maps do not count.
TEST_F(QuestsInPlayTest, EachMapAchievementTakesItsOwnTwelveStages) {
  for (int id = 14; id < std::ssize(DataLoader::achievement); ++id) {
    const MissionDailyQuest& mission = DataLoader::achievement[id].Current().Mission;
    for (int level = 0; level < 12; ++level) {
      EXPECT_EQ(TierOf(id).State, AchievementProfile::DOING) << id;
      ProfileManager::_CampaignProfile->MapsProfile[12 * mission.MissionLevel->Map->ID + level]
          .SetStar(mission.Mode, 1);
      AchievementManager::MissionUnlockMap();
    }
    EXPECT_EQ(TierOf(id).State, AchievementProfile::DONE) << id;
  }
}

TEST_F(QuestsInPlayTest, AClaimCarriesTheSurplusAndAVipGetsMore) {
  PopupManager::SaveReward(Item::Exp_Vip, 2500);  // doubles both, and adds 15 gems to a tier
  // The first tier takes 100 of these 130 kills, and the other 30 must show up in the next one, as
  // 30/500.
  for (int kill = 0; kill < 130; ++kill) AchievementManager::MissionEnemy(1, -1, -1);
  Quests().Profile(0).State.setValue(DailyQuestProfile::DONE);
  const int gold = Gold(), gems = Gems();
  Click({"Left/Quest", "Quest0/Claim"});
  EXPECT_EQ(Gold(), gold + 2 * Quests().InforOf(0).amount);
  TakeReward();
  Click({"Window/Achievements", "Achievement0/Claim"});
  // The tier's 5 gems are doubled to 10 and the 15 on top make 25.
  EXPECT_EQ(Gems(), gems + 2 * 5 + 15);
  EXPECT_EQ(TextAt("Achievement0/Bar/Text"), "30/500");
}

TEST_F(QuestsInPlayTest, WhatHeCannotDoYetIsNotDealt) {
  // Moves the clock on by forty days, has the quests dealt anew for each, and gathers every id
  // that turned up in a slot.
  const auto dealtInWeeks = [this] {
    std::set<int> dealt;
    for (int day = 0; day < 40; ++day) {
      session.clock().now += std::chrono::days(1);
      Quests().GetData();
      for (int slot = 0; slot < DailyQuestManager::maxQuest; ++slot)
        dealt.insert(Quests().IdMission(slot));
    }
    return dealt;
  };
  enum {
    kSpecialGun = 7,
    kSnipers,
    kFlames,
    kRockets,
    kTanks = 12,
    kHard,
    kBoss = 20,
    kNewStage,
    kBossMode = 28,
    kRace
  };
  // kNewStage is missing here because a new player may get it; it disappears only when no stage is
  // left to win.
  const std::set<int> later{kSpecialGun, kSnipers, kFlames,   kRockets, kTanks,
                            kHard,       kBoss,    kBossMode, kRace};
  for (const int quest : dealtInWeeks()) EXPECT_FALSE(later.contains(quest)) << quest;

  // A special gun and ten more unlocked levels open most of the withheld quests. kHard, kBossMode
  // and kRace are not expected below, as nothing here unlocks them.
  ProfileManager::weaponsSpecial[0]->SetGunBuy(true);
  for (int level = 1; level <= 10; ++level)
    ProfileManager::_CampaignProfile->MapsProfile[level].SetUnlocked(GameMode::NORMAL, true);
  EXPECT_THAT(dealtInWeeks(), testing::IsSupersetOf({+kSpecialGun, +kSnipers, +kFlames, +kRockets,
                                                     +kTanks, +kBoss, +kNewStage}));
  for (MapProfile& level : ProfileManager::_CampaignProfile->MapsProfile)
    for (const int difficulty : {0, 1, 2}) level.SetStar(difficulty, 1);
  EXPECT_FALSE(dealtInWeeks().contains(kNewStage));
}

TEST_F(QuestsInPlayTest, ANamedBossCountsOnceADay) {
  Deal({20});
  // The quest wants two bosses, and on map 1 only bosses 0 and 2 qualify.
  Quests().DailyQuests[0].Mission.MissionBoss = {
      {.Total = 2, .Map = {{.ID = 1, .IDLevel = {true, false, true, false}}}}};
  DailyQuestProfile& quest = Quests().Profile(0);
  // One flag for each boss remembers who has already counted; all start as false.
  for (int boss = 0; boss < 4; ++boss) quest.IDLevelProfile.emplace_back(Text("boss", boss), false);
  // Only the first call counts. The second repeats boss 0, boss 1 is not asked for, and the last
  // names the wrong map, so the total stays at 1.
  for (const auto& [map, boss] : {std::pair{1, 0}, {1, 0}, {1, 1}, {0, 2}})
    Quests().MissionBoss(map, boss);
  EXPECT_EQ(quest.Total, 1);
  Quests().MissionBoss(1, 2);
  EXPECT_EQ(quest.State, DailyQuestProfile::DONE);
}

using QuestsInAMatchTest = MatchTest;

TEST_F(QuestsInAMatchTest, AWonRaceCountsAsPlayedAndAsWonAndEachPaysOnce) {
  constexpr int kGems = 5;
  DailyQuestManager& quests = DailyQuestManager::Instance();
  // Slot 0 asks for one finished race and slot 1 for one that is won, so a single victory must
  // complete both.
  quests.DailyQuests[0] = {.Type = EDailyQuest::PVP_FINISH, .Mission{.TotalRequirePvPFinish = 1}};
  quests.DailyQuests[1] = {.Type = EDailyQuest::PVP_WIN, .Mission{.TotalRequirePvPWin = 1}};
  for (const int slot : {0, 1}) quests.DailyQuests[slot].Gem = kGems;
  Play(/*isCoOp=*/false);
  game.HandOver(std::make_shared<ScriptedPlayer>());
  game.Wait(5);
  // The rival leaves after five seconds, which ends the match as a win without a race to the
  // finish.
  rival.client->Disconnect();
  ASSERT_EQ(End(), EndMission::PvPWin);
  game.HandOver(nullptr);

  ProfileManager::LevelRankClaimedProfile->setValue(99);  // so that no new rank pays besides
  game.Start("Menu");
  game.Click("Left/Quest");
  for (const int slot : {0, 1}) {
    const int before = PopupManager::Owned(Item::Gem);
    game.Click(Text("Quest", slot, "/Claim"));
    while (PopupManager::Instance()->CloseAll()) game.Wait(0.1f);
    EXPECT_EQ(PopupManager::Owned(Item::Gem), before + kGems);
    // The claim button must be gone after the payment, so the same quest cannot pay a second time.
    EXPECT_FALSE(game.Find(Text("Quest", slot, "/Claim")));
  }
}

}  // namespace
}  // namespace game
