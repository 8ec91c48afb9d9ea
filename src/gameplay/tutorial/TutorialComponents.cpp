/*
 * Enters the tutorial's component types in the Catalogue. TutorialGamePlay.h only forward-declares
 * several types that its described fields refer to, which is why their full headers are included
 * here.
 */
#include "gameplay/tutorial/TutorialComponents.h"

#include "bosses/ultron/Boss_Ultron.h"
#include "enemies/waves/AutoSpawnEnemies.h"
#include "engine/camera/CameraCinematic.h"
#include "engine/data/Catalogue.h"
#include "engine/sound/SoundClip.h"
#include "engine/ui/WorldLabel.h"
#include "gameplay/tutorial/PauseTutorial.h"
#include "gameplay/tutorial/TutorialBigPopup.h"
#include "gameplay/tutorial/TutorialCharacter.h"
#include "gameplay/tutorial/TutorialGamePlay.h"
#include "gameplay/tutorial/TutorialTalk.h"
#include "level/scripts/BaseTrigger.h"

namespace game {

void AddTutorialComponents() {
  // A new tutorial component has to be added to one of these lists.
  Catalogue::Add<BaseTrigger, TutorialGamePlay>();
  Catalogue::Add<PauseTutorial, TutorialBigPopup, TutorialBigPopupChild, TutorialCharacter,
                 TutorialTalk>();
}

}  // namespace game
