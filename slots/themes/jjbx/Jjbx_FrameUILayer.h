// What surrounds Jjbx's reels: the jackpots, the pot and the symbols of the present bet; in its features the
// GRAND and the points.
#pragma once

#include "slots/families/pots/Slot_PotGameFrame.h"

namespace SLOTCOMMON_NS {

class Jjbx_FrameUILayer : public Slot_PotGameFrame {
public:
    explicit Jjbx_FrameUILayer(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    void setItemValue(int betIndex) override;
    void setBonusValue(int betIndex) override;

    // The pools run up to those of the logic, or fall at once. The second only lets them rise.
    void setBonusJPValue();
    void setBonusJPValueFalse();
    void setBonusStatus(int collected);

    // --- its features. In free games each collector wins `increment` points.
    void showFreeGameView(int freeGameType, int64_t shown, int64_t increment);
    void SetIntegral(int64_t points, bool pops);
    int64_t GetIntegral() const { return m_iIntegral; }
    void AddFreeGameIntegral() { SetIntegral(m_iIntegral + m_iCollectValue, false); }
    void AddFreeGameTipsIntegral(int64_t points);
    void ShowBuBuGaoResult() { m_pPointsSign->setVisible(true); }

protected:
    Label* CreateTipLabel() const override;
    void FitTipLabel(Label* label) const override;
    void stopCollectBonusEffect(float) override;
    void OnPotBurst(float seconds) override { scheduleOnce(&Jjbx_FrameUILayer::CallBackAniChange, seconds); }

private:
    void AddJackpots();
    void AddLegend();
    Label* AddCounter(Node* sign, float y, const std::string& name);
    void ShowGameViewBG(bool isFeature);
    void CallBackAniChange(float) { LoopPot(1); }

    WeakRef<Sprite> m_pFrame, m_pPointsSign, m_pCollectSign, m_pStepSign;
    WeakRef<Node> m_pNodeMain, m_pNodeFree;
    WeakRef<Label> m_pPointsLabel, m_pCollectLabel;
    int64_t m_iCollectShown = 0, m_iCollectValue = 0, m_iIntegral = 0;
    static inline int m_iLastUnlocked = 0;
};

}  // namespace SLOTCOMMON_NS
