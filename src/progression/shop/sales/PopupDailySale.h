#pragma once

#include "engine/ui/Label.h"
#include "progression/popups/WidePopup.h"
#include "progression/shop/InappPopup.h"

namespace game {

class PackTile;

// The pack of the day, or on some days the news that gems come double.
class PopupDailySale : public WidePopup {
 public:
  static constexpr std::string_view kTemplate = "Popup/DailySale";

  Ref<PackTile> packDailySale;
  Ref<Label> txtCountdownDailySale;
  Ref<SceneObject> ObjOverrideDailySale;  // the double gems
  std::function<void()> obtained;

  void OnShowDailySale();  // nothing if the player has taken it
  void OnShowDailySaleRandom();
  void OnShowDoubleGem();
  void ShowInapp(INAPP_TYPE type);

  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(PopupDailySale, (WidePopup),
                       (packDailySale, txtCountdownDailySale, ObjOverrideDailySale, ShowInapp), (),
                       ())

 private:
  void ShowPack(int id, bool isOfTheDay);
};

}  // namespace game
