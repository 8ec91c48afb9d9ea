/*
 * Builds one row per game of the config from a template and opens the store page of the row that
 * is clicked.
 */
#include "online/promotion/AdListManager.h"

#include "engine/data/SceneFiles.h"
#include "online/promotion/CrossAdsItem.h"
#include "online/promotion/WyNetworkUtils.h"

namespace game {

void AdListManager::ShowCrossAdsList() {
  if (!config || !config->adsList) return;
  object().Switch(true);
  title.Show();
  for (int i = 0; i < std::ssize(*config->adsList); ++i) {
    const Ref<SceneObject> row = CreateFromTemplate(adItemPrefab, scrollViewContent);
    row->name = Text(i);
    row->Find<CrossAdsItem>()->SetAdapter((*config->adsList)[i],
                                          [this](int index) { OnClickAdsItem(index); }, i);
  }
}

void AdListManager::HideAd() { object().Switch(false); }

void AdListManager::OnClickAdsItem(int index) {
  // The index is the row's place in adsList, so the config must stay the one the rows were made
  // from.
  WyNetworkUtils::OpenStoreLink(config->adsList.value().at(index).adsUrl);
}

}  // namespace game
