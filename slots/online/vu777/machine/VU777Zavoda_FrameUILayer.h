// The cabinet of the 777 machine, with its pay table.
#pragma once

#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/online/vu777/machine/PayRows.h"

namespace SLOTONLINE_NS {

using namespace SLOTCOMMON_NS;

class VU777Zavoda_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;

    // All amounts run to what they are for that bet.
    void ResetShowMoney(int betIndex);
    // The amount of a row that has won swells for a moment.
    void ShowWinMoneyAni(int row);
    void SetGameViewByType(bool isRespin);

private:
    struct Row {
        WeakRef<Label> label;
        int64_t shown = 0, target = 0, step = 0;
        bool isActive = false;
    };

    void CreateDetailView();
    static int64_t PayOfRow(int row, int betIndex);
    void updateMoney(float);

    std::array<Row, kPayRows> m_rows;
    WeakRef<Sprite> m_pCabinetLeft, m_pCabinetRight;
};

}  // namespace SLOTONLINE_NS
