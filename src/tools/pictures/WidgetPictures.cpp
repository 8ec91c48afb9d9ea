#include "tools/Session.h"

namespace game {

void WidgetPictures(const std::filesystem::path& folder, std::string_view only) {
  if (std::string_view("Widgets").find(only) == only.npos) return;
  Session session;
  session.Start("Widgets");
  session.Wait(1);
  session.Shoot(folder / "Widgets.png");
}

}  // namespace game
