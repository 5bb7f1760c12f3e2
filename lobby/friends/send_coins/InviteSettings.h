// Who invites players to send him coins, and which players: a section of a downloaded file.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

struct InviteSettings {
    struct Inviter {
        int userId = 0;
        int64_t baseCount = 0;    // of his sendings
        double leastPercent = 0;  // of those that went well
        int weight = 0;           // in the draw
        std::string contact;

        // The two figures as they are shown now.
        int64_t Count() const;
        std::string PercentText() const;
    };

    int leastLevel = 0, leastVip = 0;
    int64_t leastCoins = 0;
    int interval = 0;               // seconds between two banners
    std::vector<Inviter> inviters;  // never the player himself

    // Empty without the file.
    static InviteSettings Read();
    // Nothing if there is none, or none with a weight.
    std::optional<Inviter> GetOneInfoOfRand() const;
    std::optional<Inviter> GetOneInfoByUserID(int userId) const;
};
