/*
 * Gives Mahjong2's reels their opening tiles and ties the golden reel and the longer roll to the
 * course of a spin.
 */
#include "slots/themes/mahjong2/Mahjong2_Roller.h"

#include "slots/themes/mahjong2/Mahjong2_MainUILayer.h"

namespace SLOTCOMMON_NS {

void Mahjong2_Roller::onEnter() {
    // From the middle reel outwards.
    const std::vector<int> tiles[] = {{60, 10, 21, 10, 90, 50, 100, 60},
                                      {50, 41, 0, 31, 80, 50, 100, 60},
                                      {70, 100, 90, 80, 70, 50, 100, 60}};
    // The strip is chosen by distance from the middle: with five columns, reels 0 and 4 take the
    // third. A distance above 2 has no strip.
    BeginWith(tiles[std::abs(m_iIndex - Mahjong::kColumns / 2)]);
    Mahjong_Roller::onEnter();
}

void Mahjong2_Roller::updateRoller() {
    if (m_iRollState == kPlacing && m_bGolden && m_pMainUILayer)
        Screen<Mahjong2_MainUILayer>()->CallBackRemoveLongEffect();
    Mahjong_Roller::updateRoller();
}

void Mahjong2_Roller::SortRoller() {
    Mahjong_Roller::SortRoller();
    // Ends the extra 100 in RollTime(); m_bGolden is left as it is.
    m_bLongSpin = false;
}

}  // namespace SLOTCOMMON_NS
