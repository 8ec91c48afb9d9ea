#include "menus/unused/InforOptionCharactor.h"

#include "core/persistence/ProfileManager.h"
#include "player/KorrinProfile.h"

namespace game {
namespace {

constexpr Vec2 kFullBar{130, 11};
constexpr float kGrowTime = 0.5f;  // s

}  // namespace

void InforOptionCharactor::Show(int idCharactor, int option) {
  const KorrinProfile& soldier = *ProfileManager::korrins.at(idCharactor);
  const float value = soldier.GetOption(option);
  const int next = soldier.LevelUpgrade + 1;
  const bool hasNext = next < std::ssize(soldier.optionProfile.at(option));
  lines[0]->size = {hasNext ? WidthOf(value + soldier.GetOptionByLevel(option, next)) : 0,
                    kFullBar.y};
  Grow(0, value, true);
}

void InforOptionCharactor::Show2(int idCharactor, int option) {
  lines[0]->size = {0, kFullBar.y};
  Grow(oldValue, ProfileManager::korrins.at(idCharactor)->GetOption(option), false);
}

float InforOptionCharactor::WidthOf(float value) const {
  // With MAX_VALUE 200, a value of 50 gives 50 / 200 * 130 = 32.5 units.
  return MAX_VALUE > 0 ? value / MAX_VALUE * kFullBar.x : 0;
}

void InforOptionCharactor::Grow(float fromWidth, float value, bool remembers) {
  txtValue->text = Text(value);
  Tween::Value(object(), fromWidth, WidthOf(value), kGrowTime, [this, remembers](float width) {
    lines[1]->size = {width, kFullBar.y};
    // Stored at each step, so it matches the bar even in mid-growth.
    if (remembers) oldValue = width;
  });
}

}  // namespace game
