#include <algorithm>
#include <utility>

#include "app/hooks/PurchaseHooks.h"
#include "common/BaseText.h"
#include "common/messages/RunBlocking.h"
#include "framework/FormatText.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

std::span<const WebMessage> WebMessages() {
    using enum WebMessage::Rule;
    using L = VK_LogicLayer;
    constexpr unsigned kLogin = kNetwork | kOfflineMinus1 | kSendsAlways;
    static constexpr WebMessage kMessages[] = {
        {1, 340, "SendAppActivate"},
        {2, 148, "SendCheckVerUpdateInfo", kLogin, &L::HandleSendCheckVerUpdateInfo},
        {3, 148, "SendGetGameConfReq", kLogin | kTellsBody, &L::HandleSendGetGameConfReq},
        {5, 1828, "SendThirdUserLogin", kLogin, &L::HandleSendThirdUserLogin},
        {9, 152, "SendGetRoomOnlineNum", kNetwork, &L::HandleGetRoomOnlineNum},
        {16, 148, "SendGetRelief"},
        {17, 148, "SendSingInAward"},
        {19, 152, "SendGetUserGameInfo", kNetwork, &L::HandleGetUserGameInfo},
        {21, 220, "SendSetUserInfo"},
        {22, 156, "SendFriendExchangeMoney"},
        {23, 168, "SendGetProxyInfoFromServer", kNetwork, &L::HandleGetProxyInfoFromServer},
        {32, 152, "SendFindUserNowGame"},
        {34, 148, "RefreshUserKeyInfo"},
        {35, 380, "SendGameEventLogReq"},
        {36, 148, "SendGetHaveFriendSendNum", kNetwork, &L::HandleGetHaveFriendSendNum},
        {37, 172, "SendChangeAwardReq", kNetwork | kPays | kCosts},
        {38, 148, "SendGetAwardChangeInfo", kNetwork, &L::HandleGetAwardChangeInfo},
        {39, 212, "SendPresetSpreaderIDReq"},
        {40, 152, "SendWriteSpreaderIDReq", kNetwork | kPays},
        {41, 148, "SendRefreshUserInfo", kNetwork | kIsList, &L::HandleRefreshUserInfo},
        {42, 148, "SendGetPhoneBindInfo", kFailsMinus1, &L::HandleGetPhoneBindInfo},
        {43, 172, "SendGetCheckCode", kFailsMinus1 | kKeepsText},
        {44, 176, "SendPhoneBind", kFailsMinus1 | kPays},
        {45, 212, "SendUserJWDInfoReq"},
        {46, 168, "SendGetUserMailInfo", kNetwork | kAwaited, &L::HandleSendGetUserMailInfo},
        {47, 148, "SendCheckNewMailReq", kNetwork, &L::HandleSendCheckNewMailReq},
        {50, 168, "SendUserMoneydReq", kNetwork | kPays | kCosts},
        {52, 148, "SendGetSendLogReq", kNetwork},
        {53, 1560, "SendCommThirdUserLogin", kLogin, &L::HandleSendCommThirdUserLogin},
        {54, 668, "SendNewSetUserInfo", kNetwork | kSendsAlways | kTellsCode | kPays | kAwaited,
         &L::HandleSendNewSetUserInfo},
        {55, 164, "SendGetGoldRankingReq", 0, &L::HandleSendGetGoldRankingReq},
        {57, 176, "UpNextSingleLocalInfo"},
        {64, 236, "SendSetSecondPwdReq", kNetwork | kPays},
        {65, 212, "SendLoginSecondPwdReq", kNetwork},
        {67, 152, "SendGetVipAwardReq", kNetwork | kPays},
        {71, 148, "SendGetFriendInfo", kNetwork | kIsList, &L::HandleGetFriendInfo},
        {72, 156, "SendGameFriendMutualMoney", kNetwork | kPays},
        {73, 152, "SendGetFBFriendInfo", kNetwork, &L::HandleGetFBFriendInfo},
        {80, 408, "SendApplyGameFriend"},
        {81, 148, "SendGetGameFDApplyUserInfo", kNetwork, &L::HandleGetGameFDApplyUserInfo},
        {82, 156, "SendSetGameFriendRelationReq", kNetwork | kChanges},
        {83, 148, "SendGetGameFDApplyLog", kNetwork, &L::HandleGetGameFDApplyLog},
        {87, 148, "SendReliefMoneyNum", kNetwork},
        {89, 164, "SendGetSlotRankingReq", 0, &L::HandleGetSlotRankingReq},
        {96, 152, "SendCheckFriendRoomCode", kFailsMinus1, nullptr, &L::RefusedCheckFriendRoomCode},
        {98, 148, "SendGetLevelAward", kPays},
        {99, 156, "SendGetReliefNewByShare", kPays},
        {101, 152, "SendPointReq"},
        {102, 156, "SendGuideEventReq"},
        {103, 152, "SendSearchUserInfoReq", kNetwork | kAwaited, &L::HandleSendSearchUserInfoReq},
        {104, 148, "SendCheckInviteActAwardReq", kNetwork, &L::HandleSendCheckInviteActAwardReq},
        {106, 156, "SendInviteActLqReq", kNetwork | kPays},
        {107, 148, "SendGetWakeUpGiftReq"},
        {108, 148, "SendGetWakeUpGiftPercentReq"},
        {110, 408, "SendSaveUserFireBaseInfo", kNetwork | kSendsAlways},
        {111, 148, "SendTJBXConfigReq"},
        {112, 152, "SendTJBXGetBoxRewardReq", kPays},
        {114, 152, "SendGetUserInviteHistoryInfo", kNetwork, &L::HandleSendGetUserInviteHistoryInfo},
        {115, 276, "SendUserIDPwdLogin", kLogin, &L::HandleSendUserIDPwdLogin},
        {116, 192, "SendOldPhoneCheck", kFailsMinus1},
        {125, 152, "SendGetActCoinReq", 0, &L::HandleSendGetActCoinReq},
        {126, 156, "SendGetUserPropReq", kIsList, &L::HandleGetUserPropReq},
        {127, 152, "SendUserShowOffInfo", 0, &L::HandleUserShowOffInfo},
        {128, 160, "SendUserUsedPropReq"},
        {129, 148, "SendGetGrowthFundsConfigInfoReq", kNetwork},
        {130, 152, "SendGetGrowthFundsAward"},
        {131, 152, "SendChooseGrowthFundsReq"},
        {135, 1128, "SendUserDeviceInfoReportReq"},
        {136, 148, "SendGetThirdChargeInfoReq", kNetwork, &L::HandleGetThirdChargeInfoInfoReq},
        {137, 152, "SendMoneySafeLockReq", kNetwork},
        {144, 200, "RecordGameStateNew2", kCanWait},
        {145, 836, "SendGuestLogin", kLogin, &L::HandleSendGuestLogin},
        {146, 772, "SendUserLogin", kLogin, &L::HandleSendUserLogin},
        {148, 216, "SendSSSTyReq"},
        {151, 180, "SendChangCode", kPays},
        {152, 168, "SendGetSlotJakpotRankingReq", 0, &L::HandleGetSlotJakpotRankingReq},
        {153, 172, "SendGetSlotSelfJakpotRankingReq", 0, &L::HandleGetSlotSelfJakpotRankingReq},
        {154, 168, "SendGetMailAwardReq", kNetwork | kSendsAlways | kPays | kAwaited,
         &L::HandleSendGetMailAwardReq},
        {158, 148, "SendSetDeleteAccountStateReq"},
        {159, 180, "SendGetLobbyEventReq", 0, &L::HandleSendGetLobbyEventReq,
         &L::RefusedSendGetLobbyEventReq},
        {160, 152, "SendPayTurnTableConfigReq", kNetwork, &L::HandlePayTurnTableConfigInfo},
        {161, 148, "SendPayTurnTableSpinReq", kNetwork | kPays | kAwaited, &L::HandledPayTurnTableSpinReq},
        {162, 148, "SendGetPayTurnTableBullReq", kNetwork, &L::HandleGetPayTurnTableBull},
        {163, 148, "SendPayTurnTableUserInfoReq", kNetwork | kCounted, &L::HandlePayTurnTableUserInfo},
        {164, 148, "SendSearchUnionInviteInfoReq", 0, &L::HandledSearchUnionInviteInfoReq},
        {165, 180, "SendSearchUnionReq", kNetwork},
        {166, 156, "SendJoinUnionReq", kNetwork},
        {167, 180, "SendCreateUnionReq", kNetwork | kPays | kCosts},
        {168, 148, "SendGethUnionBaseInfoReq", 0, &L::HandledGethUnionBaseInfoReq},
        {169, 148, "SendGethUnionTaskInfoReq", kIsList, &L::HandledGethUnionTaskInfoReq,
         &L::RefusedGethUnionTaskInfoReq},
        {170, 152, "SendUnionGetTaskRewardReq", kNetwork | kPays},
        {171, 148, "SendGethUnionStoreInfoReq", 0, &L::HandledGethUnionStoreInfoReq},
        {172, 148, "SendGetUnionStoreHistoryReq", kNetwork},
        {173, 160, "SendUnionStoreCunQuReq", kNetwork | kPays | kCosts},
        {174, 156, "SendOperateUnionMemberReq", kNetwork},
        {175, 152, "SendGetUnionBlackOrApplyList", kNetwork, &L::HandledGetUnionBlackOrApplyListReq},
        {176, 396, "SendOperateUnionSetInfoReq", kNetwork | kPays | kCosts},
        {177, 148, "SendUnionCunBoxInfoReq", kNetwork},
        {178, 156, "SendPackageUsePropReq", kNetwork | kPays | kCosts},
        {179, 152, "SendUnionQuitAndDismissReq", kNetwork},
        {180, 204, "SendGetOtherAwardReq", kPays},
        {181, 152, "SendShopChangePropReq", kNetwork | kPays | kCosts},
        {183, 292, "CommonGetActivityInfoReq", kNetwork | kOfflineMinus1 | kCounted | kSendsAlways,
         &L::HandleCommonGetActivityInfo},
        {184, 148, "SendYunDaoDrawReq", kNetwork | kPays | kCosts},
        {185, 152, "SendYunDaoReplaceReq", kNetwork},
        {190, 148, "SendGethUnionBoxInfoReq", 0, &L::HandledGethUnionBoxInfoReq},
        {191, 152, "SendUnionGetBoxRewardReq", kNetwork | kPays},
        {192, 148, "SendGetUnionRankingReq", 0, &L::HandleSendGetUnionRankingReq},
        {194, 148, "SendGetYunDaoGiftConfReq", kCounted, &L::HandledGetYunDaoGiftConfReq},
        {195, 176, "SendYunDaoDingZhiReq", kNetwork},
        {196, 152, "SendGetSendInfoReq", kNetwork},
        {197, 160, "SendGetCoinRankRankingReq", kAwaited, &L::HandleSendGetCoinRankRankingReq},
        {198, 148, "SendGetPopupEventConfReq", kCounted | kAnyEcho, &L::HandleSendGetPopupEventConfReq},
        {199, 148, "SendWheelSigninInfoReq", kNetwork | kAwaited, &L::HandledWheelSigninInfoReq},
        {200, 184, "SendWheelSigninSpinReq", kNetwork | kPays | kAwaited, &L::HandledWheelSigninSpinReq,
         &L::HandleRefusedWheelSpin},
        {201, 148, "GetShopChangeConfReq", kNetwork | kCounted, &L::HandledShopChangeConfReq,
         &L::RefusedShopChangeConfReq},
        {202, 148, "SendGetSlotsChallengeSignReq", kPays | kCosts},
        {203, 148, "SendGetSlotsChallengeConfReq", kNetwork | kAwaited, &L::HandleGetSlotsChallengeConf},
        {204, 148, "SendGetSlotsChallengeRankReq", kNetwork | kAwaited, &L::HandleGetSlotsChallengeRank},
        {205, 148, "SendGetSlotsChallengeMyInfoReq", kNetwork, &L::HandleGetSlotsChallengeMyInfo},
        {206, 156, "SendGetBulletinInfoReq", kNetwork | kCounted, &L::HandleGetBulletinInfo},
        {207, 148, "SendCustomSelfImgUrlReq", kNetwork | kCounted, &L::HandleCustomSelfImgUrl},
        {4112, 148, "SendGetCoinRankReq", kNetwork | kOfflineMinus1, &L::HandleGetCoinRankInfo},
        {4113, 148, "SendGetCoinActSettlementInfoReq", kNetwork | kOfflineMinus1 | kPays,
         &L::HandleGetCoinActSettlementInfo},
        {4114, 148, "SendGetCoinActInfoReq", kNetwork | kOfflineMinus1 | kCounted, &L::HandleGetCoinActInfo,
         &L::RefusedGetCoinActInfo},
        {4115, 148, "SendGetDigDigCofReq", kNetwork | kAwaited, &L::HandleGetDigDigCof},
        {4116, 156, "SendGetDigDigLevelInfoReq", kNetwork | kAwaited, &L::HandleGetDigDigLevelInfo},
        {4117, 160, "SendGetDigDigCheckTouchReq", kNetwork | kAwaited, &L::HandleGetDigDigCheckTouchInfo},
        {4118, 156, "SendGetDigDigJpReq", kNetwork | kPays | kAwaited, &L::HandleGetDigDigJpInfo},
        {4119, 148, "SendGetDigDigUserNodeInfoReq", kNetwork | kAwaited, &L::HandleGetDigDigUserNodeInfo},
        {4120, 148, "SendIslandInfoReq", kCounted, &L::HandleSendIslandInfoReq},
        {4121, 156, "SendGetIslandRewardReq", kNetwork | kPays | kCosts},
        {4122, 148, "SendTaskWheelConfigReq", kNetwork | kCounted | kIsList, &L::HandleSendTaskWheelConfig},
        {4123, 148, "SendTaskWheelSpinReq", kNetwork | kPays | kAwaited, &L::HandleSendTaskWheelSpinReq},
        {4124, 152, "SendFinishTaskWheelReq", kNetwork | kChanges},
        {4125, 148, "SendGetFeatureCardInfoReq", kNetwork | kCounted | kAwaited,
         &L::HandleGetFeatureCardInfo},
    };
    return kMessages;
}

