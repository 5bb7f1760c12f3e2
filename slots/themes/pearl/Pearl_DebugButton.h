// Pearl's test panel, which nothing opens.
#pragma once

#include "common/GlobalGameInfo.h"
#include "slots/effects/debug/Slot_DebugButton.h"
#include "slots/themes/pearl/Pearl_GameLogic.h"
#include "slots/themes/pearl/Pearl_PopUps.h"

namespace SLOTCOMMON_NS {

// Shows the choice of free games as it is on the first or the second platform.
class Pearl_DebugButton : public Slot_DebugButton {
public:
    void onEnter() override {
        Slot_DebugButton::onEnter();
        int index = 0;
        for (const char* name : {"1FGEnter", "2FGEnter", "close"}) SetBtnName(index++, name, kTestRow);
    }
    void CallBackTestInfo(int index) override {
        constexpr int kClose = 2;
        if (index < 0 || index > kClose) return;
        if (m_pChoice) std::exchange(m_pChoice, nullptr)->removeFromParent();
        if (index == kClose) return;
        g_GlobalGameInfo.m_iPlatformType = index + 1;
        m_pChoice = make<Pearl_EffectFreeGameEnter>(m_pMainUILayer.get());
        const Size window = Director::getInstance()->getWinSize();
        m_pChoice->setPosition(window.width / 2, window.height / 2);
        addChild(m_pChoice.get(), -1);  // behind the buttons, one of which closes it
    }
    void CallBackDebugInfo(int kind) override {
        if (kind == 0) Pearl_GameLogic::shareGameLogic()->SendGameStartReq(0, 2, 25);
        Slot_DebugButton::CallBackDebugInfo(kind);
    }

private:
    WeakRef<Node> m_pChoice;
};

}  // namespace SLOTCOMMON_NS
