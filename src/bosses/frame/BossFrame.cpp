/*
 * Runs what bosses share: set-up from tables, a loop of states with a clip each, damage and the
 * end of the fight. In each frame UpdateBoss either starts the present state or updates it, as
 * isChangeState tells, and the end of its clip calls Advance for the next. A remote copy chooses
 * nothing itself; it waits for FollowState and FollowHit, until TakeOver makes it the one that
 * decides. Damage passes through TakeHit, which keeps the health of all boxes equal to his, and
 * Hit turns it into a flinch or into Die.
 */
#include "bosses/frame/BossFrame.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "bosses/BossInLevel.h"
#include "bosses/BossManager.h"
#include "bosses/frame/ClipCues.h"
#include "bosses/frame/Omen.h"
#include "core/data/ELevel.h"
#include "core/data/ReadTable.h"
#include "core/persistence/ProfileManager.h"
#include "enemies/LineBloodEnemy.h"
#include "enemies/boxes/AttackBox.h"
#include "enemies/boxes/BoxBoss1_3.h"
#include "engine/data/SceneFiles.h"
#include "engine/motion/Tween.h"
#include "engine/physics/Collider.h"
#include "fx/AudioController.h"
#include "fx/AudioManager.h"
#include "fx/FxManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "gameplay/UIShowInforManager.h"
#include "gameplay/result/MatchTitle.h"
#include "level/InLevel.h"
#include "level/boss_mode/BossModeProfile.h"
#include "level/camera/CameraController.h"
#include "level/pickups/GiftsManager.h"
#include "multiplayer/sync/SyncBossState.h"
#include "player/PlayerMain.h"
#include "player/story/PlayerManagerStory.h"
#include "rtl_text/Localization.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kEmptyBarStays = 1;  // s
constexpr int kFlinchTrack = 1;
constexpr int kHitsForADrop = 10;
constexpr float kFirstBlastWait = 0.45f;  // s
constexpr float kBlastsHasten = 0.05f;    // s less with each
constexpr float kBeforeNotice = 1;        // s after his end
constexpr float kBetweenNotices = 0.5f;   // s

// Erasing first keeps a single entry however often an enemy is listed, and makes unlisting an
// absent one harmless.
void List(BaseEnemy& enemy, bool isListed) {
  std::erase(Game().ListEnemy, &enemy);
  if (isListed) Game().ListEnemy.push_back(enemy);
}

}  // namespace

void BossFrame::MakeReady() const {
  for (const std::string_view path : settings_.brings)
    if (!path.empty()) CreateFromTemplate(path)->Destroy();
}

void BossFrame::Init() {
  // The steps build on each other: the level's factors must be known before LoadBossData
  // multiplies by them, and HP must be set before the boxes and the health bar take it. isInit
  // turns true only at the end, so until then EachFrame, TakeHit and Die leave him alone.
  if (std::exchange(isSetUp_, true)) return;
  BaseBoss::Init();
  meshRenderer = skeletonAnimation;
  TakeStrengthOfLevel();
  LoadBossData();
  CheckClips();
  Listen();
  InitBoxBoss();
  if (Game().player) _korrinTransform = Game().player->object();
  if (settings_.centresView) LevelCamera().rig->followOffset.x = 0;
  // He begins out of reach; until Expose(true), AddHealthPoint lets only EWeapon::EXCEPTION
  // through.
  Expose(false);
  ShowHealth();
  InitBoss();
  isInit = true;
}

void BossFrame::TakeStrengthOfLevel() {
  const auto level = LevelOfScene(world().sceneName());
  if (!level) return;
  for (const BossInLevel& row :
       ReadTable<std::vector<BossInLevel>>(SPaths::PathBossDefault, "InLevels")) {
    if (row.level != static_cast<int>(*level)) continue;
    // Factors multiply: from 1, a row with health 1.5 and healthOnNormal 0.8 gives 1.2 in NORMAL
    // and 1.5 elsewhere. A scene without a level keeps them as they are.
    healthFactor *= row.health;
    if (GameMode::Instance().MODE == GameMode::NORMAL) healthFactor *= row.healthOnNormal;
    damageFactor *= row.damage;
  }
}

