// The effects that name how a hand has finished.
#pragma once

#include "common/animation/AniSingleSpine.h"

namespace ns_zuzadujl_qv_game {

inline constexpr char kComboSkeleton[] = "vorn_cardtype_EFF_dummy";

// The combo effects share one skeleton; only the number handed to AniSingleSpine tells them apart.
template <int kAnimation>
class ComboAnimation : public AniSingleSpine {
public:
    ComboAnimation() : AniSingleSpine(std::string(kComboSkeleton) + ".json", kComboSkeleton, kAnimation) {}
};

using ZuZaduJL_AniSingleDead = ComboAnimation<5>;
using ZuZaduJL_AniDouble = ComboAnimation<1>;
using ZuZaduJL_AniTriple = ComboAnimation<6>;
using ZuZaduJL_AniQuartet = ComboAnimation<2>;
using ZuZaduJL_AniQunitet = ComboAnimation<3>;

// The kind isn't the animation number: kind 1 plays 5, and kind 2 plays 1.
inline AniSingleSpine* CreateComboAnimation(int endKind) {
    switch (endKind) {
        case 1: return make<ZuZaduJL_AniSingleDead>();
        case 2: return make<ZuZaduJL_AniDouble>();
        case 3: return make<ZuZaduJL_AniTriple>();
        case 4: return make<ZuZaduJL_AniQuartet>();
        // Takes kind 5 and also whatever lies outside 1 to 4, such as 0, so the caller gets an
        // effect for every value.
        default: return make<ZuZaduJL_AniQunitet>();
    }
}

}  // namespace ns_zuzadujl_qv_game
