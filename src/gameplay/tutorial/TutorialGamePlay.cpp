/*
 * Runs the tutorial level as a chain of callbacks. CreateCharacter makes the soldier and wires the
 * chain, and OnReady sets isInit, which lets EachFrame drive the waves, the hints and the Back
 * key. Each zone, beaten group or finished wave then teaches a lesson or opens the next zone,
 * until the boss dies and IWin clears isInit. The shared Step records the latest lesson, and the
 * controls are shown again after each change to it. A pause of its own works through the world's
 * time scale.
 */
#include "gameplay/tutorial/TutorialGamePlay.h"

#include "bosses/BossManager.h"
#include "bosses/ultron/Boss_Ultron.h"
#include "core/EventDispatcher.h"
#include "core/data/DataLoader.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/SettingProfile.h"
#include "enemies/ETypeEnemy.h"
#include "enemies/EnemyManager.h"
#include "enemies/waves/AutoSpawnEnemies.h"
#include "engine/camera/CameraCinematic.h"
#include "engine/data/SceneFiles.h"
#include "engine/ui/WorldLabel.h"
#include "fx/AudioController.h"
#include "fx/AudioManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/GoGoController.h"
#include "gameplay/HUDManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "level/scripts/BaseTrigger.h"
#include "menus/campaign/FormCampaign.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"
#include "player/story/PlayerManagerStory.h"
#include "rtl_text/Localization.h"
#include "rtl_text/PersianTextMeshHelper.h"

