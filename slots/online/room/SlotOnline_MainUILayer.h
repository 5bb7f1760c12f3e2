// The base of a slot room's screen.
#pragma once

#include <array>

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/online/table/SlotOnline_MainUILogicInterface.h"
#include "slots/online/table/SlotOnline_TableNode.h"

namespace SLOTONLINE_NS {

class SlotOnline_GameUILayer;

// A slot game's screen that also hears of the table, from its creation on. A theme fills the seats and shows
// what it wants of the notices.
class SlotOnline_MainUILayer : public Slot_BaseMainUILayer, public SlotOnline_MainUILogicInterface {
public:
    static constexpr int kSeats = 5;
    static SlotOnline_MainUILayer* create() { return make<SlotOnline_MainUILayer>(); }
    SlotOnline_MainUILayer();

    // Of a client seat; null if the theme has made none.
    SlotOnline_GameUILayer* GetSeat(int seat) const;

    using Slot_BaseMainUILayer::CallBackGameInfoNotice;
    using SlotOnline_MainUILogicInterface::CallBackGameInfoNotice;
    virtual void CallBackOpenChat() {}
    virtual void CallBackCloseChat() {}
    virtual void CallBackMoneyNotEnough() {}
    virtual void CallBackCheckFreeGame() {}

    // The shop is for those who sit.
    void CallBackUserBuy() override;
    void CallBackRefreshMoney(int64_t coins) override;

protected:
    void AddSeat(SlotOnline_GameUILayer* panel, int seat, const Vec2& place);

private:
    std::array<WeakRef<SlotOnline_GameUILayer>, kSeats> m_pSeat;
};

}  // namespace SLOTONLINE_NS
