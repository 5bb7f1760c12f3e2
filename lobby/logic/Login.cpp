#include <algorithm>
#include <span>
#include <tuple>
#include <utility>

#include "app/GameSceneBase.h"
#include "app/hooks/ChatHooks.h"
#include "app/hooks/PurchaseHooks.h"
#include "common/ComMethod.h"
#include "common/MoneyText.h"
#include "common/messages/RunBlocking.h"
#include "framework/Ciphers.h"
#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/DailyKeys.h"
#include "lobby/logic/PlayerLevel.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UnionMembership.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/logic/models/VK_QvLuckGiftModel.h"
#include "platform/OsApiBase.h"

namespace {

constexpr int64_t kManyCoins = 9999999;
constexpr int kManyCoinsPoint = 9;
// In bytes: up to the end of the last number.
constexpr size_t kLeastConfReply = 5696, kLeastLoginReply = 2016;

// Where a reply has a field of a record.
template <class Record, class Value = int>
struct NumberField {
    size_t position;
    Value Record::*field;
};
template <class Record>
struct TextField {
    size_t position, width;
    std::string Record::*field;
};

using Record = UserInfoDef;
using Lobby = LobbyInfoDef;

constexpr NumberField<Record> kUserNumbers[] = {
    {72, &Record::iSex},
    {304, &Record::iServerTimeAtLogin},
    {308, &Record::iGameID},
    {312, &Record::iServerID},
    {316, &Record::iCenterServerID},
    {320, &Record::iTotalInfullNum},
    {324, &Record::iRemainReliefTimes},
    {328, &Record::iVipType},
    {332, &Record::iSpreaderID},
    {356, &Record::iSignInDays},
    {360, &Record::iSignInSpinNum},
    {364, &Record::iShowID},
    {412, &Record::iSpreadReward1},
    {416, &Record::iSpreadReward2},
    {872, &Record::iFirstChargeType},
    {1248, &Record::iSpreadValue},
    {1252, &Record::iChargeChooseType},
    {1256, &Record::iUserType},
    {1260, &Record::iRoomTimerValue},
    {1268, &Record::iShareReliefNum},
    {1404, &Record::iWakeUpGiftPercent},
    {1572, &Record::iGoldTurnBuff},
    {1576, &Record::iGoldTurnBuffTimeLeft},
    {1580, &Record::iInviteTabState},
    {1588, &Record::iSendAgentState},
    {1592, &Record::iVipChatState},
    {1728, &Record::iSecondPwdSet},
    {1736, &Record::iSpinSkinState},
    {1768, &Record::iDeleteAccountState},
    {1776, &Record::iADReliefNum},
    {1976, &Record::change_pwd_suc},
    {1980, &Record::change_phone_suc},
    {2004, &Record::iUserCountryType},
    {2008, &Record::iHeadImgState},
    {2012, &Record::iNickChangeState},
};
constexpr NumberField<Record, uint32_t> kUserFlags[] = {
    {344, &Record::iUserFlag},     {348, &Record::iUserFlagTwoBit}, {352, &Record::iUserFlagFourBit},
    {724, &Record::iVipAwardBits}, {1568, &Record::iUserFlag2},
};
constexpr TextField<Record> kUserTexts[] = {
    {8, 64, &Record::szNickName},       {76, 200, &Record::szImgUrl},      {944, 300, &Record::szSignature},
    {1272, 128, &Record::szWakeUpGift}, {1908, 16, &Record::szChargeText},
};

constexpr NumberField<Lobby> kLobbyNumbers[] = {
    {8, &Lobby::iGameConfFlag},
    {12, &Lobby::iNoCheckFlag},
    {16, &Lobby::iNetTestTime},
    {20, &Lobby::iNetTestCount},
    {192, &Lobby::iShowAlmsMoney},
    {228, &Lobby::iShareReturnSwitch},
    {360, &Lobby::iShareAward},
    {364, &Lobby::iRoomTimerSwitch},
    {368, &Lobby::iFBSwitch},
    {500, &Lobby::iInviteSwitch},
    {632, &Lobby::iQuickStartGame},
    {2408, &Lobby::iIosLevelValue},
    {2412, &Lobby::iResDownValue},
    {2424, &Lobby::iSlotShowSwitch},
    {2428, &Lobby::iSlotShowLevel},
    {2432, &Lobby::iServerDst},
    {2780, &Lobby::iInviteCheck},
    {2848, &Lobby::iInviteValue},
    {3280, &Lobby::iPopEventSwitch},
    {3284, &Lobby::iSendMoneyVipLevel},
    {3424, &Lobby::iThreeOneValue},
    {3428, &Lobby::iSkyFallValue},
    {3948, &Lobby::iSlotAddSpeedFlag},
    {3952, &Lobby::iSlotAddSpeedVip},
    {4212, &Lobby::iFirstChargeShowType},
    {4252, &Lobby::iSpinSkinValue},
    {4724, &Lobby::iTopInfoValue},
    {4792, &Lobby::iPipValue},
    {4924, &Lobby::iCacheCleanValue},
    {5312, &Lobby::iPkVipInfullNumConf},
    {5444, &Lobby::iLobbyStyle},
    {5448, &Lobby::iLobbyElementValue},
    {5580, &Lobby::iNickChangeValue},
    {5584, &Lobby::iLobbyEventValue},
    {5692, &Lobby::iVipConnectsValue},
};
constexpr TextField<Lobby> kLobbyTexts[] = {
    {196, 32, &Lobby::strSharePicture},     {372, 128, &Lobby::strInviteAwards},
    {764, 128, &Lobby::strShareUrl},        {892, 128, &Lobby::strSocialPage1},
    {1060, 128, &Lobby::strServicePage},    {1188, 256, &Lobby::strChatNotice},
    {1508, 128, &Lobby::strChargePage},     {1636, 128, &Lobby::strOfficialPage},
    {2216, 128, &Lobby::strPasswordPage},   {2584, 128, &Lobby::strSocialPage2},
    {2716, 64, &Lobby::strThreeOneConf},    {2896, 128, &Lobby::strSocialApp1},
    {3024, 128, &Lobby::strSocialApp2},     {3152, 128, &Lobby::strShopPage},
    {3292, 128, &Lobby::strAgentPage},      {3692, 128, &Lobby::strPolicyPage1},
    {3820, 128, &Lobby::strPolicyPage2},    {4084, 128, &Lobby::strPartnerPage},
    {4256, 128, &Lobby::strReplayUrl},      {4384, 128, &Lobby::strMenuPage},
    {4704, 20, &Lobby::strADReliefNum},     {4728, 64, &Lobby::strWebSigningKey},
    {4928, 128, &Lobby::strUnionStoreConf}, {5316, 128, &Lobby::strShareUrl2},
    {5452, 128, &Lobby::strHeadPage},       {5588, 40, &Lobby::strVipTelegram},
    {5628, 64, &Lobby::strVipLine},
};

std::string ReadTextAt(WebMsgReply& reply, size_t position, size_t width) {
    reply.Seek(position);
    return reply.ReadText(width);
}

template <class Record, class Value, size_t Count>
void ReadFields(WebMsgReply& reply, Record& record, const NumberField<Record, Value> (&fields)[Count]) {
    for (const auto& [position, field] : fields) {
        reply.Seek(position);
        record.*field = reply.Read<Value>();
    }
}
template <class Record, size_t Count>
void ReadFields(WebMsgReply& reply, Record& record, const TextField<Record> (&fields)[Count]) {
    for (const auto& [position, width, field] : fields) record.*field = ReadTextAt(reply, position, width);
}

// Puts the amounts of a list in place of the first ones.
void ReadAmounts(std::string_view list, std::span<int64_t> amounts) {
    const std::vector<std::string> texts = SplitAtAny(list, ",");
    for (size_t i = 0; i < std::min(texts.size(), amounts.size()); ++i) amounts[i] = ToInt64(texts[i]);
}

// "80#1,81#2" with "#".
std::map<int, int> ReadPairs(std::string_view list, std::string_view separator) {
    std::map<int, int> pairs;
    for (const std::string& item : SplitAtAny(list, ",")) {
        const std::vector<std::string> parts = SplitAtAny(item, separator);
        if (parts.size() >= 2) pairs[ToInt(parts[0])] = ToInt(parts[1]);
    }
    return pairs;
}

std::string OsVersion() { return OsApiBase::shareOsApi()->GetOsVersion(); }
std::string DeviceUserName() { return OsApiBase::shareOsApi()->GetDeviceUserName(); }

// The account that the server has found or made. Without a whole answer there is none.
void TakeAccount(WebMsgReply& reply, WebMsgResult& result) {
    const int userId = reply.ReadInt();
    const std::string token = reply.ReadText(32);
    if (!reply.Ok()) {
        result = {kNoUsableReply};
        return;
    }
    VK_LogicLayer::m_UserInfo.iUserID = userId;
    VK_LogicLayer::SetUserIDByEncry(userId);
    VK_LogicLayer::m_UserInfo.szUserToken = token;
}

// The lobby shows them as won later. The result is how many coins that are.
int64_t HoldBackLoginAward(UserInfoDef& user) {
    const auto& award = user.iLoginAward;
    const bool isForNewcomers =
        award[kLacksSocialLogin] == 0 && HasFlag(UserFlag::kIsNew) && award[kFirstLoginCoins] > 0;
    const int64_t held = isForNewcomers ? award[kFirstLoginCoins] : std::max(award[kSecondLoginCoins], 0);
    Purse::Add(Purse::kCoins, -held);
    return held;
}

void ChooseLanguage(int countryType) {
    const int language = countryType == 1 ? 1 : 2;
    GameSceneBase::m_GlobalGameInfo.m_iLanguageType = language;
    UserDefault::getInstance()->setIntegerForKey("key_last_login_type", language);
    UserDefault::getInstance()->flush();
}

CannonInfo ReadCannon(const std::string& text) {
    CannonInfo cannon;
    const std::vector<int> states = ToInts(text, ",");
    if (states.size() < 4) return cannon;
    cannon.iHave7Days = states[0];
    cannon.iHave30Days = states[1];
    cannon.iHave90Days = states[2];
    cannon.iTrialUsed = states[3];
    const bool isBought = states[0] == 1 || states[1] == 1 || states[2] == 1;
    cannon.iState = isBought ? 2 : states[3];
    return cannon;
}

// What somebody has chosen in these windows stays there until another player comes.
void ForgetChoicesOfOthers(int userId) {
    static int last = 0;
    if (std::exchange(last, userId) == userId) return;
    VK_QvLuckGiftModel::destroyQvLuckGiftModel();
    VK_LuckyTaismanSys::getInstance()->m_NewLuckFuInfo = {};
}

void ReadTalismans(WebMsgReply& reply) {
    VK_LuckyTaismanSys* talismans = VK_LuckyTaismanSys::getInstance();
    talismans->m_iFreeDrawUsed = reply.ReadIntAt(1936);
    talismans->m_iLeftDrawNum = reply.ReadInt();
    const std::string talisman = reply.ReadText(32);
    talismans->m_CurLuckFuInfo = {};
    if (talisman.size() > 4)
        VK_LuckyTaismanSys::HandleYunDaoInfoStr(talisman, reply.ReadIntAt(1984), talismans->m_CurLuckFuInfo);
    talismans->RecallChoice();

    std::vector<int>& bought = VK_QvLuckGiftModel::getInstance()->m_vcBuyLevel;
    bought.clear();
    const std::vector<int> levels = ToInts(ReadTextAt(reply, 1988, 16), ",");
    for (size_t i = 0; i < std::min<size_t>(levels.size(), 2); ++i)
        if (levels[i] > 0) bought.push_back(levels[i]);
}

// "amount,amount|seconds"
void ReadTalismanConf(std::string_view text) {
    VK_LuckyTaismanSys* talismans = VK_LuckyTaismanSys::getInstance();
    talismans->m_vcDrawCost.clear();
    talismans->m_iDrawCostNum = 0;
    const std::vector<std::string> parts = SplitAtAny(text, "|");
    if (parts.size() < 2) return;
    for (const std::string& cost : SplitAtAny(parts[0], ","))
        talismans->m_vcDrawCost.push_back(ToInt64(cost));
    talismans->m_iDrawCostNum = static_cast<int>(talismans->m_vcDrawCost.size());
    talismans->m_iDrawTipTime = ToInt(parts[1]);
}

// What the application has shown or counted today begins anew.
void BeginNewDay(const UserInfoDef& user) {
    UserDefault* store = UserDefault::getInstance();
    for (const char* key : kDailyKeys) store->setIntegerForKey(FormatText(key, user.iUserID), 0);
    for (const int kind : {0, 1})
        store->setIntegerForKey(VK_LogicLayer::GetLocalStringForUserDefault(kind, kActFeatureCard), 0);
    store->setStringForKey(FormatText("today_beginMoney_%d", user.iUserID),
                           ComMethod::GetMonyString(user.iMoney, kDigits));
    store->setStringForKey(FormatText("today_ExTraMoney_%d", user.iUserID), "0");
    store->flush();
}

}  // namespace

