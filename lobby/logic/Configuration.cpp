#include "app/GameSceneBase.h"
#include "app/net/GameLogicLayer.h"
#include "common/ComMethod.h"
#include "framework/ConfigStore.h"
#include "framework/FormatText.h"
#include "framework/Paths.h"
#include "framework/Text.h"
#include "framework/net/PZHttpClient.h"
#include "framework/net/PZWebClient.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "platform/OsApiBase.h"

namespace {

// The types of the channels. 2 and all from 4 on are outside the store: a new one there needs a row, with a
// type from 8 on.
const std::map<int, int> kAgentTypes = {{10000102, 1}, {10002102, 2}, {10000104, 3}, {10003102, 4},
                                        {10004102, 5}, {10005102, 6}, {10006102, 7}};
constexpr const char* kServers = "server.conf";
constexpr const char* kHostMark = "&*^kestrova&*^";
constexpr size_t kLeastText = 4;  // what is shorter is no address
constexpr int kWebTimeOut = 10;

// Where the web servers are: their domain, and an address in its place. They come hidden in a file of this
// build.
std::string g_domain, g_address;

bool IsAddress(const std::string& text) { return text.size() > kLeastText; }

void ReadDomain(const std::string& seed) {
    int sum = 0;
    for (const char letter : seed) sum += static_cast<signed char>(letter);
    std::string file = FormatText("vorn_lobby_skin_type_%d.png", sum % 4);
    if (!FileUtils::getInstance()->isFileExist(file)) file = "vorn_lobby_skin_type_0.png";
    const auto read = [&file](const char* name) {
        std::string text;
        GetConfValue(text, name, file, VK_LogicLayer::m_LobbyInfo.cUsection);
        return IsAddress(text) ? ComMethod::GetAesDecByHex(text, {}) : std::string();
    };
    g_domain = read("skin_0");
    g_address = read("skin_1");
}

// A downloaded copy of the file comes before the shipped one, but may lack some addresses.
std::string ReadServer(const std::string& name, const std::string& host) {
    const std::string& section = VK_LogicLayer::m_LobbyInfo.cUsection;
    std::string url;
    GetConfValue(url, name, kServers, section);
    if (url.size() < kLeastText)
        GetConfValue(url, name, FileUtils::getInstance()->fullPathForFilename(kServers), section);
    if (IsAddress(host)) ReplaceStr(url, kHostMark, host);
    return url;
}

// Builds from outside the store know other ways to their servers.
void AddOtherWays() {
    const auto read = [](const char* name) {
        std::string text;
        GetConfValue(text, name, kServers, "bak_dns_info");
        return text;
    };
    const std::string host = read("dns_main_interface"), address = read("dns_main_interface_bak");
    if (!IsAddress(host)) return;
    PZHttpClient::AddDNSInfo(host, address);
    PZWebClient::AddMainDNSInfo(host, address);
    PZWebClient::AddBackUpHostAndDNSInfo(host, read("dns_main_interface_urlbak"));
}

void ReadVersion(LobbyInfoDef& lobby) {
    lobby.szVersion = CutAtCharacter(OsApiBase::shareOsApi()->GetSelfVersion(), 15);
    lobby.iVersion = VersionNumber(lobby.szVersion);
}

}  // namespace

void VK_LogicLayer::LoadLocalConf() {
    LobbyInfoDef& lobby = m_LobbyInfo;
    PZWebClient::shareWebClient()->SetBlockTimeOut(kWebTimeOut);
    GetConfValue(lobby.cUsection, "use_section", "agent.txt", "agent_info", "release");
    ReadLocalDeviceInfo();
    if (m_DeviceInfo.szAndroidID.Empty()) {
        m_DeviceInfo.szAndroidID.Set(
            OsApiBase::shareOsApi()->sdkThirdGetCommInfo("device_info", "android_id"));
        WriteLocalDeviceInfo();
    }
    ReadDomain(m_DeviceInfo.szAndroidID.Text());
    lobby.iAgentID = OsApiBase::shareOsApi()->GetAgentIDInner();
    GetServerConf(1);
    GetConfValue(lobby.iLobbyGameID, "game_id", "agent.txt", "agent_info");
    GameSceneBase::m_GlobalGameInfo.m_iGameID = lobby.iLobbyGameID;
    GameSceneBase::m_GlobalGameInfo.m_iLanguageType = GetSysLanguageType();
    ReadVersion(lobby);
    ResetSDPath();
}