void BossFrame::LoadBossData() {
  Enemy row = ReadTable<EnemyCharactor>({Data_Encrypt, Data_Decrypt}).enemy.at(settings_.row);
  if (row.HP <= 0) throw std::runtime_error(Text(Data_Decrypt, " gives no health"));

  const GameMode& mode = GameMode::Instance();
  BossSettings::Factors factors;
  if (!mode.IsSingle())
    factors = mode.modePlay == GameMode::CoOpMode ? settings_.inCoOp : settings_.inPvp;
  // A factor set for co-op or PvP takes the place of GetMode() instead of adding to it. With 1000
  // HP, a healthFactor of 1.2 and GetMode() at 2 he has 2400; a co-op factor of 3 makes it 3600.
  row.HP *= healthFactor * factors.health.value_or(GameMode::GetMode());
  row.Damage *= damageFactor * factors.damage.value_or(GameMode::GetMode());
  cacheEnemy = row;
  HP = row.HP;
  _level = mode.EMode();
}

// Without one of them the fight would stop there for good.
void BossFrame::CheckClips() const {
  for (const BossState& state : settings_.states) {
    const Clip* clip = skeletonAnimation->data->FindClip(state.clip);
    if (!clip) throw std::runtime_error(Text(type().name, " lacks the clip ", state.clip));
    for (const std::string_view event : state.events)
      if (!event.empty() && std::ranges::count(clip->events, event, &Clip::Event::name) == 0)
        throw std::runtime_error(Text(type().name, " lacks the event ", event, " in ", state.clip));
  }
}

void BossFrame::Listen() {
  // A clip that goes on after its state was left has nothing more to say.
  const auto isOfState = [this](const TrackEntry& entry) {
    // State clips play on track 0 and flinches on track 1, so the end of a flinch does not move
    // the fight on.
    return entry.track() == 0 && isChangeState && !IsDead();
  };
  skeletonAnimation->clipEvent.Add(this,
                                   [this, isOfState](TrackEntry& entry, const std::string& name) {
                                     if (isOfState(entry) && !ClipCues::IsCue(name))
                                       OnClipEvent(name);
                                   });
  skeletonAnimation->clipCompleted.Add(this, [this, isOfState](TrackEntry& entry) {
    // This comes before isOfState, which turns down everything once he is dead.
    if (IsDead()) return OnClipEndWhenDead(entry);
    if (!isOfState(entry)) return;
    // Counted before the call, so that OnClipEnd already sees the pass that has just ended.
    ++loops_;
    OnClipEnd();
  });
  for (const Ref<Skeleton>& skeleton : object().FindAllInChildren<Skeleton>())
    skeletons_.push_back({skeleton});
}

void BossFrame::InitBoxBoss() {
  for (const Ref<BoxBoss1_3>& box : boxBoss) {
    box->InitEnemy(HP);
    // A hit on a box goes straight to TakeHit, past the view and exposure test of AddHealthPoint.
    // Switching the boxes off in Expose is what keeps them out of the fight.
    box->OnHit = [this](float hp, EWeapon weapon) { TakeHit(hp, weapon); };
  }
}

bool BossFrame::Acts() const {
  return IsGameRunning() ||
         (GameState() == EGamePlay::PREVIEW && settings_.inPreview == BossSettings::kActs);
}

void BossFrame::EachFrame() {
  if (!isInit || IsDead()) return;
  // In a preview he may stand frozen, play his clips without acting, or act in full; only the
  // first of these pauses him.
  const bool isShown =
      GameState() == EGamePlay::PREVIEW && settings_.inPreview != BossSettings::kFrozen;
  const bool acts = Acts() && !world().isPlayHeld;
  OnPause(!acts && !isShown);
  if (acts) UpdateBoss(FrameTime());
}

// Starting a state takes a frame of its own; OnUpdateState first runs in the next. The parts move
// on in both cases.
void BossFrame::UpdateBoss(float deltaTime) {
  if (isChangeState) {
    OnUpdateState(deltaTime);
  } else {
    OnStartState();
  }
  parts_.Step(deltaTime);
}

void BossFrame::OnPause(bool pause) {
  // A second pause in a row would store the time scale 0 as the one to restore, and the skeleton
  // would stay still for good.
  if (pause == isPaused) return;
  BaseBoss::OnPause(pause);
  for (auto& [skeleton, timeScale] : skeletons_) {
    if (pause) timeScale = skeleton->timeScale;
    skeleton->timeScale = pause ? 0 : timeScale;
  }
  parts_.Pause(pause);
}

void BossFrame::OnStartState() {
  BaseBoss::OnStartState();
  const BossState& state = stateNow();
  skeletonAnimation->Play(0, state.clip, state.playing == BossState::kLoops);
  PlayStateSound();
}

void BossFrame::PlayStateSound() const {
  // While he lives, every sound listed under the clip is played; once he is dead the first match
  // ends the search.
  for (const auto& [state, sound] : clips) {
    if (state != stateNow().clip) continue;
    if (IsDead()) return Game().audioManager->PlayBossDie(sound);
    AudioController::Instance().PlaySound(sound, settings_.volume);
  }
}

