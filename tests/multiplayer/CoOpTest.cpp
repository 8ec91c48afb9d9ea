/*
 * Plays co-op matches between the local game and a rival client in the same room, whose messages
 * the tests write by hand. He sends calls, streams and spawns addressed to a view, and the tests
 * watch what the copy of his soldier, the boss and the match make of them; callReceived shows what
 * the local game sends to him. The master of the room steers the boss and calls a match lost, and
 * isRivalFirst decides who that is. Play brings up a whole match, while Meet, Load and Begin do so
 * in steps where the map must be chosen in between. End waits for the outcome and yields nothing
 * if none comes in time.
 */
#include "bosses/frame/BossFrame.h"
#include "bosses/ultron/Boss_Ultron.h"
#include "bosses/ultron/SkyStone.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/Collider.h"
#include "level/camera/CameraController.h"
#include "level/pickups/ItemGun.h"
#include "multiplayer/sync/CoOpPlayerMainAnimationControl.h"
#include "multiplayer/sync/NetworkReader.h"
#include "multiplayer/sync/NetworkWriter.h"
#include "platform/rooms/NetworkView.h"
#include "player/ButtonSkill.h"
#include "player/PlayerData.h"
#include "player/controls/ControlManager.h"
#include "player/support/EyeBotSupporter.h"
#include "tests/multiplayer/MatchTest.h"
#include "tools/BossFight.h"
#include "tools/ScriptedPlayer.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/projectiles/BaseBullet.h"
#include "weapons/projectiles/GrenadeSmoke.h"
#include "weapons/projectiles/RocketPlayer.h"

