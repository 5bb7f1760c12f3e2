// The end of a hand, awards, and what the lobby learns of the player.
#include <utility>

#include "app/Dialogs.h"
#include "app/hooks/PurchaseHooks.h"
#include "app/net/BBaseGameManage.h"
#include "app/table/A_GameTopLayer.h"
#include "app/table/A_GameView.h"
#include "common/ShareKind.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/award/PrizeToCome.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "framework/FormatText.h"
#include "lobby/logic/DailyKeys.h"
#include "lobby/logic/PlayerLevel.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace ns_agame_qv_game {

namespace {

constexpr int64_t kNothingLeft = 49;  // the lobby shows so few coins as none

// A hand counts for the share award and for today; the very first one is reported.
void CountHand(const A_PlayerNode& player) {
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    ++user.iPlayValue1;
    user.iTodayGameNum = AddAmount(user.iTodayGameNum, 1);
    UserDefault* settings = UserDefault::getInstance();
    settings->setIntegerForKey(FormatText(KeyOf(DailyKey::kTableHands), user.iUserID), user.iTodayGameNum);
    settings->flush();

    const std::string key = "has_played_hand";
    if (VK_LogicLayer::GetUserLocalDefaultInfoInt(key)) return;
    VK_LogicLayer::SetUserLocalDefaultInfoInt(key, 1);
    if (player.iPlayed <= 1)
        VK_LogicLayer::shareLogicLayer()->SetSpecialDataEvent(VK_LogicLayer::kEventEffective);
}

// Into the statistics, if they have been fetched.
void UpdateStatistics(const A_PlayerNode& player, int gameId) {
    auto& all = VK_LogicLayer::shareLogicLayer()->m_mapUserGameInfo;
    const auto own = all.find(VK_LogicLayer::m_UserInfo.iUserID);
    if (own == all.end()) return;
    std::vector<OneUserGameInfo>& games = own->second.second;
    auto game = std::find_if(games.begin(), games.end(),
                             [gameId](const OneUserGameInfo& info) { return info.iGameID == gameId; });
    if (game == games.end()) game = games.insert(game, {gameId, 0, 0, "0"});
    game->iPlayNum = player.iPlayed;
    game->iWinNum = player.iWon;
    if (std::strtoll(game->szMoney.szText, nullptr, 10) < player.llBestWin)
        game->szMoney.Set(std::to_string(player.llBestWin));
}

}  // namespace

// --- the end of a hand

int A_GameView::IFContinueGame() {
    m_bHandIsPaid = true;
    const int choice = Table().m_iAfterHand;
    if (Table().m_iTableState == kTableWatching || GoesOn()) return 1;
    Table().m_iTableState = kTableSeated;
    OneGameResetGameInfo();
    // Until the room answers. Who leaves may still be shown an award.
    if (choice == kAfterHandLeave || choice == kAfterHandStandUp) m_iKeptChoice = choice;
    return 0;
}

void A_GameView::OneGameResetGameInfo() {
    m_iKeptChoice = kAfterHandNothing;
    m_bHandIsPaid = false;
    Table().OneGameReset();
    if (Table().m_iTableState == kTableInHand) Table().m_iTableState = kTableSeated;
    A_GameTopLayer::sharedAGameTopLayer()->OneGameReset();
    CloseShowLayer();
}

bool A_GameView::GoesOn() {
    A_TableInfo& table = Table();
    const bool leaves = table.m_iAfterHand == kAfterHandLeave;
    if (!leaves && !StaysWithMoney()) return false;
    const bool sits = table.m_iAfterAward == kAfterAwardSit;
    if (sits) {
        table.m_iAfterAward = kAfterAwardNothing;
        SendSitNowTable();
    }
    if (table.m_iLevelAwardCoins >= 1) {
        GiveLevelAward();
        if (leaves) {
            SendLeave(kLeaveGame);
            return false;
        }
    }
    if (sits) return false;
    switch (table.m_iAfterHand) {
        case kAfterHandLeave: CallBackQuitGame(); return false;
        case kAfterHandChange: SendLeaveTableReq(kLeaveChangeTable); return false;
        case kAfterHandStandUp: SendLeave(kLeaveStandUp); return false;
        default: break;
    }
    const A_PlayerNode* me = Me();
    if (!me || !me->cTuoGuan) return true;
    SendLeave(kLeaveStandUp);
    return false;
}

