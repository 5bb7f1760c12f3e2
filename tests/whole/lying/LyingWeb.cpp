/*
 * Steps in between the web's replies and the application. Change keeps the last good body of each
 * type as its truth and, between Begin and End, puts a lie made from it in its place. FillRecords
 * needs no question: it hands lies to the lobby's logic directly. Both ways replace the addresses
 * of rooms and proxies, and one lock guards the state that they share.
 */
#include "tests/whole/lying/LyingWeb.h"

#include <set>

#include "lobby/logic/Shorthands.h"
#include "tests/app/net/GameRooms.h"

namespace {

constexpr int kRooms = 8, kProxies = 23;
// The version, the logins, and the addresses of rooms and proxies.
const std::set<int> kNeededToComeIn = {2, 5, kRooms, kProxies, 53, 115, 145};
// The configuration and the player's record.
const std::set<int> kTrueAtTheLogin = {3, 146};

// Puts this machine in the place of all `count` addresses, which are `step` apart.
void KeepOnThisMachine(std::string& body, size_t first, int64_t count, size_t step) {
    const std::string here = Packed(kLoopback);
    // A count below zero ends this at once, and one that is too large stops at the end of the
    // body.
    for (size_t at = first; count-- > 0 && at + here.size() <= body.size(); at += step)
        body.replace(at, here.size(), here);
}

// Nobody else may be asked because of a lie.
std::string WithLocalAddresses(int type, std::string body) {
    ByteReader reader(AsBytes(body));
    const int64_t count = reader.Read<int32_t>();
    if (type == kProxies) KeepOnThisMachine(body, sizeof(int32_t), count, 2 * sizeof(int32_t));
    // The bound also keeps the product below from overflowing.
    if (type != kRooms || count < 0 || count > static_cast<int64_t>(body.size())) return body;
    const int64_t servers = reader.Read<int32_t>();
    // Two counts come first, then the room types, then the servers. With three types the servers
    // begin at 8 + 3 * sizeof(HttpRoomTypeRecord).
    const size_t first = 2 * sizeof(int32_t) + count * sizeof(HttpRoomTypeRecord);
    for (const size_t address :
         {offsetof(ClientServerInfo, uiAddress), offsetof(ClientServerInfo, uiProxyAddress)})
        KeepOnThisMachine(body, first + offsetof(HttpServerInfo, server) + address, servers,
                          sizeof(HttpServerInfo));
    return body;
}

}  // namespace

void LyingWeb::Begin(unsigned seed, int only) {
    const std::lock_guard lock(m_lock);
    m_seed = seed;
    m_only = only;
    m_asked.clear();
}

void LyingWeb::End() {
    const std::lock_guard lock(m_lock);
    m_seed.reset();
}

// A named message is lied about even if it's needed to come in, and all others stay true.
bool LyingWeb::IsTrue(int type) const { return m_only ? type != m_only : kNeededToComeIn.contains(type); }

// A lie doesn't depend on the order in which threads ask.
void LyingWeb::Change(int type, WebReply& reply) {
    const std::lock_guard lock(m_lock);
    // Kept also while no lies are told, so that a later lie has a truth to start from.
    if (reply.result == 0) m_truths[type] = reply.body;
    if (!m_seed || IsTrue(type) || (!m_only && kTrueAtTheLogin.contains(type))) return;
    // With seed 7, the first reply to type 154 gets 7 + 154000 + 1 = 154008.
    reply = WithLocalAddresses(type, Liar(*m_seed + type * 1000 + ++m_asked[type]).About(m_truths[type]));
}

std::string LyingWeb::TruthOf(int type) {
    const std::lock_guard lock(m_lock);
    return m_truths[type];
}

std::vector<int> LyingWeb::FillRecords(Liar& liar) {
    std::vector<int> types;
    for (const WebMessage& message : WebMessages()) {
        const int type = message.type;
        if (!message.handle || IsTrue(type)) continue;
        const std::string truth = TruthOf(type);
        // These two are only garbled, so they keep their length.
        const std::string lie = kTrueAtTheLogin.contains(type) ? liar.Garbled(truth) : liar.About(truth);
        const std::string reply = Packed(TXCommonRes{type, 0}, WithLocalAddresses(type, lie));
        // Types whose lie the logic refuses are left out, so listeners don't hear of them.
        if (Logic().HandleReply(type, AsBytes(reply), 0).Ok()) types.push_back(type);
    }
    return types;
}
