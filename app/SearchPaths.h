// The folders in which the engine looks for shipped files.
#pragma once

// Rebuilds the list for the player's language. The first folder, that of the package, stays.
void AddGameResPath();
