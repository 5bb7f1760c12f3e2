/*
 * Handles the 777 room's messages, from the bet settings and the result of a spin to the coins and
 * big wins of other seats. SendGameStartReq sets m_bAwaitsResult, and a result is taken only while
 * it is set; TakeResult then bounds and stores the record, adds to the unpaid win and parses the
 * symbols before the screen is told to show them. The last settings and result are static, shared
 * by whoever reads them. Big wins of other seats wait in a queue, which SendQueFaceUI works
 * through one at a time while m_bFaceBusy is false.
 */
#include "slots/online/vu777/VU777Zavoda_GameLogic.h"

#include <algorithm>

#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "lobby/logic/records/Shop.h"
#include "slots/framework/shared/Slot_BaseGlobal.h"

namespace SLOTONLINE_NS {

// The two records are static and outlive a logic object, so a new one clears them. LoadGameConf is
// named with its class because a virtual call in a constructor doesn't reach a derived class
// anyway.
VU777Zavoda_GameLogic::VU777Zavoda_GameLogic() {
    constexpr int kSeats = 5;
    Table().SetTablePlayerMax(kSeats);
    Table().Reset();
    m_baseInfo = {};
    m_gameInfo = {};
    VU777Zavoda_GameLogic::LoadGameConf("slot_crazy7_cf.conf");
}

// The cast gives null both when there is no current logic and when it belongs to another room;
// then a new one is made, whose constructor empties the stored settings and result.
VU777Zavoda_GameLogic* VU777Zavoda_GameLogic::shareGameLogic() {
    auto* logic = dynamic_cast<VU777Zavoda_GameLogic*>(CurrentGameLogic());
    return logic ? logic : make<VU777Zavoda_GameLogic>();
}

void VU777Zavoda_GameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    switch (GameMessageType(message)) {
        case kSlotBaseInfo: return HandleBaseInfoNotice(message);
        case kSlotGameInfo: return HandleGameInfoNotice(message);
        case kBigWinNotice: return HandleBigWinInfoNotice(message);
        case kPlayerCoinsNotice: return HandlePlayerGameInfoNotice(message);
        default: return SlotOnline_GameLogic::CallBackHandleMainSocketNetMsg(message);
    }
}

// --- pays

void VU777Zavoda_GameLogic::LoadGameConf(const std::string& fileName) {
    SlotOnline_GameLogic::LoadGameConf(fileName);
    // Cleared first, so that no pay of an earlier load stays where this file has no entry.
    m_iMixedPays = {};
    for (int row = 0; row < kMixes; ++row) {
        std::string pays;
        GetValueStr(pays, FormatText("ITEM_PRIZES_MIX_%d", row), fileName, "MAIN");
        // A row is filled for at most kMixColumns columns, however many the machine has; with
        // three columns that is 0 to 2.
        Slot_BaseGlobal::ParseRateStrInfo(
            pays, std::span(m_iMixedPays[row]).first(std::min(m_iColCount, kMixColumns)), 0);
    }
}

int VU777Zavoda_GameLogic::GetItemPrizes(int symbol, int column) const {
    const bool isThere = symbol >= 0 && symbol < m_iItemCount && column >= 0 && column < m_iColCount;
    return isThere ? m_iItemPrizes[symbol][column] : -1;
}

int VU777Zavoda_GameLogic::GetItemPrizesMix(int row, int column) const {
    return row >= 0 && row < kMixes && column >= 0 && column < kMixColumns ? m_iMixedPays[row][column] : -1;
}

// The span must hold at least kSymbolReels ids. Two sevens and a bar give a count of 2, neither
// full nor zero, and so kAnySymbols. A blank isn't told apart here; getPrizeLines1 gives up on a
// blank before it asks.
VU777Zavoda_GameLogic::Mix VU777Zavoda_GameLogic::MixOf(std::span<const int> symbols) {
    const auto sevens =
        std::ranges::count_if(symbols.first(kSymbolReels), [](int id) { return id <= kLastSeven; });
    return sevens == kSymbolReels ? kAnySevens : sevens == 0 ? kAnyBars : kAnySymbols;
}

