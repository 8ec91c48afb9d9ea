/*
 * Runs a world either in a window in real time, or headless with a clock that it steps itself.
 * Both ways build the services, start a scene and call `World::Frame` until the world quits or,
 * headless, the wanted number of frames is done. Failures travel as exceptions up to `RunProgram`,
 * which turns them into what the process returns: 2 for `std::invalid_argument`, 1 for other
 * exceptions, and 0 for a good end or for help.
 */
#include "engine/app/Program.h"

#include <SDL_filesystem.h>
#include <SDL_messagebox.h>
#include <sys/resource.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdio>
#include <random>
#include <stdexcept>

#include "engine/LoggedErrors.h"
#include "engine/app/FramePacer.h"
#include "engine/app/InputScript.h"
#include "engine/app/Sharpness.h"
#include "engine/app/Window.h"
#include "engine/app/WindowDevice.h"
#include "engine/data/Json.h"
#include "engine/data/SceneFiles.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Screen.h"
#include "engine/physics/LayerSettings.h"
#include "engine/sound/Sounds.h"

namespace engine {
namespace {

using RealClock = std::chrono::steady_clock;

// Sets `last` to now, so that calls in a row measure spans that join without a gap.
double SecondsSince(RealClock::time_point& last) {
  const RealClock::time_point before = std::exchange(last, RealClock::now());
  return std::chrono::duration<double>(last - before).count();
}

std::filesystem::path UsualSaves(const std::string& title) {
  // SDL allocates this text, so `SDL_free` has to release it. The returned path is a copy.
  const std::unique_ptr<char, decltype(&SDL_free)> folder(SDL_GetPrefPath(nullptr, title.c_str()),
                                                          &SDL_free);
  if (!folder) throw std::runtime_error("there is no folder for the saves; name one with --save");
  return folder.get();
}

// With an empty `saves`, both `saves` and `preferences` of the services stay as `Services` has
// them by default.
Services MakeServices(const std::filesystem::path& saves, std::uint64_t seed) {
  Services services{.content = OpenContent(), .seed = seed};
  services.scenes = std::make_shared<SceneFiles>(services.content);
  if (!saves.empty()) {
    services.saves = std::make_shared<DiskFiles>(saves);
    services.preferences = std::make_shared<Preferences>(saves / "preferences.db");
  }
  return services;
}

std::shared_ptr<InputSource> ReadScript(const std::filesystem::path& file) {
  const auto text = DiskFiles(file.parent_path()).Read(file.filename());
  if (!text) throw std::runtime_error(Text("cannot read ", file.string()));
  return std::make_shared<InputScript>(*text);
}

void StartScene(World& world, const std::string& scene) {
  LoadLayers(world);
  if (scene.empty()) {
    world.LoadScene(0);
  } else {
    world.LoadScene(scene);
  }
  world.Frame();  // the scene takes over at its end
  if (world.sceneName().empty()) throw std::runtime_error("there is no scene to play");
}

// As on a phone, the game does not run behind other windows.
void StandStill(Window& window, Screen& screen, World& world) {
  world.PauseApplication(true);
  world.Frame();
  while (window.isLeft() && !window.isClosed()) {
    world.Get<Drawing>().DrawOn(screen);
    screen.Show();
    // Wakes after a second at the latest, so the still picture is drawn anew even if nothing
    // happens.
    window.WaitForEvents(1);
    window.ReadEvents();
  }
  world.PauseApplication(false);
}

void PlayInWindow(const std::string& title, const Options& options) {
  const auto window = std::make_shared<Window>(title);
  Screen screen(window->handle());
  Services services = MakeServices(options.saves.empty() ? UsualSaves(title) : options.saves,
                                   options.seed.value_or(std::random_device()()));
  services.clock = std::make_shared<DeviceClock>();
  // `saves` can be dereferenced here, because `UsualSaves` gives a folder or throws. Headless play
  // has no such promise.
  services.device = std::make_shared<WindowDevice>(window, *services.saves);
  services.input = window;
  World world(std::move(services));
  Drawing& drawing = world.Get<Drawing>();
  world.Get<Sounds>().OpenDevice();
  StartScene(world, options.scene);

  FramePacer pacer;
  Sharpness sharpness;
  double sincePicture = 0;  // s
  RealClock::time_point last = RealClock::now();
  while (!world.hasQuit()) {
    window->ReadEvents();
    if (window->isClosed()) {
      world.Quit();
    } else if (window->isLeft() && !goesOnUnfocused()) {
      StandStill(*window, screen, world);
      // The time spent paused must not reach the pacer, or it would count as time to catch up on.
      last = RealClock::now();
    }
    const double passed = SecondsSince(last);
    // Turns of the loop without a due frame add up here, so `Sharpness` gets the time from picture
    // to picture, not from turn to turn.
    sincePicture += passed;
    const int due = pacer.FramesDue(passed);
    if (due > 0) screen.detail = sharpness.After(std::exchange(sincePicture, 0));
    for (int frame = 1; frame <= due; ++frame) {
      // If several frames are due, just the last one gets the screen. With three due, the first
      // two run with null, so the world catches up at the price of one picture.
      drawing.SetScreen(frame == due ? &screen : nullptr);
      world.Frame();
    }
    if (due > 0) {
      screen.Show();
    } else {
      // With nothing due, this sleeps until the next frame, but an event ends the sleep early. The
      // loop then asks the pacer again.
      window->WaitForEvents(pacer.SecondsToNextFrame());
    }
  }
  if (!world.abortReason().empty()) throw std::runtime_error(world.abortReason());
}

// Who started the game with a click sees no other output.
void PlayOrTellWhyNot(const std::string& title, const Options& options) try {
  PlayInWindow(title, options);
} catch (const std::exception& failure) {
  SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), failure.what(), nullptr);
  // Thrown on after the message box, so that `RunProgram` still prints it and returns 1 or 2.
  throw;
}

