// The lobby's buttons. Most open a window and tell the server; some must fetch first what the window shows.
#include "app/Dialogs.h"
#include "app/GameScene.h"
#include "app/hooks/ChatHooks.h"
#include "app/hooks/PurchaseHooks.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/ISceneCallBack.h"
#include "common/LobbyTexts.h"
#include "common/award/PrizeToCome.h"
#include "common/messages/RunBlocking.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "lobby/logic/DailyKeys.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/models/VKFeatureCardGiftModel.h"
#include "lobby/logic/models/VKPayTurnTableLModel.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/logic/models/VK_QvIslandModel.h"
#include "lobby/logic/models/VK_QvLuckGiftModel.h"
#include "lobby/logic/models/VK_SlotChallengeModel.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyPrompts.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvLobbyMenu.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"
#include "lobby/main/hooks/PopActHooks.h"
#include "lobby/main/hooks/ResourceHooks.h"
#include "lobby/main/hooks/ShopHooks.h"
#include "lobby/main/hooks/SlotLobbyHooks.h"
#include "platform/OsApiBase.h"

namespace {

constexpr int kInFrontOfWindows = 300;
// With kUseMoreOfLobby.
enum { kOpensRankings = 13, kOpensPartnerPage = 20 };

void ClickSoundIf(const Ref* sender) {
    if (sender) PlayClick();
}
// How reports tell a click from a window that code has opened.
int OneIfClicked(const Ref* sender) { return sender ? 1 : 2; }

bool HasRaceResult() {
    const VK_QvCoinRankModel& race = *VK_QvCoinRankModel::getInstance();
    return race.m_iLastLevel >= 1 && race.m_iLastRank >= 1;
}

// The server has paid what the player has won. Of that, the window needs the head frame.
RequestResult FetchRaceResult() {
    const WebMsgResult result = Logic().SendGetCoinActSettlementInfoReq();
    if (result.Ok() && HasRaceResult()) Logic().SendGetUserPropReq();
    return result;
}

void Remember(const char* key) {
    UserDefault::getInstance()->setIntegerForKey(FormatText(key, User().iUserID), 1);
    UserDefault::getInstance()->flush();
}

}  // namespace

void VK_QvLobbyLayer::OnBtnEvent(Ref*) { ShowEventLayer(-1); }

void VK_QvLobbyLayer::OnBtnShop(Ref* sender) {
    ClickSoundIf(sender);
    ShowShop();
    LogUse(kUseShop, kOpensShop, 0, OneIfClicked(sender));
}

void VK_QvLobbyLayer::OnBtnAddMoney(Ref*) {
    PlayClick();
    ShowShop();
    LogUse(kUseShop);
}

void VK_QvLobbyLayer::OnBtnPackage(Ref* sender) {
    if (sender) {
        Logic().m_iPackageAddFreeSpinProp = 0;
        CheckBtnPackageXHD();
    }
    LogLobbyUse(kUseBag);
    if (Node* bag = OpenWindow(windows::kBag)) bag->setPosition(ScreenMiddle());
}

void VK_QvLobbyLayer::OnBtnVIP(Ref*) {
    LogUse(kUseVip, kOpensVip, 0, VK_LogicLayer::GetVip());
    OpenWindow(windows::kVip, {}, 100, "pQvVipLayer");
    SetVipDot(false);
}

void VK_QvLobbyLayer::OnBtnShowUserInfo(Ref*) {
    LogUse(kUseLobby, kOpensProfile);
    OpenWindow(windows::kMyDetails, {}, 100, VK_QvLobbyMyDetails::kName);
}

void VK_QvLobbyLayer::OnBtnSSS(Ref* sender) {
    constexpr int kFromLobby = 9;
    ClickSoundIf(sender);
    LogUse(kUseSpinSkins, sender != nullptr, 0, 1, VK_LogicLayer::m_LobbyInfo.iAgentID);
    if (Logic().CheckSlotSpinSkin()) OpenWindow(windows::kSpinSkins, {.kind = kFromLobby});
}

void VK_QvLobbyLayer::OnBtnBuyuHhpGift(Ref* sender) {
    constexpr int kFromLobby = 12, kTapped = 0, kOpenedByItself = 3;
    LogLobbyUse(kUseFishGift, sender ? kTapped : kOpenedByItself, 0, sender != nullptr);
    if (!ShopHooks::fishGiftIsOnSale()) return OnRefreshActivityIcon();
    OpenWindow(windows::kFishGift, {.kind = kFromLobby});
}

