/*
 * Searches the current World for components by class name and for objects by their own name, and
 * retires what is found. The name lists can be joined by With and handed to Components, whose
 * results go one by one to SwitchOff.
 */
#include "rtl_text/OldSystems.h"

#include <algorithm>

namespace game {
namespace {

// Whole wants the exact name; Fragment finds "RTL" anywhere, as in "FinalPersianRTLFix". Both mind
// upper and lower case, and an empty list matches nothing.
bool Matches(std::string_view name, const OldSystems::Names& names, OldSystems::Match match) {
  return std::ranges::any_of(names, [&](std::string_view wanted) {
    return match == OldSystems::Match::Whole ? name == wanted : name.find(wanted) != name.npos;
  });
}

}  // namespace

OldSystems::Names OldSystems::With(Names some, const Names& more) {
  some.insert(some.end(), more.begin(), more.end());
  return some;
}

OldSystems::Names OldSystems::Managers() {
  return {"FinalPersianRTLFix",      "PersianRTLAutoManager",   "UnifiedPersianRTL",
          "PersianTextPreProcessor", "ComprehensivePersianFix", "PersianTextInitializer",
          "PersianTabPreRenderer"};
}

OldSystems::Names OldSystems::Monitors() {
  return {"RTLTextComponent", "EnhancedRTLComponent", "UltraFastRTLComponent", "FinalTextMonitor",
          "PersianTextMonitor"};
}

std::vector<Ref<Component>> OldSystems::Components(const Names& names, Match match,
                                                   SceneObject::Reach reach) {
  std::vector<Ref<Component>> found = World::Current().FindAll<Component>(reach);
  std::erase_if(
      found, [&](const Ref<Component>& one) { return !Matches(one->type().name, names, match); });
  return found;
}

std::vector<Ref<SceneObject>> OldSystems::Objects(const Names& fragments,
                                                  SceneObject::Reach reach) {
  std::vector<Ref<SceneObject>> found;
  const auto note = [&](const SceneObject& object) {
    const bool counts = reach == SceneObject::Reach::All || object.CountsAsActive();
    if (counts && Matches(object.name, fragments, Match::Fragment))
      found.push_back(const_cast<SceneObject&>(object));
  };
  // Only objects met at depth 0 start a walk through their family, so those below are not noted
  // again on their own account.
  World::Current().ForEachActive(0, [&](const SceneObject& object, int depth) {
    if (depth == 0) object.ForEachInFamily(note);
    return depth + 1;
  });
  return found;
}

// Null is ignored. Routines are stopped as well as the component. Destroying the object also takes
// whatever else sits on it, so its name must contain "Persian" or "RTL": "PersianTextMonitor"
// goes, "Canvas" stays.
void OldSystems::SwitchOff(const Ref<Component>& component) {
  if (!component) return;
  component->Switch(false);
  component->StopRoutines();
  SceneObject& object = component->object();
  if (Matches(object.name, {"Persian", "RTL"}, Match::Fragment)) object.Destroy();
}

}  // namespace game
