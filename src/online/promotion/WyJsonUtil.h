#pragma once

#include <string>
#include <string_view>

#include "core/Game.h"
#include "engine/data/Fields.h"

namespace game {

// JSON from outside. Slow to compile: only .cpp files include it. What cannot be read throws.
struct WyJsonUtil {
  static Json Parse(std::string_view json);  // refuses what is too deep or too long for a frame

  template <class T>
  static T JsonToObject(std::string_view json) {
    T record;
    FieldContext context("from outside");
    ReadValue(Parse(json), record, context);
    return record;
  }

  template <class T>
  static T ReadJsonFromResources(const std::string& file) {
    return JsonToObject<T>(World::Current().services.content->Read(file).value_or(""));
  }

  template <class T>
  static std::string ObjectToJson(const T& record) {
    Json json;
    WriteValue(json, record);
    return json.dump();
  }

  template <class T>
  static void ExportTemplateJson(const std::string& fileName, const T& record) {
    World::Current().services.content->Write("Game/Resources/" + fileName, ObjectToJson(record));
  }
};

}  // namespace game
