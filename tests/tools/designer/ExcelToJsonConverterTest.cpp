/*
 * Converts real workbooks in a temporary folder and checks the JSON tables that come out. Offer
 * lays down one workbook, Convert runs the converter and returns the events it raised, and log
 * keeps the lines of that run. The tables go below the same folder, so a World opened on it reads
 * them as its game content.
 */
#include "tools/designer/ExcelToJsonConverter.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <filesystem>
#include <memory>
#include <string>
#include <string_view>
#include <utility>

#include "engine/LogCapture.h"
#include "engine/World.h"
#include "rtl_text/Localization.h"

namespace game {
namespace {

namespace fs = std::filesystem;

// The order of the members matters: out is built from home, and capture writes into log, so it has
// to come after log and be destroyed before it.
struct ExcelToJsonConverterTest : testing::Test, Referable {
  ExcelToJsonConverterTest() {
    converter.ConversionToJsonSuccessfull.Add(this, [this] { events += "done"; });
    converter.ConversionToJsonFailed.Add(this, [this] { events += "failed"; });
  }
  ~ExcelToJsonConverterTest() override { fs::remove_all(home); }
  // Starts from an empty folder, so no table of an earlier conversion is left. A share below 1
  // writes only the first part of the workbook: 0.5 gives half of its bytes, 0 an empty file.
  void Offer(const std::string& name, double share = 1) {
    fs::remove_all(home);
    const std::string whole = DiskFiles("tests/tools/designer/workbooks").Read(name).value();
    DiskFiles(home).Write(name, whole.substr(0, static_cast<size_t>(whole.size() * share)));
  }
  std::string Convert(bool isRecentOnly = false) {
    log.clear();
    converter.ConvertExcelFilesToJson(home, home / "tables/GUI", isRecentOnly);
    // Hands over the events and clears them. As they are joined into one string, a result of
    // exactly "done" also proves that the event came only once.
    return std::exchange(events, "");
  }

  // The process number keeps test programs that run at the same time out of each other's folders.
  const fs::path home = fs::temp_directory_path() / Text("workbooks-", getpid());
  const DiskFiles out{home / "tables/GUI"};
  ExcelToJsonConverter converter;
  std::string events;
  std::string log;
  const LogCapture capture{[this](Log::Level, std::string_view line) { log += line; }};
};

TEST_F(ExcelToJsonConverterTest, BothKindsBecomeTablesThatTheGameReads) {
  for (const char* name : {"Texts.xlsx", "Texts.xls"}) {
    Offer(name);
    // None of these may be opened: their content is no workbook, so the conversion would fail.
    // Excel itself puts a file with the ~$ prefix beside a workbook that is open.
    for (const char* other : {"~$Texts.xlsx", "Data.csv", "Data.XLSX"})
      DiskFiles(home).Write(other, "x");
    ASSERT_EQ(Convert(), "done") << log;
    EXPECT_EQ(out.List("").size(), 2u);
    // Numbers become strings too, and an empty cell keeps its place as "", so that later columns
    // do not shift.
    EXPECT_EQ(out.Read("ShopItems.json"), R"({
    "kit":
        ["Kit & cure","250"],
    "gem":
        ["","1.5"]
})") << name;
    // GetText takes no world as an argument, so one with the new tables has to exist when it is
    // called.
    World world(Services{.content = std::make_shared<DiskFiles>(home)});
    EXPECT_EQ(GetText(Localization0::Campaign), "جایزه\u200Cها\nامروز") << name;
  }
}

TEST_F(ExcelToJsonConverterTest, OnlyWhatChangedIsConvertedAgain) {
  Offer("Texts.xlsx");
  Convert();
  EXPECT_EQ(Convert(true), "done");
  EXPECT_THAT(log, testing::HasSubstr("No updates"));
  // One table older than its workbook is enough to have the workbook converted again, even though
  // the other is up to date.
  fs::last_write_time(out.root / "ShopItems.json",
                      fs::last_write_time(home / "Texts.xlsx") - std::chrono::hours(1));
  Convert(true);
  EXPECT_THAT(log, testing::HasSubstr("1 excel files updated"));
}

TEST_F(ExcelToJsonConverterTest, ABadWorkbookIsNamedAndLeavesNoFile) {
  const std::pair<const char*, double> cases[] = {
      {"StrayCell.xlsx", 1}, {"TwoHeaders.xlsx", 1}, {"BareQuote.xlsx", 1}, {"Dots.xlsx", 1},
      {"Texts.xlsx", 0.5},   {"Texts.xls", 0.5},     {"Texts.xls", 0}};
  for (const auto& [name, share] : cases) {
    Offer(name, share);
    EXPECT_EQ(Convert(true), "failed") << name;
    EXPECT_THAT(log, testing::HasSubstr(name));
    // Only the offered workbook may remain, so a failure must not leave half of its tables behind.
    EXPECT_THAT(DiskFiles(home).List(""), testing::SizeIs(1)) << name;
  }
}

}  // namespace
}  // namespace game
