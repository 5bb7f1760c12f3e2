// How Thor's hammer strikes, and how its symbols win, go and fall.
#include <algorithm>

#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/thor/Thor_EffectMain.h"
#include "slots/themes/thor/Thor_FrameUILayer.h"
#include "slots/themes/thor/Thor_GameLogic.h"
#include "slots/themes/thor/Thor_MainUILayer.h"
#include "slots/themes/thor/Thor_Roller.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

static constexpr int kLeftmostTopCell = Thor::kRows;

CascadeStep Thor_MainUILayer::StepOfResult() const {
    return {Thor_GameLogic::m_gameInfo.iEliminateStep, Thor_GameLogic::m_gameInfo.llStepWin};
}

bool Thor_MainUILayer::IsKnownCode(int code) { return code == kEmptyCell || Logic()->CheckSymbolID(code); }

// --- the hammer

float Thor_MainUILayer::GetDaChuiEffectDelayTime() {
    const Thor_GameInfo& result = Thor_GameLogic::m_gameInfo;
    doRemoveItemEffect(0);
    if (const int struck = Thor::StruckColumn(result.iColLen, result.iResult)) {
        Effects().playDaChuiEffectHeng(struck);
        Effects().playDaChuiEffectShu(struck);
        Effects().playDaChuiEffectShu(struck + 1);
        return 2.6f;
    }
    if (const int resting = Thor::HammerColumn(result.iResult, Thor::kTopCells))
        Effects().playDaChuiEffectHengCx(resting);
    return 0;
}

void Thor_MainUILayer::CallBackRollerDaChui(int column, bool isLast) {
    Slot_BaseSound::PlayEffectSound("thor_hammer_knock");
    if (isLast) ReelAt(column + 1).ChangeAllIconToWild();
}

void Thor_MainUILayer::ShowResult() {
    RunStep(&Thor_MainUILayer::doShowAllLineEffect, GetDaChuiEffectDelayTime() + 0.2f);
}

// --- the win

// A hammer that has come to the left end goes with any win.
SlotCells Thor_MainUILayer::WinningCells() const {
    SlotCells cells = Slot_CascadeMainUILayer::WinningCells();
    if (Thor::HammerColumn(Thor_GameLogic::m_gameInfo.iResult, 1)) cells[kLeftmostTopCell] = 1;
    return cells;
}

float Thor_MainUILayer::ShowStepWin() {
    for (int reel = 0; reel < Thor::kReels; ++reel) ReelAt(reel).InitRectRoot(Thor_Roller::kWhileWinning);
    CountStepWin(Step());
    if (IsFreeSpin())
        Frame().SetScaleBet(Thor_GameLogic::m_gameInfo.iMultiple, true, Thor_FrameUILayer::kRaised);
    for (const int cell : Winners()) Effects().playMyItemShowEffect(cell, Rule().getItemId(cell));
    PlayWinSounds();
    return 1.5f;
}

void Thor_MainUILayer::PlayWinSounds() const {
    constexpr struct {
        int first, last;
        const char* sound;
    } kSounds[] = {{2, 2, "thor_symbol_thor"},
                   {3, 3, "thor_symbol_purple"},
                   {4, 4, "thor_symbol_blue"},
                   {5, Thor::kLastPaying, "thor_symbol_win"}};
    Slot_BaseSound::StopAllEffectSound();
    for (const auto& kind : kSounds) {
        const auto isMeant = [&](int cell) {
            return Rule().getItemId(cell) >= kind.first && Rule().getItemId(cell) <= kind.last;
        };
        if (std::ranges::any_of(Winners(), isMeant)) Slot_BaseSound::PlayEffectSound(kind.sound);
    }
}

// --- the fall

float Thor_MainUILayer::RemoveWinners() {
    Slot_BaseSound::PlayEffectSound("thor_symbol_clear");
    for (const int cell : m_last.Winners()) {
        const int column = cell / Thor::kRows, symbol = Thor::SymbolOf(m_last.codes[cell]);
        TakeOffReel(cell);
        Effects().playItemShowEliminateEffect(column, cell % Thor::kRows, symbol);
        if (cell == kLeftmostTopCell && symbol == Thor::kHammer)
            Effects().playItemShowEliminateEffect(column + 1, 0, symbol);
    }
    return 0.75f;
}

void Thor_MainUILayer::doDownEffect(float) {
    const auto hammerOf = [](const Thor_GameInfo& info) {
        return Thor::HammerColumn(info.iResult, Thor::kTopCells);
    };
    if (hammerOf(Thor_GameLogic::m_gameInfo) != hammerOf(Thor_GameLogic::m_LastGameInfo)) {
        Effects().RemoveChildDaChuiEffect();
        for (int place = 0; place < ReelAt(0).ResultCount(); ++place) {
            Slot_BaseIcon* icon = ReelAt(0).ResultIcon(place);
            if (icon->getIconId() == Thor::kHammer && icon->getEliminateFlag() == 0) icon->setVisible(true);
        }
    }
    IsFreeSpin() ? FlyMultiplierToBadge() : Slot_CascadeMainUILayer::doDownEffect(0);
}

// The symbols fall when it's there.
void Thor_MainUILayer::FlyMultiplierToBadge() {
    using Badge = Thor_FrameUILayer;
    constexpr float kStay = 1.5f, kFlight = 0.3f;
    const int multiple = Thor_GameLogic::m_gameInfo.iMultiple;
    Slot_BaseSound::PlayEffectSound("thor_free_multiple");
    Node* flight = Node::create();
    AddInMiddle(flight);
    Badge::AddMultiplierText(AddSkeleton(flight, Badge::kMultiplierSkeleton, {"cx_d"}), multiple);
    AddSkeleton(flight, Badge::kMultiplierSkeleton, {"cx_u"});
    const auto arrive = [this, multiple] {
        Frame().SetScaleBet(multiple, true, Badge::kFlownIn);
        Slot_CascadeMainUILayer::doDownEffect(0);
    };
    flight->runAction(Sequence::create(DelayTime::create(kStay),
                                       Spawn::create(MoveTo::create(kFlight, Middle() + Vec2(562, 35)),
                                                     ScaleTo::create(kFlight, Badge::kBadgeScale)),
                                       CallFunc::create(arrive), RemoveSelf::create()));
}

void Thor_MainUILayer::doDownEndAni(float) {
    OfferAutoStop();
    doShowActCoinEffect(0);
    RunStep(&Thor_MainUILayer::doShowAllLineEffect, GetDaChuiEffectDelayTime());
}

void Thor_MainUILayer::doCheckPopEffect(float) {
    if (doCheckBeginSpinElse(&Thor_MainUILayer::doCheckPopEffect)) return;
    Slot_BaseSound::StopAllEffectSound();
    Slot_CascadeMainUILayer::doCheckPopEffect(0);
}

}  // namespace SLOTCOMMON_NS
