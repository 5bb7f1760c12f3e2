#include "slots/themes/bandito/Bandito_Roller.h"

#include "slots/themes/bandito/Bandito_GameLogic.h"

namespace SLOTCOMMON_NS {

static constexpr std::string_view kBanditoStrips[Bandito::kColumns] = {
    "682228896402947374556978597792557733464990637793842306829875"
    "698755680962359736308576975054297465404884537945059362398892",
    "997639697037935975466648794024566846874526334970765279240664"
    "852623432820567646659706552354892466562803224372837742926839",
    "958363868752920538959304997862737447579556643285255373834298"
    "769888466067535733066968987725472979534422237499985334475576",
    "799577033853295974295093962249837063653632795288682492790975"
    "746994962425068243453577289348938876657492825826745525844673",
    "656698078342623264589656703936842048535268252502544965667935"
    "546894345396585239973786874799809692437334672842928983756795",
};

static constexpr Slot_RollerStyle BanditoReel() {
    Slot_RollerStyle style =
        Slot_CascadeRoller::UsualStyle(Bandito::kRows, Bandito::kCellWidth, Bandito::kCellHeight);
    style.iconShift = {2, 0};
    style.clipSide = 10;
    style.rollTimeAdd = 4;
    style.fall = {.above = Bandito::kCellHeight};
    return style;
}

Bandito_Roller::Bandito_Roller(Slot_BaseMainUILayer* screen) : Slot_CascadeRoller(screen, BanditoReel()) {}

// In free games most symbols of the middle reel have a frame.
int Bandito_Roller::getItemRandId() {
    constexpr int kMiddle = 2;
    const bool isFramed = m_iIndex == kMiddle && m_bFreeGameBG && Random::between(0, 9) >= 2;
    return CellCode::Of(NextDigitOf(kBanditoStrips[m_iIndex]), isFramed);
}

}  // namespace SLOTCOMMON_NS
