// What the frames of Zezo and Zaza2 have in common.
#pragma once

#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/families/orbs/Slot_OrbFrame.h"
#include "slots/themes/zezo/ZezoStyle.h"

namespace SLOTCOMMON_NS {

using Zezo_AniTotal = Slot_BaseAniSpine;

// Without a win tips take turns in its place. A panel beside the board counts the free games, and has their
// multiplier on a badge.
class ZezoFrame : public Slot_OrbFrame {
public:
    ZezoFrame(Slot_BaseMainUILayer* screen, const ZezoStyle& style);
    void onEnter() override;

    void setFreeGameNum(bool show, int left) override;
    Vec2 GetMultiple(int value) override { return MakeRoomForMultiple(value); }

protected:
    // For their onEnter. The panel has its pictures already.
    struct FreePanel {
        const char* badge;
        Vec2 badgePlace, spinsPlace, multiplePlace;
    };
    void SetUpFreePanel(Node* panel, const FreePanel& look);
    // Answers the node of the win.
    Node* AddWinAndTips(float height);

    void ShowWinPanel(bool show) override;
    void ShowFreeMultiple(bool isCollected) override;

    WeakRef<Zezo_AniTotal> m_pBadge;

private:
    void ShowTips(float);
    void ShowNextTip(float);

    const ZezoStyle& m_style;
    WeakRef<Node> m_pFreeInfoNode;
    WeakRef<Label> m_pFreeNumLabel, m_pTotalMultipleLabel;
    WeakRef<Sprite> m_pTipsSprite;
    int m_iTipsIndex = 0;
};

}  // namespace SLOTCOMMON_NS
