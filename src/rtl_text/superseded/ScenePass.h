#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/Game.h"
#include "engine/World.h"
#include "engine/ui/Label.h"
#include "engine/ui/WorldLabel.h"

namespace game {

// What the earlier text passes have in common. They wrote joined and turned letters into the labels
// themselves; the game now leaves that to PersianTextPreloader, and none of its scenes holds them.
namespace superseded {

constexpr std::string_view kPersian = "فارسی";

std::string LanguageName();
bool IsPersian();  // by the interface's language or by the setting "Language"

// A letter that has forms, where those from 'ژ' on count up to `last`.
bool IsLetter(char32_t c, char32_t last);
bool HasLetter(std::string_view text, char32_t last);

// Fixing a text twice turns it around again, so `FixOnce` knows its own results.
using Fixer = std::string (*)(std::string_view text);
std::string FixOnce(const std::string& text, Fixer fix);

// A text with tags is rich: turning its letters around would spoil them. Most passes leave it to be
// drawn from the right, which every label here does by itself.
bool IsRich(const Label& label);
// Of inactive objects too
std::vector<Ref<Label>> PlainLabels();
std::vector<Ref<Label>> RichLabels();
std::vector<Ref<WorldLabel>> WorldLabels();
void GivePersianFont(Label& label);

template <class Monitor>
void Watch(Label& label) {
  if (!label.object().Find<Monitor>()) label.object().Add<Monitor>();
}

}  // namespace superseded

// There is one of each kind, and it hears of every scene that is loaded, its own too.
template <class T>
class ScenePass : public Component {
 public:
  static inline Ref<T> instance;

  void AtCreation() override {
    if (instance) return object().Destroy();
    instance = static_cast<T*>(this);
    world().sceneLoaded.Add(this, [this](const std::string& scene) {
      if (isActive()) OnSceneLoaded(scene);
    });
    WhenChosen();
  }

 protected:
  virtual void WhenChosen() {}
  virtual void OnSceneLoaded(const std::string& scene) = 0;
};

}  // namespace game
