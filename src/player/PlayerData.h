#pragma once

#include "core/Game.h"

namespace game {

class KorrinProfile;
class PlayerMain;

// What the soldier brings into a level: his weapons and how fast and high he goes.
class PlayerData {
 public:
  PlayerData(PlayerMain& player, int idCharacter, int level);

  const int IDCharacter;
  int IDGUN1 = 0;   // main gun
  int IDGUN2 = -1;  // special gun; none before he finds one
  int IDKnife = 1;
  int IDGrenades = 0;

  float gravity = -25;       // units/s²
  float groundDamping = 20;  // how fast he gains and loses speed
  float runSpeedNormal = 0;  // units/s
  float runSpeedSlow = 0;    // units/s, backwards
  float jumpHeight = 0;      // units
  KorrinProfile& korrinProfile;

  void LoadProfile();
  void LoadOnlineProfile(int idgun1, int idKnife, int idGrenades, bool useOptionLevel,
                         int Gun1_Level);
  void InitGun1(int id, bool useOptionLevel, int optionLevel);  // and puts it in his hands
  float HPMax() const { return HPMax_; }
  void IfNotEnoughBullet();  // back to the main gun

 private:
  void InitGuns(int id, bool useOptionLevel, int optionLevel);

  PlayerMain& player_;
  const float HPMax_;
};

}  // namespace game
