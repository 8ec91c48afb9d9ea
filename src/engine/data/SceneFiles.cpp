/*
 * Turns JSON entries into objects of a world, and makes copies of such objects. Build,
 * CreateFromTemplate and Clone each set up one Builder, let BuildObject create the objects with
 * their components, and then call ReadAllFields; in between, the fields wait in a list. Each built
 * object keeps a Recipe, which resolves its references and lets Clone build it again.
 */
#include "engine/data/SceneFiles.h"

#include <algorithm>
#include <cctype>
#include <optional>

#include "engine/data/Catalogue.h"
#include "engine/data/Fields.h"
#include "engine/data/NowRead.h"

namespace engine {

// What an object was built from: its entry in a file, and the top of what that file built.
struct Recipe {
  // Points at one node but shares ownership of the whole parsed document, which therefore lives as
  // long as this recipe. The node's address also tells which part of a copy matches which part of
  // the original.
  std::shared_ptr<const Json> entry;
  std::string file;
  Ref<SceneObject> top;  // absent for the top objects of a scene
};

namespace {

struct TemplateFile {
  std::shared_ptr<const Json> entry;

  static Asset<TemplateFile> Load(World& world, const std::string& path) {
    const auto text = world.services.content->Read("templates/" + path + ".json");
    if (!text) return nullptr;
    return std::make_shared<TemplateFile>(std::make_shared<const Json>(Json::parse(*text)));
  }
};

// Looks up the references of one object. In a copy, what points into the original is led to the
// same place in the copy.
class ObjectContext : public FieldContext {
 public:
  ObjectContext(SceneObject& object, const Recipe& recipe, const SceneObject* original,
                SceneObject* copy)
      : FieldContext(Text(recipe.file, ": ", object.Path()), Strictness::Scene, &object.world()),
        object_(object),
        recipe_(recipe),
        original_(original),
        copy_(copy) {}

  Ref<SceneObject> FindObject(const std::string& path) const override {
    return InCopy(Resolve(path));
  }

 private:
  // Leading dots are taken off one step at a time: "../Other" moves to the parent and then looks
  // for its child "Other", while ".." alone ends at the parent. Climbing past a root gives an
  // absent reference.
  Ref<SceneObject> Resolve(std::string_view path) const {
    Ref<SceneObject> from;
    if (path == "." || path.starts_with("./") || path.starts_with("..")) {
      from = object_;
      while (path.starts_with(".") && from) {
        if (path.starts_with("..")) from = from->parent();
        const size_t slash = path.find('/');
        path = slash == path.npos ? "" : path.substr(slash + 1);
      }
      return path.empty() || !from ? from : from->Child(path);
    }
    return recipe_.top ? recipe_.top->Child(path) : world->Find(path);
  }
  // Climbs from the found object up to the original, then comes back down through the copy. For
  // "Gun/Muzzle" in a cloned Tank, Muzzle asks for Gun, Gun asks for Tank, and Tank yields the
  // copy; on the way back each level picks the child with the same entry. Entries are compared by
  // address, so siblings with equal contents are not confused.
  Ref<SceneObject> InCopy(const Ref<SceneObject>& found) const {
    if (!found || !original_) return found;
    if (found == original_) return copy_;
    const Ref<SceneObject> parent = InCopy(found->parent());
    if (parent == found->parent()) return found;  // it stands outside the original
    for (int i = 0; parent && i < parent->childCount(); ++i) {
      const Ref<SceneObject> child = parent->Child(i);
      if (child->recipe && found->recipe && child->recipe->entry == found->recipe->entry)
        return child;
    }
    // The part has no counterpart, for example because it came from no file. An absent reference
    // keeps the copy from reaching into the original.
    return nullptr;
  }

  SceneObject& object_;
  const Recipe& recipe_;
  const SceneObject* original_;
  SceneObject* copy_;
};

// Builds objects in two passes: first all objects with their components, then all fields, so that
// every reference finds its target.
class Builder {
 public:
  explicit Builder(World& world) : world_(world) {}

  // Must come before BuildObject, because the first object built becomes the copy.
  void CopyFrom(const SceneObject& original) { original_ = &original; }

