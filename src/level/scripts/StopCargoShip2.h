#pragma once

#include <boost/describe.hpp>

#include "core/Game.h"
#include "enemies/waves/AutoSpawnEnemies.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/camera/CameraZone.h"
#include "engine/camera/NumericBoundaries.h"
#include "engine/draw/Painter.h"
#include "level/layout/Carrier.h"

namespace game {

// A ship docks, its waves are fought on board, and its gate lets the player go on.
class StopCargoShip2 : public Component, public Carrier {
 public:
  Ref<SceneObject> objCanKorrin;  // holds him back until it has docked
  Ref<SceneObject> tfGate;        // the ship
  Ref<CameraZone> baseTrigger;
  bool isTrigger = false;
  Ref<SpawnEnemy::AutoSpawnEnemies> autoSpawnEnemies;
  Ref<SceneObject> objGate;
  Ref<Drawable> spriteRenderer;       // comes to the front once the gate is open
  float MAX_LEFT = 0, MAX_RIGHT = 0;  // of the view during the fight, from this object
  bool isInit = false;                // the fight is on

  void OnStop();
  Way WayOfRide() const override;

  void AtStart() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(StopCargoShip2, (),
                       (objCanKorrin, tfGate, baseTrigger, autoSpawnEnemies, objGate,
                        spriteRenderer, MAX_LEFT, MAX_RIGHT, OnStop),
                       (), ())

 private:
  void BeginFight();
  void OpenGate();
  void LetGoOn();

  ViewHold hold_;  // until its gate is open
};

}  // namespace game
