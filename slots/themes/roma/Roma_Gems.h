// How Roma counts the falls of a chain. All of these stand in the middle of the window.
#pragma once

#include "framework/PZGameLayer.h"

namespace SLOTCOMMON_NS {

class Roma_MainUILayer;

// The banner of one fall, with its number and its win. It stays in its last pose until it's removed.
class Roma_Combo : public PZGameLayer {
public:
    Roma_Combo(int64_t win, int number) : m_iComboNum(number), m_lComboWin(win) {}
    void onEnter() override;

private:
    const int m_iComboNum;
    const int64_t m_lComboWin;
};

// A gem that appears above the reels and flies to its slot. Then it calls CallBackLanBsFlyEnd.
class Roma_LanZSFly : public PZGameLayer {
public:
    Roma_LanZSFly(Roma_MainUILayer* screen, int slot);
    void onEnter() override;

private:
    void AddTrail(float delay);

    const WeakRef<Roma_MainUILayer> m_pMainUI;
    const int m_iGemIndex;
};

// One for which no slot is left: it only appears.
class Roma_LanZSCX : public PZGameLayer {
public:
    void onEnter() override;
};

// The gems that have won free games glow, and the collector above them tells how many of those are left.
class Roma_LianxiaoJindu : public PZGameLayer {
public:
    explicit Roma_LianxiaoJindu(int gems) : m_iGemNum(gems) {}
    void onEnter() override;

    void CallBackChangeFreeTimes(int left);
    // Only the collector stays.
    void CallBackDelteJIndu();

private:
    const int m_iGemNum;
    WeakRef<Node> m_pGlow, m_pProgressAni;
    WeakRef<Label> m_pFreeTimesLabel;
};

}  // namespace SLOTCOMMON_NS
