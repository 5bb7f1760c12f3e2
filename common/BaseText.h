// The texts that every screen shares. The shell loads them when the language is known.
#pragma once

#include "common/TextTable.h"

enum BaseLine : int32_t {
    kLineWait = 2,
    kLineNoServer = 3,
    kLineLoginElsewhere = 7,
    kLineRoomSilent = 8,
    kLineServerListFailed = 9,
    kLineNoGameServer = 10,
    kLineServerListRefused = 11,
    kLineStillPlaying = 13,
    kLineGameError = 15,
    kLineNotOnSale = 22,
    kLineNotOpenYet = 27,
    kLineNeedsCoins = 28,  // offers some
    kLineThanksForBuying = 32,
    kLineTooPoorToPlay = 33,  // offers some, too
    kLineWaitSeconds = 38,    // with a countdown
    kLineCustomerService = 44,
    kLineReliefLimit = 46,
    kLineFromLevel = 90,
    kLinePhoneChangeWait = 98,
    kLinePrice = 111,
    kLineSecondPrice = 144,  // in the second country's currency
};

inline LanguageTable g_szBaseText{"vorn_com_text_%d.conf"};
