#pragma once

#include <string>

#include "core/Game.h"
#include "core/data/SPaths.h"
#include "engine/data/Fields.h"

namespace game {

struct Tables {
  // Whether the plain tables are read, as those who work on the game do, or the enciphered ones.
  static bool& isLoadResourceDecrypt;

  // The path of a table, for `Read`.
  static std::string Path(const TablePath& path, std::string_view baseName = "", int index = -1);
  // The plain text of a table. Throws DataError when it is missing or cannot be deciphered.
  static std::string Read(const std::string& path, std::string_view extension = ".json");
};

// A described record, or anything else that fields can hold. Throws DataError naming the table.
template <class Row>
Row ReadTable(const TablePath& path, std::string_view baseName = "", int index = -1) {
  const std::string table = Tables::Path(path, baseName, index);
  return ReadRecord<Row>(Tables::Read(table), table);
}

}  // namespace game
