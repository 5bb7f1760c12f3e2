// The numbered actions, and what else is asked of the lobby by a name.
#include "common/ComMethod.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvLobbyMenu.h"
#include "lobby/main/hooks/PopActHooks.h"

namespace {

using Lobby = VK_QvLobbyLayer;

// What an action was called with.
struct Call {
    int id;
    const std::string &text1, &text2;
    int param;
};
using Run = void (*)(Lobby& lobby, const Call& call);

// The button that does the same, as if code had pressed it.
template <void (Lobby::*kButton)(Ref*)>
void Press(Lobby& lobby, const Call&) {
    (lobby.*kButton)(nullptr);
}
template <void (Lobby::*kOperation)()>
void Do(Lobby& lobby, const Call&) {
    (lobby.*kOperation)();
}
template <int kEntry>
void ChooseInMenu(Lobby& lobby, const Call&) {
    lobby.CallBackMeunEvent(kEntry);
}
template <int kTab>
void OpenShopTab(Lobby& lobby, const Call&) {
    lobby.OpenShop(kTab);
}

const std::map<int, Run> kActions = {
    {kActionNext, Do<&Lobby::ResumePopups>},
    {kActionSignIn, Press<&Lobby::OnBtnSignIn>},
    {kActionPaidTurntable, Press<&Lobby::OnBtnSignIn>},
    {kActionPictureBulletin, Do<&Lobby::ShowImgBull>},
    {kActionBulletins, Press<&Lobby::OnBtnBulletin>},
    {kActionFriends, Press<&Lobby::OnBtnFriends>},
    {kActionShop, Press<&Lobby::OnBtnShop>},
    {kActionShare, Press<&Lobby::OnBtnShare>},
    {kActionQuickStart, Press<&Lobby::OnBtnQuickStart>},
    {kActionFirstCharge, Press<&Lobby::OnBtnReward>},
    {kActionRelief, Press<&Lobby::OnBtnAlms>},
    {kActionLogin, Press<&Lobby::OnBtnLogin>},
    {kActionService, ChooseInMenu<VK_QvLobbyMenu::kService>},
    {kActionSettings, ChooseInMenu<VK_QvLobbyMenu::kSettings>},
    {kActionRules, ChooseInMenu<VK_QvLobbyMenu::kRules>},
    {kActionRedeemCode, ChooseInMenu<VK_QvLobbyMenu::kRedeemCode>},
    {kActionLoginAward, [](Lobby& lobby, const Call&) { lobby.ShowLoginAward(1); }},
    {kActionSecondLoginAward, [](Lobby& lobby, const Call&) { lobby.ShowLoginAward(2); }},
    {kActionSeatedGame, Do<&Lobby::IntoEnterLockServer>},
    {kActionAwardExchange, [](Lobby& lobby, const Call& call) { lobby.ShowAwardChangeLayer(call.id); }},
    {kActionAwardExchange2, [](Lobby& lobby, const Call& call) { lobby.ShowAwardChangeLayer(call.id); }},
    {kActionPopupActivityWindow, Do<&Lobby::ShowActiLayer>},
    {kActionBindPhone, Press<&Lobby::OnBtnPhoneBind>},
    {kActionRate, Do<&Lobby::ShowHaoPingTips>},
    {kActionMail, Press<&Lobby::OnBtnMail>},
    {kActionRankings, [](Lobby& lobby, const Call&) { lobby.OnBtnRanking(-1); }},
    {kActionSendCoins, Press<&Lobby::OnBtnSendMoney>},
    {kActionChooseGame, Do<&Lobby::ShowSelectGame>},
    {kActionVip, Press<&Lobby::OnBtnVIP>},
    {kActionPopupActivity, Press<&Lobby::OnBtnActivity>},
    {kActionSocialPage, Do<&Lobby::ShowDZTips>},
    {kActionSocialGroup, Do<&Lobby::ShowFBGroupsTips>},
    {kActionInvitationCode, Do<&Lobby::OnAutoFirstLoginInvite>},
    {kActionMessageReward, [](Lobby& lobby, const Call&) { lobby.ShowShortMsgReward(0); }},
    {kActionSecondMessageReward, [](Lobby& lobby, const Call&) { lobby.ShowShortMsgReward(1); }},
    {kActionSpinSkins, Press<&Lobby::OnBtnSSS>},
    {kActionEvents, [](Lobby& lobby, const Call& call) { lobby.ShowEventLayer(call.param); }},
    {kActionSmallPicture, Do<&Lobby::ShowPipSetLayer>},
    {kActionReplay, [](Lobby& lobby, const Call& call) { lobby.ShowBannerReplayLayer(call.text1); }},
    {kActionCoinRaceResult, Press<&Lobby::OnBtnCoinRankSettlment>},
    {kActionFishGift, Press<&Lobby::OnBtnBuyuHhpGift>},
    {kActionFirstSmallGame, Do<&Lobby::OnAutoFirstLoginInToSmallGame>},
    {kActionDigDig, Press<&Lobby::OnBtnDigDig>},
    {kActionSmallGame, Press<&Lobby::OnBtnLuaSmallGame>},
    {kActionIsland, Press<&Lobby::OnBtnIsland>},
    {kActionTaskWheel, Press<&Lobby::OnBtnTaskWheel>},
    {kActionScriptActivity, Press<&Lobby::OnBtnLuaActivity>},
    {kActionVipRise, [](Lobby& lobby, const Call&) { lobby.CheckIfShowVipLayer(true); }},
    {kActionMoreGames, [](Lobby& lobby, const Call& call) { lobby.ShowMoreGame(kMiniGames, call.param); }},
    {kActionSlotChallenge, Press<&Lobby::OnBtnSlotsChallengeAct>},
    {kActionShopTab1, OpenShopTab<1>},
    {kActionShopTab2, OpenShopTab<2>},
    {kActionLuckyGift, Press<&Lobby::OnBtnYunDaoGift>},
    {kActionPopupBulletins, Press<&Lobby::OnBtnBulletIn>},
    {kActionPopupActivityOffer,
     [](Lobby& lobby, const Call&) { lobby.ShowActTipsLayer(kActionPopupActivity); }},
    {kActionVipContact, Do<&Lobby::ShowVipMakeConnect>},
    {kActionFeatureCards, Press<&Lobby::OnBtnFeatureCardGift>},
    {kActionBrowser, [](Lobby&, const Call& call) { Lobby::ShowWebPage(call.text1); }},
    {kActionWebView,
     [](Lobby& lobby, const Call& call) {
         Lobby::ShowWebView(call.text1, &lobby, call.text2, 0, 0, 1, nullptr);
     }},
};

}  // namespace

