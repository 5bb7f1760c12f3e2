// The texts that every screen shares. The shell loads them when the language is known.
#pragma once

#include "common/TextTable.h"

enum BaseLine : int32_t {
    kLineWait = 2,
    kLineNoServer = 3,
    kLineGameError = 15,
    kLineNotOnSale = 22,
    kLineNotOpenYet = 27,
    kLineNeedsCoins = 28,  // offers some
    kLineThanksForBuying = 32,
    kLineTooPoorToPlay = 33,  // offers some, too
    kLineWaitSeconds = 38,    // with a countdown
};

inline LanguageTable g_szBaseText{"vorn_com_text_%d.conf"};
