#include "update/VK_SimpleImgDownLoader.h"

#include <algorithm>

#include "framework/Files.h"
#include "framework/Paths.h"
#include "update/FileDownloader.h"

VK_SimpleImgDownLoader* VK_SimpleImgDownLoader::shareSimpleImgDownLoader() {
    static auto* loader = new VK_SimpleImgDownLoader;  // keeps its first reference to the end
    return loader;
}

// The picture comes under its final name, so that it never stands in for a file that is called like its URL.
int VK_SimpleImgDownLoader::AddFileDownLoad(const std::string& url, const std::string& prefix,
                                            IGameImgDownInterface* listener) {
    const std::string name = NameOfDownload(url);
    const std::string folder = m_szSavePathFileHeader.empty() ? FileUtils::getInstance()->getWritablePath()
                                                              : AsFolder(m_szSavePathFileHeader);
    const std::string file = prefix + "_" + name;
    if (!StaysInFolder(file)) return ImgRequests::kNoName;
    return m_vcDownLoad.AddIfMissing({name, url, folder, file}, listener, [&] {
        FileDownloader::shareFileDownloader()->SingleFileDownload(url, folder, this, false, false, {}, file);
    });
}

void VK_SimpleImgDownLoader::EndDownload(const std::string& fileName) {
    const auto requests = m_vcDownLoad.Open();
    const auto request = std::ranges::find(requests, fileName, &GameImgDownLoad::m_strFileName);
    if (request != requests.end()) m_vcDownLoad.End(*request, (*request)->IsThere());
}
