#include "slots/themes/cfzy/Cfzy_EffectMain.h"

#include "common/hooks/ItemHooks.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/SlotPictures.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/cfzy/Cfzy_RollerLayer.h"

namespace SLOTCOMMON_NS {

using namespace Cfzy;

namespace {

constexpr const char *kFrames = "eff_spine_cfzy_hrk", *kBonusLights = "eff_spine_cfzy_Bhrk";
enum FrameAnimation { kWinFrameAni, kColumnLightAni, kBigBonusFrameAni, kBonusFrameAni };
enum LightAnimation { kLastCellAni, kGrandFrameAni, kSpeedLineAni };
constexpr int kScatterZ = 10, kLightZ = 100, kCoinZ = 200, kBigWinZ = 250;

std::string SkeletonOf(int symbol) { return FormatText("eff_spine_cfzy_icon_%d", symbol); }
std::string AnimationOf(int number) { return FormatText("animation%d", number); }

}  // namespace

Cfzy_EffectMain::Cfzy_EffectMain(Slot_BaseMainUILayer* screen, Cfzy_RollerLayer* rollers)
    : Slot_BaseEffectMain(screen, {.first = {-388.7f, 147.5f}, .step = {kColumnWidth, -kCellHeight}}),
      m_pRollers(rollers),
      m_pUpper(NewCells({.winFrame = {.skeleton = kFrames, .win = {.loop = kWinFrameAni}}})) {
    m_pItemSpeEffectNode->addChild(m_pUpper.get());
}

Slot_BaseIcon* Cfzy_EffectMain::NewIcon() { return make<Cfzy_Icon>(nullptr); }

Slot_BaseIcon* Cfzy_EffectMain::ReelIcon(int cell) { return m_pRollers ? m_pRollers->IconAt(cell) : nullptr; }

bool Cfzy_EffectMain::IsBig(int cell) const { return m_pRollers && m_pRollers->IsBig(cell); }

void Cfzy_EffectMain::Remove(WeakRef<Node>& effect) {
    if (effect) std::exchange(effect, nullptr)->removeFromParent();
}

// --- wins

void Cfzy_EffectMain::ShowWinningCell(int cell, int symbol) {
    const Slot_BaseGameRule& rule = ScreenState::Rule();
    if (rule.judgeGridDisabled(cell) || rule.getItemId(cell) != symbol) return;
    const bool isBig = IsBig(cell);
    if (symbol != kScatter || isBig) playItemShowEffect(cell, symbol, isBig);
    m_pUpper->ShowWinFrame(cell);
    Node* frame = m_pUpper->At(cell, CellEffects::kWinFrame);
    frame->setScale(ScaleOf(isBig));
    frame->setPosition(PlaceOf(cell) - Vec2(0, 0.7f));
}

// The letters have no skeleton, and blink.
void Cfzy_EffectMain::playItemShowEffect(int cell, int symbol, bool isBig) {
    constexpr int kLastPictureSymbol = 6, kBigScatterWins = 6;
    if (symbol == kScatter) {
        PlayMotion(m_pUpper->StandIn(cell, symbol, SkeletonOf(symbol), kScatterZ),
                   {AnimationOf(kBigScatterWins)});
    } else if (symbol == kWildSymbol) {
        PlayMotion(Cells().StandIn(cell, symbol, SkeletonOf(symbol), 0), {isBig ? 0 : 1});
    } else if (symbol >= kFirstPlainSymbol && symbol <= kLastPictureSymbol) {
        ExSkeletonAnimation* skeleton = Cells().StandIn(cell, symbol, SkeletonOf(symbol), 0);
        skeleton->setScale(ScaleOf(isBig));
        PlayMotion(skeleton, {AnimationOf(1)});
    } else {
        Cells().ShowSymbol(cell, symbol, CellEffects::Pose::kWin);
        if (auto* picture = Cells().At<Cfzy_Icon>(cell); picture && isBig) picture->setBigIcon(symbol, 0);
    }
}

void Cfzy_EffectMain::playBigWinEffect(float seconds) {
    RemoveBigWin();
    m_pBigWin = AddSkeleton(m_pUpper.get(), "eff_spine_slot_vozo_bdj", {.loop = 0}, {}, kBigWinZ);
    RemoveAfter(m_pBigWin.get(), seconds);
}

// --- scatters

void Cfzy_EffectMain::ShowScatter(int cell, ScatterMotion motion) {
    constexpr int kBigScatter = 5;
    ExSkeletonAnimation* scatter = m_pUpper->StandIn(cell, kScatter, SkeletonOf(kScatter), kScatterZ);
    const bool onlyLoops = IsBig(cell) || motion == kScatterRests;
    PlayMotion(scatter, {onlyLoops ? Clip() : AnimationOf(motion),
                         AnimationOf(IsBig(cell) ? kBigScatter : kScatterRests)});
}

void Cfzy_EffectMain::ShowLandedWild(int cell) {
    constexpr int kWildZ = 5;
    PlayMotion(m_pUpper->StandIn(cell, kWildSymbol, SkeletonOf(kWildSymbol), kWildZ), {IsBig(cell) ? 0 : 1});
}

void Cfzy_EffectMain::playColLightEffect(int column) {
    if (!m_pColumnLight)
        m_pColumnLight = AddSkeleton(&Cells(), kFrames, {.loop = kColumnLightAni}, {}, kLightZ);
    m_pColumnLight->setPosition(GetPos(column, 0).x, 25);
}

// --- bonus symbols

// One animation carries the value, and another shines in front of it.
void Cfzy_EffectMain::playItemBonusEffect(int cell, int value, BonusStage stage) {
    static constexpr struct {
        int carrier, shine;
    } kAnimations[] = {{2, 1}, {4, 3}, {5, 0}};
    const bool isBig = IsBig(cell);
    const auto play = [&](ExSkeletonAnimation* skeleton, int animation) {
        skeleton->setScale(ScaleOf(isBig));
        if (isBig) skeleton->setPosition(-1, -3.5f);
        PlayMotion(skeleton, {AnimationOf(animation)});
    };

    Cells().Remove(cell);
    ExSkeletonAnimation* carrier = Cells().StandIn(cell, kBonus, SkeletonOf(kBonus), 0);
    if (Node* word = CreateValue(value, isBig)) AttachToSlot(carrier, "zi1", word);
    play(carrier, kAnimations[stage].carrier);
    if (stage == kBonusIsCollected) return;
    ExSkeletonAnimation* shine = CreateSkeleton(SkeletonOf(kBonus));
    Cells().Add(cell, kBonusShine, shine);
    play(shine, kAnimations[stage].shine);
}

void Cfzy_EffectMain::playItemBonusFrameLightEffect(int cell) {
    m_pUpper->Remove(cell, kBonusFrame);
    RemoveColLightBonusEffect();
    ExSkeletonAnimation* frame = CreateSkeleton(kFrames);
    m_pUpper->Add(cell, kBonusFrame, frame, IsBig(cell) ? 85 : 70);
    if (IsBig(cell)) frame->setPosition(0, -2);
    PlayMotion(frame, {.loop = IsBig(cell) ? kBigBonusFrameAni : kBonusFrameAni});
}

void Cfzy_EffectMain::ShowActivityCoin(int cell) {
    Sprite* coin = CreateSlotPicture(VK_LogicLayer::GetActIconSprName(kActivityCoinInGame));
    if (m_pUpper->Add(cell, kActivityCoin, coin, kCoinZ)) coin->setPosition(PlaceOf(cell) + Vec2(60, -50));
}

// --- the bonus game

void Cfzy_EffectMain::playColLightBonusEffect(int cell) {
    if (!m_pUpper->At(cell, kLastCellLight)) FadeInOnCell(cell, kLastCellLight, kLastCellAni);
}

void Cfzy_EffectMain::playSpeedLineEffect(int cell) { FadeInOnCell(cell, kSpeedLine, kSpeedLineAni); }

void Cfzy_EffectMain::FadeInOnCell(int cell, Kind kind, int animation) {
    m_pUpper->RemoveKind(kind);
    ExSkeletonAnimation* light = CreateSkeleton(kBonusLights);
    m_pUpper->Add(cell, kind, light, kLightZ);
    PlayMotion(light, {.loop = animation});
    light->setOpacity(0);
    light->runAction(EaseSineOut::create(FadeIn::create(0.1f)));
}

void Cfzy_EffectMain::ShowChangeTips() {
    RunLater(this, 0.1f, [this] { CreateChangeTips(); });
}

void Cfzy_EffectMain::CreateChangeTips() {
    Remove(m_pChangeTips);
    m_pChangeTips = AddSkeleton(&Cells(), "eff_spine_cfzy_csbh", {0}, {-107, 244});
}

void Cfzy_EffectMain::playBeforeGrandEffect() {
    for (const int cell : m_pRollers->ShownCells())
        playItemBonusEffect(cell, CfzyLogic().GetBonusMoneyBet(cell), kBonusWins);
    scheduleOnce(&Cfzy_EffectMain::playBeforeGrandLightningEffect, 0.3f);
}

void Cfzy_EffectMain::playBeforeGrandLightningEffect(float) {
    Slot_BaseSound::PlayEffectSound("EOF_15Bonus");
    if (!m_pGrandFrame)
        m_pGrandFrame = AddSkeleton(&Cells(), kBonusLights, {kGrandFrameAni}, {0, 30}, kLightZ);
}

// --- the jackpots

void Cfzy_EffectMain::SetJPFrameEffect() { schedule(&Cfzy_EffectMain::ScheduleSetJPFrameEffect, 3.6f); }

void Cfzy_EffectMain::ScheduleSetJPFrameEffect(float) {
    Remove(m_pJackpotShine);
    m_pJackpotShine =
        AddSkeleton(m_pItemSpeEffectNode.get(), "eff_spine_cfzy_jackpot", {"animation5"}, {0, 31});
}

}  // namespace SLOTCOMMON_NS
