#include "slots/themes/cfzy/Cfzy_BottomUILayer.h"

#include "slots/framework/screen/ScreenState.h"
#include "slots/themes/cfzy/Cfzy_MainUILayer.h"

namespace SLOTCOMMON_NS {

void Cfzy_BottomUILayer::setSpinStopStatus(int status) {
    const bool stopsWin = status == kCanStopWin;
    Slot_BaseBottomUILayer::setSpinStopStatus(stopsWin ? kLocked : status);
    m_iBtnStatus = status;
    if (stopsWin) m_pStopBtn->setVisible(false);
    if (m_pBigWinStopBtn) m_pBigWinStopBtn->setVisible(stopsWin);
}

bool Cfzy_BottomUILayer::IsInFreeGames() {
    const BaseInfoBase& base = ScreenState::Base();
    return base.iFreeTotal > 0 && base.iFreeTotal != base.iFreeLeft;
}

int Cfzy_BottomUILayer::AutoSpinsToShow() const { return IsInFreeGames() ? 0 : Local().m_iAutoSpinNum; }

bool Cfzy_BottomUILayer::BurnsWhileStoppable() const {
    return IsInFreeGames() || Slot_BaseBottomUILayer::BurnsWhileStoppable();
}

void Cfzy_BottomUILayer::ChangeSpinSkinByType(int propId, int source) {
    Slot_BaseBottomUILayer::ChangeSpinSkinByType(propId, source);
    DrawBigWinStopButton();
}

void Cfzy_BottomUILayer::SetReplaySpinType() {
    DrawBigWinStopButton();
    Slot_BaseBottomUILayer::SetReplaySpinType();
}

// It looks like the other one, and has its place.
void Cfzy_BottomUILayer::DrawBigWinStopButton() {
    if (!m_pBigWinStopBtn) m_pBigWinStopBtn = AddPart("stop_win", Clickable(ui::Button::create()));
    const Slot_SpinStyleInfo& style = m_stSpinStyle;
    DrawButton(m_pBigWinStopBtn.get(), style.stop, style.stopWord, style.stopWordScale, style.stopWordPos,
               m_pBigWinStopWord);
    m_pBigWinStopBtn->setZoomScale(0);
    m_pBigWinStopBtn->setPosition(m_pStopBtn->getPosition());
    m_pBigWinStopBtn->setVisible(m_iBtnStatus == kCanStopWin);
}

void Cfzy_BottomUILayer::OnClickBtn(Ref* sender) {
    if (!sender || sender != m_pBigWinStopBtn.get()) return Slot_BaseBottomUILayer::OnClickBtn(sender);
    setClickTime();
    if (m_iBtnStatus != kCanStopWin || !m_pMainUILayer) return;
    setSpinStopStatus(kLocked);
    static_cast<Cfzy_MainUILayer*>(m_pMainUILayer.get())->doStopBigWin();
}

}  // namespace SLOTCOMMON_NS
