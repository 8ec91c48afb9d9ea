#include "level/camera/CameraController.h"

#include "bosses/BossManager.h"
#include "core/data/DataLoader.h"
#include "engine/camera/CameraTransitions.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/Arena.h"
#include "level/scenery/ParallaxLayer.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kUsualSize = 3.6f;   // half of the view's height for which backdrops are drawn
constexpr float kWayBack = 2;        // units that the view may go back
constexpr float kWayBackUp = 1;      // the same in levels that go down
constexpr float kGroundSeen = 1.7f;  // units below a ledge on which he stands
constexpr float kBeyondView = 1.5f;  // units from the view's edge to where enemies appear
constexpr float kToBorder = 0.7f;    // units: a soldier nearer to the right border is beyond it
constexpr float kInEdge = 0.5f;      // units: one nearer to the left border is still inside it
constexpr float kToLimit = 1.5f;     // units from the edge to what stops shots
constexpr float kOutOfReach = 1;     // units from him
constexpr float kOpeningSpeed = 15;  // units/s at which the right boundary moves on
constexpr float kToShipSpawner = 3;  // units that the view's middle keeps from that boss
constexpr float kHighJump = 3.5f;    // units above the ground from which the view rises along
constexpr float kJumpCalm = 0.8f;    // share of a jump that the view does not go along with
constexpr float kFirstLeftBoundary = -10;
constexpr int kLevelThatNeverLowersItsTop = 4;

// The boss that fights from the start of its level, and leads the way.
Ref<BaseEnemy> ShipSpawner() {
  const Ref<GameManager>& game = GameManager::Instance();
  return game && game->bossManager ? game->bossManager->Boss32 : nullptr;
}

const Points* CurrentCheckpoint() {
  const Ref<GameManager>& game = GameManager::Instance();
  const auto& level = DataLoader::LevelDataCurrent;
  if (!game || game->CheckPoint < 0 || !level || level->points.empty()) return nullptr;
  return &level->points[std::min<size_t>(game->CheckPoint, level->points.size() - 1)];
}

}  // namespace

void CameraController::AtCreation() {
  mCamera = object().Find<Camera>();
  rig = object().Find<CameraRig>();
  cameraFX = object().FindInChildren<CameraTransitions>(SceneObject::Reach::All);
  if (const Ref<SceneObject> child = object().Child(0)) cameraChild = child->Find<Camera>();
  CacheSizeAndViewPos();
  isInit = true;
}

void CameraController::CacheSizeAndViewPos() {
  const Vec2 screen = world().services.device->ScreenSize();
  const float size = mCamera->orthographicSize;
  _cameraSize = {size * std::max(1.0f, screen.x / screen.y), size};
  camPos = object().position();
  viewPos = {camPos.x - _cameraSize.sizeX, camPos.y - _cameraSize.sizeY,
             camPos.x + _cameraSize.sizeX, camPos.y + _cameraSize.sizeY};
}

void CameraController::AfterUpdates() {
  if (!isInit) return;
  CacheSizeAndViewPos();
  FollowZoom();
  const GameMode& mode = GameMode::Instance();
  const bool hasFreeView =
      mode.EMode() == GameMode::TUTORIAL || mode.modePlay == GameMode::Boss_Mode;
  const bool isOnTheWay = IsGameRunning() && !isMapEnded;
  // A view that moves on in a cut-scene would push the soldier before it.
  if (border[0]) border[0]->Switch(GameState() != EGamePlay::PREVIEW);
  if (hasFreeView || IsGameRunning()) PlaceBorder();
  if (!hasFreeView && isOnTheWay) CloseWayBack();
  if (!object().IsHeld()) KeepGroundInView();
}

// A view that went along with every jump would lose those who stand on the ground.
void CameraController::KeepGroundInView() {
  const Ref<SceneObject> target = rig->FirstTarget();
  const Ref<PlayerMain> player = target ? target->Find<PlayerMain>() : nullptr;
  const bool isCalmed = player && IsGameRunning() && !IsClimb();
  const float rise = isCalmed ? player->GetPosition().y - player->LastPosIsGrounded.y : 0;
  rig->lean.y = -kJumpCalm * std::clamp(rise, 0.0f, kHighJump);
  if (player) rig->lean.y += player->DepthInPit();
}

