/*
 * Keeps the component classes in one map by name, filled through Add and read by Find and Names; a
 * second class of the same name replaces the first.
 */
#include "engine/data/Catalogue.h"

#include <map>

namespace engine {
namespace {

std::map<std::string, ComponentClass, std::less<>>& Classes() {
  // Made on first use, so it exists whenever Add is called. Entries are not erased, which keeps
  // what Find and Names hand out valid.
  static std::map<std::string, ComponentClass, std::less<>> classes;
  return classes;
}

}  // namespace

const Operation* ComponentClass::FindOperation(std::string_view name) const {
  for (const Operation& operation : operations)
    if (operation.name == name) return &operation;
  return nullptr;
}

void Catalogue::Add(ComponentClass kind) {
  const std::string& name = kind.type->name;
  Classes().insert_or_assign(name, std::move(kind));
}

const ComponentClass* Catalogue::Find(std::string_view name) {
  const auto found = Classes().find(name);
  return found == Classes().end() ? nullptr : &found->second;
}

std::vector<std::string_view> Catalogue::Names() {
  std::vector<std::string_view> names;
  for (const auto& [name, kind] : Classes()) names.push_back(name);
  return names;
}

}  // namespace engine
