/*
 * Closes a match: counts it, stops the scene, settles the rewards and then plays the result step
 * by step. OnShow does the bookkeeping at once and starts IEShow, which lets the part for the mode
 * (campaign, boss mode, or race and co-op) reveal its rewards, and hands over to IEShowEnd for
 * merged cards, rank, advert and buttons. Those parts call back into Grant, which gives, and
 * Reveal, which only shows. `state` has to be set before OnShow, as nearly every step chooses by
 * it. isShowDone marks the point from which the Back key may leave.
 */
#include "gameplay/result/PopupWinLost.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>

#include "bosses/BossKinds.h"
#include "core/data/DataLoader.h"
#include "core/data/SceneString.h"
#include "core/persistence/ProfileManager.h"
#include "core/persistence/UserProfile.h"
#include "engine/World.h"
#include "engine/motion/Tween.h"
#include "engine/ui/Fingers.h"
#include "fx/AudioManager.h"
#include "fx/SoundSettings.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "gameplay/HUDManager.h"
#include "gameplay/UIShowInforManager.h"
#include "gameplay/result/MatchTitle.h"
#include "gameplay/result/ResultOffers.h"
#include "gameplay/result/UserManager.h"
#include "level/pickups/CoinManager.h"
#include "level/traps/JetpackManager.h"
#include "menus/boss_mode/FormBossMode.h"
#include "menus/campaign/FormCampaign.h"
#include "menus/loadout/FormLoadout.h"
#include "menus/shell/CardBase.h"
#include "multiplayer/lobby/FormPVP.h"
#include "multiplayer/lobby/PvP_RoomProperty.h"
#include "multiplayer/lobby/PvpProfile.h"
#include "online/adverts/AdiveryManager.h"
#include "online/adverts/AdmobManager.h"
#include "online/promotion/CrossAdsManager.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "player/SkillManager.h"
#include "progression/popups/PopupManager.h"
#include "progression/quests/Mission.h"
#include "progression/quests/QuestToasts.h"
#include "progression/rewards/RankManager.h"
#include "progression/rewards/RankRewardPopup.h"
#include "rtl_text/Localization.h"
#include "tools/autocheck/AutoCheckLevel.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/KorrinWeapon.h"
#include "weapons/projectiles/BombManager.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr float kCountTime = 0.4f;    // s that a number takes to run up
constexpr float kAdvertPatience = 3;  // s until the buttons come all the same
constexpr float kBeforePanel = 2;     // s in which one sees how it ended
constexpr float kTimeToCheck = 1.5f;  // s that the automatic check of levels stays

bool IsCampaign(EndMission state) {
  return state == EndMission::CampaignWin || state == EndMission::CampaignLost;
}

bool IsBossMode(EndMission state) {
  return state == EndMission::BossModeWin || state == EndMission::BossModeLost;
}

bool IsRace(EndMission state) {
  return state == EndMission::PvPWin || state == EndMission::PvPLost;
}

// BossModeLost gives "Boss_Failed"; a race or a co-operative fight uses the plain "Completed" or
// "Failed".
std::string LogoOf(EndMission state) {
  return Text(IsBossMode(state) ? "Boss_" : "", IsWin(state) ? "Completed" : "Failed");
}

void CountMatchForQuests(EndMission state) {
  DailyQuestManager& quests = DailyQuestManager::Instance();
  // A won boss fight counts twice for the daily quests, here as a win and below as a finished
  // fight. Races work likewise.
  if (state == EndMission::BossModeWin) {
    AchievementManager::MissionBossModeWin(ToastAchievement);
    quests.MissionBossModeWin(ToastQuest);
  }
  if (IsBossMode(state)) quests.MissionBossModeFinish(ToastQuest);
  if (IsRace(state)) quests.MissionFinishPvP(ToastQuest);
  if (state == EndMission::PvPWin) quests.MissionWinPvP(ToastQuest);
}

}  // namespace

void PopupWinLost::AtCreation() {
  for (const TextLocalization& text : listTextLocalization) text.Show();
}

