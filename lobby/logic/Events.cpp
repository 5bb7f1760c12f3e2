#include <algorithm>

#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"

namespace {

constexpr int kMostPopupGroups = 9999;
constexpr int kMostLobbyEvents = 20;
constexpr int kMostInviteRows = 100;

void TellBoard(bool haveCome) {
    if (VK_LogicLayer::m_hearOfLobbyEvents) VK_LogicLayer::m_hearOfLobbyEvents(haveCome);
}

}  // namespace

WebMsgResult VK_LogicLayer::SendGetBulletinInfoReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetBulletinInfo).Add(int32_t{1}), way);
}

void VK_LogicLayer::HandleGetBulletinInfo(WebMsgReply& reply, WebMsgResult& result) {
    const int length = std::max(reply.ReadIntAt(16), 0);
    m_strBulletin = reply.ReadText(length);
}

WebMsgResult VK_LogicLayer::SendGetPopupEventConfReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetPopupEventConf), way);
}

void VK_LogicLayer::HandleSendGetPopupEventConfReq(WebMsgReply& reply, WebMsgResult& result) {
    m_vcLoginEvent.clear();
    m_vcReturnEvent.clear();
    const int count = reply.ReadInt();
    if (count < 1 || count > kMostPopupGroups) return;
    m_vcLoginEvent = reply.ReadList<PopupEventGroup>(count);
    m_vcReturnEvent = reply.ReadList<PopupEventGroup>(reply.ReadInt());
}

WebMsgResult VK_LogicLayer::SendGetLobbyEventReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetLobbyEvent).Add(int32_t{1}), way);
}

// Servers may send shorter or longer records than ours.
void VK_LogicLayer::HandleSendGetLobbyEventReq(WebMsgReply& reply, WebMsgResult& result) {
    const int count = reply.ReadIntAt(40), size = reply.ReadInt();
    if (count < 0 || count > kMostLobbyEvents || size <= 0) {
        result.code = 1;
        return;
    }
    m_vcLobbyEvent.clear();
    for (int i = 0; i < count; ++i) {
        const Bytes record = reply.Take(size);
        if (!reply.Ok()) break;
        const auto event = ReadRecord<LobbyEventDataItem>(record, 0);
        if (!m_isEventForPlayer || m_isEventForPlayer(*event)) m_vcLobbyEvent.push_back(*event);
    }
    TellBoard(true);
}

void VK_LogicLayer::RefusedSendGetLobbyEventReq(WebMsgReply& reply, WebMsgResult& result) {
    TellBoard(false);
}

WebMsgResult VK_LogicLayer::SendGetUserInviteHistoryInfo(int page, WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetUserInviteHistoryInfo).Add(page), way);
}

void VK_LogicLayer::HandleSendGetUserInviteHistoryInfo(WebMsgReply& reply, WebMsgResult& result) {
    m_iInviteHistoryInfoPageSize = reply.ReadInt();
    m_iInviteHistoryInfoPageNo = reply.ReadInt();
    m_llInviteAwardTotal = reply.ReadAmount();
    if (m_iInviteHistoryInfoPageNo <= 1) m_vcInviteHistoryInfo.clear();
    const auto rows = reply.ReadList<InviteHistoryInfo>(reply.ReadInt(), kMostInviteRows);
    m_vcInviteHistoryInfo.insert(m_vcInviteHistoryInfo.end(), rows.begin(), rows.end());
}

WebMsgResult VK_LogicLayer::SendCheckInviteActAwardReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebCheckInviteActAward), way);
}

void VK_LogicLayer::HandleSendCheckInviteActAwardReq(WebMsgReply& reply, WebMsgResult& result) {
    m_UserInfo.iInviteAwardState = reply.ReadInt();
}

WebMsgResult VK_LogicLayer::SendInviteActLqReq(int recordId, int kind) {
    return Send(WebMsgRequest(kWebInviteActLq).Add(recordId).Add(kind));
}

// The award is shown as won before it counts.
WebMsgResult VK_LogicLayer::SendWriteSpreaderIDReq(int userId, int& award) {
    return SendAndRead(WebMsgRequest(kWebWriteSpreaderID).Add(userId), [&, userId](WebMsgReply& reply) {
        const int won = reply.ReadInt();
        const int64_t money = reply.ReadAmount();
        if (reply.RefuseIfCut()) return;
        award = won;
        Purse::TakeOver(Purse::kCoins, AddAmount(money, -int64_t{won}));
        m_UserInfo.iSpreaderID = userId;
    });
}

void VK_LogicLayer::SendPresetSpreaderIDReq(const std::string& text) {
    Send(WebMsgRequest(kWebPresetSpreaderID).AddText<64>(text), WebMsgWay::Background());
}

void VK_LogicLayer::SendGuideEventReq(int first, int second) {
    Send(WebMsgRequest(kWebGuideEvent).Add(first).Add(second), WebMsgWay::Background());
}

void VK_LogicLayer::SendPointReq(int point) {
    Send(WebMsgRequest(kWebPoint).Add(point), WebMsgWay::Background());
}
