// What the board of events remembers across runs.
#pragma once

#include <set>
#include <string>
#include <vector>

#include "common/LocalJsonData.h"

// Where the board's records and pictures lie, below the writable folder.
inline constexpr const char* kEventFolder = "event_file/";
// What is shorter is no address.
inline bool IsEventPageUrl(const std::string& url) { return url.size() > 4; }

// Which events have been looked at and which have popped up, the latest fifty of each. One file serves all
// players of the device, so the keys name the player: see EventRules::GetEventKey.
class EventData {
public:
    // Reads the file.
    EventData();
    static EventData* GetInstance();

    // Saves the file.
    void AddClickRecord(const std::string& key);
    // Whether it hasn't been looked at.
    bool EnableTip(const std::string& key) const { return !m_clicked.contains(key); }

    // These reach the file with the next saving.
    void AddOncePopRecord(const std::string& key) { Add("once_pop_records", key); }
    void AddDailyPopRecord(const std::string& key) { Add("daily_pop_records", key); }
    bool FindOncePopRecord(const std::string& key) const { return Has("once_pop_records", key); }
    bool FindDailyPopRecord(const std::string& key) const { return Has("daily_pop_records", key); }
    // Of the player who is logged in.
    int GetUserIntForKey(const std::string& name, int otherwise = 0);
    void SetUserIntForKey(const std::string& name, int value);
    void Flush() { m_store.flush(); }

private:
    void Add(const char* list, const std::string& key);
    bool Has(const char* list, const std::string& key) const;

    LocalJsonData m_store;
    std::set<std::string> m_clicked;  // also those that the file has dropped during this run
};
