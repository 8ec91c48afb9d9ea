/*
 * Tests the checker and the generator of the game's data tables. Most tests put changed files over
 * the shipped content through ChangedContent, run CheckTables on the whole and compare the list of
 * mistakes that it returns. A mistake is one line of text that opens with the file, or with the
 * source of items at fault, and ends with what is wrong. Tests that use ElementsAre or IsEmpty
 * also need the shipped tables to be free of mistakes, since any other line would fail them.
 */
#include "pipeline/content/CheckTables.h"

#include <gmock/gmock.h>

#include "engine/data/Json.h"
#include "pipeline/content/TableFiles.h"
#include "progression/popups/PopupInformation.h"
#include "progression/rewards/Item.h"
#include "tests/core/data/ChangedContent.h"

namespace game {
namespace {

// MakeTables fills an empty TableFiles from the shipped content, and each text it makes must equal
// the stored one to the letter. Only paths that were made are compared, so a stored table that
// nothing makes is not looked at here. EXPECT_TRUE keeps two whole tables out of the output and
// leaves just the path and the command.
TEST(CheckTablesTest, TheStoredTablesFollowFromTheirSources) {
  const std::shared_ptr<FileStore> assets = OpenContent();
  const auto made = std::make_shared<TableFiles>();
  MakeTables(made, *assets);
  for (const auto& [path, text] : made->files)
    EXPECT_TRUE(assets->Read(path) == text)
        << path << ": run build/release/pipeline/content_tables write assets";
}

// A change is a JSON merge patch: objects are merged key by key, lists are replaced whole and null
// removes a key. So [20, 21] leaves DAMAGED with 2 entries instead of 30, and "GOLD2": null takes
// the pack away.
TEST(CheckTablesTest, NamesFileAndRowOfEachMistake) {
  const struct {
    // Path below tables/ without .json, which the loop adds.
    const char* table;
    const char* change;  // merged into the shipped table
    // Only the end of the line; what stands between the file and this is free.
    const char* mistake;
  } cases[] = {
      {"Weapon/Weapon1/Decrypt/Weapon2", R"({"DAMAGED": [20, 21]})",
       "DAMAGED has 2 entries, not 30"},
      {"Weapon/Weapon1/Decrypt/Weapon3", R"({"TIME_RELOAD": [0]})",
       "TIME_RELOAD 0 must be above 0"},
      {"Weapon/Weapon2/Decrypt/Weapon0", R"({"CostRankUp": [20]})",
       "CostRankUp has 1 entries, not 2"},
      {"Weapon/Weapon2/Decrypt/Weapon1", R"({"CoinUpgrade": ["44,80", "1;250"]})",
       R"(CoinUpgrade 1 is "1;250", not an item, a comma and an amount)"},
      {"Weapon/Weapon2/Decrypt/Weapon2", R"({"CoinUpgrade": ["99,80"]})",
       "CoinUpgrade 0: there is no item 99"},
      {"Weapon/Weapon2/Decrypt/Weapon3", R"({"CurrencyUnlock": 1, "CoinUpgrade": ["1,5000"]})",
       "CoinUpgrade 0: a gun that is unlocked for gold costs 80"},
      {"Weapon/Weapon2/Decrypt/Weapon4", R"({"IdName": 900})", "IdName: there is no text 900"},
      {"Weapon/Weapon2/Decrypt/Weapon5", R"({"DAMAG": 3})", R"(unknown field "DAMAG" (DAMAGED?))"},
      {"Korrin/Decrypt/Infor1", R"({"HpLevel": "many"})", "HpLevel: a list is needed"},
      {"Charactor/Enemies/EnemyAkm", R"({"datas": [{"hp": 75}]})", "datas has 1 entries, not 15"},
      {"Rank/Decrypt/Rank4", R"({"Exp": 100})",
       "Exp is 100, not more than the 780 of the rank before"},
      {"Achievement/Decrypt/Achievement0",
       R"({"Achievements": [{"TotalRequirement": 100}, {"TotalRequirement": 50}]})",
       "Achievements 1: TotalRequirement is 50, not more than 100"},
      {"Mission/Normal/Decrypt/Level9",
       R"({"missionDataLevel": {"missionData": [{}, {"type": 13, "require": "5"}]}})",
       "type: there is no EStarGame 13"},
      {"Mission/Hard/Decrypt/Level9",
       R"({"missionDataLevel": {"missionData": [{}, {"type": 1, "require": "5"}]}})",
       "missionData 1: require has 1 parts"},
      {"Mission/Hard/Decrypt/Level10",
       R"({"missionDataLevel": {"missionData": [{}, {"type": 1, "require": "nan|4"}]}})",
       "missionData 1: require has \"nan\", not a number"},
      {"Mission/Hard/Decrypt/Level8", R"({"missionDataLevel": {"idBoss": 19}})",
       "there is no boss 19"},
      {"GUI/Decrypt/Pack", R"({"GOLD1": {"reward": [4], "amount": []}})",
       "GOLD1 has 1 items and 0 amounts"},
      {"GUI/Decrypt/Pack", R"({"GOLD2": null})", "there is no pack GOLD2"},
      {"Weapon/Weapon1/Decrypt/Weapon1", R"({"PassiveDesc": ["id:99999"]})",
       "there is no text 99999"},
      {"DailyGift/DailyGift", R"({"gifts": [{"gift": 70, "giftAmount": 1}]})",
       "gift: there is no item 70"},
  };
  for (const auto& wrong : cases) {
    const std::string file = std::string(wrong.table) + ".json";
    // Fresh for each case, so that no mistake is left over from the case before.
    ChangedContent content(OpenContent());
    // value() throws when the table does not exist, so a misspelt path in a case cannot pass
    // unnoticed.
    Json table = Json::parse(content.Read("tables/" + file).value());
    table.merge_patch(Json::parse(wrong.change));
    content.changes["tables/" + file] = table.dump();
    // Contains, because one change may break several rules; only the named mistake has to be among
    // them.
    EXPECT_THAT(CheckTables(content),
                testing::Contains(
                    testing::AllOf(testing::StartsWith(file), testing::EndsWith(wrong.mistake))));
  }
}

TEST(CheckTablesTest, LooksAtTheLevelsThatThereAre) {
  ChangedContent content(OpenContent());
  // This text replaces the whole file; nothing of the shipped level is merged in.
  content.changes["tables/Map/Decrypt/Level8.json"] = R"({"isReaded": true, "points": [
      {"isUnlocked": true, "enemyData": {"enemyDataInfo": [{"type": 1, "level": 15}]}}]})";
  EXPECT_THAT(
      CheckTables(content),
      testing::ElementsAre("Map/Decrypt/Level8.json: points 0: there is no enemy level 15"));
}