void VK_LogicLayer::GetServerConf(int first) {
    LobbyInfoDef& lobby = m_LobbyInfo;
    ClearConfInfo(kServers);
    if (first == 1) {
        const std::string shipped = FileUtils::getInstance()->fullPathForFilename(kServers);
        GetConfValue(lobby.szResourceURL, "resource_url", shipped, lobby.cUsection);
        for (size_t i = 0; i < lobby.szResourceURLBak.size(); ++i)
            GetConfValue(lobby.szResourceURLBak[i], FormatText("resource_url_bak_%d", i + 1), shipped,
                         lobby.cUsection);
        m_iNowResourceURLIndx = 0;
    }
    if (IfGWApk()) AddOtherWays();
    lobby.szHttpURL = ReadServer("http_url", g_domain);
    if (!IsAddress(lobby.szHttpURL))
        log("no web server: %s has no http_url in its section [%s]", kServers, lobby.cUsection.c_str());
    lobby.szHttpURLBak = ReadServer("http_url_bak", g_address);
    lobby.szHttpVacURL = ReadServer("http_vac_url", g_domain);
    lobby.szInfullNoticeURL = ReadServer("infull_notice_url", g_domain);
    lobby.szChErrLogURL = ReadServer("ch_err_log_url", g_domain);
    lobby.szHaoPingURL = ReadServer("hao_ping_url", {});
    if (IsAddress(g_domain)) PZWebClient::AddMainDNSInfo(g_domain, g_address);

    PZWebClient* client = PZWebClient::shareWebClient();
    for (const std::string& url : {lobby.szHttpURL, lobby.szHttpURLBak}) client->AddUrlUseHex(url);
    for (const std::string& url : {lobby.szHttpURL, lobby.szHttpURLBak, lobby.szHttpVacURL,
                                   lobby.szInfullNoticeURL, lobby.szChErrLogURL})
        client->setUrlUseSSL(url, true);
    GameLogicLayer::shareGameLogicLayer()->SetLogHttpUrl(lobby.szHttpURL);
}

void VK_LogicLayer::ResetSDPath() {
    std::string& path = m_LobbyInfo.szSDResPath;
    path = OsApiBase::shareOsApi()->GetSDResPath();
    m_LobbyInfo.bSDPathFromPlatform = !path.empty();
    if (path.empty()) path = FileUtils::getInstance()->getWritablePath();
    if (!path.ends_with('/')) path += '/';
    CheckLocalDir(path);
}

// The last login has chosen one, or else the device has. Its key is named after logins, but keeps the
// language.
int VK_LogicLayer::GetSysLanguageType() {
    const int chosen = UserDefault::getInstance()->getIntegerForKey("key_last_login_type");
    if (chosen > 0) return chosen;
    return OsApiBase::shareOsApi()->GetSysLanguageName().starts_with("ur_PK") ? 1 : 2;
}

bool VK_LogicLayer::IfGWApk() {
    const int type = GetApkAgentType();
    return type == 2 || type >= 4;
}

int VK_LogicLayer::GetApkAgentType() {
    const auto found = kAgentTypes.find(m_LobbyInfo.iAgentID);
    return found == kAgentTypes.end() ? 0 : found->second;
}

bool VK_LogicLayer::GetIfLevelInIosSH() {
    return m_LobbyInfo.iIosLevelValue >= 1 &&
           m_UserInfo.fNowExp < static_cast<float>(m_LobbyInfo.iIosLevelValue);
}
