/*
 * Gives scene names one spelling as compile-time views of literals, so code that names a scene
 * need not repeat the text. What counts is the value, not the constant's name: ENDLESS holds
 * "EndLess".
 */
#pragma once

#include <string_view>

namespace game {

// Scenes by name. The campaign's are "Level " and the level's number, counted from 0.
struct SceneString {
  static constexpr std::string_view SPLASHSREEN = "SplashScreen";
  static constexpr std::string_view MENU = "Menu";
  static constexpr std::string_view ENDLESS = "EndLess";
  static constexpr std::string_view TUTORIAL = "Tutorial";
  // A different scene from UIBOSSMODE below; PVP and CO_OP are likewise distinct from UIPVP and
  // UICoOp.
  static constexpr std::string_view BOSS_MODE = "BossModePlay";
  static constexpr std::string_view PVP = "PvpPlay";
  static constexpr std::string_view CO_OP = "CoOpPlay";
  static constexpr std::string_view UIBLACK_SMITH = "UIBlackSmith";
  static constexpr std::string_view UIBOSSMODE = "UIBossMode";
  static constexpr std::string_view UICAMPAIGN = "UICampaign";
  static constexpr std::string_view UICHARACTER = "UICharacter";
  static constexpr std::string_view UILOADOUT = "UILoadOut";
  static constexpr std::string_view UIWEAPON = "UIWeapon";
  static constexpr std::string_view UIPVP = "UIPvp";
  static constexpr std::string_view UICoOp = "UICoOp";
};

}  // namespace game
