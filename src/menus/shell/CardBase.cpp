/*
 * Finishes a filled card: it fits the frame behind the amount to the text and dresses the border
 * by the item's rarity.
 */
#include "menus/shell/CardBase.h"

#include <algorithm>

namespace game {
namespace {

constexpr int kFirstRarityWithBorder = 2;
constexpr float kFrameInset = 90;  // from the left, for an amount without letters
constexpr float kLetterWidth = 10;

// In UTF-8 only continuation bytes look like 10xxxxxx, so this counts code points, not bytes.
bool BeginsLetter(char byte) { return (byte & 0xc0) != 0x80; }

}  // namespace

void CardBase::ShowBorderEffect() {
  if (rectAmountBase && txt_Amount && !txt_Amount->text.empty()) FitAmountFrame();
  if (!skeletonBorder) return;
  // Rarity 2 gives look 0 and rarity 4 gives look 2; beyond the lists, `at` throws.
  const int look = LookOf(item).rarity - kFirstRarityWithBorder;
  skeletonBorder->object().Switch(look >= 0);
  if (look < 0) return;
  skeletonBorder->skin = skinRank.at(look);
  skeletonBorder->Play(0, animSkin.at(look), true);
}

// Its left edge moves and its right edge stays.
void CardBase::FitAmountFrame() {
  UiRect& frame = *rectAmountBase;
  const float wanted =
      kFrameInset - kLetterWidth * std::ranges::count_if(txt_Amount->text, BeginsLetter);
  const Vec2 place = frame.anchoredPosition();
  // Four letters want the left edge at 50. From 70 the shift is -20: the width grows by 20, and a
  // central pivot moves by -10.
  const float shift = wanted - (place.x - frame.size.x * frame.Pivot().x);
  frame.size.x -= shift;
  frame.SetAnchoredPosition({place.x + shift * (1 - frame.Pivot().x), place.y});
}

}  // namespace game
