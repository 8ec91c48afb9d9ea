/*
 * Works out where bones stand and how slots look from one flat array of values. Begin, the Apply
 * calls and then Finish make one moment: keyed values go back to rest, clips write theirs, and
 * Finish adds the glides and builds the bones from parent to child. Aims and reaches change only a
 * copy of the turns, so their results do not flow back into the values.
 */
#include "engine/skeleton/SkeletonPose.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

constexpr Affine kRoot;

}  // namespace

SkeletonPose::SkeletonPose(Asset<SkeletonData> data)
    : data_(std::move(data)),
      values_(data_->rest),
      isKeyed_(values_.size()),
      glides_(values_.size()),
      turns_(data_->bones.size()),
      bones_(data_->bones.size()) {
  for (const SkeletonData::Slot& slot : data_->slots) {
    order_.push_back(static_cast<int>(order_.size()));
    chosen_.push_back(slot.shows);
  }
  attachments_ = chosen_;
}

// Only what a clip or glide wrote goes back to rest, so a value set by code lasts until something
// keys it.
void SkeletonPose::Begin() {
  for (size_t i = 0; i < values_.size(); ++i)
    if (isKeyed_[i]) values_[i] = data_->rest[i];
  std::fill(isKeyed_.begin(), isKeyed_.end(), false);
  attachments_ = chosen_;
}

void SkeletonPose::Apply(const Clip& clip, float time) {
  for (const Clip::Change& change : clip.changes) {
    float& value = values_[change.value];
    // A plain clip replaces what lower tracks gave, an adding one builds on it: with rest 10, a
    // present value of 12 and a curve at 5, they give 15 and 17.
    value = (clip.adds ? value : data_->rest[change.value]) + change.curve.At(time);
    isKeyed_[change.value] = true;
  }
  for (const Clip::Attachments& change : clip.attachments)
    for (const Clip::Attachments::Key& key : change.keys)
      if (key.time <= time) attachments_[change.slot] = key.attachment;
}

void SkeletonPose::Finish(double now, std::optional<Vec2> aimAt) {
  if (now < glidesEnd_) AdvanceGlides(now);
  const int count = static_cast<int>(bones_.size());
  for (int i = 0; i < count; ++i) turns_[i] = values_[i * SkeletonData::kBoneValues];
  // Both lists are walked once beside the bones, so aims must be sorted by bone and reaches by
  // upper bone; an entry out of order would hold up those behind it. Parents must come before
  // their children as well.
  auto aim = data_->aims.begin();
  auto reach = data_->reaches.begin();
  for (int i = 0; i < count; ++i) {
    const Affine& parent = ParentOf(i);
    for (; aim != data_->aims.end() && aim->bone == i; ++aim)
      Turn(*aim, parent, aimAt.value_or(bones_[aim->to].origin));
    for (; reach != data_->reaches.end() && reach->upper == i; ++reach) Bend(*reach, parent);
    const float* value = &values_[i * SkeletonData::kBoneValues];
    bones_[i] = parent * Affine::Of(PositionOf(i), turns_[i],
                                    {value[SkeletonData::kScaleX], value[SkeletonData::kScaleY]});
  }
}

// To be called while the values still hold the old pose. They include any glide under way, so a
// new one starts without a jump.
void SkeletonPose::GlideFrom(const Clip* before, const Clip* after, double now, float seconds) {
  for (const Clip* clip : {before, after}) {
    if (!clip || clip->adds) continue;
    for (const Clip::Change& change : clip->changes)
      glides_[change.value] = {now, seconds, values_[change.value], true};
  }
  glidesEnd_ = std::max(glidesEnd_, now + seconds);
}

void SkeletonPose::AdvanceGlides(double now) {
  for (size_t i = 0; i < glides_.size(); ++i) {
    Glide& glide = glides_[i];
    const float done = static_cast<float>(now - glide.start);
    if (done >= glide.seconds) continue;
    const bool isTurn = i < bones_.size() * SkeletonData::kBoneValues &&
                        i % SkeletonData::kBoneValues == SkeletonData::kTurn;
    // By now the clips have written the new pose, so the old value can become a distance from it.
    if (std::exchange(glide.isNew, false))
      glide.from = isTurn ? DeltaAngle(values_[i], glide.from) : glide.from - values_[i];
    // Eases from 1 to 0: of a distance of 40, half the time leaves 20 and three quarters of it
    // leave 6.25.
    const float left = 1 - done / glide.seconds;
    values_[i] += glide.from * left * left * (3 - 2 * left);
    // Lets Begin reset the value; otherwise these additions would pile up where no clip keys it
    // any more.
    isKeyed_[i] = true;
  }
}

