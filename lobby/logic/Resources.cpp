#include <memory>
#include <utility>

#include "app/GameSceneBase.h"
#include "app/hooks/UpdateHooks.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/Paths.h"
#include "framework/net/DownloadVersion.h"
#include "lobby/logic/AppPackage.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

namespace {

constexpr const char* kList = "files.dat";
constexpr double kMostSeconds = 10;  // that the loading screen waits for an update
constexpr int kOtherServers = 10;
constexpr size_t kLeastUrl = 5;
constexpr int kInstalling = 0, kInstallFailed = 3;
constexpr int kDownloading = 1, kDownloaded = 2;

// Where the resources for this player lie on the server.
int ResourceFolder() {
    const bool hasCountries = HasStoreAgent() && IsOn(GameSwitch::kStoreByCountry);
    if (!hasCountries) return GameSceneBase::m_GlobalGameInfo.m_iLanguageType;
    return VK_LogicLayer::m_UserInfo.iUserCountryType == 1 ? 1001 : 1002;
}

// The downloader tells the layer of the lobby's logic, as long as there is one.
std::unique_ptr<Downloader> DownloadPackage(const std::string& url, const std::string& path,
                                            VK_LogicLayer* logic) {
    auto downloader = std::make_unique<Downloader>();
    const std::string name = FileNameOfUrl(url);
    const WeakRef<VK_LogicLayer> layer(logic);
    downloader->onTaskProgress = [=](const DownloadTask&, int64_t, int64_t soFar, int64_t inAll) {
        if (!layer) return;
        layer->CallBackDownloadProcessSize(name, static_cast<int>(soFar), static_cast<int>(inAll), 0, 1);
    };
    downloader->onFileTaskSuccess = [=](const DownloadTask&) {
        if (layer) layer->CallBackDownloadFileDone(name, 1, 1);
    };
    downloader->onTaskError = [=](const DownloadTask&, int error, int, const std::string&) {
        if (layer) layer->CallBackDownloadError(name, error);
    };
    downloader->createDownloadFileTask(WithDownloadVersion(url, VK_LogicLayer::m_LobbyInfo.iResDownValue),
                                       path);
    return downloader;
}

}  // namespace

bool VK_LogicLayer::StartResUpdate(ResUpdate update, const std::string& list) {
    if (m_LobbyInfo.iNoCheckFlag == 1 || OsApiBase::shareOsApi()->GetNetStatusID() == OsApiBase::kOffline)
        return false;
    m_iResUpdateState = update;
    m_dResUpdateLimit = Clock::steadySeconds() + kMostSeconds;
    const bool hasBegun = UpdateHooks::updateResources(m_LobbyInfo.szResourceURL + list, this);
    if (!hasBegun) m_iResUpdateState = kNoUpdate;
    return hasBegun;
}

bool VK_LogicLayer::JudgeUpdateGameRes() {
    if (m_iNowResourceURLIndx >= 1 && m_iNowResourceURLIndx <= kOtherServers) {
        const std::string& other = m_LobbyInfo.szResourceURLBak[m_iNowResourceURLIndx - 1];
        if (other.size() >= kLeastUrl) m_LobbyInfo.szResourceURL = other;
    }
    return StartResUpdate(kMainUpdate, FormatText("/%d/%s", ResourceFolder(), kList));
}

bool VK_LogicLayer::JudgeUpdateGameRes2() {
    if (m_iResUpdateState != kNoUpdate) return false;
    const int language = GameSceneBase::m_GlobalGameInfo.m_iLanguageType;
    return StartResUpdate(kExtraUpdate, FormatText("/%d/newlobby_ex/%s", language, kList));
}

bool VK_LogicLayer::IfUpdatingResource() const {
    return m_iResUpdateState == kMainUpdate && Clock::steadySeconds() < m_dResUpdateLimit;
}

void VK_LogicLayer::StopDownloads() {
    UpdateHooks::stopResourceUpdate(this);
    m_iResUpdateState = kNoUpdate;
    m_pPackageDownloader.reset();
    m_LobbyInfo.iInstallPackageFlag = 0;
}

