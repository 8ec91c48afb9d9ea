/*
 * Plays clips on tracks, builds a pose from them when one is needed and draws the worn skin's
 * pictures with it. Play, Queue and Clear change the tracks between frames or from handlers.
 * Advance moves the clocks, then takes each track in turn, telling its events and ends before it
 * starts what is queued. Every change of a track's entry goes through Put, which begins the glide
 * and tells the handlers. Advance, Put and SetAttachment clear isPosed_, and the next call of Pose
 * builds the pose anew.
 */
#include "engine/skeleton/Skeleton.h"

#include <algorithm>
#include <stdexcept>

#include "engine/World.h"
#include "engine/skeleton/Bone.h"
#include "engine/skeleton/RestArea.h"
#include "engine/skeleton/Skeletons.h"

namespace engine {

constexpr int kFlashFrames = 2;
constexpr int kBetweenFlashes = 18;  // frames: more than three a second would hurt some eyes

void Skeleton::AtCreation() {
  world().Get<Skeletons>().Add(*this);
  replaced_.reserve(2 * kTracks);  // so that a busy frame does not allocate
  // A clip that was put on track 0 before this call is kept.
  if (!firstClip.empty() && !Entry(0)) Play(0, firstClip, /*isLooping=*/true);
}

Ref<TrackEntry> Skeleton::Play(int track, std::string_view name, bool isLooping) {
  const Clip* clip = FindClip(name);
  return clip ? Play(track, *clip, isLooping) : nullptr;
}

Ref<TrackEntry> Skeleton::Play(int track, const Clip& clip, bool isLooping) {
  // On an empty lowest track there is nothing to come from.
  const float mix = track > 0 || Entry(track) ? clip.mix : 0;
  // Emptied before Put, whose handlers may queue clips of their own; later it would drop those.
  tracks_.at(track).queue.clear();
  std::unique_ptr<TrackEntry> next(new TrackEntry(clip, track, isLooping, 0));
  const Ref<TrackEntry> entry = next.get();
  Put(track, std::move(next), mix);
  return entry;
}

Ref<TrackEntry> Skeleton::Queue(int track, std::string_view name, bool isLooping, float delay) {
  const Clip* clip = FindClip(name);
  return clip ? Queue(track, *clip, isLooping, delay) : nullptr;
}

Ref<TrackEntry> Skeleton::Queue(int track, const Clip& clip, bool isLooping, float delay) {
  Track& on = tracks_.at(track);
  // The first in the queue needs to know whether its wait has begun. On an empty track, or after a
  // finished clip that does not loop, it has; a looping clip must first reach the end of its
  // current loop, whatever loops it ended before. With others already waiting, the flag stands.
  if (on.queue.empty())
    on.hasEnded = !on.entry || (on.entry->isComplete() && !on.entry->isLooping());
  on.queue.emplace_back(new TrackEntry(clip, track, isLooping, delay));
  return on.queue.back().get();
}

void Skeleton::Clear(int track, float mix) {
  tracks_.at(track).queue.clear();
  if (Entry(track)) Put(track, nullptr, mix);
}

void Skeleton::ClearAll(float mix) {
  for (int track = 0; track < kTracks; ++track) Clear(track, mix);
}

bool Skeleton::IsPlaying(int track, std::string_view clip) const {
  const TrackEntry* entry = tracks_.at(track).entry.get();
  return entry && entry->name() == clip;
}

void Skeleton::Advance(float seconds) {
  // Entries that left their track since the last call are freed only here, so references handed to
  // handlers hold until then.
  replaced_.clear();
  seconds *= timeScale;
  now_ += seconds;
  isPosed_ = false;
  // All clocks move before any handler runs, so a handler sees every track at the same moment.
  for (Track& track : tracks_)
    if (track.entry) track.entry->time_ += seconds * track.entry->timeScale;
  for (int track = 0; track < kTracks && isActive(); ++track) {
    TellPassed(track);
    if (isActive()) StartQueued(track, seconds);
  }
}

// Only of the clip that was there before: one that a handler puts in its place starts with the next
// frame.
void Skeleton::TellPassed(int track) {
  // Events that were passed come before the end. Each handler may switch the skeleton off, hence
  // the check on every round.
  const Ref<TrackEntry> entry = Entry(track);
  while (entry && isActive()) {
    if (const Clip::Event* event = entry->TakeEvent()) {
      clipEvent(*entry, event->name);
    } else if (entry->TakeEnd()) {
      tracks_[track].hasEnded = true;
      // Joints and not Pose: the ended clip is no longer seen, so a pose built now would already
      // lack it, and the glide would have nothing to start from.
      if (!entry->IsSeen()) Joints().GlideFrom(&entry->clip(), nullptr, now_, entry->clip().mix);
      clipCompleted(*entry);
    } else {
      return;
    }
  }
}

void Skeleton::StartQueued(int track, float seconds) {
  Track& on = tracks_[track];
  // The order of the tests matters: the delay runs down only once the clip before has ended. A
  // delay of 0.1 with frames of 0.04 leaves 0.06, then 0.02, and starts the clip in the third
  // frame. The time is scaled by the skeleton's timeScale, not by that of an entry.
  if (on.queue.empty() || !on.hasEnded || (on.queue.front()->delay_ -= seconds) > 0) return;
  std::unique_ptr<TrackEntry> next = std::move(on.queue.front());
  on.queue.erase(on.queue.begin());
  const float mix = next->clip().mix;
  Put(track, std::move(next), mix);
}

// Pose is called while the old clip is still on the track, so that the glide starts from how
// things look now. The new entry is in place before any handler runs, and the old one moves to
// replaced_, which keeps it alive for clipEnded. A null `next` leaves the track empty and tells no
// start.
void Skeleton::Put(int track, std::unique_ptr<TrackEntry> next, float mix) {
  Track& on = tracks_[track];
  Pose().GlideFrom(on.entry ? &on.entry->clip() : nullptr, next ? &next->clip() : nullptr, now_,
                   mix);
  isPosed_ = false;
  on.hasEnded = false;
  const Ref<TrackEntry> started = next.get();
  if (std::unique_ptr<TrackEntry> ended = std::exchange(on.entry, std::move(next))) {
    TrackEntry& entry = *ended;
    entry.EndLife();
    replaced_.push_back(std::move(ended));
    clipEnded(entry);
  }
  if (started) clipStarted(*started);
}

const Clip* Skeleton::FindClip(std::string_view name) const {
  const Clip* clip = data ? data->FindClip(name) : nullptr;
  if (!clip) Log::Error(object().Path(), ": there is no clip \"", name, "\"");
  return clip;
}

Bone Skeleton::FindBone(std::string_view name) {
  const int bone = data ? data->FindBone(name) : SkeletonData::kNone;
  if (bone != SkeletonData::kNone) return engine::Bone(*this, bone);
  Log::Error(object().Path(), ": there is no bone \"", name, "\"");
  return {};
}

void Skeleton::SetAttachment(std::string_view slot, std::string_view attachment) {
  const int place = data ? data->FindSlot(slot) : SkeletonData::kNone;
  const int shown =
      attachment.empty() || !data ? SkeletonData::kNone : data->FindAttachment(attachment);
  // Finding no attachment is right only if none was asked for, so "" passes and an unknown name
  // does not. Without data the slot is not found either.
  if (place == SkeletonData::kNone || (shown == SkeletonData::kNone) != attachment.empty()) {
    Log::Error(object().Path(), ": there is no attachment \"", slot, "/", attachment, "\"");
    return;
  }
  Joints().SetAttachment(place, shown);
  isPosed_ = false;
}

// The pose is made at first use and belongs to that data from then on; exchanging or removing the
// data later throws.
SkeletonPose& Skeleton::Joints() {
  if (!data) throw std::runtime_error("the skeleton has no data");
  if (!joints_) joints_.emplace(data);
  if (&joints_->data() != data.get()) throw std::runtime_error("the skeleton's data has changed");
  return *joints_;
}

SkeletonPose& Skeleton::Pose() {
  SkeletonPose& pose = Joints();
  if (std::exchange(isPosed_, true)) return pose;
  pose.Begin();
  // From the lowest track up, so that higher ones have the last word.
  for (const Track& track : tracks_)
    if (track.entry && track.entry->IsSeen()) pose.Apply(track.entry->clip(), track.entry->time());
  pose.Finish(now_,
              aimAt ? std::optional(Space().Inverse().Point(aimAt->position())) : std::nullopt);
  return pose;
}

Affine Skeleton::Space() const {
  const Affine pose = object().pose();
  return {flipX ? -pose.right : pose.right, pose.up, pose.origin};
}

// Looks the name up only when it has changed, so an unknown one is logged once and the first skin
// worn instead. The caller makes sure that there is data.
const SkeletonData::Skin& Skeleton::Skin() {
  if (skin != wornSkin_) {
    wornSkin_ = skin;
    skinIndex_ = data->FindSkin(skin);
    if (skinIndex_ == SkeletonData::kNone) {
      Log::Error(object().Path(), ": there is no skin \"", skin, "\"");
      skinIndex_ = 0;
    }
  }
  return data->skins[skinIndex_];
}

void Skeleton::Flash() {
  const long now = world().frameNumber();
  // A flash begun in frame 100 sets this to 120. Draw lights up while the frame is below 120 - 18
  // = 102, so in 100 and 101, and further calls do nothing until 120.
  if (now >= nextFlash_) nextFlash_ = now + kFlashFrames + kBetweenFlashes;
}

void Skeleton::Draw(Painter& painter) {
  if (!data) return;
  DrawPictures(painter, /*isFlash=*/world().frameNumber() < nextFlash_ - kBetweenFlashes);
}

void Skeleton::DrawPictures(Painter& painter, bool isFlash) {
  SkeletonPose& pose = Pose();
  const SkeletonData::Skin& worn = Skin();
  const Affine space = Space();
  for (const int slot : pose.DrawOrder()) {
    const int attachment = pose.Attachment(slot);
    if (attachment == SkeletonData::kNone) continue;
    const SkeletonData::Picture& picture = worn.pictures[attachment];
    if (!picture.sprite) continue;
    const Color dye = picture.isDyed ? worn.dye : Color();
    // Read from the right: from the picture to its bone, to the skeleton, to the world.
    const Affine place = space * pose.Bone(data->slots[slot].bone) * picture.place;
    const Color tint = color * dye * picture.tint * pose.SlotColor(slot);
    painter.DrawSprite(*picture.sprite, place, tint, data->slots[slot].blend);
    // Each picture lights up at once, so that what it covers stays covered.
    if (isFlash) painter.DrawSprite(*picture.sprite, place, tint, Blend::Add);
  }
}

// The box at rest, worked out at loading; it does not follow the clips.
Rect Skeleton::Bounds() const { return BoundsOf(data ? data->bounds : Rect(), Space()); }

Rect Skeleton::BodyBounds() const {
  // Builds a pose at rest on every call, so it costs more than Bounds.
  return BoundsOf(data ? RestArea(data, /*withHidden=*/false) : Rect(), Space());
}

}  // namespace engine
