// What feature windows, game views and scripts ask the lobby to do.
#include "app/GameScene.h"
#include "app/ScreenShape.h"
#include "app/hooks/ChatHooks.h"
#include "app/net/GameViewBase.h"
#include "common/PropId.h"
#include "common/ShareKind.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Buttons.h"
#include "common/sound/GameSound.h"
#include "framework/SoundManage.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/logic/models/VK_QvIslandModel.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/CommonEvent.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyTimers.h"
#include "lobby/main/PlayerCards.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"
#include "lobby/main/hooks/FriendsHooks.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/main/hooks/RankingHooks.h"
#include "lobby/main/hooks/ResourceHooks.h"
#include "lobby/main/hooks/SendCoinsHooks.h"
#include "lobby/main/hooks/ShopHooks.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"
#include "lobby/main/hooks/VipChatHooks.h"

namespace {

constexpr const char *kChatWindow = "Lobby_ChatLayer", *kPlayerCard = "SlotsBull_UserDetails";

void MoveBroadcastBar(const Vec2& position, int z) {
    Node* bar = NewsHooks::broadcastBar();
    if (!bar) return;
    bar->setPosition(position);
    bar->setLocalZOrder(z);
}

void MoveBroadcastBarBack() { MoveBroadcastBar({0, -30}, 9); }

}  // namespace

void VK_QvLobbyLayer::CallBackCommEvent(int event, int p1, int p2, int p3, int64_t q1, int64_t q2) {
    if (!isRunning()) return;
    using Lobby = VK_QvLobbyLayer;
    struct Values {
        int p1, p2, p3;
        int64_t q1, q2;
    };
    using Run = void (*)(Lobby& lobby, const Values& v);
    static const std::map<int, Run> kEvents = {
        {kCommonBalances, [](Lobby& lobby, const Values& v) { lobby.SetBalances(v.q1, v.q2, v.p1, v.p3); }},
        {kCommonScriptGameBegins, [](Lobby& lobby, const Values& v) { lobby.ScriptGameBegins(v.p1 == 1); }},
        {kCommonScriptGameHasEnded, [](Lobby& lobby, const Values&) { lobby.ScriptGameHasEnded(); }},
        {kCommonAwardExchange, [](Lobby& lobby, const Values&) { lobby.ShowAwardChangeLayer(); }},
        {kCommonScriptShop, [](Lobby& lobby, const Values&) { lobby.ShowShopForScript(); }},
        {kCommonShare,
         [](Lobby& lobby, const Values& v) {
             if (v.p1 > 0) lobby.m_iAfterShareAction = v.p1;
             lobby.CallBackShare(v.p2 == 1 ? kShareEventPage : kShareForScript, {});
         }},
        {kCommonBroadcastBarReturns, [](Lobby&, const Values&) { MoveBroadcastBarBack(); }},
        {kCommonGoTo,
         [](Lobby& lobby, const Values& v) {
             if (v.p1 == 101) lobby.CallBackUserBuy3();
             if (v.p1 == 100) lobby.OnBtnQuickStart(nullptr);
         }},
        {kCommonPayForLike, [](Lobby& lobby, const Values&) { lobby.PayForLike(); }},
        {kCommonOfferVipChat,
         [](Lobby& lobby, const Values&) {
             const int level = VipChatHooks::neededLevel();
             if (level >= 1)
                 lobby.ShowVipChatChargeLayer(level, VK_LogicLayer::GetVipLackInfullNum(level - 1));
         }},
        {kCommonCloseChat,
         [](Lobby& lobby, const Values&) {
             lobby.ScreenInFront().removeChildByName(kChatWindow);
             MoveBroadcastBarBack();
         }},
        {kCommonCloseSlotLobby, [](Lobby&, const Values&) { SlotLobbyHooks::press(SlotLobbyHooks::kBack); }},
        {kCommonNewFrame,
         [](Lobby& lobby, const Values& v) {
             if (v.p1 < 0 || v.p2 < 1) return;
             Logic().AddPropNum(v.p1, v.p2);
             User().iUsePropID1 = v.p1;
             ChatHooks::frameChanged(v.p1);
             lobby.CallBackRefreshUserInfo();
         }},
        {kCommonTellOfScriptWin,
         [](Lobby&, const Values& v) {
             if (v.p1 >= 0 && v.q1 >= 0) VipChatHooks::tellOfWin(kScriptGamePlace, v.q1, v.p1);
         }},
        {kCommonTellOfWin,
         [](Lobby&, const Values& v) {
             if (v.p1 >= 0 && v.q1 >= 0) VipChatHooks::tellOfWin(kFishGame, v.q1, v.p1);
         }},
        {kCommonShop, [](Lobby& lobby, const Values&) { lobby.CallBackUserBuy3(); }},
        {kCommonShopForVip,
         [](Lobby& lobby, const Values& v) {
             const bool hasOffer = v.p1 == 1 && !HasCharged() && ShopHooks::firstChargeHasText();
             if (hasOffer && VK_LogicLayer::GetVip() < 1) return lobby.ShowFirstCharge(1);
             lobby.OpenWindow(windows::kShop, {.kind = 1, .amount = v.p1});
         }},
        {kCommonSetProps, [](Lobby&, const Values& v) { SetPropCount(v.p1, v.p2, false); }},
        {kCommonAddProps, [](Lobby&, const Values& v) { SetPropCount(v.p1, v.p2, true); }},
        {kCommonCountForActivity, [](Lobby&, const Values& v) { CountForActivity(v.p1, v.p2, v.p3); }},
        {kCommonDigDigHasChanged,
         [](Lobby& lobby, const Values& v) {
             lobby.DigDigHasChanged({v.p1, v.p2, v.p3}, v.q1);
         }},
        {kCommonShowDigDig,
         [](Lobby&, const Values&) {
             int activity = kActDigDig;
             if (VK_LogicLayer::m_iIsInSlotGame >= 1)
                 getEventDispatcher()->dispatchCustomEvent("CREATE_SLOT_ACT", &activity);
         }},
        {kCommonQuitSmallGame, [](Lobby& lobby, const Values&) { lobby.QuitSmallGame(0); }},
    };
    const auto found = kEvents.find(event);
    if (found != kEvents.end()) found->second(*this, {p1, p2, p3, q1, q2});
}

