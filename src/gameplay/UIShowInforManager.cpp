#include "gameplay/UIShowInforManager.h"

#include <algorithm>

#include "engine/ui/UiRect.h"
#include "rtl_text/Localization.h"

namespace game {

Ref<ShowInforMission> UIShowInforManager::FreePanel() const {
  const auto free = std::find_if(showInforMission.begin(), showInforMission.end(),
                                 [](const auto& panel) { return !panel->isShow; });
  return free == showInforMission.end() ? nullptr : *free;
}

void UIShowInforManager::ShowMission(int coin, int ms, int exp, const std::string& strMission) {
  if (const auto panel = FreePanel()) panel->Show(coin, ms, exp, strMission);
}

void UIShowInforManager::ShowUnlock(const std::string& str) {
  if (const auto panel = FreePanel())
    panel->ShowUnlock(str, GetText(Localization0::Congratulations));
}

void UIShowInforManager::OnShowAchievement(const std::string& strDesc, const std::string& urlIcon) {
  if (const auto panel = FreePanel()) panel->ShowAchievement(strDesc, urlIcon);
}

void UIShowInforManager::OnShowDailyQuest(const std::string& strDesc, Item item, int amount) {
  if (const auto panel = FreePanel()) panel->ShowDailyQuest(strDesc, item, amount);
}

void UIShowInforManager::MakeWay() {
  constexpr float kGap = 6;  // units
  float way = 1;
  for (const auto& panel : showInforMission) {
    UiRect& rect = *panel->object().Find<UiRect>();
    rect.anchors = Anchors::At(Spot::Bottom);
    rect.SetAnchoredPosition({way * (rect.size.x + kGap) / 2, rect.size.y / 2 + kGap});
    way = -way;
  }
}

}  // namespace game
