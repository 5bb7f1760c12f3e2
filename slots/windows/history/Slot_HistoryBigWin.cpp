#include "slots/windows/history/Slot_HistoryBigWin.h"

#include <algorithm>
#include <optional>

#include "common/ComMethod.h"
#include "framework/ConfigStore.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/Hex.h"
#include "framework/Paths.h"
#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/logic/models/JbdjModel.h"
#include "slots/framework/screen/ScreenState.h"

namespace SLOTCOMMON_NS {

using namespace ScreenState;

namespace {

constexpr size_t kMostWins = 10;
constexpr int kSuperWin = 3;

bool sortHistoryByTime(LocalHistoryBigWin a, LocalHistoryBigWin b) { return a.iGameTime > b.iGameTime; }
bool sortHistoryByMoney(LocalHistoryBigWin a, LocalHistoryBigWin b) { return a.iWinMoney > b.iWinMoney; }

// Older files may have shorter lines.
std::optional<LocalHistoryBigWin> RecordOfLine(std::string_view line) {
    if (line.size() < 2 || line.find_first_not_of("0123456789ABCDEFabcdef") != line.npos) return std::nullopt;
    std::string bytes;
    HexStringToCharArray(line.substr(0, line.size() - line.size() % 2), bytes);
    return ReadRecord<LocalHistoryBigWin>(AsBytes(bytes), 1);
}

}  // namespace

void Slot_HistoryBigWin::AddHistoryInfo(int gameId, int winType, int64_t money, int maxMultiple) {
    ReadHistoryInfo();
    if (Lobby().m_bInReplayGame) return;
    if (winType <= kSuperWin && Logic()->m_bJbdjOpen) {
        money = AddAmount(money, JbdjModel::getInstance()->GetMoney(1));
        Logic()->m_llJbdjMoney = Logic()->m_llBagOfSpin = 0;
    }
    const auto now = static_cast<int32_t>(Clock::wallSeconds());
    log("Slot_HistoryBigWin::AddHistoryInfo========================iGameID[%d] , iGameTime[%d] , "
        "iWinType[%d] , "
        "iWinMoney[%lld]  iMaxMul[%d]",
        gameId, now, winType, static_cast<long long>(money), maxMultiple);
    for (const List list : {kNewest, kTop}) AddHistoryInfo({gameId, now, list, winType, money, maxMultiple});
    WriteHistoryInfo();
    LobbyChat().SendChatContentVipReqByGameId(gameId, money, 0, false);
}

void Slot_HistoryBigWin::AddHistoryInfo(LocalHistoryBigWin record) {
    const bool isTop = record.iHistoryType == kTop;
    if (Lobby().m_bInReplayGame || (!isTop && record.iHistoryType != kNewest)) return;
    auto& list = isTop ? m_vcHistoryTopBigWin : m_vcHistoryNewBigWin;
    list.insert(std::ranges::upper_bound(list, record, isTop ? sortHistoryByMoney : sortHistoryByTime),
                record);
    if (list.size() > kMostWins) list.pop_back();
}

void Slot_HistoryBigWin::ReadHistoryInfo() {
    const int userId = VK_LogicLayer::m_UserInfo.iUserID;
    if (m_iHistoryBigWinUserID == 0 || m_iHistoryBigWinUserID != userId) CleanHistoryInfo();
    m_iHistoryBigWinUserID = userId;
    if (!m_vcHistoryNewBigWin.empty() || !m_vcHistoryTopBigWin.empty()) return;
    FinishConfFlushes();
    for (const std::string& line : ComMethod::SplitString(ReadWholeFile(FilePath()).value_or(""), "\r\n"))
        if (const auto record = RecordOfLine(line)) AddHistoryInfo(*record);
}

void Slot_HistoryBigWin::WriteHistoryInfo() {
    std::string lines;
    for (const List list : {kNewest, kTop})
        for (const LocalHistoryBigWin& record : GetHistoryInfo(list))
            lines += CharArrayToHexString(AsText(RecordBytes(record))) + "\n";
    if (CheckLocalDir(FilePath())) SaveLater(FilePath(), lines);
}

std::vector<LocalHistoryBigWin> Slot_HistoryBigWin::GetHistoryInfo(int list) {
    return list == kNewest ? m_vcHistoryNewBigWin : m_vcHistoryTopBigWin;
}

void Slot_HistoryBigWin::CleanHistoryInfo() {
    m_iHistoryBigWinUserID = 0;
    m_vcHistoryNewBigWin.clear();
    m_vcHistoryTopBigWin.clear();
}

std::string Slot_HistoryBigWin::FilePath() {
    const std::string folder = FileUtils::getInstance()->getWritablePath() + "slot_file/";
    return FormatText("%sHistory_%d.cf", folder, m_iHistoryBigWinUserID);
}

}  // namespace SLOTCOMMON_NS