void VK_QvLobbyLayer::OnBtnDigDig(Ref* sender) {
    LogUse(kUseDigDig);
    ClickSoundIf(sender);
    CreateDigDigLayer();
}

void VK_QvLobbyLayer::OnBtnFBLoginTip(Ref*) { ShowWindow(make<VK_LobbyFBLoginTipLayer>(this), 1000); }

void VK_QvLobbyLayer::OnBtnBulletIn(Ref* sender) {
    ClickSoundIf(sender);
    OpenWindow(windows::kPopupBulletins, {}, 100, "lobby_popup_bulletin");
}

void VK_QvLobbyLayer::OnBtnBulletin(Ref*) {
    constexpr const char* kName = "bullList";
    if (!getChildByName(kName)) OpenWindow(windows::kBulletins, {.kind = 1}, 100, kName);
    if (m_pMenu) SetRedDotInCorner(m_pMenu->find<ui::Button>("pBtnBulletin"), false);
}

void VK_QvLobbyLayer::OnBtnAddYB(Ref* sender) {
    ClickSoundIf(sender);
    if (sender) LogUse(kUseLobby, kExchangesTickets);
    ShowAwardChangeLayer();
}

void VK_QvLobbyLayer::OnBtnMissileGame(Ref*) {
    LogUse(kUseMissileButton, 0, 46);  // not kMissileGame: the server counts it so
    if (const GameInfo* game = FindShownGame(kMissileGame)) CallBackIntoGame(*game);
}

void VK_QvLobbyLayer::OnBtnAutoLogin(Ref*) {
    PlayClick();
    if (GameScene* scene = GameScene::Current()) scene->QuitLobbyView(kLikeLastTime);
}

void VK_QvLobbyLayer::OnBtnLogin(Ref* sender) {
    ClickSoundIf(sender);
    if (GameScene* scene = GameScene::Current()) scene->QuitLobbyView(kSignInWithFacebook);
}

void VK_QvLobbyLayer::CallBackCloseGoldTurn() {
    if (m_pBottomBar) m_pBottomBar->setVisible(true);
}

void VK_QvLobbyLayer::OnBtnMail(Ref*) {
    constexpr const char* kName = "mailLayer";
    LogUse(kUseLobby, kOpensMail);
    if (!getChildByName(kName)) OpenWindow(windows::kMail, {}, 100, kName);
}

void VK_QvLobbyLayer::OnBtnRanking(int tab) {
    const bool isClicked = tab >= 0;
    if (isClicked) PlayClick();
    if (!HasFlag(UserFlag::kRankings) || !VK_LogicLayer::IFShowSlots()) return;
    OpenWindow(windows::kRankings, {.kind = std::max(tab, 0)}, 100, "pQvRankingLayer");
    LogUse(kUseMoreOfLobby, kOpensRankings, 0, isClicked ? 2 : 1);
}

void VK_QvLobbyLayer::OnBtnMenu(Ref* sender) {
    ClickSoundIf(sender);
    if (m_pMenu) {
        m_pMenu->removeFromParent();
        m_pMenu = nullptr;
        return;
    }
    VK_QvLobbyMenu* menu = VK_QvLobbyMenu::create();
    menu->initQvLobbyMenu(this);
    addChild(menu, 11);
    m_pMenu = menu;
    if (ui::Button* button = TopButton("pBtnSet")) button->RemoveExtraImgAboveBtn();
}

// Folds the row of buttons, but for its first four.
void VK_QvLobbyLayer::OnBtnTopInfo(Ref*) {
    constexpr int kAlwaysShown = 4;
    Node* fold = m_pMenuHolder ? m_pMenuHolder->getChildByName("pBtnDown") : nullptr;
    Node* back = m_pMenuHolder ? m_pMenuHolder->getChildByName("bg") : nullptr;
    if (!fold || !back) return;
    const bool shows = !back->isVisible();
    fold->setRotation(shows ? 0 : 180);
    back->setVisible(shows);
    for (int i = kAlwaysShown; i < m_iTopRowCount; ++i)
        if (Node* button = m_pMenuHolder->getChildByTag(kFirstTopButton + i)) button->setVisible(shows);
}