// ElementsAre asks for these three mistakes and no more, in this order, so moving a check within
// CheckTables can fail this test.
TEST(CheckTablesTest, NamesFilesWithoutWhichTheGameWouldSilentlyLackSomething) {
  ChangedContent content(OpenContent());
  content.changes["tables/Map/Decrypt/Level8.json"] =
      R"({"zones": [{"x": 9, "enemy": ["AKM 4"]}]})";
  // Not valid JSON: the parse error has to become a mistake in the list and must not end the
  // check, as the scenes are still expected after it.
  content.changes["tables/GUI/Localization.json"] = "{";
  content.changes["scenes/order.json"] = R"(["Menu", "Gone"])";
  EXPECT_THAT(CheckTables(content),
              testing::ElementsAre("Map/Decrypt/Level8.json: unknown field \"enemy\" (enemies?)",
                                   "GUI/Localization.json: is damaged",
                                   "scenes/order.json: there is no scene \"Gone\""));
}

// Unknown fields are mistakes elsewhere, but these descriptive ones must pass. All five notes go
// into one content, so a single refused note shows up in the list.
TEST(CheckTablesTest, LetsDesignersLeaveNotes) {
  ChangedContent content(OpenContent());
  for (const auto& [table, notes] :
       {std::pair{"Mission/Normal/Decrypt/Level1",
                  R"({"missionDataLevel": {"Name_Boss": "Yeti"}})"},
        {"Achievement/Decrypt/Achievement3", R"({"Name": "Rich", "Desc": "Earn gold"})"},
        {"DailyQuest/Decrypt/Mission7", R"({"Desc": "Two boosters"})"},
        {"Rank/Decrypt/Rank4", R"({"Name": "Major"})"},
        {"Vip/Decrypt/VipData", R"({"name": "VIP", "des": ["More medkits"]})"}}) {
    const std::string file = Text("tables/", table, ".json");
    Json json = Json::parse(content.Read(file).value());
    json.merge_patch(Json::parse(notes));
    content.changes[file] = json.dump();
  }
  EXPECT_THAT(CheckTables(content), testing::IsEmpty());
}

TEST(CheckTablesTest, EachSourceHoldsWhatPlayersAreToldToLookForThere) {
  ChangedContent content(OpenContent());
  // The right side is evaluated first, so Read still finds the shipped file. The reference then
  // points at the string in the overlay, and ReplaceAll edits that in place.
  std::string& chests = *(content.changes["tables/GUI/Decrypt/StarGift.json"] =
                              content.Read("tables/GUI/Decrypt/StarGift.json"));
  // The bracket and the comma tie the number to the first place of a list, so the same digits in
  // an amount stay as they are.
  ReplaceAll(chests, Text('[', static_cast<int>(Item::Sniper_Fragment), ','), "[1,");
  EXPECT_THAT(CheckTables(content),
              testing::ElementsAre(testing::StartsWith("StarChests have no Sniper_Fragment")));
}

TEST(CheckTablesTest, PlayersAreToldOfWhateverTheShopSells) {
  // If players are already told that the shop has this fragment, putting it on the shelf is no
  // mistake and there is nothing to test.
  if (std::ranges::count(PopupInformation::SourcesOf(Item::Ct9_Gun_Fragment),
                         PopupInformation::ItemShop) > 0)
    GTEST_SKIP() << "it sells all fragments";
  ChangedContent content(OpenContent());
  std::string& shelf =
      *(content.changes["tables/Shop/Fragments.json"] = content.Read("tables/Shop/Fragments.json"));
  // Swaps one fragment for the other, which works only while the shelf sells the Fc10 one. Other
  // complaints may follow from its absence, hence Contains below.
  ReplaceAll(shelf, Text("\"item\": ", static_cast<int>(Item::Fc10_Gun_Fragment)),
             Text("\"item\": ", static_cast<int>(Item::Ct9_Gun_Fragment)));
  EXPECT_THAT(CheckTables(content),
              testing::Contains(testing::StartsWith("ItemShop have Ct9_Gun_Fragment")));
}

TEST(CheckTablesTest, FindsAMissingTable) {
  ChangedContent content(OpenContent());
  // An empty optional stands for a file that is gone, unlike an empty text.
  content.changes["tables/Vip/Decrypt/VipData.json"] = std::nullopt;
  EXPECT_THAT(
      CheckTables(content),
      testing::Contains(testing::StartsWith("Vip/Decrypt/VipData.json: there is no such table")));
}

}  // namespace
}  // namespace game