void CameraController::FollowZoom() {
  if (cameraChild) cameraChild->orthographicSize = mCamera->orthographicSize;
  const float zoom = mCamera->orthographicSize / kUsualSize;
  if (parallaxLayer1 && parallaxLayer1->tfChild)
    parallaxLayer1->tfChild->SetLocalScale({zoom, zoom});
}

void CameraController::PlaceBorder() {
  const auto place = [this](int edge, float Vec2::*axis, float to) {
    if (!border[edge]) return;
    Vec2 position = border[edge]->position();
    position.*axis = to;
    border[edge]->SetPosition(position);
  };
  // One who is beyond the view, as after a revive, waits for it or walks into it: its edge would
  // push him away, and through walls.
  const GameManager& game = Game();
  const float soldier = game.player ? game.player->GetPosition().x : viewPos.minX;
  const float last = game.NPC ? std::min(soldier, game.NPC->position().x) : soldier;
  const auto [min, max] = Arena::Bounds();
  const bool isAhead = soldier > max.x - kToBorder;
  place(0, &Vec2::x, last < min.x + kInEdge ? last - kOutOfReach : min.x);
  place(1, &Vec2::x, isAhead ? soldier + kOutOfReach : max.x);
  // An arena may end within the view. What stops shots lies beyond both.
  const auto placeLimit = [this](int edge, float x) {
    if (const Ref<SceneObject> limit = border[edge] ? border[edge]->Child("Beyond") : nullptr)
      limit->SetPosition({x, limit->position().y});
  };
  placeLimit(0, std::min(viewPos.minX, border[0] ? border[0]->position().x : 0) - kToLimit);
  placeLimit(1, std::max(viewPos.maxX, border[1] ? border[1]->position().x : 0) + kToLimit);
  place(2, &Vec2::y, std::max(viewPos.maxY, max.y));
  place(3, &Vec2::y, std::min(viewPos.minY, min.y));
}

void CameraController::CloseWayBack() {
  NumericBoundaries& boundaries = rig->boundaries();
  const auto [sizeX, sizeY] = _cameraSize;
  if (const Ref<BaseEnemy> ship = ShipSpawner()) {
    posMaxCamera.x =
        std::min(std::max(posMaxCamera.x, camPos.x), ship->GetPosition().x - kToShipSpawner);
    boundaries.LeftBoundary = posMaxCamera.x - (sizeX + kWayBack);
  } else if (!GameMode::Instance().IsSingle()) {
    return;
  } else if (orientaltion == HORIZONTAL) {
    posMaxCamera.x = std::max(posMaxCamera.x, camPos.x);
    boundaries.LeftBoundary = posMaxCamera.x - (sizeX + kWayBack);
  } else if (orientaltion == VERTICAL && isVerticalDown) {
    boundaries.TopBoundary = camPos.y + (sizeY + kWayBackUp);
  } else if (orientaltion == VERTICAL && !freeBottomNumeric) {
    posMaxCamera.y = std::max(posMaxCamera.y, camPos.y);
    // Who has dropped to a ledge further down is still seen there.
    const float ledge = LocalSoldier().LastPosIsGrounded.y;
    boundaries.BottomBoundary = std::min(posMaxCamera.y - (sizeY + kWayBack), ledge - kGroundSeen);
  }
}

bool CameraController::IsInView(const Ref<SceneObject>& target) const {
  if (!target || !target->isActive()) return false;
  return Rect{{0, 0}, {1, 1}}.Contains(mCamera->WorldToView(target->position()));
}

ViewHold CameraController::HoldView(const ViewSides& sides) {
  return rig->boundaries().Hold(sides);
}

void CameraController::FreeView() { rig->boundaries().ReleaseAll(); }

void CameraController::SetBoundaries(const ViewSides& sides) {
  NumericBoundaries& own = rig->boundaries();
  own.LeftBoundary = sides.left.value_or(own.LeftBoundary);
  own.RightBoundary = sides.right.value_or(own.RightBoundary);
  own.TopBoundary = sides.top.value_or(own.TopBoundary);
  own.BottomBoundary = sides.bottom.value_or(own.BottomBoundary);
}

