#include "slots/themes/ace2/Ace2_GameView.h"

#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

Ace2_MsgBox::Ace2_MsgBox()
    : Slot_ThemeMsgBox({.panel = {576, 364},
                        .textSize = {500, 200},
                        .textPlace = {287, 234},
                        .textColor = {255, 209, 150},
                        .systemFont = true,
                        .confirmPlace = {288, 50},
                        .upright = true}) {}

Ace2_GameLoading::Ace2_GameLoading()
    : Ace_CardLoading({.background = "Slot_VuruzAdu2_vk_loading_bg.jpg",
                       .sheets = {"ace2_loading_ui.plist", "ace2_word_ui.plist"},
                       .skeleton = "slot_loading_Eff_VuruzAdu2",
                       .animation = "loop"}) {}

void Ace2_GameLoading::onEnter() {
    Ace_CardLoading::onEnter();
    Node* panels = Node::create();
    m_pUINode = panels;
    panels->setCascadeOpacityEnabled(true);
    Content()->addChild(panels, -1, "UINode");
    AddSlotPicture(panels, "Slot_VuruzAdu2_vk_loading_pt1.png", {kLeft, -262.78f});
    AddSlotPicture(panels, "Slot_VuruzAdu_2vk_loading_pt2.png", {kRight, -256.43f});
    constexpr int kLastText = 15;  // where a language needs one more line
    std::vector<Line> lines = {{kLeftText, {kLeft, -448}},
                               {kLeftText + 1, {kLeft, -475}},
                               {kLeftText + 2, {kLeft, -502}},
                               {kRightText, {kRight, -463}},
                               {kRightText + 1, {kRight, -490}}};
    const int language = ScreenState::Player().m_iLanguageType;
    if (language == 1) lines.push_back({kLastText, {kLeft, -529}});
    if (language == 2) lines.push_back({kLastText, {kRight, -517}});
    AddLines(panels, {22, {174, 0, 189, 255}}, lines);
}

void Ace2_GameLoading::Leave() {
    FadeAway(m_pUINode.get(), 0.2f);
    FadeAway(this, 0.5f);
}

}  // namespace SLOTCOMMON_NS
