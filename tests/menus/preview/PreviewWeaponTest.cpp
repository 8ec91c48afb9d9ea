/*
 * Goes through a table of weapons on one open weapon screen and checks that each preview brings
 * its effect onto the stage. Between two weapons the melee tab clears the stage. The sound
 * recording begins before the first weapon and is judged after the last, so one pass covers the
 * silence of them all.
 */
#include "menus/preview/PreviewWeapon.h"

#include <gtest/gtest.h>

#include "core/persistence/ProfileManager.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/Sounds.h"
#include "fx/Effect.h"
#include "fx/FxFire.h"
#include "menus/cards/CardWeapon.h"
#include "menus/preview/PreviewBullet.h"
#include "menus/preview/PreviewEnemy.h"
#include "menus/preview/PreviewKorrin.h"
#include "menus/weapons/FormWeapon2.h"
#include "tools/Saves.h"
#include "tools/Session.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

struct Showing {
  std::string_view tab;
  int weapon;
  std::string_view seen;  // on the stage
};

// The row {"Main", 2, ...}, for example, opens Tabs/Main, picks cardsWeapon[2] and waits for an
// object whose path ends with Effects/Effect/ice.
constexpr Showing kShowings[] = {
    {"Main", 0, "Effects/FxBullet"},           {"Main", 1, "Effects/FxBullet"},
    {"Main", 2, "Effects/Effect/ice"},         {"Main", 3, "Effects/FxBullet"},
    {"Main", 4, "Effects/Effect/bomno5"},      {"Main", 5, "Effects/FxNoMainCt"},
    {"Special", 0, "Streams/Flame"},           {"Special", 1, "Effects/FxBullet"},
    {"Special", 2, "Streams/Laser"},           {"Special", 3, "Effects/FxNo01"},
    {"Special", 4, "Effects/Effect/bomno5"},   {"Special", 5, "Streams/Link2"},
    {"Grenades", 0, "Effects/FxGrenadeBasic"}, {"Grenades", 1, "Effects/FxGrenadeIce"},
    {"Grenades", 2, "Effects/FxFire"},         {"Grenades", 3, "Effects/FxFire2"}};

// They go on for as long as somebody reads the table beside them.
TEST(PreviewWeaponTest, EveryWeaponReachesTheDummiesInSilenceAndNoShotIsLeftFlying) {
  Session session;
  // A running tutorial lets only its own target be pressed, which would put the tabs out of reach.
  SetTutorialsDone(session.world(), true);
  session.Start("UIWeapon");
  FormWeapon2& form = *session.world().FindFirst<FormWeapon2>();
  const SceneObject& view = *form.preview->object().Child("View");
  const SoundRecording& heard = session.world().Get<Sounds>().Record();
  for (const Showing& showing : kShowings) {
    SCOPED_TRACE(Text(showing.tab, showing.weapon));
    // The stage must be empty before the next weapon, or the last one could pass for it: Main 0
    // and Main 1 both show Effects/FxBullet.
    session.Click("Tabs/Melee");
    session.Wait(2);
    EXPECT_FALSE(view.FindInChildren<PreviewBullet>());
    EXPECT_FALSE(view.FindInChildren<Effect>());

    session.Click(Text("Tabs/", showing.tab));
    form.ClickToWeapon(*form.cardsWeapon[showing.weapon]);
    const auto isSeen = [&] {
      bool isFound = false;
      view.ForEachInFamily([&](const SceneObject& object) {
        // An object that exists but is switched off does not count as seen.
        isFound |= object.isActive() && object.Path().ends_with(showing.seen);
      });
      return isFound;
    };
    EXPECT_TRUE(session.WaitUntil(isSeen, 3));
  }
  // Clips are judged by their folder: the clicks and the music of the menu may sound, and a clip
  // from elsewhere fails with its path.
  for (const SoundRecording::Start& start : heard.starts)
    EXPECT_TRUE(start.clip->path.starts_with("Menu/") || start.clip->path.starts_with("Music/"))
        << start.clip->path;
}

}  // namespace

}  // namespace game
