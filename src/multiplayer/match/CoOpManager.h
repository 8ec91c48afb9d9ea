#pragma once

#include "core/InScene.h"
#include "multiplayer/match/MatchManager.h"

namespace game {

class CoOpMap;
class CoOpPlayerHUD;
class PlayerFacts;

// Runs a match in which two players fight one boss. They win when it dies, and lose when both do.
class CoOpManager : public MatchManager, public InScene<CoOpManager> {
 public:
  static constexpr std::string_view CoOp_Map_Prefix = "CoOp_Map/CoOp_Map_";

  Ref<CoOpPlayerHUD> remoteHUD;
  Ref<CoOpMap> currentCoOpMap;

  Routine InstantiateCoOpMap();  // and the local soldier

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(CoOpManager, (MatchManager), (remoteHUD), (), ())

 private:
  Routine StartUp() override;
  void StartMatch() override;
  void Step(float deltaTime) override;
  void OnPlayerPropertiesUpdate(const RoomPlayer& player, const Properties& changes) override;
  void OnPlayerLeftRoom(const RoomPlayer& player) override;
  bool MayEndMatch(int actorNumber) const override { return actorNumber == Room().master(); }
  void OnEndGameEvent(int sender) override;
  void OnLineLost() override;
  void HandlePauseForOnlineMode(bool paused) override;
  void Finish(bool isWinner) override;
  void ShowResult(bool isWinner) override;
  std::string RefundLabel() const override;

  static std::string GetMapPath(int index) { return Text(CoOp_Map_Prefix, index); }
  static void CreateOnlineKorrin();
  static void RemovePlayerInListKorrin(int actorNumber);
  static int GetAlivePlayerNum();
  // Of either player, as they lose together.
  void CheckLocalPlayerHP(const PlayerFacts& player, const Properties& changes);
  void CheckEndOfGame();
  void WatchBoss(float deltaTime);
  void InitRemoteHUD(const PlayerFacts& partner) const;
  void UpdateRemoteHUD(const PlayerFacts& partner) const;

  bool owesBoss_ = false;  // the match has begun, and no boss has come yet
  float bossHealth_ = 0;   // in the frame before
  bool hasOneFallen_ = false;
  float timeUnhurt_ = 0;  // s since the boss was last hit, while one lies
};

}  // namespace game
