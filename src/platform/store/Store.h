#pragma once

#include <functional>
#include <memory>
#include <string_view>

namespace platform {

// Where a player obtains products. Price and payment are the store's own business.
class Store {
 public:
  using Answer = std::function<void(bool isObtained)>;

  static inline std::shared_ptr<Store> installed;  // none, unless a build brings one

  virtual ~Store() = default;
  virtual void Obtain(std::string_view product, Answer answer) = 0;
};

// For developers: it gives everything, at once and for nothing.
class StandInStore final : public Store {
 public:
  void Obtain(std::string_view, Answer answer) override { answer(true); }
};

}  // namespace platform
