#pragma once

#include <boost/describe/class.hpp>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/data/SpriteWeapon.h"
#include "engine/Event.h"
#include "engine/World.h"
#include "progression/popups/EnterKey.h"
#include "progression/rewards/InforReward.h"
#include "rtl_text/Localization.h"

namespace game {

class CardBase;
class Dialog2;
class InappPopup;
class MiniLoading;
class PopupCongratulation;
class PopupGacha;
class PopupRate;
class PopupWarningUpdateGame;
class RankRewardPopup;
class ShopItem;
class VipPopup;
enum class INAPP_TYPE : int;
struct RankInfor;
namespace CustomControl {
class PopupCustomControl;
}

enum class ItemConvert { Character, GunMain, GunSpecial, Melee, Bomb, Gacha };

// Stays from the first scene on. It opens the popups that every scene shares, holds the pictures
// that cards are drawn with, and is the one door for all that the player gains and pays.
class PopupManager : public Component {
 public:
  using Closed = std::function<void()>;
  using Answer = std::function<void(bool)>;
  using Sprites = std::vector<Asset<Sprite>>;

  static constexpr std::string_view SaveLanguage = "language_default";
  static inline Language& language = Localization::language;
  static inline std::optional<Language>
      languageToChoose;                     // at the start, in place of the saved one
  static inline bool isblockInput = false;  // the back key is ignored

  // Made from the template "Popup/Services" where there is none yet.
  static const Ref<PopupManager>& Instance();
  static const Ref<PopupManager>& Existing() { return instance_; }

  static std::string GetText(Localization0 key, const std::vector<std::string>& nameSpec = {}) {
    return game::GetText(key, nameSpec);
  }
  static void Click();  // the sound of a button

  // The catalogue of rewards, in RewardCatalogue.cpp

  // Adds to what the player owns; a price is a negative amount. Whoever charges looks first
  // whether he has so much. `location` names the source for the reader. `callback` runs only for
  // experience that reaches a new rank, when its popup closes.
  static void SaveReward(Item item, int amount, std::string_view location = {},
                         Answer callback = {});
  static int Owned(Item item);  // gold, gems or fragments
  static Item ConvertToIndexItem(ItemConvert type, int index);
  static int GetAmountGemIsHad(ItemConvert type, int index);  // in place of a second one
  static bool CheckAmountItem(Item item);                     // counted, not owned once
  static int GetRankItem(Item item) { return LookOf(item).rarity; }
  static int GetRankItemStart(Item item);
  static std::string NameOfItem(Item item);  // in the language of the interface
  static inline Event<> moneyChanged;        // gold or gems

  // Pictures

  Sprites sprite_Item;        // by item, from Items.inc
  Sprites sprite_BGRankItem;  // by rarity
  Sprites spriteVip;          // by VIP level + 1
  Sprites sprite_RankAccount;
  std::vector<SpriteWeapon> sprite_GunMain, sprite_GunSpecial, sprite_Grenade;  // by rank-ups
  Sprites sprite_Melee;
  Asset<Sprite> sprite_Health;
  Sprites sprite_IconRankItem, sprite_IconRankItem_NoName, sprite_BGCardRank;  // by rank class
  std::vector<Color> color_Rank;
  Sprites spriteAvatarBoss;
  Sprites spriteIconProperty;  // damage, rate of fire, critical, ammunition, range, time, speed

  // Gives a card the picture, ground, border and amount of an item.
  void FillCard(CardBase& card, Item item, int amount) const;

  // Shared popups. Each is made when it is first asked for, and goes with its scene.

  Ref<SceneObject> mCanvas, formCanvas;
  Ref<MiniLoading> miniLoading;
  Ref<Dialog2> mDialog;
  Ref<InappPopup> mInappPopup;
  Ref<VipPopup> mVipPopup;
  Ref<PopupCongratulation> mpopupCongratulation;
  Ref<RankRewardPopup> mRankRewardPopup;
  Ref<PopupGacha> mPopupGacha;
  Ref<PopupRate> mPopupRate;
  Ref<PopupWarningUpdateGame> mPopupWarningUpdateGame;
  Ref<ShopItem> mPopupShopItem;
  Ref<CustomControl::PopupCustomControl> popupCustomControl;

  void SetCanvas(Ref<SceneObject> canvas) { mCanvas = std::move(canvas); }
  void SetFormCanvas(Ref<SceneObject> canvas) { formCanvas = std::move(canvas); }

  // Type 0 has one button, any other two.
  void ShowDialog(Answer isOK, int typeDialog, std::string content, std::string title);
  void ShowMiniLoading();
  void CloseMiniLoading();  // if it is hidden, as soon as it shows
  bool IsMiniLoading() const;
  // Shows what was granted before. Without a list the popup is only made.
  void ShowCongratulation(const std::optional<std::vector<InforReward>>& list = std::nullopt,
                          bool isDoubleReward = false, Closed actionClose = {});
  void ShowRankRewardPopup(const RankInfor& infor, Answer closed);
  void HoldRankRewards(bool areHeld);  // their popups wait, while something else is told
  void ShowRatePopup(Answer isOk);
  void ShowWarningUpdateGame();
  void ShowPopupCustomControl(int idControl, Closed callback);
  void ShowInapp(INAPP_TYPE type, Answer isClosed);
  void ShowGacha();
  void ShowShopItem(Closed hideCallback);
  void ShowVipPopup(Answer isClosed, bool isInapp);

  // For the back key: closes the topmost one. False if none was open.
  bool CloseAll();

  void AtCreation() override;
  void EachFrame() override { GoOnWithEnter(); }

  BOOST_DESCRIBE_CLASS(PopupManager, (),
                       (sprite_BGRankItem, spriteVip, sprite_RankAccount, sprite_GunMain,
                        sprite_GunSpecial, sprite_Grenade, sprite_Melee, sprite_Health,
                        sprite_IconRankItem, sprite_IconRankItem_NoName, sprite_BGCardRank,
                        color_Rank, spriteAvatarBoss, spriteIconProperty),
                       (), ())

 private:
  template <class Popup>
  Popup& InFront(Ref<Popup>& cached, std::string_view path);
  void ReadLanguage();
  bool IsRankBeforeReward() const;
  Routine CloseMiniLoadingOnceShown();

  static inline Ref<PopupManager> instance_;
  RoutineHandle closingMiniLoading_;
};

}  // namespace game
