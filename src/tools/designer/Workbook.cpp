/*
 * Turns a spreadsheet, of the old binary kind or the zipped XML kind, into sheets of optional
 * texts. Both readers at the end open their file, go through its sheets in the order of the book
 * and leave the cells to the helpers above. They give the same shape: a cell without content is
 * nullopt, and a number comes as text. Handles lie in unique_ptrs, so an exception on the way
 * still closes them.
 */
#include "tools/designer/Workbook.h"

#include <freexl.h>
#include <zip.h>

#include <algorithm>
#include <charconv>
#include <memory>
#include <pugixml.hpp>
#include <string_view>

#include "engine/Text.h"

namespace game {
namespace {

constexpr size_t kMostColumns = 16384;            // that the format allows
constexpr zip_uint64_t kLargestPart = 256 << 20;  // bytes

void Check(int result) {
  if (result != FREEXL_OK) throw std::runtime_error(Text("it is damaged (", result, ")"));
}

// Gives the fewest digits that read back as the same number, whatever the locale: 3.0 becomes "3",
// and 1e21 is written out with its 21 zeros. to_chars sets no terminator, hence the pointer to
// where it stopped.
std::string WithoutExponent(double number) {
  char text[400];  // the longest has 327 characters
  return {text, std::to_chars(text, std::end(text), number, std::chars_format::fixed).ptr};
}

std::optional<std::string> BinaryCell(const void* book, unsigned row, unsigned short column) {
  FreeXL_CellValue cell;
  Check(freexl_get_cell_value(book, row, column, &cell));
  if (cell.type == FREEXL_CELL_NULL) return std::nullopt;
  if (cell.type == FREEXL_CELL_INT) return Text(cell.value.int_value);
  if (cell.type == FREEXL_CELL_DOUBLE) return WithoutExponent(cell.value.double_value);
  return cell.value.text_value ? cell.value.text_value : "";
}

Sheet BinarySheet(const void* book, unsigned short index) {
  const char* name = nullptr;
  unsigned rows = 0;
  unsigned short columns = 0;
  Check(freexl_get_worksheet_name(book, index, &name));
  // The calls for the size and the cells name no sheet and read the active one, so this must come
  // before them.
  Check(freexl_select_active_worksheet(book, index));
  Check(freexl_worksheet_dimensions(book, &rows, &columns));
  Sheet sheet{name ? name : ""};
  for (unsigned row = 0; row < rows; ++row) {
    Sheet::Row& cells = sheet.rows.emplace_back();
    for (unsigned short column = 0; column < columns; ++column)
      cells.push_back(BinaryCell(book, row, column));
  }
  return sheet;
}

pugi::xml_document ReadPart(zip_t* archive, const std::string& name) {
  const std::runtime_error damage(Text(name, " in it is missing or damaged"));
  zip_stat_t entry;
  if (zip_stat(archive, name.c_str(), 0, &entry) != 0 || entry.size > kLargestPart) throw damage;
  const std::unique_ptr<zip_file_t, decltype(&zip_fclose)> file(zip_fopen(archive, name.c_str(), 0),
                                                                zip_fclose);
  // For a part of 10 bytes, 11 are asked for and exactly 10 must come; more or fewer count as
  // damage.
  std::string text(entry.size + 1, '\0');  // reading to the very end checks the sum
  if (!file ||
      zip_fread(file.get(), text.data(), text.size()) != static_cast<zip_int64_t>(entry.size))
    throw damage;
  pugi::xml_document document;
  // Without parse_ws_pcdata a text of blanks alone would be dropped. The document copies the
  // buffer, so it can outlive the text.
  if (!document.load_buffer(text.data(), entry.size, pugi::parse_default | pugi::parse_ws_pcdata))
    throw damage;
  return document;
}

// A text in several styles comes in runs.
std::string RichText(const pugi::xml_node& node) {
  std::string text = node.child_value("t");
  for (const pugi::xml_node& run : node.children("r")) text += run.child_value("t");
  return text;
}

// "C7" is in column 2. A cell without a name follows the one before.
size_t ColumnOf(std::string_view cell, size_t next) {
  // The letters are digits to the base 26, with A as 1: "AA1" gives 1 * 26 + 1 = 27, so column 26.
  // The check inside the loop stops a long run of letters before the number can overflow.
  size_t number = 0;
  for (size_t i = 0; i < cell.size() && cell[i] >= 'A' && cell[i] <= 'Z'; ++i) {
    number = number * 26 + (cell[i] - 'A' + 1);
    if (number > kMostColumns) throw std::runtime_error(Text("there is no cell ", cell));
  }
  return number == 0 ? next : number - 1;
}

Sheet::Row XmlRow(const pugi::xml_node& row, const std::vector<std::string>& sharedTexts) {
  Sheet::Row cells;
  for (const pugi::xml_node& cell : row.children("c")) {
    const size_t column = ColumnOf(cell.attribute("r").value(), cells.size());
    const std::string_view kind = cell.attribute("t").value();
    const pugi::xml_node value = cell.child("v");
    // Cells that the file leaves out become nullopt: A1 and C1 alone give three cells. max keeps a
    // cell that comes out of order from cutting the row short.
    cells.resize(std::max(cells.size(), column + 1));
    if (kind == "inlineStr") {
      cells[column] = RichText(cell.child("is"));
    } else if (value) {
      cells[column] = kind == "s" ? sharedTexts.at(value.text().as_uint()) : value.child_value();
    }
  }
  return cells;
}

}  // namespace

std::vector<Sheet> ReadBinaryWorkbook(const std::filesystem::path& file) {
  const void* handle = nullptr;
  const int opened = freexl_open(file.c_str(), &handle);
  // Owned before the check, since freexl may leave a handle to close even when opening fails.
  const std::unique_ptr<const void, decltype(&freexl_close)> book(handle, freexl_close);
  Check(opened);
  unsigned count = 0;
  Check(freexl_get_info(handle, FREEXL_BIFF_SHEET_COUNT, &count));
  if (count == 0) throw std::runtime_error("it has no sheet");
  std::vector<Sheet> sheets;
  for (unsigned i = 0; i < count; ++i) sheets.push_back(BinarySheet(handle, i));
  return sheets;
}

std::vector<Sheet> ReadOpenXmlWorkbook(const std::filesystem::path& file) {
  const std::unique_ptr<zip_t, decltype(&zip_discard)> archive(
      zip_open(file.c_str(), ZIP_RDONLY, nullptr), zip_discard);
  if (!archive) throw std::runtime_error("it is no workbook");
  std::vector<std::string> sharedTexts;
  if (zip_name_locate(archive.get(), "xl/sharedStrings.xml", 0) >= 0) {
    const pugi::xml_document texts = ReadPart(archive.get(), "xl/sharedStrings.xml");
    for (const pugi::xml_node& text : texts.child("sst").children("si"))
      sharedTexts.push_back(RichText(text));
  }
  const pugi::xml_document book = ReadPart(archive.get(), "xl/workbook.xml");
  const pugi::xml_document links = ReadPart(archive.get(), "xl/_rels/workbook.xml.rels");
  std::vector<Sheet> sheets;
  for (const pugi::xml_node& entry : book.child("workbook").child("sheets").children("sheet")) {
    // The sheet's id leads to its part through the links. "worksheets/sheet1.xml" counts from xl/,
    // while "/xl/worksheets/sheet1.xml" starts at the root and loses its slash. An unknown id
    // gives an empty target, and ReadPart then throws.
    const std::string target = links.child("Relationships")
                                   .find_child_by_attribute("Id", entry.attribute("r:id").value())
                                   .attribute("Target")
                                   .value();
    const pugi::xml_document part =
        ReadPart(archive.get(), target.starts_with('/') ? target.substr(1) : "xl/" + target);
    sheets.push_back({entry.attribute("name").value()});
    for (const pugi::xml_node& row : part.child("worksheet").child("sheetData").children("row"))
      sheets.back().rows.push_back(XmlRow(row, sharedTexts));
  }
  if (sheets.empty()) throw std::runtime_error("it has no sheet");
  return sheets;
}

}  // namespace game
