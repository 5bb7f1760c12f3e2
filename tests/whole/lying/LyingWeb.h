// The web server's lies. It remembers what is true, since a lie that is near to it passes more checks.
#pragma once

#include <map>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

#include "tests/kit/Tampering.h"
#include "tests/whole/lying/Liar.h"

class LyingWeb {
public:
    // What the player needs to come in stays true, unless the one message about which it lies is named.
    void Begin(unsigned seed, int only = 0);
    void End();
    // Hands the lobby's logic a lie for each message that it reads, as if that had been asked for before. The
    // answer is their types.
    std::vector<int> FillRecords(Liar& liar);

private:
    bool IsTrue(int type) const;
    void Change(int type, WebReply& reply);
    std::string TruthOf(int type);

    std::mutex m_lock;
    std::optional<unsigned> m_seed;
    int m_only = 0;
    std::map<int, unsigned> m_asked;
    std::map<int, std::string> m_truths;
    Tampering m_tampering{[this](int type, WebReply& reply) { Change(type, reply); }};
};