void VK_QvLobbyLayer::SetBalances(int64_t coins, int64_t tickets, int activityCoins, int diamonds) {
    const std::pair<Purse::Kind, int64_t> told[] = {{Purse::kCoins, coins},
                                                    {Purse::kTickets, tickets},
                                                    {Purse::kActivityCoins, activityCoins},
                                                    {Purse::kDiamonds, diamonds}};
    for (const auto& [kind, amount] : told)
        if (amount >= 0) Purse::TakeOver(kind, amount);
    CallBackRefreshMoney(0);
}

void VK_QvLobbyLayer::ScriptGameBegins(bool isUpright) {
    setVisible(false);
    GameSound::shareGameSound()->StopBackgroundMusic();
    if (isUpright) ScreenShape::Turn(false);
    const auto& games = VK_LogicLayer::m_vcShowGameInfo;
    const auto game = std::ranges::find_if(games, [this](const GameInfo& each) {
        return !m_PendingScriptGame.module.empty() && each.szLuaGameDir == m_PendingScriptGame.module &&
               each.szLuaGameMain == m_PendingScriptGame.view;
    });
    Logic().SetPipFlagToJava(VK_LogicLayer::kPipInGame);
    ChatHooks::tellPlace(game == games.end() ? kScriptGamePlace : game->iGameID);
}

void VK_QvLobbyLayer::ScriptGameHasEnded() {
    ScreenShape::Turn(true);
    setVisible(true);
    if (GameViewBase::m_GlobalInfo.m_bOpenMusic) GameSound::shareGameSound()->PlayerLobbyMusic();
    Logic().SetPipFlagToJava(VK_LogicLayer::kPipInLobby);
    ChatHooks::tellPlace(kLobbyPlace);
    CatchUp();
    ResumePopups();
}

void VK_QvLobbyLayer::ShowShopForScript() {
    if (GameScene::getLuaValue("lua_game_show_cz_key").asString().empty()) return;
    if (HasCharged())
        ShowShop();
    else
        ShowFirstCharge();
}

// The list of slot games lies over the lobby while it's open.
PZGameLayer& VK_QvLobbyLayer::ScreenInFront() {
    PZGameLayer* slots = SlotLobbyHooks::shown();
    return slots ? *slots : *this;
}

void VK_QvLobbyLayer::PayForLike() {
    if (User().iVipChatState < 1) return;
    --User().iVipChatState;
    const auto award = std::make_shared<VK_LogicLayer::OtherAward>();
    RunBlocking(
        &ScreenInFront(),
        [award] { return Logic().SendGetOtherAwardReq(VK_LogicLayer::kOtherForLike, *award); },
        [this, award] { ShowAward(kAwardThanks, award->coins, &ScreenInFront()); },
        [](const RequestResult&) {
            ++User().iVipChatState;
            GameSceneBase::CloseMsgBox();
            return true;
        });
}

