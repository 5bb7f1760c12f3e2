#include "slots/themes/ace/Ace_GameLoading.h"

#include "common/ComMethod.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

void Ace_CardLoading::AddLines(Node* parent, const Lettering& lettering, const std::vector<Line>& lines) {
    for (const Line& line : lines) {
        Label* label = ComMethod::CreateThaiBigTTFOutLineLabel(Slot_BaseText::g_szGameText[line.text],
                                                               lettering.size, TextHAlignment::Center);
        label->setDimensions(400, 175);
        label->setTextColor({255, 251, 170, 255});
        label->enableOutline(lettering.outline, 2);
        label->setPosition(line.place);
        parent->addChild(label);
    }
}

Ace_GameLoading::Ace_GameLoading()
    : Ace_CardLoading({.background = "Slot_VuruzAdu_vk_loading_bg.jpg",
                       .sheets = {"ace_loading_ui.plist", "ace_tip_ui.plist"},
                       .skeleton = "slot_loading_Eff_VuruzAdu",
                       .animation = "loading",
                       .skeletonDepth = Look::kBehindBar,
                       .pictures = {{"Slot_VuruzAdu_vk_loading_pt1.png", {kLeft, -170.78f}},
                                    {"Slot_VuruzAdu_vk_loading_pt2.png", {kRight, -164.43f}}}}) {}

void Ace_GameLoading::onEnter() {
    Ace_CardLoading::onEnter();
    AddLines(Content(), {24, {169, 0, 0, 255}},
             {{kLeftText, {kLeft, -368}},
              {kLeftText + 1, {kLeft, -397}},
              {kLeftText + 2, {kLeft, -422}},
              {kRightText, {kRight, -368}},
              {kRightText + 1, {kRight, -397}},
              {kRightText + 2, {kRight, -422}}});
}

}  // namespace SLOTCOMMON_NS
