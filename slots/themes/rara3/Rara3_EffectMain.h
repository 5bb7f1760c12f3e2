// What Rara3 shows above its reels and its board.
#pragma once

#include "slots/families/aboard/AllAboardEffects.h"

namespace SLOTCOMMON_NS {

class Rara3_MainUILayer;
using Rara3_IconFrame = AllAboardIconFrame;

class Rara3_EffectMain : public AllAboardEffects {
public:
    explicit Rara3_EffectMain(Slot_BaseMainUILayer* screen);

    // --- Rara3_EffectMain.cpp: symbols. Nothing is shown on a cell that takes no part.
    // The symbol wins.
    void playItemShowEffect(int cell, int symbol) override;
    // Only for those that move or reach beyond their cells.
    void ShowSpecial(int cell, int symbol, CellEffects::Pose pose);
    void removeItemEffectExceptWild() override;
    // Wilds and trains go on moving.
    void removeItemEffectByPos(int cell);
    void doWildDownEff();
    void setBottomFrameVisible(bool visible) { m_pBottomFrame->setVisible(visible); }

    // --- Collection.cpp: the coins of the board
    // The train on the cell turns into its coin; and a coin that is there at once.
    void TurnIntoCoin(int cell);
    void playCoinEff(int cell, const Motion& motion);
    // After each respin: all coins fly to the score, if a train has come or the board is full or over. Ends
    // with the screen's CallBackAllAboardAniEnd.
    void playFlyGoldAniEffect();

protected:
    Slot_BaseIcon* NewIcon() override;
    void LiftSymbols(Wish wish) override;

private:
    // The parts of a symbol behind and in front of the dark of other columns, and a coin.
    enum { kLower = kFirstThemeKind, kUpper, kCoin };
    Rara3_MainUILayer& Screen() const;
    Node* AddPart(int cell, int kind, const std::string& picture, int z);
    void ShowTallSymbol(int cell, int symbol, bool blinks);

    void ShowBanner(int cell);
    void FlyCoin(int cell);
    void EndCollection(const std::vector<int>& trains, float seconds);

    WeakRef<Node> m_pBottomFrame;
};

}  // namespace SLOTCOMMON_NS
