/*
 * Adds pictures of the weapon and soldier forms to the album. Most come from a table: set levels,
 * start the scene, click through, wait, and leave the picture to the form's sitting. Two loops add
 * what the table cannot express: a weapon at three ranks, and two demos opened by number.
 */
#include "core/persistence/ProfileManager.h"
#include "menus/demos/DemoSpecialSkillManager.h"
#include "player/KorrinProfile.h"
#include "tools/Saves.h"
#include "tools/pictures/FormPictures.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

struct View {
  std::string_view name, scene;
  std::vector<std::string_view> clicks;
  float wait = 0.9f;  // s
  // An entry that gives no level gets 3; to give one it must also state the wait, which comes
  // before it.
  int level = 3;      // of the first gun and the first soldier
};

// Levels count from 0, so the entries at 28 have one upgrade left before 29, the top.
const View kViews[] = {
    {"Weapons", "UIWeapon", {}},
    {"WeaponsSpecial", "UIWeapon", {"Tabs/Special"}, 2},
    {"WeaponsMelee", "UIWeapon", {"Tabs/Melee"}, 1},
    {"WeaponsGrenades", "UIWeapon", {"Tabs/Grenades", "Cards/Card2"}, 1.3f},
    {"WeaponsTopLevel", "UIWeapon", {}, 1, 29},
    {"WeaponUpgrade", "UIWeapon", {"Buttons/Upgrade"}},
    {"WeaponLastUpgrade", "UIWeapon", {"Buttons/Upgrade"}, 0.9f, 28},
    {"WeaponRankUp", "UIWeapon", {"Buttons/RankUp"}, 1, 19},
    {"WeaponUnlock", "UIWeapon", {"Cards/Card2", "UnlockByGems"}},
    {"Soldiers", "UICharacter", {}},
    {"SoldierLocked", "UICharacter", {"Cards/Girl"}},
    {"SoldierUpgrade", "UICharacter", {"Buttons/Upgrade"}},
    {"SoldierLastUpgrade", "UICharacter", {"Buttons/Upgrade"}, 0.9f, 28},
    {"SoldiersTopLevel", "UICharacter", {}, 0.9f, 29},
    {"SoldierRankUp", "UICharacter", {"Buttons/RankUp"}, 1, 9},
    {"SkillEyeBot", "UICharacter", {"Sheet/Skill"}, 3.1f},
    {"SkillInvisibility", "UICharacter", {"Cards/Girl", "Sheet/Skill"}, 1.2f},
    {"SkillBombs", "UICharacter", {"Cards/Boy2", "Sheet/Skill"}, 5.9f},
};

}  // namespace

void ArmouryPictures(Album& album) {
  for (const View& view : kViews) {
    // The view is held by reference, which works because the table lives as long as the program.
    AddForm(album, view.name, [&view](Session& session) {
      MakeRich();
      // The levels are set before the scene starts, so the form opens with them.
      ProfileManager::weaponsRifle[0]->SetLevelUpgrade(view.level);
      ProfileManager::korrins[0]->LevelUpgrade.setValue(view.level);
      session.Start(view.scene);
      for (const std::string_view button : view.clicks) session.Click(button);
      session.Wait(view.wait);
    });
  }
  for (const int rank : {0, 1, 2}) {
    AddForm(album, Text("WeaponsFlame", rank), [rank](Session& session) {
      session.Start("UIWeapon");
      WeaponProfile& flame = *ProfileManager::weaponsSpecial[0];
      flame.SetGunBuy(true);
      flame.SetRankUpped(rank);
      // The last level within each rank: 9, 19 and 29 for ranks 0, 1 and 2.
      flame.SetLevelUpgrade(10 * rank + 9);
      session.Click("Tabs/Special");
      session.Wait(1.4f);
    });
  }
  for (const auto& [name, demo] : {std::pair{"SkillGunship", 0}, {"SkillParatrooper", 2}}) {
    // The number is copied, since the sitting is taken after this loop has ended.
    AddForm(album, name, [id = demo](Session& session) {
      session.Start("UICharacter");
      session.Wait(0.1f);
      DemoSpecialSkillManager::Instance()->Show(id);
      session.Wait(4.5f);
    });
  }
}

}  // namespace game
