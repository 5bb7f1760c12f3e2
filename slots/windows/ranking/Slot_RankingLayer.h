// The ranking of the slot lobby.
#pragma once

#include <array>

#include "framework/PZGameLayer.h"
#include "slots/windows/ranking/Slot_RankingItem.h"

namespace SLOTCOMMON_NS {

// Stands in the middle of the slot lobby and shows one of three tabs, from 1 on. The lobby's logic fetches
// and keeps their lists. A request that fails empties the list, and says why.
class Slot_RankingLayer : public PZGameLayer {
public:
    Slot_RankingLayer() { SetNeedDiableOtherTouch(true); }
    void onEnter() override;

    // Asks for it once an hour, and waits for the reply.
    void GetSlotRankData(int tab);
    void ShowViewList(int tab);
    void CallBackShowUserInfo(int userId);

private:
    void AddTabs();
    void ChooseTab(int tab);
    Slot_RankingItem* CreateRow(const SlotRankingInfo& info, const Size& size, bool isOwn, float delay);

    static constexpr int kTabs = 3;
    std::array<WeakRef<Node>, kTabs> m_pTabBtn, m_pTabMark;
    WeakRef<Node> m_pBg, m_pOwnCard;
    WeakRef<Label> m_pStatus;
    WeakRef<ui::ListView> m_pList;  // its tag is the tab that it shows
};

}  // namespace SLOTCOMMON_NS
