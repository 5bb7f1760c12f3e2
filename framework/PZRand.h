// The random numbers that scripts and games draw. Main thread only.
#pragma once

#include <cstdint>

// Three small generators, summed.
class PZRandKiss {
public:
    explicit PZRandKiss(uint64_t carry = 7654321) : m_carry(carry) {}
    uint64_t RandKiss();

private:
    uint64_t m_x = 123456789, m_y = 362436, m_z = 521288629, m_carry;
};

// From 0 up to, but not including, `n`; 0 if there is no such number.
int PZRand(int n);
