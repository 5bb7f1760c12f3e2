/*
 * Draws the symbols that move or win above the reels, each as one or more nodes that Cells() keeps
 * under a cell number and a kind. A win enters at playItemShowEffect and a landing at ShowSpecial;
 * both give a skeleton to the cell, and some symbols also get still pictures through AddPart.
 * Removing the effects of a cell takes these nodes away and shows the reel's own icon again, which
 * a tall symbol had hidden. LiftSymbols moves the nodes before or behind the shade by their depth
 * alone.
 */
#include "slots/themes/rara3/Rara3_EffectMain.h"

#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/rara3/Rara3_MainUILayer.h"
#include "slots/themes/rara3/Rara3_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;
using namespace Rara3;
using Pose = CellEffects::Pose;

namespace {

// The shade lies at kLowerZ - 1 = 199, so 100 plus a cell number is below it, and 200 and 600 are
// above it. Keep these gaps wider than the number of cells.
constexpr int kBehindShadeZ = 100, kLowerZ = 200, kUpperZ = 600;

CellEffectsStyle Rara3Cells() {
    const Motion idle{.loop = "idle"}, pay{.loop = "pay"};
    return {.first = {-328, 144},
            .step = {164, -152},
            .symbols = {{.symbol = kScatter,
                         .skeleton = Skeleton("symbol_0"),
                         .idle = idle,
                         .land = {"appear", "idle"},
                         .win = pay,
                         .z = kLowerZ},
                        {.symbol = kWildSymbol,
                         .skeleton = Skeleton("symbol_1"),
                         .idle = idle,
                         .land = idle,
                         .win = {"pay", "idle"},
                         .z = kUpperZ},
                        {.symbol = kBonus,
                         .skeleton = Skeleton("symbol_2"),
                         .idle = idle,
                         .land = idle,
                         .win = pay,
                         .z = kUpperZ}}};
}

// These are two pictures each.
bool IsTall(int symbol) { return symbol == 4 || symbol == 5; }

// PartOf(4, 1) gives "slot_ab_zezo_symbol_4_1.png".
std::string PartOf(int symbol, int part) { return Picture(FormatText("symbol_%d_%d.png", symbol, part)); }

}  // namespace

Rara3_EffectMain::Rara3_EffectMain(Slot_BaseMainUILayer* screen)
    : AllAboardEffects(screen, Rara3Cells(),
                       {.frame = {.skeleton = Skeleton("hrk"), .plainPicture = Picture("symbol_kuang2.png")},
                        .lightZ = 315,
                        .columnFrameY = 145,
                        .columnFrameZ = 400,
                        .shade = {.middle = {-329, -5}, .size = {164, 456}, .z = kLowerZ - 1},
                        .nearWin = Skeleton("nearwin"),
                        .nearWinPlace = {-334, 0}}),
      m_pBottomFrame(AddSlotPicture(this, Picture("beasgame_qp2.png"), {1, -263})) {}

Slot_BaseIcon* Rara3_EffectMain::NewIcon() { return make<Rara3_Icon>(nullptr); }

// The cast checks nothing at run time, so this layer must be created with a Rara3_MainUILayer as
// its screen.
Rara3_MainUILayer& Rara3_EffectMain::Screen() const {
    return static_cast<Rara3_MainUILayer&>(*m_pMainUILayer.get());
}

Node* Rara3_EffectMain::AddPart(int cell, int kind, const std::string& picture, int z) {
    // A part that is there already is kept, and then the picture and the depth given are ignored.
    // To change either, remove the part first.
    if (!Cells().At(cell, kind)) Cells().Add(cell, kind, CreateSlotPicture(picture), z);
    return Cells().At(cell, kind);
}

void Rara3_EffectMain::playItemShowEffect(int cell, int symbol) {
    if (Rule().judgeGridDisabled(cell)) return;
    if (symbol <= kBonus || IsTall(symbol)) return ShowSpecial(cell, symbol, Pose::kWin);
    Cells().ShowSymbol(cell, symbol, Pose::kWin);
}

