// The shop, gifts, relief, and the coins that come from all of them.
#include "app/GameSceneBase.h"
#include "common/IGameBaseCallBack.h"
#include "common/LobbyTexts.h"
#include "common/PropId.h"
#include "common/ShareKind.h"
#include "common/messages/RunBlocking.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/JbdjModel.h"
#include "lobby/logic/models/VKFeatureCardGiftModel.h"
#include "lobby/logic/records/Activities.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/WebLinks.h"
#include "platform/OsApiBase.h"
#include "platform/ShareTarget.h"
#include "slots/framework/bars/Game_BaseAddSpeedLayer.h"
#include "slots/framework/bars/Slot_BaseBottomUILayer.h"
#include "slots/framework/bars/Slot_BaseTopUILayer.h"
#include "slots/framework/screen/ScreenState.h"
#include "slots/framework/screen/Slot_BaseMainUILayer.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr const char *kFirstCharge = "firstCharge", *kShop = "shop";

// Without a room, and in a replay, the game's coins aren't the player's.
bool HasPlayersCoins() { return Local().m_bAuthenOK && !Logic()->IsInReplayGame(); }

void LogGain(int64_t coins) {
    log("Slot_BaseMainUILayer::CallBackRefreshMoney iAddMoney=%lld", static_cast<long long>(coins));
}

Node* SceneInFront() { return Director::getInstance()->getRunningScene(); }

}  // namespace

// --- the balances

void Slot_BaseMainUILayer::ShowCoinsToLobby() {
    if (HasPlayersCoins()) Purse::TakeOver(Purse::kCoins, Player().m_lMoney);
}

void Slot_BaseMainUILayer::HandBalanceToLobby() {
    if (!HasPlayersCoins()) return;
    Logic()->SendPlayerChargeReq(0);
    ShowCoinsToLobby();
    Purse::TakeOver(Purse::kActivityCoins,
                    AddAmount(Player().m_iActiCoin, Slot_BaseGameLogic::m_baseActInfo.m_iPendingCoin));
}

void Slot_BaseMainUILayer::AddCoins(int64_t coins) {
    Player().m_lMoney = AddAmount(Player().m_lMoney, coins);
    Purse::Add(Purse::kCoins, coins);
}

void Slot_BaseMainUILayer::ShowBalance() {
    if (m_pTopUILayer) m_pTopUILayer->setMoney(Player().m_lMoney);
}

void Slot_BaseMainUILayer::EndBreak() {
    if (!m_bIsRefused) return;
    Local().EndAutoSpins("the break for want of coins is over");
    ReturnToIdle();
}

// --- the shop

void Slot_BaseMainUILayer::OnBtnIntoShop(Ref*) {
    if (!m_bIsRefused && !CanShowShop()) return;  // the word on his props has come late
    const bool hasProps = Logic()->m_bJbdjOpen && Lobby().GetPropInfo(kPropCoinBox).iPropNum >= 1 &&
                          !JbdjModel::getInstance()->GetPropAutoUseFlag();
    if (!hasProps || !OpenBag(1)) return CallBackUserBuy();
    Local().EndAutoSpins("the bag opens in place of the shop");
    ReturnToIdle();
    LogPlay(kUseSlotBag, kOpensBagForCoins);
}

void Slot_BaseMainUILayer::CallBackUserBuy() { OpenShop(-1); }
void Slot_BaseMainUILayer::CallBackUserBuy2(int) { OpenShop(HintedOffer()); }
void Slot_BaseMainUILayer::CallBackUserBuy3() { OpenShop(HintedOffer()); }

void Slot_BaseMainUILayer::OpenShop(int firstOffer) {
    HandBalanceToLobby();
    if (HasCharged()) return CreateShopLayer(Player().m_iGameID);
    CreateFirstChargeLayer(firstOffer, Player().m_iGameID);
}

void Slot_BaseMainUILayer::CreateFirstChargeLayer(int kind, int) {
    ShowFirstCharge(kind, kFirstCharge);
    if (!getChildByName(kFirstCharge)) ShopIsClosed();
}

// It lies on the scene, where games that hide this screen can open it too.
void Slot_BaseMainUILayer::CreateShopLayer(int) {
    const char* window = IsUpright() && !IsDigDigOpen() ? windows::kUprightShop : windows::kShop;
    Node* shop = Windows::Open(window, {.text = windows::kFromGame, .host = this});
    if (!shop) return ShopIsClosed();
    SceneInFront()->addChild(shop, WindowOrder(), kShop);
}

bool Slot_BaseMainUILayer::IsShopOpen() const {
    return getChildByName(kFirstCharge) || SceneInFront()->getChildByName(kShop);
}

