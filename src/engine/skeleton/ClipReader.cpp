/*
 * Builds a clip from JSON. ReadClip hands each entry to a ClipReader, which splits the name into a
 * target and a property, looks the target up in the skeleton and stores curves by their place in
 * the pose. Key times pass through Note on the way, so that ReadClip can afterwards take the
 * length from the last key. An entry that throws is reported by name, and the next ones are still
 * read.
 */
#include "engine/skeleton/ClipReader.h"

#include <algorithm>

namespace engine {

// Gives the ways names that can be looked up, so a new way has to be listed here as well. It must
// stand in the enum's own namespace for Boost.Describe to find it.
BOOST_DESCRIBE_ENUM(ClipCurve::Key::Way, Smooth, Linear, In, Out, Step)

namespace {

constexpr float kPixel = 0.01f;             // world units
constexpr float kShortestClip = 1 / 60.0f;  // s

template <class T>
struct Keyed {
  float time;
  T value;
  ClipCurve::Key::Way way = ClipCurve::Key::Way::Smooth;
};

// [time, value, "Way", time, value, ...], or one value for all the time.
template <class T>
std::vector<Keyed<T>> ReadKeys(const Json& json, FieldContext& context) {
  std::vector<Keyed<T>> keys;
  const auto read = [&](const Json& value) {
    T read{};
    ReadValue(value, read, context);
    return read;
  };
  if (!json.is_array()) return {{0, read(json)}};
  for (size_t i = 0; i < json.size();) {
    // A string where a time is due sets the way of the key before it: [0, 5, "Linear", 1, 9] makes
    // the first key Linear and leaves the second Smooth.
    if (!keys.empty() && json[i].is_string()) {
      ReadValue(json[i++], keys.back().way, context);
      continue;
    }
    if (i + 1 == json.size()) throw DataError("the last time has no value");
    keys.push_back({json[i].get<float>(), read(json[i + 1])});
    // Equal times are refused too, because ClipCurve divides by the time between keys.
    if (keys.size() > 1 && keys.back().time <= keys[keys.size() - 2].time)
      throw DataError("the times must grow");
    i += 2;
  }
  if (keys.empty()) throw DataError("keys are needed");
  return keys;
}

class ClipReader {
 public:
  ClipReader(const SkeletonData& skeleton, FieldContext& context, Clip& clip)
      : skeleton_(skeleton), context_(context), clip_(clip) {}

  void Read(const std::string& entry, const Json& json) {
    if (entry == "seconds") return ReadValue(json, clip_.seconds, context_);
    if (entry == "mix") return ReadValue(json, clip_.mix, context_);
    if (entry == "adds") return ReadValue(json, clip_.adds, context_);
    if (entry == "holds") return ReadValue(json, clip_.holds, context_);
    if (entry == "events") return ReadEvents(json);
    // Splitting at the last dot lets names have dots themselves: "arm.left.turn" is "turn" of
    // "arm.left". Without a dot, both parts are the whole entry.
    const size_t dot = entry.rfind('.');
    const std::string_view of = std::string_view(entry).substr(0, dot);
    const std::string_view what = std::string_view(entry).substr(dot == entry.npos ? 0 : dot + 1);
    // Bones come first, but a slot of the same name is still tried when the bone has no such
    // property.
    const bool isRead = what == "weight" ? ReadWeight(of, json)
                                         : ReadOfBone(of, what, json) || ReadOfSlot(of, what, json);
    if (!isRead) throw DataError("there is nothing like that to move");
  }

  float lastKey() const { return lastKey_; }

 private:
  void ReadEvents(const Json& json) {
    for (const Keyed<std::string>& event : ReadKeys<std::string>(json, context_))
      clip_.events.push_back({Note(event.time), event.value});
  }

  // Weights are written as they should end up and stored as the distance from rest: with a rest of
  // 1, 0.75 becomes -0.25. A reach wins over an aim of the same name.
  bool ReadWeight(std::string_view of, const Json& json) {
    for (const auto& reach : skeleton_.reaches)
      if (reach.name == of)
        return ReadNumbers(reach.weight, json, 1, -skeleton_.rest[reach.weight]);
    for (const auto& aim : skeleton_.aims)
      if (aim.name == of) return ReadNumbers(aim.weight, json, 1, -skeleton_.rest[aim.weight]);
    return false;
  }

