/*
 * Draws the jackpot plates with their titles and values, and for the free games a row of balls
 * beside each title. Positions, scales and animation numbers come from kPlates by level. The
 * numbers of collected balls live in Fdll_GameLogic, where Fdll_EffectMain reads them too, and
 * ShowBalls is where this layer changes them and redraws a row. The values run through m_pValues,
 * which is given the pools and told which bet to show.
 */
#include "slots/themes/fdll/Fdll_FrameUILayer.h"

#include "framework/FormatText.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/themes/fdll/FdllArt.h"
#include "slots/themes/fdll/Fdll_GameLogic.h"
#include "slots/themes/fdll/Fdll_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace fdll;

namespace {

// Indexed by level, from mini at 0 to grand at 5. Here collects and fills are animations of mfjp,
// and grows is one of wfb. A grows of -1 stands where there is none.
struct PlateLook {
    const char* name;
    Vec2 plate, title;
    float valueY, valueScale;
    float titleShift, rowShift;  // in free games
    Vec2 firstBall;
    float ballStep;
    int collects, fills, grows;  // animations
};
constexpr PlateLook kPlates[kLevels] = {
    {"mini", {221, 17}, {220, 41}, 19, 0.47f, 7, 1, {14, 12}, 19, 9, 10, 7},
    {"minor", {-221, 17}, {-220, 41}, 19, 0.47f, 15, 8, {14, 12}, 19, 11, 12, 8},
    {"major", {142, 75}, {142, 102}, 76, 0.53f, 15, 8, {14, 12}, 19, 5, 6, 5},
    {"maxi", {-142, 75}, {-142, 102}, 76, 0.53f, 3, -3, {14, 12}, 19, 7, 8, 6},
    {"ultra", {0, 140}, {0, 170}, 142, 0.68f, 5, -3, {15, 13}, 21, 13, 14, -1},
    {"grand", {0, 217}, {0, 254}, 219, 0.9f, 6, -3, {16, 15}, 23, 0, 2, -1},
};
constexpr int kGrandHope = 1, kBallHope = 3, kBallBurst = 4;  // animations

std::string PictureOf(const char* pattern, int level) { return FormatText(pattern, kPlates[level].name); }

Vec2 PlaceOfPlateEffects(int level) {
    return {kPlates[level].plate.x, kPlates[level].valueY - (level == kGrand ? 1 : 0)};
}

// Levels from kPools on have no pool and count as 0.
int64_t PoolOf(int level) { return level < kPools ? Fdll_GameLogic::m_baseInfo.llPools[level] : 0; }

// A reference into the shared logic, so assigning to it changes the count for other readers as
// well.
int& Collected(int level) { return Fdll_GameLogic::shareGameLogic()->m_iJPAccumNum[level]; }

}  // namespace

// Fdll_EffectMain aims its flights at these places, which are in this layer's coordinates.
Vec2 Fdll_FrameUILayer::PlateOf(int level) { return kPlates[level].plate; }
Vec2 Fdll_FrameUILayer::TitleOf(int level) { return kPlates[level].title; }

// Without the plain grid of the base.
void Fdll_FrameUILayer::onEnter() {
    PZGameLayer::onEnter();
    for (const char* sheet : {"fdll_frame_ui.plist", "fdll_free_jp_ui.plist"}) AddPlist(sheet);
    // Grand goes in first, so the lower levels are drawn over it where plates overlap.
    for (int level = kGrand; level >= 0; --level) {
        Node* plate = CreateSlotHalves(PictureOf("fdll_main_%s_di.png", level), 0.5f);
        plate->setPosition(PlateOf(level));
        addChild(plate);
    }
    for (int level = 0; level < kLevels; ++level)
        m_plates[level].title = AddSlotPicture(this, PictureOf("fdll_main_%s.png", level));
    m_pValues = make<JackpotPlates>();
    addChild(m_pValues.get());
    for (int level = 0; level < kLevels; ++level) AddValue(level);
    for (int level = 0; level < kLevels; ++level) AddRow(level);
    m_pFrameAni = AddSkeleton(this, Skeleton("jpk"), {}, {0, -360}, 2);
    // Has to come last: it places the titles and rows, hides the balls and starts m_pFrameAni,
    // which must exist by then.
    ShowFreeGameJP(false);
}

