/*
 * Turns presses on a test panel into single shows on the Qilin screen, so that each can be seen
 * without playing up to it. A press is passed on only if the panel's main layer is a
 * Qilin_MainUILayer. Some cases need no symbols and return early; the others first lay a fixed
 * grid, because they play on cells that must hold certain symbols.
 */
#include "slots/themes/qilin/Qilin_DebugButton.h"

#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/qilin/Qilin_EffectMain.h"
#include "slots/themes/qilin/Qilin_GameLogic.h"
#include "slots/themes/qilin/Qilin_MainUILayer.h"
#include "slots/themes/qilin/Qilin_PopUps.h"

namespace SLOTCOMMON_NS {

void Qilin_DebugButton::onEnter() {
    Slot_DebugButton::onEnter();
    SetBtnName(0, "clearAllEffect", kTestRow);
}

void Qilin_DebugButton::CallBackTestInfo(int index) {
    if (auto* screen = dynamic_cast<Qilin_MainUILayer*>(m_pMainUILayer.get()))
        screen->CallBackTestButton(index);
}

// Four scatters with all values, a wild and a silver frame.
void Qilin_MainUILayer::ShowTestGrid() {
    Qilin_GameLogic::shareGameLogic()->TakeTestGrid(
        {{-110, 340, 410, -1, -1, -1, 530, -210, 621, -1, -1, -1, 740, 110,  -310, -1, -1, -1,
          -410, 840, 910, -1, -1, -1, 230, 1030, -1,  -1, -1, -1, 340, 1120, -1,   -1, -1, -1},
         {3, 3, 3, 3, 2, 2}});
    doRemoveItemEffect(0);
    GiveResult();
    for (const auto& reel : m_pRoller) reel->TurnToOrgin();
}

void Qilin_MainUILayer::CallBackTestButton(int test) {
    constexpr int kWild = 13, kSilverFrame = 8;  // cells of the test grid
    // Closes what the member still holds before storing the next pop-up, so a repeated press
    // replaces it.
    const auto open = [this](WeakRef<Node>& popUp, Node* next) {
        Close(popUp);
        popUp = next;
        AddInMiddle(next);
    };
    switch (test) {
        case 0: return m_pBottomUILayer->ShowBottomBetKuangAni(0);
        case 2:
            return open(m_pFreeGameEnter, make<Qilin_EffectFreeGameEnter>(this, 10, std::vector{1, 2, 3, 4}));
        case 5: return open(m_pFreeGameWin, make<Qilin_EffectFreeGameWin>(this, 99, 20'000'000'000, 4.5f));
    }
    // From here on the grid is laid first, even for a number without a case below, which then
    // shows just the grid.
    ShowTestGrid();
    switch (test) {
        case 1: return RunStep(&Slot_BaseMainUILayer::doShowEnterFreeGame, ShowFreeGameTrigger(false));
        case 3: return FlyToCounter(0);
        case 4: return Effects().playItemShowWildEffect(kWild);
        case 6: Effects().StartUpDate({kSilverFrame}); return RunStep(&Qilin_MainUILayer::EndFlicker, 1);
        case 7: return CallBackDownAniNearWinEnd();
    }
}

}  // namespace SLOTCOMMON_NS
