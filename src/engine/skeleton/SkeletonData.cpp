/*
 * Loads a skeleton file into SkeletonData. ReadMerged first lays the file over those it is like,
 * so that Reader sees a single JSON object. Reader then goes through the sections in a fixed
 * order, because later ones look up names and indices from earlier ones, and ends with the clips
 * and the bounds. What fails within an entry goes to the context's Report under that entry's
 * place, while a broken file or a missing base throws out of Load. The Find methods serve both the
 * reading and the finished data.
 */
#include "engine/skeleton/SkeletonData.h"

#include <algorithm>
#include <memory>

#include "engine/World.h"
#include "engine/data/Fields.h"
#include "engine/skeleton/ClipReader.h"
#include "engine/skeleton/RestArea.h"

namespace engine {
namespace {

constexpr float kPixel = 0.01f;  // world units
constexpr int kNone = SkeletonData::kNone;

// The values are used as numbers: they become the sign in Reach::side.
enum class Side { Right = -1, Left = 1 };
BOOST_DESCRIBE_ENUM(Side, Right, Left)

struct BoneEntry {
  // Empty for a bone without a parent.
  std::string in;
  Vec2 at;
  float turn = 0;
  Vec2 scale{1, 1};
};
BOOST_DESCRIBE_STRUCT(BoneEntry, (), (in, at, turn, scale))

struct ReachEntry {
  std::array<std::string, 3> bones;
  std::string to;
  Side bends = Side::Left;
  float weight = 1;
};
BOOST_DESCRIBE_STRUCT(ReachEntry, (), (bones, to, bends, weight))

struct AimEntry {
  std::map<std::string, float> bones;
  std::string to;
  float weight = 1;
};
BOOST_DESCRIBE_STRUCT(AimEntry, (), (bones, to, weight))

struct SlotEntry {
  std::string in;
  std::vector<std::string> has;
  // Left out, the slot shows the first of `has`, or the attachment named like the slot; "" shows
  // nothing.
  std::optional<std::string> shows;
  float alpha = 1;
  bool glows = false;
};
BOOST_DESCRIBE_STRUCT(SlotEntry, (), (in, has, shows, alpha, glows))

struct PictureEntry {
  std::string art;
  Vec2 at;
  float turn = 0;
  Vec2 scale{1, 1};
  Color tint;
  bool dyed = false;
};
BOOST_DESCRIBE_STRUCT(PictureEntry, (), (art, at, turn, scale, tint, dyed))

template <class T>
int IndexOf(const std::vector<T>& all, std::string_view name) {
  // With equal names the first one wins, as when two slots have an attachment of the same name.
  const auto found =
      std::find_if(all.begin(), all.end(), [name](const T& one) { return one.name == name; });
  return found == all.end() ? kNone : static_cast<int>(found - all.begin());
}

constexpr int kDeepest = 16;  // steps from one "like" to the next: more of them go in a circle

// One file, laid over those that it is like.
std::optional<Json> ReadMerged(const FileStore& content, const std::string& path, int depth = 0) {
  // The file asked for has depth 0, so sixteen steps pass and the seventeenth throws.
  if (depth > kDeepest) throw DataError(Text(path, " is like itself"));
  const auto text = content.Read("skeletons/" + path + ".json");
  // Absence is left to the caller: Load answers with null, a file that is like this one with an
  // error.
  if (!text) return std::nullopt;
  Json own;
  try {
    own = Json::parse(*text);
  } catch (const std::exception& failure) {
    throw DataError(Text("skeletons/", path, ".json: ", failure.what()));
  }
  Json merged = Json::object();
  if (own.contains("like")) {
    const Json& like = own["like"];
    for (const Json& base : like.is_array() ? like : Json::array({like})) {
      const auto below = ReadMerged(content, base, depth + 1);
      if (!below) throw DataError(Text("there is no skeleton ", base.dump(), " to be like"));
      // Later bases win over earlier ones, and the file itself over all of them. A merge patch
      // goes into objects key by key, replaces arrays whole and removes a key whose new value is
      // null.
      merged.merge_patch(*below);
    }
  }
  merged.merge_patch(own);
  return merged;
}

// Fills one SkeletonData from a merged file, which it only refers to and which must outlive it.
class Reader {
 public:
  Reader(World& world, const std::string& path, const Json& file)
      : context_("skeletons/" + path, FieldContext::Strictness::Scene, &world), file_(file) {}

