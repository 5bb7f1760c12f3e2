// Thor's turntable, on which the player stakes his free games for more of them.
#pragma once

#include <array>

#include "common/WheelSpin.h"
#include "slots/themes/thor/ThorBoard.h"
#include "slots/themes/thor/Thor_PaiZi.h"

namespace SLOTCOMMON_NS {

class Thor_MainUILayer;

// At each level he collects, or turns the wheel: a marked sector takes him one level up, any other one loses
// all. The room decides, and the wheel stops on a sector of that kind. After a loss and at the top level the
// main screen hears CallBackZhuanPanEnterFreeGame; the answer to collecting is the screen's own affair.
class Thor_RandomLayer : public PZGameLayer {
public:
    Thor_RandomLayer(Thor_MainUILayer* screen, int step);
    void onEnter() override;

    void OnClickBtnContinueZhuanPan(Ref*);
    void OnClickBtnEnterFreeGame(Ref*);
    // The room's answer to a turn.
    void CallBackChangeZhuangTai(int step);

private:
    static constexpr int kSectors = 9;

    // --- TurntableParts.cpp
    void AddWheel();
    void AddCollectButton();
    void AddTurnButton();
    void AddFlags();
    void AddLadder();
    void SetContinueBtn(bool on);
    void ChangeUnLock(bool animate);

    // --- Thor_RandomLayer.cpp
    // Marks the sectors that win at this level, and waits for the player.
    void OfferTurn();
    int GetTarget(bool win) const;
    void StartRound();
    void ZhuanPanEnd();
    void ShowWonTurn();
    void PlayRecordedChoice();
    void Leave(bool toFreeGames);

    const WeakRef<Thor_MainUILayer> m_pMainUI;
    int m_iZhuanPanStep;
    bool m_bBusy = false;
    WheelSpin m_spin;

    WeakRef<Node> m_pWheel, m_pCollectNode, m_pCollectCover;
    std::array<WeakRef<Node>, kSectors> m_pSectorMark;  // seen on those that win
    WeakRef<ExSkeletonAnimation> m_pShieldAni, m_pRoleAni, m_pSpinAni, m_pWheelEffAni;
    WeakRef<Sprite> m_pSpinWordSpr, m_pCollectWordSpr;
    WeakRef<ui::Button> m_pBtnCollect, m_pBtnTurn;
    WeakRef<Label> m_pTurnWinLabel, m_pTurnLoseLabel;
    std::array<WeakRef<Thor_PaiZi>, Thor::kTopLevel> m_pPaiZi;
};

}  // namespace SLOTCOMMON_NS
