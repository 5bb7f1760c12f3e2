// How Bandito shows the wins of a chain, multiplies them, and lets the symbols fall.
#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/effects/TrailFlight.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/bandito/Bandito_EffectMain.h"
#include "slots/themes/bandito/Bandito_FrameUILayer.h"
#include "slots/themes/bandito/Bandito_GameLogic.h"
#include "slots/themes/bandito/Bandito_MainUILayer.h"

namespace SLOTCOMMON_NS {

static constexpr const char* kFeedback = "slot_feedback_Eff_xm";
static constexpr Vec2 kScoreOnBar{0, -322};  // from the middle

CascadeStep Bandito_MainUILayer::StepOfResult() const {
    const BanditoGameInfoNotice& result = Bandito_GameLogic::m_gameInfo;
    return {result.stepIndex, result.stepWin, result.maxWin, Bandito_GameLogic::m_baseInfo.maxWinMultiple};
}

void Bandito_MainUILayer::ResumeChain() {
    Wheel().playMultipleEff(Bandito_FrameUILayer::kSetTo, Bandito_GameLogic::m_baseInfo.lastMultiple);
}

// --- the win

float Bandito_MainUILayer::ShowStepWin() {
    PlayMotion(m_pReelFrameAni.get(), {"frame_win"});
    Effects().setSymbolBlackState(true);
    Slot_BaseSound::StopAllEffectSound();
    Slot_BaseSound::PlayEffectSound("Viruzo_symbol_win");
    m_llStepBaseWin = Bandito_GameLogic::shareGameLogic()->stepBaseWin();
    m_pScore->setScale(1);
    m_pScore->setPosition(Middle());
    m_pScore->setVisible(true);
    ShowScore(m_llStepBaseWin);
    if (m_iEliminateCount == 1) playPeopleEffect(kSmallWin);
    for (const int cell : Winners()) {
        const int column = cell / Bandito::kRows, code = Bandito_GameLogic::m_gameInfo.grid[cell];
        RunLater(this, 0.1f * column, [this, cell, column, code] {
            Effects().playItemShowEliminateEffect(column, cell % Bandito::kRows, code,
                                                  Bandito_EffectMain::kWinning);
        });
    }
    return 0.5f;
}

void Bandito_MainUILayer::ShowScore(int64_t amount) {
    PlayMotion(m_pScore.get(), {"score_appear_num", "score_idle_num"});
    m_pScoreLabel->setString(BaseGlobal::GetMonyString(amount, kGrouped));
}

// --- the score goes to the bar

bool Bandito_MainUILayer::CanRemoveWinners() {
    return m_llStepBaseWin > 0 && Slot_CascadeMainUILayer::CanRemoveWinners();
}

// The room has counted the step all the same.
void Bandito_MainUILayer::SkipRemoval() {
    m_pScore->setVisible(false);
    AddToBar(m_last.step.win);
    Wheel().playMultipleEff(Bandito_FrameUILayer::kOneStep);
    Slot_CascadeMainUILayer::SkipRemoval();
}

void Bandito_MainUILayer::doShowEliminateEffect(float) {
    constexpr float kDrop = 0.2f;
    const int64_t amount = SlotProduct<int64_t>(m_llStepBaseWin, Wheel().curMultiple);
    const bool multiplies = Wheel().curMultiple >= 2;
    if (multiplies) FlyMultiple(amount);
    m_pScore->runAction(Sequence::create(
        DelayTime::create(multiplies ? 1.8f : 0.2f),
        Spawn::create(MoveTo::create(kDrop, Middle() + kScoreOnBar), ScaleTo::create(kDrop, 0.5f)),
        CallFunc::create([this, amount] { LandScore(amount); })));
}

// It swells on the wheel before it sets off.
void Bandito_MainUILayer::FlyMultiple(int64_t product) {
    constexpr float kWait = 0.2f, kSwell = 0.3f;
    Label* multiple = Label::createWithBMFont("slot_xm_game_num.fnt", FormatText("x%d", Wheel().curMultiple));
    multiple->setName("flying multiple");
    multiple->setScale(0.6f);
    multiple->runAction(Sequence::create(DelayTime::create(kWait), ScaleTo::create(kSwell, 0.75f)));
    Slot_BaseSound::PlayEffectSound("Viruzo_symbol_multiplie");
    const auto multiply = [this, product] {
        ShowScore(product);
        FlashSkeleton(this, kFeedback, "score_appear_eff", m_pScore->getPosition());
    };
    FlyWithTrail(
        this,
        {.from = Middle() + Vec2(498, 15),
         .to = Middle(),
         .delay = kWait + kSwell,
         .seconds = 0.2f,
         .ease = TrailFlight::kSineInOut,
         .cargo = multiple,
         .z = 2,
         .endScale = 1,
         .trail = {.picture = "slot_twpic_Eff_xm.png", .fade = 0.35f},
         .sparks = {.files = {"slot_twlizi_Eff_xm.plist"}, .place = {45, 45}, .showAfter = kWait + kSwell},
         .onArrival = multiply});
}

void Bandito_MainUILayer::LandScore(int64_t amount) {
    FlashSkeleton(this, kFeedback, "all_eff", Middle() + kScoreOnBar);
    Slot_CascadeMainUILayer::doShowEliminateEffect(0);
    m_pScore->setVisible(false);
    AddToBar(amount);
    playPeopleEffect(MultipleOf(amount) < Bandito_GameLogic::m_baseInfo.roleWinRatio ? kSmallWin : kGreatWin);
}

void Bandito_MainUILayer::AddToBar(int64_t amount) {
    const int64_t highest = Step().maxWin;
    const int64_t more = highest > 0 ? highest - ShownTotalWin() : amount;
    if (more > 0) m_pBottomUILayer->setTotalWin(more, 1);
}

// --- the fall

float Bandito_MainUILayer::RemoveWinners() {
    for (const int cell : m_last.Winners()) {
        TakeOffReel(cell);
        Effects().playItemShowEliminateEffect(cell / Bandito::kRows, cell % Bandito::kRows,
                                              m_last.codes[cell], Bandito_EffectMain::kRemoved);
    }
    Slot_BaseSound::PlayEffectSound(KeepsAWinner() ? "Viruzo_symbol_cleared" : "Viruzo_wild_hit");
    Effects().setSymbolBlackState(false);
    return 0.5f;
}

void Bandito_MainUILayer::doDownEffect(float) {
    Wheel().playMultipleEff(Bandito_FrameUILayer::kOneStep);
    Slot_CascadeMainUILayer::doDownEffect(0);
}

void Bandito_MainUILayer::CallBackFallBound(int column, int place) {
    const int cell = Bandito::kRows * (column + 1) - 1 - place;
    Effects().playItemShowEffect(cell, CellCode::SymbolOf(Bandito_GameLogic::m_gameInfo.grid[cell]),
                                 Bandito_EffectMain::kAppear);
}

}  // namespace SLOTCOMMON_NS
