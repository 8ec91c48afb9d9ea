/*
 * Adds a single picture of the Widgets scene, taken a second after it starts, without AddForm's
 * languages, screens and check of texts.
 */
#include "tools/Session.h"
#include "tools/pictures/Album.h"

namespace game {

void WidgetPictures(Album& album) {
  album.push_back({"Widgets", [](const std::filesystem::path& folder) {
                     Session session;
                     session.Start("Widgets");
                     session.Wait(1);
                     session.Shoot(folder / "Widgets.png");
                   }});
}

}  // namespace game
