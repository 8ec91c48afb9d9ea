#pragma once

#include <boost/describe/enum.hpp>
#include <cstdint>

namespace game {

// The forms of the menus. Each is a scene of the same name.
enum class FormUI : std::int32_t {
  None,
  Menu,
  UICampaign,
  UIBossMode,
  UICharacter,
  UILoadOut,
  UIWeapon,
  UIBlacksmith,
  UIPvp,
  UICoOp,
};
BOOST_DESCRIBE_ENUM(FormUI, None, Menu, UICampaign, UIBossMode, UICharacter, UILoadOut, UIWeapon,
                    UIBlacksmith, UIPvp, UICoOp)
constexpr int kFormCount = 10;

}  // namespace game
