/*
 * Gives the ground creatures their shared base: strength from a table, the start of a life, clips
 * with matching sounds, facing, and walking without physics. The number in _state selects both the
 * clip and the sound, and the listeners set up in AtCreation pass clip events and ends on to the
 * derived kind. BeginLife clears every track, so the caller has to start a state afterwards.
 */
#include "enemies/roster/creatures/Creature.h"

#include "core/data/AtLevel.h"
#include "enemies/LevelGrowth.h"
#include "enemies/MapSkin.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/AudioController.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kTimeOutOfView = 5;  // s
constexpr float kFallenDepth = 4;    // units below the view
constexpr float kStep = 0.6f;        // units up or down that it follows the ground
constexpr float kSinking = 8;        // units/s where there is none

}  // namespace

void Creature::AtCreation() {
  FindParts(skeletonAnimation);
  front_ = object().Child("Front");
  if (!bodyCollider2D) bodyCollider2D = object().Find<Collider>();
  WearMapSkin(*skeletonAnimation);
  skeletonAnimation->clipEvent.Add(this, [this](TrackEntry&, const std::string& name) {
    if (isInit) OnEvent(name);
  });
  skeletonAnimation->clipCompleted.Add(this, [this](TrackEntry& entry) {
    // Clips are compared by address, so the end of a flinch or another overlaid clip is not taken
    // for the end of the state.
    if (isInit && &entry.clip() == &skeletonAnimation->data->clips.at(_state)) OnComplete();
  });
}

Creature::Strength Creature::StrengthAt(int level) {
  if (!data) data = world().resources.Load<DataEVL>("Charactor/Enemies/" + type().name);
  const EVL& row = AtLevel(data->datas, StrengthRow(level));
  // Difficulty scales health and damage, but not speed.
  return {row.hp * GameMode::GetMode(), row.damage * GameMode::GetMode(), row.speed};
}

void Creature::BeginLife(const Strength& strength, Vec2 position) {
  object().SetPosition(position);
  object().Switch(true);
  // HP is scaled by the mode and this copy is not: a row of 100 at mode 2 gives 200 in HP and 100
  // here.
  cacheEnemy = Enemy{
      .HP = strength.hp / GameMode::GetMode(), .Damage = strength.damage, .Speed = strength.speed};
  HP = strength.hp;
  if (cacheEnemyData) ID = cacheEnemyData->type;
  ResetLife();
  State = IDLE;
  isInCamera = skeletonAnimation->isVisible();
  bodyCollider2D->Switch(true);
  WearMapSkin(*skeletonAnimation);
  skeletonAnimation->ClearAll();
  skeletonAnimation->color = {};
  skeletonAnimation->timeScale = skeletonTimeScale;
  _coolDownHide = kTimeOutOfView;
  isInit = true;
}

void Creature::Enlist() { Game().ListEnemy.push_back(this); }

void Creature::Pause(bool pause) { skeletonAnimation->timeScale = pause ? 0 : skeletonTimeScale; }

void Creature::PlayAnim(int track, bool loop) {
  skeletonAnimation->Play(track, skeletonAnimation->data->clips.at(_state), loop);
}

void Creature::PlaySound() {
  const auto sound = audioClips.find(skeletonAnimation->data->clips.at(_state).name);
  // A clip without an entry in audioClips is silent.
  if (sound != audioClips.end() && skeletonAnimation->isVisible())
    AudioController::Instance().PlaySound(sound->second, 1, PanOf(GetPosition()));
}

void Creature::Enter(int state, bool loop) {
  _state = state;
  PlayAnim(0, loop);
  PlaySound();
}

void Creature::Face(float x) { SetFlip(x < GetPosition().x); }

void Creature::SetFlip(bool looksLeft) {
  skeletonAnimation->flipX = looksLeft;
  // Ahead reads flipX, so that must be set first.
  if (front_) front_->SetLocalScale({Ahead(), 1});
}

void Creature::WalkTo(float x) {
  const Vec2 place{x, GetPosition().y};
  // The search runs from 0.6 above to 0.6 below, so it climbs or descends small steps. With no
  // footing it sinks, by 0.16 in a frame of 0.02 s.
  object().SetPosition(FootingBelow(place + Vec2{0, kStep}, 2 * kStep)
                           .value_or(place - Vec2{0, kSinking * FrameTime()}));
}

std::optional<Vec2> Creature::FootingBelow(Vec2 from, float depth) const {
  const std::optional<Vec2> ground = GroundBelow(from, depth, maskGround);
  // Ground level with the start of the search does not count, so a step must be lower than 0.6 to
  // be climbed.
  return ground && ground->y < from.y ? ground : std::nullopt;
}

bool Creature::IsLost(float deltaTime) {
  if (skeletonAnimation->isVisible()) return false;
  // For these the time out of view does not count, only a fall below the view.
  if (useByBoss) return GetPosition().y < LevelCamera().viewPos.minY - kFallenDepth;
  // Only BeginLife refills this, so 3 s away and later 2 s more use up the 5.
  _coolDownHide -= deltaTime;
  return _coolDownHide <= 0;
}

float Creature::PlayerX() { return LocalSoldier().GetPosition().x; }

}  // namespace game
