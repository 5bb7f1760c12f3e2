// The props that several rooms know by their numbers.
#pragma once

#include <cstdint>

// Those below 100 are amounts in the player's record, the others are in the item table.
enum PropId : int32_t {
    kPropCoins = 1,
    kPropLottery = 2,
    kPropDiamonds = 3,
    kPropShowOff = 4,
    kPropTalisman = 8,
    kPropActivityCoins = 10,
    kPropFundFrame = 104,  // a head frame, for the awards of both growth funds
    kPropHeadCard = 302,   // buys a head of one's own
    kPropNameCard = 303,   // ... or a new name
    kPropPhoneCredit = 313,
    kPropWallet = 314,
    kPropSpinSkin = 401,
    kPropCannon = 501,
    kPropShovel1 = 801,
    kPropShovel2 = 802,
    kPropShovel3 = 803,
    kPropPearl = 850,
    kPropCoinBox = 1001,
    kPropUnionBox = 1003,  // holds coin boxes
    // Spins on the fish game's roulettes.
    kPropRoulette1 = 10300,
    kPropRoulette2 = 10301,
    kPropRoulette3 = 10302,
};

// The player wears one of each kind from head frames to kPropLastWorn.
enum PropKind : int32_t {
    kPropOrdinary = 0,
    kPropHeadFrame = 1,
    kPropLastWorn = 3,
    kPropFreeSpins = 7,
};
