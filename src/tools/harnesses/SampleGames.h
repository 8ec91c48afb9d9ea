#pragma once

namespace game {

// Games that do not exist, with pictures of ours, for where there is no server to name real ones.
struct SampleGames {
  static void Promote();    // hands them to the scene's `CrossAdsManager`
  static void PaintList();  // gives the rows of the open list their icons
};

}  // namespace game
