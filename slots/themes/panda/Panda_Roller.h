// One of Panda's reels: of the base game, or a small one of a machine.
#pragma once

#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/themes/panda/PandaProtocol.h"
#include "slots/themes/panda/Panda_Icon.h"

namespace SLOTCOMMON_NS {

// Its index is its Panda::ReelCode. In free games some symbols land behind doors; in the bonus game all but
// the coins lie in the shade.
class Panda_Roller : public Slot_BaseRoller {
public:
    explicit Panda_Roller(Slot_BaseMainUILayer* screen);

    void onEnter() override;
    void SetMode(int mode);
    // Takes its column of the last result.
    void setGameResult();
    // The doors go.
    void ShowRollerRealIcon();
    // Stands still at once on any symbols, and tells nobody.
    void NoRunRoll();
    void SetAllIcon(int symbol);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Panda_Icon>(this); }
    int getItemRandId() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;

private:
    int m_iMode = Panda::kBaseGame;
    std::array<bool, Panda::kRows> m_hasDoor = {};  // by place
    std::array<int64_t, Panda::kRows> m_llValue = {};
    WeakRef<Node> m_pShadow;
};

}  // namespace SLOTCOMMON_NS
