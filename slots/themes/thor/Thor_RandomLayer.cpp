#include "slots/themes/thor/Thor_RandomLayer.h"

#include <algorithm>

#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/thor/Thor_GameLogic.h"
#include "slots/themes/thor/Thor_MainUILayer.h"

namespace SLOTCOMMON_NS {

Thor_RandomLayer::Thor_RandomLayer(Thor_MainUILayer* screen, int step)
    : m_pMainUI(screen), m_iZhuanPanStep(std::clamp(step, Thor::kFirstLevel, Thor::kTopLevel - 1)) {}

void Thor_RandomLayer::onEnter() {
    PZGameLayer::onEnter();
    AddModalMask(this, 0);
    AddSlotPicture(this, "thor_basegame_bj.jpg");
    AddSkeleton(this, "eff_spine_thor_cj", {.loop = "cj_base"});
    m_pRoleAni = AddSkeleton(this, "slot_symbol2Eff_thor", {.loop = "zp_idle"}, {-480, -328});
    AddWheel();
    AddSlotPicture(this, "basegame2_wzsm.png", {0, -334});
    AddCollectButton();
    AddTurnButton();
    AddFlags();
    AddLadder();
    OfferTurn();
    ChangeUnLock(false);
    if (Thor_GameLogic::shareGameLogic()->IsInReplayGame()) {
        RunLater(this, 2, [this] { PlayRecordedChoice(); });
        return;
    }
    m_pBtnTurn->addClickEventListener([this](Ref* sender) { OnClickBtnContinueZhuanPan(sender); });
    m_pBtnCollect->addClickEventListener([this](Ref* sender) { OnClickBtnEnterFreeGame(sender); });
}

// --- the player's choice

void Thor_RandomLayer::OfferTurn() {
    m_bBusy = false;
    SetContinueBtn(true);
    int winners = m_iZhuanPanStep + 4;
    for (int sector = 0; sector < kSectors; ++sector) {
        const bool wins = Random::between(1, kSectors - sector) <= winners;
        m_pSectorMark[sector]->setVisible(wins);
        winners -= wins;
    }
}

void Thor_RandomLayer::OnClickBtnContinueZhuanPan(Ref*) {
    if (!std::exchange(m_bBusy, true)) StartRound();
}

void Thor_RandomLayer::OnClickBtnEnterFreeGame(Ref*) {
    if (std::exchange(m_bBusy, true)) return;
    SetContinueBtn(false);
    Thor_GameLogic::shareGameLogic()->AskTurntable(Thor::kCollect);
}

void Thor_RandomLayer::PlayRecordedChoice() {
    if (m_bBusy || !m_pMainUI) return;
    switch (Thor_GameLogic::shareGameLogic()->ReplayNextKind()) {
        case Thor::kTurn: return OnClickBtnContinueZhuanPan(nullptr);
        case Thor::kCollect: return OnClickBtnEnterFreeGame(nullptr);
        case Thor::kSpin: return m_pMainUI->ShowReplayEnd();
    }
}

// --- a turn

void Thor_RandomLayer::StartRound() {
    m_pTurnWinLabel->setVisible(false);
    m_pTurnLoseLabel->setVisible(false);
    PlayMotion(m_pSpinAni.get(), {"spin"});
    m_pWheelEffAni->setVisible(true);
    SetContinueBtn(false);
    m_spin.Start(m_pWheel.get(),
                 {.framesAfterAnswer = 200, .oneTurnLess = true, .onStopped = [this] { ZhuanPanEnd(); }});
    Thor_GameLogic::shareGameLogic()->AskTurntable(Thor::kTurn);
}

int Thor_RandomLayer::GetTarget(bool win) const {
    std::vector<int> sectors;
    for (int sector = 0; sector < kSectors; ++sector)
        if (m_pSectorMark[sector]->isVisible() == win) sectors.push_back(sector);
    return sectors[Random::between(0, static_cast<int>(sectors.size()) - 1)];
}

// A room that doesn't let him collect is heard as well.
void Thor_RandomLayer::CallBackChangeZhuangTai(int step) {
    const bool isLost = step == Thor::kTurnLost;
    m_iZhuanPanStep = isLost ? step : std::clamp(step, Thor::kFirstLevel, Thor::kTopLevel);
    m_spin.IsTurning() ? m_spin.StopAt(GetTarget(!isLost), kSectors) : ZhuanPanEnd();
}

void Thor_RandomLayer::ZhuanPanEnd() {
    const bool isLost = m_iZhuanPanStep == Thor::kTurnLost;
    Slot_BaseSound::PlayEffectSound("thor_gamble_wheel");
    m_pWheelEffAni->setVisible(false);
    PlayMotion(m_pRoleAni.get(), {isLost ? "zp_shangxin" : "zp_kaixin", "zp_idle"});
    m_pTurnWinLabel->setVisible(!isLost);
    m_pTurnLoseLabel->setVisible(isLost);
    if (!isLost) return ShowWonTurn();
    Slot_BaseSound::PlayEffectSound("thor_gamble_lose");
    RunLater(this, 1.53f, [this] { Leave(false); });
}

void Thor_RandomLayer::ShowWonTurn() {
    constexpr float kShineSeconds = 1.03f;
    Node* shine = AddSkeleton(this, Thor_PaiZi::kSkeleton, {.loop = "zj"}, {366.84f, 209});
    shine->setRotation(180);
    RemoveAfter(shine, kShineSeconds);
    ChangeUnLock(true);
    RunLater(this, kShineSeconds, [this] {
        Slot_BaseSound::PlayEffectSound("thor_gamble_win");
        if (m_iZhuanPanStep == Thor::kTopLevel) return Leave(true);
        RemoveAfter(AddSkeleton(this, Thor_PaiZi::kSkeleton, {"zp_zc"}, {366, 74.26f}), 1);
        RunLater(this, 0.2f, [this] { OfferTurn(); });
    });
    if (Thor_GameLogic::shareGameLogic()->IsInReplayGame())
        RunLater(this, 2.2f, [this] { PlayRecordedChoice(); });
}

void Thor_RandomLayer::Leave(bool toFreeGames) {
    if (m_pMainUI) m_pMainUI->CallBackZhuanPanEnterFreeGame(toFreeGames);
}

}  // namespace SLOTCOMMON_NS
