#include "slots/themes/qilin/Qilin_EffectMain.h"

#include "framework/FormatText.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/themes/qilin/Qilin_GameLogic.h"
#include "slots/themes/qilin/Qilin_Icon.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char *kWildSkeleton = "eff_spine_QL_symnol_icon_ql", *kFrameSkeleton = "eff_spine_QL_kuang";
constexpr const char *kLandingSound = "Qilin_symbol_scatter", *kFlickerSound = "qilin_symbol_trans";
constexpr const char* kBoardShade = "dark board";
// From back to front.
enum Order {
    // The shade of a column covers the wilds but leaves the scatters bright. The shade of the
    // board covers both, and winners stay in front of it.
    kWildZ = 0,
    kColumnShadeZ = 100,
    kScatterZ = 200,
    kBoardShadeZ = 300,
    kWinZ = 400,
    kRemovalZ = 500,
    kLightZ = 600
};
constexpr int kWinNode = CellEffects::kFirstOwnKind;

constexpr float kBoardBottom = -217, kBoardHeight = Qilin::kRows * Qilin::kCellHeight;
constexpr Size kGridPanel{624, 516}, kWideScatterPanel{648, 546}, kWideWildPanel{648, 586};
constexpr uint8_t kShadeOpacity = 160;
constexpr float kShadeSeconds = 0.3f;

float ColumnX(int column) { return Qilin::kCellWidth * column - 260; }

// ColumnX gives the middle of a column, so half a cell is taken off to reach the left edge.
Rect AreaOf(int first, int columns) {
    return {ColumnX(first) - Qilin::kCellWidth / 2, kBoardBottom, Qilin::kCellWidth * columns, kBoardHeight};
}

std::string ColumnShade(int column) { return FormatText("dark column %d", column); }
std::string AwaitedName(int column) { return FormatText("awaited %d", column); }

// Compares with the clip as this skeleton resolves it, and is false when nothing is playing.
bool IsPlaying(const SkeletonAnimation* skeleton, const Clip& clip) {
    const TrackEntry* playing = skeleton->getCurrent();
    return playing && playing->animation == clip.In(skeleton);
}

}  // namespace

Qilin_EffectMain::Qilin_EffectMain(Slot_BaseMainUILayer* screen)
    : Slot_TallEffectMain(screen),
      m_scatterPanel{kGridPanel, kScatterZ},
      m_wildPanel{kWideWildPanel, kWildZ} {}

// Rows count from the top, but a symbol's foot counts from the bottom. A symbol with foot 2 and
// height 3 has its middle 3.5 cells above the bottom, whichever of its rows is asked for. Without
// a symbol the middle of the cell itself is used, so row 0 lies half a cell below the top.
Vec2 Qilin_EffectMain::GetPos(int column, int row) {
    const TallSymbol* symbol = SymbolOn(column * Qilin::kRows + row);
    const float rows = symbol ? symbol->foot + symbol->height / 2.0f : Qilin::kRows - row - 0.5f;
    return {ColumnX(column), kBoardBottom + Qilin::kCellHeight * rows};
}

// --- the panels

// It goes with the effects in it, and comes back with the next one.
Node* Qilin_EffectMain::NodeOf(Panel& panel) {
    constexpr float kMiddleY = 40;
    if (!panel.node || !panel.node->getParent()) {
        panel.node = ClippingRectangleNode::create();
        Cells().addChild(panel.node.get(), panel.z);
    }
    const auto [width, height] = panel.size;
    // Set on each call, so a new size also reaches a panel that exists already. The grid panel,
    // 516 high around 40, reaches from -218 to 298.
    panel.node->setClippingRegion({-width / 2, kMiddleY - height / 2, width, height});
    return panel.node.get();
}

void Qilin_EffectMain::SizePanels(const Size& ofScatters, const Size& ofWilds) {
    m_scatterPanel.size = ofScatters;
    m_wildPanel.size = ofWilds;
    for (Panel* panel : {&m_scatterPanel, &m_wildPanel}) NodeOf(*panel);
}

void Qilin_EffectMain::MoveInto(Panel& panel, Node* skeleton) {
    Node* parent = NodeOf(panel);
    if (skeleton->getParent() == parent) return;
    // Removal drops the parent's reference, so this one keeps the skeleton alive until it is added
    // again. Without cleanup its actions also go on through the move.
    const RefPtr<Node> held = skeleton;
    skeleton->removeFromParentAndCleanup(false);
    parent->addChild(skeleton, skeleton->getLocalZOrder());
}

// --- scatters and wilds

