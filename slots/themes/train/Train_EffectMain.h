// What Train shows above its reels and its board.
#pragma once

#include "slots/families/aboard/AllAboardEffects.h"

namespace SLOTCOMMON_NS {

using Train_IconFrame = AllAboardIconFrame;

class Train_EffectMain : public AllAboardEffects {
public:
    explicit Train_EffectMain(Slot_BaseMainUILayer* screen);

    // --- Train_EffectMain.cpp: the reels
    // Nothing is shown on a cell that takes no part.
    void ShowSymbolItemAni(int symbol, int cell, CellEffects::Pose pose);
    // Only the part of the line behind its winning symbols is drawn.
    void showWinLine(int line, int count);
    void showWinLineBg(int cell);
    void removeItemEffectExceptWild() override;
    void removeItemEffectByPos(int cell) { Cells().Remove(cell, CellEffects::kSymbol); }
    // Three wilds move by so many rows, up from 1 on, and fill the reel. Answers the seconds.
    float showWildAni(int column, int rows);

    // --- BoardCoins.cpp: the board
    enum class CoinState { kRest, kLand };
    // The cell's coin as the records have it.
    void ShowBonutSymbolAni(int cell, CoinState state);
    // The train coin lights up, and then leaves for the wheel.
    void WakeTrainCoin(int cell);
    void SendTrainCoinOff(int cell);
    void RemoveCoinValue(int cell) { Cells().Remove(cell, kCoinValue); }
    // The coins lie in their bonus symbols, and then go to their own cells one by one.
    void ShowBonusEffFirst();
    void ShowBonusEffFirst2();
    // The middle of a cell's coin.
    Vec2 GetBonusPos(int cell) { return PlaceOf(cell) + Vec2(-0.5f, 8); }

protected:
    Slot_BaseIcon* NewIcon() override;
    void LiftSymbols(Wish wish) override;

private:
    enum { kLineBg = kFirstThemeKind, kBonusFrame, kCoin, kCoinValue };

    void ShowWinningWild(ExSkeletonAnimation* wild, int cell);
    void ShowBonusCoins(ExSkeletonAnimation* frame, int cell, CellEffects::Pose pose);

    // In place of the one that the cell has.
    void Put(int cell, int kind, Node* node, int z);
    Node* AddBonusFrame(int cell);
    ExSkeletonAnimation* AddCoin(int cell);
    void flySingleBonus(int cell);
    void CoinHasArrived(int cell);

    WeakRef<Node> m_pWinLine;
};

}  // namespace SLOTCOMMON_NS
