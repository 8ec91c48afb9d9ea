/*
 * Plays clips through OpenAL on a fixed number of voices. Start gives a voice its clip; Set,
 * called again and again, passes on gain and pitch, refills packed sounds and starts, pauses or
 * resumes the source; Stop frees the voice. Plain clips share buffers that takes_ keeps for each
 * clip, while a packed one is unpacked bit by bit into its voice's own pieces. The calls act on
 * the current context, so MakeCurrent has to come first.
 */
#include "engine/sound/SoundOutput.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

#include <array>

#include "engine/Log.h"
#include "engine/Math.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundReader.h"

namespace engine {
namespace {

constexpr int kPieces = 4;             // of a packed sound, unpacked ahead of what is heard
constexpr float kPieceLength = 0.25f;  // s
constexpr float kLevelOfOneDirection = 0.84f;

}  // namespace

struct SoundOutput::Context {
  ALCdevice* device;
  ALCcontext* context;

  Context(ALCdevice* device, const ALCint* attributes)
      : device(device), context(alcCreateContext(device, attributes)) {}
  ~Context() {
    // OpenAL does not destroy a context that is current, and the device can close only once its
    // context is gone.
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(context);
    alcCloseDevice(device);
  }
};

struct SoundOutput::Voice {
  ALuint source = 0;
  Asset<SoundClip> clip;
  std::unique_ptr<SoundReader> packed;  // only of a packed sound
  std::array<ALuint, kPieces> pieces{};
  std::vector<ALuint> emptyPieces;
  float level = 1;  // that makes up for what its place does to it
  float gain = 0;
  float pitch = 1;
  bool loops = false;
};

std::unique_ptr<SoundOutput> SoundOutput::ToDevice(int voices) {
  ALCdevice* device = alcOpenDevice(nullptr);
  if (!device) return nullptr;
  const ALCint attributes[] = {
      ALC_MONO_SOURCES, voices, ALC_HRTF_SOFT, ALC_FALSE, ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE, 0};
  auto context = std::make_unique<Context>(device, attributes);
  // The Context closes the device as it goes out of scope.
  if (!context->context) return nullptr;
  std::unique_ptr<SoundOutput> output(new SoundOutput(std::move(context), voices));
  alListenerf(AL_GAIN, kDeviceGain);
  return output;
}

// Without a device's gain and limiter, so that what is too loud can be measured.
std::unique_ptr<SoundOutput> SoundOutput::ToMemory(int voices, int rate) {
  const ALCint attributes[] = {ALC_FORMAT_CHANNELS_SOFT,
                               ALC_STEREO_SOFT,
                               ALC_FORMAT_TYPE_SOFT,
                               ALC_FLOAT_SOFT,
                               ALC_FREQUENCY,
                               rate,
                               ALC_MONO_SOURCES,
                               voices,
                               ALC_HRTF_SOFT,
                               ALC_FALSE,
                               ALC_OUTPUT_LIMITER_SOFT,
                               ALC_FALSE,
                               0};
  auto context = std::make_unique<Context>(alcLoopbackOpenDeviceSOFT(nullptr), attributes);
  return std::unique_ptr<SoundOutput>(new SoundOutput(std::move(context), voices));
}

SoundOutput::SoundOutput(std::unique_ptr<Context> context, int voices)
    : context_(std::move(context)), voices_(voices) {
  // Sources and buffers are made in whichever context is current.
  MakeCurrent();
  for (Voice& voice : voices_) {
    alGenSources(1, &voice.source);
    // OpenAL starts sources at gain 1. Set sends only changes, so the source has to agree with the
    // voice's gain of 0.
    alSourcef(voice.source, AL_GAIN, voice.gain);
    alGenBuffers(kPieces, voice.pieces.data());
    voice.emptyPieces.reserve(kPieces);
  }
}

SoundOutput::~SoundOutput() = default;  // the context takes its sources and buffers with it

void SoundOutput::MakeCurrent() const { alcMakeContextCurrent(context_->context); }

void SoundOutput::Pause(bool paused) {
  if (paused) {
    alcDevicePauseSOFT(context_->device);
  } else {
    alcDeviceResumeSOFT(context_->device);
  }
}

void SoundOutput::Render(int length, std::vector<float>& into) {
  const size_t begin = into.size();
  into.resize(begin + 2 * length);
  alcRenderSamplesSOFT(context_->device, into.data() + begin, length);
}

// Expects a voice that is new or has been through Stop: after a sound has run out, the source is
// in AL_STOPPED, from which Set does not start a plain clip. Nothing is heard until Set is called.
void SoundOutput::Start(int index, const Asset<SoundClip>& clip, float pan) {
  Voice& voice = voices_[index];
  voice.clip = clip;
  Place(voice, clip->isPacked ? 0 : pan);
  if (clip->isPacked) {
    voice.packed = std::make_unique<SoundReader>(clip->file);
    voice.emptyPieces.assign(voice.pieces.begin(), voice.pieces.end());
  } else {
    alSourcei(voice.source, AL_BUFFER, static_cast<ALint>(NextTakeOf(clip)));
  }
}

// In the middle, left stays left, at full level. Elsewhere both sides come from one direction.
void SoundOutput::Place(Voice& voice, float pan) {
  // Pan 1 gives -30 degrees, the right speaker; pan -0.5 gives 15 degrees to the left.
  const ALfloat angle = -pan * kPi / 6;  // to the left; the speakers stand at 30 degrees
  const ALfloat angles[] = {angle, angle};
  alSourcei(voice.source, AL_DIRECT_CHANNELS_SOFT, pan == 0);
  alSourcefv(voice.source, AL_STEREO_ANGLES, angles);
  voice.level = pan == 0 ? 1 : kLevelOfOneDirection;
}

void SoundOutput::Set(int index, float gain, float pitch, bool loops, bool isStill) {
  Voice& voice = voices_[index];
  const ALint state = StateOf(voice);
  // Read before the gain changes: a source is paused only if the call before this one had already
  // silenced it. So a pause takes two calls, and so does coming back to full gain.
  const bool isSilent = voice.gain == 0;
  // A sound is silent for a frame before and after a pause: cut at full swing, it would click.
  gain *= isStill || state == AL_PAUSED ? 0 : voice.level;
  if (gain != voice.gain) alSourcef(voice.source, AL_GAIN, voice.gain = gain);
  if (pitch != voice.pitch) alSourcef(voice.source, AL_PITCH, voice.pitch = pitch);
  if (loops != voice.loops) {
    voice.loops = loops;
    // Unpack loops a packed sound itself; a looping source would repeat its queued pieces and
    // never give them back.
    if (!voice.packed) alSourcei(voice.source, AL_LOOPING, loops);
  }
  // Comes before the play call, so that a packed sound has pieces queued when it starts.
  if (voice.packed) Refill(voice);

  // A packed source also stops when its pieces are used up too soon. If fewer than all 4 are empty
  // after the refill, there is more to hear and it plays on; if all are, the sound is over.
  const bool hasRunDry = state == AL_STOPPED && voice.packed && voice.emptyPieces.size() < kPieces;
  if (isStill) {
    if (state == AL_PLAYING && isSilent) alSourcePause(voice.source);
  } else if (state == AL_INITIAL || state == AL_PAUSED || hasRunDry) {
    alSourcePlay(voice.source);
  }
}

void SoundOutput::Stop(int index) {
  Voice& voice = voices_[index];
  // Brings the source back to its initial state, where OpenAL lets its buffer be changed and Set
  // will start it. Buffer 0 then takes off queued pieces too.
  alSourceRewind(voice.source);
  alSourcei(voice.source, AL_BUFFER, 0);
  alSourcei(voice.source, AL_LOOPING, AL_FALSE);
  voice.loops = false;
  voice.packed = nullptr;
  // Let go only after the buffer is off the source: this reference keeps ForgetUnusedBuffers from
  // deleting a buffer in use, which OpenAL refuses.
  voice.clip = nullptr;
}

bool SoundOutput::IsSounding(int voice) const {
  const int state = StateOf(voices_[voice]);
  return state == AL_PLAYING || state == AL_PAUSED;
}

int SoundOutput::StateOf(const Voice& voice) {
  ALint state = 0;
  alGetSourcei(voice.source, AL_SOURCE_STATE, &state);
  return state;
}

unsigned SoundOutput::NextTakeOf(const Asset<SoundClip>& clip) {
  auto known = takes_.find(clip);
  if (known == takes_.end()) {
    ForgetUnusedBuffers();
    known = takes_.emplace(clip, LoadTakes(*clip)).first;
  }
  Takes& takes = known->second;
  // Takes go round in turn: of three, 0, 1, 2 and then 0 again.
  return takes.buffers[takes.next++ % takes.buffers.size()];
}

SoundOutput::Takes SoundOutput::LoadTakes(const SoundClip& clip) {
  SoundReader reader(clip.file);
  // Room for exactly one take, so each Read below stops where the next begins: 96000 samples in 2
  // takes need 48000 * 2 shorts.
  unpacked_.resize(reader.length() / reader.takes() * 2);
  Takes takes{.buffers = std::vector<unsigned>(reader.takes())};
  alGenBuffers(reader.takes(), takes.buffers.data());
  for (const ALuint buffer : takes.buffers) {
    const size_t size = reader.Read(unpacked_) * sizeof(short);
    alBufferData(buffer, AL_FORMAT_STEREO16, unpacked_.data(), static_cast<ALsizei>(size),
                 reader.rate());
  }
  return takes;
}

void SoundOutput::ForgetUnusedBuffers() {
  std::erase_if(takes_, [](const auto& entry) {
    const auto& [clip, takes] = entry;
    // The map's own key is one reference, so a count of 1 means that no voice or other owner has
    // the clip.
    const bool isUnused = clip.use_count() == 1;
    if (isUnused) alDeleteBuffers(std::ssize(takes.buffers), takes.buffers.data());
    return isUnused;
  });
}

void SoundOutput::Refill(Voice& voice) {
  ALint heard = 0;
  alGetSourcei(voice.source, AL_BUFFERS_PROCESSED, &heard);
  for (; heard > 0; --heard) {
    ALuint piece = 0;
    alSourceUnqueueBuffers(voice.source, 1, &piece);
    voice.emptyPieces.push_back(piece);
  }
  // A piece leaves the list only once it is filled and queued. When the sound is over the pieces
  // stay there, and Set tells the end by their number.
  while (!voice.emptyPieces.empty() && Unpack(voice, voice.emptyPieces.back())) {
    alSourceQueueBuffers(voice.source, 1, &voice.emptyPieces.back());
    voice.emptyPieces.pop_back();
  }
}

// False once the sound is over.
bool SoundOutput::Unpack(Voice& voice, unsigned piece) {
  SoundReader& reader = *voice.packed;
  unpacked_.resize(static_cast<size_t>(kPieceLength * reader.rate()) * 2);
  const std::span<short> room(unpacked_);
  size_t size = reader.Read(room);
  // Goes on from the start within the same piece, so a loop has no gap; a sound shorter than a
  // piece goes round several times.
  while (voice.loops && size < room.size()) {
    reader.Rewind();
    const size_t more = reader.Read(room.subspan(size));
    // A sound without samples would keep this loop going forever.
    if (more == 0) break;
    size += more;
  }
  if (size == 0) return false;
  alBufferData(piece, AL_FORMAT_STEREO16, unpacked_.data(),
               static_cast<ALsizei>(size * sizeof(short)), reader.rate());
  return true;
}

}  // namespace engine
