/*
 * Brings the boss of a scene into the fight, shows his health and breaks the fight off if he
 * cannot start. CreateBoss places him first and then calls Start, which turns an exception from
 * his Init into CallOff.
 */
#include "bosses/BossManager.h"

#include "core/EventDispatcher.h"
#include "core/data/SceneString.h"
#include "engine/ui/Image.h"
#include "gameplay/GameMode.h"
#include "gameplay/GameState.h"
#include "gameplay/HUDManager.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

constexpr float kBeyondView = 2;  // units
constexpr float kTengukaHeight = 2;
constexpr Vec2 kUfoFromCamera{0, 3};
constexpr float kTimeToRead = 2.5f;  // s that a message stays

}  // namespace

void BossManager::CreateBoss() {
  // Without a boss the campaign level counts as completed; in any other mode that is an error.
  if (!Boss) {
    if (!GameMode::Instance().IsCampaign()) return CallOff("there is no boss");
    return EventDispatcher::PostEvent(EventID::COMPLETED_GAME);
  }
  PlaceBoss();
  Start(*Boss);
}

void BossManager::Start(BaseBoss& boss) {
  try {
    boss.Init();
  } catch (const std::exception& failure) {
    // He is switched off first, so a boss that is half set up does not stay in the scene.
    boss.object().Switch(false);
    CallOff(failure.what());
  }
}

void BossManager::PlaceBoss() const {
  const CameraController& camera = LevelCamera();
  const float right = camera.viewPos.maxX + kBeyondView;
  SceneObject& boss = Boss->object();
  // Bosses not named here stay where the scene put them.
  if (Boss->boss == EBoss::Tenguka) boss.SetPosition({right, kTengukaHeight});
  if (Boss->boss == EBoss::Heavy_Mech) boss.SetPosition({right, 0});
  if (Boss->boss == EBoss::U_F_O) boss.SetPosition(Arena::Bounds().Center() + kUfoFromCamera);
}

bool BossManager::IsFighting() const { return Boss && Boss->isInit; }

Ref<BaseEnemy> BossManager::Opponent() const {
  // The main boss goes before the escort when both are fighting.
  if (IsFighting()) return Boss;
  return Boss32 && Boss32->isInit && Boss32->isInCamera ? Boss32 : nullptr;
}

// Each image stands for an equal share of the health; the first one drains first.
void BossManager::ShowLineBloodBoss(float hpCurrent, float HP) {
  const HUDManager& hud = *Game().hudManager;
  hud.LineBlood->Switch(true);
  // Also guards the division below. A health of exactly 0 passes and empties the bar.
  if (hpCurrent < 0 || HP <= 0) return;
  const float shares = static_cast<float>(hud.arrLineBloodBoss.size());
  // With three images and 150 of 300 health, 1.5 shares are left: the images get 1.5 - 2, 1.5 - 1
  // and 1.5 - 0, clamped to 0, 0.5 and 1.
  float sharesBelow = shares;
  for (const Ref<Image>& image : hud.arrLineBloodBoss)
    image->fillAmount = Clamp01(hpCurrent * shares / HP - --sharesBelow);
}

void BossManager::CallOff(std::string_view reason) {
  Log::Error("the boss fight is called off: ", reason);
  GameManager& game = Game();
  game.StopRoutines();  // the level may still be loading
  game.isInit = false;
  game.StateManager->CallOff();
  game.FakeLoading->Switch(true);
  game.textFakeLoading->text = GetText(Localization0::Error);
  After(kTimeToRead, [&game] { game.hudManager->OnLoadScene(SceneString::MENU); });
}

}  // namespace game
