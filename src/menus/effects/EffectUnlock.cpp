/*
 * Plays the show for a new weapon or a new rank. UnLock and RankupGun both reset the picture and
 * scenery through Open and then start a routine. The one for a rank shows the old picture first;
 * both finish in FlyToCard, which sends the picture to its card and closes the show.
 */
#include "menus/effects/EffectUnlock.h"

#include "engine/Utf8.h"
#include "fx/AudioController.h"
#include "menus/cards/CardWeapon.h"
#include "menus/weapons/FormWeapon2.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr float kOldRankTime = 1;    // s
constexpr float kShowTime = 2;       // s
constexpr float kFlightTime = 0.5f;  // s

// A knife has one picture whatever its rank; grenades and guns are looked up by rank first and
// then by id.
Asset<Sprite> PictureOf(ETypeWeapon type, int id, int rank) {
  const PopupManager& tables = *PopupManager::Instance();
  if (type == ETypeWeapon::KNIFE) return tables.sprite_Melee.at(id);
  if (type == ETypeWeapon::GRENADE) return tables.sprite_Grenade.at(rank).Sprites.at(id);
  const auto& guns =
      type == ETypeWeapon::PRIMARY ? tables.sprite_GunMain : tables.sprite_GunSpecial;
  return guns.at(rank).Sprites.at(id);
}

}  // namespace

void EffectUnlock::UnLock(ETypeWeapon type, int idWeapon) {
  Open(Localization0::Unlock, PictureOf(type, idWeapon, 0));
  StartRoutine(FlyToCard(idWeapon));
}

void EffectUnlock::RankupGun(ETypeWeapon type, int idWeapon, int rankold, int ranknew) {
  Open(Localization0::Rankup, PictureOf(type, idWeapon, rankold));
  StartRoutine(Change(PictureOf(type, idWeapon, ranknew), idWeapon));
}

void EffectUnlock::Open(Localization0 title, Asset<Sprite> picture) {
  object().Switch(true);
  // The routine of an earlier show would otherwise go on to change, move or close this one.
  StopRoutines();
  ShowScenery(true);
  AudioController::Instance().PlaySound(mAudio, 1);
  txtRankup->text = UpperCase(GetText(title));
  imgMain->sprite = std::move(picture);
  // A flight that was cut short leaves the picture moved and scaled, so its tweens stop before
  // both are reset.
  Tween::CancelAllOf(imgMain->object());
  imgMain->object().SetLocalScale({1, 1});
  imgMain->object().SetLocalPosition({});
}

void EffectUnlock::ShowScenery(bool isShown) {
  imgBackground->Switch(isShown);
  objAnimation->Switch(isShown);
  obj_TextRankUp->Switch(isShown);
}

Routine EffectUnlock::Change(Asset<Sprite> picture, int card) {
  // The old rank adds 1 s to the 2 s of show and 0.5 s of flight: 3.5 s in all, against 2.5 s for
  // an unlock.
  co_await Seconds(kOldRankTime);
  if (OnShowRankOldEnd) OnShowRankOldEnd();
  imgMain->sprite = picture;
  co_await FlyToCard(card);
}

Routine EffectUnlock::FlyToCard(int card) {
  co_await Seconds(kShowTime);
  ShowScenery(false);
  const Image& home = *formWeapon2->cardsWeapon.at(card)->img_Main;
  // Makes the picture as high as the card's: 100 high at scale 0.5 against 200 high at scale 1
  // gives 50 / 200 = 0.25.
  const float scale = home.rect().Height() * home.object().scale().y /
                      (imgMain->rect().Height() * object().scale().y);
  Tween::Move(imgMain->object(), home.object().position(), kFlightTime);
  Tween::Scale(imgMain->object(),
               card < std::ssize(animGun1) ? animGun1[card].Scales.at(0) : Vec2{scale, scale},
               kFlightTime);
  co_await Seconds(kFlightTime);
  EndEffectUnlock();
}

void EffectUnlock::EndEffectUnlock() {
  // A call after the show has closed must not cut off another sound.
  if (object().isActive()) AudioController::Instance().StopSound();
  object().Switch(false);
}

}  // namespace game
