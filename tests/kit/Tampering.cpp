#include "tests/kit/Tampering.h"

namespace {

std::mutex g_tamperingLock;
Tampering::Change g_tampering;

}  // namespace

Tampering::Tampering(Change change) {
    const std::lock_guard lock(g_tamperingLock);
    g_tampering = std::move(change);
}

Tampering::~Tampering() {
    const std::lock_guard lock(g_tamperingLock);
    g_tampering = {};
}

void Tampering::Apply(int type, WebReply& reply) {
    const std::lock_guard lock(g_tamperingLock);
    if (g_tampering) g_tampering(type, reply);
}
