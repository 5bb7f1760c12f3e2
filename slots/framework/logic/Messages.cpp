// The notices that all slot rooms send alike.
#include <algorithm>
#include <cstring>

#include "app/GameSceneBase.h"
#include "app/net/CoinRace.h"
#include "common/PropId.h"
#include "framework/GetTime.h"
#include "lobby/logic/PlayerLevel.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/models/JbdjModel.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/main/CommonEvent.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {
namespace {

constexpr int kDropPropBytes = 384;
constexpr int kMostNetDelay = 9999;

// What stands at a place of the message; 0 beyond its end.
template <class Value = int32_t>
Value ValueAt(Bytes message, size_t position) {
    ByteReader reader(message);
    reader.Seek(position);
    return reader.Read<Value>();
}

std::string TextAt(Bytes message, size_t position) {
    ByteReader reader(message);
    reader.Seek(position);
    return reader.ReadText(reader.Left());
}

int BetIndexAt(Bytes message, size_t position) {
    return std::min(ValueAt(message, position), kSlotBetNum - 1);
}

// The records behind the first `start` bytes: as many as the message says, and has.
std::vector<Bytes> RecordsOf(Bytes message, int count, size_t start, size_t recordBytes) {
    std::vector<Bytes> records;
    for (size_t at = start; count > 0 && at + recordBytes <= message.size(); at += recordBytes, --count)
        records.push_back(message.subspan(at, recordBytes));
    return records;
}

}  // namespace

struct Slot_BaseGameLogic::Message {
    int type;
    size_t leastBytes;
    void (Slot_BaseGameLogic::*handle)(Bytes message);
};

void Slot_BaseGameLogic::CallBackHandleMainSocketNetMsg(Bytes message) {
    using Logic = Slot_BaseGameLogic;
    static constexpr Message kKnown[] = {
        {kSlotPlayerInfo, 356, &Logic::HandlePlayerInfoNotice},
        {kSlotJPInfo, 12, &Logic::HandleJPInfoNotice},
        {kSlotGameExtraInfo, sizeof(SlotGameExtraInfo), &Logic::HandleGameExtraInfoNotice},
        {kSlotRefreshUserInfo, 12, &Logic::HandleRefreshUserInfo},
        {kSlotBuyFreeGameInfo, SlotBuyFreeGameInfo::kLeastBytes, &Logic::HandleGetBuyFreeGameInfo},
        {kSlotBuyFreeGameResult, 24, &Logic::HandleBuyFreeGameResult},
        {kSlotActivityBet, 24, &Logic::HandleLCHDBETInfo},
        {kSlotBuyFreeGame, sizeof(BaseInfoBaseEx2), &Logic::HandleExBetInfo},
        {kSlotDropPropUpdate, sizeof(SlotDropPropMsg), &Logic::HandleUserDropPropInfoUpdate},
        {kGameCoinRankRes, sizeof(CoinRankRes), &Logic::HandleCoinRankInfo},
        {kSlotDropPropInfo, 24, &Logic::HandleUserDropPropInfoLod},
        {kSlotDigDigConf, 20, &Logic::HandleDigDigConfInfo},
        {kSlotPropBagUsed, 32, &Logic::HandleGetUseHjbxMsg},
        {kSlotBuyFeaturePropResult, 20, &Logic::HandleUseBuyFeaturePropResult},
        {kSlotBuyFeatureMinBet, 16, &Logic::HandleGetBuyFeatureGameLodInfo},
        {kSlotNewPlayerFlag, 16, &Logic::HandleGetUserNewFlag},
        {kGameNetTest, sizeof(NetTestMsg), &Logic::HandleTestNetNotice},
        {kSlotPropBagInfo, 20, &Logic::HandleGetJbdjBaseInfo},
        {kSlotPropBagNum, 16, &Logic::HandleGetJbdjNumInfo},
        {kSlotTurboBet, 32, &Logic::HandleGetTurtoBetInfo},
        {kSlotTurboBetError, 16, &Logic::HandleGetTurtoBetErrorInfo},
        {kSlotTurboBetLater, 16, &Logic::HandleGetTurtoBetProcrastinateInfo},
        {kSlotIgnored, 12, &Logic::HandleNothing},
    };
    HandleMessage(message, kKnown, "MainSocket");
}

