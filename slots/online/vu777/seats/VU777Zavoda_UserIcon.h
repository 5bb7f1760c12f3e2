// A player's head in the 777 room.
#pragma once

#include "common/VipLevel.h"
#include "common/pictures/RaVuzo_DedeViri.h"
#include "slots/online/table/TableProtocol.h"

namespace SLOTONLINE_NS {

// All who have no VIP frame get the room's own.
class VU777Zavoda_UserIcon : public RaVuzo_DedeViri {
public:
    static constexpr int kRoomFrame = 100;
    VU777Zavoda_UserIcon(const PlayerInfoMsg& player, float side) {
        initUserIcon(player.iUserID, player.szHeadUrl.Text(), player.iHeadIndex, {side, side}, 0, 0, {},
                     player.iHeadFrameID, 22);
        ShowVipLevel(player.cVipLevel);
    }

    void ShowVipLevel(int vip) { setUserIconKuan(GetUserIconKuanType(vip, kRoomFrame), 14); }

    static int GetUserIconKuanType(int vip, int others) {
        return vip >= 1 && vip <= kHighestVip ? kRoomFrame + vip : others;
    }

protected:
    Sprite* CreateFrame(int frameType) const override {
        return frameType == kRoomFrame ? Sprite::createWithSpriteFrameName("cz777_lobby_head.png")
                                       : RaVuzo_DedeViri::CreateFrame(frameType);
    }
};

}  // namespace SLOTONLINE_NS
