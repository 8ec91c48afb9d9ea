#include "AllComponents.h"
#include "engine/app/Program.h"
#include "rtl_text/UltimatePersianRTL.h"

int main(int argumentCount, char** arguments) {
  game::AddAllComponents();
  game::UltimatePersianRTL::Initialize();
  return engine::RunProgram("Run and Gun", argumentCount, arguments);
}