void Fdll_FrameUILayer::AddValue(int level) {
    const PlateLook& look = kPlates[level];
    Label* value = Label::createWithBMFont("fdll_main_JP_num.fnt", "0");
    value->setPosition(look.plate.x, look.valueY);
    value->setScale(look.valueScale);
    addChild(value, 0, look.name);
    m_plates[level].value = value;
    // The base value is read when asked for, so a later change of m_baseInfo is picked up. 25
    // steps of 0.02 s make a run of half a second.
    m_pValues->AddLevel(
        {.label = value,
         .valueOf = [level](int bet) { return +Fdll_GameLogic::m_baseInfo.llJPBase[level][bet]; },
         .scale = look.valueScale,
         .steps = 25,
         .stepSeconds = 0.02f});
}

void Fdll_FrameUILayer::AddRow(int level) {
    const PlateLook& look = kPlates[level];
    Plate& plate = m_plates[level];
    plate.row = AddSlotPicture(this, PictureOf("fdll_free_%s_di.png", level));
    // One hidden ball for each that is needed. In the mini row the third stands at x = 14 + 2 * 19
    // = 52.
    for (int i = 0; i < Fdll_GameLogic::m_iJPAccumMaxNum[level]; ++i) {
        Sprite* ball = AddSlotPicture(plate.row.get(), PictureOf("fdll_free_%s_qiu.png", level),
                                      look.firstBall + Vec2(look.ballStep * i, 0));
        ball->setVisible(false);
        plate.balls.emplace_back(ball);
    }
}

// --- the values

int64_t Fdll_FrameUILayer::GetBonusValue(int betIndex, int number) const {
    // The number counts from 1, the levels from 0.
    return Fdll_GameLogic::JackpotValue(betIndex, number - 1);
}

void Fdll_FrameUILayer::setBonusValue(int betIndex) {
    for (int level = 0; level < kPools; ++level) m_pValues->SetPool(level, PoolOf(level));
    m_pValues->ShowBet(betIndex);
}

void Fdll_FrameUILayer::playCollectEffect(int betIndex, int level, int64_t add) {
    if (level < 0 || level >= kPools || !isRunning()) return;
    const PlateLook& look = kPlates[level];
    Plate& plate = m_plates[level];
    // Both scales are absolute, so pulses that overlap still end at the plate's own size.
    plate.value->runAction(
        Sequence::create(EaseSineOut::create(ScaleTo::create(0.15f, 1.1f * look.valueScale)),
                         EaseSineIn::create(ScaleTo::create(0.35f, look.valueScale))));
    FlashSkeleton(this, Skeleton("wfb"), look.grows, {look.plate.x, look.valueY + 7});
    // Without a gain the plate pulses but its number stays.
    if (add < 1) return;
    m_pValues->ShowBet(betIndex);
    // The pool already holds the gain, so the display first steps back by it. With 500 in the pool
    // and 20 added, it is set to 480 and runs up to 500.
    m_pValues->SetPool(level, AddAmount(PoolOf(level), -add));
    m_pValues->RunPool(level, PoolOf(level));
}

// --- the balls

