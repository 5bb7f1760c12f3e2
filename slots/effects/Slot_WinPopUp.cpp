#include "slots/effects/Slot_WinPopUp.h"

#include <algorithm>

#include "common/pieces/Texts.h"
#include "framework/SoundManage.h"
#include "slots/framework/shared/Slot_BaseSound.h"
#include "slots/framework/shared/Slot_BaseText.h"

namespace SLOTCOMMON_NS {

Slot_WinPopUp::Slot_WinPopUp(Slot_BaseMainUILayer* screen, int spins, int64_t win, float seconds,
                             float usualStay)
    : Slot_PopUp(screen, spins), m_llWinMoney(win), m_fRollTime(seconds), m_fUsualStay(usualStay) {}

void Slot_WinPopUp::Begin() {
    AddAmount();
    if (m_style.counting.hint) AddHint();
    if (m_style.counting.touchAfter != Slot_PopUpStyle::kForEver)
        scheduleOnce(&Slot_WinPopUp::canTouch, m_style.counting.touchAfter);
    if (m_llWinMoney < 1) return CloseIn(m_style.stayWithoutWin);
    BeginCount();
}

void Slot_WinPopUp::AddAmount() {
    const auto scale = std::ranges::find_if(m_style.amountScales,
                                            [&](const auto& from) { return m_llWinMoney >= from.coins; });
    if (scale != m_style.amountScales.end()) m_style.amount.scale = scale->scale;
    if (!m_pMoneyLabel && !m_style.amount.font.empty()) m_pMoneyLabel = AddNumber(m_style.amount, 0);
    if (m_pMoneyLabel) m_pMoneyLabel->setName("PopUpAmount");
}

void Slot_WinPopUp::AddHint() {
    constexpr int kZ = 60;
    Label* hint = CreateText(Slot_BaseText::g_szSlotText[m_style.counting.hintText], {28});
    hint->setOpacity(127);
    hint->setVisible(false);
    AddPart(hint, {}, {0, m_style.counting.hintHeight - Director::getInstance()->getWinSize().height / 2},
            kZ);
    m_pTouchTips = hint;
}

// --- the count

void Slot_WinPopUp::BeginCount() {
    m_count = {0, m_llWinMoney, m_fRollTime};
    scheduleUpdate();
    const Slot_PopUpStyle::Counting& counting = m_style.counting;
    if (!counting.tick.empty()) {
        schedule(&Slot_WinPopUp::Tick, counting.tickEvery, kRepeatForever, counting.tickFirst);
        if (counting.tickFirst <= 0) Tick(0);
    }
    if (!m_pButton) return;
    using Button = Slot_PopUpStyle::Button;
    if (m_style.button.whileCounting == Button::kDisabled) m_pButton->setEnabled(false);
    if (m_style.button.whileCounting == Button::kHidden) m_pButton->setVisible(false);
}

void Slot_WinPopUp::Tick(float) { SoundManage::shareSoundManage()->PlaySoundByFile(m_style.counting.tick); }

void Slot_WinPopUp::ShowAmount(int64_t amount) {
    if (m_pMoneyLabel) ShowNumber(m_pMoneyLabel.get(), m_style.amount, amount);
}

void Slot_WinPopUp::update(float seconds) {
    if (!IsCounting()) return;
    if (!m_count.Step(seconds)) return ShowAmount(m_llShowMoney = m_count.Shown());
    EndCount();
    OnCounted();
}

void Slot_WinPopUp::EndCount() {
    m_count = {};
    ShowAmount(m_llShowMoney = m_llWinMoney);
    unscheduleUpdate();
    unschedule(&Slot_WinPopUp::Tick);
    if (!m_style.counting.tick.empty()) SoundManage::shareSoundManage()->StopAllSound();
    if (m_style.counting.endStopsSounds) Slot_BaseSound::StopAllEffectSound();
    if (!m_pButton) return;
    m_pButton->setEnabled(true);
    m_pButton->setVisible(true);
}

void Slot_WinPopUp::SkipCount() {
    m_count.Skip();
    if (m_style.counting.skipStopsSounds) Slot_BaseSound::StopAllEffectSound();
    if (m_style.counting.skipStopsMusic) Slot_BaseSound::StopBackGroundMusic();
    OnTouched();
}

// --- the player

void Slot_WinPopUp::canTouch(float) {
    m_iCanTouch = true;
    if (m_pTouchTips) m_pTouchTips->setVisible(true);
}

void Slot_WinPopUp::ForbidTouches() {
    unschedule(&Slot_WinPopUp::canTouch);
    m_iCanTouch = false;
    if (m_pTouchTips) m_pTouchTips->setVisible(false);
}

bool Slot_WinPopUp::onTouchBegan(Touch*, Event*) {
    if (!m_iCanTouch) return true;
    if (IsCounting()) {
        SkipCount();
    } else if (m_style.counting.touchCollects) {
        Slot_BaseSound::StopAllEffectSound();
        OnTouched();
        scheduleAutoGet(0);
    }
    return true;
}

void Slot_WinPopUp::OnClickGet(Ref*) {
    const bool onlySkips = IsCounting() && m_style.button.whileCounting == Slot_PopUpStyle::Button::kSkips;
    if (!onlySkips) return scheduleAutoGet(0);
    if (m_iCanTouch) m_count.Skip();
}

void Slot_WinPopUp::scheduleAutoGet(float) {
    if (IsCounting()) EndCount();
    ForbidTouches();
    Close();
}

}  // namespace SLOTCOMMON_NS
