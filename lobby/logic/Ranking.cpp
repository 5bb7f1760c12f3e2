#include <algorithm>

#include "framework/Text.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"

namespace {

constexpr int kHour = 3600;

template <class List>
bool IsFresh(const List& list) {
    return !list.rows.empty() && VK_LogicLayer::GetServerTime() - list.iTime < kHour;
}

bool IsJackpotList(int list) { return list == 1 || list == 2; }

}  // namespace

WebMsgResult VK_LogicLayer::SendGetGoldRankingReq(int kind, WebMsgWay way) {
    if (IsFresh(m_AllRankInfo.gold[kind])) return NotSent(1);
    return Send(WebMsgRequest(kWebGetGoldRanking).Add(kind), way);
}

void VK_LogicLayer::HandleSendGetGoldRankingReq(WebMsgReply& reply, WebMsgResult& result) {
    const int own = reply.ReadInt(), kind = reply.ReadInt();
    m_AllRankInfo.iLastGoldKind = kind;
    m_AllRankInfo.gold[kind] = {GetServerTime(), own, reply.ReadList<GoldRankingInfo>(reply.ReadIntAt(28))};
}

WebMsgResult VK_LogicLayer::SendGetSlotRankingReq(int page, WebMsgWay way) {
    if (IsFresh(m_AllRankInfo.slot[page])) return NotSent(1);
    return Send(WebMsgRequest(kWebGetSlotRanking).Add(page), way);
}

// Others are shown with the first of their names only.
void VK_LogicLayer::HandleGetSlotRankingReq(WebMsgReply& reply, WebMsgResult& result) {
    const auto own = reply.Read<GetSlotRankingRes>();
    if (reply.RefuseIfCut()) return;
    auto rows = reply.ReadList<SlotRankingInfo>(own.iCount);
    for (SlotRankingInfo& row : rows) {
        const std::vector<std::string> names = SplitAtAny(row.szNickName, " ");
        if (row.iUserId != m_UserInfo.iUserID && !names.empty()) row.szNickName.Set(names[0]);
    }
    m_AllRankInfo.iLastSlotPage = own.iPage;
    m_AllRankInfo.slot[own.iPage] = {GetServerTime(), own, std::move(rows)};
}

WebMsgResult VK_LogicLayer::SendGetSlotJakpotRankingReq(int list, int gameId, WebMsgWay way) {
    if (IsJackpotList(list) && IsFresh(m_AllRankInfo.jackpots[{list, gameId}])) return NotSent(1);
    return Send(WebMsgRequest(kWebGetSlotJakpotRanking).Add(list).Add(gameId), way);
}

void VK_LogicLayer::HandleGetSlotJakpotRankingReq(WebMsgReply& reply, WebMsgResult& result) {
    const int list = reply.ReadIntAt(32), gameId = reply.ReadInt();
    m_AllRankInfo.lastJackpots = {list, gameId};
    if (!IsJackpotList(list)) return;
    m_AllRankInfo.jackpots[{list, gameId}] = {GetServerTime(), 0,
                                              reply.ReadList<SlotJakpotRankingInfo>(reply.ReadIntAt(52))};
}

// The first list stays for an hour with all its pages, once there is anything in it. The second has one page,
// and that changes quickly.
WebMsgResult VK_LogicLayer::SendGetSlotSelfJakpotRankingReq(int list, int page, WebMsgWay way) {
    if (IsJackpotList(list)) {
        LobbyAllRankInfo::OwnJackpots& own = m_AllRankInfo.ownJackpots[list];
        const int age = GetServerTime() - own.iTime;
        const bool isOld = own.pages.contains(1) && age >= (list == 1 && !own.pages[1].empty() ? kHour : 10);
        if (isOld) {
            own.pages.clear();
            own.iTime = GetServerTime();
        }
        if (isOld || list == 2) page = 1;
        if (own.pages.contains(page)) return NotSent(1);
    }
    return Send(WebMsgRequest(kWebGetSlotSelfJakpotRanking).Add(list).Add(page), way);
}

void VK_LogicLayer::HandleGetSlotSelfJakpotRankingReq(WebMsgReply& reply, WebMsgResult& result) {
    const int list = reply.ReadInt(), pageNum = reply.ReadInt(), page = reply.ReadInt();
    m_AllRankInfo.iLastOwnJackpots = list;
    LobbyAllRankInfo::OwnJackpots& own = m_AllRankInfo.ownJackpots[list];
    own.iLastPage = page;
    own.iPageNum = pageNum;
    if (!IsJackpotList(list)) return;
    if (page == 1) own.iTime = GetServerTime();
    own.pages[page] = reply.ReadList<SlotSelfJakpotRankingInfo>(reply.ReadIntAt(36));
}

WebMsgResult VK_LogicLayer::SendGetUnionRankingReq(WebMsgWay way) {
    if (IsFresh(m_AllRankInfo.unions)) return NotSent(1);
    return Send(WebMsgRequest(kWebGetUnionRanking), way);
}

void VK_LogicLayer::HandleSendGetUnionRankingReq(WebMsgReply& reply, WebMsgResult& result) {
    const auto own = reply.Read<UnionRankingInfo>();
    m_AllRankInfo.unions = {GetServerTime(), own, reply.ReadList<UnionRankingInfo>(reply.ReadInt())};
}

WebMsgResult VK_LogicLayer::SendGetCoinRankRankingReq(int level, WebMsgWay way) {
    if (IsFresh(m_AllRankInfo.coinRank[level])) return NotSent(1);
    return Send(WebMsgRequest(kWebGetCoinRankRanking).Add(level), way);
}

void VK_LogicLayer::HandleSendGetCoinRankRankingReq(WebMsgReply& reply, WebMsgResult& result) {
    const int own = reply.ReadInt();
    m_AllRankInfo.llCoinRankMoney = reply.ReadAmount();
    const int level = reply.ReadIntAt(36);
    m_AllRankInfo.iLastCoinRankLevel = level;
    m_AllRankInfo.coinRank[level] = {GetServerTime(), own,
                                     reply.ReadList<LobbyCoinRankUserInfo>(reply.ReadIntAt(52))};
}

int VK_LogicLayer::GetRankingNum(int userId, int kind) const {
    const auto list = m_AllRankInfo.gold.find(kind);
    if (kind != 0 || list == m_AllRankInfo.gold.end()) return 0;
    const auto row = std::ranges::find(list->second.rows, userId, &GoldRankingInfo::iUserId);
    return row == list->second.rows.end() ? 0 : row->iRankNo;
}
