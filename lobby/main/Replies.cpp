// The replies to what the lobby has asked the server, once they are in the records.
#include "common/messages/GameMsgBox.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/logic/WebMsgType.h"
#include "lobby/main/EndWaiting.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyTimers.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/main/hooks/RankingHooks.h"

namespace {

enum RankPage { kCoins, kCoinBoxes, kSlots, kJackpots };

}  // namespace

bool EndWaiting(PZGameLayer* screen, const RequestResult& result) {
    GameMsgBox* box = GameMsgBox::shareMessageBox();
    const bool waits = box->IsShowing(kMsgStrip);
    if (result.code == 0) {
        if (waits) box->CloseDialog();
        return true;
    }
    if (waits || !box->isRunning() || result.code == kLoginExpired) ShowRefusal(screen, result);
    return false;
}

void VK_QvLobbyLayer::CallBackHandleWebMsg(int type, int result, const std::string& text) {
    using Lobby = VK_QvLobbyLayer;
    // For some of them the player waits with a box in front. If the reply is so late that he has gone on into
    // a game, it leaves him alone there.
    struct Reaction {
        int type;
        void (*run)(Lobby& lobby);
        bool playerWaits = false;
        bool evenIfRefused = false;
    };
    static constexpr Reaction kReactions[] = {
        {kWebGetHaveFriendSendNum, [](Lobby& lobby) { lobby.CheckFriendsDot(); }, false, true},
        {kWebGetAwardChangeInfo, [](Lobby& lobby) { lobby.ShowAwardChangeLayer(); }, true},
        {kWebCheckNewMail, [](Lobby& lobby) { lobby.CheckNewMail(); }},
        {kWebGetGoldRanking, [](Lobby& lobby) { lobby.ShowCoinRanking(); }},
        {kWebGetSlotRanking, [](Lobby&) { RankingHooks::refreshWidget(kSlots); }},
        {kWebCheckInviteActAward,
         [](Lobby& lobby) { lobby.CheckInviteXHD(VK_LogicLayer::m_UserInfo.iInviteAwardState > 0); }},
        {kWebGetThirdChargeInfo, [](Lobby& lobby) { lobby.AddGWApkBuff(); }, false, true},
        {kWebGetSlotJakpotRanking, [](Lobby&) { RankingHooks::refreshWidget(kJackpots); }},
        {kWebGetLobbyEvent, [](Lobby& lobby) { lobby.SetBtnEventXHD(NewsHooks::hasNewEvent()); }, false,
         true},
        {kWebPayTurnTableUserInfo, [](Lobby& lobby) { lobby.CheckBtnSignXHD(); }},
        {kWebGethUnionTaskInfo, [](Lobby& lobby) { lobby.CheckBtnUnionXHD(); }, false, true},
        {kWebWheelSigninInfo, [](Lobby& lobby) { lobby.OpenWindow(windows::kSignInWheel); }, true},
        {kWebGetSlotsChallengeConf, [](Lobby& lobby) { lobby.OpenWindow(windows::kSlotChallenge); }, true},
        {kWebCustomSelfImgUrl, [](Lobby& lobby) { lobby.ShowNewHead(); }, false, true},
        {kWebTaskWheelConfig,
         [](Lobby& lobby) {
             lobby.CheckTaskWheelBtnXHD();
             if (lobby.m_fFreeSeconds < kLeadsOn || !lobby.PlayerIsFree() ||
                 lobby.JudgeAutoLobbyEventById(kActionTaskWheel) < 1)
                 return;
             LogLobbyUse(kUseTaskWheel);
             lobby.OpenWindow(windows::kTaskWheel);  // the button would ask the server again
         }},
        {kWebGetFeatureCardInfo, [](Lobby& lobby) { lobby.OpenFeatureGiftPackages(); }, true},
    };
    const auto* reaction = std::ranges::find(kReactions, type, &Reaction::type);
    if (reaction == std::end(kReactions)) return;
    if (reaction->playerWaits) {
        if (PlayerPlace() == kInGame) return;
        if (!EndWaiting(this, {result, text})) return;
    }
    if (result == 0 || reaction->evenIfRefused) reaction->run(*this);
}

void VK_QvLobbyLayer::CheckFriendsDot() {
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    const bool hasNews =
        user.iFriendMutualNum > 0 || user.iFriendGiftNum > 0 || Logic().m_GameFriendSumInfo.iFDApplyNum > 0 ||
        std::ranges::any_of(Logic().m_vcGameFriendInfo,
                            [](const CLGameFriendInfo& friendInfo) { return friendInfo.iGetFlag == 1; });
    if (hasNews) CallBackRemoveRedPoint(1);
}

void VK_QvLobbyLayer::CheckNewMail() {
    const UserInfoDef& user = VK_LogicLayer::m_UserInfo;
    if (user.iNewMailNum >= 1) SetBtnMailXHD(true);
    if (user.iImportantMailNum >= 1) SetBtnMailImportant(true);
}

// Where there is a second ranking, it follows the first.
void VK_QvLobbyLayer::ShowCoinRanking() {
    const int page = Logic().m_AllRankInfo.iLastGoldKind;
    if (page != kCoins && page != kCoinBoxes) return;
    RankingHooks::refreshWidget(page);
    if (page == kCoins && IsOn(GameSwitch::kCoinBoxes))
        AddNextFrmaeToDoNew([this](Ref*) { Logic().SendGetGoldRankingReq(kCoinBoxes, this); });
}

void VK_QvLobbyLayer::ShowNewHead() {
    log("custom_imgurl_success - HANDLE_CUSTOM_SELF_IMGURL");
    VK_LogicLayer::m_UserInfo.iHeadImgState = 1;
    CallBackRefreshUserInfo();
    // It may lie on the rankings.
    if (auto* profile = find<VK_QvLobbyMyDetails>(VK_QvLobbyMyDetails::kName))
        profile->CallBackChangeHeadSuc();
}
