/*
 * Gives the tests of the user interface a small world that they can load, touch and look at. Load
 * wraps a test's elements in a scene with a camera and a canvas, and the world reads it through
 * Content like any other scene. Touch, Lift and Type leave a deed with Hand and run one frame, in
 * which the world's input picks it up. What is drawn into a Notebook is kept as numbers, so
 * nothing is rendered.
 */
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/data/SceneFiles.h"
#include "engine/draw/DrawComponents.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/UiComponents.h"

namespace engine {

// Notes the pictures that are drawn.
struct Notebook : Painter {
  struct Picture {
    Rect area;
    Vec2 uv;
    Color color;
  };
  // One call makes one picture, which takes its uv and colour from the first vertex, so there must
  // be at least one.
  void DrawTriangles(const Texture*, std::span<const Vertex> vertices, std::span<const int> indices,
                     Blend) override {
    Rect area{vertices[0].position, vertices[0].position};
    for (const Vertex& vertex : vertices) area = area.With(vertex.position);
    pictures.push_back({area, vertices[0].uv, vertices[0].color});
    for (size_t i = 0; i < indices.size(); i += 3) {
      // Half the cross product of two sides is a triangle's area: sides (3, 0) and (3, 2) give 6 /
      // 2 = 3. The absolute value makes the winding irrelevant, and triangles that overlap count
      // twice.
      const Vec2 a = vertices[indices[i]].position;
      covered += std::abs(Cross(vertices[indices[i + 1]].position - a,
                                vertices[indices[i + 2]].position - a)) /
                 2;
    }
  }
  // Clips are ignored, so parts outside them are noted and counted too.
  void PushClip(const Rect&) override {}
  void PopClip() override {}

  std::vector<Picture> pictures;
  float covered = 0;
};

// A scene with one canvas, 1280 x 720, that holds what a test gives.
struct UiTest : testing::Test {
  struct Phone : Device {
    Vec2 ScreenSize() const override { return size; }
    Vec2 size{1280, 720};
  };
  struct Hand : InputSource {
    std::function<void(Input&)> act;
    void Poll(Input& input) override {
      // The deed is taken out before it runs, so it happens in a single frame.
      if (act) std::exchange(act, nullptr)(input);
    }
  };
  // The shipped content with one more scene.
  struct Content : MemoryFiles {
    std::optional<std::string> Read(const std::string& path) const override {
      const auto own = MemoryFiles::Read(path);
      return own ? own : shipped->Read(path);
    }
    std::vector<std::string> List(const std::string& folder) const override {
      // Scenes are listed from the test's own files alone, though a shipped one can still be read
      // by its path.
      return folder == "scenes" ? MemoryFiles::List(folder) : shipped->List(folder);
    }
    std::shared_ptr<FileStore> shipped = OpenContent();
  };

  UiTest() {
    AddDrawComponents();
    AddUiComponents();
  }

  // Takes objects in JSON, separated by commas. Two frames have passed when it returns, so places
  // and sizes can be asked at once.
  void Load(const std::string& children) {
    content->files["scenes/Ui.json"] = R"({"objects": [{"name": "Camera", "Camera": {}},
        {"name": "Canvas", "Canvas": {}, "children": [)" +
                                       children + "]}]}";
    world.services.scenes = std::make_shared<SceneFiles>(content);
    world.LoadScene("Ui");
    world.Frame();
    world.Frame();
  }
  Ref<SceneObject> Get(const std::string& path) { return world.Find("Canvas/" + path); }

  // A frame in which fingers do something. Places are pixels from the screen's bottom left corner.
  void Touch(Vec2 place, int finger = 0) {
    hand->act = [=](Input& input) { input.SetTouch(finger, place, true); };
    world.Frame();
  }
  void Lift(Vec2 place, int finger = 0) {
    hand->act = [=](Input& input) { input.SetTouch(finger, place, false); };
    world.Frame();
  }
  void Tap(Vec2 place) {
    Touch(place);
    Lift(place);
  }
  void Type(const std::string& text) {
    hand->act = [=](Input& input) { input.Type(text); };
    world.Frame();
  }

  std::shared_ptr<Phone> phone = std::make_shared<Phone>();
  std::shared_ptr<Content> content = std::make_shared<Content>();
  std::shared_ptr<Hand> hand = std::make_shared<Hand>();
  // Declared last because it is built from the three above.
  World world{Services{.device = phone, .input = hand, .content = content}};
};

}  // namespace engine
