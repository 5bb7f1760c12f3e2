#include <algorithm>

#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"

namespace {

#pragma pack(push, 1)
struct AwardItem {
    int32_t iPropID;
    int32_t iNum;
};
struct LevelAwardItem {
    int32_t iPropID;
    int64_t llNum;
};
static_assert(sizeof(LevelAwardItem) == 12);
#pragma pack(pop)

void AddUp(const std::vector<LevelAwardItem>& items, int64_t& coins, int64_t& lottery) {
    for (const LevelAwardItem& item : items) {
        if (item.iPropID == kPropCoins) coins = AddAmount(coins, item.llNum);
        if (item.iPropID == kPropLottery) lottery = AddAmount(lottery, item.llNum);
    }
}

int Total(const std::vector<AwardItem>& items, int propId) {
    int total = 0;
    for (const AwardItem& item : items) {
        if (item.iPropID == propId) total = AddAmount(total, item.iNum);
    }
    return total;
}

}  // namespace

WebMsgResult VK_LogicLayer::SendGetLevelAward(int64_t& coins, int64_t& lottery) {
    return SendAndRead(WebMsgRequest(kWebGetLevelAward), [&](WebMsgReply& reply) {
        if (reply.RefuseIfCut(20)) return;
        const int count = reply.ReadInt(), nextLevel = reply.ReadInt(), nextCount = reply.ReadInt();
        reply.Seek(24);
        AddUp(reply.ReadList<LevelAwardItem>(count), coins, lottery);
        m_LevelAward = {.iLevel = nextLevel};
        AddUp(reply.ReadList<LevelAwardItem>(nextCount), m_LevelAward.llMoney, m_LevelAward.llLottery);
    });
}

WebMsgResult VK_LogicLayer::SendGetVipAwardReq(int level, int64_t& coins) {
    return SendAndRead(WebMsgRequest(kWebGetVipAward).Add(level), [&](WebMsgReply& reply) {
        const int64_t won = reply.ReadAmount();
        const int taken = reply.ReadInt();
        if (reply.RefuseIfCut()) return;
        coins = won;
        AddExtraMoney(won);
        m_UserInfo.iVipAwardBits = taken;
    });
}

WebMsgResult VK_LogicLayer::SendGetReliefNewByShare(int& coins, int kind, int gameId) {
    return SendAndRead(WebMsgRequest(kWebGetReliefNewByShare).Add(kind).Add(gameId), [&](WebMsgReply& reply) {
        if (reply.RefuseIfCut(16)) return;
        m_UserInfo.iRemainReliefTimes = reply.ReadInt();
        coins = reply.ReadInt();
        AddExtraMoney(coins);
        SetUserInfoFlagOneBit(19, reply.ReadInt() > 0);
        m_UserInfo.iADReliefNum = reply.ReadInt();
        SetFlag(UserFlag::kReliefByShare, m_UserInfo.iADReliefNum > 0);
        m_UserInfo.iShareReliefNum = AddAmount(m_UserInfo.iShareReliefNum, 1);
    });
}

WebMsgResult VK_LogicLayer::SendGetOtherAwardReq(int kind, OtherAward& award, int gameId) {
    return SendAndRead(WebMsgRequest(kWebGetOtherAward).Add(kind).Add(gameId), [&](WebMsgReply& reply) {
        if (reply.RefuseIfCut(12)) return;
        const auto items = reply.ReadList<AwardItem>(reply.ReadInt());
        award = {.coins = Total(items, kPropCoins),
                 .lottery = Total(items, kPropLottery),
                 .activityCoins = Total(items, kPropActivityCoins)};
    });
}

// It's fetched once.
WebMsgResult VK_LogicLayer::SendGetAwardChangeInfo(WebMsgWay way) {
    if (!m_vcAwardChangeInfo.empty() || !m_LobbyInfo.strExchangeUrl.empty()) return {};
    return Send(WebMsgRequest(kWebGetAwardChangeInfo), way);
}

void VK_LogicLayer::HandleGetAwardChangeInfo(WebMsgReply& reply, WebMsgResult& result) {
    m_LobbyInfo.strExchangeUrl = reply.ReadText(128);
    m_vcAwardChangeInfo = reply.ReadList<AwardChangeInfo>(reply.ReadInt());
    m_LobbyInfo.strExchangeText = reply.ReadText(128);
}

WebMsgResult VK_LogicLayer::SendChangeAwardReq(int awardId, const std::string& code) {
    return SendAndRead(WebMsgRequest(kWebChangeAward).Add(awardId).AddText<20>(code), [](WebMsgReply& reply) {
        reply.Seek(20);
        const int64_t money = reply.ReadAmount(), lottery = reply.ReadAmount();
        if (reply.RefuseIfCut()) return;
        Purse::TakeOver(Purse::kCoins, money);
        Purse::TakeOver(Purse::kTickets, lottery);
    });
}

WebMsgResult VK_LogicLayer::SendGetRelief(int& coins) {
    return SendAndRead(WebMsgRequest(kWebGetRelief), [&](WebMsgReply& reply) {
        if (reply.RefuseIfCut(16)) return;
        m_UserInfo.iRemainReliefTimes = reply.ReadInt();
        coins = reply.ReadInt();
    });
}

WebMsgResult VK_LogicLayer::SendReliefMoneyNum(int& coins) {
    return SendAndRead(WebMsgRequest(kWebReliefMoneyNum), [&](WebMsgReply& reply) {
        if (!reply.RefuseIfCut(12)) coins = m_iReliefMoneyNum = reply.ReadInt();
    });
}

WebMsgResult VK_LogicLayer::SendSingInAward(int& coins) {
    return SendAndRead(WebMsgRequest(kWebSingInAward), [&](WebMsgReply& reply) {
        if (reply.RefuseIfCut(12)) return;
        coins = Total(reply.ReadList<AwardItem>(reply.ReadInt()), kPropCoins);
        m_UserInfo.iSignInSpinNum = 1;
    });
}

WebMsgResult VK_LogicLayer::SendGetWakeUpGiftReq() {
    return SendAndRead(WebMsgRequest(kWebGetWakeUpGift), [](WebMsgReply& reply) {
        if (reply.RefuseIfCut(140)) return;
        m_UserInfo.szWakeUpGift = reply.ReadText(128);
        m_UserInfo.iWakeUpGiftEndTime = AddAmount(GetServerTime(), reply.ReadInt());
    });
}

WebMsgResult VK_LogicLayer::SendGetWakeUpGiftPercentReq(int& percent) {
    return SendAndRead(WebMsgRequest(kWebGetWakeUpGiftPercent), [&](WebMsgReply& reply) {
        if (!reply.RefuseIfCut(12)) percent = m_UserInfo.iWakeUpGiftPercent = reply.ReadInt();
    });
}
