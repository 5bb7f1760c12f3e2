#include "slots/framework/logic/Slot_BaseGameLogic.h"

#include <algorithm>
#include <limits>

#include "app/net/CoinRace.h"
#include "app/net/GameProtocol.h"
#include "framework/GetTime.h"
#include "framework/Text.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/records/Activities.h"
#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {
namespace {

constexpr int kProtocolVersion = 18;
constexpr int kMostReconnects = 3;
constexpr double kAnswerSeconds = 20, kNever = std::numeric_limits<double>::infinity();
constexpr const char* kSpinNumKey = "slot_total_play_game_num";
constexpr const char* kSpinMoneyKey = "slot_total_play_money";

// Asks for something that pays for spins.
bool IsPayment(int request) {
    return request == kSlotBuyFreeGame || request == kSlotBuyFeaturePropReq || request == kSlotPropBagUseReq;
}

// Of two activities that take turns, the one that is open.
std::vector<int> OpenActivity() {
    for (const int activity : {kActDigDig, kActIsland})
        if (VK_LogicLayer::shareLogicLayer()->CheckActOpenFlag(activity)) return {activity};
    return {};
}

}  // namespace

Slot_BaseGameLogic::Slot_BaseGameLogic() : BBaseGameManage(this), m_vcActivity(OpenActivity()) {
    m_cNowGameVer = kProtocolVersion;
    SetGameLogic(this);
}

Slot_BaseGameLogic::~Slot_BaseGameLogic() = default;

Slot_BaseGameLogic* Slot_BaseGameLogic::shareGameLogic() {
    return g_pBaseGameLogic ? g_pBaseGameLogic.get() : make<Slot_BaseGameLogic>();
}

void Slot_BaseGameLogic::SetGameLogic(Slot_BaseGameLogic* logic) { g_pBaseGameLogic = logic; }

void Slot_BaseGameLogic::InitBaseInfo(const Slot_BaseLogicInfo& info) {
    m_baseLogicInfo = info;
    m_baseLocalInfo = {};
    m_gameExtraInfo = {};
    m_baseActInfo = {};
    m_BaseBuyFreeGameInfo = {};
    m_baseAFEventInfo = {};
    m_vcCommBullMsg.clear();
}

void Slot_BaseGameLogic::onEnter() {
    PZGameLayer::onEnter();
    UserDefault* settings = UserDefault::getInstance();
    m_baseAFEventInfo.m_iSpinNum = settings->getIntegerForKey(kSpinNumKey);
    m_baseAFEventInfo.m_llMoney = ToInt64(settings->getStringForKey(kSpinMoneyKey, "0"));
    scheduleUpdate();
}

void Slot_BaseGameLogic::onExit() {
    PZGameLayer::onExit();
    if (m_baseAFEventInfo.m_iSpinNum >= 0) {
        UserDefault* settings = UserDefault::getInstance();
        settings->setIntegerForKey(kSpinNumKey, m_baseAFEventInfo.m_iSpinNum);
        settings->setStringForKey(kSpinMoneyKey, std::to_string(m_baseAFEventInfo.m_llMoney));
        settings->flush();
    }
    CloseAllSocketConnect(false);
    if (g_pBaseGameLogic == this) SetGameLogic(nullptr);
}

void Slot_BaseGameLogic::update(float seconds) {
    ReadMsgUpdate(seconds);
    Slot_BaseSound::CallUpdata(seconds);
    if (m_bAskCoinRank && CoinRace::IsRequestDue()) SendCoinRankInfoReq();
    const auto late = std::ranges::find_if(
        m_awaited, [now = Clock::steadySeconds()](const auto& awaited) { return awaited.second <= now; });
    if (late == m_awaited.end()) return;
    late->second = kNever;  // he has heard it
    m_pMainUILogic.Call(late->first == kSlotBuyFreeGame
                            ? &Slot_BaseMainUILogicInterface::CallBackBuyAnswerLost
                            : &Slot_BaseMainUILogicInterface::CallBackResultLost);
}

int Slot_BaseGameLogic::SendMsgToMainSocket(Bytes message, uint16_t type, const std::string& key) {
    const int awaited = IsStepOfRound(type) ? kSlotStartReq : IsPayment(type) ? type : 0;
    if (awaited != 0) {
        if (awaited == kSlotStartReq)  // he plays on, so nothing else keeps him waiting
            for (auto& [request, late] : m_awaited) late = kNever;
        m_awaited[awaited] = Clock::steadySeconds() + kAnswerSeconds;
    }
    return BBaseGameManage::SendMsgToMainSocket(message, type, key);
}

