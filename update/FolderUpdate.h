// The course of one download request, whoever moves its bytes.
#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "update/DownloadReqInfo.h"

// Names the file to fetch, takes it over when it has come, and raises the events. It needs nothing of the
// main thread; one thread at a time may use it.
//
// Each line of a list names a file beside it and that file's MD5: "sound/win.mp3 0cc175b9c0f1b6a8...". What
// is missing or differs is fetched, one file after another. None takes its place before its MD5 is right, and
// neither does a list that isn't one, nor an archive that can't be unpacked. Files that the server doesn't
// have as the list means them stay as they are here; the others come all the same.
class FolderUpdate {
public:
    // What the MD5 is taken of, in a file that is written as "HEXMODE|" and hexadecimal digits.
    enum class Digest { kDecoded, kRaw, kEither };
    // Where the downloaders differ.
    struct Rules {
        Digest digest = Digest::kDecoded;  // of the files that are there already
        std::string unchecked = ".new";    // behind the name of a file that may still be partial or wrong
        DownloadError notMoved = kDownloadFailed;
        bool endsAtBadArchive = false;
    };
    using Raise = std::function<void(CallBackInfo)>;

    // False without a folder, or without a file name that stays in it.
    static bool CanDo(const DownloadReqInfo& request);
    // Whether each file that a list names lies beside it, in whatever version.
    static bool HasEachFile(const std::string& listPath);
    FolderUpdate(DownloadReqInfo request, Rules rules, Raise raise);

    const DownloadReqInfo& Request() const { return m_request; }
    bool IsOver() const { return m_isOver; }

    // The file to fetch now: where from, and where to.
    const std::string& Url() const { return m_now.m_strUrl; }
    std::string UncheckedPath() const { return Path(m_now) + m_rules.unchecked; }
    // How that goes. Afterwards there is another file, or the request is over.
    void Progress(int64_t bytes, int64_t bytesInAll) const;
    void HasFetched();
    void HasBeenRefused(int error);  // the server has answered, but with an error
    // The request is over.
    void Fail(int error);

private:
    struct SingleDownInfo {
        std::string m_strUrl, m_strName;
        std::string m_strDigest;  // empty unless a list has named the file
    };
    using Files = std::vector<SingleDownInfo>;

    std::string Path(const SingleDownInfo& file) const;
    void TakeList();
    // Nothing if it's no list. Files that would lie elsewhere are left out.
    static std::optional<Files> ParseVerFileInfo(const std::string& path, const std::string& baseUrl);
    void TakeFile();
    void TakeArchive();
    void LeaveOut();
    // False if that failed.
    bool PutInPlace();
    void Discard() const;
    void CountFile();
    void GoToNextFile();

    const DownloadReqInfo m_request;
    const Rules m_rules;
    const Raise m_raise;
    SingleDownInfo m_now;
    Files m_vcDownInfo;
    int m_iHaveDoneNum = 0, m_iTotalFileNum = 1;  // the list counts as one of its own
    std::string m_strLeftOut;                     // the first such file
    bool m_hasList = false, m_hasLostArchive = false, m_isOver = false;
};