WebMsgResult VK_LogicLayer::SendGetGameConfReq(WebMsgWay way) {
    return Send(WebMsgRequest(kWebGetGameConf), way);
}

WebMsgResult VK_LogicLayer::SendCheckVerUpdateInfo(WebMsgWay way) {
    int& level = m_CheckVersionUpdate.iUpdateLev;
    level = AddAmount(level, -1);  // below 0 while nothing is known
    if (m_LobbyInfo.iNoCheckFlag == 1) {
        level = 0;
        return {};
    }
    return Send(WebMsgRequest(kWebCheckVerUpdateInfo), way);
}

WebMsgResult VK_LogicLayer::SendThirdUserLogin(WebMsgWay way) {
    ClearUserInfo();
    WebMsgRequest request(kWebThirdUserLogin);
    request.AddText<64>(m_UserLoginInfo.szThirdAccountID)
        .AddText<1024>(m_UserLoginInfo.szThirdAccessToken)
        .AddText<16>(OsVersion())
        .AddText<64>(GetDeviceId());
    return Send(request, way);
}

WebMsgResult VK_LogicLayer::SendCommThirdUserLogin(WebMsgWay way) {
    ClearUserInfo();
    std::string text = m_UserLoginInfo.szCommThirdAuthInfo;
    if (!text.empty()) text += "^&*";
    text += CutAtCharacter(DeviceUserName(), 31);
    return Send(WebMsgRequest(kWebCommThirdUserLogin).Add(m_UserLoginInfo.iCommThirdType).AddText<1408>(text),
                way);
}

