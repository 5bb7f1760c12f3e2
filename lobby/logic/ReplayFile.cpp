#include "lobby/logic/ReplayFile.h"

#include <algorithm>

#include "framework/Files.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/UsageType.h"

std::string ReplayFile::Path() {
    return FileUtils::getInstance()->getWritablePath() + "slot_file/SlotRePlay_Data.dat";
}

std::optional<ReplayFile> ReplayFile::Read() {
    constexpr size_t kMostRecordBytes = 307'200 - sizeof(ReplayHead);
    const std::string file = ReadWholeFile(Path()).value_or(std::string());
    const auto head = ReadRecord<ReplayHead>(AsBytes(file));
    if (!head) return std::nullopt;
    const size_t length = head->uiRecordBytes;
    return ReplayFile{*head, file.substr(sizeof(ReplayHead), std::min(length, kMostRecordBytes)),
                      length > file.size() - sizeof(ReplayHead)};
}

// An id that doesn't fit into the first text is parted between both.
void LogReplayUse(ReplayStep step, int gameId, int64_t value1, int64_t value2, std::string_view replayId) {
    constexpr size_t kTextWidth = 12, kPart = kTextWidth - 1;
    const bool isLong = replayId.size() > kTextWidth;
    Logic().RecordGameStateNew2(kUseRankings, step, gameId, value1, value2,
                                std::string(isLong ? replayId.substr(0, kPart) : replayId),
                                std::string(isLong ? replayId.substr(kPart, kPart) : ""));
}
