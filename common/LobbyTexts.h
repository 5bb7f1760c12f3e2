// The text tables of the lobby. The shell loads them at the start and when the language or the resources
// change. What several rooms show has a name here, the rest where it's shown. Some lobby texts say something
// else in the mall, and button text 4 does in the windows that send a code: these name them themselves.
#pragma once

#include "common/TextTable.h"

enum LobbyLine : int32_t {
    kTextStandsUpAfterHand = 4,
    kTextChangesAfterHand = 5,
    kTextLeavesAfterHand = 6,
    kTextGamesPlayed = 13,
    kTextWinRate = 14,
    kTextWatchersCannotThrow = 26,
    kTextFirstGameName = 41,
    kTextTaskWinsTickets = 81,
    kTextTicketsBuyPrizes = 82,
    kTextIdCopied = 102,
    kTextCongratulations = 114,
    kTextPlayersId = 156,  // to be typed
    kTextIsNoId = 162,
    kTextNoSignature = 175,
    kTextNoReplay = 190,
    kTextNothingWritten = 194,
    kTextChatOffline = 196,
    kTextWritesTooSoon = 197,
    kTextOfShares = 204,
    kTextTickets = 205,
    kTextFirstVipName = 220,
    kTextLetsBeFriends = 252,
    kTextNoBigWin = 289,
    kTextNobodyFound = 328,
    kTextInvitedBy = 382,
    kTextSendWithMe = 530,
    kTextDays = 556,
    kTextNoTalismansLeft = 569,
    kTextNeedsDiamonds = 663,
    kTextNoChinese = 732,
};

// Texts of the lobby.
struct VK_QvGameText {
    static inline LanguageTable g_szGameText{"vorngame_text_%d.conf"};
    static void ReadGameText(int language) { g_szGameText.LoadLanguage(language); }
};

enum ActivityLine : int32_t {
    kActTextOnlyForYou = 19,
    kActTextNotToGiveAway = 20,
    kActTextUse = 21,
    kActTextYouHave = 22,
    kActTextBagIsEmpty = 24,
    kActTextDays = 25,
};

// Texts of activities.
struct VK_QvActivityTTFText {
    static inline LanguageTable g_szActivityText{"vorn_act_text_%d.conf"};
    static void ReadGameText(int language) { g_szActivityText.LoadLanguage(language); }
};

enum LabelLine : int32_t { kLabelQuiz = 10 };

// Labels, some with their font described beside the text.
struct VK_QvGameTTFText {
    static inline LanguageTable g_szGameTTFText{"vorn_com_ttf_text_%d.conf"};
    static void ReadGameText(int language) { g_szGameTTFText.LoadLanguage(language); }
};

enum ButtonCaption : int32_t {
    kCaptionNo = 2,
    kCaptionOk = 3,
    kCaptionClaim = 4,
    kCaptionCollect = 9,
    kCaptionSend = 10,
    kCaptionShare = 11,
    kCaptionGetIt = 12,
    kCaptionLater = 13,
    kCaptionCancel = 14,
    kCaptionGo = 21,
    kCaptionShop = 26,
    kCaptionUse = 54,
};

// Captions of buttons.
struct VK_QvGameBtnText {
    static inline LanguageTable g_szGameBtnText{"base_btn_text_%d.conf"};
    static void ReadGameText(int language) { g_szGameBtnText.LoadLanguage(language); }
};

// Texts of the friends' room.
struct VK_QvGameTextFDRoom {
    static inline LanguageTable g_szFDRoomGameText{"game_friend_text_%d.conf"};
    static void ReadGameText(int language) { g_szFDRoomGameText.LoadLanguage(language); }
};
