/*
 * Carries one request from file to file: the caller fetches Url() to UncheckedPath() and reports
 * the outcome, and this code checks the file, moves it to its own name and picks the next. In a
 * version update the first file is the list, which TakeList cuts down to the files that differ.
 * From then on m_iHaveDoneNum is both the count told to listeners and the index into m_vcDownInfo.
 * So each way through must raise it by one or set m_isOver, else the same file would be chosen
 * again.
 */
#include "update/FolderUpdate.h"

#include <unistd.h>

#include <algorithm>
#include <cctype>
#include <climits>

#include "framework/Ciphers.h"
#include "framework/Files.h"
#include "framework/PZFileTools.h"
#include "framework/PZUnZip.h"
#include "framework/Paths.h"
#include "framework/framework.h"

namespace {

// An MD5 has 16 bytes, written as two hexadecimal digits each.
constexpr size_t kDigestLength = 32;

// The digest is a copy, lowered so that a list may use capitals. A file that can't be read has no
// digest that fits, and so is fetched. With kEither the decoding is done only if the raw bytes
// differ.
bool HasDigest(const std::string& path, std::string digest, FolderUpdate::Digest form) {
    using enum FolderUpdate::Digest;
    std::ranges::transform(digest, digest.begin(), [](unsigned char digit) { return std::tolower(digit); });
    const auto raw = ReadWholeFile(path);
    if (!raw) return false;
    if (form != kDecoded && MakeMD5(*raw) == digest) return true;
    return form != kRaw && MakeMD5(PZFileTools(path, true).GetFileBuffer()) == digest;
}

std::string FirstFileName(const DownloadReqInfo& request) {
    return request.m_strFileName.empty() ? NameOfDownload(request.m_strUrl) : request.m_strFileName;
}

}  // namespace

bool FolderUpdate::CanDo(const DownloadReqInfo& request) {
    return !request.m_strLocalDir.empty() && !BaseOfUrl(request.m_strUrl).empty() &&
           StaysInFolder(FirstFileName(request));
}

// Only the names matter here, so the base URL is left empty. An unreadable or malformed list gives
// false, while one without entries gives true.
bool FolderUpdate::HasEachFile(const std::string& listPath) {
    const std::string folder = BaseOfUrl(listPath);
    const auto files = ParseVerFileInfo(listPath, {});
    return files && std::ranges::all_of(*files, [&](const SingleDownInfo& file) {
               return FileUtils::getInstance()->isFileExist(folder + WithSlashes(file.m_strName));
           });
}

// m_now is built from m_request, as the parameter has been moved from by then. That relies on
// m_request being declared before m_now.
FolderUpdate::FolderUpdate(DownloadReqInfo request, Rules rules, Raise raise)
    : m_request(std::move(request)),
      m_rules(std::move(rules)),
      m_raise(std::move(raise)),
      m_now{m_request.m_strUrl, FirstFileName(m_request)} {}

std::string FolderUpdate::Path(const SingleDownInfo& file) const {
    return AsFolder(WithSlashes(m_request.m_strLocalDir)) + WithSlashes(file.m_strName);
}

void FolderUpdate::Progress(int64_t bytes, int64_t bytesInAll) const {
    // Listeners get int, so larger numbers stop at INT_MAX: 3000000000 bytes are told as
    // 2147483647.
    const auto asInt = [](int64_t number) { return static_cast<int>(std::min<int64_t>(number, INT_MAX)); };
    m_raise({CallBackInfo::kProgress, m_now.m_strName, asInt(bytes), asInt(bytesInAll), m_iHaveDoneNum,
             m_iTotalFileNum});
}

void FolderUpdate::HasFetched() {
    if (m_request.m_bVerUpdate && !m_hasList) {
        TakeList();
    } else {
        TakeFile();
    }
    // A failure has already been told. GoToNextFile sets m_isOver anew from the counters and could
    // bring the request back to life, so it must not run then.
    if (!m_isOver) GoToNextFile();
}

void FolderUpdate::HasBeenRefused(int error) {
    // Before there is a list, the refused file is all that was asked for. Later it's one of
    // several, and the others still come.
    if (!m_hasList) return Fail(error);
    LeaveOut();
    GoToNextFile();
}

void FolderUpdate::Fail(int error) {
    m_isOver = true;
    m_raise({CallBackInfo::kError, m_now.m_strName, error});
}

