/*
 * Checks that IsNearby tells public addresses from local and private ones, in IPv4, in IPv6 and
 * with the one wrapped in the other.
 */
#include "platform/web/Nearby.h"

#include <gtest/gtest.h>
#include <netdb.h>

namespace platform {
namespace {

TEST(NearbyTest, OnlyPublicAddressesAreFarAwayHoweverTheyAreWritten) {
  const auto isNearby = [](const char* written) {
    addrinfo* found = nullptr;
    EXPECT_EQ(getaddrinfo(written, nullptr, nullptr, &found), 0) << written;
    const bool answer = IsNearby(*found->ai_addr);
    freeaddrinfo(found);
    return answer;
  };
  for (const char* far :
       {"8.8.8.8", "172.32.0.1", "::ffff:8.8.8.8", "64:ff9b::808:808", "2606:4700::1111"})
    EXPECT_FALSE(isNearby(far)) << far;
  // The plain number is 127 * 2^24 + 1, the loopback address, which the IPv6 forms hold as 7f00:1.
  // 172.31 ends a private range, and 172.32 above lies just past it.
  for (const char* near :
       {"127.0.0.1", "2130706433", "0.0.0.0", "10.1.2.3", "172.31.0.1", "192.168.1.1", "100.64.0.1",
        "169.254.169.254", "::1", "::ffff:192.168.0.1", "2002:7f00:1::", "64:ff9b::7f00:1",
        "fe80::1", "fd12::1"})
    EXPECT_TRUE(isNearby(near)) << near;
}

}  // namespace
}  // namespace platform
