#include "slots/themes/bingo/Bingo_EffectMain.h"

#include <algorithm>

#include "framework/FormatText.h"
#include "slots/effects/NearWin.h"
#include "slots/effects/SoleSkeleton.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/bingo/BingoArt.h"
#include "slots/themes/bingo/Bingo_FrameUILayer.h"
#include "slots/themes/bingo/Bingo_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace Bingo;

namespace {

constexpr const char *kScatterSkeleton = "eff_spine_dezoverora_icon_scatter",
                     *kReelsLightName = "column_light";

struct SymbolMotion {
    const char* skeleton;
    int animation;
};
constexpr const char* kLetterSkeleton = "eff_spine_dezoverora_icon_l";

// Without a skeleton the symbol has no motion.
SymbolMotion MotionOfSymbol(int symbol, int wildAnimation) {
    const SymbolMotion pictures[kFirstLetter] = {{kScatterSkeleton, 1},
                                                 {"eff_spine_dezoverora_icon_wild", wildAnimation},
                                                 {},
                                                 {kHeroSkeleton, kHeroWins},
                                                 {"eff_spine_dezoverora_icon_h2", 0},
                                                 {"eff_spine_dezoverora_icon_h3", 0},
                                                 {"eff_spine_dezoverora_icon_m2", 0},
                                                 {"eff_spine_dezoverora_icon_m1", 0}};
    if (symbol < 0 || symbol > kDiamond) return {};
    if (symbol == kDiamond) return {kDiamondSkeleton, kOnReel};
    return symbol < kFirstLetter ? pictures[symbol] : SymbolMotion{kLetterSkeleton, 0};
}

Motion OnceOrLoop(int animation, bool loop) { return loop ? Motion{.loop = animation} : Motion{animation}; }

bool IsOnReel(int cell, int symbol) {
    return !ScreenState::Rule().judgeGridDisabled(cell) && ScreenState::Rule().getItemId(cell) == symbol;
}

}  // namespace

Bingo_EffectMain::Bingo_EffectMain(Slot_BaseMainUILayer* screen)
    : Slot_BaseEffectMain(screen, {.first = {-209, -186},
                                   .step = {106, -80},
                                   .winFrame = {.skeleton = kLightSkeleton, .win = {kWinLight}}}) {}

Vec2 Bingo_EffectMain::PlaceOnCard(int cell) {
    const int column = cell / kSide, row = cell % kSide;
    return {103.5f * column - 206, 224.0f - 79 * row};
}

// The card that appears then stays.
void Bingo_EffectMain::stopEnterEffect() {
    if (m_pMainUILayer) m_pMainUILayer->CallBackUserLoginOK();
}

void Bingo_EffectMain::Report(int code) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackBatEffectEnd(code);
}

void Bingo_EffectMain::Dim(float seconds) {
    if (m_pDimmer) m_pDimmer->removeFromParent();
    m_pDimmer =
        AddShade(m_pItemSpeEffectNode,
                 {.middle = {2.5f, -346}, .size = {529, 398}, .z = -1, .opacity = 180, .fadeIn = seconds});
}

void Bingo_EffectMain::Lighten() {
    if (!m_pDimmer) return;
    m_pDimmer->stopAllActions();
    m_pDimmer->runAction(Sequence::create(FadeTo::create(0.2f, 0), RemoveSelf::create()));
}

// --- the reels

// Null without art. Pictures and letters don't reach beyond their cell.
Node* Bingo_EffectMain::NewSymbol(int symbol, bool loop, int wildAnimation) {
    constexpr int kLetterShine = 1;
    const auto [skeleton, animation] = MotionOfSymbol(symbol, wildAnimation);
    if (!skeleton) return nullptr;
    const bool isClipped = symbol > kWheel && symbol < kDiamond,
               isLetter = isClipped && symbol >= kFirstLetter;
    Node* node = isClipped ? ClippingRectangleNode::create({-53, -39, 106, 78}) : Node::create();
    ExSkeletonAnimation* figure = AddSkeleton(node, skeleton, OnceOrLoop(animation, loop || isLetter));
    if (!HasArt(figure)) return nullptr;
    if (isLetter) {
        AttachToSlot(figure, "icon_L", CreateSlotPicture(FormatText(kSymbolPictures, symbol)));
        AddSkeleton(node, skeleton, OnceOrLoop(kLetterShine, loop));
    }
    return node;
}

