// Jnnf's test panel, which nothing opens.
#pragma once

#include "slots/effects/debug/Slot_DebugButton.h"
#include "slots/themes/jnnf/Jnnf_GameLogic.h"
#include "slots/themes/jnnf/Jnnf_MainUILayer.h"

namespace SLOTCOMMON_NS {

// The first three of its second row ask for spins of their kinds.
class Jnnf_DebugButton : public Slot_DebugButton {
public:
    void onEnter() override {
        constexpr const char* kNames[] = {"test1", "test2", "fly"};
        constexpr int kButtons = 10;
        Slot_DebugButton::onEnter();
        for (int i = 0; i < kButtons; ++i)
            SetBtnName(i, i < std::ssize(kNames) ? kNames[i] : std::to_string(i), kSecondRow);
    }
    void CallBackDebugInfo(int kind) override {
        constexpr int kLastKind = 2, kUnitBet = 2, kBetNum = 25;
        if (kind <= kLastKind) Jnnf_GameLogic::shareGameLogic()->SendGameStartReq(kind, kUnitBet, kBetNum);
    }
    void CallBackTestInfo(int index) override {
        if (auto* screen = static_cast<Jnnf_MainUILayer*>(m_pMainUILayer.get()))
            screen->CallBackButtonTest(index);
    }
};

}  // namespace SLOTCOMMON_NS
