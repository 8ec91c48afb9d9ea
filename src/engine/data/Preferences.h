#pragma once

#include <filesystem>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>

struct sqlite3;

namespace engine {

// What the game keeps between runs: texts by key. A change is seen at once; all changes of a frame
// reach the file together at its end, so that a payment is never saved without what it buys.
class Preferences {
 public:
  Preferences();  // in memory only
  // An unreadable file is set aside under a new name, and the game starts afresh.
  explicit Preferences(const std::filesystem::path& file);
  ~Preferences();

  const std::map<std::string, std::string, std::less<>>& values() const { return values_; }
  bool Has(std::string_view key) const { return values_.find(key) != values_.end(); }
  // A missing value, or one that is no number, reads as `otherwise`.
  std::string GetText(std::string_view key, std::string_view otherwise = "") const;
  int GetInt(std::string_view key, int otherwise = 0) const;
  float GetFloat(std::string_view key, float otherwise = 0) const;
  void Set(std::string_view key, std::string_view text);
  void Set(std::string_view key, int number);
  void Set(std::string_view key, float number);
  void Delete(std::string_view key);
  void DeleteAll();

  // The world calls it at the end of each frame. What cannot be written, as on a full disk, stays
  // in memory and is tried again.
  void Save();

 private:
  struct Closer {
    void operator()(sqlite3* database) const;
  };
  using Database = std::unique_ptr<sqlite3, Closer>;

  int Open(const std::filesystem::path& file);
  bool WriteChanges();
  bool MoveToNewFile();

  std::map<std::string, std::string, std::less<>> values_;
  std::set<std::string, std::less<>> changed_;  // keys whose value the file does not have yet
  std::filesystem::path file_;
  Database database_;
  int framesToNextTry_ = 0;
};

}  // namespace engine
