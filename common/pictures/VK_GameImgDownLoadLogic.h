// Pictures from the network, kept in files.
#pragma once

#include <string>

#include "common/pictures/ImgRequests.h"
#include "framework/PZGameLayer.h"

// Fetches pictures, the urgent ones first, and remembers beside each the URL that it came from, so that it's
// fetched again when that has changed. Only listeners that are nodes on stage are told. There is one, from
// first use to the end; it's never on stage itself.
class VK_GameImgDownLoadLogic : public PZGameLayer {
public:
    static VK_GameImgDownLoadLogic* shareGameImgDownLoadLogic();

    // The listener hears of a picture that is there at once, and then of the outcome: within this call unless
    // something has to be fetched. `force` fetches even if the URL is the same. An empty folder is the
    // writable one. 0: started, or nothing to fetch; 1: the picture is there and right; 2: it has to wait.
    int GetGameImgDownLoadInfo(const std::string& name, const std::string& url,
                               IGameImgDownInterface* listener, const std::string& folder = {},
                               int priority = 0, bool force = false);
    // It's not told any more. What nobody else waits for isn't fetched.
    void RemoveInterface(const IGameImgDownInterface* listener);

    // The URL that the picture there came from; empty if there is none.
    static std::string GetPictureUrl(const std::string& folder, const std::string& name);

    void CallBackDownloadFileDone(const std::string&, int, int) override { EndDownload(true); }
    void CallBackDownloadError(const std::string&, int) override { EndDownload(false); }

private:
    void StartDownloadImage();
    void EndDownload(bool fetched);

    ImgRequests::Request m_pNowDownLoad;
    ImgRequests m_vcDownLoad{ImgRequests::kNodesOnStage};
};
