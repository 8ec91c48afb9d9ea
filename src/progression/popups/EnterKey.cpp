#include "progression/popups/EnterKey.h"

#include "engine/World.h"
#include "engine/ui/Button.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Image.h"
#include "engine/ui/UiRect.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr std::string_view kTag = "Enter";     // of a button in another colour that counts as well
constexpr std::string_view kForMoney = "Pay";  // of a green one that no key presses

// The largest one in reach of those that look so, and the first of several.
template <class Look>
Ref<Button> FindLargest(const Look& looksSo) {
  World& world = World::Current();
  Ref<Button> largest;
  float most = 0;
  for (const Ref<Button>& button : world.FindAll<Button>()) {
    if (!button->interactable || !looksSo(button->object())) continue;
    if (!world.Get<Fingers>().CanReach(button->object())) continue;
    const Vec2 size = UiRect::Of(button->object()).Size();
    const float area = size.x * size.y;
    if (area <= most) continue;
    largest = button;
    most = area;
  }
  return largest;
}

bool Fills(const SceneObject& object) {
  const Ref<UiRect> rect = object.Find<UiRect>();
  return rect && rect->anchors == Anchors::Fill();
}

bool IsGreen(const SceneObject& button) {
  if (button.tag == kTag) return true;
  if (button.tag == kForMoney) return false;
  static constexpr std::string_view kGreen = "UI/ButtonGreen";
  const Asset<Sprite> green = World::Current().resources.Load<Sprite>(kGreen);
  const auto shows = [&](const SceneObject& object) {
    const Ref<Image> image = object.Find<Image>();
    return image && image->isActive() && image->sprite == green;
  };
  if (shows(button)) return true;
  for (int i = 0; i < button.childCount(); ++i)  // some lie over a grey one while they may be used
    if (Fills(*button.Child(i)) && shows(*button.Child(i))) return true;
  return false;
}

bool IsWholeScreen(const SceneObject& button) {
  const Ref<Image> image = button.Find<Image>();
  return image && image->color.a == 0 && Fills(button);
}

// Else a card of the training waits for a tap anywhere.
Ref<Button> FindPointedAt() {
  const Ref<CanvasLayer>& target = TutorialUIManager::canvasTarget;
  return target && target->takesTouches ? target->object().FindInChildren<Button>() : nullptr;
}

}  // namespace

void GoOnWithEnter() {
  World& world = World::Current();
  if (!world.input.WentDown(Key::Enter) || PopupManager::isblockInput) return;
  Ref<Button> button = FindPointedAt();
  if (!button) button = FindLargest(IsGreen);
  if (!button) button = FindLargest(IsWholeScreen);  // "Tap to continue"
  world.Get<Fingers>().TapByKey(button ? Ref(button->object()) : nullptr);
}

}  // namespace game
