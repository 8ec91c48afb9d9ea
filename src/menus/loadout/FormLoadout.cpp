/*
 * Fills the loadout screen from the saved profile, writes the player's choices back to it, and
 * starts the fight. Show reloads everything in a fixed order; later a button changes one index or
 * booster and only the part concerned is redrawn. The static form type, set before the form opens,
 * decides the title, the power needed and which start path runs. Levels and bosses load their
 * scene directly, while a PVP match starts only when the start event comes back from the room's
 * master. Menu().async marks a load under way and blocks a second start.
 */
#include "menus/loadout/FormLoadout.h"

#include <algorithm>
#include <optional>

#include "bosses/EBoss.h"
#include "core/ThisPlatform.h"
#include "core/data/DataLoader.h"
#include "core/data/ELevel.h"
#include "core/data/ReadTable.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "engine/Utf8.h"
#include "fx/AudioController.h"
#include "gameplay/GameMode.h"
#include "gameplay/result/MatchTitle.h"
#include "menus/boss_mode/FormBossMode.h"
#include "menus/cards/CardBooster.h"
#include "menus/cards/CardWeaponLoadout.h"
#include "menus/cards/PowerGauge.h"
#include "menus/character/NV_UI.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/ReadingOrder.h"
#include "menus/shell/TopBar.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "online/analytics/FireBaseManager.h"
#include "platform/rooms/Rooms.h"
#include "player/BoosterProfile.h"
#include "player/KorrinProfile.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/PopupBuy.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupWarningUpgrade.h"
#include "progression/rewards/PowerManager.h"
#include "tools/autocheck/AutoCheckLevel.h"