void Rara3_EffectMain::ShowSpecial(int cell, int symbol, Pose pose) {
    if (Rule().judgeGridDisabled(cell)) return;
    // Tall symbols leave here, before the range check below could drop them.
    if (IsTall(symbol)) return ShowTallSymbol(cell, symbol, pose == Pose::kWin);
    if (symbol < kScatter || symbol > kBonus) return;
    Cells().ShowSymbol(cell, symbol, pose);
    // The wild and the bonus have a still second picture under their skeleton; the scatter has
    // none.
    if (symbol != kScatter) AddPart(cell, kLower, PartOf(symbol, 2), kLowerZ);
}

// Without their pictures the reel's stays.
void Rara3_EffectMain::ShowTallSymbol(int cell, int symbol, bool blinks) {
    // Makes a new action for each use, because an action holds its own running state. Two rounds
    // of 0.3 s shown and 0.3 s hidden make 1.2 s, and the part ends up shown.
    const auto pause = [] { return DelayTime::create(0.3f); };
    Slot_BaseIcon* icon = ReelIcon(cell);
    if (icon && SpriteFrameCache::getInstance()->findSpriteFrame(PartOf(symbol, 1))) icon->setVisible(false);
    for (Node* part : {AddPart(cell, kLower, PartOf(symbol, 1), kBehindShadeZ),
                       AddPart(cell, kUpper, PartOf(symbol, 2), kUpperZ)}) {
        if (!blinks) continue;
        // An earlier blink would otherwise go on beside the new one and switch the part at other
        // moments.
        part->stopAllActions();
        part->runAction(Sequence::create(
            Repeat::create(Sequence::create(Show::create(), pause(), Hide::create(), pause()), 2),
            Show::create()));
    }
}

void Rara3_EffectMain::removeItemEffectExceptWild() {
    AllAboardEffects::removeItemEffectExceptWild();
    // kUpper is a kind of this theme, so cells with such a part are looked for here, after the
    // shared removal.
    for (int cell = 0; cell < kCells; ++cell)
        if (Cells().At(cell, kUpper)) removeItemEffectByPos(cell);
}

void Rara3_EffectMain::removeItemEffectByPos(int cell) {
    // Wilds and trains keep both their nodes and the state of their icon. The symbol asked for is
    // the one shown in Cells(), not the one in the result.
    if (Cells().SymbolAt(cell) == kWildSymbol || Cells().SymbolAt(cell) == kBonus) return;
    // kCoin is not in the list, so a coin on the cell stays.
    for (const int kind : std::initializer_list<int>{CellEffects::kSymbol, kLower, kUpper})
        Cells().Remove(cell, kind);
    if (Slot_BaseIcon* icon = ReelIcon(cell)) icon->setVisible(true);
}

void Rara3_EffectMain::LiftSymbols(Wish wish) {
    for (int cell = 0; cell < kCells; ++cell) {
        const int symbol = Rule().getItemId(cell);
        // Without a wish all symbols count as bright, which also brings back those that an earlier
        // wish had put behind the shade. A scatter on cell 3 gets 203 when bright and 103 when
        // not.
        const bool isBright = wish == kNoWish || IsWished(symbol, wish);
        const auto place = [&](int kind, int z) {
            if (Node* part = Cells().At(cell, kind))
                part->setLocalZOrder((isBright ? z : kBehindShadeZ) + cell);
        };
        // The lower part of a tall symbol stays where ShowTallSymbol put it, behind the shade.
        if (!IsTall(symbol)) place(kLower, kLowerZ);
        place(CellEffects::kSymbol, symbol == kScatter ? kLowerZ : kUpperZ);
        place(kUpper, kUpperZ);
    }
}

void Rara3_EffectMain::doWildDownEff() {
    Slot_BaseSound::PlayEffectSound("rara3_free_addwilds");
    // The wilds are gone after 3 seconds. CallBackGameInfoNotice waits 3.2 seconds for them before
    // a warning, so change the two together.
    RemoveAfter(AddSkeleton(&Cells(), Skeleton("symbol_1roll"), {"roll"}, {0, 7}, 2), 3);
}

}  // namespace SLOTCOMMON_NS