void PopupWinLost::OnShow() {
  ++CountCompleted;
  if (object().isActive()) return;
  object().Switch(true);
  obj_OpenPopup->Switch(false);
  objGroupButton->Switch(false);
  ShowCaptions();
  // Drawn before anything is settled, so the panel opens with the old rank. IEShowEnd draws it
  // again with the new one.
  ShowRankCurrent(false);
  CountGame();
  Log::Info("_____State_ ", boost::describe::enum_to_string(state, ""));
  CountMatchForQuests(state);
  Guarded("Stopping the scene", [this] { StopScene(); });
  // Held before the settling below, which may raise the rank; IEShowOffers lets them go once the
  // buttons are up.
  PopupManager::Instance()->HoldRankRewards(true);
  // Settling comes before the routine starts, so what is stored does not depend on how far the
  // show gets. A lost boss fight and a lost co-operative one have nothing to settle here.
  if (state == EndMission::CampaignWin) campaign_.SettleWin();
  if (state == EndMission::CampaignLost) campaign_.SettleLoss();
  if (state == EndMission::BossModeWin) bossMode_.SettleWin();
  if (IsRace(state)) match_.SettlePvp(IsWin(state));
  if (state == EndMission::CoOpWin) match_.SettleCoopWin();
  if (state == EndMission::CoOpWin || state == EndMission::CoOpLost) match_.ShowFoe();
  StartRoutine(IEShow());
}

void PopupWinLost::ShowCaptions() {
  const bool isTutorial = GameMode::Instance().IsTutorial();
  // Only a race needs the size of its room, to tell "1-1" from "1-3".
  txt_ModeGame->text =
      IsRace(state) ? MatchTitle(PvP_RoomProperty::Instance().MaxPlayer) : MatchTitle();
  btn_Menu->Switch(!isTutorial);
  btn_Back->Switch(!isTutorial && (IsCampaign(state) || IsBossMode(state)));
  btn_Upgrade->Switch(!IsWin(state));
  txt_BestResult->object().Switch(state != EndMission::BossModeLost && !isTutorial);
  txt_BossModeLost->object().Switch(state == EndMission::BossModeLost);
  const bool hasStars = IsCampaign(state) && !isTutorial;
  obj_StarPlaces->Switch(hasStars);
  obj_Cup->Switch(!hasStars);
  objEffectBonus->Switch(AdmobManager::Instance().IsVideoReady());
  // The restart button shines only when there is no video to offer for the bonus.
  objEffectRestart->Switch(!objEffectBonus->isSwitchedOn());
  obj_Pvp->Switch(IsRace(state));
  obj_NonPvp->Switch(!IsRace(state));
  txt_Back->text = GetText(IsBossMode(state) ? Localization0::Boss_Mode : Localization0::Campaign);
  // The caption follows OnReStart: these two states lead back to the loadout for another try, the
  // others move on.
  const bool mayTryAgain = state == EndMission::CampaignLost || state == EndMission::BossModeLost;
  txt_Restart->text = GetText(mayTryAgain ? Localization0::Restart : Localization0::Continue);
}

void PopupWinLost::CountGame() const {
  UserProfile& user = *ProfileManager::userProfile;
  // Counts games of every mode, while the kills and GameWon further down are kept for the campaign
  // alone.
  user.TotalGame.setValue(user.TotalGame + 1);
  if (IsWin(state)) {
    UserManager::User().ResetCountRepeat();
  } else {
    UserManager::User().YouLost();
  }
  // Added to the one from OnShow, which makes three for a loss.
  if (!IsWin(state)) CountCompleted += 2;
  if (!IsCampaign(state)) return;
  const GameManager& game = Game();
  user.TotalEnemyKilled.setValue(user.TotalEnemyKilled + game.TotalEnemyKilled);
  if (IsWin(state)) user.GameWon.setValue(user.GameWon + 1);
  // Who loses a level often gets a stronger gun there.
  const std::string losses = Text(SAVE_GAME_CAMPAIGN_LOST, game.Level);
  Preferences& preferences = world().preferences;
  // Counts losses in a row, separately for each level: two losses store 2, and a win sets it back
  // to 0.
  preferences.Set(losses, IsWin(state) ? 0 : preferences.GetInt(losses) + 1);
}

