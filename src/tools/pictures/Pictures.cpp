#include "tools/pictures/Pictures.h"

#include <stdexcept>
#include <string_view>

#include "engine/draw/Drawing.h"
#include "engine/draw/Screen.h"
#include "tools/trials/Arguments.h"

namespace game {

// Each album fills a folder with pictures of what it knows, and throws where one shows a fault.
// With a word in `only`, it takes just those whose name holds that word.
using Album = void(const std::filesystem::path& folder, std::string_view only);

Album ArmouryPictures;
Album EnemyPictures;
Album BossPictures;
Album BossModePictures;
Album LevelPictures;
Album PopupPictures;
Album MenuPictures;
Album GunPictures;
Album MatchPictures;
Album OnlinePictures;
Album WidgetPictures;

namespace {

// A group may have several albums.
constexpr std::pair<std::string_view, Album*> kAlbums[] = {
    {"enemies", EnemyPictures},  {"bosses", BossPictures},    {"forms", PopupPictures},
    {"forms", MenuPictures},     {"forms", ArmouryPictures},  {"guns", GunPictures},
    {"forms", BossModePictures}, {"widgets", WidgetPictures}, {"forms", MatchPictures},
    {"levels", LevelPictures},   {"forms", OnlinePictures},
};

}  // namespace

void Shoot(World& world, const std::filesystem::path& file) {
  const Vec2 size = world.services.device->ScreenSize();
  Screen screen(static_cast<int>(size.x), static_cast<int>(size.y));
  world.Get<Drawing>().DrawOn(screen);
  if (file.has_parent_path()) std::filesystem::create_directories(file.parent_path());
  if (!screen.SaveShot(file)) throw std::runtime_error(Text("cannot write ", file.string()));
}

bool TakePictures(Arguments& arguments) {
  const std::string only = arguments.Value("--only");
  const std::filesystem::path folder = arguments.Word();
  const std::string wanted = arguments.Word("all");
  arguments.Finish();

  bool isKnown = false;
  bool areSound = true;
  for (const auto& [group, album] : kAlbums) {
    if (wanted != "all" && wanted != group) continue;
    isKnown = true;
    areSound &= Guarded(group, [&] { album(folder / group, only); });
  }
  if (!isKnown) throw std::invalid_argument(Text("there is no group ", wanted));
  return areSound;
}

}  // namespace game
