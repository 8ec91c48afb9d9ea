#pragma once

#include <array>
#include <boost/describe.hpp>

#include "core/data/ELevel.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace game {

class MapProfile;
struct MissionDataLevel;

// The marker of a level on its map.
class LevelWorldMap : public Component {
 public:
  enum Mode { Normal = 0, Boss = 2, Special = 4 };  // with any other it hides

  int mode = Normal;
  int eLevel = 0;  // an `ELevel`
  int Map = 0;
  int Level = 0;  // within the map
  bool isStartLevelOfMap = false;
  int idBoss = -1;
  Ref<Image> levelImage;
  Asset<Sprite> imgLevelUnlock, imgLevelLocked, imgStar, imgStar_Locked;
  std::array<Ref<Image>, 3> Stars;
  Ref<Label> txtLevel;
  Asset<Sprite> imgLine, imgLineLocked;
  Ref<Image> img_line;  // the path to the next marker
  Ref<SceneObject> objBonusCoin;
  std::array<int, 3> amountStarActive{};  // completed missions, by difficulty

  const MapProfile& Profile() const;
  const MissionDataLevel& Missions(int difficulty) const;

  // Without a next marker there is no path. All paths lie in one object, below all markers.
  void LayPath(const Ref<LevelWorldMap>& next, SceneObject& paths);
  void OnShow(int difficulty);
  void ShowStar(int difficulty);
  void SetUnLocked() { levelImage->sprite = imgLevelUnlock; }
  void SetLocked() { levelImage->sprite = imgLevelLocked; }
  void DisableBonusCoin();

  BOOST_DESCRIBE_CLASS(LevelWorldMap, (),
                       (mode, eLevel, Level, levelImage, imgLevelUnlock, imgLevelLocked, imgStar,
                        imgStar_Locked, Stars, txtLevel, imgLine, imgLineLocked, img_line,
                        objBonusCoin),
                       (), ())
};

}  // namespace game