void PopupWinLost::StopScene() const {
  GameManager& game = Game();
  // Lets go of the trigger for him, as he may have died or won with the button held.
  if (game.player) game.player->GunCurrent->WeaponCurrent().OnRelease();
  if (const auto notices = UIShowInforManager::Instance()) notices->MakeWay();
  game.hudManager->HideLineBoss();
  game.hudManager->HideControl();
  if (game.isJetpackMode) JetpackManager::Instance()->canvas->Switch(false);
  game.bulletManager->DestroyAll();
  if (game.skillManager) game.skillManager->DestroyAll();
  game.coinManager->DestroyAll();
  game.bombManager->SetPause();
  if (state == EndMission::CampaignWin) {
    game.audioManager->BG_Completed();
    // OnShow calls StopScene before campaign_.SettleWin, so the mission is checked before the win
    // is settled.
    game.mMission->StartCheck();
  } else if (IsWin(state) || state == EndMission::BossModeLost) {
    // Wins outside the campaign and a lost boss fight go silent; the other losses get the music of
    // failure.
    game.audioManager->StopAll();
  } else {
    game.audioManager->BG_Failed();
  }
  if (game.player && IsWin(state)) game.player->_PlayerSpine->OnVictory();
}

Routine PopupWinLost::IEShow() {
  co_await Seconds(kBeforePanel);
  obj_OpenPopup->Switch(true);
  if (!GameMode::Instance().IsTutorial()) object().Find<ResultOffers>()->SetGoldVideoBonus();
  world().Get<Fingers>().Rest();  // he may be firing still
  co_await Seconds(0.5f);
  aniLogo->object().Switch(true);
  aniLogo->Play(LogoOf(state));
  // `state` has one value, so just one of these eight routines runs, and the code below waits
  // until it has ended.
  if (state == EndMission::CampaignWin) co_await campaign_.IEShowCampaignWin();
  if (state == EndMission::CampaignLost) co_await campaign_.IEShowCampaignLost();
  if (state == EndMission::BossModeWin) co_await bossMode_.IEShowBossmodeWin();
  if (state == EndMission::BossModeLost) co_await bossMode_.IEShowBossmodeLost();
  if (state == EndMission::PvPWin) co_await match_.IEShowPvpWin();
  if (state == EndMission::PvPLost) co_await match_.IEShowPvpLost();
  if (state == EndMission::CoOpWin) co_await match_.IEShowCoopWin();
  if (state == EndMission::CoOpLost) co_await match_.IEShowCoopLost();
  // Only now is it known whether anything was revealed, for Reveal is what fills rewards_.
  obj_NoItem->Switch(rewards_.empty());
  co_await IEShowEnd();
}

Routine PopupWinLost::IEShowEnd() {
  OnSendEvent();
  // Needed only if two cards show the same item. The effect starts 0.2 s before the cards are
  // replaced.
  if (CheckDuplicateReward()) {
    co_await Seconds(0.5f);
    obj_EffectReward->Switch(true);
    co_await Seconds(0.2f);
    MergeReward();
  }
  CrossAdsManager::Instance().ShowFloatAds();
  // Waits and plays the rank animation only if there is something new to see: experience was
  // revealed, or a race changed the points.
  if (hasExp_ || IsRace(state)) co_await Seconds(0.6f);
  ShowRankCurrent(hasExp_ || IsRace(state));
  // Must follow ShowRankCurrent, which writes the bare score into the same label.
  if (IsRace(state)) match_.ShowPoints();
  co_await Seconds(0.8f);
  // The automatic check leaves before the advert and the buttons, and isShowDone stays false, so
  // the Back key does not leave in the meantime.
  if (AutoCheckLevel::isAutoCheck) {
    After(kTimeToCheck, [this] { CheckNextLevel(); });
    co_return;
  }
  co_await IEShowAdvert();
  objGroupButton->Switch(true);
  isShowDone = true;
  StartRoutine(IEShowOffers());
}

Routine PopupWinLost::IEShowAdvert() {
  const Ref<AdiveryManager>& adverts = AdiveryManager::Instance();
  if (!adverts) co_return;
  Log::Info("Showing level complete interstitial - Win: ", IsWin(state) ? "True" : "False");
  // The callback only logs. It is the loop below that holds the buttons back, until the advert is
  // gone or about 3 s of frames have passed.
  adverts->ShowLevelCompleteInterstitialAuto(
      IsWin(state), [] { Log::Info("Level complete interstitial closed, showing UI buttons"); });
  for (float waited = 0; adverts->advert() && waited < kAdvertPatience; waited += kFrameTime)
    co_await NextFrame();
}

