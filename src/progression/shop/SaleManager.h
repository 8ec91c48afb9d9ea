#pragma once

#include <array>
#include <memory>

#include "progression/shop/ProfileStarterPack.h"

namespace game {

// Decides at the start of the game whether a new day has begun, and what is on offer.
class SaleManager {
 public:
  enum class TYPE_SALE { Double_Gem, StarterPack_1, DailySale };

  static SaleManager& Instance();

  void OnInit();
  void OnCalculatorStarterPack();
  void CheckSale();  // when the main menu starts

  TYPE_SALE OnShowSalePack() const;
  bool HasSaleClientToday() const;
  bool HasSaleServerToday();
  void TurnOffSaleServer();
  int IDSale() const;       // the gem pack to show first; -1: none
  float ValueSale() const;  // the part of its gems that a gem pack gives on top
  void SetSale(int id, float value);

  std::array<ProfileStarterPack, 3>& profileStarterPacks() const;
  int CountSaleSesion = 0;  // packs that result screens have offered since the program began
  int IDStarterPack = 0;
  bool isStarterPackReady = false;  // the player does not have all of them
  bool isStarterPack3Day = false;   // the daily sale takes their place
  bool isShowAll = false;           // each has had its turn

 private:
  struct Saved;
  std::shared_ptr<Saved> saved_;
  int countSaleServer_ = 0;
};

}  // namespace game