// The system only gets packages whose way here nobody could change.
void VK_LogicLayer::UpdateAndInstallGame(int flag) {
    const std::string& url = m_CheckVersionUpdate.szUpdateUrl;
    StopDownloads();
    if (!url.starts_with("https://") || !IsPlainFileName(FileNameOfUrl(url))) {
        log("UpdateAndInstallGame: [%s] is no address of a package", url.c_str());
        m_pLogicLayerInterface.Call(&ILogicLayerInterface::CallBackUpdateInstallResult, kInstallFailed, 0);
        return;
    }
    m_LobbyInfo.iInstallPackageFlag = flag;
    if (m_LobbyInfo.bSDPathFromPlatform && !CheckLocalDir(m_LobbyInfo.szSDResPath)) {
        log("UpdateAndInstallGame: can't write to [%s]", m_LobbyInfo.szSDResPath.c_str());
        m_LobbyInfo.szSDResPath = FileUtils::getInstance()->getWritablePath();
        m_LobbyInfo.bSDPathFromPlatform = false;
    }
    m_pPackageDownloader =
        DownloadPackage(url, AppPackage::Begin(m_CheckVersionUpdate.szNowVersionNum), this);
}

void VK_LogicLayer::CallBackVerAllDownOK(const std::string& fileName) {
    const ResUpdate update = std::exchange(m_iResUpdateState, kNoUpdate);
    if (update == kExtraUpdate) GetItemInfoConfig();
    if (update == kMainUpdate) GetServerConf(2);  // which may have come too
}

void VK_LogicLayer::CallBackDownloadFileDone(const std::string& fileName, int iHaveDoneNum,
                                             int iTotalFileNum) {
    if (m_iResUpdateState != kNoUpdate || m_LobbyInfo.iInstallPackageFlag <= 0) return;
    std::string package = m_LobbyInfo.szSDResPath + fileName;
    if (!AppPackage::Keep(package)) return CallBackDownloadError(fileName, 0);
    m_LobbyInfo.iInstallPackageFlag = 0;
    m_pLogicLayerInterface.Call(&ILogicLayerInterface::CallBackUpdateInstallStatus, kDownloaded, 0, 0);
    m_pLogicLayerInterface.Call(&ILogicLayerInterface::CallBackUpdateInstallResult, kInstalling, 0);
    OsApiBase::shareOsApi()->InstattPpp(package);
}

void VK_LogicLayer::CallBackDownloadProcessSize(const std::string& fileName, int iHaveDoneSize,
                                                int iTotalSize, int iHaveDoneNum, int iTotalFileNum) {
    if (m_iResUpdateState != kNoUpdate || m_LobbyInfo.iInstallPackageFlag <= 0) return;
    m_pLogicLayerInterface.Call(&ILogicLayerInterface::CallBackUpdateInstallStatus, kDownloading,
                                iHaveDoneSize, iTotalSize);
}

void VK_LogicLayer::CallBackDownloadError(const std::string& fileName, int iErrorType) {
    log("CallBackDownloadError:strFileName[%s],iErrorType[%d]", fileName.c_str(), iErrorType);
    const ResUpdate update = m_iResUpdateState;
    if (iErrorType == UpdateHooks::kAllButSomeFiles) CallBackVerAllDownOK(fileName);  // reads what has come
    m_iResUpdateState = kNoUpdate;
    if (update != kNoUpdate) {
        m_pLogicLayerInterface.Call(&ILogicLayerInterface::CallBackResourceUpdateError, fileName, iErrorType);
    } else if (m_LobbyInfo.iInstallPackageFlag > 0) {
        m_LobbyInfo.iInstallPackageFlag = 0;
        m_pLogicLayerInterface.Call(&ILogicLayerInterface::CallBackUpdateInstallResult, kInstallFailed,
                                    iErrorType);
    }
    if (update != kMainUpdate || fileName != kList) return;
    if (m_iNowResourceURLIndx++ <= kOtherServers) {  // the next server
        JudgeUpdateGameRes();
    } else {
        m_iNowResourceURLIndx = 0;
    }
}

std::string VK_LogicLayer::SpecialPathCombine(const std::string& path) {
    return FileUtils::getInstance()->getWritablePath() + path;
}
