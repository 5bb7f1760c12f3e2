// Watching games that others have played.
#include "app/Dialogs.h"
#include "common/LobbyTexts.h"
#include "common/pieces/Pictures.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"

namespace {

constexpr size_t kFields = 9;

SlotJakpotRankingInfo ReadReplay(const std::vector<std::string>& fields) {
    SlotJakpotRankingInfo replay;
    replay.iGameId = ToInt(fields[0]);
    replay.iUserId = ToInt(fields[1]);
    replay.iShowId = ToInt(fields[2]);
    replay.iSex = ToInt(fields[3]);
    replay.iVipInfullNum = ToInt(fields[4]);
    replay.iShowPropId = ToInt(fields[5]);
    replay.szBetMoney.Set(fields[6]);
    replay.szReplayId.Set(fields[7]);
    replay.szNickName.Set(fields[8]);
    return replay;
}

}  // namespace

// The text has the replay's fields, parted by "^".
void VK_QvLobbyLayer::ShowBannerReplayLayer(const std::string& replay) {
    constexpr size_t kShortestUrl = 5;
    constexpr const char* kName = "pComfimLayer";
    const std::vector<std::string> fields = CutString(replay, "^");
    if (fields.size() < kFields || getChildByName(kName)) return;
    const SlotJakpotRankingInfo record = ReadReplay(fields);
    if (!VK_LogicLayer::IfShowSlotGReplayGameID(record.iGameId))
        return Say(this, VK_QvGameText::g_szGameText[kTextNoReplay]);
    if (VK_LogicLayer::m_LobbyInfo.strReplayUrl.size() < kShortestUrl) return;
    AddSheets(this, {"VK_game_icon_ui.plist", "VK_game_icon_word_ui.plist"});
    OpenWindow(windows::kConfirmReplay, {.text = std::string(AsText(RecordBytes(record)))}, 100, kName);
}

void VK_QvLobbyLayer::OnBtnRankingReplay(int, int gameId) {
    constexpr int kReplays = 4;
    if (HasFlag(UserFlag::kRankings) && VK_LogicLayer::IFShowSlots())
        OpenWindow(windows::kRankings, {.kind = kReplays, .id = gameId}, 100, "pQvRankingLayer");
}
