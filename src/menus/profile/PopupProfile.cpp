/*
 * Fills a player's card from a leaderboard row, which may be the player's own or another's. OnShow
 * first drops what the last card left running, then sets name, avatar, rank, VIP, soldiers, guns
 * and stars in turn. Entries that are absent or too high are brought into the range of the sprite
 * tables before they are used as an index. Sharing waits in a routine until isReadyShare is set,
 * by OnShare itself or by WaitForPlayFabLogin.
 */
#include "menus/profile/PopupProfile.h"

#include <algorithm>

#include "core/data/DataLoader.h"
#include "core/persistence/ProfileManager.h"
#include "menus/cards/CardChar.h"
#include "menus/profile/AchievementProfile.h"
#include "menus/profile/ChildProfileGun.h"
#include "menus/shell/MenuManager.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "online/OnlineServices.h"
#include "online/backend/FBAndPlayfabMgr.h"
#include "online/backend/FirebaseDatabaseManager.h"
#include "online/backup/DialogWarningOldData.h"
#include "online/device/Share.h"
#include "online/leaderboard/UserLB.h"
#include "progression/popups/PopupManager.h"
#include "progression/rewards/RankManager.h"
#include "progression/rewards/VipManager.h"

namespace game {
namespace {

using EKey = UserLB::EKey;
using Fragments = std::array<Item, 6>;

// The place in the array is the gun's id, and also its cell and its sprite column, so the three
// orders must change together.
constexpr Fragments kMainGuns{Item::M4A1_Fragment,    Item::Machine_Gun_Fragment,
                              Item::Ice_Gun_Fragment, Item::Spread_Gun_Fragment,
                              Item::MGL_140_Fragment, Item::Ct9_Gun_Fragment};
constexpr Fragments kSpecialGuns{Item::Flame_Gun_Fragment, Item::Sniper_Fragment,
                                 Item::Laser_Gun_Fragment, Item::Fc10_Gun_Fragment,
                                 Item::Rocket_Fragment,    Item::Thunder_Shot_Fragment};
// Ranks run from 0 to 2 and rank classes from 0 to 4.
constexpr int kTopRank = 2;
constexpr int kTopClass = 4;

// An id outside the table gets the first gun's fragment.
Item FragmentOf(const Fragments& guns, int id) {
  return guns[id >= 0 && id < std::ssize(guns) ? id : 0];
}

// Negative: he does not own it. Rows of older versions hold the level in place of the rank.
int RankAt(const UserLB::List& ranks, size_t index) {
  const int value = index < ranks.size() ? UserLB::Number(ranks[index], -1) : -1;
  // A value above 2 can only be a level. If a rank took 10 levels, level 15 would give rank 1, and
  // level 45 would give 4, cut to 2.
  return value <= kTopRank ? value : std::min(value / GameConfig::WEAPON_LEVEL_RANKUP, kTopRank);
}

void ShowGuns(const PopupProfile::Guns& cells, const UserLB::List& ranks,
              const Fragments& fragments, const std::vector<SpriteWeapon>& sprites) {
  for (size_t i = 0; i < cells.size(); ++i) {
    // Rows from before the sixth gun show it at its best.
    const bool isUntold = i + 1 == cells.size() && !ranks.empty() && ranks.size() < cells.size();
    const int rank = isUntold ? kTopRank : RankAt(ranks, i);
    // A locked gun has rank -1; it is drawn as rank 0, so that the index into sprites stays valid.
    const int gained = std::max(rank, 0);
    // A gun that starts at class 3 and has gained 2 ranks would reach 5, and is held at 4.
    const int rankClass =
        std::min(PopupManager::GetRankItemStart(fragments[i]) + gained, kTopClass);
    cells[i]->OnShow(PopupManager::Instance()->sprite_IconRankItem_NoName.at(rankClass),
                     sprites.at(gained).Sprites.at(i), rankClass, rank < 0);
  }
}

}  // namespace

Item PopupProfile::ConvertIDToItemWeapon1(int id) { return FragmentOf(kMainGuns, id); }

Item PopupProfile::ConvertIDToItemWeapon2(int id) { return FragmentOf(kSpecialGuns, id); }

void PopupProfile::OnShow(const UserLB* user, std::function<void()> onHide) {
  // Without a row nothing changes, and a card that is already open stays as it is.
  if (!user) return;
  OnHide = std::move(onHide);
  // This ends the picture load of the card before, which could otherwise put its avatar on this
  // one.
  StopRoutines();
  isReadyShare = false;
  Show();
  // Markup is taken out so that a player's name can't change how the label is drawn.
  txtName->text = WithoutMarkup(user->UserName());
  LoadAvatar(*user);
  txtPower->text = Text(UserLB::Number(user->GetValue(EKey::Power), 0));
  txtTotalStar->text = Text(user->TotalStar());
  ShowRanks(*user);
  // It leads to the quests, whose buttons need the main menu.
  achievements->object().Switch(user->isPlayer && MenuManager::Instance()->formMainMenu);
  ShowAchievements();
  ShowSoldiers(user->GetCharacters());
  const PopupManager& tables = *PopupManager::Instance();
  ShowGuns(childProfileGun1, user->GetWeapon1(), kMainGuns, tables.sprite_GunMain);
  ShowGuns(childProfileGun2, user->GetWeapon2(), kSpecialGuns, tables.sprite_GunSpecial);
  const UserLB::List stars = user->GetWorldMap();
  for (size_t map = 0; map < txtStarCampaign.size(); ++map)
    txtStarCampaign[map]->text = Text(map < stars.size() ? UserLB::Number(stars[map], 0) : 0);
}

void PopupProfile::LoadAvatar(const UserLB& user) {
  // Used at once for the picture at hand, and again when a loaded one arrives. With no picture it
  // shows the default and hides the frame.
  const auto show = [this](const Asset<Sprite>& own) {
    imgAvatar->sprite = own ? own : imgAvatarDefault;
    imgAvatar->object().Child(0)->Switch(static_cast<bool>(own));
  };
  show(user.spriteAvatar);
  // Only the player's own picture is fetched, and only if the row has none yet.
  if (user.spriteAvatar || !user.isPlayer) return;
  const std::string address = ProfileManager::pvpProfile->AvatarUrl.Data().value_or("");
  StartRoutine(QOX::FBAndPlayfabMgr::GetProfilePic(address, show));
}

// A picture that stays on the device needs no account.
void PopupProfile::OnShare() {
  // The flag is only ever added to here, so a login that has already finished still counts.
  isReadyShare |= FirebaseDatabaseManager::Instance().isLoginFB ||
                  !OnlineServices::Instance().shareSheet->IsAvailable();
  StartRoutine(ShareWhenReady());
}

Routine PopupProfile::ShareWhenReady() {
  while (!isReadyShare) co_await NextFrame();
  Share::Instance().ShareScreenshotWithText("Profile");
}

Routine PopupProfile::WaitForPlayFabLogin() {
  PopupManager::Instance()->ShowMiniLoading();
  while (!PlayfabManager::Instance()->isLoggedIn) co_await NextFrame();
  PopupManager::Instance()->CloseMiniLoading();
  isReadyShare = true;
  DialogWarningOldData::OpenIfServerHasNewer();
}

void PopupProfile::ShowRanks(const UserLB& user) {
  const PopupManager& tables = *PopupManager::Instance();
  const int last = std::ssize(DataLoader::rankInfor) - 1;
  // A missing level counts as 0 and one past the table as the last row: with 50 rows, level 60
  // becomes 49.
  const int level = std::clamp(UserLB::Number(user.GetValue(EKey::LevelRank), 0), 0, last);
  const RankInfor& rank = RankManager::GetRankInfoByLevel(level);
  const RankInfor& next = RankManager::GetRankInfoByLevel(level + 1);
  const int exp = std::max(user.TotalExpRank(), 0);
  imgRank->sprite = tables.sprite_RankAccount.at(level);
  txtNameRank->text = GetText(rank.IdName);
  imgProgressRank->fillAmount = RankManager::ExpCurrent01(exp, rank, next);
  txtProgressRank->text = RankManager::ExpCurrent(exp, rank, next);

  const int points = UserLB::Number(user.GetValue(EKey::Vip), 0);
  // The card shows the level after the one reached; the sprite and both progress figures must use
  // this same number.
  const int shown = VipManager::LevelCurrent(points) + 1;
  imgVip->sprite = tables.spriteVip.at(shown);
  imgProgressVip->fillAmount = VipManager::ExpCurrent01(points, shown);
  txtProgressVip->text = VipManager::ExpCurrent(points, shown);
}

void PopupProfile::ShowAchievements() {
  // The panel fills itself again when its popup calls back, so a change made there shows at once.
  achievements->Show(object(), [this](bool) { ShowAchievements(); });
}

void PopupProfile::ShowSoldiers(const std::vector<std::string>& ranks) {
  const PopupManager& tables = *PopupManager::Instance();
  for (int i = 0; i < std::ssize(charCards); ++i) {
    const int rank = RankAt(ranks, i);
    // Soldier i starts at class i, so the third one at rank 2 gets 2 + 2 = 4, the top class. Three
    // cards therefore need no cap, but a fourth would.
    const int rankClass = i + std::max(rank, 0);
    charCards[i]->obj_Lock->Switch(rank < 0);
    charCards[i]->img_Boder->color = tables.color_Rank.at(rankClass);
    charCards[i]->img_IconRank->sprite = tables.sprite_IconRankItem_NoName.at(rankClass);
  }
}

void PopupProfile::ShowVip() { PopupManager::Instance()->ShowVipPopup(nullptr, false); }

void PopupProfile::WhenSwitchedOff() {
  // OnHide is not called while the world closes, as what it reaches may already be going. It isn't
  // cleared either; the next OnShow replaces it.
  if (OnHide && !world().isClosing()) OnHide();
}

}  // namespace game
