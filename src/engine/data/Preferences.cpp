#include "engine/data/Preferences.h"

#include <sqlite3.h>
#include <unistd.h>

#include <array>
#include <charconv>
#include <random>
#include <stdexcept>

#include "engine/Log.h"

namespace engine {
namespace {

namespace fs = std::filesystem;

constexpr int kFramesBetweenTries = 300;

// Values that tell the game how its saves stand. Whoever has told the player deletes them.
constexpr std::string_view kSetAside = "saves.set_aside";  // a new file takes a damaged one's place
constexpr std::string_view kUnwritten = "saves.unwritten";  // changes wait in memory

class Statement {
 public:
  Statement(sqlite3* database, const char* sql)
      : preparing_(sqlite3_prepare_v2(database, sql, -1, &statement_, nullptr)) {}
  Statement(const Statement&) = delete;
  ~Statement() { sqlite3_finalize(statement_); }

  int Step() { return statement_ ? sqlite3_step(statement_) : preparing_; }
  bool Run(std::initializer_list<std::string_view> texts) {
    int place = 0;
    for (std::string_view text : texts)
      sqlite3_bind_text(statement_, ++place, text.data(), static_cast<int>(text.size()),
                        SQLITE_STATIC);
    const bool isDone = Step() == SQLITE_DONE;
    sqlite3_reset(statement_);
    return isDone;
  }
  std::string Text(int column) {
    const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement_, column));
    return std::string(text ? text : "", sqlite3_column_bytes(statement_, column));
  }

 private:
  sqlite3_stmt* statement_ = nullptr;
  const int preparing_;
};

int Execute(sqlite3* database, const char* sql) {
  return sqlite3_exec(database, sql, nullptr, nullptr, nullptr);
}

bool IsDamage(int result) { return result == SQLITE_NOTADB || result == SQLITE_CORRUPT; }

// Moves the file, with the journal that belongs to it, to the first free "name.unreadable-N".
bool SetAside(const fs::path& file, std::string_view consequence) {
  fs::path aside;
  int number = 0;
  do {
    aside = file.string() + Text(".unreadable-", ++number);
  } while (fs::exists(aside));
  std::error_code error;
  fs::rename(file, aside, error);
  if (error) return false;
  std::error_code noJournal;
  fs::rename(file.string() + "-wal", aside.string() + "-wal", noJournal);
  Log::Error("the saves in ", file.string(), " are damaged; that file is kept as ", aside.string(),
             ", and ", consequence);
  return true;
}

// A killed game leaves its journal. Where a copy was put in the place of its file since, the
// journal would make a mixture of both games. Each run gives its file a number, which stands in the
// journal as well.
bool HasForeignJournal(sqlite3* database) {
  constexpr int kNumber = 60;  // its place in the file
  sqlite3_file* file = nullptr;
  std::array<char, kNumber + 4> header{};
  sqlite3_file_control(database, "main", SQLITE_FCNTL_FILE_POINTER, &file);
  if (!file || !file->pMethods ||
      file->pMethods->xRead(file, header.data(), header.size(), 0) != SQLITE_OK ||
      !std::string_view(header.data(), header.size()).starts_with("SQLite"))
    return false;
  std::uint32_t inFile = 0;
  for (int i = 0; i < 4; ++i)
    inFile = inFile << 8 | static_cast<unsigned char>(header[kNumber + i]);
  Statement number(database, "PRAGMA user_version");
  return number.Step() == SQLITE_ROW && number.Text(0) != Text(static_cast<std::int32_t>(inFile));
}

std::string_view WhyNot(int result, const fs::path& file) {
  if (result == SQLITE_BUSY) return "another game uses them";
  const auto mayWrite = [](const fs::path& path) { return access(path.c_str(), W_OK) == 0; };
  if (!mayWrite(file.parent_path()) || (fs::exists(file) && !mayWrite(file)))
    return "you may not write there";
  return sqlite3_errstr(result);
}

template <class Number>
Number Parse(std::string_view text, Number otherwise) {
  Number number;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  return error == std::errc() && end == text.data() + text.size() ? number : otherwise;
}

}  // namespace

void Preferences::Closer::operator()(sqlite3* database) const { sqlite3_close(database); }

Preferences::Preferences() = default;

Preferences::Preferences(const fs::path& file) : file_(file) {
  std::error_code error;
  fs::create_directories(file.parent_path(), error);
  int result = Open(file);
  if (IsDamage(result) && SetAside(file, "the game starts afresh") &&
      (result = Open(file)) == SQLITE_OK)
    Set(kSetAside, 1);
  if (result == SQLITE_READONLY && MoveToNewFile()) result = SQLITE_OK;
  // To go on would look as if all were lost, and what is won now would be.
  if (result != SQLITE_OK)
    throw std::runtime_error(
        Text("The saves in ", file.string(), " cannot be used: ", WhyNot(result, file)));
}

Preferences::~Preferences() {
  framesToNextTry_ = 0;
  Save();
}

