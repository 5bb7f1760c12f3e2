// The page of the friends' window that explains it, in one picture.
#pragma once

#include "lobby/friends/FriendListPage.h"

class VK_QvFriendSysHelpPageLayer : public FriendListPage {
public:
    void onEnter() override {
        PZGameLayer::onEnter();
        AddRoot({830, 600});
        AddFrame(m_pRootNode.get(), "VZ_hy_bz_ny.png", MiddleOf(*m_pRootNode.get()));
    }
};
