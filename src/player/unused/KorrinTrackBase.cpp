/*
 * Looks the six clips up by name. A name changed after Init has no effect until Init runs again.
 */
#include "player/unused/KorrinTrackBase.h"

namespace game {

void KorrinTrackBase::Init(const Skeleton& skeletonAnimation) {
  const SkeletonData& data = *skeletonAnimation.data;
  AttackAnim = data.FindClip(attack_Anim);
  DeathAnim = data.FindClip(death_Anim);
  HitAnim = data.FindClip(hit_Anim);
  OpenAnim = data.FindClip(open_Anim);
  RunAnim = data.FindClip(run_Anim);
  IdleAnim = data.FindClip(idleAnim);
}

}  // namespace game
