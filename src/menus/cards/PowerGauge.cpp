/*
 * Compares the player's total power with what a fight needs and sets texts, colours and warning
 * marks from that one comparison.
 */
#include "menus/cards/PowerGauge.h"

#include "progression/Prices.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/PowerManager.h"

namespace game {
namespace {

constexpr Color kName{0.65f, 0.69f, 0.74f, 1};

}  // namespace

void PowerGauge::Show(int needed) {
  const int power = PowerManager::TotalPower();
  // Equal power is enough: 3270 of 3270 passes, 3218 of 3270 does not. With 0 needed nothing is
  // lacking, and the text below drops the second number.
  const bool isTooLow = power < needed;
  txt_Name->text =
      GetText(isTooLow ? Localization0::Weapons_Too_Weak : Localization0::Weapon_Power);
  txt_Name->color = isTooLow ? kLacking : kName;
  txt_Power->text = needed > 0 ? Text(power, " / ", needed) : Text(power);
  txt_Power->color = isTooLow ? kLacking : kEnough;
  for (const Ref<SceneObject>& mark : obj_TooLow) mark->Switch(isTooLow);
}

}  // namespace game
