/*
 * Runs the designer tools without an editor, by text steps on a world of its own. OpenScene or
 * OpenTemplate supplies the objects, Take finds or adds the tool, and Do then carries out one step
 * at a time. Steps act on chosen_, which begins at tool_ and moves with "on", "add" and "remove",
 * so Take must come before Do. Work on the tools runs inside Strictly, which turns logged errors
 * into an exception.
 */
#include "tools/designer/Workbench.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <functional>
#include <limits>
#include <sstream>
#include <string_view>
#include <utility>
#include <vector>

#include "AllComponents.h"
#include "core/ParseText.h"
#include "core/persistence/ProfileManager.h"
#include "engine/LogCapture.h"
#include "engine/data/Catalogue.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/LayerSettings.h"
#include "tools/designer/CloneDataEVL.h"
#include "tools/designer/CreateLevel.h"
#include "tools/designer/CreateRankInfoTool.h"
#include "tools/designer/SentJsonToDataEVL.h"
#include "tools/designer/SortingLayerCustom.h"
#include "tools/designer/ToolCreateMission.h"

namespace game {
namespace {

// The game logs a bad field and plays on. A tool must stop before it writes the gap into a file.
void Strictly(const std::function<void()>& work) {
  std::vector<std::string> notes;
  std::string errors;
  {
    // Collects lines while the work runs: errors are joined into one message and the others wait
    // in notes.
    const LogCapture capture([&](Log::Level level, std::string_view line) {
      if (level != Log::Level::Error) return void(notes.emplace_back(line));
      errors += Text(errors.empty() ? "" : "\n", line);
    });
    try {
      work();
    } catch (const std::exception& failure) {
      // Logged while the capture is still active, so the exception joins the errors logged before
      // it.
      Log::Error(failure.what());
    }
  }
  // The capture ended with the block above; inside it these lines would be collected again.
  for (const std::string& note : notes) Log::Info(note);
  if (!errors.empty()) throw DataError(errors);
}

// An empty text gives no pieces, so the step "on=" chooses the tool itself.
std::vector<std::string> Pieces(const std::string& text, char separator) {
  std::vector<std::string> pieces;
  std::istringstream stream(text);
  for (std::string piece; std::getline(stream, piece, separator);) pieces.push_back(piece);
  return pieces;
}

// What a step sets: JSON, or a text as it stands. Fields hold numbers of 32 bits.
Json ValueOf(const std::string& text) {
  // Text that is no JSON is taken as a string, so hello needs no quotes. A string of digits does,
  // since 12 is read as a number.
  Json value = Json::parse(text, nullptr, /*allow_exceptions=*/false);
  if (value.is_discarded()) return text;
  // Flattening puts each nested value on one level, so numbers inside lists and objects are
  // checked too.
  const Json parts = value.flatten();
  for (const Json& part : parts) {
    // 3000000000 is refused as an integer, but 3000000000.0 passes as a float.
    const double largest = part.is_number_float() ? std::numeric_limits<float>::max()
                                                  : std::numeric_limits<std::int32_t>::max();
    const bool fits = !part.is_number() || std::abs(part.get<double>()) <= largest;
    if (!fits) throw DataError(Text(part.dump(), " is too large"));
  }
  return value;
}

// Nest fills the places before an index with empty objects, so this also limits how long a list
// one step can make.
constexpr int kLastEntry = 999;  // of any list

// "a.1.b" and 5 make {"a": [{}, {"b": 5}]}.
Json Nest(const std::vector<std::string>& names, Json value) {
  // Builds from the innermost name outwards, wrapping the value once for each name.
  for (auto name = names.rbegin(); name != names.rend(); ++name) {
    const auto index = ParseNumber<std::int32_t>(*name);
    if (index && (*index < 0 || *index > kLastEntry))
      throw DataError(Text("there is no entry ", *index));
    Json outer = index ? Json(*index, Json::object()) : Json::object();
    if (index) {
      outer.push_back(std::move(value));
    } else {
      outer[*name] = std::move(value);
    }
    value = std::move(outer);
  }
  return value;
}

const ComponentClass& ClassOf(const std::string& name) {
  const ComponentClass* kind = Catalogue::Find(name);
  if (!kind) throw DataError(Text("there is no component ", name));
  return *kind;
}

// Objects without a tool are passed over, so "show" lists only those that have one.
void Show(const SceneObject& object) {
  if (const Ref<Authoring> tool = object.Find<Authoring>())
    Log::Info(object.Path(), " at [", object.position().x, ",", object.position().y, "] ",
              tool->Inspect().dump());
}

}  // namespace

Workbench::Workbench(std::shared_ptr<FileStore> content)
    : world_(Services{.content = content, .scenes = std::make_shared<SceneFiles>(content)}) {
  AddAllComponents();
  // Take and Set look classes up by name in the Catalogue, so a new tool must be added here or
  // they report that there is no such component.
  Catalogue::Add<CloneDataEVL, CreateLevelEnemy, CreateLevelEnemyDataInfo, CreateLevelJson,
                 CreateLevelLevel, CreateLevelPoint, CreateRankInfoTool, SentJsonToDataEVL,
                 SortingLayerCustom, ToolCreateMission>();
  LoadLayers(world_);
}

// The body runs before the members are destroyed, so the world still exists during the shutdown.
Workbench::~Workbench() { ProfileManager::shutdown(); }

// What the scene lacks is only logged: it may be the table that is to be written.
void Workbench::OpenScene(const std::string& name) {
  if (!world_.services.scenes->Has(name)) throw DataError(Text("there is no scene ", name));
  world_.LoadScene(name);
  world_.Frame();  // the scene takes over at its end
}

void Workbench::OpenTemplate(const std::string& path) {
  Strictly([&] { tool_ = CreateFromTemplate(path); });
  // Reached only if no error was logged, as Strictly throws otherwise.
  if (!tool_) throw DataError(Text("there is no template ", path));
}

void Workbench::Take(const std::string& toolClass) {
  // Looked up first, so an unknown name throws before an object is created.
  const ComponentClass& kind = ClassOf(toolClass);
  for (const Ref<Authoring>& present : world_.FindAll<Authoring>()) {
    // A tool already in the world is used as it stands, without another WhenAdded.
    if (!kind.IsInstance(*present)) continue;
    chosen_ = tool_ = present->object();
    return;
  }
  // An object from OpenTemplate is kept and gets the tool added to it.
  if (!tool_) tool_ = world_.Create(toolClass);
  chosen_ = tool_;
  // The cast to a reference throws for a class that is not Authoring, and Strictly reports it.
  Strictly([&] { dynamic_cast<Authoring&>(tool_->Add(kind.make(), *kind.type)).WhenAdded(); });
}

void Workbench::Do(const std::string& step) {
  const size_t sign = step.find('=');
  const std::string name = step.substr(0, sign);
  // A step without '=' sets its field to true, so "save" alone presses that button.
  const std::string value = sign == step.npos ? "true" : step.substr(sign + 1);
  Strictly([&] {
    if (name == "on") return Choose(value);
    if (name == "at") return chosen_->SetPosition(ReadRecord<Vec2>(ValueOf(value).dump(), step));
    // Compares the whole step, not the name, so "add=1" goes to Set as a field.
    if (step == "add") return Add();
    if (step == "show") return chosen_->ForEachInFamily(Show);
    if (step != "remove") return Set(name, value);
    if (chosen_ == tool_) throw DataError("the tool itself cannot be removed");
    // The choice moves to the parent before the object is destroyed, so the next step does not act
    // on a removed one.
    std::exchange(chosen_, chosen_->parent())->Destroy();
  });
}

void Workbench::Choose(const std::string& path) {
  // Each path starts at the tool, not at the last choice.
  chosen_ = tool_;
  for (const std::string& name : Pieces(path, '/')) {
    const auto index = ParseNumber<std::int32_t>(name);
    // "0/2" takes the third child of the first child. A number outside the range is tried as a
    // name instead.
    const bool isIndex = index && *index >= 0 && *index < chosen_->childCount();
    chosen_ = isIndex ? chosen_->Child(*index) : chosen_->Child(name);
    if (!chosen_) throw DataError(Text("there is no object ", path));
  }
}

// On an enemy it adds the next one of the same checkpoint.
void Workbench::Add() {
  if (const auto point = chosen_->FindInParents<CreateLevelPoint>()) {
    // The new object becomes the choice, so the steps that follow fill it in.
    chosen_ = point->AddMarker().object();
  } else if (const auto level = chosen_->Find<CreateLevelJson>()) {
    chosen_ = level->AddCheckpoint().object();
  } else {
    throw DataError("only a level has things to add");
  }
}

void Workbench::Set(const std::string& field, const std::string& value) {
  std::vector<std::string> names = Pieces(field, '.');
  const Ref<Authoring> tool = chosen_->Find<Authoring>();
  // The first of several names may be a component of the chosen object. In "rankInfor.Gold" it is
  // none, so the whole path stays a field of the tool.
  Ref<Component> target = names.size() > 1 ? chosen_->Find(names[0]) : nullptr;
  if (target) {
    names.erase(names.begin());
  } else {
    target = tool;
  }
  FieldContext context(field, FieldContext::Strictness::Scene, &world_);
  const Json json = Nest(names, ValueOf(value));
  ClassOf(target->type().name).readFields(json, *target, context);
  // Only the tool reacts to a change, and only after its fields are read, since WhenChanged acts
  // on the new values.
  if (target.get() == tool.get()) tool->WhenChanged();
}

}  // namespace game
