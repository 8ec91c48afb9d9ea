/*
 * Stores where Move and Fire stand in one layout, with each coordinate as a saved value of its
 * own. The built-in places serve twice, as the defaults when the values are made and as what Reset
 * writes back. Which set of them applies depends on the screen.
 */
#include "player/OptionControlProfile.h"

#include <boost/describe/enum_to_string.hpp>

#include "core/MakeArray.h"
#include "core/ThisPlatform.h"

namespace game {
namespace {

struct ControlDefaultSpace {
  using Places = std::array<Vec2, 3>;  // by EControl
  static constexpr Places MoveDefaultPos{{{11.5f, 11.2f}, {5.4f, 25}, {11.4f, 11.5f}}};
  static constexpr Places FireDefaultPos{{{6.4f, 5.8f}, {7.4f, 6.7f}, {7.2f, 6.9f}}};
  // On long screens
  static constexpr Places MoveDefaultPosIPX{{{13, 20}, {5.4f, 25}, {13, 20}}};
  // Control2 has the same places on long screens as on others; only the other two layouts differ.
  static constexpr Places FireDefaultPosIPX{{{10, 8}, {7.4f, 6.7f}, {8.3f, 13.6f}}};

  // Fire in Control3 gives {7.2, 6.9}, or {8.3, 13.6} on a long screen.
  static Vec2 Of(EControl control, EOptionControl option) {
    const bool isMove = option == EOptionControl::Move;
    const Places& places = ThisPlatform::IsIphoneX()
                               ? (isMove ? MoveDefaultPosIPX : FireDefaultPosIPX)
                               : (isMove ? MoveDefaultPos : FireDefaultPos);
    return places.at(static_cast<size_t>(control));
  }
};

// Makes one coordinate for both options; the member pointer picks x or y out of the default place.
// For Control1 and ".optionX." the first key ends in "Control1.optionX.Move" and its default is
// 11.5, or 13 on a long screen.
std::array<FloatProfileData, 2> LoadAxis(EControl control, std::string_view name,
                                         float Vec2::*axis) {
  using boost::describe::enum_to_string;
  return MakeArray<2>([=](int number) {
    const auto option = static_cast<EOptionControl>(number);
    return FloatProfileData(Text("com.zandor.quillet.control.", enum_to_string(control, ""), name,
                                 enum_to_string(option, "")),
                            ControlDefaultSpace::Of(control, option).*axis);
  });
}

}  // namespace

OptionControlProfile::OptionControlProfile(EControl control)
    : idControl(control),
      optionPosX(LoadAxis(control, ".optionX.", &Vec2::x)),
      optionPosY(LoadAxis(control, ".optionY.", &Vec2::y)) {}

Vec2 OptionControlProfile::GetOptionPos(EOptionControl option) const {
  return {optionPosX.at(static_cast<size_t>(option)), optionPosY.at(static_cast<size_t>(option))};
}

void OptionControlProfile::SetOptionPos(EOptionControl option, Vec2 place) {
  optionPosX.at(static_cast<size_t>(option)).setValue(place.x);
  optionPosY.at(static_cast<size_t>(option)).setValue(place.y);
}

void OptionControlProfile::Reset() {
  // Goes through SetOptionPos, so the defaults replace the player's own places in the saved
  // values.
  for (const EOptionControl option : {EOptionControl::Move, EOptionControl::Fire})
    SetOptionPos(option, ControlDefaultSpace::Of(idControl, option));
}

}  // namespace game
