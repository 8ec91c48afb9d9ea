#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/Math.h"
#include "engine/Resources.h"
#include "engine/draw/Painter.h"
#include "engine/skeleton/Clip.h"

namespace engine {

// What all skeletons of a kind share, from a JSON file: "Soldier/Boy1" is
// assets/skeletons/Soldier/Boy1.json. Lengths are pixels of art (100 a world unit), y upwards;
// angles are degrees, times seconds. Every entry may be left out:
//
//   "like": "Soldier/Soldier"     all of that file, or of several, with the changes that follow
//   "bones": {                    parents first
//     "chest": {"in": "hip", "at": [0, 6], "turn": 5, "scale": [1, 1]} }
//   "reaches": {                  bends a limb until its end lies on another bone, turned alike
//     "near_leg": {"bones": ["near_thigh", "near_shin", "near_foot"], "to": "near_sole",
//                  "bends": "Left", "weight": 1} }
//   "aims": {                     turns bones toward a bone, each by its share
//     "aim": {"bones": {"chest": 0.2, "gun": 1}, "to": "aim_target", "weight": 0} }
//   "slots": {                    where pictures hang, from the back to the front
//     "head": "head",             the bone; or all of it:
//     "face": {"in": "head", "has": ["calm", "angry"], "shows": "calm", "alpha": 1,
//              "glows": false} }
//   "skins": {                    the pictures; what a skin lacks is taken from the first one
//     "default": {"head": "Soldier/Boy1/head",
//                 "calm": {"art": "Soldier/Boy1/calm", "at": [4, 20], "turn": 0, "scale": [1, 1],
//                          "tint": "#ffffff", "dyed": false}},     tinted by the skin, too
//     "Desert": {"like": "default", "dye": "#d8b070", "head": "Soldier/Boy1/hat"} }
//   "clips": {"Run": {...}}
//   "order": ["Idle", "Run"]      the clips that this kind has, by number; else all of them
//
// What turns toward a bone, or lies on one, stands after it under "bones".
//
// A clip moves things away from how they rest, so that different builds can share it:
//   "like": "Run", "seconds", "mix", "adds", "holds" (see Clip)
//   "events": [0.1, "Shoot", 0.2, "Shoot2"]
//   "chest.turn": [0, 5, 0.2, -5, 0.4, 5]          time, value, time, value; or one number
// Of a bone: turn, x, y, scale, scaleX, scaleY. Of a slot: shows (an attachment's name, or ""),
// colour, alpha, depth (places toward the front). Of a reach or an aim: weight. Values run smoothly
// from key to key; a word after a value says otherwise: "Linear", "In" (starts slowly), "Out" (ends
// slowly), "Step".
struct SkeletonData {
  static constexpr int kNone = -1;

  struct Bone {
    std::string name;
    int parent = kNone;
  };
  // The places in a pose of a bone's values, and of a slot's.
  enum BoneValue { kTurn, kX, kY, kScaleX, kScaleY, kBoneValues };
  enum SlotValue { kRed, kGreen, kBlue, kAlpha, kDepth, kSlotValues };

  struct Reach {
    std::string name;
    int upper, lower, end;
    int to;
    float side;  // 1 bends to the left, seen along the limb
    int weight;  // its place in a pose
  };
  struct Aim {
    std::string name;
    int bone;
    int to;
    float share;
    int weight;
  };
  struct Slot {
    std::string name;
    int bone = 0;
    int shows = kNone;
    Blend blend = Blend::Normal;
  };
  struct Attachment {
    std::string name;
    int slot;
  };
  struct Picture {
    Asset<Sprite> sprite;  // may be absent
    Affine place;          // in its bone
    Color tint;
    bool isDyed = false;
  };
  struct Skin {
    std::string name;
    std::vector<Picture> pictures;  // one for each attachment
    Color dye;
  };

  std::vector<Bone> bones;
  std::vector<Reach> reaches;  // by their first bone, as are the aims
  std::vector<Aim> aims;
  std::vector<Slot> slots;
  std::vector<Attachment> attachments;
  std::vector<Skin> skins;
  std::vector<Clip> clips;
  std::vector<float> rest;  // the pose without clips: bones, slots, then weights
  Rect bounds;              // of the first skin at rest

  int SlotValues() const { return static_cast<int>(bones.size()) * kBoneValues; }

  // Absent, or `kNone`, when there is none of that name.
  const Clip* FindClip(std::string_view name) const;
  int FindBone(std::string_view name) const;
  int FindSlot(std::string_view name) const;
  int FindAttachment(std::string_view name) const;
  int FindSkin(std::string_view name) const;

  static Asset<SkeletonData> Load(World& world, const std::string& path);
};

}  // namespace engine
