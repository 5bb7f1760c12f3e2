#include "lobby/gifts/share/Comm_AniZhanJiShare.h"

#include "common/MoneyText.h"
#include "common/messages/VK_QvLobbyTipsNode.h"
#include "common/pieces/Pieces.h"
#include "framework/ModalMask.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/VK_QvLobbyLayer.h"

static void AddShareAwardTip(Node* panel, const Node& button) {
    constexpr int kShareWasPaid = 19, kShareText = 68;
    const int coins = DueShareAward();
    if (coins < 1 || !VK_LogicLayer::IFShowHFAndOtherCZ() ||
        VK_QvLobbyLayer::m_iIFLobbyEventAuto.contains(kShareWasPaid))
        return;
    Node* tip = VK_QvLobbyTipsNode::CreateTipsNode(
        FormatText("%s+%s", LobbyText(kShareText), Amount(coins, kShort)),
        {.fontSize = 30, .color = {255, 249, 170}, .side = kArrowLeft, .arrow = 90});
    PutAt(panel, tip, button.getPosition() + Vec2{MiddleOf(button).x + 12, 0}, 10);
}

void Comm_AniZhanJiShare::initAniZhanJiShare(int shareCode, int64_t win, int count, IGameBaseCallBack* host) {
    m_iShareCode = shareCode;
    m_llWin = win;
    m_iCount = count;
    m_pHost = host;
}

void Comm_AniZhanJiShare::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"comm_msg_box_res.plist", "comm_msg_box_word.plist", "VK_lobby_kuang_commmon.plist"});
    AddModalMask(this);
    AddShine();
    Sprite* panel = AddFrame(this, "JVVZ_zjfx_bg2.png", {}, {.z = 1});
    AddShareAwardTip(panel, *AddShareButton(panel, "JVVZ_lb_btn_big_YL.png", "XK_lb_btn_lq.png", {0, -310}));
    AddWin(panel);
    AddCloseButton(panel, "JVVZ_zjfx_btn_close.png", {250, 70});
    GrowFrom(panel, 0.45f, {{0.15f, 1.1f}, {0.12f, 0.9f}, {0.1f, 1}});
}

void Comm_AniZhanJiShare::AddShine() {
    struct Star {
        Vec2 place;
        float small, large;
        float before, after;  // seconds in which it isn't seen
    };
    constexpr Star kStars[] = {{{22, 128}, 0.3f, 0.8f, 0, 0.6f},
                               {{52, 57}, 0.1f, 0.5f, 0.6f, 0},
                               {{-83, 80}, 0.3f, 0.9f, 0.2f, 0.5f}};
    AddFrame(this, "JVVZ_zjfx_light.png", {0, 70})->runAction(RepeatForever::create(RotateBy::create(1, 50)));
    for (const Star& it : kStars) {
        Sprite* star = AddFrame(this, "JVVZ_zjfx_flower_star.png", it.place, {.scale = it.small, .z = 100});
        star->setOpacity(0);
        star->runAction(RepeatForever::create(
            Sequence::create(DelayTime::create(it.before),
                             Spawn::create(FadeIn::create(0.6f), ScaleTo::create(0.6f, it.large)),
                             Spawn::create(FadeOut::create(0.8f), ScaleTo::create(0.8f, it.small)),
                             DelayTime::create(it.after))));
    }
}

void Comm_AniZhanJiShare::AddWin(Node* panel) const {
    constexpr int kGamesText = 92;
    constexpr Color3B kViolet = {169, 124, 253};
    const Vec2 middle = MiddleOf(*panel);
    AddText(panel, LobbyText(kTextTickets), {.size = 24, .color = kViolet, .font = kSystem},
            middle - Vec2{0, 10});
    Sprite* plate = AddFrame(panel, "JVVZ_zjfx_numbg.png", middle - Vec2{0, 110});
    const Label* win =
        AddDigits(plate, "JVVZ_zjfx_num.fnt", Amount(m_llWin, kDigits), MiddleOf(*plate) - Vec2{26, 0});
    AddFrame(plate, "VK_icon_jq_s.png", win->getPosition() + Vec2{MiddleOf(*win).x + 34, -4},
             {.scale = 0.8f});
    AddText(panel, FormatText("%s : %d", LobbyText(kGamesText), m_iCount),
            {.size = 28, .color = kViolet, .font = kSystem}, middle - Vec2{0, 170});
}
