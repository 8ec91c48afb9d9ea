/*
 * Moves an object's copies along the way that its owner reports through the `NetworkView`. On the
 * owner's side `Write` packs frame, position and, if `turns`, rotation, and `Read` takes them in
 * the same order and queues them. `AfterUpdates` then moves `shown_`, a time counted in the
 * owner's frames, on by about one a frame and places the object between the two samples around it.
 * `turns` must be the same on both sides, since it decides how many numbers are read.
 */
#include "platform/rooms/NetworkFollower.h"

#include <cmath>

#include "engine/World.h"
#include "platform/rooms/Wire.h"

namespace platform {

using namespace engine;

namespace {

constexpr double kLag = 2.0 * NetworkView::kFramesPerStream;  // frames: one lost sample is bridged
constexpr double kCatchUp = 0.05;    // share of the gap to the wanted lag that a frame closes
constexpr double kLost = 60;         // frames off the wanted lag, at which it starts afresh
constexpr float kLeap = 5;           // units between two samples that are no way, but a new place
constexpr float kFarthest = 10'000;  // units
constexpr size_t kMostSamples = 32;

}  // namespace

void NetworkFollower::AtCreation() {
  view_ = object().Find<NetworkView>();
  view_->Observe({[this] { return Write(); }, [this](auto state) { Read(state); }});
}

Bytes NetworkFollower::Write() const {
  WireWriter out;
  out.Packed(world().frameNumber());
  out.Real(object().position().x);
  out.Real(object().position().y);
  if (turns) out.Real(object().rotation());
  return std::move(out.bytes);
}

void NetworkFollower::Read(std::span<const std::uint8_t> state) {
  WireReader in(state);
  // The braces read from left to right, so the fields come in the order in which `Write` put them.
  const Sample sample{static_cast<double>(in.Packed(UINT32_MAX)),
                      {in.Float(), in.Float()},
                      turns ? std::fmod(in.Float(), 360.0f) : 0};
  // Put as a negation so that NaN, which compares false with everything, is thrown out too.
  if (!(sample.position.Length() < kFarthest)) throw BadMessage("out of the world");
  // Another owner counts other frames.
  if (!samples_.empty() && sample.frame <= samples_.back().frame) Forget();
  // A first sample of frame 100 starts `shown_` at 92, eight frames behind.
  if (samples_.empty() || std::abs(sample.frame - kLag - shown_) > kLost) {
    Forget();
    shown_ = sample.frame - kLag;
  }
  if (samples_.size() == kMostSamples) samples_.pop_front();
  samples_.push_back(sample);
}

void NetworkFollower::CatchUp() {
  if (!samples_.empty()) object().SetPosition(samples_.back().position);
}

double NetworkFollower::FrameOfNews() const {
  return samples_.empty() ? 0 : samples_.back().frame + NetworkView::kFramesPerStream;
}

void NetworkFollower::AfterUpdates() {
  // The owner moves the object himself; samples left from before would pull it back.
  if (view_->IsMine()) Forget();
  if (samples_.empty()) return;
  const double newest = samples_.back().frame;
  // With `newest` 100 and `shown_` 90, the wanted frame is 92, so this goes to 90 + 1 + 2 * 0.05 =
  // 91.1. It never passes the newest sample, so without news the copy stops there.
  shown_ = std::min(shown_ + 1 + (newest - kLag - shown_) * kCatchUp, newest);
  while (samples_.size() > 1 && samples_[1].frame <= shown_) samples_.pop_front();

  const Sample& from = samples_[0];
  // After a leap the copy stays at the old place until the next sample's frame is reached, then
  // stands at the new one.
  const bool glides = samples_.size() > 1 && shown_ > from.frame &&
                      (samples_[1].position - from.position).Length() < kLeap;
  const Sample& to = glides ? samples_[1] : from;
  // Between samples of frames 96 and 100, a `shown_` of 97 gives 0.25.
  const auto share =
      static_cast<float>(glides ? (shown_ - from.frame) / (to.frame - from.frame) : 0);
  object().SetPosition(from.position + (to.position - from.position) * share);
  // Takes the shorter way round: from 350 to 10 degrees is +20, not -340.
  if (turns)
    object().SetRotation(from.rotation +
                         std::remainder(to.rotation - from.rotation, 360.0f) * share);
}

}  // namespace platform