int Preferences::Open(const fs::path& file) {
  sqlite3* opened = nullptr;
  const int opening = sqlite3_open(file.c_str(), &opened);
  Database database(opened);
  if (opening != SQLITE_OK) return opening;
  // The journal makes a save one short write, whole even if the program is killed in the middle.
  Execute(
      opened,
      "PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
  if (HasForeignJournal(opened)) {
    sqlite3_db_config(opened, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
    database.reset();
    std::error_code error;
    return fs::remove(file.string() + "-wal", error) ? Open(file) : SQLITE_CANTOPEN;
  }
  decltype(values_) values;
  Statement all(opened, "SELECT key, value FROM preferences");
  int result;
  while ((result = all.Step()) == SQLITE_ROW) values.emplace(all.Text(0), all.Text(1));
  const bool hasNoTable =  // the first save makes it
      std::string_view(sqlite3_errmsg(opened)).starts_with("no such table");
  if (result == SQLITE_ERROR && !hasNoTable) return SQLITE_CORRUPT;
  if (result != SQLITE_DONE && !hasNoTable) return result;
  // Whoever copies the file alone once the game is closed finds his game in it. A new number
  // changes a few bytes of its first page, which needs no journal of its own. The old one is
  // emptied first, because a write-protected folder keeps it.
  const std::string renumber =
      Text("PRAGMA wal_checkpoint(TRUNCATE); PRAGMA journal_mode = MEMORY; PRAGMA user_version = ",
           static_cast<std::int32_t>(std::random_device()()));
  Execute(opened, renumber.c_str());
  // Reading makes the new journal at once, so that each copy of the folder brings its own.
  if (Execute(opened, "PRAGMA journal_mode = WAL; PRAGMA user_version") != SQLITE_OK)
    Execute(opened, "PRAGMA journal_mode = DELETE");
  values_ = std::move(values);
  database_ = std::move(database);
  return sqlite3_db_readonly(opened, "main") ? SQLITE_READONLY : SQLITE_OK;
}

std::string Preferences::GetText(std::string_view key, std::string_view otherwise) const {
  const auto value = values_.find(key);
  return std::string(value == values_.end() ? otherwise : value->second);
}

int Preferences::GetInt(std::string_view key, int otherwise) const {
  return Parse(GetText(key), otherwise);
}

float Preferences::GetFloat(std::string_view key, float otherwise) const {
  return Parse(GetText(key), otherwise);
}

void Preferences::Set(std::string_view key, std::string_view text) {
  const auto value = values_.find(key);
  if (value == values_.end()) {
    values_.emplace(key, text);
  } else if (value->second != text) {
    value->second = text;
  } else {
    return;
  }
  if (database_) changed_.emplace(key);
}

void Preferences::Set(std::string_view key, int number) { Set(key, Text(number)); }

void Preferences::Set(std::string_view key, float number) { Set(key, Text(number)); }

void Preferences::Delete(std::string_view key) {
  const auto value = values_.find(key);
  if (value == values_.end()) return;
  if (database_) changed_.emplace(key);
  values_.erase(value);
}

void Preferences::DeleteAll() {
  while (!values_.empty()) Delete(std::string(values_.begin()->first));
}

void Preferences::Save() {
  if (changed_.empty() || framesToNextTry_-- > 0) return;
  if (WriteChanges()) {
    framesToNextTry_ = 0;
    Delete(kUnwritten);
  } else {
    framesToNextTry_ = kFramesBetweenTries;
    values_.emplace(kUnwritten, "1");
  }
}

// For a file that could be read, but can no longer be written: all values are still in memory.
bool Preferences::MoveToNewFile() {
  database_.reset();
  changed_.clear();
  auto known = values_;
  const bool isOpen = SetAside(file_, "everything is saved anew") && Open(file_) == SQLITE_OK;
  values_ = std::move(known);
  if (!isOpen) {
    Log::Error("cannot make new saves in ", file_.string(), "; nothing more will be saved");
    return false;
  }
  for (const auto& [key, value] : values_) changed_.insert(key);
  return true;
}

bool Preferences::WriteChanges() {
  int result = Execute(database_.get(),
                       "BEGIN IMMEDIATE; CREATE TABLE IF NOT EXISTS preferences"
                       " (key TEXT PRIMARY KEY, value TEXT NOT NULL) WITHOUT ROWID;"
                       "PRAGMA application_id = 0");  // writes the file's number to the journal
  bool isWritten = result == SQLITE_OK;
  if (isWritten) {
    Statement write(database_.get(), "REPLACE INTO preferences (key, value) VALUES (?, ?)");
    Statement remove(database_.get(), "DELETE FROM preferences WHERE key = ?");
    for (const std::string& key : changed_) {
      const auto value = values_.find(key);
      isWritten = isWritten &&
                  (value == values_.end() ? remove.Run({key}) : write.Run({key, value->second}));
    }
    if (!isWritten) result = sqlite3_errcode(database_.get());
  }
  if (isWritten && (result = Execute(database_.get(), "COMMIT")) == SQLITE_OK) {
    changed_.clear();
    return true;
  }
  Execute(database_.get(), "ROLLBACK");
  if (IsDamage(result)) return MoveToNewFile() && WriteChanges();
  Log::Error("cannot save: ", sqlite3_errstr(result),
             "; what was saved before is safe, and saving is tried again");
  return false;
}

}  // namespace engine
