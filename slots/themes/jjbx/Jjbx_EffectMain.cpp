#include "slots/themes/jjbx/Jjbx_EffectMain.h"

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/jjbx/Jjbx_Flights.h"
#include "slots/themes/jjbx/Jjbx_GameLogic.h"
#include "slots/themes/jjbx/Jjbx_Icon.h"
#include "slots/themes/jjbx/Jjbx_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr int kNumberOrder = 200;

// Edge-on, away for a moment, and back.
FiniteTimeAction* NumberFlip(float scale) {
    auto* away =
        Spawn::create(ScaleTo::create(0.2f, 0.01f * scale, 1.15f * scale), MoveBy::create(0.2f, Vec2(-7, 0)));
    auto* back = Spawn::create(ScaleTo::create(0.167f, scale), MoveBy::create(0.167f, Vec2(-7, 0)));
    return Sequence::create(EaseSineIn::create(away), Hide::create(), MoveBy::create(0.1f, Vec2(14, 0)),
                            DelayTime::create(0.3f), Show::create(), EaseSineOut::create(back));
}

}  // namespace

Jjbx_EffectMain::Jjbx_EffectMain(Slot_BaseMainUILayer* screen)
    : Slot_PotGameEffects(screen,
                          {.first = {-2 * Jjbx::kCellWidth, Jjbx::kCellHeight},
                           .step = {Jjbx::kCellWidth, -Jjbx::kCellHeight}},
                          {0.93f, 0.97f}, 1.11f) {
    m_pWildNode = NewCells(
        {.symbols = {{.symbol = kWildSymbol, .skeleton = Jjbx::kWildSkeleton, .land = {0}, .win = {1}}}});
    addChild(m_pWildNode);
    m_pItemSpeEffectNode->setLocalZOrder(1);
}

void Jjbx_EffectMain::onEnter() {
    Slot_PotGameEffects::onEnter();
    AddPlist("jjbx_free_iconbg_ui.plist");
}

Slot_BaseIcon* Jjbx_EffectMain::NewIcon() { return make<Jjbx_Icon>(nullptr); }

Jjbx_MainUILayer& Jjbx_EffectMain::Screen() const {
    return static_cast<Jjbx_MainUILayer&>(*m_pMainUILayer.get());
}

void Jjbx_EffectMain::removeItemEffect() {
    Slot_PotGameEffects::removeItemEffect();
    m_iItemEffectCount = 0;
}

// --- what stands on a cell

float Jjbx_EffectMain::PlayOnCell(int cell, int symbol, int animation) {
    ExSkeletonAnimation* skeleton = CreateSkeleton("eff_spine_jjbx_bbg_fu");
    if (!HasArt(skeleton)) {
        ShowStill(cell, symbol);
        return 0;
    }
    Cells().Remove(cell, CellEffects::kSymbol);
    Cells().Add(cell, CellEffects::kSymbol, skeleton, 1);
    return PlayMotion(skeleton, {animation});
}

void Jjbx_EffectMain::ShowStill(int cell, int symbol) {
    Slot_BaseIcon* icon = NewIcon();
    Cells().Remove(cell, CellEffects::kSymbol);
    Cells().Add(cell, CellEffects::kSymbol, icon, 1);
    icon->setIcon(symbol);
}

Label* Jjbx_EffectMain::ShowNumber(int cell, bool ofCollector) {
    Label* label = Jjbx_Icon::CreateNumber(StepBoard().Points()[cell], ofCollector);
    const Vec2 lift = label->getPosition();
    Cells().Remove(cell, kNumber);
    Cells().Add(cell, kNumber, label, kNumberOrder);
    label->setPosition(PlaceOf(cell) + lift);
    return label;
}

void Jjbx_EffectMain::Pulse(Node* node, float peak, float up, float down, float rest) {
    node->runAction(Sequence::create(EaseSineOut::create(ScaleTo::create(up, peak)),
                                     EaseSineIn::create(ScaleTo::create(down, rest))));
}

// --- wins

void Jjbx_EffectMain::playItemShowEffect(int column, int symbol) {
    constexpr int kCollectorWins = 2, kScatterWins = 3;
    for (const int cell : CellsWith(column, symbol)) {
        if (Cells().At(cell)) continue;
        const bool isCollector = symbol == Jjbx::kSmallCollector;
        if (!isCollector && symbol != Jjbx::kScatter) {
            (symbol == kWildSymbol ? *m_pWildNode : Cells())
                .ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
            continue;
        }
        if (Node* picture = ReelIcon(cell)) picture->setVisible(false);
        PlayOnCell(cell, symbol, isCollector ? kCollectorWins : kScatterWins);
        if (isCollector) ShowNumber(cell, true);
    }
}

float Jjbx_EffectMain::playGetFreeGameEffect() {
    constexpr int kCelebrates = 9;
    float seconds = 0;
    for (int cell = 0; cell < Jjbx::kCells; ++cell) {
        if (Rule().getItemId(cell) != Jjbx::kScatter) continue;
        seconds = PlayOnCell(cell, Jjbx::kScatter, kCelebrates);
        if (Node* number = Cells().At(cell, kNumber))
            number->runAction(Sequence::create(NumberFlip(number->getScaleX()), DelayTime::create(0.9f),
                                               NumberFlip(number->getScaleX())));
    }
    return seconds;
}

