// What surrounds Storm's reels: their frame, the four jackpots, and the strip above them.
#pragma once

#include "slots/families/multipliers/Slot_MultiplierFrame.h"

namespace SLOTCOMMON_NS {

class JackpotPlates;
class TipStrip;

// Without a win the strip shows tips.
class Storm_FrameUILayer : public Slot_MultiplierFrame {
public:
    explicit Storm_FrameUILayer(Slot_BaseMainUILayer* screen);
    void onEnter() override;

    void SetFrameType(bool freeGame);
    void setBonusValue(int betIndex) override;
    // A pool that has risen runs up; one that has fallen waits for setBonusValue.
    void SetGrandValue(int64_t pool);
    Vec2 GetMultiple(int value) override { return MakeRoomForMultiple(value); }

protected:
    void ShowWinPanel(bool show) override;
    int64_t MaxWin() const override;
    void OnMerged(int multiple) override;

private:
    void AddStrip();
    void AddJackpots();

    WeakRef<Node> m_pScene;
    WeakRef<Node> m_pTopInfoBg;
    WeakRef<TipStrip> m_pTips;
    WeakRef<JackpotPlates> m_pPlates;
};

}  // namespace SLOTCOMMON_NS
