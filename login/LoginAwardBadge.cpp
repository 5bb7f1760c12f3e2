#include "login/LoginAwardBadge.h"

#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"

void AddLoginAwardBadge(const ui::Button* button, int coins, float above) {
    constexpr const char* kName = "fb_award";
    if (!button || coins < 1) return;
    for (Sprite* look : button->GetBtnSpritePointer()) {
        if (!look || look->getContentSize().width <= 0) continue;
        look->removeChildByName(kName);
        Node* badge = AddFrame(look, "VK_loading_btn_jb.png", CornerOf(*look) + Vec2(4, above),
                               {.scale = 0.9f, .anchor = {1, 1}, .name = kName});
        Label* amount = AddDigits(badge, "vorn_loading_num.fnt",
                                  ComMethod::GetMonyString(coins, kShort, true), {45, 54}, {.kerning = -3});
        amount->setRotation(45);
        ComMethod::SetLabelScaleByMaxWidth(amount, 60);
    }
}
