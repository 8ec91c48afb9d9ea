/*
 * Passes notices on to a small set of panels and can move those panels to the screen's edges. The
 * Show methods ask FreePanel for a panel and do nothing when it returns null. MakeWay changes only
 * layer, scale and places, so a running notice goes on.
 */
#include "gameplay/UIShowInforManager.h"

#include <algorithm>

#include "engine/ui/CanvasLayer.h"
#include "engine/ui/UiRect.h"
#include "rtl_text/Localization.h"

namespace game {

Ref<ShowInforMission> UIShowInforManager::FreePanel() const {
  // The search reserves nothing: the panel becomes taken when its own Show method opens it.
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
  constexpr float kResult = 1170;  // units: on a narrower screen a result shrinks
  constexpr Vec2 kGap{6, 8};       // units
  constexpr Vec2 kSides[] = {{-1, 1}, {1, 1}, {0, -1}};
  object().Find<CanvasLayer>()->sortingOrder = 1;  // in a fight, warnings lie over them
  const Vec2 screen = UiRect::Of(object()).Size();
  // So that they fit beside its title.
  const float scale = 0.88f * std::min(screen.x / kResult, 1.0f);
  object().SetLocalScale({scale, scale});
  // Places are set in the scaled units of this object, hence the division. At a width of 1170 the
  // scale is 0.88 and corner.x is (585 - 6) / 0.88, about 658; a panel 200 wide then has its
  // centre at 558 to either side.
  const Vec2 corner = (screen * 0.5f - kGap) * (1 / scale);
  // Panels after the third keep their place.
  for (size_t i = 0; i < std::min(showInforMission.size(), std::size(kSides)); ++i) {
    UiRect& rect = *showInforMission[i]->object().Find<UiRect>();
    rect.anchors = {};
    rect.SetAnchoredPosition(
        {kSides[i].x * (corner.x - rect.size.x / 2), kSides[i].y * (corner.y - rect.size.y / 2)});
  }
}

}  // namespace game
