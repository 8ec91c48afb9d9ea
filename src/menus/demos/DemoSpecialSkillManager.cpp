/*
 * Stages one skill demo at a time. Show clears the stage, opens the window, switches on just the
 * chosen actor and sets the time for Close. Bombs, shots and blasts come from three sets of copies
 * under one parent, and ClearStage hides those in use before a demo and after it.
 */
#include "menus/demos/DemoSpecialSkillManager.h"

#include "core/persistence/ProfileManager.h"
#include "menus/demos/DemoBaseObject.h"
#include "menus/demos/DemoBomb.h"
#include "menus/demos/DemoBullet1.h"
#include "menus/demos/DemoEfBomb.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr std::array<float, 3> kTimeOfPlanes{12, 11, 13};  // s

}  // namespace

void DemoSpecialSkillManager::Show(int charId) {
  ClearStage();
  panelDemoSkill->Switch(true);
  demoSpecialCam->Switch(true);
  for (int i = 0; i < std::ssize(demoSpecialObjs); ++i)
    demoSpecialObjs[i]->object().Switch(i == charId);
  // An id without an entry keeps the time set before: after demo 1, id 5 would also run for 11 s.
  if (charId >= 0 && charId < std::ssize(kTimeOfPlanes)) timeShow = kTimeOfPlanes[charId];
  After(timeShow, [this] { Close(); });
}

void DemoSpecialSkillManager::Close() {
  PopupManager::Click();
  ClearStage();
  demoSpecialCam->Switch(false);
  panelDemoSkill->Switch(false);
}

void DemoSpecialSkillManager::ClearStage() {
  StopRoutines();
  for (const Ref<DemoBaseObject>& demo : demoSpecialObjs) demo->OnHide();
  bombs_.ForEachInUse([](DemoBomb& bomb) { bomb.OnHide(); });
  // Clearing the stage is not a hit, so it must leave no blast.
  bullets_.ForEachInUse([](DemoBullet1& bullet) { bullet.OnHide(false); });
  effects_.ForEachInUse([](DemoEfBomb& effect) { effect.OnHide(); });
}

void DemoSpecialSkillManager::EachFrame() {
  if (ProfileManager::unlockAll && world().input.WentDown(Key::Space)) Show(testId);
}

void DemoSpecialSkillManager::CreateBomb(Vec2 position) {
  bombs_.Take("Menus/Demos/Bomb", *pieces, position);
}

void DemoSpecialSkillManager::CreateBullet(Vec2 position, float degrees) {
  bullets_.Take("Menus/Demos/Bullet", *pieces, position).object().SetRotation(degrees);
}

void DemoSpecialSkillManager::CreateEffect(Vec2 onStage, bool isBombEf) {
  // The point is local to the parent of the pieces, as a shot's local position is, and the
  // parent's pose converts it.
  effects_.Take("Menus/Demos/Blast", *pieces, pieces->pose().Point(onStage)).Show(isBombEf);
}

}  // namespace game