void VK_QvLobbyLayer::OnBtnAwardChange(Ref* sender) {
    if (sender) {
        PlayClick();
        LogUse(kUseLobby, kExchangesTickets, 0, 1);
        constexpr std::pair<const char*, const char*> kHints[] = {
            {"pAni_Change_1", "Change_PK_hf_Tip_%d"}, {"pAni_Change_2", KeyOf(DailyKey::kExchangeTip)}};
        for (const auto& [hint, key] : kHints)
            if (m_pBottomBar && ComMethod::RemoveChildByName(m_pBottomBar.get(), hint)) Remember(key);
    }
    ShowAwardChangeLayer();
}

void VK_QvLobbyLayer::OnBtnSendMoney(Ref* sender) {
    if (sender) {
        Remember("today_show_sendMoney_point_%d");
        SetRedDotInCorner(TopButton("pBtnSendMoney"), false);
        LogUse(kUseCoinSending);
    }
    NextFrameGetSendInfo(nullptr);
}

void VK_QvLobbyLayer::OnBtnReward(Ref* sender) {
    if (HasCharged()) return;
    const int offer = ShopHooks::firstChargeOffer();
    ShowFirstCharge(offer);
    m_iIFLobbyEventAuto.insert(kActionFirstCharge);
    SetRedDotInCorner(TopButton("pBtnReward"), false);
    LogUse(kUseShop, kOpensFirstCharge, 0, OneIfClicked(sender), offer);
}

void VK_QvLobbyLayer::OnBtnMitraIcon(Ref* sender) {
    ClickSoundIf(sender);
    LogUse(kUseMoreOfLobby, kOpensPartnerPage);
    const std::string& page = VK_LogicLayer::m_LobbyInfo.strPartnerPage;
    if (!page.empty())
        OsApiBase::shareOsApi()->OpenBrowser(page + "?user_id=" + std::to_string(User().iUserID));
}

void VK_QvLobbyLayer::OnBtnUnion(Ref* sender) {
    if (sender) LogLobbyUse(kUseUnion, kOpensUnion, 0, User().iUnionID);
    NextFrameOpenUnion(nullptr);
}

void VK_QvLobbyLayer::OnBtnTaskWheel(Ref* sender) {
    LogLobbyUse(kUseTaskWheel, sender != nullptr);
    if (HasFlag(UserFlag::kTaskWheel)) NextFrameBtnTaskWheel(nullptr);
}

void VK_QvLobbyLayer::OnBtnSlotsHistory(Ref* sender) {
    ClickSoundIf(sender);
    LogUse(kUseLobby, kLooksAtBigWins);
    if (!SlotLobbyHooks::hasHistory())
        return Say(this, VK_QvGameText::g_szGameText[kTextNoBigWin], [this] { CallBackEnterSlots(nullptr); });
    const Size window = Director::getInstance()->getWinSize();
    if (Node* history = OpenWindow(windows::kSlotHistory, {}, 1000))
        history->setPosition(window.width / 2, window.height / 2);
}

void VK_QvLobbyLayer::OnBtnPhoneBind(Ref*) {
    const UserInfoDef& user = User();
    if (user.szBindPhone.empty()) return ShowBindPhoneLayer(0);
    if (user.iPhoneCanChange == 1) return ShowBindPhoneLayer(1);
    Say(this, FormatText(g_szBaseText[kLinePhoneChangeWait], user.iPhoneChangeWait));
}

void VK_QvLobbyLayer::OnBtnFriends(Ref*) {
    constexpr int kNotWithThisLoginText = 170;
    PlayClick();
    int outsideLogin = 0;
    GetConfValue(outsideLogin, "third_login_type", "agent.txt", "agent_info");
    if (outsideLogin > 0) return Say(this, VK_QvGameText::g_szGameText[kNotWithThisLoginText]);
    OpenWindow(windows::kFriends, {}, 100, "Friend_Layer");
    CallBackRemoveRedPoint(0);
}

