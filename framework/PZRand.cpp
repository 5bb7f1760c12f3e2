#include "framework/PZRand.h"

#include "engine/core/Clock.h"

uint64_t PZRandKiss::RandKiss() {
    m_x = m_x * 69069 + 12345;
    m_y ^= m_y << 13;
    m_y ^= m_y >> 17;
    m_y ^= m_y << 5;
    m_z = m_z * 698769069 + m_carry;
    m_carry = m_z >> 32;
    return m_x + m_y + m_z;
}

int PZRand(int n) {
    static PZRandKiss generator(engine::Clock::wallSeconds() & 0x1FFFFFFF);
    return n > 0 ? static_cast<int>(generator.RandKiss() % n) : 0;
}
