#include "slots/online/table/SlotOnline_GameLogic.h"

#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"

namespace SLOTONLINE_NS {

SlotOnline_GameLogic::SlotOnline_GameLogic() {
    m_vcChatMsgDate.clear();
    m_iSpinNum = 0;
}

SlotOnline_GameLogic* SlotOnline_GameLogic::shareGameLogic() {
    auto* logic = dynamic_cast<SlotOnline_GameLogic*>(CurrentGameLogic());
    return logic ? logic : make<SlotOnline_GameLogic>();
}

void SlotOnline_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    switch (GameMessageType(message)) {
        case kSitRes: return HandleSitDownRes(message);
        case kPlayerLeft: return HandlePlayerLeaveTableNotice(message);
        case kFaceChat: return HandleGameFaceInfo(message);
        case kChatNotice: return HandleChatContentNotice(message);
        default: return Slot_BaseGameLogic::CallBackHandleMainSocketNetMsg(message);
    }
}

// --- seats

void SlotOnline_GameLogic::SendSitReq(int valueA, int serverSeat, int valueC) {
    const SitReq request{.iValueA = valueA, .iValueC = valueC, .cSeat = static_cast<int8_t>(serverSeat)};
    SendMsgToMainSocket(RecordBytes(request), kSitReq);
}

// Loading ends only with a seat. Whoever gets none has nothing waiting here.
void SlotOnline_GameLogic::HandleSitDownRes(Bytes message) {
    const auto answer = ReadRecord<SitRes>(message);
    if (!answer) return;
    if (answer->cResult != 0) return LeaveRoom(false);
    Table().m_iSitResult = answer->iValue;
    m_baseLocalInfo.m_bBaseInfoOK = true;
}

void SlotOnline_GameLogic::HandlePlayerInfoNotice(Bytes message) {
    const auto info = ReadRecord<PlayerInfoMsg>(message);
    if (!info) return;
    const SeatedUsers before = WhoSits();
    if (info->iUserID == m_baseLogicInfo.m_iUserID) TakeOwnSeat(*info, message);
    const int seat = Table().AddPlayerNodeToTable(*info);
    if (SlotOnline_PlayerNode* player = Table().GetPlayer(seat)) FindBetIndex(*player);
    TellSeats(before, seat);
}

// Once he sits, the screen keeps his balance: a record may already hold a win that the reels haven't shown.
void SlotOnline_GameLogic::TakeOwnSeat(const PlayerInfoMsg& info, Bytes message) {
    SlotOnline_TableNode& table = Table();
    if (info.cSeat == kNoSeat) {
        Slot_BaseGameLogic::HandlePlayerInfoNotice(message);
        table.RemoveUser(info.iUserID);
    } else if (!table.IsServerSeat(info.cSeat)) {
        return;
    } else if (table.m_iMyServerPos == kNoSeat) {
        const int highestBet = m_baseLocalInfo.m_iUnLockBetIndex;  // the room may have told it already
        Slot_BaseGameLogic::HandlePlayerInfoNotice(message);
        m_baseLocalInfo.m_iUnLockBetIndex = highestBet;
    }
    table.m_iMyServerPos = info.cSeat;
}

void SlotOnline_GameLogic::FindBetIndex(SlotOnline_PlayerNode& player) {
    const SlotOnline_TableNode::Settings& bets = Table().m_settings;
    for (int index = bets.iMinBetIndex; index <= bets.iMaxBetIndex; ++index) {
        if (bets.iUnitBets[index] != player.m_info.iUnitBet || bets.iBetNums[index] != player.m_info.iBetNum)
            continue;
        player.m_iBetIndex = index;
        return;
    }
}

void SlotOnline_GameLogic::HandlePlayerLeaveTableNotice(Bytes message) {
    const auto notice = ReadRecord<PlayerLeftMsg>(message);
    if (!notice || notice->iResult != 0 || notice->iUserID == m_baseLogicInfo.m_iUserID) return;
    const int seat = Table().FindUserClientTablePos(notice->iUserID);
    if (!Table().SubPlayerNodeToTable(seat)) return Table().RemoveUser(notice->iUserID);
    m_pRoomUILogic.Call(&SlotOnline_MainUILogicInterface::CallBackSubPlayerToTable, seat);
}

SlotOnline_GameLogic::SeatedUsers SlotOnline_GameLogic::WhoSits() {
    SeatedUsers users;
    for (int seat = 0; seat < std::ssize(users); ++seat)
        if (const SlotOnline_PlayerNode* player = Table().GetPlayer(seat))
            users[seat] = +player->m_info.iUserID;
    return users;
}

// One record may move everybody, if it's the player's own.
void SlotOnline_GameLogic::TellSeats(const SeatedUsers& before, int newSeat) {
    const SeatedUsers now = WhoSits();
    for (int seat = 0; seat < std::ssize(now); ++seat) {
        const bool hasChanged = now[seat] != before[seat];
        if (hasChanged && before[seat])
            m_pRoomUILogic.Call(&SlotOnline_MainUILogicInterface::CallBackSubPlayerToTable, seat);
        if (now[seat] && (hasChanged || seat == newSeat))
            m_pRoomUILogic.Call(&SlotOnline_MainUILogicInterface::CallBackAddPlayerToTable, seat);
    }
}

