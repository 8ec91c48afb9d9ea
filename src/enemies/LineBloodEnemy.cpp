/*
 * Draws health as the horizontal scale of sprites. Show sets the bar to the new share at once, and
 * AfterUpdates then fades bar and strip out while the strip shrinks toward the bar.
 */
#include "enemies/LineBloodEnemy.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Smoothing.h"

namespace game {
namespace {

constexpr float TIME_HIDE = 3;  // s

void SetFilled(const Ref<SpriteRenderer>& sprite, float part) {
  sprite->object().SetLocalScale({part, 1});
}

float Filled(const Ref<SpriteRenderer>& sprite) { return sprite->object().localScale().x; }

}  // namespace

void LineBloodEnemy::Show(float hpCurrent, float HP, bool isAutoHide) {
  isAutoHide_ = isAutoHide;
  SetAlpha(1, 1);
  // Must come before the bar is rescaled, as the strip takes over the share shown until now: on a
  // drop from 80 to 50 of 100 it starts at 0.8.
  if (lineFx) SetFilled(lineFx, Filled(lineSprite[1]));
  SetFilled(lineSprite[1], HP > 0 ? Clamp01(hpCurrent / HP) : 0);
  countdown_ = TIME_HIDE;
}

void LineBloodEnemy::Reset() {
  SetFilled(lineSprite[1], 1);
  if (lineFx) SetFilled(lineFx, 1);
  SetAlpha(0, 0);
  countdown_ = 0;
}

void LineBloodEnemy::Hide() { object().Switch(false); }

void LineBloodEnemy::AfterUpdates() {
  if (countdown_ <= 0 || !isAutoHide_ || !lineFx || object().IsHeld()) return;
  countdown_ = std::max(countdown_ - FrameTime(), 0.0f);
  SetAlpha(countdown_ / TIME_HIDE, countdown_ / TIME_HIDE / 2);
  // A full width takes 3 s, so a gap of 0.3 closes in 0.9 s.
  SetFilled(lineFx, MovedToward(Filled(lineFx), Filled(lineSprite[1]), FrameTime() / TIME_HIDE));
}

void LineBloodEnemy::SetAlpha(float bar, float strip) {
  for (const Ref<SpriteRenderer>& sprite : lineSprite) sprite->color = Color().WithAlpha(bar);
  if (lineFx) lineFx->color = Color().WithAlpha(strip);
}

}  // namespace game
