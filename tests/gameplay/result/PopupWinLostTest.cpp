/*
 * Checks the result screen and what a finished level leaves in the profiles. An event or
 * GameOverNow() ends the level, the reward is stored at once, and the screen then takes several
 * seconds to show it. So tests either read the profiles right after the event or let ShowAll() run
 * until the cards are complete. Replays within a test use the same profiles, which shows what is
 * paid or counted a second time.
 */
#include "gameplay/result/PopupWinLost.h"

#include "core/persistence/SettingProfile.h"
#include "core/persistence/UserProfile.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/Sounds.h"
#include "fx/AudioManager.h"
#include "menus/campaign/CampaignProfile.h"
#include "menus/shell/CardBase.h"
#include "progression/quests/Mission.h"
#include "progression/quests/StarMission.h"
#include "tests/gameplay/PlaySceneTest.h"

namespace game {
namespace {

struct PopupWinLostTest : PlaySceneTest {
  static PopupWinLost& Screen() { return *State().popupEndMission; }
  static int Coins() { return ProfileManager::userProfile->Coin(); }
  static int Exp() { return *ProfileManager::ExpRankProfile; }
  // Reads the stored preference itself, for the level with index 0.
  static int Losses() { return World::Current().preferences.GetInt("save.game.campaign.lost.0"); }
  // What the cards show once all is done.
  std::vector<std::pair<Item, std::string>> Cards() const {
    std::vector<std::pair<Item, std::string>> cards;
    // The list also holds cards that are switched off, which the player does not see.
    for (const Ref<SceneObject>& card : Screen().listReward->listObjs)
      if (card->isActive())
        cards.emplace_back(card->Find<CardBase>()->item, card->Find<CardBase>()->txt_Amount->text);
    return cards;
  }
  void ShowAll() {
    // Waits in steps of a second for at most 20 s, so a screen that never finishes fails instead
    // of hanging the test.
    for (int i = 0; i < 20 && !Screen().isShowDone; ++i) world.RunFor(1);
    ASSERT_TRUE(Screen().isShowDone);
  }
};

TEST_F(PopupWinLostTest, AWinIsPaidOnce) {
  StartLevel();
  const std::array<MissionData, 3>& missions =
      DataLoader::missionDataRoot_Normal[0].missionDataLevel.missionData;
  Game().COIN_COLLECTED = 37;  // and nobody was killed, which is the second mission
  EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  // The game is already won, so this loss must change nothing.
  EventDispatcher::PostEvent(EventID::LOST_GAME);
  ShowAll();
  // The mission at index 1 is left out because it was not fulfilled.
  const int gold = missions[0].gold + missions[2].gold + 37;
  const int exp = missions[0].Exp + missions[2].Exp;
  EXPECT_EQ(Coins(), gold);
  EXPECT_EQ(Exp(), exp);
  EXPECT_THAT(Cards(), testing::ElementsAre(std::pair(Item::Gold, Text(gold)),
                                            std::pair(Item::Exp, Text(exp))));
  // Showing the screen again must not pay again.
  Screen().OnShow();
  world.RunFor(15);
  EXPECT_EQ(Coins(), gold);

  // The missions that he has bring nothing more.
  StartLevel();
  // No coins were collected this time and the fulfilled missions are already paid, so the gain is
  // zero and the screen says so.
  EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  ShowAll();
  EXPECT_EQ(Coins(), gold);
  EXPECT_TRUE(Screen().obj_NoItem->isActive());
  EXPECT_FALSE(missions[1].IsCompleted());
  EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(PopupWinLostTest, AStageHasAStarForEachMissionAlsoOfSeveralFights) {
  // The stars are read without running a frame, so the event itself must have stored them.
  const auto win = [] {
    EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
    return ProfileManager::_CampaignProfile->MapsProfile[0].GetStar(GameMode::NORMAL);
  };
  StartLevel();
  EXPECT_EQ(win(), 2) << "without the blade";
  StartLevel();
  Game().mMission->KillEnemyByKnife = 9;
  // The empty health bar must not cost a star; the kills by knife bring the third.
  Game().hudManager->slideHp->value = 0;
  EXPECT_EQ(win(), 3) << "with the blade, and badly hurt";
  EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(PopupWinLostTest, LossesOfALevelAreCountedUntilItIsWon) {
  for (const int losses : {1, 2}) {
    StartLevel();
    Game().COIN_COLLECTED = 5;
    State().GameOverNow();
    ShowAll();
    EXPECT_EQ(Losses(), losses);
    // Collected coins are kept even in defeat: 5 after the first loss, 10 after the second.
    EXPECT_EQ(Coins(), 5 * losses);
  }
  StartLevel();
  EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  // Read right after the event, so the win clears the count without waiting for the screen.
  EXPECT_EQ(Losses(), 0);
  EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(PopupWinLostTest, AWinIsStoredInItsOwnFrame) {
  StartLevel("Level 1");  // its table names a boss, but this scene has none
  const MissionData& mission =
      DataLoader::missionDataRoot_Normal[1].missionDataLevel.missionData[0];
  const int gems = ProfileManager::userProfile->Ms;
  Game().COIN_COLLECTED = 37;
  EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  const int coins = Coins();
  // At least this much, since the other two missions may pay as well.
  EXPECT_GE(coins, mission.gold + 37);
  EXPECT_TRUE(mission.IsCompleted());
  ShowAll();
  EXPECT_EQ(Coins(), coins);
  // No boss was beaten here, so the gems promised for one are not paid.
  EXPECT_EQ(ProfileManager::userProfile->Ms, gems);
  // The index counts from 0, so level 1 is shown as the second stage of the first map.
  EXPECT_THAT(Screen().txt_ModeGame->text, testing::EndsWith(" 1-2"));
}

TEST_F(PopupWinLostTest, StarsAreSilentWithTheSoundOff) {
  StartLevel();
  ProfileManager::settingProfile->IsSound.setValue(false);
  ProfileManager::settingProfile->IsMusic.setValue(false);
  // Ends what is already playing, which could otherwise be heard in the recording.
  Game().audioManager->StopAll();
  EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  const SceneObject& star = *Screen().Obj_StarsOn[0];
  for (int frame = 0; frame < 600 && !star.isActive(); ++frame) world.Frame();
  // Without a visible star, silence would prove nothing.
  ASSERT_TRUE(star.isActive());
  const SoundRecording& heard = world.Get<Sounds>().Record();
  world.RunFor(2);
  EXPECT_LT(heard.Peak(0, heard.length()), 0.001f);
}

}  // namespace
}  // namespace game
