#include "player/PlayerJetpack.h"

#include "engine/SceneObject.h"
#include "engine/physics/CharacterController.h"
#include "gameplay/GameManager.h"
#include "level/traps/JetpackManager.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kBurnt = 0.1f;         // of a tank a second in the air
constexpr float kFuelCan = 0.3f;       // of a tank
constexpr float kLongestStranded = 2;  // s on the ground with an empty tank

}  // namespace

PlayerJetpack::PlayerJetpack(PlayerMain& player) : player_(player) { ShowPower(); }

bool PlayerJetpack::isReadyFly() const { return Power > 0 && Game().isJetpackMode; }

void PlayerJetpack::OnUpdate(float deltaTime) {
  if (!Game().isJetpackMode) return;
  const bool isGrounded = player_._controller->isGrounded();
  timeStranded_ = isGrounded && Power <= 0 ? timeStranded_ + deltaTime : 0;
  // At the foot of a cliff, nothing else would let him go on.
  if (timeStranded_ >= kLongestStranded) JetpackManager::Instance()->Refuel(player_);
  if (isGrounded || Power <= 0) return;
  Power = Clamp01(Power - kBurnt * deltaTime);
  ShowPower();
}

void PlayerJetpack::AddPower() {
  Power += kFuelCan;
  ShowPower();
}

void PlayerJetpack::Refill() {
  Power = std::max(Power, kAtStart);
  ShowPower();
}

// There is one fuel bar, that of the player in front of the screen.
void PlayerJetpack::ShowPower() const {
  const Ref<GameManager>& game = GameManager::Instance();
  if (!game->isJetpackMode || game->player != &player_) return;
  const auto& bar = JetpackManager::Instance()->ListLinePower;
  for (size_t i = 0; i < bar.size(); ++i)
    bar[i]->Switch(static_cast<int>(i) < static_cast<int>(Power * 10));
}

}  // namespace game
