// How long a game's server takes to answer, and whether it still does.
#pragma once

#include <functional>

#include "app/net/GameProtocol.h"
#include "framework/framework.h"

// This is how tables and betting games notice that a connection is lost; the server sets the interval and the
// number of probes (iNetTestTime, iNetTestCount). Other clocks look alike:
// - ConnectSocket waits up to 5 seconds for an address.
// - GameSceneBase::m_iConnectWaitTime (5, doubled after each silent try) is for a table's server that says
//   nothing at all after connecting: then the proxy is tried.
// - KeepAliveTimer (20 seconds) notices nothing; it only keeps the server content.
// - In slot games SendTestNetReq only measures the delay, and kAnswerSeconds (20) frees the menu if a request
//   stays unanswered.
//
// A member of the node whose timer it uses. It sends probes, which the server sends back.
class NetTest {
public:
    using Sender = std::function<void(Bytes message)>;
    // `onSilence` hears that too many probes in a row got no answer, which ends the test.
    NetTest(Node* owner, Sender send, std::function<void()> onSilence)
        : m_owner(owner), m_send(std::move(send)), m_onSilence(std::move(onSilence)) {}

    // Nothing happens without probes, or with an interval of half a second or less.
    void Start(float interval, int probes);
    void Stop();
    void SendProbe();
    // A probe has come back: tells the server the delay. The result is that message.
    NetTestMsg AnswerEcho();

private:
    Node* const m_owner;
    const Sender m_send;
    const std::function<void()> m_onSilence;
    int m_iProbes = 0, m_iUnanswered = 0;
    int64_t m_llProbeTime = 0;
};
