#pragma once

#include <boost/describe/enum.hpp>
#include <string>

#include "engine/ui/Label.h"
#include "engine/ui/Pressable.h"

namespace engine {

// A line that the player types. A tap begins, Enter or a tap elsewhere ends it.
class TextInput : public Pressable {
 public:
  enum class Kind { Text, Number };
  BOOST_DESCRIBE_NESTED_ENUM(Kind, Text, Number)

  std::string text;
  Kind kind = Kind::Text;
  int maxLength = 32;     // characters
  Ref<Label> label;       // shows the text
  Ref<SceneObject> hint;  // shown while there is none
  Bindings changed;       // with the text
  Bindings finished;      // likewise

  bool isTyping() const { return isTyping_; }

  void EachFrame() override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(TextInput, (Pressable),
                       (text, kind, maxLength, label, hint, changed, finished), (), ())

 protected:
  void Choose() override;

 private:
  void ReadTyped();
  void Take(char32_t letter);
  void ShowText();
  void Finish();
  bool IsTouchedElsewhere() const;

  bool isTyping_ = false;
  std::string shown_;
  bool hadCaret_ = false;
};

}  // namespace engine
