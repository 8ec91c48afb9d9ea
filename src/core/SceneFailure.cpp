/*
 * Ends a scene that cannot go on. Report either aborts the program or adds one component, whose
 * AtStart covers the scene with the reason and loads the menu after 2.5 seconds.
 */
#include "core/SceneFailure.h"

#include "core/data/SceneString.h"
#include "engine/World.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

constexpr float kTimeToRead = 2.5f;  // s
constexpr Color kBackdrop{0.118f, 0.133f, 0.2f, 1};
constexpr int kOverEverything = 1000;

// Sending these scenes to the menu could fail in the same way again, so Report aborts for them.
bool LeadsToMenu(const World& world) {
  const std::string& scene = world.sceneName();
  return scene == SceneString::MENU || scene.ends_with("SplashScreen");
}

}  // namespace

void SceneFailure::Report(World& world, const std::string& reason) {
  if (LeadsToMenu(world)) return world.Abort(reason);
  if (Instance()) return;
  Log::Error(reason);
  // The reason is filled in after Add, so AtStart, which shows it, must not run before that.
  world.Create("Failure").Add<SceneFailure>().reason_ = reason;
}

void SceneFailure::ReportFile(World& world, const std::string& file) {
  Report(world, Text(file, " is damaged"));
}

void SceneFailure::AtStart() {
  object().RunWhileHeld(true);
  After(kTimeToRead, [this] { world().LoadScene(SceneString::MENU); });
  // The scene may have failed before it had a camera.
  if (!Camera::Main()) world().Create("Camera").Add<Camera>();
  Canvas& canvas = object().Add<Canvas>();
  canvas.sortingLayer = "GUI_P";
  canvas.sortingOrder = kOverEverything;
  SceneObject& cover = world().Create("Cover", object());
  UiRect::Of(cover).size = {4 * Canvas::kHeight, Canvas::kHeight};
  cover.Add<Image>().color = kBackdrop;
  world().Create("Message", object()).Add<Label>().text =
      Text(GetText(Localization0::Error), '\n', reason_);
}

}  // namespace game
