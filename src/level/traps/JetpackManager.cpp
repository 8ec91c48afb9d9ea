/*
 * Runs the flying stage. OnInit gathers the gates and fuel cans, sets jetpack mode and shows the
 * flight buttons; until then OnUpdate does nothing. An update steps the chasing trap, makes listed
 * gates as the player nears them, steps the active gates and the rockets and warnings in use, and
 * last looks for take-off and landing. Gates found in the scene and gates made from the table
 * share one list, so update, pause and resume reach both.
 */
#include "level/traps/JetpackManager.h"

#include <cmath>
#include <string>
#include <utility>

#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/data/Fields.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/CharacterController.h"
#include "engine/ui/Label.h"
#include "engine/ui/TouchButton.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/jetpack/DataTrapLaser.h"
#include "level/jetpack/RocketJetpack.h"
#include "level/jetpack/TrapJetpack.h"
#include "level/jetpack/TrapLaser.h"
#include "level/jetpack/WarningJetpack.h"
#include "level/pickups/Gift.h"
#include "player/PlayerInput.h"
#include "player/PlayerJetpack.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"
#include "progression/quests/Mission.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

constexpr float kGatesMadeWithin = 10;  // units of the player
constexpr int kLevelWithListedGates = 22;
constexpr float kHintStays = 4;  // s after he has taken off

}  // namespace

void JetpackManager::OnInit() {
  // A second call ends here. Reading the table again would replace the isCreated marks, and gates
  // could be made twice.
  if (std::exchange(isInit, true)) return;
  GameManager& game = Game();
  TrapLaserList = world().FindAll<TrapLaser>();
  cans_ = world().FindAll<Gift>();
  if (!trapJetpack) trapJetpack = world().FindFirst<TrapJetpack>();
  const std::string table = "tables/Map/TrapLaser/TrapLevel22.json";
  // The file is asked for on any level, but its text is parsed only on level 22.
  if (const auto text = world().services.content->Read(table);
      text && game.Level == kLevelWithListedGates)
    Guarded(table, [&] { dataTrapLaser = ReadRecord<DataTrapLaser>(*text, table); });
  game.isJetpackMode = true;
  if (canvas) canvas->Switch(true);
  // Every layout is prepared, not just the current one, since ShowButtons may find another one
  // current after a pause.
  if (const Ref<ControlManager>& controls = ControlManager::Instance())
    for (const Ref<OptionControl>& layout : controls->Controls) layout->PrepareFlight();
  ShowButtons();
  if (objTutorial) objTutorial->Find<Label>()->text = GetText(Localization0::Hold_To_Fly);
  // Without a player the stage is still set up; only his attachment and the fuel display are left
  // out.
  if (!game.player) return;
  game.player->_PlayerSpine->SetAttachment();
  game.player->_PlayerJetpack->ShowPower();
}

// Belongs after OnInit, which looks for trapJetpack when the scene has not set it.
void JetpackManager::OnInit2() {
  if (trapJetpack) trapJetpack->OnInit();
  if (objTutorial) objTutorial->Switch(false);
}

void JetpackManager::OnUpdate(float deltaTime) {
  if (!isInit) return;
  if (trapJetpack) trapJetpack->OnUpdate(deltaTime);
  // Runs before the loop below, so a new gate that is active gets its first step in the same
  // update.
  OnUpdateTrap();
  for (const Ref<TrapLaser>& gate : TrapLaserList)
    if (gate->isActive()) gate->UpdateTrap();
  RocketList.ForEachInUse([](RocketJetpack& rocket) { rocket.UpdateObject(); });
  WarningList.ForEachInUse([](WarningJetpack& warning) { warning.UpdateObject(); });
  NoteLanding();
}

// Standing on the ground before take-off does not count as a landing. Take-off needs jump pressed
// while he is off the ground, so a fall alone is not one. After that, any update that finds him
// grounded sets the mission's flag.
void JetpackManager::NoteLanding() {
  const bool isGrounded = LocalSoldier()._controller->isGrounded();
  if (isGrounded && hasFlown_) Game().mMission->isJetpackTouchGround = true;
  if (hasFlown_ || isGrounded || !LocalSoldier()._PlayerInput->isPressJump) return;
  // Nothing here clears it again, so the hint's timer is started once.
  hasFlown_ = true;
  if (objTutorial) After(kHintStays, [this] { objTutorial->Switch(false); });
}

void JetpackManager::OnUpdateTrap() {
  if (!dataTrapLaser.isReaded) return;
  for (InforTrapLaser& gate : dataTrapLaser.InforTrapLaser) {
    // Height plays no part. A gate at x 50 is made once the player's x is above 40 and below 60.
    if (gate.isCreated || std::abs(gate.x - LocalSoldier().GetPosition().x) >= kGatesMadeWithin)
      continue;
    // Without this mark, every update within range would make another gate.
    gate.isCreated = true;
    CreateTrapLaser(gate.x, gate.y, gate.isrotate, gate.distance, gate.angle);
  }
}

void JetpackManager::CreateTrapLaser(float x, float y, bool isRotate, float distance, float angle) {
  TrapLaser& gate =
      *TrapLaserList.emplace_back(CreateFromTemplate("Traps/LaserGate")->Find<TrapLaser>());
  gate.object().SetPosition({x, y});
  gate.SetRotate(isRotate);
  gate.SetDistance(distance);
  gate.SetAngle(angle);
}

// Cans level with him or behind him are left as they are: one at x 30 returns for a player at 20,
// but not for one at 30 or 35.
void JetpackManager::Refuel(PlayerMain& player) {
  player._PlayerJetpack->Refill();
  for (const Ref<Gift>& can : cans_)
    if (can->eType == Gift::BINH_XANG && can->object().position().x > player.GetPosition().x)
      can->object().Switch(true);
}

void JetpackManager::OnPause() {
  for (const Ref<TrapLaser>& gate : TrapLaserList)
    if (gate->isActive()) gate->Pause();
}

// Runs at the start and on each resume, so that ObjFly and ObjFire follow a layout changed in
// between. Without a ControlManager both keep their values.
void JetpackManager::ShowButtons() {
  const Ref<ControlManager>& controls = ControlManager::Instance();
  if (!controls) return;
  ObjFly = controls->Current().UButtons.at(OptionControl::JUMP)->object();
  ObjFire = controls->Current().Fire()->object();
  ObjFly->Switch(true);
  ObjFire->Switch(true);
}

void JetpackManager::OnResume() {
  ShowButtons();
  for (const Ref<TrapLaser>& gate : TrapLaserList)
    if (gate->isActive()) gate->Resume();
}

// Laser gates are not touched, and rockets and warnings stay in their lists.
void JetpackManager::OnDestroyAll() {
  const auto hide = [](Component& hazard) { hazard.object().Switch(false); };
  RocketList.ForEachInUse(hide);
  WarningList.ForEachInUse(hide);
}

void JetpackManager::CreateRocket(float y) {
  RocketList.Take("Traps/Parts/Rocket", object(), {}).Shoot(y);
}

void JetpackManager::CreateWarning(float y) {
  WarningList.Take("Traps/Parts/RocketWarning", *canvas, {}).ShowWarning(y);
}

void JetpackManager::WhenDestroyed() {
  // The GameManager may be gone before this object, so it is tested first; the hazards are hidden
  // either way.
  if (const Ref<GameManager>& game = GameManager::Instance()) game->isJetpackMode = false;
  OnDestroyAll();
}

}  // namespace game
