/*
 * Runs the game frame by frame on a clock that it moves itself, with the saves held in memory.
 * Waits repeat Frame(), while gestures leave an action in the Hand, which is the world's input
 * source, and run the frame that carries it out. Start has to come before whatever needs a scene.
 * A restart replaces the world, but keeps the clock and the saves.
 */
#include "tools/Session.h"

#include <stdexcept>
#include <utility>

#include "AllComponents.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/LayerSettings.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Pressable.h"
#include "gameplay/GameMode.h"
#include "menus/shell/MenuManager.h"
#include "progression/popups/UnaskedPopups.h"
#include "rtl_text/UltimatePersianRTL.h"
#include "tools/Screens.h"
#include "tools/pictures/Pictures.h"

namespace game {
namespace {

constexpr float kPatience = 5;  // s that a user waits for a button

// The slashes in front make the match begin at a whole name: "Close" fits "Settings/Close", but
// not "Settings/AutoClose".
bool HasPathEnd(const SceneObject& object, std::string_view end) {
  return ("/" + object.Path()).ends_with(Text("/", end));
}

}  // namespace

// The action is taken out before it is called, so it happens once. The player comes after it and
// has the last word on a key that both set.
struct Session::Hand : InputSource {
  void Poll(Input& input) override {
    if (act) std::exchange(act, nullptr)(input);
    if (player) player->Poll(input);
  }
  std::function<void(Input&)> act;
  std::shared_ptr<InputSource> player;
};

Session::Session(const Setup& setup) : setup_(setup) {
  UnaskedPopups::mayOpen = false;

  // These steps are taken once for each session; Boot holds what a restart has to build again.
  AddAllComponents();
  UltimatePersianRTL::Initialize();
  Boot(std::make_shared<Preferences>());
}

Session::~Session() { End(); }

// The hand is new as well, so a player from HandOver does not outlast a restart. The seed goes up
// with each boot: a session that began with 1 restarts with 2.
void Session::Boot(std::shared_ptr<Preferences> preferences) {
  hand_ = std::make_shared<Hand>();
  const auto content = OpenContent();
  world_.emplace(Services{.clock = clock_,
                          .device = std::make_shared<SizedDevice>(setup_.screen),
                          .input = hand_,
                          .content = content,
                          .saves = saves_,
                          .preferences = std::move(preferences),
                          .scenes = std::make_shared<SceneFiles>(content),
                          .seed = setup_.seed++});
  LoadLayers(*world_);
}

// The world goes first, so that its objects still find the shared state while they are destroyed.
// That state is static and would otherwise leak into the next world of the same process.
void Session::End() {
  world_.reset();
  ProfileManager::shutdown();
  GameMode::Instance() = {};
  MenuManager::ForgetRun();
}

void Session::Start(std::string_view scene) {
  if (scene.empty()) {
    world_->LoadScene(0);
  } else {
    world_->LoadScene(scene);
  }
  Frame();  // the scene takes over at its end
  // A name that leads nowhere shows only after this frame, as a world without a scene.
  if (world_->sceneName().empty()) throw std::runtime_error(Text("there is no scene ", scene));
  if (scene.empty()) WaitForScene(SceneString::MENU);
}

// The values are copied first, because End destroys the world that holds them. The files need no
// copy, as the session itself owns them.
void Session::Restart(std::string_view scene) {
  auto saved = std::make_shared<Preferences>();
  for (const auto& [key, value] : world_->preferences.values()) saved->Set(key, value);
  End();
  Boot(std::move(saved));
  Start(scene);
}

void Session::Frame() {
  if (beforeFrame) beforeFrame();
  ++frames_;
  // The difference of two rounded totals keeps the clock from drifting: the steps are 16, 17 and
  // 17 ms, and 60 of them make exactly 1000.
  clock_->now += std::chrono::milliseconds(frames_ * 1000 / 60 - (frames_ - 1) * 1000 / 60);
  world_->Frame();
}

void Session::Wait(float seconds) {
  WaitUntil([] { return false; }, seconds);
}

// The time is that of the game, counted in frames. The condition is asked before each frame and
// once more after the last, so it may be met without a frame, and still gets one check when there
// is no time at all.
bool Session::WaitUntil(const std::function<bool()>& isOver, float seconds) {
  for (int frame = 0; frame * kFrameTime < seconds; ++frame) {
    if (isOver()) return true;
    Frame();
  }
  return isOver();
}

void Session::WaitForScene(std::string_view name) {
  if (!WaitUntil([&] { return world_->sceneName() == name; }))
    throw std::runtime_error(Text("\"", name, "\" did not follow \"", world_->sceneName(), "\""));
  Frame();  // its objects start
}

Vec2 Session::PixelsOf(const SceneObject& object) { return Fingers::PixelsOf(object); }

bool Session::IsInReach(const SceneObject& object) {
  return world_->Get<Fingers>().CanReach(object);
}

// The object's own name is compared first, which spares most objects the building of their path.
// If several fit, the first one found is taken.
Ref<SceneObject> Session::Find(std::string_view pathEnd) {
  for (const Ref<UiRect>& rect : world_->FindAll<UiRect>()) {
    SceneObject& object = rect->object();
    if (pathEnd.ends_with(object.name) && HasPathEnd(object, pathEnd) && IsInReach(object))
      return object;
  }
  return nullptr;
}

std::vector<Ref<SceneObject>> Session::Pressables() {
  std::vector<Ref<SceneObject>> all;
  for (const Ref<Pressable>& pressable : world_->FindAll<Pressable>())
    if (IsInReach(pressable->object())) all.push_back(pressable->object());
  return all;
}

// The search is repeated each frame, since the object may appear or be uncovered meanwhile. No
// frame passes between finding and clicking it.
void Session::Click(std::string_view pathEnd) {
  Ref<SceneObject> object;
  if (!WaitUntil([&] { return static_cast<bool>(object = Find(pathEnd)); }, kPatience))
    throw std::runtime_error(Text("no \"", pathEnd, "\" to click in ", world_->sceneName()));
  Click(*object);
}

void Session::Click(const SceneObject& object) {
  if (!IsInReach(object)) throw std::runtime_error(Text(object.Path(), " is out of reach"));
  Tap(PixelsOf(object));
}

void Session::Tap(Vec2 pixels) { Drag(pixels, pixels, 0); }

// Takes a frame for the touch, one for each step and one for the release. With 0 seconds no steps
// are left, which makes it a tap.
void Session::Drag(Vec2 fromPixels, Vec2 toPixels, float seconds) {
  const int steps = static_cast<int>(seconds / kFrameTime);
  Act([&](Input& input) { input.SetTouch(0, fromPixels, true); });
  for (int step = 1; step <= steps; ++step) {
    const Vec2 pixels = fromPixels + (toPixels - fromPixels) * (static_cast<float>(step) / steps);
    Act([&](Input& input) { input.SetTouch(0, pixels, true); });
  }
  Act([&](Input& input) { input.SetTouch(0, toPixels, false); });
}

// Down and up need a frame each; within a single one the release would undo the press before the
// game saw it.
void Session::Press(Key key) {
  Act([key](Input& input) { input.SetKey(key, true); });
  Act([key](Input& input) { input.SetKey(key, false); });
}

void Session::Type(std::string_view text) {
  Act([text](Input& input) { input.Type(text); });
}

// The frame is run before this returns, so an action may refer to the caller's local variables and
// to text that it does not own.
void Session::Act(std::function<void(Input&)> act) {
  hand_->act = std::move(act);
  Frame();
}

// The old player has to go first, or he would press his keys again in the very frame that lets
// them all go. Without that frame, keys he held would stay down for his successor.
void Session::HandOver(std::shared_ptr<InputSource> player) {
  hand_->player = nullptr;
  Act([](Input& input) {
    for (int key = 0; key < static_cast<int>(Key::Count); ++key) input.SetKey(Key{key}, false);
  });
  hand_->player = std::move(player);
}

void Session::Shoot(const std::filesystem::path& file) { game::Shoot(*world_, file); }

}  // namespace game
