// What lobby/news/popups tells of the activity that pops up.
#pragma once

#include <string>

#include "framework/Hook.h"

// The activity that may pop up, from the section "pop_activity" of "game_activity.conf". Members are named
// after their keys there.
struct PopActInfo {
    int activity_btn_show = 0;  // the action of its button; 9998 and 9999 see VK_QvLobbyLayer::OnBtnActivity
    std::string btn_open_url = {}, btn_url_title = {}, btn_tips_text = {};
    std::string lua_game_dir = {}, lua_game_main = {}, lua_game_size = {};
    int acti_game_id = 0;
    int lobby_window_act_coin_num = 20;
    int lobby_window_time_gap = 180;  // seconds
    int go_act_id = 33;               // the lobby's action that leads there
    // Of its button: pictures, and a skeleton that plays the one animation and then the other for ever.
    std::string picture = {}, blinkingPicture = {};
    bool skeletonOnly = false;
    std::string skeleton = {}, animation = {}, loop = {};
};

struct PopActHooks {
    static inline Hook<const PopActInfo*()> info;  // null if there is none
    static inline Hook<bool()> buttonShows;
    static inline Hook<bool()> windowIsDue;
    static inline Hook<bool()> smallGameButtonShows;
};
