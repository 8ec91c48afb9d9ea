/*
 * Creates an object from a template in memory to see that bodies and colliders can be written in
 * scene files. The component types are registered first, since the template refers to them by
 * name.
 */
#include "engine/physics/PhysicsComponents.h"

#include <gtest/gtest.h>

#include "engine/Log.h"
#include "engine/data/SceneFiles.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"

namespace engine {
namespace {

TEST(PhysicsComponentsTest, SceneFilesWriteBodiesAndColliders) {
  AddPhysicsComponents();
  const auto files = std::make_shared<MemoryFiles>();
  files->files["templates/Crate.json"] = R"({
    "Body": {"type": "Kinematic", "gravityScale": 2},
    "BoxCollider": [{"size": [1, 2], "isTrigger": true}, {"offset": [0, 3]}],
    "EdgeCollider": {"path": [[0, 0], [1, 0]], "isOneWay": true},
    "CharacterController": {"steepestSlope": 40}})";
  World world{Services{.content = files}};
  // The counter is static and may have been raised before, so only its change tells whether this
  // template caused an error.
  const int caught = Log::guardsCaught;
  const Ref<SceneObject> crate = CreateFromTemplate("Crate");
  EXPECT_EQ(Log::guardsCaught, caught);
  EXPECT_EQ(crate->Find<Body>()->type, Body::Type::Kinematic);
  const auto boxes = crate->FindAll<BoxCollider>();
  ASSERT_EQ(boxes.size(), 2u);
  EXPECT_TRUE(boxes[0]->isTrigger);
  EXPECT_EQ(boxes[0]->bounds().Size(), (Vec2{1, 2}));
  EXPECT_TRUE(crate->Find<EdgeCollider>()->isOneWay);
}

}  // namespace
}  // namespace engine
