#include "lobby/news/wheel/VK_QvLobbyWheelSignInLayer.h"

#include <algorithm>

#include "app/Dialogs.h"
#include "app/GameScene.h"
#include "common/BaseText.h"
#include "common/ISceneCallBack.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "framework/ModalMask.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "framework/Windows.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/UsageLog.h"
#include "lobby/news/shared/NewsAction.h"

namespace {

constexpr int kAwardTimer = 555, kNoAnswerTimer = 999;
constexpr const char *kTapEffect = "dianji_tx_Ani", *kLightBelow = "RewardAniNode1",
                     *kLightAbove = "RewardAniNode12", *kTalismanDraw = "pLuckyTaisSysDrawLayer";

void PlayWheelSound(const char* name) { GameSound::shareGameSound()->PlaySoundFile(name); }

}  // namespace

void VK_QvLobbyWheelSignInLayer::onEnter() {
    PZGameLayer::onEnter();
    AddSheets(this, {"VK_lobby_wheelSign.plist", "VK_lobby_wheelSign_word.plist", "comm_msg_box_res.plist",
                     "VK_lobby_award.plist", "VK_prop_img_ui.plist"});
    Logic().setWebMsgInterface(this);
    AddModalMask(this, 180);
    PlayWheelSound("vorn_open_sign");

    m_pRoot = AddGroup(this, ScreenMiddle());
    AddWheel();
    AddBoard();
    AddSkeleton(m_pRoot, kEffects, {"di_cx", "di_loop"}, {}, 10);
    AddSpinButton();
    m_pLampAni = AddSkeleton(m_pRoot, kEffects, {.loop = "deng_idle"}, kWheelCentre + Vec2(-5, 0), 20);
    RefreshBtnContent(Logic().GetWheelSignLeftSpinTimes());
    AddCloseButton();
    GrowFrom(m_pRoot, 0.5f, {{0.23f, 1.06f}, {0.2f, 0.98f}, {0.17f, 1}});
}

void VK_QvLobbyWheelSignInLayer::onExit() {
    Logic().RemoveWebMsgInterface(this);
    m_spin.Cancel();
    PZGameLayer::onExit();
}

void VK_QvLobbyWheelSignInLayer::OnClickBtnStart() {
    m_pHitArea->setTouchEnabled(false);
    m_pBtnClose->setVisible(false);
    PlayMotion(m_pButtonAni, {"anniu_dianji", "anniu_zhuan"});
    m_pRoot->removeChildByName(kTapEffect);
    AddSkeleton(m_pRoot, kEffects, {"dianji_tx"}, kWheelCentre, 30)->setName(kTapEffect);
    m_pLampAni->setAnimation(0, "deng_zhuan", true);
    PlayWheelSound("roulette_start_coinbet");
    RunLater(this, 0.5f, [this] {
        ShowSignFinishAni();
        StartRound();
    });
}

// The day's last spin ticks it off.
void VK_QvLobbyWheelSignInLayer::ShowSignFinishAni() {
    if (!m_pToday || Logic().GetWheelSignLeftSpinTimes() > 1) return;
    AddSkeleton(m_pToday, kEffects, {User().iSignInDays == 7 ? "quan3_qian" : "quan12_qian"},
                MiddleOf(*m_pToday), 100);
}

void VK_QvLobbyWheelSignInLayer::StartRound() {
    m_spin.Start(m_pWheel, {.leastSeconds = 3,
                            .onTick = [] { PlayWheelSound("roulette_roll_loop_coinbet"); },
                            .onSlowDown = [this](float seconds) { EndRound(seconds); },
                            .onStopped = [this] { CallFuncShowTurnLightAni(); }});
    SetTimer(kNoAnswerTimer, 10, 1);
    m_prize.emplace();
    Logic().SendWheelSigninSpinReq(this);
}

void VK_QvLobbyWheelSignInLayer::OnTimer(int id) {
    if (id == kAwardTimer) return ShowAward();
    if (id != kNoAnswerTimer) return;
    log("=========error 999");
    m_hasTimedOut = true;
    Fail(g_szBaseText[kLineNoServer], [this](Ref*) { onBtnClose(); });
}

// The cross leads out too, since another message may take the place of this one.
void VK_QvLobbyWheelSignInLayer::Fail(const std::string& text, const Job& leave) {
    m_pBtnClose->setVisible(true);
    Say(this, text, leave);
}

