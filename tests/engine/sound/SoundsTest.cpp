/*
 * Here sounds are played from tones made in memory and judged by the samples that the world would
 * have sent out. Recording starts with the fixture, and every test lets the world run from there,
 * so times given to the recording are seconds since the test began. Because the tone is a plain
 * sine, its peak, its loudness and its steepest step can all be worked out beforehand. A step well
 * above the tone's own is a click.
 */
#include "engine/sound/Sounds.h"

#include <gtest/gtest.h>

#include <cmath>
#include <cstring>

#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundRecording.h"
#include "engine/sound/SoundSource.h"

namespace engine {
namespace {

constexpr int kRate = SoundRecording::kRate;

// A mono WAV file with a sine of 100 Hz, whose whole waves close any loop of full 0.01 s.
std::string Tone(float seconds, float height) {
  std::vector<short> samples(std::lround(seconds * kRate));
  for (size_t i = 0; i < samples.size(); ++i)
    samples[i] = static_cast<short>(32767 * height * std::sin(2 * kPi * 100 * i / kRate));
  // Two bytes a sample. The header writes size + 36 because that field counts what follows the
  // first 8 bytes, and the header has 44. The numbers are copied as they lie in memory, so this
  // needs a little-endian machine.
  const std::uint32_t size = samples.size() * 2;
  const std::uint32_t header[] = {0x46464952, size + 36, 0x45564157, 0x20746d66, 16,  0x10001,
                                  kRate,      kRate * 2, 0x100002,   0x61746164, size};
  std::string file(sizeof header + size, '\0');
  std::memcpy(file.data(), header, sizeof header);
  std::memcpy(file.data() + sizeof header, samples.data(), size);
  return file;
}

class SoundsTest : public testing::Test {
 protected:
  Asset<SoundClip> Clip(const std::string& name) { return world.resources.Load<SoundClip>(name); }

  // The steepest step between two samples: a click shows as one that no tone could make.
  float SteepestStep() const {
    float steepest = 0;
    // Left and right alternate, so steps of two compare the left side with itself.
    for (size_t i = 2; i < heard.samples.size(); i += 2)
      steepest = std::max(steepest, std::abs(heard.samples[i] - heard.samples[i - 2]));
    return steepest;
  }

  void SetUp() override {
    files->files["sounds/Beep.wav"] = Tone(0.5f, 0.5f);
    // The name ends in .ogg, but the bytes are those of a WAV file as well. Its 0.7 s hold 70
    // whole waves, so the loop closes smoothly.
    files->files["sounds/Tune.ogg"] = Tone(0.7f, 0.5f);
  }

