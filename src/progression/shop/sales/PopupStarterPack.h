/*
 * Declares the starter pack popup and its two views. The views know nothing of the popup and reach
 * it only through the callbacks it gives them.
 */
#pragma once

#include <vector>

#include "progression/popups/WidePopup.h"

namespace game {

class PackTile;

// The starter pack whose turn it is.
class PackStarterPackSingle : public Component {
 public:
  Ref<PackTile> pack;
  // Must be set before OnBack can run, since calling an empty std::function throws
  // std::bad_function_call.
  std::function<void()> OnClose;

  void OnShow(int ID, std::function<void()> obtained);
  void OnBack();

  BOOST_DESCRIBE_CLASS(PackStarterPackSingle, (), (pack, OnBack), (), ())
};

// All three, side by side.
class PackStarterPackAll : public Component {
 public:
  std::vector<Ref<PackTile>> packs;
  std::function<void()> OnClose;

  void OnShow();
  void OnBack();

  BOOST_DESCRIBE_CLASS(PackStarterPackAll, (), (packs, OnBack), (), ())
};

class PopupStarterPack : public WidePopup {
 public:
  static constexpr std::string_view kTemplate = "Popup/StarterPack";

  Ref<PackStarterPackSingle> packSingle;
  Ref<PackStarterPackAll> packShowAll;  // may be absent
  // Called after the popup has closed, and only for a pack obtained in the single view.
  std::function<void()> obtained;

  void OnShowPack(bool isInGamePlay);

  BOOST_DESCRIBE_CLASS(PopupStarterPack, (WidePopup), (packSingle, packShowAll), (), ())

 private:
  void OnShow1();
  void OnShowAll();
};

}  // namespace game
