// Where something of the player's waits, such as free games.
#pragma once

// The game, or its other version if it has two and only that one has kept something. 0 if nothing waits.
int KeptVersion(int gameId);
