/*
 * Converts the Excel workbooks of a folder into JSON files, one for each sheet that is not left
 * out. ConvertExcelFilesToJson lists the workbooks, drops the unchanged ones if asked, and
 * converts the rest in turn. Each workbook is read into a DataSet of tables, and each table
 * becomes text that must parse as JSON before it is written. The steps throw or return false on
 * failure, and the caller learns the result from one of two events.
 */
#include "tools/designer/ExcelToJsonConverter.h"

#include <algorithm>
#include <stdexcept>

#include "engine/FileStore.h"
#include "engine/data/Json.h"

namespace game {
namespace {

namespace fs = std::filesystem;

constexpr std::string_view kTag = "Excel To Json Converter: ";

bool IsLeftOut(std::string_view name) { return name.starts_with('~'); }

// Spaces are dropped, so the sheet "Game Text" goes to GameText.json. A name with a slash or ".."
// is refused, because it could lead out of the folder.
fs::path FileOfSheet(std::string name, const fs::path& folder) {
  std::erase(name, ' ');
  if (name.empty() || name.find_first_of("/\\") != name.npos || name.find("..") != name.npos)
    throw std::runtime_error(Text("the sheet '", name, "' cannot give its name to a file"));
  return folder / (name + ".json");
}

// An empty list marks the first entry, which gets no separator, so an entry must not be empty
// itself.
void Append(std::string& list, std::string_view separator, const std::string& entry) {
  list += Text(list.empty() ? "" : separator, entry);
}

// A workbook is fresh when each of its sheets that is not left out has a file at least as new as
// the workbook. One missing file is enough to convert the whole workbook again.
bool IsFresh(const fs::path& workbook, const fs::path& folder) try {
  return std::ranges::all_of(
      ExcelToJsonConverter::GetSheetNamesInFile(workbook), [&](const std::string& sheet) {
        if (IsLeftOut(sheet)) return true;
        const fs::path file = FileOfSheet(sheet, folder);
        return fs::exists(file) && fs::last_write_time(file) >= fs::last_write_time(workbook);
      });
} catch (const std::exception&) {
  return false;  // its conversion will tell what is wrong
}

}  // namespace

void ExcelToJsonConverter::ConvertExcelFilesToJson(const Path& inputPath, const Path& outputPath,
                                                   bool recentlyModifiedOnly) {
  bool isDone = false;
  try {
    std::vector<Path> files = GetExcelFileNamesInDirectory(inputPath);
    Log::Info(kTag, files.size(), " excel files found.");
    if (recentlyModifiedOnly) {
      RemoveUnmodifiedFilesFromProcessList(files, outputPath);
      Log::Info(kTag,
                files.empty() ? "No updates to excel files"
                              : Text(files.size(), " excel files updated/added"),
                " since last conversion.");
    }
    // Stops at the first workbook that fails, and files written before it stay. With no workbook
    // left to convert the result is true, so an up-to-date folder counts as a success.
    isDone = std::ranges::all_of(
        files, [&](const Path& file) { return ConvertExcelFileToJson(file, outputPath); });
  } catch (const std::exception& failure) {
    Log::Error(kTag, failure.what());
  }
  // The events are raised outside the try block, so an exception from a handler is not taken for a
  // failed conversion.
  if (isDone) {
    ConversionToJsonSuccessfull();
  } else {
    ConversionToJsonFailed();
  }
}

std::vector<fs::path> ExcelToJsonConverter::GetExcelFileNamesInDirectory(const Path& directory) {
  std::vector<Path> files;
  for (const fs::directory_entry& entry : fs::directory_iterator(directory)) {
    const std::string name = entry.path().filename();
    // Excel puts "~$" before the name of the lock file it keeps beside an open workbook. Such a
    // file has the right ending but holds no sheets.
    if (entry.is_regular_file() && !name.starts_with("~$") &&
        (name.ends_with(".xlsx") || name.ends_with(".xls")))
      files.push_back(entry.path());
  }
  // A directory iterator gives no fixed order. Sorting makes the order of conversion, and so the
  // workbook that fails first, the same on each run.
  std::ranges::sort(files);
  return files;
}

std::vector<fs::path>& ExcelToJsonConverter::RemoveUnmodifiedFilesFromProcessList(
    std::vector<Path>& excelFiles, const Path& outputDirectory) {
  std::erase_if(excelFiles, [&](const Path& file) { return IsFresh(file, outputDirectory); });
  return excelFiles;
}

// Sheets are written one by one, so those before a bad sheet already have their new files when
// this returns false. Exceptions from the steps end here as a logged error.
bool ExcelToJsonConverter::ConvertExcelFileToJson(const Path& filePath,
                                                  const Path& outputPath) try {
  Log::Info(kTag, "Processing: ", filePath.string());
  const std::optional<DataSet> tables = GetExcelDataSet(filePath);
  if (!tables) throw std::runtime_error("it is no workbook");
  for (const Table& table : *tables) {
    const std::string json = GetSpreadSheetJson(*tables, table.name);
    // Cells are copied in unescaped, so a stray quote can break the text. A table without rows or
    // columns gives "", which is no JSON either and ends the conversion of this workbook.
    if (!Json::accept(json)) {
      Log::Error(kTag, "Failed to covert Spreadsheet '", table.name, "' to json.");
      return false;
    }
    Log::Warning("????", json);
    WriteTextToFile(json, FileOfSheet(table.name, outputPath));
    Log::Info(kTag, table.name, " successfully written to file.");
  }
  return true;
} catch (const std::exception& failure) {
  Log::Error(kTag, "Failed to process file: ", filePath.string(), ": ", failure.what());
  return false;
}

std::optional<ExcelToJsonConverter::DataSet> ExcelToJsonConverter::GetExcelDataSet(
    const Path& filePath) {
  std::optional<Reader> reader = GetExcelDataReaderForFile(filePath);
  if (!reader) return std::nullopt;
  DataSet tables;
  // GetExcelSheetData reads the sheet at current, so the loop moves the reader itself. A sheet
  // that is left out gives no table and is passed over.
  for (; reader->current < reader->sheets.size(); ++reader->current)
    if (std::optional<Table> table = GetExcelSheetData(reader)) tables.push_back(std::move(*table));
  return tables;
}

std::optional<ExcelToJsonConverter::Reader> ExcelToJsonConverter::GetExcelDataReaderForFile(
    const Path& filePath) {
  // The ending is compared with its case, so ".XLSX" is reported as unexpected.
  if (filePath.extension() == ".xls") return Reader{ReadBinaryWorkbook(filePath)};
  if (filePath.extension() == ".xlsx") return Reader{ReadOpenXmlWorkbook(filePath)};
  Log::Error(kTag, "Unexpected files type: ", filePath.string());
  return std::nullopt;
}

std::optional<ExcelToJsonConverter::Table> ExcelToJsonConverter::GetExcelSheetData(
    const std::optional<Reader>& excelReader) {
  if (!excelReader) {
    Log::Error(kTag, "Excel Reader is null. Cannot read data");
    return std::nullopt;
  }
  const Sheet& sheet = excelReader->sheets.at(excelReader->current);
  Log::Info(sheet.name);
  if (IsLeftOut(sheet.name)) return std::nullopt;
  Table table{sheet.name};
  // Without this return, front() and begin() + 1 below would act on an empty list.
  if (sheet.rows.empty()) return table;
  for (const std::optional<std::string>& header : sheet.rows.front()) {
    if (!header) continue;
    // Column names must differ, since they are the keys of the objects in
    // DataTableToJSONWithStringBuilder.
    if (std::ranges::count(table.columns, *header) > 0)
      throw std::runtime_error(Text(sheet.name, " has two columns '", *header, "'"));
    table.columns.push_back(*header);
  }
  for (auto row = sheet.rows.begin() + 1; row != sheet.rows.end(); ++row) {
    // Each row gets as many texts as there are columns, and a missing cell stays "".
    // GetSpreadSheetJson and both builders index rows by column and rely on this.
    std::vector<std::string> texts(table.columns.size());
    for (size_t k = 0; k < row->size(); ++k) {
      if (!(*row)[k]) continue;
      // A filled cell beyond the last column has no place in texts. With three columns, a cell at
      // k = 3 throws, while an empty one there was skipped above.
      if (k >= texts.size())
        throw std::runtime_error(
            Text("'", *(*row)[k], "' in ", sheet.name, " stands in no column"));
      texts[k] = *(*row)[k];
    }
    // Rows with no text at all are dropped, or they would become entries with an empty key.
    if (!std::ranges::all_of(texts, &std::string::empty)) table.rows.push_back(std::move(texts));
  }
  return table;
}

// Reads the whole workbook but builds no tables, and gives the names of left-out sheets too. A
// file with an unexpected ending gives an empty list.
std::vector<std::string> ExcelToJsonConverter::GetSheetNamesInFile(const Path& filePath) {
  std::vector<std::string> names;
  if (const std::optional<Reader> reader = GetExcelDataReaderForFile(filePath))
    for (const Sheet& sheet : reader->sheets) names.push_back(sheet.name);
  return names;
}

std::string ExcelToJsonConverter::GetSpreadSheetJson(const DataSet& excelDataSet,
                                                     const std::string& sheetName) {
  const auto found = std::ranges::find(excelDataSet, sheetName, &Table::name);
  if (found == excelDataSet.end()) return "";
  // A copy, since the columns that are left out are erased from it.
  Table table = *found;
  // Goes from the last column to the first, so that erasing one does not shift those still to be
  // checked. If the first column is left out, the next one supplies the keys.
  for (size_t k = table.columns.size(); k-- > 0;) {
    if (!IsLeftOut(table.columns[k])) continue;
    table.columns.erase(table.columns.begin() + k);
    for (std::vector<std::string>& row : table.rows) row.erase(row.begin() + k);
  }
  return DataTableToJSONWithStringBuilder2(table);
}

// The row "k", "a", "b" becomes "k": ["a","b"]. With a key column alone, each list is empty. Keys
// are not compared, so a repeated one is written twice.
std::string ExcelToJsonConverter::DataTableToJSONWithStringBuilder2(const Table& table) {
  if (table.rows.empty() || table.columns.empty()) return "";
  std::string entries;
  for (const std::vector<std::string>& row : table.rows) {
    std::string texts;
    for (size_t k = 1; k < row.size(); ++k) Append(texts, ",", Text('"', row[k], '"'));
    Append(entries, ",\n", Text("    \"", row[0], "\":\n        [", texts, "]"));
  }
  return Text("{\n", entries, "\n}");
}

std::string ExcelToJsonConverter::DataTableToJSONWithStringBuilder(const Table& table) {
  std::string objects;
  for (const std::vector<std::string>& row : table.rows) {
    std::string cells;
    // Pairs each text with its column's name: the columns id and hp with the row 1, 20 give
    // {"id":"1","hp":"20"}. Numbers stay quoted as well.
    for (size_t k = 0; k < row.size(); ++k)
      Append(cells, ",", Text('"', table.columns[k], "\":\"", row[k], '"'));
    Append(objects, ",", Text("{", cells, "}"));
  }
  return objects.empty() ? "" : Text("[", objects, "]");
}

void ExcelToJsonConverter::WriteTextToFile(std::string_view text, const Path& filePath) {
  // A failed write becomes an exception, which ConvertExcelFileToJson turns into false.
  if (!DiskFiles(filePath.parent_path()).Write(filePath.filename(), text))
    throw std::runtime_error(Text("cannot write ", filePath.string()));
}

}  // namespace game
