#include "games/zuzadu/ZuZaduJL_GameTopLayer.h"

namespace ns_zuzadujl_qv_game {

namespace {

constexpr BubblePlace kChatPlaces[kSeats] = {{{80, 48}}, {{60, 68}}, {{-80, 48}, true}, {{-75, 14}, true}};
constexpr TopBarStyle kTopBarStyle{.ring = kRing,
                                   .corner = {544, 255},
                                   .sitDownButton = "VZ_game_tx_bg.png",
                                   .waitTip = "VZ_game_tips_bg.png",
                                   .waitTipY = 140,
                                   .chat = kChatPlaces};

}  // namespace

ZuZaduJL_GameTopLayer::ZuZaduJL_GameTopLayer() : TableTopBar(kTopBarStyle), Registered(this) {}

void ZuZaduJL_GameTopLayer::onTouchesBegan(const std::vector<Touch*>& touches, Event* event) {
    if (m_pGameCallBack) m_pGameCallBack->CallBackSetTuoGuan(false);
    TableTopBar::onTouchesBegan(touches, event);
}

// The veil also hears the touches that tiles and buttons behind it take.
void ZuZaduJL_GameTopLayer::AddAutoPlayVeil(Node* overlay) {
    TableTopBar::AddAutoPlayVeil(overlay);
    auto* listener = EventListenerTouchOneByOne::create();
    listener->onTouchBegan = [this](Touch*, Event*) {
        if (m_pGameCallBack) m_pGameCallBack->CallBackSetTuoGuan(false);
        return false;
    };
    getEventDispatcher()->addEventListenerWithSceneGraphPriority(listener, overlay);
}

void ZuZaduJL_GameTopLayer::ShowPass(int place, bool isOwn) {
    constexpr Vec2 kOffsets[kSeats] = {{110, 0}, {110, 0}, {-110, 0}, {-120, -30}};
    if (kRing.Has(place))
        ShowPassBubble("vorn_viz_EFF_tips", kRing.Position(place, isOwn) + kOffsets[place],
                       place >= kRightPlace);
}

}  // namespace ns_zuzadujl_qv_game
