#pragma once

#include <span>
#include <string_view>

struct sf_private_tag;  // the SNDFILE of libsndfile

namespace engine {

// Unpacks a sound file that is held in memory. The file must outlive its reader.
class SoundReader {
 public:
  explicit SoundReader(std::string_view file);  // throws when this is no sound
  ~SoundReader();
  SoundReader(const SoundReader&) = delete;
  SoundReader& operator=(const SoundReader&) = delete;

  int rate() const { return rate_; }       // samples a second, of each side
  long length() const { return length_; }  // samples of each side
  // How often it was recorded: the takes follow one another, equally long, and each has a cue.
  int takes() const;

  // Fills `into` with left and right in turn, as far as the sound goes; returns how many it wrote.
  size_t Read(std::span<short> into);
  void Rewind();

 private:
  std::string_view file_;
  long position_ = 0;  // bytes
  sf_private_tag* handle_ = nullptr;
  int channels_ = 0;
  int rate_ = 0;
  long length_ = 0;
};

}  // namespace engine
