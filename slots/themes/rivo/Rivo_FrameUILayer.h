// What surrounds Rivo's reels: the jackpots, the pot, and a dragon with the high symbols of the present bet.
#pragma once

#include "slots/families/pots/Slot_PotGameFrame.h"

namespace SLOTCOMMON_NS {

class Rivo_FrameUILayer : public Slot_PotGameFrame {
public:
    explicit Rivo_FrameUILayer(Slot_BaseMainUILayer* screen);
    void onEnter() override;
    void setItemValue(int betIndex) override;
    void setBonusValue(int betIndex) override;
    void setBonusGrand(int64_t pool) override;

protected:
    Label* CreateTipLabel() const override;
    void stopCollectBonusEffect(float) override;

private:
    void AddJackpots(Node* frame);
    void AddDragon();
    void ShowPotStage();

    std::vector<WeakRef<Slot_BaseIcon>> m_pItemIcon;  // of both columns
    static inline int m_iLastUnlocked = 0;
};

}  // namespace SLOTCOMMON_NS