namespace {

constexpr int kBlockingSeconds = 10, kPayingSeconds = 30;
constexpr int kKeptSeconds = 15;     // how long a connection is used again
constexpr int kWrongReply = -999;    // also: there's no network
constexpr int kSilentReply = -9999;  // the server wants nobody to hear of it
constexpr int kPaidBefore = 226;
constexpr int kPhoneInfo = 42, kBindPhone = 44;

// The login can't be touched until it has heard of these.
bool IsAwaitedByLogin(int type) {
    constexpr int kTypes[] = {2, 3, 5, 53, 115, 145, 146};
    return std::ranges::find(kTypes, type) != std::end(kTypes);
}

WebMsgResult JudgeFailure(const WebMessage& message, Bytes reply, int error) {
    using enum WebMessage::Rule;
    if (message.rules & kFailsMinus1) return {-1, FormatText("%s[%d]", g_szBaseText[3], error)};
    if ((message.rules & kTellsBody) && !reply.empty()) {
        return {1, FormatText("%s code[%d] [%s]", g_szBaseText[3], error, AsText(reply))};
    }
    const bool tellsCode = !message.handle || (message.rules & (kTellsCode | kTellsBody));
    return {1, tellsCode ? NetworkError(error) : g_szBaseText[3]};
}

// What the head of a reply says. A page that a network shows in place of the answer looks like a refusal of
// another message.
WebMsgResult Judge(const WebMessage& message, Bytes reply) {
    using enum WebMessage::Rule;
    ByteReader reader(reply);
    const auto head = reader.Read<TXCommonRes>();
    const bool needsNoEcho = (message.rules & kAnyEcho) && head.iResult == 0;
    const bool isAnswer = reader.Ok() && (head.iMsgType == message.type || needsNoEcho);
    WebMsgResult result{isAnswer ? head.iResult : kWrongReply};
    // What belongs to another message is no text for the player.
    if (head.iResult != 0 || (message.rules & kKeepsText)) result.text = reader.ReadText(reader.Left());
    return result;
}

// Whether the server may have acted on a request, and nobody knows how.
bool IsAnswerLost(int error, int result) {
    return error == 0 ? result == kWrongReply : error != kWebOffline && error != kWebNoUrl;
}

// Whether the server may have paid what the records don't have.
bool MayMissAward(int error, bool wasAccepted, int result) {
    if (IsAnswerLost(error, result)) return true;
    return error == 0 && (result == kPaidBefore || (wasAccepted && result != 0));
}

}  // namespace

