#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/enum.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"

namespace game {

// For films of the game: a backdrop of one colour, chosen in the menu. Other builds never see it.
class MakettingControler : public Component {
 public:
  enum class EBG { Green, Blue, White };
  BOOST_DESCRIBE_NESTED_ENUM(EBG, Green, Blue, White)

  static inline EBG eBG = EBG::Green;

  Ref<Image> imgBtnChangeBG;
  Ref<Label> txtBtnChangBG;
  Asset<Sprite> textureBlue;
  Asset<Sprite> textureGreen;
  std::vector<Ref<MeshRenderer>> meshs;

  void ShowBtnChange();
  void ChangeBG();

  void WhenSwitchedOn() override;

  BOOST_DESCRIBE_CLASS(MakettingControler, (),
                       (imgBtnChangeBG, txtBtnChangBG, textureBlue, textureGreen, meshs, ChangeBG),
                       (), ())
};

}  // namespace game