void Slot_BaseGameLogic::CallBackHandleAllSocketNetMsg(Bytes message) {
    using Logic = Slot_BaseGameLogic;
    static constexpr Message kKnown[] = {
        {kSlotJPInfo, 12, &Logic::HandleJPInfoNotice},
        {kGameVipEntered, sizeof(VipPlayerIntoGameNotice), &Logic::HandleVipNotice},
        {kGameBulletin, sizeof(CommBullMsg), &Logic::HandleCommBullNotice},
        {kGameAuthenRes, 12, &Logic::HandleNothing},
    };
    HandleMessage(message, kKnown, "AllSocket");
}

void Slot_BaseGameLogic::HandleMessage(Bytes message, std::span<const Message> known, const char* line) {
    const int type = GameMessageType(message);
    const auto found = std::ranges::find(known, type, &Message::type);
    if (found == known.end()) return log("%s pHead->iMsgType=[%X]", line, type);
    if (message.size() < found->leastBytes)
        return log("%s message %X dropped: it has %zu bytes of %zu", line, type, message.size(),
                   found->leastBytes);
    (this->*found->handle)(message);
}

void Slot_BaseGameLogic::HandleNothing(Bytes) {}

// --- the player and his bets

void Slot_BaseGameLogic::HandlePlayerInfoNotice(Bytes message) {
    m_baseLogicInfo.m_lMoney = ValueAt<int64_t>(message, 336);
    // A purchase that is confirmed later adds only what the room hasn't told.
    if (!IsInReplayGame()) Purse::TakeOver(Purse::kCoins, m_baseLogicInfo.m_lMoney);
    m_baseLogicInfo.m_fNowExp = AsPlayerLevel(ValueAt<float>(message, 352));
    m_baseLocalInfo.m_iUnLockBetIndex = -1;
}

void Slot_BaseGameLogic::HandleGameExtraInfoNotice(Bytes message) {
    m_gameExtraInfo = *ReadRecord<SlotGameExtraInfo>(message);
    ReadBetLimit();
}

void Slot_BaseGameLogic::HandleExBetInfo(Bytes message) {
    SetBaseInfoBaseEx2(*ReadRecord<BaseInfoBaseEx2>(message));
}

void Slot_BaseGameLogic::HandleLCHDBETInfo(Bytes message) { m_llActivityBet = ValueAt<int64_t>(message, 16); }

void Slot_BaseGameLogic::HandleGetUserNewFlag(Bytes message) { m_iNewPlayerFlag = ValueAt(message, 12); }

// --- free games and features for coins and props

// Without the list of prices the old one stays.
void Slot_BaseGameLogic::HandleGetBuyFreeGameInfo(Bytes message) {
    SlotBuyFreeGameInfo& info = m_BaseBuyFreeGameInfo;
    const bool isWhole = message.size() >= sizeof(info);
    std::memcpy(&info, message.data(), isWhole ? sizeof(info) : SlotBuyFreeGameInfo::kLeastBytes);
    const int most = std::size(info.iOfferMultiple);
    info.iOfferNum = std::clamp<int>(info.iOfferNum, 0, most);
}

// The spin that follows takes its usual price; the rest is settled here.
void Slot_BaseGameLogic::HandleBuyFreeGameResult(Bytes message) {
    constexpr int64_t kAbsurdPrice = 1'000'000'000'000'000;
    m_awaited.erase(kSlotBuyFreeGame);
    const int result = ValueAt(message, 12);
    const auto price = ValueAt<int64_t>(message, 16);
    if (result == 0 && price >= 0 && price < kAbsurdPrice) {
        const int64_t more = AddAmount(price, -getTotalPlayMoney());
        m_baseLogicInfo.m_lMoney = AddAmount(m_baseLogicInfo.m_lMoney, -more);
        if (m_llActivityBet >= 0) m_llActivityBet = AddAmount(m_llActivityBet, more);
    }
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackBuySuccessStartGame, result);
}

void Slot_BaseGameLogic::HandleUseBuyFeaturePropResult(Bytes message) {
    m_awaited.erase(kSlotBuyFeaturePropReq);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackUseBuyPropSuccessStartGame,
                        ValueAt(message, 12), ValueAt(message, 16), TextAt(message, 20));
}