bool A_GameView::StaysWithMoney() {
    A_TableInfo& table = Table();
    const int64_t money =
        AddAmount<int64_t>(VK_LogicLayer::m_UserInfo.iMoney, std::max(table.m_iLevelAwardCoins, 0));
    // Who has brought money to the table is never too rich for it.
    const A_PlayerNode* me = Me();
    const int answer = JudgeMoney(money, me && me->llTableMoney > 0 ? 0 : money);
    if (answer != 0 && table.m_iLevelAwardCoins >= 1) {
        GiveLevelAward();
        table.m_iAfterAward = table.m_iAfterHand;
        SendLeave(kLeaveStandUp);
        return false;
    }
    if (answer != 1 && answer != -1) return true;
    SendLeave(kLeaveStandUp);
    ShowMoneyPrompt(answer, kMsgTellCross2, QuitJob());
    CallBackSendUserActiveInfo(answer == 1 ? kStepTooRichToSit : kStepTooPoorToSit);
    return false;
}

void A_GameView::CallBackQuitGame() {
    if (A_TableInfo* table = A_TableInfo::sharedTableInfo()) {
        if (const A_PlayerNode* me = Me()) Purse::TakeOver(Purse::kCoins, me->llMoney);
        const int award = std::max(std::exchange(table->m_iLevelAwardCoins, 0), 0);
        Purse::Add(Purse::kCoins, award);
        if (award > 0) PurchaseHooks::checkBalance();
    }
    QuitGame();  // which ends the table's music
    GameSound::shareGameSound()->PlayerLobbyMusic();
}

// However he leaves. The room may still play his hand, and the lobby wouldn't hear how it ends.
void A_GameView::CallBackQuitGameLog() {
    if (HasStakes()) PurchaseHooks::checkBalance();
    if (HasOpenHand() && !m_bSentAway)
        BBaseGameManage::NoteRoom(m_GlobalInfo.m_iEnterGameID, m_GlobalInfo.m_iServerID, true);
    GameViewBase::CallBackQuitGameLog();
}

bool A_GameView::HasOpenHand() const {
    const A_TableInfo* table = A_TableInfo::sharedTableInfo();
    return m_bRecordIsOld || (table && table->m_iTableState == kTableInHand && !m_bHandIsPaid);
}

bool A_GameView::HasStakes() const {
    // A new login drops what has waited.
    const bool isRoomLost = m_iReconnectPending == 1 || !IsMainSocketConnect() || !m_bAdmitted;
    return HasOpenHand() || m_bTicketsOld || isRoomLost || PrizeToCome::Any() ||
           IsAnyWaiting([this](Bytes message) { return IsPayment(message); });
}

bool A_GameView::IsPayment(Bytes message) const { return GameMessageType(message) == kTableRefreshUser; }

// --- awards

void A_GameView::GiveLevelAward() {
    ShowGetAwardAni(kAwardLevel, std::exchange(Table().m_iLevelAwardCoins, 0));
}

void A_GameView::ShowGetAwardAni(int kind, int64_t amount) {
    if (kind == kAwardLevel) ++m_iLockMainMsgCount;
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidAwardMoney(kind, amount, this);
    PutAt(this, award, ScreenMiddle(), 1000, "AniAward");
}

void A_GameView::CallBackGetAward(int kind, int64_t amount) {
    if (kind == kAwardActivityCoins) return;  // they were added when the message came
    AddMoney(amount);
    if (kind == kAwardAd) return LogInToPlay();
    if (kind == kAwardRelief) {
        // A share has closed the connection.
        if (std::exchange(m_iShareType, 0) == kShareForRelief) return LogInToPlay();
        return ContinueAfterAward();
    }
    if (kind != kAwardLevel) return;
    // The guide reports the same kind when it ends.
    if (VK_LogicLayer::CheckSendMoneyGuide() && AddWindow("coin_sending_guide", "pSenMoneyGuideAni", 1000))
        return;
    UnlockMessages();
    if (Table().m_iAfterAward != kAfterAwardNothing) ContinueAfterAward();
}

void A_GameView::ContinueAfterAward() {
    const int action = std::exchange(Table().m_iAfterAward, kAfterAwardNothing);
    if (ShowMoneyPrompt(JudgeMoney(VK_LogicLayer::m_UserInfo.iMoney), kMsgTell)) return;
    if (action == kAfterAwardSit) SendSitNowTable();
    if (action == kAfterAwardChange) SendLeaveTableReq(kLeaveChangeTable);
}

void A_GameView::UnlockMessages() {
    if (m_iLockMainMsgCount > 0) --m_iLockMainMsgCount;
}

// --- level and experience

void A_GameView::HandlePlayerUpdateLv(Bytes message) {
    const auto level = ReadRecord<TableLevel>(message);
    if (!level) return;
    VK_LogicLayer::m_UserInfo.fNowExp = AsPlayerLevel(level->fLevel);
    if (A_PlayerNode* me = Me()) {
        if (level->iGotExp >= 1) Table().m_iGotExp = level->iGotExp;
        me->fLevel = VK_LogicLayer::m_UserInfo.fNowExp;
    }
    if (level->iAwardCoins >= 1) Table().m_iLevelAwardCoins = level->iAwardCoins;
}

