/*
 * Puts a second player into the running level and checks that what he does leaves the first one's
 * things alone. Join builds him from a template and sets him up as an online player, after which
 * the tests act through him and read shared state: the grenade profile, the mission's flag and the
 * gun button's picture.
 */
#include "engine/ui/Image.h"
#include "player/controls/ControlManager.h"
#include "player/controls/OptionControl.h"
#include "progression/quests/Mission.h"
#include "tests/player/SoldierTest.h"
#include "weapons/profiles/EWeaponProfile.h"
#include "weapons/profiles/GrenadeProfile.h"

namespace game {
namespace {

struct PartnerTest : SoldierTest {
  static PlayerMain& Join() {
    PlayerMain& partner = *CreateFromTemplate("GameObject/Player/PlayerGirl")->Find<PlayerMain>();
    partner.OnInitOnline(1, /*idgun1=*/1, 0, 0, 2, 0);
    return partner;
  }
};

TEST_F(PartnerTest, HeMayComeBeforeMe) {
  // Kept in a Ref and put back below, so the test ends with the player it began with.
  const Ref<PlayerMain> me = std::exchange(Game().player, nullptr);
  EXPECT_NO_THROW(Join());
  Game().player = me;
}

TEST_F(PartnerTest, HisGrenadesAreNotMine) {
  const int mine = ProfileManager::grenadesProfile[0]->TotalBomb;
  Join().OnCreateGrenade();
  EXPECT_TRUE(Game().mMission->isDontUseGrenades);
  EXPECT_EQ(ProfileManager::grenadesProfile[0]->TotalBomb, mine);
}

TEST_F(PartnerTest, HisGunIsNotOnMyButton) {
  soldier()._PlayerData->IDGUN2 = EWeaponProfile::SNIPER;
  Hold({Key::E}, 0.1f);
  const Image& picture = *ControlManager::Instance()->Current().imgWeapon;
  const Asset<Sprite> mine = picture.sprite;
  PlayerMain& partner = Join();
  EXPECT_EQ(picture.sprite, mine);
  partner._PlayerData->IDGUN2 = EWeaponProfile::SNIPER;
  partner._PlayerInput->SwitchGun(true);
  EXPECT_EQ(picture.sprite, mine);
}

}  // namespace
}  // namespace game
