/*
 * Writes values to a store of named preferences in a file, ends it by closing or by a kill, opens
 * the file again and checks what is there. Tests of kills fork, because SIGKILL ends the child
 * without destructors, so the parent finds just what was saved until then. The fixture gives each
 * test its own folder and a captured log, which must be empty or hold the one expected message.
 * Other tests damage bytes of the file or limit its size, and expect the game to go on saving.
 */
#include "engine/data/Preferences.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <fstream>

#include "engine/LogCapture.h"
#include "engine/World.h"

namespace engine {
namespace {

namespace fs = std::filesystem;
using namespace std::literals;
using testing::ElementsAre;
using testing::HasSubstr;

class PreferencesTest : public testing::Test {
 protected:
  void SetUp() override {
    // mkdtemp writes the chosen letters over the X's, so it needs a string it may change. The
    // pointer it returns leads into name and is copied into folder before name goes.
    std::string name = fs::temp_directory_path() / "preferences-XXXXXX";
    folder = mkdtemp(name.data());
  }
  void TearDown() override { fs::remove_all(folder); }

  fs::path folder;
  // Nothing creates the "saves" folder beforehand, so opening the preferences has to do it. A test
  // that writes the file itself must create the folder first.
  const fs::path& file() { return file_ = folder / "saves" / "progress.db"; }
  std::vector<std::string> log;

