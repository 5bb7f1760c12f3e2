// Panda's test panel, which nothing opens.
#pragma once

#include "slots/effects/debug/Slot_DebugButton.h"
#include "slots/themes/panda/Panda_GameLogic.h"
#include "slots/themes/panda/Panda_MainUILayer.h"

namespace SLOTCOMMON_NS {

class Panda_DebugButton : public Slot_DebugButton {
public:
    void onEnter() override {
        Slot_DebugButton::onEnter();
        int index = 0;
        for (const char* name : {"bigwin", "panda", "tiger", "ji", "lianhua", "zhuzi"})
            SetBtnName(index++, name, kTestRow);
        SetBtnName(8, "clear", kTestRow);
    }
    void CallBackTestInfo(int index) override {
        if (m_pMainUILayer) static_cast<Panda_MainUILayer*>(m_pMainUILayer.get())->CallBackTestButton(index);
    }
    // A spin of that kind, or after those the wheel.
    void CallBackDebugInfo(int kind) override {
        Panda_GameLogic* logic = Panda_GameLogic::shareGameLogic();
        if (kind >= Panda::kBaseGame && kind <= Panda::kBonusGame) logic->SendGameStartReq(kind, 2, 25);
        if (kind == Panda::kBonusGame + 1) logic->SendZhuanPanReq();
    }
};

}  // namespace SLOTCOMMON_NS
