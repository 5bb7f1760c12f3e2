// Results of real spins, played again from a file.
#include <algorithm>

#include "framework/Files.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "slots/framework/logic/Slot_BaseGameLogic.h"

namespace SLOTCOMMON_NS {
namespace {

constexpr const char* kFile = "slot_file/SlotRePlay_Data.dat";
constexpr size_t kMostBytes = 307'200;
constexpr int kKnownVersion = 1;
constexpr float kSecondsToResult = 0.3f;

#pragma pack(push, 1)
// Before the records, which are the whole messages of the results.
struct ReplayHead {
    uint8_t szUnused[64];
    int64_t llTotalBet;
    uint8_t cUnused;
    int8_t cVersion;
    uint8_t szUnused2[50];
    uint32_t uiRecordBytes;
};
static_assert(sizeof(ReplayHead) == 128);
#pragma pack(pop)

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

    std::string file =
        ReadWholeFile(FileUtils::getInstance()->getWritablePath() + kFile).value_or(std::string());
    file.resize(std::min(file.size(), kMostBytes));
    const auto head = ReadRecord<ReplayHead>(AsBytes(file));
    if (!head) return;
    lobby->m_llReplayTotalBet = head->llTotalBet;
    m_cReplayVersion = head->cVersion;
    m_strReplay = file.substr(sizeof(ReplayHead), head->uiRecordBytes);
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
    const std::string& replay = lobby->m_szReplayId;
    const bool isLong = replay.size() >= 13;
    lobby->RecordGameStateNew2(65, 10, lobby->m_iReplayGameID, fault, fault == kBadSymbol ? *stranger : 0,
                               isLong ? replay.substr(0, 11) : replay, isLong ? replay.substr(11, 11) : "");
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