void VK_QvLobbyLayer::SetPropCount(int prop, int count, bool adds) {
    if (prop < 0 || count < 0) return;
    PropInfo info = Logic().GetPropInfo(prop);
    info.iPropID = prop;
    info.iPropNum = AddAmount(adds ? info.iPropNum : 0, count);
    Logic().SetPropInfo(info);
}

void VK_QvLobbyLayer::CountForActivity(int activity, int prop, int amount) {
    constexpr int kHundred = 100;
    int& pearls = VK_QvIslandModel::getInstance()->m_iPearlNum;
    if (activity == kActIsland && prop == kPropPearl && amount > 0 && Logic().CheckActOpenFlag(kActIsland))
        pearls = AddAmount(pearls, amount);
    auto& shovels = VKJcwbModel::getInstance()->m_iDigNum;
    const int64_t tier = int64_t{prop} - kPropShovel1;
    if (activity == kActDigDig && tier >= 0 && tier < static_cast<int>(shovels.size()) &&
        amount >= kHundred && Logic().CheckActOpenFlag(kActDigDig))
        shovels[tier] = AddAmount(shovels[tier], amount / kHundred);
}

void VK_QvLobbyLayer::DigDigHasChanged(const std::array<int, 3>& shovels, int64_t screen) {
    enum { kWasLandscape = 1, kWasUpright = 2 };
    VKJcwbModel::getInstance()->m_iDigNum = shovels;
    if (VK_LogicLayer::m_iIsInSlotGame >= 1)
        return getEventDispatcher()->dispatchCustomEvent("CREATE_DIGDIG_INFULL_REFRESH");
    if (screen == kWasUpright) {
        Director::getInstance()->setAnimationInterval(1 / 60.0f);
        ScreenShape::Turn(false);
    } else if (screen == kWasLandscape) {
        ScreenShape::Turn(true);
    }
    CallBackRefreshDigDigNum();
    ResumePopups();
}

void VK_QvLobbyLayer::CallBackGameAni(int kind, int) {
    if (kind == 102) ShowTopInfoChange();
    if (kind == 101) OnBtnPhoneBind(nullptr);
}

void VK_QvLobbyLayer::ClooseActLayer(int activity) {
    if (activity == kActDigDig) {
        CallBackRefreshDigDigNum();
        GameSound::shareGameSound()->PlayerLobbyMusic();
        removeChildByName("pDigDigMainLayer");
    }
    ResumePopups();
}

void VK_QvLobbyLayer::CreateDigDigLayer() {
    ComeToFront();
    if (Logic().CheckActOpenFlag(kActDigDig)) return IntoAct(kActDigDig, 0);
    KillTimer(kDigDigTimer);
    OnRefreshActivityIcon();
}

void VK_QvLobbyLayer::IntoAct(int activity, int value) {
    if (activity != kActDigDig) return;
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->PayKeptBonus();
    ResourceHooks::open(
        {.module = "act_digdig", .view = "GameMainLayer", .viewId = value, .startsItself = true});
}

void VK_QvLobbyLayer::UpdateActGiftInfo(int kind, const std::array<int, 7>& values, int64_t last, int64_t) {
    if (kind != kActCannon) return;
    Logic().m_CannonInfo = {values[0], values[1], values[2], values[3],
                            values[4], values[5], values[6], static_cast<int>(last)};
}

void VK_QvLobbyLayer::CallBackShopClickLuaAct() { OnBtnActivity(nullptr); }
void VK_QvLobbyLayer::CallBackIntoActGameBySlotsActRwardBull(int) { OnBtnActivity(nullptr); }

void VK_QvLobbyLayer::ShowActiLayer() {
    LogLobbyUse(kUsePopupActivityWindow, kActivityWindowOpens);
    OpenWindow(windows::kPopupActivity, {}, 300);
    LogLobbyUse(kUsePopupActivity, kActivityByAction);
}

// The icon may be older than what is known of the cards: their game may be closed.
void VK_QvLobbyLayer::OpenFeatureGiftPackages() {
    if (!Logic().CheckShowFeatureCardGift()) return OnRefreshActivityIcon();
    OpenWindow(windows::kFeatureCards);
}

void VK_QvLobbyLayer::ShowEventLayer(int mode) { OpenWindow(windows::kEvents, {.kind = mode}); }

