#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>

#include "core/Game.h"
#include "engine/Component.h"

namespace game {

// Packs random values, unpacks them, and logs each that came back changed.
class BitOperationTester : public Component {
 public:
  enum class DataType { INT, FLOAT, BOOL };
  struct Data {
    DataType dataType = DataType::INT;
    float floatData = 0;
    std::int32_t intData = 0;
    bool boolData = false;
    int bitSize = 0;
  };

  int numberTest = 100;

  void AtStart() override;

  BOOST_DESCRIBE_CLASS(BitOperationTester, (), (numberTest), (), ())
};

}  // namespace game
