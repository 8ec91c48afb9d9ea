/*
 * Carries calls and streams between an object and its copies, by way of the room client. `Call`
 * sends a code made from a name, and `Take` looks that code up among the listeners; streams are
 * matched by their place in `streams_`. So the copies must register the same names, and the same
 * streams in the same order.
 */
#include "platform/rooms/NetworkView.h"

#include "platform/rooms/Rooms.h"
#include "platform/rooms/Wire.h"

namespace platform {

std::int32_t NetworkView::Owner() const {
  return owner_ == kRoom ? Rooms::Client().master() : owner_;
}

bool NetworkView::IsMine() const {
  // `kRoom` is also the default owner, so a view without a number goes by `isMadeHere_` instead.
  return owner_ == kRoom && id_ != 0 ? Rooms::Client().IsMaster() : isMadeHere_;
}

std::int32_t NetworkView::CodeOf(std::string_view name) {
  constexpr std::int32_t kCodes = 16'381;
  std::int32_t code = 0;
  // "AB" gives 65 * 131 + 66 = 8581. The remainder at each letter keeps the product far from
  // overflow.
  for (const unsigned char letter : name) code = (code * 131 + letter) % kCodes;
  return code;
}

void NetworkView::Listen(std::string_view name, From from, Handler handler) {
  // Two names may share a code, and the same name twice does so too; either would make calls
  // ambiguous.
  if (!listeners_.emplace(CodeOf(name), Listener{from, std::move(handler)}).second)
    throw std::logic_error(engine::Text(name, " has the code of another call"));
}

void NetworkView::Call(std::string_view name, Value argument, Target target) const {
  if (id_ == 0) return;
  Rooms::Client().Send(message::Call{.view = id_,
                                     .isBuffered = target == Target::OthersBuffered,
                                     .mayBeLost = target == Target::OthersAtOnce,
                                     .code = CodeOf(name),
                                     .argument = std::move(argument)});
}

void NetworkView::Take(const message::Call& call) {
  const auto listener = listeners_.find(call.code);
  if (listener == listeners_.end()) return;
  // For what belongs to the room, the owner is whoever is master when the call arrives.
  if (listener->second.from == From::Owner && call.sender != Owner()) return;
  try {
    listener->second.handler(call.argument);
  } catch (const BadMessage&) {
  }
}

void NetworkView::SendStream() const {
  WireWriter out;
  // A stream without news still writes an empty run, one byte long, to keep the others in their
  // places. A message no longer than the number of streams is thus empty and is not sent.
  for (const Stream& stream : streams_) out.Run(stream.write());
  if (out.bytes.size() > streams_.size())
    Rooms::Client().Send(message::Stream{id_, std::move(out.bytes)});
}

void NetworkView::Take(const message::Stream& news) {
  if (IsMine()) return;
  try {
    WireReader in(news.state);
    for (const Stream& stream : streams_)
      if (const auto state = in.Run(); !state.empty()) stream.read(state);
  } catch (const BadMessage&) {
  }
}

}  // namespace platform
