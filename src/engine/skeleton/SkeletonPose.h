#pragma once

#include <optional>
#include <vector>

#include "engine/Math.h"
#include "engine/Resources.h"
#include "engine/skeleton/SkeletonData.h"

namespace engine {

// Where all bones and pictures of one skeleton are at one moment. It starts from the rest pose;
// what no clip keys keeps the value that code gave it.
class SkeletonPose {
 public:
  explicit SkeletonPose(Asset<SkeletonData> data);
  const SkeletonData& data() const { return *data_; }

  // A new moment: first this, then the clips from the lowest track up, then `Finish`.
  void Begin();
  void Apply(const Clip& clip, float time);
  // `now` counts seconds; `aimAt` takes the place of the bone that the aims turn toward.
  void Finish(double now, std::optional<Vec2> aimAt);

  // What these clips key glides from where it is now to where they leave it.
  void GlideFrom(const Clip* before, const Clip* after, double now, float seconds);

  const Affine& Bone(int bone) const { return bones_[bone]; }  // in the skeleton's space
  float Value(int place) const { return values_[place]; }
  void SetValue(int place, float value) { values_[place] = value; }
  int Attachment(int slot) const { return attachments_[slot]; }
  void SetAttachment(int slot, int attachment) { chosen_[slot] = attachment; }
  Color SlotColor(int slot) const;
  // Slots from the back to the front.
  const std::vector<int>& DrawOrder();

 private:
  struct Glide {
    double start = 0;
    float seconds = 0;
    float from = 0;  // the distance to the new pose; the old value until that is known
    bool isNew = false;
  };

  void AdvanceGlides(double now);
  void Turn(const SkeletonData::Aim& aim, const Affine& parent, Vec2 target);
  void Bend(const SkeletonData::Reach& reach, const Affine& parent);
  const Affine& ParentOf(int bone) const;
  const float* SlotValues(int slot) const;
  Vec2 PositionOf(int bone) const;

  Asset<SkeletonData> data_;
  std::vector<float> values_;
  std::vector<char> isKeyed_;
  std::vector<Glide> glides_;
  double glidesEnd_ = 0;
  std::vector<float> turns_;  // of the bones, after aims and reaches
  std::vector<Affine> bones_;
  std::vector<int> chosen_;  // attachments by slot, without clips
  std::vector<int> attachments_;
  std::vector<int> order_;
};

}  // namespace engine
