#include "lobby/chat/ui/Lobby_SmallChatLayer.h"

#include "common/BaseText.h"
#include "common/labels/MyTTFLabel.h"
#include "common/pieces/Pieces.h"
#include "lobby/chat/ChatTexts.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/chat/ui/ChatFollower.h"
#include "lobby/logic/ServerTime.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"

namespace {

constexpr ChatLines::Look kStripLook;
constexpr Vec2 kFirstLinePlace{56, 35};

// A win for whose like the player would be paid.
bool IsWorthALike(const CM_ChatMsgInfo& message) {
    const auto win = VipBroadcast::Read(message.m_strContent);
    return LobbyChat().HasVipChannel() && User().iVipChatState >= 1 && win &&
           VK_LogicLayer::IfAllowedGameID(win->gameId);
}

}  // namespace

void Lobby_SmallChatLayer::onEnter() {
    PZGameLayer::onEnter();
    m_pBackground = AddFrame(this, "VK_lb_chat.png");
    ui::Button* button =
        CreateEmptyButton(m_pBackground->getContentSize(), "BtnSmallChat", [this] { OnBtnShowChatLayer(); });
    PutAt(m_pBackground, button, MiddleOf(*m_pBackground));
    m_pLines = PutAt(m_pBackground, ChatLines::create(kStripLook), kFirstLinePlace);
    m_pDot = AddFrame(m_pBackground, kRedDot, {43, 42}, {.z = 100, .name = "Dian"});
    RefreshDot();

    LobbyChat().registerCallBack(this, 2);
    LobbyChat().registerPrivateCallBack(this);
    LobbyChat().registerUnionCallBack(this);
    CallBackPlayerInfoOK();
    SetTimer(kNewsTimer, 2);
    SetTimer(kConnectionTimer, 20);
}

void Lobby_SmallChatLayer::onExit() {
    PZGameLayer::onExit();
    LobbyChat().unregisterFromTalk(this);
    m_bHearsVips = false;
}

void Lobby_SmallChatLayer::CallBackPlayerInfoOK() {
    if (LobbyChat().m_iVipChatOpen != 1 || std::exchange(m_bHearsVips, true)) return;
    AddSheets(this, {"VK_lb_chat_vip_res.plist", "VK_lb_chat_vip_word.plist"});
    LobbyChat().registerVipCallBack(this);
}

void Lobby_SmallChatLayer::OnTimer(int id) {
    switch (id) {
        case kNewsTimer: return RefreshDot();
        case kConnectionTimer: return LobbyChat().ConnectIfDown();
        case kQuizTimer: return CheckQuestionActSmallShow();
    }
}

void Lobby_SmallChatLayer::RefreshDot() { m_pDot->setVisible(LobbyChat().HasUnreadPrivateMsg()); }

void Lobby_SmallChatLayer::CallBackPlayerTalk(const CM_ChatMsgInfo& message) {
    if (m_pVipNotice) return;
    if (message.m_iChatType == kChatVip && IsWorthALike(message)) return ShowVipNotice();
    const auto line = ChatFollower::LineOf(message);
    if (!line) return;
    m_pLines->Add(*line);
    if (line->isPrivate) RefreshDot();
}

void Lobby_SmallChatLayer::ShowVipNotice() {
    constexpr double kQuietSeconds = 600;
    constexpr float kShownSeconds = 5, kGap = 2;
    constexpr int kBigWinText = 105, kLikeItText = 106;
    const VK_QvLobbyLayer* lobby = RunningLobby();
    if (!lobby || lobby->PlayerPlace() != VK_QvLobbyLayer::kInLobby) return;
    const double now = Clock::steadySeconds();
    if (m_dLastVipNotice && now - *m_dLastVipNotice <= kQuietSeconds) return;
    m_dLastVipNotice = now;
    m_pLines->Clear();

    Node* notice = AddGroup(m_pBackground, kFirstLinePlace - Vec2(0, kStripLook.lineGap / 2));
    notice->setName("vip_chat");
    const TextLook vip = {kStripLook.fontSize, kStripLook.privateName, kSystem, kLeft},
                   text = {.size = kStripLook.fontSize, .font = kSystem, .anchor = kLeft};
    float x = WidthOf(AddText(notice, "[VIP]", vip, {0, 10})) + kGap;
    x += WidthOf(AddFrame(notice, "XK_lb_chat_icon_award.png", {x, 10}, {.anchor = kLeft})) + kGap;
    AddText(notice, g_szBaseText[kBigWinText], text, {x, 10});
    AddText(notice, g_szBaseText[kLikeItText], text, {20, -10});
    RemoveAfter(notice, kShownSeconds);
    m_pVipNotice = notice;
}

void Lobby_SmallChatLayer::OnBtnShowChatLayer() const {
    constexpr int kToWorld = 0, kToPrivate = -1, kToVips = -3;
    LogLobbyUse(kUseLobby, kOpensChat);
    if (VK_QvLobbyLayer* lobby = RunningLobby())
        lobby->ShowLobbyChatLayer(m_pVipNotice                        ? kToVips
                                  : LobbyChat().HasUnreadPrivateMsg() ? kToPrivate
                                                                      : kToWorld);
}

void Lobby_SmallChatLayer::CreateQuestionNode() {
    if (m_pQuizBadge || !isRunning()) return;
    m_pQuizBadge = PutAt(m_pBackground, ComMethod::CreateMyCSNode("csd/LobbyChatQuestionActLobbySmall.csb"),
                         MiddleOf(*m_pBackground), 2);
    PutInto(
        FindPart(m_pQuizBadge.get(), "Node_Lobby"), "Node_Text",
        ComMethod::CreateThaiMyTTFOutLineLabelByConf(VK_QvGameTTFText::g_szGameTTFText[kLabelQuiz], 20, 2));
    SetTimer(kQuizTimer, 1);
    CheckQuestionActSmallShow();
}

void Lobby_SmallChatLayer::DeleteQuestionNode() {
    if (m_pQuizBadge) m_pQuizBadge->removeFromParent();
    m_pQuizBadge = nullptr;
    KillTimer(kQuizTimer);
}

void Lobby_SmallChatLayer::CheckQuestionActSmallShow() {
    const Node* badge = m_pQuizBadge.get();
    if (!badge) return;
    const QuestionActBaseInfo& quiz = LobbyChat().m_QuestionActState.base;
    const int left = SecondsToServerTime(quiz.iStartTime);
    const bool isFar = left > quiz.iAnnounceSeconds, hasBegun = left < 0;
    SetShown(badge, "Node_Before", isFar);
    SetShown(badge, "Node_Lobby", !isFar);
    const Node* shown = FindPart(badge, isFar ? "Node_Before" : "Node_Lobby");
    SetText(shown, "Text_Time", ComMethod::GetLeftTimeString(std::max(left, 0)));
    if (isFar) return;
    SetShown(shown, "Text_1", !hasBegun);
    SetShown(shown, "Text_Time", !hasBegun);
    SetShown(shown, "Text_2", hasBegun);
    if (hasBegun) KillTimer(kQuizTimer);
}
