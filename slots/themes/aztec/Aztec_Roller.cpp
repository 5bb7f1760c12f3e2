#include "slots/themes/aztec/Aztec_Roller.h"

#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/aztec/Aztec_GameLogic.h"
#include "slots/themes/aztec/Aztec_Icon.h"

namespace SLOTCOMMON_NS {

static constexpr std::string_view kAztecStrips[TopReel::kReels] = {
    "8c79531195a9c5118cb151cbba979c62593361a334cb47765147c1b9bc98"
    "891b54829285c13354bbb67c4a9aa328652bc141cb5a7138ab72851251a6",
    "293237a430330b3644a8862625c40b2433202687ab5a7c821a50b605b943"
    "0209a682b4c99c47334c4b48266667578345576706093454012c598a393a",
    "092a49540718756a600428ca22ac1a0ba04b560873739a28b868bb4c4290"
    "229b9074b6bcc557849a9658c8c34315433858755ab334590acca06c6654",
    "a5938cc7257b824bb6a8bcb849a977a075c68b07b443092407546a783020"
    "05342904c4293c7378b05864225a9641595bca8b1c6bc30805a5566263a5",
    "66b012233b8c97a2aaa06b29c06c273840c00a82bb89950c3cc50bb0284b"
    "1a4c258470849947755a446568b922995a3c0bb56767c66b037716778aaa",
    "a75a95884140899603429ba00894c20a30773a8bc3cc93a447579c81c225"
    "b56b27a5344a49380b7554c80660059089222b764cb0a26c4426896bb396",
    "9a09776bb0289b052b2016a12568367566634906546c420cab082990a87c"
    "5609c9b256bcb5207ab2c00c4c39523434ab94745382383c4798a7b9bc8b",
};

static constexpr float kHopShare = 0.05f;
// Of a near win: when the reel's time is over, and when it lands.
static constexpr float kSlowSpeed = 15, kSlowestSpeed = 10;

Slot_RollerStyle Aztec_Roller::StyleOf(int reel) {
    Slot_RollerStyle style = WindowOf(reel, Aztec::kLayout.cell, Aztec::kLayout.cell.height);
    const float cell = style.itemHeight;
    style.rollSpeed = 0.75f * cell;
    style.rollTime = 24;
    style.rollTimeAdd = 12;
    style.bounceSpeed = cell * kHopShare / 2;
    style.fall = {.columnDelay = 3,
                  .speed = 0.1f,
                  .speedLess = 0,
                  .speedGain = 6,
                  .maxSpeed = 28.4f,
                  .above = 2 * cell,
                  .gap = cell};
    style.skipsUnseen = true;
    return style;
}

Aztec_Roller::Aztec_Roller(Slot_BaseMainUILayer* screen, int reel)
    : Slot_TopReelRoller(screen, StyleOf(reel)) {}

Slot_BaseIcon* Aztec_Roller::NewIcon() { return make<Aztec_Icon>(this); }

// No scatter waits above a reel that stands.
int Aztec_Roller::getItemRandId() {
    constexpr int kInPlaceOfScatter = 10;
    int symbol = NextSymbolOf(kAztecStrips[m_iIndex]);
    if (symbol == TopReel::kScatter && m_iRollState == kIdle) symbol = kInPlaceOfScatter;
    if (!HasTallSymbols(m_iIndex)) return TallCode::Of(symbol);
    if (symbol <= kWildSymbol) return TallCode::Of(symbol, Random::between(1, 2));
    const int height = Random::between(1, TopReel::kTallest);
    return TallCode::Of(symbol, height, height > 1 ? Random::between(0, 1) : 0);
}

// The higher its lowest symbol, the higher it hops.
void Aztec_Roller::SetSymbols(std::span<const TallSymbol> symbols) {
    Slot_TopReelRoller::SetSymbols(symbols);
    m_style.hop = kHopShare * m_style.itemHeight * m_iIconLength.front();
}

void Aztec_Roller::startRoll() {
    m_fRollingStrJ = 0;
    Slot_TopReelRoller::startRoll();
}

bool Aztec_Roller::MayStop() const {
    if (m_iIndex < 2 || !m_pMainUILayer) return true;
    return static_cast<Aztec_Roller*>(m_pMainUILayer->m_pRoller[m_iIndex - 1].get())
        ->CheckFrontRollerStopping();
}

void Aztec_Roller::setRollTime(int steps) {
    Slot_TopReelRoller::setRollTime(steps);
    m_fCurSpeed = m_style.itemHeight;
    m_fRollingStrJ = (m_fCurSpeed - kSlowSpeed) / std::max(steps, 1);
}

void Aztec_Roller::ChangeSpeed() {
    if (m_fRollingStrJ == 0) return;
    m_fCurSpeed = m_iRollState == kRolling ? std::max(m_fCurSpeed - m_fRollingStrJ, kSlowSpeed)
                                           : std::max(m_fCurSpeed - 0.2f, kSlowestSpeed);
}

void Aztec_Roller::OnSymbolAtRest(int place) {
    if (place == ResultCount() - 1) Slot_BaseSound::PlayEffectSound("aztec_reel_down");
}

}  // namespace SLOTCOMMON_NS