// Any three symbols pay.
void VU777Zavoda_GameLogic::getPrizeLines1() {
    SlotSymbols counts = {};
    bool isComplete = false;
    for (int column = 0; column < m_iColCount; ++column) {
        const int cell = getPos(column, 0), symbol = getItemId(cell);
        if (symbol <= kBlank || symbol >= m_iItemCount) break;
        if (judgeGridDisabled(cell)) continue;
        ++counts[symbol];
        // Only the last column can make the line complete. With three columns, a blank in column 1
        // ends the loop while this is still false, and nothing is paid.
        isComplete = column == m_iColCount - 1;
    }
    if (!isComplete) return;

    Slot_BasePrizeResult& result = m_pPrizeResult;
    // Each symbol with enough copies writes the same entry, so the one with the highest id stays.
    for (int symbol = 0; symbol < m_iItemCount; ++symbol)
        if (counts[symbol] >= m_iBaseNums[symbol])
            result.stPrizeItem[0] = {.iLineType = counts[symbol], .iItemId = symbol, .iCount = 1};
    const SlotCells& grid = result.iResult;
    // Three equal symbols have a pay of their own and never fall back to the mix: 2, 2, 2 takes
    // GetItemPrizes(2, 2), while 2, 2, 3 takes the row that MixOf names.
    const bool areEqual = grid[0] == grid[1] && grid[1] == grid[2];
    result.llTotalPrize = areEqual ? GetItemPrizes(grid[0], 2) : GetItemPrizesMix(MixOf(grid), 2);
    result.iPrizeItemCount = 1;
    std::fill_n(result.iWinPos.begin(), kSymbolReels, 1);
}

// --- the spin

void VU777Zavoda_GameLogic::HandleBaseInfoNotice(Bytes message) {
    const auto info = ReadRecord<VU777Zavoda_BaseInfo>(message);
    // With an unreadable record the old settings stay, and no seat is asked for.
    if (!info) return;
    m_baseInfo = *info;
    BaseInfoBase base{.iUnitBet = info->iUnitBet,
                      .iBetNum = info->iBetNum,
                      .iBetMultiple = info->iBetMultiple,
                      .iMaxBetIndex = info->iMaxBetIndex,
                      .iMinBetIndex = info->iMinBetIndex};
    std::ranges::copy(m_baseInfo.iBigWinMultiple, base.iBigWinMultiple);
    std::ranges::copy(m_baseInfo.autoSpinSetting, base.autoSpinSetting);
    std::ranges::copy(m_baseInfo.iBetNums, base.iBetNums);
    std::ranges::copy(m_baseInfo.iUnitBets, base.iUnitBets);

    // Here the bet that he has is always open to him, and only a seat ends loading.
    Slot_BaseLocalInfo& local = m_baseLocalInfo;
    // Both values are kept across SetBaseInfoBase and put back afterwards, as that call works on
    // the same local record.
    const bool isSeated = local.m_bBaseInfoOK;
    const int unlocked = std::exchange(local.m_iUnLockBetIndex, -1);
    SetBaseInfoBase(base);
    local.m_bBaseInfoOK = isSeated;
    // A negative index stays as it is. Otherwise it is raised to the current bet: unlocked 3 with
    // bet index 5 becomes 5.
    local.m_iUnLockBetIndex = unlocked < 0 ? unlocked : std::max(unlocked, local.m_iBetIndex);
    SetBaseInfoBaseEx(message.subspan(sizeof(VU777Zavoda_BaseInfo)));
    SendSitReq(0, kNoSeat, 0);
}

int VU777Zavoda_GameLogic::SendGameStartReq(int isFree, int unitBet, int betNum) {
    // Set before the request goes out, because HandleGameInfoNotice drops a result that finds it
    // false.
    m_bAwaitsResult = true;
    const Slot_GameStartReq request{
        .iFreeGame = isFree, .iUnitBet = unitBet, .iBetNum = betNum, .iBetMultiple = m_baseInfo.iBetMultiple};
    return SendMsgToMainSocket(RecordBytes(request), kSlotStartReq);
}

// In place of a result that can't be read the reels stop on blanks, and spin no more by themselves.
void VU777Zavoda_GameLogic::HandleGameInfoNotice(Bytes message) {
    // The extra information begins inside the record, at llAddMoney, and runs to the end of the
    // message.
    constexpr size_t kExtraInfo = offsetof(VU777Zavoda_GameInfo, llAddMoney);
    // The exchange uses up the request, so a second result for the same spin is dropped and its
    // money isn't added twice.
    if (!std::exchange(m_bAwaitsResult, false)) return log("result dropped: no spin has asked for it");
    const auto info = ReadRecord<VU777Zavoda_GameInfo>(message);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::UpdateLastSpinTime);
    // The result is stored before the screen is called, so that the screen finds the new one in
    // m_gameInfo.
    TakeResult(info.value_or(VU777Zavoda_GameInfo{}));
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackGameInfoNotice);
    if (info)
        return m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackCommExtrInfoNotice,
                                   message.subspan(kExtraInfo));
    m_baseLocalInfo.EndAutoSpins("the result can't be read");
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackResultLost);
}

