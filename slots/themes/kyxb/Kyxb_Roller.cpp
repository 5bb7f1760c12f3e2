#include "slots/themes/kyxb/Kyxb_Roller.h"

#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/kyxb/Kyxb_GameLogic.h"

namespace SLOTCOMMON_NS {

static constexpr std::string_view kKyxbStrips[Kyxb::kColumns] = {
    "682228896480298437468490579579698532845494443786065338326797"
    "794565783363827552000775562727559493397569039699649298507578",
    "096262692896099599769242349507283629447263557458267482665045"
    "670273463364336748536487437972466724937538486652280966657250",
    "477902662854452288209693275859364874637733586378496877593899"
    "586697857657854736902452798933455386542973074579993324233556",
    "058972722387965994754546499966287468783699222794434462353374"
    "548783985585239677027622985255285988939723597607093250434366",
    "680244424958394994983325843905565793569742365547592595835096"
    "884662366229853963964976654582382887363740853876607726769227",
    "378885677435357644328238497446606572476887956998669336084832"
    "498292497250342799986664577956997909797390682936485798773937",
};

static constexpr Slot_RollerStyle KyxbReel() {
    Slot_RollerStyle style = Slot_CascadeRoller::UsualStyle(Kyxb::kRows, 120, Kyxb::kCellHeight);
    style.iconShift = {2, 0};
    style.clipSide = 5;
    style.clipBelow = 55;
    style.clipAbove = 945;
    style.gridRows = Kyxb::kRows;
    style.slowSpeed = 60;
    style.slowestSpeed = 10;
    style.slowSteps = INT_MAX;
    style.fall.above = 2 * Kyxb::kCellHeight;
    return style;
}

Kyxb_Roller::Kyxb_Roller(Slot_BaseMainUILayer* screen) : Slot_CascadeRoller(screen, KyxbReel()) {}

void Kyxb_Roller::setIndex(int column) {
    Slot_CascadeRoller::setIndex(column);
    initIconNum(Kyxb::kReelRows[column], Kyxb::kReelRows[column] + 2);
    m_style.firstRow = Kyxb_GameLogic::getIconReslutId(column, 0) % Kyxb::kRows;
}

void Kyxb_Roller::onEnter() {
    Slot_CascadeRoller::onEnter();
    SortRoller();
}

// --- its symbols

int Kyxb_Roller::getItemRandId() {
    const bool isFramed = m_style.rows == Kyxb::kRows && Random::between(0, 9) == 0;
    return CellCode::Of(NextDigitOf(kKyxbStrips[m_iIndex]), isFramed);
}

// Scatters and frames reach over their neighbours.
void Kyxb_Roller::ShowResult(Slot_BaseIcon* icon, int place) {
    Slot_CascadeRoller::ShowResult(icon, place);
    const int code = m_iResult[place];
    const int order = code == 0 ? 36 : code == 1 ? 26 : CellCode::IsFramed(code) ? 16 : 6;
    icon->setLocalZOrder(order - place);
}

void Kyxb_Roller::HideSpares() {
    for (const auto& icon : m_pIcon) {
        bool isResult = false;
        for (int place = 0; place < ResultCount(); ++place) isResult |= ResultIcon(place) == icon.get();
        if (!isResult) icon->setVisible(false);
    }
}

void Kyxb_Roller::setItemVisble(int id, bool show) {
    Slot_CascadeRoller::setItemVisble(id, show);
    if (m_iRollState < kLifting || m_iRollState > kLanding) HideSpares();
}

// --- its motion

void Kyxb_Roller::ChangeSpeed() {
    m_style.slowBy = m_iRollState == kRolling ? 0.26f : 0.3f;
    Slot_CascadeRoller::ChangeSpeed();
}

void Kyxb_Roller::OnRebound() {
    HideSpares();
    Slot_CascadeRoller::OnRebound();
}

// A stop while it bounces deals the result to other symbols, of which some were hidden spares.
void Kyxb_Roller::OnPlaced() {
    setItemVisble(-1, true);
    Slot_CascadeRoller::OnPlaced();
}

void Kyxb_Roller::SortRoller() {
    Slot_CascadeRoller::SortRoller();
    HideSpares();
}

void Kyxb_Roller::doDownIconAni(bool onlyTheRest) {
    Slot_CascadeRoller::doDownIconAni(onlyTheRest);
    HideSpares();
}

int Kyxb_Roller::FallDelay() const { return 8 * (Kyxb::kColumns - 1 - m_iIndex); }

void Kyxb_Roller::OnSymbolLanded(int place, bool first) {
    Slot_CascadeRoller::OnSymbolLanded(place, first);
    if (first) Slot_BaseSound::PlayEffectSound("Kyxb_reel_down");
}

}  // namespace SLOTCOMMON_NS
