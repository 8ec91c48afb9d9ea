/*
 * Puts its own xdg-open first on the PATH and reads back what OpenLinkOutside hands it.
 */
#include "engine/app/LinkOpener.h"

#include <gtest/gtest.h>
#include <sys/wait.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iterator>

namespace engine {
namespace {

namespace fs = std::filesystem;

// A desktop whose opener notes what it is given.
class LinkOpenerTest : public testing::Test {
 protected:
  void SetUp() override {
    std::string name = fs::temp_directory_path() / "links-XXXXXX";
    folder_ = mkdtemp(name.data());
    // Writes a '|' after each argument, so a split address or an extra word would show.
    std::ofstream(folder_ / "xdg-open")
        << "#!/bin/sh\nprintf '%s|' \"$@\" >" << (folder_ / "given");
    fs::permissions(folder_ / "xdg-open", fs::perms::owner_all);
    setenv("PATH", (folder_.string() + ":" + path_).c_str(), 1);
  }
  void TearDown() override {
    setenv("PATH", path_.c_str(), 1);
    fs::remove_all(folder_);
  }
  std::string Open(const std::string& address) {
    // Without this, a refused address would seem to have passed on the text of the one before.
    fs::remove(folder_ / "given");
    // Waits for the opener to end, so that its file is complete before it is read. A refused
    // address starts none and leaves no file, which reads as empty.
    if (OpenLinkOutside(address)) wait(nullptr);
    std::ifstream given(folder_ / "given");
    return {std::istreambuf_iterator<char>(given), {}};
  }

 private:
  // Read before SetUp changes the variable, for TearDown to restore.
  const std::string path_ = getenv("PATH");
  fs::path folder_;
};

TEST_F(LinkOpenerTest, OnlyAddressesLeaveTheGameAndNoShellReadsThem) {
  const std::string odd = "https://example.org/?a=$(touch /tmp/x)&b='; ls";
  EXPECT_EQ(Open(odd), odd + "|");
  EXPECT_EQ(Open("mailto:help@example.org?subject=FEEDBACK"),
            "mailto:help@example.org?subject=FEEDBACK|");
  for (const char* refused : {"file:///etc/passwd", "/bin/sh", "--help", "", "javascript:1"})
    EXPECT_EQ(Open(refused), "") << refused;
}

}  // namespace
}  // namespace engine
