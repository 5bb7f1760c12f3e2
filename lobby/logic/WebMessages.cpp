#include <algorithm>
#include <utility>

#include "app/hooks/PurchaseHooks.h"
#include "common/BaseText.h"
#include "common/messages/RunBlocking.h"
#include "framework/FormatText.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "platform/OsApiBase.h"

std::span<const WebMessage> WebMessages() {
    using enum WebMessage::Rule;
    using L = VK_LogicLayer;
    constexpr unsigned kLogin = kNetwork | kOfflineMinus1 | kSendsAlways;
    static constexpr WebMessage kMessages[] = {
        {kWebAppActivate, 340, "SendAppActivate"},
        {kWebCheckVerUpdateInfo, 148, "SendCheckVerUpdateInfo", kLogin, &L::HandleSendCheckVerUpdateInfo},
        {kWebGetGameConf, 148, "SendGetGameConfReq", kLogin | kTellsBody, &L::HandleSendGetGameConfReq},
        {kWebThirdUserLogin, 1828, "SendThirdUserLogin", kLogin, &L::HandleSendThirdUserLogin},
        {kWebGetRoomOnlineNum, 152, "SendGetRoomOnlineNum", kNetwork, &L::HandleGetRoomOnlineNum},
        {kWebGetRelief, 148, "SendGetRelief"},
        {kWebSingInAward, 148, "SendSingInAward"},
        {kWebGetUserGameInfo, 152, "SendGetUserGameInfo", kNetwork, &L::HandleGetUserGameInfo},
        {kWebSetUserInfo, 220, "SendSetUserInfo"},
        {kWebFriendExchangeMoney, 156, "SendFriendExchangeMoney"},
        {kWebGetProxyInfoFromServer, 168, "SendGetProxyInfoFromServer", kNetwork,
         &L::HandleGetProxyInfoFromServer},
        {kWebFindUserNowGame, 152, "SendFindUserNowGame"},
        {kWebRefreshUserKeyInfo, 148, "RefreshUserKeyInfo"},
        {kWebGameEventLog, 380, "SendGameEventLogReq"},
        {kWebGetHaveFriendSendNum, 148, "SendGetHaveFriendSendNum", kNetwork, &L::HandleGetHaveFriendSendNum},
        {kWebChangeAward, 172, "SendChangeAwardReq", kNetwork | kPays | kCosts},
        {kWebGetAwardChangeInfo, 148, "SendGetAwardChangeInfo", kNetwork, &L::HandleGetAwardChangeInfo},
        {kWebPresetSpreaderID, 212, "SendPresetSpreaderIDReq"},
        {kWebWriteSpreaderID, 152, "SendWriteSpreaderIDReq", kNetwork | kPays},
        {kWebRefreshUserInfo, 148, "SendRefreshUserInfo", kNetwork | kIsList, &L::HandleRefreshUserInfo},
        {kWebGetPhoneBindInfo, 148, "SendGetPhoneBindInfo", kFailsMinus1, &L::HandleGetPhoneBindInfo},
        {kWebGetCheckCode, 172, "SendGetCheckCode", kFailsMinus1 | kKeepsText},
        {kWebPhoneBind, 176, "SendPhoneBind", kFailsMinus1 | kPays},
        {kWebUserJWDInfo, 212, "SendUserJWDInfoReq"},
        {kWebGetUserMailInfo, 168, "SendGetUserMailInfo", kNetwork | kAwaited, &L::HandleSendGetUserMailInfo},
        {kWebCheckNewMail, 148, "SendCheckNewMailReq", kNetwork, &L::HandleSendCheckNewMailReq},
        {kWebUserMoneyd, 168, "SendUserMoneydReq", kNetwork | kPays | kCosts},
        {kWebGetSendLog, 148, "SendGetSendLogReq", kNetwork},
        {kWebCommThirdUserLogin, 1560, "SendCommThirdUserLogin", kLogin, &L::HandleSendCommThirdUserLogin},
        {kWebNewSetUserInfo, 668, "SendNewSetUserInfo",
         kNetwork | kSendsAlways | kTellsCode | kPays | kAwaited, &L::HandleSendNewSetUserInfo},
        {kWebGetGoldRanking, 164, "SendGetGoldRankingReq", 0, &L::HandleSendGetGoldRankingReq},
        {kWebUpNextSingleLocalInfo, 176, "UpNextSingleLocalInfo"},
        {kWebSetSecondPwd, 236, "SendSetSecondPwdReq", kNetwork | kPays},
        {kWebLoginSecondPwd, 212, "SendLoginSecondPwdReq", kNetwork},
        {kWebGetVipAward, 152, "SendGetVipAwardReq", kNetwork | kPays},
        {kWebGetFriendInfo, 148, "SendGetFriendInfo", kNetwork | kIsList, &L::HandleGetFriendInfo},
        {kWebGameFriendMutualMoney, 156, "SendGameFriendMutualMoney", kNetwork | kPays},
        {kWebGetFBFriendInfo, 152, "SendGetFBFriendInfo", kNetwork, &L::HandleGetFBFriendInfo},
        {kWebApplyGameFriend, 408, "SendApplyGameFriend"},
        {kWebGetGameFDApplyUserInfo, 148, "SendGetGameFDApplyUserInfo", kNetwork,
         &L::HandleGetGameFDApplyUserInfo},
        {kWebSetGameFriendRelation, 156, "SendSetGameFriendRelationReq", kNetwork | kChanges},
        {kWebGetGameFDApplyLog, 148, "SendGetGameFDApplyLog", kNetwork, &L::HandleGetGameFDApplyLog},
        {kWebReliefMoneyNum, 148, "SendReliefMoneyNum", kNetwork},
        {kWebGetSlotRanking, 164, "SendGetSlotRankingReq", 0, &L::HandleGetSlotRankingReq},
        {kWebCheckFriendRoomCode, 152, "SendCheckFriendRoomCode", kFailsMinus1, nullptr,
         &L::RefusedCheckFriendRoomCode},
        {kWebGetLevelAward, 148, "SendGetLevelAward", kPays},
        {kWebGetReliefNewByShare, 156, "SendGetReliefNewByShare", kPays},
        {kWebPoint, 152, "SendPointReq"},
        {kWebGuideEvent, 156, "SendGuideEventReq"},
        {kWebSearchUserInfo, 152, "SendSearchUserInfoReq", kNetwork | kAwaited,
         &L::HandleSendSearchUserInfoReq},
        {kWebCheckInviteActAward, 148, "SendCheckInviteActAwardReq", kNetwork,
         &L::HandleSendCheckInviteActAwardReq},
        {kWebInviteActLq, 156, "SendInviteActLqReq", kNetwork | kPays},
        {kWebGetWakeUpGift, 148, "SendGetWakeUpGiftReq"},
        {kWebGetWakeUpGiftPercent, 148, "SendGetWakeUpGiftPercentReq"},
        {kWebSaveUserFireBaseInfo, 408, "SendSaveUserFireBaseInfo", kNetwork | kSendsAlways},
        {kWebTJBXConfig, 148, "SendTJBXConfigReq"},
        {kWebTJBXGetBoxReward, 152, "SendTJBXGetBoxRewardReq", kPays},
        {kWebGetUserInviteHistoryInfo, 152, "SendGetUserInviteHistoryInfo", kNetwork,
         &L::HandleSendGetUserInviteHistoryInfo},
        {kWebUserIDPwdLogin, 276, "SendUserIDPwdLogin", kLogin, &L::HandleSendUserIDPwdLogin},
        {kWebOldPhoneCheck, 192, "SendOldPhoneCheck", kFailsMinus1},
        {kWebGetActCoin, 152, "SendGetActCoinReq", 0, &L::HandleSendGetActCoinReq},
        {kWebGetUserProp, 156, "SendGetUserPropReq", kIsList, &L::HandleGetUserPropReq},
        {kWebUserShowOffInfo, 152, "SendUserShowOffInfo", 0, &L::HandleUserShowOffInfo},
        {kWebUserUsedProp, 160, "SendUserUsedPropReq"},
        {kWebGetGrowthFundsConfigInfo, 148, "SendGetGrowthFundsConfigInfoReq", kNetwork},
        {kWebGetGrowthFundsAward, 152, "SendGetGrowthFundsAward"},
        {kWebChooseGrowthFunds, 152, "SendChooseGrowthFundsReq"},
        {kWebUserDeviceInfoReport, 1128, "SendUserDeviceInfoReportReq"},
        {kWebGetThirdChargeInfo, 148, "SendGetThirdChargeInfoReq", kNetwork,
         &L::HandleGetThirdChargeInfoInfoReq},
        {kWebMoneySafeLock, 152, "SendMoneySafeLockReq", kNetwork},
        {kWebRecordGameStateNew2, 200, "RecordGameStateNew2", kCanWait},
        {kWebGuestLogin, 836, "SendGuestLogin", kLogin, &L::HandleSendGuestLogin},
        {kWebUserLogin, 772, "SendUserLogin", kLogin, &L::HandleSendUserLogin},
        {kWebSSSTy, 216, "SendSSSTyReq"},
        {kWebChangCode, 180, "SendChangCode", kPays},
        {kWebGetSlotJakpotRanking, 168, "SendGetSlotJakpotRankingReq", 0, &L::HandleGetSlotJakpotRankingReq},
        {kWebGetSlotSelfJakpotRanking, 172, "SendGetSlotSelfJakpotRankingReq", 0,
         &L::HandleGetSlotSelfJakpotRankingReq},
        {kWebGetMailAward, 168, "SendGetMailAwardReq", kNetwork | kSendsAlways | kPays | kAwaited,
         &L::HandleSendGetMailAwardReq},
        {kWebSetDeleteAccountState, 148, "SendSetDeleteAccountStateReq"},
        {kWebGetLobbyEvent, 180, "SendGetLobbyEventReq", 0, &L::HandleSendGetLobbyEventReq,
         &L::RefusedSendGetLobbyEventReq},
        {kWebPayTurnTableConfig, 152, "SendPayTurnTableConfigReq", kNetwork,
         &L::HandlePayTurnTableConfigInfo},
        {kWebPayTurnTableSpin, 148, "SendPayTurnTableSpinReq", kNetwork | kPays | kAwaited,
         &L::HandledPayTurnTableSpinReq},
        {kWebGetPayTurnTableBull, 148, "SendGetPayTurnTableBullReq", kNetwork, &L::HandleGetPayTurnTableBull},
        {kWebPayTurnTableUserInfo, 148, "SendPayTurnTableUserInfoReq", kNetwork | kCounted,
         &L::HandlePayTurnTableUserInfo},
        {kWebSearchUnionInviteInfo, 148, "SendSearchUnionInviteInfoReq", 0,
         &L::HandledSearchUnionInviteInfoReq},
        {kWebSearchUnion, 180, "SendSearchUnionReq", kNetwork},
        {kWebJoinUnion, 156, "SendJoinUnionReq", kNetwork},
        {kWebCreateUnion, 180, "SendCreateUnionReq", kNetwork | kPays | kCosts},
        {kWebGethUnionBaseInfo, 148, "SendGethUnionBaseInfoReq", 0, &L::HandledGethUnionBaseInfoReq},
        {kWebGethUnionTaskInfo, 148, "SendGethUnionTaskInfoReq", kIsList, &L::HandledGethUnionTaskInfoReq,
         &L::RefusedGethUnionTaskInfoReq},
        {kWebUnionGetTaskReward, 152, "SendUnionGetTaskRewardReq", kNetwork | kPays},
        {kWebGethUnionStoreInfo, 148, "SendGethUnionStoreInfoReq", 0, &L::HandledGethUnionStoreInfoReq},
        {kWebGetUnionStoreHistory, 148, "SendGetUnionStoreHistoryReq", kNetwork},
        {kWebUnionStoreCunQu, 160, "SendUnionStoreCunQuReq", kNetwork | kPays | kCosts},
        {kWebOperateUnionMember, 156, "SendOperateUnionMemberReq", kNetwork},
        {kWebGetUnionBlackOrApplyList, 152, "SendGetUnionBlackOrApplyList", kNetwork,
         &L::HandledGetUnionBlackOrApplyListReq},
        {kWebOperateUnionSetInfo, 396, "SendOperateUnionSetInfoReq", kNetwork | kPays | kCosts},
        {kWebUnionCunBoxInfo, 148, "SendUnionCunBoxInfoReq", kNetwork},
        {kWebPackageUseProp, 156, "SendPackageUsePropReq", kNetwork | kPays | kCosts},
        {kWebUnionQuitAndDismiss, 152, "SendUnionQuitAndDismissReq", kNetwork},
        {kWebGetOtherAward, 204, "SendGetOtherAwardReq", kPays},
        {kWebShopChangeProp, 152, "SendShopChangePropReq", kNetwork | kPays | kCosts},
        {kWebCommonGetActivityInfo, 292, "CommonGetActivityInfoReq",
         kNetwork | kOfflineMinus1 | kCounted | kSendsAlways, &L::HandleCommonGetActivityInfo},
        {kWebYunDaoDraw, 148, "SendYunDaoDrawReq", kNetwork | kPays | kCosts},
        {kWebYunDaoReplace, 152, "SendYunDaoReplaceReq", kNetwork},
        {kWebGethUnionBoxInfo, 148, "SendGethUnionBoxInfoReq", 0, &L::HandledGethUnionBoxInfoReq},
        {kWebUnionGetBoxReward, 152, "SendUnionGetBoxRewardReq", kNetwork | kPays},
        {kWebGetUnionRanking, 148, "SendGetUnionRankingReq", 0, &L::HandleSendGetUnionRankingReq},
        {kWebGetYunDaoGiftConf, 148, "SendGetYunDaoGiftConfReq", kCounted, &L::HandledGetYunDaoGiftConfReq},
        {kWebYunDaoDingZhi, 176, "SendYunDaoDingZhiReq", kNetwork},
        {kWebGetSendInfo, 152, "SendGetSendInfoReq", kNetwork},
        {kWebGetCoinRankRanking, 160, "SendGetCoinRankRankingReq", kAwaited,
         &L::HandleSendGetCoinRankRankingReq},
        {kWebGetPopupEventConf, 148, "SendGetPopupEventConfReq", kCounted | kAnyEcho,
         &L::HandleSendGetPopupEventConfReq},
        {kWebWheelSigninInfo, 148, "SendWheelSigninInfoReq", kNetwork | kAwaited,
         &L::HandledWheelSigninInfoReq},
        {kWebWheelSigninSpin, 184, "SendWheelSigninSpinReq", kNetwork | kPays | kAwaited,
         &L::HandledWheelSigninSpinReq, &L::HandleRefusedWheelSpin},
        {kWebGetShopChangeConf, 148, "GetShopChangeConfReq", kNetwork | kCounted,
         &L::HandledShopChangeConfReq, &L::RefusedShopChangeConfReq},
        {kWebGetSlotsChallengeSign, 148, "SendGetSlotsChallengeSignReq", kPays | kCosts},
        {kWebGetSlotsChallengeConf, 148, "SendGetSlotsChallengeConfReq", kNetwork | kAwaited,
         &L::HandleGetSlotsChallengeConf},
        {kWebGetSlotsChallengeRank, 148, "SendGetSlotsChallengeRankReq", kNetwork | kAwaited,
         &L::HandleGetSlotsChallengeRank},
        {kWebGetSlotsChallengeMyInfo, 148, "SendGetSlotsChallengeMyInfoReq", kNetwork,
         &L::HandleGetSlotsChallengeMyInfo},
        {kWebGetBulletinInfo, 156, "SendGetBulletinInfoReq", kNetwork | kCounted, &L::HandleGetBulletinInfo},
        {kWebCustomSelfImgUrl, 148, "SendCustomSelfImgUrlReq", kNetwork | kCounted,
         &L::HandleCustomSelfImgUrl},
        {kWebGetCoinRank, 148, "SendGetCoinRankReq", kNetwork | kOfflineMinus1, &L::HandleGetCoinRankInfo},
        {kWebGetCoinActSettlementInfo, 148, "SendGetCoinActSettlementInfoReq",
         kNetwork | kOfflineMinus1 | kPays, &L::HandleGetCoinActSettlementInfo},
        {kWebGetCoinActInfo, 148, "SendGetCoinActInfoReq", kNetwork | kOfflineMinus1 | kCounted,
         &L::HandleGetCoinActInfo, &L::RefusedGetCoinActInfo},
        {kWebGetDigDigCof, 148, "SendGetDigDigCofReq", kNetwork | kAwaited, &L::HandleGetDigDigCof},
        {kWebGetDigDigLevelInfo, 156, "SendGetDigDigLevelInfoReq", kNetwork | kAwaited,
         &L::HandleGetDigDigLevelInfo},
        {kWebGetDigDigCheckTouch, 160, "SendGetDigDigCheckTouchReq", kNetwork | kAwaited,
         &L::HandleGetDigDigCheckTouchInfo},
        {kWebGetDigDigJp, 156, "SendGetDigDigJpReq", kNetwork | kPays | kAwaited, &L::HandleGetDigDigJpInfo},
        {kWebGetDigDigUserNodeInfo, 148, "SendGetDigDigUserNodeInfoReq", kNetwork | kAwaited,
         &L::HandleGetDigDigUserNodeInfo},
        {kWebIslandInfo, 148, "SendIslandInfoReq", kCounted, &L::HandleSendIslandInfoReq},
        {kWebGetIslandReward, 156, "SendGetIslandRewardReq", kNetwork | kPays | kCosts},
        {kWebTaskWheelConfig, 148, "SendTaskWheelConfigReq", kNetwork | kCounted | kIsList,
         &L::HandleSendTaskWheelConfig},
        {kWebTaskWheelSpin, 148, "SendTaskWheelSpinReq", kNetwork | kPays | kAwaited,
         &L::HandleSendTaskWheelSpinReq},
        {kWebFinishTaskWheel, 152, "SendFinishTaskWheelReq", kNetwork | kChanges},
        {kWebGetFeatureCardInfo, 148, "SendGetFeatureCardInfoReq", kNetwork | kCounted | kAwaited,
         &L::HandleGetFeatureCardInfo},
    };
    return kMessages;
}

