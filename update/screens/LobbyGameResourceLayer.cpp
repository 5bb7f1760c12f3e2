/*
 * Makes the folders of a fetched package searchable and lets the lobby open the game or activity
 * it belongs to. The base class calls doAddSearchPath when fetching ends well, and the
 * configuration files in the package name the folders. OpenWhatWasFetched then marks the records,
 * has older versions deleted in the background and hands over to the lobby one frame later.
 */
#include "update/screens/LobbyGameResourceLayer.h"

#include "app/GameSceneBase.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/Paths.h"

namespace {

// Each version of a game has a folder of its own, and the older ones are never used again.
void RemoveOtherVersions(const std::string& folder) {
    // For a folder "5/version_3" the start is "5/version_", so "5/version_2" goes and
    // "5/version_3" stays. A folder without a version is left alone.
    const std::string parent = BaseOfUrl(folder), start = parent + "version_";
    if (!folder.starts_with(start)) return;
    // The strings are captured by value because the job can outlive this call.
    const auto remove = [=] {
        const FileUtils& files = *FileUtils::getInstance();
        for (const std::string& path : files.listFiles(parent))
            if (path.starts_with(start) && path != AsFolder(folder)) files.removeDirectory(path);
    };
    Background::run(remove, [] {});
}

}  // namespace

// Without this switch doAddSearchPath would add nothing; the override here doesn't use the depth.
LobbyGameResourceLayer::LobbyGameResourceLayer() { setAddResSearchPath(true, 5); }

void LobbyGameResourceLayer::setGameInfo(const GameInfo& game, VK_QvLobbyLayer* lobby) {
    m_GameInfo = game;
    m_pLobbyLayer = lobby;
}

void LobbyGameResourceLayer::setActInfo(const ActInfo& activity, VK_QvLobbyLayer* lobby) {
    m_ActInfo = activity;
    m_pLobbyLayer = lobby;
}

void LobbyGameResourceLayer::doAddSearchPath() {
    if (!m_resSearch.isOn) return;
    log("doAddSearchPath");
    const int language = GameSceneBase::m_GlobalGameInfo.m_iLanguageType;
    std::vector<std::string> paths;
    if (m_bIOSPackage) {
        addResByConfFile(m_strResPath, "res_dir_ios.conf", language, paths);
    } else {
        // Downloaded folders are listed before those that ship with the application.
        addResByConfFile(m_strDownloadDir, "res_dir.conf", language, paths);
        addResByConfFile(m_strResPath, "res_inner_dir.conf", language, paths);
    }
    PutInFrontOfSearchPaths(paths);
}

void LobbyGameResourceLayer::addResByConfFile(const std::string& folder, const std::string& name,
                                              int language, std::vector<std::string>& paths) {
    constexpr int kMostFolders = 99;
    const std::string file = folder + "/" + name;
    if (!FileUtils::getInstance()->isFileExist(file)) return;
    ClearConfInfo(file);  // a newer one may just have come
    for (const std::string& section : {std::string("com_dir"), FormatText("word_%d_dir", language)}) {
        // Numbers must run on from 1 without a gap: after rf_1, rf_2 and rf_4 the reading stops at
        // rf_3, and rf_4 isn't found.
        for (int number = 1; number <= kMostFolders; ++number) {
            std::string inner;
            if (GetConfValue(inner, FormatText("rf_%d", number), file, section) != kConfFound) break;
            paths.push_back(folder + "/" + inner);
        }
    }
}

void LobbyGameResourceLayer::OpenWhatWasFetched() {
    // Both are marked, as the choice between them is made by their IDs in the next frame.
    m_GameInfo.bResLoaded = m_ActInfo.bResLoaded = true;
    RemoveOtherVersions(GetResultDir());
    AddNextFrameToDo(&LobbyGameResourceLayer::NextFrameDownOK);
}

void LobbyGameResourceLayer::NextFrameDownOK(Ref*) {
    // The reference is weak, and the lobby may have gone during the frame in between.
    if (!m_pLobbyLayer) return;
    // A game wins if both IDs are set; with neither, nothing opens.
    if (m_GameInfo.iGameID > 0) {
        m_pLobbyLayer->CallBackIntoGame(m_GameInfo);
    } else if (m_ActInfo.iActID > 0) {
        m_pLobbyLayer->CallBackIntoAct(m_ActInfo);
    }
}
