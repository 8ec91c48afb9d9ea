// The designers' tools, which "./run --tool NAME" starts.
#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <utility>
#include <vector>

#include "core/data/ReadTable.h"
#include "engine/FileStore.h"
#include "engine/data/Fields.h"
#include "pipeline/content/CheckTables.h"
#include "tools/designer/ExcelToJsonConverter.h"
#include "tools/designer/Workbench.h"
#include "tools/trials/Arguments.h"

namespace game {
namespace {

// A row of the list below: what is typed after --tool, the class that Workbench::Take is given,
// and the words that the help prints after the name.
struct Tool {
  const char* name;
  const char* component;
  const char* example;
};

constexpr Tool kTools[] = {
    {"level", "CreateLevelJson",
     "levelFileName=Level0 readLevel on=Point_1 add type=PISTOL at=[40,-0.9] on= writeLevel"},
    {"mission", "ToolCreateMission",
     "mode=HARD level=LEVEL_3 read missionRoot.missionDataLevel.missionData.0.gold=700 write"},
    {"rank", "CreateRankInfoTool", "Level=4 load rankInfor.Gem=20 save"},
    {"enemy-values", "SentJsonToDataEVL",
     "txt=Charactor/Tank/Decrypt/Tank0 data=Charactor/Enemies/Tank_1 sentData"},
    {"clone-values", "CloneDataEVL",
     "fileData=Charactor/Enemies/EnemyAkm fileDataClone=Charactor/Enemies/EnemyPistol run"},
    {"sorting", "SortingLayerCustom", "--template Map1/Bush sortingLayer=Background show"},
};

// The text of assets/, and for a scene's art and sounds what the build has made.
struct ProjectFiles : DiskFiles {
  using DiskFiles::DiskFiles;
  // The draft goes first, so that CheckTables, which is handed this store, can see a text that is
  // not on the disk yet.
  std::optional<std::string> Read(const std::string& path) const override {
    if (draft && draft->first == path) return draft->second;
    const bool isText = path.starts_with("tables/") || path.starts_with("scenes/") ||
                        path.starts_with("templates/");
    return isText ? DiskFiles::Read(path) : built->Read(path);
  }
  // Not what the build would refuse, whatever else it has to say.
  bool Write(const std::string& path, std::string_view content) override {
    // The check runs without and then with the draft, and only a mistake that is new stops the
    // write. If A is known and the draft gives A and B, B is thrown and the file stays as it was;
    // A alone lets it through.
    const std::vector<std::string> known = CheckTables(*this);
    // Read compares paths letter by letter, so the path is brought to its plain form: "tables/./a"
    // becomes "tables/a".
    draft.emplace(std::filesystem::path(path).lexically_normal(), content);
    const std::vector<std::string> mistakes = CheckTables(*this);
    draft.reset();
    for (const std::string& mistake : mistakes)
      if (std::ranges::find(known, mistake) == known.end()) throw DataError(mistake);
    return DiskFiles::Write(path, content);
  }
  std::vector<std::string> List(const std::string& folder) const override {
    return folder.starts_with("scenes") ? DiskFiles::List(folder) : built->List(folder);
  }
  // Goes through Read, so it follows the same choice between draft, project and build.
  bool Exists(const std::string& path) const override { return Read(path).has_value(); }
  std::shared_ptr<FileStore> built = OpenContent();
  std::optional<std::pair<std::string, std::string>> draft;  // a path, and what it may hold soon
};

void PrintUsage() {
  std::puts("./run --tool NAME [--assets DIR] [--scene NAME] [--template PATH] STEP...");
  std::puts(Workbench::kSteps);
  for (const Tool& tool : kTools) std::printf("./run --tool %s %s\n", tool.name, tool.example);
  std::puts("./run --tool spreadsheets FROM_DIR TO_DIR [--recent]");
}

bool ConvertSpreadsheets(Arguments& arguments) {
  const bool isRecentOnly = arguments.Flag("--recent");
  const std::string from = arguments.Word();
  const std::string to = arguments.Word();
  arguments.Finish();
  bool isDone = false;
  const Referable listener;
  ExcelToJsonConverter converter;
  // Success is known by this signal alone; without it the result stays false and the program ends
  // with 1.
  converter.ConversionToJsonSuccessfull.Add(listener, [&isDone] { isDone = true; });
  converter.ConvertExcelFilesToJson(from, to, isRecentOnly);
  return isDone;
}

void Use(const Tool& tool, Arguments& arguments) {
  Tables::isLoadResourceDecrypt = true;  // the build may have made no others yet
  Workbench bench(std::make_shared<ProjectFiles>(arguments.Value("--assets", ASSETS_FOLDER)));
  const std::string scene = arguments.Value("--scene");
  const std::string path = arguments.Value("--template");
  // With no step given, "show" is the one step. An empty word ends the list.
  std::vector<std::string> steps{arguments.Word("show")};
  for (std::string step; !(step = arguments.Word("")).empty();) steps.push_back(step);
  arguments.Finish();
  // The scene and the template must be open before Take, which uses the component that is there if
  // it finds one.
  if (!scene.empty()) bench.OpenScene(scene);
  if (!path.empty()) bench.OpenTemplate(path);
  bench.Take(tool.component);
  for (const std::string& step : steps) bench.Do(step);
}

// Failures inside Use come as exceptions, so reaching the line after it means success. A name that
// is not in the list is thrown as invalid_argument, for which main prints the usage.
bool Run(Arguments arguments) {
  const std::string name = arguments.Word();
  if (name == "spreadsheets") return ConvertSpreadsheets(arguments);
  for (const Tool& tool : kTools) {
    if (tool.name != name) continue;
    Use(tool, arguments);
    return true;
  }
  throw std::invalid_argument(Text("unknown: ", name));
}

}  // namespace
}  // namespace game

// Ends with 0 if all went well or no word was given, 1 on a failure and 2 on wrong arguments.
// invalid_argument has to be caught first, because it is a std::exception too and the other
// handler would take it.
int main(int count, char** words) {
  if (count == 1) {
    game::PrintUsage();
    return 0;
  }
  try {
    return game::Run(game::Arguments({words + 1, words + count})) ? 0 : 1;
  } catch (const std::invalid_argument& mistake) {
    std::fprintf(stderr, "%s\n", mistake.what());
    game::PrintUsage();
    return 2;
  } catch (const std::exception& failure) {
    std::fprintf(stderr, "%s\n", failure.what());
    return 1;
  }
}