  // Without a `top`, the object is the top of its file itself.
  Ref<SceneObject> BuildObject(const std::shared_ptr<const Json>& entry, const std::string& file,
                               Ref<SceneObject> parent,
                               const std::optional<Ref<SceneObject>>& top = std::nullopt) {
    // `top` has three cases: left out, this object is the top itself; given but absent, paths are
    // searched in the whole world, as for a scene; otherwise paths start at the given object.
    Ref<SceneObject> object;
    if (entry->contains("template")) {
      const std::string path = entry->at("template");
      const Asset<TemplateFile> source = world_.resources.Load<TemplateFile>(path);
      if (!source) {
        Log::Error(file, ": ", parent ? parent->Path() : "the scene", " lacks template \"", path,
                   '"');
        return nullptr;
      }
      // The template is built first, as the top of its own file, so its references start there.
      // The keys of this entry then change the result.
      object = BuildObject(source->entry, path, parent);
    } else {
      object = world_.Create(entry->value("name", file.substr(file.rfind('/') + 1)), parent);
    }
    if (!object) return nullptr;
    const auto recipe = std::make_shared<const Recipe>(Recipe{entry, file, top.value_or(object)});
    // For an object from a template this replaces the recipe that the inner call set, so that
    // Clone repeats this entry's changes as well as the template.
    object->recipe = recipe;
    if (original_ && !copy_) copy_ = object.get();
    Apply(*object, entry, recipe);
    return object;
  }

  // What could not be read whole would rely on what it lacks, so it goes before it starts.
  void ReadAllFields() {
    // One component can have several readings, from its template and from the entry that changes
    // it. So damaged ones are destroyed only after the loop, and one that is already gone by then
    // is skipped.
    std::vector<Ref<Component>> damaged;
    for (const Reading& reading : readings_) {
      ObjectContext context(*reading.object, *reading.recipe, original_, copy_);
      context.place += Text(" (", reading.kind->type->name, ")");
      // Reading can count a mistake and still finish, so the counter is compared as well.
      const int mistakes = NowRead::mistakes;
      NowRead::place = context.place;
      const bool isRead = Guarded(context.place, [&] {
        reading.kind->readFields(*reading.fields, *reading.component, context);
      });
      if (!isRead || NowRead::mistakes > mistakes) damaged.emplace_back(*reading.component);
    }
    NowRead::place.clear();
    for (const Ref<Component>& component : damaged)
      if (component) component->Destroy();
  }

 private:
  struct Reading {
    SceneObject* object;
    // Also keeps `fields` valid, which points into the document that the recipe's entry owns.
    std::shared_ptr<const Recipe> recipe;
    const ComponentClass* kind;
    Component* component;
    const Json* fields;
  };

  // Takes over everything that an entry says of an object that already exists.
  void Apply(SceneObject& object, const std::shared_ptr<const Json>& entry,
             const std::shared_ptr<const Recipe>& recipe) {
    ObjectContext context(object, *recipe, original_, copy_);
    // Json keeps the order of the file, so "set" finds the children of the template, but those of
    // its own entry only if they are listed before it. Each key is tried separately: a bad one is
    // reported and the rest still apply.
    for (const auto& [key, value] : entry->items()) {
      try {
        if (std::isupper(static_cast<unsigned char>(key[0]))) {
          AddComponents(object, key, value, recipe);
        } else {
          ApplyOwn(object, entry, key, value, recipe, context);
        }
      } catch (const std::exception& failure) {
        context.Report(Text(key, ": ", failure.what()));
      }
    }
  }

  void ApplyOwn(SceneObject& object, const std::shared_ptr<const Json>& entry,
                const std::string& key, const Json& value,
                const std::shared_ptr<const Recipe>& recipe, FieldContext& context) {
    if (key == "name") {
      object.name = value;
    } else if (key == "tag") {
      object.tag = value;
    } else if (key == "layer") {
      const int layer = world_.layers.Find(value.get<std::string>());
      if (layer < 0) throw DataError(Text("there is no layer ", value.dump()));
      object.SetLayer(layer);
    } else if (key == "off") {
      object.Switch(!value.get<bool>());
    } else if (key == "outlives") {
      object.OutliveScenes();
    } else if (key == "at") {
      Vec2 position;
      ReadValue(value, position, context);
      object.SetLocalPosition(position);
    } else if (key == "turn") {
      object.SetLocalRotation(value);
    } else if (key == "scale") {
      Vec2 scale;
      if (value.is_number()) {
        scale = Vec2{1, 1} * value.get<float>();
      } else {
        ReadValue(value, scale, context);
      }
      object.SetLocalScale(scale);
    } else if (key == "children") {
      for (const Json& child : value)
        BuildObject({entry, &child}, recipe->file, object, recipe->top);
    } else if (key == "set") {
      // The changes keep this entry's recipe, so references in them start from the top of the file
      // that holds the "set", not from the template they change. An unknown path ends the loop;
      // changes made before it stay.
      for (const auto& [path, changes] : value.items()) {
        const Ref<SceneObject> target = object.Child(path);
        if (!target) throw DataError(Text("there is no object ", path));
        Apply(*target, {entry, &changes}, recipe);
      }
    } else if (key != "template") {
      // Serves only to suggest a near name. A new key needs both a branch above and a place here;
      // "template" has no branch because BuildObject has dealt with it.
      static const std::vector<std::string_view> known = {"name", "tag",      "layer",   "off",
                                                          "at",   "turn",     "scale",   "outlives",
                                                          "set",  "template", "children"};
      throw DataError(Text("unknown entry", detail::Nearest(key, known)));
    }
  }