void VK_QvLobbyLayer::ShowSecondPwdLayer(int mode) {
    constexpr int kSetIt = 10;
    const bool asksForIt = mode == 1 || (mode == -1 && HasFlag(UserFlag::kHasSecondPassword));
    if (asksForIt)
        OpenWindow(windows::kSecondPassword);
    else
        OpenWindow(windows::kSafetyCentre, {.kind = kSetIt});
}

void VK_QvLobbyLayer::ShowBindPhoneLayer(int mode) {
    constexpr int kBind = 20, kChange = 22;
    const bool changes = mode == 1 || (mode == -1 && !User().szBindPhone.empty());
    OpenWindow(windows::kSafetyCentre, {.kind = changes ? kChange : kBind});
}

void VK_QvLobbyLayer::CallBackLobbySendMoneyGuide(int step) {
    using enum SendCoinsHooks::GuideStep;
    if (step == kAtSearch) OpenWindow(windows::kSendCoins);
    if (step > kAtSearch && step <= kAtAdvice) SendCoinsHooks::showGuide(step);
    if (step < kAtMailButton || step > kAtEnd) return;
    SendCoinsHooks::showGuide(0);
    switch (step) {
        case kAtMailButton: SetBtnMailXHD(true); break;
        case kAtMail: OnBtnMail(nullptr); break;
        case kAtReward: FriendsHooks::showMailGuide(); break;
        case kAtEnd:
            removeChildByName("mailLayer");
            SetBtnMailXHD(FriendsHooks::hasNewMail());
            break;
    }
}

void VK_QvLobbyLayer::NextFrameGetSendInfo(Ref*) {
    const bool asksForPlayers = Logic().m_vcLastSendUser.empty();
    RunBlocking(
        this, [asksForPlayers] { return WithText(Logic().SendGetSendInfoReq(asksForPlayers)); },
        [this] { OpenWindow(windows::kSendCoins); },
        [](const RequestResult&) {
            Logic().m_SendMoneyToUser = {};  // he was chosen for this window only
            return false;
        });
}

void VK_QvLobbyLayer::CallBackInitInviteSendMoney() {
    constexpr const char* kName = "pQvInviteSendLayer";
    removeChildByName(kName);
    OpenWindow(windows::kInviteToSend, {}, 9, kName);
}

Vec2 VK_QvLobbyLayer::GetSendMoneyBtnPos() const {
    const ui::Button* button = TopButton("pBtnSendMoney");
    return button ? m_pMenuHolder->getPosition() + button->getPosition() : Vec2();
}

// -1 to -4 are views of the chat; above 0 it's a player to write to.
void VK_QvLobbyLayer::ShowLobbyChatLayer(int kind) {
    constexpr int kViews[] = {0, 3, 4, 1, 2};
    PlayClick();
    const int view = kind < 0 && kind >= -4 ? kViews[-kind] : 0;
    OpenWindow(windows::kChat, {.kind = view, .id = std::max(kind, 0)}, 100, kChatWindow);
    MoveBroadcastBar({0, -150}, 101);
}

void VK_QvLobbyLayer::NextFrameOpenUnion(Ref*) {
    RunBlocking(
        this, [] { return Logic().SendUnionCunBoxInfoReq(); },
        [this] { OpenWindow(User().iUnionID < 1 ? windows::kJoinUnion : windows::kUnion); });
}

// The game was only entered for its pictures.
void VK_QvLobbyLayer::CallBackCreateCRank(int kind) {
    ForgetEntry();
    RankingHooks::replay(kind);
}

void VK_QvLobbyLayer::CallBackShowUserInfoBySlotsBull(int userId) {
    const bool isOpen = getChildByName(kPlayerCard) != nullptr;
    if (userId < 1 || (isOpen && userId == m_iBroadcastUser)) return;
    removeChildByName(kPlayerCard);
    m_iBroadcastUser = userId;
    NextFrameShowDetail(nullptr);
}

void VK_QvLobbyLayer::NextFrameShowDetail(Ref*) { ShowPlayerCard(this, m_iBroadcastUser, kPlayerCard); }

void VK_QvLobbyLayer::CallBackChangeName() {
    if (ComeToFront())
        OpenWindow(windows::kMyDetails, {.kind = VK_QvLobbyMyDetails::kEditPage}, 100,
                   VK_QvLobbyMyDetails::kName);
}

void VK_QvLobbyLayer::ShowPipSetLayer() {
    constexpr const char* kName = "VK_QvPipSetLayer";
    removeChildByName(kName);
    OpenWindow(windows::kSmallPicture, {}, 100, kName);
}