void Qilin_EffectMain::playItemShowSpeEffect(int cell, ScatterKind kind, int value) {
    struct Look {
        const char *once, *loop;
        bool loopGoesOn, sounds, showsValue;
    };
    // Indexed by ScatterKind, so the rows must keep the order of that enum. For example kPays, the
    // fifth, plays "pay" once, then loops "pay_loop" and shows the value.
    constexpr Look kLooks[] = {{"cx", "idle", true, true, false},       {"cx", "qidai1", true, true, false},
                               {"qidai2", "idle", false, false, false}, {"", "idle", false, false, false},
                               {"pay", "pay_loop", false, false, true}, {"", "qidai1", true, false, false},
                               {"cx2", "2_idle", false, false, true}};
    constexpr const char* kSkins[] = {"jia1", "jia2", "jia3", "x1"};
    const Look& look = kLooks[kind];
    ExSkeletonAnimation* scatter =
        Cells().StandIn(cell, Qilin::kScatter, "eff_spine_QL_symnol_icon8_yx", kScatterZ);
    MoveInto(m_scatterPanel, scatter);
    // A repeated call must not restart the motion or its sound. Where loopGoesOn is set, a scatter
    // already in the loop is left alone too, so kLands does nothing to one that is idling.
    if (IsPlaying(scatter, look.once) || (look.loopGoesOn && IsPlaying(scatter, look.loop))) return;
    // Values 1 to 4 choose a skin, so 4 gives "x1"; with others the skin stays as it is.
    if (look.showsValue && value >= 1 && value <= std::ssize(kSkins)) scatter->setSkin(kSkins[value - 1]);
    PlayMotion(scatter, {look.once, look.loop});
    if (look.sounds) Slot_BaseSound::PlayEffectSound(kLandingSound);
}

void Qilin_EffectMain::playItemShowWildEffect(int cell) {
    if (!SymbolOn(cell)) return;
    // This has to be asked before ShowWild puts a wild there, or the sound would never play. A
    // cell that already shows one stays silent.
    if (Cells().SymbolAt(cell) != kWildSymbol) Slot_BaseSound::PlayEffectSound(kLandingSound);
    ShowWild(cell, {"cx1", "idle1"});
}

void Qilin_EffectMain::ShowWild(int cell, const Motion& motion) {
    PlayStandIn(cell, kWildSymbol, kWildSkeleton, kWildZ, motion, 1);
    MoveInto(m_wildPanel, Cells().At(cell));
}

void Qilin_EffectMain::ChangeScatterTag(int cell) {
    if (auto* scatter = Cells().At<SkeletonAnimation>(cell)) PlayMotion(scatter, {"shou"});
}

// --- winners

Node* Qilin_EffectMain::AddWinNode(int cell) {
    // The earlier node of this kind goes first, so a cell has one at most, whether it wins or
    // flickers.
    Node* node = Node::create();
    Cells().Remove(cell, kWinNode);
    Cells().Add(cell, kWinNode, node, kWinZ);
    return node;
}

void Qilin_EffectMain::ShowSymbolItemAni(int cell) {
    const TallSymbol* symbol = SymbolOn(cell);
    const int id = symbol ? TallCode::SymbolOf(symbol->code) : kEmptyCell;
    if (id < 0 || id > Qilin::kLastSymbol) return;
    Node* node = AddWinNode(cell);
    // The order of adding is the order of drawing: symbol, silver frame, then the winning frame.
    // Scatters get no symbol art here, and wilds no winning frame.
    if (id != Qilin::kScatter) AddWinningSymbol(node, id, symbol->height);
    if (TallCode::FrameOf(symbol->code) == TallCode::kSilver)
        AddSlotPicture(node, Qilin_Icon::FrameName(TallCode::kSilver, symbol->height));
    if (id != kWildSymbol)
        AddSkeleton(node, kFrameSkeleton, OfHeight({"kuang_1x%d_pay", "kuang_1x%d_idle"}, symbol->height));
}

// Letters, and symbols without their art, show their picture.
void Qilin_EffectMain::AddWinningSymbol(Node* node, int symbol, int height) {
    constexpr const char* kSkeletons[] = {kWildSkeleton,
                                          "eff_spine_QL_symnol_icon7_jc",
                                          "eff_spine_QL_symnol_icon6_jc",
                                          "eff_spine_QL_symnol_icon5_jbp",
                                          "eff_spine_QL_symnol_icon3_yry",
                                          "eff_spine_QL_symnol_icon4_qd",
                                          "eff_spine_QL_symnol_icon2_tq"};
    constexpr int kWildWins = 4;
    // The table is read at symbol - 1 and has seven entries, so symbols from 8 up count as letters
    // and share one skeleton.
    const bool isWild = symbol == kWildSymbol, isLetter = symbol > std::ssize(kSkeletons);
    if (!isWild) AddSlotPicture(node, Qilin_Icon::BackgroundName(symbol, height));
    ExSkeletonAnimation* skeleton = isLetter
                                        ? AddSkeleton(node, "eff_spine_QL_symnol_iconlow", {"pay"})
                                        : AddSkeleton(node, kSkeletons[symbol - 1], {isWild ? kWildWins : 0});
    if (isLetter || !HasArt(skeleton))
        AttachToSlot(skeleton, "low", CreateSlotPicture(Qilin_Icon::PictureName(symbol)));
}