  bool ReadOfBone(std::string_view of, std::string_view what, const Json& json) {
    const int bone = skeleton_.FindBone(of);
    if (bone == SkeletonData::kNone) return false;
    const int first = bone * SkeletonData::kBoneValues;
    const auto readScale = [&](int value) {
      // Scale is written as a multiple of the rest: with a rest of 2, a key of 1.5 is stored as 1,
      // which gives 3 on top of the rest.
      const float rest = skeleton_.rest[first + value];
      return ReadNumbers(first + value, json, rest, -rest);
    };
    if (what == "turn") return ReadNumbers(first + SkeletonData::kTurn, json);
    // Already a distance from rest, but in pixels: 50 is stored as 0.5.
    if (what == "x") return ReadNumbers(first + SkeletonData::kX, json, kPixel);
    if (what == "y") return ReadNumbers(first + SkeletonData::kY, json, kPixel);
    if (what == "scaleX") return readScale(SkeletonData::kScaleX);
    if (what == "scaleY") return readScale(SkeletonData::kScaleY);
    return what == "scale" && readScale(SkeletonData::kScaleX) && readScale(SkeletonData::kScaleY);
  }

  bool ReadOfSlot(std::string_view of, std::string_view what, const Json& json) {
    const int slot = skeleton_.FindSlot(of);
    if (slot == SkeletonData::kNone) return false;
    const int first = skeleton_.SlotValues() + slot * SkeletonData::kSlotValues;
    if (what == "shows") return ReadAttachments(slot, json);
    if (what == "colour") return ReadColours(first, json);
    // Alpha is written as the final value, so its rest is taken off; depth below is written as a
    // distance from rest already.
    const int alpha = first + SkeletonData::kAlpha;
    if (what == "alpha") return ReadNumbers(alpha, json, 1, -skeleton_.rest[alpha]);
    return what == "depth" && ReadNumbers(first + SkeletonData::kDepth, json);
  }

  // Clips hold how far a value moves from where it rests.
  bool ReadNumbers(int value, const Json& json, float factor = 1, float shift = 0) {
    std::vector<ClipCurve::Key> keys;
    for (const Keyed<float>& key : ReadKeys<float>(json, context_))
      keys.push_back({Note(key.time), key.value * factor + shift, key.way});
    clip_.changes.push_back({value, ClipCurve(keys)});
    return true;
  }

  bool ReadColours(int first, const Json& json) {
    const auto colours = ReadKeys<Color>(json, context_);
    for (int channel = SkeletonData::kRed; channel <= SkeletonData::kBlue; ++channel) {
      std::vector<ClipCurve::Key> keys;
      for (const Keyed<Color>& key : colours) {
        const float values[] = {key.value.r, key.value.g, key.value.b};
        // White moves nothing, and a channel of 0.25 is stored as -0.75. The channel constant is
        // also the index into values, so red, green and blue must stay 0, 1 and 2.
        keys.push_back({Note(key.time), values[channel] - 1, key.way});
      }
      clip_.changes.push_back({first + channel, ClipCurve(keys)});
    }
    return true;
  }

  bool ReadAttachments(int slot, const Json& json) {
    Clip::Attachments change{slot};
    for (const Keyed<std::string>& key : ReadKeys<std::string>(json, context_)) {
      // An empty name asks for no attachment, while an unknown one is an error. Both come out as
      // kNone, so the check below looks at the name again.
      const int attachment =
          key.value.empty() ? SkeletonData::kNone : skeleton_.FindAttachment(key.value);
      if (attachment == SkeletonData::kNone && !key.value.empty())
        throw DataError(Text("there is no attachment \"", key.value, "\""));
      change.keys.push_back({Note(key.time), attachment});
    }
    clip_.attachments.push_back(std::move(change));
    return true;
  }

  float Note(float time) {
    lastKey_ = std::max(lastKey_, time);
    return time;
  }

  const SkeletonData& skeleton_;
  FieldContext& context_;
  Clip& clip_;
  float lastKey_ = 0;  // s
};

}  // namespace

Clip ReadClip(const std::string& name, const Json& json, const SkeletonData& skeleton,
              FieldContext& context) {
  constexpr float kUsualMix = 0.1f;  // s
  Clip clip{.name = name, .mix = kUsualMix};
  ClipReader reader(skeleton, context, clip);
  for (const auto& [entry, value] : json.items()) {
    try {
      reader.Read(entry, value);
    } catch (const std::exception& failure) {
      context.Report(Text(entry, ": ", failure.what()));
    }
  }
  // Entries may come in any order, so this waits until all are read. A length of 0, given or left
  // out, means up to the last key.
  if (clip.seconds == 0) clip.seconds = reader.lastKey();
  // A clip of constant values alone has its last key at 0, and still gets a length above zero
  // here.
  clip.seconds = std::max(clip.seconds, kShortestClip);
  return clip;
}

}  // namespace engine
