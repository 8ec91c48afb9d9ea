/*
 * Tests how the player's progress is turned into a JSON backup, kept on a server and written back
 * into the profiles. Snapshot serialises the progress as it stands, and Restore puts such a JSON
 * on an in-memory server and has FirebaseDatabaseManager load it. Comparing snapshots from before
 * and after shows whether a restore changed what it should or left everything alone. Two tests go
 * through the dialogs instead, and the last one checks which version numbers call for an update.
 */
#include "online/backup/UserSaveToFirebase.h"

#include "core/SplashScreen.h"
#include "core/data/DataLoader.h"
#include "core/persistence/InforCharactor.h"
#include "engine/data/Json.h"
#include "level/boss_mode/BossModeProfile.h"
#include "menus/settings/PopupSetting.h"
#include "online/OnlineServices.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "online/backup/DialogWarningOldData.h"
#include "player/KorrinProfile.h"
#include "tests/menus/MenuTest.h"
#include "tools/OnlineStage.h"
#include "weapons/profiles/GrenadeProfile.h"
#include "weapons/profiles/MeleProfile.h"
#include "weapons/profiles/WeaponProfile.h"

namespace game {
namespace {

using Database::Backup::UserSaveToFirebase;

class UserSaveToFirebaseTest : public MenuTest {
 protected:
  UserSaveToFirebaseTest() { OpenMenu(); }

  void OpenMenu() {
    session.Start("Menu");
    session.Frame();
    DataLoader::LoadDataCampaign();
  }
  static Json Snapshot() { return Json::parse(UserSaveToFirebase().ToJson()); }
  // Use this only while the server answers at once. The callback writes to a local variable, so an
  // answer that came later would find it gone, and the result would be false in any case.
  static bool Restore(platform::MemoryBackend& server, const Json& backup) {
    server.records["UserProfile/me"] = backup.dump();
    bool isRestored = false;
    FirebaseDatabaseManager::Instance().DoRestoreDataWithID("me",
                                                            [&](bool is) { isRestored = is; });
    return isRestored;
  }

