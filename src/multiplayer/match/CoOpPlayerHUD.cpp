#include "multiplayer/match/CoOpPlayerHUD.h"

namespace game {

void CoOpPlayerHUD::Init(int charactorId, float MaxHP) {
  targetHUD->Switch(true);
  for (int id = 0; id < std::ssize(avatar); ++id) avatar[id]->Switch(id == charactorId);
  this->MaxHP = MaxHP;
  slideHp->value = 1;
  IsInit = true;
}

void CoOpPlayerHUD::ChangeHPSlide(float HPCurrent) const {
  slideHp->value = MaxHP > 0 ? Clamp01(HPCurrent / MaxHP) : 0;
}

}  // namespace game
