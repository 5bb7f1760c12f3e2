/*
 * Connects the update hooks to the shared FileDownloader; RegisterUpdate must run before they can
 * reach it.
 */
#include "app/hooks/UpdateHooks.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "update/FileDownloader.h"

static bool UpdateLobbyResources(const std::string& listUrl, PZGameLayer* layer) {
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    // Without a resource URL nothing is queued, and the caller learns by false that no update has
    // begun.
    if (lobby.szResourceURL.empty()) return false;
    FileDownloader& downloader = *FileDownloader::shareFileDownloader();
    downloader.SetDownloadVersion(lobby.iResDownValue);
    return downloader.ResourceUpdate(listUrl, FileUtils::getInstance()->getWritablePath(), layer) != 0;
}

void RegisterUpdate() {
    UpdateHooks::updateResources = UpdateLobbyResources;
    UpdateHooks::stopResourceUpdate = [](PZGameLayer* layer) {
        FileDownloader::shareFileDownloader()->AsyncPZGameLayerDestory(layer);
    };
}
