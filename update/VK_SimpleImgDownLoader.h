// Pictures from the network that never change, kept under a prefix.
#pragma once

#include <string>

#include "common/pictures/ImgRequests.h"
#include "framework/PZGameLayer.h"

// Fetches them one after another through FileDownloader; "a.png" with the prefix "shop" becomes "shop_a.png".
// There is one, from first use to the end; it's never on stage. Listeners that aren't nodes must be removed
// before they go.
class VK_SimpleImgDownLoader : public PZGameLayer {
public:
    static VK_SimpleImgDownLoader* shareSimpleImgDownLoader();

    // The folder of the pictures; without one they lie in the writable folder.
    void SetSavePathFileHeader(const std::string& folder) { m_szSavePathFileHeader = folder; }
    // The listener hears at once of a picture that is there or can't be fetched, else later. The result is an
    // ImgRequests::Answer.
    int AddFileDownLoad(const std::string& url, const std::string& prefix, IGameImgDownInterface* listener);
    void RemoveInterface(const IGameImgDownInterface* listener) { m_vcDownLoad.Forget(listener); }

    void CallBackDownloadFileDone(const std::string& fileName, int, int) override { EndDownload(fileName); }
    void CallBackDownloadError(const std::string& fileName, int) override { EndDownload(fileName); }

private:
    VK_SimpleImgDownLoader() = default;
    void EndDownload(const std::string& fileName);

    std::string m_szSavePathFileHeader;
    ImgRequests m_vcDownLoad;
};
