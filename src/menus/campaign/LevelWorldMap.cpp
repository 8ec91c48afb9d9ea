/*
 * Draws a level's marker for one difficulty: its picture, label, stars and the path leading on.
 * Whether the level is open comes from the saved profile, while the stars are counted from the
 * completed missions in the data tables. That count stays in amountStarActive, where the star
 * chests sum it, so OnShow has to run for a difficulty before its chests are filled.
 */
#include "menus/campaign/LevelWorldMap.h"

#include <cmath>
#include <numbers>

#include "core/data/DataLoader.h"
#include "core/data/ELevel.h"
#include "core/persistence/ProfileManager.h"
#include "engine/SceneObject.h"
#include "menus/campaign/CampaignProfile.h"

namespace game {

const MapProfile& LevelWorldMap::Profile() const {
  if (mode != Special) return ProfileManager::_CampaignProfile->MapsProfile.at(eLevel);
  // Special levels have their own list, so the first special number is subtracted to give an index
  // from 0.
  return *ProfileManager::MapSpecialProfiles.at(eLevel - GameConfig::START_LEVEL_SPECIAL);
}

const MissionDataLevel& LevelWorldMap::Missions(int difficulty) const {
  using Tables = DataLoader;
  if (mode == Special) {
    const std::array tables{&Tables::missionDataRoot_Normal_S, &Tables::missionDataRoot_Hard_S,
                            &Tables::missionDataRoot_SuperHard_S};
    return tables.at(difficulty)->at(eLevel - GameConfig::START_LEVEL_SPECIAL).missionDataLevel;
  }
  const std::array tables{&Tables::missionDataRoot_Normal, &Tables::missionDataRoot_Hard,
                          &Tables::missionDataRoot_SuperHard};
  return tables.at(difficulty)->at(eLevel).missionDataLevel;
}

void LevelWorldMap::LayPath(const Ref<LevelWorldMap>& next, SceneObject& paths) {
  SceneObject& path = img_line->object();
  path.Switch(static_cast<bool>(next));
  if (!next) return;
  // A way of (30, 40) gives a path 50 long, turned by about 53 degrees. Offset and position are in
  // the markers' local frame, which the paths object has to share.
  const Vec2 way = next->object().localPosition() - object().localPosition();
  path.SetParent(paths, SceneObject::Pose::KeepLocal);
  path.SetLocalPosition(object().localPosition());
  path.SetLocalRotation(std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>);
  img_line->rect().size.x = way.Length();
}

void LevelWorldMap::OnShow(int difficulty) {
  if (mode != Normal && mode != Boss && mode != Special) return object().Switch(false);
  // Clearing all three counts leaves only the difficulty shown now with stars.
  amountStarActive = {};
  ShowStar(difficulty);
  txtLevel->object().Switch(mode != Boss);
  if (mode != Special) txtLevel->text = StageName(Map, Level);
  if (Profile().GetUnlocked(difficulty)) {
    SetUnLocked();
  } else {
    SetLocked();
  }
  img_line->sprite = Profile().GetStar(difficulty) > 0 ? imgLine : imgLineLocked;
}

void LevelWorldMap::ShowStar(int difficulty) {
  if (difficulty < 0 || difficulty >= std::ssize(amountStarActive)) return;
  amountStarActive[difficulty] = 0;
  for (size_t star = 0; star < Stars.size(); ++star) {
    const bool isEarned = Missions(difficulty).missionData[star].IsCompleted();
    Stars[star]->sprite = isEarned ? imgStar : imgStar_Locked;
    amountStarActive[difficulty] += isEarned;
  }
}

void LevelWorldMap::DisableBonusCoin() {
  if (objBonusCoin) objBonusCoin->Switch(false);
}

}  // namespace game
