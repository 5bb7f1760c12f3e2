#include "lobby/chat/ui/Lobby_ChatVipSliderItem.h"

#include "app/BaseGlobal.h"
#include "common/BaseText.h"
#include "common/MoneyText.h"
#include "common/pieces/Pieces.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/chat/ui/LobbyRequests.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/UsageLog.h"

namespace {

// By the style of the banner.
constexpr struct {
    Color3B liked, notLiked;
} kLikeColors[] = {
    {{176, 230, 253}, {43, 100, 147}},
    {{255, 195, 246}, {138, 39, 153}},
    {{255, 218, 153}, {161, 87, 15}},
};

void SqueezeTo(Node* label, float width) {
    if (WidthOf(label) > width) label->setScaleX(width / WidthOf(label));
}

void EnterGameOfWin(int gameId) {
    TellLobby(kCommonCloseChat);
    TellLobby(kCommonCloseSlotLobby);
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackLobbyEvent(kActionGame + gameId);
    LogUse(kUseVipChat, kVipChatLeadsToGame, gameId);
}

}  // namespace

Lobby_ChatVipSliderItem::Lobby_ChatVipSliderItem(const Size& size, const CM_ChatMsgInfo& message)
    : MessageCell(size, message) {
    const auto win = VipBroadcast::Read(message.m_strContent);
    if (!win || win->style < 0 || win->style >= std::ssize(kLikeColors)) return;
    m_win = *win;
    Node* banner = AddStretched(m_pContent, FormatText("XK_chat_VIP_broadcast_bg_0%d.png", win->style + 1),
                                {920, 110}, {}, {.z = 2});
    PlaceBubble(banner);
    if (VK_LogicLayer::IfAllowedGameID(win->gameId)) {
        AddGameIcon(banner);
        AddLikes(banner);
        AddWording(banner);
        GrowForBubble(banner);
        AddTimeBeside(banner, 22);
    }
    AddSender();
}

void Lobby_ChatVipSliderItem::AddGameIcon(Node* banner) const {
    const Vec2 place{77.52f, 55};
    const auto enter = [game = m_win.gameId] { EnterGameOfWin(game); };
    PutAt(banner,
          CreateButton(FormatText("XK_task_icon_%d.png", m_win.gameId), "BtnWinGame", enter, {.zoom = 0}),
          place);
    AddFrame(banner, "XK_chat_VIP_broadcast_icon.png", place);
}

void Lobby_ChatVipSliderItem::AddLikes(Node* banner) {
    constexpr float kGrowSeconds = 5;
    const bool mayLike = m_message.m_iHaveZan == 0;
    AddFrame(banner, "XK_chat_VIP_broadcast_like.png", {857, 70});
    if (mayLike) {
        const std::string picture = FormatText("XK_chat_VIP_broadcast_btn_notlike_0%d.png", m_win.style + 1);
        m_pBtnZan =
            PutAt(banner, CreateButton(picture, "BtnZan", [this] { OnBtnZan(); }, {.zoom = 0}), {867, 55});
    }
    m_pLikes = AddText(banner, {}, {26, Color3B::WHITE, kSystem}, {862, 29});
    m_pLikes->setName("ZanNum");
    RefreshZanNum();
    schedule([this](float) { CountLikes(Random::between(0, 4)); }, "likes", kGrowSeconds);

    if (!mayLike || User().iVipChatState < 1) return;
    m_pReward = AddFrame(banner, "XK_chat_VIP_award_bg.png", {877, 113});
    AddFrame(m_pReward, "XK_chat_VIP_award.png", {16, 25.34f});
    AddText(m_pReward, ComMethod::GetMonyString(LobbyChat().m_iVipZanAward),
            {20, {166, 87, 15}, kSystem, kLeft}, {30, 25.34f});
}

void Lobby_ChatVipSliderItem::AddWording(Node* banner) const {
    constexpr int kHaveWonText = 100, kTryYoursText = 102;
    constexpr int kInGameText = 108, kOneHandText = 109, kWithBonusText = 101;
    constexpr int64_t kShortFrom = 10'000'000;
    constexpr float kX = 151;
    constexpr TextLook kLook = {26, {255, 250, 191}, kSystem, kLeft};
    AddText(banner, g_szBaseText[kHaveWonText], kLook, {kX, 88});
    const std::string coins =
        BaseGlobal::GetMonyString(m_win.amount, m_win.amount < kShortFrom ? kGrouped : kShort);
    Label* amount = AddText(banner, coins, {26, {63, 255, 4}, kSystem, kLeft}, {kX, 54});
    SqueezeTo(amount, 100);

    const int line = m_win.wording == 0 ? kInGameText : m_win.wording == 1 ? kOneHandText : kWithBonusText;
    const std::string where = FormatText(g_szBaseText[line], VK_LogicLayer::GetGameName(m_win.gameId));
    TextLook whereLook = kLook;
    if (m_win.wording == 0) whereLook.size = 24;
    SqueezeTo(AddText(banner, where, whereLook, {kX + WidthOf(amount) + 3, 54}), 565);
    AddText(banner, g_szBaseText[kTryYoursText], kLook, {kX, 23});
}

void Lobby_ChatVipSliderItem::OnBtnZan() {
    if (m_message.m_iHaveZan == 1 || OfferVipIfNeeded()) return;
    m_pBtnZan->setVisible(false);
    m_message.m_iHaveZan = 1;
    CountLikes(1);
    TellLobby(kCommonPayForLike);
}

void Lobby_ChatVipSliderItem::CountLikes(int more) {
    constexpr int kMostLikes = 10'000;
    m_message.m_iZanNum = std::min(m_message.m_iZanNum + more, kMostLikes);
    auto& stored = LobbyChat().m_vcVipMsg;
    const auto found = std::ranges::find(stored, m_message.m_iVipMsgKey, &CM_ChatMsgInfo::m_iVipMsgKey);
    if (found != stored.end()) {
        found->m_iZanNum = m_message.m_iZanNum;
        found->m_iHaveZan = m_message.m_iHaveZan;
    }
    RefreshZanNum();
}

void Lobby_ChatVipSliderItem::RefreshZanNum() {
    const auto& colors = kLikeColors[m_win.style];
    m_pLikes->setColor(m_message.m_iHaveZan == 1 ? colors.liked : colors.notLiked);
    m_pLikes->setString(std::to_string(m_message.m_iZanNum));
    if (m_pReward) m_pReward->setVisible(m_message.m_iHaveZan == 0 && User().iVipChatState >= 1);
}
