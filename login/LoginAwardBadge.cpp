#include "login/LoginAwardBadge.h"

#include "common/ComMethod.h"

void AddLoginAwardBadge(const ui::Button* button, int coins, float above) {
    constexpr const char* kName = "fb_award";
    if (!button || coins < 1) return;
    for (Sprite* look : button->GetBtnSpritePointer()) {
        if (!look || look->getContentSize().width <= 0) continue;
        look->removeChildByName(kName);
        auto* badge = Sprite::createWithSpriteFrameName("VK_loading_btn_jb.png");
        badge->setAnchorPoint({1, 1});
        badge->setPosition(look->getContentSize().width + 4, look->getContentSize().height + above);
        badge->setScale(0.9f);
        look->addChild(badge, 0, kName);

        auto* amount =
            Label::createWithBMFont("vorn_loading_num.fnt", ComMethod::GetMonyString(coins, 0, true));
        amount->setRotation(45);
        amount->setAdditionalKerning(-3);
        amount->setPosition(45, 54);
        ComMethod::SetLabelScaleByMaxWidth(amount, 60);
        badge->addChild(amount);
    }
}