  std::shared_ptr<MemoryFiles> files = std::make_shared<MemoryFiles>();
  World world{Services{.content = files}};
  const SoundRecording& heard = world.Get<Sounds>().Record();
  SoundSource& source = world.Create("Radio").Add<SoundSource>();
};

// A sine of height h and frequency f rises by at most h * 2 * pi * f a second, which is divided
// here among the samples.
constexpr float kToneStep = 0.5f * 2 * kPi * 100 / kRate;  // of one tone at its steepest

TEST_F(SoundsTest, AClipIsHeardAtItsVolumeUntilItEnds) {
  source.clip = Clip("Beep");
  source.volume = 0.5f;
  source.Play();
  world.RunFor(0.45f);
  EXPECT_TRUE(source.IsPlaying());
  // The height 0.5 at volume 0.5 peaks at 0.25. The mean power of a sine is that of 0.25 / sqrt(2)
  // = 0.177, which is about -15 dB.
  EXPECT_NEAR(heard.Peak(0.1f, 0.4f), 0.25f, 0.01f);
  EXPECT_NEAR(heard.Loudness(0.1f, 0.4f), -15, 0.3f);
  world.RunFor(0.2f);
  EXPECT_FALSE(source.IsPlaying());
  EXPECT_EQ(heard.Peak(0.52f, 0.65f), 0);
}

TEST_F(SoundsTest, ASoundComesFromItsSideAndIsAboutAsLoudThere) {
  float middle = 0;
  // The middle comes first, since the other two are compared with its power.
  for (const float pan : {0.0f, -0.5f, 0.5f}) {
    source.PlayOnce(Clip("Beep"), 1, pan);
    world.RunFor(0.4f);
    float sides[2] = {};
    // Adds up the power of the last 0.05 s, which is five whole waves: even samples are the left
    // side, odd ones the right.
    for (size_t i = heard.samples.size() - kRate / 10; i < heard.samples.size(); ++i)
      sides[i % 2] += heard.samples[i] * heard.samples[i];
    const float power = sides[0] + sides[1];
    if (pan == 0) middle = power;
    // At a pan of 0.5 the difference is 0.9, so about 95% of the power is on that side.
    EXPECT_NEAR((sides[1] - sides[0]) / power, 1.8f * pan, 0.1f);
    EXPECT_NEAR(power / middle, 1, 0.4f);
    // Together with the 0.4 s above, this outlasts the beep of 0.5 s, so no two overlap.
    world.RunFor(0.2f);
  }
}

TEST_F(SoundsTest, PitchChangesLengthAndALoopGoesOn) {
  source.clip = Clip("Beep");
  source.pitch = 2;
  source.Play();
  // At double pitch the beep of 0.5 s takes 0.25 s.
  world.RunFor(0.3f);
  EXPECT_FALSE(source.IsPlaying());
  source.loop = true;
  source.Play();
  world.RunFor(2);
  EXPECT_TRUE(source.IsPlaying());
  EXPECT_GT(heard.Peak(2.2f, 2.3f), 0.4f);
}

TEST_F(SoundsTest, OneShotsOverlapAndDoNotCountAsPlaying) {
  source.volume = 0.5f;
  source.PlayOnce(Clip("Beep"));
  source.PlayOnce(Clip("Beep"), 0.5f);
  world.RunFor(0.2f);
  EXPECT_FALSE(source.IsPlaying());
  // Both shots start together, so their waves add up: 0.5 * 0.5 * 1 + 0.5 * 0.5 * 0.5 = 0.375.
  EXPECT_NEAR(heard.Peak(0.1f, 0.2f), 0.375f, 0.01f);
}

TEST_F(SoundsTest, PackedMusicLoopsWithoutAGapOrAClick) {
  source.clip = Clip("Tune");
  source.loop = true;
  source.Play();
  world.RunFor(3);
  EXPECT_LT(SteepestStep(), 1.1f * kToneStep);
  // In 3 s the tune of 0.7 s joins four times. A gap in any of these windows would pull its
  // loudness below that of the full tone, 0.5 / sqrt(2) or about -9 dB.
  for (float time = 0.1f; time < 2.9f; time += 0.1f)
    EXPECT_NEAR(heard.Loudness(time, time + 0.05f), -9, 0.3f);
}

TEST_F(SoundsTest, StoppingPausingAndHoldingNeverClick) {
  source.clip = Clip("Tune");
  source.loop = true;
  source.Play();
  world.RunFor(0.3025f);  // the tone is at full swing
  source.Pause();
  world.RunFor(0.2f);
  EXPECT_FALSE(source.IsPlaying());
  source.Resume();
  world.RunFor(0.3f);
  world.isPlayHeld = true;
  world.RunFor(0.2f);
  // A source held by the world still counts as playing, unlike a paused one.
  EXPECT_TRUE(source.IsPlaying());
  world.isPlayHeld = false;
  world.RunFor(0.3f);
  source.object().Switch(false);
  world.RunFor(0.2f);
  EXPECT_FALSE(source.IsPlaying());
  EXPECT_LT(SteepestStep(), 2 * kToneStep);
  // The tone is paused from about 0.3 to 0.5 s, held from 0.8 to 1 s and switched off from 1.3 s.
  // The windows start a little later, which leaves room for short fades.
  for (const float silence : {0.4f, 0.9f, 1.4f}) EXPECT_EQ(heard.Peak(silence, silence + 0.08f), 0);
  for (const float sound : {0.2f, 0.6f, 1.2f}) EXPECT_GT(heard.Peak(sound, sound + 0.08f), 0.45f);
}

TEST_F(SoundsTest, ACrossFadePutsTheNextClipInPlace) {
  source.clip = Clip("Tune");
  source.loop = true;
  source.Play();
  world.RunFor(1);
  source.CrossFade(Clip("Beep"), 1);
  world.RunFor(2);
  EXPECT_EQ(source.clip, Clip("Beep"));
  EXPECT_TRUE(source.IsPlaying());
  EXPECT_LT(SteepestStep(), 1.2f * kToneStep);
  // The fade began at 1 s and is over at 2 s. The beep lasts only 0.5 s, so hearing it here shows
  // that it took over the loop too.
  EXPECT_NEAR(heard.Peak(2.5f, 2.9f), 0.5f, 0.01f);
}

TEST_F(SoundsTest, WhenVoicesRunOutTheQuietOnesGiveWayAndMusicStays) {
  source.clip = Clip("Tune");
  source.loop = true;
  source.volume = 0.01f;
  source.Play();
  SoundSource& gun = world.Create("Gun").Add<SoundSource>();
  for (int shot = 0; shot < 3 * Sounds::kMostAtOnce; ++shot) {
    // Only the sixth shot is loud, and far more quiet ones follow than can sound at once. The
    // music is as quiet as they are, so its volume cannot be what keeps it.
    gun.PlayOnce(Clip("Beep"), shot == 5 ? 1 : 0.01f);
    if (shot % 8 == 0) world.RunFor(kFrameTime);
  }
  world.RunFor(0.05f);
  EXPECT_TRUE(source.IsPlaying());
  const float end = heard.length();
  // The loud shot alone peaks at 0.5. The wide margin allows for the many quiet ones on top.
  EXPECT_NEAR(heard.Peak(end - 0.02f, end), 0.5f, 0.35f);
}

TEST_F(SoundsTest, AFileThatIsNoSoundIsReportedAndPlaysNothing) {
  files->files["sounds/Broken.wav"] = "RIFF nonsense";
  source.clip = Clip("Broken");
  EXPECT_EQ(source.clip, nullptr);
  // Playing without a clip must do no harm and leave the source silent.
  source.Play();
  world.RunFor(0.1f);
  EXPECT_FALSE(source.IsPlaying());
}

}  // namespace
}  // namespace engine
