#include "framework/PZUnZip.h"

#include <unzip.h>

#include <filesystem>
#include <functional>
#include <memory>
#include <optional>

#include "engine/core/Log.h"
#include "framework/Files.h"
#include "framework/Paths.h"

namespace {

// What a whole archive may unpack to. No package of the game comes near; a forged one can claim anything.
constexpr uint64_t kMostBytes = uint64_t{2} << 30;
constexpr uint64_t kEndRecordSize = 22;

using Visit = std::function<int(unzFile archive, const std::string& name, uint64_t size)>;

// Calls `visit` for each entry until it returns something other than 0.
int VisitEntries(const std::string& path, const Visit& visit) {
    const std::unique_ptr<void, int (*)(unzFile)> archive(unzOpen64(path.c_str()), unzClose);
    if (!archive) return PZUnZip::kNoArchive;
    unz_global_info64 facts{};
    if (unzGetGlobalInfo64(archive.get(), &facts) != UNZ_OK) return PZUnZip::kNoFacts;
    // An archive that breaks off in its last record looks empty to the library.
    std::error_code error;
    const bool empty = std::filesystem::file_size(path, error) == kEndRecordSize + facts.size_comment;
    if (facts.number_entry == 0 && !empty) return PZUnZip::kNoFacts;
    for (uint64_t i = 0; i < facts.number_entry; ++i) {
        if (i == 0 && unzGoToFirstFile(archive.get()) != UNZ_OK) return PZUnZip::kNoFirstEntry;
        if (i > 0 && unzGoToNextFile(archive.get()) != UNZ_OK) return PZUnZip::kNoNextEntry;
        unz_file_info64 entry{};
        std::string name(UINT16_MAX, '\0');
        if (unzGetCurrentFileInfo64(archive.get(), &entry, name.data(), name.size(), nullptr, 0, nullptr,
                                    0)) {
            return PZUnZip::kBadEntry;
        }
        name.resize(entry.size_filename);
        if (const int result = visit(archive.get(), name, entry.uncompressed_size)) return result;
    }
    return PZUnZip::kDone;
}

// Where an entry is written below the target folder. Nothing for folders, which come with their files, and
// for entries that would leave the target.
std::optional<std::string> FileOfEntry(const std::string& name, uint64_t size) {
    const std::string path = WithSlashes(name);
    if (size == 0 && path.ends_with('/')) return std::nullopt;
    if (StaysInFolder(path)) return path;
    engine::log("left out an archive's entry that leads elsewhere: %s", path.c_str());
    return std::nullopt;
}

int WriteEntry(unzFile archive, uint64_t size, const std::string& path) {
    if (!CheckLocalDir(path)) return PZUnZip::kNoFolder;
    FileReplacement file(path);
    std::array<char, 65536> block;
    uint64_t written = 0;
    int count = 0;
    while ((count = unzReadCurrentFile(archive, block.data(), block.size())) > 0) {
        if (!file.Write({block.data(), static_cast<size_t>(count)})) return PZUnZip::kNotWritten;
        written += count;
    }
    // Closing compares the checksum.
    if (unzCloseCurrentFile(archive) != UNZ_OK || count < 0 || written != size) return PZUnZip::kDamagedEntry;
    return file.Finish(false) ? PZUnZip::kDone : PZUnZip::kNotWritten;
}

}  // namespace

int PZUnZip::UnZip(const std::string& archive, const std::string& folder) {
    const std::string path = WithSlashes(archive);
    const std::string target =
        folder.empty() ? path.substr(0, path.rfind('/') + 1) : AsFolder(WithSlashes(folder));
    uint64_t left = kMostBytes;
    return VisitEntries(path, [&](unzFile zip, const std::string& name, uint64_t size) -> int {
        const auto file = FileOfEntry(name, size);
        if (!file) return kDone;
        if (size > left) return kBadEntry;
        left -= size;
        return unzOpenCurrentFile(zip) == UNZ_OK ? WriteEntry(zip, size, target + *file) : kClosedEntry;
    });
}

int PZUnZip::ListEntries(const std::string& archive, std::vector<std::string>& names) {
    return VisitEntries(WithSlashes(archive), [&](unzFile, const std::string& name, uint64_t) {
        names.push_back(name);
        return kDone;
    });
}

bool PZUnZip::IsUnpacked(const std::string& archive, const std::string& folder) {
    const std::string target = AsFolder(WithSlashes(folder));
    return VisitEntries(WithSlashes(archive), [&](unzFile, const std::string& name, uint64_t size) {
               const auto file = FileOfEntry(name, size);
               std::error_code error;
               return !file || std::filesystem::exists(target + *file, error) ? kDone : kNotWritten;
           }) == kDone;
}
