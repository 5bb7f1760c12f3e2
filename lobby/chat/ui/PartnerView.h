// A column of partners, and beside it the talk with the selected one.
#pragma once

#include <vector>

#include "framework/PZGameLayer.h"
#include "lobby/chat/ui/Lobby_ChatUserInfoItem.h"

class Lobby_MassChatUI;

// It keeps the order and the unread counts in one of the chat's lists of partners. What the menu of a row
// offers is left to the private view and to that of friends.
class PartnerView : public PZGameLayer {
public:
    // Opens the talk with him; he needn't be a partner yet.
    virtual void AddUserMassToPrivate(const CM_ChatMsgInfo& sender);
    // 0 is nobody.
    int CurrentPartner() const { return m_iCurUserID; }

protected:
    PartnerView(std::vector<CM_ChatUserInfo>& partners, const Size& rowSize)
        : m_partners(partners), m_rowSize(rowSize) {}

    virtual CM_PrivateUserInfo RowInfo(const CM_ChatUserInfo& partner) const;
    virtual void CallBackShowChooseLayer(const CM_PrivateUserInfo& partner, const Vec2& point) = 0;

    void AddUserItem(const CM_ChatUserInfo& partner, bool append);
    // At the end, in the order of the partners.
    void AddMissingRows();
    Lobby_ChatUserInfoItem* Row(int index) const;
    Lobby_ChatUserInfoItem* RowOf(int userId) const;
    int RowCount() const { return static_cast<int>(m_pRows->getItems().size()); }
    void CallBackClickItem(Lobby_ChatUserInfoItem* row);
    // The same, and the row comes into sight.
    void ShowTalk(Lobby_ChatUserInfoItem* row);
    // His row goes. If it was selected, the one that takes its place is.
    void RemoveRowOf(int userId);

    std::vector<CM_ChatUserInfo>& m_partners;
    // Made by the view as it enters.
    Lobby_MassChatUI* m_pTalk = nullptr;
    ui::ListView* m_pRows = nullptr;

private:
    const Size m_rowSize;
    int m_iCurUserID = 0;
};
