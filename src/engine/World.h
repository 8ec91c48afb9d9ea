#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Clock.h"
#include "engine/Component.h"
#include "engine/Device.h"
#include "engine/Event.h"
#include "engine/FileStore.h"
#include "engine/Input.h"
#include "engine/Layers.h"
#include "engine/Random.h"
#include "engine/Resources.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/data/Preferences.h"

namespace engine {

constexpr float kFrameTime = 1.0f / 60.0f;  // s: play advances by this, whatever the display does
constexpr float kPhysicsStep = 0.02f;       // s

// A part of the engine that works once a frame, at its own place in the order of a frame.
class System {
 public:
  enum class Place { Touches, Bodies, Tweens, Skeletons, Interface, Sound, Drawing, Count };
  virtual ~System() = default;
  virtual void Step(float seconds) = 0;
  virtual void ApplicationPaused(bool /*paused*/) {}
};

// Builds scenes by name. The game's scene files serve it; tests give their own.
class SceneSource {
 public:
  virtual ~SceneSource() = default;
  virtual bool Has(std::string_view scene) const = 0;
  // The scenes in their fixed order; the first one starts the game.
  virtual std::vector<std::string> Names() const = 0;
  // Works on a scene ahead of its building, a slice a call; returns how much is done, 0 to 1.
  virtual float Prepare(std::string_view /*scene*/) { return 1; }
  // Creates the scene's objects. None of them is active before all exist.
  virtual void Build(World& world, std::string_view scene) = 0;
};

// What the world is given from outside.
struct Services {
  std::shared_ptr<Clock> clock = std::make_shared<SteppedClock>();
  std::shared_ptr<Device> device = std::make_shared<Device>();
  std::shared_ptr<InputSource> input;
  std::shared_ptr<FileStore> content = std::make_shared<MemoryFiles>();
  std::shared_ptr<FileStore> saves = std::make_shared<MemoryFiles>();
  std::shared_ptr<Preferences> preferences = std::make_shared<Preferences>();
  std::shared_ptr<SceneSource> scenes;
  std::uint64_t seed = 1;
};

// A scene that loads in the background. It is gone once the scene has taken over.
class SceneLoad : public Referable {
 public:
  explicit SceneLoad(std::string scene) : scene(std::move(scene)) {}
  const std::string scene;
  bool mayActivate = true;                      // while false, loading stops at 0.9
  float progress() const { return progress_; }  // 0 to 1

 private:
  friend class World;
  float progress_ = 0;
};

// Components with one kind of callback, in execution order.
class CallList {
 public:
  explicit CallList(unsigned callback) : callback_(callback) {}
  void Add(Component& component);
  template <class Call>
  void ForEach(const Call& call);
  void ForgetSwitchedOff();

 private:
  void TakeAdded();
  const unsigned callback_;
  std::vector<Component*> components_;
  std::vector<Component*> added_;
};

// All objects, and the order of a frame:
//   input and touches; physics steps (callbacks, bodies, contacts); starts and frame callbacks;
//   routines and delayed calls; tweens; skeletons with their events; callbacks after all updates;
//   interface; sound; drawing; end-of-frame waits; the next scene; memory of destroyed objects;
//   saving of preferences.
class World {
 public:
  explicit World(Services services = {});
  ~World();
  World(const World&) = delete;
  static World& Current();

  void Frame();
  void RunFor(float seconds);

  Services services;
  Random random;
  Input input;
  Layers layers;
  Preferences& preferences = *services.preferences;
  Resources resources{*this};
  float timeScale = 1;
  bool isPlayHeld = false;  // the play scene and its clock stand still

  long frameNumber() const { return frameNumber_; }
  float frameTime() const { return kFrameTime * timeScale; }          // s
  float levelTime() const { return static_cast<float>(levelTime_); }  // s of play in this scene

  // A top object of the scene, or a child of `parent`. It is active at once.
  SceneObject& Create(std::string name, Ref<SceneObject> parent = nullptr);
  // Runs `build` and only then lets the objects that it made become active, in their order.
  void Build(const std::function<void()>& build);

