#pragma once

namespace game {

void AddShellComponents();
void AddFormComponents();  // main menu, campaign, loadout, profile

}  // namespace game
