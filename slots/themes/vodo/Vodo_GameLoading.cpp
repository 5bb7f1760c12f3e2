#include "slots/themes/vodo/Vodo_GameLoading.h"

#include <algorithm>

#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

namespace {

std::string LoadingText(const std::string& key) {
    std::string text;
    GetConfValue(text, key, "bsaegame_msg.conf", "slot_coution_info");
    return text;
}

Label* CreateLoadingLabel(const std::string& text, float size, float width = 0) {
    return Label::createWithSystemFont(text, "Arial", size / Director::getInstance()->getContentScaleFactor(),
                                       {width, 0});
}

}  // namespace

void Vodo_GameLoading::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("slot_loadingUI_zudiza.plist");
    AddAt(CreateSlotPicture("slot_loadingBG_zudiza.jpg"), {});
    AddAt(CreateSlotPicture("slot_loadingLight_zudiza.png"), {0, 200})
        ->runAction(RepeatForever::create(RotateBy::create(6, 360)));
    AddAt(CreateSlotPicture("slot_loadingIcon_zudiza.png"), {0, 200});
    AddHint(0, -200, 220);
    AddHint(1, 200, 240);
    AddBar();
    m_strInfo = LoadingText("up_res_tip");
    m_strLoadingInfo = LoadingText("lod_res_tip");
    m_strCheckingInfo = LoadingText("ck_res_tip");
    SetProgressValue(0);
}

Node* Vodo_GameLoading::AddAt(Node* node, const Vec2& place) {
    const Size window = Director::getInstance()->getWinSize();
    node->setPosition(Vec2(window.width, window.height) / 2 + place);
    addChild(node);
    return node;
}

void Vodo_GameLoading::AddHint(int number, float x, float width) {
    AddAt(CreateSlotPicture(FormatText("vodo_loading_icon%d.png", number)), {x, -100});
    AddAt(CreateLoadingLabel(LoadingText(FormatText("icon_tips_%d", number)), 26, width), {x, -230});
}

void Vodo_GameLoading::AddBar() {
    m_pProgressItems = AddAt(Node::create(), {0, -400});
    m_pProgressItems->addChild(CreateSlotPicture("vodo_loading_jdt_bg.png"));
    m_pProgress = ProgressTimer::create(CreateSlotPicture("vodo_loading_jdt.png"));
    m_pProgress->setType(ProgressTimer::Type::Bar);
    m_pProgress->setMidpoint({0, 0.5f});
    m_pProgress->setBarChangeRate({1, 0});
    m_pProgressItems->addChild(m_pProgress.get());
    m_pInfoLabel = CreateLoadingLabel("", 24);
    m_pProgressItems->addChild(m_pInfoLabel.get());
}

void Vodo_GameLoading::SetProgressValue(float part) {
    constexpr float kBarWidth = 506, kRoundEnds = 20;
    if (!m_pProgress) return;
    part = std::clamp(part, 0.0f, 1.0f);
    m_pProgress->setVisible(part * kBarWidth >= kRoundEnds);
    m_pProgress->setPercentage(part * 100);
}

void Vodo_GameLoading::SetLoadingInfo(const std::string& text) {
    SetProgressVisible(true);
    Slot_BaseGameLoading::SetLoadingInfo(text);
}

void Vodo_GameLoading::SetProgressVisible(bool visible) {
    if (m_pProgressItems) m_pProgressItems->setVisible(visible);
}

void Vodo_GameLoading::CallBackDownloadProcessSize(const std::string& fileName, int doneBytes, int totalBytes,
                                                   int fileIndex, int fileCount) {
    SetLoadingInfo(FormatText("%s(%d/%d)", m_strInfo, fileIndex, fileCount));
    Slot_BaseGameLoading::CallBackDownloadProcessSize(fileName, doneBytes, totalBytes, fileIndex, fileCount);
}

}  // namespace SLOTCOMMON_NS
