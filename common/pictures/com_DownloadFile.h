// Files from the network, one after the other.
#pragma once

#include <deque>
#include <string>

#include "framework/PZGameLayer.h"

struct DownloadFileParam {
    std::string strUrl;
    std::string szFileName;       // a plain name; the owner hears it again
    std::string szSavePath = {};  // the folder, ending in "/"; empty for the writable one
    int cMode = 0;                // 1 fetches always, -1 never, 0 only what isn't there yet
    WeakRef<PZGameLayer> pOwner = {};
};

// There is one, from first use to the end. It serves requests in the order in which they came, and tells each
// owner by CallBackDownloadFileDone or CallBackDownloadError.
class com_DownloadFile {
public:
    static com_DownloadFile* shareDownloadFile();

    // If nothing is under way, and nothing needs to be fetched, the owner hears of it within this call.
    void AddDownload(DownloadFileParam request);
    // Whether the same file from the same address is still to come.
    bool IfRepeatFile(const DownloadFileParam& request) const;

private:
    void StartDownload();
    void Answer(bool isThere);

    std::deque<DownloadFileParam> m_vcRequests;  // the first one is being served
    bool m_bDownloading = false;
};
