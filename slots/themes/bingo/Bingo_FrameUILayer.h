// The bingo card, and above it the track on which a bear walks towards the bonus free games.
#pragma once

#include <vector>

#include "common/pieces/Skeletons.h"
#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/themes/bingo/BingoProtocol.h"

namespace SLOTCOMMON_NS {

// It draws its own copy of a card, so that diamonds show only when they have arrived.
class Bingo_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;
    void onEnter() override;

    // --- the card
    void setFrameBingoUI(const BingoNote& values) { m_values = values; }
    void refreshBingoUI();
    void cleanBingoUI();
    // The centre has been won on the wheel.
    void showTurnEndResult(bool withPrize);
    void setBingoVisible(int cell, bool visible);
    // Draws the prize of a cell's value in the middle of a node of that size.
    static void AddBounsLable(Node* node, int value, const Size& size = {});
    static Label* AddPrizeLabel(Node* node, int64_t coins, const Vec2& place);

    // --- its lines. The centre is never missing.
    // Those that lack one cell, and these cells.
    static std::vector<int> GetAllWaitBingoLindId(const BingoNote& values);
    static std::vector<int> GetAllWaitBingoPos(const BingoNote& values);
    static std::vector<int> GetAllPosByLineID(int line);
    static std::vector<int> GetAllLineByPos(int cell);

    // --- the track
    // Locks or unlocks it if that is a change, or is forced. With `showBear` an open one is just there.
    void showBounsGray(bool locked, bool showBear, bool force);
    void CallBackBearShow();
    void playBearGo();

private:
    void Lock(bool locked);
    void ClearTrack();
    void ShowBalls();

    WeakRef<Node> m_pCard, m_pCells, m_pTrack, m_pBalls;
    WeakRef<ExSkeletonAnimation> m_pBear, m_pLock;
    BingoNote m_values = {};
    bool m_bLocked = false;
};

}  // namespace SLOTCOMMON_NS
