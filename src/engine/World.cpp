/*
 * Runs the life of a world: the fixed order of work in a frame, the change of scenes and the
 * release of what was destroyed. Components wait in `toStart_` and in the call lists, which hold
 * plain pointers sorted by execution order. Closed scenes move to `destroyedObjects_` and stay in
 * memory until FreeDestroyed, the step near the end of a frame that first clears the lists of
 * them. Scene requests are only noted when made; AdvanceLoading carries them out once the frame's
 * callbacks have run.
 */
#include "engine/World.h"

#include <algorithm>
#include <utility>

#include "engine/Log.h"

namespace engine {
namespace {

// The world made last. Each world remembers the one before it and puts it back when it ends, so
// nested worlds must end in reverse order.
World* current = nullptr;

bool RunsEarlier(const Component* a, const Component* b) {
  return a->type().order < b->type().order;
}

}  // namespace

// The bit in `listedIn_` keeps a component from being listed twice. Newcomers go to `added_`,
// because `components_` may be in the middle of a walk.
void CallList::Add(Component& component) {
  if (!(component.type().callbacks & callback_) || (component.listedIn_ & callback_)) return;
  component.listedIn_ |= callback_;
  added_.push_back(&component);
}

void CallList::TakeAdded() {
  // upper_bound puts a newcomer behind those of equal order, so they run in the order they were
  // added.
  for (Component* component : added_)
    components_.insert(
        std::upper_bound(components_.begin(), components_.end(), component, RunsEarlier),
        component);
  added_.clear();
}

template <class Call>
void CallList::ForEach(const Call& call) {
  TakeAdded();
  // Both flags are read just before each call, so a component that an earlier one switched off is
  // skipped in the same walk.
  for (Component* component : components_)  // components that join now wait in `added_`
    if (component->isActive_ && component->isStarted_) call(*component);
}

// Clearing the bit lets Add take the component again when it is switched back on.
void CallList::ForgetSwitchedOff() {
  TakeAdded();
  std::erase_if(components_, [this](Component* component) {
    if (component->isActive_) return false;
    component->listedIn_ &= ~callback_;
    return true;
  });
}

World::World(Services given)
    : services(std::move(given)), random(services.seed), previous_(std::exchange(current, this)) {}

// `current` is put back last, so handlers and destructors that run here can still reach this world
// through Current().
World::~World() {
  CloseScene(/*alsoOutliving=*/true);
  FreeDestroyed();
  current = previous_;
}

World& World::Current() {
  if (!current) throw std::logic_error("there is no world");
  return *current;
}

void World::Frame() {
  ++frameNumber_;
  input.BeginFrame(services.input.get());
  if (!isPlayHeld) levelTime_ += frameTime();
  // Touches, interface and sound get the unscaled time, so they go on at full speed when
  // `timeScale` is 0.
  StepSystem(System::Place::Touches, kFrameTime);
  StepPhysics();
  RunStarts();
  eachFrame_.ForEach([](Component& component) {
    CallGuarded(component, "each frame", [&] { component.EachFrame(); });
  });
  routines_.Advance(*this, Moment::Frame, frameTime());
  StepSystem(System::Place::Tweens, frameTime());
  StepSystem(System::Place::Skeletons, frameTime());
  afterUpdates_.ForEach([](Component& component) {
    CallGuarded(component, "after updates", [&] { component.AfterUpdates(); });
  });
  StepSystem(System::Place::Interface, kFrameTime);
  StepSystem(System::Place::Sound, kFrameTime);
  StepSystem(System::Place::Drawing, frameTime());
  routines_.Advance(*this, Moment::EndOfFrame, frameTime());
  // Comes before FreeDestroyed, so the objects of a scene closed here are freed in the same frame.
  AdvanceLoading();
  FreeDestroyed();
  preferences.Save();
}

void World::RunFor(float seconds) {
  // Stopping at half a frame rounds to whole frames and absorbs float error: 0.1 s runs 6 frames,
  // even if a tiny rest is left.
  for (float left = seconds; left > kFrameTime / 2; left -= kFrameTime) Frame();
}

// Counted in 1/300 s, where a frame is 5 and a physics step 6, so that nothing drifts.
void World::StepPhysics() {
  constexpr double kFrameTicks = 5;
  constexpr double kStepTicks = 6;
  // At normal speed the debt goes 5, 10, 9, 8, 7, 6 and loses 6 whenever it can, which makes five
  // steps in six frames, none of them in the first.
  for (physicsDebt_ += kFrameTicks * timeScale; physicsDebt_ >= kStepTicks;
       physicsDebt_ -= kStepTicks) {
    eachPhysicsStep_.ForEach([](Component& component) {
      CallGuarded(component, "each physics step", [&] { component.EachPhysicsStep(); });
    });
    if (!isPlayHeld) StepSystem(System::Place::Bodies, kPhysicsStep);
  }
}

void World::StepSystem(System::Place place, float seconds) {
  if (System* system = systems_[static_cast<int>(place)].get())
    Guarded("a part of the engine", [&] { system->Step(seconds); });
}

void World::RunStarts() {
  // An insertion sort: each entry is rotated into its place among the sorted ones before it, and
  // equal orders keep their sequence.
  for (auto next = toStart_.begin(); next != toStart_.end(); ++next)
    std::rotate(std::upper_bound(toStart_.begin(), next, *next, RunsEarlier), next, next + 1);
  for (size_t i = 0; i < toStart_.size(); ++i) {  // a start may bring more of them
    Component& component = *toStart_[i];
    // Cleared before the check for activity, so a component that is inactive now can be queued
    // again later.
    component.listedIn_ &= ~ComponentType::kStart;
    if (!component.isActive_) continue;
    component.isStarted_ = true;
    CallGuarded(component, "at start", [&] { component.AtStart(); });
  }
  toStart_.clear();
}

SceneObject& World::Create(std::string name, Ref<SceneObject> parent) {
  std::unique_ptr<SceneObject> owned(new SceneObject(*this, std::move(name)));
  SceneObject& object = *owned;
  object.parent_ = parent.get();
  object.Siblings().push_back(std::move(owned));
  if (object.parent_) ++object.parent_->familyChanges_;
  // Only objects whose parent is active, or that have none, need holding back; the others stay
  // inactive through their parent.
  if (buildDepth_ > 0 && (!object.parent_ || object.parent_->isActive_)) {
    object.isBuilding_ = true;
    built_.push_back(&object);
  }
  object.RefreshActivity();
  return object;
}

void World::Build(const std::function<void()>& build) {
  ++buildDepth_;
  Guarded("building", build);
  // In nested builds only the outermost one releases the objects.
  if (--buildDepth_ > 0) return;
  // Taken out first, since an object that becomes active may start another build, which fills
  // `built_` anew.
  const std::vector<Ref<SceneObject>> built = std::exchange(built_, {});
  for (const Ref<SceneObject>& object : built) {
    if (!object) continue;
    object->isBuilding_ = false;
    object->RefreshActivity();
  }
}

// For "a/b/c" the roots named "a" are asked for the child "b/c". If one of them lacks it, the next
// root of that name is tried.
Ref<SceneObject> World::Find(std::string_view path) const {
  const size_t slash = path.find('/');
  for (const auto& root : roots_) {
    if (root->name != path.substr(0, slash)) continue;
    if (slash == path.npos) return root.get();
    if (Ref<SceneObject> found = root->Child(path.substr(slash + 1))) return found;
  }
  return nullptr;
}

void World::LoadScene(std::string_view name) {
  // Set only after the call, which clears `nextScene_`. A name in it tells AdvanceLoading to
  // switch without waiting.
  if (Ref<SceneLoad> load = LoadSceneInBackground(name)) nextScene_ = name;
}

void World::LoadScene(int index) {
  const std::vector<std::string> names =
      services.scenes ? services.scenes->Names() : std::vector<std::string>();
  if (index < 0 || index >= static_cast<int>(names.size())) {
    Log::Error("there is no scene ", index);
    return;
  }
  LoadScene(names[index]);
}

Ref<SceneLoad> World::LoadSceneInBackground(std::string_view name) {
  if (!services.scenes || !services.scenes->Has(name)) {
    Log::Error("there is no scene \"", name, "\"");
    return nullptr;
  }
  nextScene_.clear();
  // Replaces a load that is still under way, so the latest request wins.
  loading_ = std::make_unique<SceneLoad>(std::string(name));
  return loading_.get();
}

void World::AdvanceLoading() {
  if (!loading_) return;
  const bool atOnce = !nextScene_.empty();
  float done = 0;
  // A scene wanted at once is prepared to the end within this frame; one in the background gets a
  // single slice a frame.
  do {
    done = services.scenes->Prepare(loading_->scene);
  } while (atOnce && done < 1);
  constexpr float kHeldProgress = 0.9f;
  // Half prepared shows as 0.45. The last tenth is left for the switch itself.
  loading_->progress_ = kHeldProgress * done;
  if (done < 1 || !(atOnce || loading_->mayActivate)) return;
  loading_->progress_ = 1;
  // Moved out before the switch, so that a load requested by a handler during it is kept and not
  // cleared along with this one.
  const std::unique_ptr<SceneLoad> load = std::move(loading_);
  nextScene_.clear();
  SwitchScene(load->scene);
}

void World::SwitchScene(const std::string& name) {
  CloseScene(/*alsoOutliving=*/false);
  resources.Tidy();
  sceneName_ = name;
  levelTime_ = 0;
  timeScale = 1;
  isPlayHeld = false;
  Build([&] {
    services.scenes->Build(*this, name);
    sceneBuilt(name);
  });
  sceneLoaded(name);
}

void World::CloseScene(bool alsoOutliving) {
  const auto closes = [alsoOutliving](const SceneObject& root) {
    return alsoOutliving || !root.outlivesScenes_;
  };
  // Handlers see the whole scene until all of them have run; what they still create goes as well.
  const auto switchOffAll = [&] {
    // Passes repeat until one finds no new root, and roots are walked by index, because handlers
    // may add some. `isLeaving_` makes sure each is switched off once.
    for (bool isDone = false; !isDone;) {
      isDone = true;
      for (size_t i = 0; i < roots_.size(); ++i) {
        SceneObject& root = *roots_[i];
        if (!closes(root) || std::exchange(root.isLeaving_, true)) continue;
        root.RefreshActivity();
        isDone = false;
      }
    }
  };
  isClosing_ = true;
  switchOffAll();
  for (size_t i = 0; i < roots_.size(); ++i)
    if (closes(*roots_[i])) roots_[i]->NotifyDestroyed();
  switchOffAll();
  for (const auto& root : roots_)
    if (closes(*root)) root->EndFamilyLife();
  // Stable, so the roots that stay keep their order.
  const auto leaving = std::stable_partition(roots_.begin(), roots_.end(),
                                             [&](const auto& root) { return !closes(*root); });
  std::move(leaving, roots_.end(), std::back_inserter(destroyedObjects_));
  roots_.erase(leaving, roots_.end());
  isClosing_ = false;
}

void World::PauseApplication(bool paused) {
  for (const std::unique_ptr<System>& system : systems_)
    if (system) system->ApplicationPaused(paused);
  // The list is a copy of references; each is checked again because an earlier handler may have
  // destroyed its component.
  for (const Ref<Component>& component : FindAll<Component>())
    if (component)
      CallGuarded(*component, "application paused", [&] { component->ApplicationPaused(paused); });
}

void World::Quit() {
  // Handlers run once, however often quitting is asked for.
  if (std::exchange(hasQuit_, true)) return;
  for (const Ref<Component>& component : FindAll<Component>())
    if (component)
      CallGuarded(*component, "application quits", [&] { component->ApplicationQuits(); });
}

void World::Abort(std::string reason) {
  Log::Error(reason);
  abortReason_ = std::move(reason);
  Quit();
}

void World::TakeMoved(std::vector<Ref<SceneObject>>& into) {
  into.clear();
  into.swap(moved_);
  // Clearing the flag lets an object be recorded again the next time it moves.
  for (const Ref<SceneObject>& object : into)
    if (object) object->hasMoved_ = false;
}

void World::FreeDestroyed() {
  routines_.ForgetEnded();
  if (destroyedObjects_.empty() && destroyedComponents_.empty()) return;
  // The lists must drop their plain pointers while the components still exist, as the checks read
  // them.
  for (CallList* list : {&eachFrame_, &eachPhysicsStep_, &afterUpdates_}) list->ForgetSwitchedOff();
  std::erase_if(toStart_, [](Component* component) { return component->IsDestroyed(); });
  std::erase_if(moved_, [](const Ref<SceneObject>& object) { return !object; });
  // Destructors may still reach for the lists, so these are emptied first.
  const auto components = std::exchange(destroyedComponents_, {});
  const auto objects = std::exchange(destroyedObjects_, {});
}

}  // namespace engine
