/*
 * Adds a counter of filled cells to the top bar. SetBonusCount starts it anew for a board and
 * hides it outside respins, and AddBonusCount raises it as symbols land. The label shows
 * m_iBonusCount, so both go through AddBonusCount to keep the two equal.
 */
#include "slots/themes/cfzy/Cfzy_TopUILayer.h"

#include "common/pieces/Skeletons.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

void Cfzy_TopUILayer::onEnter() {
    Slot_BaseTopUILayer::onEnter();
    m_pCounter = AddSlotPicture(m_pMainUILayer->m_pEffectMain.get(), "cfzy_bonus_jbts.png", {489, 227});
    m_pCounter->setVisible(false);
    m_pCountLabel = Label::createWithBMFont("cfzy_bonus_num.fnt", "0");
    m_pCountLabel->setPosition(34, 38);
    m_pCountLabel->setScale(0.23f);
    m_pCounter->addChild(m_pCountLabel.get(), 0, "filled_cells");
}

void Cfzy_TopUILayer::SetBonusCount(Cfzy::BoardState board) {
    m_iBonusCount = 0;
    m_pCounter->setVisible(IsRespinBoard(board));
    if (IsRespinBoard(board)) AddBonusCount(CfzyLogic().GetBonusTotalPrizeLinesCounts(board));
}

void Cfzy_TopUILayer::AddBonusCount(int cells) {
    m_iBonusCount += cells;
    m_pCountLabel->setString(std::to_string(m_iBonusCount));
}

void Cfzy_TopUILayer::ShowBonusCountsEffect() {
    // Symbols may land in quick succession, so an earlier flash is taken away first.
    if (m_pCounterFlash) m_pCounterFlash->removeFromParent();
    m_pCounterFlash =
        AddSkeleton(m_pCounter->getParent(), "eff_spine_cfzy_bonusjb", {0}, m_pCounter->getPosition());
}

}  // namespace SLOTCOMMON_NS
