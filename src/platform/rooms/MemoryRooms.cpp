/*
 * Plays the network between clients and the room service with two queues per line, each entry
 * stamped with its arrival time. An `End` posts into `up`; `Step` moves the clock and passes what
 * is due to the service, whose answers go into `down` for `Poll` to take. A line's index in
 * `lines_` is its peer id, so lines are marked dead and never removed.
 */
#include "platform/rooms/MemoryRooms.h"

#include <algorithm>

namespace platform {
namespace {

using News = Link::News;

constexpr double kSilence = 5;  // s after which a line counts as dead

}  // namespace

class MemoryRooms::End : public Link {
 public:
  End(MemoryRooms& rooms, Line& line) : rooms_(rooms), line_(line) { Post({News::Opened}); }
  // Goes through the queue like a message, so what was sent before it still reaches the service
  // first.
  ~End() override { Post({News::Closed}); }

  double Now() const override { return rooms_.now_; }
  void Send(std::span<const std::uint8_t> bytes, bool) override {
    Post({News::Message, Bytes(bytes.begin(), bytes.end())});
  }
  std::optional<News> Poll() override {
    // Only the front is looked at, so the order holds even if `delay` was shortened in between.
    if (line_.down.empty() || line_.down.front().arrives > Now()) return std::nullopt;
    // A dead line is let through, or a user who is still cut off would not learn of his time-out.
    if (rooms_.IsCutOff(line_) && !line_.isDead) return std::nullopt;
    News news = std::move(line_.down.front().news);
    line_.down.pop_front();
    return news;
  }

 private:
  void Post(News news) { line_.up.push_back({Now() + rooms_.delay, std::move(news)}); }

  MemoryRooms& rooms_;
  // Stays valid as more lines open, because a deque that grows at its end does not move its
  // elements.
  Line& line_;
};

std::unique_ptr<Link> MemoryRooms::OpenLink(int user) {
  return std::make_unique<End>(*this, lines_.emplace_back(Line{.user = user}));
}

void MemoryRooms::CutOff(int user, bool isCutOff) {
  std::erase(cutOff_, user);
  if (isCutOff) cutOff_.push_back(user);
}

void MemoryRooms::Close() {
  for (RoomService::PeerId peer = 0; peer < lines_.size(); ++peer)
    if (!lines_[peer].isDead) Drop(peer);
}

bool MemoryRooms::IsCutOff(const Line& line) const {
  return std::find(cutOff_.begin(), cutOff_.end(), line.user) != cutOff_.end();
}

void MemoryRooms::Step(double seconds) {
  now_ += seconds;
  service.SetTime(now_);
  for (RoomService::PeerId peer = 0; peer < lines_.size(); ++peer) {
    Line& line = lines_[peer];
    if (line.isDead) continue;
    // One step with the line restored starts the count anew: two cuts of 3 s with such a step
    // between them do not add up to 5.
    line.silence = IsCutOff(line) ? line.silence + seconds : 0;
    if (line.silence == 0) Deliver(peer);
    if (line.silence < kSilence) continue;
    line.isDead = true;
    // Replaces all that was still on its way down.
    line.down = {{now_, {News::TimedOut}}};
    service.Disconnected(peer);
  }
}

void MemoryRooms::Deliver(RoomService::PeerId peer) {
  Line& line = lines_[peer];
  // `isDead` is asked each time because the service may drop this peer while it handles a message.
  for (; !line.isDead && !line.up.empty() && line.up.front().arrives <= now_; line.up.pop_front()) {
    const News& news = line.up.front().news;
    if (news.kind == News::Opened) {
      service.Connected(peer);
      // The client thus hears of the opening after a round trip, 0.2 s at the earliest with a
      // `delay` of 0.1.
      line.down.push_back({now_ + delay, news});
    } else if (news.kind == News::Message) {
      service.Received(peer, news.bytes);
    } else {
      line.isDead = true;
      service.Disconnected(peer);
    }
  }
}

void MemoryRooms::Send(RoomService::PeerId peer, std::span<const std::uint8_t> bytes, bool) {
  lines_[peer].down.push_back({now_ + delay, {News::Message, Bytes(bytes.begin(), bytes.end())}});
}

void MemoryRooms::Drop(RoomService::PeerId peer) {
  lines_[peer].isDead = true;
  // Added behind the messages already sent, which the client can still read.
  lines_[peer].down.push_back({now_ + delay, {News::Closed}});
}

}  // namespace platform
