#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/Game.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// A soldier as he stands in the menus: his body, the picture of his gun, and his hands over that.
class NV_UI final : public Component {
 public:
  // The clips of both skeletons, in their order.
  enum class EState {
    Aim_Ct,
    Aim_Grenade,
    Aim_Ice,
    Aim_M4a1,
    Aim_Mini,
    Aim_ShotGun,
    Idle_Ct,
    Idle_Grenade,
    Idle_Ice,
    Idle_M4a1,
    Idle_Mini,
    Idle_ShotGun
  };

  std::string nameDisplay;
  Asset<Sprite> sprite_Skill;
  Ref<Skeleton> skeletonBody, skeletonHand;
  Ref<SpriteRenderer> spriteRendererGun;
  bool isMenu = true;

  void Show();  // with the main gun in use
  void ShowGun(int gunId);
  static EState GetAnimsId(int gunId);
  void PlayAnimBody(EState id, bool loop) { Play(*skeletonBody, id, loop); }
  void PlayAnimHand(EState id, bool loop) { Play(*skeletonHand, id, loop); }
  void ConfigGunPos(int idGun, int rank);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(NV_UI, (),
                       (nameDisplay, sprite_Skill, skeletonBody, skeletonHand, spriteRendererGun,
                        isMenu),
                       (), ())

 private:
  void OnCompleteBody(TrackEntry& entry) { RestAfterAim(*skeletonBody, entry); }
  void OnCompleteHand(TrackEntry& entry) { RestAfterAim(*skeletonHand, entry); }
  static void RestAfterAim(Skeleton& layer, const TrackEntry& entry);
  static void Play(Skeleton& layer, EState id, bool loop);
};

}  // namespace game
