/*
 * Stacks the loading screen from back to front: the backdrop, a light that turns once in six
 * seconds, the emblem over it, two hints and the bar.
 */
#include "slots/themes/vodo/Vodo_GameLoading.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

namespace {

Label* CreateLoadingLabel(const std::string& text, float size, float width = 0) {
    // Dividing by the content scale factor makes size 24 into 12 at a factor of 2. A width of 0
    // means that the text isn't wrapped.
    return Label::createWithSystemFont(text, "Arial", size / Director::getInstance()->getContentScaleFactor(),
                                       {width, 0});
}

}  // namespace

void Vodo_GameLoading::onEnter() {
    Slot_InfoBarLoading::onEnter();
    AddAt(CreateSlotPicture("slot_loadingBG_zudiza.jpg"), {});
    AddAt(CreateSlotPicture("slot_loadingLight_zudiza.png"), {0, 200})
        ->runAction(RepeatForever::create(RotateBy::create(6, 360)));
    AddAt(CreateSlotPicture("slot_loadingIcon_zudiza.png"), {0, 200});
    AddHint(0, -200, 220);
    AddHint(1, 200, 240);
    AddBar({0, -400}, CreateLoadingLabel("", 24));
}

void Vodo_GameLoading::AddHint(int number, float x, float width) {
    // The number picks both the picture and its text, so the two must be numbered alike.
    AddAt(CreateSlotPicture(FormatText("vodo_loading_icon%d.png", number)), {x, -100});
    AddAt(CreateLoadingLabel(LoadingText(FormatText("icon_tips_%d", number)), 26, width), {x, -230});
}

}  // namespace SLOTCOMMON_NS