void Qilin_EffectMain::SetXiaoChuBlackColor() {
    // The shade covers just the area of the board, so the scatter panel shrinks to the grid while
    // the shade lies on it.
    SizePanels(kGridPanel, kWideWildPanel);
    Darken(kBoardShade, AreaOf(0, Qilin::kColumns), kBoardShadeZ, kShadeOpacity, kShadeSeconds);
}

void Qilin_EffectMain::RemoveXiaoChuBlackColor() {
    SizePanels(kWideScatterPanel, kWideWildPanel);
    Lighten(kBoardShade, kShadeSeconds);
}

// --- silver frames flicker

bool Qilin_EffectMain::StartUpDate(const std::vector<int>& winners) {
    bool flickers = false;
    for (const int cell : winners) {
        const TallSymbol* symbol = SymbolOn(cell);
        if (!symbol || TallCode::FrameOf(symbol->code) != TallCode::kSilver) continue;
        Flicker(cell, *symbol);
        flickers = true;
    }
    // The loop node also marks that the sound is running. Further silver frames still flicker, but
    // don't start a second loop.
    if (!flickers || m_pMusicLoopNode) return flickers;
    Slot_SoundManage::getInstance()->StopSoundByName(kFlickerSound);
    m_pMusicLoopNode = Node::create();
    addChild(m_pMusicLoopNode.get(), 0, "pMusicLoopNode");
    m_pMusicLoopNode->runAction(RepeatForever::create(Sequence::create(
        CallFunc::create([] { Slot_BaseSound::PlayEffectSound(kFlickerSound); }), DelayTime::create(2.95f))));
    return true;
}

void Qilin_EffectMain::Flicker(int cell, const TallSymbol& symbol) {
    // The picture changes every 0.05 seconds, twenty times a second. It is added between the two
    // frame skeletons, so one lies behind it and one in front. The wild is left out, as the range
    // starts one above it.
    constexpr float kThreeFrames = 3 / 60.0f;
    Node* node = AddWinNode(cell);
    AddSkeleton(node, kFrameSkeleton,
                OfHeight({"kuang_1x%d_ybj_cx_d", "kuang_1x%d_ybj_loop"}, symbol.height));
    Sprite* picture = AddSlotPicture(node, Qilin_Icon::PictureName(TallCode::SymbolOf(symbol.code)));
    picture->setName("pIcon");
    AddSkeleton(node, kFrameSkeleton, OfHeight({"kuang_1x%d_ybj_cx_u"}, symbol.height));
    const auto change = [picture] {
        ChangeSlotPicture(picture,
                          Qilin_Icon::PictureName(Random::between(kWildSymbol + 1, Qilin::kLastSymbol)));
    };
    picture->runAction(
        RepeatForever::create(Sequence::create(DelayTime::create(kThreeFrames), CallFunc::create(change))));
}

// Does nothing unless the flicker sound loops. Stopping all effects has to come before the closing
// sound, or that would be cut as well. The flickering nodes stay until their cells are cleared or
// get a new win node.
void Qilin_EffectMain::StopUpDate() {
    if (!m_pMusicLoopNode) return;
    std::exchange(m_pMusicLoopNode, nullptr)->removeFromParent();
    Slot_BaseSound::StopAllEffectSound();
    Slot_BaseSound::PlayEffectSound("qilin_symbol_transover");
}

// --- the removal

void Qilin_EffectMain::playItemShowEliminateEffect(int cell, int successor) {
    constexpr float kChanging = 0.43f;
    Cells().Remove(cell, kWinNode);
    if (Node* standIn = Cells().Release(cell)) standIn->removeFromParent();
    const TallSymbol* symbol = SymbolOn(cell);
    if (!symbol) return;
    const Vec2 place = PlaceOf(cell);
    switch (TallCode::FrameOf(symbol->code)) {
        case TallCode::kNoFrame: return PlayFrame(place, "kuang_1x%d_xc", symbol->height);
        case TallCode::kSilver: {
            // The successor's picture is added between the lower and the upper frame animation at
            // the same depth, and all three go after 0.43 seconds.
            PlayFrame(place, "kuang_1x%d_ybj_xs_d", symbol->height, kChanging);
            Node* picture = CreateSlotPicture(Qilin_Icon::PictureName(successor));
            picture->setPosition(place);
            Cells().addChild(picture, kRemovalZ);
            RemoveAfter(picture, kChanging);
            return PlayFrame(place, "kuang_1x%d_ybj_xs_u", symbol->height, kChanging);
        }
        case TallCode::kGold:
            SplitIntoWilds(cell, symbol->height);
            return PlayFrame(place, "wild_cx_1x%d", symbol->height);
    }
}

