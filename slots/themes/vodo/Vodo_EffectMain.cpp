/*
 * Plays the effects over the reels: the opening fan, landed scatters and wheel wilds, the light on
 * a reel, five of a kind, and the boxes around scatters. Effects on cells go through Cells(),
 * which is asked first whether a cell is already taken. Columns and rows are turned into places by
 * the grid given to the constructor.
 */
#include "slots/themes/vodo/Vodo_EffectMain.h"

#include "slots/effects/SoleSkeleton.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/vodo/Vodo_GameLogic.h"
#include "slots/themes/vodo/Vodo_PosConf.h"
#include "slots/themes/vodo/Vodo_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char* kFanSkeleton = "eff_spine_slot_vodo_shanzi";
constexpr const char* kFrameSkeleton = "eff_spine_slot_vodo_kuang";
constexpr int kPrizeBox = CellEffects::kFirstOwnKind;

}  // namespace

// Rows run downwards, hence the negative step. With cells of 136 by 142 the columns stand at -272,
// -136, 0, 136 and 272, and the rows at 213, 71, -71 and -213, so the grid is centred on the
// origin.
Vodo_EffectMain::Vodo_EffectMain(Slot_BaseMainUILayer* screen)
    : Slot_BaseEffectMain(
          screen,
          {.first = {-272, 213},
           .step = {Vodo::kCellWidth, -Vodo::kCellHeight},
           .symbols = {{.symbol = Vodo::kScatter, .skeleton = "eff_spine_slot_vodo_fangzi", .win = {0}},
                       {.symbol = kWildSymbol, .skeleton = kFanSkeleton, .win = {12}}},
           .winFrame = {.skeleton = kFrameSkeleton, .win = {.loop = 1}}}) {}

Slot_BaseIcon* Vodo_EffectMain::NewIcon() { return make<Vodo_Icon>(nullptr); }

void Vodo_EffectMain::playEnterEffect() {
    auto* fan = make<Vodo_AniWild>(kFanSkeleton, 8);
    // Effects are placed relative to g_ptRollerPos, so its height is taken off to bring the fan to
    // half the window's height.
    fan->setPosition(0, Vodo_PosConf::g_iWindowHeight / 2.0f - Vodo_PosConf::g_ptRollerPos.y);
    m_pItemSpeEffectNode->addChild(fan);
    // The delay is the time that CallBackAniStart answers. stopEnterEffect has to run before the
    // fan removes itself.
    fan->runAction(Sequence::create(DelayTime::create(fan->CallBackAniStart(false)),
                                    ScaleTo::create(0.2f, 1.2f), ScaleTo::create(0.5f, 0.1f),
                                    CallFunc::create([this] { stopEnterEffect(); }), RemoveSelf::create()));
}

void Vodo_EffectMain::playItemShowSpeEffect(int column, int symbol, int) {
    for (const int cell : CellsWith(column, symbol)) playRuleItemShowEffect(column, RowOf(cell), symbol);
}

void Vodo_EffectMain::playRuleItemShowEffect(int column, int row, int symbol) {
    const int cell = Rule().getPos(column, row);
    // A cell that already has an effect is left alone, so repeated calls don't start it twice.
    if (Rule().judgeGridDisabled(cell) || Rule().getItemId(cell) != symbol || Cells().At(cell)) return;
    if (symbol == Vodo::kScatter || (symbol == kWildSymbol && cell == Vodo::kWheelCell))
        Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
}

void Vodo_EffectMain::playColLightEffect(int column) {
    constexpr int kInFront = 300;
    Node* light = SoleSkeleton(&Cells(), kColumnLight, kFrameSkeleton, {.loop = 0}, kInFront);
    // The middle column shows four rows, centred at 0. The others show only the lower three, whose
    // centre is half a cell, 71, further down.
    const bool isTall = column == Vodo::kMiddleColumn;
    light->setScaleY(isTall ? 1.25f : 0.95f);
    light->setPosition(GetPos(column, 0).x, isTall ? 0 : -Vodo::kCellHeight / 2);
}

void Vodo_EffectMain::removeColLightEffect() { Cells().removeChildByName(kColumnLight); }

// seconds is passed on by reference, and ShowLines returns what it holds afterwards as its waiting
// time.
void Vodo_EffectMain::play5OfAKindEffect(float& seconds) {
    FlashOverShade(m_pMainUILayer.get(), "eff_spine_slot_vodo_wlx", seconds, Vodo_PosConf::g_ptRollerPos, 1,
                   1);
}

void Vodo_EffectMain::showItemPrizeLine(int column, int symbol) {
    constexpr int kAboveFrames = 200;
    for (const int cell : CellsWith(column, symbol)) {
        Node* box =
            CreateSlotStretched("icon_kuang.png", {Vodo::kCellWidth, Vodo::kCellHeight}, {8, 8, 2, 2});
        box->setColor({255, 255, 0});
        Cells().Add(cell, kPrizeBox, box, kAboveFrames);
    }
}

}  // namespace SLOTCOMMON_NS
