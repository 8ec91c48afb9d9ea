/*
 * Sorts socket addresses into public and nearby ones. Both families are first brought into one
 * form of 16 bytes, so that masks and equality are checked by the same code. An address counts as
 * nearby if its range isn't public, or if it shares its network part with an interface of this
 * machine. The interfaces are read anew at each such check.
 */
#include "platform/web/Nearby.h"

#include <ifaddrs.h>
#include <netdb.h>
#include <netinet/in.h>

#include <algorithm>
#include <array>
#include <cstring>
#include <memory>
#include <optional>

namespace platform {
namespace {

using Bytes = std::array<std::uint8_t, 16>;  // as in version 6, which holds version 4 as well

constexpr Bytes kVersion4{0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0xff, 0xff};
constexpr Bytes kTranslated4{0, 0x64, 0xff, 0x9b};  // by a mobile network that has only version 6
constexpr size_t kStartOf4 = 12;

std::optional<Bytes> BytesOf(const sockaddr* address) {
  Bytes bytes = kVersion4;
  if (address && address->sa_family == AF_INET) {
    const auto& in = reinterpret_cast<const sockaddr_in&>(*address);
    std::memcpy(&bytes[kStartOf4], &in.sin_addr, 4);
  } else if (address && address->sa_family == AF_INET6) {
    const auto& in = reinterpret_cast<const sockaddr_in6&>(*address);
    std::memcpy(bytes.data(), &in.sin6_addr, bytes.size());
  } else {
    return std::nullopt;
  }
  return bytes;
}

bool IsPublic4(std::uint8_t a, std::uint8_t b, std::uint8_t c) {
  const bool isPrivate = a == 10 || (a == 172 && b >= 16 && b < 32) || (a == 192 && b == 168) ||
                         (a == 100 && b >= 64 && b < 128);  // behind a provider's router
  const bool isSpecial = a == 0 || a == 127 || a >= 224 || (a == 169 && b == 254) ||
                         (a == 192 && b == 0 && c == 0) || (a == 198 && (b == 18 || b == 19));
  return !isPrivate && !isSpecial;
}

// The top three bits must be 001, so first bytes from 0x20 to 0x3f pass.
bool IsGlobal6(const Bytes& bytes) { return (bytes[0] & 0xe0) == 0x20; }

bool IsPublic(const Bytes& bytes) {
  // After either prefix comes a version 4 address, whose own ranges then decide.
  for (const Bytes& start : {kVersion4, kTranslated4})
    if (std::equal(start.begin(), start.begin() + kStartOf4, bytes.begin()))
      return IsPublic4(bytes[12], bytes[13], bytes[14]);
  // Addresses that begin with 2002 carry a version 4 address within, so they don't count as
  // public.
  const bool wraps4 = bytes[0] == 0x20 && bytes[1] == 0x02;
  return IsGlobal6(bytes) && !wraps4;
}

// In version 6, the router and all that is connected to it may have public addresses. A home has no
// more than those that begin with the same 48 bits.
bool IsOnOwnNetwork(const Bytes& bytes) {
  constexpr Bytes kHome{0xff, 0xff, 0xff, 0xff, 0xff, 0xff};
  ifaddrs* first = nullptr;
  if (getifaddrs(&first) != 0) return false;
  const std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> all(first, &freeifaddrs);
  for (const ifaddrs* one = first; one; one = one->ifa_next) {
    const std::optional<Bytes> own = BytesOf(one->ifa_addr);
    // Without a mask nothing is compared, so that interface can't match.
    const std::optional<Bytes> mask = own && IsGlobal6(*own) ? kHome : BytesOf(one->ifa_netmask);
    size_t same = 0;
    while (own && mask && same < bytes.size() && !((bytes[same] ^ (*own)[same]) & (*mask)[same]))
      ++same;
    if (same == bytes.size()) return true;
  }
  return false;
}

}  // namespace

bool IsNearby(const sockaddr& address) {
  const std::optional<Bytes> bytes = BytesOf(&address);
  // An address of another family has no bytes to judge by and counts as nearby.
  return !bytes || !IsPublic(*bytes) || IsOnOwnNetwork(*bytes);
}

bool IsAddressOf(const std::string& host, const sockaddr& address) {
  addrinfo* first = nullptr;
  if (host.empty() || getaddrinfo(host.c_str(), nullptr, nullptr, &first) != 0) return false;
  const std::unique_ptr<addrinfo, decltype(&freeaddrinfo)> all(first, &freeaddrinfo);
  // A name can have several addresses; one match is enough, and ports play no part.
  for (const addrinfo* one = first; one; one = one->ai_next)
    if (BytesOf(one->ai_addr) == BytesOf(&address)) return true;
  return false;
}

}  // namespace platform
