/*
 * Loads the promotion config, picks out the games that are not installed, and puts up a floating
 * button and a list of games. Preload leads through LoadConfig to Take, which fills the cached
 * items, timers and textures; these run parallel, so one index means the same game in each.
 * Pictures come from the device if a file is there, else from the network, and are then stored.
 * The button and the list are made from templates on first use and share one canvas.
 */
#include "online/promotion/CrossAdsManager.h"

#include "core/ThisPlatform.h"
#include "core/data/ReadAsset.h"
#include "engine/data/SceneFiles.h"
#include "online/promotion/AdListManager.h"
#include "online/promotion/FloatAdManager.h"
#include "online/promotion/WyDebug.h"
#include "online/promotion/WyJsonUtil.h"
#include "platform/system/StoredFiles.h"
#include "platform/web/WebRequest.h"

namespace game {
namespace {

constexpr size_t kMostGames = 50;
// Pixels; places are from the top left corner of the screen to the bottom left of the button.
constexpr Vec2 kButtonSize{130, 130};
constexpr Vec2 kButtonPlace{10, -140};
constexpr Vec2 kButtonPlaceBesideNotch{50, -180};

Asset<CrossAdsConfig> ReadConfig(const std::string& json) {
  auto config = WyJsonUtil::JsonToObject<CrossAdsConfig>(json);
  if (config.adsList && config.adsList->size() > kMostGames) config.adsList->resize(kMostGames);
  return std::make_shared<const CrossAdsConfig>(std::move(config));
}

}  // namespace

void CrossAdsManager::Preload(const std::string& androidConfigFileUrl,
                              const std::string& /*iosConfigFileUrl*/, Configured callback) {
  // The flag is raised before the download starts, so a second call meanwhile does nothing and its
  // callback is not called. Take lowers it again if the config has no list, which lets a later
  // call through.
  if (!std::exchange(isPreloadExcuted, true))
    PreloadConfigAndTexture(androidConfigFileUrl, std::move(callback));
}

void CrossAdsManager::PreloadConfigAndTexture(const std::string& configFileUrl,
                                              Configured callback) {
  LoadConfig(configFileUrl, [this, callback](Asset<CrossAdsConfig> loaded) {
    // A failed download gives null, and the default file stands in for it.
    Take(loaded ? loaded
                : ReadAsset<CrossAdsConfig>(world(), "settings/DefaultConfig_Android.json"));
    if (callback) callback(Config);
  });
}

void CrossAdsManager::LoadConfig(const std::string& configFileUrl, const Configured& onAdsLoaded) {
  if (Config) return onAdsLoaded(Config);
  const auto read = [onAdsLoaded](const std::string& json) { onAdsLoaded(ReadConfig(json)); };
  const auto failed = [onAdsLoaded](const std::string& error) {
    WyDebug::Write(error);
    onAdsLoaded(nullptr);
  };
  StartRoutine(WyNetworkUtils::DownloadTxt(configFileUrl, read, failed));
}

void CrossAdsManager::Take(Asset<CrossAdsConfig> config) {
  Config = std::move(config);
  isPreloadExcuted = Config && Config->adsList;
  if (!isPreloadExcuted) return;
  world().preferences.Set("countryIpUrl", Config->countryIpUrl.value_or(""));
  CachedAdsItem = ParseNotInstallAdList();
  // These are sized before any picture is asked for, because an arriving picture is written with
  // CachedTexture.at(index).
  CachedShowedAdTimer.assign(CachedAdsItem.size(), 1);
  CachedTexture.assign(CachedAdsItem.size(), nullptr);
  PreloadCachedTextures(CachedAdsItem);
}

std::vector<AdsItem> CrossAdsManager::ParseNotInstallAdList() const {
  std::vector<AdsItem> lacking;
  for (const AdsItem& item : Config->adsList.value()) {
    const std::string package = ParsePackageName(item.adsUrl);
    const bool isInstalled = PackageUtils::CheckInstalled(package);
    WyDebug::Write((isInstalled ? "Installed: " : "Not Install: ") + package);
    if (!isInstalled) lacking.push_back(item);
  }
  return lacking;
}

std::string CrossAdsManager::ParsePackageName(const std::string& adsUrl) {
  // Without a '=' rfind gives npos, npos + 1 wraps to 0, and the whole address is returned.
  return adsUrl.substr(adsUrl.rfind('=') + 1);
}

void CrossAdsManager::PreloadCachedTextures(const std::vector<AdsItem>& adsList) {
  for (int i = 0; i < std::ssize(adsList); ++i) {
    LoadLocalOrDownload({adsList[i].floatAdsImageUrl, i}, [this](const CrossAdTextureInfo& info) {
      CachedTexture.at(info.index) = info.DonwloadedTexture();
    });
  }
}

void CrossAdsManager::LoadLocalOrDownload(CrossAdTextureInfo info,
                                          const WyNetworkUtils::Loaded& callback) {
  if (!world().services.saves->Exists(info.filePath)) return Download(std::move(info), callback);
  WyDebug::Write("Load from device: " + info.filePath);
  StartRoutine(ReadImage(std::move(info), callback));
}

void CrossAdsManager::Download(CrossAdTextureInfo info, const WyNetworkUtils::Loaded& callback) {
  const auto keep = [callback](const CrossAdTextureInfo& loaded) {
    // The picture is handed over before it is stored, so a failure to write does not keep it from
    // being shown. A download without a picture is not stored.
    callback(loaded);
    WyDebug::Write("WriteAllBytes .... " + loaded.filePath);
    if (loaded.DonwloadedTexture() &&
        !WyNetworkUtils::SaveImageToResources(loaded.filePath, loaded.png))
      WyDebug::Write("WriteAllBytes error: " + loaded.filePath);
  };
  StartRoutine(WyNetworkUtils::DownloadImage(std::move(info), keep));
}

// The parameters are taken by value because the routine goes on after the call that started it has
// returned.
Routine CrossAdsManager::ReadImage(CrossAdTextureInfo info, WyNetworkUtils::Loaded callback) {
  using platform::WebRequest;
  // Index 0 reads at once and index 3 after three frames, so a long list does not load all its
  // files together.
  for (int turn = 0; turn < info.index; ++turn) co_await NextFrame();  // one file a frame
  FileStore& saves = *world().services.saves;
  const WebRequest request(WebRequest::Stored{saves.Read(info.filePath).value_or("")});
  co_await request.Wait();
  if (!request.answer().IsOk()) {
    // A file that does not load as a picture is deleted, or the next preload would find it again;
    // the picture then comes from the network under the same index.
    platform::RemoveFile(saves, info.filePath);
    co_return Download(std::move(info), callback);
  }
  info.SetTexture(std::make_shared<const Texture>(std::move(request.answer().picture)));
  callback(info);
}

void CrossAdsManager::ShowFloatAds() {
  const Vec2 topLeft{0, world().services.device->ScreenSize().y};
  // On a screen 1000 pixels high the usual place is (10, 860); a button 130 high reaches up to
  // 990, 10 below the top edge.
  ShowFloatAds(topLeft + (ThisPlatform::IsIphoneX() ? kButtonPlaceBesideNotch : kButtonPlace),
               kButtonSize);
}

void CrossAdsManager::ShowFloatAds(Vec2 atPos, Vec2 size) {
  FindOrLoadFloatAd().ShowAd(atPos, size);
}

void CrossAdsManager::HideFloatAds() {
  if (const Ref<FloatAdManager> button = world().FindFirst<FloatAdManager>()) button->HideAd();
}

void CrossAdsManager::ShowAdList() {
  AdListManager& list = FindOrLoadAdListManager();
  list.ShowAd();
  if (const Ref<FloatAdManager> button = world().FindFirst<FloatAdManager>())
    button->object().SetSiblingIndex(list.object().siblingIndex());
}

void CrossAdsManager::HideAdList() {
  if (const Ref<AdListManager> list = world().FindFirst<AdListManager>()) list->HideAd();
}

FloatAdManager& CrossAdsManager::FindOrLoadFloatAd() {
  if (!world().FindFirst<FloatAdManager>())
    FindAndAssignParentForAd(*CreateFromTemplate("Promotion/FloadAdsManager"));
  return FloatAdManager::Instance();
}

AdListManager& CrossAdsManager::FindOrLoadAdListManager() {
  // Reach::All is there so that a list switched off by HideAd is found and not made twice.
  Ref<AdListManager> list = world().FindFirst<AdListManager>(SceneObject::Reach::All);
  if (!list) {
    list = CreateFromTemplate("Promotion/AdListManager")->Find<AdListManager>();
    FindAndAssignParentForAd(list->object());
  }
  if (!list->config) list->Init(Config);
  return *list;
}

void CrossAdsManager::FindAndAssignParentForAd(SceneObject& child) {
  // Kept between calls, and made anew if the canvas is gone.
  static Ref<SceneObject> parentCanvas;
  if (!parentCanvas) parentCanvas = CreateFromTemplate("Promotion/Canvas");
  child.SetParent(parentCanvas, SceneObject::Pose::KeepLocal);
}

}  // namespace game
