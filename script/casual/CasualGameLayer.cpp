#include "script/casual/CasualGameLayer.h"

#include "script/casual/CasualObjectPool.h"

CasualGameLayer::~CasualGameLayer() {
    CasualObjectPool::getInstance()->ReleaseAll();
    SpriteFrameManage::getInstance()->ClearAll();
}

void CasualGameLayer::onEnter() {
    m_pStep = nullptr;
    m_bHalfStep = false;
    SyncUpdateInterval();
    GameLayer::onEnter();
}

void CasualGameLayer::onExit() {
    GameLayer::onExit();
    m_pStep = nullptr;
    removeAllChildren();
}

void CasualGameLayer::SetUpdateLuaID(int handler) {
    m_pStep = ScriptHandlerEntry::create(handler);
    m_lLastMs = Clock::steadyMilliseconds();
    scheduleUpdate();
}

void CasualGameLayer::SyncUpdateInterval() {
    m_lElapsedMs = 0;
    m_lLastMs = Clock::steadyMilliseconds();
}

void CasualGameLayer::update(float) {
    const int64_t now = Clock::steadyMilliseconds();
    m_lElapsedMs += now - std::exchange(m_lLastMs, now);
    if (m_lElapsedMs > g_iFrameTime) {
        m_lElapsedMs -= g_iFrameTime;
        CallKept(m_pStep);
        m_bHalfStep = true;
    } else if (m_bHalfStep && m_lElapsedMs > g_iFrameTime / 2) {
        m_bHalfStep = false;
        CasualObjectPool::getInstance()->HalfUpdate();
    }
}
