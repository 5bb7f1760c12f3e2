// The text tables of the lobby. The shell loads them at the start and when the language or the resources
// change.
#pragma once

#include "common/TextTable.h"

// Texts of the lobby.
struct VK_QvGameText {
    static inline LanguageTable g_szGameText{"vorngame_text_%d.conf"};
    static void ReadGameText(int language) { g_szGameText.LoadLanguage(language); }
};

// Texts of activities.
struct VK_QvActivityTTFText {
    static inline LanguageTable g_szActivityText{"vorn_act_text_%d.conf"};
    static void ReadGameText(int language) { g_szActivityText.LoadLanguage(language); }
};

// Labels, some with their font described beside the text.
struct VK_QvGameTTFText {
    static inline LanguageTable g_szGameTTFText{"vorn_com_ttf_text_%d.conf"};
    static void ReadGameText(int language) { g_szGameTTFText.LoadLanguage(language); }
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
