/*
 * Runs a shop whose ten cards share one saved stock, reached through SlotOf. Show and EachFrame
 * ask whether the stock's time is up; if so, ResetItem draws a good and a price for each slot, and
 * ShowItems paints the cards from the result. A slot holds only an id, a price and a sold mark,
 * and the good itself is looked up by that id with GoodsFor. Show therefore checks the ids before
 * ShowItem uses them. OnBuy and WatchVideo both finish through MarkTaken, HandOver and ShowItem.
 */
#include "progression/shop/ShopItem.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "core/Calendar.h"
#include "core/data/GameConfig.h"
#include "core/persistence/ProfileManager.h"
#include "menus/shell/CardBase.h"
#include "menus/shell/MenuManager.h"
#include "online/adverts/AdiveryManager.h"
#include "progression/Prices.h"
#include "progression/daily/GiftProfile.h"
#include "progression/popups/PopupInformation.h"
#include "progression/popups/PopupManager.h"
#include "progression/popups/PopupParts.h"
#include "progression/shop/DataShopItem.h"
#include "progression/shop/InAppProfile.h"
#include "progression/shop/PackTile.h"

namespace game {
namespace {

using Good = DataShopItem::ShopItemInfo;

constexpr int kPriceStep = 5;

// By ETypeItem.
constexpr struct {
  std::string_view table;
  Item money;
} kShelves[] = {{"Shop/VideoAds", Item::None},
                {"Shop/Golds", Item::Gem},
                {"Shop/Boosters", Item::Gold},
                {"Shop/Grenades", Item::Gold},
                {"Shop/Fragments", Item::Gem}};

// By card.
constexpr struct Place {
  ShopItem::ETypeItem shelf;
  int index;
} kPlaces[] = {{ShopItem::Video_Ads, 0}, {ShopItem::Gold, 0},     {ShopItem::Gold, 1},
               {ShopItem::Booster, 0},   {ShopItem::Booster, 1},  {ShopItem::Grenade, 0},
               {ShopItem::Grenade, 1},   {ShopItem::Fragment, 0}, {ShopItem::Fragment, 1},
               {ShopItem::Fragment, 2}};
// Within a shelf the slots come in rising order. ResetItem bars their old goods in this order too,
// so the first slot's old good is the first to be let back in.
constexpr int kOrderOfDraws[] = {0, 7, 1, 3, 5, 8, 2, 4, 6, 9};

ShopItemProfile& Stock() { return ProfileManager::inAppProfile->shopItemProfile; }

ItemProfile& SlotOf(int card) {
  const auto [shelf, index] = kPlaces[card];
  switch (shelf) {
    case ShopItem::Gold:
      return Stock().itemGolds[index];
    case ShopItem::Booster:
      return Stock().itemBoosters[index];
    case ShopItem::Grenade:
      return Stock().itemGrenades[index];
    case ShopItem::Fragment:
      return Stock().itemFragments[index];
    default:
      return Stock().ItemVideoAds;
  }
}

// Returns a copy of the list, so a caller that indexes the result directly must copy the good as
// well; a reference into the temporary would dangle.
std::vector<Good> GoodsFor(int card) {
  return World::Current()
      .resources.Load<DataShopItem>(kShelves[kPlaces[card].shelf].table)
      ->shopItem;
}

std::int64_t SecondsNow() {
  return std::chrono::floor<std::chrono::seconds>(LocalNow() - GiftProfile::kNever).count();
}

// A clock that was ahead may have put it further away than it can be.
bool IsRestockingDue() {
  const std::int64_t left = Stock().TimeReset - SecondsNow();
  return left <= 0 || left > GameConfig::TIME_RESET_SHOPITEM;
}

// Where the goods are too few, those that were barred longest come again.
int DrawGood(int count, std::vector<int>& barred) {
  std::vector<int> free;
  while (true) {
    // With 4 goods and 0, 1, 2 barred, the first draw can only give 3. Now all four are barred, so
    // the next two draws drop 0 and then 1 from the front and give just those.
    for (int id = 0; id < count; ++id)
      if (!std::ranges::count(barred, id)) free.push_back(id);
    if (!free.empty() || barred.empty()) break;
    barred.erase(barred.begin());
  }
  return barred.emplace_back(free.at(RandomBelow(0, static_cast<int>(free.size()))));
}

// discountMax is the lower price and discountMin the upper one. With 50 and 62 the division gives
// a bound of 2, and two steps of 5 make 60.
int DrawPrice(const Good& good) {
  const int steps = RandomUpTo(0, (good.discountMin - good.discountMax) / kPriceStep);
  return std::min(good.discountMax + kPriceStep * steps, good.discountMin);
}

// A saved game may name goods that the tables have no more.
bool IsStockSound() {
  return std::ranges::all_of(kOrderOfDraws, [](int card) {
    const ItemInfo slot = SlotOf(card);
    return slot.id >= 0 && slot.id < std::ssize(GoodsFor(card));
  });
}

void MarkTaken(int card) {
  ItemInfo slot = SlotOf(card);
  slot.buy = true;
  SlotOf(card).setValue(slot);
}

void HandOver(const Good& good, std::string_view location, bool mayDouble) {
  PopupManager::SaveReward(good.item, good.quantity, location);
  PopupManager::Instance()->ShowCongratulation(std::vector{InforReward{good.item, good.quantity}},
                                               mayDouble, RefreshTopBar);
}

}  // namespace

void ShopItem::Show(std::function<void()> hideCallback) {
  Show();
  OnClosed = std::move(hideCallback);
  OnBtnClick(Items);
  if (IsRestockingDue() || !IsStockSound()) ResetItem();
  ShowItems();
  for (const Ref<PackTile>& pack : packSales) pack->Show();
}

void ShopItem::ResetItem() {
  Stock().TimeReset.setValue(SecondsNow() + GameConfig::TIME_RESET_SHOPITEM);
  std::array<std::vector<int>, std::size(kShelves)> barred;
  // The old goods of all slots are barred before the first draw, so a shelf with enough goods
  // shows none of them again.
  for (const int card : kOrderOfDraws)
    barred[kPlaces[card].shelf].push_back(ItemInfo(SlotOf(card)).id);
  for (const int card : kOrderOfDraws) {
    const std::vector<Good> goods = GoodsFor(card);
    const int id = DrawGood(static_cast<int>(goods.size()), barred[kPlaces[card].shelf]);
    SlotOf(card).setValue({id, DrawPrice(goods[id]), false});
  }
}

void ShopItem::ShowItems() {
  for (int card = 0; card < std::ssize(kPlaces); ++card) ShowItem(card);
}

void ShopItem::ShowItem(int index) {
  const PopupManager& popups = *PopupManager::Instance();
  const ItemInfo slot = SlotOf(index);
  const Good good = GoodsFor(index).at(slot.id);
  CardBase& card = *items.at(index);
  popups.FillCard(card, good.item, good.quantity);
  card.obj_Lock->Switch(slot.buy);
  card.txt_Lock->text = GetText(Localization0::Sold_Out);
  card.button->interactable = !slot.buy;

  const Item money = kShelves[kPlaces[index].shelf].money;
  const int saving = good.price - slot.price;
  card.obj_Note->Switch(money != Item::None && saving > 0 && !slot.buy);
  card.txt_Description->text =
      money == Item::None ? GetText(Localization0::Free) : Text(slot.price);
  // A free card must leave here, before Item::None would serve as an index for the currency
  // sprite.
  if (money == Item::None) return;
  card.img_Core->sprite = popups.sprite_Item[static_cast<size_t>(money)];
  // A good listed at 80 and sold for 60 saves 20, which shows as -25%.
  if (saving > 0) card.txt_Name->text = Text('-', std::lrint(100.0 * saving / good.price), '%');
}

void ShopItem::OnBtnClick(int tab) {
  typeShow = tab;
  ShowOnly(highLightBtns, tab);
  ShowOnly(objContents, tab);
}

void ShopItem::EachFrame() {
  // On the other tab neither the countdown nor the redraw runs; Show makes the same check when the
  // shop opens.
  if (typeShow != Items) return;
  if (IsRestockingDue()) {
    ResetItem();
    ShowItems();
  }
  const std::int64_t left = Stock().TimeReset - SecondsNow();
  // With 7385 seconds left the hours are 2, padded to 02, and the remaining 185 seconds go to
  // MinutesAndSeconds.
  txtCoolDownTime->text = Text(left < 10 * 3600 ? "0" : "", left / 3600, ':',
                               MinutesAndSeconds(static_cast<int>(left % 3600)));
}

void ShopItem::OnBuy(int card) {
  const ItemInfo slot = SlotOf(card);
  const ETypeItem shelf = kPlaces[card].shelf;
  if (slot.buy) return;
  // Comes before the money check because this shelf has no currency to compare.
  if (shelf == Video_Ads) return WatchVideo();
  const Item money = kShelves[shelf].money;
  if (PopupManager::Owned(money) < slot.price) return WarnOfLack(money, slot.price);

  const Good good = GoodsFor(card).at(slot.id);
  // Charge can still refuse, so the slot is marked and the good given only after it succeeds.
  if (!Charge({{money, slot.price}},
              Text("ShopItem_Buy", NameOf(good.item), "_Amount:", good.quantity)))
    return;
  MarkTaken(card);
  HandOver(good, "ShopItem_Buy", true);
  ShowItem(card);
}

// The shop may draw anew while the video runs.
void ShopItem::WatchVideo() {
  // Keeps the id from the start of the video. If good 2 was promised and a new draw puts 4 in the
  // slot, the player still gets 2, and 4 stays unsold. The popup may be gone by then, so only the
  // repaint depends on self.
  const auto watched = [self = Ref(*this), id = ItemInfo(SlotOf(0)).id](bool isWatched) {
    if (!isWatched) return;
    if (ItemInfo(SlotOf(0)).id == id) MarkTaken(0);
    HandOver(GoodsFor(0).at(id), "ShopItem_VideoAds", false);
    if (self) self->ShowItem(0);
  };
  AdiveryManager::ShowVideo(&AdiveryManager::ShowRewardedFreeShopItem, watched);
}

void ShopItem::WarnOfLack(Item money, int price) {
  PopupInformation& warning = *MenuManager::Instance()->popupInformation;
  warning.ShowWarning(
      money, price, Text(GetText(Localization0::Not_enough), ' ', PopupManager::NameOfItem(money)));
  // The shop shrinks to nothing behind the warning instead of closing, and grows back when the
  // warning closes.
  object().SetLocalScale({0, 0});
  warning.OnClosed = [this] { object().SetLocalScale({1, 1}); };
}

}  // namespace game
