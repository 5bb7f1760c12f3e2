// Makes the bodies that a server sends when it lies. The same seed gives the same lies.
#pragma once

#include <random>
#include <string>

class Liar {
public:
    explicit Liar(unsigned seed) : m_chance(seed) {}

    // From 0 to `count` - 1.
    size_t Below(size_t count) { return m_chance() % count; }

    // Numbers, and amounts as texts. Most are small, since those pass more checks.
    std::string Invented(size_t size);
    std::string Cut(const std::string& truth) { return truth.substr(0, Below(truth.size() + 1)); }
    // Some of its numbers are wrong. Addresses stay, so that nobody else is asked.
    std::string Garbled(const std::string& truth);
    // Any of these.
    std::string About(const std::string& truth);

private:
    std::string WrongNumber();
    std::string WrongAmount();

    std::mt19937 m_chance;
};
