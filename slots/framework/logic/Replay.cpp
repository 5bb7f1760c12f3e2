// Results of real spins, played again from a file.
#include <algorithm>

#include "lobby/logic/ReplayFile.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {
namespace {

constexpr int kKnownVersion = 1;
constexpr float kSecondsToResult = 0.3f;

enum Fault { kBadType = 1, kBadTotal = 2, kBadLeft = 3, kBadWin = 4, kBadSymbol = 99 };

}  // namespace

bool Slot_BaseGameLogic::IsInReplayGame() const { return VK_LogicLayer::shareLogicLayer()->m_bInReplayGame; }

void Slot_BaseGameLogic::ReadReplayFile(size_t recordBytes) {
    VK_LogicLayer* lobby = VK_LogicLayer::shareLogicLayer();
    lobby->m_iReplaySpinIndex = 0;
    lobby->m_llReplayTotalBet = 0;
    m_cReplayVersion = 0;
    m_vcReplayRecords.clear();
    m_strReplay.clear();

    std::optional<ReplayFile> file = ReplayFile::Read();
    if (!file) return;
    lobby->m_llReplayTotalBet = file->head.llTotalBet;
    m_cReplayVersion = file->head.cVersion;
    m_strReplay = std::move(file->records);
    const Bytes records = AsBytes(m_strReplay);
    for (size_t at = 0; at + recordBytes <= records.size(); at += recordBytes)
        m_vcReplayRecords.push_back(records.subspan(at, recordBytes));
}

bool Slot_BaseGameLogic::CheckReplayVersion(int version) const { return version > kKnownVersion; }

int Slot_BaseGameLogic::CheckReplayEverySpin(int gameType, int freeTotal, int freeLeft, int64_t freeWin,
                                             std::span<const int32_t> grid) {
    const auto stranger = std::ranges::find_if(grid, [this](int symbol) { return !CheckSymbolID(symbol); });
    const int fault = gameType < 0             ? kBadType
                      : freeTotal < 0          ? kBadTotal
                      : freeLeft < 0           ? kBadLeft
                      : freeWin < 0            ? kBadWin
                      : stranger != grid.end() ? kBadSymbol
                                               : 0;
    if (fault == 0) return 0;
    VK_LogicLayer* lobby = VK_LogicLayer::shareLogicLayer();
    LogReplayUse(kReplayFaulty, lobby->m_iReplayGameID, fault, fault == kBadSymbol ? *stranger : 0,
                 lobby->m_szReplayId);
    return fault;
}

bool Slot_BaseGameLogic::IsReplayOver() const {
    return VK_LogicLayer::shareLogicLayer()->m_iReplaySpinIndex >= std::ssize(m_vcReplayRecords);
}

int Slot_BaseGameLogic::PlayReplayRecord() {
    scheduleOnce(&Slot_BaseGameLogic::PlayNextRecord, kSecondsToResult);
    return 0;
}

void Slot_BaseGameLogic::PlayNextRecord(float) {
    if (!m_vcReplayRecords.empty() && IsReplayOver())
        return m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::ShowReplayEnd);
    int& index = VK_LogicLayer::shareLogicLayer()->m_iReplaySpinIndex;
    if (!IsReplayOver() && TakeReplayRecord(m_vcReplayRecords[index]))
        ++index;
    else
        m_pMainUILogic.Call(&Slot_BaseMainUILogicInterface::CallBackShowReplayFileError, 1);
}

}  // namespace SLOTCOMMON_NS
