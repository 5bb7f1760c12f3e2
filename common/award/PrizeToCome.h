// Prizes that the server has paid, but not yet the application.
#pragma once

// A wheel keeps one from the start of its spin until the player has taken the prize. Whoever takes over the
// server's balance waits meanwhile, or the prize would count twice.
class PrizeToCome {
public:
    PrizeToCome() { ++s_iCount; }
    ~PrizeToCome() { --s_iCount; }
    PrizeToCome(const PrizeToCome&) = delete;
    PrizeToCome& operator=(const PrizeToCome&) = delete;

    static bool Any() { return s_iCount > 0; }

private:
    static inline int s_iCount = 0;
};
