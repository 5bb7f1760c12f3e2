// Bingo's five jackpots, and the wheel on which the centre of the card is won.
#pragma once

#include <algorithm>

#include "common/WheelSpin.h"
#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/themes/bingo/BingoProtocol.h"

namespace SLOTCOMMON_NS {

// The jackpots grow here, and each request for a ball tells them to the room. The wheel asks for the centre's
// ball itself, and reports to the main screen when it has closed; it pays nothing.
class Bingo_JackPotUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;
    void update(float) override;

    // --- the jackpots
    // They begin anew, for the present bet.
    void setBonusValue();
    // That level has been won.
    void setJpNumInit(int level);
    // False holds them.
    void setStopUpdateJP(bool grows) { m_bGrows = grows; }
    BingoJackpots GetJpNum() const;
    int64_t GetMiniJp() const { return m_jackpots[0].Shown(); }
    int64_t GetMinorJp() const { return m_jackpots[1].Shown(); }
    int64_t GetMajorJp() const { return m_jackpots[2].Shown(); }
    int64_t GetMegaJp() const { return m_jackpots[3].Shown(); }
    int64_t GetGrandJp() const { return m_jackpots[4].Shown(); }

    // --- the wheel
    void showWheelTurn();
    void OnClickTurnBtn(Ref*);
    // The room has answered.
    void StopAt(int segment) { m_spin.StopAt(segment, Bingo::kSegments); }

private:
    struct Jackpot {
        WeakRef<Label> label;
        int64_t least = 0, cap = 0, current = 0;
        int64_t Shown() const { return std::min(current, cap); }
    };
    void ShowJackpot(int index);

    void AddWheelButton();
    void ShowSegments();
    void AwaitPress();
    void scheduleAutoClick(float) { OnClickTurnBtn(nullptr); }
    void playEndAni();
    void OnCloseTurn();

    std::array<Jackpot, Bingo::kJackpots> m_jackpots;
    bool m_bGrows = true;
    WeakRef<Node> m_pTurn, m_pWheel, m_pWheelEffects, m_pShade;
    WeakRef<ExSkeletonAnimation> m_pTurnSpinAni;
    WeakRef<ui::Button> m_pTurnBtn;
    WheelSpin m_spin;
};

}  // namespace SLOTCOMMON_NS
