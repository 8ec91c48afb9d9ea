#pragma once

#include <filesystem>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

#include "core/Game.h"

namespace game {

struct Sheet {
  using Row = std::vector<std::optional<std::string>>;

  std::string name;
  std::vector<Row> rows;
};

// Both throw std::runtime_error at a file that is damaged.
std::vector<Sheet> ReadBinaryWorkbook(const std::filesystem::path& file);   // .xls
std::vector<Sheet> ReadOpenXmlWorkbook(const std::filesystem::path& file);  // .xlsx

}  // namespace game
