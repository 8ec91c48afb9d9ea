/*
 * Fetches texts and pictures from the web and reads and writes the files that they are kept in.
 * Each download is a coroutine that waits for its request and then reports through a callback. A
 * picture travels inside its own CrossAdTextureInfo, whose file name is a hash of the address, so
 * the same address leads to the same file in any run.
 */
#include "online/promotion/WyNetworkUtils.h"

#include <fstream>
#include <iterator>

#include "core/persistence/HashHelper.h"
#include "online/OnlineServices.h"
#include "online/promotion/CrossAdsManager.h"
#include "online/promotion/WyDebug.h"
#include "platform/web/WebRequest.h"

namespace game {

using platform::WebRequest;

// Members are initialised in the order of their declaration, not of this list. The url must stay
// declared before filePath, which hashes the member because the parameter has already been moved
// from.
CrossAdTextureInfo::CrossAdTextureInfo(std::string address, int slot)
    : url(std::move(address)),
      index(slot),
      filePath(Text(CrossAdsManager::GetCacheFolderPath(), '/', WyNetworkUtils::HashString(url),
                    ".png")) {}

// The parameters are taken by value because the routine goes on after the caller has returned;
// references could dangle across the wait.
Routine WyNetworkUtils::DownloadTxt(std::string url, Told successCallback, Told faildCallback) {
  const WebRequest request(url, WebRequest::Kind::Text);
  co_await request.Wait();
  const platform::WebAnswer& answer = request.answer();
  if (!answer.IsOk() || answer.body.empty()) co_return faildCallback(answer.error);
  try {
    successCallback(answer.body);
  } catch (const std::exception& failure) {
    faildCallback(failure.what());
  }
}

Routine WyNetworkUtils::DownloadImage(CrossAdTextureInfo info, Loaded callback) {
  WyDebug::Write("Downloading ... " + info.url);
  const WebRequest request(info.url, WebRequest::Kind::Picture);
  co_await request.Wait();
  if (platform::WebAnswer& answer = request.answer(); answer.IsOk()) {
    info.SetTexture(std::make_shared<const Texture>(std::move(answer.picture)));
    // The downloaded bytes are kept beside the decoded texture, so that the picture can be saved
    // without encoding it again.
    info.png = std::move(answer.body);
    WyDebug::Write("Downloaded success: " + info.url);
  } else {
    WyDebug::Write(Text("Downloaded failed: ", info.url, ": error == ", answer.error));
  }
  // This runs after a failure too; the receiver tells the two apart by whether the texture is
  // absent.
  if (callback) callback(info);
}

Routine WyNetworkUtils::CheckInternetConnection(std::function<void(bool)> action) {
  const WebRequest request(OnlineServices::Instance().settings.reachability,
                           WebRequest::Kind::Text);
  co_await request.Wait();
  action(request.answer().IsOk());
}

void WyNetworkUtils::OpenStoreLink(const std::string& url) {
  if (WebRequest::IsWebAddress(url) || url.starts_with("market://"))
    World::Current().services.device->OpenLink(url);
}

std::string WyNetworkUtils::HashString(std::string_view inputString) {
  return HashHelper::md5OfBytes(inputString);
}

std::string WyNetworkUtils::HashFile(const std::string& filePath) {
  // Binary mode keeps line ends untranslated, so the hash is that of the bytes on disk.
  std::ifstream file(filePath, std::ios::binary);
  if (!file) throw std::runtime_error("cannot read " + filePath);
  return HashFile(file);
}

std::string WyNetworkUtils::HashFile(std::istream& stream) {
  // Rewinding first makes the hash cover the whole stream, however far the caller had read;
  // rewinding again leaves it ready to be read from the start.
  stream.seekg(0);
  const std::string bytes(std::istreambuf_iterator<char>(stream), {});
  stream.seekg(0);
  return HashString(bytes);
}

bool WyNetworkUtils::SaveImageToResources(const std::string& imgPath, std::string_view pngByte) {
  return World::Current().services.saves->Write(imgPath, pngByte);
}

Asset<Texture> WyNetworkUtils::LoadImageFromResouces(const std::string& filePath) {
  return World::Current().resources.Load<Texture>(filePath);
}

}  // namespace game
