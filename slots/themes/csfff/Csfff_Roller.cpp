#include "slots/themes/csfff/Csfff_Roller.h"

#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/csfff/Csfff_EffectMain.h"
#include "slots/themes/csfff/Csfff_GameLogic.h"

namespace SLOTCOMMON_NS {

void Csfff_Icon::setIcon(int id, float delay) {
    if (delay <= 0) return setIcon(id);
    m_iIconId = id;
    scheduleOnce(&Csfff_Icon::scheduleSetIcon, delay);
}

void Csfff_Icon::setColorMask(bool dark) {
    constexpr float kSize = Csfff::kCellSize;
    if (!m_pMask)
        m_pMask = PutAt(this, LayerColor::create({0, 0, 0, 128}, kSize, kSize), {-kSize / 2, -kSize / 2}, 2);
    m_pMask->setVisible(dark);
}

Csfff_Roller::Csfff_Roller(Slot_BaseMainUILayer* screen)
    : Slot_BaseRoller(screen, {.width = Csfff::kCellSize, .itemHeight = Csfff::kCellSize}) {}

void Csfff_Roller::onEnter() {
    Slot_BaseRoller::onEnter();
    m_pStrip = Sprite::create();
    m_pStrip->setAnchorPoint({0.5f, 0});
    m_pStrip->setPosition(Csfff::kCellSize / 2, 0);
    m_pWindow->addChild(m_pStrip.get(), -1);
    setRollerBG(false);
}

void Csfff_Roller::setRollerBG(bool freeGame) {
    Slot_BaseRoller::setRollerBG(freeGame);
    if (m_pStrip) ChangeSlotPicture(m_pStrip.get(), freeGame ? "csfff_free_tiao.jpg" : "csfff_bg_tiao.jpg");
}

void Csfff_Roller::setRuleItemVisble(int row, int id, bool on, float delay) {
    for (int place = 0; place < ResultCount(); ++place) {
        auto* icon = static_cast<Csfff_Icon*>(ResultIcon(place));
        const int symbol = on ? id : m_iResult[place];
        if ((row >= 0 && icon != RowIcon(row)) || icon->getIconId() == symbol) continue;
        icon->setIcon(symbol, delay);
        if (CellOf(place) < Csfff::kCells) Csfff_GameLogic::m_iShowGrid[CellOf(place)] = symbol;
    }
}

int Csfff_Roller::getItemRandId() {
    static constexpr int kStrip[] = {0, 1, 3, 4, 5, 6, 7, 8, 9, 10};
    return RandomOf(kStrip);
}

void Csfff_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    AddSkeleton(AddSlotPicture(this, "csfff_frame_kuang.png"), Csfff::Skeleton("uifff"), {.loop = 0},
                {489, 309}, 50);
}

}  // namespace SLOTCOMMON_NS
