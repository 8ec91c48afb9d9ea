#pragma once

#include "core/unused/ObjectPool.h"

namespace game {

// Empty lists that keep their memory.
template <class T>
class ListPool {
 public:
  using List = std::vector<T>;

  static std::unique_ptr<List> Get() { return pool_.Get(); }
  static void Release(std::unique_ptr<List> list) { pool_.Release(std::move(list)); }

 private:
  static inline ObjectPool<List> pool_{{}, [](List& list) { list.clear(); }};
};

}  // namespace game
