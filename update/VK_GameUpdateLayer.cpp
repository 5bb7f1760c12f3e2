/*
 * Shows a title, a bar and two labels in a box. onEnter builds them, and each call of
 * SetUpdateProcess then writes the same numbers to the bar, the percentage and the size.
 */
#include "update/VK_GameUpdateLayer.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"

namespace {

constexpr int kTitle = 39, kAboveBar = 2;
constexpr TextLook kTextLook = {24, {255, 230, 169}};

}  // namespace

void VK_GameUpdateLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "VK_update.plist"});
    setPosition(ScreenMiddle());

    constexpr float kLeastWidth = 620, kHeight = 132;
    Label* title = CreateText(g_szBaseText[kTitle], kTextLook);
    // The box grows with a long title: one of 600 gives 660, while one of 500 stays at 620.
    const float width = std::max(WidthOf(title) + 60, kLeastWidth);
    Node* box = AddStretched(this, "VK_ts_bg.png", {width, kHeight}, {0, -184});
    PutAt(box, title, {width / 2, 100}, kAboveBar);
    m_pSizeLabel = AddText(box, "", kTextLook, {width / 2, 69}, kAboveBar);
    AddBar(box);
}

void VK_GameUpdateLayer::AddBar(Node* box) {
    Node* back = AddFrame(box, "VK_loading_jdt_bg.png", {MiddleOf(*box).x - 38, 30});
    // The member function of the same name hides the free one, hence the "::".
    m_pProcessSprite = ::AddBar(back, "VK_loading_jdt.png", 0);
    m_pProcessLabel = AddText(back, "", kTextLook, {WidthOf(back) + 40, MiddleOf(*back).y + 3}, kAboveBar);
}

void VK_GameUpdateLayer::SetUpdateProcess(int done, int total) {
    // The bar and labels exist only after onEnter, and a total of 0 would be a division by zero.
    if (!isRunning() || total <= 0) return;
    constexpr double kMegabyte = 1 << 20;
    const float percent =
        std::clamp(100.0f * static_cast<float>(done) / static_cast<float>(total), 0.0f, 100.0f);
    m_pProcessSprite->setPercentage(percent);
    m_pProcessLabel->setString(FormatText("%d%%", static_cast<int>(percent)));
    // With 1572864 of 6291456 bytes this reads "[ 1.50MB/6.00MB ]", beside 25%.
    m_pSizeLabel->setString(FormatText("[ %.2fMB/%.2fMB ]", done / kMegabyte, total / kMegabyte));
}
