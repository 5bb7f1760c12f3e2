// What a box may hold.
#pragma once

#include <string>

#include "framework/PZGameLayer.h"

// Points at the box's card, and lists what the lobby's logic has been told. A touch beside it closes it.
class VK_SkyFallBoxIntrduce : public PZGameLayer {
public:
    VK_SkyFallBoxIntrduce(int type, int place) : m_iType(type), m_iIndex(place) {}

    void onEnter() override;
    bool onTouchBegan(Touch* touch, Event*) override;
    static std::string GetRewardName(int kind, int64_t amount);

private:
    void AddRewards(Node* root) const;

    const int m_iType, m_iIndex;
    WeakRef<Node> m_pBg;
};
