// The bubbles beside the icons of the activity bar.
#include "common/LobbyTexts.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/windows/activities/Slot_CommonActivity.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kTipNode = "ActivityTip";
constexpr int kIslandTipText = 674;

}  // namespace

// That of the task may fill all three of its texts.
std::string Slot_CommonActivity::TipOf(int kind) {
    if (kind != Slot_BaseGameLogic::kBarTask) return VK_QvGameText::g_szGameText[kIslandTipText];
    const Bytes texts = RecordBytes(Slot_BaseGameLogic::m_baseActInfo.m_task.szText);
    return ByteReader(texts).ReadText(texts.size());
}

void Slot_CommonActivity::CheckShowTips() {
    if (!m_pBg->isVisible() || m_bDragging) return;
    std::erase_if(m_vcTipsAct, [this](int kind) {
        Vec2 icon;
        const bool isInSight = CheckActIconIsShow(kind, icon);
        if (isInSight) ShowTip(kind, icon);
        return isInSight;
    });
}

// The bubble lies on its side, so that its tip points at the bar.
void Slot_CommonActivity::ShowTip(int kind, const Vec2& icon) {
    constexpr float kSeconds = 6;
    const float inwards = m_pBg->getPositionX() < 0 ? 1 : -1;
    Label* text = CreateText(TipOf(kind), {22, {255, 252, 198}});
    text->setHorizontalAlignment(TextHAlignment::Center);
    text->setMaxLineWidth(345);
    text->setRotation(90 * inwards);
    Node* bubble = CreateSlotStretched("slot_main_tips.png", {80, CornerOf(*text).x + 45}, {60, 22, 7, 28});
    PutAt(bubble, text, {42, kind == Slot_BaseGameLogic::kBarTask ? 155.0f : 160.0f});
    bubble->setName(kTipNode);
    bubble->setRotation(-90 * inwards);
    RemoveAfter(PutAt(this, bubble, icon + Vec2(230 * inwards, 0)), kSeconds);
}

void Slot_CommonActivity::ClearAllTips() {
    while (Node* bubble = getChildByName(kTipNode)) bubble->removeFromParent();
}

}  // namespace SLOTCOMMON_NS
