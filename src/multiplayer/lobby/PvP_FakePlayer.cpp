/*
 * Plays one bot by writing its progress into room properties as time passes. Init fills in his
 * facts and draws the wave and second of his death; until it has finished, EachFrame does nothing.
 * After that, each frame NextState picks a state, Enter acts only when it differs from the current
 * one, and CountTime runs while a wave is being played. The wave and its seconds are kept as
 * properties, while the drawn limits stay private to this object.
 */
#include "multiplayer/lobby/PvP_FakePlayer.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>

#include "core/persistence/ProfileManager.h"
#include "multiplayer/lobby/PvP_FakePlayerManager.h"
#include "multiplayer/lobby/PvP_LocalPlayer.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "multiplayer/match/PVPManager.h"

namespace game {
namespace {

constexpr int randomEnemyTurnTimeMin = 20, randomEnemyTurnTimeMax = 30;       // s
constexpr int randomDieEnemyTurnMin = 20, randomDieEnemyTurnMax = 30;         // waves
constexpr int randomDieEnemyTurnTimeMin = 5, randomDieEnemyTurnTimeMax = 30;  // s
// On his last wave the limit is the second of death plus this. With death drawn at 12 the wave
// would last past 17, so the death check, true at 13, comes first.
constexpr int kSpareTime = 5;  // s: he dies before he is through his last wave
constexpr int kCountries = 50;

int ALittleMoreThan(int number) { return number + RandomUpTo(0, 4); }

}  // namespace

void PvP_FakePlayer::Init() {
  Log::Info("Init fake player ", player->actor);
  isInit = false;
  Room().SetProperties(player, PvP_FakePlayerManager::Newcomer());
  Score = 0;
  ConstActorNumber = player->actor;
  SetNickName(GuestName());
  CountryCode = RandomBelow(0, kCountries);
  const PvpProfile& rival = *ProfileManager::pvpProfile;
  Power = ALittleMoreThan(rival.Power());
  // A rate is a percentage, so the bonus must not lift it over 100.
  WinRate = std::min(ALittleMoreThan(rival.WinRate), 100);
  PvpScore = ALittleMoreThan(rival.Score);
  Vip = ALittleMoreThan(rival.Vip());
  RankLevel = ALittleMoreThan(rival.RankLevel());

  increaseTime = 0;
  fakePlayerState = INIT;
  randomDieEnemyTurn = RandomBelow(randomDieEnemyTurnMin, randomDieEnemyTurnMax);
  randomDieEnemyTurnTime = RandomBelow(randomDieEnemyTurnTimeMin, randomDieEnemyTurnTimeMax);
  Log::Info("The fake player ", player->actor, " will be die at Turn: ", randomDieEnemyTurn,
            " Time: ", randomDieEnemyTurnTime);
  isInit = true;
}

void PvP_FakePlayer::EachFrame() {
  if (!isInit) return;
  const PvP_FakePlayer_State next = NextState();
  if (next != fakePlayerState) Enter(next);
  if (fakePlayerState == PLAY_ENEMY_TURN) CountTime();
}

PvP_FakePlayer::PvP_FakePlayer_State PvP_FakePlayer::NextState() const {
  const PvP_LocalPlayer& local = PvP_LocalPlayer::Instance();
  // Once the local player's match has ended the state is frozen: the bot neither dies nor moves on
  // to another wave.
  if (local.IsEndGame) return fakePlayerState;
  switch (fakePlayerState) {
    case INIT:
      return local.LoadedScene ? LOADED_SCENE : INIT;
    case LOADED_SCENE:
      // Wave 0 is set up on entering LOADED_SCENE, but its seconds do not count until the match
      // manager is ready.
      return PVPManager::Instance() && PVPManager::Instance()->isInit ? PLAY_ENEMY_TURN
                                                                      : LOADED_SCENE;
    case NEXT_ENEMY_TURN:
      return PLAY_ENEMY_TURN;
    case PLAY_ENEMY_TURN:
      // Death is tested before the end of the wave. Both comparisons are strict, so a wave drawn
      // at 20 ends when the counter reads 21.
      if (EnemyTurn == randomDieEnemyTurn && EnemyTurnTime > randomDieEnemyTurnTime) return DIE;
      return EnemyTurnTime > randomCurrentEnemyTurnTime ? NEXT_ENEMY_TURN : PLAY_ENEMY_TURN;
    case DIE:
      break;
  }
  // A dead bot stays in DIE, so EachFrame sees no change and Die does not run twice.
  return DIE;
}

void PvP_FakePlayer::Enter(PvP_FakePlayer_State state) {
  Log::Info("Fake player ", player->actor, " change state to ",
            boost::describe::enum_to_string(state, ""));
  fakePlayerState = state;
  if (state == LOADED_SCENE) SetUpWave(0);
  if (state == NEXT_ENEMY_TURN) SetUpWave(EnemyTurn + 1);
  if (state == DIE) Die();
}

void PvP_FakePlayer::SetUpWave(int wave) {
  // Both go in one call, so the new wave is not announced with the old wave's seconds.
  Room().SetProperties(player, {{EnemyTurn.key, wave}, {EnemyTurnTime.key, 0}});
  randomCurrentEnemyTurnTime = wave == randomDieEnemyTurn
                                   ? randomDieEnemyTurnTime + kSpareTime
                                   : RandomBelow(randomEnemyTurnTimeMin, randomEnemyTurnTimeMax);
  Log::Info("Fake player ", player->actor, " Enemy Turn: ", wave,
            " Time:", randomCurrentEnemyTurnTime);
}

void PvP_FakePlayer::CountTime() {
  increaseTime += FrameTime();
  // Fractions of a second gather locally, so the property is written about once a second and not
  // in each frame.
  if (increaseTime < 1) return;
  increaseTime = 0;
  EnemyTurnTime = EnemyTurnTime + 1;
}

// The order matters: the end is recorded while he still has his seat, then the manager reports his
// leaving, which reads his properties, and the object goes last.
void PvP_FakePlayer::Die() {
  IsEndGame = true;
  PvP_FakePlayerManager::Instance().KillFakePlayer(*this);
  object().Destroy();
}

}  // namespace game
