#include "games/betting/rocket/Rocket_GameTopLayer.h"

#include "games/betting/rocket/Rocket_GameMenu.h"

namespace ns_brrocket {

void Rocket_GameTopLayer::onEnter() {
    BettingTopBar::onEnter();
    Node* plate = AddFrame(this, "rocket_coin_bg.png", AtLeftCorner({-469, 326}));
    AddFrame(plate, kCoinIcon, {26, 31.5f}, {.scale = 0.7f});
    AddShopButton(plate, "rocket_btn_recharge.png", {287, 29});
    Label* coins = CreateDigits("rocket_coin_num_02.fnt", "");
    coins->setColor({251, 223, 32});
    AddMoney(plate, coins, {151, 30}, 200, 5);
    AddMenuButton("rocket_btn_set.png", AtRightCorner({585, 323}));
    AddDelayIcon(
        {.icons = {"rocket_icon_wifi1.png", "rocket_icon_wifi2.png", "rocket_icon_wifi 3.png"},
         .colors = {{{190, 168, 189}, {190, 168, 189}, {232, 79, 79}}},
         .bubble = "rocket_icon_wifi_bg.png",
         .textY = 14,
         .clock = Vec2{25, -2},
         .clockAnchor = {0, 0.5f},
         .clockColor = Color3B::WHITE,
         .createLabel = [](const std::string& text, float size) { return CreateText(text, {size}); }},
        AtRightCorner({548, 277}));
}

Node* Rocket_GameTopLayer::CreateMenu() {
    auto* menu = make<Rocket_GameMenu>();
    menu->initAGameMenu(m_pCallBack.get());
    menu->setPosition(ScreenMiddle());
    return menu;
}

}  // namespace ns_brrocket
