/*
 * Turns the coins and picks their clips by the item they show. A turn stores the item, plays its
 * clip and, 1.3 s later, tells the layer whether this was the last one; the layer then has the
 * losing coins greyed.
 */
#include "slots/themes/rivo2/Rivo2_BonusIcon.h"

#include <algorithm>

#include "framework/RunLater.h"
#include "slots/themes/rivo2/Rivo2Protocol.h"
#include "slots/themes/rivo2/Rivo2_BonusLayer.h"

namespace SLOTCOMMON_NS {

void Rivo2_BonusIcon::CreateFace() {
    m_pAni = AddSkeleton(this, "slot_jpcoin_Eff_dfdcg", {.loop = m_strIdle}, SetCardSize({170, 160}), 50);
}

void Rivo2_BonusIcon::Turn(int item, const Motion& motion) {
    m_iValue = item;
    Play(motion);
    RunLater(this, 1.3f, [this] { funcRotation1(); });
}

void Rivo2_BonusIcon::funcRotation1() { Owner<Rivo2_BonusLayer>()->CallBackRotation(m_iValue, m_bLast); }

// --- a small one

std::string Rivo2_BonusIconS::Animation(const char* what) const {
    // Items run two ahead of the faces: 3 gives "mini" and 7 gives "fortune", while anything up to
    // 2 falls back to the plain coin.
    constexpr const char* kFaces[] = {"coin", "mini", "minor", "major", "grand", "fortune"};
    return std::string(what) + "_" + kFaces[std::max(m_iValue - Rivo2::kPickedKinds, 0)];
}

Clip Rivo2_BonusIconS::LoopAfter(int before) const {
    return Animation(before == 1 ? "near" : before == 2 ? "w" : "idle");
}

void Rivo2_BonusIconS::rotation(int item, int before) {
    // Set before the clips are named, since Animation reads it.
    m_iValue = item;
    Turn(item, {Animation("turn"), LoopAfter(before)});
}

void Rivo2_BonusIconS::winning(int item) {
    if (item == m_iValue) Play({.loop = Animation("turn")});
}

void Rivo2_BonusIconS::pauseEff(std::span<const int> won) {
    if (std::ranges::count(won, m_iValue) == 0) Play({.loop = Animation("grey")});
}

// --- a big one

void Rivo2_BonusIconM::rotation(int mark) {
    m_iValue = mark;
    Turn(mark, {"B_turn_" + Mark(), "B_" + Mark() + "_idle"});
}

void Rivo2_BonusIconM::pauseEff(int mark) {
    if (m_iValue != mark) Play({m_iValue == 0 ? "B_grey" : "B_" + Mark() + "_grey"});
}

}  // namespace SLOTCOMMON_NS
