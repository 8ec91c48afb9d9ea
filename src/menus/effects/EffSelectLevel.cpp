/*
 * Lends one ring to whichever level is chosen: Show hangs it under that level, and Hide returns it
 * to its waiting place.
 */
#include "menus/effects/EffSelectLevel.h"

namespace game {

void EffSelectLevel::Show(SceneObject& parent, bool isBoss) {
  imgEff->sprite = spriteEff[isBoss];
  particle->startColor = isBoss ? bossColor : nomalColor;
  object().SetParent(parent);
  // Position and scale are relative to the parent, so they are set after it changes.
  object().SetLocalPosition({});
  object().SetLocalScale({1, 1});
  object().Switch(true);
}

void EffSelectLevel::Hide() {
  object().SetParent(tranf_parent);
  object().SetLocalPosition({});
  object().Switch(false);
}

void EffSelectLevel::EachFrame() {
  SceneObject& ring = imgEff->object();
  ring.SetLocalRotation(Repeat(ring.localRotation() + 1, 360));
}

}  // namespace game