WebMsgResult VK_LogicLayer::Send(WebMsgRequest request, WebMsgWay way, const ReadReply& read) {
    using enum WebMessage::Rule;
    const int type = request.Type();
    const WebMessage* message = FindWebMessage(type);
    if (!message) return NotSent();
    if ((message->rules & kNetwork) && OsApiBase::shareOsApi()->GetNetStatusID() == 0) {
        return {message->rules & kOfflineMinus1 ? -1 : 1, NetworkError(kWrongReply), true};
    }
    const std::string text = request.Finish();
    const std::string body = text.substr(sizeof(TXWebMsgHead));
    const bool mayJoin = way.Listener() && !(message->rules & kSendsAlways);
    if (mayJoin && AddWebMsgTypeInterface(type, body, way.Listener()->ListenerId())) return {};
    if (way.IsBlocking() && (message->rules & kCosts) && m_iOpenPayment != 0) {
        const int open = m_iOpenPayment;
        const WebMsgResult asked = AskInsteadOfPaying();
        if (open == type || m_iOpenPayment != 0) return asked;
    }
    if (message->rules & kCounted) ++m_iWaitHttpMsgNum;
    if (message->rules & (kPays | kChanges)) ++m_iListChanges;
    if (way.IsBlocking()) return SendAndWait(*message, text, read);
    AsyncWebMsgInfo info{type, body};
    if (way.Listener()) info.listeners = {way.Listener()->ListenerId()};
    Post(std::move(info), text);
    return {};
}