void VK_QvLobbyLayer::OnBtnAlms(Ref*) {
    PlayClick();
    if (!NeedsRelief()) return Logic().GetPropNumMoney() >= 1 ? OnBtnPackage(nullptr) : TellReliefLine();
    if (User().iRemainReliefTimes >= 1)
        NextFrameAlms(nullptr);
    else if (HasFlag(UserFlag::kReliefByShare))
        OpenWindow(windows::kReliefByShare);
    LogUse(kUseLobby, kAsksForRelief);
}

// The paid turntable comes first while it has a spin for the player. If the server refuses to tell, that
// doesn't keep him from his free spins on the daily wheel.
void VK_QvLobbyLayer::OnBtnSignIn(Ref* sender) {
    const bool isClicked = sender != nullptr;
    if (!HasFlag(UserFlag::kPaidWheel) || VKPayTurnTableLModel::getInstance()->IsOver())
        return OpenSignIn(isClicked);
    RunBlocking(
        this, [] { return Logic().SendPayTurnTableUserInfoReq(); },
        [this, isClicked] {
            enum { kFree = 1, kForSale = 2 };
            const int wheel = Logic().IsCanShowPayTurnTable();
            if (wheel == kFree || (wheel == kForSale && Logic().GetWheelSignLeftSpinTimes() == 0))
                NextFramePayTurnTable(nullptr);
            else
                OpenSignIn(isClicked);
        },
        [this, isClicked](const RequestResult& refusal) {
            if (refusal.code == kLoginExpired || !Logic().CheckCanSignin()) return false;
            GameSceneBase::CloseMsgBox();
            OpenSignIn(isClicked);
            return true;
        });
}

// The button is there for either wheel.
void VK_QvLobbyLayer::OpenSignIn(bool isClicked) {
    if (isClicked && !HasFlag(UserFlag::kSignInWheel)) ShowToast(ScreenMiddle());
    ShowSignInWheel(this);
    if (isClicked) PlayClick();
    LogUse(kUseLobby, kSignsIn, 0, isClicked ? 1 : 2, 1);
}

void VK_QvLobbyLayer::OnBtnActivity(Ref* sender) {
    enum { kWindow = 9998, kScriptGame = 9999 };
    PlayClick();
    if (sender) {
        m_iIFLobbyShowTips[2] = 1;
        removeChildByName("BtnActivityTips");
    }
    const PopActInfo* activity = PopActHooks::info();
    if (!activity) return;
    const int action = activity->activity_btn_show;
    const bool isPage = action == kActionBrowser || action == kActionWebView;
    const bool hasScript = !activity->lua_game_dir.empty() && !activity->lua_game_main.empty();
    if (action == kScriptGame && hasScript) return OpenScriptActivity(*activity, sender);
    if (action == kWindow) LogLobbyUse(kUsePopupActivityWindow, kActivityWindowOpens, 0, 1);
    // Its own number would lead back here.
    const bool isWindow = action == kWindow || action == kScriptGame || action == kActionPopupActivity;
    if (isWindow || (isPage && activity->btn_open_url.empty())) {
        OpenWindow(windows::kPopupActivity, {}, kInFrontOfWindows);
        return;
    }
    CallBackLobbyEvent(action, activity->btn_open_url, activity->btn_url_title);
}

// Asks before its first download over a mobile network.
void VK_QvLobbyLayer::OpenScriptActivity(const PopActInfo& activity, Ref* sender) {
    m_PendingScriptGame = {activity.lua_game_dir, activity.lua_game_main, activity.acti_game_id};
    if (const auto* button = dynamic_cast<const Node*>(sender))
        LogLobbyUse(kUsePopupActivity, button->getTag() == kOpenedByPushMessage ? kActivityByPushMessage : 0);
    const int network = OsApiBase::shareOsApi()->GetNetStatusID();
    if (network == OsApiBase::kOffline) return Say(this, g_szBaseText[kLineNoServer]);
    const bool isInstalled = FileUtils::getInstance()->isFileExist(
        FileUtils::getInstance()->getWritablePath() + activity.lua_game_dir + "/game_install.bat");
    if (network != OsApiBase::kMobileData || isInstalled || activity.lua_game_size.empty())
        return IntoLuaGame(nullptr);
    Ask(this, activity.lua_game_size, [this] { IntoLuaGame(nullptr); });
}

