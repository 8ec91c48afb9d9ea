#include "core/AllComponents.h"
#include "engine/app/Program.h"

int main(int argumentCount, char** arguments) {
  game::AddAllComponents();
  return engine::RunProgram("Run and Gun", argumentCount, arguments);
}
