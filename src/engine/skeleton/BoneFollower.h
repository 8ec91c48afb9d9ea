#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "engine/skeleton/Bone.h"

namespace engine {

// Keeps its object at a bone, after everything has moved.
class BoneFollower : public Component {
 public:
  static constexpr int kOrder = order::kFollowers;

  Ref<Skeleton> skeleton;
  std::string bone;
  bool turns = true;  // with the bone

  void AtStart() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(BoneFollower, (), (skeleton, bone, turns), (), ())

 private:
  Bone followed_;
};

}  // namespace engine
