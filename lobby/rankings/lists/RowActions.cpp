// What the rows of the rankings lead to.
#include <algorithm>

#include "app/Dialogs.h"
#include "common/messages/RunBlocking.h"
#include "lobby/logic/ReplayFile.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/ProfileParts.h"
#include "lobby/main/RunningLobby.h"
#include "lobby/main/VK_QvLobbyMyDetails.h"
#include "lobby/rankings/RankingParts.h"
#include "lobby/rankings/card/VK_QvRankingUserDetails.h"
#include "lobby/rankings/lists/VK_QvRankingLayer.h"
#include "lobby/rankings/replay/VK_QvComfirmRepalayLayer.h"
#include "lobby/rankings/replay/VK_QvDownLoadCReplayFile.h"
#include "update/NewVersion.h"

using namespace rankings;

namespace {

// Both ways to a script game's replay look for a child of this name, so a second tap does nothing
// while a download is there.
constexpr const char* kScriptReplayName = "pDownLoadCReplayFile";

}  // namespace

// The player's own id opens his profile without a request. For others a waiting box stays up until
// TakeSearchReply, which CallBackHandleWebMsg calls with the reply.
void VK_QvRankingLayer::CallBackShowGoldUserInfo(int, int userId) {
    if (userId == User().iUserID) return OpenProfile();
    ShowWaiting(this);
    m_iAwaitedUserId = userId;
    const WebMsgResult result = Logic().SendSearchUserInfoReq(userId, this);
    if (!result.Ok()) TellFailure(this, result);
}

// The waiting box is closed first, so it goes away on failure too. With an awaited id below 1 no
// card is opened.
void VK_QvRankingLayer::TakeSearchReply(const WebMsgResult& result) {
    GameSceneBase::CloseMsgBox();
    if (!result.Ok()) return TellFailure(this, result);
    if (m_iAwaitedUserId < 1) return;
    auto* card = VK_QvRankingUserDetails::create();
    card->InitInfo(VK_QvRankingUserDetails::RecordOf(Logic().m_SearchUserInfoRes), 1, 1);
    addChild(card, kWindowOrder);
}

void VK_QvRankingLayer::CallBackShowMyDetails(Ref*) {
    PlayClick();
    OpenProfile();
}

void VK_QvRankingLayer::OpenProfile() {
    // The old profile is removed first, so repeated taps don't stack several.
    removeChildByName(VK_QvLobbyMyDetails::kName);
    addChild(VK_QvLobbyMyDetails::create(this), kWindowOrder);
}

// The lobby and the open tab both show the player's data, and either may be absent.
void VK_QvRankingLayer::CallBackRefreshUserInfo() {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackRefreshUserInfo();
    if (m_pTab) m_pTab->RefreshOwnPlayer();
}

void VK_QvRankingLayer::CallBackShowRePlayInfo(const SlotJakpotRankingInfo* row) {
    constexpr const char* kName = "pComfimLayer";
    constexpr size_t kShortestUrl = 5;
    // A question that is already open swallows the tap. After that, a game without replays is
    // explained to the player, while a replay address shorter than five characters ends the call
    // silently.
    if (getChildByName(kName)) return;
    if (!VK_LogicLayer::IfShowSlotGReplayGameID(row->iGameId)) return TellNoReplay(*row);
    if (VK_LogicLayer::m_LobbyInfo.strReplayUrl.size() < kShortestUrl) return;
    auto* question = make<VK_QvComfirmRepalayLayer>();
    question->InitInfo(row);
    addChild(question, kWindowOrder, kName);
}

void VK_QvRankingLayer::CallBackShowCGameReplay(const SlotJakpotRankingInfo* row) {
    // Copied, because `row` points into a list row that may be gone by the time the replay starts.
    // CallBackCreateCRankLayer, which the replay hook calls, reads this copy.
    m_scriptGameRow = *row;
    if (getChildByName(kScriptReplayName)) return;
    if (!VK_LogicLayer::IfCGameGameID(row->iGameId)) return TellNoReplay(*row);
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->IntoGame(row->iGameId, 0, 0, true);
}

void VK_QvRankingLayer::CallBackCreateCRankLayer(int gameId) {
    const auto& games = VK_LogicLayer::m_vcShowGameInfo;
    // Three things must hold before a download starts: a row was tapped earlier, the game is among
    // those shown, and no other download is open.
    const bool isShown = std::ranges::find(games, gameId, &GameInfo::iGameID) != games.end();
    if (!m_scriptGameRow || !isShown || getChildByName(kScriptReplayName)) return;
    auto* download = make<VK_QvDownLoadCReplayFile>();
    download->InitInfo(&*m_scriptGameRow);
    addChild(download, kWindowOrder, kScriptReplayName);
}

// A newer version may know the game.
void VK_QvRankingLayer::TellNoReplay(const SlotJakpotRankingInfo& row) {
    constexpr int kUpdateText = 307;
    // Logged before the choice below, so the missing replay is counted whether or not an update is
    // offered.
    LogReplayUse(kReplayMissing, row.iGameId, 0, 0, row.szReplayId);
    if (!HasNewerVersion()) return Tell(this, kTextNoReplay, kMsgTell);
    Ask(this, LobbyText(kUpdateText), [this](Ref* sender) { OnUpdateEvent(sender); });
}

void VK_QvRankingLayer::OnUpdateEvent(Ref*) { GetNewerVersion(); }
