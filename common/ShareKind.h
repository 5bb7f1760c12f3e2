// What the player shares. The device knows the ways by other numbers, see platform/ShareTarget.h.
#pragma once

#include <cstdint>

// Told to CallBackShare, and by links to the page that they open.
enum ShareKind : int32_t {
    kShareSocial = 1,
    kShareResults = 2,
    kShareInvitation = 5,
    kShareForRelief = 7,
    kShareForScript = 8,
    kShareEventPage = 9,
    kShareLine = 12,
    kSharePicture = 13,
    kShareRace = 16,
    kShareContact = 17,
    kShareSlotWin = 18,
    kShareFriendRoom = 19,
    kShareFirstScript = 22,
    kShareLastScript = 25,
    // From the task wheel, for phone credit and for an e-wallet; the first of each goes to the social
    // network.
    kShareCreditSocial = 26,
    kShareCredit = 27,
    kShareWalletSocial = 28,
    kShareWallet = 29,
    kShareByMessage = 100,
    kShareByOtherApp = 101,
};