void SkeletonPose::Turn(const SkeletonData::Aim& aim, const Affine& parent, Vec2 target) {
  constexpr float kTooNear = 0.05f;  // world units: there the direction would jump about
  const Vec2 way = parent.Inverse().Point(target) - PositionOf(aim.bone);
  const float weight = values_[aim.weight] * aim.share;
  if (weight <= 0 || way.Length() < kTooNear) return;
  float& turn = turns_[aim.bone];
  float wanted = DeltaAngle(turn, AngleOf(way));
  // The sine makes 57 degrees of 90 and 0 of 180, so a target straight behind does not turn the
  // bone.
  if (aim.share < 1) wanted = std::sin(wanted * kDegrees) / kDegrees;  // no neck turns round
  turn += wanted * weight;
}

// The two bones and the way to the target make a triangle with known sides.
void SkeletonPose::Bend(const SkeletonData::Reach& reach, const Affine& parent) {
  const float weight = values_[reach.weight];
  if (weight <= 0) return;
  const Affine& target = bones_[reach.to];
  const Affine toParent = parent.Inverse();
  const Vec2 upper = PositionOf(reach.lower);  // the bones themselves, from joint to joint
  const Vec2 lower = PositionOf(reach.end);
  const float a = upper.Length();
  const float b = lower.Length();
  const Vec2 start = PositionOf(reach.upper);
  const Vec2 way = toParent.Point(target.origin) - start;
  // Keeps the triangle possible: with bones of 3 and 2, a distance of 9 becomes just under 5, and
  // 0.5 just over 1. Neither bone may be shorter than 1e-4, or the bounds would cross.
  const float length = std::clamp(way.Length(), std::abs(a - b) + 1e-4f, a + b - 1e-4f);

  // The law of cosines gives the angle at the upper joint: bones of 3 and 4 and a way of 5 make
  // acos(0.6), 53 degrees.
  const float opening =
      std::acos(std::clamp((a * a + length * length - b * b) / (2 * a * length), -1.0f, 1.0f));
  const float upperAngle = AngleOf(way) + reach.side * opening / kDegrees;
  const Vec2 joint = DirectionOf(upperAngle) * a;
  const float lowerAngle = AngleOf(way.Normalized() * length - joint);

  // A turn counts from the parent's direction and from where the next joint lies at turn 0, so
  // both are taken off.
  const float upperTurn = upperAngle - AngleOf(upper);
  const float lowerTurn = lowerAngle - AngleOf(lower) - upperTurn;
  const float endTurn = AngleOf(toParent.Direction(target.right)) - upperTurn - lowerTurn;
  const auto blend = [weight](float& turn, float solved) {
    turn += DeltaAngle(turn, solved) * weight;
  };
  blend(turns_[reach.upper], upperTurn);
  blend(turns_[reach.lower], lowerTurn);
  blend(turns_[reach.end], endTurn);
}

const Affine& SkeletonPose::ParentOf(int bone) const {
  const int parent = data_->bones[bone].parent;
  return parent == SkeletonData::kNone ? kRoot : bones_[parent];
}

Vec2 SkeletonPose::PositionOf(int bone) const {
  const float* value = &values_[bone * SkeletonData::kBoneValues];
  return {value[SkeletonData::kX], value[SkeletonData::kY]};
}

const float* SkeletonPose::SlotValues(int slot) const {
  return &values_[data_->SlotValues() + slot * SkeletonData::kSlotValues];
}

Color SkeletonPose::SlotColor(int slot) const {
  const float* value = SlotValues(slot);
  return {value[SkeletonData::kRed], value[SkeletonData::kGreen], value[SkeletonData::kBlue],
          value[SkeletonData::kAlpha]};
}

// An insertion sort that starts from the last order, so little moves while depths hardly change.
// Slot 2 with depth 1.5 stands at 3.5, between slots 3 and 4; equal places go by slot number.
const std::vector<int>& SkeletonPose::DrawOrder() {
  const auto place = [this](int slot) {
    return std::pair(slot + SlotValues(slot)[SkeletonData::kDepth], slot);
  };
  const auto isBehind = [&](int a, int b) { return place(a) < place(b); };
  for (auto next = order_.begin(); next != order_.end(); ++next)
    std::rotate(std::upper_bound(order_.begin(), next, *next, isBehind), next, next + 1);
  return order_;
}

}  // namespace engine
