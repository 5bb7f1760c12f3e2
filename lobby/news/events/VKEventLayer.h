// The board of events: a tab for each one that is open now, and the page of the chosen one.
#pragma once

#include "framework/PZGameLayer.h"
#include "lobby/news/events/EventRules.h"
#include "lobby/news/events/QvSingleEventItem.h"

class VKEventLayer : public PZGameLayer, public EventRules {
public:
    static constexpr int kFromButton = -1;

    // It opens at that event if it's there, else at the first one that is new.
    explicit VKEventLayer(int eventId) : m_iFirstEventID(eventId) {}
    void onEnter() override;

    // Shows that event and scrolls to its tab. No code calls it at present.
    void CallBackJumpDetail(int eventId);
    // Fetches the list again. No code calls it at present.
    void NextSendEventReq(Ref*);

private:
    void DrawEventLayer();
    Node* AddDecoration();
    void DrawCalendar();
    void AddTab(const LobbyEventDataItem& event);
    void ChooseFirstTab();
    QvSingleEventItem* FindTab(int eventId) const;
    void CallBackEventItem(QvSingleEventItem* tab, bool jumps);
    void ShowPage(const LobbyEventDataItem& event);
    void Report(int subState) const;
    void OnBtnDetails();
    void OnBtnClose(Ref* sender);

    const int m_iFirstEventID;
    RefPtr<Node> m_pRoot, m_pContent;
    RefPtr<ui::ListView> m_pList;
    std::vector<RefPtr<QvSingleEventItem>> m_vcTabs;
    RefPtr<QvSingleEventItem> m_pSelected;
};