WebMsgResult VK_LogicLayer::SendAndWait(const WebMessage& message, const std::string& text,
                                        const ReadReply& read) {
    const bool pays = message.rules & WebMessage::kPays;
    if (message.rules & WebMessage::kCosts) m_llCoinsBeforePayment = m_UserInfo.iMoney;
    PZWebClient* client = PZWebClient::shareWebClient();
    client->SetBlockTimeOut(pays ? kPayingSeconds : kBlockingSeconds);  // whatever a script has set
    // What breaks a kept connection makes the client send again, though the server may have been paid.
    client->SetBlockConnectionKeepAlive(pays ? 0 : kKeptSeconds);
    std::string reply;
    const int error = AskServer(m_LobbyInfo.szHttpURL, text, reply);
    client->SetBlockTimeOut(kBlockingSeconds);
    client->SetBlockConnectionKeepAlive(kKeptSeconds);
    const bool hasGoneOut = client->HasBlockGoneOut();
    WebMsgResult result = HandleReply(message.type, AsBytes(reply), error, read);
    result.isOpen = (message.rules & WebMessage::kCosts) && hasGoneOut && IsAnswerLost(error, result.code);
    if (result.isOpen) AskAboutPayment(message.type);
    return result;
}

void VK_LogicLayer::Post(AsyncWebMsgInfo info, const std::string& text) {
    const int type = info.type;
    info.changes = m_iListChanges;
    m_vcWebMsgTypeInterface.push_back(std::move(info));
    m_bIsPosting = true;
    PostToServer(m_LobbyInfo.szHttpURL, text, type);
    m_bIsPosting = false;
}

