/*
 * Enters the component classes of the player, his controls, skills, effects, story scenes and
 * support in the engine's catalogue. It is a single call with the classes as template arguments,
 * so their headers have to be included here. Nothing is created and no state is kept in this code.
 */
#include "player/PlayerComponents.h"

#include "engine/data/Catalogue.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/Slider.h"
#include "engine/ui/TouchButton.h"
#include "engine/ui/UiRect.h"
#include "menus/settings/PopupSetting.h"
#include "player/ButtonSkill.h"
#include "player/PlayerMain.h"
#include "player/RainBombSkill.h"
#include "player/SkillManager.h"
#include "player/controls/ControlManager.h"
#include "player/controls/ControllerSetting.h"
#include "player/controls/KeyHint.h"
#include "player/controls/MouseField.h"
#include "player/controls/OptionControl1.h"
#include "player/controls/OptionControl2.h"
#include "player/controls/OptionControl3.h"
#include "player/effects/PlayAnMau.h"
#include "player/effects/PlayerAnGold.h"
#include "player/effects/PlayerEffectJump.h"
#include "player/effects/PlayerEffectTrungDoc.h"
#include "player/effects/PlayerHit.h"
#include "player/effects/PlayerHoiSinh.h"
#include "player/effects/PlayerShield.h"
#include "player/story/ButtonSkipGameOver.h"
#include "player/story/PlayerManagerStory.h"
#include "player/story/PlayerSetupGameBegin.h"
#include "player/story/PlayerSetupGameOver.h"
#include "player/story/StoryPlane.h"
#include "player/support/CallEyeBotSupport.h"
#include "player/support/EyeBotSupporter.h"
#include "player/unused/Airplane.h"
#include "player/unused/AirplaneGameOver.h"
#include "player/unused/AirplaneKorrin.h"
#include "player/unused/PlayerSetupGameOverJump.h"
#include "player/unused/SwipeInput.h"
#include "player/unused/SwitchControl.h"
#include "weapons/guns/GunPlayer.h"
#include "weapons/guns/Knife.h"
#include "weapons/guns/KnifeSword.h"

namespace game {

// Has to run before anything looks for these classes in the catalogue. A new component needs both
// its header above and its name in this list; the order is alphabetical, for the reader.
// BaseCharactor and BaseKorrin are not listed, though they describe their fields too. Several
// engine headers name types that do not appear in the list: ButtonSkill, for one, only declares
// Slider ahead in its own header, yet has a reference to it among its described fields.
void AddPlayerComponents() {
  Catalogue::Add<Airplane, AirplaneGameOver, AirplaneKorrin, ButtonSkill, ButtonSkipGameOver,
                 CallEyeBotSupport, ControlManager, ControllerSetting, EyeBotSupporter, KeyHint,
                 MouseField, OptionControl, OptionControl1, OptionControl2, OptionControl3,
                 PlayAnMau, PlayerAnGold, PlayerEffectJump, PlayerEffectTrungDoc, PlayerHit,
                 PlayerHoiSinh, PlayerMain, PlayerManagerStory, PlayerSetupGameBegin,
                 PlayerSetupGameOver, PlayerSetupGameOverJump, PlayerShield, RainBombSkill,
                 SkillManager, StoryPlane, SwipeInput, SwitchControl>();
}

}  // namespace game
