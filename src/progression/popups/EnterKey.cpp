#include "progression/popups/EnterKey.h"

#include "engine/World.h"
#include "engine/ui/Button.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Image.h"
#include "engine/ui/UiRect.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

// The only one in reach that has this look.
template <class Look>
Ref<Button> FindOnly(const Look& hasLook) {
  World& world = World::Current();
  Ref<Button> only;
  for (const Ref<Button>& button : world.FindAll<Button>()) {
    const Ref<Image> image = button->object().Find<Image>();
    if (!button->interactable || !image || !hasLook(*image)) continue;
    if (!world.Get<Fingers>().CanReach(button->object())) continue;
    if (only) return nullptr;
    only = button;
  }
  return only;
}

bool IsWholeScreen(const Image& image) {
  return image.color.a == 0 && UiRect::Of(image.object()).anchors == Anchors::Fill();
}

}  // namespace

void GoOnWithEnter() {
  World& world = World::Current();
  if (!world.input.WentDown(Key::Enter) || PopupManager::isblockInput) return;
  const Asset<Sprite> green = world.resources.Load<Sprite>("UI/ButtonGreen");
  Ref<Button> button = FindOnly([&](const Image& image) { return image.sprite == green; });
  if (!button) button = FindOnly(IsWholeScreen);  // "Tap to continue"
  if (button) button->Clicked({});
}

}  // namespace game
