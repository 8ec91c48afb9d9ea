/*
 * Registers the text components with the Catalogue in a single call, then has the superseded ones
 * added after them.
 */
#include "rtl_text/TextComponents.h"

#include "engine/data/Catalogue.h"
#include "rtl_text/PersianTextMeshHelper.h"
#include "rtl_text/UltimatePersianRTL.h"
#include "rtl_text/VerifyPersianRTL.h"
#include "rtl_text/superseded/SupersededComponents.h"

namespace game {

void AddTextComponents() {
  Catalogue::Add<PersianTextMeshHelper, UltimatePersianRTL, VerifyPersianRTL>();
  AddSupersededComponents();
}

}  // namespace game
