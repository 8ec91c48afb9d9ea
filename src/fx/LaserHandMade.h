#pragma once

#include <boost/describe/class.hpp>
#include <span>
#include <vector>

#include "core/Game.h"
#include "engine/draw/LineRenderer.h"

namespace game {

// A drawn beam whose texture flows. It hurts nobody: its owner decides where it runs and what it
// hits, and shows it in every frame.
class LaserHandMade : public Component {
 public:
  Ref<LineRenderer> lineRenderer;  // else the one on its own object
  std::vector<Material> materials;
  std::vector<Asset<Sprite>> textures;
  Color mainColor;                 // whenever it is switched on
  float speedChangeOffset = 1;     // widths of the texture a second
  Ref<SceneObject> startTransEff;  // glows at its two ends
  Ref<SceneObject> endTransEff;
  bool useFx = false;  // they move with the ends
  Vec2 offset;         // of the texture, as last shown

  void OnShow(float deltaTime, Vec2 startPos, Vec2 endPos);
  void OnShow(float deltaTime, std::span<const Vec2> listPos);
  void Off() { line().Switch(false); }  // the glows stay as they are

  void ActiveEff() { SwitchEffects(true); }
  void DisableEff() { SwitchEffects(false); }
  void ActiveEffStart(bool on);
  void ActiveEffEnd(bool on);

  void SetColor(Color color) { line().startColor = line().endColor = color; }
  void SetMainMaterials(int id);
  void SetAllMaterials() { line().materials = materials; }
  void SetTexture(int textureId) { material().texture = textures.at(textureId); }
  void SetMainTextureTilling(Vec2 tiling) { material().tiling = tiling; }
  Vec2 Tilling() { return material().tiling; }
  float GetSize() { return line().width; }
  void SetSize(float width) { line().width = width; }

  void WhenSwitchedOn() override { SetColor(mainColor); }

  BOOST_DESCRIBE_CLASS(LaserHandMade, (),
                       (lineRenderer, materials, textures, mainColor, speedChangeOffset,
                        startTransEff, endTransEff, useFx),
                       (), ())

 private:
  LineRenderer& line();
  Material& material() { return line().materials.at(0); }
  void SwitchEffects(bool on);
};

}  // namespace game
