#include "update/VK_GameUpdateLayer.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "update/ProgressBar.h"

namespace {

constexpr int kTitle = 39;

Label* AddLabel(Node* parent, const std::string& text, const Vec2& place) {
    constexpr int kArial = 1;
    Label* label = ComMethod::CreateLocalDefaultTTFLabel(text, 24, kArial);
    label->setColor({255, 230, 169});
    label->setPosition(place);
    parent->addChild(label, 2);
    return label;
}

}  // namespace

void VK_GameUpdateLayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("comm_msg_box_res.plist");
    AddPlist("VK_update.plist");
    setPosition(ScreenMiddle());

    constexpr float kLeastWidth = 620, kHeight = 132;
    auto* box = Scale9Sprite::createWithSpriteFrameName("VK_ts_bg.png");
    Label* title = AddLabel(box, g_szBaseText[kTitle], {});
    const float width = std::max(title->getContentSize().width + 60, kLeastWidth);
    box->setPreferredSize({width, kHeight});
    box->setPosition(0, -184);
    addChild(box);
    title->setPosition(width / 2, 100);
    m_pSizeLabel = AddLabel(box, "", {width / 2, 69});
    AddBar(box);
}

void VK_GameUpdateLayer::AddBar(Node* box) {
    auto* back = Sprite::createWithSpriteFrameName("VK_loading_jdt_bg.png");
    back->setPosition(box->getContentSize().width / 2 - 38, 30);
    box->addChild(back);
    const Size size = back->getContentSize();
    m_pProcessSprite = AddProgressBar(back, "VK_loading_jdt.png");
    m_pProcessLabel = AddLabel(back, "", {size.width + 40, size.height / 2 + 3});
}

void VK_GameUpdateLayer::SetUpdateProcess(int done, int total) {
    if (!isRunning() || total <= 0) return;
    constexpr double kMegabyte = 1 << 20;
    const float percent =
        std::clamp(100.0f * static_cast<float>(done) / static_cast<float>(total), 0.0f, 100.0f);
    m_pProcessSprite->setPercentage(percent);
    m_pProcessLabel->setString(FormatText("%d%%", static_cast<int>(percent)));
    m_pSizeLabel->setString(FormatText("[ %.2fMB/%.2fMB ]", done / kMegabyte, total / kMegabyte));
}
