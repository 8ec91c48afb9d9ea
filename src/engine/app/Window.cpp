/*
 * Owns the SDL window and turns SDL's events into changes for `Input`. `ReadEvents` empties SDL's
 * queue and gathers keys, fingers, typed text and wheel turns in members. `Poll` hands them on:
 * text and wheel at once, the other changes up to the first that must wait. A finger's number is
 * its slot in `fingers_`, and the mouse takes the same path in slot 0. Losing the focus lifts all
 * fingers.
 */
#include "engine/app/Window.h"

#include <SDL.h>

#include <algorithm>
#include <csignal>
#include <stdexcept>

#include "engine/Text.h"
#include "engine/draw/GameArea.h"

namespace engine {
namespace {

constexpr int kUsualWidth = 1280;
constexpr int kUsualHeight = 720;
constexpr std::int64_t kMouse = -1;
constexpr std::int64_t kFree = -2;  // a number that the next finger takes

// By their places on the keyboard: with Persian letters, W A S D stay where they are.
Key KeyOf(SDL_Scancode code) {
  // Counts on letters and F keys standing in a row in both lists: D is three after A for SDL, so
  // it becomes the key three after `Key::A`.
  if (code >= SDL_SCANCODE_A && code <= SDL_SCANCODE_Z)
    return static_cast<Key>(static_cast<int>(Key::A) + code - SDL_SCANCODE_A);
  if (code >= SDL_SCANCODE_F1 && code <= SDL_SCANCODE_F12)
    return static_cast<Key>(static_cast<int>(Key::F1) + code - SDL_SCANCODE_F1);
  switch (code) {
    case SDL_SCANCODE_ESCAPE:
    case SDL_SCANCODE_AC_BACK:
      return Key::Back;
    case SDL_SCANCODE_SPACE:
      return Key::Space;
    case SDL_SCANCODE_RETURN:
    case SDL_SCANCODE_KP_ENTER:
      return Key::Enter;
    case SDL_SCANCODE_LEFT:
      return Key::Left;
    case SDL_SCANCODE_RIGHT:
      return Key::Right;
    case SDL_SCANCODE_UP:
      return Key::Up;
    case SDL_SCANCODE_DOWN:
      return Key::Down;
    default:
      // Here `Key::Count` means no key. `ReadKey` does not pass it on as a change.
      return Key::Count;
  }
}

// From the place in the whole window to the one in the game; both from 0 to 1.
Vec2 PlaceInGame(SDL_Window& window, Vec2 place) {
  const Vec2 all = PixelsOf(window);
  const Rect game = GameArea(window);
  // The game may fill just a part of the window, so results can lie outside 0 to 1. If it spans x
  // from 160 to 1120 in a window of 1280, 0.5 gives (640 - 160) / 960 = 0.5, but 0 gives about
  // -0.17.
  const Vec2 pixels = Scaled(place, all) - game.min;
  return {pixels.x / game.Size().x, pixels.y / game.Size().y};
}

}  // namespace

Window::Window(const std::string& title) {
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");            // or each finger would count twice
  SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");      // what brings it forward counts, too
  SDL_SetHint(SDL_HINT_VIDEODRIVER, "x11,wayland,KMSDRM");  // those that someone can see
  if (SDL_Init(SDL_INIT_VIDEO) == 0)
    window_ =
        SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, kUsualWidth,
                         kUsualHeight, SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  // `window_` is still null if either SDL or the window could not be started, so one check serves
  // both.
  if (!window_)
    throw std::runtime_error(
        Text("there is no display (", SDL_GetError(), "); --headless plays without one"));
  // A terminal that closes ends the game in order, as SDL lets signal 15 do.
  const auto usual = std::signal(SIGHUP, [](int) { std::raise(SIGTERM); });
  // If hangups were ignored already, as `nohup` arranges, they stay ignored.
  if (usual == SIG_IGN) std::signal(SIGHUP, SIG_IGN);
}

Window::~Window() {
  // The window goes first, as `SDL_Quit` shuts down the video system that it belongs to.
  SDL_DestroyWindow(window_);
  SDL_Quit();
}

Vec2 Window::Size() const { return GameArea(*window_).Size(); }

void Window::SwitchFullscreen() {
  const bool isFull = SDL_GetWindowFlags(window_) & SDL_WINDOW_FULLSCREEN_DESKTOP;
  SDL_SetWindowFullscreen(window_, isFull ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
}

void Window::ReadEvents() {
  SDL_Event event;
  while (SDL_PollEvent(&event)) Read(event);
}

void Window::WaitForEvents(double seconds) {
  // Given null, SDL leaves the event in its queue for the next `ReadEvents`. Parts of a
  // millisecond are cut off, so 0.0169 waits 16 ms.
  SDL_WaitEventTimeout(nullptr, static_cast<int>(seconds * 1000));
}

void Window::Read(const SDL_Event& event) {
  const auto mousePlace = [this](int x, int y) {
    int width = 1;
    int height = 1;
    // The mouse is told in window units, which need not be pixels on a dense display. Dividing by
    // the size in the same units gives the part of the window that `PlaceInGame` wants, and that
    // SDL gives for fingers anyway.
    SDL_GetWindowSize(window_, &width, &height);
    return PlaceInGame(*window_, {static_cast<float>(x) / width, static_cast<float>(y) / height});
  };
  switch (event.type) {
    case SDL_QUIT:
      isClosed_ = true;
      break;
    case SDL_WINDOWEVENT:
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) Leave();
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) isLeft_ = false;
      break;
    case SDL_KEYDOWN:
    case SDL_KEYUP:
      ReadKey(event.key);
      break;
    case SDL_TEXTINPUT:
      typed_ += event.text.text;
      break;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      if (event.button.button == SDL_BUTTON_LEFT)
        NoteFinger(kMouse, mousePlace(event.button.x, event.button.y),
                   event.type == SDL_MOUSEBUTTONDOWN);
      break;
    case SDL_MOUSEMOTION:
      // Moves count only while the left button is held, so a mouse that merely hovers touches
      // nothing.
      if (event.motion.state & SDL_BUTTON_LMASK)
        NoteFinger(kMouse, mousePlace(event.motion.x, event.motion.y), true);
      break;
    case SDL_MOUSEWHEEL: {
      const Vec2 place = mousePlace(event.wheel.mouseX, event.wheel.mouseY);
      // Turns y around, as SDL counts from the top and the game from the bottom: a quarter of the
      // way down a game 720 high is at 540.
      wheel_.position = Scaled({place.x, 1 - place.y}, Size());
      // Added up, as several turns may come before the next `Poll`.
      wheel_.notches += event.wheel.preciseY - event.wheel.preciseX;
      break;
    }
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP:
      NoteFinger(event.tfinger.fingerId, PlaceInGame(*window_, {event.tfinger.x, event.tfinger.y}),
                 event.type != SDL_FINGERUP);
      break;
  }
}

