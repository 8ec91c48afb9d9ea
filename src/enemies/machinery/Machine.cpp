/*
 * Gives machines their common start and their growing power. AtCreation finds table, skeleton and
 * collider and passes the skeleton's signals to the virtual OnEvent and OnComplete. BeginLife
 * relies on those parts and fills the cacheEnemy that ReloadTime reads, so it has to come between
 * the two.
 */
#include "enemies/machinery/Machine.h"

#include "core/data/AtLevel.h"
#include "enemies/LevelGrowth.h"
#include "enemies/MapSkin.h"
#include "engine/World.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameMode.h"

namespace game {
namespace {

constexpr int kFullPower = 2;
constexpr float kPowerTime = 15;      // s at no power; each further step takes as much longer
constexpr float kReloadGain = 0.25f;  // of the reload time, for each step

}  // namespace

void Machine::AtCreation() {
  if (!data) data = world().resources.Load<DataEVL>("Charactor/Enemies/" + type().name);
  FindParts(skeletonAnimation);
  if (!bodyCollider2D) bodyCollider2D = object().Find<Collider>();
  WearMapSkin(*skeletonAnimation);
  skeletonAnimation->clipEvent.Add(this,
                                   [this](TrackEntry&, const std::string& name) { OnEvent(name); });
  skeletonAnimation->clipCompleted.Add(this, [this](TrackEntry& entry) {
    // The clip's position in the skeleton's list is the state number, the same one that PlayAnim
    // takes. This needs entry.clip() to refer to an element of that very list.
    OnComplete(static_cast<int>(&entry.clip() - skeletonAnimation->data->clips.data()));
  });
}

void Machine::BeginLife(int level) {
  const EVL& row = AtLevel(data->datas, StrengthRow(level));
  const float factor = GameMode::GetMode();
  cacheEnemy = Enemy{.HP = row.hp,
                     .Damage = row.damage * factor,
                     .Speed = row.speed,
                     .Time_Reload_Attack = row.timeReload,
                     .Vision_Max = row.maxVision};
  HP = row.hp * factor;
  if (cacheEnemyData) ID = cacheEnemyData->type;
  ResetLife();
  State = IDLE;
  mode_ = std::min(GameMode::Instance().EMode(), kFullPower);
  timeCounterUpgrade_ = 0;
  bodyCollider2D->Switch(true);
  WearMapSkin(*skeletonAnimation);
  skeletonAnimation->ClearAll();
  // Sets the time scale back to 1, or a machine that was paused before would start its new life
  // frozen.
  Pause(false);
  isInit = true;
}

void Machine::PlayAnim(int state, int track, bool loop) {
  skeletonAnimation->Play(track, skeletonAnimation->data->clips.at(state), loop);
}

void Machine::GainPower(float deltaTime) {
  timeCounterUpgrade_ += deltaTime;
  // The timer starts over at each step: from power 0 it takes 15 s to reach 1 and 30 s more to
  // reach 2.
  if (mode_ == kFullPower || timeCounterUpgrade_ < kPowerTime * (mode_ + 1)) return;
  ++mode_;
  timeCounterUpgrade_ = 0;
}

float Machine::ReloadTime() const {
  // A reload of 4 s becomes 3 s at power 1 and 2 s at power 2.
  return cacheEnemy->Time_Reload_Attack * (1 - kReloadGain * mode_);
}

}  // namespace game
