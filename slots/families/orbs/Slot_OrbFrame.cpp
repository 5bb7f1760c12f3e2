#include "slots/families/orbs/Slot_OrbFrame.h"

#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

static bool IsResultFree() { return ScreenState::Base().iGameType == 1; }

Slot_OrbFrame::Slot_OrbFrame(Slot_BaseMainUILayer* screen, MultiplierRowStyle row, WinListStyle list)
    : Slot_MultiplierFrame(screen, std::move(row)), m_list(std::move(list)) {}

void Slot_OrbFrame::AddScene(const std::string& file) {
    m_pScene = SceneFile::createNode(file);
    addChild(m_pScene.get());
    m_pItemLayout = ScenePart("Layout");
}

Node* Slot_OrbFrame::ScenePart(const std::string& name) {
    if (!m_pScene->find(name)) m_pScene->addChild(Node::create(), 0, name);
    return m_pScene->find(name);
}

// --- the list

void Slot_OrbFrame::addItemAndShowAni(int count, int symbol, int64_t amount, bool animate) {
    constexpr int kRowsSeen = 5;
    constexpr float kRowHeight = 40;
    const auto placeOf = [this](int row) { return m_list.lowest + Vec2(0, kRowHeight * row); };
    const int index = static_cast<int>(m_pItemLayout->getChildrenCount());
    Sprite* row =
        AddSlotPicture(m_pItemLayout.get(), m_list.background, placeOf(animate ? kRowsSeen : index));
    row->setAnchorPoint({0, 0});
    row->setTag(index);
    AddSlotPicture(row, FormatText(m_list.icon, symbol), {m_list.iconX, kRowHeight / 2});
    for (const auto& [text, right] :
         {std::pair(std::to_string(count), 33.0f), {ComMethod::GetMonyString(amount), 166.0f}})
        AddDigits(row, m_list.font, text, {right, kRowHeight / 2},
                  {.scale = m_list.textScale, .anchor = kRight});
    if (!animate) return;
    const int hidden = std::max(index + 1 - kRowsSeen, 0);
    for (const RefPtr<Node>& each : m_pItemLayout->getChildren()) {
        each->stopAllActions();
        each->runAction(
            EaseQuadraticActionOut::create(MoveTo::create(0.5f, placeOf(each->getTag() - hidden))));
    }
}

// --- the multiplier of free games

void Slot_OrbFrame::setFreeGameTotalNum(int total) {
    m_iFreeTotalMultiple = total;
    ShowFreeMultiple(false);
}

void Slot_OrbFrame::OnMerge() {
    if (IsResultFree()) m_iFreeTotalMultiple = m_iMultiple;
}

void Slot_OrbFrame::OnMerged(int) {
    if (IsResultFree()) ShowFreeMultiple(true);
}

void Slot_OrbFrame::WriteFreeMultiple(Label* label, bool pulses) const {
    label->setString(FormatText("%dx", m_iFreeTotalMultiple));
    if (pulses) label->runAction(Sequence::create(ScaleTo::create(0.2f, 1.1f), ScaleTo::create(0.2f, 1)));
}

}  // namespace SLOTCOMMON_NS
