#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/World.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Painter.h"

namespace engine {

class Screen;

// Finds out each frame what the cameras see, and draws it where there is a screen.
class Drawing : public System {
 public:
  static constexpr Place kPlace = Place::Drawing;
  explicit Drawing(World& world);
  void Step(float seconds) override;

  // From now on every frame is drawn there; nothing is drawn on an absent screen.
  void SetScreen(Screen* screen) { screen_ = screen; }
  // Draws the scene as it stands, once.
  void DrawOn(Screen& screen);

  const std::vector<Camera*>& cameras() const { return cameras_; }  // in drawing order
  const std::vector<std::string>& sortingLayers() const { return sortingLayers_; }
  // What has a higher place is drawn on top; among equals, what stands later in the scene.
  std::uint64_t PlaceOf(const Drawable& drawable) const;

 private:
  friend class Camera;
  struct Item {
    std::uint64_t place;  // sorting layer, then order, then place in the scene
    Drawable* drawable;
    Rect bounds;
    bool isInterface;
    bool IsIn(const Rect& view, const Camera& camera) const;
  };

  void Add(Camera& camera) { cameras_.push_back(&camera); }
  void Remove(Camera& camera) { std::erase(cameras_, &camera); }
  void Collect();
  void SendTextures();
  void Draw(Screen& screen);
  void UpdateVisibility();

  World& world_;
  Screen* screen_ = nullptr;
  int loadsSent_ = 0;  // `Resources::loads` when the screen last got all textures
  std::vector<std::string> sortingLayers_;
  std::vector<Camera*> cameras_;
  std::vector<Item> items_;
  std::vector<Ref<Drawable>> visible_;
  std::vector<Ref<Drawable>> visibleBefore_;
};

}  // namespace engine
