/*
 * Finds a sound in the content store, a plain .wav before a packed .ogg, and measures one take of
 * it. Load returns null when neither is there, but throws when SoundReader cannot open what it
 * found.
 */
#include "engine/sound/SoundClip.h"

#include "engine/World.h"
#include "engine/sound/SoundReader.h"

namespace engine {

Asset<SoundClip> SoundClip::Load(World& world, const std::string& path) {
  const FileStore& content = *world.services.content;
  if (auto file = content.Read("sounds/" + path + ".wav"))
    return std::make_shared<SoundClip>(path, std::move(*file), false);
  if (auto file = content.Read("sounds/" + path + ".ogg"))
    return std::make_shared<SoundClip>(path, std::move(*file), true);
  return nullptr;
}

SoundClip::SoundClip(std::string path, std::string file, bool isPacked)
    : path(std::move(path)), file(std::move(file)), isPacked(isPacked) {
  // The member, not the parameter of the same name, which has been moved from.
  const SoundReader reader(this->file);
  length_ =
      static_cast<float>(reader.length() / reader.takes()) / static_cast<float>(reader.rate());
}

}  // namespace engine
