// What Storm shows and pays when a chain is over: the balls, a jackpot, the maximum win.
#include <algorithm>

#include "framework/FormatText.h"
#include "framework/RunLater.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/themes/storm/Storm_EffectMain.h"
#include "slots/themes/storm/Storm_FrameUILayer.h"
#include "slots/themes/storm/Storm_GameLogic.h"
#include "slots/themes/storm/Storm_Icon.h"
#include "slots/themes/storm/Storm_MainUILayer.h"
#include "slots/themes/storm/Storm_PopUps.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

static constexpr Vec2 kRowOnBoard{0, 280};
static constexpr float kValueFlight = 0.5f;

bool Storm_MainUILayer::ScattersLeadToFreeGames() {
    return Storm_GameLogic::m_gameInfo.iScatterWin > 0 && Storm_GameLogic::LoneScatterWin() == 0;
}

bool Storm_MainUILayer::PaysAtOnce() {
    return !InFreeGames() && !HasWonBonusGame() && !ScattersLeadToFreeGames();
}

int64_t Storm_MainUILayer::ChainWin() {
    if (Step().maxWin > 0) return Step().maxWin;
    return AddAmount(Slot_MultiplierMainUILayer::ChainWin(), Storm_GameLogic::LoneScatterWin());
}

void Storm_MainUILayer::PayChain(float beforeBigWin) {
    if (const int64_t scatterWin = Storm_GameLogic::LoneScatterWin()) CountPrize(scatterWin);
    EndChain(beforeBigWin);
}

// --- the balls

// A grid that reaches the maximum win ends the spin as it is.
void Storm_MainUILayer::BeforePaying() {
    const Storm_GameInfo& result = Storm_GameLogic::m_gameInfo;
    if (Step().win > 0 || result.iSpinTotalWin < 1 || result.iRoundMultiple <= 1) return PayChain(0);
    const bool addsToEarlier = IsFreeSpin() && m_iFreeMultiple > 0 && !BonusCells().empty();
    if (addsToEarlier) FlyFreeMultiple();
    CallBackBonusContinueFly(addsToEarlier);
}

void Storm_MainUILayer::FlyFreeMultiple() {
    Label* label = Storm_Icon::CreateValueLabel(m_iFreeMultiple);
    label->setPosition(Middle() + kMulBallPlace);
    addChild(label);
    const Vec2 target = Middle() + kRowOnBoard + Frame().GetMultiple(m_iFreeMultiple);
    const auto arrive = [this] { Frame().SetMultiple(m_iFreeMultiple, Slot_MultiplierFrame::kFirst); };
    label->runAction(Sequence::create(Spawn::create(EaseIn::create(MoveTo::create(kValueFlight, target), 2),
                                                    ScaleTo::create(kValueFlight, 0.64f)),
                                      CallFunc::create(arrive), RemoveSelf::create()));
}

void Storm_MainUILayer::CreateBonusFly(int cell, int value, Slot_MultiplierFrame::Turn turn) {
    IconOf(cell).RemoveValue();
    Effects().playItemShowBounsEffect(cell, value, Storm_GameLogic::m_gameInfo.iIconLevel[cell],
                                      kRowOnBoard + Frame().GetMultiple(value), kValueFlight);
    RunLater(this, 1, [=, this] { Frame().SetMultiple(value, turn); });
}

// The bar has the wins of the grids already.
void Storm_MainUILayer::CallBackBonusFlyEnd() {
    const int64_t counted = std::max<int64_t>(Storm_GameLogic::m_gameInfo.iSpinTotalWin, 0);
    AddToBar(Logic()->GetLastResult().win - counted, 0.7f);
    PayChain(Step().maxWin > 0 ? 0 : 1);
}

void Storm_MainUILayer::setFreeGameTotalNum(int multiple, bool isCollected) {
    const auto levelOf = [](int value) { return value >= 100 ? 3 : value >= 50 ? 2 : 1; };
    const int level = levelOf(multiple);
    if (level > levelOf(std::exchange(m_iFreeMultiple, multiple))) {
        Node* flash = AddSkeleton(m_pRollerNode.get(), "eff_spine_XK_slot_Riro_multipleball_eff", {"change"},
                                  kMulBallPlace);
        flash->setName("new level");
        RemoveAfter(flash, 0.97f);
    }
    m_pMulBall->setVisible(multiple > 0 || HasFreeGameLook());
    m_pMulNum->setVisible(multiple > 0);
    m_pMulLabel->setString(FormatText("%dX", multiple));
    PlayMotion(m_pMulBall.get(), {.loop = FormatText("level%d", level)});
    PlayMotion(m_pMulNum.get(), {isCollected ? "collect_num" : Clip(), FormatText("level%d_num", level)});
}

// --- a jackpot

bool Storm_MainUILayer::HasWonBonusGame() { return Storm_GameLogic::m_gameInfo.iJpWin >= 1; }

void Storm_MainUILayer::CountPrize(int64_t win) {
    m_pBottomUILayer->setSpinTips(Slot_BaseBottomUILayer::kNoTip, nullptr);
    AddToBar(win);
    if (win > 0) Frame().SetAddMoney(win, 0.3f);
}

void Storm_MainUILayer::doShowJpAni() {
    const Storm_GameInfo& result = Storm_GameLogic::m_gameInfo;
    Slot_BaseSound::PlayEffectSound("storm_jp_win");
    const std::vector<int> cells = CellsOf(Storm::kJackpotSymbol);
    for (const int cell : cells) Effects().ShowJpAni(cell);
    const int count = static_cast<int>(cells.size());
    if (count == Storm::kSymbolsOfMini + Storm::kGrand) Storm_GameLogic::EmptyGrandPool();
    CountPrize(result.iJpWin);

    const bool endsRound = !InFreeGames() && Base().iFreeLeft < 1;
    RunLater(this, 1, [this, count, jackpot = result.iJpWin, endsRound] {
        Close(m_pBonusWin);
        m_pBonusWin = make<Storm_EffectJpWin>(this, count, jackpot, 4);
        AddInMiddle(m_pBonusWin.get());
        if (endsRound) AddWin(AddAmount(jackpot, ChainWin()));
    });
}

void Storm_MainUILayer::CallBackGetBonusGameMoney() {
    Close(m_pBonusWin);
    CallBackUpdateFrame();
    Storm_GameLogic::EndJackpot();
    Step().maxWin > 0 ? doShowMaxWinEffect(0) : doCheckPopEffect(0);
}

// --- the maximum win

void Storm_MainUILayer::doShowMaxWinEffect(float) {
    m_pBottomUILayer->setWinNum(Step().maxWin, 0);
    Slot_MultiplierMainUILayer::doShowMaxWinEffect(0);
}

}  // namespace SLOTCOMMON_NS
