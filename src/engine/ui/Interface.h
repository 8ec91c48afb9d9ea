#pragma once

#include <vector>

#include "engine/World.h"

namespace engine {

class Canvas;

// Arranges the canvases once a frame, when the cameras stand where they will draw from.
class Interface : public System {
 public:
  static constexpr Place kPlace = Place::Interface;
  explicit Interface(World&) {}
  void Step(float seconds) override;

 private:
  friend class Canvas;
  void Add(Canvas& canvas) { canvases_.push_back(&canvas); }
  void Remove(Canvas& canvas) { std::erase(canvases_, &canvas); }

  std::vector<Canvas*> canvases_;
};

}  // namespace engine
