// Coins for players who have none left.
#include "app/Dialogs.h"
#include "common/BaseText.h"
#include "common/ComMethod.h"
#include "common/messages/GameMsgBox.h"
#include "common/messages/RunBlocking.h"
#include "framework/FormatText.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyHost.h"
#include "lobby/main/UsageLog.h"
#include "platform/OsApiBase.h"

bool LobbyHost::NeedsRelief() {
    return AddAmount<int64_t>(VK_LogicLayer::m_UserInfo.iMoney, Logic().GetPropNumMoney()) <
           VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney;
}

void LobbyHost::TellReliefLine() {
    const std::string line = ComMethod::GetMonyString(VK_LogicLayer::m_LobbyInfo.iShowAlmsMoney);
    Say(Screen(), FormatText(g_szBaseText[kLineReliefLimit], line));
}

void LobbyHost::CallBackGetJiuJi(int kind, int64_t) {
    if (kind == kAwardAd) return NextFrameAdmAward(nullptr);
    if (!NeedsRelief()) return TellReliefLine();
    NextFrameAlms(nullptr);
}

void LobbyHost::NextFrameAlms(Ref*) {
    const auto coins = std::make_shared<int>(0);
    const int kind = std::exchange(m_iReliefKind, 0), game = GameId();
    RunBlocking(
        Screen(), [=] { return Logic().SendGetReliefNewByShare(*coins, kind, game); },
        [this, coins] {
            ReliefHasCome();
            const bool withAd = HasFlag(UserFlag::kReliefWithAd) &&
                                Logic().GetNowCanADRemainRelief(VK_LogicLayer::m_UserInfo.iRemainReliefTimes);
            if (!withAd) return ShowAward(kAwardRelief, *coins, nullptr, ReliefOrder());
            CallBackGetAward(kAwardReliefWithAd, *coins);
            if (Node* offer = OpenWindow(windows::kReliefWithAd,
                                         {.kind = kAwardAd, .id = GameId(), .amount = *coins}, ReliefOrder()))
                offer->setPosition(ScreenMiddle());
            LogUse(kUseReliefAd, 0, GameId(), 0, VK_LogicLayer::m_LobbyInfo.iAgentID);
        },
        [this](const RequestResult& refusal) {
            return refusal.code != kLoginExpired && !refusal.text.empty() && TellNoRelief(refusal.text);
        });
}

void LobbyHost::NextFrameAdmAward(Ref*) { AskForAdAward(false); }

// The advertisement's window has gone, so this is the only way to its award.
void LobbyHost::OfferAdAward(bool isRepeated) {
    GameMsgBox::ShowUntilAnswered(g_szBaseText[kLineNoServer], kMsgTellCross, Screen(),
                                  [this, isRepeated](Ref*) { AskForAdAward(isRepeated); });
}

void LobbyHost::AskForAdAward(bool isRepeated) {
    if (OsApiBase::shareOsApi()->GetNetStatusID() == OsApiBase::kOffline) return OfferAdAward(isRepeated);
    const auto award = std::make_shared<VK_LogicLayer::OtherAward>();
    const int game = GameId();
    RunBlocking(
        Screen(), [=] { return Logic().SendGetOtherAwardReq(VK_LogicLayer::kOtherForAd, *award, game); },
        [this, award] {
            ReliefHasCome();
            ShowAward(kAwardAd, award->coins, nullptr, ReliefOrder());
        },
        [this, isRepeated](const RequestResult& refusal) {
            if (refusal.isLost) {
                OfferAdAward(true);
                return true;
            }
            if (!isRepeated || refusal.code != kGivenBefore) return false;
            ReliefHasCome();
            GameMsgBox::shareMessageBox()->CloseDialog();
            return true;
        });
}
