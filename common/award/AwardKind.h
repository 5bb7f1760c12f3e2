// What the player gets an award for, and how prizes look.
#pragma once

#include <cstdint>

// Decides how the pop-up looks (Comm_AniAwardMoney), what the lobby books, and what comes next.
enum AwardKind : int32_t {
    kAwardLevel = 0,  // the feast of a new level
    kAwardRelief = 1,
    kAwardForCode = 3,
    kAwardFromFriends = 4,
    kAwardThanks = 5,  // coins for a share, a rating or a like
    kAwardFirstLogin = 6,
    kAwardSecondLogin = 7,
    kAwardInvited = 8,
    kAwardTickets = 9,
    kAwardPhoneBound = 10,
    kAwardActivityCoins = 11,
    kAwardSecondPassword = 13,
    kAwardVip = 14,
    kAwardSharedWin = 15,
    kAwardSharedActivityCoins = 16,
    kAwardLevelInLobby = 17,  // what the lobby fetches for levels reached before
    kAwardPiggyBank = 22,
    kAwardFirstCharge = 23,
    kAwardFirstChargeWithActivityCoins = 24,
    kAwardWheelCoins = 25,
    kAwardWheelTickets = 26,
    kAwardUsedProps = 29,
    kAwardReliefWithAd = 30,
    kAwardAd = 31,
    kAwardCoinBoxes = 32,
    kAwardUnionBox = 33,
    kAwardShovels1 = 34,
    kAwardShovels2 = 35,
    kAwardShovels3 = 36,
    kAwardLuckyGift = 37,
    kAwardTaskWheelCoins = 38,
    kAwardTaskWheelTickets = 39,
    kAwardPhoneCredit = 40,
    kAwardWallet = 41,
    kAwardRoulette3 = 42,
    kAwardRoulette2 = 43,
    kAwardRoulette1 = 44,
    kAwardHeadCard = 45,
    kAwardNameCard = 46,
};

// The pictures in a burst, see Comm_AniAwardMoney::CreateRewardAniByType.
enum PrizeIcon : int32_t {
    kPrizeCoins = 0,
    kPrizeTickets = 1,
    kPrizeTicketsInHalves = 2,
    kPrizeActivityCoins = 3,
    kPrizeRoulette3 = 4,
    kPrizeRoulette2 = 5,
    kPrizeRoulette1 = 6,
    kPrizeDiamonds = 7,
    kPrizeStars = 8,
    kPrizeCoinBox = 9,
    kPrizeUnionBox = 10,
    kPrizeShovel1 = 11,
    kPrizeShovel2 = 12,
    kPrizeShovel3 = 13,
    kPrizeSpinSkin = 14,
    kPrizeTalisman = 15,
    kPrizeHeadFrame = 16,
    kPrizeCannon = 17,
    kPrizePhoneCredit = 18,
    kPrizeWallet = 19,
    kPrizeHeadCard = 20,
    kPrizeNameCard = 21,
    kPrizeUnknown = 22,
};
