// The recording of somebody's game, as it lies on the device after its download.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#pragma pack(push, 1)
// Before the records, which are the whole messages of the results.
struct ReplayHead {
    uint8_t szUnused[48];
    int32_t iGameID;
    uint8_t szUnused2[12];
    int64_t llTotalBet;
    uint8_t cUnused;
    int8_t cVersion;  // of the records; 0 is no replay
    uint8_t szUnused3[50];
    uint32_t uiRecordBytes;
};
static_assert(sizeof(ReplayHead) == 128);
#pragma pack(pop)

// There is one at a time.
struct ReplayFile {
    static std::string Path();
    // Nothing if there isn't even a head. Of a very long one only the beginning is read.
    static std::optional<ReplayFile> Read();

    ReplayHead head;
    std::string records;
    bool isCut;  // the file is shorter than its head says
};

// The steps of a replay, as the server counts them among those of the rankings.
enum ReplayStep {
    kReplayTapped = 2,
    kReplayConfirmed = 3,
    kReplayDeclined = 4,
    kReplayMissing = 5,
    kReplayClosedAtEnd = 6,
    kReplayShared = 7,
    kReplayRepeated = 8,
    kReplayClosedEarly = 9,
    kReplayFaulty = 10,
    kReplayLeadsToGame = 11,
};
void LogReplayUse(ReplayStep step, int gameId, int64_t value1, int64_t value2, std::string_view replayId);