WebMsgResult VK_LogicLayer::HandleReply(int type, Bytes reply, int error, const ReadReply& read) {
    const WebMessage* message = FindWebMessage(type);
    if (!message) return {kWrongReply};
    if (message->rules & WebMessage::kCounted) m_iWaitHttpMsgNum = std::max(m_iWaitHttpMsgNum - 1, 0);

    WebMsgReply body(error ? Bytes() : reply);
    WebMsgResult result = error ? JudgeFailure(*message, reply, error) : Judge(*message, reply);
    result.isLost = error != 0;
    const bool isAccepted = result.Ok();
    if (!result.Ok()) {
        // The text may be about the player's phone.
        log("%s rt[%d], a text of %zu characters", message->name.data(), result.code, result.text.size());
        if (message->refused) (this->*message->refused)(body, result);
    } else if (message->handle) {
        (this->*message->handle)(body, result);
    } else if (read) {
        read(body);
    }
    if (body.IsRefused()) {
        log("%s: the reply ends after %zu bytes", message->name.data(), reply.size());
        result = {kWrongReply};
    }
    if (error == 0 && result.code != kWrongReply) {
        m_answeredMessages.insert(type);
    } else if (type == kBindPhone) {
        m_answeredMessages.erase(kPhoneInfo);  // it may have changed that
    }
    if ((message->rules & WebMessage::kPays) && MayMissAward(error, isAccepted, result.code))
        PurchaseHooks::checkBalance();
    return result;
}

