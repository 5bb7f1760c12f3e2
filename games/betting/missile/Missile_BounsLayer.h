// The pick game that comes before a jackpot is paid.
#pragma once

#include <deque>

#include "games/betting/missile/MissileParts.h"

namespace ns_brmissile {

// Twelve hats, each with a star that flies to its tier's banner. The order is fixed before the first tap: it
// ends with the third star of the awarded tier, and then the view claims that tier.
class Missile_BounsLayer : public PZGameLayer {
public:
    // It must be a tier.
    static Missile_BounsLayer* create(BIGameCallBack* view, int tier) {
        return make<Missile_BounsLayer>(view, tier);
    }
    Missile_BounsLayer(BIGameCallBack* view, int tier)
        : m_pCallBack(view), m_dqStars(createBonusResult(tier)) {}
    void onEnter() override;

    // The tiers of the stars, as they will show.
    static std::deque<int> createBonusResult(int tier);

private:
    struct Hat {
        RefPtr<ExSkeletonAnimation> skeleton;
        RefPtr<ui::Button> button;
    };

    void AddBanners();
    void showBonus();
    void OnBtnClick(int hat);
    void ThrowStar(int tier, const Vec2& from);
    void ShowTierWon(int tier);

    const ViewRef m_pCallBack;
    std::deque<int> m_dqStars;  // those still hidden
    RefPtr<Node> m_pEffects;
    std::vector<Hat> m_vcHats;
    std::array<RefPtr<ExSkeletonAnimation>, kTiers> m_pBanners;
    std::array<int, kTiers> m_iShownStars{};
};

}  // namespace ns_brmissile
