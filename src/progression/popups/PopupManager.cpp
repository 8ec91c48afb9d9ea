/*
 * Opens the shared popups, keeps a reference to each, and closes them for the back key. Except for
 * the gacha and the control editor, a request goes through InFront, which makes the popup if its
 * reference is empty, undoes a shrunken scale and puts it last among its siblings. The request
 * then fills it and shows it. InFront makes popups on mCanvas, so that must be set before the
 * first request. CloseAll reads the same references, and where popups may overlap it goes by their
 * sibling order.
 */
#include "progression/popups/PopupManager.h"

#include "engine/data/SceneFiles.h"
#include "fx/AudioClick.h"
#include "menus/shell/CardBase.h"
#include "online/adverts/AdiveryManager.h"
#include "player/controls/editor/PopupCustomControl.h"
#include "progression/daily/PopupGacha.h"
#include "progression/popups/Dialog2.h"
#include "progression/popups/MiniLoading.h"
#include "progression/popups/PopupCongratulation.h"
#include "progression/popups/PopupRate.h"
#include "progression/popups/PopupWarningUpdateGame.h"
#include "progression/rewards/RankRewardPopup.h"
#include "progression/rewards/VipPopup.h"
#include "progression/shop/InappPopup.h"
#include "progression/shop/ShopItem.h"

