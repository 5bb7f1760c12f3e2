// What Pearl and Vozo both show above their reels.
#pragma once

#include "slots/effects/Slot_BaseEffectMain.h"
#include "slots/families/choice/ChoiceGameStyle.h"

namespace SLOTCOMMON_NS {

// It goes by the symbols as they fell, not by what they count as.
class ChoiceGame_EffectMain : public Slot_BaseEffectMain {
public:
    ChoiceGame_EffectMain(Slot_BaseMainUILayer* screen, const ChoiceGameStyle& game);

    void ShowWin(const SlotCells& cells) override;
    void playItemShowEffect(int column, int symbol) override;
    void playItemLightEffect(int column, int symbol) override;
    // On the reel that may bring a feature.
    void playColLightEffect(int column) override;
    void removeColLightEffect() override { Cells().removeChildByName(kColumnLight); }
    void playBigWinEffect(float seconds) override;

    // -1 outside the grid.
    static int FallenSymbol(int cell);
    static std::vector<int> CellsShowing(int column, int symbol);

private:
    static constexpr const char* kColumnLight = "column_light";
    const ChoiceGameStyle& m_game;
};

}  // namespace SLOTCOMMON_NS
