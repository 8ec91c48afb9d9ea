/*
 * Chooses which pictures to take and takes them. TakePictures lets the functions of the wanted
 * groups fill one album per group, narrows the albums by name and shoots each into a folder named
 * after its group. Shoot serves those who already have a world and want it drawn into a file.
 */
#include "tools/pictures/Pictures.h"

#include <algorithm>
#include <map>
#include <stdexcept>
#include <string_view>

#include "engine/draw/Drawing.h"
#include "engine/draw/Screen.h"
#include "tools/pictures/Album.h"
#include "tools/trials/Arguments.h"
#include "tools/trials/ShareOut.h"

namespace game {

using Fill = void(Album& album);

// These lines declare functions by way of the alias Fill. Each must be defined elsewhere with just
// this signature, or the program does not link.
Fill ArmouryPictures;
Fill EnemyPictures;
Fill BossPictures;
Fill BossModePictures;
Fill LevelPictures;
Fill PopupPictures;
Fill MenuPictures;
Fill GunPictures;
Fill MatchPictures;
Fill OnlinePictures;
Fill WidgetPictures;

namespace {

// A group may stand here more than once: the six rows of "forms" fill the same album, one after
// the other.
constexpr std::pair<std::string_view, Fill*> kAlbums[] = {
    {"enemies", EnemyPictures},  {"bosses", BossPictures},    {"forms", PopupPictures},
    {"forms", MenuPictures},     {"forms", ArmouryPictures},  {"guns", GunPictures},
    {"forms", BossModePictures}, {"widgets", WidgetPictures}, {"forms", MatchPictures},
    {"levels", LevelPictures},   {"forms", OnlinePictures},
};

// Keeps what is named exactly so, or else what has the word in its name.
void Choose(Album& album, std::string_view word) {
  // With "Support", the exact name wins and SupportVehicles is dropped; with "Supp" there is no
  // exact name, so both stay. An empty word is found in every name and drops nothing.
  const auto isIt = [word](const Sitting& sitting) { return sitting.name == word; };
  // Worked out before the erasing starts, since the answer could change once entries are gone.
  const bool isOne = std::ranges::any_of(album, isIt);
  std::erase_if(album, [&](const Sitting& sitting) {
    return isOne ? !isIt(sitting) : sitting.name.find(word) == std::string::npos;
  });
}

bool Take(const Album& album, const std::filesystem::path& folder) {
  std::filesystem::create_directories(folder);
  bool areSound = true;
  // One unsound picture makes the result false, however many sound ones come after it.
  ShareOut<bool>(
      static_cast<int>(album.size()),
      [&](int i) { return Guarded(album[i].name, [&] { album[i].take(folder); }); },
      [&](int, bool isSound) { areSound &= isSound; });
  return areSound;
}

}  // namespace

void Shoot(World& world, const std::filesystem::path& file) {
  const Vec2 size = world.services.device->ScreenSize();
  Screen screen(static_cast<int>(size.x), static_cast<int>(size.y));
  world.Get<Drawing>().DrawOn(screen);
  // A bare file name has no parent folder, so there is nothing to make.
  if (file.has_parent_path()) std::filesystem::create_directories(file.parent_path());
  if (!screen.SaveShot(file)) throw std::runtime_error(Text("cannot write ", file.string()));
}

bool TakePictures(Arguments& arguments) {
  const std::string only = arguments.Value("--only");
  const std::filesystem::path folder = arguments.Word();
  const std::string wanted = arguments.Word("all");
  arguments.Finish();

  std::map<std::string_view, Album> albums;
  // `albums[group]` creates the album on first use, so the map stays empty just when no group has
  // the wanted name.
  for (const auto& [group, fill] : kAlbums)
    if (wanted == "all" || wanted == group) fill(albums[group]);
  if (albums.empty()) throw std::invalid_argument(Text("there is no group ", wanted));
  // Exact names are looked for in each group by itself: a group without one still keeps its
  // partial matches, even if another group has the exact name.
  for (auto& [group, album] : albums) Choose(album, only);
  // Groups left without pictures are dropped, so no empty folder is made for them, and an empty
  // map means that the name matched nowhere.
  std::erase_if(albums, [](const auto& entry) { return entry.second.empty(); });
  if (albums.empty()) throw std::invalid_argument(Text("there is no picture of ", only));

  bool areSound = true;
  // `&=` does not short-circuit as && would, so the remaining groups are still taken after one has
  // failed.
  for (const auto& [group, album] : albums) areSound &= Take(album, folder / group);
  return areSound;
}

}  // namespace game
