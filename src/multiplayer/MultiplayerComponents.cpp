/*
 * Enters the components of the lobby, the match, the race and the synchronised players and bosses
 * in the Catalogue, in one call to be made by whoever sets the game up. The groups are only for
 * reading.
 */
#include "multiplayer/MultiplayerComponents.h"

#include "engine/data/Catalogue.h"
#include "menus/cards/CardPvp.h"
#include "multiplayer/lobby/FormPVP.h"
#include "multiplayer/lobby/LobbyMainPanel.h"
#include "multiplayer/match/CoOpManager.h"
#include "multiplayer/match/CoOpMap.h"
#include "multiplayer/match/CoOpPlayerHUD.h"
#include "multiplayer/match/NetworkCountdownTimer.h"
#include "multiplayer/match/PVPManager.h"
#include "multiplayer/match/PvpPlayerStatusCard.h"
#include "multiplayer/race/AutoSpawnPvp.h"
#include "multiplayer/race/PVPMap.h"
#include "multiplayer/race/SpawnArea.h"
#include "multiplayer/race/TurnPvp.h"
#include "multiplayer/sync/CoOpPlayerMainAnimationControl.h"
#include "multiplayer/sync/SyncBossUltronState.h"
#include "multiplayer/sync/SyncKorrinState.h"
#include "multiplayer/sync/SyncRocketPlayer.h"
#include "multiplayer/unused/EnemyPvp.h"

namespace game {

void AddMultiplayerComponents() {
  Catalogue::Add<FormPVP, LobbyMainPanel>();
  // CountdownTimer has no include of its own name above; it comes in through one of the others, as
  // do two of the boss states below.
  Catalogue::Add<CoOpManager, CoOpMap, CoOpPlayerHUD, CountdownTimer, NetworkCountdownTimer,
                 PVPManager, PvpPlayerStatusCard>();
  Catalogue::Add<AutoSpawnPvp, EnemyPvp, PVPMap, SpawnArea, TurnPvp>();
  Catalogue::Add<CoOpPlayerMainAnimationControl, SyncBossHeavyMechState, SyncBossIronMechState,
                 SyncBossUltronState, SyncKorrinState, SyncRocketPlayer>();
}

}  // namespace game
