#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Event.h"
#include "engine/draw/Painter.h"
#include "engine/motion/Appearance.h"
#include "engine/skeleton/SkeletonData.h"
#include "engine/skeleton/SkeletonPose.h"
#include "engine/skeleton/TrackEntry.h"

namespace engine {

class Bone;

// A character or thing that moves by clips. Clips on higher tracks cover those on lower ones, where
// they have keys. They run, tell their events and end while nothing is drawn, too.
class Skeleton : public Drawable, public Colored<Skeleton> {
 public:
  static constexpr int kTracks = 8;

  Asset<SkeletonData> data;  // stays from the first use on
  std::string firstClip;     // loops on track 0 from the start

  // These may change at any time.
  std::string skin;    // by name; empty is the first
  bool flipX = false;  // looks left
  Color color;         // tints all of it
  float timeScale = 1;
  Ref<SceneObject> aimAt;  // what its aims turn toward, in place of their bone

  // Takes the place of what the track plays and has queued. An unknown clip is named in the log and
  // changes nothing.
  Ref<TrackEntry> Play(int track, std::string_view clip, bool isLooping = false);
  Ref<TrackEntry> Play(int track, const Clip& clip, bool isLooping = false);
  // Starts `delay` seconds after the clip before it has come to its end, or to the end of a loop.
  Ref<TrackEntry> Queue(int track, std::string_view clip, bool isLooping = false, float delay = 0);
  Ref<TrackEntry> Queue(int track, const Clip& clip, bool isLooping = false, float delay = 0);
  // Empties a track, or all. What its clip had moved glides back within `mix` seconds.
  void Clear(int track, float mix = 0);
  void ClearAll(float mix = 0);

  Ref<TrackEntry> Entry(int track) const { return tracks_.at(track).entry.get(); }
  bool IsPlaying(int track, std::string_view clip) const;

  // Handlers may change what plays.
  Event<TrackEntry&> clipStarted;
  Event<TrackEntry&> clipCompleted;  // at its end, and at the end of every loop
  Event<TrackEntry&> clipEnded;      // left its track
  Event<TrackEntry&, const std::string&> clipEvent;

  // An absent bone, with a line in the log, if there is none of that name.
  engine::Bone FindBone(std::string_view name);
  // An empty name takes away what the slot shows.
  void SetAttachment(std::string_view slot, std::string_view attachment);

  void Flash();  // lights up for a moment, as when it was hit; again only after a while

  void AtCreation() override;
  void Draw(Painter& painter) override;
  Rect Bounds() const override;
  Rect BodyBounds() const;  // without the pictures that only some clips show, such as a beam

  BOOST_DESCRIBE_CLASS(Skeleton, (Drawable),
                       (data, firstClip, skin, flipX, color, timeScale, aimAt), (), ())

 private:
  friend class engine::Bone;
  friend class Skeletons;

  struct Track {
    std::unique_ptr<TrackEntry> entry;
    std::vector<std::unique_ptr<TrackEntry>> queue;
    bool hasEnded = false;  // its clip has, since the next one waits
  };

  void Advance(float seconds);
  void TellPassed(int track);
  void StartQueued(int track, float seconds);
  void Put(int track, std::unique_ptr<TrackEntry> next, float mix);
  const Clip* FindClip(std::string_view name) const;

  SkeletonPose& Joints();  // as they were when last looked at
  SkeletonPose& Pose();    // as they are now
  Affine Space() const;    // from the skeleton's own, where it looks right, to the world
  const SkeletonData::Skin& Skin();
  void DrawPictures(Painter& painter, bool isFlash);

  std::array<Track, kTracks> tracks_;
  std::vector<std::unique_ptr<TrackEntry>> replaced_;  // handlers may still look at them
  double now_ = 0;                                     // s

  std::optional<SkeletonPose> joints_;
  bool isPosed_ = false;
  long nextFlash_ = 0;  // number of the first frame that may begin one
  std::string wornSkin_;
  int skinIndex_ = 0;
};

}  // namespace engine
