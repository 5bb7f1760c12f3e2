// The bar at the lower edge that counts, for each value, the tiles that the player hasn't seen.
#pragma once

#include <array>

#include "app/Callbacks.h"
#include "common/labels/NumberScroller.h"
#include "games/table/ZuzaduSpriteCardManage.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

// While a finger rests on a counter, its row shows the seven tiles of that value. The host answers
// CallBackGetSendCard with SetShowLeaveCard.
class ZuZaduJL_LeaveCardNum : public ZuzaduSpriteCardManage {
public:
    ZuZaduJL_LeaveCardNum() { m_bAddShadow = true; }
    void initLeaveCardNum(IGameCallBack* host) { m_pGameCallBack = host; }
    void onEnter() override;

    void Show(bool show);
    // The table's counts: at once, or rolling down to them.
    void ResetNumberScrolle();
    void SetNumberScrolle();
    // Those that the player has seen are masked.
    void SetShowLeaveCard(const std::vector<Tile>& seen);

    void ResetAllCardPosition(bool) override { LayOutRow(0.9f); }
    void onTouchesBegan(const std::vector<Touch*>& touches, Event* event) override;
    void onTouchesEnded(const std::vector<Touch*>&, Event*) override { HideTiles(); }
    void onTouchesCancelled(const std::vector<Touch*>&, Event*) override { HideTiles(); }

private:
    void HideTiles();

    IGameCallBack* m_pGameCallBack = nullptr;
    bool m_bShow = false;
    int m_iSelectPoint = -1;
    RefPtr<Sprite> m_pBarBg, m_pTilesBg, m_pSelectMark;
    std::array<RefPtr<NumberScroller>, kPipValues> m_pNumScroller;
};

}  // namespace ns_zuzadujl_qv_game
