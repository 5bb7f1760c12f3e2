// Questions and rewards that pop up in the lobby.
#include "common/BaseText.h"
#include "common/messages/GameMsgBox.h"
#include "common/messages/RunBlocking.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyPrompts.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "platform/OsApiBase.h"

namespace {

constexpr int kInFrontOfAll = 1000;

}  // namespace

void VK_QvLobbyLayer::ShowHaoPingTips() { ShowWindow(make<VK_LobbyHaoPingLayer>(this), kInFrontOfAll); }

void VK_QvLobbyLayer::ShowDZTips() {
    ShowWindow(make<VK_LobbyFBDianZanLayer>(this, VK_LobbyFBDianZanLayer::kPage), kInFrontOfAll);
    LogUse(kUseSocialPagePrompt);
}

void VK_QvLobbyLayer::ShowFBGroupsTips() {
    ShowWindow(make<VK_LobbyFBDianZanLayer>(this, VK_LobbyFBDianZanLayer::kGroup), kInFrontOfAll);
    LogUse(kUseSocialGroupPrompt);
}

// The player rates the game in the browser; the award waits for the way back.
void VK_QvLobbyLayer::SendHaoPingAwardTime(Ref*) {
    const std::string& page = VK_LogicLayer::m_LobbyInfo.szHaoPingURL;
    if (page.empty()) return;
    OsApiBase::shareOsApi()->OpenBrowser(page);
    const Job award = [this](Ref*) { NextSendHaoPingAward(nullptr); };
    GameMsgBox::ShowUntilAnswered(g_szBaseText[kLineWaitSeconds], kMsgStripCountdown, this, award, award, 5);
}

void VK_QvLobbyLayer::NextSendHaoPingAward(Ref*) {
    const auto award = std::make_shared<VK_LogicLayer::OtherAward>();
    RunBlocking(
        this,
        [award] {
            return VK_LogicLayer::shareLogicLayer()->SendGetOtherAwardReq(VK_LogicLayer::kOtherForRating,
                                                                          *award);
        },
        [this, award] {
            if (award->coins >= 1) ShowAward(kAwardThanks, award->coins);
            if (award->lottery >= 1) ShowAward(kAwardTickets, award->lottery);
        });
}

void VK_QvLobbyLayer::ShowShortMsgReward(int kind) {
    SetFlag(kind == 0 ? UserFlag::kMessageReward : UserFlag::kSecondMessageReward, false);
    OpenWindow(windows::kMessageReward, {.kind = kind}, 300, "QvMsgRewardLayer");
}

void VK_QvLobbyLayer::ClickShortMsgOpenMail(Ref*) { NextShowShortMsgReward(nullptr); }

void VK_QvLobbyLayer::NextShowShortMsgReward(Ref*) {
    RunBlocking(
        this, [] { return VK_LogicLayer::shareLogicLayer()->SendGetUserMailInfo(0, 1); },
        [this] { OnBtnMail(nullptr); });
}