namespace {

constexpr int kBlockingSeconds = 10, kPayingSeconds = 30;
constexpr int kKeptSeconds = 15;     // how long a connection is used again
constexpr int kSilentReply = -9999;  // the server wants nobody to hear of it

// The login can't be touched until it has heard of these.
bool IsAwaitedByLogin(int type) {
    constexpr WebMsgType kTypes[] = {kWebCheckVerUpdateInfo, kWebGetGameConf,    kWebThirdUserLogin,
                                     kWebCommThirdUserLogin, kWebUserIDPwdLogin, kWebGuestLogin,
                                     kWebUserLogin};
    return std::ranges::find(kTypes, type) != std::end(kTypes);
}

WebMsgResult JudgeFailure(const WebMessage& message, Bytes reply, int error) {
    using enum WebMessage::Rule;
    if (message.rules & kFailsMinus1) return {-1, FormatText("%s[%d]", g_szBaseText[kLineNoServer], error)};
    if ((message.rules & kTellsBody) && !reply.empty()) {
        return {1, FormatText("%s code[%d] [%s]", g_szBaseText[kLineNoServer], error, AsText(reply))};
    }
    const bool tellsCode = !message.handle || (message.rules & (kTellsCode | kTellsBody));
    return {1, tellsCode ? NetworkError(error) : g_szBaseText[kLineNoServer]};
}

// What the head of a reply says. A page that a network shows in place of the answer looks like a refusal of
// another message.
WebMsgResult Judge(const WebMessage& message, Bytes reply) {
    using enum WebMessage::Rule;
    ByteReader reader(reply);
    const auto head = reader.Read<TXCommonRes>();
    const bool needsNoEcho = (message.rules & kAnyEcho) && head.iResult == 0;
    const bool isAnswer = reader.Ok() && (head.iMsgType == message.type || needsNoEcho);
    WebMsgResult result{isAnswer ? head.iResult : kNoUsableReply};
    // What belongs to another message is no text for the player.
    if (head.iResult != 0 || (message.rules & kKeepsText)) result.text = reader.ReadText(reader.Left());
    return result;
}

// Whether the server may have acted on a request, and nobody knows how.
bool IsAnswerLost(int error, int result) {
    return error == 0 ? result == kNoUsableReply : error != kWebOffline && error != kWebNoUrl;
}

// Whether the server may have paid what the records don't have.
bool MayMissAward(int error, bool wasAccepted, int result) {
    if (IsAnswerLost(error, result)) return true;
    return error == 0 && (result == kGivenBefore || (wasAccepted && result != 0));
}

}  // namespace