WebMsgResult VK_LogicLayer::SendGuestLogin(WebMsgWay way) {
    ClearUserInfo();
    const int guest = m_UserLoginInfo.iGuestUserID;
    if (guest > 0) {
        m_UserInfo.iUserID = guest;
        SetUserIDByEncry(guest);
    }
    WebMsgRequest request(kWebGuestLogin);
    request.AddText<64>(guest > 0 ? m_UserLoginInfo.szGuestCode : std::string())
        .AddText<32>(DeviceUserName())
        .AddText<16>(OsVersion())
        .AddText<64>(GetDeviceId());
    return Send(request, way);
}

WebMsgResult VK_LogicLayer::SendUserIDPwdLogin(int userId, const std::string& password, int mode,
                                               const std::string& code, WebMsgWay way) {
    ClearUserInfo();
    m_UserInfo.iUserID = userId;
    SetUserIDByEncry(userId);
    WebMsgRequest request(kWebUserIDPwdLogin);
    request.AddBytes(AsBytes(MakeMD5(password)), 64).Add(mode).AddText<8>(code);
    return Send(request, way);
}

WebMsgResult VK_LogicLayer::SendUserLogin(int userId, const std::string& token, WebMsgWay way) {
    m_UserInfo.iUserID = userId;
    SetUserIDByEncry(userId);
    m_UserInfo.szUserToken = token;
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene) {
        scene->m_UserLoginData.iUserID = userId;
        scene->m_UserLoginData.szUserToken.Set(token);
    }
    WebMsgRequest request(kWebUserLogin);
    request.AddText<16>(OsVersion()).AddBytes(AsBytes(DeviceUserName()), 32).AddText<64>(GetDeviceId());
    return Send(request, way);
}

