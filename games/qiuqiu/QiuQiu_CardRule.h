// What a hand of QiuQiu is worth, and how it's best arranged. The server alone decides who wins.
#pragma once

#include <vector>

#include "games/qiuqiu/QiuQiuMessages.h"

namespace ns_qiuqiu_qv_game {

// Higher ones beat lower ones.
enum HandType { kUndecided = -1, kPoints, kQiuQiu, kBigCards, kSmallCards, kTwinCards, kSixDevil };

struct QiuQiuCardType {
    HandType m_iCardType = kUndecided;
    int m_iPoint1 = -1, m_iPoint2 = -1;  // of the halves; -1 where there is none
    Hand m_cCard = kNoHand;

    bool operator==(const QiuQiuCardType&) const = default;
};

inline bool SortCardTypeInfoData1(const QiuQiuCardType& left, const QiuQiuCardType& right) {
    return left.m_iPoint1 > right.m_iPoint1;
}

class QiuQiu_CardRule : public CardRule {
public:
    // As it's arranged; the result has no tiles.
    static QiuQiuCardType JudgeCardType(const Hand& hand);
    // The three ways to pair the first three tiles, best first.
    static std::vector<QiuQiuCardType> GetThreeCardsOrder(const Hand& hand);
    // The special type alone, or the arrangements with the higher half in front, best first.
    static std::vector<QiuQiuCardType> GetFourCardsOrder(const Hand& hand);
};

}  // namespace ns_qiuqiu_qv_game
