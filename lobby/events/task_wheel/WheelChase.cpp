// A spin: the request, the chase of lights, and the prize.
#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "common/award/AwardKind.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/messages/RunBlocking.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "framework/Text.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/task_wheel/TaskWheelPrizes.h"
#include "lobby/events/task_wheel/VK_QvTaskWheelLayer.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/RunningLobby.h"

using namespace events;

namespace {

constexpr int kSpinTimeOut = 101;

void Flash(Node* light, float delay, float in, float out) {
    light->runAction(Sequence::create(DelayTime::create(delay), FadeIn::create(in), FadeOut::create(out)));
}

// Before the step with so many left, this one included.
float StopPause(size_t stepsLeft) {
    constexpr float kLast[] = {0.2f, 0.16f, 0.13f};
    return stepsLeft <= std::size(kLast) ? kLast[stepsLeft - 1] : 0.1f;
}

// From 0; -1 if the server has named none that there is.
int WonSegment(const VK_QvTaskWheelModel& model) {
    const int place = model.m_LastSpinRes.iPos;
    return place >= 1 && place <= std::ssize(model.m_WheelInfo) ? place - 1 : -1;
}

}  // namespace

// --- asking. The chase is played by actions of the wheel's node.

void VK_QvTaskWheelLayer::OnBtnSpin() {
    constexpr float kPatience = 30;
    const int won = Model().m_iWinNum;
    if (m_bBusy || Model().m_iSpinNum < 1 || won >= kSegments) return;
    m_bBusy = true;
    --Model().m_iSpinNum;
    RefreshBtnContent();
    PlayMotion(m_pSpinAni, {"btn_spin_d", "btn_select"});
    RemoveAfter(AddSkeleton(m_pWheel->getParent(), kSkeleton, {"btn_spin_u"}, m_pWheel->getPosition(), 100),
                1.33f);
    DarkenLights();
    m_pWheelBgAni->setAnimation(0, "wheel_bg_select", true);
    if (won == kSegments - 1) return SpinLastSegment();

    m_fSlowness = 0.02f * static_cast<float>(won);
    m_vcChase.clear();
    for (int i = 0; i < kSegments; ++i)
        if (Model().m_WheelInfo[i].iGetFlag <= 0) m_vcChase.push_back(i);
    RunLater(m_pWheel, 0.6f, [this] { ShowTurnAni(0); });
    SetTimer(kSpinTimeOut, kPatience);
    const WebMsgResult sent = Logic().SendTaskWheelSpinReq(this);
    if (!sent.Ok()) CallBackHandleWebMsg(kWebTaskWheelSpin, sent.code, sent.text);
}

void VK_QvTaskWheelLayer::SpinLastSegment() {
    RunBlocking(
        this, [] { return Logic().SendTaskWheelSpinReq(); },
        [this] {
            ShowEndRewardAni(WonSegment(Model()));
            SetFlag(UserFlag::kTaskWheel, false);
            if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->OnRefreshActivityIcon();
        },
        [this](const RequestResult& refusal) {
            CallBackHandleWebMsg(kWebTaskWheelSpin, refusal.code, refusal.text);
            return true;
        });
}

void VK_QvTaskWheelLayer::CallBackHandleWebMsg(int type, int result, const std::string& text) {
    if (type != kWebTaskWheelSpin) return;
    KillTimer(kSpinTimeOut);
    m_bHaveRes = result == 0;
    // A late prize counts too, and that box would close the window before it's shown.
    if (std::exchange(m_hasTimedOut, false) && m_bHaveRes) GameSceneBase::CloseMsgBox();
    if (m_bHaveRes) return;
    m_pWheel->stopAllActions();
    ReturnToIdle();
    GiveUp(WithText({result, text}).text);
}

// A reply that still comes finishes the spin.
void VK_QvTaskWheelLayer::OnTimer(int id) {
    KillTimer(id);
    m_hasTimedOut = true;
    GiveUp(g_szBaseText[kLineNoServer]);
}

void VK_QvTaskWheelLayer::GiveUp(const std::string& text) {
    Say(this, text, [this] { Close(); });
}

// --- the chase

void VK_QvTaskWheelLayer::DarkenLights() {
    for (const RefPtr<Node>& light : m_pLight) {
        light->stopAllActions();
        light->setOpacity(0);
    }
}

