#include "slots/framework/view/Slot_ResLoader.h"

#include <algorithm>

#include "app/net/GameLogicLayer.h"
#include "framework/ConfigStore.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "lobby/logic/UsageType.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"
#include "slots/framework/view/IResLoaderListener.h"
#include "update/DownloadQueue.h"

namespace SLOTCOMMON_NS {

namespace {

enum ResLoaderEnd { kUpToDate, kNoServer, kFailed };
constexpr const char* kListName = "files.dat";

int Now() { return static_cast<int>(Clock::wallSeconds()); }

enum UpdateEvent { kUpdateBegins = 0, kUpdateIsDone = 1, kUpdateHasFailed = 2 };

void LogUpdate(UpdateEvent event, const std::string& theme, const std::string& network = {}) {
    GameLogicLayer::shareGameLogicLayer()->RecordGameStateNew(
        kUseDownload, event, 0, VK_LogicLayer::m_LobbyInfo.iVersion, 0, AsBytes(network.substr(0, 11)),
        AsBytes(theme.substr(0, 11)));
}

}  // namespace

Slot_ResLoader::Slot_ResLoader() = default;

Slot_ResLoader* Slot_ResLoader::ShareResLoader() {
    static auto* loader = new Slot_ResLoader;  // keeps its first reference to the end
    return loader;
}

void Slot_ResLoader::Init(const std::string& version, const std::string& theme) {
    if (DirOf(version, theme) != GetGameResDir()) m_pUpdate.reset();
    m_strVersion = version;
    m_strTheme = theme;
}

void Slot_ResLoader::SetAgentAndUseRes(int agentId, int language) {
    m_iAgentID = agentId;
    m_iLanguage = language;
}

int Slot_ResLoader::CheckResUpdate() {
    m_pUpdate.reset();
    UserDefault& settings = *UserDefault::getInstance();
    const std::string languageKey = GetGameResDir() + "_res_language";
    const int64_t age = int64_t{Now()} - GetLastUpdateTime();  // below 0 if the clock was set back
    if (age >= 0 && age < GetUpdateTime() &&
        settings.getIntegerForKey(languageKey, m_iLanguage) == m_iLanguage) {
        CallBackResUpdateEnd(kUpToDate);
        return 0;
    }
    const std::string& server = VK_LogicLayer::m_LobbyInfo.szResourceURL;
    if (server.empty() || GetGameResDir().empty()) {
        CallBackResUpdateEnd(kNoServer);
        return 0;
    }
    settings.setIntegerForKey(languageKey, m_iLanguage);
    SetLastUpdateTime(0);  // until all files are there
    LogUpdate(kUpdateBegins, m_strTheme, OsApiBase::shareOsApi()->GetNetStatusName());
    m_iDownloadStage = kList;
    m_pUpdate = std::make_unique<DownloadQueue>();
    m_pUpdate->SetResourceUpdateExtraUrlPathMode(true);
    m_pUpdate->SetDownloadVersion(VK_LogicLayer::m_LobbyInfo.iResDownValue);
    m_pUpdate->ResourceUpdate(
        FormatText("%s/slotgame/%s/%d/%s/%s", server, m_strTheme, m_iLanguage, GetGameResDir(), kListName),
        GetGameResRooDir(), this);
    IResLoaderListener::TellAll(&IResLoaderListener::CallBackCheckStart);
    return 1;
}

void Slot_ResLoader::DropUpdate() { m_pUpdate.reset(); }

// --- the folder

std::string Slot_ResLoader::GetVersionStr(const std::string& version) {
    std::string letters;
    std::ranges::copy_if(version, std::back_inserter(letters), [](char letter) {
        return (letter >= '0' && letter <= '9') || letter == 'v' || letter == 'V';
    });
    return letters;
}

std::string Slot_ResLoader::DirOf(const std::string& version, const std::string& theme) {
    if (!IsPlainFileName(theme)) return {};
    return FormatText("%s_%s.bundle", theme, GetVersionStr(version));
}

std::string Slot_ResLoader::RootDirOf(const std::string& version, const std::string& theme) {
    const std::string dir = DirOf(version, theme);
    return dir.empty() ? dir : FileUtils::getInstance()->getWritablePath() + dir + "/";
}

int Slot_ResLoader::GetLastUpdateTime() const {
    return UserDefault::getInstance()->getIntegerForKey(GetGameResDir() + "_res_update_tm");
}

void Slot_ResLoader::SetLastUpdateTime(int time) {
    UserDefault::getInstance()->setIntegerForKey(GetGameResDir() + "_res_update_tm", time);
    UserDefault::getInstance()->saveNow();  // before files that may end the program
}

int Slot_ResLoader::GetUpdateTime() const { return GetResConf("update_time"); }
int Slot_ResLoader::GetResVersion() const { return GetResConf("version"); }

// The file comes with the updates.
int Slot_ResLoader::GetResConf(const char* name) const {
    const std::string file = GetGameResRooDir() + "res_conf.cf";
    ClearConfInfo(file);
    int value = 0;
    GetConfValue(value, name, file, "info");
    return value;
}

// --- the update

void Slot_ResLoader::CallBackResUpdateEnd(int code) {
    IResLoaderListener::TellAll(&IResLoaderListener::CallBackResUpdateEnd, code);
}

void Slot_ResLoader::CallBackDownloadVerFileDone() { m_iDownloadStage = kHasList; }

void Slot_ResLoader::CallBackDownloadProcessSize(const std::string& fileName, int doneBytes, int totalBytes,
                                                 int filesDone, int fileCount) {
    if (m_iDownloadStage == kHasList) {  // the first report may still be about the list
        m_iDownloadStage = kFiles;
    } else if (m_iDownloadStage == kFiles) {
        IResLoaderListener::TellAll(&IResLoaderListener::CallBackDownloadProcessSize, fileName, doneBytes,
                                    totalBytes, filesDone + 1, fileCount);
    }
}

void Slot_ResLoader::CallBackDownloadError(const std::string& fileName, int code) {
    log("the update of %s ends at [%s]: %d", GetGameResDir().c_str(), fileName.c_str(), code);
    LogUpdate(kUpdateHasFailed, m_strTheme);
    // An older version of a file will do until the next entry, which compares them again.
    const bool canPlay =
        code == kDownloadIncomplete && FolderUpdate::HasEachFile(GetGameResRooDir() + kListName);
    CallBackResUpdateEnd(canPlay ? kUpToDate : kFailed);
}

void Slot_ResLoader::CallBackVerAllDownOK(const std::string&) {
    LogUpdate(kUpdateIsDone, m_strTheme);
    SetLastUpdateTime(Now());
    CallBackResUpdateEnd(kUpToDate);
}

}  // namespace SLOTCOMMON_NS
