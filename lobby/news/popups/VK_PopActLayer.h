// The one timed promotion of "game_activity.conf": its record, what shows of it now, and its picture.
#pragma once

#include "lobby/main/hooks/PopActHooks.h"
#include "lobby/news/popups/ImagePopup.h"
#include "lobby/news/popups/PopupRule.h"

// What the lobby knows of the activity, and the rest. Members are named after their keys.
struct PopActRecord : PopActInfo {
    PopupRule rule;  // its time is also that of the lobby's button
    PopupPicture popup;
    TimeSpan realTime;  // in which the activity itself runs
    int act_reward_gg_tm = 0, act_reward_gg_coin = 0;
    std::string lobby_window_text;
};

// All questions read the file again, so a new one counts at once.
class VK_PopActLayer : public ImagePopup {
public:
    // Null without an activity; else always the same object, which each reading fills anew.
    static inline const PopActRecord* m_pPopActInfo = nullptr;
    static void ReadActData();

    static bool IfShowPopActLayer();
    static bool IfShowLobbyBtn();
    static bool IfActRealStart();
    // Whether the player hears of others' rewards.
    static bool IfShowActRewardGongGao();
    static bool IfShowGoBtn();
    static bool IfShowSmallGameLobbyBtn();

    // The one that is open, or a new one.
    static VK_PopActLayer* sharedPopActLayer();
    void onEnter() override;

private:
    // Null unless there is an activity for this version.
    static const PopActRecord* ReadActivity();
    void ReportClose(int buttonAction) override;
    void ReportGo(int buttonAction) override;
};
