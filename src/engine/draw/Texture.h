#pragma once

#include <functional>
#include <string>

#include "engine/Ref.h"
#include "engine/Resources.h"
#include "engine/draw/Picture.h"

namespace engine {

class World;

// Pixels that sprites are cut from: a page of an atlas, the glyphs of a font, a portrait from the
// web. Only screens read pages, so a game without a screen decodes nothing.
class Texture : public Referable {
 public:
  using Reader = std::function<void(Picture& into)>;
  Texture(std::string name, Reader read) : name(std::move(name)), read_(std::move(read)) {}
  explicit Texture(Picture picture) : picture_(std::move(picture)) {}

  // "art/Map1.0" is the file art/Map1.0.pixels.
  static Asset<Texture> Load(World& world, const std::string& path);

  const std::string name;  // of a page; others have none

  void Read(Picture& into) const { read_ ? read_(into) : void(into = picture_); }
  Picture Read() const {
    Picture picture;
    Read(picture);
    return picture;
  }

  // Only for a texture that was made from a picture.
  void Change(int x, int y, const Picture& part);
  int changes() const { return changes_; }

 private:
  Reader read_;
  Picture picture_;
  int changes_ = 0;
};

}  // namespace engine