void Slot_BaseGameLogic::HandleMainSocketNetMsg(Bytes message) {
    if (IsStepOfRound(GameMessageType(message))) m_awaited.erase(kSlotStartReq);
    BBaseGameManage::HandleMainSocketNetMsg(message);
}

void Slot_BaseGameLogic::BlockGetServerInfo() {
    const Slot_BaseLogicInfo& info = m_baseLogicInfo;
    const Seat seat{info.m_iCenterServerID, info.m_iInfoServerID};
    EnterRoom(info.m_iGameID, info.m_lMoney, info.m_bUseServerID ? std::optional(seat) : std::nullopt);
}

// The server lets the player in with 0 or -1. Or he still sits elsewhere: the lobby leads him there, unless
// that has brought him here.
void Slot_BaseGameLogic::CallBackAuthenResult(int result, int serverId, int lockServerId, int gameId) {
    if (result == kSitsElsewhere && !m_baseLogicInfo.m_bUseServerID) {
        UserInfoDef& user = VK_LogicLayer::m_UserInfo;
        user.iGameID = gameId;
        user.iCenterServerID = serverId;
        user.iServerID = lockServerId;
    }
    if (result <= 0) {
        VK_LogicLayer::SetUserLockServerInfo();  // he sits nowhere else any more
        m_baseLocalInfo.m_bAuthenOK = true;
        m_bNetDelayTime = false;
    }
    m_pGameViewLogic.Call(&Slot_BaseGameViewLogicInterface::CallBackGetUserLoginRes, std::max(result, 0),
                          std::string());
    if (result <= 0) SendCoinRankInfoReq();
}

void Slot_BaseGameLogic::CallBackGameError(int kind, int code, int sub, const std::string& text) {
    log("Slot_BaseGameLogic::CallBackGameError iType[%d] iErrorID[%d] iFlag[%d] strErrorText[%s]", kind, code,
        sub, text.c_str());
    if (kind == 0 && (code == kGameMainLost || code == kGameAllLost)) {
        Slot_BaseMainUILogicInterface* screen = m_pMainUILogic.get();
        VK_LogicLayer::shareLogicLayer()->RecordGameStateNew2(
            kUseSlotConnectionLost, 0, m_baseLogicInfo.m_iGameID, code, m_iNetDelay,
            std::to_string(screen ? screen->GetMainUiType() : -1));
    }
    // One can play without the notices for everybody.
    if (kind == 0 && (code == kGameAllLost || code == kGameNoAllConnection) && IsMainSocketConnect()) {
        if (code == kGameAllLost && m_iReconnectNum++ < kMostReconnects) IniAllSocketAuthen();
        return;
    }
    m_pGameViewLogic.Call(&Slot_BaseGameViewLogicInterface::CallBackKickOutServer, code, text);
    m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackGameError, sub);
}

void Slot_BaseGameLogic::CountResult(const SlotResult& result, BaseInfoBase& baseInfo) {
    m_baseLocalInfo.m_iResultBetIndex = std::clamp(m_baseLocalInfo.m_iBetIndex, 0, kSlotBetNum - 1);
    const int64_t added = int64_t{result.freeTotal} - m_baseLocalInfo.m_baseInfo.iFreeTotal;
    const bool isNewGame = result.freeTotal == result.freeLeft;
    m_baseLocalInfo.m_bFreeGameAdd = added > 0;
    m_baseLocalInfo.m_iFreeGameAddNum = added > 0 && !isNewGame ? static_cast<int>(added) : 0;
    m_baseLocalInfo.m_iWildMultiple = result.wildMultiple;
    for (BaseInfoBase* base : {&m_baseLocalInfo.m_baseInfo, &baseInfo}) {
        base->iGameType = result.gameType;
        base->iFreeTotal = result.freeTotal;
        base->iFreeLeft = result.freeLeft;
        base->llFreeWin = result.freeWin;
    }
    constexpr float kMostLevels = 10'000;
    if (std::abs(result.addLevel) < kMostLevels) m_baseLogicInfo.m_fNowExp += result.addLevel;
}

int Slot_BaseGameLogic::SendTestNetReq() {
    const int now = VK_LogicLayer::GetServerTime();
    if (now < m_iNextTestTime || !IsMainSocketConnect()) return 0;
    m_iNextTestTime = AddAmount(now, VK_LogicLayer::m_LobbyInfo.iNetTestTime);
    log("---------------SendTestNetReq--------%d", now);
    m_llTestTime = GetTime();
    SendMsgToMainSocket(RecordBytes(NetTestMsg{}), kGameNetTest);
    return 1;
}

}  // namespace SLOTCOMMON_NS