void Slot_BaseGameLogic::HandleGetBuyFeatureGameLodInfo(Bytes message) {
    m_iBuyFeatureMinBetIndex = BetIndexAt(message, 12);
}

// --- the turbo bet

void Slot_BaseGameLogic::HandleGetTurtoBetInfo(Bytes message) {
    m_bTurboBet = true;
    m_iTurboEndTime = ValueAt(message, 16);
    m_iTurboValue = {ValueAt(message, 20), ValueAt(message, 28)};
    m_iTurboMinBetIndex = BetIndexAt(message, 24);
}

void Slot_BaseGameLogic::HandleGetTurtoBetErrorInfo(Bytes message) {
    m_bTurboBet = false;
    m_iTurboEndTime = ValueAt(message, 12);
    m_iTurboValue[0] = 0;
    m_iTurboMinBetIndex = 0;
    m_bTurboError = true;
    ReadBetLimit();
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackCreateTurboBetErrorMsgBox);
}

void Slot_BaseGameLogic::HandleGetTurtoBetProcrastinateInfo(Bytes message) {
    m_iTurboLaterBetIndex = BetIndexAt(message, 12);
}

// --- props that fall while the player spins

void Slot_BaseGameLogic::HandleUserDropPropInfoUpdate(Bytes message) {
    m_dropProp = *ReadRecord<SlotDropPropMsg>(message);
    const int most = std::size(m_dropProp.prop);
    m_dropProp.iCount = std::clamp<int>(m_dropProp.iCount, 0, most);
    log("HandleUserDropPropInfoUpdate[%d]", static_cast<int>(m_dropProp.iCount));
}

void Slot_BaseGameLogic::HandleUserDropPropInfoLod(Bytes message) {
    for (const Bytes record : RecordsOf(message, ValueAt(message, 16), 24, kDropPropBytes)) {
        const int64_t tier = int64_t{ValueAt(record, 0)} - kPropShovel1;
        if (tier < 0 || tier >= std::ssize(m_dropPropValue)) continue;
        m_dropPropValue[tier] = {ValueAt(record, 20), ValueAt(record, 40)};
        int& shovels = VKJcwbModel::getInstance()->m_iDigNum[tier];
        if (shovels == 0) shovels = m_dropPropValue[tier].iValue1;
    }
}

void Slot_BaseGameLogic::HandleDigDigConfInfo(Bytes message) {
    m_iDigDigLimit = {ValueAt(message, 12), ValueAt(message, 16)};
}

void Slot_BaseGameLogic::HandleGetJbdjBaseInfo(Bytes message) {
    m_bJbdjOpen = ValueAt(message, 12) == 1;
    const int count = ValueAt(message, 16);
    for (const Bytes prop : RecordsOf(message, count, 20, 12))
        if (const int id = ValueAt(prop, 0); id > 0)
            JbdjModel::getInstance()->setBasePropInfo(ValueAt(prop, 4), ValueAt(prop, 8), id);
    if (count < 1) return CloseJbdj();
    if (HasFlag(UserFlag::kOpenBag)) return;
    log("JBDJ_jiekouClose");
    CloseJbdj();
}

void Slot_BaseGameLogic::CloseJbdj() {
    m_bJbdjOpen = false;
    SendHjbxFallDownStartReq(kPropCoinBox, 2);
}

void Slot_BaseGameLogic::HandleGetJbdjNumInfo(Bytes message) {
    const std::vector<Bytes> props = RecordsOf(message, ValueAt(message, 12), 16, 8);
    for (const Bytes prop : props) {
        const int id = ValueAt(prop, 0), gained = ValueAt(prop, 4);
        JbdjModel::getInstance()->setPropGetNum(id, gained);
        const auto worth =
            SlotProduct<int64_t>(std::max(gained, 0), JbdjModel::getInstance()->GetPropInfoById(id).llValue);
        m_llNewInBag = AddAmount(m_llNewInBag, worth);
        m_llBagOfSpin = AddAmount(m_llBagOfSpin, worth);
        const int64_t owned = VK_LogicLayer::shareLogicLayer()->GetPropInfo(id).iPropNum;
        if (auto* lobby = dynamic_cast<IGameBaseCallBack*>(GameSceneBase::m_pLobbyView.get()))
            lobby->CallBackCommEvent(kCommonSetProps, id, static_cast<int>(owned + gained), 0, 0, 0);
    }
    const size_t end = 16 + 8 * props.size();
    if (message.size() >= end + sizeof(int64_t)) m_llJbdjMoney = ValueAt<int64_t>(message, end);
}

