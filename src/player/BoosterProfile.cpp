/*
 * Keeps the owned boosters as saved counts and their prices as a list, both in the order of
 * EBooster.
 */
#include "player/BoosterProfile.h"

#include <boost/describe/enum_to_string.hpp>

#include "core/MakeArray.h"
#include "core/SaturatedSum.h"
#include "core/data/DataArray.h"
#include "engine/World.h"

namespace game {

BoosterProfile::BoosterProfile()
    : items_(MakeArray<kCount>([](int id) {
        const char* name = boost::describe::enum_to_string(static_cast<EBooster>(id), "");
        return IntProfileData(Text("com.zandor.quillet.booster.", name), 0);
      })),
      prices_{1000, 200, 700, 500, 600, 800, 50, 650, 800, 100} {
  // A table that is missing or has fewer than ten prices is passed over whole, so GetItemPrice
  // finds an entry for each booster.
  const auto table = World::Current().resources.Load<DataArray>("Booster/BoosterPrice");
  if (table && table->intDatas.size() >= kCount) prices_ = table->intDatas;
}

void BoosterProfile::ItemAdd(EBooster booster, int number) {
  IntProfileData& owned = items_.at(Index(booster));
  owned.setValue(SaturatedSum(owned, number));
  if (number < 0) SetUseItem(booster, false);
}

}  // namespace game