// It goes after so many seconds, or at its end.
void Qilin_EffectMain::PlayFrame(const Vec2& place, const char* animation, int height,
                                 std::optional<float> seconds) {
    ExSkeletonAnimation* frame = AddSkeleton(&Cells(), kFrameSkeleton, {}, place, kRemovalZ);
    frame->setSkin(ScreenState::Base().iGameType == 1 ? "free" : "base");
    // The argument of value_or is evaluated in any case, so the motion plays even when seconds are
    // given. Its own length counts only when they are not.
    RemoveAfter(frame, seconds.value_or(PlayMotion(frame, OfHeight({animation}, height))));
}

void Qilin_EffectMain::SplitIntoWilds(int cell, int height) {
    for (int row = 0; row < height; ++row) {
        // PlaceOf gives the middle of the symbol, so the rows spread evenly around it: for height
        // 3 by -1, 0 and 1 cells, for height 2 by -0.5 and 0.5.
        const Vec2 place = PlaceOf(cell) + Vec2(0, Qilin::kCellHeight * (row - (height - 1) / 2.0f));
        m_vcSplitWild.push_back(
            {AddSkeleton(NodeOf(m_wildPanel), kWildSkeleton, {"fenlie_cx_x", "idle1"}, place), cell, row});
    }
}

void Qilin_EffectMain::HandOverWilds(std::span<const int> landings) {
    // The list is emptied before the loop, so each split wild is handed over once. Those whose
    // node is already gone are skipped.
    for (const auto& [node, from, row] : std::exchange(m_vcSplitWild, {})) {
        if (!node) continue;
        // The landing is that of the lowest wild, and cells count downwards, so a higher row is
        // subtracted: landing 10 and row 2 give cell 8. The subtraction can run into the column
        // before, hence the comparison of columns below.
        const int cell = from < std::ssize(landings) ? landings[from] - row : -1;
        const TallSymbol* symbol = ColumnOf(cell) == ColumnOf(from) ? SymbolOn(cell) : nullptr;
        if (symbol && TallCode::SymbolOf(symbol->code) == kWildSymbol) {
            ShowWild(cell, {.loop = "idle1"});
            Cells().At(cell)->setPosition(node->getPosition());
        }
        node->removeFromParent();
    }
}

// --- near wins

void Qilin_EffectMain::SetNearWinBlackColor(int count) {
    // Here it is the wild panel that shrinks to the grid, as the column shades lie over the wilds
    // and behind the scatters. Columns already dark are left alone, so going from two to three
    // darkens only the third.
    SizePanels(kWideScatterPanel, kGridPanel);
    for (int column = 0; column < count; ++column)
        if (!Cells().getChildByName(ColumnShade(column)))
            Darken(ColumnShade(column), AreaOf(column, 1), kColumnShadeZ, kShadeOpacity, kShadeSeconds);
}

void Qilin_EffectMain::RemoveNearWinBlackColor() {
    SizePanels(kWideScatterPanel, kWideWildPanel);
    for (int column = 0; column < Qilin::kColumns; ++column) Lighten(ColumnShade(column), kShadeSeconds);
    if (m_pColLight) std::exchange(m_pColLight, nullptr)->removeFromParent();
}

// The last column has an animation of its own.
void Qilin_EffectMain::playColLightEffect(int column) {
    // One light serves all columns: it is moved while it is still on the cells, and made anew once
    // it is gone.
    if (!m_pColLight || !m_pColLight->getParent())
        m_pColLight = AddSkeleton(&Cells(), "eff_spine_QL_nearwin", {}, {}, kLightZ);
    m_pColLight->setName("nearwin");
    m_pColLight->setPosition(ColumnX(column), kBoardBottom + kBoardHeight / 2);
    PlayMotion(m_pColLight.get(), {.loop = column == Qilin::kColumns - 1 ? 1 : 0});
}

void Qilin_EffectMain::SetNearWinAni(int column) {
    // Removing first keeps one per column, since RemoveNearWinAni finds it by name and takes away
    // a single node.
    RemoveNearWinAni(column);
    AddSkeleton(&Cells(), "eff_spine_QL_nearwin_ts", {.loop = "nearwin_ts"}, {ColumnX(column), 0}, kWildZ - 1)
        ->setName(AwaitedName(column));
}

void Qilin_EffectMain::RemoveNearWinAni(int column) {
    if (Node* awaited = Cells().getChildByName(AwaitedName(column))) awaited->removeFromParent();
}

}  // namespace SLOTCOMMON_NS
