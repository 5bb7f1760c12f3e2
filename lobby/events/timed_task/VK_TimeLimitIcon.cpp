#include "lobby/events/timed_task/VK_TimeLimitIcon.h"

#include "common/ComMethod.h"
#include "common/labels/MyTTFLabel.h"
#include "common/messages/TipOnce.h"
#include "common/pieces/Pieces.h"
#include "framework/RunLater.h"
#include "lobby/events/EventParts.h"
#include "lobby/events/timed_task/VK_TimeLimitRewardLayer.h"
#include "lobby/logic/Shorthands.h"

using namespace events;

namespace {

constexpr int kCountDownTimer = 105;
constexpr float kFull = 100;

// The ring stays a little behind, so that its end is seen until it's full.
float RingPercent(float percent) { return percent >= 99.8f ? kFull : std::max(percent - 0.2f, 0.0f); }

}  // namespace

void VK_TimeLimitIcon::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("com_game_xsrw.plist");
    const auto tell = [this] {
        if (m_iTargetNum != 0 && m_llEndTime != 0 && m_llAward != 0) ShowTipWord(true);
    };
    addChild(CreateButton("XK_xsrw_icon.png", "pBtnTimeLimit", tell, {.zoom = 0}));
    m_pProgress = ProgressTimer::create(CreateFrame("XK_xsrw_icon_pmgressbar.png"));
    addChild(m_pProgress.get(), 1, "pgs");

    MyTTFLabel* time = ComMethod::CreateThaiBigChangebTTFLabel("00:00", 18);
    time->setTextColor({189, 48, 38, 255});
    time->setGradientColorEnd({255, 241, 122, 255});
    time->enableOutline({219, 98, 45, 255}, 2);
    time->setAdditionalKerning(2);
    time->setVisible(false);
    m_pTimeLabel = PutAt(this, time, {0, -15}, 4);
}

void VK_TimeLimitIcon::OnHandleTimeLimitData(const TimeLimitTaskInfo& task) {
    using enum TimeLimitTaskInfo::Kind;
    if (!isRunning()) return;
    if (task.cKind == kStopped) return KillTimer(kCountDownTimer);
    m_iDoneNum = task.iDoneNum;
    m_iTargetNum = task.iTargetNum;
    m_llEndTime = int64_t{VK_LogicLayer::GetServerTime()} + task.iLeftTime;
    m_llAward = task.llAward;
    SetTimer(kCountDownTimer, 1);
    switch (task.cKind) {
        case kNew: setVisible(false); [[fallthrough]];
        case kRunning: ShowTime(); return ChangePercent(false);
        case kProgress: ShowTipWord(true); return ChangePercent(true);
        case kDone:
            ChangePercent(true);
            KillTimer(kCountDownTimer);
            return ShowAward(0.6f);
    }
}

void VK_TimeLimitIcon::ShowIconAni() {
    setVisible(true);
    FlashSkeleton(this, kTimedTaskSkeleton, "icon_cf", {}, 10);
}

// --- time

void VK_TimeLimitIcon::ShowTime() {
    m_pTimeLabel->setVisible(true);
    m_pTimeLabel->setString(ComMethod::GetLeftTimeString(SecondsUntil(m_llEndTime)));
}

void VK_TimeLimitIcon::OnTimer(int id) {
    ShowTime();
    if (SecondsUntil(m_llEndTime) >= 1) return;
    KillTimer(id);
    RemoveSoon(this);
}

void VK_TimeLimitIcon::ShowTipWord(bool show) {
    constexpr const char* kTip = "TimeLimitTips";
    constexpr int kMissingText = 473;
    if (!show) return removeChildByName(kTip);
    if (child(kTip)) return;
    ShowTimedTip(this,
                 {.name = kTip,
                  .text = FormatText(LobbyText(kMissingText), int64_t{m_iTargetNum} - m_iDoneNum, m_llAward),
                  .look = {.color = kTipBlue, .arrow = 200},
                  .place = {0, -50},
                  .seconds = 3});
}

// --- progress

void VK_TimeLimitIcon::ChangePercent(bool animated) {
    const int64_t whole = m_iTargetNum < 1 ? 0 : int64_t{m_iDoneNum} * 100 / m_iTargetNum;
    const float percent = std::clamp(static_cast<float>(whole), 0.0f, kFull);
    const float before = std::exchange(m_fPercent, percent);
    if (percent == before) return;
    m_pProgress->stopAllActions();
    if (animated && percent > before) return ShowRise(before, percent);
    m_pProgress->setPercentage(RingPercent(percent));
}

void VK_TimeLimitIcon::ShowRise(float from, float to) {
    constexpr const char *kSpark = "jinduAniNode", *kCheer = "upAni", *kAppears = "icon_wc";
    constexpr float kSeconds = 0.3f, kDegrees = 3.6f;
    removeChildByName(kSpark);
    Node* spark = AddGroup(this, {}, 5);
    spark->setName(kSpark);
    spark->setCascadeColorEnabled(true);
    AddSkeleton(spark, kTimedTaskSkeleton, {{}, "jindu"});
    spark->setRotation(from * kDegrees);
    spark->runAction(Sequence::create(RotateBy::create(kSeconds, (to - from) * kDegrees), Hide::create()));

    const auto cheer = [this, stays = to >= kFull] {
        removeChildByName(kCheer);
        ExSkeletonAnimation* effect =
            AddSkeleton(this, kTimedTaskSkeleton, {kAppears, stays ? "icon_wc_loop" : Clip()}, {}, 10);
        effect->setName(kCheer);
        if (!stays) RemoveAfter(effect, SecondsOf(effect, kAppears));
    };
    m_pProgress->runAction(
        Sequence::create(ProgressTo::create(kSeconds, RingPercent(to)), CallFunc::create(cheer)));
}

void VK_TimeLimitIcon::ShowAward(float delay) {
    constexpr int kInFront = 105;
    setLocalZOrder(kInFront);
    ShowTipWord(false);
    stopAllActions();
    RunLater(this, delay, [this] {
        setVisible(false);
        getParent()->addChild(make<VK_TimeLimitRewardLayer>(m_llAward, m_pCallBack.get()), kInFront);
    });
}