// One at a time: new ranks first.
Routine PopupWinLost::IEShowOffers() {
  ResultOffers& offers = *object().Find<ResultOffers>();
  PopupManager& popups = *PopupManager::Instance();
  popups.HoldRankRewards(false);
  while (popups.mRankRewardPopup->isActive) co_await NextFrame();
  const bool isCampaignWin = state == EndMission::CampaignWin;
  // After a won tutorial there is neither a request for a rating nor a sale. After other campaign
  // wins the sale comes only if no rating was asked for.
  if (isCampaignWin && (GameMode::Instance().IsTutorial() || offers.ShowPopupRate())) co_return;
  offers.OnShowSale();
}

void PopupWinLost::Grant(Item item, int amount, std::string_view reason) const {
  // Amounts of 0 or less are dropped. The label joins the object's name and the reason, so a race
  // against three ends in "_PvpWin_1vs3".
  if (amount > 0) PopupManager::SaveReward(item, amount, Text(object().name, reason));
}

void PopupWinLost::Reveal(Item item, int amount, int vipLevel, bool isForVideo) {
  // Zero gets no card, but a negative amount does: that is how a lost stake is shown.
  if (amount == 0) return;
  CardBase& card = ShowReward(item, amount, vipLevel);
  card.obj_Note->Switch(isForVideo);
  CountUp(*card.txt_Amount, static_cast<float>(amount));
  hasExp_ |= item == Item::Exp;
}

CardBase& PopupWinLost::ShowReward(Item item, int amount, int vipLevel) {
  // rewards_ and the cards keep the same length and order, so the new card sits at the last index.
  rewards_.push_back({item, amount});
  listReward->CreateObj(static_cast<int>(rewards_.size()));
  CardBase& card = *listReward->listObjs[rewards_.size() - 1]->Find<CardBase>();
  const ItemLook look = LookOf(item);
  card.item = item;
  card.value = amount;
  // A number still running up on this label would write over the amount set below.
  Tween::CancelAllOf(card.txt_Amount->object());
  card.img_BG->sprite = world().resources.Load<Sprite>(Text("UI/Rarity", look.rarity));
  card.img_Main->sprite = world().resources.Load<Sprite>(look.picture);
  card.txt_Amount->text = Text(amount);
  card.img_Lock->object().Switch(vipLevel >= 0);
  // VIP levels count from 0 but are shown from 1, so level 0 reads 1. The default of -1 keeps the
  // lock hidden.
  card.txt_Lock->text = Text(GetText(Localization0::Vip), ' ', vipLevel + 1);
  card.obj_Note->Switch(false);
  return card;
}

void PopupWinLost::ShowFoe(EBoss boss) const {
  img_Foe->sprite = world().resources.Load<Sprite>(PortraitOf(boss));
  txt_Foe->text = NameOf(boss);
  txt_Foe->object().parent()->Switch(true);
}

void PopupWinLost::MergeReward() {
  // Taken before rewards_ is cleared, since ShowReward fills it again. The new cards show their
  // sums at once, without the VIP lock or the video note.
  const std::vector<Reward> merged = Merged();
  rewards_.clear();
  listReward->CreateObj(0);
  for (const Reward& reward : merged) ShowReward(reward.item, reward.amount, -1);
}

// With one card for each kind of item.
std::vector<PopupWinLost::Reward> PopupWinLost::Merged() const {
  std::vector<Reward> merged;
  for (const Reward& reward : rewards_) {
    // Keeps the order in which items first appeared: 100 gold, 20 Exp and 50 gold become 150 gold
    // and 20 Exp.
    const auto same = std::find_if(merged.begin(), merged.end(),
                                   [&](const Reward& one) { return one.item == reward.item; });
    if (same == merged.end()) {
      merged.push_back(reward);
    } else {
      same->amount += reward.amount;
    }
  }
  return merged;
}

