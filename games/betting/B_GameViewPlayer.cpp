// What the server tells of the room and of the player; his coins, awards and chat.
#include "app/net/CoinRace.h"
#include "app/table/ChatData.h"
#include "common/VipLevel.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "games/betting/B_AniFace.h"
#include "games/betting/B_GameView.h"
#include "games/betting/BettingParts.h"
#include "games/betting/betlist/BetUnLockPage.h"
#include "lobby/logic/Shorthands.h"

namespace ns_bgame_qv_game {

namespace {

// The last of the steps that are reached one after the other; 0 if none is.
size_t LastStepReached(const std::array<int, kLimitSteps>& needs, int reached) {
    size_t count = 0;
    while (count < needs.size() && needs[count] <= reached) ++count;
    return count > 0 ? count - 1 : 0;
}

// The last of those that the next higher need opens.
size_t NextStep(const std::array<int, kLimitSteps>& needs, int reached) {
    size_t step = 0;
    while (step + 1 < needs.size() && (needs[step] <= reached || needs[step] == needs[step + 1])) ++step;
    return step;
}

bool HoldsMessages(int award) { return award == kAwardLevel || award == kAwardActivityCoins; }

}  // namespace

// --- the room

void B_GameView::HandleGameInfoRes(Bytes message) {
    const auto info = ReadRecord<BGameInfo>(message, offsetof(BGameInfo, iMinLevel));
    if (!info) return;
    B_RoomInfo& room = SharedRoom();
    for (size_t i = 0; i < room.m_llGameInfo.size(); ++i) room.m_llGameInfo[i] = info->llValues[i];
    room.m_iGameInfoA = info->iValueA;
    room.m_iGameInfoB = info->iValueB;
    GetGameInfoOK(message);
    WatchConnection();
}

void B_GameView::HandlePlayerInfo(Bytes message) {
    const auto player = ReadRecord<BClientPlayerInfo>(message, offsetof(BClientPlayerInfo, szUnused));
    if (!player) return;
    const bool self = player->iUserID == m_pLogic->m_GlobalInfo.m_iUserID;
    if (self) {
        SetAuthenPlayerInfo(*player);
        SharedRoom().m_SelfNode.m_cVipType = player->cVipType;
    }
    AddPlayerToRoom(*player, -1, self);
}

void B_GameView::SetAuthenPlayerInfo(const BClientPlayerInfo& player) {
    User().fNowExp = SoundLevel(player.fLevel);
    Purse::TakeOver(Purse::kCoins, player.llMoney);
    if (CoinRace::IsOpen()) SendCoinRankInfoReq();
}

void B_GameView::HandleAgainLoginRes(Bytes message) {
    const auto res = ReadRecord<BAgainLogin>(message);
    if (!res) return;
    WatchConnection();
    if (res->iOffset >= static_cast<int>(sizeof(GameMsgHead)) && res->iOffset < std::ssize(message))
        PlayerAgainLoginRes(message.subspan(res->iOffset));
}

void B_GameView::HandleGameBetUnLockInfo(Bytes message) {
    const auto limits = ReadRecord<BBetLimits>(message);
    if (!limits) return;
    B_RoomInfo& room = SharedRoom();
    for (int step = 0; step < kLimitSteps; ++step) {
        room.m_iStepMaxBet[step] = limits->iMaxBet[step];
        room.m_iStepLevel[step] = limits->iLevel[step];
        room.m_iStepVip[step] = limits->iVip[step];
    }
    RefreshMaxBetMoney();
}

void B_GameView::RefreshMaxBetMoney() {
    B_RoomInfo& room = SharedRoom();
    const size_t step =
        std::max(LastStepReached(room.m_iStepLevel, static_cast<int>(SoundLevel(User().fNowExp))),
                 LastStepReached(room.m_iStepVip, room.m_SelfNode.m_cVipType));
    room.m_llMaxBetMoney = int64_t{room.m_iStepMaxBet[step]} * 1000;
    log("B_GameView::HandleRefreshUserInfo RefreshMaxBetMoney[%lld] iMaxTemp[%d]",
        static_cast<long long>(room.m_llMaxBetMoney), static_cast<int>(step));
}

bool B_GameView::ShowNextUnlockBet() {
    constexpr const char* kName = "NextUnlockBetLayerNode";
    constexpr int kAmountLine = 545;
    const B_RoomInfo& room = SharedRoom();
    const int level = static_cast<int>(SoundLevel(User().fNowExp)), vip = room.m_SelfNode.m_cVipType;
    if (level >= room.m_iStepLevel.back() || vip >= room.m_iStepVip.back()) return false;
    const size_t step = std::max(NextStep(room.m_iStepLevel, level), NextStep(room.m_iStepVip, vip));
    const std::string amount = Money(int64_t{room.m_iStepMaxBet[step]} * 1000);
    removeChildByName(kName);
    PutAt(this,
          make<BetUnLockPage>(nullptr, BetUnLockPage::Offer{room.m_iStepLevel[step], room.m_iStepVip[step],
                                                            FormatText(LobbyText(kAmountLine), amount)}),
          m_ptSceneMid, 120, kName);
    return true;
}

void B_GameView::GetBetUnLockVip(int vip, std::string& icon, std::string& text) {
    constexpr int kTextBeforeVips = 546, kHighestVipText = 550;
    if (vip < 1) return;
    icon = FormatText("XK_betlimit_icon_vip0%d.png", std::min(vip, kHighestVip));
    text = LobbyText(vip < kHighestVip ? kTextBeforeVips + vip : kHighestVipText);
}

// --- the player's coins, here and in the lobby

void B_GameView::HandleRefreshUserInfo(Bytes message) {
    const auto res = ReadRecord<BRefreshUserRes>(message);
    if (!res) return;
    B_PlayerNode& me = SharedRoom().m_SelfNode;
    me.m_llMoney = res->llMoney;
    SharedRoom().m_iLvUpAward = 0;  // it's among these coins
    me.m_llLottery = res->llLottery;
    User().iTotalInfullNum = static_cast<int32_t>(res->llTotalCharge);
    me.m_cVipType = static_cast<int8_t>(VK_LogicLayer::GetVip());
    RefreshMaxBetMoney();
    UpdateLobbyUserInfo(me, false);
    RefreshMoney(kMyPos);
}

void B_GameView::CallBackRefreshMoney(int64_t gain) {
    SendRefreshUserInfo(BRefreshUserReq::kCoinsChanged);
    B_PlayerNode& me = SharedRoom().m_SelfNode;
    me.m_llMoney = User().iMoney;
    RefreshMoney(kMyPos);
    UpdateLobbyUserInfo(me, false);
}

void B_GameView::NextSendWebRefreshUserInfo(Ref*) {
    const int charged = User().iTotalInfullNum;
    const WebMsgResult result = Logic().SendRefreshUserInfo();
    if (!result.Ok()) return ShowRefreshFailure(result.text);
    CloseMsgBox();
    if (User().iTotalInfullNum != charged) CallBackRefreshMoney(0);
}

void B_GameView::ShowRefreshFailure(const std::string& text) {
    Say(this, text, [this](Ref* box) { NextSendWebRefreshUserInfo(box); });
}

void B_GameView::UpdateLobbyUserInfo(const B_PlayerNode& player, bool hasPlayed) {
    if (player.m_iUserID == 0) return;
    UserInfoDef& user = User();
    if (player.m_llLottery > user.iLottery)
        user.iPlayValue2 = AddAmount(user.iPlayValue2, Minus(player.m_llLottery, user.iLottery));
    user.fNowExp = player.m_fLevel;
    Purse::TakeOver(Purse::kCoins, std::max<int64_t>(player.m_llMoney, 0));
    Purse::TakeOver(Purse::kTickets, player.m_llLottery);
    if (!hasPlayed) return;
    user.iTodayGameNum = AddAmount(user.iTodayGameNum, 1);
    if (++user.iPlayValue1 == 1) Logic().SetSpecialDataEvent(VK_LogicLayer::kEventEffective);
}

// --- awards

void B_GameView::HandlePlayerUpdateLv(Bytes message) {
    const auto level = ReadRecord<BLevel>(message);
    if (!level) return;
    SharedRoom().m_SelfNode.m_fLevel = User().fNowExp = SoundLevel(level->fLevel);
    int& award = SharedRoom().m_iLvUpAward;
    award = AddAmount(award, std::max<int>(level->iAwardCoins, 0));
}

void B_GameView::TakeLevelAward() {
    B_RoomInfo& room = SharedRoom();
    if (room.m_iLvUpAward < 1) return;
    room.m_SelfNode.m_llMoney = Plus(room.m_SelfNode.m_llMoney, std::exchange(room.m_iLvUpAward, 0));
    UpdateLobbyUserInfo(room.m_SelfNode, false);
}

void B_GameView::LvUpdateLogic() {
    if (SharedRoom().m_iLvUpAward >= 1) ShowGetAwardAni(kAwardLevel, SharedRoom().m_iLvUpAward);
}

void B_GameView::CallBackHandleActiveMoney(int kind, int amount) {
    enum { kSet, kAward };
    UserInfoDef& user = User();
    if (kind == kSet) Purse::TakeOver(Purse::kActivityCoins, amount);
    if (kind == kAward && amount >= 1) {
        ShowGetAwardAni(kAwardActivityCoins, amount);
        Purse::Add(Purse::kActivityCoins, amount);
        m_iAwardGot = 1;
    }
    user.iActiCoinShow = 1;
}

// The window for activity coins covers the game and holds its messages.
void B_GameView::ShowGetAwardAni(int kind, int amount) {
    if (kind == kAwardActivityCoins && (HasOpenBet() || ShowsResult()))
        m_iAwardToShow = AddAmount(m_iAwardToShow, amount);
    else
        OpenAward(kind, amount);
}

void B_GameView::OpenAward(int kind, int amount) {
    if (HoldsMessages(kind)) ++m_pLogic->m_iLockMsgCount;
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidAwardMoney(kind, amount, this);
    PutAt(this, award, m_ptSceneMid, 1000);
}

void B_GameView::ShowKeptAward() {
    if (SharedRoom().GetState() != kPhaseResult || ShowsResult()) return;
    if (const int coins = std::exchange(m_iAwardToShow, 0); coins > 0) OpenAward(kAwardActivityCoins, coins);
}

void B_GameView::CallBackGetAward(int kind, int64_t) {
    if (kind == kAwardLevel || kind == kAwardRelief) {
        TakeLevelAward();
        RefreshMoney(kMyPos);
    }
    if (HoldsMessages(kind)) --m_pLogic->m_iLockMsgCount;
}

// --- chat

void B_GameView::CallBackIfCanSendQuickChat(int& permit, std::string& tip) {
    constexpr int kTextsOfGame = 40, kOnlyWhileBetting = 33;
    if (SharedRoom().GetState() == kPhaseBetting) return;
    permit = kChatRefused;
    tip = GameText(kTextsOfGame, kOnlyWhileBetting);
}

// The player sees each line of his, the others not more than one every few seconds.
void B_GameView::CallBackSendQuickChat(int soundIndex, int, const std::string& text) {
    constexpr int kPause = 6;
    const B_PlayerNode& me = SharedRoom().m_SelfNode;
    int isDanMuOver = 0;
    CallBackIfDanMuOver(isDanMuOver);
    const BChat chat{.iUserID = me.m_iUserID,
                     .iInfo5 = me.m_iInfo5,
                     .iInfo7 = me.m_iInfo7,
                     .iVipType = me.m_cVipType,
                     .szNickName = std::string_view(me.m_szNickName),
                     .szHeadImg = std::string_view(me.m_szHeadImg),
                     .cSoundIndex = static_cast<uint8_t>(soundIndex),
                     .szText = std::string_view(text),
                     .iDanMuOver = isDanMuOver};
    int32_t& lastSent = ChatData::GetInstance()->m_iLastSendTime;
    if (BootSeconds() - lastSent >= kPause) {
        Send(chat);
        lastSent = BootSeconds();
    }
    SharedRoom().QueueChat(chat, true);
}

void B_GameView::HandleGameChatInfo(Bytes message) {
    const auto chat = ReadRecord<BChat>(message, offsetof(BChat, szText) + 1);
    if (chat && chat->iUserID != User().iUserID) SharedRoom().QueueChat(*chat, false);
}

void B_GameView::CallBackSendFaceAni(int face, int target) {
    if (target == -1) PlayFaceAni(face, 1, -1);
}

void B_GameView::ShowFaceAni(int face, const Vec2& start, const Vec2& end, int zOrder) {
    if (Node* flight = CreateBettingFace(face, start, end)) addChild(flight, zOrder);
}

}  // namespace ns_bgame_qv_game
