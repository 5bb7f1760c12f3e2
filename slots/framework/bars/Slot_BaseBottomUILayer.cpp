#include "slots/framework/bars/Slot_BaseBottomUILayer.h"

#include <algorithm>

#include "app/BaseGlobal.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "framework/FormatText.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"
#include "slots/framework/shared/ButtonSound.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr float kLongPress = 0.5f;  // seconds
constexpr int kLineWinText = 55;

void PlayIfAny(const std::string& sound) {
    if (!sound.empty()) Slot_BaseSound::PlayEffectSound(sound);
}

}  // namespace

Slot_BaseBottomUILayer::Slot_BaseBottomUILayer(Slot_BaseMainUILayer* screen, const BarHabits& habits)
    : m_pMainUILayer(screen), m_habits(habits) {}

// --- the buttons

void Slot_BaseBottomUILayer::OnClickBtn(Ref* sender) {
    setClickTime();
    m_pAutoPanel->setVisible(false);
    if (!sender) return;
    if (sender == m_pSpinBtn.get()) return Spin();
    if (sender == m_pStopBtn.get()) return Stop();

    // The question whether to buy free spins is about the present bet.
    if (m_pMainUILayer && m_pMainUILayer->IsBuyFreeSpinTcShow()) return;
    for (size_t i = 0; i < m_pAutoBtn.size(); ++i)
        if (sender == m_pAutoBtn[i].get()) return StartAutoSpins(Local().m_baseInfo.autoSpinSetting[i]);
    if (sender == m_pMinusBtn.get()) return StepBet(false);
    if (sender == m_pPlusBtn.get()) return StepBet(true);
    if (sender == m_pMaxBetBtn.get()) return ChooseBet(HighestBet(), "game_maxbet");
    if (sender != m_pRuleBtn.get()) return StartAutoSpins(Local().m_iAutoSpinNum);
    PlayButtonSound();
    if (m_pMainUILayer) m_pMainUILayer->CallBackOpenRule();
}

void Slot_BaseBottomUILayer::setClickTime() {
    if (m_pMainUILayer && !m_pMainUILayer->IsBuyFreeSpinTcShow())
        m_pMainUILayer->m_iLastClickTime = VK_LogicLayer::GetServerTime();
}

void Slot_BaseBottomUILayer::Spin() {
    ShowNewSpin();
    SetActNodeVisiable(false);
    if (Local().m_iAutoSpinNum == 0) CallBackSetDianJiTx(m_iSkinType);
    const BaseInfoBase& base = Local().m_baseInfo;
    const int bet = std::clamp(Local().m_iBetIndex, 0, kSlotBetNum - 1);
    if (m_pMainUILayer) m_pMainUILayer->doStartGame(base.iUnitBets[bet], base.iBetNums[bet]);
    PlayIfAny(m_habits.spinSound);
}

void Slot_BaseBottomUILayer::ShowNewSpin() {
    ShowWin(KeepsWin());
    setSpinTips(kLuckTip, nullptr);
}

void Slot_BaseBottomUILayer::Stop() {
    if (!m_pStopBtn->isVisible() || !m_pStopBtn->isEnabled()) return;
    const bool isQuick = m_habits.endsQuickSpins && m_pMainUILayer && m_pMainUILayer->GetFastAutoTips() == 1;
    if (m_habits.stopSilences && !isQuick) Slot_BaseSound::StopAllEffectSound();
    if (m_pMainUILayer && !isQuick) m_pMainUILayer->doFastStop();
    if (isQuick || !IsFreeSpin()) {
        Local().EndAutoSpins("stop was tapped");
        ShowAutoSpinsLeft(0);
    }
    PlayIfAny(m_habits.stopSound);
}

bool Slot_BaseBottomUILayer::KeepsWin() const { return Local().m_baseInfo.iFreeLeft > 0; }

bool Slot_BaseBottomUILayer::IsFreeSpin() const { return Local().m_baseInfo.iGameType != 0; }

