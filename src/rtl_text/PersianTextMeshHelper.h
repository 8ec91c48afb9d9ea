#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/ui/WorldLabel.h"

namespace game {

// Dresses the WorldLabel on its object for Persian, once the setting "Language" asks for it.
class PersianTextMeshHelper : public Component {
 public:
  static bool IsPersianActive();
  static void ApplyPersianToTextMesh(const Ref<WorldLabel>& mesh);

  void SetText(std::string newText);
  void RefreshPersianText();
  void InitializePersianFont();
  void ApplyPersianText();

  void AtCreation() override;
  void WhenSwitchedOn() override { RefreshPersianText(); }

  BOOST_DESCRIBE_CLASS(PersianTextMeshHelper, (), (), (), ())

 private:
  Ref<WorldLabel> textMesh_;
  Asset<Font> lalezarFont_;
  std::string originalText_;  // in typing order
};

}  // namespace game
