/*
 * Hands the toxic spider's three component types to the boss catalogue in one call.
 */
#include "bosses/frame/BossCatalogue.h"
#include "bosses/toxic_spider/BombSpider.h"
#include "bosses/toxic_spider/Boss_Spider.h"
#include "bosses/toxic_spider/RocketSpider.h"

namespace game {

void AddToxicSpiderComponents() { Catalogue::Add<BombSpider, Boss_Spider, RocketSpider>(); }

}  // namespace game
