// The symbols of a game with three pots.
#pragma once

#include "slots/framework/reels/Slot_PictureIcon.h"

namespace SLOTCOMMON_NS {

// On the board of an ox game, all but the ox are dimmed.
class ThreePotsIcon : public Slot_PictureIcon {
public:
    void onEnter() override;
    void setMhIcon(int id) override;
    // Above 0 it stands on such a board.
    void setBBGFlag(int flag) { m_iBBGFlag = flag; }
    // 0 is none.
    void setNumber(int number, int = 0);

protected:
    ThreePotsIcon(Slot_BaseRoller* reel, std::string frame)
        : Slot_PictureIcon(reel, std::move(frame), {40, -35}) {}
    // Ids that have no picture become the last one that has.
    int KnownId(int id, int last) const;
    // Both frames have a place for the id; the second one is the ox's on its board.
    void ShowSymbol(int id, const char* frame, const char* oxFrame);

private:
    int m_iBBGFlag = 0;
    WeakRef<Node> m_pMaskNode;
    WeakRef<Label> m_pNumber;
};

}  // namespace SLOTCOMMON_NS
