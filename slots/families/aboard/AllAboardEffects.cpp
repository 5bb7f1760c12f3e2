#include "slots/families/aboard/AllAboardEffects.h"

#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

AllAboardIconFrame::AllAboardIconFrame(const Look& look) {
    if (!look.plainPicture.empty()) m_pPlain = AddSlotPicture(this, look.plainPicture);
    m_pLit = AddSkeleton(this, look.skeleton, {.loop = "animation"}, look.place);
}

void AllAboardIconFrame::setFrameState(int state) {
    m_pLit->setVisible(state == kLit);
    if (m_pPlain) m_pPlain->setVisible(state == kPlain);
}

AllAboardEffects::AllAboardEffects(Slot_BaseMainUILayer* screen, const CellEffectsStyle& cells, Look look)
    : Slot_BaseEffectMain(screen, cells), m_look(std::move(look)), m_cellStep(cells.step) {}

// --- frames

void AllAboardEffects::playItemLightEffect(int cell, int state) {
    const bool isLit = state == AllAboardIconFrame::kLit;
    const int kind = isLit ? kLitFrame : kPlainFrame;
    if (ScreenState::Rule().judgeGridDisabled(cell) || Cells().At(cell, kind)) return;
    auto* frame = make<AllAboardIconFrame>(m_look.frame);
    frame->setFrameState(state);
    Cells().Add(cell, kind, frame, m_look.lightZ - (isLit ? 0 : AllAboard::kCells));
}

void AllAboardEffects::setFrame(int cell, int state) {
    constexpr float kGlideSeconds = 0.3f;
    const int column = ColumnOf(cell);
    if (cell < 0 || column >= AllAboard::kColumns) return;
    WeakRef<AllAboardIconFrame>& frame = m_pColumnFrame[column];
    const Vec2 place(PlaceOf(cell).x, m_look.columnFrameY + m_cellStep.y * RowOf(cell));
    if (frame && frame->isVisible()) {
        frame->runAction(MoveTo::create(kGlideSeconds, place));
    } else {
        if (!frame) {
            frame = make<AllAboardIconFrame>(m_look.frame);
            Cells().addChild(frame.get(), m_look.columnFrameZ + column);
        }
        frame->setPosition(place);
        frame->setVisible(true);
    }
    frame->setFrameState(state);
}

void AllAboardEffects::setFrameVisible(bool visible) {
    for (const auto& frame : m_pColumnFrame)
        if (frame) frame->setVisible(visible);
}

void AllAboardEffects::removeItemEffect() {
    removeItemEffectExceptWild();
    Cells().RemoveKind(CellEffects::kAllKinds);
}

void AllAboardEffects::removeItemEffectExceptWild() {
    for (const auto& frame : m_pColumnFrame)
        if (frame) frame->setFrameState(AllAboardIconFrame::kOff);
    Cells().RemoveKind(kLitFrame);
    Cells().RemoveKind(kPlainFrame);
    for (int cell = 0; cell < AllAboard::kCells; ++cell)
        if (Cells().SymbolAt(cell) > AllAboard::kBonus) Cells().Remove(cell, CellEffects::kSymbol);
}

// --- the near win

bool AllAboardEffects::IsWished(int symbol, Wish wish) {
    const Wish own = symbol == AllAboard::kScatter ? kScatters : kBonuses;
    return (symbol == AllAboard::kScatter || symbol == AllAboard::kBonus) && (wish == own || wish == kBoth);
}

void AllAboardEffects::playColLightEffectBlack(int column, Wish wish) {
    BoardShade shade = m_look.shade;
    if (m_pShades) shade.fadeIn = 0;
    for (Node* old : std::initializer_list<Node*>{m_pShades.get(), m_pNearWin.get()})
        if (old) old->removeFromParent();
    m_pShades = nullptr;
    m_pNearWin = nullptr;
    LiftSymbols(wish);
    if (wish == kNoWish) return;

    m_pShades = Node::create();
    Cells().addChild(m_pShades.get(), shade.z);
    for (int dark = 0; dark < AllAboard::kColumns; ++dark, shade.middle.x += m_cellStep.x)
        if (dark != column) AddShade(m_pShades.get(), shade);
    Node* layer = m_look.nearWinZ ? &Cells() : static_cast<Node*>(this);
    m_pNearWin =
        AddSkeleton(layer, m_look.nearWin, {.loop = "nearwin"},
                    m_look.nearWinPlace + Vec2(m_cellStep.x * column, 0), m_look.nearWinZ.value_or(0));
    m_pNearWin->setName("NearWin");
}

}  // namespace SLOTCOMMON_NS
