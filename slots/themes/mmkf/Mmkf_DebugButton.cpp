/*
 * Lets a tester see Mmkf's turntable, result card and symbol animations without a spin that wins
 * them. The panel names its buttons and passes the index of the pressed one to the main layer,
 * whose handler stands here too and builds the chosen display.
 */
#include "slots/themes/mmkf/Mmkf_DebugButton.h"

#include "slots/themes/mmkf/Mmkf_EffectMain.h"
#include "slots/themes/mmkf/Mmkf_GameLogic.h"
#include "slots/themes/mmkf/Mmkf_MainUILayer.h"
#include "slots/themes/mmkf/Mmkf_PopUps.h"
#include "slots/themes/mmkf/Mmkf_TopTipsUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

// These are button indices, so their order must match the names in onEnter: kTurntable is 0 for
// "enterFreeGame", kOneScatter is 5 for "1ScatterAni".
enum TestButton { kTurntable, kResult, kNineWilds, kOneWild, kThreeScatters, kOneScatter };

Node* NewTestWild() { return Mmkf_EffectMain::CreateWild(2, {.loop = "pay"}); }

Node* NewTestScatter() {
    auto* scatter = make<Mmkf_AniIcon>(Mmkf::kScatter, 1);
    scatter->CallBackAniStart(true);
    return scatter;
}

void AddTestRow(Node& parent, Node* (*create)(), int count) {
    for (int i = 0; i < count; ++i) {
        Node* symbol = create();
        // Symbols stand 100 apart from -200 on: three end at 0, nine at 600.
        symbol->setPositionX(100.0f * i - 200);
        parent.addChild(symbol);
    }
}

}  // namespace

void Mmkf_DebugButton::onEnter() {
    Slot_DebugButton::onEnter();
    int index = 0;
    for (const char* name :
         {"enterFreeGame", "FreeWin", "9WildAni", "1WildAni", "3ScatterAni", "1ScatterAni"})
        SetBtnName(index++, name, kTestRow);
}

void Mmkf_DebugButton::CallBackTestInfo(int index) {
    // The cast isn't checked, so this panel must belong to Mmkf's own screen.
    if (m_pMainUILayer) static_cast<Mmkf_MainUILayer*>(m_pMainUILayer.get())->CallBackTestButton(index);
}

void Mmkf_MainUILayer::CallBackTestButton(int index) {
    switch (index) {
        case kTurntable:
            m_pTopTips->StopRoll();
            // The turntable copies its numbers when it is made, so the test win comes first.
            Mmkf_GameLogic::WinTestFreeGames(20, 2);
            return doShowEnterFreeGame(0);
        case kResult:
            Close(m_pFreeGameWin);
            m_pFreeGameWin = make<Mmkf_EffectFreeGameWin>(this, 9, 123'455'789'600, 8);
            return AddInMiddle(m_pFreeGameWin.get());
        case kNineWilds:
            // Only this row clears earlier effects; the others are added to what is there.
            Effects().removeItemEffect(true);
            return AddTestRow(Effects().Cells(), NewTestWild, 9);
        case kOneWild: return AddTestRow(Effects().Cells(), NewTestWild, 1);
        case kThreeScatters: return AddTestRow(Effects().Cells(), NewTestScatter, 3);
        case kOneScatter: return AddTestRow(Effects().Cells(), NewTestScatter, 1);
    }
}

}  // namespace SLOTCOMMON_NS
