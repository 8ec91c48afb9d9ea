// The game's tables. "write" makes them from the balance, and prints what the campaign then asks
// and pays. "encipher" makes the twins that players get, once all tables are right.
#include <cstdio>
#include <cstring>

#include "core/persistence/CipherSettings.h"
#include "core/persistence/DataEncryption.h"
#include "pipeline/content/CheckTables.h"
#include "pipeline/content/TableFiles.h"

namespace game {
namespace {

// Prints the whole list of mistakes to stderr, one a line, so one run shows them together. Only an
// empty list counts as right.
bool AreRight(const FileStore& assets) {
  const std::vector<std::string> mistakes = CheckTables(assets);
  for (const std::string& mistake : mistakes) std::fprintf(stderr, "%s\n", mistake.c_str());
  return mistakes.empty();
}

// The tables are made in memory first and their summary is printed. The check reads `assets`, so
// it has to come after the writing. A failed check therefore leaves the new tables on disk, and a
// failed write leaves those written before it.
bool WriteAll(DiskFiles& assets) {
  const auto files = std::make_shared<TableFiles>();
  std::fputs(MakeTables(files, assets).c_str(), stdout);
  for (const auto& [path, text] : files->files)
    if (!assets.Write(path, text)) return false;
  return AreRight(assets);
}

bool EncipherAll(const DiskFiles& assets, DiskFiles& folder) {
  if (!AreRight(assets)) return false;
  const DataEncryption cipher(CipherSettings::Read(assets));
  for (const std::string& path : assets.List("tables")) {
    constexpr std::string_view kPlain = "/Decrypt/";
    const size_t plain = path.find(kPlain);
    if (plain == path.npos) continue;
    // The ending goes first, then the folder is swapped, then "tables/" is cut:
    // "tables/Decrypt/A/B.txt" is written as "Encrypt/A/B". Cutting the end does not move `plain`,
    // which was found in the full path.
    std::string table = path.substr(0, path.rfind('.')).replace(plain, kPlain.size(), "/Encrypt/");
    const auto text = cipher.encrypt(assets.Read(path).value());
    if (!text || !folder.Write(table.substr(std::strlen("tables/")), *text)) return false;
  }
  return true;
}

}  // namespace
}  // namespace game

int main(int count, char** arguments) {
  using namespace game;
  // The program's name counts too, so "write" with one folder makes 3. The exit code is 1 when a
  // task fails and 2 when it was called wrongly.
  const std::string_view task = count > 1 ? arguments[1] : "";
  if (task == "write" && count == 3) {
    DiskFiles assets(arguments[2]);
    return WriteAll(assets) ? 0 : 1;
  }
  if (task == "encipher" && count == 4) {
    DiskFiles folder(arguments[3]);
    return EncipherAll(DiskFiles(arguments[2]), folder) ? 0 : 1;
  }
  std::fputs("content_tables write ASSETS | encipher ASSETS FOLDER\n", stderr);
  return 2;
}
