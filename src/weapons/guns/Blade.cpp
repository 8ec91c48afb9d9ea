/*
 * Keeps the trigger of a melee weapon switched on for one swing and deals its blow. Show turns it
 * on and starts a routine that turns it off with the end of the clip, while OnUpdate does so after
 * 2 s at the latest. Show has to come before Cut, which finds the blade's profile through the
 * player stored there.
 */
#include "weapons/guns/Blade.h"

#include "core/data/TagString.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"
#include "engine/skeleton/TrackEntry.h"
#include "fx/AudioManager.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "player/PlayerData.h"
#include "player/PlayerMain.h"
#include "weapons/profiles/MeleProfile.h"

namespace game {
namespace {

constexpr float kLongestSwing = 2;  // s, should a clip never end
constexpr int kBlow = 8;            // effect

}  // namespace

void Blade::Show(PlayerMain& player, TrackEntry& entry) {
  this->player = player;
  // Going off also sets timeClearStuck back to 0, so the new swing gets its full 2 s.
  object().Switch(false);  // an earlier swing ends here
  object().Switch(true);
  StartRoutine(WaitCompleted(entry));
}

// An entry that is gone counts as a finished clip, so the wait cannot hang on it.
Routine Blade::WaitCompleted(Ref<TrackEntry> entry) {
  // By reference: GCC 12 destroys what such a condition holds by value twice.
  co_await Until([&entry] { return !entry || entry->isComplete(); });
  object().Switch(false);
}

void Blade::OnUpdate(float deltaTime) {
  if (!isActive()) return;
  timeClearStuck += deltaTime;
  if (timeClearStuck >= kLongestSwing) object().Switch(false);
}

bool Blade::Cut(Collider& other, float share, EWeapon weapon) {
  const Ref<IHealth> target = FindOwner<IHealth>(other);
  // Refused before any effect or sound, so a false result means that nothing happened.
  if (!target || TagOf(other) == TagString::TANK) return false;
  const GameManager& game = Game();
  ShowExplosion(kBlow, OwnerOf(other).position());
  if (const Ref<AudioManager>& audio = game.audioManager) audio->PlayKnife();
  const MeleProfile& blade = *ProfileManager::melesProfile.at(player->_PlayerData->IDKnife);
  // Health is added with a minus sign: damage 50 at a share of 0.5 adds -25.
  target->AddHealthPoint(-blade.Damage() * share, weapon);
  return true;
}

}  // namespace game