// What listeners do, such as asking again, concerns the next reply.
void VK_LogicLayer::CallBackAsyncHttpRes(Bytes data, const std::string&, int tag, int err) {
    const WebMessage* message = FindWebMessage(tag);
    const unsigned rules = message ? message->rules : 0;
    AsyncWebMsgInfo request = TakeRequest(tag);
    // Requests for which the game waits overtake those in the background.
    if (err == 0 && (rules & WebMessage::kIsList) && request.changes != m_iListChanges) {
        const std::string text = WebMsgRequest(tag).AddBytes(AsBytes(request.body)).Finish();
        return Post(std::move(request), text);
    }
    const std::vector<uint64_t>& listeners = request.listeners;
    const WebMsgResult result = HandleReply(tag, data, err);
    if (result.code == kSilentReply && !IsAwaitedByLogin(tag)) return;
    bool isHeard = false;
    for (const uint64_t id : listeners) {
        const WeakListener<IWebMsgInterface> listener(IWebMsgInterface::Find(id));
        isHeard |= listener.get() != nullptr;
        listener.Call(&IWebMsgInterface::CallBackHandleWebMsg, tag, result.code, result.text);
    }
    if ((rules & WebMessage::kPays) && result.Ok() && !listeners.empty() && !isHeard)
        PurchaseHooks::checkBalance();
}

bool VK_LogicLayer::AddWebMsgTypeInterface(int type, std::string_view body, uint64_t listener) {
    const auto found = std::ranges::find_if(m_vcWebMsgTypeInterface, [&](const AsyncWebMsgInfo& request) {
        return request.type == type && request.body == body;
    });
    if (found == m_vcWebMsgTypeInterface.end()) return false;
    if (std::ranges::find(found->listeners, listener) == found->listeners.end())
        found->listeners.push_back(listener);
    return true;
}

// The worker serves requests in their order. One that can't be sent is answered while it's posted.
VK_LogicLayer::AsyncWebMsgInfo VK_LogicLayer::TakeRequest(int type) {
    std::vector<AsyncWebMsgInfo>& requests = m_vcWebMsgTypeInterface;
    const auto found = std::exchange(m_bIsPosting, false)
                           ? std::prev(requests.end())
                           : std::ranges::find(requests, type, &AsyncWebMsgInfo::type);
    if (found == requests.end()) return {.type = type, .changes = m_iListChanges};
    AsyncWebMsgInfo request = std::move(*found);
    requests.erase(found);
    return request;
}

void VK_LogicLayer::FillTXWebMsgHead(int type, int time, std::span<uint8_t> message) {
    FillWebMsgHead(message, type, time);
}

int VK_LogicLayer::AskServer(const std::string& url, const std::string& message, std::string& reply) {
    return PZWebClient::shareWebClient()->BlockGetWebsiteContent(url, reply, message);
}

void VK_LogicLayer::PostToServer(const std::string& url, const std::string& message, int type) {
    const unsigned rules = FindWebMessage(type)->rules;
    PZWebClient::shareWebClient()->AsyncGetWebsiteContent(
        url, this, type, message, rules & WebMessage::kCanWait, rules & WebMessage::kAwaited);
}
