#pragma once

#include "core/InScene.h"
#include "multiplayer/match/MatchManager.h"

namespace game {

class PlayerFacts;
class PVPMap;
class PvpPlayerStatusCard;

// Runs a race: each player fights the same five maps on his own machine, and all compare how far
// they have come. One who is far behind, or dead and overtaken, has lost.
class PVPManager : public MatchManager, public InScene<PVPManager> {
 public:
  static constexpr int numPvpMap = 5;
  static constexpr int lessTurnsToLose = 3;
  static constexpr float waitTimeAfterDie = 45;  // s that the others get to overtake a dead leader
  static constexpr std::string_view PVP_Map_Prefix = "PVP_Map/PVP_Map_";

  int IncreaseEnemyLevelNextTurn = 1;
  std::vector<int> PvpMaps;  // the variant of each map
  Ref<PVPMap> currentPvpMap;
  int currentMapIdx = 0;

  Routine InstantiatePvpMap(int mapIdx);
  // A map is cleared; true when it was the last one and the match is over.
  bool OnCompleteMap();

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(PVPManager, (MatchManager), (IncreaseEnemyLevelNextTurn), (), ())

 private:
  Routine StartUp() override;
  void StartMatch() override { RunNextMap(); }
  void Step(float deltaTime) override;
  void OnPlayerPropertiesUpdate(const RoomPlayer& player, const Properties& changes) override;
  void OnPlayerLeftRoom(const RoomPlayer& player) override;
  void OnEndGameEvent(int sender) override;
  void Finish(bool isWinner) override;
  void ShowResult(bool isWinner) override;
  std::string RefundLabel() const override;

  void GetRoomPropertyPvpMaps();
  static void LevelTheSky();
  void LostBettingAmount();
  std::string GetMapPath(int mapIdx) const;
  void OnNextTurn();
  void OnAirPlainGameOverEnd();
  void DestroyCurrentMap();
  Routine WaitForLoadingNextmap();
  void OnAirPlainStartGameEnd();
  void RunNextMap();

  static bool isWorstPlayer();
  static bool isBestPlayer();
  void CheckLocalPlayerIsBestPlayerAfterDie();
  void CheckLocalPlayerHP(const PlayerFacts& player, const Properties& changes);
  void CheckEndOfGame();
  void OnCheckEndGameCountdownTimerIsExpired() { CheckEndGameAfterDie(); }
  void CheckEndGameAfterDie();
  void ShowAllPlayersStatus();
  void UpdateAvatar(const PlayerFacts& player, const PvpPlayerStatusCard& card);

  bool avatarShowed = false;  // the pictures were asked for
  bool completedFadeCameraFx = false;
  bool isFirstPlay = true;  // the first plane is still there
};

}  // namespace game
