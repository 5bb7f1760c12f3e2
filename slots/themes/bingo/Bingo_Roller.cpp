#include "slots/themes/bingo/Bingo_Roller.h"

#include "slots/themes/bingo/BingoArt.h"
#include "slots/themes/bingo/Bingo_FrameUILayer.h"
#include "slots/themes/bingo/Bingo_MainUILayer.h"

namespace SLOTCOMMON_NS {

Bingo_Icon::Bingo_Icon(Slot_BaseRoller* reel) : Slot_PictureIcon(reel, Bingo::kSymbolPictures, {30, -20}) {}

void Bingo_Icon::setIcon(int id) {
    if (id > Bingo::kDiamond) log("Zezo_Icon 123456 itemId[%d] szTemp[%s]", id, PictureOf(id).c_str());
    Slot_PictureIcon::setIcon(id);
    if (!m_pPicture) return;
    m_pPicture->removeAllChildren();
    if (id == Bingo::kDiamond)
        Bingo_FrameUILayer::AddBounsLable(m_pPicture.get(), m_iBounsNum, m_pPicture->getContentSize());
}

Bingo_Roller::Bingo_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseRoller(screen, {.rows = 1,
                               .icons = 3,
                               .width = 104,
                               .itemHeight = 78,
                               .rollSpeed = 20,
                               .overshoot = 20,
                               .bounceSpeed = 12}) {}

void Bingo_Roller::startRoll() {
    if (m_iIndex != Bingo::kCentre) Slot_BaseRoller::startRoll();
}

int Bingo_Roller::getItemRandId() {
    static constexpr int kStrip[] = {3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 0, 8};
    return m_iIndex == Bingo::kCentre ? kWildSymbol : RandomOf(kStrip);
}

int Bingo_Roller::RollTime() const {
    constexpr int kQuick = 20, kFirst = 48, kByColumn = 25;
    const bool isQuick = m_pMainUILayer && m_pMainUILayer->GetFastAutoTips();
    return isQuick ? kQuick : kFirst + kByColumn * (m_iIndex / Bingo::kSide);
}

// While diamonds are added to the card, its time doesn't run.
void Bingo_Roller::updateRoller() {
    const auto* screen = Screen<Bingo_MainUILayer>();
    if (m_iRollState == kRolling && m_bHaveResult && screen && !screen->m_bCanStopRoll) addRollerTimeNew(1);
    Slot_BaseRoller::updateRoller();
}

}  // namespace SLOTCOMMON_NS
