#pragma once

#include "core/Game.h"
#include "engine/Component.h"
#include "weapons/EWeapon.h"

namespace engine {
class TrackEntry;
}

namespace game {

class PlayerMain;

// The reach of a melee weapon: a trigger on the soldier that is there while he swings.
class Blade : public Component {
 public:
  // Until the clip is over.
  virtual void Show(PlayerMain& player, TrackEntry& entry);
  void OnUpdate(float deltaTime);
  void WhenSwitchedOff() override { timeClearStuck = 0; }

 protected:
  // Hurts whatever can be hurt but tanks, by a share of the blade's damage; false if that was
  // nobody.
  bool Cut(Collider& other, float share, EWeapon weapon);

  Ref<PlayerMain> player;

 private:
  Routine WaitCompleted(Ref<TrackEntry> entry);

  float timeClearStuck = 0;  // s in this swing
};

}  // namespace game
