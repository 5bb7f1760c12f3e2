/*
 * Sends a probe at each tick of the owner's timer and counts those without an answer: an echo sets
 * the count back to 0, and reaching the limit stops the timer and reports the silence.
 */
#include "app/net/NetTest.h"

#include "framework/GetTime.h"

namespace {
constexpr const char* kTestTimer = "net_test";
}

void NetTest::Start(float interval, int probes) {
    if (interval <= 0.5f || probes <= 0) return;
    m_iProbes = probes;
    m_iUnanswered = 0;
    m_owner->schedule([this](float) { SendProbe(); }, kTestTimer, interval);
}

void NetTest::Stop() {
    m_iUnanswered = 0;
    m_owner->unschedule(kTestTimer);
}

void NetTest::SendProbe() {
    m_send(RecordBytes(NetTestMsg()));
    m_llProbeTime = GetTime();
    // With 3 probes, the third in a row reports the silence as soon as it's sent, without waiting
    // for its own echo.
    if (++m_iUnanswered < m_iProbes) return;
    Stop();
    m_onSilence();
}

NetTestMsg NetTest::AnswerEcho() {
    m_iUnanswered = 0;
    const NetTestMsg answer{.cPhase = NetTestMsg::kAnswer,
                            .iDelay = static_cast<int32_t>(GetTime() - m_llProbeTime)};
    m_send(RecordBytes(answer));
    return answer;
}
