#pragma once

#include <boost/describe.hpp>
#include <vector>

#include "core/Copies.h"
#include "core/Game.h"
#include "core/InScene.h"
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "level/jetpack/DataTrapLaser.h"
#include "level/jetpack/RocketJetpack.h"
#include "level/jetpack/WarningJetpack.h"

namespace game {

class Gift;
class PlayerMain;
class TrapJetpack;
class TrapLaser;

// The stage on which soldiers fly: its rockets, its laser gates and the wall that gives chase.
class JetpackManager : public Component, public InScene<JetpackManager> {
 public:
  bool isInit = false;
  Ref<SceneObject> ObjFly;                      // the button to fly, of the layout in use
  Ref<SceneObject> ObjFire;                     // the button or stick to fire
  std::vector<Ref<SceneObject>> ListLinePower;  // the ten parts of the fuel bar
  std::vector<Ref<TrapLaser>> TrapLaserList;
  DataTrapLaser dataTrapLaser;
  Ref<TrapJetpack> trapJetpack;  // may be absent
  Ref<SceneObject> canvas;
  Ref<SceneObject> objTutorial;

  void OnInit();   // the scene calls it where the flight begins,
  void OnInit2();  // and this where the chase does
  void OnUpdate(float deltaTime);
  void OnUpdateTrap();
  void OnPause();
  void OnResume();
  void OnDestroyAll();
  // For one who is put back or stranded: the cans ahead of him are there again, so that he can go
  // on.
  void Refuel(PlayerMain& player);

  void CreateRocket(float y);
  void CreateWarning(float y);  // a hundred for each unit of the rocket's height
  void CreateTrapLaser(float x, float y, bool isRotate, float distance, float angle);

  void WhenDestroyed() override;

  BOOST_DESCRIBE_CLASS(JetpackManager, (),
                       (ListLinePower, trapJetpack, canvas, objTutorial, OnInit, OnInit2), (), ())

 private:
  void NoteLanding();
  void ShowButtons();

  Copies<RocketJetpack> RocketList;
  Copies<WarningJetpack> WarningList;
  std::vector<Ref<Gift>> cans_;  // that the level has placed
  bool hasFlown_ = false;
};

}  // namespace game