  void AddComponents(SceneObject& object, const std::string& className, const Json& fields,
                     const std::shared_ptr<const Recipe>& recipe) {
    const ComponentClass* kind = Catalogue::Find(className);
    if (!kind)
      throw DataError(Text("unknown component", detail::Nearest(className, Catalogue::Names())));
    // Components are matched by position within their class. If the template has two and the entry
    // lists three, the first two are changed and the third is added; a single entry that is no
    // list changes the first.
    std::vector<Component*> existing;  // from the template that this entry changes
    for (const auto& component : object.components())
      if (&component->type() == kind->type) existing.push_back(component.get());
    const size_t count = fields.is_array() ? fields.size() : 1;
    for (size_t i = 0; i < count; ++i) {
      Component& component =
          i < existing.size() ? *existing[i] : object.Add(kind->make(), *kind->type);
      readings_.push_back(
          {&object, recipe, kind, &component, fields.is_array() ? &fields[i] : &fields});
    }
  }

  World& world_;
  std::vector<Reading> readings_;
  const SceneObject* original_ = nullptr;
  SceneObject* copy_ = nullptr;
};

}  // namespace

SceneFiles::SceneFiles(std::shared_ptr<FileStore> content) : content_(std::move(content)) {
  const std::string order = "scenes/order.json";
  Guarded(order, [&] {
    names_ = Json::parse(content_->Read(order).value_or("")).get<std::vector<std::string>>();
  });
  // The game would begin with whatever scene comes first by name.
  if (names_.empty()) throw DataError(order + " is damaged");
  for (const std::string& file : content_->List("scenes")) {
    // "scenes/Menu.json" has 16 characters; without the 7 of the folder and the 5 of the ending,
    // "Menu" remains. Names that the order file lists already are not added twice.
    constexpr std::string_view kFolder = "scenes/", kEnding = ".json";
    if (!file.ends_with(kEnding) || file == order) continue;
    const std::string name =
        file.substr(kFolder.size(), file.size() - kFolder.size() - kEnding.size());
    if (std::find(names_.begin(), names_.end(), name) == names_.end()) names_.push_back(name);
  }
}

bool SceneFiles::Has(std::string_view scene) const { return !NameOf(scene).empty(); }

std::string SceneFiles::NameOf(std::string_view scene) const {
  for (const std::string& name : names_)
    if (detail::EqualIgnoringCase(name, scene)) return name;
  return "";
}

float SceneFiles::Prepare(std::string_view) { return 1; }

void SceneFiles::Build(World& world, std::string_view scene) {
  const std::string name = NameOf(scene);
  const std::string path = "scenes/" + name + ".json";
  const bool isRead = Guarded(path, [&] {
    const auto text = content_->Read(path);
    if (!text) throw DataError("there is no such file");
    const auto json = std::make_shared<const Json>(Json::parse(*text));
    Builder builder(world);
    for (const Json& object : json->at("objects"))
      builder.BuildObject({json, &object}, name, nullptr, Ref<SceneObject>());
    builder.ReadAllFields();
  });
  // A scene file that failed is named before any resource; otherwise the first failed resource is.
  const std::vector<std::string>& damaged = world.resources.failures();
  if (whenDamaged && (!isRead || !damaged.empty()))
    whenDamaged(world, isRead ? damaged.front() : path);
}

Ref<SceneObject> CreateFromTemplate(std::string_view path, Ref<SceneObject> parent) {
  World& world = World::Current();
  const Asset<TemplateFile> source = world.resources.Load<TemplateFile>(path);
  if (!source && parent) Log::Error(parent->Path(), " lacks template \"", path, '"');
  if (!source) return nullptr;
  Ref<SceneObject> object;
  world.Build([&] {
    Builder builder(world);
    object = builder.BuildObject(source->entry, std::string(path), parent);
    builder.ReadAllFields();
  });
  return object;
}

Ref<SceneObject> Clone(const SceneObject& original) {
  if (!original.recipe) throw DataError(Text(original.Path(), " came from no file"));
  World& world = original.world();
  Ref<SceneObject> copy;
  world.Build([&] {
    Builder builder(world);
    const Recipe& recipe = *original.recipe;
    builder.CopyFrom(original);
    // A copied top must be its own top, or its paths would start at the original. A part of a
    // template keeps the original's top, and InCopy then leads what lies inside the original into
    // the copy. For a scene object the top is absent, and stays so.
    const bool isTop = recipe.top == &original;
    copy = builder.BuildObject(recipe.entry, recipe.file, original.parent(),
                               isTop ? std::nullopt : std::optional(recipe.top));
    builder.ReadAllFields();
  });
  return copy;
}

}  // namespace engine