namespace game {
namespace {

using Tutorials = TutorialUIManager;
using Weapons = std::vector<InforWeaponLoadout>;

constexpr std::uint8_t kStartEvent = 0;                                    // of a room
constexpr float kTooltipTime = 5;                                          // s
// ShowWeapon indexes this with base rank plus rank-ups, so it covers totals 0 to 4. An empty name
// means that no effect is played.
constexpr std::string_view aniRank[] = {"", "", "capa", "caps", "capss"};  // by rank class

// By `EBooster`
constexpr Localization0 kBoosterEffects[] = {
    Localization0::Restore_the_health_fully,
    Localization0::Increase_movement_speed,
    Localization0::Increase_30_damage,
    Localization0::Decrease_Special_Skill_cooldown,
    Localization0::Have_20_chance_to_deal_x3_Crit_Damage,
    Localization0::Increase_50_hostage_s_health,
    Localization0::Auto_collect_Golds,
    Localization0::Decrease_30_enemies_damage,
    Localization0::Increase_Rank_experiences_for_completed_mission_objectives,
    Localization0::Increase_looted_gold_during_mission,
};

BoosterProfile& Boosters() { return *ProfileManager::boosterProfile; }

// SPEED, for instance, is kept under "gui.campaign.active.booster.SPEED". The enumerator's name is
// part of the key, so renaming one loses the player's saved choice.
std::string KeyOf(EBooster booster) {
  return Text("gui.campaign.active.booster.", boost::describe::enum_to_string(booster, ""));
}

// Keeps three places in step: the mark on the card, the profile's use flag and the static list.
// Erasing before adding keeps a booster from being listed twice. The lasting preference isn't
// written here; SelectBooster does that.
void TakeAlong(CardBooster& card, bool isTaken) {
  card.obj_Active->Switch(isTaken);
  Boosters().SetUseItem(card.booster, isTaken);
  std::erase(FormLoadout::indexBoostersSelected, card.booster);
  if (isTaken) FormLoadout::indexBoostersSelected.push_back(card.booster);
}

// The nearest one in that direction that the player owns.
std::optional<int> Neighbour(const Weapons& weapons, int index, int step) {
  // Starts one step away from the index and doesn't wrap round. With only 0 and 3 owned, going up
  // from 0 gives 3, and going up from 3 gives nothing. A step of 0 would never move on.
  for (index += step; index >= 0 && index < std::ssize(weapons); index += step)
    if (weapons[index].isUnlock) return index;
  return std::nullopt;
}

// Draws what the weapon slots have in common. A base rank of 1 with 2 rank-ups gives rank 3, hence
// that rank's icon and the "caps" effect. An arrow shows only if Neighbour finds an owned weapon
// on its side, and an index outside the list throws.
void ShowWeapon(CardWeaponLoadout& card, const Weapons& weapons, int index) {
  const InforWeaponLoadout& weapon = weapons.at(index);
  const int rank = weapon.rankBase + weapon.rankUpped;
  card.img_Main->sprite = weapon.spriteWeapon;
  card.txt_Name->text = weapon.nameWeapon;
  card.txt_Power->text = Text(weapon.power);
  card.img_Rank->sprite = PopupManager::Instance()->sprite_IconRankItem.at(rank);
  card.buttonBack->Switch(Neighbour(weapons, index, -1).has_value());
  card.buttonNext->Switch(Neighbour(weapons, index, 1).has_value());
  // The effect is optional: a card without one is finished here.
  if (!card.obj_EffectByRank) return;
  card.obj_EffectByRank->object().Switch(!aniRank[rank].empty());
  if (!aniRank[rank].empty()) card.obj_EffectByRank->Play(0, aniRank[rank], true);
}

// Without the marks that only keep Persian letters from joining.
size_t LettersIn(std::u32string_view text) {
  return text.size() - std::ranges::count(text, U'\u200C');
}

std::string BossTitle() {
  // Cut as code points, because cutting UTF-8 bytes could split a character.
  std::u32string name = CodePoints(UpperCase(NameOf(ProfileManager::bossCurrent)));
  if (ThisPlatform::Length() < 1.1f && LettersIn(name) > 16) name = name.substr(0, 14) + U"...";
  // Works on the result of the cut above. On the narrowest screens a name of 17 letters first
  // becomes 14 plus three dots, then 5 plus three dots.
  if (ThisPlatform::Length01() < 0.6f && name.size() > 6) name = name.substr(0, 5) + U"...";
  return Text(UpperCase(GetText(Localization0::Boss)), ": ", Utf8(name));
}

}  // namespace

// SPEED's key stands for the whole set: once it exists, nothing is written. Otherwise each missing
// key becomes 1, and a booster the player has already switched off keeps its 0. The loop counts
// through kBoosterEffects, so that table needs one entry for each booster, in enumerator order.
void FormLoadout::ChooseAllBoostersAtFirst() {
  Preferences& saved = World::Current().preferences;
  if (saved.Has(KeyOf(EBooster::SPEED))) return;
  for (int booster = 0; booster < std::ssize(kBoosterEffects); ++booster)
    if (!saved.Has(KeyOf(EBooster{booster}))) saved.Set(KeyOf(EBooster{booster}), 1);
}

// Collects the cards once; ShowBoosters and ReloadAmount then loop over this list and show nothing
// for a card that isn't in it.
void FormLoadout::AtStart() {
  listBooster = obj_Boosters->FindAllInChildren<CardBooster>();
  for (const Ref<CardBooster>& card : listBooster) {
    card->button->clicked.Add([this, card] { BtnSelectBooster(*card); });
    card->btn_Cost->clicked.Add([this, card] { BtnBuyBooster(*card); });
  }
}

// The order matters. The tutorial may reset the grenade to 0, which ShowWeapons must then read.
// ShowSoldier comes last because it ends by showing the total power, after the weapon choices have
// been written to the profile.
void FormLoadout::Show() {
  FormBase::Show();
  FitScreen();
  ShowTitle();
  if (!AutoCheckLevel::isAutoCheck && Menu().tutorial->StartIfDue(Tutorials::Tut_FormLoadout_1))
    ProfileManager::grenadeCurrentId->setValue(0);
  ShowBoosters();
  ShowWeapons();
  ShowSoldier();
  // An automatic check presses no button, so it goes straight to StartGame, past the power
  // warning.
  if (AutoCheckLevel::isAutoCheck) StartGame(false);
}

void FormLoadout::FitScreen() {
  const float notch = ThisPlatform::IsIphoneX() ? 60 : 0;
  // The soldier is drawn at 0.7 of full size when Length01 is 0 and at full size when it is 1; the
  // side panels below shrink only to 0.8.
  Menu().obj_Characters->SetLocalScale(Vec2{1, 1} * (0.7f + 0.3f * ThisPlatform::Length01()));
  ReadingOrder::PlaceAcross(*rect_Left, notch);
  // The notch offset has the opposite sign here, so that both panels move inwards.
  ReadingOrder::PlaceAcross(*rect_Right, -notch);
  for (const Ref<UiRect>& rect : {rect_Left, rect_Right})
    rect->object().SetLocalScale(Vec2{1, 1} * (0.8f + 0.2f * ThisPlatform::Length01()));
}

// Types without a branch leave the title as it was.
void FormLoadout::ShowTitle() {
  std::string& title = Menu().txt_NameForm->text;
  const int map = MenuManager::IDMapSelect;
  const int level = MenuManager::IDLevelSelect;
  if (typeForm == Campaign) {
    title = Text(UpperCase(GetText(Localization0::Campaign_Map)), ' ', StageName(map, level));
    Menu().tutorial->Advance(Tutorials::Tut_FormCampaign_1, 4);
  } else if (typeForm == Special_Campaign) {
    title = Text(UpperCase(GetText(Localization0::Campaign_Map_S)), StageName(map, level));
  } else if (typeForm == BossMode) {
    title = BossTitle();
  }
  // PVP keeps the button, which raises the start event instead of loading a scene.
  obj_ButtonStart->Switch(typeForm != Shop && typeForm != Endless && typeForm != CoOp);
}

// Options 0, 1 and 2 are read as health, speed and stamina.
void FormLoadout::ShowSoldier() {
  const int id = ProfileManager::settingProfile->IDChar;
  const KorrinProfile& soldier = *ProfileManager::korrins.at(id);
  txt_NameCharacter->text = soldier.name;
  txt_PowerCharacter->text = Text(soldier.Power());
  txt_Health->text = Text(soldier.GetOption(0));
  txt_Speed->text = Text(soldier.GetOption(1));
  txt_Stamina->text = Text(soldier.GetOption(2));
  img_Character->sprite = Menu().topUI->imagesKorrin.at(id);
  // Health alone decides whether the button offers an upgrade or says that the maximum is reached.
  const bool isAtTop = soldier.GetOption(0) >= soldier.GetMaxOption(0);
  txt_BtnUpgradeCharacter->text =
      GetText(isAtTop ? Localization0::Max_Upgrade : Localization0::Upgrade_Character);
  Menu().obj_Characters->SetLocalPosition({0.6f, 0});
  Menu().ShowSoldier();
  ReloadTotalPower();
}

// Rebuilds the selection from nothing: the list and the profile's use flags are cleared, then
// TakeAlong sets them again card by card. The enum value serves as index into kBoosterEffects, so
// it has to stay within that table.
void FormLoadout::ShowBoosters() {
  indexBoostersSelected.clear();
  Boosters().ResetAllItem();
  for (int i = 0; i < std::ssize(listBooster); ++i) {
    CardBooster& card = *listBooster[i];
    card.indexCard = i;
    card.idCard = static_cast<int>(card.booster);
    // The name is kept on the card as well, since BuyBooster passes it to the popup.
    card.txt_Name->text = card.nameDisplay = GetText(card.idName);
    card.inforBooster = GetText(kBoosterEffects[card.idCard]);
    card.img_Main->sprite = PopupManager::Instance()->sprite_Item.at(static_cast<int>(card.item));
    card.txt_Cost->text = Text(Boosters().GetItemPrice(card.booster));
    // Both conditions count. A booster with preference 1 but none in stock isn't taken, yet its
    // preference stays, so it is taken again at a later Show once the player owns some.
    TakeAlong(card, Boosters().GetItem(card.booster) > 0 &&
                        world().preferences.GetInt(KeyOf(card.booster)) == 1);
  }
}

// The indices come from the profile and the Reload methods write them back unchanged. All three
// must be read before the reloads, since ReloadAmount draws the grenade at indexBomb.
void FormLoadout::ShowWeapons() {
  dataGunMain = InforWeaponLoadout::MainGuns();
  dataGunSpecial = InforWeaponLoadout::SpecialGuns();
  dataMelee = InforWeaponLoadout::Melee();
  indexGunMain = *ProfileManager::rifleGunCurrentId;
  indexMelee = *ProfileManager::meleCurrentId;
  indexBomb = *ProfileManager::grenadeCurrentId;
  ReloadGunMain();
  ReloadMelee();
  ReloadAmount();
}

// For the fight that follows.
int FormLoadout::PowerNeeded() const {
  // Campaign and boss fights have a requirement; other types get 0, which leaves BtnStart nothing
  // to warn about as long as the total isn't negative.
  if (typeForm == Campaign)
    return PowerManager::TotalPowerRequireCampaign(MenuManager::IDDifficultSelect,
                                                   static_cast<int>(ProfileManager::eLevelCurrent));
  if (typeForm == BossMode)
    return PowerManager::TotalPowerRequireBossMode(GameMode::Instance().modeBossMode,
                                                   ProfileManager::bossCurrent);
  return 0;
}

void FormLoadout::ReloadTotalPower() { power->Show(PowerNeeded()); }

// Stores the index in the profile before drawing, so that a following ReloadTotalPower can count
// the new gun. ReloadMelee and ReloadBomb work the same way.
void FormLoadout::ReloadGunMain() {
  ProfileManager::rifleGunCurrentId->setValue(indexGunMain);
  ShowWeapon(*cardsWeaponLoadout[GunMain], dataGunMain, indexGunMain);
}

void FormLoadout::ReloadMelee() {
  ProfileManager::meleCurrentId->setValue(indexMelee);
  ShowWeapon(*cardsWeaponLoadout[Melee], dataMelee, indexMelee);
}

// Needs dataBomb to be loaded. ShowWeapon checks the index with at(), so a bad one throws before
// the unchecked access for the amount.
void FormLoadout::ReloadBomb() {
  ProfileManager::grenadeCurrentId->setValue(indexBomb);
  ShowWeapon(*cardsWeaponLoadout[Bomb], dataBomb, indexBomb);
  cardsWeaponLoadout[Bomb]->txt_Amount->text = Text(dataBomb[indexBomb].amountCurrent);
}

// The medkit has no rank, power or neighbours to show, so ShowWeapon isn't used.
void FormLoadout::ReloadHP() {
  CardWeaponLoadout& card = *cardsWeaponLoadout[Health];
  card.img_Main->sprite = datarHealth.spriteWeapon;
  card.txt_Name->text = datarHealth.nameWeapon;
  card.txt_Amount->text = Text(datarHealth.amountCurrent);
}

// Reads grenades and medkit afresh, because a purchase changes the profile and not the copies held
// here. It runs at Show, after a buying popup closes and on return from the shop. Which boosters
// are taken stays as it is.
void FormLoadout::ReloadAmount() {
  dataBomb = InforWeaponLoadout::Grenades();
  datarHealth = InforWeaponLoadout::Medkit();
  ReloadBomb();
  ReloadHP();
  for (const Ref<CardBooster>& card : listBooster)
    card->txt_Amount->text = Text(Boosters().GetItem(card->booster));
}

// Moves a slot to the next owned weapon in the direction of `step`. A main gun without a neighbour
// returns at once; melee and bomb fall back to their present index and are simply redrawn.
// GunSpecial is accepted and does nothing, while a slot such as Health is logged as an error.
void FormLoadout::Cycle(int slot, int step) {
  PopupManager::Click();
  if (slot == GunMain) {
    const std::optional<int> gun = Neighbour(dataGunMain, indexGunMain, step);
    if (!gun) return;
    indexGunMain = *gun;
    ReloadGunMain();
    // The soldier standing on the menu has to hold the newly chosen gun too.
    Menu().MainCharacters.at(ProfileManager::settingProfile->IDChar)->ShowGun(*gun);
  } else if (slot == Melee) {
    indexMelee = Neighbour(dataMelee, indexMelee, step).value_or(indexMelee);
    ReloadMelee();
  } else if (slot == Bomb) {
    indexBomb = Neighbour(dataBomb, indexBomb, step).value_or(indexBomb);
    ReloadBomb();
    // The tutorial asks for the forward arrow, so going back doesn't advance it.
    if (step > 0) Menu().tutorial->Advance(Tutorials::Tut_FormLoadout_1, 1);
  } else if (slot != GunSpecial) {
    Log::Error("Lỗi FormLoadout/", step > 0 ? "NextWeapon" : "BackWeapon");
  }
  ReloadTotalPower();
}

// A tap on a card toggles a booster that is in stock and offers to buy one that isn't.
void FormLoadout::BtnSelectBooster(CardBooster& card) {
  PopupManager::Click();
  if (Boosters().GetItem(card.booster) > 0) {
    SelectBooster(card);
  } else {
    BuyBooster(card);
  }
}

// Flips the present mark and saves the result, which ShowBoosters reads at the next Show. Taking a
// booster explains it in the tooltip; putting it back hides the tooltip.
void FormLoadout::SelectBooster(CardBooster& card) {
  const bool isTaken = !card.obj_Active->isSwitchedOn();
  TakeAlong(card, isTaken);
  world().preferences.Set(KeyOf(card.booster), isTaken ? 1 : 0);
  if (!isTaken) return HideTooltip();
  Menu().tutorial->Advance(Tutorials::Tut_FormLoadout_1, 5);
  ShowTooltip(card);
}

void FormLoadout::ShowTooltip(const CardBooster& card) {
  txt_TooltipBooster->text = card.inforBooster;
  obj_TooltipBooster->Switch(true);
  // Above both rows, none of which it hides.
  obj_TooltipBooster->SetPosition(
      {obj_TooltipBooster->position().x, listBooster.front()->object().position().y});
  // The earlier timer is stopped so that it can't cut the new text short: with one tooltip opened
  // at 0 s and another at 3 s, the second stays until 8 s.
  hidingTooltip_.Stop();
  hidingTooltip_ = After(kTooltipTime, [this] { obj_TooltipBooster->Switch(false); });
}

void FormLoadout::BtnCloseTooltipBooster() {
  PopupManager::Click();
  HideTooltip();
}

void FormLoadout::HideTooltip() {
  hidingTooltip_.Stop();
  obj_TooltipBooster->Switch(false);
}

void FormLoadout::BtnBuyBooster(CardBooster& card) {
  PopupManager::Click();
  BuyBooster(card);
}

// Remembers the stock from before the popup, to tell a first purchase from a refill.
void FormLoadout::BuyBooster(CardBooster& card) {
  const int before = Boosters().GetItem(card.booster);
  PopupBuy& popup = *Menu().popupBuy;
  popup.Show(PopupBuy::ItemType::Booster, card.idCard, card.item, card.nameDisplay,
             card.img_Main->sprite, Boosters().GetItemPrice(card.booster), before);
  popup.OnClosed = [this, &card, before] {
    Menu().popupBuy->OnClosed = nullptr;
    ReloadAmount();
    // From 0 to 3 counts as first, so the booster is also taken along at once. From 2 to 5 only
    // the amounts change, and the player's choice stands. Closing without buying leaves 0 and
    // selects nothing.
    const bool isFirst = before <= 0 && Boosters().GetItem(card.booster) > 0;
    if (isFirst && !card.obj_Active->isSwitchedOn()) SelectBooster(card);
  };
}

// Offers the grenade now shown in the slot; afterwards the amounts are read again, while indexBomb
// stays.
void FormLoadout::BtnBuyBomb() {
  PopupManager::Click();
  const InforWeaponLoadout& bomb = dataBomb.at(indexBomb);
  Menu().popupBuy->Show(PopupBuy::ItemType::Bomb, indexBomb,
                        PopupManager::ConvertToIndexItem(ItemConvert::Bomb, indexBomb),
                        bomb.nameWeapon, bomb.spriteWeapon, bomb.cost, bomb.amountCurrent);
  Menu().popupBuy->OnClosed = [this] { ReloadAmount(); };
}

// The medkit is sold under the Booster type although it has a slot of its own. Unlike BuyBooster,
// closing the popup selects nothing.
void FormLoadout::BtnBuyHP() {
  PopupManager::Click();
  Menu().popupBuy->Show(PopupBuy::ItemType::Booster, 0, Item::Medkit, datarHealth.nameWeapon,
                        datarHealth.spriteWeapon, datarHealth.cost, datarHealth.amountCurrent);
  Menu().popupBuy->OnClosed = [this] { ReloadAmount(); };
}

void FormLoadout::BtnChangeWeapon(int tab) {
  PopupManager::Click();
  OpenFormWeapon(tab);
}

void FormLoadout::OpenFormWeapon(int tab) {
  // Slots 0 to 3 are cast directly to a weapon tab, so both enums must keep the same order. Any
  // other number opens the form on the tab used last.
  if (tab >= GunMain && tab <= Bomb) MenuManager::indexTabSpecial = ETypeWeapon{tab};
  Menu().ChangeForm(FormUI::UIWeapon, FormUI::UILoadOut);
}

void FormLoadout::BtnChangeChar() {
  PopupManager::Click();
  OpenFormCharacter();
}

void FormLoadout::OpenFormCharacter() { Menu().ChangeForm(FormUI::UICharacter, FormUI::UILoadOut); }

// Too little power only warns: with 1000 against a needed 1200 the popup opens, and its OnNext
// starts the fight all the same. Equal power starts at once.
void FormLoadout::BtnStart() {
  PopupManager::Click();
  if (Menu().async) return;
  const int needed = PowerNeeded();
  if (PowerManager::TotalPower() >= needed) return Start();
  PopupWarningUpgrade& advice = *Menu().popupWarningUpgrade;
  advice.powerNeeded = needed;
  advice.OnNext = [this] { Start(); };
  advice.Show();
}

void FormLoadout::Start() {
  StartGame(true);
  // The music stops only if a load has begun. A locked level or a PVP request can leave async
  // empty, and the player stays on this form.
  if (Menu().async) AudioController::Instance().StopMusic();
}

void FormLoadout::StartGame(bool /*isByButton*/) {
  if (typeForm == Shop) Log::Error("Lỗi Type của FormLoadout");
  if (typeForm == Campaign || typeForm == Special_Campaign) StartLevel();
  if (typeForm == BossMode) StartBoss();
  // Nothing is loaded here. The match begins in the handler set by WhenSwitchedOn, which ignores
  // the event unless the room's master sent it.
  if (typeForm == PVP) rooms_->client.RaiseEvent(kStartEvent, {}, platform::Receivers::All);
}

// Campaign level 12 becomes scene "Level 12"; a special level 3 above START_LEVEL_SPECIAL becomes
// "Level S3". The same number goes into the analytics event.
void FormLoadout::StartLevel() {
  const int level = static_cast<int>(ProfileManager::eLevelCurrent);
  const std::string number =
      typeForm == Campaign ? Text(level) : Text('S', level - GameConfig::START_LEVEL_SPECIAL);
  const std::string scene = Text("Level ", number);
  Menu().tutorial->Advance(Tutorials::Tut_FormCampaign_1, 5);
  // Checked before the game mode or the current level is changed, so a refused level leaves both
  // alone.
  if (!world().services.scenes->Has(scene))
    return PopupManager::Instance()->ShowDialog(
        nullptr, Dialog2::kMessage, GetText(Localization0::Locked), GetText(Localization0::Error));
  FireBaseManager::Instance().LogEvent(Text(FireBaseManager::PLAY_LEVEL, number));
  GameMode::Instance().PlayLevel(ProfileManager::eLevelCurrent,
                                 GameMode::Mode{MenuManager::IDDifficultSelect});
  // Special levels skip this block, so the saved map, level and level table aren't replaced by
  // theirs.
  if (typeForm == Campaign) {
    ProfileManager::MapCurrent = MenuManager::IDMapSelect;
    ProfileManager::LevelCurrent = MenuManager::IDLevelSelect;
    DataLoader::LoadLevelJsonData(Tables::Path(SPaths::PathMapCampaign, "Level", level));
  }
  MenuManager::formLast = idForm;  // or a look at his arms would count as the way back to the map
  Menu().LoadScene(scene);
}

// Listens to the room only for PVP, so the type has to be set before the form is switched on.
// Registering under `this` lets WhenSwitchedOff remove the handler again.
void FormLoadout::WhenSwitchedOn() {
  obj_TooltipBooster->Switch(false);  // its time has stopped with the form
  if (typeForm != PVP) return;
  rooms_ = platform::Rooms::Instance();
  rooms_->client.eventReceived.Add(this, [this](const platform::message::Event& event) {
    if (event.code == kStartEvent && event.sender == rooms_->client.master()) StartMatch();
  });
}

void FormLoadout::WhenSwitchedOff() {
  // The pointer is empty if the form has never been opened for PVP.
  if (rooms_) rooms_->client.eventReceived.Remove(this);
}

// Runs on receipt of the master's event. The async test drops a further start event while the
// scene is loading, and the load returned by the room is stored there for the same reason.
void FormLoadout::StartMatch() {
  if (Menu().async) return;
  GameMode::Instance().PlayMatch(GameMode::PvpMode);
  Menu().objLoading->Switch(true);
  rooms_->client.SetDoor(false, false);
  Menu().async = rooms_->LoadScene(SceneString::PVP);
}

void FormLoadout::StartBoss() {
  GameMode& mode = GameMode::Instance();
  // Boss and mode were chosen on an earlier form; this only hands them on.
  mode.PlayBoss(ProfileManager::bossCurrent, mode.modeBossMode);
  FormBossMode::isRestartBoss = true;
  Menu().tutorial->MarkDone(Tutorials::Tut_FormBossMode_1);
  Menu().LoadScene("BossModePlay");
}

}  // namespace game
