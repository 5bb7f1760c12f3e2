// How Tgrc shows the wins of a chain, lets the candies fall, and collects the bonus candies.
#include <algorithm>
#include <set>

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/reels/Slot_BaseRoller.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_SoundManage.h"
#include "slots/themes/tgrc/Tgrc_EffectMain.h"
#include "slots/themes/tgrc/Tgrc_GameLogic.h"
#include "slots/themes/tgrc/Tgrc_Icon.h"
#include "slots/themes/tgrc/Tgrc_MainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

static constexpr const char *kOneKindWins = "tgrc_symbol_shiver_1",
                            *kSeveralKindsWin = "tgrc_symbol_shiver_2";

CascadeStep Tgrc_MainUILayer::StepOfResult() const {
    return {Tgrc_GameLogic::m_gameInfo.iCascadeIndex, Tgrc_GameLogic::m_gameInfo.llStepWin};
}

std::span<const int32_t> Tgrc_MainUILayer::Values() const { return Tgrc_GameLogic::m_gameInfo.iBonusValue; }

int64_t Tgrc_MainUILayer::ChainWin() { return Tgrc_GameLogic::m_gameInfo.llTotalWin; }

// --- a grid wins

float Tgrc_MainUILayer::ShowStepWin() {
    CountWinOfGrid(0, 1);
    std::set<int> kinds;
    for (const int cell : Winners()) {
        const int symbol = Rule().getItemId(cell);
        if (!ShowsItsWin(symbol)) continue;
        Effects().ShowSymbolItemAni(symbol, cell);
        kinds.insert(symbol);
    }
    Slot_BaseSound::PlayEffectSound(kinds.size() == 1 ? kOneKindWins : kSeveralKindsWin);
    Effects().playDeFen(Step().win);
    return 1;
}

float Tgrc_MainUILayer::RemoveWinners() {
    constexpr int kLastSound = 5;
    for (const char* sound : {kOneKindWins, kSeveralKindsWin})
        Slot_SoundManage::getInstance()->StopSoundByName(sound);
    Slot_BaseSound::PlayEffectSound(
        FormatText("tgrc_symbol_remove_%d", std::min(m_last.step.index, kLastSound)));
    for (const int cell : m_last.Winners()) {
        if (Vanishes(cell)) TakeOffReel(cell);
        if (ShowsItsWin(m_last.codes[cell])) Effects().playItemShowEliminateEffect(cell);
    }
    return 1.1f;
}

void Tgrc_MainUILayer::doDownEffect(float) {
    doRemoveItemEffect(0);
    Slot_MultiplierMainUILayer::doDownEffect(0);
}

void Tgrc_MainUILayer::CallBackFallBound(int column, int place) {
    const int cell = Reel(column)->CellOf(place);
    if (IsRefill(cell)) ShowLanding(cell);
}

// --- the chain is over

void Tgrc_MainUILayer::BeforePaying() {
    const Tgrc_GameInfoNotice& result = Tgrc_GameLogic::m_gameInfo;
    if (IsFreeSpin() && result.llTotalWin >= 1 && result.iBonusMulti >= 1) {
        FrameAs().SetKuangVisiAble();
        return CallBackBonusContinueFly();
    }
    ShowExtraWin();
    EndChain();
}

void Tgrc_MainUILayer::ShowExtraWin() {
    const int64_t extra = Tgrc_GameLogic::m_gameInfo.llExtraWin;
    if (extra < 1) return;
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    CountStepWin({Step().index, extra});
    if (!IsFreeSpin()) FrameAs().SetAddMoney(extra);
}

void Tgrc_MainUILayer::CreateBonusFly(int cell, int value, Slot_MultiplierFrame::Turn turn) {
    IconOf(cell).RemoveValue();
    Effects().playItemShowBounsEffect(cell, value);
    RunLater(this, 0.5f, [=, this] { FlyValue(cell, value, turn); });
}

void Tgrc_MainUILayer::FlyValue(int cell, int value, Slot_MultiplierFrame::Turn turn) {
    constexpr float kSeconds = 0.5f;
    Label* label = Tgrc_Icon::CreateValueLabel(value, 1.3f);
    label->setPosition(Effects().getPosition() + Effects().PlaceOf(cell));
    addChild(label, 0, "flying multiple");
    Slot_BaseSound::PlayEffectSound("tgrc_multi_pay");
    const Vec2 target = Middle() + FrameAs().GetMultiple(value) + Vec2(0, 292);
    label->runAction(Sequence::create(
        Spawn::create(ScaleTo::create(kSeconds, 0.65f), EaseIn::create(MoveTo::create(kSeconds, target), 2)),
        CallFunc::create([=, this] { FrameAs().SetMultiple(value, turn); }), RemoveSelf::create()));
}

void Tgrc_MainUILayer::CallBackChangeIconBonusSp(int cell) {
    static_cast<Tgrc_Icon&>(IconOf(cell)).ChangeBonusSp();
}

// The bar has the wins of the grids already.
void Tgrc_MainUILayer::CallBackBonusFlyEnd() {
    const Tgrc_GameInfoNotice& result = Tgrc_GameLogic::m_gameInfo;
    const int64_t win = AddAmount(Logic()->GetLastResult().win, NewInBag());
    AddToBar(AddAmount(win, -std::max<int64_t>(result.llTotalWin, 0)));
    AddToBar(result.llExtraWin);
    if (result.llExtraWin >= 1) FrameAs().SetAddMoney(result.llExtraWin);
    EndChain(1);
}

}  // namespace SLOTCOMMON_NS