void A_GameView::ShowAddExpAni() {
    const int exp = std::exchange(Table().m_iGotExp, 0);
    if (exp < 1) return;
    const std::string name = "vorn_gainexperiencet_EFF_dummy";
    auto* glow = PutAt(this, ExSkeletonAnimation::createWithJsonFile(name + ".json", name + ".atlas"),
                       GetExpAniPos(), 80);
    glow->setAnimation(0, "animation", false);
    RemoveAfter(glow, 3);

    Label* amount = CreateDigits("vorn_js_exp_num.fnt", FormatText("+EXP %d", exp), {.kerning = -14});
    amount->setOpacity(0);
    amount->runAction(FadeIn::create(0.01f));
    glow->addSlotExAttachment("shuzi", amount, false, true, true, true, true, true);
}

// --- the player's money, here and in the lobby

void A_GameView::AddMoney(int64_t amount) {
    A_PlayerNode* me = Me();
    if (!me) {
        Purse::Add(Purse::kCoins, amount);
        return;
    }
    me->llMoney = AddAmount(me->llMoney, amount);
    RefreshMoney(kMyPos);
    UpdateLobbyUserInfo(*me, false);
}

void A_GameView::HandleRefreshUserInfo(Bytes message) {
    const auto res = ReadRecord<TableRefreshUserRes>(message);
    A_PlayerNode* me = Me();
    if (!res || !me || me->iUserID != res->iUserID) return;
    me->llMoney = res->llMoney;
    me->llSecondMoney = res->llLottery;
    RefreshMoney(kMyPos);
    UpdateLobbyUserInfo(*me, false);
}

void A_GameView::CallBackRefreshMoney(int64_t gain) {
    SendRefreshUserInfo(TableRefreshUserReq::kCoinsChanged);
    const int64_t money = VK_LogicLayer::m_UserInfo.iMoney;
    A_PlayerNode* me = Me();
    if (!me) return;
    me->llMoney = money;
    RefreshMoney(kMyPos);
    UpdateLobbyUserInfo(*me, false);
    const int vip = VK_LogicLayer::GetVip();
    if (vip <= me->cVip) return;
    me->cVip = static_cast<uint8_t>(vip);
    RefreshVip(kMyPos);
}

void A_GameView::CallBackHandleActiveMoney(Bytes message) {
    const auto coins = ReadRecord<GameActiveMoneyMsg>(message);
    if (!coins) return;
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    if (coins->iKind == 0) Purse::TakeOver(Purse::kActivityCoins, coins->iAmount);
    if (coins->iKind == 1 && coins->iAmount >= 1) {
        Purse::Add(Purse::kActivityCoins, coins->iAmount);
        m_iNewActivityCoins = AddAmount(m_iNewActivityCoins, int{coins->iAmount});
    }
    user.iActiCoinShow = 1;
}

void A_GameView::ShowActivityCoins() {
    const A_TableInfo* table = A_TableInfo::sharedTableInfo();
    if (m_iNewActivityCoins < 1 || !table || table->m_iTableState == kTableInHand) return;
    // After a new login the room has yet to tell whether his hand goes on.
    if (table->m_iTableState == kTableSeated && table->m_iTableNumber < 1) return;
    // What waits may begin a hand.
    if (m_iLockMainMsgCount > 0 || IsAnyWaiting([](Bytes) { return true; })) return;
    if (getChildByName("AniAward")) return;
    ShowGetAwardAni(kAwardActivityCoins, std::exchange(m_iNewActivityCoins, 0));
}

void A_GameView::UpdateLobbyUserInfo(const A_PlayerNode& player, bool handEnded) {
    UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    user.fNowExp = AsPlayerLevel(player.fLevel);
    Purse::TakeOver(Purse::kCoins, player.llMoney <= kNothingLeft ? 0 : player.llMoney);
    Purse::TakeOver(Purse::kTickets, player.llSecondMoney);
    m_bTicketsOld = false;
    if (handEnded) {
        CountHand(player);
        AddTJFriendInfo();
    }
    UpdateStatistics(player, GlobalInfoDef::Get().m_iEnterGameID);
    Table().m_llRoomAmount = player.llTableMoney;
}

void A_GameView::AddOneGameGetLottery(int amount) {
    int& total = VK_LogicLayer::m_UserInfo.iPlayValue2;
    if (amount >= 1) total = AddAmount(total, amount);
}

void A_GameView::SetAuthenPlayerInfo(Bytes playerInfo) {
    const auto info = ReadRecord<PlayerInfoNotice>(playerInfo);
    if (!info) return;
    VK_LogicLayer::m_UserInfo.fNowExp = AsPlayerLevel(info->fLevel);
    Purse::TakeOver(Purse::kCoins, info->llMoney);
}

}  // namespace ns_agame_qv_game