namespace game {
namespace {

constexpr std::string_view kRankReward = "Popup/RankRewardPopup";
constexpr std::string_view kInapp = "Popup/Inapp";
constexpr std::string_view kGacha = "Popup/Popup_Gacha";
constexpr std::string_view kShopItem = "Popup/ShopItem";
constexpr std::string_view kVip = "Popup/VipPopup";

// Some popups hide by shrinking to nothing.
bool IsOpen(const Ref<Component>& popup) {
  return popup && popup->object().isActive() && popup->object().localScale().x > 0;
}

// By a popup that it has led to, such as the one that sells crates.
bool IsCovered(const Component& popup, const SceneObject& canvas) {
  // Later siblings lie in front, so on the same canvas only those after the popup count: at index
  // 2 the search starts at 3. A popup with another parent has no place in this order, so any open
  // popup on the canvas covers it.
  const int first = popup.object().parent() == &canvas ? popup.object().siblingIndex() + 1 : 0;
  for (int i = first; i < canvas.childCount(); ++i)
    if (IsOpen(canvas.Child(i)->Find<PopupBase>())) return true;
  return false;
}

}  // namespace

const Ref<PopupManager>& PopupManager::Instance() {
  if (!instance_) instance_ = World::Current().FindFirst<PopupManager>();
  if (!instance_) instance_ = CreateFromTemplate("Popup/Services")->Find<PopupManager>();
  return instance_;
}

void PopupManager::Click() {
  if (AudioClick::Instance()) AudioClick::Instance()->OnClick();
}

void PopupManager::AtCreation() {
  // A second manager removes itself before it touches the shared state.
  if (instance_ && instance_ != this) return object().Destroy();
  instance_ = this;
  object().OutliveScenes();
  object().RunWhileHeld(true);
  isblockInput = false;
  ReadLanguage();
  // Indexed by the number of the item. One without a picture keeps an empty place, so that the
  // others do not shift.
  sprite_Item.resize(kItemCount);
  for (int i = 0; i < kItemCount; ++i)
    if (const std::string_view picture = LookOf(static_cast<Item>(i)).picture; !picture.empty())
      sprite_Item[i] = world().resources.Load<Sprite>(picture);
}

void PopupManager::ReadLanguage() {
  constexpr int kPersian = static_cast<int>(Language::Persian);
  // The exchange empties the choice, so it is written once and cannot replace a language that is
  // saved later.
  if (languageToChoose)
    world().preferences.Set(SaveLanguage, static_cast<int>(*std::exchange(languageToChoose, {})));
  const int saved = world().preferences.GetInt(SaveLanguage, -1);
  if (saved < 0) world().preferences.Set(SaveLanguage, kPersian);
  // A number from kLanguageCount upwards gives Persian for now but stays saved as it is; a
  // negative or missing one was replaced above.
  const bool isKnown = saved >= 0 && saved < kLanguageCount;
  language = static_cast<Language>(isKnown ? saved : kPersian);
}

void PopupManager::FillCard(CardBase& card, Item item, int amount) const {
  card.item = item;
  card.value = amount;
  card.img_BG->sprite = sprite_BGRankItem.at(GetRankItem(item));
  card.img_Main->sprite = sprite_Item.at(static_cast<size_t>(item));
  if (card.txt_Amount) card.txt_Amount->text = Text(amount);
  card.ShowBorderEffect();
}

template <class Popup>
Popup& PopupManager::InFront(Ref<Popup>& cached, std::string_view path) {
  if (!cached) cached = CreateFromTemplate(path, *mCanvas)->Find<Popup>();
  // A popup that hid by shrinking would otherwise open at scale 0, unseen, and IsOpen would take
  // it for closed.
  cached->object().SetLocalScale({1, 1});
  cached->object().PutLast();
  return *cached;
}

void PopupManager::ShowDialog(Answer isOK, int typeDialog, std::string content, std::string title) {
  Dialog2& dialog = InFront(mDialog, "Popup/Dialog");
  dialog.typeDialog = typeDialog;
  dialog.isOK = std::move(isOK);
  dialog.txtTitle->text = std::move(title);
  dialog.txtContent->text = std::move(content);
  dialog.Show();
}

void PopupManager::ShowMiniLoading() { InFront(miniLoading, "Popup/MiniLoading").Show(); }

bool PopupManager::IsMiniLoading() const { return IsOpen(miniLoading); }

void PopupManager::CloseMiniLoading() {
  // An earlier wait is dropped, so that two calls in a row do not leave two routines that both
  // close the popup.
  closingMiniLoading_.Stop();
  closingMiniLoading_ = StartRoutine(CloseMiniLoadingOnceShown());
}

// Also waits while no loading popup has been made: IsMiniLoading is false for an empty reference,
// so it is used only once there is one.
Routine PopupManager::CloseMiniLoadingOnceShown() {
  while (!IsMiniLoading()) co_await NextFrame();
  miniLoading->OnClose();
}

void PopupManager::ShowCongratulation(const std::optional<std::vector<InforReward>>& list,
                                      bool isDoubleReward, Closed actionClose) {
  InFront(mpopupCongratulation, "Popup/Popup_Congratulation")
      .ShowListReward(list, std::move(actionClose), isDoubleReward);
}

void PopupManager::ShowRankRewardPopup(const RankInfor& infor, Answer closed) {
  InFront(mRankRewardPopup, kRankReward).Tell(infor, std::move(closed));
}

void PopupManager::HoldRankRewards(bool areHeld) {
  InFront(mRankRewardPopup, kRankReward).SetHeld(areHeld);
}

void PopupManager::ShowRatePopup(Answer isOk) {
  InFront(mPopupRate, "Popup/Popup_RateUs").Show();
  mPopupRate->isOk = std::move(isOk);
}

void PopupManager::ShowWarningUpdateGame() {
  InFront(mPopupWarningUpdateGame, "Popup/Popup_Warning_UpdateGame").Show();
}

void PopupManager::ShowPopupCustomControl(int idControl, Closed callback) {
  // Made under the manager's own object, which outlives the scenes, and not on the canvas.
  // CloseAll therefore asks its isActive() and does not compare its place with the others.
  if (!popupCustomControl)
    popupCustomControl = CreateFromTemplate("Popup/CustomControl", object())
                             ->Find<CustomControl::PopupCustomControl>();
  popupCustomControl->Show(idControl, std::move(callback));
}

void PopupManager::ShowInapp(INAPP_TYPE type, Answer isClosed) {
  InFront(mInappPopup, kInapp).OnShow(type, std::move(isClosed));
}

void PopupManager::ShowGacha() {
  // This one may be on the form canvas and is not put last, so popups on mCanvas can lie over it.
  // That is why CloseAll asks IsCovered.
  if (!mPopupGacha)
    mPopupGacha = CreateFromTemplate(kGacha, formCanvas ? formCanvas : mCanvas)->Find<PopupGacha>();
  mPopupGacha->Show();
}

void PopupManager::ShowShopItem(Closed hideCallback) {
  InFront(mPopupShopItem, kShopItem).Show(std::move(hideCallback));
}

void PopupManager::ShowVipPopup(Answer isClosed, bool isInapp) {
  VipPopup& popup = InFront(mVipPopup, kVip);
  popup.isClosed = std::move(isClosed);
  popup.isInapp = isInapp;
  popup.Show();
}

// Either may have come last.
bool PopupManager::IsRankBeforeReward() const {
  // Both are made on mCanvas, so their indices can be compared: the higher one lies in front.
  // False if either is missing.
  return mRankRewardPopup && mpopupCongratulation &&
         mRankRewardPopup->object().siblingIndex() > mpopupCongratulation->object().siblingIndex();
}

bool PopupManager::CloseAll() {
  if (AdiveryManager::Instance() && AdiveryManager::Instance()->CloseAdvert()) return true;
  const Ref<PopupBase> newRank = mRankRewardPopup;
  const Ref<PopupBase> inFront = IsRankBeforeReward() ? newRank : nullptr;
  // The rank popup stands here twice: as `inFront` if it lies over the congratulation, and at the
  // end for when it does not. With the rank at index 5 and the congratulation at 3, the rank
  // closes first; the other way round, the congratulation does. An empty `inFront` is passed over
  // by IsOpen.
  const Ref<PopupBase> byPrecedence[] = {mPopupWarningUpdateGame,
                                         mDialog,
                                         inFront,
                                         mpopupCongratulation,
                                         mVipPopup,
                                         mInappPopup,
                                         mPopupRate,
                                         newRank};
  for (const Ref<PopupBase>& popup : byPrecedence) {
    if (!IsOpen(popup)) continue;
    popup->OnClose();
    return true;
  }
  // What lies over the gacha has to go first. Then its information box closes, and only the next
  // press closes the gacha itself.
  if (IsOpen(mPopupGacha) && !IsCovered(*mPopupGacha, *mCanvas)) {
    if (mPopupGacha->IsInforBoxShown()) {
      mPopupGacha->DisableInforBox();
    } else {
      mPopupGacha->OnClose();
    }
  } else if (popupCustomControl && popupCustomControl->isActive()) {
    popupCustomControl->Off();
  } else if (IsOpen(mPopupShopItem) && !IsCovered(*mPopupShopItem, *mCanvas)) {
    mPopupShopItem->Close();
  } else {
    return false;
  }
  return true;
}

}  // namespace game
