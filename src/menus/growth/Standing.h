#pragma once

#include <string>

#include "core/Game.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace game {

class CardWeapon;

// How far a weapon or a soldier has come.
struct Standing {
  std::string name;
  Asset<Sprite> picture;
  int level = 0;  // from 0
  int rank = 0;   // the one that it began with, and all rank-ups
  int power = 0;

  std::string LevelText() const;
  Color RankColor() const;
  Asset<Sprite> RankIcon() const;
  void ShowOn(CardWeapon& card) const;
  // On the plate of a form.
  void ShowOn(Label& nameLine, Image& ground, Image& rankIcon, Label& powerLine) const;
};

}  // namespace game
