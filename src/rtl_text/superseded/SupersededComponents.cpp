/*
 * Enters the component types of the earlier text passes in the engine's Catalogue with one call.
 * The list has the passes and also the components that they put on labels.
 */
#include "rtl_text/superseded/SupersededComponents.h"

#include "engine/data/Catalogue.h"
#include "rtl_text/superseded/CleanupAllRTLSystems_DISABLED.h"
#include "rtl_text/superseded/ImprovedPersianRTL_DISABLED.h"
#include "rtl_text/superseded/InstantPersianFix_DISABLED.h"
#include "rtl_text/superseded/OptimizedPersianRTL_DISABLED.h"
#include "rtl_text/superseded/OriginalFontStorage.h"
#include "rtl_text/superseded/RTLTextComponent.h"
#include "rtl_text/superseded/SetPersianLanguage.h"
#include "rtl_text/superseded/SimplePersianManager.h"
#include "rtl_text/superseded/SinglePersianRTLSystem.h"

namespace game {

void AddSupersededComponents() {
  // A type goes in by its class, so its header has to be included above. SimplePersianMonitor, for
  // one, comes with SinglePersianRTLSystem.h.
  Catalogue::Add<CleanupAllRTLSystems_DISABLED, ImprovedPersianRTL_DISABLED, ImprovedTextMonitor,
                 InstantPersianFix_DISABLED, InstantTextMonitor, OptimizedPersianRTL_DISABLED,
                 OriginalFontStorage, RTLTextComponent, SetPersianLanguage, SimplePersianManager,
                 SimplePersianMonitor, SimplePersianTextUI, SinglePersianRTLSystem>();
}

}  // namespace game
