// The server's announcements that pop up as a card with two titles, some texts and a button.
#pragma once

#include <set>
#include <string>
#include <vector>

#include "common/animation/ExSkeletonAnimation.h"
#include "framework/PZGameLayer.h"
#include "lobby/news/shared/NewsAction.h"
#include "lobby/news/shared/NewsFile.h"

// Members are named as in the server's JSON text.
struct BulletinInfo {
    enum Type { kCountdown = 0, kSecondText = 1 };
    enum Repetition { kSkip = -1, kOnce = 0, kDaily = 1, kEachVisit = 2 };

    int activity_type = kCountdown;
    int event_id = 0;  // also the action of its button
    TimeSpan time;
    // Its time is cut into segments: how often it comes in each, and where each ends.
    std::vector<int> popup_type;
    std::vector<int64_t> time_zone;
    std::string title1, title2, content1, content2, content3, btn_title;
    int show_type = kSkip;  // the repetition for which it's due

    // Of the segments that it's in now.
    std::vector<int> RepetitionsNow() const;
    // Under which its showing is remembered for this player.
    std::string Key() const;
};

struct BulletinRichtextInfo {
    std::string piece_text;
    std::string piece_color = {};  // "#rrggbb", or empty

    bool operator==(const BulletinRichtextInfo&) const = default;
};

// A window shows the first bulletin that is due. Closing it opens the next one; its button ends the series.
class VK_LobbyPopUpBulletin : public PZGameLayer {
public:
    // --- BulletinRules.cpp
    static void ParseJsonData(std::string_view text);
    static bool HasBulletins() { return !m_vecBulletinInfo.empty(); }
    // Finds those that are due now; false if there is none.
    static bool CheckShowBulletin();
    // A new visit to the lobby begins.
    static void ClearLoginMap() { m_mapLoginRecord.clear(); }
    // Cuts a line around each "[color=#rrggbb]...[/color]".
    static std::vector<BulletinRichtextInfo> ParseRichTextDesc(std::string_view text);

    void onEnter() override;

private:
    static void ClearDayFirstRecord();
    void SetRecord() const;

    void InitData();
    void InitUI();
    ExSkeletonAnimation* AddCardSkeleton(const std::string& layer);
    void InitAllSlots();
    void PlaceTimeText();
    void RedrawLayer();
    Node* CreateColoredLine() const;
    void OnSecondTimer(float);
    void OnBtnClose();
    void OnBtnConfirm();
    void Report(int subState) const;
    void Leave(int action);

    static inline std::vector<BulletinInfo> m_vecBulletinInfo, m_vecShowInfo;
    static inline std::set<std::string> m_mapLoginRecord;  // keys of those shown in this visit

    BulletinInfo m_bulletin;
    RefPtr<Node> m_pRoot;
    int m_iSecondsLeft = 0;
    bool m_isLeaving = false;
};
