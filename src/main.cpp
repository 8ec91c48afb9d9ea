#include "AllComponents.h"
#include "core/CultureFix.h"
#include "core/Loading.h"
#include "engine/app/Program.h"
#include "gameplay/GameMode.h"
#include "platform/rooms/Rooms.h"
#include "progression/popups/PopupManager.h"
#include "rtl_text/UltimatePersianRTL.h"

int main(int argumentCount, char** arguments) {
  using namespace game;
  CultureFix::InitializeCulture();
  AddAllComponents();
  UltimatePersianRTL::Initialize();

  // Nobody in a match can wait for him, and he himself need not wait for its result or what loads.
  engine::goesOnUnfocused = [] {
    return platform::Rooms::Client().IsOn() || !GameMode::Instance().IsSingle() || Loading::IsOn();
  };

  const engine::Option options[] = {
      {"--language", "CODE", "en, es, fa, id, pt, ru, th or vi, as the settings would choose it",
       [](auto code) { PopupManager::languageToChoose = LanguageOfCode(code); }},
      {"--rooms", "HOST:PORT", "meets other players on that room server",
       [](auto address) { platform::Rooms::address = address; }},
  };
  return engine::RunProgram("Run and Gun", argumentCount, arguments, options);
}
