#include "games/holdem/BTHem_GameTopLayer.h"

namespace ns_bouns_them_qv_game {

namespace {

constexpr BubblePlace kChatPlaces[kSeats] = {
    {{20, 25}}, {{-20, 25}, true}, {{-20, 25}, true}, {{-20, 25}, true}, {{20, 25}}};
constexpr TopBarStyle kTopBarStyle{.ring = kRing,
                                   .corner = {560, 255},
                                   .sitDownButton = "VZ_game_tx_bg.png",
                                   .waitTip = "VZ_game_tips_bg.png",
                                   .waitTipY = 140,
                                   .chat = kChatPlaces};

}  // namespace

BTHem_GameTopLayer::BTHem_GameTopLayer() : TableTopBar(kTopBarStyle), Registered(this) {}

DelayIconLook BTHem_GameTopLayer::GetDelayLook() const {
    constexpr Color3B kPale{209, 168, 186};
    return {.icons = {"VK_jjdz_game_icon_wifi3.png", "VK_jjdz_game_icon_wifi2.png",
                      "VK_jjdz_game_icon_wifi1.png"},
            .colors = {kPale, kPale, {255, 38, 94}},
            .bubble = "bonusdz_game_icon_wifi_bottom.png",
            .textY = 14,
            .clock = Vec2{48, 0},
            .clockColor = kPale};
}

void BTHem_GameTopLayer::ShowPass(int place, bool isSelf) {
    constexpr Vec2 kOffsets[kSeats] = {{110, 0}, {110, 0}, {-110, 0}, {-120, -30}, {-110, 0}};
    if (kRing.Has(place))
        ShowPassBubble("dhk", kRing.Position(place, isSelf) + kOffsets[place], kOffsets[place].x < 0);
}

}  // namespace ns_bouns_them_qv_game
