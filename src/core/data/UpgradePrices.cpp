/*
 * Reads single parts out of comma-separated price texts, with a fallback when the level or the
 * part is absent.
 */
#include "core/data/UpgradePrices.h"

#include "core/ParseText.h"

namespace game {
namespace {

// Steps over as many commas as part says, then reads up to the next one: in "1,500" part 0 is 1
// and part 1 is 500.
std::optional<int> PartOf(const std::vector<std::string>& prices, int index, int part) {
  if (index < 0 || index >= static_cast<int>(prices.size())) return std::nullopt;
  std::string_view rest = prices[index];
  for (; part > 0; --part) {
    const size_t comma = rest.find(',');
    if (comma == rest.npos) return std::nullopt;
    rest.remove_prefix(comma + 1);
  }
  // Without a further comma find gives npos, and substr then takes the whole rest.
  return ParseNumber<std::int32_t>(rest.substr(0, rest.find(',')));
}

}  // namespace

Item UpgradePrices::GetItemID(int index) const {
  const std::optional<int> item = PartOf(PriceUpgrade, index, 0);
  return item ? static_cast<Item>(*item) : Item::Gold;
}
int UpgradePrices::ValueUpgrade(int index) const {
  return PartOf(PriceUpgrade, index, 1).value_or(0);
}

}  // namespace game
