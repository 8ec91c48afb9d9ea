/*
 * Plays the light's clips and turns their events and ends into flags that stay set until the next
 * PlayAnim, so that the boss can poll them in its own update.
 */
#include "bosses/sunray/Boss_Sunray_FX.h"

namespace game {
namespace {

// Each is the name of a clip and of its event.
constexpr std::string_view kVanish = "fx_attack_lan_bien_mat";
constexpr std::string_view kAppear = "fx_attack_lan_xuat_hien";
constexpr float kWarpHaste = 3;

}  // namespace

void Boss_Sunray_FX::AtCreation() {
  skeletonAnimation->clipEvent.Add(this, [this](TrackEntry&, const std::string& name) {
    eventBIEN_MAT |= name == kVanish;
    eventXUAT_HIEN |= name == kAppear;
  });
  skeletonAnimation->clipCompleted.Add(this, [this](TrackEntry& entry) {
    doneBIEN_MAT |= entry.name() == kVanish;
    doneXUAT_HIEN |= entry.name() == kAppear;
  });
}

void Boss_Sunray_FX::PlayAnim(Boss_Sunray_FX_State state) {
  // Cleared first, or flags left from the last vanishing would end the new one at once.
  ClearAllFlag();
  // The enum must keep the order of the skeleton's clips.
  const Clip& clip = skeletonAnimation->data->clips.at(static_cast<size_t>(state));
  const bool isWarp = clip.name == kVanish || clip.name == kAppear;
  skeletonAnimation->Play(0, clip)->timeScale = isWarp ? kWarpHaste : 1;
}

void Boss_Sunray_FX::ClearAllFlag() {
  eventBIEN_MAT = doneBIEN_MAT = eventXUAT_HIEN = doneXUAT_HIEN = false;
}

}  // namespace game
