// A room's card that needs no scene file.
#pragma once

#include "app/net/RoomListLayer.h"

class VK_QvGameRoomLayer;

// Shows the room's range of coins, its stake and its players; a tap has the list enter it. No code makes one
// at present.
class VK_QvBtnRoomInfo : public PZGameLayer {
public:
    static VK_QvBtnRoomInfo* create() { return make<VK_QvBtnRoomInfo>(); }
    // Before it comes on stage. Its place in the list is 1 to 4; with any other it stays empty.
    void iniQvBtnRoomInfo(int index, const RoomItemInfo& room, VK_QvGameRoomLayer* owner);

    void onEnter() override;
    void RefeshOnlineNum();

private:
    void OnBtnIntoGame();

    int m_iIndex = 0, m_iServerID = 0;
    HttpRoomTypeInfo m_RoomType;
    WeakRef<VK_QvGameRoomLayer> m_pOwner;
    WeakRef<Sprite> m_pPeopleIcon;
    WeakRef<Label> m_pOnlineLabel;
};
