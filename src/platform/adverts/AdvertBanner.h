#pragma once

#include <string>

#include "engine/Event.h"
#include "engine/SceneObject.h"

namespace platform {

// A strip at an edge of the screen. It is seen while it is both shown and loaded.
class AdvertBanner : public engine::Component {
 public:
  enum class Edge { Bottom, Top };

  std::string placement;
  Edge edge = Edge::Bottom;
  bool isInStock = false;
  engine::Event<> loaded;
  engine::Event<const std::string&> failed;  // with the reason

  void Load();
  void Show() { SetShown(true); }
  void Hide() { SetShown(false); }
  bool IsVisible() const { return strip_ && isShown_; }

 private:
  void SetShown(bool isShown);
  void FinishLoading();

  engine::Ref<engine::SceneObject> strip_;
  bool isShown_ = false;
};

}  // namespace platform
