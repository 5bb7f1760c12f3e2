#include <algorithm>
#include <limits>

#include "framework/FormatText.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/models/VKFeatureCardGiftModel.h"
#include "lobby/logic/models/VKJcwbModel.h"
#include "lobby/logic/models/VKPayTurnTableLModel.h"
#include "lobby/logic/models/VK_LuckyTaismanSys.h"
#include "lobby/logic/models/VK_QvCoinRankModel.h"
#include "lobby/logic/models/VK_QvIslandModel.h"
#include "lobby/logic/models/VK_QvLuckGiftModel.h"
#include "lobby/logic/models/VK_QvTaskWheelModel.h"

namespace {

constexpr int64_t kMillion = 1'000'000;
constexpr const char* kDrawnKey = "drawn_talisman_%d";

int ServerTime() { return VK_LogicLayer::shareLogicLayer()->GetServerTime(); }

bool IsSame(const VK_LuckyTaismanSys::OneLuckFuInfoDef& a, const VK_LuckyTaismanSys::OneLuckFuInfoDef& b) {
    return a.iLuckID == b.iLuckID && a.iLuckLevel == b.iLuckLevel && a.iEndTime == b.iEndTime &&
           std::ranges::equal(a.iGameID, b.iGameID);
}

// The numbers above 0 of "n,n,n".
template <class Number>
std::vector<Number> PositiveNumbers(std::string_view text, Number factor = 1) {
    constexpr Number kMost = std::numeric_limits<Number>::max();
    std::vector<Number> numbers;
    for (const std::string& piece : SplitAtAny(text, ",")) {
        if (const int64_t number = ToInt64(piece); number > 0)
            numbers.push_back(static_cast<Number>(std::min<int64_t>(number, kMost / factor)) * factor);
    }
    return numbers;
}

}  // namespace

int64_t VKJcwbModel::MillionCoins(std::string_view text) {
    constexpr int64_t kMost = INT64_MAX / kMillion;
    return std::clamp(ToInt64(text), -kMost, kMost) * kMillion;
}

void VKJcwbModel::initLevelInfo() {
    m_iLevel = 0;
    m_iCellState.fill(0);
    m_iFoundShape.fill(0);
    m_vcRightRes.clear();
}

void VKJcwbModel::SetDigDigConf(const DigDigPrizeInfo& info) {
    if (info.iTier < 1 || info.iTier > 3) return;
    DigDigTierInfo& tier = m_TierInfo[info.iTier - 1];
    tier.llGrandMoney = MillionCoins(info.szGrandMoney);

    const std::vector<std::string> prizes = CutString(info.szStepPrize, ",");
    for (size_t i = 0; i < std::min(prizes.size(), std::size(tier.llStepPrize)); ++i) {
        tier.llStepPrize[i] = MillionCoins(prizes[i]);
    }
    const std::vector<std::string> items = CutString(info.szWheelItem, ",");
    for (size_t i = 0; i < std::min(items.size(), std::size(tier.WheelItem)); ++i) {
        const std::vector<std::string> parts = CutString(items[i], "#");
        if (parts.size() == 3) tier.WheelItem[i] = {ToInt(parts[1]), MillionCoins(parts[2])};
    }
}

void VKJcwbModel::SetDigDigUserNodeInfoConf(const UserNodeInfo& info) {
    if (info.iTier < 1 || info.iTier > 3) return;
    m_iDigNum[info.iTier - 1] = info.iDigNum;
    m_iBoardStarted[info.iTier - 1] = info.iBoardStarted;
    m_TierInfo[info.iTier - 1].iPassFlag = info.iPassFlag;
}

bool VKJcwbModel::ChechEnterDig() const {
    for (size_t i = 0; i < m_iDigNum.size(); ++i) {
        if (m_iDigNum[i] > 0 && m_TierInfo[i].iPassFlag == 0) return true;
    }
    return false;
}

void VK_QvCoinRankModel::GetShowleveUpAndDownState(int level, int rank, int& newLevel, int& mark) const {
    newLevel = level;
    mark = 0;
    if (rank < 1) return;
    if (rank <= m_iUpRankNum) {
        newLevel = std::min(level, 4) + 1;
        mark = level < 5 ? 1 : 0;
    } else if (rank > m_iKeepRankNum) {
        newLevel = std::max(level, 2) - 1;
        mark = level >= 2 ? 2 : 0;
    }
}

