// What players do, as the server counts it: the first number of each report. The second one is named where
// the report is made, or here if several rooms make it.
#pragma once

#include <cstdint>

enum UsageType : int32_t {
    kUseLobby = 1,  // entered, and most of its buttons
    kUseVip = 2,
    kUseMoreOfLobby = 3,  // rankings, and the partner's page
    kUseGuestLogin = 4,
    kUseFacebookLogin = 5,
    kUseQuickChoice = 12,  // of a game
    kUseShare = 13,
    kUseShareResult = 14,
    kUseShareOfWin = 15,  // of a slot game
    kUseRatingPrompt = 18,
    kUseShop = 30,  // the way into it, or to the offer for the first charge
    kUseWebPayment = 31,
    kUseRoomList = 33,
    kUseTableMenu = 34,
    kUseVipChat = 40,
    kUsePictureBulletin = 41,
    kUsePopupActivityWindow = 42,
    kUsePushMessage = 45,
    kUsePopupPicture = 46,  // closed or followed
    kUseCoinSending = 48,   // and the second password, which guards it
    kUseBanner = 49,
    kUseMissileButton = 50,
    kUseCoinsOutOfRange = 53,  // for a room
    kUseCoinsAtTable = 54,     // nobody reports it
    kUseTableChat = 56,
    kUseAccountProtection = 57,
    kUseWebsite = 58,
    kUseFanPage = 59,
    kUseNotices = 60,
    kUseSocialPagePrompt = 61,
    kUseSocialGroupPrompt = 62,
    kUseSignInWheel = 63,
    kUseWheelPrize = 64,
    kUseRankings = 65,
    kUsePaidWheel = 68,
    kUseEvents = 69,
    kUseUnion = 70,
    kUseBag = 71,
    kUseReliefAd = 72,
    kUseShareOfWinResult = 73,
    kUseSmallPicture = 74,
    kUseShopRows = 76,
    kUseTurboBet = 77,
    kUseCoinRace = 78,
    kUseTalisman = 79,
    kUseCleaning = 80,
    kUseExchangeHint = 81,
    kUseSlotGuide = 82,
    kUseDownload = 100,  // of a game
    kUseRoomWithoutAnswer = 101,
    kUseSlotSpeed = 300,
    kUseSlotSpeedGuide = 301,
    kUseFreeSpinOffer = 304,
    kUseFreeSpinOrder = 305,
    kUseFreeSpinPurchase = 306,
    kUseSpinSkinTrial = 307,
    kUseSpinSkins = 308,
    kUseSlotBag = 309,
    kUsePopupActivity = 310,  // the ways there
    kUseZezoChooser = 311,
    kUseSlotQuit = 312,
    kUseFishGift = 313,
    kUseScriptAd = 314,
    kUseDigDig = 315,
    kUsePaymentPage = 316,
    kUseFeatureCard = 317,
    kUseIslands = 318,
    kUseCoinRaceLists = 320,
    kUseTaskWheel = 321,
    kUseMiniGames = 323,
    kUseSlotChallenge = 324,
    kUseDiamondShop = 325,
    kUseSlotConnectionLost = 327,
    kUsePopupBulletins = 329,
    kUsePopupOffer = 341,
    kUseProfileCards = 342,
    kUseVipContact = 343,
    kUseFeatureCardGift = 344,
};

// With kUseLobby. 0 is that the player has come.
enum LobbyUse : int32_t {
    kStartsQuickly = 1,
    kReadsNotices = 2,
    kSignsIn = 4,
    kAsksForRelief = 5,
    kEntersGame = 6,
    kLooksAtBigWins = 7,
    kExchangesTickets = 8,
    kOpensMail = 9,
    kOpensProfile = 10,
    kOpensChat = 11,
};
// With kUseVip.
enum VipUse : int32_t { kAsksForVipAward = 7, kGoesToShopForVip = 8, kOpensVip = 10 };
// With kUseUnion. The others are those of the union's own windows.
enum UnionUse : int32_t { kOpensUnion = 1 };
// With kUseShareResult. 0 is that it has failed.
enum ShareResultUse : int32_t { kHasShared = 1 };
// With kUseShop. 0 is the button beside the coins.
enum ShopWayUse : int32_t { kOpensShop = 2, kOpensFirstCharge = 3 };
// With kUseVipChat. 0 is that it's opened.
enum VipChatUse : int32_t { kVipChatIsOffered = 1, kVipChatLeadsToShop = 2, kVipChatLeadsToGame = 3 };
// With kUseCoinsOutOfRange.
enum CoinsOutOfRangeUse : int32_t {
    kTooFewForGame = 1,
    kTooFewForRoom = 2,  // another one takes them
    kTooFewToStay = 3,
    kTooManyForTable = 4,
    kTooFewForTable = 5,
};
// With kUsePopupActivityWindow.
enum PopupActivityWindowUse : int32_t { kActivityWindowOpens = 1 };
// With kUseAccountProtection.
enum AccountProtectionUse : int32_t {
    kAsksForPhone = 3,
    kPhoneIsBound = 4,
    kAsksForPhoneFirst = 5,  // before a second password
    kAsksForSecondPassword = 6,
    kSecondPasswordIsSet = 7,
};
// With kUseSlotBag.
enum SlotBagUse : int32_t {
    kOpensBag = 1,
    kUsesProp = 2,
    kSwitchesUse = 3,    // by itself, when coins run out
    kSwitchesDrops = 4,  // of props
    kShowsDrops = 5,
    kOpensBagForCoins = 6,
};
// With kUsePopupActivity. 0 is its button.
enum PopupActivityUse : int32_t {
    kActivityByAction = 1,
    kActivityFollowed = 2,
    kActivityClosed = 3,
    kActivityByBanner = 4,
    kActivityByPushMessage = 5,
    kActivityByEvent = 6,
    kActivityInGame = 7,
};
// With kUseCoinRace.
enum CoinRaceUse : int32_t {
    kAsksForRace = 1,
    kAsksForRaceRanks = 2,
    kAsksForRaceResult = 4,
    kOpensRace = 5,
};
// With kUseMiniGames. 0 is their panel.
enum MiniGamesUse : int32_t { kEntersMiniGame = 1, kLooksAtReplays = 2 };