void Slot_BaseMainUILayer::CallBackCreateShopLayer() { CreateShopLayer(Player().m_iGameID); }

bool Slot_BaseMainUILayer::CanShowShop() {
    return m_pBottomUILayer && m_pBottomUILayer->getBtnStatus() == Slot_BaseBottomUILayer::kCanSpin;
}

void Slot_BaseMainUILayer::CallBackCloseShop(int kind) {
    log("Slot_BaseMainUILayer::CallBackCloseShop iType=%d", kind);
    switch (kind) {
        case kShopBought:
            Logic()->m_bMoneyNotEnough = false;
            CallBackCheckZezoChooseLayer();
            if (Lobby().CheckActOpenFlag(kActDigDig)) CallBackRefreshDigDigNum();
            break;
        case kShopNotBought:
            if (!getChildByName(kFirstCharge) || SceneInFront()->getChildByName(kShop)) return ShopIsClosed();
            CallBackCreateShopLayer();
            break;
        case kShopWantsGift:
        case kShopWantsFirstCharge:
            removeChildByName(kFirstCharge);
            CreateFirstChargeLayer(WantedOffer(kind), Player().m_iGameID);
            break;
    }
    EndBreak();
}

void Slot_BaseMainUILayer::ShopIsClosed() {
    if (std::exchange(Logic()->m_bMoneyNotEnough, false)) HelpWithoutCoins();
    EndBreak();
}

// A lower bet, relief, or relief for a share.
void Slot_BaseMainUILayer::HelpWithoutCoins() {
    constexpr int kInFrontOfAwards = 10'000;
    ShowCoinsToLobby();
    const int64_t lowest = Logic()->getTotalPlayMoneyByBetIndex(Local().m_baseInfo.iMinBetIndex);
    if (Player().m_lMoney >= lowest || !NeedsRelief()) {
        const bool isTooHigh = Logic()->getTotalPlayMoney() > Player().m_lMoney;
        if (isTooHigh && m_pBottomUILayer) m_pBottomUILayer->ChangeBetMoneySmall();
    } else if (VK_LogicLayer::m_UserInfo.iRemainReliefTimes >= 1) {
        NextFrameAlms(nullptr);
    } else if (HasFlag(UserFlag::kReliefByShare)) {
        OpenWindow(windows::kReliefByShare, {}, kInFrontOfAwards);
    }
}

void Slot_BaseMainUILayer::CallBackJiFei(int kind) {
    enum { kCoins = 1, kBag = 2 };
    if (!Local().m_bAuthenOK) return;
    Logic()->SendPlayerChargeReq(0);
    if (kind == kCoins) Logic()->SendOnlyRefreshUserInfo(0);
    ShowCoinsToLobby();
    if (kind == kBag) Logic()->SendHjbxJiFeiReq(1);
}

// --- gifts

void Slot_BaseMainUILayer::ShowFeatureGiftLayer() {
    constexpr int kOrder = 99, kGiftInGame = 1;
    if (!VKFeatureCardGiftModel::getInstance()->m_iLoaded) Lobby().SendGetFeatureCardInfoReq();
    HandBalanceToLobby();
    LogLobbyUse(kUseFeatureCardGift, kGiftInGame);
    if (OpenWindow(windows::kFeatureCards, {.id = Player().m_iGameID}, kOrder)) DoStopTouch(true);
}

void Slot_BaseMainUILayer::CallBackCreateSpinSkinJm() {
    constexpr int kFromSlot = 9;
    ShowCoinsToLobby();
    Node* gift =
        OpenWindow(windows::kSpinSkins, {.kind = kFromSlot, .text = windows::kFromGame}, m_iZOrderBase + 1);
    if (!gift) return;
    if (IsUpright()) {
        gift->setPosition(75, 210);
        gift->setScale(0.8f);
    }
    DoStopTouch(true);
}

void Slot_BaseMainUILayer::CallBackSpinSkinSuccessToslot() {
    if (m_pBottomUILayer) m_pBottomUILayer->ShowOwnSkin();
    if (m_pCommonActivity) m_pCommonActivity->RefreshAll();
    CallBackChangeTurboBetType(1, 1);
}

// The lobby has them already.
void Slot_BaseMainUILayer::CallBackSpinSkinMoney(int64_t coins) {
    LogGain(coins);
    Logic()->SendRefreshUserInfo(1);
    m_bHasOutsideCoins = true;
    AddWin(coins);
    removeChildByName(kBetUnLockLayer);
    Logic()->ReadBetLimit();
    UnlockSpeeds();
}

// --- coins

