/*
 * Runs one tutorial at a time as a walk over its cards. The running id and the index of the shown
 * card are static, so they outlive a change of scene. StartTutorial sets both; ShowCard then finds
 * the card's target, switches the card on and lifts the target onto a layer of its own.
 * NextTutorial swaps one card for the next, and after the last one End removes the layer and saves
 * the tutorial as done. CloseTutorial goes through End as well, so a skipped tutorial also counts
 * as done.
 */
#include "menus/tutorial/TutorialUIManager.h"

#include <utility>

#include "core/ThisPlatform.h"
#include "engine/ui/Canvas.h"
#include "menus/shell/FormBase.h"
#include "menus/shell/MenuManager.h"
#include "menus/tutorial/TutorialUI.h"
#include "progression/quests/ui/DailyQuest.h"
#include "progression/quests/ui/PopupQuest.h"
#include "progression/quests/ui/QuestRow.h"

namespace game {

bool TutorialUIManager::IsDone(TutorialID id) const {
  const Ref<TutorialUI>& tutorial = listTutorialUI.at(id);
  // An absent tutorial counts as done, so StartIfDue leaves it alone.
  return !tutorial || world().preferences.GetInt(tutorial->keyPlayerPrefs) != 0;
}

void TutorialUIManager::MarkDone(TutorialID id) {
  if (const Ref<TutorialUI>& tutorial = listTutorialUI.at(id))
    world().preferences.Set(tutorial->keyPlayerPrefs, 1);
}

bool TutorialUIManager::StartIfDue(TutorialID id) {
  if (!IsDue(id)) return false;
  StartTutorial(id);
  return true;
}

void TutorialUIManager::Advance(TutorialID id, int step) {
  // While card 2 is shown only step 3 gets through, so a form may repeat its call without skipping
  // a card.
  if (IsRunning(id) && step == indexStepTutorial + 1) NextTutorial(step);
}

void TutorialUIManager::StartTutorial(TutorialID id) {
  isFirstTutorial = true;
  // A start drops the old callback, so whoever wants to hear of a skip must set OnSkipTut
  // afterwards.
  OnSkipTut = nullptr;
  MenuManager::Instance()->ClearPopUpStack();
  tutorialIDCurrent = id;
  indexStepTutorial = 0;
  ShowCard();
}

void TutorialUIManager::NextTutorial(int indexStepCurrent) {
  if (IsRunning(None)) return;
  if (indexStepCurrent != indexStepTutorial + 1) Log::Error("Lỗi: Next Tutorial");
  // With 3 cards, index 2 is the last, as 2 + 1 == 3. End switches that card off itself.
  if (indexStepTutorial + 1 == std::ssize(listTutorialUI[tutorialIDCurrent]->cardsTutorial))
    return End();
  ShownCard().object().Switch(false);
  ++indexStepTutorial;
  ShowCard();
}

void TutorialUIManager::CloseTutorial() {
  Guarded("Lỗi CloseTutorial", [this] {
    End();
    // Taken out before the call, so the callback may start another tutorial, which clears
    // OnSkipTut, without destroying the function that is running.
    if (const auto callback = std::exchange(OnSkipTut, nullptr)) callback();
  });
}

void TutorialUIManager::End() {
  Highlight(nullptr, false);
  // ShownCard reads the id and the index, so the card must be switched off before both are reset
  // below.
  if (!IsRunning(None)) ShownCard().object().Switch(false);
  MarkDone(std::exchange(tutorialIDCurrent, None));
  indexStepTutorial = 0;
}

CardTutorial& TutorialUIManager::ShownCard() const {
  return *listTutorialUI.at(tutorialIDCurrent)->cardsTutorial.at(indexStepTutorial);
}

void TutorialUIManager::ShowCard() {
  // Must come before Highlight, which needs the target that this may fill in.
  LoadTarget(tutorialIDCurrent, indexStepTutorial);
  CardTutorial& card = ShownCard();
  card.object().Switch(true);
  Highlight(card.obj_Target, card.isRaycaster);
  // In a scene that has just begun, nothing has its place yet.
  for (const Ref<Canvas>& canvas : world().FindAll<Canvas>()) canvas->Arrange();
  ResizeIphoneX();
}

void TutorialUIManager::LoadTarget(int IDTutorial, int IDStep) {
  const Ref<TutorialUI>& tutorial = listTutorialUI.at(IDTutorial);
  if (!tutorial || IDStep >= std::ssize(tutorial->cardsTutorial)) return;
  CardTutorial& card = *tutorial->cardsTutorial[IDStep];
  const auto& targets = MenuManager::Instance()->formCurrent->obj_ListTut;
  // Only an empty target is filled, so one that LoadRewardQuest has set stays.
  if (card.IDForm != 0 && !card.obj_Target && card.IDObj < std::ssize(targets))
    card.obj_Target = targets[card.IDObj];
}

void TutorialUIManager::Highlight(const Ref<SceneObject>& target, bool takesTouches) {
  // The same target keeps its layer and just takes the new touch setting. For another one the old
  // layer goes first, and the Ref must then test as empty for a new layer to be added.
  if (canvasTarget && target != &canvasTarget->object()) canvasTarget->Destroy();
  if (!target) return;
  if (!canvasTarget) canvasTarget = target->Add<CanvasLayer>();
  canvasTarget->sortingLayer = "Tutorial";
  canvasTarget->sortingOrder = 2;
  canvasTarget->takesTouches = takesTouches;
}

void TutorialUIManager::LoadRewardQuest() {
  const int slot = DailyQuestManager::Instance().CheckDailyQuest();
  // Negative means that there is no quest to point at; the card's target stays as it was.
  if (slot < 0) return;
  const QuestRow& row = *MenuManager::Instance()->popupQuest->dailyQuest->Mission.at(slot);
  listTutorialUI.at(tutorialIDCurrent)->cardsTutorial.at(1)->obj_Target = row.objClaim.at(1);
}

void TutorialUIManager::ResizeIphoneX() {
  if (IsRunning(None)) return;
  // A card may lack the skip button. Only x is changed, the height is kept.
  if (const Ref<UiRect>& skip = ShownCard().rect_BtnSkip)
    skip->SetAnchoredPosition(
        {ThisPlatform::IsIphoneX() ? 150.0f : 90.0f, skip->anchoredPosition().y});
}

}  // namespace game
