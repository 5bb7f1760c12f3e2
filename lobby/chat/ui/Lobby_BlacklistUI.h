// The players whose messages this one doesn't want.
#pragma once

#include <array>

#include "framework/PZGameLayer.h"
#include "lobby/chat/ChatRecords.h"

class PZTwoBtn;

// Shows them two in a row, friends and strangers apart, and takes them off their list.
class Lobby_BlacklistUI : public PZGameLayer {
public:
    enum Group { kFriends, kStrangers };

    // One whom the chat has just put on that list.
    void AddBlacklistUser(const CM_BlacklistUserInfo& user, Group group);
    void ShowCurView(Group group);

    void onEnter() override;

private:
    void AddGroupButtons();
    void AddList(Group group);
    void AddItem(const CM_BlacklistUserInfo& user, Group group, float delay);
    void ResetAllUserInfoPos(Group group);
    void CallBackRemoveBlackUser(int userId, Group group);

    std::array<ui::ScrollView*, 2> m_pList{};
    std::array<PZTwoBtn*, 2> m_pBtnGroup{};
};
