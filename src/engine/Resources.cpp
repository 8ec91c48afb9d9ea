/*
 * Loads content through a cache keyed by type and path. Failed loads stay in it too, so they are
 * not repeated until Tidy or Forget drops them.
 */
#include "engine/Resources.h"

#include "engine/data/NowRead.h"

namespace engine {

std::shared_ptr<const void> Resources::Load(const std::type_info& type, std::string_view path,
                                            Loader load) {
  if (path.empty()) return nullptr;  // a gap in a list
  const auto [place, isNew] = cache_.try_emplace({std::type_index(type), std::string(path)});
  Entry& entry = place->second;
  if (isNew) {
    ++loads_;
    const int flawsBefore = flawsMet_;
    if (!Guarded(path, [&] { entry.content = load(world_, std::string(path)); }))
      failures_.emplace_back(path);
    entry.isWhole = entry.content && flawsMet_ == flawsBefore;
    const std::string forWhom = NowRead::place.empty() ? "" : " for " + NowRead::place;
    if (!entry.content) Log::Error("there is no ", TypeName(type), " \"", path, '"', forWhom);
  }
  // Counted for cached entries too: a loader that asks for this one while it runs then ends above
  // its flawsBefore and is itself marked as not whole.
  if (!entry.isWhole) ++flawsMet_;
  return entry.content;
}

void Resources::Forget() {
  cache_.clear();
  failures_.clear();
}

void Resources::Tidy() {
  const auto isLeftOver = [](const auto& place) {
    // A count of one means that the cache alone holds it.
    return !place.second.isWhole || place.second.content.use_count() == 1;
  };
  while (std::erase_if(cache_, isLeftOver) >
         0) {  // a skeleton lets go of sprites, they of textures
  }
  failures_.clear();
}

}  // namespace engine