void VK_QvLobbyLayer::OnBtnLuaActivity(Ref*) {
    constexpr int kPlace = 1200;
    if (PrizeToCome::Any()) return;
    PayKeptBonus();
    ResourceHooks::open({.module = "game_Monopoly", .view = "GameMainLayer"});
    Logic().m_iEnterGameID = Logic().m_iPlayedGameID = kPlace;
    ChatHooks::tellPlace(kPlace);
}

void VK_QvLobbyLayer::OnBtnYunDaoGift(Ref* sender) {
    ClickSoundIf(sender);
    if (!Logic().CheckActOpenFlag(kActLuckyGift)) return;
    const auto open = [this] {
        const bool isForSale = VK_QvLuckGiftModel::getInstance()->m_vcBuyLevel.size() <= 1;
        if (isForSale) OpenWindow(windows::kLuckyGift, {}, 100, "pLuckyTaisGiftLayer");
    };
    if (VK_QvLuckGiftModel::getInstance()->m_iConfLoaded != 0) return open();
    RunBlocking(
        this, [] { return Logic().SendGetYunDaoGiftConfReq(); }, open);
}

void VK_QvLobbyLayer::OnBtnIsland(Ref* sender) {
    if (sender) LogLobbyUse(kUseIslands);
    if (!Logic().CheckActOpenFlag(kActIsland)) return;
    const auto open = [this] { OpenWindow(windows::kIsland); };
    if (VK_QvIslandModel::getInstance()->m_iLoaded != 0) return open();
    RunBlocking(
        this, [] { return Logic().SendIslandInfoReq(); }, open);
}

void VK_QvLobbyLayer::OnBtnSlotsChallengeAct(Ref* sender) {
    ClickSoundIf(sender);
    LogLobbyUse(kUseSlotChallenge, 0, 0, sender != nullptr);
    if (VK_SlotChallengeModel::getInstance()->m_iConfLoaded != 0) {
        OpenWindow(windows::kSlotChallenge);
        return;
    }
    WaitForReply([this] { return Logic().SendGetSlotsChallengeConfReq(this); });
}

void VK_QvLobbyLayer::OnBtnFeatureCardGift(Ref* sender) {
    ClickSoundIf(sender);
    LogLobbyUse(kUseFeatureCardGift, 0, 0, sender != nullptr);
    if (VKFeatureCardGiftModel::getInstance()->m_iLoaded != 0) return OpenFeatureGiftPackages();
    WaitForReply([this] { return Logic().SendGetFeatureCardInfoReq(this); });
}

void VK_QvLobbyLayer::OnBtnCoinRank(Ref* sender) {
    if (sender) LogUse(kUseCoinRace, kOpensRace);
    NextFrameCoinRank(nullptr);
}

void VK_QvLobbyLayer::NextFrameCoinRank(Ref*) {
    const auto ask = [] {
        if (VK_QvCoinRankModel::getInstance()->m_iActInfoOk == 0) Logic().SendGetCoinActInfoReq();
        return Logic().SendGetCoinRankReq();
    };
    RunBlocking(this, ask, [this] { OpenWindow(windows::kCoinRace, {}, 100, "QvCoinRankLayer"); });
}

void VK_QvLobbyLayer::OnBtnCoinRankSettlment(Ref*) { NextFrameCoinRankSettlment(nullptr); }

// A race without a result for the player doesn't stop the pop-ups.
void VK_QvLobbyLayer::NextFrameCoinRankSettlment(Ref*) {
    const auto goOn = [] {
        m_iIFLobbyEventAuto.insert(kActionCoinRaceResult);
        GameSceneBase::CloseMsgBox();
        return true;
    };
    RunBlocking(
        this, FetchRaceResult,
        [this, goOn] {
            if (!HasRaceResult()) {
                goOn();
                return;
            }
            PurchaseHooks::checkBalance();
            m_iIFLobbyEventAuto.insert(kActionCoinRaceResult);
            OpenWindow(windows::kCoinRaceResult, {}, 100, "pQvCRSettlement");
            UserDefault::getInstance()->setIntegerForKey(
                FormatText("coinrankopensettment_%d_%d", VK_QvCoinRankModel::getInstance()->m_iActId,
                           User().iUserID),
                1);
            UserDefault::getInstance()->flush();
        },
        [goOn](const RequestResult&) { return goOn(); });
}
