// The effects in the skeleton of the QiuQiu table, and a step for sequences.
#pragma once

#include "common/animation/AniSingleSpine.h"

namespace ns_qiuqiu_qv_game {

inline constexpr char kEffectSkeleton[] = "eff_spine_qiuqiu_game";

// One that stays keeps its last pose.
template <int kAnimation, bool kStays = true>
class TableEffect : public AniSingleSpine {
public:
    TableEffect() : AniSingleSpine(kEffectSkeleton, kAnimation) { SetAutoRemove(!kStays); }
};

using QiuQiu_AniQiuQiu = TableEffect<7>;
using QiuQiu_AniBigCards = TableEffect<2>;
using QiuQiu_AniSmallCards = TableEffect<9>;
using QiuQiu_AniTwinCards = TableEffect<10>;
using QiuQiu_AniSixDevil = TableEffect<8>;
using QiuQiu_AniGetCoin = TableEffect<3, false>;
using QiuQiu_AniDaGou = TableEffect<5>;  // the tick

// The others in it.
enum EffectAnimation { kAllInAppears = 0, kAllInLoop = 1, kHandTypeGlow = 6 };

class ChangeZOrderAction : public ActionInstant {
public:
    explicit ChangeZOrderAction(int order) : m_order(order) {}
    static ChangeZOrderAction* create(int order) { return make<ChangeZOrderAction>(order); }
    void update(float) override { getTarget()->setLocalZOrder(m_order); }
    ChangeZOrderAction* clone() const override { return create(m_order); }

private:
    int m_order;
};

}  // namespace ns_qiuqiu_qv_game
