/*
 * Lists where the game's content lies: tables as pairs of paths, and templates of objects as
 * single ones. `Tables::Path` takes one half of a pair and adds a base name and a number, then
 * `Tables::Read` puts the root folder in front and, for a plain table, the extension behind. That
 * is why the pairs have neither root nor extension. The views point to literals, which last as
 * long as the program.
 */
#pragma once

#include <string_view>

namespace game {

// Where a data table lies: enciphered for players, plain for those who work on the game. A path
// that ends in '/' is a folder, to which the file's name is added.
struct TablePath {
  // Taken while `Tables::isLoadResourceDecrypt` is false.
  std::string_view Encrypt;
  // Taken while it is true. Both halves must lead to the same table, as the name and number added
  // to them are the same.
  std::string_view Decrypt;
};

struct SPaths {
  // The parts are joined with nothing between them, so the last slash is needed: the base name "A"
  // and index 3 give "Achievement/Encrypt/A3".
  static constexpr TablePath PathAchievement{"Achievement/Encrypt/", "Achievement/Decrypt/"};
  static constexpr TablePath PathWeaponGrenade{"Weapon/Grenade/Encrypt/",
                                               "Weapon/Grenade/Decrypt/"};
  static constexpr TablePath PathWeaponKnife{"Weapon/Knife/Encrypt/", "Weapon/Knife/Decrypt/"};
  static constexpr TablePath PathWeaponWeapon1{"Weapon/Weapon1/Encrypt/",
                                               "Weapon/Weapon1/Decrypt/"};
  static constexpr TablePath PathWeaponWeapon2{"Weapon/Weapon2/Encrypt/",
                                               "Weapon/Weapon2/Decrypt/"};
  static constexpr TablePath PathVip{"Vip/Encrypt/", "Vip/Decrypt/"};
  static constexpr TablePath PathStarterPack{"StarterPack/Encrypt/", "StarterPack/Decrypt/"};
  static constexpr TablePath PathRank{"Rank/Encrypt/", "Rank/Decrypt/"};
  static constexpr TablePath PathKorrin{"Korrin/Encrypt/", "Korrin/Decrypt/"};
  static constexpr TablePath PathMissionNormal{"Mission/Normal/Encrypt/",
                                               "Mission/Normal/Decrypt/"};
  static constexpr TablePath PathMissionHard{"Mission/Hard/Encrypt/", "Mission/Hard/Decrypt/"};
  // Its folder is called SuperHard, as are the loader's missions of that difficulty.
  static constexpr TablePath PathMissionCrazy{"Mission/SuperHard/Encrypt/",
                                              "Mission/SuperHard/Decrypt/"};
  static constexpr TablePath PathMapCampaign{"Map/Encrypt/", "Map/Decrypt/"};
  static constexpr TablePath PathDailyQuest{"DailyQuest/Encrypt/", "DailyQuest/Decrypt/"};
  static constexpr TablePath PathEnemyDefault{"Charactor/Enemies/Encrypt/",
                                              "Charactor/Enemies/Decrypt/"};
  static constexpr TablePath PathEnemyTank{"Charactor/Tank/Encrypt/", "Charactor/Tank/Decrypt/"};
  // A folder named for skills in general, so the table's own name has to come from the caller.
  static constexpr TablePath PathSkillEYEBOT{"Charactor/Skill/Encrypt/",
                                             "Charactor/Skill/Decrypt/"};
  static constexpr TablePath PathMaybay{"Charactor/MayBay/Encrypt/", "Charactor/MayBay/Decrypt/"};
  static constexpr TablePath PathBossDefault{"Charactor/Boss/Encrypt/", "Charactor/Boss/Decrypt/"};
  static constexpr TablePath PathPowerCampaign{"PowerDefault/Encrypt/", "PowerDefault/Decrypt/"};
  // Without a slash at the end this is a whole name. It works with no base name and no index; an
  // index of 2 would make it "GUI/Encrypt/BossMode2".
  static constexpr TablePath PathGUIBossmode{"GUI/Encrypt/BossMode", "GUI/Decrypt/BossMode"};
  static constexpr TablePath PathGUIPackInapp{"GUI/Encrypt/Pack", "GUI/Decrypt/Pack"};
  static constexpr TablePath PathGUIPackStarGift{"GUI/Encrypt/StarGift", "GUI/Decrypt/StarGift"};
  static constexpr TablePath PathGUIUpgradeCharacter{"GUI/Encrypt/UpgradeCharacter",
                                                     "GUI/Decrypt/UpgradeCharacter"};
  static constexpr TablePath PathGUIGacha{"GUI/Encrypt/Gacha", "GUI/Decrypt/Gacha"};
  static constexpr TablePath PathMapEndless{"Endless/Encrypt/", "Endless/Decrypt/"};
  static constexpr TablePath PathDailySale{"DailySale/Encrypt/", "DailySale/Decrypt/"};
  // The same pair under a second name: a table changed in that folder changes for both modes.
  static constexpr TablePath PathPowerBossmode = PathPowerCampaign;
  // Single paths from here on. `Tables::Path` cannot take them, as they have no two halves to
  // choose from.
  static constexpr std::string_view MISSION_DATA_NORMAL_S = "Mission/Normal/LevelS";
  static constexpr std::string_view MISSION_DATA_HARD_S = "Mission/Hard/LevelS";
  static constexpr std::string_view MISSION_DATA_SUPER_HARD_S = "Mission/SuperHard/LevelS";
  // The level's number is part of the name here, not added as an index.
  static constexpr std::string_view TRAP_LASER_PATH_LEVEL_10 = "Map/TrapLaser/TrapLevel10";
  static constexpr std::string_view TRAP_LASER_PATH_LEVEL_22 = "Map/TrapLaser/TrapLevel22";

