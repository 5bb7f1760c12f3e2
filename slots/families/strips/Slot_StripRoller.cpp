#include "slots/families/strips/Slot_StripRoller.h"

#include <array>

namespace SLOTCOMMON_NS {

namespace {

constexpr std::array<int, 120> kLeftStrip = {
    2, 10, 9, 8, 3,  10, 7, 8,  1,  6, 4, 10, 9, 7, 6,  4,  9, 10, 2,  7, 6, 1, 9, 5, 10, 8,  9, 4,  10, 6,
    7, 1,  6, 8, 3,  10, 6, 5,  6,  7, 2, 6,  9, 8, 3,  10, 7, 6,  1,  6, 5, 9, 9, 7, 5,  4,  1, 10, 8,  3,
    6, 8,  9, 5, 10, 8,  9, 4,  10, 6, 7, 3,  5, 8, 9,  10, 2, 7,  6,  8, 2, 1, 9, 8, 3,  10, 7, 8,  3,  6,
    1, 10, 9, 7, 6,  4,  7, 10, 2,  7, 6, 1,  9, 5, 10, 2,  9, 7,  10, 6, 7, 1, 6, 8, 2,  10, 6, 5,  6,  7};

constexpr int kFirstRightReel = 3;
constexpr auto kRightStrip = [] {
    auto strip = kLeftStrip;
    strip[16] = strip[40] = strip[69] = strip[119] = 1;
    strip[64] = 2;
    strip[107] = 4;
    return strip;
}();

Slot_RollerStyle WithStripMotion(Slot_RollerStyle style) {
    style.width = 160;
    style.rollSpeed = style.slowSpeed = 40;
    style.slowestSpeed = 4;
    style.lateRebound = true;  // a scatter's animation takes its place once that has come to rest
    return style;
}

}  // namespace

Slot_StripRoller::Slot_StripRoller(Slot_BaseMainUILayer* screen, Slot_RollerStyle style)
    : Slot_BaseRoller(screen, WithStripMotion(style)) {}

int Slot_StripRoller::getItemRandId() {
    return NextOf(m_iIndex < kFirstRightReel ? kLeftStrip : kRightStrip);
}

void Slot_StripRoller::stopRoll(bool) {
    if (HasLanded()) return;
    setItemVisble(-1, true);
    ContinueGame();
}

}  // namespace SLOTCOMMON_NS
