/*
 * Draws the wilds, near win lights and winning symbols above the reels. Pieces are filed in
 * Cells() by cell and kind, and one that covers a whole reel is filed under the reel's top cell,
 * column * kRows. A held wild either jumps in SetWildRespinRes, is replaced by doShwoNormalWildAni
 * or SetMulWildAni, or goes with ReleaseWilds. The jump also decides what the reels show, through
 * the logic's m_iShowIcons, while the true result stays in m_gameInfo.
 */
#include "slots/themes/tree/Tree_EffectMain.h"

#include "framework/RunLater.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/tree/Tree_Icon.h"
#include "slots/themes/tree/Tree_MainUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kWildSkeleton = "slot_symbol1_Eff_mtree", *kNearWinSkeleton = "slot_nearhit_Eff_mtree";

// A column of the grid has kRows cells, but wilds below the first kReelRows are left out.
std::vector<int> WildsOnReels(const Tree::Grid& grid) {
    std::vector<int> cells;
    for (int cell = 0; cell < Tree::kCells; ++cell)
        if (grid[cell] == kWildSymbol && cell % Tree::kRows < Tree::kReelRows) cells.push_back(cell);
    return cells;
}

}  // namespace

Tree_EffectMain::Tree_EffectMain(Tree_MainUILayer* screen)
    : Slot_StripEffectMain(
          screen,
          {.cells = {.first = {-328, 223},
                     .step = {164, -136},
                     .winFrame = {.skeleton = "slot_winframe_Eff_mtree", .win = {.loop = 0}}},
           .scatter = {Tree::kScatter, Tree::kScatterSkeleton, "symbol0_smart", "symbol0_idle",
                       "symbol0_nearwin", "symbol0_pay", "moneytree_bonus_appear"},
           .light = {.skeleton = kNearWinSkeleton,
                     .animation = 0,
                     .place = {-328, 17},
                     .cover = {.middle = {-328, 18.25f}, .size = {164, 546}, .opacity = 170, .fadeIn = 0.2f}},
           .linePicture = "slot_mtree_line_%d.png"}) {}

// The cast rests on the constructor, which takes no other kind of screen. Callers test the result
// for null before they use it.
Tree_MainUILayer* Tree_EffectMain::Screen() const {
    return static_cast<Tree_MainUILayer*>(m_pMainUILayer.get());
}

Slot_BaseIcon* Tree_EffectMain::NewIcon() { return make<Tree_Icon>(nullptr); }

// --- lines

Slot_StripEffectMain::LinePicture Tree_EffectMain::CheckRuleId(int line) {
    constexpr LinePicture kLines[] = {
        {1, 1, 220}, {1, 1, -188},  {1, 1, 84},    {1, 1, -52},  {2, 1, 85},   {2, -1, -51}, {2, -1, 85},
        {2, 1, -51}, {3, 1, 151},   {3, -1, -121}, {3, -1, 151}, {3, 1, -121}, {3, 1, 15},   {3, -1, 15},
        {4, 1, 151}, {4, -1, -121}, {4, -1, 151},  {4, 1, -121}, {4, 1, 15},   {4, -1, 15},  {4, -1, 0}};
    // A negative line has an empty picture. The table has 21 entries, and lines from 20 on share
    // the last.
    return line < 0 ? LinePicture{} : kLines[std::min<size_t>(line, std::size(kLines) - 1)];
}

void Tree_EffectMain::playItemShowEffect(int cell, int symbol) {
    m_pLineNode->ShowWinFrame(cell);
    // A reel with a multiplier wild gets the frame alone, as SetMulWildAni draws the wild for the
    // whole reel.
    if (Tree_GameLogic::WildMulOf(ColumnOf(cell)) > 0) return;
    if (symbol == kWildSymbol) return doShwoNormalWildAni(cell, kWildWins);
    m_pLineNode->ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
}

void Tree_EffectMain::doshowBonusBjLight(int column) {
    ExSkeletonAnimation* light = CreateSkeleton(kNearWinSkeleton);
    const int top = column * Tree::kRows;
    // Where Add refuses the light, it is neither placed nor played.
    if (!Cells().Add(top, kBonusLight, light, -top)) return;
    light->setPositionY(17);
    PlayMotion(light, {.loop = 1});
}

// --- wilds

Motion Tree_EffectMain::MotionOf(WildPose pose) {
    // A win has no idle after it. For kWildIdles the first clip is empty, so the idle starts at
    // once.
    if (pose == kWildWins) return {"win"};
    return {pose == kWildLands ? Clip("smart") : Clip(), "idle"};
}

ExSkeletonAnimation* Tree_EffectMain::NewWild(WildPose pose) {
    ExSkeletonAnimation* wild = CreateSkeleton(kWildSkeleton);
    PlayMotion(wild, MotionOf(pose));
    return wild;
}