void VK_QvTaskWheelLayer::ShowTurnAni(int pass) {
    static constexpr int kLastPass = 2;
    const bool isFirst = pass == 0;
    const float step = m_fSlowness + 0.066f;
    float delay = isFirst ? -step : 0;
    for (const int segment : m_vcChase) {
        delay += step;
        Flash(m_pLight[segment], delay, isFirst ? 0.07f : 0.04f, isFirst ? 0.13f : 0.1f);
    }
    RunLater(m_pWheel, delay, [this, pass] {
        if (pass == kLastPass && m_bHaveRes) return ShowEndAni();
        ShowTurnAni(std::min(pass + 1, kLastPass));
    });
}

void VK_QvTaskWheelLayer::ShowEndAni() {
    const int won = WonSegment(Model());
    const size_t open = m_vcChase.size();
    const size_t place = std::ranges::find(m_vcChase, won) - m_vcChase.begin();
    size_t steps = open + (place < open ? place : 0) + 1;
    if (steps <= 3) steps += open;

    float delay = 0;
    for (size_t step = 0; step + 1 < steps; ++step) {
        delay += m_fSlowness + StopPause(steps - step);
        Flash(m_pLight[m_vcChase[step % open]], delay, 0.13f, 0.2f);
        RunLater(m_pWheel, delay, [] { PlayEffect("head_prop_wheel_turn"); });
    }
    RunLater(m_pWheel, delay + m_fSlowness + StopPause(1), [this, won] { ShowEndRewardAni(won); });
}

// --- the prize

void VK_QvTaskWheelLayer::ShowEndRewardAni(int segment) {
    constexpr float kGlowSeconds = 1.5f;
    if (segment < 0) return ShowRewardAni();
    m_pLight[segment]->stopAllActions();
    m_pLight[segment]->setOpacity(255);
    m_pWheelBgAni->setAnimation(0, "wheel_bg_win", false);
    m_pMainNode->runAction(
        Sequence::create(DelayTime::create(0.1f), ScaleThrough({{0.1f, 1.05f}, {0.2f, 1}})));

    const WheelPrize* prize = FindWheelPrize(Model().m_LastSpinRes.iPropID);
    Node* burst = CreateSkeleton(kSkeleton, {(prize ? prize : kWheelPrizes)->burst});
    RemoveAfter(PutAt(m_pWheel->getParent(), burst, m_pWheel->getPosition() + kPrizePlaces[segment], 15),
                1.07f);
    Node* glow = AddSkeleton(m_pWheel.get(), kSkeleton, {{}, "win_loop"}, {}, 11);
    glow->setRotation(60 * static_cast<float>(segment));
    RemoveAfter(glow, kGlowSeconds);
    RunLater(m_pWheel, kGlowSeconds, [this] { ShowRewardAni(); });
}

// The reply has booked it.
void VK_QvTaskWheelLayer::ShowRewardAni() {
    const WheelPrize* prize = FindWheelPrize(Model().m_LastSpinRes.iPropID);
    const int64_t count = ToInt64(Model().m_LastSpinRes.szPropNum);
    if (!prize || count < 1) return ReturnToIdle();
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidAwardMoney(prize->award, count, this);
    award->m_funcSecondBtn = [this](int, int64_t) { CallbackGotoMail(); };
    PutAt(this, award, ScreenMiddle(), 1000);
}

// The special prizes come by mail.
void VK_QvTaskWheelLayer::CallbackGotoMail() {
    VK_QvLobbyLayer* lobby = RunningLobby();
    if (!lobby || !std::exchange(m_bBusy, false)) return;
    lobby->OnBtnMail(nullptr);
    AddNextFrmaeToDoNew([this](Ref*) { Close(); });
}

void VK_QvTaskWheelLayer::CallBackGetAward(int kind, int64_t amount) {
    if (kind != kAwardInvited) return ReturnToIdle();
    SetShown(m_pMainNode, "Node_LinkBtn", false);
    if (amount <= 0) return;
    Purse::Add(Purse::kCoins, amount);
    m_pCallBack.Call(&IGameBaseCallBack::CallBackRefreshMoney, amount);
}

void VK_QvTaskWheelLayer::ReturnToIdle() {
    m_pCallBack.Call(&IGameBaseCallBack::CallBackRefreshMoney, 0);
    m_bBusy = m_bHaveRes = false;
    DarkenLights();
    m_pWheelBgAni->setAnimation(0, "wheel_bg", true);
    m_pSpinAni->setAnimation(0, "btn_idle", true);
    RrfreshWheelMask();
    RefreshBtnContent();
}
