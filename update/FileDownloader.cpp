#include "update/FileDownloader.h"

FileDownloader* FileDownloader::shareFileDownloader() {
    static auto* downloader = new FileDownloader;  // answers may still come at exit
    return downloader;
}

void FileDownloader::CleanDownloadInfo() {
    DownloadQueue::CleanDownloadInfo();
    if (m_bStopped) m_vcDownloadReqInfo.clear();
}
