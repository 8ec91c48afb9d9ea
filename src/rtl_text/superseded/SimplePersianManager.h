/*
 * Declares a text fixer without state, a component that applies it to one label and a manager that
 * hands that component out. The manager works at its start and again when a scene is loaded;
 * repeating it adds no second component, because `Watch` looks first.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <string_view>

#include "core/Game.h"
#include "rtl_text/superseded/ScenePass.h"

namespace game {

// Turns Persian words around without joining their letters.
struct SimplePersianFixer {
  static std::string ReverseText(std::string_view text);
  // A reference to the function, so both names call the same code.
  static constexpr auto& FixText = ReverseText;
  static bool IsPersianOrArabic(char32_t c);
};

class SimplePersianTextUI : public Component {
 public:
  static bool IsPersianLanguage();
  void CheckLanguageAndFix();
  void FixText();
  void SetText(const std::string& text);

  void AtCreation() override { label_ = object().Find<Label>(); }
  void AtStart() override { CheckLanguageAndFix(); }
  void EachFrame() override { CheckLanguageAndFix(); }

  BOOST_DESCRIBE_CLASS(SimplePersianTextUI, (), (SetText), (), ())

 private:
  Ref<Label> label_;
  // What the label last showed, after any turning; equal text is not turned again.
  std::string lastText_;
  // Found anew each frame. `SetText` goes by it, so before the start it stores text unturned.
  bool isPersianLanguage_ = false;
};

// Gives every plain label a SimplePersianTextUI.
class SimplePersianManager : public ScenePass<SimplePersianManager> {
 public:
  static const Ref<SimplePersianManager>& Instance();  // makes one if there is none
  static void ApplyToAllTextComponents();

  void AtStart() override { ApplyToAllTextComponents(); }

  BOOST_DESCRIBE_CLASS(SimplePersianManager, (), (), (), ())

 private:
  void WhenChosen() override { object().OutliveScenes(); }
  void OnSceneLoaded(const std::string&) override { ApplyToAllTextComponents(); }
};

}  // namespace game