// Nobody tells when fingers go up over another window.
void Window::Leave() {
  isLeft_ = true;
  for (size_t i = 0; i < fingers_.size(); ++i) {
    changes_.push_back({.finger = static_cast<int>(i), .isDown = false});
    // Slots are freed, not removed, so that the index of each stays the number that the game
    // knows. Slot 0 remains the mouse's.
    if (fingers_[i] != kMouse) fingers_[i] = kFree;
  }
}

void Window::ReadKey(const SDL_KeyboardEvent& event) {
  const Key key = KeyOf(event.keysym.scancode);
  const bool isDown = event.type == SDL_KEYDOWN;
  const bool isAltEnter = key == Key::Enter && (event.keysym.mod & KMOD_ALT);
  if (isDown && (key == Key::F11 || isAltEnter)) {
    // A held key sends repeats, which would switch back and forth. They are swallowed with the
    // press.
    if (!event.repeat) SwitchFullscreen();
    return;
  }
  if (isDown && event.keysym.sym == SDLK_BACKSPACE) typed_ += '\b';
  if (isDown && key == Key::Enter) typed_ += '\n';
  // Repeats add to the typed text above, but are no new press for the game.
  if (key != Key::Count && !event.repeat) changes_.push_back({.key = key, .isDown = isDown});
}

void Window::NoteFinger(std::int64_t device, Vec2 place, bool isDown) {
  if (fingers_.empty()) fingers_.push_back(kMouse);  // finger 0, also while it is up
  // Looks for the device's own slot, then a free one, then adds one. If devices 7 and 9 go down
  // they become fingers 1 and 2. When 7 goes up, slot 1 is free for the next finger, while 9 stays
  // finger 2.
  auto finger = std::find(fingers_.begin(), fingers_.end(), device);
  if (finger == fingers_.end()) finger = std::find(fingers_.begin(), fingers_.end(), kFree);
  if (finger == fingers_.end()) finger = fingers_.insert(finger, device);
  *finger = isDown || device == kMouse ? device : kFree;
  changes_.push_back({.finger = static_cast<int>(finger - fingers_.begin()),
                      .position = Scaled({place.x, 1 - place.y}, Size()),
                      .isDown = isDown});
}

// A key that goes down and up between two frames must be seen down in one of them, so what follows
// its first change waits for the next frame.
void Window::Poll(Input& input) {
  input.Type(typed_);
  typed_.clear();
  input.TurnWheel(wheel_.position, wheel_.notches);
  wheel_ = {};
  auto next = changes_.begin();
  for (; next != changes_.end(); ++next) {
    // With A down, A up, B down waiting, A down is applied. A up differs from it, so the loop
    // stops there, and B down waits as well, which keeps the order.
    const bool turnsAgain = std::any_of(changes_.begin(), next, [&](const InputChange& earlier) {
      return earlier.IsOfSameControl(*next) && earlier.isDown != next->isDown;
    });
    if (turnsAgain) break;
    next->ApplyTo(input);
  }
  // Removes just what was applied. The rest leads the list at the next `Poll`, before newer
  // changes.
  changes_.erase(changes_.begin(), next);
}

}  // namespace engine
