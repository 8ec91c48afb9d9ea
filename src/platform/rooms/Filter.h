#pragma once

#include "platform/rooms/Properties.h"

namespace platform {

// What a room must be like: "C0 == 2 AND C3 >= -5 AND C3 <= 125". The keys are C0 to C9, the
// numbers whole; an empty text lets every room pass.
class Filter {
 public:
  static std::optional<Filter> Parse(std::string_view text);
  bool Passes(const Properties& properties) const;

 private:
  struct Term {
    std::string key;
    std::int32_t least = INT32_MIN;
    std::int32_t most = INT32_MAX;
  };
  std::vector<Term> terms_;
};

}  // namespace platform
