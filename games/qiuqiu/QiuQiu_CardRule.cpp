#include "games/qiuqiu/QiuQiu_CardRule.h"

#include <algorithm>

namespace ns_qiuqiu_qv_game {

namespace {

// The ways to arrange tiles, which count from 1. Among equal ones the earlier is offered first.
constexpr int cThreeCards[][3] = {{1, 2, 3}, {1, 3, 2}, {2, 3, 1}};
constexpr int cFourCards[][4] = {{1, 2, 3, 4}, {1, 3, 2, 4}, {1, 4, 2, 3},
                                 {2, 3, 1, 4}, {2, 4, 1, 3}, {3, 4, 1, 2}};

int PointOf(Tile first, Tile second) {
    return first < 0 || second < 0 ? -1 : (PipsOf(first) + PipsOf(second)) % 10;
}

QiuQiuCardType WithPoints(const Hand& hand) {
    return {kUndecided, PointOf(hand[0], hand[1]), PointOf(hand[2], hand[3]), hand};
}

bool HasTwoNines(const QiuQiuCardType& type) { return type.m_iPoint1 == 9 && type.m_iPoint2 == 9; }

// Those that no arrangement changes; else kPoints.
HandType SpecialType(const Hand& hand) {
    constexpr int kMostOfSmall = 9, kLeastOfBig = 39;
    if (std::ranges::all_of(hand, [](Tile tile) { return PipsOf(tile) == 6; })) return kSixDevil;
    if (std::ranges::all_of(hand, IsDouble)) return kTwinCards;
    int pips = 0;
    for (const Tile tile : hand) pips += PipsOf(tile);
    return pips <= kMostOfSmall ? kSmallCards : pips >= kLeastOfBig ? kBigCards : kPoints;
}

}  // namespace

QiuQiuCardType QiuQiu_CardRule::JudgeCardType(const Hand& hand) {
    QiuQiuCardType type = WithPoints(hand);
    type.m_cCard = kNoHand;
    if (type.m_iPoint1 < 0 || type.m_iPoint2 < 0) return type;
    type.m_iCardType = SpecialType(hand);
    if (type.m_iCardType == kPoints && HasTwoNines(type)) type.m_iCardType = kQiuQiu;
    return type;
}

std::vector<QiuQiuCardType> QiuQiu_CardRule::GetThreeCardsOrder(const Hand& hand) {
    std::vector<QiuQiuCardType> orders;
    for (const auto& [a, b, c] : cThreeCards)
        orders.push_back(WithPoints({hand[a - 1], hand[b - 1], hand[c - 1], kNoTile}));
    std::ranges::stable_sort(orders, SortCardTypeInfoData1);
    return orders;
}

std::vector<QiuQiuCardType> QiuQiu_CardRule::GetFourCardsOrder(const Hand& hand) {
    if (const HandType special = SpecialType(hand); special != kPoints) return {{special, -1, -1, hand}};
    std::vector<QiuQiuCardType> orders;
    for (const auto& [a, b, c, d] : cFourCards) {
        const QiuQiuCardType order = WithPoints({hand[a - 1], hand[b - 1], hand[c - 1], hand[d - 1]});
        if (HasTwoNines(order)) return {{kQiuQiu, 9, 9, order.m_cCard}};
        if (order.m_iPoint1 >= order.m_iPoint2) orders.push_back(order);
    }
    // These exchanges decide which of two equal arrangements comes first.
    const auto rank = [](const QiuQiuCardType& order) { return std::pair(order.m_iPoint1, order.m_iPoint2); };
    for (size_t i = 0; i < orders.size(); ++i) {
        for (size_t j = i + 1; j < orders.size(); ++j) {
            if (rank(orders[j]) > rank(orders[i])) std::swap(orders[i], orders[j]);
        }
    }
    return orders;
}

}  // namespace ns_qiuqiu_qv_game