  Asset<SkeletonData> Read() {
    // Bones must all come before slots, and slots before weights, since `rest` is one array in
    // that order and is indexed by it. With 3 bones, their values take places 0 to 14 and the
    // first slot starts at 15.
    ForEach("bones", [this](const std::string& name, const Json& entry) { ReadBone(name, entry); });
    ForEach("slots", [this](const std::string& name, const Json& entry) { ReadSlot(name, entry); });
    ForEach("reaches",
            [this](const std::string& name, const Json& entry) { ReadReach(name, entry); });
    ForEach("aims", [this](const std::string& name, const Json& entry) { ReadAim(name, entry); });
    // Sorting does not disturb the weights, as each reach or aim carries the place of its own in
    // `rest`.
    std::stable_sort(data_->reaches.begin(), data_->reaches.end(),
                     [](const auto& a, const auto& b) { return a.upper < b.upper; });
    std::stable_sort(data_->aims.begin(), data_->aims.end(),
                     [](const auto& a, const auto& b) { return a.bone < b.bone; });
    ForEach("skins", [this](const std::string& name, const Json& entry) { ReadSkin(name, entry); });
    // RestArea and skeletons whose skin is not found use skins[0], so there must be one, even
    // without sprites.
    if (data_->skins.empty())
      data_->skins.push_back(
          {"default", std::vector<SkeletonData::Picture>(data_->attachments.size())});
    ReadClips();
    data_->bounds = RestArea(data_, /*withHidden=*/true);
    return data_;
  }

 private:
  template <class Visit>
  void ForEach(const char* section, const Visit& visit) {
    if (!file_.contains(section)) return;
    const std::string place = context_.place;
    for (const auto& [name, entry] : file_[section].items()) {
      // Errors are told with the section and the name, such as "bones/chest" after the file's own
      // place. One bad entry does not keep the next from being read if Report returns.
      context_.place = Text(place, ": ", section, "/", name);
      try {
        visit(name, entry);
      } catch (const std::exception& failure) {
        context_.Report(failure.what());
      }
    }
    context_.place = place;
  }

  template <class Entry>
  Entry ReadEntry(const Json& json) {
    Entry entry;
    ReadValue(json, entry, context_);
    return entry;
  }

  int Bone(const std::string& name) const {
    // Finds only bones read so far, so while bones are being read a parent must stand above its
    // children.
    const int bone = data_->FindBone(name);
    if (bone == kNone) throw DataError(Text("there is no bone \"", name, "\" before it"));
    return bone;
  }
  int Attachment(const std::string& name) const {
    const int attachment = name.empty() ? kNone : data_->FindAttachment(name);
    if (attachment == kNone && !name.empty())
      throw DataError(Text("there is no attachment \"", name, "\""));
    return attachment;
  }

  void ReadBone(const std::string& name, const Json& json) {
    const auto entry = ReadEntry<BoneEntry>(json);
    // An unknown parent throws before anything is added, which keeps `bones` and `rest` in step.
    data_->bones.push_back({name, entry.in.empty() ? kNone : Bone(entry.in)});
    data_->rest.insert(data_->rest.end(), {entry.turn, entry.at.x * kPixel, entry.at.y * kPixel,
                                           entry.scale.x, entry.scale.y});
  }

  void ReadSlot(const std::string& name, const Json& json) {
    const auto entry =
        json.is_string() ? SlotEntry{json.get<std::string>()} : ReadEntry<SlotEntry>(json);
    const int slot = static_cast<int>(data_->slots.size());
    const int bone = Bone(entry.in);
    // A slot without `has` gets one attachment, named like the slot itself.
    for (const std::string& attachment : entry.has.empty() ? std::vector{name} : entry.has)
      data_->attachments.push_back({attachment, slot});
    const int shows = Attachment(entry.shows.value_or(entry.has.empty() ? name : entry.has[0]));
    data_->slots.push_back({name, bone, shows, entry.glows ? Blend::Add : Blend::Normal});
    // In the order of SlotValue: red, green, blue, alpha, depth.
    data_->rest.insert(data_->rest.end(), {1, 1, 1, entry.alpha, 0});
  }

  // Returns the place in `rest`, where a weight can be found like any other value of a pose.
  int AddWeight(float weight) {
    data_->rest.push_back(weight);
    return static_cast<int>(data_->rest.size()) - 1;
  }

  void ReadReach(const std::string& name, const Json& json) {
    const auto entry = ReadEntry<ReachEntry>(json);
    SkeletonData::Reach reach{
        name,           Bone(entry.bones[0]),           Bone(entry.bones[1]), Bone(entry.bones[2]),
        Bone(entry.to), static_cast<float>(entry.bends)};
    if (reach.to > reach.upper) throw DataError("what it reaches for must stand before its bones");
    // A bone's rest place is its offset in its parent, so 0, 0 would lay two joints on one
    // another. One coordinate is enough: [0, 6] passes.
    for (const int joint : {reach.lower, reach.end})
      if (RestOf(joint, SkeletonData::kX) == 0 && RestOf(joint, SkeletonData::kY) == 0)
        throw DataError("its bones must have a length");
    reach.weight = AddWeight(entry.weight);
    data_->reaches.push_back(reach);
  }