void SlotOnline_GameLogic::ParseGameInfo(int seat, std::span<const int> grid, int gameType,
                                         int wildMultiple) {
    ParseGameInfo(grid, gameType, wildMultiple);
    SlotOnline_PlayerNode* player = Table().GetPlayer(seat);
    if (!player) return;
    player->m_prizeResult = m_pPrizeResult;
    player->m_vcPrizeLines = m_vcPrizeLines;
    player->m_vcLineIndexs = m_vcLineIndexs;
    player->m_mapLineCells = m_mapLineCells;
    player->m_mapLineIndexs = m_mapLineIndexs;
    player->m_vcSlotPrizeLine = m_vcSlotPrizeLine;
}

// --- emotes

void SlotOnline_GameLogic::SendFaceChatReq(int face, int toSeat) {
    const int from = Table().GetServerTablePos(kOwnSeat), to = Table().GetServerTablePos(toSeat);
    if (from == kNoSeat || to == kNoSeat || from == to) return;
    const FaceChatMsg request{.cFromSeat = static_cast<int8_t>(from),
                              .cToSeat = static_cast<int8_t>(to),
                              .cFace = static_cast<int8_t>(face)};
    SendMsgToMainSocket(RecordBytes(request), kFaceChat);
}

void SlotOnline_GameLogic::HandleGameFaceInfo(Bytes message) {
    const auto notice = ReadRecord<FaceChatMsg>(message);
    if (!notice || notice->cResult != 0) return;
    const int from = Table().GetClientTablePos(notice->cFromSeat),
              to = Table().GetClientTablePos(notice->cToSeat);
    if (from != kNoSeat && to != kNoSeat)
        m_pRoomUILogic.Call(&SlotOnline_MainUILogicInterface::CallBackFaceChat, +notice->cFace, from, to);
}

// --- chat

void SlotOnline_GameLogic::SendChatContentMassReq(const std::string& text) {
    if (sizeof(ChatReq) + text.size() > kChatBufferBytes) return;
    m_iLastChatTime = static_cast<int>(Clock::bootSeconds());
    std::string request(AsText(RecordBytes(ChatReq{.iTextBytes = static_cast<int32_t>(text.size())})));
    request += Slot_BaseGlobal::ReplaceMoreNewline(text);
    request.resize(sizeof(ChatReq) + text.size());  // zeros make up for the line breaks that have gone
    SendMsgToMainSocket(AsBytes(request), kChatReq);

    const Slot_BaseLogicInfo& player = m_baseLogicInfo;
    AddChatLine({.m_iUserID = player.m_iUserID,
                 .m_fLevel = player.m_fNowExp,
                 .m_iHeadIndex = player.m_iShowID,
                 .m_iVipLevel = VK_LogicLayer::GetVip(),
                 .m_strNickName = player.m_szNickName,
                 .m_strHeadUrl = player.m_szHeadUrl,
                 .m_strContent = text,
                 .m_bMyself = true});
}

// The player's own lines were made when he sent them.
void SlotOnline_GameLogic::HandleChatContentNotice(Bytes message) {
    const auto notice = ReadRecord<ChatNotice>(message);
    if (!notice || notice->cKind != SlotOnline_ChatMsgInfo::kPlayer) return;
    if (notice->iUserID == m_baseLogicInfo.m_iUserID) return;
    const int offset = notice->iTextOffset, bytes = notice->iTextBytes;
    if (offset < 0 || bytes < 0 || bytes >= kChatBufferBytes || int64_t{offset} + bytes > std::ssize(message))
        return log("chat line dropped: %d bytes at %d in a message of %zu", bytes, offset, message.size());
    const std::string text = ByteReader(message.subspan(offset)).ReadText(bytes);
    AddChatLine({.m_iUserID = notice->iUserID,
                 .m_fLevel = notice->fLevel,
                 .m_iHeadIndex = notice->iHeadIndex,
                 .m_iVipLevel = notice->iVipLevel,
                 .m_iValueA = notice->iValueA,
                 .m_llValueB = notice->llValueB,
                 .m_strNickName = std::string(FirstWord(notice->szNickName)),
                 .m_strContent = Slot_BaseGlobal::ReplaceMoreNewline(text),
                 .m_iHeadFrameID = notice->iHeadFrameID});
}

// The win of somebody at this table is a line of its chat too.
void SlotOnline_GameLogic::HandleCommBullNotice(Bytes message) {
    constexpr int kSlotWin = 3;
    Slot_BaseGameLogic::HandleCommBullNotice(message);
    const auto notice = ReadRecord<CommBullMsg>(message);
    if (!notice || notice->cKind != kSlotWin || Table().FindUserClientTablePos(notice->iUserID) == kNoSeat)
        return;
    const std::string_view name = notice->szNickName;
    AddChatLine(
        {.m_iUserID = notice->iUserID,
         .m_strNickName = std::string(notice->iUserID == m_baseLogicInfo.m_iUserID ? name : FirstWord(name)),
         .m_strContent = notice->szText.Text(),
         .m_iKind = SlotOnline_ChatMsgInfo::kBulletin});
}

void SlotOnline_GameLogic::AddChatLine(SlotOnline_ChatMsgInfo line) {
    constexpr size_t kMostLines = 100;
    m_vcChatMsgDate.push_back(line);
    if (m_vcChatMsgDate.size() > kMostLines) m_vcChatMsgDate.erase(m_vcChatMsgDate.begin());
    line.m_bNewSend = line.m_bMyself;
    m_pRoomUILogic.Call(&SlotOnline_MainUILogicInterface::CallBackPlayerTalk, line);
}

}  // namespace SLOTONLINE_NS
