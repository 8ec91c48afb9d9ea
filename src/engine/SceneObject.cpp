/*
 * Keeps the tree of scene objects. Each is owned by the list it stands in, its parent's children
 * or the world's roots, and stores its pose relative to the parent; world values are worked out by
 * walking up. Switching, destroying and changing parents go through RefreshActivity, which passes
 * changes down the family. Handlers called on the way may alter the same lists, so those walks go
 * by index and start again when familyChanges_ differs.
 */
#include "engine/SceneObject.h"

#include <algorithm>
#include <stdexcept>

#include "engine/Log.h"
#include "engine/World.h"

namespace engine {

SceneObject::SceneObject(World& world, std::string name) : name(std::move(name)), world_(world) {}

SceneObject::~SceneObject() = default;

std::string SceneObject::Path() const {
  return parent_ ? Text(parent_->Path(), "/", name) : name;
}

std::vector<std::unique_ptr<SceneObject>>& SceneObject::Siblings() const {
  return parent_ ? parent_->children_ : world_.roots_;
}

void SceneObject::SetLayer(int layer) {
  layer_ = layer;
  NoteMove();  // colliders take their layer where they take their place
}

void SceneObject::Switch(bool on) {
  isSwitchedOn_ = on;
  RefreshActivity();
}

// Handlers may switch this very object, its components and its family while it walks them. Each
// step tells only a real change, so walking the family again is harmless.
void SceneObject::RefreshActivity() {
  const bool active =
      isSwitchedOn_ && !isBuilding_ && !isLeaving_ && (!parent_ || parent_->isActive_);
  if (active == isActive_) return;
  isActive_ = active;
  // Stopped before the components hear of it, so handlers that run below can start no routine that
  // this call would then stop.
  if (!active) world_.routines_.StopOf(*this);
  // If a handler flips isActive_ back, the nested call has already told the family, and this
  // outdated walk ends.
  for (size_t i = 0; i < components_.size() && isActive_ == active; ++i)
    components_[i]->RefreshActivity();
  for (size_t i = 0; i < children_.size() && isActive_ == active;) {
    const int changes = familyChanges_;
    children_[i]->RefreshActivity();
    // A changed list may have shifted an untold child to an earlier index. Children already told
    // return at once.
    i = familyChanges_ == changes ? i + 1 : 0;
  }
}

bool SceneObject::CountsAsActive() const {
  for (const SceneObject* object = this; object; object = object->parent_)
    if (!object->isSwitchedOn_ || object->isLeaving_) return false;
  return true;
}

void SceneObject::Destroy() {
  if (isLeaving_) return;
  // Set before any handler runs: it makes a second Destroy return early, and RefreshActivity reads
  // it to switch the family off.
  isLeaving_ = true;
  RefreshActivity();
  NotifyDestroyed();
  // Comes after the handlers, so that references to the family still work inside them.
  EndFamilyLife();
  auto& siblings = Siblings();
  // Looked up only now, since handlers may have moved this object among its siblings or to another
  // parent.
  const auto self = siblings.begin() + siblingIndex();
  // Ownership passes to the world instead of ending here, because the caller may be one of this
  // object's own components.
  world_.destroyedObjects_.push_back(std::move(*self));
  siblings.erase(self);
  if (parent_) ++parent_->familyChanges_;
}

void SceneObject::NotifyDestroyed() {
  for (size_t i = 0; i < components_.size(); ++i) {
    Component& component = *components_[i];
    // Clearing the flag first tells each component once, even if the walk starts again or a
    // handler comes back here.
    if (std::exchange(component.isCreated_, false))
      CallGuarded(component, "when destroyed", [&] { component.WhenDestroyed(); });
  }
  for (size_t i = 0; i < children_.size();) {
    const int changes = familyChanges_;
    children_[i]->NotifyDestroyed();
    i = familyChanges_ == changes ? i + 1 : 0;
  }
}

void SceneObject::EndFamilyLife() {
  EndLife();
  for (const auto& component : components_) component->EndLife();
  for (const auto& child : children_) child->EndFamilyLife();
}

bool SceneObject::IsHeld() const {
  if (!world_.isPlayHeld) return false;
  for (const SceneObject* object = this; object; object = object->parent_)
    if (object->runsWhileHeld_) return false;
  return true;
}

void SceneObject::OutliveScenes() {
  // SetParent clears the flag only under a new parent, and scene survival is meant for top
  // objects.
  if (parent_) SetParent(nullptr);
  outlivesScenes_ = true;
}

Ref<SceneObject> SceneObject::Child(int index) const {
  return index >= 0 && index < childCount() ? children_[index].get() : nullptr;
}

Ref<SceneObject> SceneObject::Child(std::string_view path) const {
  const size_t slash = path.find('/');
  // Without a slash this is the whole path. "Pause/Title" looks for "Pause" here, then for "Title"
  // below it.
  const std::string_view first = path.substr(0, slash);
  for (const auto& child : children_) {
    if (child->name != first) continue;
    if (slash == path.npos) return child.get();
    // Siblings may share a name, so when one lacks the rest of the path the search goes on to the
    // next.
    if (Ref<SceneObject> found = child->Child(path.substr(slash + 1))) return found;
  }
  return nullptr;
}

void SceneObject::SetParent(Ref<SceneObject> parent, Pose pose) {
  SceneObject* target = parent.get();
  if (target == parent_) return;
  // Starts at the target itself, so both this object and its descendants are refused, before
  // anything has changed.
  for (SceneObject* above = target; above; above = above->parent_)
    if (above == this) throw std::invalid_argument("an object cannot be its own parent");

  // Read before parent_ changes, because these values are computed through the old parents.
  const Vec2 oldPosition = position();
  const float oldRotation = rotation();
  const Vec2 oldScale = scale();
  auto& siblings = Siblings();
  const auto self = siblings.begin() + siblingIndex();
  // Holds the object while it is in neither list; erasing its slot would otherwise destroy it.
  std::unique_ptr<SceneObject> owned = std::move(*self);
  siblings.erase(self);
  if (parent_) ++parent_->familyChanges_;
  parent_ = target;
  Siblings().push_back(std::move(owned));
  if (parent_) {
    ++parent_->familyChanges_;
    outlivesScenes_ = false;
  }
  if (pose == Pose::KeepWorld) {
    const Vec2 parentScale = parent_ ? parent_->scale() : Vec2{1, 1};
    SetPosition(oldPosition);
    SetRotation(oldRotation);
    // A world scale of 6 under a parent of 2 becomes 3. A parent flattened to 0 on an axis has no
    // such quotient, so 0 is stored.
    SetLocalScale({parentScale.x == 0 ? 0 : oldScale.x / parentScale.x,
                   parentScale.y == 0 ? 0 : oldScale.y / parentScale.y});
  }
  // With KeepLocal no setter has run, yet the place in the world may differ.
  NoteMove();
  RefreshActivity();
}

int SceneObject::siblingIndex() const {
  const auto& siblings = Siblings();
  return static_cast<int>(std::find_if(siblings.begin(), siblings.end(),
                                       [this](const auto& sibling) {
                                         return sibling.get() == this;
                                       }) - siblings.begin());
}

void SceneObject::SetSiblingIndex(int index) {
  auto& siblings = Siblings();
  const int from = siblingIndex();
  // Indexes out of range go to the nearest end.
  const int to = std::clamp(index, 0, static_cast<int>(siblings.size()) - 1);
  const auto begin = siblings.begin();
  // Moving B from 1 to 3 in A B C D turns B C D into C D B, so the others keep their order.
  if (from < to) std::rotate(begin + from, begin + from + 1, begin + to + 1);
  if (to < from) std::rotate(begin + to, begin + from, begin + from + 1);
  if (parent_) ++parent_->familyChanges_;
}

void SceneObject::PutLast() { SetSiblingIndex(static_cast<int>(Siblings().size()) - 1); }

Affine SceneObject::pose() const {
  Affine pose = local_;
  for (const SceneObject* above = parent_; above; above = above->parent_)
    pose = above->local_ * pose;
  return pose;
}

Vec2 SceneObject::position() const {
  Vec2 position = local_.origin;
  for (const SceneObject* above = parent_; above; above = above->parent_)
    position = above->local_.Point(position);
  return position;
}

float SceneObject::rotation() const {
  float rotation = localRotation_;
  // Degrees are simply added and not wrapped: 350 under a parent of 20 reads as 370.
  for (const SceneObject* above = parent_; above; above = above->parent_)
    rotation += above->localRotation_;
  return rotation;
}

Vec2 SceneObject::scale() const {
  Vec2 scale = localScale_;
  for (const SceneObject* above = parent_; above; above = above->parent_)
    scale = Scaled(scale, above->localScale_);
  return scale;
}

void SceneObject::SetLocalPosition(Vec2 position) {
  if (local_.origin == position) return;
  local_.origin = position;
  NoteMove();
}

void SceneObject::SetLocalRotation(float degrees) {
  if (localRotation_ == degrees) return;
  localRotation_ = degrees;
  // Rebuilt from the stored angle and scale rather than turned further, so repeated changes pile
  // up no rounding errors in the matrix.
  local_ = Affine::Of(local_.origin, degrees, localScale_);
  NoteMove();
}

void SceneObject::SetLocalScale(Vec2 scale) {
  if (localScale_ == scale) return;
  localScale_ = scale;
  local_ = Affine::Of(local_.origin, localRotation_, scale);
  NoteMove();
}

void SceneObject::SetPosition(Vec2 position) {
  // Undoes the parent's whole pose, so its rotation and scale count as well as its place.
  SetLocalPosition(parent_ ? parent_->pose().Inverse().Point(position) : position);
}

void SceneObject::SetRotation(float degrees) {
  SetLocalRotation(parent_ ? degrees - parent_->rotation() : degrees);
}

void SceneObject::NoteMove() {
  // The flag keeps an object from being queued twice. Children are not queued, though they move
  // along with it.
  if (std::exchange(hasMoved_, true)) return;
  world_.moved_.push_back(this);
}

Component& SceneObject::Add(std::unique_ptr<Component> component, const ComponentType& type) {
  Component& added = *component;
  // Owner and type are set before RefreshActivity, which may run handlers that ask for them.
  added.object_ = this;
  added.type_ = &type;
  components_.push_back(std::move(component));
  if (isActive_) added.RefreshActivity();
  return added;
}

Ref<Component> SceneObject::Find(std::string_view className) const {
  for (const auto& component : components_)
    if (component->type().name == className) return component.get();
  return nullptr;
}

}  // namespace engine