namespace game {
namespace {

using enum EndMission;
using platform::NetworkView;
using platform::Value;
namespace message = platform::message;

struct CoOpTest : MatchTest {
  // Sends one call as the rival and lets the game run for 0.2 seconds, so that its effect can be
  // checked on return. Tests that need many calls at once, or a call in a certain frame, use Send
  // directly.
  void Call(int view, std::string_view name, Value argument = {}) {
    rival.client->Send(
        message::Call{.view = view, .code = NetworkView::CodeOf(name), .argument = argument});
    game.Wait(0.2f);
  }
  // The newest soldier stands last in ListKorrin, which is why back() is the partner. The Ref
  // becomes empty once he is removed, so a test can also ask whether he is gone.
  Ref<PlayerMain> BringPartner(platform::Numbers loadout = {1, 2, 1, 0, 0, 2}) {
    rival.BringSoldier(loadout);
    game.Wait(0.2f);
    return Game().ListKorrin.back().As<PlayerMain>();
  }
  BossFrame& Boss() {
    // EXPECT is used because ASSERT works only in functions that return void.
    EXPECT_TRUE(game.WaitUntil([] { return !Game().ListEnemy.empty(); }));
    return *BossOfScene();
  }
  // Tells where something of his stands in that frame.
  void Stream(int view, int frame, float x, bool turns = false) {
    platform::WireWriter place, state;
    place.Packed(frame);
    place.Real(x);
    place.Real(-1.9f);
    // The rocket's stream carries one number more than those of a soldier or a boss, so turns must
    // fit the kind of view that is addressed.
    if (turns) place.Real(0.0f);
    state.Run(place.bytes);
    rival.client->Send(message::Stream{view, state.bytes});
  }
  static int ViewOf(const Component& component) {
    return component.object().Find<NetworkView>()->id();
  }
  // Packs the numbers one after another as 16-bit floats. Nothing in the message tells their
  // meaning or count, so order and number must suit the call that reads them.
  static Value Halves(std::initializer_list<float> halves) {
    NetworkWriter out;
    for (float half : halves) out.WriteHalf(half);
    return out.AsArray();
  }
};

TEST(NetworkWriterTest, HalvesAreCutOffTowardZero) {
  // A half keeps 11 significant bits. Between 2048 and 4096 its steps are 2 wide, so 2049.7
  // becomes 2048, where rounding to the nearest would give 2050. 65504 is the largest finite half,
  // and 5.96e-8 the smallest above zero.
  const std::pair<float, float> cases[] = {{1000.3f, 1000},       {-3.14159f, -3.140625f},
                                           {2049.7f, 2048},       {0.3f, 0.2998046875f},
                                           {65535, 65504},        {0, 0},
                                           {1e-7f, 5.9604645e-8f}};
  for (const auto& [sent, received] : cases) {
    NetworkWriter out;
    out.WriteHalf(sent);
    const platform::Bytes bytes = out.AsArray();
    NetworkReader in(bytes);
    EXPECT_EQ(in.ReadHalf(), received);
    // The two bytes are used up by now, and reading past the end must throw instead of making up a
    // number.
    EXPECT_THROW(in.ReadHalf(), platform::BadMessage);
  }
}

struct EveryCoOpMapTest : CoOpTest, testing::WithParamInterface<int> {};
// The end of Range is excluded, so the maps are 0, 1 and 2.
INSTANTIATE_TEST_SUITE_P(, EveryCoOpMapTest, testing::Range(0, 3));

TEST_P(EveryCoOpMapTest, BothHurtOneBossAndWinTogether) {
  Meet(/*isCoOp=*/true);
  // The map has to be set after the players have met, when there is a room to hold it, and before
  // the loading that depends on it.
  Room().SetRoomProperties({{"COOP_MAP_INDEX", GetParam()}});
  Load();
  Begin();
  float reported = 0;
  // Damage is sent as a negative number, so subtracting it makes reported a positive sum.
  rival.client->callReceived.Add(&rival, [&](const message::Call& call) {
    if (call.code == NetworkView::CodeOf("RemoteAddHealthPoint"))
      reported -= NetworkReader::Of(call.argument).ReadHalf();
  });
  BossFrame& boss = Boss();
  game.HandOver(std::make_shared<ScriptedPlayer>());
  ASSERT_TRUE(game.WaitUntil([&] { return reported > 0; }));
  // The scripted player stops after the first reported hit. Three seconds let the shots still in
  // the air land and be reported, so that both sums stand still when they are compared.
  game.HandOver(nullptr);
  game.Wait(3);
  Call(ViewOf(boss), "RemoteAddHealthPoint", Halves({-250, 0}));
  // Each report loses less than 1/1024 of its value when it is cut to a half, so reported / 500
  // leaves about twice that room: 2 points for 1000.
  EXPECT_NEAR(boss.MaxHP() - boss.HP, reported + 250, reported / 500);

  Call(ViewOf(boss), "RemoteBoss_Die");
  EXPECT_EQ(End(), CoOpWin);
  EXPECT_TRUE(PlayerFacts(rival.client->localPlayer()).IsWinner);
}

TEST_F(CoOpTest, IsLostOnlyWhenNobodyStands) {
  Play(/*isCoOp=*/true);
  Die();
  EXPECT_FALSE(End(3));
  EXPECT_FALSE(ControlManager::Instance()->isShown());
  // The local soldier fell before and the partner was still standing. Only his report of zero
  // health leaves nobody on his feet.
  rival.Say({{"LOADED_SCENE_PROP", false}, {"HP_PROP", 0.0f}});
  EXPECT_EQ(End(), CoOpLost);
}

TEST_F(CoOpTest, WhoHasFallenWaitsOnlyWhileHisPartnerFights) {
  Play(/*isCoOp=*/true);
  rival.Say({{"HP_PROP", 500.0f}});
  const BossFrame& boss = Boss();
  Die();
  // Each hit by the partner starts the wait anew: 50 seconds, a hit, 50 seconds, a hit, then 50
  // more without an end. Only the 15 after that bring the loss, so the limit lies between 50 and
  // 65 seconds from the last hit and not from the fall.
  for (int hit = 0; hit < 2; ++hit) {
    ASSERT_FALSE(End(50));
    Call(ViewOf(boss), "RemoteAddHealthPoint", Halves({-10, 0}));
  }
  EXPECT_FALSE(End(50));
  EXPECT_EQ(End(15), CoOpLost);
}

TEST_F(CoOpTest, AMasterWhoDoesNotFightHoldsNobody) {
  Play(/*isCoOp=*/true, /*isRivalFirst=*/true);
  rival.Say({{"HP_PROP", 500.0f}});
  // As master, the rival has to bring the boss himself, and belongsToRoom makes it the room's and
  // not his own. He stands with 500 health but never hits it, so the fallen local player is
  // released after the same 50 to 65 seconds.
  rival.client->Send(message::Spawn{
      .view = rival.View(1), .belongsToRoom = true, .path = "GameObject/Boss_Ultron_Online"});
  Boss();
  Die();
  EXPECT_FALSE(End(50));
  EXPECT_EQ(End(15), CoOpLost);
}

TEST_F(CoOpTest, AMasterWhoDoesNotFightLosesWithWhoHasFallen) {
  Play(/*isCoOp=*/true);
  Boss();
  LocalSoldier().isBatTu = true;
  // Here the partner has fallen, and the master who stands is the local player. He deals no
  // damage, so the same limit applies to him.
  rival.Say({{"HP_PROP", 0.0f}});
  EXPECT_FALSE(End(50));
  EXPECT_EQ(End(15), CoOpLost);
}

TEST_F(CoOpTest, OnlyTheMasterCallsItLost) {
  Play(/*isCoOp=*/true, /*isRivalFirst=*/true);
  Die();
  rival.Say({{"HP_PROP", 0.0f}});
  // Both are down, but the rival is master and has not called the end. When he disconnects, the
  // local player becomes master and has to call it.
  EXPECT_FALSE(End(3));
  rival.client->Disconnect();
  EXPECT_EQ(End(), CoOpLost);
}

TEST_F(CoOpTest, AMasterWhoBringsNoBossHoldsNobody) {
  Play(/*isCoOp=*/true, /*isRivalFirst=*/true);
  // No boss is spawned and nobody falls, so the match must end by itself.
  EXPECT_EQ(End(), CoOpLost);
}

TEST_F(CoOpTest, BothFellTheBossInOneFrameAndAreRewardedOnce) {
  Play(/*isCoOp=*/true);
  BossFrame& boss = Boss();
  boss.AddHealthPoint(-boss.HP, EWeapon::EXCEPTION);
  // No frame has run since the local blow, so the partner's news of the death meets a boss who has
  // just died here too.
  Call(ViewOf(boss), "RemoteBoss_Die");
  rival.client->LeaveRoom(/*keepsSeat=*/true);
  EXPECT_EQ(End(), CoOpWin);
  game.Wait(10);
  // The reward is either 3000 gold or one crate, so the sum counts rewards: 1 for a single one, 2
  // if it were given twice.
  EXPECT_EQ(game.GoldGained() / 3000 + game.CratesGained(), 1);
}

TEST_F(CoOpTest, APartnerGlidesThoughNewsOfHimIsLost) {
  constexpr float kSpeed = 0.03f;  // units a frame
  Play(/*isCoOp=*/true);
  const SceneObject& partner = BringPartner()->object();
  for (int frame = 0; frame < 180; ++frame) {
    // Stream frames for which frame % 20 is 12 are left out, which plays the part of lost news.
    if (frame % NetworkView::kFramesPerStream == 0 && frame % 20 != 12)
      Stream(rival.View(0), frame, -1 + kSpeed * frame);
    const float before = partner.position().x;
    game.Frame();
    // The first 30 frames let the copy get under way. After that each step must lie between 0.015
    // and 0.045 units, so neither a halt nor a leap to catch up passes.
    if (frame > 30) ASSERT_NEAR(partner.position().x - before, kSpeed, kSpeed / 2) << frame;
  }
}

TEST_F(CoOpTest, OnlyTheMasterSteersTheBossAndHisStonesAreFew) {
  Meet(/*isCoOp=*/true);
  Room().SetRoomProperties({{"COOP_MAP_INDEX", 2}});
  Load();
  Begin();
  const BossFrame& boss = Boss();
  const int attack = static_cast<int>(Boss_Ultron::EState::Attack_Pow);
  // Sends 200 stones and one change of state in a single burst and returns how many stones the
  // world then holds. It runs twice: first while the local player is master and the rival's orders
  // must be ignored, then after player 2, the rival, has been made master.
  const auto steer = [&] {
    for (int stone = 0; stone < 200; ++stone)
      rival.client->Send(message::Call{.view = ViewOf(boss),
                                       .code = NetworkView::CodeOf("RemoteCreateSkyStone"),
                                       .argument = Halves({0, 5})});
    Call(ViewOf(boss), "RemoteBoss_ChanState", platform::Bytes{attack, 1});
    return game.world().FindAll<SkyStone>().size();
  };
  EXPECT_EQ(steer(), 0);
  EXPECT_NE(boss.stateNumber(), attack);

  Room().SetMaster(2);
  game.Wait(0.2f);
  const size_t stones = steer();
  EXPECT_GT(stones, 0);
  // Even the true master cannot fill the world: of 200 stones asked for, fewer than 30 may exist
  // at once.
  EXPECT_LT(stones, 30);
  EXPECT_EQ(boss.stateNumber(), attack);
}

TEST_F(CoOpTest, TheBossGoesOnWhenItsMasterLeaves) {
  Play(/*isCoOp=*/true, /*isRivalFirst=*/true);
  const Ref<PlayerMain> partner = BringPartner();
  rival.client->Send(message::Spawn{
      .view = rival.View(1), .belongsToRoom = true, .path = "GameObject/Boss_Ultron_Online"});
  game.Wait(15);
  const BossFrame& boss = *BossOfScene();
  const int state = boss.stateNumber();
  // While the rival is master the boss waits for his orders, so ten seconds pass without a new
  // state. Once he is gone, the local game must take over within two.
  EXPECT_FALSE(game.WaitUntil([&] { return boss.stateNumber() != state; }, 10));
  rival.client->Disconnect();
  EXPECT_TRUE(game.WaitUntil([&] { return boss.stateNumber() != state; }, 2));
  EXPECT_FALSE(partner);
  EXPECT_EQ(Game().ListKorrin.size(), 1);
}

TEST_F(CoOpTest, TheBossBeginsAStateWhereHisMasterBeganIt) {
  constexpr float kSpeed = 0.05f;  // units a frame
  constexpr int kLanding = 121;
  Play(/*isCoOp=*/true, /*isRivalFirst=*/true);
  BringPartner();
  rival.client->Send(message::Spawn{
      .view = rival.View(1), .belongsToRoom = true, .path = "GameObject/Boss_Ultron_Online"});
  ASSERT_TRUE(game.WaitUntil([] { return static_cast<bool>(BossOfScene()); }));
  const BossFrame& boss = *BossOfScene();
  const int state = static_cast<int>(Boss_Ultron::EState::Idle);
  for (int frame = 0; boss.stateNumber() != state; ++frame) {
    // Keeps the loop from running forever should the state never arrive.
    ASSERT_LT(frame, 2 * kLanding);
    if (frame % NetworkView::kFramesPerStream == 0) Stream(rival.View(1), frame, kSpeed * frame);
    // The order is sent once, in frame 121, while the copy still trails behind the streamed
    // places.
    if (frame == kLanding)
      rival.client->Send(message::Call{.view = rival.View(1),
                                       .code = NetworkView::CodeOf("RemoteBoss_ChanState"),
                                       .argument = platform::Bytes{state, 1}});
    game.Frame();
  }
  // The boss stood at 0.05 * 121 = 6.05 when the order was given. The state may begin at most 0.3
  // units from there, which is six frames of movement.
  EXPECT_NEAR(boss.GetPosition().x, kSpeed * kLanding, 6 * kSpeed);
}

TEST_F(CoOpTest, APartnerFiresWhereHeFired) {
  constexpr float kSpeed = 0.05f;  // units a frame
  constexpr int kShot = 122;
  Play(/*isCoOp=*/true);
  const PlayerMain& partner = *BringPartner();
  // The loop ends in the frame in which a bullet first exists, so the partner's place is read at
  // the moment of the shot. It must be near 0.05 * 122 = 6.1, give or take three frames of
  // movement.
  for (int frame = 0; !game.world().FindFirst<BaseBullet>(); ++frame) {
    ASSERT_LT(frame, 2 * kShot);
    if (frame % NetworkView::kFramesPerStream == 0) Stream(rival.View(0), frame, kSpeed * frame);
    if (frame == kShot)
      rival.client->Send(message::Call{.view = rival.View(0),
                                       .code = NetworkView::CodeOf("RemotePlayer_CreateM4A1"),
                                       .argument = Halves({kSpeed * kShot, -1.3f, 1, 0})});
    game.Frame();
  }
  EXPECT_NEAR(partner.GetPosition().x, kSpeed * kShot, 3 * kSpeed);
}

TEST_F(CoOpTest, APartnersRocketIsSeenOnceItFlies) {
  constexpr float kSpeed = 0.1f;  // units a frame
  Play(/*isCoOp=*/true);
  BringPartner();
  rival.client->Send(
      message::Spawn{.view = rival.View(1), .path = "GameObject/Bullet/Rocket_Online"});
  Call(rival.View(1), "RemoteRocket_Init", Halves({0, -1.9f}));
  const RocketPlayer& rocket = *game.world().FindFirst<RocketPlayer>();
  const auto isSeen = [&] { return rocket.bullets.front()->isActive(); };
  // The rocket exists after its spawn and Init, but no place has been streamed for it yet, so it
  // must stay hidden.
  EXPECT_FALSE(isSeen());
  int frame = 0;
  // Runs one frame of the flight and sends a place whenever a stream is due; frame goes on
  // counting across both uses.
  const auto fly = [&] {
    if (frame % NetworkView::kFramesPerStream == 0)
      Stream(rival.View(1), frame, kSpeed * static_cast<float>(frame), /*turns=*/true);
    ++frame;
    game.Frame();
  };
  while (!isSeen() && frame < 60) fly();
  ASSERT_TRUE(isSeen());
  const float x = rocket.object().position().x;
  fly();
  // The rocket must already be moving when it appears: one more frame has to carry it over 0.05
  // units, half its streamed speed.
  EXPECT_GT(rocket.object().position().x, x + kSpeed / 2);
}

TEST_F(CoOpTest, TheHeavyMechIsNeverSeenBeforeHeEnters) {
  Meet(/*isCoOp=*/true, /*isRivalFirst=*/true);
  rival.client->SetRoomProperties({{"COOP_MAP_INDEX", 1}});
  Load();
  Begin();
  rival.client->Send(message::Spawn{
      .view = rival.View(1), .belongsToRoom = true, .path = "GameObject/Boss5_1_Online"});
  ASSERT_TRUE(game.WaitUntil([] { return static_cast<bool>(BossOfScene()); }, 1));
  // The wait ends as soon as the boss exists, so even a short appearance inside the camera's view
  // would be caught here.
  EXPECT_GT(BossOfScene()->GetPosition().x, LevelCamera().viewPos.maxX);
}

TEST_F(CoOpTest, ThePartnerIsToldOfTheGunThatIsReallyDrawn) {
  Play(/*isCoOp=*/true);
  std::optional<int> special;
  rival.client->callReceived.Add(&rival, [&](const message::Call& call) {
    if (call.code != NetworkView::CodeOf("RemotePlayer_SwitchGun")) return;
    NetworkReader in = NetworkReader::Of(call.argument);
    // The first value tells whether the default gun is drawn. Only if it is not does the number of
    // the special gun follow, so special stays empty for the default gun.
    if (!in.ReadBoolean()) special = in.ReadInt32();
  });
  game.Press(Key::E);
  game.Wait(0.2f);
  EXPECT_FALSE(special) << "he has none";

  SceneObject& gift = *CreateFromTemplate("GameObject/Items/ItemGun");
  // The gift is put where the soldier stands before it is switched on, so that he picks it up
  // without having to move.
  gift.SetPosition(soldier().Origin());
  gift.Switch(true);
  gift.Find<ItemGun>()->Show(EWeaponProfile::LASER);
  ASSERT_TRUE(game.WaitUntil([&] { return special.has_value(); }));
  special.reset();
  // One press puts the special gun away and the next draws it again. Since special was emptied
  // before, only a fresh message can fill it with LASER.
  for (int press = 0; press < 2; ++press, game.Wait(0.2f)) game.Press(Key::E);
  EXPECT_EQ(special, EWeaponProfile::LASER);
}

TEST_F(CoOpTest, TheSkillButtonCallsTheEyeBotOnBothMachinesOnceItIsCharged) {
  Play(/*isCoOp=*/true);
  BringPartner();
  int told = 0;
  rival.client->callReceived.Add(&rival, [&](const message::Call& call) {
    told += call.code == NetworkView::CodeOf("RemotePlayer_CallEyeBotSupport");
  });
  game.Click("TopRight/EyeBot");
  // The first click comes before the charge is full and must have no effect; told, checked at the
  // end, shows that it was not sent either.
  EXPECT_FALSE(game.world().FindFirst<EyeBotSupporter>());

  const ButtonSkill& button = *game.world().FindFirst<ButtonSkill>();
  ASSERT_TRUE(game.WaitUntil([&] { return button.IsActive(); }, 35));
  game.Click("TopRight/EyeBot");
  game.Wait(8);
  EXPECT_EQ(told, 1);
  // The local copy of the bot does real damage, as it belongs to the local player.
  EXPECT_LT(Boss().HP, Boss().MaxHP());
}

TEST_F(CoOpTest, APartnersEyeBotComesAloneAndOutlivesHim) {
  Play(/*isCoOp=*/true);
  BringPartner();
  // The twenty calls are spread over about four seconds, and still only one bot may exist.
  for (int call = 0; call < 20; ++call) Call(rival.View(0), "RemotePlayer_CallEyeBotSupport");
  EXPECT_EQ(game.world().FindAll<EyeBotSupporter>().size(), 1);

  NetworkWriter fallen;
  // The values must be written in the order in which the copy reads them: two animations, a vector
  // and a flag. The part of the stream that holds the place is left empty.
  fallen.WritePackedUInt32(static_cast<std::uint32_t>(PlayerMainOnlineAnimation::DIE));
  fallen.WritePackedUInt32(static_cast<std::uint32_t>(PlayerMainOnlineAnimation::NONE));
  fallen.CompressVector2({});
  fallen.Write(false);
  platform::WireWriter state;
  state.Run({});
  state.Run(fallen.AsArray());
  rival.client->Send(message::Stream{rival.View(0), state.bytes});
  game.Wait(3);
  EXPECT_TRUE(game.world().FindFirst<EyeBotSupporter>());
  // The bot is still there three seconds after its owner fell, but it has a term of its own and
  // must be gone 14 seconds later.
  game.Wait(14);
  EXPECT_FALSE(game.world().FindFirst<EyeBotSupporter>());
}

TEST_F(CoOpTest, APartnerShowsNoMoreGrenadesThanASoldierThrows) {
  Play(/*isCoOp=*/true);
  BringPartner();
  // All 500 are sent without a frame in between. Some must be shown, or the limit would prove
  // nothing, but fewer than 60.
  for (int grenade = 0; grenade < 500; ++grenade)
    rival.client->Send(message::Call{.view = rival.View(0),
                                     .code = NetworkView::CodeOf("RemotePlayer_ThrowGrendeSmoke"),
                                     .argument = Halves({0, 5, 0})});
  game.Wait(0.2f);
  const size_t shown = game.world().FindAll<GrenadeSmoke>().size();
  EXPECT_GT(shown, 0);
  EXPECT_LT(shown, 60);
}

TEST_F(CoOpTest, APartnersGunsKeepTheRankThatHeToldOf) {
  Play(/*isCoOp=*/true);
  const int rank = 1;  // ours have another
  const Ref<PlayerMain> partner = BringPartner({1, 0, rank, 0, 0, 2});
  const std::string before = partner->skeletonAnimation->skin;
  // The first byte, 0, draws the special gun, and the 1 in the next call returns to the default
  // one. The skin must then be the same as before, which fails if the rank is taken from the local
  // player's guns.
  Call(rival.View(0), "RemotePlayer_SwitchGun", platform::Bytes{0, EWeaponProfile::LASER});
  Call(rival.View(0), "RemotePlayer_SwitchGun", platform::Bytes{1, 0});
  EXPECT_EQ(partner->skeletonAnimation->skin, before);
}

TEST_F(CoOpTest, APartnersCopyDoesNoHarm) {
  Play(/*isCoOp=*/true);
  BringPartner();
  const BossFrame& boss = Boss();
  // The shots start two units to the left of the enemy and fly to the right, so they would hit him
  // if they could do harm.
  const Vec2 from = Game().ListEnemy[0]->Origin() - Vec2{2, 0};
  for (const char* gun : {"M4A1", "Machine", "ICE", "MGL140", "Sniper", "BulletCt9", "BulletFc",
                          "Spread", "RainBomb"})
    Call(rival.View(0), Text("RemotePlayer_Create", gun), Halves({from.x, from.y, 1, 0, 0}));
  for (const char* grenade : {"Basic", "Ice", "Fire", "Smoke"})
    Call(rival.View(0), Text("RemotePlayer_ThrowGrende", grenade), Halves({from.x, from.y, 0}));
  Call(rival.View(0), "RemotePlayer_CallEyeBotSupport");
  rival.client->Send(
      message::Spawn{.view = rival.View(1), .path = "GameObject/Bullet/Rocket_Online"});
  Call(rival.View(1), "RemoteRocket_Init", Halves({from.x + 2, from.y}));
  // Makes sure that the rocket is there first; otherwise its absence after the explosion would
  // prove nothing.
  EXPECT_TRUE(game.world().FindFirst<RocketPlayer>());
  Call(rival.View(1), "RemoteRocket_ExplosiveBullet");
  EXPECT_FALSE(game.world().FindFirst<RocketPlayer>());
  // Leaves time for grenades to go off and for the bot to shoot before the boss's health is
  // compared.
  game.Wait(6);
  EXPECT_EQ(boss.HP, boss.MaxHP());
}

TEST_F(CoOpTest, APartnersCopySendsNothingBack) {
  Play(/*isCoOp=*/true);
  BringPartner();
  int echoes = 0;
  rival.client->callReceived.Add(rival, [&](const message::Call& call) {
    echoes += call.code == NetworkView::CodeOf("RemotePlayer_CallEyeBotSupport") ||
              call.code == NetworkView::CodeOf("RemotePlayer_OnInvisible");
  });
  // Both calls act on the local copy of the partner. A copy that behaved like an own soldier would
  // send them out again.
  Call(rival.View(0), "RemotePlayer_CallEyeBotSupport");
  Call(rival.View(0), "RemotePlayer_OnInvisible");
  game.Wait(1);
  rival.client->callReceived.Remove(&rival);
  EXPECT_EQ(echoes, 0);
}

TEST_F(CoOpTest, APartnerWhoLiesChangesNothing) {
  Play(/*isCoOp=*/true);
  // The numbers are out of range, and the last one claims to be player 1. The copy must still
  // carry 2, the number of the one who sent it.
  const Ref<PlayerMain> partner = BringPartner({99, -1, 77, INT32_MAX, -5, 1});
  EXPECT_EQ(partner->actorNumber, 2);
  const BossFrame& boss = Boss();
  // He is not the master and so may not bring a boss, nor may he bring a second soldier. The
  // counts below allow one boss and two soldiers, the local one and his first.
  rival.client->Send(
      message::Spawn{.view = rival.View(1), .path = "GameObject/Boss_Ultron_Online"});
  rival.client->Send(
      message::Spawn{.view = rival.View(2), .path = "GameObject/Player/PlayerBoy1_Online"});
  // He sets a property of player 1, and below he calls a method on the local soldier's view;
  // neither belongs to him.
  rival.client->SetProperties(rival.client->PlayerOf(1), {{"IS_END_GAME_PROP", true}});
  rival.client->RaiseEvent(1, {}, platform::Receivers::All);
  Call(ViewOf(soldier()), "RemotePlayer_OnInvisible");
  Call(rival.View(0), "RemotePlayer_SwitchGun", platform::Bytes{0, 0xff, 0x7f});
  Call(rival.View(0), "RemotePlayer_CreateM4A1", platform::Bytes{1});
  // Infinite damage must be dropped, and so must the 500 points of healing that follow: the health
  // has to equal the maximum exactly.
  Call(ViewOf(boss), "RemoteAddHealthPoint", Halves({-std::numeric_limits<float>::infinity()}));
  Call(ViewOf(boss), "RemoteAddHealthPoint", Halves({500}));

  EXPECT_EQ(game.world().FindAll<BossFrame>().size(), 1);
  EXPECT_EQ(game.world().FindAll<PlayerMain>().size(), 2);
  EXPECT_EQ(boss.HP, boss.MaxHP());
  EXPECT_FALSE(soldier().isInVisible);
  EXPECT_TRUE(partner->isGunDefault);
  EXPECT_FALSE(End(5));
}

TEST_F(CoOpTest, NoiseInAnyCallOrStreamDoesNoHarm) {
  Play(/*isCoOp=*/true);
  BringPartner();
  const BossFrame& boss = Boss();
  // The fixed seed gives the same noise in each run, so a failure can be repeated.
  Random random(7);
  const auto noise = [&] {
    platform::Bytes bytes(random.Below(0, 16));
    // About a third of the bytes are forced to zero. Flags and numbers that read as zero are thus
    // frequent, and the noise takes more than one path through the readers.
    for (std::uint8_t& byte : bytes) byte = random.Below(0, 3) == 0 ? 0 : random.Below(0, 256);
    return bytes;
  };
  for (int round = 0; round < 40; ++round, game.Wait(0.1f)) {
    for (const char* action : {"CreateM4A1",
                               "CreateMachine",
                               "CreateSpread",
                               "CreateICE",
                               "CreateMGL140",
                               "CreateSniper",
                               "CreateBulletCt9",
                               "CreateBulletFc",
                               "ThrowGrendeBasic",
                               "ThrowGrendeIce",
                               "ThrowGrendeFire",
                               "ThrowGrendeSmoke",
                               "CreateRainBomb",
                               "OnInvisible",
                               "OnVsible",
                               "CallEyeBotSupport",
                               "SwitchGun",
                               "FlameGun_ChangeFireActiveStatus",
                               "FlameGun_ChangeFirePos",
                               "LaserGun_ChangeFireActiveStatus",
                               "LaserGun_ChangeFirePos",
                               "ThunderGun_OnCreateBullet",
                               "ThunderGun_OnRelease"})
      rival.client->Send(message::Call{.view = rival.View(0),
                                       .code = NetworkView::CodeOf(Text("RemotePlayer_", action)),
                                       .argument = noise()});
    const auto gun = static_cast<std::uint8_t>(round % 8);
    // A valid switch follows the noise, going through guns 0 to 7 five times in 40 rounds, so the
    // noisy streams and calls meet each of them.
    Call(rival.View(0), "RemotePlayer_SwitchGun", platform::Bytes{0, gun});
    platform::WireWriter state;
    // The place is left empty, and the noise goes into the part that describes the soldier's
    // state.
    state.Run({});
    state.Run(noise());
    rival.client->Send(message::Stream{rival.View(0), state.bytes});
  }
  // Both players must still be in the room, so no bad message may have cost either his connection,
  // and the boss must be unhurt.
  EXPECT_EQ(rival.client->players().size(), 2);
  EXPECT_EQ(boss.HP, boss.MaxHP());
}

}  // namespace
}  // namespace game
