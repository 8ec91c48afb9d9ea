#pragma once

#include <deque>

#include "engine/SceneObject.h"
#include "platform/rooms/NetworkView.h"

namespace platform {

// Lets the copies of an object go the way of the owner's. They stay a little behind, so that there
// is always a known place ahead to glide to.
class NetworkFollower : public engine::Component {
 public:
  static constexpr int kOrder = engine::order::kCameraRig - 1;

  bool turns = false;  // the rotation is followed too

  void Forget() { samples_.clear(); }  // the way so far, as when the object is used again
  void CatchUp();                      // goes to the newest place that is known

  // Frames of the owner: what he does now is in its place here once the frame is shown.
  double FrameOfNews() const;
  bool HasShown(double frame) const { return samples_.empty() || shown_ >= frame; }

  bool IsUnderWay() const { return !samples_.empty() && shown_ > samples_.front().frame; }

  void AtCreation() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(NetworkFollower, (), (turns), (), ())

 private:
  struct Sample {
    double frame = 0;  // of the owner
    engine::Vec2 position;
    float rotation = 0;
  };

  Bytes Write() const;
  void Read(std::span<const std::uint8_t> state);

  engine::Ref<NetworkView> view_;
  std::deque<Sample> samples_;
  double shown_ = 0;  // the owner's frame that is shown here
};

}  // namespace platform
