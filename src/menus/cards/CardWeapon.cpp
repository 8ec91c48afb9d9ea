/*
 * Fills in a weapon card's fragment bar and its rank effect.
 */
#include "menus/cards/CardWeapon.h"

#include "menus/cards/CardAttributeWeapon.h"

namespace game {

void CardWeapon::ShowFragments(int have, int need) {
  txtFragment->text = Text(have, "/", need);
  imageProgressFragment->fillAmount = FillOf(have, need);
}

// The effect's object is switched on before the clip starts, and the clip loops on track 0.
void CardWeapon::ShowRankEffect(const std::string& clip) {
  obj_EffectByRank->object().Switch(!clip.empty());
  if (!clip.empty()) obj_EffectByRank->Play(0, clip, true);
}

}  // namespace game
