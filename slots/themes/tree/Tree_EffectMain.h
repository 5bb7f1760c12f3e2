// What Tree shows above its reels and its coin grid.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/strips/Slot_StripEffectMain.h"
#include "slots/themes/tree/Tree_GameLogic.h"

namespace SLOTCOMMON_NS {

class Tree_MainUILayer;

using Tree_SymbolKuang = Slot_BaseAniSpine;
using Tree_NearWinLight = Slot_BaseAniSpine;
using Tree_Warning = Slot_BaseAniSpine;
using Tree_WildTcAni = Slot_BaseAniSpine;

namespace Tree {
constexpr const char *kScatterSkeleton = "slot_symbol0_Eff_mtree",
                     *kGoldSkeleton = "slot_symbol0_glod_Eff_mtree",
                     *kMulWildSkeleton = "slot_symbol1_b_Eff_mtree";
// A flash where something is counted.
inline void ShowFeedback(Node* parent, const char* animation, const Vec2& place, float seconds) {
    RemoveAfter(AddSkeleton(parent, "slot_feedback_Eff_mtree", {animation}, place), seconds);
}
}  // namespace Tree

class Tree_EffectMain : public Slot_StripEffectMain {
public:
    // --- Tree_EffectMain.cpp: the reels
    explicit Tree_EffectMain(Tree_MainUILayer* screen);
    static LinePicture CheckRuleId(int line);

    void playItemShowEffect(int cell, int symbol) override;
    void playLineAni(const Slot_BasePrizeItem& line) { AddLinePicture(CheckRuleId(line.iLineIndex)); }
    // On a reel that has a scatter, during a near win.
    void doshowBonusBjLight(int column);
    void clearLight() { Cells().RemoveKind(kBonusLight); }

    enum WildPose { kWildLands, kWildIdles, kWildWins };
    void doShwoNormalWildAni(int cell, WildPose pose);
    // It stays while the reels spin, until they land or it jumps.
    void HoldWild(int cell) { Cells().Add(cell, kHeldWild, NewWild(kWildIdles), kWildZ); }
    void ReleaseWilds();
    // In a wild respin the held wilds jump to those of the result. Fills the logic's m_iShowIcons.
    void SetWildRespinRes();
    // The wild of a whole reel appears, or wins.
    void SetMulWildAni(int column, int multiple, bool wins);

    // --- Coins.cpp: the coin grid. Each of the first four takes the place of what its cell has.
    static Vec2 CoinPlace(int cell);
    // A combined coin; its label may wait for SetRespinMulAni.
    void ShowCoin(int cell, int value, bool labelWaits = false);
    enum RedPose { kRedLands, kRedIdles, kRedOpens };
    void ShowRedCoin(int cell, int value, RedPose pose);
    // It opens, and is worth 1 after kNewRedSeconds.
    void ShowNewRedCoin(int cell);
    // It flies to the tree, and leaves a combined coin.
    void ShowGoldCoin(int cell, int value, bool isMerged);
    static constexpr float kNewRedSeconds = 0.97f;

    void SetRespinMulAni(int cell);
    void doShowRespinItemFly(const Tree_CoinLanding::Merge& merge);
    void AddRespinMul(int cell);
    // Each coin's multiplier flies to the screen's CallBackSetRespinTotalMul. False if there is none.
    bool RunRespinMulFly();

protected:
    Slot_BaseIcon* NewIcon() override;

private:
    enum Kind { kHeldWild = CellEffects::kFirstOwnKind, kJumpedWild, kReelWild, kBonusLight, kRespinCoin };
    static constexpr int kWildZ = -100;  // under the covers of a near win

    Tree_MainUILayer* Screen() const;
    static Motion MotionOf(WildPose pose);
    static ExSkeletonAnimation* NewWild(WildPose pose);
    static void AddWildMultiple(Node* wild, int multiple, bool wins);
    template <class Coin>
    Coin* PutCoin(int cell, Coin* coin, int z = 0);
    void SendGoldToTree(Node* gold, int cell, int value, const Vec2& target);
};

}  // namespace SLOTCOMMON_NS
