#pragma once

#include <string>

#include "engine/Resources.h"

namespace engine {

// A sound as the build made it: "Guns/M4A1" comes from assets/sounds/Guns/M4A1.json. Short sounds
// are stored plain and start at once; music is stored packed and is unpacked while it plays.
class SoundClip {
 public:
  static Asset<SoundClip> Load(World& world, const std::string& path);
  SoundClip(std::string path, std::string file, bool isPacked);

  const std::string path;
  const std::string file;
  const bool isPacked;
  float length() const { return length_; }  // s, of one take

 private:
  float length_;
};

}  // namespace engine
