// What the rows of the rankings and the bars below them have in common.
#pragma once

#include <string_view>

#include "lobby/logic/records/Ranking.h"
#include "lobby/main/Avatars.h"

// The columns of a player or a union, at the same places in a row and in the own bar, in their colours.
struct RankColumns {
    // What a ranking counts.
    enum Currency { kCoins, kProps };

    void AddFace(const AvatarFace& face, int sex, float raise = 0) const;
    void AddNickName(std::string_view name) const;
    void AddAmount(int64_t amount, Currency currency) const;
    // Without one a text says so.
    void AddSignature(std::string_view signature) const;
    void AddUnion(const UnionRankingInfo& info, const char* membersIcon) const;

    Node* parent;
    float y;
    Color3B textColor, amountColor;
    float nameSize;
};