void BossFrame::OnClipEnd() { Advance(); }

void BossFrame::Advance() {
  // A remote copy notes that its state is over, so that TakeOver can go on from here if the
  // deciding side leaves.
  waitsForState_ = IsRemoteBoss;
  if (IsRemoteBoss || IsDead()) return;
  // The target is drawn before NextState, so the choice can depend on where that soldier is. Both
  // are sent together, and the copies turn on the same soldier.
  ChangeBossTarget(GetRandomKorrinActorNumber());
  Enter(NextState());
  if (syncState) syncState->SendRpcChanState(state_, targetActor_);
}

void BossFrame::FollowState(int state, int actorNumber) {
  // A state that is turned down here leaves waitsForState_ set, so the copy still counts as
  // waiting.
  if (IsDead() || state < 0 || state >= std::ssize(settings_.states)) return;
  if (settings_.states[state].role == BossState::kAside) return;
  waitsForState_ = false;
  ChangeBossTarget(actorNumber);
  Enter(state);
}

void BossFrame::FollowHit(float hp) {
  if (IsDead() || hp >= 0) return;
  // Health stops at zero: 30 HP and a hit of -50 leave 0, and Hit then lets him die.
  HP = std::max(HP + hp, 0.0f);
  for (const Ref<BoxBoss1_3>& box : boxBoss) box->HP = HP;
  Hit(hp);
}

// Its state may be over already, with the word of the next one never sent.
void BossFrame::TakeOver() {
  // Cleared first, since Advance does nothing for a remote boss.
  IsRemoteBoss = false;
  if (std::exchange(waitsForState_, false)) Advance();
}

void BossFrame::ChangeBossTarget(int actorNumber) {
  // If no soldier has this number, the old target stays.
  for (const Ref<BaseCharactor>& korrin : Game().ListKorrin) {
    const Ref<PlayerMain> soldier = korrin.As<PlayerMain>();
    if (!soldier || soldier->actorNumber != actorNumber) continue;
    targetActor_ = actorNumber;
    _korrinTransform = soldier->object();
    return;
  }
}

int BossFrame::GetRandomKorrinActorNumber() const {
  int drawn = targetActor_;
  int seen = 0;
  for (const Ref<BaseCharactor>& korrin : Game().ListKorrin)
    if (const Ref<PlayerMain> soldier = korrin.As<PlayerMain>())
      if (RandomBelow(0, ++seen) == 0) drawn = soldier->actorNumber;
  return drawn;
}

Vec2 BossFrame::TargetPosition() const {
  return _korrinTransform ? _korrinTransform->position() : LevelCamera().Position();
}

Vec2 BossFrame::TargetOrigin() const {
  const Ref<BaseCharactor> target =
      _korrinTransform ? _korrinTransform->Find<BaseCharactor>() : nullptr;
  return target ? target->Origin() : TargetPosition();
}

void BossFrame::Enlist(BaseEnemy& helper, float health, float damage) const {
  // These multiply in place, so enlisting the same helper twice would apply the factors twice. The
  // level's factor goes into damage only; health takes just the given one.
  helper.cacheEnemy->Damage *= damage * damageFactor;
  helper.cacheEnemy->HP *= health;
  helper.HP *= health;
}

// In the default rounding mode halves go to the even neighbour: 2.5 becomes 2 and 3.5 becomes 4.
float BossFrame::Whole(float value) { return std::nearbyint(value); }

void BossFrame::Expose(bool isExposed) {
  isExposed_ = isExposed;
  for (const Ref<Collider>& collider : hitColliders) collider->Switch(isExposed);
  for (const Ref<BoxBoss1_3>& box : boxBoss) {
    box->object().Switch(isExposed);
    List(*box, isExposed);
  }
  // With boxes, they stand in the list of enemies in his stead.
  List(*this, isExposed && boxBoss.empty());
}

void BossFrame::AddHealthPoint(float hp, EWeapon weapon) {
  if ((isInCamera && isExposed_) || weapon == EWeapon::EXCEPTION) TakeHit(hp, weapon);
}

void BossFrame::TakeHit(float hp, EWeapon weapon) {
  if (isInit && IsGameRunning()) {
    // A box may be in view while the boss's middle is not.
    const bool wasInCamera = std::exchange(isInCamera, true);
    // The loss is cut to what he has left: with 30 HP a hit of -50 counts as -30.
    BaseBoss::AddHealthPoint(std::max(hp, -HP), weapon);
    isInCamera = wasInCamera;
  }
  // Also done when the hit did not count, so that no box drifts away from his health.
  for (const Ref<BoxBoss1_3>& box : boxBoss) box->HP = HP;
}