void FolderUpdate::TakeList() {
    // The list is read under its unchecked name, before PutInPlace moves it away.
    auto files = ParseVerFileInfo(UncheckedPath(), BaseOfUrl(m_request.m_strUrl));
    if (files && !PutInPlace()) return;
    CountFile();
    m_raise({CallBackInfo::kListDone, "OK"});
    if (!files) {
        Discard();
        return Fail(kDownloadBadList);
    }
    m_hasList = true;
    std::erase_if(*files, [this](const SingleDownInfo& file) {
        return HasDigest(Path(file), file.m_strDigest, m_rules.digest);
    });
    m_vcDownInfo = std::move(*files);
    // The count starts again for the files alone: if 7 of 10 listed files are current, it goes
    // from 0 of 10 less 7, that is 0 of 3. With none left it's 0 of 0, and GoToNextFile ends the
    // request at once.
    m_iHaveDoneNum = 0;
    m_iTotalFileNum = static_cast<int>(m_vcDownInfo.size());
}

std::optional<FolderUpdate::Files> FolderUpdate::ParseVerFileInfo(const std::string& path,
                                                                  const std::string& baseUrl) {
    PZFileTools list(path, true);
    if (!list.IsFileOpen()) return std::nullopt;
    Files files;
    for (std::string line; list.GetLine(line);) {
        const size_t blank = line.find(' ');
        // One such line makes the whole list invalid. That goes for an empty line and for a name
        // with a blank in it: "my song.mp3" would be divided behind "my", leaving more than 32
        // characters.
        if (blank == std::string::npos || line.size() - blank - 1 != kDigestLength) return std::nullopt;
        const std::string name = line.substr(0, blank);
        if (StaysInFolder(name)) files.push_back({baseUrl + name, name, line.substr(blank + 1)});
    }
    return files;
}

void FolderUpdate::TakeFile() {
    // Only a listed file has a digest to compare. A fetched one may match in either form, whatever
    // m_rules.digest asks of files that were there before.
    if (m_hasList && !HasDigest(UncheckedPath(), m_now.m_strDigest, Digest::kEither)) {
        Discard();  // it may be the end of a new version behind the beginning of an old one
        return LeaveOut();
    }
    if (m_request.m_bUnZip && m_now.m_strName.find(".zip") != std::string::npos) return TakeArchive();
    if (PutInPlace()) CountFile();
}

// It takes its place last, and when its files are on the disk, so that the next update never finds it current
// while they are missing or, after a power cut, empty.
void FolderUpdate::TakeArchive() {
    // Counted before the outcome is known, so that GoToNextFile moves on even if the archive turns
    // out bad and the rules let the request continue.
    CountFile();
    m_raise({CallBackInfo::kUnZipBegin, m_now.m_strName});
    if (PZUnZip::UnZip(UncheckedPath(), m_request.m_strUnZipDir) == PZUnZip::kDone) {
        sync();
        if (PutInPlace()) m_raise({CallBackInfo::kUnZipDone, m_now.m_strName});
        return;
    }
    Discard();
    // Keeps the end of the request silent, since the error below has told that it didn't succeed.
    m_hasLostArchive = true;
    m_isOver = m_rules.endsAtBadArchive;
    m_raise({CallBackInfo::kError, m_now.m_strName, kDownloadBadArchive});
}

void FolderUpdate::LeaveOut() {
    log("FolderUpdate: the server doesn't have [%s] as the list means it", m_now.m_strName.c_str());
    // The first name is kept for the kDownloadIncomplete at the end. The file counts as done,
    // without a kFileDone, so that the index moves past it.
    if (m_strLeftOut.empty()) m_strLeftOut = m_now.m_strName;
    ++m_iHaveDoneNum;
}

// On failure the request is over and the unchecked file gone, so callers must not count or
// announce the file.
bool FolderUpdate::PutInPlace() {
    FileUtils& files = *FileUtils::getInstance();
    if (!files.renameFile(UncheckedPath(), Path(m_now))) {
        Discard();
        Fail(m_rules.notMoved);
        return false;
    }
    files.purgeCachedEntries();  // it may stand in front of a shipped file now
    return true;
}

void FolderUpdate::Discard() const { FileUtils::getInstance()->removeFile(UncheckedPath()); }

void FolderUpdate::CountFile() {
    m_raise({CallBackInfo::kFileDone, m_now.m_strName, ++m_iHaveDoneNum, m_iTotalFileNum});
}

void FolderUpdate::GoToNextFile() {
    m_isOver = m_iHaveDoneNum == m_iTotalFileNum;
    if (!m_isOver) {
        // The number of files done is the index of the next one: after two, it's m_vcDownInfo[2].
        m_now = m_vcDownInfo[static_cast<size_t>(m_iHaveDoneNum)];
    } else if (!m_hasList || m_hasLostArchive) {
        return;  // all has been told
    } else if (m_strLeftOut.empty()) {
        m_raise({CallBackInfo::kAllDone, m_request.m_strUrl});
    } else {
        m_raise({CallBackInfo::kError, m_strLeftOut, kDownloadIncomplete});
    }
}
