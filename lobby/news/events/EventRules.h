// The rules about the server's timed events that need no window.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "lobby/logic/records/Activities.h"
#include "lobby/news/shared/NewsAction.h"
#include "lobby/news/shared/NewsFile.h"

// "key:value|key:value", where "&" cuts a value into parts.
class EventConditions {
public:
    explicit EventConditions(const LobbyEventDataItem& event);

    std::string Text(const std::string& key, const std::string& otherwise = {}) const;
    // None if the key is missing or its value is empty.
    std::vector<std::string> Parts(const std::string& key) const;

private:
    std::map<std::string, std::string> m_values;
};

// An event has up to three windows of time. Times are the server's, days begin in the device's time zone.
class EventRules {
public:
    enum PopKind { kPopsDaily = 1, kPopsOnce = 2, kPopsAlways = 3 };

    // Whether it's for this player, by all its conditions or by the kind of his account alone.
    static bool CheckEvent(const LobbyEventDataItem& event);
    static bool CheckAccountEnableShow(const LobbyEventDataItem& event);
    // Where its page leads; action 0 is nowhere.
    static NewsAction GetEventParam(const LobbyEventDataItem& event);

    static bool IsNowOpen(const LobbyEventDataItem& event);
    static bool IsTodayOpen(const LobbyEventDataItem& event);
    // Whether it begins or ends within five days.
    static bool IsHaveActiveEvent(const LobbyEventDataItem& event);
    // The last of its open windows that began before today; else zeros.
    static TimeSpan GetOpenTime(const LobbyEventDataItem& event);
    // Of the player, the event and the last of its windows that are open now: with each window it counts as a
    // new event.
    static std::string GetEventKey(const LobbyEventDataItem& event);

    // Whether it's new to the player, until he has looked at it.
    static bool EnableNewXHDTips(const LobbyEventDataItem& event);
    static void AddClickEventRecord(const LobbyEventDataItem& event);
    static bool IfHaveNewEvent();

    // Whether the board may pop up by itself. It never does with an empty first page.
    static bool IfPopEventLayer();
    // It has done so; that is saved.
    static void RecordPopUp();
    // Fetches the first page ahead, if a list has come.
    static void DownloadEvent(bool hasCome);
};
