// Tells the player that a part of his win has gone into the bag of props.
#pragma once

#include <functional>
#include <optional>
#include <string>

#include "common/pieces/Skeletons.h"
#include "framework/PZGameLayer.h"
#include "slots/effects/TimedCount.h"

namespace SLOTCOMMON_NS {

// A win, and what has fallen into the bag with it.
struct PropBagShare {
    // As the bag is now. Nothing is in a bag that the game doesn't have.
    static PropBagShare Read(int64_t win);
    // The server hears that it's shown.
    void LogUse() const;
    int64_t Total() const;

    enum Mode { kNoBag = 0, kOnlyBag = 1, kWinAndBag = 2 };
    Mode mode = kNoBag;
    int64_t win = 0, coins = 0, props = 0;
};

// The box opens, the amount on it falls from the total to the win, and after a while or by its button the box
// flies to the top bar. It stays until its owner removes it.
class PropBagBox : public PZGameLayer {
public:
    struct Style {
        bool upright = false;  // the names of the usual animations end in "_shu" then
        std::string openOnlyBag = {}, openWinAndBag = {};  // in place of the usual ones
        std::string font = "base_game_eff_win_n.fnt";      // of the amount
        float scale = 0.45f, maxWidth = 520;
        float winScale = 1;
        float bubbleFont = 20, stripFont = 20, noteFont = 20, stripHeight = 60;
        std::optional<Vec2> way = {};  // of its flight, where the top bar isn't the usual one
    };
    PropBagBox(const PropBagShare& share, Style style) : m_share(share), m_style(std::move(style)) {}

    void onEnter() override;
    void update(float seconds) override;
    void onBtnJbdjClose(Ref*) { scheduleOnce(&PropBagBox::MoenyReduceEndEvent, 0); }

    // It sets off, and it has arrived. Each comes once.
    std::function<void()> onLeave = [] {}, onArrival = [] {};

private:
    std::string Animation(const char* onlyBag, const char* winAndBag) const;
    void Open();
    void CreateChaCao();
    Node* CreateBubble() const;
    Node* CreateStrip() const;
    void ShowAmount(int64_t amount);
    void MoenyReduceEndEvent(float);
    void BaoXiangFlyEnd(float) { onArrival(); }

    const PropBagShare m_share;
    const Style m_style;
    WeakRef<ExSkeletonAnimation> m_pBoxAni;
    WeakRef<Label> m_pMoneyLabel;
    TimedCount m_count;
    bool m_iReduceEnd = false;
};

}  // namespace SLOTCOMMON_NS
