#include "player/ControlProfile.h"

#include <boost/describe/enum_to_string.hpp>

#include "core/MakeArray.h"
#include "core/ThisPlatform.h"

namespace game {
namespace {

using Places = std::array<Vec2, 3>;  // by EControl
constexpr Places kMove{{{11.5f, 11.2f}, {5.4f, 25}, {11.4f, 11.5f}}};
constexpr Places kFire{{{6.4f, 5.8f}, {7.4f, 6.7f}, {7.2f, 6.9f}}};
constexpr Places kMoveOnLongScreen{{{13, 20}, {5.4f, 25}, {13, 20}}};
constexpr Places kFireOnLongScreen{{{10, 8}, {7.4f, 6.7f}, {8.3f, 13.6f}}};

Vec2 DefaultPlace(EControl control, EOptionControl option) {
  const bool isMove = option == EOptionControl::Move;
  const Places& places = ThisPlatform::IsIphoneX()
                             ? (isMove ? kMoveOnLongScreen : kFireOnLongScreen)
                             : (isMove ? kMove : kFire);
  return places.at(static_cast<size_t>(control));
}

std::string Key(EControl control, std::string_view axis, EOptionControl option) {
  using boost::describe::enum_to_string;
  return Text("com.zandor.quillet.control.", enum_to_string(control, ""), axis,
              enum_to_string(option, ""));
}

}  // namespace

ControlProfile::ControlProfile()
    : controls_(MakeArray<3>([](int control) {
        return MakeArray<2>([control](int option) {
          return Load(static_cast<EControl>(control), static_cast<EOptionControl>(option));
        });
      })) {}

ControlProfile::SavedPlace ControlProfile::Load(EControl control, EOptionControl option) {
  const Vec2 place = DefaultPlace(control, option);
  return {FloatProfileData(Key(control, ".optionX.", option), place.x),
          FloatProfileData(Key(control, ".optionY.", option), place.y)};
}

Vec2 ControlProfile::GetPosOption(EControl control, EOptionControl option) const {
  const SavedPlace& place = controls_.at(static_cast<size_t>(control))[static_cast<size_t>(option)];
  return {place.x, place.y};
}

void ControlProfile::SetOption(EControl control, EOptionControl option, Vec2 place) {
  SavedPlace& saved = controls_.at(static_cast<size_t>(control))[static_cast<size_t>(option)];
  saved.x.setValue(place.x);
  saved.y.setValue(place.y);
}

void ControlProfile::Reset(EControl control) {
  for (const EOptionControl option : {EOptionControl::Move, EOptionControl::Fire})
    SetOption(control, option, DefaultPlace(control, option));
}

}  // namespace game
