// One partner in the column beside a talk.
#pragma once

#include <functional>

#include "common/pieces/Lists.h"
#include "lobby/chat/ChatRecords.h"

class RaVuzo_DedeViri;

struct CM_PrivateUserInfo : ChatPerson {
    int m_iNewMsgNum = 0;
    int m_iOnlineState = 1;  // below 1 he is shown dark
    int m_iBlackState = 0;   // 1: blocked from this row
    int m_iFriendFlag = 0;
};

// His picture, his name and how much of his is unread. It only reports taps.
class Lobby_ChatUserInfoItem : public DelayedRow {
public:
    void InitInfo(const CM_PrivateUserInfo& partner, const Size& size, float delay);
    // A tap while it isn't selected; and one while it is, with the place for a menu.
    using ClickCallback = std::function<void(Lobby_ChatUserInfoItem* row)>;
    using MenuCallback = std::function<void(const CM_PrivateUserInfo& partner, const Vec2& point)>;
    void SetCallBackInfo(ClickCallback callback) { m_fnClick = std::move(callback); }
    void SetCallBackInfo2(MenuCallback callback) { m_fnMenu = std::move(callback); }

    const CM_PrivateUserInfo& Partner() const { return m_partner; }
    // A selected row has nothing unread.
    void ShowSelected(bool selected);
    void AddNewMsgNum(int count);
    void SetOnlineState(int state);
    void SetBlackState(int state) { m_partner.m_iBlackState = state; }

private:
    void Build() override;
    void Refresh();
    void onBtnShow();

    CM_PrivateUserInfo m_partner;
    bool m_bSelected = false;
    Node *m_pHighlight = nullptr, *m_pName = nullptr, *m_pBadge = nullptr;
    RaVuzo_DedeViri* m_pAvatar = nullptr;
    Label *m_pNick = nullptr, *m_pUnread = nullptr;
    ClickCallback m_fnClick;
    MenuCallback m_fnMenu;
};