void VK_LogicLayer::HandleSendThirdUserLogin(WebMsgReply& reply, WebMsgResult& result) {
    TakeAccount(reply, result);
    if (result.Ok() && reply.ReadInt() == 1) SetSpecialDataEvent(kEventRegister);
}

void VK_LogicLayer::HandleSendCommThirdUserLogin(WebMsgReply& reply, WebMsgResult& result) {
    HandleSendThirdUserLogin(reply, result);
}

void VK_LogicLayer::HandleSendUserIDPwdLogin(WebMsgReply& reply, WebMsgResult& result) {
    TakeAccount(reply, result);
}

void VK_LogicLayer::HandleSendGuestLogin(WebMsgReply& reply, WebMsgResult& result) {
    TakeAccount(reply, result);
    const std::string code = reply.ReadText(64);
    if (!reply.Ok() || m_UserInfo.iUserID <= 0 || code.empty()) return;
    const bool isNew = m_UserLoginInfo.iGuestUserID == 0 && m_UserLoginInfo.szGuestCode.empty();
    if (isNew) SetSpecialDataEvent(kEventRegister);
    SaveGuest(m_UserInfo.iUserID, code);
}

void VK_LogicLayer::HandleSendCheckVerUpdateInfo(WebMsgReply& reply, WebMsgResult& result) {
    CheckVersionUpdate& update = m_CheckVersionUpdate;
    update.szNowVersionNum = reply.ReadText(12);
    update.szNowVersionNumLast = reply.ReadText(12);
    update.iUpdateLev = reply.ReadInt();
    const int urlLength = reply.ReadInt(), textLength = reply.ReadInt();
    update.szUpdateUrl = urlLength > 0 ? reply.ReadText(urlLength) : "";
    update.szUpdateMsg = textLength > 0 ? reply.ReadText(textLength) : "";
    if (m_LobbyInfo.iVersion >= VersionNumber(update.szNowVersionNum)) {
        update.iUpdateLev = 0;
    } else if (m_LobbyInfo.iVersion < VersionNumber(update.szNowVersionNumLast)) {
        update.iUpdateLev = 2;
    }
}

