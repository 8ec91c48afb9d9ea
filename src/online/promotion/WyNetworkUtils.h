#pragma once

#include <functional>
#include <istream>
#include <string>
#include <string_view>

#include "core/Game.h"
#include "engine/Routine.h"
#include "engine/draw/Texture.h"

namespace game {

// The request for one picture.
struct CrossAdTextureInfo {
  CrossAdTextureInfo(std::string address, int slot);

  std::string url;
  int index;
  std::string filePath;  // in the cache, beside the saved game
  std::string png;       // as it was downloaded

  void SetTexture(Asset<Texture> loaded) { texture = std::move(loaded); }
  const Asset<Texture>& DonwloadedTexture() const { return texture; }  // absent: there is none

 private:
  Asset<Texture> texture;
};

struct PackageUtils {
  static bool CheckInstalled(std::string_view /*package*/) { return false; }  // we do not look
};

// The routines are for a component of the caller to run.
struct WyNetworkUtils {
  using Told = std::function<void(const std::string&)>;
  using Loaded = std::function<void(const CrossAdTextureInfo&)>;

  // A success that throws, as over a text that it cannot read, counts as a failure.
  static Routine DownloadTxt(std::string url, Told successCallback, Told faildCallback);
  static Routine DownloadImage(CrossAdTextureInfo info, Loaded callback);
  static Routine CheckInternetConnection(std::function<void(bool)> action);
  static void OpenStoreLink(const std::string& url);  // of the web or the market, and no other

  static std::string HashString(std::string_view inputString);  // MD5
  static std::string HashFile(const std::string& filePath);
  static std::string HashFile(std::istream& stream);
  static bool SaveImageToResources(const std::string& imgPath, std::string_view pngByte);
  static Asset<Texture> LoadImageFromResouces(const std::string& filePath);
};

}  // namespace game