void VK_QvLobbyLayer::CallBackLobbyEvent(int id, const std::string& text1, const std::string& text2,
                                         int param) {
    if (id > kActionGame) return EnterGameByAction(id % kActionGame, param);
    const auto action = kActions.find(id);
    if (action == kActions.end()) return;
    // The next pop-up waits by itself.
    if (id == kActionNext || ComeToFront()) action->second(*this, {id, text1, text2, param});
}

// A parameter says that the coins need no check.
void VK_QvLobbyLayer::EnterGameByAction(int id, int param) {
    if (!FindShownGame(id)) return ForgetEntry();
    if (param >= 1)
        IntoGame(id, 0, 0, false);
    else
        EnterGame(id, {});
}

int VK_QvLobbyLayer::CallBackFirebaseLobbyEvent(int action, int param, int) {
    constexpr int kStartPopups = -1;
    enum { kPopups = 2, kMail = 4, kActivity = 5, kExchange = 6 };
    switch (action) {
        case kPopups: return kStartPopups;
        case kMail: OnBtnMail(nullptr); return 0;
        case kExchange: ShowAwardChangeLayer(action); return 0;
        case kActivity: {
            if (param != 1 || !PopActHooks::buttonShows()) return kStartPopups;
            Node* pushMessage = Node::create();
            pushMessage->setTag(kOpenedByPushMessage);
            OnBtnActivity(pushMessage);
            return 0;
        }
    }
    return 0;
}

void VK_QvLobbyLayer::ExecuteEvent(Event* event) {
    const std::string& name = event->getEventName();
    if (name == "LOBBY_REFRESH_ACT_ICON_NUM") {
        ComMethod::SetRedPointAndNum(ActivityButton("pBtnActivity"), VK_LogicLayer::m_UserInfo.iActiCoin);
    } else if (name == "LOBBY_CREATE_CGAME_REPLAY") {
        if (const int* game = static_cast<const int*>(event->getUserData())) CallBackCreateCRank(*game);
    } else {
        OnRefreshActivityIcon();
        if (name == "PURCHASE_BOOKED" && CheckIfShowVipLayer(false)) ShowVipDot();  // he has risen
    }
}

void VK_QvLobbyLayer::ShowImgBull() {
    constexpr const char* kName = "imgBull";
    if (getChildByName(kName)) return;
    LogLobbyUse(kUsePictureBulletin);
    OpenWindow(windows::kPictureBulletin, {}, 300, kName);
}

void VK_QvLobbyLayer::ShowLoginAward(int kind) {
    auto& award = VK_LogicLayer::m_UserInfo.iLoginAward;
    if (kind == 1) ShowAward(kAwardFirstLogin, award[kFirstLoginCoins]);
    if (kind == 2) ShowAward(kAwardSecondLogin, std::exchange(award[kSecondLoginCoins], 0));
}

void VK_QvLobbyLayer::ShowVipMakeConnect() {
    LogLobbyUse(kUseVipContact, 0, 0, !m_bFirstEntry);
    OpenWindow(windows::kVipContact);
}

void VK_QvLobbyLayer::ShowSelectGame() { CallBackAutoGame(0); }

void VK_QvLobbyLayer::ShowActTipsLayer(int type) { OpenWindow(windows::kPopupActivityOffer, {.kind = type}); }

void VK_QvLobbyLayer::OnCelAutoEnterRoomByRoomCode(Ref*) {
    VK_LogicLayer::m_iAutoInfoFriendModeRoomCode = VK_LogicLayer::m_iFriendModeRoomQuiteByAuto = 0;
}

void VK_QvLobbyLayer::AddLobbyStaticValue(const std::string& key, const Value& value) {
    m_mapLobbyStaticValues[key] = value;
}

Value VK_QvLobbyLayer::GetLobbyStaticValue(const std::string& key, bool take) {
    const auto found = m_mapLobbyStaticValues.find(key);
    if (found == m_mapLobbyStaticValues.end()) return {};
    const Value value = found->second;
    if (take) m_mapLobbyStaticValues.erase(found);
    return value;
}

void VK_QvLobbyLayer::DelLobbyStaticValue(const std::string& key) { m_mapLobbyStaticValues.erase(key); }

void VK_QvLobbyLayer::ClearLobbyStaticValue() { m_mapLobbyStaticValues.clear(); }