std::string VK_QvCoinRankModel::GetRewardStrConf(int level, int rank) const {
    const auto conf =
        std::find_if(m_vcRewardConf.begin(), m_vcRewardConf.end(),
                     [level](const CoinRankRewardConfDef& entry) { return entry.iLevel == level; });
    if (conf == m_vcRewardConf.end()) return {};
    for (const std::string& piece : CutString(conf->szReward, "+")) {
        const std::vector<std::string> parts = CutString(piece, ",");
        if (parts.size() != 2) continue;
        const std::vector<std::string> range = CutString(parts[0], "-");
        if (rank >= ToInt(range.front()) && rank <= ToInt(range.size() > 1 ? range[1] : range[0]))
            return parts[1];
    }
    return {};
}

int VK_QvCoinRankModel::GetCoinRankVipAddExp(int vipLevel) const {
    return vipLevel > 0 && vipLevel < static_cast<int>(m_vcVipAdd.size()) ? m_vcVipAdd[vipLevel] : 0;
}

void VK_QvCoinRankModel::CallBackLobbyCoinRankInfoUpdate(int kind) {
    if (m_refreshLobbyButton) m_refreshLobbyButton(kind);
}

int VK_QvIslandModel::GetActLeftTime() const { return std::max(m_iEndTime, ServerTime()) - ServerTime(); }

// "prop#amount", or "prop#amount#game#sub-value#bet" for free spins.
std::vector<OneIslandAwardInfoDef> VK_QvIslandModel::ReadAwards(std::string_view text) {
    constexpr int64_t kBetUnit = 10'000;
    std::vector<OneIslandAwardInfoDef> awards;
    for (const std::string& entry : CutString(text, ",")) {
        const std::vector<std::string> parts = CutString(entry, "#");
        if (parts.size() < 2) continue;
        awards.push_back({.iPropID = ToInt(parts[0]), .llNum = ToInt64(parts[1])});
        if (parts.size() < 5) continue;
        awards.back().iGameID = ToInt(parts[2]);
        awards.back().iSubValue = ToInt(parts[3]);
        awards.back().llBet = ToInt(parts[4]) * kBetUnit;
    }
    return awards;
}

void VK_QvIslandModel::GoToNextIsland(bool wasLast) {
    const size_t claimed = m_iCurIndex, next = claimed + 1;
    m_iCurIndex = AddAmount(m_iCurIndex, 1);
    if (wasLast) {
        m_iComplete = 1;
        return;
    }
    if (claimed < m_vcIslandInfo.size()) m_vcIslandInfo[claimed].iState = kIslandClaimed;
    if (next < m_vcIslandInfo.size()) m_vcIslandInfo[next].iState = kIslandOpen;
}

int VKFeatureCardGiftModel::GetLeftBuyTime() {
    const std::vector<FeatureCardGiftInfo>& gifts = getInstance()->m_vcGiftInfo;
    int64_t left = 0;
    for (size_t i = 0; i < std::min<size_t>(gifts.size(), 3); ++i)
        left += int64_t{gifts[i].iBuyLimit} - gifts[i].iBuyNum;
    return static_cast<int>(std::clamp<int64_t>(left, INT32_MIN, INT32_MAX));
}

bool VKPayTurnTableLModel::IsOver() const {
    const bool hasSpin = m_iReadyTier != 0 || m_iFreeTier != 0;
    return m_iUserInfoLoaded != 0 && !hasSpin && m_iEndTime > 0 && ServerTime() >= m_iEndTime;
}

bool VK_LuckyTaismanSys::HandleYunDaoInfoStr(std::string_view text, int endTime, OneLuckFuInfoDef& talisman) {
    if (text.size() < 5) return false;
    const std::vector<std::string> fields = CutString(text, "|");
    if (fields.size() != 3) return false;
    talisman = {ToInt(fields[0]), ToInt(fields[1]), {}, endTime > 0 ? endTime : talisman.iEndTime};
    const std::vector<std::string> games = CutString(fields[2], ",");
    for (size_t i = 0; i < std::min(games.size(), std::size(talisman.iGameID)); ++i) {
        talisman.iGameID[i] = std::max(ToInt(games[i]), 0);
    }
    return true;
}

void VK_LuckyTaismanSys::TakeTalisman(std::string_view text, int endTime) {
    if (text.size() < 5) return;
    ForgetChoice();
    const bool waits = m_CurLuckFuInfo.iLuckID != 0;
    if (waits)
        UserDefault::getInstance()->setStringForKey(ForUser(kDrawnKey), FormatText("%d %s", endTime, text));
    HandleYunDaoInfoStr(text, endTime, waits ? m_NewLuckFuInfo : m_CurLuckFuInfo);
}

