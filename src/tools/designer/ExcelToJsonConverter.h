#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "engine/Event.h"
#include "tools/designer/Workbook.h"

namespace game {

// Turns each sheet of a workbook into a table like that of the game's texts: the first column holds
// the keys, the others their lists. Sheets and columns whose names begin with '~' are left out.
// Cells are copied as they stand, so "\n" in one is a line break and a quote needs its backslash.
class ExcelToJsonConverter {
 public:
  using Path = std::filesystem::path;
  using ConversionToJsonSuccessfullHandler = Event<>::Handler;
  using ConversionToJsonFailedHandler = Event<>::Handler;

  struct Reader {
    std::vector<Sheet> sheets;
    size_t current = 0;
  };
  struct Table {
    std::string name;
    std::vector<std::string> columns;
    std::vector<std::vector<std::string>> rows;
  };
  using DataSet = std::vector<Table>;

  Event<> ConversionToJsonSuccessfull;
  Event<> ConversionToJsonFailed;

  // Raises one of the two events. The steps below throw where they meet damage.
  void ConvertExcelFilesToJson(const Path& inputPath, const Path& outputPath,
                               bool recentlyModifiedOnly);

  static std::vector<Path> GetExcelFileNamesInDirectory(const Path& directory);
  static std::vector<Path>& RemoveUnmodifiedFilesFromProcessList(std::vector<Path>& excelFiles,
                                                                 const Path& outputDirectory);
  static bool ConvertExcelFileToJson(const Path& filePath, const Path& outputPath);
  static std::optional<DataSet> GetExcelDataSet(const Path& filePath);
  static std::optional<Reader> GetExcelDataReaderForFile(const Path& filePath);
  static std::optional<Table> GetExcelSheetData(const std::optional<Reader>& excelReader);
  static std::vector<std::string> GetSheetNamesInFile(const Path& filePath);
  static std::string GetSpreadSheetJson(const DataSet& excelDataSet, const std::string& sheetName);
  static std::string DataTableToJSONWithStringBuilder2(const Table& table);
  static std::string DataTableToJSONWithStringBuilder(const Table& table);  // a list of objects
  static void WriteTextToFile(std::string_view text, const Path& filePath);
};

}  // namespace game
