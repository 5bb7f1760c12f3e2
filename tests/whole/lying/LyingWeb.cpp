#include "tests/whole/lying/LyingWeb.h"

#include <set>

#include "lobby/logic/Shorthands.h"

namespace {

// The version, the logins, and the addresses of rooms and proxies.
const std::set<int> kAlwaysTrue = {2, 5, 8, 23, 53, 115, 145};
// The configuration and the player's record.
const std::set<int> kTrueAtTheLogin = {3, 146};

}  // namespace

void LyingWeb::Begin(unsigned seed) {
    const std::lock_guard lock(m_lock);
    m_seed = seed;
    m_asked.clear();
}

void LyingWeb::End() {
    const std::lock_guard lock(m_lock);
    m_seed.reset();
}

// A lie doesn't depend on the order in which threads ask.
void LyingWeb::Change(int type, WebReply& reply) {
    const std::lock_guard lock(m_lock);
    if (reply.result == 0) m_truths[type] = reply.body;
    if (!m_seed || kAlwaysTrue.contains(type) || kTrueAtTheLogin.contains(type)) return;
    reply = Liar(*m_seed + type * 1000 + ++m_asked[type]).About(m_truths[type]);
}

std::string LyingWeb::TruthOf(int type) {
    const std::lock_guard lock(m_lock);
    return m_truths[type];
}

std::vector<int> LyingWeb::FillRecords(Liar& liar) {
    std::vector<int> types;
    for (const WebMessage& message : WebMessages()) {
        const int type = message.type;
        if (!message.handle || kAlwaysTrue.contains(type)) continue;
        const std::string truth = TruthOf(type);
        const std::string lie = kTrueAtTheLogin.contains(type) ? liar.Garbled(truth) : liar.About(truth);
        if (Logic().HandleReply(type, AsBytes(Packed(TXCommonRes{type, 0}, lie)), 0).Ok())
            types.push_back(type);
    }
    return types;
}
