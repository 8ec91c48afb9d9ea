#include "engine/Ref.h"

#include <span>

#include "engine/Text.h"

namespace engine {

// Spent marks are kept for the next target, so that play creates references without allocating.
Life* Life::free_ = nullptr;

Life* Life::Begin() {
  constexpr int kAtOnce = 1024;
  if (!free_)
    for (Life& fresh : std::span(new Life[kAtOnce], kAtOnce)) fresh.Release();
  Life* life = free_;
  free_ = life->nextFree_;
  *life = Life{};
  return life;
}

void Life::Release() {
  if (--holders_ > 0) return;
  nextFree_ = free_;
  free_ = this;
}

AbsentReference::AbsentReference(const std::type_info& type)
    : std::runtime_error(Text("absent ", TypeName(type))) {}

}  // namespace engine