void Slot_BaseGameLogic::HandleGetUseHjbxMsg(Bytes message) {
    m_awaited.erase(kSlotPropBagUseReq);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackGetUseInfoMsg, ValueAt(message, 12),
                        ValueAt(message, 16), ValueAt<int64_t>(message, 24), TextAt(message, 32));
}

// --- activities that all games have

void Slot_BaseGameLogic::HandleCoinRankInfo(Bytes message) {
    if (const auto change = CoinRace::TakeRanks(message, m_baseLogicInfo.m_iUserID))
        m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackCoinRankInfoUpdate, *change);
}

void Slot_BaseGameLogic::CallBackHandleActiveMoney(int kind, int amount) {
    if (kind == 0) {
        m_baseLogicInfo.m_iActiCoin = amount;
        m_baseActInfo.m_iPendingCoin = 0;
    } else if (kind == 1 && amount > 0) {
        m_baseActInfo.m_iPendingCoin = AddAmount(m_baseActInfo.m_iPendingCoin, amount);
    }
    m_baseActInfo.m_iLastKind = kind;
    m_baseActInfo.m_bActCoin = true;
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackHandleActiveMoney);
}

void Slot_BaseGameLogic::CallBackHandleActGameBaseTaskInfo(Bytes message) {
    const auto task = ReadRecord<ActGameBaseTaskInfoMsg>(message);
    if (!task) return;
    m_baseActInfo.m_task = *task;
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackActGameBaseTaskInfo);
}

void Slot_BaseGameLogic::CallBackHandleActGameBaseTaskTips(int kind, const std::string& texts) {
    m_baseActInfo.m_task.iKind = kind;
    const size_t width = sizeof(m_baseActInfo.m_task.szText[0]);
    m_baseActInfo.m_task.szText[0] = std::string_view(texts).substr(0, width);
    m_baseActInfo.m_task.szText[1] = std::string_view(texts).substr(std::min(width, texts.size()), width);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackActGameBaseTaskTips);
}

// --- notices to everybody

void Slot_BaseGameLogic::HandleVipNotice(Bytes message) {
    const std::string notice(AsText(message));
    if (m_pMainUILogic)
        m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackShowIntoGameTips, notice);
    else
        m_pGameViewLogic.Call(&Slot_BaseGameViewLogicInterface::CallBackShowIntoGameTips, notice);
}

void Slot_BaseGameLogic::HandleCommBullNotice(Bytes message) {
    auto notice = *ReadRecord<CommBullMsg>(message);
    if (notice.cKind != 3 || VK_LogicLayer::IfShowBanBullGameID(notice.iGameID)) return;
    const std::string name = notice.szNickName.Text();
    if (notice.szHeadUrl.View().size() >= 5) notice.szNickName.Set(FirstWord(name));
    constexpr size_t kMostWaiting = 20;
    if (m_vcCommBullMsg.size() >= kMostWaiting) m_vcCommBullMsg.erase(m_vcCommBullMsg.begin());
    m_vcCommBullMsg.push_back(notice);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackCommBullNotice);
}

// --- the connection

void Slot_BaseGameLogic::HandleTestNetNotice(Bytes message) {
    if (ReadRecord<NetTestMsg>(message)->cPhase != NetTestMsg::kProbe) return;
    const int delay = static_cast<int>(GetTime() - m_llTestTime);
    const NetTestMsg answer{.cPhase = NetTestMsg::kAnswer, .iDelay = delay};
    SendMsgToMainSocket(RecordBytes(answer), kGameNetTest);
    if (!isRunning() || !m_pMainUILogic) return;
    m_iNetDelay = std::min(delay, kMostNetDelay);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackNetTest, delay);
}

}  // namespace SLOTCOMMON_NS
