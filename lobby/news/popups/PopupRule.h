// When a pop-up that a file describes comes by itself.
#pragma once

#include "lobby/news/shared/NewsFile.h"

// Each edition has a higher id than the one before. It pops up once, or once a day, within its time and from
// some version of the application on. What has been shown is kept in the settings.
class PopupRule {
public:
    // In what the pop-ups differ.
    struct Kind {
        const char* decider;  // for the log
        const char *idKey, *timeKey;
        int (*now)();
        bool negativeIsNever = false;  // of "open_everyday"; else it's no limit
        bool runsAllTests = false;     // also after one has failed
    };

    PopupRule() = default;
    PopupRule(const Kind& kind, const NewsFile& file);

    // An edition whose time is over is used up by this.
    bool IsDue() const;
    void MarkShown() const;
    bool HasId() const { return m_iPopId >= 1; }
    bool FitsVersion() const;
    const TimeSpan& Time() const { return m_time; }

private:
    bool TestVersion() const;
    bool TestEdition() const;
    bool TestTime() const;
    bool TestDay() const;

    const Kind* m_pKind = nullptr;
    int m_iLeastVersion = 0, m_iPopId = 0, m_iEveryDay = 0;
    TimeSpan m_time;
};

// The numbers that pop-ups keep in the settings; saved at once.
int StoredForPopup(const std::string& key);
void StoreForPopup(const std::string& key, int value);
