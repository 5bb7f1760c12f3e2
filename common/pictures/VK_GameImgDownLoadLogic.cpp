#include "common/pictures/VK_GameImgDownLoadLogic.h"

#include <algorithm>

#include "common/pictures/com_DownloadFile.h"
#include "framework/Files.h"
#include "framework/Text.h"

namespace {

constexpr size_t kShortestUrl = 5;

std::string UrlFile(const std::string& folder, const std::string& name) { return folder + name + "_url.dat"; }

bool IsThere(const std::string& path) { return FileUtils::getInstance()->isFileExist(path); }

// A page that came in the picture's place is no use, and must not be taken for the picture the next time.
bool LoadOrRemove(const std::string& path) {
    if (TextureCache::getInstance()->reloadTexture(path)) return true;
    FileUtils::getInstance()->removeFile(path);
    return false;
}

}  // namespace

VK_GameImgDownLoadLogic* VK_GameImgDownLoadLogic::shareGameImgDownLoadLogic() {
    static auto* logic = new VK_GameImgDownLoadLogic;
    return logic;
}

std::string VK_GameImgDownLoadLogic::GetPictureUrl(const std::string& folder, const std::string& name) {
    std::string url = ReadWholeFile(UrlFile(folder, name)).value_or(std::string());
    DeleteStringEnter(url);
    return url;
}

void VK_GameImgDownLoadLogic::GameImgDownLoad::Tell(const Listener& listener, int state) const {
    const auto* node = dynamic_cast<const Node*>(listener.get());
    if (node && node->isRunning()) {
        listener.Call(&IGameImgDownInterface::CallBackGameImgDown, state, strName, Path());
    }
}

bool VK_GameImgDownLoadLogic::GameImgDownLoad::Forget(const IGameImgDownInterface* listener) {
    return std::erase_if(vcInterface, [&](const Listener& each) { return each.get() == listener; }) > 0;
}

int VK_GameImgDownLoadLogic::GetGameImgDownLoadInfo(const std::string& name, const std::string& url,
                                                    IGameImgDownInterface* interface,
                                                    const std::string& folder, int priority, bool force) {
    const auto request = std::make_shared<GameImgDownLoad>(
        name, url, folder.empty() ? FileUtils::getInstance()->getWritablePath() : folder, priority);
    const Listener listener(interface);
    const bool isThere = IsThere(request->Path()), canFetch = url.size() >= kShortestUrl;
    if (isThere) request->Tell(listener, 1);
    if (!canFetch || (isThere && !force && url == GetPictureUrl(request->strDir, name))) {
        request->Tell(listener, isThere);
        return isThere;
    }

    const auto isSame = [&](const auto& other) {
        return other && other->strName == name && other->strUrl == url;
    };
    const auto waiting = std::ranges::find_if(m_vcDownLoad, isSame);
    const auto same = isSame(m_pNowDownLoad)          ? m_pNowDownLoad
                      : waiting != m_vcDownLoad.end() ? *waiting
                                                      : request;
    same->Forget(interface);
    if (interface) same->vcInterface.push_back(listener);
    if (same != request) return 2;
    m_vcDownLoad.push_back(request);
    if (m_pNowDownLoad) return 2;
    StartDownloadImage();
    return 0;
}

void VK_GameImgDownLoadLogic::RemoveInterface(const IGameImgDownInterface* interface) {
    if (m_pNowDownLoad) m_pNowDownLoad->Forget(interface);
    std::erase_if(m_vcDownLoad, [&](const auto& request) {
        return request->Forget(interface) && request->vcInterface.empty();
    });
}

void VK_GameImgDownLoadLogic::StartDownloadImage() {
    if (m_pNowDownLoad || m_vcDownLoad.empty()) return;
    const auto next = std::ranges::max_element(
        m_vcDownLoad, {}, [](const auto& request) { return std::max(request->iPriority, 0); });
    m_pNowDownLoad = *next;
    m_vcDownLoad.erase(next);
    com_DownloadFile::shareDownloadFile()->AddDownload({.strUrl = m_pNowDownLoad->strUrl,
                                                        .szFileName = m_pNowDownLoad->strName + "_img.dat",
                                                        .szSavePath = m_pNowDownLoad->strDir,
                                                        .cMode = 1,
                                                        .pOwner = this});
}

void VK_GameImgDownLoadLogic::EndDownload(bool fetched) {
    const auto request = std::exchange(m_pNowDownLoad, nullptr);
    if (fetched && LoadOrRemove(request->Path())) {
        FileReplacement file(UrlFile(request->strDir, request->strName));
        file.Write(request->strUrl) && file.Finish(false);
    }
    const bool isThere = IsThere(request->Path());  // perhaps an older one
    for (const Listener& listener : request->vcInterface) request->Tell(listener, isThere);
    StartDownloadImage();
}
