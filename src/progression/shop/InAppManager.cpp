#include "progression/shop/InAppManager.h"

#include <boost/describe/enum_to_string.hpp>

#include "core/data/DataLoader.h"
#include "online/OnlineServices.h"
#include "progression/popups/PopupManager.h"
#include "progression/shop/SaleManager.h"

namespace game {
namespace {

constexpr int kGemsOfPack[] = {40, 150, 300, 900, 2000, 6000};  // by SKU

int AmountIn(SKU sku, int listed) {
  if (sku > SKU::GOLD6) return listed;
  const int gems = kGemsOfPack[static_cast<int>(sku)];
  return gems + static_cast<int>(static_cast<float>(gems) * SaleManager::Instance().ValueSale());
}

}  // namespace

void InAppManager::SaveAndShowListReward(SKU sku) {
  const auto found = DataLoader::dataPackInApp.find(boost::describe::enum_to_string(sku, ""));
  if (found == DataLoader::dataPackInApp.end())
    return Log::Error("Lỗi null Key InAppManager/ShowPopupListReward");
  const PackReward& pack = found->second;
  std::vector<InforReward> rewards;
  for (size_t i = 0; i < pack.reward.size(); ++i)
    rewards.push_back({pack.reward[i], AmountIn(sku, pack.amount.at(i))});
  for (const InforReward& reward : rewards)
    PopupManager::SaveReward(reward.item, reward.amount, "IAP");
  PopupManager::Instance()->ShowCongratulation(rewards);
}

void InAppManager::FlyerTrackingEvent(const std::string& obj, const std::string& other) {
  Guarded("Attribution", [&] {
    OnlineServices::Instance().attribution->Send(obj, {{obj, other}});
  });
}

}  // namespace game
