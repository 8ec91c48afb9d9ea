#pragma once

#include <string_view>

namespace game {

// The events of a play scene.
struct EventID {
  static constexpr std::string_view HP_VALUE_CHANGE = "HpValueChange";  // with a MyMessage
  static constexpr std::string_view BULLET_VALUE_CHANGE = "BulletValueChange";
  static constexpr std::string_view GO_GO = "Show_Anim_Gogo";  // with a MyMessage: IntValue points
  static constexpr std::string_view COIN_COLLECTED = "COIN_COLLECTED";
  static constexpr std::string_view PAUSE_GAME = "PauseGame";
  static constexpr std::string_view RESUME_GAME = "ResumeGame";
  static constexpr std::string_view LOST_GAME = "LostGame";
  static constexpr std::string_view COMPLETED_GAME = "CompletedGame";
};

}  // namespace game
