// Mmkf's reels and symbols.
#pragma once

#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

class Mmkf_Icon : public Slot_PictureIcon {
public:
    explicit Mmkf_Icon(Slot_BaseRoller* reel)
        : Slot_PictureIcon(reel, "mmkf_Symbol_%d.png", {60, -50}, "mmkf_Symbol_%d_blur.png") {
        setCascadeOpacityEnabled(true);
    }
};

// If the player comes back to free games, it begins with the symbols that he has left.
class Mmkf_Roller : public Slot_BaseRoller {
public:
    explicit Mmkf_Roller(Slot_BaseMainUILayer* screen);
    void onEnter() override;

    // Hides the row's picture if it's that symbol. Showing goes for all rows; with kOnlyPlain the scatters
    // and wilds stay as they are.
    static constexpr float kAll = 1, kOnlyPlain = -1;
    void setRuleItemVisble(int row, int symbol, bool visible, float mode) override;
    void IsHideAniIcon(bool hide);  // hides its symbols, or shows them again
    // What it shows in that row.
    int GetIconIdByPos(int row);

protected:
    Slot_BaseIcon* NewIcon() override { return make<Mmkf_Icon>(this); }
    int getItemRandId() override;
    void DoStartSonRoller() override;
    void ShowPassing(Slot_BaseIcon* icon) override;
    void ShowResult(Slot_BaseIcon* icon, int place) override;
    void SortRoller() override;

private:
    int GetItemRandIdByPos(int place);

    const bool m_bResumes;
};

}  // namespace SLOTCOMMON_NS
