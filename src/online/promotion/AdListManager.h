#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Resources.h"
#include "online/promotion/CrossAdsConfig.h"
#include "rtl_text/TextLocalization.h"

namespace game {

// The list of all our other games.
class AdListManager : public Component {
 public:
  std::string adItemPrefab;  // the template of a row
  Ref<SceneObject> scrollViewContent;
  TextLocalization title;
  Asset<CrossAdsConfig> config;

  void Init(Asset<CrossAdsConfig> games) { config = std::move(games); }
  void ShowCrossAdsList();  // adds its rows to those that it has
  void ShowAd() { ShowCrossAdsList(); }
  void HideAd();
  void OnClickAdsItem(int index);

  BOOST_DESCRIBE_CLASS(AdListManager, (), (adItemPrefab, scrollViewContent, title, HideAd), (), ())
};

}  // namespace game
