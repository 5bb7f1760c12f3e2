// What a seat shows of its player.
#pragma once

#include "slots/online/room/SlotOnline_GameUILayer.h"

namespace SLOTONLINE_NS {

// Shows nothing: a theme draws what it wants of it.
class SlotOnline_PlayerInfo : public PZGameLayer {
public:
    explicit SlotOnline_PlayerInfo(SlotOnline_GameUILayer* seat) : m_pGameUILayer(seat) {}

    virtual void setPlayerInfo(const SlotOnline_PlayerNode* player) {}
    virtual void resetPlayerInfo() {}
    virtual void setFreeSpinNum(int left, int total, bool show) {}
    virtual void setMoney(int64_t coins) {}
    virtual void setVipLevel(int level) {}
    virtual void addMoney(int64_t coins, int type) {}
    virtual void setBetMoney(int64_t coins) {}
    virtual void setWinNum(int64_t coins, float seconds) {}
    virtual void setTotalWin(int64_t coins) {}
    virtual void addTotalWin(int64_t coins, float seconds) {}

protected:
    const WeakRef<SlotOnline_GameUILayer> m_pGameUILayer;
};

}  // namespace SLOTONLINE_NS