void VK_LogicLayer::HandleSendGetGameConfReq(WebMsgReply& reply, WebMsgResult& result) {
    if (reply.RefuseIfCut(kLeastConfReply)) return;
    LobbyInfoDef& lobby = m_LobbyInfo;
    ReadFields(reply, lobby, kLobbyNumbers);
    ReadFields(reply, lobby, kLobbyTexts);
    m_iSlotAddSpeedFlag = lobby.iSlotAddSpeedFlag;
    CountDown();
    m_iLuckTaisResetTime = std::clamp(reply.ReadIntAt(4216), 0, 86400) + 3;

    constexpr int64_t kVipCharges[kHighestVip] = {10000, 50000, 500000, 3000000, 10000000};
    std::ranges::copy(kVipCharges, lobby.llVipInfullNum);
    ReadAmounts(ReadTextAt(reply, 1768, 128), lobby.llVipInfullNum);
    const std::tuple<size_t, size_t, std::span<int64_t>> lists[] = {
        {1896, 128, lobby.llVipReward},
        {2024, 128, lobby.llVipAward},
        {4576, 64, lobby.llVipUnionStore},
        {4512, 64, lobby.llUnionConf},
    };
    for (const auto& [position, width, amounts] : lists) {
        std::ranges::fill(amounts, 0);
        ReadAmounts(ReadTextAt(reply, position, width), amounts);
    }
    reply.Seek(2564);
    for (int& step : lobby.iVipStep) step = reply.ReadInt();
    int64_t passwordConf[3] = {};
    ReadAmounts(ReadTextAt(reply, 1444, 64), passwordConf);
    lobby.llSecondPwdMoney = passwordConf[2];

    const std::vector<int> spins = ToInts(ReadTextAt(reply, 4220, 32), ",");
    if (spins.size() == 7) std::ranges::copy(spins, lobby.iSignInSpinNum + 1);
    ReadTalismanConf(ReadTextAt(reply, 4796, 128));
    m_maGameIconFlag = ReadPairs(ReadTextAt(reply, 5056, 128), "#");
    lobby.mapChargeWeb = ReadPairs(ReadTextAt(reply, 5184, 128), "|");

    reply.Seek(5696);
    const std::vector<int> intervals = ToInts(reply.ReadText(reply.Left()), ",");
    if (intervals.size() != 2) return;
    lobby.iVipTipOwnInterval = intervals[0];
    lobby.iVipTipOtherInterval = intervals[1];
}

