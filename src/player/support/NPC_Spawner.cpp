/*
 * Creates an ally once the level is running. A routine waits until the game state is no longer
 * NONE, then Instantiate_NPC builds the chosen template, gives it this object's place and path,
 * and equips it with the IDs and levels set here.
 */
#include "player/support/NPC_Spawner.h"

#include "engine/data/SceneFiles.h"
#include "engine/motion/SplineMover.h"
#include "gameplay/GameState.h"
#include "player/PlayerMain.h"
#include "player/support/NPC_FakeControl.h"
#include "rtl_text/Localization.h"
#include "rtl_text/PersianTextMeshHelper.h"

namespace game {
namespace {

constexpr std::string_view kAllies[] = {"GameObject/Player/PlayerBoy1_Rescue",
                                        "GameObject/Player/PlayerGirl_Rescue",
                                        "GameObject/Player/PlayerBoy2_Rescue"};

}  // namespace

// His guns need the level's managers.
Routine NPC_Spawner::WaitForLevel() {
  co_await Until([] { return GameState() != EGamePlay::NONE; });
  Instantiate_NPC();
}

void NPC_Spawner::Instantiate_NPC() {
  // The ID is an index into kAllies, so 0 to 2 are valid. Any other leaves a warning and no ally.
  if (IDCharactor < 0 || IDCharactor >= std::ssize(kAllies))
    return Log::Warning(object().Path(), ": there is no soldier ", IDCharactor);
  SceneObject& ally = *CreateFromTemplate(kAllies[IDCharactor]);
  ally.SetPosition(object().position());
  ally.Find<NPC_FakeControl>()->spline = object().FindInChildren<SplineMover>();
  NPC_Player = ally.Find<PlayerMain>();
  NPC_Player->OnInitNPC(IDCharactor, IDGun1, IDKnife, IDGrenades, CharactorLevel, Gun1Level);
  // The label is optional; the ally is complete by this point.
  if (!txtTask) return;
  txtTask->text = GetText(Localization0::Ally_Must_Survive);
  PersianTextMeshHelper::ApplyPersianToTextMesh(txtTask);
}

}  // namespace game
