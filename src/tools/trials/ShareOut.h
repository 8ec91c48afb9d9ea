#pragma once

#include <functional>
#include <new>
#include <type_traits>

#include "core/Game.h"

namespace game {

void ShareOut(int jobs, size_t size, const std::function<void(int job, void* result)>& work,
              const std::function<void(int job, const void* result)>& take);

// Does jobs in a few processes at once, since the game's managers are one of a kind, and takes
// their results in order, each as soon as it can. Of the log only errors are seen.
template <class Result>
requires std::is_trivially_copyable_v<Result>
void ShareOut(int jobs, const std::function<Result(int job)>& work,
              const std::function<void(int job, const Result&)>& take) {
  ShareOut(
      jobs, sizeof(Result), [&](int job, void* result) { new (result) Result(work(job)); },
      [&](int job, const void* result) { take(job, *static_cast<const Result*>(result)); });
}

}  // namespace game
