/*
 * Plays the effects of single cells and the flights that start or end outside them.
 * playRuleItemShowEffect sorts an item into bag, jackpot icon, mystery or plain symbol. A bag or
 * jackpot icon first appears; the callback at the end of that stage sends it off, and the main
 * screen hears of its arrival. The jackpot path also reads the counts shared through
 * Fdll_GameLogic and keeps its own count of icons in flight, because the screen may go on before
 * an icon lands.
 */
#include "slots/themes/fdll/Fdll_EffectMain.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/fdll/FdllArt.h"
#include "slots/themes/fdll/Fdll_FrameUILayer.h"
#include "slots/themes/fdll/Fdll_GameLogic.h"
#include "slots/themes/fdll/Fdll_Icon.h"
#include "slots/themes/fdll/Fdll_MainUILayer.h"
#include "slots/themes/fdll/Fdll_PosConf.h"

namespace SLOTCOMMON_NS {

using namespace fdll;
using namespace ScreenState;

namespace {

CellEffectsStyle FdllCells() {
    constexpr int kLastMovingSymbol = 6;
    CellEffectsStyle style{
        .first = {-268, 126}, .step = {134, -126}, .winFrame = {Skeleton("lxk"), {.loop = 0}}};
    // Symbols 1 to 6 get a skeleton, icon_1 to icon_6. For a cell that holds a picture,
    // ShowSymbolWin adds the blinking.
    for (int symbol = 1; symbol <= kLastMovingSymbol; ++symbol)
        style.symbols.push_back(
            {.symbol = symbol, .skeleton = Skeleton(FormatText("icon_%d", symbol)), .win = {0}});
    return style;
}

// As the effects see them.
Vec2 AtGods(const Vec2& place) { return Fdll_PosConf::g_ptFLSLayerPos - Fdll_PosConf::g_ptEffectPos + place; }
Vec2 AtJackpots(const Vec2& place) {
    return Fdll_PosConf::g_ptFrameJPPos - Fdll_PosConf::g_ptEffectPos + place;
}

// The node goes when it has arrived.
void Fly(Node* node, ActionInterval* way, std::function<void()> arrive) {
    // The arrival is reported before RemoveSelf, so the node still exists while the callback runs.
    node->runAction(
        Sequence::create(EaseSineIn::create(way), CallFunc::create(std::move(arrive)), RemoveSelf::create()));
}

}  // namespace

Fdll_EffectMain::Fdll_EffectMain(Slot_BaseMainUILayer* screen) : Slot_BaseEffectMain(screen, FdllCells()) {}

Slot_BaseIcon* Fdll_EffectMain::NewIcon() { return make<Fdll_Icon>(nullptr); }

Fdll_MainUILayer& Fdll_EffectMain::Screen() const {
    // The cast is unchecked, so this layer must be made with a Fdll_MainUILayer as its screen.
    return static_cast<Fdll_MainUILayer&>(*m_pMainUILayer.get());
}

void Fdll_EffectMain::playRuleItemShowEffect(int column, int row, int item) {
    const int cell = Rule().getPos(column, row);
    const Vec2 place = GetPos(column, row);
    // The screen waits for what flies, whatever the rules say of its cell.
    if (IsBagItem(item)) return ShowBag(place, item);
    if (IsJackpotItem(item)) return ShowJackpotIcon(place, item - kFirstJackpotItem);
    if (Rule().judgeGridDisabled(cell)) return;
    if (item != kMystery) return ShowSymbolWin(cell, item);
    FlashSkeleton(m_pItemSpeEffectNode, Skeleton("icon_0"), 0, place);
}

// --- wins

// Pictures blink twice, and no more.
void Fdll_EffectMain::ShowSymbolWin(int cell, int symbol) {
    Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
    Node* picture = Cells().At<Slot_BaseIcon>(cell);
    if (!picture) return;
    // An earlier blink is dropped first, or two would hide and show the picture out of step. One
    // blink takes 0.6 s, so both take 1.2 s, and the sequence ends on Show to leave the picture
    // visible.
    picture->stopAllActions();
    picture->runAction(Repeat::create(
        Sequence::create(DelayTime::create(0.3f), Hide::create(), DelayTime::create(0.3f), Show::create()),
        2));
}

void Fdll_EffectMain::playRuleItemLightEffect(int column, int row, int symbol) {
    const int cell = Rule().getPos(column, row);
    if (!Rule().judgeGridDisabled(cell) && Rule().getItemId(cell) == symbol) Cells().ShowWinFrame(cell);
}

void Fdll_EffectMain::ShowWin(const SlotCells& cells) {
    for (int cell = 0; cell < kCells; ++cell) {
        // An entry below 1 means that the cell has no part in the win.
        if (cells[cell] < 1 || Rule().judgeGridDisabled(cell)) continue;
        ShowSymbolWin(cell, Rule().getItemId(cell));
        Cells().ShowWinFrame(cell);
    }
}

void Fdll_EffectMain::play5OfAKindEffect(float& seconds) {
    const Size window = Director::getInstance()->getWinSize();
    FlashOverShade(m_pMainUILayer.get(), "eff_spine_slot_5OFAKIND_shu", seconds,
                   {window.width / 2, window.height / 2});
}

// --- bags

void Fdll_EffectMain::ShowBag(const Vec2& place, int item) {
    ExSkeletonAnimation* bag = AddSkeleton(m_pItemSpeEffectNode, Skeleton("icon_bonus"), {}, place);
    bag->setSkin(FormatText("icon_%d", item));
    RunStages(bag, {"cx"}, {}, [this, bag, item] { CallBackIconBonusCXEnd(bag, item); });
}

void Fdll_EffectMain::CallBackIconBonusCXEnd(SkeletonAnimation* bag, int item) {
    // In the gods' layer, by bag: the first flies to the right, the second to the left and the
    // third to the middle, as the gods stand in the line-up of Fdll_FLSLayer.
    constexpr Vec2 kChests[kBags] = {{210, 210}, {-210, 210}, {0, 210}};
    const float seconds = PlayMotion(bag, {"fx"});
    Fly(bag, MoveTo::create(seconds, AtGods(kChests[item - kFirstBagItem])),
        [this, item] { Screen().CallBackBonusFlyAniIndex(item); });
}

void Fdll_EffectMain::playCollectJPEffect(int pool, int64_t value) {
    const Vec2 start = AtGods({0, 240}), end = AtJackpots(Fdll_FrameUILayer::TitleOf(pool)),
               way = end - start;
    Node* orb = AddSkeleton(this, Skeleton("bonustx"), {.loop = 7}, start);
    // The control points scale with the way. For a way of (100, 200) they lie at start + (10, 180)
    // and end + (-20, 40), so the orb climbs steeply and swings in from beyond the title.
    const BezierConfig curve{start + Vec2(0.1f * way.x, 0.9f * way.y),
                             end + Vec2(-0.2f * way.x, 0.2f * way.y), end};
    Fly(orb, BezierTo::create(0.6f, curve),
        [this, pool, value] { Screen().CallBackShowJPAccumValue(pool, value); });
}

// --- jackpot icons. Their skeleton has six animations of appearing and six of flying, GRAND's first.

void Fdll_EffectMain::ShowJackpotIcon(const Vec2& place, int level) {
    ExSkeletonAnimation* icon = AddSkeleton(m_pItemSpeEffectNode, Skeleton("icon_201"), {}, place);
    Slot_BaseSound::PlayEffectSound("fdll_jp_show");
    // The numbers run against the levels: GRAND, level 5, appears with animation 0 and flies with
    // 6, while level 0 uses 5 and 11.
    RunStages(icon, {kGrand - level}, {}, [this, icon, level] { CallBackIconJPCXEnd(icon, level); });
}

// The next icon doesn't wait for this one to arrive, so those in flight count too.
void Fdll_EffectMain::CallBackIconJPCXEnd(SkeletonAnimation* icon, int level) {
    icon->setLocalZOrder(3);
    const float seconds = PlayMotion(icon, {kLevels + kGrand - level}) + 0.1f;
    const Vec2 start = icon->getPosition(), end = AtJackpots(Fdll_FrameUILayer::PlateOf(level)),
               way = end - start;
    const BezierConfig curve{start + Vec2(0.3f * way.x, 0), end - Vec2(0, 0.5f * way.y), end};
    Fly(icon, BezierTo::create(seconds, curve), [this, level] {
        // Taken off before the screen hears of the arrival, so that an icon isn't counted both as
        // in flight and as collected.
        --m_iconsInFlight[level];
        Screen().CallBackBonusFlyAniIndex(kFirstJackpotItem + level);
    });

    const int needed = Fdll_GameLogic::m_iJPAccumMaxNum[level];
    const int collected = Fdll_GameLogic::shareGameLogic()->m_iJPAccumNum[level];
    log("Fdll_GameLogic::shareGameLogic()->m_iJPAccumMaxNum[%d] = [%d], "
        "Fdll_GameLogic::shareGameLogic()->m_iJPAccumNum[%d] = [%d]",
        level, needed, level, collected);
    // This icon is added to those in flight before comparing. With 3 needed, 1 collected and 1
    // already flying, 1 + 2 makes this the one that completes the row. The answer is fixed here,
    // as the counts may have changed when the delayed call runs.
    const bool completes = collected + ++m_iconsInFlight[level] == needed;
    // A completing icon holds the screen until 1.5 s after its landing; another lets it go on
    // after 0.15 s.
    RunLater(this, completes ? seconds + 1.5f : 0.15f,
             [this, level, completes] { Screen().CallBackGetFreeGameJP(level, completes); });
    Slot_BaseSound::PlayEffectSound("fdll_collect_jackpot");
}

}  // namespace SLOTCOMMON_NS
