// A symbol that may stand in a golden frame.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

// It's given a CellCode: its id is the symbol of that, and its kind the mark. A code that makes no sense
// leaves the picture as it is. Scatters and wilds never show a frame.
class Slot_FramedIcon : public Slot_PictureIcon {
public:
    Slot_FramedIcon(Slot_BaseRoller* reel, std::string symbols, std::string frame, std::string blurred = {});

    void onEnter() override;
    void setIcon(int code) override { Show(code, false); }
    void setMhIcon(int code) override { Show(code, !m_strBlurred.empty()); }

private:
    void Show(int code, bool isBlurred);

    const std::string m_strGoldFrame, m_strBlurred;
    WeakRef<Node> m_pGoldFrame;
};

}  // namespace SLOTCOMMON_NS
