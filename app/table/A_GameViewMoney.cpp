// Ways out for players whose coins don't fit the room: the shop, relief, another server.
#include <utility>

#include "app/GameSceneBase.h"
#include "app/GameWindows.h"
#include "app/net/GameLogicLayer.h"
#include "app/table/A_GameView.h"
#include "common/BaseText.h"
#include "common/IGameBaseCallBack.h"
#include "common/ShareKind.h"
#include "common/award/AwardKind.h"
#include "common/messages/RunBlocking.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"

namespace ns_agame_qv_game {

namespace {

constexpr float kReadSeconds = 10;  // for why there is no relief

}  // namespace

bool A_GameView::IsPoor() {
    const VK_LogicLayer* lobby = VK_LogicLayer::shareLogicLayer();
    return AddAmount<int64_t>(lobby->m_UserInfo.iMoney, lobby->GetPropNumMoney()) <
           lobby->m_LobbyInfo.iShowAlmsMoney;
}

// --- the shop

void A_GameView::AutoIntoShop() { AddShopOrOffer(this, 900); }

void A_GameView::CallBackCloseShop(int kind) {
    switch (kind) {
        case kShopNotBought: return LeaveOrGetRelief();
        case kShopWantsOffer: AddWindow("first_charge", game_children::kFirstCharge, 1000); return;
        default: return ReplaceOffer(this, kind);
    }
}

void A_GameView::LeaveOrGetRelief() {
    if (IsPoor()) {
        if (VK_LogicLayer::m_UserInfo.iRemainReliefTimes >= 1) {
            Table().m_iAfterAward = Table().m_iAfterHand;
            return GetReliefSoon();
        }
        // After a share he comes to the table by a new login.
        if (HasFlag(UserFlag::kReliefByShare) && AddWindow("relief_by_share", "reliefByShare", 200)) return;
    }
    CallBackSendUserActiveInfo(kStepTooPoorToStay);
    AddNextFrmaeToDoNew(QuitJob());
}

// --- relief. The requests stop everything until they're answered, so the waiting box comes a frame earlier.

void A_GameView::GetReliefSoon() {
    GameSceneBase::ShowMsgBox(0, g_szBaseText[kLineWait], kMsgStrip, this);
    AddNextFrmaeToDoNew([this](Ref*) { GetRelief(); });
}

void A_GameView::CallBackGetJiuJi(int kind, int64_t) {
    if (kind != kAwardAd) return GetReliefSoon();
    AddNextFrmaeToDoNew([this](Ref*) { GetAdAward(); });
}

void A_GameView::GetRelief() {
    VK_LogicLayer* lobby = VK_LogicLayer::shareLogicLayer();
    int coins = 0;
    const WebMsgResult result = lobby->SendGetReliefNewByShare(coins, std::exchange(m_iReliefShareType, 0));
    if (!result.Ok()) return ShowBox(kMsgTell, result.text, QuitJob(), {}, kReadSeconds);
    GameSceneBase::CloseMsgBox();
    SendRefreshUserInfo(TableRefreshUserReq::kCoinsChanged);
    // A share has closed the connection, and the award connects again.
    if (m_iShareType == kShareForRelief) StopNetTest();
    const bool maySeeAd = HasFlag(UserFlag::kReliefWithAd) &&
                          lobby->GetNowCanADRemainRelief(VK_LogicLayer::m_UserInfo.iRemainReliefTimes);
    Node* offer = maySeeAd
                      ? AddWindow("relief_with_ad", "AniAward", 1000, {.kind = kAwardAd, .amount = coins})
                      : nullptr;
    if (!offer) return ShowGetAwardAni(kAwardRelief, coins);
    offer->setPosition(GameSceneBase::m_ptSceneMid);
    CallBackGetAward(kAwardReliefWithAd, coins);
    GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(kUseReliefAd, 0, 0, 0,
                                                              VK_LogicLayer::m_LobbyInfo.iAgentID);
    // The award for the advertisement connects again.
    StopNetTest();
    CloseAllSocketConnect(false);
}

// The advertisement's window has gone, so this is the only way to its award.
void A_GameView::GetAdAward(bool isRepeated) {
    const auto offerAgain = [this](bool isAsked) {
        m_finalNotice.Show([this, isAsked] {
            ShowBox(
                kMsgTellCross, g_szBaseText[kLineNoServer], [this, isAsked](Ref*) { GetAdAward(isAsked); },
                QuitJob());
        });
    };
    m_finalNotice.Forget();
    if (OsApiBase::shareOsApi()->GetNetStatusID() == OsApiBase::kOffline) return offerAgain(isRepeated);
    VK_LogicLayer::OtherAward award;
    const WebMsgResult result =
        VK_LogicLayer::shareLogicLayer()->SendGetOtherAwardReq(VK_LogicLayer::kOtherForAd, award);
    if (result.isLost) return offerAgain(true);
    if (isRepeated && result.code == kGivenBefore) {
        GameSceneBase::CloseMsgBox();
        return CallBackGetAward(kAwardAd, 0);  // the room tells the coins
    }
    if (!result.Ok()) return ShowBox(kMsgTell, result.text, QuitJob(), {}, kReadSeconds);
    GameSceneBase::CloseMsgBox();
    ShowGetAwardAni(kAwardAd, award.coins);
    SendRefreshUserInfo(TableRefreshUserReq::kCoinsChanged);
}

void A_GameView::CallBackCloseAds() { AddNextFrmaeToDoNew(QuitJob()); }

// --- another server

void A_GameView::AutoChangeServer() {
    const HttpServerInfo found = GameLogicLayer::shareGameLogicLayer()->FindCanPlayServerInfo(
        m_GlobalInfo.m_iEnterGameID, VK_LogicLayer::m_UserInfo.iMoney);
    // He has too many for every open room, and still reads that he needs coins.
    if (found.iGameID == 0)
        return ShowBox(kMsgTell, g_szBaseText[kLineNeedsCoins], [this](Ref*) { AutoIntoShop(); });
    m_GlobalInfo.m_iLockServerID = 0;
    SetServer(found.server);
    CloseAllSocketConnect(false);
    unschedule(&A_GameView::ChangeServerDelayTimer);
    scheduleOnce(&A_GameView::ChangeServerDelayTimer, 0.3f);
}

void A_GameView::ChangeServerDelayTimer(float) { LogInToPlay(); }

}  // namespace ns_agame_qv_game