int Slot_BaseBottomUILayer::AutoSpinsToShow() const { return Local().m_iAutoSpinNum; }

void Slot_BaseBottomUILayer::StartAutoSpins(int count) {
    if (count != 0 && !judgeGameLevel()) count = 0;
    Local().m_iAutoSpinNum = count > 0 ? count - 1 : count;  // without the one that begins now
    if (count == 0) return;
    VK_LogicLayer::shareLogicLayer()->SetPipFlagToJava(VK_LogicLayer::kPipWhilePlayingAlone);
    startAutoSpin();
}

void Slot_BaseBottomUILayer::setSpinStopStatus(int status) {
    m_iBtnStatus = status;
    if (status < kCanStop || status > kLocked) return;
    const bool idle = status == kCanSpin;
    if (!idle) {
        m_pAutoPanel->setVisible(false);
        m_bLongPress = false;
    }
    for (const auto& button : {m_pRuleBtn, m_pMaxBetBtn, m_pMinusBtn, m_pPlusBtn}) {
        if (button) button->setEnabled(idle);
    }
    m_pSpinBtn->setVisible(idle);
    m_pSpinBtn->setEnabled(idle);
    m_pStopBtn->setVisible(!idle);
    m_pStopBtn->setEnabled(status == kCanStop);
    ShowAutoSpinsLeft(status == kCanStop ? AutoSpinsToShow() : 0);
    ShowSkinStatus();
}

void Slot_BaseBottomUILayer::setAutoSpin(const int32_t* counts) {
    const BarLook& look = LookOf(false);
    for (size_t i = 0; i < m_pAutoBtn.size(); ++i) {
        ui::Button* button = m_pAutoBtn[i].get();
        if (!button) continue;
        Node* count = counts[i] == Slot_BaseLocalInfo::kEndless
                          ? static_cast<Node*>(CreateFrame(look.endlessChoice))
                          : CreateDigits(look.choiceFont, std::to_string(counts[i]));
        button->removeChildByName("count");
        PutAt(button, count, MiddleOf(*button), 0, "count");
    }
}

void Slot_BaseBottomUILayer::setFreeSpinNum(int left, int total, bool show) {
    if (show) m_pFreeSpinLabel->setString(FormatText("%d/%d", left, total));
    m_pFreeSpinBg->setVisible(show);
    m_pMaxBetBtn->setVisible(!show);
}

void Slot_BaseBottomUILayer::SetActNodeVisiable(bool visible) {
    if (m_pMainUILayer) m_pMainUILayer->CallBackSetActBottomVisiable(visible);
}

// --- a tap on the spin button, or a long press for automatic spins

bool Slot_BaseBottomUILayer::IsOnSpinButton(const Touch& touch) const {
    return m_pSpinBtn->isVisible() && m_pSpinBtn->isEnabled() &&
           m_pSpinBtn->getBoundingBox().containsPoint(
               m_pSpinBtn->getParent()->convertToNodeSpace(touch.getLocation()));
}

void Slot_BaseBottomUILayer::WaitForLongPress(bool wait) {
    m_bTouchInSpin = wait;
    m_pSpinBtn->setHighlighted(wait);
    unschedule(&Slot_BaseBottomUILayer::showAutoSpin);
    // Timers run as fast as the game; a finger doesn't.
    const float seconds = kLongPress * Game_BaseAddSpeedLayer::m_fSlotsTimeScale;
    if (wait) scheduleOnce(&Slot_BaseBottomUILayer::showAutoSpin, seconds);
}

void Slot_BaseBottomUILayer::onTouchesBegan(const std::vector<Touch*>& touches, Event*) {
    m_pAutoPanel->setVisible(false);
    m_bLongPress = !touches.empty() && IsOnSpinButton(*touches[0]);
    if (m_bLongPress) WaitForLongPress(true);
}

