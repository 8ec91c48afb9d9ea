/*
 * Animates one card of a soldier carousel. The Lerp methods move scale, shade, colour and height
 * one step towards a goal, so they have to be called again each frame. Scale and height go by the
 * frame's duration, the colours by the frame number. The other methods switch stars, locks and the
 * price at once.
 */
#include "menus/unused/UILevelCard.h"

#include "core/persistence/InforCharactor.h"
#include "core/persistence/ProfileManager.h"
#include "engine/World.h"

namespace game {
namespace {

constexpr int kMostStars = 3;
constexpr float kGrowth = 10;  // of the way left, each second
constexpr float kRise = 5;     // the same
constexpr float kShadow = 0.4f;
constexpr Color kDim{0.5f, 0.5f, 0.5f, 1};

bool IsLocked(int soldier) { return !ProfileManager::InforChars.at(soldier)->IsUnLocked; }

// Colours blend in the first second of the game; later they change at once.
float ColorStep() { return Clamp01(World::Current().frameNumber() * kFrameTime); }

}  // namespace

void UILevelCard::AtStart() {
  if (ObjPrice) ObjPrice->Switch(IsLocked(ProfileManager::CHARACTER_MAX - 1));
}

// More than three stars count as three, and zero or less lights none.
void UILevelCard::SetStar(int number) {
  for (int i = 0; i < std::min(number, kMostStars); ++i) Stars.at(i)->object().Switch(true);
}

void UILevelCard::SetUnlockChar(bool isUnlocked) {
  isUnLocked = isUnlocked;
  imgTextChar->object().Switch(!isUnlocked);
  skeleton_Lock->object().Switch(!isUnlocked);
}

void UILevelCard::LerpScale(float scale) {
  // A frame of 0.02 s covers a fifth of the way: from 1 towards 1.5 the scale becomes 1.1.
  // Clamping keeps a long frame from overshooting.
  object().SetLocalScale(
      Lerp(object().localScale(), {scale, scale}, Clamp01(FrameTime() * kGrowth)));
}

void UILevelCard::LerpBGShadow(bool center) {
  isCenter = center;
  BGShadow->color = Lerp(BGShadow->color, Color().WithAlpha(center ? 0 : kShadow), ColorStep());
}

void UILevelCard::LerpColor(bool center) {
  isCenter = center;
  const Color light = center ? Color() : kDim;
  charactor->color = Lerp(charactor->color, light, ColorStep());
  if (skeleton_Lock->object().isActive())
    skeleton_Lock->color = Lerp(skeleton_Lock->color, light, ColorStep());
}

void UILevelCard::LerpPosition(bool center) {
  // Only a locked soldier's price follows the middle place; that of an unlocked one is left as it
  // is.
  if (ObjPrice && IsLocked(level)) ObjPrice->Switch(center);
  isCenter = center;
  Vec2 place = charactor->object().localPosition();
  place.y = Lerp(place.y, center ? yMax : yMin, Clamp01(FrameTime() * kRise));
  charactor->object().SetLocalPosition(place);
}

}  // namespace game