// In place of the reel's picture.
void Bingo_EffectMain::ShowSymbol(int cell, Node* node) {
    Cells().Remove(cell, CellEffects::kSymbol);
    Cells().Add(cell, CellEffects::kSymbol, node);
    if (Slot_BaseIcon* picture = ReelIcon(cell)) picture->setVisible(false);
}

void Bingo_EffectMain::playItemShowEffect(int cell, int symbol, int value, bool loop, int wildAnimation) {
    Node* node = IsOnReel(cell, symbol) ? NewSymbol(symbol, loop, wildAnimation) : nullptr;
    if (!node) return;
    if (symbol == kDiamond) Bingo_FrameUILayer::AddBounsLable(node, value);
    ShowSymbol(cell, node);
}

void Bingo_EffectMain::playItemShowSpeEffect(int cell, int symbol, int) {
    if (symbol != kScatter || !IsOnReel(cell, symbol)) return;
    ExSkeletonAnimation* scatter = CreateSkeleton(kScatterSkeleton);
    if (!HasArt(scatter)) return;
    ShowSymbol(cell, scatter);
    PlayMotion(scatter, {.loop = 0});
}

void Bingo_EffectMain::playItemLightEffect(std::vector<std::vector<int>> lines) {
    constexpr const char* kName = "pLightEffectAni";
    constexpr float kSecondsEach = 1;
    Cells().removeChildByName(kName);
    if (lines.empty()) return;
    if (lines.size() > 1) lines.pop_back();
    auto lightNext = [this, lines = std::move(lines), index = size_t{0}]() mutable {
        Cells().RemoveKind(CellEffects::kWinFrame);
        const std::vector<int>& line = lines[index++ % lines.size()];
        for (int cell = 0; cell < std::ssize(line); ++cell)
            if (line[cell] > 0) Cells().ShowWinFrame(cell);
    };
    Node* timer = Node::create();
    Cells().addChild(timer, -1, kName);
    timer->runAction(RepeatForever::create(
        Sequence::create(CallFunc::create(lightNext), DelayTime::create(kSecondsEach))));
}

void Bingo_EffectMain::playColLightEffect(int column) {
    SoleSkeleton(m_pItemSpeEffectNode, kReelsLightName, kLightSkeleton, {.loop = kReelsLight}, 100)
        ->setPosition(GetPos(column, kSide / 2));
}

void Bingo_EffectMain::removeSprColLightEffect() { m_pItemSpeEffectNode->removeChildByName(kReelsLightName); }

// --- free games

void Bingo_EffectMain::playeFreeGamePuTongEffect(Phase phase) {
    using Screen = Bingo_MainUILayer;
    PlayTransition(kFreeTransition, 2.3f, phase == kEntering ? Screen::kFreeLook : Screen::kFreeLookEnds,
                   phase);
    Slot_BaseSound::PlayEffectSound("dezoverora_free_transfer");
}

void Bingo_EffectMain::playeFreeGameGaoJiEffect(Phase phase) {
    using Screen = Bingo_MainUILayer;
    PlayTransition(kBonusTransition, 2, phase == kEntering ? Screen::kBonusLook : Screen::kBonusLookEnds,
                   phase);
    Slot_BaseSound::PlayEffectSound("dezoverora_megafree_transfer");
}

void Bingo_EffectMain::PlayTransition(int animation, float switchSeconds, int switchCode, Phase phase) {
    const int endCode =
        phase == kEntering ? Bingo_MainUILayer::kFreeGamesBegin : Bingo_MainUILayer::kFreeGamesEnd;
    ExSkeletonAnimation* hero = AddSkeleton(m_pItemSpeEffectNode, kHeroSkeleton, {animation}, {}, 1);
    const float rest = std::max(SecondsOf(hero, animation) - switchSeconds, 0.0f);
    hero->runAction(Sequence::create(DelayTime::create(switchSeconds),
                                     CallFunc::create([this, switchCode] { Report(switchCode); }),
                                     DelayTime::create(rest), RemoveSelf::create(),
                                     CallFunc::create([this, endCode] { Report(endCode); })));
}

}  // namespace SLOTCOMMON_NS