void VU777Zavoda_GameLogic::TakeResult(const VU777Zavoda_GameInfo& info) {
    constexpr int kMostRespins = 10;  // they only show what has been paid, and the symbols give five at most
    // The reference is to m_gameInfo, not to the parameter, so the corrections below change the
    // stored record.
    VU777Zavoda_GameInfo& result = m_gameInfo = info;
    for (int32_t& symbol : result.iIcons) symbol = std::clamp(symbol, kBlank, kSlotSymbols);
    result.iFeature = std::max<int>(result.iFeature, kNoFeature);
    // With a respin feature, 12 respins become 10 and -1 becomes 0; with a lower feature the count
    // is 0 whatever was sent.
    result.iRespinsLeft =
        result.iFeature >= kFeatureRespin ? std::clamp(result.iRespinsLeft, 0, kMostRespins) : 0;
    // Wins add up until TakeUnpaidWin collects them, and a negative amount counts as 0. The unary
    // plus passes a copy of the value, so that std::max takes no reference to the record's field.
    m_llUnpaidWin = AddAmount(m_llUnpaidWin, std::max<int64_t>(+result.llAddMoney, 0));
    CountResult(GetLastResult(), m_baseLocalInfo.m_baseInfo);
    ParseGameInfo(result.iIcons, 0, 1);
    ParseResultFlag(0);
}

SlotResult VU777Zavoda_GameLogic::GetLastResult() const {
    const VU777Zavoda_GameInfo& info = m_gameInfo;
    // If a respin result has llWinMoney 200 and llAddMoney 1000, the win here is 200, while the
    // unpaid win has grown by 1000.
    return {.addLevel = info.fAddLevel,
            .grid = info.iIcons,
            .win = info.iFeature >= kFeatureRespin ? +info.llWinMoney : +info.llAddMoney};
}

// One coin that has found no symbol goes onto a feature.
void VU777Zavoda_GameLogic::ParseResultFlag(int gameType) {
    SlotOnline_GameLogic::ParseResultFlag(gameType);
    if (m_gameInfo.iFeature == kNoFeature) return;
    // PutActCoins works on the same flags, so those of the symbol reels are kept and put back;
    // only the feature reel's flag is left from the second round.
    const SlotCells onSymbols = m_iResultFlag;
    PutActCoins({kFeatureReel});
    std::copy_n(onSymbols.begin(), kSymbolReels, m_iResultFlag.begin());
}

// --- the other seats

void VU777Zavoda_GameLogic::ChangeMoney(int seat, int64_t coins) {
    SlotOnline_PlayerNode* player = Table().GetPlayer(seat);
    // The own balance isn't changed from here; a notice for that seat is ignored, like one for an
    // empty seat.
    if (!player || player->IsMyself()) return;
    player->SetMoney(coins);
    m_pRoomUILogic.Call(&SlotOnline_MainUILogicInterface::CallBackMoneyChangeNotice, seat, coins);
}

void VU777Zavoda_GameLogic::HandlePlayerGameInfoNotice(Bytes message) {
    if (const auto notice = ReadRecord<PlayerCoinsMsg>(message))
        ChangeMoney(Table().GetClientTablePos(notice->cSeat), notice->llMoney);
}

void VU777Zavoda_GameLogic::HandleBigWinInfoNotice(Bytes message) {
    const auto notice = ReadRecord<BigWinMsg>(message);
    if (!notice) return;
    const int seat = Table().GetClientTablePos(notice->cSeat), gift = notice->iGift;
    // A tier of 3 with 2 tens is level 23. The product is taken in 64 bits, before AddAmount
    // brings it back to int.
    const int level = AddAmount<int>(notice->iTier, int64_t{10} * notice->iTens);
    if (seat == kNoSeat || level == 0) return;
    ChangeMoney(seat, notice->llMoney);
    // The own big win goes straight to the screen, without the queue and even while m_bFaceBusy is
    // set.
    if (seat == kOwnSeat)
        return m_pRoomUILogic.Call(&SlotOnline_MainUILogicInterface::CallBackBigWinNotice, level, gift, seat);
    m_queFaceUI.push({level, gift, seat, Table().GetPlayer(seat)->m_info.iUserID});
    SendQueFaceUI();
}

void VU777Zavoda_GameLogic::SendQueFaceUI() {
    // One win is shown for each call at most, since showing it sets m_bFaceBusy. Without a screen
    // the queue is left untouched.
    while (m_pRoomUILogic && !m_bFaceBusy && !m_queFaceUI.empty()) {
        const BigWinFaceUI win = m_queFaceUI.front();
        m_queFaceUI.pop();
        // The seat may have changed hands during the wait. Such a win is already off the queue,
        // and the loop tries the next.
        if (Table().FindUserClientTablePos(win.userId) != win.seat) continue;
        // Set before the call, so that a screen which clears it during the call has the last word.
        m_bFaceBusy = true;
        m_pRoomUILogic.Call(&SlotOnline_MainUILogicInterface::CallBackBigWinNotice, win.level, win.gift,
                            win.seat);
    }
}

}  // namespace SLOTONLINE_NS
