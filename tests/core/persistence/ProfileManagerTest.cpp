/*
 * Guards the saved game as a whole: the tags and values a first start writes, and what later
 * starts keep. Short patterns are expanded into the full list of expected entries, which is
 * compared both ways with the deciphered store. The other tests change a value through a profile,
 * restart the manager on the same preferences and look at the profile again, or check the limits
 * of gold and crates. Profiles are fetched from ProfileManager again after a restart, since it
 * sets them up anew.
 */
#include "core/persistence/ProfileManager.h"

#include <gmock/gmock.h>

#include "core/data/ELevel.h"
#include "core/persistence/InforCharactor.h"
#include "core/persistence/UserProfile.h"
#include "engine/LogCapture.h"
#include "tests/core/persistence/SavedGameTest.h"

namespace game {
namespace {

using Values = std::map<std::string, std::string>;

// "a{0-2}" stands for a0, a1 and a2; "b{|x}" for b and bx.
std::vector<std::string> Expand(const std::string& pattern) {
  // Only the first group is expanded here; the text after it goes through Expand again.
  // "b{|x}c{0-1}" has the choices "" and "x" and the rest c0 and c1, which gives bc0, bc1, bxc0
  // and bxc1.
  const size_t open = pattern.find('{');
  // A pattern without a group stands for itself. This also ends the recursion, whose remaining
  // text gets shorter with each group.
  if (open == pattern.npos) return {pattern};
  // The first closing brace ends the group, so groups have to be closed and cannot be nested.
  const size_t close = pattern.find('}', open);
  const std::string inside = pattern.substr(open + 1, close - open - 1);
  std::vector<std::string> choices;
  int first, last;
  // Both numbers must be read for the group to count as a range. A list such as "John D|Yoo-na"
  // yields none and goes to the other branch, but a list whose first choice began like "1-2" would
  // be mistaken for a range.
  if (std::sscanf(inside.c_str(), "%d-%d", &first, &last) == 2) {
    // Both ends are included. "korrin_locked{1-59}1.0.4" runs from korrin_locked11.0.4 to
    // korrin_locked591.0.4, with the level running straight into the 1.0.4 behind it.
    for (int number = first; number <= last; ++number) choices.push_back(Text(number));
  } else {
    // getline yields nothing after a final separator, so the added bar keeps an empty last choice:
    // "{x|}" becomes "x||" and gives "x" and "". An empty first choice, as in "{|HARD}", comes out
    // without help.
    std::istringstream parts(inside + "|");
    for (std::string choice; std::getline(parts, choice, '|');) choices.push_back(choice);
  }
  std::vector<std::string> all;
  // The choice is the outer loop, so the tags of one choice stand together, in the order in which
  // the pattern names them.
  for (const std::string& choice : choices)
    for (const std::string& rest : Expand(pattern.substr(close + 1)))
      all.push_back(pattern.substr(0, open) + choice + rest);
  return all;
}

// The save format: what a first start writes on the first of January 2026. Players keep their
// progress only as long as these keys stay. "*" is drawn.
const std::pair<std::string, std::string> kFirstStart[] = {
    {"com.mirodane.kelvastor2.{versionprofile|CountGamePlay|rank.level|rank.exp}", "0"},
    {"tessaly.zandor.quillet.gacha.id_{0-2}", "0"},
    {"com.zandor.quillet.gacha.id_0.free", "False"},
    {"korrin.user.profile.{coind|ms}", "0"},
    {"korrin.user.profile.CoinBonus", "1"},
    {"com.mirodane.kelvastor2.userprofile.{TotalGameProfile|GameWonProfile}", "0"},
    {"com.mirodane.kelvastor2.userprofile.TotalCompeletedDailyQuestProfile", "0"},
    {"com.mirodane.kelvastor2.userprofile.TotalEnemyKilled", "0"},

    {"korrin_locked01.0.4", "True"},
    {"korrin_locked{1-59}1.0.4", "False"},
    {"korrin_locked{0-59}1.0.4{HARD|SUPER_HARD}", "False"},
    {"korrin_star{0-59}1.0.4{|HARD|SUPER_HARD}", "0"},
    {"com.zandor.quillet.WorldMapProfile.{Normal|Hard|SuperHard}.{0-2}.levelmap.{0-4}", "False"},

    {"korrin.profile.data.level.upgrade2{John D|Yoo-na|Dvornikov3|KorrinTrack5}", "-1"},
    {"korrin.profile.data.rankupped.{John D|Yoo-na|Dvornikov3|KorrinTrack5}", "0"},
    {"korrin_speed_sit{John D|Yoo-na}1.0.4", "200"},
    {"korrin_speed_sitDvornikov31.0.4", "180"},
    {"korrin_knife_damage{John D|Yoo-na|Dvornikov3}1.0.4", "50"},
    {"korrin_time_reload{John D|Yoo-na|Dvornikov3|3D}1.0.4", "0.5"},
    {"korrin_force_bomb{John D|Yoo-na|Dvornikov3|3D}1.0.4", "400"},
    {"korrin_damage_bomb{John D|Yoo-na|Dvornikov3|3D}1.0.4", "100"},
    {"korrin_total_bomb{John D|Yoo-na|Dvornikov3|3D}1.0.4", "10"},
    {"korrin_radius_bomb1.0.4", "1.2"},
    {"zandor.quillet.korrintrack.damage", "26"},
    {"zandor.quillet.korrintrack.speedbullet", "12"},
    {"zandor.quillet.korrintrack.timefire", "0.15"},
    {"com.mirodane.kelvastor2.{AirplaneSkill|BombAirplaneSkill}Profile.levelProfile", "0"},
    {"com.mirodane.kelvastor2.{CharManSupporter|EyeBot}Profile.levelProfile", "0"},
    {"com.zandor.quillet.upgradecard.{character|gun}", "0"},
    {"korrin.data.charactor.nameJohn D.1.0.4", "John D."},
    {"korrin.data.charactor.nameYoo-na1.0.4", "Yoo-na"},
    {"korrin.data.charactor.nameDvornikov1.0.4", "Dvornikov"},
    {"korrin.data.charactor.islockedJohn D.1.0.4", "True"},
    {"korrin.data.charactor.islocked{Yoo-na|Dvornikov}1.0.4", "False"},
    {"korrin.data.charactor.islockedmap{John D.|Yoo-na|Dvornikov}1.0.4", "False"},
    {"com.zandor.quillet.booster.{MEDKIT|SPEED|DAMAGE|SKILL|CRITICAL_HIT}", "0"},
    {"com.zandor.quillet.booster.{ALLIED_HP_BOOST|MAGNET|ARMOR|DOUBLE_EXP|DOUBLE_COIN}", "0"},

    {"korrin.weapon.buyM4a1GunProfile1.0.4", "True"},
    {"korrin.weapon.profile.totalbulletM4a1GunProfile1.0.4", "9999"},
    {"korrin.weapon.profile.totalbulletMachine1.0.4{|demo.machinegun}", "9999"},
    {"korrin.weapon.profile.totalbulletIceGunProfile1.0.4{|demo.icegun}", "9999"},
    {"korrin.weapon.profile.totalbulletShotgun1.0.4{|demo.shotgun}", "32"},
    {"korrin.weapon.profile.totalbulletMgl140GunProfile1.0.4{|demo.mgl140}", "9999"},
    {"korrin.weapon.profile.totalbulletCt9GunProfile1.0.4{|demo.ct9}", "9999"},
    {"korrin.weapon.profile.totalbulletFlameGun1.0.4{|demo.flame}", "30"},
    {"korrin.weapon.profile.totalbulletSniperGunProfile1.0.4{|demo.sniper}", "9999"},
    {"korrin.weapon.profile.totalbulletLaserGun1.0.4{|demo.laser}", "25"},
    {"korrin.weapon.profile.totalbulletFc10GunProfile1.0.4{|demo.fc10}", "30"},
    {"korrin.weapon.profile.totalbulletCanon1.0.4{|demo.canon}", "15"},
    {"korrin.weapon.profile.totalbulletThunderShotGunProfile1.0.4{|demo.thunder}", "30"},
    {"korrin.upgrade.level{M61 Grenades|ICE Grenades|Molotov Cocktail|Chemical Bombs}", "0"},
    {"korrin.weapon.buy{M61 Grenades|ICE Grenades|Molotov Cocktail|Chemical Bombs}", "True"},
    {"korrin.weapon.totalbom{M61 Grenades|ICE Grenades|Molotov Cocktail|Chemical Bombs}", "0"},
    {"korrin.mele.level{Hammer|Silver Axe|Sword}", "0"},
    {"korrin.mele.unlockHammer", "True"},
    {"korrin.mele.unlock{Silver Axe|Sword}", "False"},
    {"korrin.weapon.{rigleid|grenadeid|meleid}", "0"},
    {"com.zandor.quillet.part.{primary|special}.gun{0-4}", "0"},
    {"com.zandor.quillet.part.knife{0-1}", "0"},
    {"korrin.play.bonus", "1"},

    {"korrin.first.time", "True"},
    {"korrin.sale.buy.pack{0-14}", "False"},
    {"korrin.sale.view.pack{0-2}", "*"},
    {"korrin.discount.total.time", "1065600704"},
    {"korrin.inapp.ms.total", "0"},
    {"korrin.inapp.vip.hasgif{0-8}", "True"},
    {"com.zandor.quillet.shopitem.itemVideoAds.id", "-1"},
    {"com.zandor.quillet.shopitem.itemVideoAds.price", "0"},
    {"com.zandor.quillet.shopitem.itemVideoAds.buy", "False"},
    {"com.zandor.quillet.shopitem.{itemGolds|itemBoosters|itemGrenades}.id{0-1}", "-1"},
    {"com.zandor.quillet.shopitem.{itemGolds|itemBoosters|itemGrenades}.price{0-1}", "0"},
    {"com.zandor.quillet.shopitem.{itemGolds|itemBoosters|itemGrenades}.buy{0-1}", "False"},
    {"com.zandor.quillet.shopitem.itemFragments.id{0-2}", "-1"},
    {"com.zandor.quillet.shopitem.itemFragments.price{0-2}", "0"},
    {"com.zandor.quillet.shopitem.itemFragments.buy{0-2}", "False"},
    {"com.zandor.quillet.shopitem.timereset", "0"},
    {"com.zandor.quillet.DailyGiftProfile.countLoginProfile", "0"},
    {"com.zandor.quillet.DailyGiftProfile.saveLoginToday", "-1"},
    {"com.zandor.quillet.DailyGiftProfile.saveLoginToday.year", "0"},
    {"com.zandor.quillet.DailyGiftProfile.saveLoginToday.kept", "1"},
    {"com.zandor.quillet.DailyGiftProfile.isGiftDue", "False"},
    {"com.korrin.zandor.quillet.dailygift.isdone{0-6}", "False"},
    {"com.korrin.zandor.quillet.dailygift.datetime{0-6}", "01/01/0001 00:00:00"},
    {"com.zandor.quillet.dailygift.week", "0"},
    {"com.korrin.zandor.quillet.freespin", "False"},
    {"com.korrin.spin.wait.time", "60"},
    {"com.zandor.quillet.spin.{total|page.id}", "0"},
    {"random.item1", "51"},
    {"random.item4", "5"},
    {"random.item7", "42"},
    {"random.item8", "41"},
    {"com.mirodane.kelvastor2.StarterPack.UI.StarterPackManager14{|.SaveDay}", "1"},
    {"com.mirodane.kelvastor2.StarterPack.UI.StarterPackManager14.SaveStarterPack", "*"},
    {"com.mirodane.kelvastor2.StarterPack.UI{0-2}.Pack14", "500"},
    {"com.mirodane.kelvastor2.StarterPack.UI{0-2}.BuyPack", "False"},
    {"com.mirodane.kelvastor2.DailySaleProfile.SaveDayProfile2", "1"},
    {"com.mirodane.kelvastor2.{StarterPack.UI.StarterPackManager14.SaveDay|DailySaleProfile."
     "SaveDayProfile2}.year",
     "2026"},
    {"com.mirodane.kelvastor2.{StarterPack.UI.StarterPackManager14.SaveDay|DailySaleProfile."
     "SaveDayProfile2}.kept",
     "1"},
    {"com.mirodane.kelvastor2.DailySaleProfile.SaveDailySaleProfile", "*"},
    {"com.mirodane.kelvastor2.DailySaleProfile.UI{0-2}.Pack14", "0"},
    {"com.mirodane.kelvastor2.DailySaleProfile.UI{3-12}.Pack14", "500"},
    {"com.mirodane.kelvastor2.DailySaleProfile.UI{0-12}.BuyPack", "False"},

    {"com.tessely.zandor.quillet.BossModeReward.StateGetReward.{0-18}", "0"},
    {"com.tessely.zandor.quillet.BossModeReward.timesGetGem.{0-18}.{0-2}", "0"},
    {"zandor.quillet.boss_mode.unlock_{normal|hard|supper_hard}.boss{0-18}", "False"},
    {"zandor.quillet.boss_mode.times_play.boss{0-18}", "0"},
    {"zandor.quillet.boss.{normal|hard|supper_hard}.received.lucky{0-18}", "False"},
    {"zandor.quillet.bossmode.{win|play}.count.{0-2}", "0"},

    {"com.zandor.quillet.control.Control1.optionX.Move", "11.5"},
    {"com.zandor.quillet.control.Control1.optionY.Move", "11.2"},
    {"com.zandor.quillet.control.Control1.optionX.Fire", "6.4"},
    {"com.zandor.quillet.control.Control1.optionY.Fire", "5.8"},
    {"com.zandor.quillet.control.Control2.optionX.Move", "5.4"},
    {"com.zandor.quillet.control.Control2.optionY.Move", "25"},
    {"com.zandor.quillet.control.Control2.optionX.Fire", "7.4"},
    {"com.zandor.quillet.control.Control2.optionY.Fire", "6.7"},
    {"com.zandor.quillet.control.Control3.optionX.Move", "11.4"},
    {"com.zandor.quillet.control.Control3.optionY.Move", "11.5"},
    {"com.zandor.quillet.control.Control3.optionX.Fire", "7.2"},
    {"com.zandor.quillet.control.Control3.optionY.Fire", "6.9"},
    {"com.tessaly.zandor.quillet.profilemanager.pvpprofile.{userName|avatarUrl}", ""},
    {"com.tessaly.zandor.quillet.profilemanager.pvpprofile.countrycode", "-1"},
    {"com.tessaly.zandor.quillet.profilemanager.pvpprofile.{winRate|score|winStreak}", "0"},
    {"com.tessaly.zandor.quillet.profilemanager.pvpprofile.{totalWinMatch|totalMatch}", "0"},
};

// Builds the expected store in layers, and the order matters: the guns first get the same plain
// values throughout, then the table above overwrites the exceptions. The tag
// korrin.weapon.buyM4a1GunProfile1.0.4, for instance, is "False" at first and "True" in the end.
Values FirstStart() {
  // One group of 23 endings: the first gun has one, and the other eleven have a second one with a
  // demo suffix. It is joined to prefixes that hold a group of their own, so "{buy|dontshowsale}"
  // makes 46 tags. A gun added to the game needs its endings here as well as its bullets in the
  // table.
  const std::string allGuns =
      "{M4a1GunProfile1.0.4|Machine1.0.4|Machine1.0.4demo.machinegun|IceGunProfile1.0.4|"
      "IceGunProfile1.0.4demo.icegun|Shotgun1.0.4|Shotgun1.0.4demo.shotgun|Mgl140GunProfile1.0.4|"
      "Mgl140GunProfile1.0.4demo.mgl140|Ct9GunProfile1.0.4|Ct9GunProfile1.0.4demo.ct9|"
      "FlameGun1.0.4|FlameGun1.0.4demo.flame|SniperGunProfile1.0.4|"
      "SniperGunProfile1.0.4demo.sniper|LaserGun1.0.4|LaserGun1.0.4demo.laser|"
      "Fc10GunProfile1.0.4|Fc10GunProfile1.0.4demo.fc10|Canon1.0.4|Canon1.0.4demo.canon|"
      "ThunderShotGunProfile1.0.4|ThunderShotGunProfile1.0.4demo.thunder}";
  Values values;
  for (const std::string& tag : Expand("korrin.weapon.{buy|dontshowsale}" + allGuns))
    values[tag] = "False";
  for (const std::string& tag : Expand("korrin.upgrade.{level|rank}" + allGuns)) values[tag] = "0";
  for (const std::string& tag : Expand("korrin.weapon.{time.complete.upgrade|saletime}" + allGuns))
    values[tag] = "0";
  // Assignment replaces what is there, which insert or emplace would not do; with those the guns'
  // exceptions would be lost.
  for (const auto& [pattern, value] : kFirstStart)
    for (const std::string& tag : Expand(pattern)) values[tag] = value;
  return values;
}

class ProfileManagerTest : public SavedGameTest {
 protected:
  // Gives the whole store in readable form, tag to text. Both sides are enciphered in the
  // preferences, so both are deciphered here with the manager's own cipher, which therefore has to
  // be running.
  Values Stored() {
    const DataEncryption& cipher = ProfileManager::dataEncryption();
    Values values;
    // An unreadable key is kept behind a question mark, so it turns up among the unexpected tags
    // instead of vanishing. An unreadable text becomes "?", which equals none of the expected
    // values.
    for (const auto& [key, text] : world.preferences.values())
      values[cipher.decrypt(key).value_or("?" + key)] = cipher.decrypt(text).value_or("?");
    return values;
  }
};

TEST_F(ProfileManagerTest, AFirstStartWritesTheSaveFormat) {
  const Values expected = FirstStart();
  const Values stored = Stored();
  // Goes from the expected tags to the stored ones and finds entries that are missing or differ.
  // Failures do not stop the loop, so one run lists the lot.
  for (const auto& [tag, value] : expected) {
    const auto found = stored.find(tag);
    if (found == stored.end()) {
      ADD_FAILURE() << tag << " is missing";
    } else if (value != "*") {
      EXPECT_EQ(found->second, value) << tag;
    }
  }
  // The opposite direction: a tag that the game writes but the list does not know fails too. A new
  // saved value therefore has to be added to the expected entries.
  for (const auto& [tag, value] : stored) EXPECT_TRUE(expected.contains(tag)) << tag << " is new";
}

TEST_F(ProfileManagerTest, ASecondStartWritesNothing) {
  // Two values are moved off their defaults, so a second start that wrote defaults again would be
  // noticed.
  ProfileManager::userProfile->SetCoin(70);
  ProfileManager::InforChars[1]->IsUnLocked.setValue(true);
  const auto before = world.preferences.values();
  StartAgain();
  // The enciphered store is compared as a whole, so an entry that was added, removed or changed
  // shows up without being named here.
  EXPECT_EQ(world.preferences.values(), before);
  EXPECT_EQ(ProfileManager::userProfile->Coin(), 70);
  // The description is expected to follow the unlocked flag that was saved before the restart.
  EXPECT_EQ(ProfileManager::InforChars[1]->Description, "UnLocked");
}

TEST_F(ProfileManagerTest, StartsWithWhatItCannotReadAndSaysSo) {
  std::vector<std::string> log;
  // The log is declared first because the capture writes into it; locals are destroyed in reverse
  // order, so the log outlives the capture.
  const LogCapture capture(log);
  ProfileManager::userProfile->SetCoin(70);
  // The key is a valid one but the text was never enciphered. Just this value may fall back to its
  // default of 0: the 70 coins beside it must survive, and the log has to name the damaged tag.
  world.preferences.Set(Key("korrin.user.profile.ms"), "cut o");
  StartAgain();
  EXPECT_EQ(ProfileManager::userProfile->Ms, 0);
  EXPECT_EQ(ProfileManager::userProfile->Coin(), 70);
  EXPECT_THAT(log, testing::Contains(testing::HasSubstr("korrin.user.profile.ms")));

  // From here on the log should hold only what the start with other settings reports.
  log.clear();
  ProfileManager::shutdown();
  // Tags are enciphered as well, so another password leads to other keys. The old entries are not
  // found, which makes the coins 0, and they are not overwritten either, which is why going back
  // to the first settings brings back the 70.
  ProfileManager::init({"another password", "salt-salt"});
  EXPECT_EQ(ProfileManager::userProfile->Coin(), 0);
  EXPECT_THAT(log, testing::Contains(testing::HasSubstr("other cipher settings")));
  // The warning may say that the settings differ but must not quote them; "another password" would
  // be caught by this search.
  EXPECT_THAT(log, testing::Not(testing::Contains(testing::HasSubstr("password"))));

  StartAgain();  // the first game is still there
  EXPECT_EQ(ProfileManager::userProfile->Coin(), 70);
}

// Coin() shows 0 after -5 was set, but the next gain is counted from -5: reaching 10 reports 10 -
// (-5) = 15. The drop from 10 to 4 reports nothing, and neither does the first step down to -5, so
// a single gain is expected.
TEST_F(ProfileManagerTest, GoldIsNeverNegativeAndItsGainsAreReported) {
  UserProfile& user = *ProfileManager::userProfile;
  std::vector<int> gains;
  // The callback holds a reference to the local list of gains, so it must not be called after this
  // test has returned.
  user.coinEarned = [&](int gain) { gains.push_back(gain); };
  user.SetCoin(-5);
  EXPECT_EQ(user.Coin(), 0);
  user.SetCoin(10);
  user.SetCoin(4);
  EXPECT_THAT(gains, testing::ElementsAre(15));
}

TEST_F(ProfileManagerTest, CratesNeverRunBelowNone) {
  UserProfile& user = *ProfileManager::userProfile;
  user.SetGachaValue(1, 2);
  EXPECT_EQ(user.GetTotalGacha(1), 2);
  // Taking away more than the two crates there are must end at 0, not at -1.
  user.SetGachaValue(1, -3);
  EXPECT_EQ(user.GetTotalGacha(1), 0);
  // Crates have the ids 0 to 2, as the expected first start shows. The ids 3 and -1 lie just
  // outside on either side and have to be ignored without harm, and reading an unknown id gives 0.
  user.SetGachaValue(3, 1);
  user.SetGachaValue(-1, 1);
  EXPECT_EQ(user.GetTotalGacha(3), 0);
}

TEST(ELevelTest, NamesLevelsAsSavedKeysDo) {
  // Level 5 counts from 0 and is named LEVEL_6, one higher, while 1003 keeps its 3 and becomes
  // LEVEL_S3. Saved keys use these names, so a change here would cut players off from what they
  // have saved.
  EXPECT_EQ(NameOf(ELevel(5)), "LEVEL_6");
  EXPECT_EQ(NameOf(ELevel(1003)), "LEVEL_S3");
}

}  // namespace
}  // namespace game
