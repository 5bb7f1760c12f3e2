#include "games/betting/missile/Missile_GameTopLayer.h"

#include "games/betting/missile/Missile_GameMenu.h"

namespace ns_brmissile {

void Missile_GameTopLayer::onEnter() {
    BettingTopBar::onEnter();
    Node* plate = AddFrame(this, "XK_missile_top_coin_bg.png", AtLeftCorner({-500, 323}));
    AddFrame(plate, kCoinIcon, {1, 21.5f}, {.scale = 0.7f});
    AddShopButton(plate, "XK_missile_top_coin_add.png", {184, 20});
    AddMoney(plate, CreateText("0", {30}), {92, 21}, 117, 0);
    AddMenuButton("XK_missile_set.png", AtRightCorner({584, 324}));
    AddDelayIcon({.icons = {"XK_missile_wifi_1.png", "XK_missile_wifi_2.png", "XK_missile_wifi_3.png"},
                  .colors = {{{113, 236, 71}, {255, 216, 36}, {216, 0, 0}}},
                  .bubble = "",
                  .clock = std::nullopt,
                  .createLabel = [](const std::string& text,
                                    float) { return CreateText(text, {.size = 18, .font = kMedium}); }},
                 AtRightCorner({500, 331}));
}

Node* Missile_GameTopLayer::CreateMenu() {
    auto* menu = make<Missile_GameMenu>();
    menu->initAGameMenu(m_pCallBack.get());
    menu->setPosition(AtRightCorner({585, 218}));
    return menu;
}

}  // namespace ns_brmissile
