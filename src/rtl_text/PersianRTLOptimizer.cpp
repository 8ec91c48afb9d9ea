/*
 * Creates the PersianRTLOptimizer object and switches off components of earlier text passes.
 * Initialize does nothing while an instance exists, and the removal can be called without one.
 */
#include "rtl_text/PersianRTLOptimizer.h"

#include "rtl_text/OldSystems.h"

namespace game {

void PersianRTLOptimizer::Initialize() {
  if (!Instance()) World::Current().Create("PersianRTLOptimizer").Add<PersianRTLOptimizer>();
}

void PersianRTLOptimizer::RemoveOldRTLSystemsSilently() {
  const OldSystems::Names fragments = {"OptimizedPersianRTL_DISABLED",
                                       "InstantPersianFix_DISABLED",
                                       "ImprovedPersianRTL_DISABLED",
                                       "PersianRTLAutoFix",
                                       "VerifyPersianRTL",
                                       "TestFinalPersianRTL",
                                       "CleanupAllRTLSystems",
                                       "RemoveAllOldRTLComponents"};
  // The list is complete before the first SwitchOff, which may destroy objects.
  for (const Ref<Component>& old : OldSystems::Components(fragments, OldSystems::Match::Fragment))
    OldSystems::SwitchOff(old);
}

}  // namespace game
