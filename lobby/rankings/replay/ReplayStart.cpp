#include "lobby/rankings/replay/ReplayStart.h"

#include <cstdio>

#include "common/messages/GameMsgBox.h"
#include "framework/Text.h"
#include "framework/net/FetchToFile.h"
#include "lobby/logic/ReplayFile.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/RunningLobby.h"

// The game shows the player's own replay with his own looks.
static void DescribeReplay(SlotReplay& replay, const SlotJakpotRankingInfo& info) {
    replay.m_bInReplayGame = true;
    replay.m_iReplaySpinIndex = 0;
    replay.m_iReplayGameID = info.iGameId;
    replay.m_iReplayOwnerID = info.iUserId;
    replay.m_llReplayTotalBet = ToInt64(info.szBetMoney);
    replay.m_szReplayId = info.szReplayId.Text();
    if (info.iUserId == User().iUserID) return;
    replay.m_szReplayNickName = info.szNickName.Text();
    replay.m_iReplayIconID = info.iShowId;
    replay.m_iReplaySex = info.iSex;
    replay.m_iReplayVip = VK_LogicLayer::GetVip(info.iVipInfullNum);
    replay.m_iReplayPropID = info.iShowPropId;
}

std::string ReplayStart::ReplayUrl() const {
    return FormatText("%s%s.txt", VK_LogicLayer::m_LobbyInfo.strReplayUrl, m_info.szReplayId.View());
}

int ReplayStart::doHttpRequest(const std::string& url) {
    static int s_downloads = 0;
    if (url.empty()) return -1;
    const std::string path = ReplayFile::Path(), ownPath = FormatText("%s.%d", path, ++s_downloads);
    FetchToFile(url, ownPath, [window = WeakRef<ReplayStart>(this), path, ownPath](bool fetched) {
        const RefPtr<ReplayStart> open = window && window->isRunning() ? window.get() : nullptr;
        const bool isSaved = open && fetched && std::rename(ownPath.c_str(), path.c_str()) == 0;
        if (!isSaved) std::remove(ownPath.c_str());
        if (open) open->onHttpRequestFileCompleted(isSaved);
    });
    return 0;
}

void ReplayStart::TellDownloadFailed(const Job& confirm) {
    constexpr int kFailedText = 304;
    GameMsgBox::ShowUntilAnswered(LobbyText(kFailedText), kMsgTell, this, confirm);
}

void ReplayStart::LogDeclined() const {
    LogReplayUse(kReplayDeclined, m_info.iGameId, 0, 0, m_info.szReplayId);
}

// Only a slot game that opens takes the replay; else the next one would.
void ReplayStart::CallBackIntoRePlayGame() {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) {
        SlotReplay& replay = Logic();
        const SlotReplay before = replay;
        DescribeReplay(replay, m_info);
        const bool enters = lobby->IntoGame(m_info.iGameId, 0, 0, false);
        if (!enters || !VK_LogicLayer::IfSlotGameGameID(m_info.iGameId)) replay = before;
    }
    removeFromParent();
}