namespace game {
namespace {

constexpr int kSoldier = 2;
constexpr int kTwoSticks = 2;  // a layout of the controls
constexpr int kEnemyLevel = 5;
constexpr float kLeastSight = 4;  // units
constexpr float kMostSight = 6;
constexpr float kRoomBeyondZone = 12;   // units
constexpr float kControlsDelay = 1.1f;  // s

struct Hint {
  Localization0 forFingers;
  Localization0 forKeys;
  const char* keys;
};
// Read by index beside txtMesh, so the order and number of the entries must match its four labels.
constexpr Hint kHints[] = {
    {Localization0::Tutorial_Move, Localization0::Tutorial_Move_Keys, "A/D"},
    {Localization0::Tutorial_Jump, Localization0::Tutorial_Jump_Keys, "W"},
    {Localization0::Tutorial_Fire1, Localization0::Tutorial_Fire_Keys, "H"},
    {Localization0::Tutorial_Fire2, Localization0::Tutorial_Waves, ""},  // keys do not aim
};

bool IsTutorial() { return GameMode::Instance().IsTutorial(); }

void PointAhead() {
  EventDispatcher::PostEvent(EventID::GO_GO, MyMessage{.IntValue = GoGoController::RIGHT});
}

EnemyDataInfo RecordOf(ETypeEnemy type, Vec2 place, bool ismove) {
  return {.type = static_cast<int>(type),
          .ismove = ismove,
          .level = kEnemyLevel,
          .pos_x = place.x,
          .pos_y = place.y};
}

}  // namespace

// Compares by order, so the values of Lesson must stay in the order of teaching.
bool TutorialGamePlay::HasTaught(Lesson lesson) { return !IsTutorial() || Step >= lesson; }

// It stands first in its scene, so that the scene is the tutorial even when started by itself.
void TutorialGamePlay::AtCreation() {
  GameMode::Instance().PlayTutorial();
  DataLoader::LevelDataCurrent = nullptr;
  // Step is static and keeps its value from an earlier run of the tutorial.
  Step = MOVE;
}

void TutorialGamePlay::AtStart() {
  for (const TextLocalization& text : listTextLocalization) text.Show();
  WriteHints();
}

void TutorialGamePlay::CreateCharacter() {
  world().timeScale = 1;
  Game().player = CreateFromTemplate("GameObject/Player/PlayerBoy2")->Find<PlayerMain>();
  LocalSoldier().OnInit(kSoldier, 0, 0, 0);
  // Comes before any enemy exists, so OnClearEnemiesTurn1 is filled by the time a death can call
  // it.
  WireScript();
}

// The order of play is: jump zone, first enemies, first block, waves, second block, third block,
// boss. Each link is started by the one before it, so a step that is never reached holds up all
// that follow.
void TutorialGamePlay::WireScript() {
  OnFirstEntry(*triggerJump, [this] {
    Teach(JUMP);
    PointAhead();
  });
  OnFirstEntry(*triggerPreAttack, [this] {
    CreateEnemiesTurn1();
    // Entering the jump zone after this would set Step back from FIRE to JUMP.
    triggerJump->object().Switch(false);
    Teach(FIRE);
    PointAhead();
  });
  OnClearEnemiesTurn1 = [this] { OpenWayTo(*triggerBlockEndMap); };
  // This only prepares the waves; EachFrame moves them on, and their OnStarted and OnCompleted
  // continue the chain.
  OnFirstEntry(*triggerBlockEndMap, [this] { autoSpawnEnemies->OnInit(); });
  autoSpawnEnemies->OnStarted = [this] { Teach(ALL); };
  autoSpawnEnemies->OnCompleted = [this] {
    OpenWayTo(*triggerBlockEndMap2);
    PointAhead();
  };
  OnFirstEntry(*triggerBlockEndMap2, [this] { OpenWayTo(*triggerBlockEndMap3); });
  OnFirstEntry(*triggerBlockEndMap3, [this] { ShowBoss(); });
  cinematicBoss->finished.Add(this, &TutorialGamePlay::BeginBossFight);
  Boss_Ultron_->OnDead = [this] {
    LocalSoldier()._PlayerSpine->OnVictory();
    IWin();
  };
}

void TutorialGamePlay::OnFirstEntry(BaseTrigger& zone, std::function<void()> step) {
  // The listener takes itself off before the step runs, so walking back into the zone does not
  // repeat the lesson or create the enemies again.
  zone.OnEnteredTrigger.Add(this, [this, &zone, step = std::move(step)] {
    zone.OnEnteredTrigger.Remove(this);
    zone.HideArrow();
    step();
  });
}

void TutorialGamePlay::OnReady() {
  objGroundStart->Switch(true);
  isInit = true;
  LevelCamera().AddPlayer(LocalSoldier().object(), 0);
  Game().hudManager->ShowControlWithTutorial();
  WriteHints();
}

void TutorialGamePlay::Teach(Lesson lesson) {
  // Set before the controls are shown again, since what they show depends on it.
  Step = lesson;
  LocalSoldier()._PlayerInput->OnRemoveInput(true);
  Game().hudManager->ShowControlWithTutorial();
}

// The level ends before each zone that is not yet due, so that he cannot walk past it.
void TutorialGamePlay::OpenWayTo(BaseTrigger& zone) {
  // A second call changes nothing, as when more enemies die after the count has reached 0. It also
  // means that a zone must start switched off, or the boundary would not move for it.
  if (zone.object().isSwitchedOn()) return;
  zone.object().Switch(true);
  // A zone at x = 40 puts the new right end of the level at 52.
  LevelCamera().NewBoundaryRight(zone.object().position().x + kRoomBeyondZone, true);
}

// There should be as many places in the two lists as MAX_ENEMY_TURN_1 says; with fewer, the count
// never reaches 0 and the way stays shut.
void TutorialGamePlay::CreateEnemiesTurn1() {
  for (const Ref<SceneObject>& place : tfPosGrenade) CreateEnemyGrenades(place->position(), true);
  for (const Ref<SceneObject>& place : tfPosTanker) CreateEnemySniper(place->position(), false);
}

void TutorialGamePlay::CreateEnemyGrenades(Vec2 place, bool ismove) {
  SendIntoFirstTurn(RecordOf(ETypeEnemy::GRENADES, place, ismove));
}

void TutorialGamePlay::CreateEnemySniper(Vec2 place, bool ismove) {
  SendIntoFirstTurn(RecordOf(ETypeEnemy::SNIPER, place, ismove));
}

// Each enemy gets its own copy of the record, then the tutorial's range of sight in place of what
// it was created with.
void TutorialGamePlay::SendIntoFirstTurn(const EnemyDataInfo& record) {
  BaseEnemy& enemy = *EnemyManager::Instance()->CreateNewEnemy(
      std::make_shared<EnemyDataInfo>(record), /*isCreateWithJson=*/false);
  enemy.cacheEnemy->Vision_Min = kLeastSight;
  enemy.cacheEnemy->Vision_Max = kMostSight;
  enemy.cacheEnemy->Vision();
  enemy.OnEnemyDeaded.push_back([this] {
    // From 4, the deaths count 3, 2, 1, 0, and the fourth opens the way.
    if (--MAX_ENEMY_TURN_1 <= 0) OnClearEnemiesTurn1();
  });
}

void TutorialGamePlay::ShowBoss() {
  Game().audioManager->Boss_Background();
  Game().hudManager->HideControl();
  // With the controls hidden the player could no longer let go himself.
  LocalSoldier().Steer(BaseCharactor::Release);
  // CreateBoss takes no argument, so the boss has to be set first.
  Game().bossManager->Boss = Boss_Ultron_;
  Game().bossManager->CreateBoss();
  cinematicBoss->Play();
}

void TutorialGamePlay::BeginBossFight() {
  // Nothing of the fight is set up in a world that is being closed.
  if (world().isClosing()) return;
  LocalSoldier().object().Switch(true);
  Game().hudManager->ShowControl();
  for (const Ref<BaseTrigger>& zone :
       {triggerBlockEndMap, triggerBlockEndMap2, triggerBlockEndMap3})
    zone->object().Switch(false);
}

void TutorialGamePlay::IWin() {
  // Stops EachFrame, and with it the waves and the pause by the Back key.
  isInit = false;
  Game().hudManager->HideControl();
  PlayerManagerStory::Instance()->OnRunGameOver();
}

void TutorialGamePlay::EachFrame() {
  if (!isInit || !IsTutorial()) return;
  if (IsGameRunning()) autoSpawnEnemies->OnUpdate(FrameTime());
  FollowInputDevice();
  if (!world().input.WentDown(Key::Back)) return;
  // The popup stays active during the countdown, so Back pressed then starts the count again from
  // 3.
  if (popupFakePause->isActive()) {
    OnContinue();
  } else {
    OnPause();
  }
}

// The hints speak of keys until a finger steers him, and again from the next key on.
void TutorialGamePlay::FollowInputDevice() {
  const Input& input = world().input;
  bool usesKeys = usesKeys_;
  if (!input.touches().empty() && LocalSoldier().GetState() != BaseCharactor::Release)
    usesKeys = false;
  // Keys are looked at after touches, so a held key wins when both are used in the same frame.
  for (int key = static_cast<int>(Key::Space); key < static_cast<int>(Key::Count); ++key)
    usesKeys |= input.IsHeld(Key{key});
  // Stores the new value and compares the old one, so the hints are written again only on a
  // change.
  if (std::exchange(usesKeys_, usesKeys) != usesKeys) WriteHints();
}

void TutorialGamePlay::WriteHints() {
  for (size_t i = 0; i < txtMesh.size(); ++i) {
    const Hint& hint = kHints[i];
    // The jump hint, for example, puts "W" into its text for keys, and takes a text without a
    // placeholder for fingers.
    txtMesh[i]->text = usesKeys_ ? GetText(hint.forKeys, {hint.keys}) : GetText(hint.forFingers);
  }
  objTutOnlyAndroid->Switch(usesKeys_ || ProfileManager::settingProfile->TypeControl == kTwoSticks);
  // Comes last, because it works on the labels that have just been given new text.
  UpdateFontsForCurrentLanguage();
}

void TutorialGamePlay::UpdateFontsForCurrentLanguage() {
  for (const Ref<WorldLabel>& hint : txtMesh) PersianTextMeshHelper::ApplyPersianToTextMesh(hint);
}

void TutorialGamePlay::OnPause() {
  if (!IsTutorial()) return;
  AudioController::Instance().PlaySound(audioClick, 1);
  // A countdown still running would close the popup that is opened below.
  countDown_.Stop();
  LocalSoldier()._PlayerInput->OnRemoveInput(false);
  world().timeScale = 0;
  popupFakePause->Switch(true);
  // The countdown switches this part off by itself, so each pause has to switch it on again.
  popupFakePauseChild->Switch(true);
  ControlManager::Instance()->OnHideControl();
  txtTimeDelay->text.clear();
}

void TutorialGamePlay::OnContinue() {
  if (!IsTutorial()) return;
  AudioController::Instance().PlaySound(audioClick, 1);
  countDown_.Stop();
  // Time runs again from here on, while the numbers are still being shown.
  world().timeScale = 1;
  countDown_ = StartRoutine(CountDown());
}

Routine TutorialGamePlay::CountDown() {
  popupFakePauseChild->Switch(false);
  for (int left = 3; left > 0; --left) {
    txtTimeDelay->text = Text(left);
    // The controls are asked for while the 1 is shown, and not before the soldier has landed or
    // after the win.
    if (left == 1 && isInit) {
      ControlManager::Instance()->OnShowControl(kControlsDelay, false);
      ControlManager::Instance()->Current().ShowWithTutorial();
    }
    co_await Seconds(1);
  }
  popupFakePause->Switch(false);
  txtTimeDelay->text.clear();
  LocalSoldier()._PlayerInput->OnRemoveInput(false);
}

void TutorialGamePlay::OnLoadMenu() {
  if (!IsTutorial()) return;
  AudioController::Instance().PlaySound(audioClick, 1);
  Game().StateManager->LeadSoldier();
  // The pause has set this to 0, and the menu is loaded from within it.
  world().timeScale = 1;
  popupFakePause->Switch(false);
  FormCampaign::isCampaignContinue = true;
  DataLoader::LoadDataCampaign();
  Game().hudManager->OnLoadScene(SceneString::UICAMPAIGN);
}

// The scene can be left while paused, and the time scale belongs to the world, not to this
// component.
void TutorialGamePlay::WhenDestroyed() { world().timeScale = 1; }

}  // namespace game
