#pragma once

#include "engine/motion/PresetTween.h"
#include "menus/shell/CardBase.h"

namespace game {

class LevelWorldMap;
class WorldMapProfile;

// A map of the campaign in the list of maps.
class CardCampaign final : public CardBase {
 public:
  Ref<SceneObject> obj_Map;  // the painted map with its markers
  Ref<SceneObject> obj_starOfMap;
  Color colorAround;                                   // of the sea around it
  Ref<PresetTween> twn_ListLevel, twn_ListLevelScale;  // bring a marker near
  WorldMapProfile* _mapProfile = nullptr;
  std::vector<Ref<LevelWorldMap>> levelWorldMap;

  BOOST_DESCRIBE_CLASS(CardCampaign, (CardBase), (obj_Map, obj_starOfMap, colorAround), (), ())
};

}  // namespace game
