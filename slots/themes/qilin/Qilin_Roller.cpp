/*
 * Gives each column its own symbol strip and fits the shared tall reel to this theme. The
 * constructor hands strip and style to the base class, and NewIcon supplies the icons. ChangeSpeed
 * rewrites the braking part of the style before the base class runs its own step, and
 * ChangeIconToWild rearranges m_pIcon itself.
 */
#include "slots/themes/qilin/Qilin_Roller.h"

#include "slots/themes/qilin/Qilin_GameLogic.h"
#include "slots/themes/qilin/Qilin_Icon.h"

namespace SLOTCOMMON_NS {

static constexpr std::string_view kQilinStrips[Qilin::kColumns] = {
    "369a05748c23a30b2a50388350a82b35ccb2bb0252a468103b60c43bbc57"
    "3a3b2059ca179b9065453b6a0796b33a8074982c3ab177b0b90369c326cb",
    "2228098c72974b09256058893098a148a687c8043445c520b460248a7bb7"
    "4abcc09ca8888390825319437b232b4a30b235b84c61b790399996343769",
    "39990425a74a2a0c36a0475aa07c5b55855a97026965b7907350595751bb"
    "29c7c0c385918c70898344420b9c4bb9c04aa422c3a4855065615b76a842",
    "a44405cba8a4a40129402414903a27caaa93a205623a9a2097b0ba569aa9"
    "a5a6a094838973c0835c634c07464953804c548a8785773027a99287a16a",
    "221a085336624608c680aab9706241361c363b0363927a80b42053462456"
    "c6a560ac46716220aa5a95930c8c9a8a60575c4872423c60423c8ac6b562",
    "a49409692677a7021570278390ac55a236148b08266c53b04cb07946bc42"
    "ac8a40ab2cbcc53024c7389a0c2cac596093aa1ca39636505c99839c62bc",
};

static Slot_RollerStyle QilinReel() {
    Slot_RollerStyle style = Slot_TallRoller::SixRows(105, Qilin::kCellHeight, 24);
    style.iconShift = {-0.5f, 0};
    style.slowSpeed = Qilin::kCellHeight;
    return style;
}

Qilin_Roller::Qilin_Roller(Slot_BaseMainUILayer* screen, int column)
    : Slot_TallRoller(screen, QilinReel(),
                      {.symbols = kQilinStrips[column],
                       .hasTallOnes = column > 0 && column < Qilin::kColumns - 1,
                       .hasFrames = true,
                       .inPlaceOfScatter = 10}) {}

Slot_BaseIcon* Qilin_Roller::NewIcon() { return make<Qilin_Icon>(this); }

// It has lost most of its speed when the result begins to come in.
void Qilin_Roller::ChangeSpeed() {
    // Sixty steps of slowBy lead from slowSpeed down to kBraked: a cell height of 135 would give
    // (135 - 15) / 60 = 2 per step. Both values are set on each call, since they depend on the
    // state of the moment.
    constexpr float kBraked = 15, kBrakingSteps = 60;
    const bool rolls = m_iRollState == kRolling;
    m_style.slowBy = rolls ? (m_style.slowSpeed - kBraked) / kBrakingSteps : 0.2f;
    m_style.slowestSpeed = rolls ? kBraked : 10;
    Slot_TallRoller::ChangeSpeed();
}

// The further wilds are those that wait above the window.
void Qilin_Roller::ChangeIconToWild(int place) {
    const Slot_BaseIcon* icon = ResultIcon(place);
    if (!icon) return;
    // Rows and foot are read first, because the loop turns this very icon into a wild.
    const int rows = icon->getCellCount();
    const float foot = FootOf(*icon);
    for (int row = 0; row < rows; ++row) {
        const auto wild = m_pIcon.begin() + place + row;
        // Each further wild reuses the last icon, but only if its foot is at the window's top or
        // above, so nothing visible is taken. The rotation pushes the icons between up one place
        // and keeps their number: with three rows in place 2, the icon of place 3 ends in place 5.
        if (row > 0 && (wild == m_pIcon.end() || FootOf(*m_pIcon.back()) < WindowHeight() - 1)) return;
        if (row > 0) std::rotate(wild, m_pIcon.end() - 1, m_pIcon.end());
        (*wild)->setIcon(TallCode::Of(kWildSymbol));
        (*wild)->setEliminateFlag(0);
        PutFoot(*wild, foot + row * m_style.itemHeight);
    }
}

}  // namespace SLOTCOMMON_NS
