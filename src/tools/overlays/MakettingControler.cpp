/*
 * Switches itself and its button off outside marketing builds. In such a build it shows the chosen
 * colour on the button where there is no level, and paints the backdrop meshes where there is one.
 * The choice is static, so it carries over from menu to level.
 */
#include "tools/overlays/MakettingControler.h"

#include <boost/describe/enum_to_string.hpp>

#include "core/SplashScreen.h"
#include "gameplay/GameManager.h"

namespace game {

void MakettingControler::WhenSwitchedOn() {
  if (!SplashScreen::_isBuildMarketing) {
    if (imgBtnChangeBG) imgBtnChangeBG->object().Switch(false);
    return object().Switch(false);
  }
  if (!GameManager::Instance()) return ShowBtnChange();
  for (const Ref<MeshRenderer>& mesh : meshs)
    mesh->material.texture = eBG == EBG::Blue ? textureBlue : textureGreen;
}

void MakettingControler::ShowBtnChange() {
  if (imgBtnChangeBG) imgBtnChangeBG->color = eBG == EBG::Blue ? Color{0, 0, 1} : Color{0, 1, 0};
  if (txtBtnChangBG) txtBtnChangBG->text = boost::describe::enum_to_string(eBG, "");
}

void MakettingControler::ChangeBG() {
  if (!SplashScreen::_isBuildMarketing) return;
  // Toggles between two values: White is never reached here, and would turn to Blue.
  eBG = eBG == EBG::Blue ? EBG::Green : EBG::Blue;
  ShowBtnChange();
}

}  // namespace game
