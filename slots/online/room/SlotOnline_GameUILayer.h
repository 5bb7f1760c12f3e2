// The base of one seat on a slot room's screen.
#pragma once

#include "slots/online/room/SlotOnline_MainUILayer.h"

namespace SLOTONLINE_NS {

class SlotOnline_PlayerDetailsInfo;
class SlotOnline_PlayerInfo;

// Shows the seat's player and opens his details. In rooms where each seat has reels it's a small screen of
// its own, and keeps the books of that seat's spins.
class SlotOnline_GameUILayer : public Slot_BaseMainUILayer {
public:
    static SlotOnline_GameUILayer* create(SlotOnline_MainUILayer* room) {
        return make<SlotOnline_GameUILayer>(room);
    }
    explicit SlotOnline_GameUILayer(SlotOnline_MainUILayer* room) : m_pRoomLayer(room) {}

    // All that a whole screen does on coming and going is the room's business.
    void onEnter() override { PZGameLayer::onEnter(); }
    void onExit() override { PZGameLayer::onExit(); }

    virtual void setTablePos(int seat) { m_iTablePos = seat; }
    virtual int getTablePos() const { return m_iTablePos; }

    // --- the player
    virtual void AddPlayerToTable(const SlotOnline_PlayerNode* player) {}
    virtual void SubPlayerToTable() { CallBackCloseUserDetails(); }
    virtual void CallBackUserDetails(const SlotOnline_PlayerNode* player);
    virtual void CallBackCloseUserDetails();

    // --- the spin: the local player's own, and that of another as it's shown
    void doStartGame(int unitBet, int betNum) override;
    // No code calls it at present.
    virtual void doReadyGame(int unitBet, int betNum);
    virtual void doContinueBonusGame() {}
    virtual void doContinueFreeGame() {}
    virtual void doShowBonusResult() {}

    // --- the shop
    void CallBackUserBuy() override;
    void CallBackRefreshMoney(int64_t coins) override;
    void CallBackRefreshActiCoin(int64_t) override {}  // the room counts them
    void CallBackCloseShop(int kind) override;

protected:
    // Unless they are open.
    void OpenDetails(SlotOnline_PlayerDetailsInfo* details, const SlotOnline_PlayerNode* player, Node* parent,
                     const Vec2& place, int z = 0);

    const WeakRef<SlotOnline_MainUILayer> m_pRoomLayer;
    WeakRef<SlotOnline_PlayerInfo> m_pPlayerInfo;
    int m_iTablePos = 0;

private:
    // Uses a free spin, which it answers, or takes the price. Nothing if the seat can't spin now.
    std::optional<bool> BeginSeatSpin(int unitBet, int betNum);

    WeakRef<Node> m_pDetails;
};

}  // namespace SLOTONLINE_NS
