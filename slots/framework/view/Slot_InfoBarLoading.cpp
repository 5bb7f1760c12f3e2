#include "slots/framework/view/Slot_InfoBarLoading.h"

#include <algorithm>

#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

// In place of the plain colours.
void Slot_InfoBarLoading::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("slot_loadingUI_zudiza.plist");
    m_strInfo = LoadingText("up_res_tip");
    m_strLoadingInfo = LoadingText("lod_res_tip");
    m_strCheckingInfo = LoadingText("ck_res_tip");
}

std::string Slot_InfoBarLoading::LoadingText(const std::string& key) {
    std::string text;
    GetConfValue(text, key, "bsaegame_msg.conf", "slot_coution_info");
    return text;
}

Node* Slot_InfoBarLoading::AddAt(Node* node, const Vec2& place) {
    const Size window = Director::getInstance()->getWinSize();
    PutAt(this, node, Vec2(window.width, window.height) / 2 + place);
    return node;
}

void Slot_InfoBarLoading::AddBar(const Vec2& place, Label* info) {
    m_pProgressItems = AddAt(Node::create(), place);
    m_pProgressItems->addChild(CreateSlotPicture("vodo_loading_jdt_bg.png"));
    m_pProgress = ProgressTimer::create(CreateSlotPicture("vodo_loading_jdt.png"));
    m_pProgress->setType(ProgressTimer::Type::Bar);
    m_pProgress->setMidpoint({0, 0.5f});
    m_pProgress->setBarChangeRate({1, 0});
    m_pProgressItems->addChild(m_pProgress.get());
    m_pInfoLabel = info;
    m_pProgressItems->addChild(info);
    SetProgressValue(0);
}

void Slot_InfoBarLoading::SetProgressValue(float part) {
    constexpr float kBarWidth = 506, kRoundEnds = 20;
    if (!m_pProgress) return;
    part = std::clamp(part, 0.0f, 1.0f);
    m_pProgress->setVisible(part * kBarWidth >= kRoundEnds);
    m_pProgress->setPercentage(part * 100);
}

void Slot_InfoBarLoading::SetLoadingInfo(const std::string& text) {
    SetProgressVisible(true);
    Slot_BaseGameLoading::SetLoadingInfo(text);
}

void Slot_InfoBarLoading::SetProgressVisible(bool visible) {
    if (m_pProgressItems) m_pProgressItems->setVisible(visible);
}

// The bar is that of the file whose number it says.
void Slot_InfoBarLoading::CallBackDownloadProcessSize(const std::string& fileName, int doneBytes,
                                                      int totalBytes, int fileIndex, int fileCount) {
    SetLoadingInfo(FormatText("%s(%d/%d)", m_strInfo, fileIndex, fileCount));
    Slot_BaseGameLoading::CallBackDownloadProcessSize(fileName, doneBytes, totalBytes, 1, 1);
}

}  // namespace SLOTCOMMON_NS