void BossFrame::Hit(float /*damage*/) {
  if (IsDead()) return;
  if (HP <= 0) {
    // The others are told before he dies here, because Die starts the whole ending at once.
    if (syncState) syncState->SendRpc_Die();
    return Die();
  }
  CountHitForDrop();
  ShowHealth();
  OnHit();
}

void BossFrame::OnHit() {
  if (settings_.flinch.empty()) return;
  // Under steady fire a flinch that began anew with each bullet would never be seen.
  const Ref<TrackEntry> last = skeletonAnimation->Entry(kFlinchTrack);
  if (!last || last->isComplete()) skeletonAnimation->Play(kFlinchTrack, settings_.flinch);
}

void BossFrame::ShowHealth() const { Game().bossManager->ShowLineBloodBoss(HP, MaxHP()); }

void BossFrame::CountHitForDrop() {
  if (GameMode::Instance().modePlay != GameMode::Boss_Mode) return;
  // Hits count only where drops are on; the tenth brings an item and the count starts over.
  if (settings_.drop == BossSettings::kNoDrop || ++hits_ < kHitsForADrop) return;
  hits_ = 0;
  const Vec2 place =
      settings_.drop == BossSettings::kAtCamera ? LevelCamera().Position() : GetPosition();
  Game().giftManager->CreateItemWeapon(place.x, place.y);
}

void BossFrame::Die() {
  if (IsDead() || !isInit) return;
  // Marking him dead first shuts out a second Die, further clips and state changes. EachFrame
  // ignores the dead, so a pause must be lifted here or his last clip would stand still. CeaseFire
  // stops his routines and therefore has to come before ShowWhole and DeathSequence are started.
  SetDie();
  HP = 0;
  OnPause(false);
  CeaseFire();
  ShowHealth();
  if (EndsLevel()) SecureWin();
  skeletonAnimation->Clear(kFlinchTrack);
  Reward();
  StartRoutine(ShowWhole());
  Fall();
  StartRoutine(DeathSequence());
}

// The view makes room for his end, also where he ran out of the arena, and widens if the soldier
// would not be seen as well. It comes back where the fight goes on, or for the plane that fetches
// the soldier.
Routine BossFrame::ShowWhole() {
  constexpr float kAround = 0.5f;    // units
  constexpr float kMovesFor = 0.8f;  // s
  constexpr float kSeenFor = 3;      // s
  CameraController& camera = LevelCamera();
  const ViewPos view = camera.viewPos;
  const auto [min, max] = skeletonAnimation->BodyBounds();
  // His body is measured where it will come to lie, not where he was hit.
  const float reels = FallsAt() - GetPosition().x;
  const float soldier = LocalSoldier().GetPosition().x;
  const float first = std::min(min.x + reels, soldier) - kAround;
  const float last = std::max(max.x + reels, soldier) + kAround;
  const float growth = std::max((last - first) / (view.maxX - view.minX), 1.0f);
  const float width = growth * (view.maxX - view.minX);
  // The view moves no further than it must. If it spans 0 to 20 and he and the soldier need 9.5 to
  // 23.5, growth stays 1 and left becomes 3.5. If they need 1.5 to 23.5, growth is 1.1 and left is
  // 1.5. The inner max keeps the upper bound from falling below the lower through rounding, which
  // std::clamp does not allow.
  const float left = std::clamp(view.minX, last - width, std::max(first, last - width));
  if (left == view.minX && growth == 1) co_return;
  const float size = camera.Size().sizeY;
  // The lower edge stays and the view grows upward; sizeY is half the height, hence the 2.
  const float top = view.minY + growth * 2 * size;
  // The edges go in as minX, maxX, maxY, minY, the same order in which the tween writes them. The
  // hold is a local of the routine and so lasts through the waits below.
  const ViewHold hold = camera.HoldView({view.minX, view.maxX, view.maxY, view.minY});
  Tween::Value(object(), 0, 1, kMovesFor, [hold, view, left, width, top](float share) {
    *hold = {Lerp(view.minX, left, share), Lerp(view.maxX, left + width, share),
             Lerp(view.maxY, top, share), view.minY};
  }).With(Ease::SineInOut);
  if (growth > 1) camera.rig->ZoomTo(growth * size, kMovesFor);
  co_await Seconds(kSeenFor);
  if (EndsLevel() && GameMode::Instance().IsSingle()) {
    co_await Until([] { return PlayerManagerStory::Instance()->isPreGameOver; });
  } else if (growth > 1) {
    camera.rig->ZoomTo(size, kMovesFor);
  }
}

