#include "lobby/events/digdig/VK_DigDigHelp.h"

#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/events/digdig/VK_DigDigMainLayer.h"

void VK_DigDigHelp::onEnter() {
    constexpr struct {
        int text;
        float x, width;
    } kSteps[] = {{11, -343, 323}, {12, 0, 287}, {13, 343, 286}};
    constexpr int kNoteText = 14;
    PZGameLayer::onEnter();
    AddModalMask(this);
    for (const float side : {1.0f, -1.0f})
        AddFrame(this, "VK_jcwb_gz_bg.png", {-275.5f * side, 0})->setScaleX(side);
    AddFrame(this, "VK_jcwb_gz_bt_.png", {0, 275});
    AddFrame(this, "VK_jcwb_gz_pt.png", {0, 65});
    for (const auto& step : kSteps) {
        Label* text =
            AddText(this, m_pMainLayer->Text(step.text), {20, {139, 80, 50}, kBold}, {step.x, -136});
        text->setDimensions(step.width, 46);
        text->setHorizontalAlignment(TextHAlignment::Center);
    }
    AddText(this, m_pMainLayer->Text(kNoteText), {28, {196, 157, 121}, kBold}, {0, -212});
    PutAt(this, CreateButton("VK_jjj_btn_x.png", "pBtnCloseHelp", WithClick([this] { removeFromParent(); })),
          {532, 268});
}
