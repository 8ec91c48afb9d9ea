#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// A set of layers, for queries.
struct LayerMask {
  std::uint32_t bits = 0;
  constexpr bool Has(int layer) const { return bits >> layer & 1; }
  static constexpr LayerMask All() { return {~0u}; }
  template <class... Layer>
  static constexpr LayerMask Of(Layer... layers) {
    return {((1u << static_cast<int>(layers)) | ... | 0u)};
  }
};

// The 32 layers of the scene: their names, and which of them touch each other.
class Layers {
 public:
  static constexpr int kCount = 32;

  // -1 for an unknown name.
  int Find(std::string_view name) const;
  const std::string& Name(int layer) const { return names_.at(layer); }
  void SetName(int layer, std::string name) { names_.at(layer) = std::move(name); }
  bool Touch(int a, int b) const { return touches_[a].Has(b); }
  void SetTouch(int a, int b, bool touch);
  LayerMask TouchedBy(int layer) const { return touches_[layer]; }

  // No query finds anything on a hidden layer, whatever its mask.
  void Hide(int layer) { hidden_.bits |= 1u << layer; }
  bool Sees(LayerMask mask, int layer) const { return mask.Has(layer) && !hidden_.Has(layer); }

 private:
  std::array<std::string, kCount> names_;
  LayerMask hidden_;
  std::array<LayerMask, kCount> touches_ = [] {
    std::array<LayerMask, kCount> all;
    all.fill(LayerMask::All());
    return all;
  }();
};

}  // namespace engine
