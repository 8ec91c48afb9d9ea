#include "online/promotion/WyJsonUtil.h"

namespace game {

Json WyJsonUtil::Parse(std::string_view json) {
  constexpr int kDeepest = 16;
  constexpr int kMostPieces = 1024;  // keys, values and brackets; fifty games need 900
  int pieces = 0;
  return Json::parse(json, [&pieces](int depth, Json::parse_event_t, const Json&) {
    if (depth > kDeepest || ++pieces > kMostPieces) throw DataError("too much JSON");
    return true;
  });
}

}  // namespace game
