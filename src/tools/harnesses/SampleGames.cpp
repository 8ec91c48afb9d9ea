/*
 * Fills the promotion with made-up games, so that it can be tried without a server. Promote gives
 * the manager a config and the pictures for it; PaintList sets the icons of rows that exist
 * already. Both take their pictures from CutOut, which copies a sprite's part of a larger page.
 */
#include "tools/harnesses/SampleGames.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/Painter.h"
#include "online/promotion/CrossAdsItem.h"
#include "online/promotion/CrossAdsManager.h"

namespace game {
namespace {

constexpr float kTurn = 3;  // s on the floating button

constexpr struct {
  const char *title, *description, *art;
} kGames[] = {
    {"Steel Giants", "Forty levels, twelve bosses and one button.", "Portraits/Ultron"},
    {"شکار دایناسور", "پیش از آن‌که او تو را پیدا کند، پیدایش کن.",
     "Portraits/T_REX"},
    {"Saucer Raid", "They came for the cows. Send them home.", "Portraits/U_F_O"},
    {"Mask of the Mountain", "A duel on every peak.", "Portraits/Tenguka"}};

// A texture of its own, as one from the web is.
Asset<Texture> CutOut(const char* art) {
  const Asset<Sprite> sprite = World::Current().resources.Load<Sprite>(art);
  const Picture page = sprite->texture->Read();
  // Rounded, because a product such as 255.99998 would lose a pixel if it were cut off. On a page
  // 1024 wide, u from 0.25 to 0.5 gives columns 256 to 511.
  const auto across = [&](float u) { return static_cast<int>(std::lround(u * page.width)); };
  const auto down = [&](float v) { return static_cast<int>(std::lround(v * page.height)); };
  const int left = across(sprite->uv.min.x), top = down(sprite->uv.min.y);
  Picture part(across(sprite->uv.max.x) - left, down(sprite->uv.max.y) - top);
  // Row by row, as a row of the page is longer than one of the part.
  for (int y = 0; y < part.height; ++y)
    std::copy_n(&page.pixels[(top + y) * page.width + left], part.width,
                &part.pixels[y * part.width]);
  return std::make_shared<const Texture>(std::move(part));
}

}  // namespace

void SampleGames::Promote() {
  CrossAdsConfig config{.changeAdsDuration = kTurn, .adsList = std::vector<AdsItem>()};
  for (const auto& game : kGames) config.adsList->push_back({1, game.title, game.description});
  CrossAdsManager& promotion = CrossAdsManager::Instance();
  promotion.Config = std::make_shared<const CrossAdsConfig>(config);
  promotion.PreloadConfigAndTexture("", {});
  // The index is the game's place in adsList, so both must keep the order of kGames.
  for (size_t i = 0; i < std::size(kGames); ++i) promotion.CachedTexture[i] = CutOut(kGames[i].art);
}

void SampleGames::PaintList() {
  size_t row = 0;
  // With more rows than games the pictures start over: the fifth row gets the first.
  for (const Ref<CrossAdsItem>& item : World::Current().FindAll<CrossAdsItem>())
    item->icon->texture = CutOut(kGames[row++ % std::size(kGames)].art);
}

}  // namespace game
