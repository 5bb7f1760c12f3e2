// What Vodo shows above its reels.
#pragma once

#include "slots/effects/Flights.h"
#include "slots/effects/Slot_BaseAniSpine.h"
#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

using Vodo_AniWild = Slot_BaseAniSpine;
using Vodo_AniScatter = Slot_BaseAniSpine;
using Vodo_AniKuang = Slot_BaseAniSpine;
using Vodo_Ani5OfAKind = Slot_BaseAniSpine;
using Vodo_AniFreeGameWin = Slot_BaseAniSpine;
using Vodo_AniJPDJC = Slot_BaseAniSpine;
using Vodo_AniJPAward = Slot_BaseAniSpine;

class Vodo_EffectMain : public Slot_BaseEffectMain {
public:
    explicit Vodo_EffectMain(Slot_BaseMainUILayer* screen);

    void playEnterEffect() override;
    void ShowWin(const SlotCells& cells) override { ShowWinInColumns(cells); }
    // Only scatters, and the wild that turns the wheel: in a column, or on one cell.
    void playItemShowSpeEffect(int column, int symbol, int) override;
    void playRuleItemShowEffect(int column, int row, int symbol) override;
    // On the reel that may bring one more scatter.
    void playColLightEffect(int column) override;
    void removeColLightEffect() override;
    void play5OfAKindEffect(float& seconds) override;
    // A yellow box on each such symbol of the column.
    void showItemPrizeLine(int column, int symbol);

protected:
    Slot_BaseIcon* NewIcon() override;

private:
    static constexpr const char* kColumnLight = "column_light";
};

class Vodo_EffectFlyFlag : public Slot_BaseEffectFlyFlag {
public:
    explicit Vodo_EffectFlyFlag(Slot_BaseMainUILayer* screen) : Slot_BaseEffectFlyFlag(screen) {
        m_path = {.drop = 110, .scale = 0.75f, .dropSeconds = 0.22f, .flySeconds = 0.8f};
    }
};

}  // namespace SLOTCOMMON_NS