  template <class T>
  Ref<T> FindFirst(SceneObject::Reach reach = SceneObject::Reach::Active) const;
  template <class T>
  std::vector<Ref<T>> FindAll(SceneObject::Reach reach = SceneObject::Reach::Active) const;
  Ref<SceneObject> Find(std::string_view path) const;
  // Parents first; each object is told what the visit to its parent returned, `start` at the top.
  // The scene must not change meanwhile.
  template <class State, class Visit>
  void ForEachActive(State start, const Visit& visit) const {
    for (const auto& root : roots_) root->ForEachActiveInFamily(start, visit);
  }

  // The next scene takes over at the end of this frame. An unknown name is logged and ignored.
  void LoadScene(std::string_view name);
  void LoadScene(int index);
  Ref<SceneLoad> LoadSceneInBackground(std::string_view name);
  const std::string& sceneName() const { return sceneName_; }
  // While a scene closes, handlers still run, but nothing new should be made.
  bool isClosing() const { return isClosing_; }
  Event<const std::string&> sceneBuilt;   // its objects exist, none is active yet
  Event<const std::string&> sceneLoaded;  // its objects are active

  void PauseApplication(bool paused);
  void Quit();
  // Ends the program as a failure, with a message for the user.
  void Abort(std::string reason);
  const std::string& abortReason() const { return abortReason_; }
  bool hasQuit() const { return hasQuit_; }

  // The one system of a kind; made on first use.
  template <class S>
  S& Get();

  // Objects that moved since the last call. Their children moved with them.
  void TakeMoved(std::vector<Ref<SceneObject>>& into);

 private:
  friend class Component;
  friend class SceneObject;

  void StepPhysics();
  void StepSystem(System::Place place, float seconds);
  void RunStarts();
  void AdvanceLoading();
  void SwitchScene(const std::string& name);
  void CloseScene(bool alsoOutliving);
  void FreeDestroyed();
  std::vector<std::unique_ptr<SceneObject>> roots_;
  std::vector<std::unique_ptr<SceneObject>> destroyedObjects_;
  std::vector<std::unique_ptr<Component>> destroyedComponents_;
  std::vector<Ref<SceneObject>> moved_;
  std::vector<Ref<SceneObject>> built_;  // waiting until everything around them exists
  std::vector<Component*> toStart_;
  CallList eachFrame_{ComponentType::kEachFrame};
  CallList eachPhysicsStep_{ComponentType::kEachPhysicsStep};
  CallList afterUpdates_{ComponentType::kAfterUpdates};
  Routines routines_;
  std::unique_ptr<System> systems_[static_cast<int>(System::Place::Count)];
  std::unique_ptr<SceneLoad> loading_;
  std::string sceneName_;
  std::string nextScene_;
  std::string abortReason_;
  int buildDepth_ = 0;
  long frameNumber_ = 0;
  double levelTime_ = 0;
  double physicsDebt_ = 0;
  bool isClosing_ = false;
  bool hasQuit_ = false;
  World* previous_ = nullptr;
};

inline float FrameTime() { return World::Current().frameTime(); }
inline float LevelTime() { return World::Current().levelTime(); }

template <class T>
Ref<T> World::FindFirst(SceneObject::Reach reach) const {
  for (const auto& root : roots_)
    if (Ref<T> found = root->FindInChildren<T>(reach)) return found;
  return nullptr;
}

template <class T>
std::vector<Ref<T>> World::FindAll(SceneObject::Reach reach) const {
  std::vector<Ref<T>> all;
  for (const auto& root : roots_)
    for (Ref<T>& found : root->FindAllInChildren<T>(reach)) all.push_back(std::move(found));
  return all;
}

template <class S>
S& World::Get() {
  std::unique_ptr<System>& system = systems_[static_cast<int>(S::kPlace)];
  if (!system) system = std::make_unique<S>(*this);
  return static_cast<S&>(*system);
}

}  // namespace engine
