#include "slots/effects/Slot_BaseEffectMain.h"

#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

Slot_BaseEffectMain::Slot_BaseEffectMain(Slot_BaseMainUILayer* screen, CellEffectsStyle style)
    : m_pItemSpeEffectNode(Node::create()), m_pMainUILayer(screen), m_first(style.first), m_step(style.step) {
    m_pItemEffectNode = NewCells(std::move(style));
    addChild(m_pItemEffectNode);
    addChild(m_pItemSpeEffectNode);
}

CellEffects* Slot_BaseEffectMain::NewCells(CellEffectsStyle style) {
    CellEffects* layer = make<CellEffects>(
        std::move(style), CellEffects::Board{.placeOf = [this](int cell) { return PlaceOf(cell); },
                                             .columnOf = &ColumnOf,
                                             .pictureOf = [this](int cell) { return ReelIcon(cell); },
                                             .newPicture = [this] { return NewIcon(); }});
    m_layers.emplace_back(layer);
    return layer;
}

void Slot_BaseEffectMain::stopEnterEffect() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackUserLoginOK();
    removeItemEffect();
}

// Whoever calls this has the reels show all their pictures first.
void Slot_BaseEffectMain::removeItemEffect() {
    m_pItemEffectNode->Clear();
    for (const auto& layer : m_layers)
        if (layer) layer->HidePictures();
}

// --- the board

Vec2 Slot_BaseEffectMain::GetPos(int column, int row) {
    return m_first + Vec2(m_step.x * column, m_step.y * row);
}

int Slot_BaseEffectMain::ColumnOf(int cell) { return cell / std::max(Rule().getRowCount(), 1); }

int Slot_BaseEffectMain::RowOf(int cell) { return cell % std::max(Rule().getRowCount(), 1); }

std::vector<int> Slot_BaseEffectMain::CellsWith(int column, int symbol) {
    const Slot_BaseGameRule& rule = Rule();
    std::vector<int> cells;
    for (int row = 0; row < rule.getRowCount(); ++row) {
        const int cell = rule.getPos(column, row);
        if (!rule.judgeGridDisabled(cell) && rule.getItemId(cell) == symbol) cells.push_back(cell);
    }
    return cells;
}

Slot_BaseIcon* Slot_BaseEffectMain::ReelIcon(int cell) {
    if (!m_pMainUILayer) return nullptr;
    for (const auto& reel : m_pMainUILayer->m_pRoller)
        for (int place = 0; reel && place < reel->ResultCount(); ++place)
            if (reel->CellOf(place) == cell) return reel->ResultIcon(place);
    return nullptr;
}

// --- wins

void Slot_BaseEffectMain::playItemShowEffect(int column, int symbol) {
    for (const int cell : CellsWith(column, symbol))
        if (!Cells().At(cell)) Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
}

void Slot_BaseEffectMain::playItemLightEffect(int column, int symbol) {
    for (const int cell : CellsWith(column, symbol)) Cells().ShowWinFrame(cell);
}

void Slot_BaseEffectMain::ShowWin(const SlotCells& cells) {
    for (int cell = 0; cell < kSlotCells; ++cell) {
        if (cells[cell] < 1 || Rule().judgeGridDisabled(cell)) continue;
        Cells().ShowSymbol(cell, Rule().getItemId(cell), CellEffects::Pose::kWin);
        Cells().ShowWinFrame(cell);
    }
}

void Slot_BaseEffectMain::ShowWinInColumns(const SlotCells& cells) {
    for (int cell = 0; cell < kSlotCells; ++cell) {
        if (cells[cell] < 1) continue;
        playItemShowEffect(ColumnOf(cell), Rule().getItemId(cell));
        playItemLightEffect(ColumnOf(cell), Rule().getItemId(cell));
    }
}

void Slot_BaseEffectMain::FlashOverShade(Node* parent, const std::string& skeleton, float& seconds,
                                         const Vec2& place, int z, int shadeZ) {
    if (!parent) return;
    Node* shade = LayerColor::create({0, 0, 0, 128});
    shade->setIgnoreAnchorPointForPosition(false);
    shade->setAnchorPoint({0.5f, 0.5f});
    shade->setPosition(place);
    shade->setScale(2.5f);
    parent->addChild(shade, shadeZ);
    const float length = FlashSkeleton(parent, skeleton, 0, place, z);
    RemoveAfter(shade, length);
    if (length > 0) seconds = length;
}

void Slot_BaseEffectMain::ShowAllWins() {
    removeItemEffect();
    if (!Rule().getSlotPrizeLine().empty()) ShowWin(Rule().getSlotPrizeLine().back().iCells);
}

const Slot_BasePrizeLine* Slot_BaseEffectMain::ShowNextLine(int& index) {
    const std::vector<Slot_BasePrizeLine>& lines = Rule().getSlotPrizeLine();
    const int count = static_cast<int>(lines.size()) - 1;  // the last one is all wins together
    if (count < 1) return nullptr;
    const int shown = std::max(index, 0) % count;
    index = (shown + 1) % count;
    removeItemEffect();
    ShowWin(lines[shown].iCells);
    return &lines[shown];
}

}  // namespace SLOTCOMMON_NS
