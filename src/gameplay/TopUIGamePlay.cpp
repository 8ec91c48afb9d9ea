/*
 * Switches on the icons of the chosen boosters, then lines up the visible ones.
 */
#include "gameplay/TopUIGamePlay.h"

#include <utility>

#include "engine/SceneObject.h"
#include "engine/ui/UiRect.h"
#include "menus/loadout/FormLoadout.h"
#include "player/EBooster.h"

namespace game {

constexpr Vec2 kFirstPlace{-41, 51};  // interface units
constexpr float kSpacing = 27;

void TopUIGamePlay::AtCreation() {
  // The exchange empties the static list, so the choice holds for one creation only.
  for (const EBooster booster : std::exchange(FormLoadout::indexBoostersSelected, {}))
    if (booster != EBooster::MEDKIT)
      ListIcon.at(static_cast<int>(booster) - static_cast<int>(EBooster::SPEED))->Switch(true);
  int shown = 0;
  for (const Ref<SceneObject>& icon : ListIcon)
    if (icon->isSwitchedOn())
      UiRect::Of(*icon).SetAnchoredPosition({kFirstPlace.x + kSpacing * shown++, kFirstPlace.y});
}

}  // namespace game
