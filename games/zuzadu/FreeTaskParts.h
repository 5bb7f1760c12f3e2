// What the choice of a free task and its panel share.
#pragma once

#include <string>

#include "games/table/TableParts.h"
#include "games/zuzadu/ZuzaduTable.h"

namespace ns_zuzadujl_qv_game {

// What they ask of the table.
class IFreeTaskHost {
public:
    virtual ~IFreeTaskHost() = default;
    // The player has taken it, and sits down.
    virtual void LocalShowChooseFreeTask(const FreeTask& task) = 0;
    // He keeps the one that he has.
    virtual void SitDownAnywhere() = 0;
    // Asks for other offers.
    virtual void SendChangFreeTask() = 0;
    // The same at once for a watcher; false for who sits.
    virtual bool IFNowSendChangFreeTask() = 0;
};

// A coin and the amount, together around a point.
inline void PutCoinReward(Node* parent, const std::string& amount, const Vec2& middle) {
    Sprite* coin = AddFrame(parent, "VZ_free_icon_jb.png", {}, {.anchor = kLeft});
    Label* text = AddDigits(parent, "vorn_hlxt_num.fnt", amount, {}, {.kerning = -2, .anchor = kLeft});
    const float coinWidth = coin->getContentSize().width;
    coin->setPosition(middle.x - (coinWidth + text->getContentSize().width + 8) / 2, middle.y);
    text->setPosition(coin->getPosition() + Vec2{coinWidth + 4, 0});
}

}  // namespace ns_zuzadujl_qv_game
