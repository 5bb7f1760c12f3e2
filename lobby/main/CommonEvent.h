// What feature windows, game views and scripts ask the lobby to do through CallBackCommEvent. Scripts send
// the numbers, so they never change.
#pragma once

enum CommonEvent : int {
    kCommonBalances = 0,  // those that aren't below 0
    kCommonScriptGameBegins = 1,
    kCommonScriptGameHasEnded = 2,
    kCommonAwardExchange = 4,
    kCommonScriptShop = 6,
    kCommonShare = 7,
    kCommonBroadcastBarReturns = 8,  // from above a window
    kCommonFriendsHaveClosed = 9,    // the lobby has nothing to do then
    kCommonGoTo = 10,                // 100 a quick start, 101 the shop
    kCommonPayForLike = 11,
    kCommonOfferVipChat = 12,
    kCommonCloseChat = 13,
    kCommonCloseSlotLobby = 14,
    kCommonNewFrame = 15,  // a head's
    kCommonTellOfScriptWin = 16,
    kCommonTellOfWin = 17,
    kCommonShop = 18,
    kCommonShopForVip = 19,
    kCommonSetProps = 20,
    kCommonAddProps = 21,
    kCommonCountForActivity = 22,
    kCommonDigDigHasChanged = 23,
    kCommonShowDigDig = 24,  // in a slot game
    kCommonQuitSmallGame = 25,
};
