#include "slots/framework/view/Slot_BaseGameLoading.h"

#include <algorithm>

#include "common/pieces/Texts.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kBarHeight = 10;
const Color4B kBackColor{255, 182, 192, 255}, kBarColor{255, 255, 0, 255}, kTrackColor{220, 20, 60, 255};
const Color3B kTextColor{220, 20, 60};

}  // namespace

void Slot_BaseGameLoading::onEnter() {
    PZGameLayer::onEnter();
    const Size window = Director::getInstance()->getWinSize();
    addChild(LayerColor::create(kBackColor, window.width, window.height));
    AddText(this, "Slot loading", {36, kTextColor}, Vec2(window.width, window.height) / 2);
    addChild(LayerColor::create(kTrackColor, window.width, kBarHeight));
    m_pProgressBar = LayerColor::create(kBarColor, 1, kBarHeight);
    addChild(m_pProgressBar.get());
    SetProgressValue(0);
    SetProgressVisible(true);
}

void Slot_BaseGameLoading::SetLoadGameRes(int percent) {
    SetProgressValue(static_cast<float>(std::min(percent, 100)) / 100);
    SetLoadingInfo(m_strLoadingInfo);
}

void Slot_BaseGameLoading::SetProgressValue(float part) {
    const float width = Director::getInstance()->getWinSize().width;
    if (m_pProgressBar) m_pProgressBar->setContentSize({std::clamp(part, 0.0f, 1.0f) * width, kBarHeight});
}

void Slot_BaseGameLoading::SetLoadingInfo(const std::string& text) {
    if (m_pInfoLabel) m_pInfoLabel->setString(text);
}

void Slot_BaseGameLoading::SetProgressVisible(bool visible) {
    if (m_pProgressBar) m_pProgressBar->setVisible(visible);
}

void Slot_BaseGameLoading::CallBackCheckStart() { SetLoadingInfo(m_strCheckingInfo); }

void Slot_BaseGameLoading::CallBackDownloadProcessSize(const std::string&, int doneBytes, int totalBytes,
                                                       int fileIndex, int fileCount) {
    if (fileCount <= 0) return;
    const float part = totalBytes > 0 ? static_cast<float>(doneBytes) / static_cast<float>(totalBytes) : 0;
    ShowDownload((part + static_cast<float>(fileIndex - 1)) / static_cast<float>(fileCount));
}

}  // namespace SLOTCOMMON_NS
