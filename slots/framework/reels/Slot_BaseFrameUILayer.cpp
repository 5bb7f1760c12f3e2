#include "slots/framework/reels/Slot_BaseFrameUILayer.h"

#include "common/pieces/Texts.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kCell = 142;
constexpr Color3B kLines{70, 130, 180};
// From left to right.
constexpr std::array<Color3B, 4> kBoxes = {{{255, 215, 0}, {148, 0, 211}, {0, 191, 255}, {60, 179, 113}}};

}  // namespace

Slot_BaseFrameUILayer::Slot_BaseFrameUILayer(Slot_BaseMainUILayer* screen) : m_pMainUILayer(screen) {}

void Slot_BaseFrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    for (float y : {1.5f, -1.5f}) AddBlock(kLines, {5 * kCell + 10, 10}, {0, y * kCell});
    for (int line = 0; line < 6; ++line) AddBlock(kLines, {10, 3 * kCell}, {(line - 2.5f) * kCell, 0});
    for (size_t i = 0; i < kBoxes.size(); ++i) {
        Node* box = AddBlock(kBoxes[i], {180, 50}, {-270 + 180.0f * i, 243});
        m_pBoxLabel[i] = AddText(box, "0", {26}, {90, 25});
    }
    for (size_t i = 0; i < m_pLegendIcon.size(); ++i) {
        m_pLegendIcon[i] = make<Slot_BaseIcon>();
        m_pLegendIcon[i]->setScale(50 / kCell);
        m_pLegendIcon[i]->setPosition(-390, -190 + 52.0f * i);
        addChild(m_pLegendIcon[i].get());
    }
}

Node* Slot_BaseFrameUILayer::AddBlock(const Color3B& color, const Size& size, const Vec2& middle) {
    Node* block = LayerColor::create(Color4B(color), size.width, size.height);
    return PutAt(this, block, middle - MiddleOf(*block));
}

void Slot_BaseFrameUILayer::setBonusGrand(int64_t value) {
    if (m_grand.Shown() >= value) return setBonusValue(Slot_BaseGameLogic::m_baseLocalInfo.m_iBetIndex);
    m_grand.RunTo(value);
    scheduleUpdate();
}

void Slot_BaseFrameUILayer::update(float) {
    if (!m_grand.Step()) return unscheduleUpdate();
    ShowBonusGrand(m_grand.Shown());
}

}  // namespace SLOTCOMMON_NS
