/*
 * Declares the form where weapons, boosters and soldier are chosen before a fight. Whoever opens
 * it first calls PrepareFor, because the type is static and steers title, power check and start.
 * Lists and indices are copies of profile data: the Show and Reload methods fill them, and Cycle
 * changes the indices through the arrow buttons.
 */
#pragma once

#include <array>
#include <vector>

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "menus/loadout/InforWeaponLoadout.h"
#include "menus/shell/FormBase.h"

namespace platform {
class Rooms;
}

namespace game {

class CardBooster;
class CardWeaponLoadout;
class PowerGauge;
enum class EBooster : int;

// Where the player equips himself, and starts the fight that another form has chosen.
class FormLoadout : public FormBase {
 public:
  enum Type { Shop, Campaign, BossMode, Endless, Special_Campaign, PVP, CoOp };
  // The values index cardsWeaponLoadout and arrive as plain ints from the buttons. GunMain to Bomb
  // also serve as tab numbers in OpenFormWeapon.
  enum Slot { GunMain, GunSpecial, Melee, Bomb, Health, kSlotCount };

  // Static, so the choice outlives this form when the scene changes. ShowBoosters clears and
  // refills it.
  static inline std::vector<EBooster> indexBoostersSelected;  // until the level shows them

  static void PrepareFor(Type type) { typeForm = type; }  // what follows on it, in any scene

  std::array<Ref<CardWeaponLoadout>, kSlotCount> cardsWeaponLoadout;  // special guns have none
  Ref<SceneObject> obj_Boosters;                                      // holds their cards
  Ref<PowerGauge> power;
  Ref<Label> txt_NameCharacter, txt_PowerCharacter, txt_Health, txt_Speed, txt_Stamina;
  Ref<Label> txt_BtnUpgradeCharacter;
  Ref<Image> img_Character;
  Ref<SceneObject> obj_ButtonStart;
  Ref<Label> txt_TooltipBooster;
  Ref<SceneObject> obj_TooltipBooster;
  Ref<UiRect> rect_Left, rect_Right;

  // Positions in the lists below, which equal the ids stored in the profile.
  int indexGunMain = 0;
  int indexMelee = 0;
  int indexBomb = 0;
  std::vector<InforWeaponLoadout> dataGunMain, dataGunSpecial, dataMelee, dataBomb;
  InforWeaponLoadout datarHealth;
  std::vector<Ref<CardBooster>> listBooster;

  void Show() override;
  void FitScreen() override;
  // The shop may have sold grenades, medkits or boosters, so the counts are read again.
  void ReturnFromShop() override { ReloadAmount(); }
  // Skips the power check that BtnStart makes; the flag isn't read.
  void StartGame(bool isByButton);
  static void ChooseAllBoostersAtFirst();  // until the player has said otherwise

  void BtnStart();
  void BtnNextWeapon(int slot) { Cycle(slot, 1); }
  void BtnBackWeapon(int slot) { Cycle(slot, -1); }
  void BtnSelectBooster(CardBooster& card);
  void BtnBuyBooster(CardBooster& card);
  void BtnBuyBomb();
  void BtnBuyHP();
  void BtnChangeWeapon(int tab);
  void BtnChangeChar();
  void BtnCloseTooltipBooster();

  void OpenFormWeapon(int tab);
  void OpenFormCharacter();
  void ReloadTotalPower();
  void ReloadGunMain();
  void ReloadMelee();
  void ReloadBomb();
  void ReloadHP();
  void ReloadAmount();
  // Special guns are found in the level, not chosen here.
  void ReloadGunSpecial() {}
  // Kept empty, as is Cycle for this slot.
  void NextGunSpecial() {}
  void BackGunSpecial() {}

  void AtStart() override;
  void WhenSwitchedOn() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(FormLoadout, (FormBase),
                       (cardsWeaponLoadout, obj_Boosters, power, txt_NameCharacter,
                        txt_PowerCharacter, txt_Health, txt_Speed, txt_Stamina,
                        txt_BtnUpgradeCharacter, img_Character, obj_ButtonStart, txt_TooltipBooster,
                        obj_TooltipBooster, rect_Left, rect_Right, BtnStart, BtnNextWeapon,
                        BtnBackWeapon, BtnBuyBomb, BtnBuyHP, BtnChangeWeapon, BtnChangeChar,
                        BtnCloseTooltipBooster),
                       (), ())

 private:
  // Keeps its value until the next PrepareFor, even when the form is built anew in another scene.
  static inline Type typeForm = Shop;

  int PowerNeeded() const;
  void ShowTitle();
  void ShowSoldier();
  void ShowBoosters();
  void ShowWeapons();
  void Cycle(int slot, int step);
  void SelectBooster(CardBooster& card);
  void BuyBooster(CardBooster& card);
  void ShowTooltip(const CardBooster& card);
  void HideTooltip();
  void Start();
  void StartLevel();
  void StartBoss();
  void StartMatch();

  // Held so that a newer tooltip or a manual close can stop the pending hide.
  RoutineHandle hidingTooltip_;
  Ref<platform::Rooms> rooms_;  // while it waits for the start of a match
};

}  // namespace game