void Tree_EffectMain::doShwoNormalWildAni(int cell, WildPose pose) {
    Cells().Remove(cell, kHeldWild);
    // After a jump the reel has a random plain symbol in this cell, put there by SetWildRespinRes.
    // The real wild has to be set before the animation stands in for it.
    if (Slot_BaseIcon* picture = ReelIcon(cell))
        picture->setIcon(kWildSymbol);  // also where one has jumped to
    PlayMotion(Cells().StandIn(cell, kWildSymbol, kWildSkeleton, kWildZ), MotionOf(pose));
}

void Tree_EffectMain::ReleaseWilds() {
    Cells().RemoveKind(kHeldWild);
    Cells().RemoveKind(kJumpedWild);
}

// Pairs each wild of the last result with a random wild of the new one, while there are any left
// to pair. With two wilds before and three now, two targets are taken and hidden, and the third
// lands on its reel as usual.
void Tree_EffectMain::SetWildRespinRes() {
    constexpr int kFirstPlain = 2, kLastPlain = 9;
    const Tree_GameInfo& result = Tree_GameLogic::m_gameInfo;
    // The copy comes before the state is tested, so a spin without jumps shows its plain result.
    Tree_GameLogic::m_iShowIcons = result.iIcons;
    if (result.iWildRespinState != Tree::kWildRespin && result.iWildRespinState != Tree::kLastWildRespin)
        return;
    Slot_BaseSound::PlayEffectSound("moneytree_wild_respin");
    std::vector<int> targets = WildsOnReels(result.iIcons);
    for (const int from : WildsOnReels(Tree_GameLogic::m_LastGameInfo.iIcons)) {
        if (targets.empty()) return;
        const int to = targets[Random::between(0, static_cast<int>(targets.size()) - 1)];
        // A target that is taken leaves the list, so two wilds can't jump to the same cell.
        std::erase(targets, to);
        // The reel shows a plain symbol here, or the wild would be seen before the jumping one
        // arrives. The result itself isn't touched.
        Tree_GameLogic::m_iShowIcons[to] = Random::between(kFirstPlain, kLastPlain);
        if (!Cells().At(from, kHeldWild)) continue;
        Cells().Remove(from, kHeldWild);
        ExSkeletonAnimation* wild = NewWild(kWildIdles);
        // The wild is filed under its new cell but starts at the old place. Its own kind keeps it
        // apart from a held wild that may still be in the target cell.
        Cells().Add(to, kJumpedWild, wild, kWildZ);
        wild->setPosition(PlaceOf(from));
        wild->runAction(EaseIn::create(MoveTo::create(0.3f, PlaceOf(to)), 2));
    }
}

void Tree_EffectMain::SetMulWildAni(int column, int multiple, bool wins) {
    const int top = column * Tree::kRows;
    // The single wilds of the reel go first, held ones and those standing in for symbols, or they
    // would show along with the big one.
    for (int cell = top; cell < top + Tree::kRows; ++cell) {
        Cells().Remove(cell, kHeldWild);
        if (Cells().SymbolAt(cell) == kWildSymbol) Cells().Remove(cell, CellEffects::kSymbol);
    }
    Cells().Remove(top, kReelWild);
    // A bare node carries both the skeleton and the number, so removing kReelWild takes them away
    // together.
    Node* wild = Node::create();
    Cells().Add(top, kReelWild, wild, -top);
    wild->setPositionY(15);

    const std::string color = Tree_GameLogic::CheckMulWild(multiple).name;
    // The colour is part of the clip's name: a multiple of 25 is green and plays "smart_green",
    // then "idle_green".
    AddSkeleton(wild, Tree::kMulWildSkeleton,
                wins ? Motion{"win_" + color} : Motion{"smart_" + color, "idle_" + color});
    // A win shows its number at once, without the sound or the call to the screen that go with the
    // first appearance.
    if (wins) return AddWildMultiple(wild, multiple, true);
    Slot_BaseSound::PlayEffectSound("moneytree_expand_wild");
    if (Screen()) Screen()->CallBackSetIconWild(column, multiple);
    RunLater(wild, 0.5f, [wild, multiple] { AddWildMultiple(wild, multiple, false); });
}

void Tree_EffectMain::AddWildMultiple(Node* wild, int multiple, bool wins) {
    const Motion motion = wins ? Motion{"num_loop"} : Motion{"num", "num_loop"};
    ExSkeletonAnimation* number = AddSkeleton(wild, Tree::kMulWildSkeleton, {}, {0, -88}, 1);
    // The win fills two slots, each with a label of its own, because a node can have just one
    // parent.
    if (wins) AttachToSlot(number, "num2", Tree::CreateMulLabel(multiple));
    AttachToSlot(number, "num", Tree::CreateMulLabel(multiple));
    PlayMotion(number, motion);
}

}  // namespace SLOTCOMMON_NS
