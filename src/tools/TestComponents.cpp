/*
 * Enters the components for trials into the catalogue, grouped as their headers are: overlays
 * first, then the harnesses with the codec's tester, and last the checks of texts.
 */
#include "tools/TestComponents.h"

#include "engine/data/Catalogue.h"
#include "tools/codec/BitOperationTester.h"
#include "tools/harnesses/CrossAdsTest.h"
#include "tools/harnesses/CultureRuntimeTest.h"
#include "tools/harnesses/Prototypes.h"
#include "tools/harnesses/Test.h"
#include "tools/harnesses/TestLevelCompleteAd.h"
#include "tools/harnesses/TestLevelCompleteInGame.h"
#include "tools/harnesses/TestServices.h"
#include "tools/harnesses/TestShowInforMission.h"
#include "tools/overlays/AdStatusDisplay.h"
#include "tools/overlays/MakettingControler.h"
#include "tools/overlays/ShowDropRatePower.h"
#include "tools/overlays/TestFPS.h"
#include "tools/overlays/UIControl.h"
#include "tools/text_checks/PersianRTLPerformanceTest.h"
#include "tools/text_checks/TestPersianNumberOrder.h"
#include "tools/text_checks/TestPersianRTL.h"
#include "tools/text_checks/TestPersianZWNJ.h"

namespace game {

// The lists are template arguments, so each type has to be complete or at least declared here: a
// new component needs both its header above and its name in one of the calls.
void AddTestComponents() {
  Catalogue::Add<AdStatusDisplay, MakettingControler, ShowDropRatePower, TestFPS, UIControl>();
  // Some of these, such as ClickFlyJetPack and TestAll, have no header of their own name, but come
  // with those of other components.
  Catalogue::Add<BitOperationTester, ClickFlyJetPack, CrossAdsTest, CultureRuntimeTest,
                 TempTestingCancel, Test, TestAll, TestCon, TestLevelCompleteAd,
                 TestLevelCompleteInGame, TestServices, TestShowInforMission, TestSprite>();
  Catalogue::Add<PersianRTLPerformanceTest, QuickTestZWNJ, TestPersianNumberOrder, TestPersianRTL,
                 TestPersianZWNJ>();
}

}  // namespace game
