#include <algorithm>
#include <string_view>
#include <vector>

#include "AllComponents.h"
#include "core/CultureFix.h"
#include "engine/app/Program.h"
#include "platform/rooms/Rooms.h"
#include "rtl_text/UltimatePersianRTL.h"

int main(int argumentCount, char** arguments) {
  game::CultureFix::InitializeCulture();
  game::AddAllComponents();
  game::UltimatePersianRTL::Initialize();

  std::vector<const char*> words(arguments, arguments + argumentCount);
  const auto rooms = std::find(words.begin(), words.end(), std::string_view("--rooms"));
  if (words.end() - rooms >= 2) {
    platform::Rooms::address = rooms[1];
    words.erase(rooms, rooms + 2);
  }
  return engine::RunProgram("Run and Gun", static_cast<int>(words.size()), words.data());
}
