#include "app/AniManage.h"

#include "app/net/GameViewBase.h"

void AniManage::onEnter() {
    PZGameLayer::onEnter();
    scheduleUpdate();
}

void AniManage::onExit() {
    m_vcAni.clear();
    m_pCurrent = nullptr;
    PZGameLayer::onExit();
}

void AniManage::ShowAni(AniBase* animation, bool lockMsg) {
    if (!animation) return;
    animation->m_bLockMsg = lockMsg;
    m_vcAni.emplace_back(animation);
}

void AniManage::Clear() {
    m_vcAni.clear();
    if (const RefPtr<AniBase> current = std::exchange(m_pCurrent, nullptr)) current->removeFromParent();
}

void AniManage::update(float seconds) {
    if (const RefPtr<AniBase> current = m_pCurrent) {
        if (!current->UpdateFrame(seconds)) return;
        if (m_pCurrent == current) FinishCurrent();  // else it has cleared the queue
    }
    if (!m_pCurrent && !m_vcAni.empty()) StartNext();
}

void AniManage::FinishCurrent() {
    const RefPtr<AniBase> finished = std::exchange(m_pCurrent, nullptr);
    if (finished->m_bLockMsg) --GameViewBase::m_iLockMainMsgCount;
    finished->CallBackAniEnd();
    finished->removeFromParent();
}

void AniManage::StartNext() {
    const RefPtr<AniBase> next = m_vcAni.front();
    m_vcAni.pop_front();
    m_pCurrent = next;
    if (next->m_bLockMsg) ++GameViewBase::m_iLockMainMsgCount;
    addChild(next);
    next->CallBackAniStart();
}