// --- landings

void Jjbx_EffectMain::playItemShowSpeEffect(int column, int symbol, int mode) {
    constexpr int kWithoutGround = 20, kVariants = 10, kUnderAll = -100;
    for (const int cell : CellsWith(column, symbol)) {
        if (cell >= Jjbx::kCells || Cells().At(cell) || m_pWildNode->At(cell)) continue;
        ++m_iItemEffectCount;
        if (symbol == kWildSymbol) {
            LandWild(cell);
            continue;
        }
        if (symbol > Jjbx::kSmallCollector) {
            Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
            continue;
        }
        if (Node* picture = ReelIcon(cell)) picture->setVisible(false);
        symbol == Jjbx::kScatter ? ShowScatter(cell, mode % kVariants)
                                 : ShowCollector(cell, symbol, mode % kVariants);
        if (mode >= kWithoutGround) continue;
        Sprite* ground = CreateSlotPicture(FormatText("jjbx_free_iconbg_%d.png", cell + 1));
        Cells().Add(cell, kGround, ground, kUnderAll);
        ground->setPosition(PlaceOf(cell) + Vec2(0, 1));
    }
}

void Jjbx_EffectMain::LandWild(int cell) {
    ExSkeletonAnimation* wild = m_pWildNode->ShowSymbol(cell, kWildSymbol, CellEffects::Pose::kLand);
    RunLater(wild, SecondsOf(wild, 0) + 0.05f, [this] { EndLanding(); });
    m_pItemSpeEffectNode->addChild(make<Jjbx_EffectWild>(PlaceOf(cell), kPotPlace, [this] { ReachPot(); }));
}

void Jjbx_EffectMain::ShowScatter(int cell, int variant) {
    constexpr int kLanding = 3, kTriggering = 8;
    Label* number = ShowNumber(cell, false);
    if (variant >= kStands) return ShowStill(cell, Jjbx::kScatter);
    const float seconds = PlayOnCell(cell, Jjbx::kScatter, variant == kLands ? kLanding : kTriggering);
    if (variant != kLands) return;
    Pulse(number, 1.2f, 0.21f, 0.345f);
    EndLandingIn(seconds + 0.05f, cell, Jjbx::kScatter);
}

void Jjbx_EffectMain::ShowCollector(int cell, int symbol, int variant) {
    const int landing = symbol == Jjbx::kGreatCollector ? 5 : 0;
    if (variant == kLands) {
        Pulse(ShowNumber(cell, true), 1.18f, 0.185f, 0.39f);
        return EndLandingIn(PlayOnCell(cell, symbol, landing) + 0.1f, cell, Jjbx::kSmallCollector);
    }
    if (variant == kTriggers)
        PlayOnCell(cell, symbol, landing);
    else
        ShowStill(cell, symbol);
    if (variant == kStands) ShowNumber(cell, true);
    if (Jjbx_GameLogic::m_gameInfo.iCellFlag[cell] != 1) return;
    Slot_BaseIcon* mark = NewIcon();
    if (!Cells().Add(cell, kAddSpinMark, mark, 1)) return;
    mark->setIcon(Jjbx_Icon::kAddSpin);
    if (variant == kTriggers) Pulse(mark, 1.18f, 0.185f, 0.38f);
}

void Jjbx_EffectMain::EndLandingIn(float seconds, int cell, int symbol) {
    RunLater(Cells().At(cell), seconds, [this, cell, symbol] {
        EndLanding();
        ShowStill(cell, symbol);
    });
}

// --- one more spin

int Jjbx_EffectMain::playAddSpinAni() {
    constexpr const char* kSkeleton = "eff_spine_jjbx_spin";
    constexpr Vec2 kSpinCounter{285, -324};
    int flights = 0;
    for (int cell = 0; cell < Jjbx::kCells; ++cell) {
        if (Jjbx_GameLogic::m_gameInfo.iCellFlag[cell] != 1) continue;
        ++flights;
        Cells().Remove(cell, kAddSpinMark);
        if (Rule().getItemId(cell) == Jjbx::kSmallCollector) {
            FlashSkeleton(&Cells(), kSkeleton, 1, PlaceOf(cell), kNumberOrder);
        } else {
            RunLater(this, FlashSkeleton(&Cells(), kSkeleton, 0, PlaceOf(cell)), [this, cell] {
                if (StepBoard().CodeOf(cell) != Jjbx::kSmallCollector) Screen().CallBackAddSpinAniEnd(cell);
            });
        }
        getParent()->addChild(
            make<Jjbx_EffectFlyFlag>(&Screen(), getPosition() + PlaceOf(cell), kSpinCounter));
    }
    if (flights > 0) Slot_BaseSound::PlayEffectSound("jjbx_free_fly");
    return flights;
}

}  // namespace SLOTCOMMON_NS