double PeakMegabytes() {
  rusage usage{};
  getrusage(RUSAGE_SELF, &usage);
  // Linux counts `ru_maxrss` in kilobytes. Dividing by 102.4 gives tenths of a megabyte, which are
  // rounded and divided by 10: 204800 becomes 2000, then 200.
  return std::round(static_cast<double>(usage.ru_maxrss) / 102.4) / 10;
}

void PrintReport(const World& world, std::vector<double> frameTimes) {
  std::sort(frameTimes.begin(), frameTimes.end());
  const auto milliseconds = [&](size_t percent) {
    if (frameTimes.empty()) return 0.0;
    // Takes a measured time, without blending two, and rounds the index down. Of 600 sorted times,
    // the median is at 599 * 50 / 100 = 299 and the 99th percentile at 593.
    const double seconds = frameTimes[(frameTimes.size() - 1) * percent / 100];
    // Rounds to whole microseconds and tells them as milliseconds: 0.0166667 s becomes 16.667.
    return std::round(seconds * 1e6) / 1000;
  };
  const Json report{{"scene", world.sceneName()},
                    {"frames", frameTimes.size()},
                    {"errors", loggedErrors},
                    {"frame_ms", {{"median", milliseconds(50)}, {"p99", milliseconds(99)}}},
                    {"memory_mb", PeakMegabytes()}};
  std::printf("%s\n", report.dump().c_str());
}

void PlayHeadless(const Options& options) {
  const auto clock = std::make_shared<SteppedClock>();
  // Without `--seed` the seed is 1 here, not a random one as in the window, so that runs can be
  // compared.
  Services services = MakeServices(options.saves, options.seed.value_or(1));
  services.clock = clock;
  World world(std::move(services));
  StartScene(world, options.scene);
  // The script comes in after the scene has started, so the frame that `StartScene` runs cannot
  // use up any of it.
  if (!options.input.empty()) world.services.input = ReadScript(options.input);

  const UtcTime start = clock->now;
  const long frames = std::lround(options.seconds / kFrameTime);
  std::vector<double> times;
  RealClock::time_point last = RealClock::now();
  while (static_cast<long>(times.size()) < frames && !world.hasQuit()) {
    // Reckoned from the start each time, so what is lost by rounding down to milliseconds does not
    // pile up: frames 1, 2 and 3 stand at 16, 33 and 50 ms.
    clock->now = start + std::chrono::milliseconds(times.size() * 1000 / 60);
    world.Frame();
    times.push_back(SecondsSince(last));
  }
  if (!world.abortReason().empty()) throw std::runtime_error(world.abortReason());
  if (!options.shot.empty()) {
    Screen screen(1280, 720);
    world.Get<Drawing>().DrawOn(screen);
    if (!screen.SaveShot(options.shot))
      throw std::runtime_error(Text("cannot write ", options.shot.string()));
  }
  // Printed before the errors are judged, so a run that fails because of them still gives its
  // report.
  PrintReport(world, std::move(times));
  if (loggedErrors > 0) throw std::runtime_error("there were errors in play");
}

}  // namespace

int RunProgram(const std::string& title, int argumentCount, const char* const* arguments,
               std::span<const Option> more) {
  try {
    // Leaves out the first argument, the program's own name. `argumentCount` must therefore be at
    // least 1.
    const Options options = Options::Parse({arguments + 1, arguments + argumentCount}, more);
    if (options.wantsHelp) {
      std::fputs(Options::Usage(more).c_str(), stdout);
      return 0;
    }
    if (options.isHeadless) {
      PlayHeadless(options);
    } else {
      PlayOrTellWhyNot(title, options);
    }
    return 0;
  } catch (const std::invalid_argument& mistake) {
    std::fprintf(stderr, "%s\n%s", mistake.what(), Options::Usage(more).c_str());
    return 2;
  } catch (const std::exception& failure) {
    std::fprintf(stderr, "%s\n", failure.what());
    return 1;
  }
}

}  // namespace engine
