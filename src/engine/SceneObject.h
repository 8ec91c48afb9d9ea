#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/Ref.h"

namespace engine {

struct Recipe;
class World;

// A named place in the scene with components and children. The world owns all objects.
class SceneObject final : public Referable {
 public:
  ~SceneObject() override;

  std::string name;
  std::string tag;
  World& world() const { return world_; }
  int layer() const { return layer_; }
  void SetLayer(int layer);
  // Names from the top of the scene, for messages: "Canvas/Pause/Title".
  std::string Path() const;

  // Switching runs the handlers of the whole family before it returns. An object is active while
  // it and all its parents are switched on.
  void Switch(bool on);
  bool isSwitchedOn() const { return isSwitchedOn_; }
  bool isActive() const { return isActive_; }
  // Active, or about to be: while a scene wakes up, its objects already find each other.
  bool CountsAsActive() const;
  // Destroyed objects read as absent at once; their memory goes at the end of the frame.
  void Destroy();

  // While the play scene is held still, only objects that belong to the interface go on.
  void RunWhileHeld(bool runs) { runsWhileHeld_ = runs; }
  bool IsHeld() const;
  // Keeps a top object, with its children, through scene changes.
  void OutliveScenes();
  bool outlivesScenes() const { return outlivesScenes_; }

  Ref<SceneObject> parent() const { return parent_; }
  int childCount() const { return static_cast<int>(children_.size()); }
  Ref<SceneObject> Child(int index) const;
  // By name, or by names with '/' between them; inactive ones too.
  Ref<SceneObject> Child(std::string_view path) const;
  enum class Pose { KeepWorld, KeepLocal };
  void SetParent(Ref<SceneObject> parent, Pose pose = Pose::KeepWorld);
  int siblingIndex() const;
  void SetSiblingIndex(int index);
  void PutFirst() { SetSiblingIndex(0); }
  void PutLast();

  // Where it is. Rotations are degrees about the screen normal; a negative scale mirrors.
  Vec2 localPosition() const { return local_.origin; }
  float localRotation() const { return localRotation_; }
  Vec2 localScale() const { return localScale_; }
  Vec2 position() const;
  float rotation() const;
  Vec2 scale() const;
  Affine pose() const;  // from this object's space to the world's
  Vec2 right() const { return DirectionOf(rotation()); }
  Vec2 up() const { return DirectionOf(rotation() + 90); }

  void SetLocalPosition(Vec2 position);
  void SetLocalRotation(float degrees);
  void SetLocalScale(Vec2 scale);
  void SetPosition(Vec2 position);
  void SetRotation(float degrees);

  template <class T>
  T& Add();
  Component& Add(std::unique_ptr<Component> component, const ComponentType& type);

  // Components by class or interface. `Find` gives the first, or an absent reference.
  template <class T>
  Ref<T> Find() const;
  template <class T>
  Ref<T> FindInParents() const;
  enum class Reach { Active, All };
  template <class T>
  Ref<T> FindInChildren(Reach reach = Reach::Active) const;
  template <class T>
  std::vector<Ref<T>> FindAllInChildren(Reach reach = Reach::All) const;
  template <class T>
  std::vector<Ref<T>> FindAll() const;
  Ref<Component> Find(std::string_view className) const;
  const std::vector<std::unique_ptr<Component>>& components() const { return components_; }

  // Calls `visit` for this object and everything below it, parents first.
  template <class Visit>
  void ForEachInFamily(const Visit& visit) const;
  template <class State, class Visit>
  void ForEachActiveInFamily(State fromParent, const Visit& visit) const;

  // What the object was built from; copies of it are built from the same.
  std::shared_ptr<const Recipe> recipe;

 private:
  friend class Component;
  friend class World;

  SceneObject(World& world, std::string name);
  std::vector<std::unique_ptr<SceneObject>>& Siblings() const;
  void RefreshActivity();
  void NoteMove();
  void NotifyDestroyed();
  void EndFamilyLife();

  World& world_;
  SceneObject* parent_ = nullptr;
  std::vector<std::unique_ptr<SceneObject>> children_;
  std::vector<std::unique_ptr<Component>> components_;
  Affine local_;
  float localRotation_ = 0;
  Vec2 localScale_{1, 1};
  int layer_ = 0;
  int familyChanges_ = 0;  // counts children that came, went or changed places
  bool isSwitchedOn_ = true;
  bool isActive_ = false;
  bool isBuilding_ = false;
  bool isLeaving_ = false;
  bool runsWhileHeld_ = false;
  bool outlivesScenes_ = false;
  bool hasMoved_ = false;
};

template <class T>
T& SceneObject::Add() {
  return static_cast<T&>(Add(std::make_unique<T>(), TypeOf<T>()));
}

template <class T>
Ref<T> SceneObject::Find() const {
  for (const auto& component : components_) {
    if (component->IsDestroyed()) continue;
    if (T* found = dynamic_cast<T*>(component.get())) return found;
  }
  return nullptr;
}

template <class T>
std::vector<Ref<T>> SceneObject::FindAll() const {
  std::vector<Ref<T>> all;
  for (const auto& component : components_) {
    if (component->IsDestroyed()) continue;
    if (T* found = dynamic_cast<T*>(component.get())) all.push_back(found);
  }
  return all;
}

template <class T>
Ref<T> SceneObject::FindInParents() const {
  for (const SceneObject* object = this; object; object = object->parent_)
    if (Ref<T> found = object->Find<T>()) return found;
  return nullptr;
}

template <class T>
Ref<T> SceneObject::FindInChildren(Reach reach) const {
  if (reach == Reach::Active && !CountsAsActive()) return nullptr;
  if (Ref<T> found = Find<T>()) return found;
  for (const auto& child : children_)
    if (Ref<T> found = child->FindInChildren<T>(reach)) return found;
  return nullptr;
}

template <class T>
std::vector<Ref<T>> SceneObject::FindAllInChildren(Reach reach) const {
  std::vector<Ref<T>> all;
  ForEachInFamily([&](const SceneObject& object) {
    if (reach == Reach::Active && !object.CountsAsActive()) return;
    for (Ref<T>& found : object.FindAll<T>()) all.push_back(std::move(found));
  });
  return all;
}

template <class Visit>
void SceneObject::ForEachInFamily(const Visit& visit) const {
  visit(*this);
  for (size_t i = 0; i < children_.size(); ++i) children_[i]->ForEachInFamily(visit);
}

template <class State, class Visit>
void SceneObject::ForEachActiveInFamily(State fromParent, const Visit& visit) const {
  if (!isActive_) return;
  const State own = visit(*this, fromParent);
  for (const auto& child : children_) child->ForEachActiveInFamily(own, visit);
}

}  // namespace engine