void VK_LuckyTaismanSys::RecallChoice() {
    const std::vector<std::string> drawn =
        CutString(UserDefault::getInstance()->getStringForKey(ForUser(kDrawnKey)), " ");
    if (m_NewLuckFuInfo.iLuckID == 0 && drawn.size() == 2)
        HandleYunDaoInfoStr(drawn[1], ToInt(drawn[0]), m_NewLuckFuInfo);
    if (IsSame(m_NewLuckFuInfo, m_CurLuckFuInfo)) ForgetChoice();  // he took it, and the answer was lost
}

void VK_LuckyTaismanSys::ForgetChoice() {
    m_NewLuckFuInfo.iLuckID = 0;
    UserDefault::getInstance()->deleteValueForKey(ForUser(kDrawnKey));
}

bool VK_LuckyTaismanSys::HasChoice() const {
    return m_NewLuckFuInfo.iLuckID > 0 && m_NewLuckFuInfo.iEndTime > ServerTime();
}

void VK_LuckyTaismanSys::LogYunDaoData(int entry) const {
    constexpr size_t kField = 12;
    auto* logic = VK_LogicLayer::shareLogicLayer();
    if (entry < kOpened || entry > kDrew) return logic->RecordGameStateNew2(kUseTalisman, entry, 0);
    const OneLuckFuInfoDef& talisman = m_CurLuckFuInfo;
    const std::string games =
        FormatText("%d,%d,%d", talisman.iGameID[0], talisman.iGameID[1], talisman.iGameID[2]);
    const size_t cut = games.size() > kField ? kField - 1 : games.size();
    // The free draw was the first.
    const int64_t draw = entry == kDrew && m_iFreeDrawUsed ? int64_t{m_iDrawCostNum} - m_iLeftDrawNum + 2 : 0;
    logic->RecordGameStateNew2(kUseTalisman, entry, 0, int64_t{talisman.iLuckID} * 100 + talisman.iLuckLevel,
                               draw, games.substr(0, cut), games.substr(cut));
}

void VK_LuckyTaismanSys::CheckLuckTaisLeftTime() {
    const bool isOver = m_CurLuckFuInfo.iLuckID > 0 && m_CurLuckFuInfo.iEndTime > 0 &&
                        m_CurLuckFuInfo.iEndTime < ServerTime();
    if (isOver) m_CurLuckFuInfo = {};
}

std::vector<int64_t> VK_QvLuckGiftModel::GetGiftMoneyConf(int level) const {
    const auto conf = m_mapGiftConf.find(level);
    if (conf == m_mapGiftConf.end()) return {};
    return PositiveNumbers<int64_t>(conf->second.szMoneyConf, kMillion);
}

std::vector<int> VK_QvLuckGiftModel::GetGiftGiftIDConf(int level) const {
    const auto conf = m_mapGiftConf.find(level);
    return conf == m_mapGiftConf.end() ? std::vector<int>() : PositiveNumbers<int>(conf->second.szLuckIDConf);
}

std::vector<int> VK_QvLuckGiftModel::GetGiftGameIDConf(int) const {
    std::vector<int> games;
    std::ranges::copy_if(VK_LogicLayer::m_vcShowGamID, std::back_inserter(games),
                         VK_LogicLayer::IfSlotGameGameID);
    return games;
}

bool VK_QvLuckGiftModel::IsHaveSelLuckID(int level, int talisman) const {
    const auto chosen = m_mapSelLuckID.find(level);
    return chosen != m_mapSelLuckID.end() && chosen->second == talisman;
}

bool VK_QvLuckGiftModel::IsHaveSelGameID(int level, int gameId) const {
    const std::array<int, 3>& games = m_iSelGameID[level < 2 ? 0 : 1];
    return gameId != 0 && std::find(games.begin(), games.end(), gameId) != games.end();
}

int VK_QvTaskWheelModel::CheckCanGetReward() {
    if (m_iLoaded == 0) return 0;
    const auto isDone = [](const OneTaskWheelTaskDef& task) {
        return task.iTaskID > 0 && task.iCurNum >= task.iNeedNum && task.iGetFlag == 0;
    };
    m_iCanGetReward = m_iSpinNum > 0 || std::any_of(m_TaskInfo.begin(), m_TaskInfo.end(), isDone);
    return m_iCanGetReward;
}
