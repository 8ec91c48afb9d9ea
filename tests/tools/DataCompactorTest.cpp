/*
 * Checks that DataCompactor and DataDecompactor agree on a text of packed bits. The text holds no
 * widths or types, so a reader must ask for the values in the order and with the widths they were
 * written.
 */
#include <gtest/gtest.h>

#include <cstdint>
#include <limits>
#include <stdexcept>

#include "tools/codec/DataDecompactor.h"

namespace game {
namespace {

TEST(DataCompactorTest, TheTextStaysAsItIs) {
  DataCompactor writer;
  EXPECT_EQ(writer.CompactData(), "");
  writer.PutInt(5, 3);
  writer.PutBool(true);
  writer.PutFloat(1.25f, 8);
  writer.PutInt(-3, 2);
  EXPECT_EQ(writer.CompactData(), "xyC");
}

TEST(DataCompactorTest, ValuesComeBackAcrossWordsAndZerosFollowTheEnd) {
  // A width counts the magnitude only: 77 alone fills 7 bits, and -77 still comes back from 7.
  const std::pair<std::int32_t, int> cases[] = {
      {0, 31}, {std::numeric_limits<std::int32_t>::min(), 32}, {2147483647, 31}, {-77, 7}, {0, 31}};
  DataCompactor writer;
  writer.PutFloat(0.125f, 15);
  writer.PutFloat(0.375f, 15);
  for (const auto& [value, bits] : cases) writer.PutInt(value, bits);
  DataDecompactor reader;
  reader.DecompactData(writer.CompactData());
  // A refused text leaves the reader with what it held before, as the reads below show.
  EXPECT_THROW(reader.DecompactData("no code!"), std::invalid_argument);
  // PutFloat stores hundredths, with halves rounded to the even number: 12.5 becomes 12 and 37.5
  // becomes 38.
  EXPECT_EQ(reader.GetInt(15), 12);
  EXPECT_EQ(reader.GetInt(15), 38);
  for (const auto& [value, bits] : cases) EXPECT_EQ(reader.GetInt(bits), value);
  for (int i = 0; i < 5; ++i) EXPECT_EQ(reader.GetInt(32), 0);
}

// Reads past the end give 0, so a cut text could pass for real zeros; only the end mark tells them
// apart. Every shorter length is tried, down to the empty text.
TEST(DataCompactorTest, AMarkedTextIsRefusedWhereverItIsCut) {
  DataCompactor writer;
  for (const int value : {-5, 0, 70000}) writer.PutInt(value, 20);
  writer.PutEndMark();
  const std::string text = writer.CompactData();
  const auto read = [&text](size_t length) {
    DataDecompactor reader;
    reader.DecompactData(text.substr(0, length));
    for (int i = 0; i < 3; ++i) reader.GetInt(20);
    reader.TakeEndMark();
  };
  for (size_t length = 0; length < text.size(); ++length)
    EXPECT_THROW(read(length), std::invalid_argument) << length;
  EXPECT_NO_THROW(read(text.size()));
}

}  // namespace
}  // namespace game
