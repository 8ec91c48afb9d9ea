#include "enemies/Owner.h"

#include "core/data/TagString.h"
#include "enemies/BaseEnemy.h"

namespace game {
namespace {

bool IsEnemyTag(const std::string& tag) {
  return tag == TagString::ENEMY || tag == TagString::TANK || tag == TagString::BOSS;
}

bool MayBePart(const SceneObject& object) {
  return object.tag.empty() || object.tag == TagString::KORRIN || IsEnemyTag(object.tag);
}

}  // namespace

// A hit box that passes its damage on has a health of its own, so an enemy above it goes first.
SceneObject& OwnerOf(const Collider& collider) {
  SceneObject* hurtable = nullptr;
  for (SceneObject* object = &collider.object(); object; object = object->parent().get()) {
    if (object->Find<BaseEnemy>()) return *object;
    if (!hurtable && object->Find<IHealth>()) hurtable = object;
    if (!MayBePart(*object) || (hurtable && hurtable->tag == TagString::KORRIN)) break;
  }
  return hurtable ? *hurtable : collider.object();
}

const std::string& TagOf(const Collider& collider) {
  const SceneObject* part = &collider.object();
  if (!part->tag.empty()) return part->tag;
  const SceneObject& owner = OwnerOf(collider);
  while (part->tag.empty() && part != &owner) part = part->parent().get();
  return part->tag;
}

bool IsEnemy(const Collider& collider) { return IsEnemyTag(TagOf(collider)); }

}  // namespace game
