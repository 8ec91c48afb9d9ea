#pragma once

#include <functional>

#include "enemies/EnemyKinds.h"
#include "tools/Session.h"

namespace game {

class BaseEnemy;
class PlayerMain;

// The whole game on a flat floor, with a view that stands still and a soldier who has just landed.
// No enemy comes unasked.
class ProvingGround : public Session {
 public:
  static constexpr float kFloor = -1.9f;
  static constexpr Vec2 kStand{-2, kFloor};  // where the soldier stands

  ProvingGround() : ProvingGround(Setup{}) {}
  explicit ProvingGround(const Setup& setup);

  static PlayerMain& soldier();
  static int EnemiesLeft();  // at the checkpoint
  static bool Flies(const EnemyKind& kind);

  // As a level's description spawns it: on the floor, or in the air if it flies.
  BaseEnemy& Spawn(const EnemyKind& kind, float x = 3, bool moves = true);
  SceneObject& Place(std::string_view path, float x);  // a template, on the floor
  // Like `WaitUntil`, but the soldier's wounds heal at once.
  bool Fight(
      float seconds, const std::function<bool()>& isOver = [] { return false; });
  bool FightUntilHurt(float seconds);
  // No enemy and nothing that they have fired is left, and the soldier is back in his place.
  void Clear();

  void ShootWithoutControls(const std::filesystem::path& file);

  float damageTaken = 0;  // in all fights

 private:
  std::vector<Ref<SceneObject>> placed_;
};

}  // namespace game
