// What players do, as the server counts it: the first number of each report. The second one is named where
// the report is made.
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
    kUseSharedWin = 73,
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
