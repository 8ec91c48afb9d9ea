/*
 * Parses command lines for the help switch and the run time, which must be a finite number, not
 * negative, with nothing after it.
 */
#include "engine/app/Options.h"

#include <gtest/gtest.h>

#include <stdexcept>
#include <vector>

namespace engine {
namespace {

Options Parse(std::vector<const char*> words) { return Options::Parse(words); }

TEST(OptionsTest, HelpIsKnownAndWhatIsNoTimeIsRefused) {
  EXPECT_TRUE(Parse({"--help"}).wantsHelp);
  EXPECT_EQ(Parse({"--headless", "--seconds", "1.5"}).seconds, 1.5f);
  for (const char* seconds : {"nan", "inf", "-1", "3s", ""})
    EXPECT_THROW(Parse({"--headless", "--seconds", seconds}), std::invalid_argument) << seconds;
}

}  // namespace
}  // namespace engine
