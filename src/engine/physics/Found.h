#pragma once

#include <cstddef>
#include <utility>
#include <vector>

namespace engine {

// What a query found. The list is lent: its memory serves the next query, so that play does not
// allocate.
template <class T>
class Found {
 public:
  Found() {
    if (spare_.empty()) return;
    items_ = std::move(spare_.back());
    spare_.pop_back();
  }
  Found(Found&& other) noexcept : items_(std::move(other.items_)) {}
  Found& operator=(Found&& other) noexcept {
    std::swap(items_, other.items_);
    return *this;
  }
  ~Found() {
    items_.clear();
    if (items_.capacity() > 0) spare_.push_back(std::move(items_));
  }

  void Add(T item) { items_.push_back(std::move(item)); }
  bool empty() const { return items_.empty(); }
  size_t size() const { return items_.size(); }
  const T& operator[](size_t index) const { return items_.at(index); }
  auto begin() { return items_.begin(); }
  auto end() { return items_.end(); }
  auto begin() const { return items_.begin(); }
  auto end() const { return items_.end(); }

 private:
  std::vector<T> items_;
  inline static std::vector<std::vector<T>> spare_;
};

}  // namespace engine
