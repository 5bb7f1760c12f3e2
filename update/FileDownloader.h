// The downloader of the lobby's resources.
#pragma once

#include "update/DownloadQueue.h"

// There is one, from first use to the end. An interrupted file begins anew, and redirects are always
// followed.
class FileDownloader : public DownloadQueue {
public:
    static FileDownloader* shareFileDownloader();

    // The current request goes on to its end. Those that wait are dropped then, unless another one has come.
    void StopFileDownload() { m_bStopped = true; }

private:
    FileDownloader() = default;
    void OnQueued(const DownloadReqInfo&) override { m_bStopped = false; }
    void CleanDownloadInfo() override;

    bool m_bStopped = false;
};
