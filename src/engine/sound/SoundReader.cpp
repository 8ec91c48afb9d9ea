/*
 * Lets libsndfile read a sound straight from memory and hands it out as stereo shorts. The library
 * gets callbacks that move a position within the file's bytes and find it through a pointer to
 * this reader, so the reader must stay where it was made. Read and Rewind share one place in the
 * sound.
 */
#include "engine/sound/SoundReader.h"

#include <sndfile.h>

#include <algorithm>
#include <cstring>
#include <stdexcept>

namespace engine {

SoundReader::SoundReader(std::string_view file) : file_(file) {
  static SF_VIRTUAL_IO memory{
      [](void* self) {
        return static_cast<sf_count_t>(static_cast<SoundReader*>(self)->file_.size());
      },
      [](sf_count_t offset, int whence, void* self) -> sf_count_t {
        SoundReader& reader = *static_cast<SoundReader*>(self);
        const sf_count_t size = static_cast<sf_count_t>(reader.file_.size());
        const sf_count_t from = whence == SEEK_SET   ? 0
                                : whence == SEEK_CUR ? reader.position_
                                                     : size;
        // Kept within the file, because substr in the next callback throws when it starts past the
        // end.
        return reader.position_ = std::clamp<sf_count_t>(from + offset, 0, size);
      },
      [](void* into, sf_count_t count, void* self) -> sf_count_t {
        SoundReader& reader = *static_cast<SoundReader*>(self);
        const std::string_view part = reader.file_.substr(reader.position_, count);
        std::memcpy(into, part.data(), part.size());
        reader.position_ += static_cast<long>(part.size());
        return static_cast<sf_count_t>(part.size());
      },
      [](const void*, sf_count_t, void*) -> sf_count_t { return 0; },
      [](void* self) -> sf_count_t { return static_cast<SoundReader*>(self)->position_; }};
  SF_INFO info{};
  handle_ = sf_open_virtual(&memory, SFM_READ, &info, this);
  if (!handle_) throw std::runtime_error(sf_strerror(nullptr));
  if (info.channels > 2) {
    // The destructor does not run when a constructor throws, so the handle is closed here.
    sf_close(handle_);
    throw std::runtime_error("a sound has one or two channels");
  }
  channels_ = info.channels;
  rate_ = info.samplerate;
  length_ = info.frames;
}

SoundReader::~SoundReader() { sf_close(handle_); }

int SoundReader::takes() const {
  std::uint32_t cues = 0;
  sf_command(handle_, SFC_GET_CUE_COUNT, &cues, sizeof cues);
  // A file without cues counts as one take, so callers can divide by the result.
  return std::max(static_cast<int>(cues), 1);
}

size_t SoundReader::Read(std::span<short> into) {
  const sf_count_t length = sf_readf_short(handle_, into.data(), into.size() / 2);
  // Mono samples fill at most the first half and are spread from the back, so that none is
  // overwritten before it is copied: 1 2 3 becomes 1 1 2 2 3 3.
  if (channels_ == 1)
    for (sf_count_t i = length - 1; i >= 0; --i) into[2 * i] = into[2 * i + 1] = into[i];
  return 2 * length;
}

void SoundReader::Rewind() { sf_seek(handle_, 0, SEEK_SET); }

}  // namespace engine
