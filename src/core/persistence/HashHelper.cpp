/*
 * Computes MD5 and SHA-256 digests with OpenSSL and writes them as hexadecimal text. md5 first
 * reduces the text to one byte for each UTF-16 unit, whereas the other two hash the bytes as
 * given.
 */
#include "core/persistence/HashHelper.h"

#include <openssl/evp.h>

#include <stdexcept>

#include "core/Game.h"
#include "engine/Utf8.h"

namespace game {
namespace {

std::string HexDigest(std::string_view bytes, const EVP_MD* algorithm) {
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned size = 0;
  if (!EVP_Digest(bytes.data(), bytes.size(), digest, &size, algorithm, nullptr))
    throw std::runtime_error("this machine cannot compute digests");
  std::string hex;
  for (unsigned i = 0; i < size; ++i) {
    // High half first: a byte of 63 becomes "3f", and MD5's 16 bytes make 32 digits.
    hex += "0123456789abcdef"[digest[i] >> 4];
    hex += "0123456789abcdef"[digest[i] & 15];
  }
  return hex;
}

}  // namespace

std::string HashHelper::md5(std::string_view text) {
  std::string lowBytes;
  // The cast drops the high byte: U+00E9 gives the single byte E9, where UTF-8 has two.
  for (const char16_t unit : Utf16(text)) lowBytes += static_cast<char>(unit);
  return md5OfBytes(lowBytes);
}

std::string HashHelper::md5OfBytes(std::string_view bytes) { return HexDigest(bytes, EVP_md5()); }

std::string HashHelper::sha256(std::string_view text) { return HexDigest(text, EVP_sha256()); }

}  // namespace game
