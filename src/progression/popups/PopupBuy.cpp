/*
 * Sells a chosen amount of one item for gold or gems. `Show` fixes the item, the price and the
 * limit; after that the buttons and the typed field change the amount through `CheckValueBuy`,
 * which clamps it and redraws the cost. `BuyItem` charges, grants, tells the opener and closes,
 * while a running tutorial takes the place of the payment.
 */
#include "progression/popups/PopupBuy.h"

#include <charconv>

#include "core/SaturatedSum.h"
#include "menus/shell/MenuManager.h"
#include "menus/tutorial/TutorialUIManager.h"
#include "progression/Prices.h"
#include "progression/popups/PopupInformation.h"
#include "progression/popups/PopupManager.h"

namespace game {
namespace {

constexpr int kMostAtOnce = 999;
constexpr Color kAffordable{0, 1, 0, 1};
constexpr auto kTutorial = TutorialUIManager::Tut_FormLoadout_1;

// The tutorial's cards that stand on this popup, and the one after them.
enum TutorialCard { kRaiseAmount = 2, kBuy, kBought };

void AdvanceTutorial(TutorialCard card) {
  MenuManager::Instance()->tutorial->Advance(kTutorial, card);
}

// The tutorial pays for one purchase, and adds a gift.
bool TakeTutorialGift() {
  // Marking the tutorial done makes this succeed once; later purchases fail the check and go on to
  // `Pay`.
  TutorialUIManager& tutorial = *MenuManager::Instance()->tutorial;
  if (!tutorial.IsRunning(kTutorial) || tutorial.IsDone(kTutorial)) return false;
  AdvanceTutorial(kBought);
  tutorial.MarkDone(kTutorial);
  PopupManager::SaveReward(Item::Booster_Speed, 1, "TutorialLoadout");
  return true;
}

}  // namespace

void PopupBuy::Show(ItemType type, int index, Item itemMain, const std::string& title,
                    Asset<Sprite> imageItem, int pricePerOne, int quantityCurrent, int quantityMax,
                    bool isDiamond, std::function<void()> OnEventBuy) {
  Show();
  object().PutLast();
  itemType_ = type;
  // Only bombs are looked up by `index`; the other types sell `itemMain` as it was passed.
  item_ = type == ItemType::Bomb ? PopupManager::ConvertToIndexItem(ItemConvert::Bomb, index)
                                 : itemMain;
  money_ = isDiamond ? Item::Gem : Item::Gold;
  costPerOne_ = pricePerOne;
  // The room left under the maximum, never negative: 7 owned of 10 leaves 3, and 12 of 10 leaves
  // 0.
  limit_ = quantityMax > 0 ? std::max(quantityMax - quantityCurrent, 0) : kMostAtOnce;
  OnBuy_ = std::move(OnEventBuy);

  txt_Title->text = title;
  // The distance from the first crate serves as the index into `aniGacha`. Any other item falls
  // outside that range, so no crate is switched on and the plain picture shows instead.
  const int crate = static_cast<int>(itemMain) - static_cast<int>(Item::Common_Crate);
  for (int i = 0; i < std::ssize(aniGacha); ++i) aniGacha[i]->Switch(i == crate);
  img_Item->object().Switch(crate < 0 || crate >= std::ssize(aniGacha));
  img_Item->sprite = std::move(imageItem);
  img_Money->sprite = PopupManager::Instance()->sprite_Item.at(static_cast<size_t>(money_));
  obj_Bullet->Switch(type == ItemType::Bullet);
  txt_AmountCurrent->text = Text('x', quantityCurrent, type == ItemType::Bullet ? "  " : "");

  // The check on the price also keeps a price of 0 from being divided by.
  const int affordable = pricePerOne > 0 ? PopupManager::Owned(money_) / pricePerOne : 0;
  // With a maximum, the popup opens at the most that fits both room and purse: room for 5 and 250
  // gold at 100 each gives 2.
  amountBuy = quantityMax > 0 ? std::min(limit_, affordable) : 1;
  ShowAmount();
  AdvanceTutorial(kRaiseAmount);
}

// Multiplied in 64 bits and then saturated, so a huge total cannot wrap round to a small or
// negative cost.
int PopupBuy::Cost() const { return Saturated(std::int64_t{amountBuy} * costPerOne_); }

void PopupBuy::ShowAmount() {
  input_AmountBuy->text = Text(amountBuy);
  txt_Cost->text = Text(Cost());
  txt_Cost->color = PopupManager::Owned(money_) >= Cost() ? kAffordable : kTooDear;
}

void PopupBuy::CheckValueBuy(int amountNew) {
  // The limit is applied last and so wins over the minimum of 1. With a limit of 3, 0 becomes 1
  // and 8 becomes 3; with a limit of 0, everything becomes 0.
  amountBuy = std::min(std::max(amountNew, 1), limit_);
  ShowAmount();
}

void PopupBuy::IncreaseAmount() {
  CheckValueBuy(amountBuy + 1);
  AdvanceTutorial(kBuy);
}

void PopupBuy::ChangeValue() {
  const std::string& typed = input_AmountBuy->text;
  int amount = 0;
  const auto read = std::from_chars(typed.data(), typed.data() + typed.size(), amount);
  // A number too large for an int leaves `amount` at 0, so it is told apart by the error and
  // becomes the limit. Text without a leading number also leaves 0, which is raised to 1.
  CheckValueBuy(read.ec == std::errc::result_out_of_range ? limit_ : amount);
  // Blank while he types, or a 1 would appear as soon as he deletes the last digit; `amountBuy` is
  // already clamped.
  if (input_AmountBuy->isTyping() && amount == 0) input_AmountBuy->text.clear();
}

bool PopupBuy::Pay() {
  if (PopupManager::Owned(money_) >= Cost())
    return Charge({{money_, Cost()}}, Text(object().name, "_Title:", txt_Title->text));
  OnClose();
  const std::string note =
      Text(GetText(Localization0::Not_enough), ' ', PopupManager::NameOfItem(money_));
  MenuManager::Instance()->popupInformation->ShowWarning(money_, Cost(), note);
  return false;
}

void PopupBuy::BuyItem() {
  // The tutorial is asked first, and `Pay` is not called when it covers the purchase.
  if (!TakeTutorialGift() && !Pay()) return;
  // Bullets are not granted here; for them `OnBuy_` is the only call between payment and closing.
  if (itemType_ != ItemType::Bullet) PopupManager::SaveReward(item_, amountBuy, object().name);
  if (OnBuy_) OnBuy_();
  OnClose();
}

}  // namespace game
