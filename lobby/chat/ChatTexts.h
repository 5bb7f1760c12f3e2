// The texts of the chat that have parts.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// A big win, as it travels among the messages of the VIPs.
struct VipBroadcast {
    // Nothing if it's an ordinary message.
    static std::optional<VipBroadcast> Read(std::string_view text);
    std::string Text() const;

    // Or kScriptGamePlace: a reward of an activity, which the last two members tell of.
    int gameId = 0;
    int style = 0;
    int64_t amount = 0;
    int wording = 0;
};

// A message for the members of a union.
struct UnionText {
    static std::optional<UnionText> Read(std::string_view text);
    // Whether it is one, and for the player's union.
    static bool IsForPlayer(std::string_view text);
    std::string Text() const;

    int unionId = 0;
    std::string words;
};

// So that what a player types can't pass for one of these.
std::string WithoutSeparators(std::string text);
