/*
 * Shows the partner in a co-operative fight: Init picks the portrait and the full health that
 * later health updates are measured against.
 */
#include "multiplayer/match/CoOpPlayerHUD.h"

#include "multiplayer/lobby/PvP_PlayerProperty.h"

namespace game {

void CoOpPlayerHUD::Init(int charactorId, float MaxHP) {
  targetHUD->Switch(true);
  for (int id = 0; id < std::ssize(avatar); ++id) avatar[id]->Switch(id == charactorId);
  this->MaxHP = MaxHP;
  slideHp->value = 1;
  IsInit = true;
}

void CoOpPlayerHUD::ShowName(SceneObject& soldier, int actorNumber) const {
  const RoomPlayer partner = Room().PlayerOf(actorNumber);
  if (!partner) return;
  txtName->text = ShownName(partner);
  nameTag->target = soldier;
  nameTag->object().Switch(true);
}

void CoOpPlayerHUD::DeActive() const {
  targetHUD->Switch(false);
  nameTag->object().Switch(false);
}

void CoOpPlayerHUD::ChangeHPSlide(float HPCurrent) const {
  // Before Init MaxHP is zero, which gives an empty bar instead of a division by zero; 30 of 120
  // gives 0.25.
  slideHp->value = MaxHP > 0 ? Clamp01(HPCurrent / MaxHP) : 0;
}

}  // namespace game
