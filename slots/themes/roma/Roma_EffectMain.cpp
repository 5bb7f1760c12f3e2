/*
 * Shows on the reels' cells what the symbols do: win, light up, land, burst and pay. Style gives
 * the base class the skeletons and the grid, and the play methods turn a column and a row into one
 * cell number. Those for wins first ask CanWin, so a call that no longer fits the reels shows
 * nothing. Cells() holds what stands on each cell, and SetPace quickens the skeletons in fast
 * play.
 */
#include "slots/themes/roma/Roma_EffectMain.h"

#include "common/ComMethod.h"
#include "framework/FormatText.h"
#include "slots/effects/NearWin.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/themes/roma/Roma_GameLogic.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kCellSkeleton = "eff_spine_XK_RomaX_1X1";
// The kind starts where the base class's own kinds end, so a burst is not taken for one of them.
// Order 300 is above the symbols' 200.
static constexpr int kBurstKind = CellEffects::kFirstOwnKind, kBurstOrder = 300;

CellEffectsStyle Roma_EffectMain::Style() {
    std::vector<SymbolLook> looks;
    for (int symbol = 0; symbol <= Roma::kLastSymbol; ++symbol)
        looks.push_back({.symbol = symbol,
                         .skeleton = FormatText("eff_spine_XK_RomaX_%d", symbol),
                         .win = symbol == kWildSymbol ? Motion{.once = 0} : Motion{.loop = 0},
                         .z = 200});
    // Rows go downwards: the second is at 121.1375 - 144.1375 = -23, the height on which
    // SetBlackColor centres its veil.
    return {.first = {-324.42f, 121.1375f},
            .step = {Roma::kColumnStep, -144.1375f},
            .symbols = std::move(looks),
            .winFrame = {.skeleton = kCellSkeleton, .win = {.loop = 0}}};
}

bool Roma_EffectMain::CanWin(int cell, int symbol) {
    const Slot_BaseGameRule& rule = ScreenState::Rule();
    // Symbols up to and including the bonus symbol are left out. The cell must also hold the
    // symbol at this moment and not be disabled.
    return symbol > Roma::kBonusSymbol && symbol <= Roma::kLastSymbol && rule.getItemId(cell) == symbol &&
           !rule.judgeGridDisabled(cell);
}

void Roma_EffectMain::SetPace(SkeletonAnimation* skeleton) const {
    if (m_pMainUILayer && m_pMainUILayer->GetFastAutoTips() == 1) skeleton->setTimeScale(2);
}

void Roma_EffectMain::playMyItemShowEffect(int column, int row, int symbol) {
    // Cells are numbered down each column in turn; with three rows, column 2 and row 1 would give
    // 2 * 3 + 1 = 7.
    const int cell = column * Roma::kRows + row;
    // A cell that already shows something keeps it, so a repeated call does not start the win
    // again.
    if (CanWin(cell, symbol) && !Cells().At(cell))
        SetPace(Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin));
}

void Roma_EffectMain::playMyItemLightEffect(int column, int row, int symbol) {
    const int cell = column * Roma::kRows + row;
    if (!CanWin(cell, symbol)) return;
    Cells().ShowWinFrame(cell);
    SetPace(Cells().At<SkeletonAnimation>(cell, CellEffects::kWinFrame));
}

void Roma_EffectMain::playItemShowEffect(int column, int symbol) {
    for (int row = 0; row < Roma::kRows; ++row) playMyItemShowEffect(column, row, symbol);
}

void Roma_EffectMain::playItemLightEffect(int column, int symbol) {
    for (int row = 0; row < Roma::kRows; ++row) playMyItemLightEffect(column, row, symbol);
}

void Roma_EffectMain::playItemShowSpeEffect(int column, int symbol, int animation) {
    constexpr int kLoop = 2;
    if (symbol != Roma::kBonusSymbol) return;
    for (const int cell : CellsWith(column, symbol)) {
        if (Cells().At(cell)) continue;
        ExSkeletonAnimation* bonus = Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kLand);
        SetPace(bonus);
        // The time that PlayMotion returns is extended by 1.33 seconds, in which the loop is seen
        // before the skeleton goes.
        RemoveAfter(bonus, PlayMotion(bonus, {animation, kLoop}) + 1.33f);
    }
}

void Roma_EffectMain::playItemShowEliminateEffect(int column, int row, int) {
    const int cell = column * Roma::kRows + row;
    // What stood on the cell has to go first, or it would still be seen behind its own burst.
    Cells().Remove(cell);
    ExSkeletonAnimation* burst = CreateSkeleton(kCellSkeleton);
    Cells().Add(cell, kBurstKind, burst, kBurstOrder);
    SetPace(burst);
    PlayMotion(burst, {1});
}

void Roma_EffectMain::ShowNumAni(int cell, int64_t amount) {
    constexpr float kSeconds = 1.5f;
    Label* label = Label::createWithBMFont("zezo_num_2.fnt", ComMethod::GetMonyString(amount));
    label->setScale(1.4f);
    label->setPosition(PlaceOf(cell));
    // The number of cells is added to the bursts' order, which keeps amounts in front.
    Cells().addChild(label, kBurstOrder + Roma::kCells);
    auto* rise = Spawn::create(MoveBy::create(kSeconds, Vec2(0, 50)), FadeOut::create(kSeconds));
    // The easing starts slowly, for the rise and the fade alike, so the amount can be read near
    // its cell before it goes.
    label->runAction(Sequence::create(EaseQuinticActionIn::create(rise), RemoveSelf::create()));
}

void Roma_EffectMain::SetBlackColor() {
    // An old veil is dropped at once, since two together would darken the reels twice.
    if (m_pBlackLayer) m_pBlackLayer->removeFromParent();
    m_pBlackLayer = AddShade(&Cells(), {.middle = {0, -23}, .size = {808.55f, 432.6f}});
}

void Roma_EffectMain::RemoveBlackColor() {
    // The pointer is cleared before the fade. A SetBlackColor within those 0.2 seconds then makes
    // a new veil and leaves the old one to remove itself.
    if (Node* veil = std::exchange(m_pBlackLayer, nullptr).get())
        veil->runAction(Sequence::create(FadeTo::create(0.2f, 0), RemoveSelf::create()));
}

}  // namespace SLOTCOMMON_NS
