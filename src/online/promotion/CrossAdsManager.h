#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "core/Singleton.h"
#include "online/promotion/CrossAdsConfig.h"
#include "online/promotion/WyNetworkUtils.h"

namespace game {

class AdListManager;
class FloatAdManager;

// Promotes our other games: knows which, has their pictures, and shows the floating button and
// the list. It goes with its scene; those two stay.
class CrossAdsManager : public Singleton<CrossAdsManager> {
 public:
  using Configured = std::function<void(Asset<CrossAdsConfig>)>;

  Asset<CrossAdsConfig> Config;
  // Of each game that the player lacks
  std::vector<AdsItem> CachedAdsItem;
  std::vector<Asset<Texture>> CachedTexture;  // absent until it is loaded
  std::vector<float> CachedShowedAdTimer;     // s that it was shown, and one more

  void Preload(const std::string& androidConfigFileUrl, const std::string& iosConfigFileUrl,
               Configured callback = {});
  void PreloadConfigAndTexture(const std::string& configFileUrl, Configured callback);
  void LoadConfig(const std::string& configFileUrl, const Configured& onAdsLoaded);
  std::vector<AdsItem> ParseNotInstallAdList() const;
  static std::string ParsePackageName(const std::string& adsUrl);
  void PreloadCachedTextures(const std::vector<AdsItem>& adsList);
  void LoadLocalOrDownload(CrossAdTextureInfo info, const WyNetworkUtils::Loaded& callback);
  // A file that is no whole picture is deleted, and fetched anew.
  Routine ReadImage(CrossAdTextureInfo info, WyNetworkUtils::Loaded callback);
  static std::string GetCacheFolderPath() { return "cache"; }  // beside the saved game

  void ShowFloatAds();
  void ShowFloatAds(Vec2 atPos, Vec2 size);  // pixels, from the bottom left
  void HideFloatAds();
  void CheckShowOnLoad(bool showAdsOnLoad) {
    if (showAdsOnLoad) {
      ShowFloatAds();
    } else {
      HideFloatAds();
    }
  }
  void ShowAdList();
  void HideAdList();
  FloatAdManager& FindOrLoadFloatAd();
  AdListManager& FindOrLoadAdListManager();
  static void FindAndAssignParentForAd(SceneObject& child);

  BOOST_DESCRIBE_CLASS(CrossAdsManager, (), (HideFloatAds, ShowAdList, HideAdList), (), ())

 private:
  void Take(Asset<CrossAdsConfig> config);
  void Download(CrossAdTextureInfo info, const WyNetworkUtils::Loaded& callback);

  bool isPreloadExcuted = false;
};

}  // namespace game