WebMsgResult VK_LogicLayer::Send(WebMsgRequest request, WebMsgWay way) {
    return SendBy(std::move(request), way, {});
}

WebMsgResult VK_LogicLayer::SendAndRead(WebMsgRequest request, const ReadReply& read) {
    return SendBy(std::move(request), {}, read);
}

WebMsgResult VK_LogicLayer::SendBy(WebMsgRequest request, WebMsgWay way, const ReadReply& read) {
    using enum WebMessage::Rule;
    const int type = request.Type();
    const WebMessage* message = FindWebMessage(type);
    if (!message) return NotSent();
    if ((message->rules & kNetwork) && OsApiBase::shareOsApi()->GetNetStatusID() == OsApiBase::kOffline) {
        return {message->rules & kOfflineMinus1 ? -1 : 1, NetworkError(kNoUsableReply), true};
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
    if (!message) return {kNoUsableReply};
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
        result = {kNoUsableReply};
    }
    if (error == 0 && result.code != kNoUsableReply) {
        m_answeredMessages.insert(type);
    } else if (type == kWebPhoneBind) {
        m_answeredMessages.erase(kWebGetPhoneBindInfo);  // it may have changed that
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
        const std::string text = WebMsgRequest(message->type).AddBytes(AsBytes(request.body)).Finish();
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
