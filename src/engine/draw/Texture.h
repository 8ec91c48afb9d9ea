#pragma once

#include <functional>
#include <string>

#include "engine/Ref.h"
#include "engine/Resources.h"
#include "engine/draw/Picture.h"

namespace engine {

class World;

// Pixels that sprites are cut from: a page of an atlas, the glyphs of a font, a portrait from the
// web. A screen fetches them when it first draws them, so a game without a screen decodes nothing.
class Texture : public Referable {
 public:
  explicit Texture(std::function<Picture()> read) : read_(std::move(read)) {}
  explicit Texture(Picture picture) : picture_(std::move(picture)) {}

  // "art/Map1.0" is the file art/Map1.0.pixels.
  static Asset<Texture> Load(World& world, const std::string& path);

  Picture Read() const { return read_ ? read_() : picture_; }

  // Only for a texture that was made from a picture.
  void Change(int x, int y, const Picture& part);
  int changes() const { return changes_; }

 private:
  std::function<Picture()> read_;
  Picture picture_;
  int changes_ = 0;
};

}  // namespace engine
