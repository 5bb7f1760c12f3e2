/*
 * Answers requests for pictures from the files at hand, or fetches them one at a time.
 * GetGameImgDownLoadInfo enters what has to be fetched in m_vcDownLoad, and StartDownloadImage
 * passes the most urgent request to com_DownloadFile. The callbacks lead to EndDownload, which
 * loads the picture, records its URL, ends the request and starts the next. While m_pNowDownLoad
 * is set, nothing else is started.
 */
#include "common/pictures/VK_GameImgDownLoadLogic.h"

#include <algorithm>

#include "common/pictures/com_DownloadFile.h"
#include "framework/Files.h"
#include "framework/Text.h"

namespace {

// "pics/" and "7" give "pics/7_url.dat", so the folder has to end in its slash.
std::string UrlFile(const std::string& folder, const std::string& name) { return folder + name + "_url.dat"; }

}  // namespace

VK_GameImgDownLoadLogic* VK_GameImgDownLoadLogic::shareGameImgDownLoadLogic() {
    static auto* logic = new VK_GameImgDownLoadLogic;
    return logic;
}

std::string VK_GameImgDownLoadLogic::GetPictureUrl(const std::string& folder, const std::string& name) {
    // A file that can't be read gives an empty URL, which differs from any real one, so the
    // picture is fetched again.
    std::string url = ReadWholeFile(UrlFile(folder, name)).value_or(std::string());
    DeleteStringEnter(url);
    return url;
}

int VK_GameImgDownLoadLogic::GetGameImgDownLoadInfo(const std::string& name, const std::string& url,
                                                    IGameImgDownInterface* interface,
                                                    const std::string& folder, int priority, bool force) {
    const GameImgDownLoad wanted{name, url,
                                 folder.empty() ? FileUtils::getInstance()->getWritablePath() : folder,
                                 name + "_img.dat", priority};
    const WeakListener listener(interface);
    const bool isThere = wanted.IsThere();
    if (isThere) m_vcDownLoad.Tell(wanted, listener, true);
    // With the picture there, the same URL and no force, the listener has now been told twice and
    // nothing is fetched. With another URL it has heard of the old picture and hears again after
    // the fetch.
    if (!wanted.CanBeFetched() || (isThere && !force && url == GetPictureUrl(wanted.m_strDir, name))) {
        m_vcDownLoad.Tell(wanted, listener, isThere);
        return isThere ? ImgRequests::kIsThere : ImgRequests::kStarted;
    }
    if (!m_vcDownLoad.Add(wanted, listener.get()) || m_pNowDownLoad) return ImgRequests::kWaits;
    StartDownloadImage();
    return ImgRequests::kStarted;
}

void VK_GameImgDownLoadLogic::RemoveInterface(const IGameImgDownInterface* interface) {
    for (const auto& unwanted : m_vcDownLoad.Forget(interface)) {
        // The one being fetched stays, because EndDownload still needs it and ends it when the
        // answer comes.
        if (unwanted != m_pNowDownLoad) m_vcDownLoad.End(unwanted, false);
    }
}

void VK_GameImgDownLoadLogic::StartDownloadImage() {
    const auto waiting = m_vcDownLoad.Open();
    if (m_pNowDownLoad || waiting.empty()) return;
    // Priorities below 0 count as 0, and among equals the first wins: of -2, 5 and 5 it's the
    // first 5, of -2 and 0 it's the -2.
    m_pNowDownLoad = *std::ranges::max_element(
        waiting, {}, [](const auto& request) { return std::max(request->m_iPriority, 0); });
    // May be answered within this call, so m_pNowDownLoad has to be set before. Mode 1 fetches
    // even though an older picture may lie at that path.
    com_DownloadFile::shareDownloadFile()->AddDownload({.strUrl = m_pNowDownLoad->m_strUrl,
                                                        .szFileName = m_pNowDownLoad->m_strFileName,
                                                        .szSavePath = m_pNowDownLoad->m_strDir,
                                                        .cMode = 1,
                                                        .pOwner = this});
}

void VK_GameImgDownLoadLogic::EndDownload(bool fetched) {
    // Emptied first, so that a listener told in End can start the next download; the last call
    // here then finds it set and returns.
    const auto request = std::exchange(m_pNowDownLoad, nullptr);
    if (fetched && request->LoadOrRemove()) {
        // Written only once the picture has loaded. After a failure the old record stays, so a
        // changed URL still counts as changed.
        FileReplacement file(UrlFile(request->m_strDir, request->m_strName));
        file.Write(request->m_strUrl) && file.Finish(false);
    }
    // Whoever shows a picture also lets go of it.
    if (request->m_vcInterface.empty()) TextureCache::getInstance()->removeTextureForKey(request->Path());
    m_vcDownLoad.End(request, request->IsThere());  // perhaps an older one
    StartDownloadImage();
}