void Slot_BaseMainUILayer::CallBackRefreshMoney(int64_t coins) {
    LogGain(coins);
    if (coins != 0) m_bHasOutsideCoins = true;
    Logic()->SendRefreshUserInfo(1);
    Player().m_lMoney = AddAmount(Player().m_lMoney, coins);
    if (m_pTopUILayer) m_pTopUILayer->addMoney(coins);
    WhenSeen("offers", [this] { RenewOffers(); });
}

// What he may buy and bet with more coins, or with a higher VIP level.
void Slot_BaseMainUILayer::RenewOffers() {
    OnRefreshActivityIcon(false);
    if (Logic()->getBetUnLockIndex() > Local().m_iUnLockBetIndex) {  // he has bought a VIP level
        removeChildByName(kBetUnLockLayer);
        if (m_pBottomUILayer) m_pBottomUILayer->judgeBetLimit();
    }
    if (!Logic()->CheckCanShowAct(Slot_BaseGameLogic::kBarTurboBet)) return;
    const bool wasAsking = m_pTurboBetAni && m_pTurboBetAni->IsAsking();
    if (ISlotTurboBet* turbo = CreateTurboBet()) turbo->CreateBottomKuangTipsAni(true);
    if (wasAsking) OnBtnCloseTurboBet(nullptr);  // nobody answers it any more
}

void Slot_BaseMainUILayer::CallBackRefreshActiCoin(int64_t coins) {
    Player().m_iActiCoin = AddAmount(Player().m_iActiCoin, coins);
    if (m_pTopUILayer) m_pTopUILayer->addActCoin(static_cast<int>(coins));
}

void Slot_BaseMainUILayer::CallBackGetAward(int, int64_t coins) {
    AddCoins(coins);
    ShowBalance();
    EndBreak();
    WhenSeen("activities", [this] { OnRefreshActivityIcon(false); });
    CallBackCheckZezoChooseLayer();
}

// What relief depends on is the lobby's record.
void Slot_BaseMainUILayer::CallBackGetJiuJi(int kind, int64_t amount) {
    ShowCoinsToLobby();
    LobbyHost::CallBackGetJiuJi(kind, amount);
}

void Slot_BaseMainUILayer::CallBackShare(int kind, const std::string&) {
    OsApiBase* platform = OsApiBase::shareOsApi();
    platform->SetGameShareDeleget(this);
    platform->GameShare(kTargetSocial, {}, "fb_share", VK_QvGameText::g_szGameText[kTextOfShares],
                        ShareLink(VK_LogicLayer::m_LobbyInfo.strShareUrl, kind));
}

void Slot_BaseMainUILayer::SendShareLogReq(int platformType, int result, const std::string& transParam) {
    constexpr int kDone = 1;
    if (result != kDone) return log("------Slot_BaseMainUILayer::SendShareLogReq-error------");
    m_iShareKind = kShareForRelief;
    ShowCoinsToLobby();
    LobbyHost::SendShareLogReq(platformType, result, transParam);
}

int Slot_BaseMainUILayer::GameId() const { return Player().m_iGameID; }

void Slot_BaseMainUILayer::ReliefHasCome() { Logic()->SendRefreshUserInfo(1); }

bool Slot_BaseMainUILayer::TellNoRelief(const std::string& text) {
    GameSceneBase::CloseMsgBox();
    ShowCommonMessage(text);
    return true;
}

void Slot_BaseMainUILayer::NextSendRefreshUserInfo(Ref*) {
    RunBlocking(
        this, [] { return Lobby().SendRefreshUserInfo(); }, [this] { CallBackRefreshMoney(0); });
}

// --- what players bet on average: the analytics hear it once

void Slot_BaseMainUILayer::CallBackAFEvent(int64_t price) {
    constexpr int kSpins = 5000;
    int64_t& activityBet = Logic()->m_llActivityBet;
    if (activityBet >= 0) activityBet = AddAmount(activityBet, price);
    Slot_BaseAFEventInfo& event = Slot_BaseGameLogic::m_baseAFEventInfo;
    if (event.m_iSpinNum < 0) return;
    event.m_llMoney = AddAmount(event.m_llMoney, price);
    event.m_iSpinNum = AddAmount(event.m_iSpinNum, 1);
    if (event.m_iSpinNum < kSpins) return;
    const int64_t average = event.m_llMoney / event.m_iSpinNum;
    Lobby().SetAFCommEvent(average >= 3'000'000   ? "comm_stot_3M+"
                           : average >= 1'000'000 ? "comm_stot_1-3M"
                                                  : "comm_stot_0-1M");
    event = {.m_iSpinNum = -1, .m_llMoney = -1};
    UserDefault* settings = UserDefault::getInstance();
    settings->setIntegerForKey("slot_total_play_game_num", -1);
    settings->setStringForKey("slot_total_play_money", "-1");
    settings->flush();
}

}  // namespace SLOTCOMMON_NS
