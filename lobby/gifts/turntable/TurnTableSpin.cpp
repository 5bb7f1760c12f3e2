// A spin of the paid wheel, from the tap to the next tier.
#include "app/GameSceneBase.h"
#include "common/pieces/Pieces.h"
#include "common/sound/GameSound.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "lobby/gifts/turntable/QvPayTurnTableLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/LobbyAction.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/news/wheel/WheelPrizes.h"

namespace {

constexpr const char* kWinLight = "RewardAniNode1";

void PlayWheelSound(const char* name) { GameSound::shareGameSound()->PlaySoundFile(name); }

// The spin that the records hold has been paid out.
void ForgetSpin(VKPayTurnTableLModel& model) {
    model.m_iSpinReady = model.m_iSpinItemID = model.m_iAwardType = 0;
    model.m_szAwardNum.clear();
}

}  // namespace

void QvPayTurnTableLayer::OnClickBtnStart() {
    if (!HasSpin()) return onBtnBuy();
    m_pHandNode->removeChildByName("SprHandle");
    m_pBtnStart->setTouchEnabled(false);
    m_pBtnBull->setTouchEnabled(false);
    m_pBtnClose->setVisible(false);

    PlayMotion(m_pButtonAni, {"btn_spin_d", "btn_zd"});
    m_pLightAni->setAnimation(0, "1deng_zj", true);
    ExSkeletonAnimation* flash = AddEffect("btn_spin_u", {}, 30);
    RemoveAfter(flash, SecondsOf(flash, "btn_spin_u"));
    PlayWheelSound("roulette_start_coinbet");
    RunLater(this, 0.5f, [this] { StartRound(); });
}

void QvPayTurnTableLayer::StartRound() {
    m_spin.Start(m_pWheel, {.leastSeconds = 3,
                            .onTick = [] { PlayWheelSound("roulette_roll_loop_coinbet"); },
                            .onSlowDown = [this](float) { EndRound(); },
                            .onStopped = [this] { CallFuncShowTurnLightAni(); }});
    SetTimer(kNoAnswerTimer, 10, 1);
    m_prize.emplace();
    if (const WebMsgResult result = Logic().SendPayTurnTableSpinReq(this); !result.Ok()) HearSpin(result);
}

void QvPayTurnTableLayer::HearSpin(const RequestResult& result) {
    if (result.code != 0) {
        m_spin.Cancel();
        KillTimer(kNoAnswerTimer);
        return Fail(result.text);
    }
    // A late prize counts too, and that box would close the window before it's booked.
    if (std::exchange(m_bTimedOut, false)) {
        GameSceneBase::CloseMsgBox();
        m_pBtnClose->setVisible(false);
    }
    const auto& prizes = Tier().stItem;
    const auto won =
        std::ranges::find(prizes, Model().m_iSpinItemID, [](const auto& prize) { return prize.iItemID; });
    if (won != prizes.end()) {
        m_iResultIndex = static_cast<int>(won - prizes.begin());
        log("EndRound---------------------%d", m_iResultIndex);
    }
    m_spin.StopAt(m_iResultIndex, static_cast<int>(prizes.size()));
}

void QvPayTurnTableLayer::EndRound() {
    KillTimer(kNoAnswerTimer);
    PlayWheelSound("roulette_roll_end_coinbet");
}

void QvPayTurnTableLayer::CallFuncShowTurnLightAni() {
    PlayWheelSound("roulette_end_coinbet");
    const char* win = LookOf(m_iTier).win;
    ExSkeletonAnimation* light = AddEffect(win, {}, 4);
    light->setName(kWinLight);
    RunLater(this, SecondsOf(light, win), [this] { ShowAward(); });
}

// What can't be shown counts as taken.
void QvPayTurnTableLayer::ShowAward() {
    const int64_t amount = ToInt64(Model().m_szAwardNum);
    if (Model().m_iSpinReady < 1 || amount < 1) return CallBackGetAward(Model().m_iAwardType, 0);
    WheelSign_AniAwardMoney::Show(this, Model().m_iAwardType, amount, this);
}

void QvPayTurnTableLayer::CallBackGetAward(int type, int64_t amount) {
    ForgetSpin(Model());
    BookWheelPrize(type, amount, m_pGameCallBack.get());
    m_prize.reset();
    ReloadProgress([this] { GoOn(); });
}

void QvPayTurnTableLayer::CallBackGotoUserProp(int type) {
    constexpr int kLeadsNowhere = 11;
    BookWheelPrize(type, ToInt64(Model().m_szAwardNum), nullptr);
    m_prize.reset();  // or no game opens
    ForgetSpin(Model());
    removeFromParent();
    if (type != kLeadsNowhere) RunLobbyAction(kActionGame + kFishGame);
}

void QvPayTurnTableLayer::GoOn() {
    const VKPayTurnTableLModel& model = Model();
    const bool isAllDone = model.m_iFinishTier == kBonusTier - 1 && model.m_iReadyTier == 0;
    if (isAllDone || (m_bFreeMode && model.m_iFreeTier == 0)) {
        removeFromParent();
        return RunLobbyAction(kActionSignIn);
    }
    m_pContent->removeChildByName(kWinLight);
    m_pLightAni->setVisible(false);
    const int before = m_iTier;
    if (!updateNowIndex()) return;
    if (m_iTier != before) return m_iTier == kBonusTier ? OpenGiftBox() : ChangeTier();
    refreshUI();
    m_pButtonAni->setAnimation(0, "btn_idle", true);
}

// The gift jumps out of its box onto the button.
void QvPayTurnTableLayer::OpenGiftBox() {
    constexpr const char* kLanding = "landing";
    const auto land = [this] {
        unschedule(kLanding);
        m_pBoxAni->setEventListener({});
        PlayMotion(m_pButtonAni, {"btn_spin_d", "btn_idle"});
        refreshUI();
        ShowLights();
    };
    m_pBoxAni->setTimeScale(1);
    m_pBoxAni->setEventListener([land](TrackEntry*, const std::string& event) {
        if (event == "btn_spin_d") land();
    });
    // Art without that event mustn't lock the window.
    scheduleOnce([land](float) { land(); }, SecondsOf(m_pBoxAni, "lihe") + 0.1f, kLanding);
}

void QvPayTurnTableLayer::ChangeTier() {
    const char* comes = LookOf(m_iTier).comes;
    m_pTierAni->setAnimation(0, comes, false);
    RunLater(this, SecondsOf(m_pTierAni, comes), [this] { ShowLights(); });
    m_pBaseAni->setAnimation(0, "1to2_d", false);
    PlayMotion(m_pButtonAni, {"to_btn_cx", "btn_idle"});
    m_pContent->runAction(Sequence::create(ScaleTo::create(0.23f, 0.5f),
                                           CallFunc::create([this] { refreshUI(); }),
                                           ScaleThrough({{0.17f, 1.15f}, {0.17f, 0.98f}, {0.13f, 1}})));
}

void QvPayTurnTableLayer::ShowLights() {
    m_pLightAni->setVisible(true);
    m_pLightAni->setAnimation(0, "1deng_idle", true);
}
