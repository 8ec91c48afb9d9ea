/*
 * Turns rewards into lines, grants them, draws them on cards, and formats bars and times. LinesOf
 * makes the list that both GrantAll and FillCards take, so one list can serve for what is shown
 * and what is given. The helpers for the top bar do nothing where there is no menu.
 */
#include "progression/popups/PopupParts.h"

#include <algorithm>
#include <chrono>

#include "core/Calendar.h"
#include "menus/shell/CardBase.h"
#include "menus/shell/MenuManager.h"
#include "menus/shell/TopBar.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/DailyQuestManager.h"

namespace game {

std::vector<InforReward> LinesOf(std::span<const Item> items, std::span<const int> amounts,
                                 int vipLevel) {
  std::vector<InforReward> lines;
  // The shorter list decides: three items with two amounts give two lines.
  for (size_t i = 0; i < std::min(items.size(), amounts.size()); ++i)
    lines.push_back({items[i], amounts[i], vipLevel});
  return lines;
}

void GrantAll(std::span<const InforReward> lines, std::string_view location) {
  for (const InforReward& line : lines) PopupManager::SaveReward(line.item, line.amount, location);
}

void FillCards(std::span<const Ref<CardBase>> cards, std::span<const InforReward> lines) {
  for (size_t i = 0; i < cards.size(); ++i) {
    cards[i]->object().Switch(i < lines.size());
    if (i < lines.size())
      PopupManager::Instance()->FillCard(*cards[i], lines[i].item, lines[i].amount);
  }
}

// An index outside the list, such as -1, hides them all.
void ShowOnly(std::span<const Ref<SceneObject>> objects, int index) {
  for (int i = 0; i < std::ssize(objects); ++i) objects[i]->Switch(i == index);
}

float PartOf(int reached, int goal) {
  return goal > 0 ? Clamp01(static_cast<float>(reached) / static_cast<float>(goal)) : 1;
}

void RefreshTopBar() {
  if (MenuManager::Instance()) MenuManager::Instance()->topUI->ShowCoin();
}

void HoldPurse(bool isHeld) {
  if (MenuManager::Instance()) MenuManager::Instance()->topUI->HoldPurse(isHeld);
}

std::string MinutesAndSeconds(int seconds) {
  const auto twoDigits = [](int number) { return Text(number < 10 ? "0" : "", number); };
  // Minutes are not split into hours: 6000 seconds give "100:00". A negative time gives "00:00".
  seconds = std::max(seconds, 0);
  return Text(twoDigits(seconds / 60), ':', twoDigits(seconds % 60));
}

std::string TimeLeftToday() {
  using namespace std::chrono;
  // Rounded up, so that the last part of a second still shows as 1 and 0 appears only when the day
  // is over.
  const auto untilMidnight = ceil<seconds>(DailyQuestManager::Instance().endOfDay - LocalNow());
  // hh_mm_ss splits off the sign, so without this limit the time would count up again after
  // midnight.
  const hh_mm_ss left(std::max(untilMidnight, seconds::zero()));
  const int hours = left.hours().count(), minutes = left.minutes().count();
  const int rest = static_cast<int>(left.seconds().count());
  if (Localization::language == Language::English)
    return Text(hours, "h ", minutes, "m ", rest, 's');
  return Text(hours, ':', MinutesAndSeconds(minutes * 60 + rest));
}

}  // namespace game
