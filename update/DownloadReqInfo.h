// What a downloader is asked for, and what it has to tell.
#pragma once

#include <string>

#include "app/hooks/UpdateHooks.h"

class PZGameLayer;

// A single file, or a list of files by which a folder is brought up to date.
struct DownloadReqInfo {
    bool m_bVerUpdate = false;
    std::string m_strUrl, m_strLocalDir;
    PZGameLayer* m_pLayer = nullptr;  // who hears how it goes
    bool m_bUnZip = false;            // files with ".zip" in their name
    std::string m_strUnZipDir;        // empty: beside the archive
    bool m_bFollowRedirect = false;
    std::string m_strFileName;  // empty: as in the URL
};

// One call of a layer's download callbacks that is still to come.
struct CallBackInfo {
    enum Type {
        kProgress = 1,  // bytes so far and in all, files so far and in all
        kFileDone,      // files so far and in all
        kError,         // a DownloadError, or with PZFileDowndloader an HttpResult
        kListDone,
        kUnZipBegin,
        kUnZipDone,
        kAllDone,  // the name is the list's URL
    };
    Type m_iType;
    std::string m_strName;
    int m_iArg1 = 0, m_iArg2 = 0, m_iArg3 = 0, m_iArg4 = 0;
    PZGameLayer* m_pLayer = nullptr;
};

// Screens, scripts and the server's statistics know them by number.
enum DownloadError {
    kDownloadFailed = 1,  // the file didn't come, or isn't the one that the list means
    kDownloadNoFolder = 100,
    kDownloadPartNotOpened = 101,
    kDownloadPartNotRemoved = 102,
    kDownloadNotMoved = 103,
    kDownloadBadList = 104,
    kDownloadBadArchive = 105,
    kDownloadIncomplete = UpdateHooks::kAllButSomeFiles,  // all has come but this file, and maybe more
};

// A URL is divided behind its last backslash or, without any, behind its last slash. The name ends before
// the last "?". Both are empty if there is no separator.
std::string BaseOfUrl(const std::string& url);
std::string NameOfDownload(const std::string& url);