  void ReadAim(const std::string& name, const Json& json) {
    const auto entry = ReadEntry<AimEntry>(json);
    const int to = Bone(entry.to);
    // All bones of an aim share this one weight; their shares stay apart.
    const int weight = AddWeight(entry.weight);
    for (const auto& [bone, share] : entry.bones) {
      if (to > Bone(bone)) throw DataError("what it turns toward must stand before its bones");
      data_->aims.push_back({name, Bone(bone), to, share, weight});
    }
  }

  void ReadSkin(const std::string& name, const Json& json) {
    SkeletonData::Skin skin{name, std::vector<SkeletonData::Picture>(data_->attachments.size())};
    const std::string like = json.value("like", std::string());
    // Without "like" the name is empty and FindSkin gives 0, the first skin. When this is itself
    // the first, there is nothing to copy, and its pictures start without sprites. Only pictures
    // are taken over, not the dye.
    const int base = data_->FindSkin(like);
    if (base == kNone) throw DataError(Text("there is no skin \"", like, "\" before it"));
    if (!data_->skins.empty()) skin.pictures = data_->skins[base].pictures;
    for (const auto& [entry, value] : json.items()) {
      if (entry == "dye") {
        ReadValue(value, skin.dye, context_);
      } else if (entry != "like") {
        skin.pictures[Attachment(entry)] = ReadPicture(value);
      }
    }
    data_->skins.push_back(std::move(skin));
  }

  SkeletonData::Picture ReadPicture(const Json& json) {
    auto entry =
        json.is_string() ? PictureEntry{json.get<std::string>()} : ReadEntry<PictureEntry>(json);
    // The atlas takes the place of the first part of the path: with "Desert", "Soldier/head"
    // becomes "Desert/head".
    if (file_.contains("atlas"))
      entry.art.replace(0, entry.art.find('/'), file_.value("atlas", ""));
    return {context_.world->resources.Load<Sprite>(entry.art),
            Affine::Of(entry.at * kPixel, entry.turn, entry.scale), entry.tint, entry.dyed};
  }

  float RestOf(int bone, int value) const {
    return data_->rest[bone * SkeletonData::kBoneValues + value];
  }

  // With "order", a clip's index is its place in that list, and clips not named there are left
  // out. ForEach passes the position as the name there, so the clip's name is taken from the
  // value.
  void ReadClips() {
    const auto read = [this](const std::string& name, const Json&) {
      data_->clips.push_back(ReadClip(name, ClipEntry(name), *data_, context_));
    };
    if (!file_.contains("order")) return ForEach("clips", read);
    ForEach("order", [&](const std::string&, const Json& name) { read(name, name); });
  }
  // Looks in the merged file, so a clip can be like one that came from a base file. Its own keys
  // win over those of the clip it is like.
  Json ClipEntry(const std::string& name, int depth = 0) const {
    if (depth > kDeepest) throw DataError(Text("the clip \"", name, "\" is like itself"));
    if (!file_.contains("clips") || !file_["clips"].contains(name))
      throw DataError(Text("there is no clip \"", name, "\""));
    const Json& own = file_["clips"][name];
    if (!own.contains("like")) return own;
    Json entry = ClipEntry(own["like"], depth + 1);
    entry.merge_patch(own);
    // The patch has just brought the clip's own "like" back in.
    entry.erase("like");
    return entry;
  }

  FieldContext context_;
  const Json& file_;
  const std::shared_ptr<SkeletonData> data_ = std::make_shared<SkeletonData>();
};

}  // namespace

const Clip* SkeletonData::FindClip(std::string_view name) const {
  const int clip = IndexOf(clips, name);
  // Points into `clips`, so it is good only as long as the data lives and the vector is not
  // changed.
  return clip == kNone ? nullptr : &clips[clip];
}
int SkeletonData::FindBone(std::string_view name) const { return IndexOf(bones, name); }
int SkeletonData::FindSlot(std::string_view name) const { return IndexOf(slots, name); }
int SkeletonData::FindAttachment(std::string_view name) const { return IndexOf(attachments, name); }
int SkeletonData::FindSkin(std::string_view name) const {
  // An empty name is 0 even before any skin exists, which ReadSkin relies on for the first one.
  return name.empty() ? 0 : IndexOf(skins, name);
}

Asset<SkeletonData> SkeletonData::Load(World& world, const std::string& path) {
  const auto file = ReadMerged(*world.services.content, path);
  return file ? Reader(world, path, *file).Read() : nullptr;
}

}  // namespace engine
