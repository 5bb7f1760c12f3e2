#include "lobby/logic/Shorthands.h"
#include "script/application/ApplicationModules.h"

namespace {

using LogicBase = VK_LogicLayer;

std::tuple<int, int, std::string> GetRelief(LogicBase* logic, int kind, int gameId) {
    int coins = 0;
    const WebMsgResult result = logic->SendGetReliefNewByShare(coins, kind, gameId);
    return {result.code, coins, result.text};
}

void SetProp(LogicBase* logic, int id, int type, int count, int lastTime, int gameId, int buff1, int buff2) {
    logic->SetPropInfo({id, type, count, lastTime, gameId, {}, buff1, buff2});
}

// Nil for an unknown activity.
using ActivityTimes = std::tuple<int, int, std::string, std::string, std::string, std::string>;
std::variant<Value, ActivityTimes> GetActivity(LogicBase* logic, int id) {
    const ActConfInfo* found = logic->GetActConfInfo(id);
    if (!found) return Value();
    return ActivityTimes(int{found->iActID}, int{found->iValue}, found->szShowStartTime.Text(),
                         found->szShowEndTime.Text(), found->szStartTime.Text(), found->szEndTime.Text());
}

void FillMessageHead(int type, PZDataForLua* data) {
    std::vector<uint8_t> message(data->GetBuffer().begin(), data->GetBuffer().end());
    LogicBase::FillTXWebMsgHead(type, WallSeconds(), message);
    data->SetBuffer(message);
}

void OfferLogic(ScriptModule& module) {
    module.type<LogicBase, PZGameLayer>("LogicBase")
        .function("shareLogicLayer", LogicBase::shareLogicLayer)
        .function("getUserInfo", [] { return &LogicBase::m_UserInfo; })
        .function("getLobbyInfo", [] { return &LogicBase::m_LobbyInfo; })
        .function("getGPSInfo", [] { return &LogicBase::m_GPSInfo; })
        // Switches and facts.
        .function("GetUserInfoFlagOneBit", LogicBase::GetUserInfoFlagOneBit)
        .function("GetUserInfoFlagTwoBit", LogicBase::GetUserInfoFlagTwoBit)
        .function("GetUserInfoFlagFourBit", LogicBase::GetUserInfoFlagFourBit)
        .function("GetGameConfFlagOneBit", LogicBase::GetGameConfFlagOneBit)
        .function("GetServerTime", LogicBase::GetServerTime)
        .function("GetSysLanguageType", LogicBase::GetSysLanguageType)
        .function("IFShowHFAndOtherCZ", [] { return int{LogicBase::IFShowHFAndOtherCZ()}; })
        .function("IfGWApk", LogicBase::IfGWApk)
        .function("GetPlatForm", LogicBase::GetPlatForm)
        .function("ReadCGameConf", LogicBase::ReadCGameConf)
        .method("GetSlotAddSpeedFlag", [](LogicBase* logic) { return logic->m_iSlotAddSpeedFlag; })
        // The player.
        .function("GetVip", LogicBase::GetVip)
        .function("SetUserDiamondNum", LogicBase::SetUserDiamondNum)
        .function("GetUserDiamondNum", LogicBase::GetUserDiamondNum)
        .function("ClearUserLockGameInfo", LogicBase::SetUserLockServerInfo)
        .function("SetUserNowExp", LogicBase::SetUserNowExp)
        .function("SetUserInfullNum", LogicBase::SetUserInfullNum)
        .method("CheckCanShowVipIntoTips",
                [](LogicBase* logic, int userId) { return logic->CheckCanShowVipIntoTips(userId); })
        // His props.
        .method("GetPropNumMoney", &LogicBase::GetPropNumMoney)
        .method("AddPropNum", &LogicBase::AddPropNum)
        .method("JudgePropTime", &LogicBase::JudgePropTime)
        .method("SetPropInfo", SetProp)
        // Activities and messages.
        .method("GetActConfInfo", GetActivity)
        .method("SendGetCoinActInfoReq", [](LogicBase* logic) { logic->SendGetCoinActInfoReq(); })
        .method("GetLuaCoinActInfo", &LogicBase::GetLuaCoinActInfo)
        .method("CallBackUpdateInfoFromLua", &LogicBase::CallBackUpdateInfoFromLua)
        .method("SendGetReliefNewByShare", GetRelief)
        .function("BaseSendGameState", [](int, int, int, int, int, int) {})  // nothing is recorded
        .function("FillTXWebMsgHead", FillMessageHead);
}

void OfferPlayer(ScriptModule& module) {
    module.type<UserInfoDef>("UserInfoDef")
        .property(
            "iMoney", [](UserInfoDef*) { return Purse::Has(Purse::kCoins); },
            [](UserInfoDef*, int64_t coins) { Purse::TakeOver(Purse::kCoins, coins); })
        .property(
            "iLottery", [](UserInfoDef*) { return Purse::Has(Purse::kTickets); },
            [](UserInfoDef*, int64_t tickets) { Purse::TakeOver(Purse::kTickets, tickets); })
        .field("fNowExp", &UserInfoDef::fNowExp)
        .field("iServerID", &UserInfoDef::iServerID)
        .field("iCenterServerID", &UserInfoDef::iCenterServerID)
        .readOnly("iUserID", &UserInfoDef::iUserID)
        .readOnly("iVipType", &UserInfoDef::iVipType)
        .property("iActiCoin", [](UserInfoDef*) { return Purse::Has(Purse::kActivityCoins); })
        .readOnly("iSex", &UserInfoDef::iSex)
        .readOnly("iShowID", &UserInfoDef::iShowID)
        .readOnly("iGameID", &UserInfoDef::iGameID)
        .readOnly("iUsePropID1", &UserInfoDef::iUsePropID1)
        .readOnly("iTotalInfullNum", &UserInfoDef::iTotalInfullNum)
        .property("iDiamondNum", [](UserInfoDef*) { return Purse::Has(Purse::kDiamonds); })
        .readOnly("iGoldTurnBuff", &UserInfoDef::iGoldTurnBuffTimeLeft)  // scripts mean the time by it
        .readOnly("iUserCountryType", &UserInfoDef::iUserCountryType)
        .readOnly("iRemainReliefTimes", &UserInfoDef::iRemainReliefTimes)
        .readOnly("szUserToken", &UserInfoDef::szUserToken)
        .readOnly("szNickName", &UserInfoDef::szNickName)
        .readOnly("szImgUrl", &UserInfoDef::szImgUrl);
}

void OfferOtherRecords(ScriptModule& module) {
    module.type<LobbyInfoDef>("LobbyInfoDef")
        .readOnly("iLobbyGameID", &LobbyInfoDef::iLobbyGameID)
        .readOnly("iAgentID", &LobbyInfoDef::iAgentID)
        .readOnly("iVersion", &LobbyInfoDef::iVersion)
        .readOnly("szVersion", &LobbyInfoDef::szVersion)
        .readOnly("cUsection", &LobbyInfoDef::cUsection)
        .readOnly("szHttpURL", &LobbyInfoDef::szHttpURL)
        .readOnly("szSDResPath", &LobbyInfoDef::szSDResPath)
        .readOnly("iPkVipInfullNumConf", &LobbyInfoDef::iPkVipInfullNumConf)
        .readOnly("iShowAlmsMoney", &LobbyInfoDef::iShowAlmsMoney);
    // No function hands one out at present.
    module.type<CheckVersionUpdate>("CheckVersionUpdateDef")
        .readOnly("szNowVersionNum", &CheckVersionUpdate::szNowVersionNum)
        .readOnly("szNowVersionNumLast", &CheckVersionUpdate::szNowVersionNumLast)
        .readOnly("iUpdateLev", &CheckVersionUpdate::iUpdateLev)
        .readOnly("szUpdateUrl", &CheckVersionUpdate::szUpdateUrl)
        .readOnly("szUpdateMsg", &CheckVersionUpdate::szUpdateMsg);
    module.type<GPSInfoDef>("GPSInfoDef")
        .readOnly("iIFGet", &GPSInfoDef::iIFGet)
        .readOnly("fLongitude", &GPSInfoDef::fLongitude)
        .readOnly("fLatitude", &GPSInfoDef::fLatitude)
        .readOnly("fHeight", &GPSInfoDef::fHeight)
        .readOnly("szCity", &GPSInfoDef::szCity)
        .readOnly("szDistrict", &GPSInfoDef::szDistrict)
        .readOnly("szStreet", &GPSInfoDef::szStreet)
        .readOnly("szStreetNum", &GPSInfoDef::szStreetNum);
}

}  // namespace

void register_all_wjLogic() {
    ScriptModule module("wjLogic");
    OfferLogic(module);
    OfferPlayer(module);
    OfferOtherRecords(module);
    module.constant("iMVersion", 1).constant("iSVersion", 0).constant("iTVersion", 3);
}