bool CameraController::StopMoveLeftBoundary() const { return rig->boundaries().IsHeld(); }

float CameraController::LeftCamera() const { return rig->boundaries().InForce().min.x; }
float CameraController::RightCamera() const { return rig->boundaries().InForce().max.x; }
float CameraController::TopCamera() const { return rig->boundaries().InForce().max.y; }
float CameraController::BottomCamera() const { return rig->boundaries().InForce().min.y; }

void CameraController::SetSize(float size) { mCamera->orthographicSize = size; }

Vec2 CameraController::GetPosEnemyRandomLeft() const {
  return {camPos.x - _cameraSize.sizeX - kBeyondView, camPos.y};
}

Vec2 CameraController::GetPosEnemyRandomRight() const {
  return {camPos.x + _cameraSize.sizeX + kBeyondView, camPos.y};
}

void CameraController::Shake(ShakeType type) {
  const EGamePlay state = GameState();
  if (state != EGamePlay::WIN && state != EGamePlay::LOST && state != EGamePlay::PAUSE)
    rig->Shake(type);
}

void CameraController::FadeCameraFx(std::function<void()> callback,
                                    std::function<void()> completed) {
  cameraFX->exitEnded.Replace(this, [this, callback = std::move(callback)] {
    cameraFX->Enter();
    if (callback) callback();
  });
  cameraFX->enterEnded.Replace(this, [completed = std::move(completed)] {
    if (completed) completed();
  });
  cameraFX->Exit();
}

void CameraController::AddPlayer(const Ref<SceneObject>& tfPlayer, float /*offsetY*/) {
  rig->AddTarget(tfPlayer);
  rig->followOffset = {followOffsetX, followOffsetY};
  const GameMode& mode = GameMode::Instance();
  if (mode.IsSingle() && mode.IsCampaign()) NewCheckpoint(true, kOpeningSpeed);
}

void CameraController::NewCheckpoint(bool isTween, float v) {
  const Points* checkpoint = CurrentCheckpoint();
  if (!checkpoint || isSkipNextCheckPoint || ShipSpawner()) return;
  if (orientaltion == HORIZONTAL) return NewBoundaryRight(checkpoint->checkpoint_pos_x, isTween);
  if (!IsClimb()) return;
  const float top = checkpoint->checkpoint_pos_y;
  if (Game().Level == kLevelThatNeverLowersItsTop && top < rig->boundaries().TopBoundary) return;
  MoveBoundary(&NumericBoundaries::TopBoundary, top, isTween, v);
}

void CameraController::NewBoundaryRight(float x, bool isTween) {
  MoveBoundary(&NumericBoundaries::RightBoundary, x, isTween, kOpeningSpeed);
}

void CameraController::MoveBoundary(float NumericBoundaries::*boundary, float to, bool isTween,
                                    float speed) {
  // Two that overlap would pull the boundary back and forth.
  opening_.Cancel();
  float& value = rig->boundaries().*boundary;
  if (!isTween) return void(value = to);
  // Whoever else sets the boundary meanwhile has the last word.
  const auto open = [&value, last = value](float current) mutable {
    if (value == last) value = last = current;
  };
  opening_ =
      Tween::Value(object(), value, to, std::abs(to - value) / speed, open).With(Ease::SineInOut);
}

void CameraController::BeginCamera() {
  const GameMode& mode = GameMode::Instance();
  if (mode.modePlay == GameMode::Campaign && mode.EMode() != GameMode::TUTORIAL) {
    if (GameState() != EGamePlay::BEGIN) return;
    posMaxCamera = {};
  }
  isCompleted = true;
}

void CameraController::ResetCamera() {
  FreeView();
  SetBoundaries({.left = kFirstLeftBoundary});
  posMaxCamera = {};
  object().SetPosition({});
  // A closing scene has widened it.
  rig->ZoomTo((TopCamera() - BottomCamera()) / 2);
  FollowZoom();
}

}  // namespace game
