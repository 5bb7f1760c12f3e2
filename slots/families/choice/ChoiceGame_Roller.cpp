#include "slots/families/choice/ChoiceGame_Roller.h"

#include "slots/framework/rules/SlotPrizes.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

std::string ChoiceGame_Icon::PictureOf(int id) const {
    return id == kWildSymbol ? m_game.wildPicture() : Slot_PictureIcon::PictureOf(id);
}

ChoiceGame_Roller::ChoiceGame_Roller(Slot_BaseMainUILayer* screen, const ChoiceGameStyle& game)
    : Slot_BaseRoller(screen, {.width = game.reelWidth,
                               .itemHeight = ChoiceGame::kCellHeight,
                               .stepTime = 0.02f,
                               .rollTimeAdd = 22}),
      m_game(game) {}

void ChoiceGame_Roller::onEnter() {
    Slot_BaseRoller::onEnter();
    Sprite* background = CreateSlotPicture(m_game.reelBackground);
    background->setAnchorPoint({0.5f, 0});
    background->setPositionX(m_style.width / 2);
    m_pWindow->addChild(background, -1);
}

}  // namespace SLOTCOMMON_NS
