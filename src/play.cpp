// The trials that "./test NAME" runs: the game without a window, in the hands of a script.
#include <cstdio>
#include <stdexcept>
#include <string_view>

#include "AllComponents.h"
#include "engine/LoggedErrors.h"
#include "rtl_text/UltimatePersianRTL.h"
#include "tools/pictures/Pictures.h"
#include "tools/trials/Arguments.h"
#include "tools/trials/CheckLevels.h"
#include "tools/trials/FightBoss.h"
#include "tools/trials/FumbleLevels.h"
#include "tools/trials/LetMonkeyPlay.h"
#include "tools/trials/ListenToLevels.h"
#include "tools/trials/PlayCareer.h"
#include "tools/trials/PlayLevel.h"
#include "tools/trials/PlayMatch.h"
#include "tools/trials/RunRaces.h"
#include "tools/trials/WalkByItself.h"

namespace game {
namespace {

// Run finds a trial by its name, calls its function and takes true as success; the usage text
// serves only for printing.
struct Trial {
  const char* name;
  bool (*run)(Arguments&);
  // PrintUsage puts "./test" and the name before the first line only, so a further line must bring
  // its own, as that of "boss" does.
  const char* usage;
};

// A row here makes a trial known to both the lookup and the printed help, which keeps this order.
// Names must differ, since the first match wins.
constexpr Trial kTrials[] = {
    {"boss", FightBoss,
     "NAME [--mode normal|hard|super] [--seed N] [--still]"
     " [--shots DIR [--every FRAMES] [--from S] [--to S]]\n"
     "./test boss NAME|LEVEL|FIRST-LAST --posts | --seeds N [--as beginner|average|good]"
     " [--mode normal|hard|super] [--seed N]"},
    {"monkey", LetMonkeyPlay, "[--seed FIRST] [--seeds N] [--minutes N]"},
    {"career", PlayCareer,
     "[--as beginner|average|good] [--mode normal|hard|super] [--seed FIRST] [--seeds N]"
     " [--levels N] [--spends best|first|guns|marks|evenly|nothing] [--medkits] [--videos]"},
    {"contestant", PlayContestant, "pvp|coop [--rooms HOST:PORT] [--seed N] [--shots DIR]"},
    {"match", PlayMatch, "pvp|coop [--seed N] [--loss PERCENT] [--delay MS] [--shots DIR]"},
    {"check", CheckLevels, "[LEVEL|FIRST-LAST]"},
    {"fumble", FumbleLevels,
     "[LEVEL|FIRST-LAST] [--mode normal|hard|super] [--seed FIRST] [--seeds N] [--after S]"
     " [--unhurt] [--deaths] [--gun NAME] [--screen wide|narrow] [--shots DIR]"},
    {"listen", ListenToLevels,
     "[LEVEL|FIRST-LAST|BOSS] [--mode normal|hard|super] [--seed N] [--deaths] [--gun NAME]"
     " [--screen wide|narrow] [--wav FILE]"},
    {"autocheck", WalkByItself, "Pause|Win|Lost"},
    {"pictures", TakePictures, "DIR [bosses|enemies|forms|guns|levels|widgets] [--only WORD]"},
    {"race", RunRaces,
     "[--as beginner|average|good] [--level N] [--seed FIRST] [--seeds N] [--unhurt]"
     " [--screen wide|narrow] [--shots DIR [--every FRAMES] [--from S] [--to S]]"},
    {"play", PlayLevel,
     "[LEVEL|FIRST-LAST] [--mode normal|hard|super] [--seed FIRST] [--seeds N]"
     " [--as beginner|average|good [--stars]|--still] [--ahead LEVELS]"
     " [--thumbs [--controls A|B|C]] [--deaths] [--gun NAME] [--screen wide|narrow]"
     " [--shots DIR [--every FRAMES] [--from S] [--to S]]"},
};

// The caller picks the stream: stdout for help that was asked for, stderr after a mistake.
void PrintUsage(std::FILE* to) {
  for (const Trial& trial : kTrials) std::fprintf(to, "./test %s %s\n", trial.name, trial.usage);
}

bool Run(Arguments arguments) {
  const std::string name = arguments.Word();
  // Answered before the table is searched, so a trial of this name could never run. The comma
  // makes the result true, and the program exits with 0.
  if (name == "help") return PrintUsage(stdout), true;
  // A trial that reports success still counts as failed if an error was logged.
  for (const Trial& trial : kTrials)
    if (trial.name == name) return trial.run(arguments) && loggedErrors == 0;
  throw std::invalid_argument(Text("unknown: ", name));
}

}  // namespace
}  // namespace game

// Exits with 0 if the trial succeeded, 1 if it failed or threw, and 2 if the words were wrong, so
// that a script can tell a bad call from a bad result.
int main(int count, char** words) {
  using namespace game;
  AddAllComponents();
  UltimatePersianRTL::Initialize();
  try {
    return Run(Arguments({words + 1, words + count})) ? 0 : 1;
  } catch (const std::invalid_argument& mistake) {
    // This handler must stand before the broader one, since invalid_argument is a std::exception
    // too. One that leaves a trial also ends here, with the usage.
    std::fprintf(stderr, "%s\n", mistake.what());
    PrintUsage(stderr);
    return 2;
  } catch (const std::exception& failure) {
    std::fprintf(stderr, "%s\n", failure.what());
    return 1;
  }
}