void VK_QvLobbyWheelSignInLayer::CallBackHandleWebMsg(int, int result, const std::string& text) {
    if (result != 0) {
        log("QvLobbyWheelSignInLayer CallBackHandleWebMsg iResult[%d]", result);
        KillTimer(kNoAnswerTimer);
        return Fail(text, [this, result](Ref*) {
            if (result != kLoginExpired) return onBtnClose();
            if (GameScene* scene = GameScene::Current()) scene->QuitLobbyView(kWaitForPlayer);
        });
    }
    // A late prize counts too, and that box would close the window before it's booked.
    if (std::exchange(m_hasTimedOut, false)) {
        GameSceneBase::CloseMsgBox();
        m_pBtnClose->setVisible(false);
    }
    const SignInWheel& wheel = Logic().m_SignInWheel;
    const auto isWon = [&](const WheelSignPrize& prize) { return prize.iItemID == wheel.result.iItemID; };
    if (const auto won = std::ranges::find_if(wheel.prizes, isWon); won != wheel.prizes.end()) {
        m_iTargetSlot = static_cast<int>(won - wheel.prizes.begin());
        log("EndRound---------------------%d", m_iTargetSlot);
    }
    m_spin.StopAt(m_iTargetSlot, static_cast<int>(wheel.prizes.size()));
}

void VK_QvLobbyWheelSignInLayer::EndRound(float seconds) {
    KillTimer(kNoAnswerTimer);
    PlayWheelSound("roulette_roll_end_coinbet");
    SetTimer(kAwardTimer, seconds + 1, 1);
}

void VK_QvLobbyWheelSignInLayer::CallFuncShowTurnLightAni() {
    PlayWheelSound("roulette_end_coinbet");
    m_pButtonAni->clearTracks();
    m_pButtonAni->setAnimation(0, "anniu_dle", true);
    m_pLampAni->setAnimation(0, "deng_idle", true);
    Node* light = Node::create();
    light->setRotation(static_cast<float>(m_iTargetSlot * 45));
    AddSkeleton(light, kEffects, {"zjiang_d", "zjiang_d_loop"});
    m_pWheel->addChild(light, 4, kLightBelow);
    SetTargetFont("VK_spin_choose_num.fnt");
    AddSkeleton(m_pRoot, kEffects, {"zjiang_u", "zjiang_u_loop"}, kWheelCentre, 13)->setName(kLightAbove);
}

void VK_QvLobbyWheelSignInLayer::SetTargetFont(const std::string& font) {
    m_pWheel->child(FormatText("CellNode_%d", m_iTargetSlot))
        ->child<Label>(kAmountName)
        ->setBMFontFilePath(font);
}

// What can't be shown counts as taken.
void VK_QvLobbyWheelSignInLayer::ShowAward() {
    constexpr int kDraw = 1;
    const SignInWheel& wheel = Logic().m_SignInWheel;
    const int type = wheel.result.iPropType;
    const int64_t amount = ToInt64(wheel.result.szAmount);
    if (type == kWheelTalisman) {
        Node* draw = Windows::Open(windows::kTalismans, {.kind = kDraw, .host = this});
        if (draw) return addChild(draw, 100, kTalismanDraw);
    } else if (amount >= 1) {
        WheelSign_AniAwardMoney::Show(this, type, amount, this);
        return;
    }
    CallBackGetAward(type, 0);
}

void VK_QvLobbyWheelSignInLayer::CallBackYunDaoCommon(int, int) {
    removeChildByName(kTalismanDraw);
    CallBackGetAward(kWheelTalisman, 0);
}

void VK_QvLobbyWheelSignInLayer::CallBackGetAward(int type, int64_t amount) {
    constexpr int kPaidWheelIsNext = 2;
    const RefPtr<Node> self = this;
    Logic().m_SignInWheel.bHaveResult = false;
    Logic().m_SignInWheel.result = {};
    BookWheelPrize(type, amount, m_pHost.get());
    m_prize.reset();
    m_pWheel->removeChildByName(kLightBelow);
    SetTargetFont(kAmountFont);
    m_pRoot->removeChildByName(kLightAbove);
    m_pBtnClose->setVisible(true);
    const int left = Logic().GetWheelSignLeftSpinTimes();
    RefreshBtnContent(left);
    if (left != 0) return;
    if (Logic().IsCanShowPayTurnTable() != kPaidWheelIsNext)
        return AddNextFrmaeToDoNew([this](Ref*) { onBtnClose(); });
    removeFromParent();
    RunNewsAction({kActionSignIn});
}

void VK_QvLobbyWheelSignInLayer::CallBackGotoUserProp(int type) {
    BookWheelPrize(type, ToInt64(Logic().m_SignInWheel.result.szAmount), nullptr);
    m_prize.reset();  // or no game opens
    removeFromParent();
    const bool isActivity = type == kWheelActivityCoins;
    if (isActivity || RunningLobby()) LogLobbyUse(kUseWheelPrize, isActivity);
    RunNewsAction({isActivity ? Logic().m_SignInWheel.iLobbyAction : kActionGame + kFishGame});
}

void VK_QvLobbyWheelSignInLayer::onBtnClose() {
    PlayWindowSound(false);
    removeFromParent();
    RunNewsAction({});
}
