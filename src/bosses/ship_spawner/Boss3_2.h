#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "bosses/frame/BossFrame.h"

namespace game {

// A submarine that goes along with the player through a whole level. At each of its waypoints it
// surfaces and fires rockets; between them it dives and sends small ships. The camera follows it.
class Boss3_2 final : public BossFrame {
 public:
  enum class EState { Begin, Idle, Attack, Run, Die };

  std::vector<Ref<SceneObject>> arrPos;  // its waypoints, from left to right
  int step = -1;                         // the one that it is at, or heading for

  Boss3_2();
  EState state() const { return EState{stateNumber()}; }
  // The level's beginning starts it. Its template names the same table, its settings the same row.
  void InitEnemy(const EnemyCharactor& data, int level) override;

  BOOST_DESCRIBE_CLASS(Boss3_2, (BossFrame), (), (), ())

 private:
  void InitBoss() override;
  int NextState() override { return static_cast<int>(ChooseState()); }
  void OnStartState() override;
  void OnUpdateState(float deltaTime) override;
  void OnClipEvent(const std::string& name) override;
  void OnClipEnd() override;
  void OnHit() override;
  void Fall() override;
  Routine DeathSequence() override;

  EState ChooseState() const;
  bool IsLeftBehind() const;
  void HeadForNextPoint();
  void Stop();
  void Travel(float deltaTime);
  void Sail(float distance);
  bool FloatTo(float height, float deltaTime);  // true when it is there
  void ShootRocket(std::string_view bone);
  void LaunchShips();
  void CreateShip();

  float time_ = 0;        // s since it stopped, or set out
  float timeAttack_ = 0;  // s since the last rockets, or the stop
  float coolDown_ = 0;    // s until it may launch ships
  int attacksLeft_ = 0;   // at this stop
};

}  // namespace game
