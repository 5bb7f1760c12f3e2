// The frame below the reels of mahjong tiles.
#pragma once

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"
#include "slots/themes/mahjong/MahjongStyle.h"

namespace SLOTCOMMON_NS {

// Shows the win of a grid, in a richer frame if it's high; without one, tips.
class Mahjong_EffectTotalWin : public PZGameLayer {
public:
    explicit Mahjong_EffectTotalWin(const MahjongStyle& look) : m_look(look) {}
    void onEnter() override;
    // The level is from 1 to 3. Below 1 coin the tips come back.
    void SetWinMoneyKuang(int64_t win, int level = 1);

private:
    void AddTips(Node* panel);
    // The frame of a level with the amount, on the slots of its animation.
    void Dress(ExSkeletonAnimation* animation, int level, const std::string& amount);
    void ShowAtRest(const std::string& amount);

    const MahjongStyle& m_look;
    WeakRef<Node> m_pFramePic;
    WeakRef<Label> m_pAmountLabel;
    WeakRef<Node> m_pAniFramePic, m_pAniAmountLabel;
    WeakRef<TipStrip> m_pTips;
    int m_iWinLevel = 1;
};

}  // namespace SLOTCOMMON_NS