  static void PlayForMonths() {
    MakeRich();
    WinLevels(40, 2);
    PopupManager::SaveReward(Item::Exp_Vip, 700);
    DataLoader::missionDataRoot_Hard[11].missionDataLevel.missionData[1].SetCompleted(true);
    DataLoader::missionDataRoot_SuperHard[59].missionDataLevel.missionData[2].SetCompleted(true);
    ProfileManager::bossModeProfile->bossProfiles[10].SetUnlock(1, true);  // the sign bit
    // The values differ from slot to slot, as with the character levels 9, 16 and 23, so a restore
    // that mixes up slots is noticed. Rifles are taken from the front and special weapons from
    // index 5 downwards.
    for (int i = 0; i < 3; ++i) {
      ProfileManager::InforChars[i]->IsUnLocked.setValue(true);
      ProfileManager::korrins[i]->LevelUpgrade.setValue(9 + i * 7);
      ProfileManager::korrins[i]->RankUpped.setValue(1);
      ProfileManager::melesProfile[i]->Unlock.setValue(true);
      ProfileManager::melesProfile[i]->LevelUpGradeMelee.setValue(3 + i);
      ProfileManager::grenadesProfile[i + 1]->LevelUpGrade.setValue(6 + i);
      for (WeaponProfile* gun :
           {&*ProfileManager::weaponsRifle[i], &*ProfileManager::weaponsSpecial[5 - i]}) {
        gun->SetGunBuy(true);
        gun->SetLevelUpgrade(9 + i);
        gun->SetRankUpped(gun->GetRankBase() + 1);
      }
    }
  }
};

TEST_F(UserSaveToFirebaseTest, ARichSaveComesBackOntoAnEmptyOneThroughTheDialog) {
  // Taken before any progress is made, this is what the wiped save must equal later on.
  const Json empty = Snapshot()["data"];
  PlayForMonths();
  const Json rich = Snapshot()["data"];
  const platform::MemoryBackend& first = LogInToMemoryServer();
  session.world().FindFirst<PopupSetting>(SceneObject::Reach::All)->Show();
  Click({"Tabs/Account", "Account/Save", "Yes"});
  EXPECT_TRUE(Shows(GetText(Localization0::Save_data_successfully)));
  // A copy, because the test logs in to another server after the restart and hands it these
  // records.
  const auto records = first.records;

  ProfileManager::deleteAll();
  session.world().preferences.Set(PopupManager::SaveLanguage, 0);
  SetTutorialsDone(session.world(), true);
  session.Restart("Menu");
  session.Frame();
  DataLoader::LoadDataCampaign();
  // Proves that the wipe was complete, so that the later match with the rich save can only come
  // from the restore.
  ASSERT_EQ(Snapshot()["data"], empty);
  LogInToMemoryServer().records = records;
  // Both flags are set before the menu loads, so that it opens with the choice between the two
  // saves, which the next click answers.
  FirebaseDatabaseManager::Instance().isNeedRestoreNow = SplashScreen::isCheckFirstOpen = true;
  session.world().LoadScene("Menu");
  Click({"From/Device"});
  EXPECT_EQ(Snapshot()["data"], rich);
  // A snapshot cannot show a value that the backup itself leaves out, so a few are read from the
  // profiles directly.
  EXPECT_EQ(PopupManager::Owned(Item::Fc10_Gun_Fragment), 300);
  EXPECT_EQ(ProfileManager::korrins[0]->RankUpped, 1);
  EXPECT_TRUE(DataLoader::missionDataRoot_Hard[11].missionDataLevel.missionData[1].IsCompleted());
  Click({"One/Ok"});
  session.Wait(2);
  EXPECT_TRUE(Shows("500000"));
}

TEST_F(UserSaveToFirebaseTest, AnyFieldCutOrMistypedSpoilsTheBackupAndNothingIsWritten) {
  platform::MemoryBackend& server = LogInToMemoryServer();
  const Json before = Snapshot();
  Json good = before;
  // This makes the backup differ from the present state, so that a restore which wrote something
  // before it failed would show in the comparison after the loop.
  good["data"]["gamePlayData"]["bossModeData"]["bossModeProfile"][0] = -1;  // written first
  // Flattening turns the tree into pairs of path and value, such as "/data/userData/gold" and its
  // number, so that the loop reaches each field without naming it.
  const Json fields = good.flatten();
  for (const auto& [path, value] : fields.items()) {
    // One entry of this long array is enough, as each path costs up to three restores.
    if (path.find("mapNumberStar") != path.npos && !path.ends_with("/179")) continue;
    const Json::json_pointer field(path);
    Json cut = good, mistyped = good, huge = good;
    // For "/data/userData/gold" the parent is the userData object, from which "gold" is erased. In
    // an array the last element goes instead, whichever the path names, since what matters is that
    // the array is too short.
    Json& parent = cut[field.parent_pointer()];
    if (parent.is_array()) {
      parent.erase(parent.size() - 1);
    } else {
      parent.erase(field.back());
    }
    mistyped[field] = value.is_string() ? Json(1) : Json("1");
    // This is a valid JSON number, but far too large for an integer; in place of a string it is
    // also of the wrong type.
    huge[field] = 1e300;
    const bool isOptional =
        path.ends_with("Ct9_Gun_Fragment") || path.ends_with("Fc10_Gun_Fragment");
    // An optional field is not cut here, because that restore would succeed and overwrite the
    // state which must stay as it was.
    EXPECT_FALSE(!isOptional && Restore(server, cut)) << path;
    EXPECT_FALSE(Restore(server, mistyped)) << path;
    EXPECT_FALSE(Restore(server, huge)) << path;
  }
  EXPECT_EQ(Snapshot(), before);
  // Backups without these two fields are still accepted, which also shows that the refusals above
  // were due to the altered field and not to the rest of the backup.
  good["data"]["weaponData"].erase("Ct9_Gun_Fragment");
  good["data"]["userData"].erase("supplies");
  EXPECT_TRUE(Restore(server, good));
}

TEST_F(UserSaveToFirebaseTest, WhoSpendsAndRestoresHasOnlyWhatHeHad) {
  platform::MemoryBackend& server = LogInToMemoryServer();
  PlayForMonths();
  const Json before = Snapshot();
  // A restore must set these counts back to what they were, not add to them or pass over those
  // that were lower.
  for (const Item goods : {Item::Epic_Crate, Item::Medkit, Item::Molotov, Item::Ticket_Spin})
    PopupManager::SaveReward(goods, 7);
  PopupManager::SaveReward(Item::Gold, -10'000);
  // Makes sure that the changes are visible in a snapshot at all, without which the last
  // comparison would prove nothing.
  EXPECT_NE(Snapshot()["data"], before["data"]);
  ASSERT_TRUE(Restore(server, before));
  EXPECT_EQ(Snapshot()["data"], before["data"]);
}

TEST_F(UserSaveToFirebaseTest, NumbersBeyondTheirLimitsAreClamped) {
  platform::MemoryBackend& server = LogInToMemoryServer();
  for (const int number : {INT_MIN, INT_MAX}) {
    Json fields = Snapshot().flatten();
    // Each integer becomes the extreme and each flag false, while texts stay as they are. The
    // backup therefore remains well formed and is accepted, and its numbers are brought into
    // range.
    for (Json& value : fields)
      value = value.is_number_integer() ? Json(number) : value.is_boolean() ? Json(false) : value;
    ASSERT_TRUE(Restore(server, fields.unflatten()));
    const auto saved = UserSaveToFirebase().data;
    const bool isHigh = number > 0;
    // Levels end at 0 and 29, ranks at 0 and 2, stars at 0 and 3. Gems and fragments have no upper
    // limit besides that of int: INT_MIN becomes 0 and INT_MAX stays.
    EXPECT_THAT(saved.weaponData.weaponsRifleLevel, testing::Each(isHigh ? 29 : 0));
    EXPECT_THAT(saved.weaponData.weaponsSpecialRankUpped, testing::Each(isHigh ? 2 : 0));
    EXPECT_THAT(saved.characterData.levelUpgrade, testing::Each(isHigh ? 29 : 0));
    EXPECT_THAT(saved.gamePlayData.campaignData.mapNumberStar, testing::Each(isHigh ? 3 : 0));
    EXPECT_EQ(saved.userData.gem, std::max(number, 0));
    EXPECT_EQ(saved.weaponData.Rocket_Fragment, std::max(number, 0));
    // The first map, character, rifle and melee weapon stay unlocked even though the backup denies
    // them. Bit 0 is clear in INT_MIN, so there the restore has to set it itself.
    EXPECT_TRUE(saved.gamePlayData.campaignData.mapIsUnlocked[0] & 1);
    EXPECT_TRUE(saved.characterData.charactorIsUnLocked[0]);
    EXPECT_TRUE(saved.weaponData.weaponsRifleGunBuy[0] && saved.weaponData.meleUnlock[0]);
  }
}

TEST_F(UserSaveToFirebaseTest, EveryFailureIsToldAndTheChoiceComesBack) {
  DialogWarningOldData::Open(0);
  Click({"From/Account"});
  EXPECT_TRUE(Shows(GetText(Localization0::You_must_login_first)));
  Click({"One/Ok", "From/Device"});
  EXPECT_TRUE(Shows(GetText(Localization0::Cannot_connect_to_Server)));

  platform::MemoryBackend& server = LogInToMemoryServer();
  Json backup = Snapshot();
  // This amount marks the backup, so that the test can tell whether it was ever written.
  backup["data"]["userData"]["gold"] = 999;
  server.records["UserProfile/me"] = backup.dump();
  server.isLate = true;
  Click({"One/Ok", "From/Account"});
  // The server holds its answer back until the game gives up and says so. The answer that follows
  // must then be ignored, or it would replace progress after the player was told that the restore
  // had failed.
  session.Wait(OnlineServices::kPatience);
  EXPECT_TRUE(Shows(GetText(Localization0::Cannot_connect_to_Server)));
  server.AnswerWaiting();
  EXPECT_NE(Gold(), 999);

  server.isLate = false;
  server.fails = true;
  // The last click closes the notice of the failure, after which the choice must be open again for
  // another try.
  Click({"One/Ok", "From/Account", "One/Ok"});
  EXPECT_TRUE(session.Find("From/Device"));
}

TEST_F(UserSaveToFirebaseTest, OnlyANewerVersionAsksForAnUpdate) {
  platform::MemoryBackend& server = LogInToMemoryServer();
  FirebaseDatabaseManager& database = FirebaseDatabaseManager::Instance();
  // "1.x" is not a readable version and the present one is not newer, so neither may ask for an
  // update.
  for (const std::string& version :
       {std::string("1.x"), SplashScreen::ThisVersion, std::string("99.99.99")}) {
    server.records["GameInforAndroid/VersionUpdate"] = Json{{"VersionCurrent", version}}.dump();
    database.GetVersionUpdate();
    EXPECT_EQ(database.isRequireUpdateGame, version == "99.99.99") << version;
  }
}

}  // namespace

}  // namespace game