void VK_LogicLayer::HandleSendUserLogin(WebMsgReply& reply, WebMsgResult& result) {
    if (reply.RefuseIfCut(kLeastLoginReply)) return;
    CountDown();
    UserInfoDef& user = m_UserInfo;
    ReadFields(reply, user, kUserNumbers);
    ReadFields(reply, user, kUserFlags);
    ReadFields(reply, user, kUserTexts);
    ChangeUnionID(reply.ReadIntAt(1772));
    SetServerTime(user.iServerTimeAtLogin);
    const int64_t giftEnd = int64_t{reply.ReadIntAt(1400)} + GetServerTime();
    user.iWakeUpGiftEndTime = static_cast<int>(std::min<int64_t>(giftEnd, INT32_MAX));
    Purse::TakeOver(Purse::kCoins, ToInt64(ReadTextAt(reply, 276, 20)));
    user.fNowExp = AsPlayerLevel(std::strtof(ReadTextAt(reply, 296, 8).c_str(), nullptr));
    Purse::TakeOver(Purse::kTickets, ToInt64(ReadTextAt(reply, 392, 20)));
    Purse::TakeOver(Purse::kDiamonds, reply.ReadIntAt(1732));
    reply.Seek(368);
    for (int& award : user.iLoginAward) award = reply.ReadInt();
    user.iChargeFlag = user.iTotalInfullNum > 0;  // offers for a first purchase are for others

    m_GameBank.llMoney = ToInt64(ReadTextAt(reply, 1660, 20));
    m_GameBank.iCountDown = reply.ReadIntAt(1700);
    m_CannonInfo = ReadCannon(ReadTextAt(reply, 1924, 12));
    m_vcUserTag = ToInts(ReadTextAt(reply, 1780, 128), ",");
    int64_t levelAward[3] = {};
    ReadAmounts(ReadTextAt(reply, 880, 64), levelAward);
    m_LevelAward = {static_cast<int>(levelAward[0]), levelAward[1], levelAward[2]};
    ForgetChoicesOfOthers(user.iUserID);
    ReadTalismans(reply);
    VK_QvCoinRankModel::getInstance()->m_iActOpen = HasFlag(UserFlag::kCoinRace);

    GameSceneBase::m_GlobalGameInfo.m_iClientTimeDiff = GetClientTimeDeff();
    ChooseLanguage(user.iUserCountryType);
    const std::string gamesKey = FormatText(KeyOf(DailyKey::kTableHands), user.iUserID);
    // It isn't won in games: it's among the coins with which the day begins, or it comes on top.
    const bool isNewDay = HasFlag(UserFlag::kIsNewDay);
    if (isNewDay) BeginNewDay(user);
    const int64_t held = HoldBackLoginAward(user);
    if (held > 0 && !isNewDay) AddExtraMoney(held);
    user.iTodayGameNum = UserDefault::getInstance()->getIntegerForKey(gamesKey);
    SetSpecialDataEvent(kEventLogin);
    if (user.iMoney > kManyCoins) SendPointReq(kManyCoinsPoint);
    ChatHooks::loggedIn();
    PurchaseHooks::resume();
}
