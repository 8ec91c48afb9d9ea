#pragma once

#include <vector>

#include "engine/World.h"

namespace engine {

class Canvas;
class Label;

// Arranges the canvases once a frame, when the cameras stand where they will draw from.
class Interface : public System {
 public:
  static constexpr Place kPlace = Place::Interface;
  explicit Interface(World&) {}
  void Step(float seconds) override;

  // An active label has another text than in the last frame, and nothing of it was shown yet. The
  // handler may rewrite the text and choose the font.
  Event<Label&> labelChanged;

 private:
  friend class Canvas;
  friend class Label;
  void Add(Canvas& canvas) { canvases_.push_back(&canvas); }
  void Remove(Canvas& canvas) { std::erase(canvases_, &canvas); }
  void Add(Label& label) { labels_.push_back(&label); }
  void Remove(Label& label) { std::erase(labels_, &label); }

  std::vector<Canvas*> canvases_;
  std::vector<Label*> labels_;
};

}  // namespace engine
