#include "script/luagame/GameLayer.h"

#include <algorithm>

#include "framework/PZResourceManage.h"
#include "framework/PZTouchManager.h"

namespace {

constexpr float kNextFrameTick = 0.02f, kDelayTick = 0.1f;

}  // namespace

GameLayer::~GameLayer() { ReleasePlists(); }

void GameLayer::onEnter() {
    if (m_bNeedDisableOtherTouch) PZTouchManager::sharedTouchManager()->DisableAllTouch(this);
    Layer::onEnter();
}

void GameLayer::onExit() {
    Layer::onExit();
    PZTouchManager::sharedTouchManager()->RecoverAllTouch(this);
    ReleasePlists();
    m_vcNextFrameToDo.clear();
    m_vcDelayTimeToDo.clear();
    StopUpdate(true);
}

// --- jobs

int GameLayer::AddNextFrameToDo(int handler) {
    if (handler < 1) return -1;
    m_vcNextFrameToDo.emplace_back(ScriptHandlerEntry::create(handler));
    if (!isScheduled(&GameLayer::RunNextFrameJob)) schedule(&GameLayer::RunNextFrameJob, kNextFrameTick);
    return handler;
}

void GameLayer::RunNextFrameJob(float) {
    if (m_vcNextFrameToDo.size() <= 1) unschedule(&GameLayer::RunNextFrameJob);
    if (m_vcNextFrameToDo.empty()) return;
    const KeptFunction job = m_vcNextFrameToDo.front();
    m_vcNextFrameToDo.pop_front();
    CallKept(job);
}

void GameLayer::AddDelayTimeToDo(float interval, int handler, int repeat) {
    if (m_vcDelayTimeToDo.empty() || !isScheduled(&GameLayer::RunDelayedJob))
        schedule(&GameLayer::RunDelayedJob, kDelayTick);
    m_vcDelayTimeToDo.push_back({ScriptHandlerEntry::create(handler), interval, repeat});
}

void GameLayer::RemoveDelayTimeToDo(int handler) {
    for (DelayTimeToDoInfo& job : m_vcDelayTimeToDo) {
        if (handler == 0 || job.function->getHandler() == handler) job.removed = true;
    }
}

GameLayer::DelayTimeToDoInfo* GameLayer::AdvanceDelayedJobs() {
    DelayTimeToDoInfo* first = nullptr;
    for (DelayTimeToDoInfo& job : m_vcDelayTimeToDo) {
        job.elapsed += kDelayTick;
        if (job.elapsed < job.interval) continue;
        if (job.turn == 0) job.turn = ++m_lastTurn;
        if (!first || job.turn < first->turn) first = &job;
    }
    return first;
}

void GameLayer::RunDelayedJob(float) {
    std::erase_if(m_vcDelayTimeToDo, [](const DelayTimeToDoInfo& job) { return job.removed; });
    if (m_vcDelayTimeToDo.empty()) return unschedule(&GameLayer::RunDelayedJob);
    DelayTimeToDoInfo* job = AdvanceDelayedJobs();
    if (!job) return;
    job->elapsed -= job->interval;
    job->turn = 0;
    if (job->repeat > 0) job->removed = --job->repeat == 0;
    CallKept(job->function);
}

// --- sheets

void GameLayer::AddPlist(const std::string& name) {
    if (PZResourceManage::sharedResourceManage()->AddPlist(name)) m_vcPlist.push_back(name);
}

void GameLayer::RemovePlist(const std::string& name) {
    const auto found = std::ranges::find(m_vcPlist, name);
    if (found == m_vcPlist.end()) return;
    PZResourceManage::sharedResourceManage()->RemovePlist(name);
    m_vcPlist.erase(found);
}

void GameLayer::ReleasePlists() {
    for (const std::string& name : std::exchange(m_vcPlist, {}))
        PZResourceManage::sharedResourceManage()->RemovePlist(name);
}

// --- the loop

void GameLayer::BeginUpdate(float interval, int handler) {
    m_fUpdateInterval = interval;
    m_dUpdateElapsed = 0;
    m_pUpdate = ScriptHandlerEntry::create(handler);
    scheduleUpdate();
}

void GameLayer::StopUpdate(bool keepScheduled) {
    m_pUpdate = nullptr;
    if (!keepScheduled) unscheduleUpdate();
}

void GameLayer::update(float seconds) {
    m_dUpdateElapsed += seconds;
    if (m_dUpdateElapsed < m_fUpdateInterval) return;
    m_dUpdateElapsed -= m_fUpdateInterval;
    CallKept(m_pUpdate);
}
