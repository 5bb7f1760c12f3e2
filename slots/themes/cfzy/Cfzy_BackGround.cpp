#include "slots/themes/cfzy/Cfzy_BackGround.h"

#include "common/pieces/Skeletons.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

void Cfzy_BackGround::ShowSceneEffect(Cfzy::BoardState board) {
    static constexpr struct {
        const char *backdrop, *backing, *scene;
    } kLooks[] = {{"cfzy_main_bg.jpg", "cfzy_kuang_bg.png", nullptr},
                  {"cfzy_free_bg.jpg", "cfzy_free_roller_bg.png", "free"},
                  {"cfzy_bonus_bg.jpg", "cfzy_kuang_bg.png", "bonus"}};
    const auto& look = kLooks[std::min(board, Cfzy::kBonusBoard)];
    const Size window = Director::getInstance()->getWinSize();
    const Vec2 boardPlace{window.width / 2, 317};

    removeAllChildren();
    AddSlotPicture(this, look.backdrop, {window.width / 2, window.height / 2});
    if (look.scene) AddSkeleton(this, "eff_spine_cfzy_jiemian", {.loop = look.scene}, boardPlace);
    Node* backing = CreateSlotStretched(look.backing, {970, 465}, {});
    backing->setPosition(boardPlace);
    addChild(backing);
}

}  // namespace SLOTCOMMON_NS