void PopupWinLost::ShowRankCurrent(bool isPingpong) {
  const RankInfor& rank = RankManager::GetRankCurrentByExp(*ProfileManager::ExpRankProfile);
  txt_Exp->text = RankManager::ExpCurrent();
  img_Rank->sprite = world().resources.Load<Sprite>(Text("Rank/", rank.Level));
  img_CoreExp->fillAmount = RankManager::ExpCurrent01();
  txt_PointPvp->text =
      Text(ProfileManager::pvpProfile->Score.Data(), ' ', GetText(Localization0::Points), ' ');
  // The call in OnShow stops here, as there is no gain to celebrate yet.
  if (!isPingpong) return;
  animPingPong->Play("Grown");
  animPingPongPvp->Play("Grown");
}

void PopupWinLost::PlayUnlessBusy(const Ref<SoundSource>& sound) {
  if (IsSoundOn() && !sound->IsPlaying()) sound->Play();
}

void PopupWinLost::CountUp(Label& label, float value, std::string (*write)(float)) {
  // The tween holds the label by reference, so the label must live until the number has run up.
  Tween::Value(label.object(), 0, value, kCountTime,
               [&label, write](float now) { label.text = write(now); });
}

void PopupWinLost::Leave(std::string_view scene) const {
  GameManager& game = Game();
  game.audioManager->StopAll();
  // Comes after StopAll, which could otherwise cut the click off.
  game.audioManager->Click();
  CrossAdsManager::Instance().HideFloatAds();
  game.hudManager->OnLoadScene(scene);
}

void PopupWinLost::CheckNextLevel() {
  if (IsCampaign(state)) {
    ++AutoCheckLevel::LevelCampaign;
    Leave(SceneString::UICAMPAIGN);
  } else if (IsBossMode(state)) {
    ++AutoCheckLevel::LevelBossMode;
    // In boss mode OnBack leads to the list of bosses. Races and co-operative fights are not part
    // of the check and stay where they are.
    OnBack();
  }
}

void PopupWinLost::OnMenu() {
  // The scene changes in the callback, so leaving waits for the advert.
  AdiveryManager::ShowInterstitial(&AdiveryManager::ShowInterstitialExitToMenu,
                                   [self = Ref(*this)] { self->Leave(SceneString::MENU); });
}

void PopupWinLost::OnBack() {
  if (IsBossMode(state)) return Leave(SceneString::UIBOSSMODE);
  ContinueToNextLevel();
}

void PopupWinLost::OnUpgrade() { Leave(SceneString::UIWEAPON); }

void PopupWinLost::ContinueToNextLevel() {
  // False after the tutorial, so the campaign menu is not told to continue from it.
  FormCampaign::isCampaignContinue = !GameMode::Instance().IsTutorial();
  Leave(SceneString::UICAMPAIGN);
}

void PopupWinLost::OnReStart() {
  switch (state) {
    case EndMission::CampaignLost:
      FormLoadout::PrepareFor(FormLoadout::Campaign);
      FormCampaign::isCampaignContinue = true;
      return Leave(SceneString::UILOADOUT);
    case EndMission::CampaignWin:
      return AdiveryManager::ShowInterstitial(&AdiveryManager::ShowInterstitialEnterLevel,
                                              [self = Ref(*this)] { self->ContinueToNextLevel(); });
    case EndMission::BossModeLost:
      FormLoadout::PrepareFor(FormLoadout::BossMode);
      return Leave(SceneString::UILOADOUT);
    case EndMission::BossModeWin:
      // Sets up the loadout for boss mode although the next scene is the list of bosses, where
      // isNextBoss asks for the following one.
      FormLoadout::PrepareFor(FormLoadout::BossMode);
      FormBossMode::isNextBoss = true;
      return Leave(SceneString::UIBOSSMODE);
    default:
      // Races and co-operative fights, won or lost, return to the lobby.
      return Leave(FormPVP::lobby);
  }
}

void PopupWinLost::EachFrame() {
  if (!world().input.WentDown(Key::Back) || PopupManager::isblockInput) return;
  // One press does one thing: it closes open popups, or else the sale, and only with neither open
  // does it go on to the menu.
  if (PopupManager::Instance()->CloseAll() || object().Find<ResultOffers>()->CloseSale()) return;
  if (!isShowDone) return;
  // Cleared so that a second press while the advert is up does not call OnMenu again.
  isShowDone = false;
  OnMenu();
}

}  // namespace game