  // Templates
  static constexpr std::string_view KORRIN[] = {"GameObject/Player/PlayerBoy1",
                                                "GameObject/Player/PlayerGirl",
                                                "GameObject/Player/PlayerBoy2"};
  // In the same order as `KORRIN`, boy, girl and second boy, so that one index fits both lists.
  // Reorder them together.
  static constexpr std::string_view JETPACK_KORRIN[] = {"GameObject/JetpackKorrinBoy",
                                                        "GameObject/JetpackKorrinGirl",
                                                        "GameObject/JetpackKorrinBoy2"};
  static constexpr std::string_view GRENADE[] = {
      "GameObject/Bullet/GrenadeBasic", "GameObject/Bullet/GrenadeIce",
      "GameObject/Bullet/GrenadeFire", "GameObject/Bullet/GrenadeSmoke"};
  // The eye-bot's bullet comes last, at index 5, after those of the guns.
  static constexpr std::string_view BULLET_1[] = {
      "GameObject/Bullet/M4A1",   "GameObject/Bullet/Machine", "GameObject/Bullet/Ice",
      "GameObject/Bullet/Sniper", "GameObject/Bullet/MGL140",  "GameObject/Bullet/EyeBotBullet"};
  // The place in the list counts: the spread shot is at 0 and the rocket at 4. Taking out an entry
  // between them would move the rocket.
  static constexpr std::string_view BULLET_2[] = {"GameObject/Bullet/Spread", "", "", "",
                                                  "GameObject/Bullet/Rocket"};
  static constexpr std::string_view BULLET_TAIL[] = {"GameObject/Bullet/BulletwithTail",
                                                     "GameObject/Bullet/BulletwithTail2"};
  static constexpr std::string_view SUPPORTER_EYEBOT = "GameObject/EyeBot";
  static constexpr std::string_view LIGHTING_BULLET = "GameObject/Bullet/GunLighting";
  static constexpr std::string_view FX_BOOSTER_CRITICAL = "GameObject/Fx/FxCritical";
};

}  // namespace game
