/*
 * These tests play the real sound files through a world and measure what its recording holds. One
 * checks that each file is neither distorted nor nearly silent, the other that the music joins its
 * end to its start smoothly. The recording runs on through a whole test, so each sound is measured
 * from the length that the recording had when it began.
 */
#include <gtest/gtest.h>

#include <cmath>

#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/SoundSource.h"
#include "engine/sound/Sounds.h"

namespace engine {
namespace {

class SoundContentTest : public testing::Test {
 protected:
  SoundSource& Play(const std::string& path) {
    SoundSource& source = world.Create(path).Add<SoundSource>();
    source.clip = world.resources.Load<SoundClip>(path);
    source.loop = true;
    source.Play();
    return source;
  }

  World world{Services{.content = OpenContent()}};
  const SoundRecording& heard = world.Get<Sounds>().Record();
};

TEST_F(SoundContentTest, EverySoundIsHeardUndistorted) {
  const std::vector<std::string> files = world.services.content->List("sounds");
  EXPECT_GT(files.size(), 100u);
  for (const std::string& file : files) {
    // The path without "sounds/" and without its ending is the name to load by.
    const size_t folder = std::string("sounds/").size();
    const SoundSource& source = Play(file.substr(folder, file.rfind('.') - folder));
    ASSERT_TRUE(source.clip) << file;
    const float begin = heard.length();
    world.RunFor(std::min(source.clip->length(), 3.0f));
    const float peak = heard.Peak(begin, heard.length());
    EXPECT_LT(peak, 1) << file;
    EXPECT_GT(peak, 0.02f) << file;
    source.object().Destroy();
    // Gives the destroyed source time to fall silent, so that it does not leak into the next
    // measurement.
    world.RunFor(0.1f);
  }
}

// The join may be no steeper than what the music does anyway around it.
TEST_F(SoundContentTest, MusicLoopsWithoutAClick) {
  for (const char* name : {"Menu", "Map1", "Map2", "Map3", "Map4", "Map5", "Boss"}) {
    SoundSource& source = Play(std::string("Music/") + name);
    const float begin = heard.length();
    const float length = source.clip->length();
    world.RunFor(length + 0.5f);
    const auto steepestStep = [&](float from, float to) {
      float steepest = 0;
      // The samples of both sides alternate, hence two for each moment, and i - 2 is the previous
      // sample of the same side.
      for (int i = std::lround(from * SoundRecording::kRate) * 2;
           i < to * SoundRecording::kRate * 2; ++i)
        steepest = std::max(steepest, std::abs(heard.samples[i] - heard.samples[i - 2]));
      return steepest;
    };
    const float join = begin + length;
    // One millisecond around the join is held against the 0.4 s before it, which stop just short
    // of the join so that a click cannot raise its own limit.
    EXPECT_LT(steepestStep(join - 0.0005f, join + 0.0005f),
              steepestStep(join - 0.4f, join - 0.001f))
        << name;
    source.object().Destroy();
    world.RunFor(0.1f);
  }
}

}  // namespace
}  // namespace engine
