#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <functional>
#include <string>
#include <vector>

#include "core/FactoryObject.h"
#include "core/Game.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "gameplay/result/BossModeResult.h"
#include "gameplay/result/CampaignResult.h"
#include "gameplay/result/MatchResult.h"
#include "progression/rewards/Item.h"
#include "rtl_text/TextLocalization.h"

namespace game {

class CardBase;
enum class EBoss : std::int32_t;

enum class EndMission {
  CampaignLost,
  CampaignWin,
  BossModeLost,
  BossModeWin,
  PvPWin,
  PvPLost,
  CoOpWin,
  CoOpLost,
};
BOOST_DESCRIBE_ENUM(EndMission, CampaignLost, CampaignWin, BossModeLost, BossModeWin, PvPWin,
                    PvPLost, CoOpWin, CoOpLost)
constexpr bool IsWin(EndMission state) {
  return state == EndMission::CampaignWin || state == EndMission::BossModeWin ||
         state == EndMission::PvPWin || state == EndMission::CoOpWin;
}

// What is shown at the end of every match: how it went, what it pays, and where to go from here.
class PopupWinLost : public Component {
 public:
  static constexpr std::string_view SAVE_GAME_CAMPAIGN_LOST = "save.game.campaign.lost.";
  static inline int CountCompleted = 0;  // games since the program began; a loss counts three times

  EndMission state{};
  bool isShowDone = false;  // the buttons are up

  std::vector<TextLocalization> listTextLocalization;
  Ref<SceneObject> obj_OpenPopup;  // all but the shade
  Ref<Label> txt_ModeGame;
  Ref<FrameAnimator> aniLogo;  // "Completed", "Failed", "Boss_Completed", "Boss_Failed"
  std::vector<Ref<SceneObject>> Obj_StarsOn, Obj_StarsOff;
  Ref<SceneObject> obj_StarPlaces, obj_Cup;  // only the campaign has stars to win
  Ref<FactoryObject> listResult;             // of CardInforResult
  Ref<FactoryObject> listReward;             // of CardBase
  Ref<SceneObject> obj_NoItem, obj_EffectReward;
  Ref<Label> txt_Exp;
  Ref<Image> img_Rank, img_CoreExp;
  Ref<FrameAnimator> animPingPong, animPingPongPvp;
  Ref<SceneObject> objEffectRestart, objEffectBonus;  // one of the two buttons shines
  Ref<SceneObject> objGroupButton, btn_Menu, btn_Back, btn_Upgrade;
  Ref<Label> txt_Back, txt_Restart;
  Ref<Label> txt_BestResult, txt_BossModeLost, txt_PointPvp;
  Ref<SceneObject> obj_Pvp, obj_NonPvp;  // the points of a race, or the rank
  Ref<Image> img_Foe;
  Ref<Label> txt_Foe;
  Ref<SoundSource> soundScore, soundTyping2;

  void OnShow();  // further calls change nothing
  // Gives the player something, in the frame of the result. The reason ends the grant's label.
  void Grant(Item item, int amount, std::string_view reason) const;
  // Shows on a card what was given. A level from 0 marks it as a gift to VIPs.
  void Reveal(Item item, int amount, int vipLevel = -1, bool isForVideo = false);
  void ShowFoe(EBoss boss) const;  // in place of the lines
  bool CheckDuplicateReward() const { return Merged().size() < rewards_.size(); }
  void MergeReward();
  void PlayScore() const { PlayUnlessBusy(soundScore); }
  void PlayTyping() const { PlayUnlessBusy(soundTyping2); }
  // Runs a number up to `value`; `write` says how it looks on the way.
  static void CountUp(Label& label, float value, std::string (*write)(float) = WriteWhole);
  static std::string WriteWhole(float value) { return Text(static_cast<int>(value)); }

  void OnMenu();
  void OnBack();
  void OnUpgrade();
  void OnReStart();
  void ContinueToNextLevel();

  void AtCreation() override;
  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(PopupWinLost, (),
                       (listTextLocalization, obj_OpenPopup, txt_ModeGame, aniLogo, Obj_StarsOn,
                        Obj_StarsOff, listResult, listReward, obj_NoItem, obj_EffectReward, txt_Exp,
                        img_Rank, img_CoreExp, animPingPong, animPingPongPvp, objEffectRestart,
                        objEffectBonus, objGroupButton, btn_Menu, btn_Back, btn_Upgrade, txt_Back,
                        txt_Restart, txt_BestResult, txt_BossModeLost, txt_PointPvp, obj_Pvp,
                        obj_NonPvp, soundScore, soundTyping2, OnMenu, OnBack, OnUpgrade, OnReStart,
                        obj_StarPlaces, obj_Cup, img_Foe, txt_Foe),
                       (), ())

 private:
  struct Reward {
    Item item;
    int amount;
  };

  static void PlayUnlessBusy(const Ref<SoundSource>& sound);
  void ShowCaptions();
  void StopScene() const;
  void CountGame() const;
  Routine IEShow();
  Routine IEShowEnd();
  void OnSendEvent() {}  // where a report of the result would go
  Routine IEShowAdvert();
  Routine IEShowOffers();
  CardBase& ShowReward(Item item, int amount, int vipLevel);
  std::vector<Reward> Merged() const;
  void ShowRankCurrent(bool isPingpong);
  void CheckNextLevel();
  void Leave(std::string_view scene) const;

  CampaignResult campaign_{*this};
  BossModeResult bossMode_{*this};
  MatchResult match_{*this};
  std::vector<Reward> rewards_;
  bool hasExp_ = false;
};

}  // namespace game