void Fdll_FrameUILayer::ShowFreeGameJP(bool free) {
    for (int level = 0; level < kLevels; ++level) {
        const PlateLook& look = kPlates[level];
        Plate& plate = m_plates[level];
        // Title and row share the place of the title. A mini title 60 wide moves left by 30 - 7 =
        // 23, and a row 80 wide moves right by 40 + 1 = 41.
        const float left = free ? plate.title->getContentSize().width / 2 - look.titleShift : 0;
        plate.title->setPosition(look.title - Vec2(left, 0));
        plate.row->setPosition(look.title + Vec2(plate.row->getContentSize().width / 2 + look.rowShift, 0));
        plate.row->setVisible(free);
        // Leaving the free games sets the shared counts to 0 as well; entering keeps them.
        if (!free) ShowBalls(level, 0);
    }
    PlayMotion(m_pFrameAni.get(), {.loop = free ? "mfjm_s" : "zjm_s"});
}

void Fdll_FrameUILayer::ShowBalls(int level, int count) {
    Plate& plate = m_plates[level];
    const int needed = Fdll_GameLogic::m_iJPAccumMaxNum[level];
    // The clamped count is stored and shown alike, so neither can exceed the balls that exist.
    const int shown = Collected(level) = std::clamp(count, 0, needed);
    for (int i = 0; i < needed; ++i) plate.balls[i]->setVisible(i < shown);
    // The list is emptied as it is walked. Its entries are weak, so one whose node has gone is
    // skipped.
    for (const auto& hope : std::exchange(plate.hopes, {}))
        if (hope) hope->removeFromParent();
    // Hope is shown when exactly one ball is missing: with 3 needed and 2 shown, it lies on index
    // 2, the next empty place.
    if (shown + 1 != needed) return;
    plate.hopes.emplace_back(AddSkeleton(plate.row.get(), Skeleton("mfjp"), {.loop = kBallHope},
                                         plate.balls[shown]->getPosition()));
    if (level == kGrand)
        plate.hopes.emplace_back(
            AddSkeleton(this, Skeleton("mfjp"), {.loop = kGrandHope}, PlaceOfPlateEffects(level)));
}

void Fdll_FrameUILayer::AccumFreeGameJP(int level) {
    if (level < 0 || level >= kLevels) return;
    const Plate& plate = m_plates[level];
    // The old count is copied, because ShowBalls changes the shared one below.
    const int before = Collected(level), needed = Fdll_GameLogic::m_iJPAccumMaxNum[level];
    // In a full row there is no ball at this index to burst on.
    if (before < needed)
        FlashSkeleton(plate.row.get(), Skeleton("mfjp"), kBallBurst, plate.balls[before]->getPosition());
    ShowBalls(level, before + 1);
    // With 3 needed, the step from 2 to 3 plays fills; others play collects.
    FlashSkeleton(this, Skeleton("mfjp"),
                  before + 1 == needed ? kPlates[level].fills : kPlates[level].collects,
                  PlaceOfPlateEffects(level));
}

void Fdll_FrameUILayer::CallBackAniBaoGuangEnd(Node*, int level) const {
    if (level < 0 || level >= kLevels || !m_pMainUILayer) return;
    // Judges by the stored count alone, while Fdll_EffectMain also adds the icons in flight.
    const bool isComplete = Collected(level) == Fdll_GameLogic::m_iJPAccumMaxNum[level];
    static_cast<Fdll_MainUILayer&>(*m_pMainUILayer.get()).CallBackGetFreeGameJP(level, isComplete);
}

void Fdll_FrameUILayer::SetFreeGameJP(std::span<const int32_t, kLevels> counts) {
    for (int level = 0; level < kLevels; ++level) ShowBalls(level, counts[level]);
}

void Fdll_FrameUILayer::ResetFreeGameJP(int level) {
    // -1 stands for all levels: the balls are cleared and the values shown again for the current
    // bet, but no pool is emptied. For a single level its pool is emptied too.
    if (level == -1) {
        SetFreeGameJP(std::array<int32_t, kLevels>{});
        return setBonusValue(Local().m_iBetIndex);
    }
    if (level < 0 || level >= kLevels) return;
    ShowBalls(level, 0);
    Fdll_GameLogic::EmptyPool(level);
    m_pValues->SetPool(level, 0);
}

}  // namespace SLOTCOMMON_NS