void BossFrame::CeaseFire() {
  // Routines stop first, so that none goes on with an attack after Disarm has cleared the field.
  StopRoutines();
  Expose(false);
  Disarm();
}

void BossFrame::Disarm() {
  parts_.Clear();
  for (const Ref<AttackBox>& box : object().FindAllInChildren<AttackBox>()) box->Deactive();
  for (const Ref<Omen>& omen : object().FindAllInChildren<Omen>()) omen->object().Switch(false);
  Game().bulletManager->DestroyAll();
  for (const Ref<BaseCharactor>& korrin : Game().ListKorrin)
    if (korrin) korrin->UnFreeze();
}

// Whoever fell in the same moment gets up again, and what still burns or flies hurts nobody.
void BossFrame::SecureWin() {
  TakeControls();
  Game().hudManager->After(kEmptyBarStays, [] { Game().hudManager->HideLineBoss(); });
  if (!GameMode::Instance().IsSingle()) return;
  UIShowInforManager::Instance()->MakeWay();  // nor do notices cover his end
  Game().StateManager->CallOffDefeat();
  PlayerMain& soldier = LocalSoldier();
  if (soldier.HP <= 0) soldier.OnRevive(1);
  soldier.isBatTu = true;
}

// All is stored with the last hit; only the notices take their time.
void BossFrame::Reward() {
  const GameMode& mode = GameMode::Instance();
  if (mode.IsTutorial()) return;
  // Reported for each win outside the tutorial, even when nothing is unlocked.
  bossBeaten(settings_.quest);

  const bool isInCampaign = mode.IsSingle() && mode.modePlay == GameMode::Campaign;
  const bool unlocks = settings_.unlock == BossSettings::kInEveryMode ||
                       (settings_.unlock == BossSettings::kInCampaign && isInCampaign);
  // Beating him may open another boss's slot; without such a setting it is his own.
  const EBoss slot = settings_.unlocks.value_or(boss);
  BossProfile& profile = ProfileManager::bossModeProfile->bossProfiles.at(static_cast<int>(slot));
  // A slot already open on NORMAL is left alone, so its notice does not come again.
  if (!unlocks || profile.CheckUnlock(GameMode::NORMAL)) return;
  profile.SetUnlock(GameMode::NORMAL, true);
  UIShowInforManager::Instance()->StartRoutine(AnnounceUnlock(slot));
}

// None is lost for want of a place.
Routine BossFrame::AnnounceUnlock(EBoss slot) const {
  UIShowInforManager& notices = *UIShowInforManager::Instance();
  const auto hasPlace = [&notices] { return static_cast<bool>(notices.FreePanel()); };
  if (settings_.opensBossMode) {
    // The notice about the mode waits for the end of the level, a second more and a free panel;
    // the boss's own follows at least half a second later. Without opensBossMode the latter needs
    // only a free panel.
    co_await Until([] {
      return PlayerManagerStory::Instance()->isPreGameOver || GameState() == EGamePlay::WIN;
    });
    co_await Seconds(kBeforeNotice);
    co_await Until(hasPlace);
    notices.ShowUnlock(GetText(Localization0::Boss_Mode_Unlocked));
    co_await Seconds(kBetweenNotices);
  }
  co_await Until(hasPlace);
  notices.ShowUnlock(GetText(Localization0::Boss_Unlocked, {NameOf(slot)}));
}

Routine BossFrame::DeathSequence() {
  float wait = kFirstBlastWait;
  for (const Ref<SceneObject>& point : tfTarget) {
    LevelCamera().Shake(CameraController::ShakeEnemy);
    Game().fxManager->ShowFxNoSpine01(0, point->position(), {1, 1});
    co_await Seconds(wait);
    // The blasts come faster: waits of 0.45, 0.40, 0.35 s and so on. EndLevel follows the last
    // wait.
    wait -= kBlastsHasten;
  }
  EndLevel();
}

void BossFrame::EndLevel() {
  // Only the first call counts, so the level cannot be ended twice.
  if (!std::exchange(hasEndedLevel_, true)) PlayerManagerStory::Instance()->OnRunGameOver();
}

void BossFrame::WhenSwitchedOff() {
  // This also ends the view tween of ShowWhole, which is bound to his object.
  if (!world().isClosing()) Tween::CancelAllOf(object());
  BaseBoss::WhenSwitchedOff();
}

}  // namespace game