 private:
  fs::path file_;
  // Declared after log, so that it is built after the vector it writes to and destroyed before it.
  const LogCapture capture_{log};
};

TEST_F(PreferencesTest, ValuesComeBackAtTheNextStart) {
  // The s suffix keeps the zero byte and what follows it, where a plain C string would end. The
  // quote would break a statement into which the text were pasted.
  const std::string text = "سرباز\0'; DROP"s;
  {
    Preferences preferences(file());
    preferences.Set("text", text);
    preferences.Set("empty", "");
    preferences.Set("coins", -250);
    preferences.Set("volume", 0.1f);
    preferences.Set("gone", 1);
    preferences.Save();
    // Deleted after the last Save, so closing must write this too, or "gone" would be back at the
    // next start.
    preferences.Delete("gone");
  }
  Preferences preferences(file());
  EXPECT_EQ(preferences.GetText("text"), text);
  EXPECT_TRUE(preferences.Has("empty"));
  EXPECT_EQ(preferences.GetInt("coins"), -250);
  EXPECT_EQ(preferences.GetFloat("volume"), 0.1f);
  // The number is kept in its shortest form that reads back as the same float, "0.1" and not
  // 0.100000001.
  EXPECT_EQ(preferences.GetText("volume"), "0.1");
  EXPECT_FALSE(preferences.Has("gone"));
  // Text that is no number gives the caller's default.
  EXPECT_EQ(preferences.GetInt("text", 7), 7);
  preferences.DeleteAll();
  preferences.Set("new", 1);
  preferences.Save();
  EXPECT_FALSE(preferences.Has("coins"));
  EXPECT_THAT(log, ElementsAre());
}

// The player buys a gun in each frame, and the program is killed somewhere.
TEST_F(PreferencesTest, AKilledGameHasPaidForAllItOwns) {
  constexpr int kCoins = 1000000;
  const pid_t game = fork();
  if (game == 0) {
    World world(Services{.preferences = std::make_shared<Preferences>(file())});
    for (int bought = 1;; ++bought) {
      world.preferences.Set("coins", kCoins - bought);
      // The kill falls between the two Sets of frame 500. Coins are already 999500 in memory but
      // guns are still 499, so saving each Set by itself would lose the player a coin for no gun.
      // The last finished frame left guns 499 and coins 999501, and that pair must be found.
      if (bought == 500) raise(SIGKILL);
      world.preferences.Set("guns", bought);
      world.Frame();
    }
  }
  waitpid(game, nullptr, 0);
  Preferences preferences(file());
  EXPECT_EQ(preferences.GetInt("guns"), 499);
  EXPECT_EQ(preferences.GetInt("coins"), kCoins - 499);
  // Its journal is in the file now, which may be copied alone.
  fs::copy(file(), folder / "copy.db");
  EXPECT_EQ(Preferences(folder / "copy.db").GetInt("guns"), 499);
}

TEST_F(PreferencesTest, ACopyPutBackAfterAKillIsWhatWasCopied) {
  // The temporary closes at the end of this statement, so coins are in the file before it is
  // copied.
  Preferences(file()).Set("coins", 1);
  fs::copy(file(), folder / "copy.db");
  const pid_t game = fork();
  if (game == 0) {
    Preferences preferences(file());
    preferences.Set("coins", 2);
    preferences.Save();
    preferences.Set("guns", 1);
    preferences.Save();
    raise(SIGKILL);
  }
  waitpid(game, nullptr, 0);
  // This replaces progress.db alone. What the killed game left beside it stays, and must not be
  // applied to the older file, or coins would be 2 and guns would exist.
  fs::copy(folder / "copy.db", file(), fs::copy_options::overwrite_existing);
  const Preferences preferences(file());
  EXPECT_EQ(preferences.GetInt("coins"), 1);
  EXPECT_FALSE(preferences.Has("guns"));
  EXPECT_THAT(log, ElementsAre());
}

TEST_F(PreferencesTest, ACopyOfTheFolderFromBeforeTheFirstSaveOfAKilledGameIsWhatWasCopied) {
  Preferences(file()).Set("coins", 1);
  const pid_t game = fork();
  if (game == 0) {
    Preferences preferences(file());
    // Copied while the game has the file open but has saved nothing yet, so the copy holds
    // whatever files opening alone makes, and coins are still 1.
    fs::copy(file().parent_path(), folder / "copy");
    preferences.Set("coins", 2);
    preferences.Save();
    raise(SIGKILL);
  }
  waitpid(game, nullptr, 0);
  // Overwrites the files that the copy has and leaves those that are only in the killed game's
  // folder. Coins must be 1 even so.
  fs::copy(folder / "copy", file().parent_path(),
           fs::copy_options::recursive | fs::copy_options::overwrite_existing);
  EXPECT_EQ(Preferences(file()).GetInt("coins"), 1);
}

TEST_F(PreferencesTest, AnUnreadableFileIsSetAside) {
  fs::create_directories(file().parent_path());
  const std::string old(5000, '?');
  std::ofstream(file()) << old;
  {
    Preferences preferences(file());
    preferences.Set("coins", 1);
  }
  EXPECT_EQ(Preferences(file()).GetInt("coins"), 1);
  EXPECT_TRUE(Preferences(file()).Has("saves.set_aside"));
  // The file is opened three times, but just the first opening finds it damaged, so there is one
  // message.
  ASSERT_THAT(log, ElementsAre(HasSubstr("progress.db.unreadable-1")));
  std::ifstream aside(file().string() + ".unreadable-1");
  // The damaged file is renamed with its content whole, so that nothing of it is lost.
  EXPECT_EQ(std::string(std::istreambuf_iterator<char>(aside), {}), old);
}

TEST_F(PreferencesTest, ASecondGameDoesNotStartWithTheSavesOfTheFirst) {
  Preferences first(file());
  first.Set("coins", 500);
  first.Save();
  // The child leaves through _exit, so it neither destroys its copy of first nor runs the
  // remaining tests. Its status is 0 only if opening failed with the expected message.
  if (fork() == 0) {  // locks tell processes apart, not two openings in one
    try {
      Preferences second(file());
    } catch (const std::exception& failure) {
      _exit(std::string_view(failure.what()).ends_with("another game uses them") ? 0 : 1);
    }
    _exit(1);
  }
  int status = 0;
  wait(&status);
  EXPECT_EQ(status, 0);
  // The refused opening must not have disturbed the first game, which saves on without a message.
  first.Set("guns", 1);
  first.Save();
  EXPECT_THAT(log, ElementsAre());
}

TEST_F(PreferencesTest, SavingGoesOnAfterDamageToAnyNumberOfTheHeader) {
  for (const int place : {18, 47}) {  // versions of the file and of its tables
    Preferences(file()).Set("coins", 1);
    // Opening for both reading and writing keeps the other bytes; writing alone would empty the
    // file. The temporary stream closes here, so the byte is in place before the next opening.
    std::fstream(file(), std::ios::in | std::ios::out | std::ios::binary).seekp(place).put('\x7f');
    Preferences(file()).Set("coins", 2);
    EXPECT_EQ(Preferences(file()).GetInt("coins"), 2) << place;
    // The exchange empties the log, so each round counts its own single message.
    EXPECT_EQ(std::exchange(log, {}).size(), 1) << place;
  }
}

TEST_F(PreferencesTest, AFullDiskLosesNothing) {
  const std::string large(100000, 'x');
  rlimit usual;
  getrlimit(RLIMIT_FSIZE, &usual);
  // Writing beyond RLIMIT_FSIZE sends SIGXFSZ, which ends the process by default. Ignored, it lets
  // the write fail with an error, much as on a full disk.
  const auto usualHandler = signal(SIGXFSZ, SIG_IGN);
  const auto setFreeSpace = [&](rlim_t bytes) {
    // The hard limit stays as it was, since an ordinary process cannot raise it again.
    const rlimit limit{bytes, usual.rlim_max};
    setrlimit(RLIMIT_FSIZE, &limit);
  };
  setFreeSpace(0);
  {
    Preferences preferences(file());
    preferences.Set("coins", 5);
    preferences.Save();
    EXPECT_THAT(log, ElementsAre(HasSubstr("cannot save")));
    // There is room again before the closing brace, so closing can write the 5 that Save could
    // not.
    setFreeSpace(usual.rlim_cur);
  }
  {
    Preferences preferences(file());
    EXPECT_EQ(preferences.GetInt("coins"), 5);
    setFreeSpace(50000);
    log.clear();
    preferences.Set("coins", 6);
    preferences.Set("large", large);
    preferences.Save();
    // A second failure in a row adds no second message.
    preferences.Save();
    EXPECT_THAT(log, ElementsAre(HasSubstr("cannot save")));
    EXPECT_EQ(preferences.GetInt("coins"), 6);
    // Stands for a kill at this moment: neither the new coins nor part of the large text may be in
    // the copy, which still gives 5.
    fs::copy(file().parent_path(), folder / "killed");

    setFreeSpace(usual.rlim_cur);
    // Nothing is set anew, so one of these calls must try the failed changes again. The copy is
    // taken before closing, which proves that Save wrote them and not the destructor.
    for (int frame = 0; frame < 600; ++frame) preferences.Save();
    fs::copy(file().parent_path(), folder / "later");
  }
  signal(SIGXFSZ, usualHandler);
  EXPECT_EQ(Preferences(folder / "killed" / "progress.db").GetInt("coins"), 5);
  EXPECT_EQ(Preferences(folder / "later" / "progress.db").GetInt("coins"), 6);
  EXPECT_EQ(Preferences(folder / "later" / "progress.db").GetText("large"), large);
}

TEST_F(PreferencesTest, AFileThatReadsButCannotBeWrittenMakesWayForANewOne) {
  {
    Preferences preferences(file());
    for (int i = 0; i < 300; ++i) preferences.Set(Text("key", i), std::string(100, 'x'));
    preferences.Save();
    // Leaves key0 alone and turns the pages of the other 299 values into free ones.
    for (int i = 1; i < 300; ++i) preferences.Delete(Text("key", i));
  }
  {  // the list of free pages, which only writing needs, now points beyond the end
    std::fstream damaged(file(), std::ios::in | std::ios::out | std::ios::binary);
    // The length is given because the bytes begin with a zero, where a C string would end.
    damaged.seekp(32).write("\x00\x7f\x00\x00", 4);
  }
  {
    Preferences preferences(file());
    ASSERT_TRUE(preferences.Has("key0"));
    // Too large for the space at hand, so it needs the damaged list. The values that can still be
    // read, such as key0, must move to the new file together with this one.
    preferences.Set("won", std::string(20000, 'y'));
  }
  const Preferences preferences(file());
  EXPECT_TRUE(preferences.Has("key0"));
  EXPECT_TRUE(preferences.Has("won"));
  EXPECT_THAT(log, ElementsAre(HasSubstr("unreadable-1")));
}

}  // namespace
}  // namespace engine
