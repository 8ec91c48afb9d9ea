/*
 * Turns described component classes into table entries that make, recognise, fill and call them
 * without the caller knowing their type. Describe wraps each of these in a function that casts
 * back to T, so a component passed to readFields or bind has to be of that class already. An
 * operation runs in two steps: bind ties it to a target and a fixed argument, and the function
 * that it returns takes the event's value at each call.
 */
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/data/Fields.h"

namespace engine {

// A member function that scene files may call.
struct Operation {
  std::string_view name;
  std::function<void(const EventValue&)> (*bind)(Ref<Component> target, const Json& with);
};

// A component class as scene files see it.
struct ComponentClass {
  const ComponentType* type;
  std::unique_ptr<Component> (*make)();
  bool (*isInstance)(Component& component);
  void (*readFields)(const Json& json, Component& component, FieldContext& context);
  std::vector<Operation> operations;

  bool IsInstance(Component& component) const { return isInstance(component); }
  const Operation* FindOperation(std::string_view name) const;
};

// The table of contents: every component class that a scene or template may name. Each folder
// lists its classes in one function, and the program calls these functions once.
class Catalogue {
 public:
  template <class... T>
  static void Add() {
    (Add(Describe<T>()), ...);
  }
  static const ComponentClass* Find(std::string_view name);
  static std::vector<std::string_view> Names();

 private:
  static void Add(ComponentClass kind);
  template <class T>
  static ComponentClass Describe();
};

namespace detail {

// A given `with` wins over the event's value. If neither suits, the argument keeps its default,
// such as 0 or false. An event value of 2.7 reaches an int argument as 2.
template <class Argument>
Argument ArgumentOf(const Json& with, const EventValue& value) {
  Argument argument{};
  // This context has no world and finds no objects, so assets and references cannot be given as
  // arguments.
  FieldContext context("argument");
  if (!with.is_null()) {
    ReadValue(with, argument, context);
  } else if constexpr (std::is_same_v<Argument, bool> || std::is_same_v<Argument, std::string>) {
    if (const Argument* own = std::get_if<Argument>(&value)) argument = *own;
  } else if constexpr (std::is_arithmetic_v<Argument>) {
    if (const float* own = std::get_if<float>(&value)) argument = static_cast<Argument>(*own);
  }
  return argument;
}

template <class T, class Result, class Class>
void Invoke(T& target, Result (Class::*function)(), const Json&, const EventValue&) {
  (target.*function)();
}
template <class T, class Result, class Class, class Argument>
void Invoke(T& target, Result (Class::*function)(Argument), const Json& with,
            const EventValue& value) {
  (target.*function)(ArgumentOf<std::remove_cvref_t<Argument>>(with, value));
}

}  // namespace detail

template <class T>
ComponentClass Catalogue::Describe() {
  using namespace boost::describe;
  ComponentClass kind{
      &TypeOf<T>(), []() -> std::unique_ptr<Component> { return std::make_unique<T>(); },
      [](Component& component) { return dynamic_cast<T*>(&component) != nullptr; },
      [](const Json& json, Component& component, FieldContext& context) {
        ReadFields(json, static_cast<T&>(component), context);
      }};
  using Functions = describe_members<T, mod_public | mod_function | mod_inherited>;
  // Invoke has forms for no argument and for one, so a class that describes a public function with
  // two does not compile.
  boost::mp11::mp_for_each<Functions>([&](auto function) {
    using Function = decltype(function);
    kind.operations.push_back(
        {Function::name,
         [](Ref<Component> target, const Json& with) -> std::function<void(const EventValue&)> {
           // The target is tested at each call, since it may be gone by the time the event comes.
           return [target, with](const EventValue& value) {
             if (target)
               detail::Invoke(static_cast<T&>(*target), Function::pointer, with, value);
           };
         }});
  });
  return kind;
}

}  // namespace engine
