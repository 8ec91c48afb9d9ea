/*
 * Finds a sprite by its path: the part before the first slash names an atlas, the rest a picture
 * in it. The atlas comes through the world's resources, and the sprite joins the picture's numbers
 * to the texture of its page.
 */
#include "engine/data/Fields.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Texture.h"

namespace engine {
namespace {

// What the art pipeline writes for a picture.
struct PackedPicture {
  int page = 0;
  Rect uv;
  Vec2 size;
  Vec2 pivot;
  Margins borders;
  BOOST_DESCRIBE_CLASS(PackedPicture, (), (page, uv, size, pivot, borders), (), ())
};

struct Atlas {
  std::map<std::string, PackedPicture> pictures;

  static Asset<Atlas> Load(World& world, const std::string& path) {
    const auto text = world.services.content->Read(path + ".json");
    if (!text) return nullptr;
    return std::make_shared<Atlas>(
        Atlas{ReadRecord<std::map<std::string, PackedPicture>>(*text, path)});
  }
};

}  // namespace

// For "Map1/trees/oak" the atlas is art/Map1 and the picture trees/oak; on page 0, its texture is
// art/Map1.0. Without a slash, or with an unknown atlas or picture, the result is null.
Asset<Sprite> Sprite::Load(World& world, const std::string& path) {
  const size_t slash = path.find('/');
  if (slash == path.npos) return nullptr;
  const std::string atlasPath = "art/" + path.substr(0, slash);
  const Asset<Atlas> atlas = world.resources.Load<Atlas>(atlasPath);
  if (!atlas) return nullptr;
  const auto found = atlas->pictures.find(path.substr(slash + 1));
  if (found == atlas->pictures.end()) return nullptr;
  const PackedPicture& picture = found->second;
  return std::make_shared<Sprite>(
      Sprite{world.resources.Load<Texture>(Text(atlasPath, ".", picture.page)), picture.uv,
             picture.size, picture.pivot, picture.borders});
}

}  // namespace engine
