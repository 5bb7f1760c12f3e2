// A seat at the edge of a betting game.
#pragma once

#include "games/betting/rocket/RocketParts.h"

namespace ns_brrocket {

// The player's head and coins; it's hidden until it has one. A tap asks the view for his card.
class Rocket_PlayerInfo : public PZGameLayer {
public:
    // The skeleton plays for a gain; without a name there is none.
    explicit Rocket_PlayerInfo(std::string coinSkeleton = {}) : m_strCoinSkeleton(std::move(coinSkeleton)) {}
    // Far off the screen for a seat that there isn't.
    static Vec2 GetPosition(int seat, bool own);

    // Before it enters.
    void initPlayerInfo(int seat, bool own, BIGameCallBack* view);
    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event* event) override;

    void SetPlayerInfo(const B_PlayerNode* player);
    // The change floats up.
    void UpdateMoney(int64_t coins, int64_t change);
    void ShowBankrupt(bool show);
    void ResetPlayerInfo();

private:
    void AddCoinStrip();

    const std::string m_strCoinSkeleton;
    int m_iSeat = -1;
    bool m_bOwn = false;
    ViewRef m_pCallBack;
    WeakRef<Node> m_pHitArea, m_pAvatar, m_pCoinStrip;
    WeakRef<Label> m_pName, m_pCoins;
};

}  // namespace ns_brrocket