void Slot_BaseBottomUILayer::onTouchesMoved(const std::vector<Touch*>& touches, Event*) {
    if (!m_bLongPress || touches.empty()) return;
    const bool inside = IsOnSpinButton(*touches[0]);
    if (inside != m_bTouchInSpin) WaitForLongPress(inside);
}

void Slot_BaseBottomUILayer::onTouchesEnded(const std::vector<Touch*>& touches, Event*) {
    const bool isTap = m_bLongPress && !touches.empty() && IsOnSpinButton(*touches[0]);
    onTouchesCancelled(touches, nullptr);
    if (isTap && judgeGameLevel()) OnClickBtn(m_pSpinBtn.get());
}

void Slot_BaseBottomUILayer::onTouchesCancelled(const std::vector<Touch*>&, Event*) {
    m_bLongPress = false;
    WaitForLongPress(false);
}

void Slot_BaseBottomUILayer::showAutoSpin(float) {
    if (!m_bLongPress) return;
    m_bLongPress = false;
    m_pSpinBtn->setHighlighted(false);
    if (Node* countdown = GetTimeTipsNode()) countdown->setVisible(false);
    m_pAutoPanel->setVisible(true);
    Slot_BaseSound::PlayEffectSound("slot_spin_lanterns47");
}

// --- the win

void Slot_BaseBottomUILayer::setWinNum(int64_t win, float seconds) {
    m_lShowMoney = m_lTargetMoney = 0;
    CountWin(win, seconds);
}

void Slot_BaseBottomUILayer::setTotalWin(int64_t add, float seconds) {
    const bool isResult =
        m_pMainUILayer && m_pMainUILayer->GetMainUiType() > Slot_BaseMainUILayer::kSpinAsked;
    if (add == 0 && isResult && IsFreeSpin()) return;
    if (add == 0) {
        m_lTargetMoney = 0;
        ShowAmount(0);
    }
    CountWin(add, seconds);
}

void Slot_BaseBottomUILayer::CountWin(int64_t add, float seconds) {
    m_lBaseMoney = m_lShowMoney;
    m_fCountTime = 0;
    m_fCountDuration = seconds;
    const int64_t room = std::max<int64_t>(MaxWin() - m_lTargetMoney, 0);
    m_lTargetMoney += std::clamp<int64_t>(add, 0, room);
    if (m_lTargetMoney <= m_lShowMoney) return unscheduleUpdate();
    ShowWin(true);
    scheduleUpdate();
}

void Slot_BaseBottomUILayer::update(float seconds) {
    m_fCountTime += seconds;
    const bool isOver = m_fCountTime >= m_fCountDuration;
    const double part = isOver ? 1 : m_fCountTime / m_fCountDuration;
    const int64_t rise = m_lTargetMoney - m_lBaseMoney;
    ShowAmount(isOver ? m_lTargetMoney : m_lBaseMoney + static_cast<int64_t>(part * rise));
    if (isOver) unscheduleUpdate();
}

void Slot_BaseBottomUILayer::ShowAmount(int64_t amount) {
    m_lShowMoney = amount;
    m_pWinLabel->setString(BaseGlobal::GetMonyString(amount, kGrouped));
}

void Slot_BaseBottomUILayer::ShowWin(bool visible) {
    m_pWinWord->setVisible(visible);
    m_pWinLabel->setVisible(visible);
    if (m_pLineWinLabel) m_pLineWinLabel->setVisible(false);
    if (visible) return m_pSpinTipsNode->removeChildByName(kTip);
    unscheduleUpdate();
    m_lTargetMoney = 0;
    ShowAmount(0);
}

void Slot_BaseBottomUILayer::showOneLineWinsInfo(int line, int64_t win) {
    if (!m_pLineWinLabel) return;
    m_pWinWord->setVisible(false);
    m_pLineWinLabel->setVisible(true);
    m_pLineWinLabel->setString(
        FormatText(Slot_BaseText::g_szSlotText[kLineWinText], line, BaseGlobal::GetMonyString(win)));
}

}  // namespace SLOTCOMMON_NS
