/*
 * Fills a notice panel with one of four kinds of content. A kind first claims the panel through
 * Open, then writes its texts; isShow is that claim, and OnCompleted gives it up. A call that
 * comes while the claim stands leaves the running notice untouched.
 */
#include "gameplay/ShowInforMission.h"

#include "engine/World.h"

namespace game {

bool ShowInforMission::Open(Page page) {
  if (isShow) return false;
  // With UNLOCK, which is 1, childObject[1] goes on and the others go off, so no page of an
  // earlier notice stays behind.
  for (int i = 0; i < static_cast<int>(childObject.size()); ++i) childObject[i]->Switch(i == page);
  isShow = true;
  object().Switch(true);
  anim->Restart();
  return true;
}

void ShowInforMission::Show(int coin, int ms, int exp, const std::string& strMission) {
  if (!Open(MISSION)) return;
  txtMission->text = strMission;
  for (const auto& [label, amount] :
       {std::pair{txtCoin, coin}, std::pair{txtMS, ms}, std::pair{txtExp, exp}}) {
    label->text = Text(amount);
    // The amounts 100, 0 and 20 show two entries; the parent of the zero one is hidden.
    label->object().parent()->Switch(amount > 0);  // with its icon
  }
}

void ShowInforMission::ShowUnlock(const std::string& str, const std::string& strtitle) {
  if (!Open(UNLOCK)) return;
  txtTitleUnlock->text = str;
  txtUnlock->text = strtitle;
}

void ShowInforMission::ShowAchievement(const std::string& strDecs, const std::string& urlIcon) {
  if (!Open(ACHIEVEMENT)) return;
  txtDescAchievement->text = strDecs;
  imgIconAchievement->sprite = world().resources.Load<Sprite>(urlIcon);
}

void ShowInforMission::ShowDailyQuest(const std::string& strDecs, Item item, int amount) {
  if (!Open(DAILY_QUEST)) return;
  txtDescDailyQuest->text = strDecs;
  imgIconDailyQuest.at(0)->Switch(item == Item::Gold);
  imgIconDailyQuest.at(1)->Switch(item == Item::Gem);
  txtValue->text = Text(amount);
}

void ShowInforMission::OnCompleted() {
  isShow = false;
  object().Switch(false);
}

}  // namespace game
