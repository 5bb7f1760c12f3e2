// Pictures from the network that never change, such as the pages of the events board.
#pragma once

#include <string>

#include "common/pictures/ImgRequests.h"

// Fetches them side by side, each under its own name into a folder below the writable one. There is one, from
// first use to the end. Listeners that aren't nodes must be removed before they go.
class ImgDownLoader {
public:
    static ImgDownLoader* getInstance();

    // Without a file name it's that of the URL. The listener hears at once of a picture that is there or
    // can't be fetched, else later. The result is an ImgRequests::Answer.
    int AddFileDownLoad(const std::string& url, const std::string& subDir, IGameImgDownInterface* listener,
                        const std::string& fileName = {});
    void RemoveInterface(const IGameImgDownInterface* listener) { m_vcDownLoad.Forget(listener); }

    static bool IsFileDownloadFinish(const std::string& url, const std::string& subDir,
                                     const std::string& fileName = {});
    // What follows the last "/"; empty without one.
    static std::string GetUrlFileName(const std::string& url);
    static std::string GetDownloadPath(const std::string& subDir);

private:
    ImgDownLoader() = default;
    void postHttpRequest(const std::string& url);
    void onHttpRequestCompleted(const HttpResponse& response);

    ImgRequests m_vcDownLoad;
};
