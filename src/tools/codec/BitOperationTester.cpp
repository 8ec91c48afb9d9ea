/*
 * Tests the codec by a round trip at the start of the scene. PutRandom packs each value and
 * remembers it with its bit size; AtStart then unpacks the text in the same order and compares.
 */
#include "tools/codec/BitOperationTester.h"

#include <cmath>
#include <limits>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Log.h"
#include "engine/Random.h"
#include "tools/codec/BitOperationUtils.h"
#include "tools/codec/DataDecompactor.h"

namespace game {
namespace {

using Sample = BitOperationTester::Data;
using SampleType = BitOperationTester::DataType;

constexpr int kHundredths = 100;
constexpr float kLargestFloat = 100000;

Sample PutRandom(DataCompactor& compactor) {
  using Limits = std::numeric_limits<std::int32_t>;
  Sample item{static_cast<SampleType>(RandomBelow(0, 3))};
  if (item.dataType == SampleType::INT) {
    item.intData = RandomBelow(Limits::min(), Limits::max());
    item.bitSize = BitOperationUtils::GetBitSize(item.intData);
    compactor.PutInt(item.intData, item.bitSize);
    Log::Info("dkmINT:", item.intData);
  } else if (item.dataType == SampleType::FLOAT) {
    // PutFloat keeps hundredths only, so anything finer would come back as a mismatch.
    item.floatData =
        std::nearbyint(RandomReal(-kLargestFloat, kLargestFloat) * kHundredths) / kHundredths;
    // The factor has to equal DataCompactor::DEFAULT_PRECISION, by which PutFloat multiplies. A
    // smaller one could give too few bits and cut off the highest.
    item.bitSize = BitOperationUtils::GetBitSize(item.floatData, kHundredths);
    compactor.PutFloat(item.floatData, item.bitSize);
    Log::Info("dkmFLOAT:", item.floatData);
  } else {
    item.boolData = RandomBelow(0, 2) == 1;
    compactor.PutBool(item.boolData);
    Log::Info("dkmBOOL:", item.boolData);
  }
  return item;
}

template <class T>
void Compare(std::string_view kind, T read, T put) {
  if (read != put) Log::Error("Wrong ", kind, ": ", read, " --- ", put);
}

}  // namespace

void BitOperationTester::AtStart() {
  // Logs 7, as -0.85 becomes -85 and 85 is 1010101 in binary. The next line logs 32 ones.
  Log::Info(BitOperationUtils::GetBitSize(-0.85f, kHundredths));
  Log::Info(BitOperationUtils::GetStringRepresentation(-1));
  DataCompactor compactor;
  std::vector<Data> items;
  for (int i = 0; i < numberTest; ++i) items.push_back(PutRandom(compactor));
  compactor.PutEndMark();
  const std::string text = compactor.CompactData();
  Log::Info("____", text);

  DataDecompactor reader;
  reader.DecompactData(text);
  // The first number counts items, the second words of 32 bits, so they need not agree.
  Log::Info("1: ", items.size(), "___ 2", reader.data.size());
  // Each item must be read with the size it was put with: one bit too many or too few would shift
  // all that follow.
  for (const Data& item : items) {
    if (item.dataType == DataType::INT) Compare("Int", reader.GetInt(item.bitSize), item.intData);
    if (item.dataType == DataType::FLOAT)
      Compare("Float", reader.GetFloat(item.bitSize), item.floatData);
    if (item.dataType == DataType::BOOL) Compare("Bool", reader.GetBool(), item.boolData);
  }
  // Throws if the bit after the last item is not set.
  reader.TakeEndMark();
}

}  // namespace game
