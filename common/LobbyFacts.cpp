/*
 * Makes the shared instance on first use and never destroys it, so late callers still find it.
 */
#include "common/LobbyFacts.h"

LobbyFacts& LobbyFacts::Get() {
    static auto* facts = new LobbyFacts;
    return *facts;
}
