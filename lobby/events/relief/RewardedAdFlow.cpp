#include "lobby/events/relief/RewardedAdFlow.h"

#include <utility>

#include "app/Dialogs.h"
#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "common/messages/RunBlocking.h"
#include "framework/RunLater.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"

namespace {

constexpr int kRewardedAd = 1;
constexpr float kPatience = 30;
constexpr const char* kAdTimeOut = "AdTimeOut";

}  // namespace

void RewardedAdFlow::Request(const std::string& waitingText) {
    if (std::exchange(m_bLoading, true)) return;
    m_bWatched = m_bClosed = false;
    Report(m_entries.requested);
    GameSceneBase::ShowMsgBox(0, waitingText, kMsgStrip, m_pOwner);
    ArmTimeOut();
    Platform().OnShowAd(kRewardedAd);
}

void RewardedAdFlow::ArmTimeOut() {
    constexpr int kSilentText = 131;
    const auto giveUp = [this](float) {
        StopWaiting();
        Say(m_pOwner, g_szBaseText[kSilentText]);
        Report(m_entries.notLoaded);
    };
    m_pOwner->scheduleOnce(giveUp, RealSeconds(kPatience), kAdTimeOut);
}

void RewardedAdFlow::StopWaiting() {
    GameSceneBase::CloseMsgBox();
    m_pOwner->unschedule(kAdTimeOut);
    m_bLoading = false;
}

void RewardedAdFlow::Hear(int type, int code) {
    enum { kLoading = 0, kFirstLoaded = 1, kLastLoaded = 3, kShowing = 100, kFailed = 200 };
    if (!m_pOwner->isRunning()) return;
    log("googletest SendShowGoogleAdmReq  %d  %d ", type, code);
    StopWaiting();
    if (type == kLoading) return HearOfLoading(code);
    if (type == kShowing) return HearOfShowing(code);
    if (type == kFailed) return Fail(code, m_entries.failed, code);
    if (type < kFirstLoaded || type > kLastLoaded) return;
    log("googletest load google ad success");
    ShowWaiting(m_pOwner);
    ArmTimeOut();
    Platform().OnShowAd(kRewardedAd);
}

void RewardedAdFlow::HearOfLoading(int code) {
    constexpr int kNotYet = -2;
    if (code != kNotYet) return Fail(code, code == 0 ? m_entries.notLoaded : m_entries.loadFailed);
    ShowWaiting(m_pOwner);
    ArmTimeOut();
    Platform().StartLoadAd(kRewardedAd);
}

void RewardedAdFlow::HearOfShowing(int code) {
    enum { kBegun = 101, kWatched, kClosed, kOther };
    switch (code) {
        case kBegun:
            log("googletest show google ad begin");
            ShowWaiting(m_pOwner);
            // It may only be a long one, which still pays: the box gives way without a word.
            m_pOwner->scheduleOnce([this](float) { StopWaiting(); }, RealSeconds(kPatience), kAdTimeOut);
            return Report(m_entries.showing);
        case kWatched:
            log("googletest show google ad over");
            m_bWatched = true;
            Report(m_entries.watched);
            return PayIfOver();
        case kClosed:
            log("googletest show google ad closs");
            m_bClosed = true;
            return PayIfOver();
        case kOther: return Report(m_entries.other);
        default: return Fail(code, m_entries.failed);
    }
}

// Devices differ in which of the two they tell first.
void RewardedAdFlow::PayIfOver() {
    if (!m_bWatched || !m_bClosed) return;
    m_bWatched = m_bClosed = false;
    m_earned();
}

void RewardedAdFlow::Fail(int code, int entry, int value) {
    constexpr int kFailedText = 132;
    log("________googletest load google ad faild");
    Say(m_pOwner, FormatText("%s code[%d]", g_szBaseText[kFailedText], code));
    Report(entry, value);
}

void RewardedAdFlow::Report(int entry, int value) const {
    LogUse(m_entries.state, entry, m_iGameID, value, VK_LogicLayer::m_LobbyInfo.iAgentID);
}
