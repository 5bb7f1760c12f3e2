// A prop for diamonds.
#pragma once

#include <string>

#include "lobby/logic/records/Shop.h"

class VK_QvShopLayer;

// Props that have pictures and awards of their own.
struct ExchangeProp {
    // Null for all others.
    static const ExchangeProp* Find(int prop);
    std::string Picture() const;

    int prop, award;
    int cardIcon;  // of the cards for a new head and a new name, else 0
    const char* frame;
};

// A cell of the shop's third page, which hears of a tap. Its middle is its position.
class VK_QvBtnShopChangeInfo : public ui::Widget {
public:
    VK_QvBtnShopChangeInfo(VK_QvShopLayer* shop, const ChangeShopItem& offer);

    static Sprite* GetChangeSprite(int prop);

private:
    void AddProp(int prop);
    void AddCount(const ChangeShopItem& offer, float y);
};
