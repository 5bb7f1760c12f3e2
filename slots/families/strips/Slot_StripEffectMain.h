// What Egypt and Tree both show above their reels.
#pragma once

#include "slots/effects/NearWin.h"
#include "slots/effects/Slot_BaseEffectMain.h"

namespace SLOTCOMMON_NS {

enum class ScatterPose { kLands, kIdle, kWishes, kWins, kLandsAndWishes };

struct StripEffectsStyle {
    CellEffectsStyle cells;
    struct Scatter {
        int symbol;
        const char *skeleton, *land, *idle, *wish, *win, *landSound;
    } scatter;
    // Of a near win, on the first column.
    struct Light {
        const char* skeleton;
        int animation;
        Vec2 place;
        BoardShade cover;
        float fadeOut = 0;
    } light;
    const char* linePicture;  // with the number of its shape
};

// Scatters and the light of a near win are in Cells(). The wins lie in front of them, and go by themselves.
class Slot_StripEffectMain : public Slot_BaseEffectMain {
public:
    // Where the picture of a pay line lies; with a direction of -1 upside down.
    struct LinePicture {
        int shape = 1, direction = 1;
        float y = 0;
    };
    static constexpr const char* kLightSound = "egypt_scatter_nearhit";

    Slot_StripEffectMain(Slot_BaseMainUILayer* screen, const StripEffectsStyle& style);
    int Scatter() const { return m_look.scatter.symbol; }

    // One that plays a part of this pose goes on.
    void ShowScatter(int cell, ScatterPose pose);
    // The columns before it are dark.
    void playColLightEffect(int column) override;
    void removeColLightEffect() override;
    // Each cell that is above 0 gets playItemShowEffect, which takes a cell in place of a column here.
    void ShowWin(const SlotCells& cells) override;
    void ClearLineNodeAni() { m_pLineNode->Clear(); }
    void removeItemEffect() override;

protected:
    static constexpr int kLineZ = 200;
    void AddLinePicture(const LinePicture& picture);

    RefPtr<CellEffects> m_pLineNode;

private:
    Motion MotionOf(ScatterPose pose) const;

    const StripEffectsStyle m_look;
};

}  // namespace SLOTCOMMON_NS
