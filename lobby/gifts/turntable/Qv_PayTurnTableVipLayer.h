// A tier of the paid wheel is for higher VIPs.
#pragma once

#include <functional>

#include "framework/PZGameLayer.h"

// Tells what the player must still charge, and offers the way to the shop. It belongs into the middle of the
// screen.
class Qv_PayTurnTableVipLayer : public PZGameLayer {
public:
    Qv_PayTurnTableVipLayer(int level, std::function<void()> goToShop)
        : m_iLevel(level), m_goToShop(std::move(goToShop)) {}

    void onEnter() override;

private:
    ui::Button* CreateShopButton() const;

    const int m_iLevel;
    const std::function<void()> m_goToShop;
};
