// What stands above Vegas's reels: four jackpots, and the counter of respins.
#pragma once

#include "slots/framework/reels/Slot_BaseFrameUILayer.h"
#include "slots/themes/vegas/VegasProtocol.h"

namespace SLOTCOMMON_NS {

class JackpotPlates;

// Each display begins a little above its jackpot, by chance, and grows up to a cap. What it has grown is won
// with the jackpot. The layer's position is the middle of the window.
class Vegas_FrameUILayer : public Slot_BaseFrameUILayer {
public:
    using Slot_BaseFrameUILayer::Slot_BaseFrameUILayer;

    void onEnter() override;
    void update(float) override;
    // The displays begin anew.
    void setBonusValue(int betIndex) override;
    // Freezes them, and answers how far each has grown.
    const Vegas::JackpotAmounts& GetJpNum();
    int64_t JackpotWin(int jackpot) const;

    void setRespinTimes(int left);
    void setRespinTimesVisiable(bool visible) { m_pRespinPanel->setVisible(visible); }
    // A moment later the screen opens the pick bonus.
    void playEnterBonusEffect() override { scheduleOnce(&Vegas_FrameUILayer::stopEnterBonusEffect, 0.1f); }

private:
    void AddJackpots();
    void AddRespinCounter();
    void stopEnterBonusEffect(float);
    // So many ten-thousandths of a jackpot.
    static int64_t PartOf(int jackpot, int rate);

    WeakRef<JackpotPlates> m_pPlates;
    Vegas::JackpotAmounts m_llOffset = {};
    std::array<bool, Vegas::kJackpots> m_iJpRolling = {};
    WeakRef<Node> m_pRespinPanel, m_pRespinWord, m_pLastRespin;
    WeakRef<Label> m_pRespinNumLabel;
};

}  // namespace SLOTCOMMON_NS
