/*
 * Keeps a growing pool: a smaller request only hides surplus copies, and a later larger one shows
 * them again before cloning more.
 */
#include "core/FactoryObject.h"

#include "engine/data/SceneFiles.h"

namespace game {

void FactoryObject::CreateObj(int amount) {
  while (static_cast<int>(listObjs.size()) < amount) {
    const Ref<SceneObject> copy = Clone(*objBase);
    copy->SetParent(object(), SceneObject::Pose::KeepLocal);
    copy->SetLocalPosition({});
    copy->SetLocalRotation(0);
    listObjs.push_back(copy);
  }
  // With five copies and an amount of 3, numbers 3 and 4 go off.
  for (int i = 0; i < static_cast<int>(listObjs.size()); ++i) listObjs[i]->Switch(i < amount);
}

void FactoryObject::DestroyAll() {
  for (const Ref<SceneObject>& copy : listObjs)
    if (copy) copy->Destroy();
  listObjs.clear();
}

}  // namespace game
