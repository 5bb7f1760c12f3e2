// From the start to the moment when the player may log in.
#include <algorithm>

#include "app/GameSceneBase.h"
#include "common/BaseText.h"
#include "common/ISceneCallBack.h"
#include "common/messages/RunBlocking.h"
#include "framework/ConfigStore.h"
#include "framework/Files.h"
#include "framework/FormatText.h"
#include "framework/PZLocalData.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "login/AccountWidgets.h"
#include "login/VK_QvLoginLogicLayer.h"

namespace {

constexpr int kMostLists = 12;  // of servers
constexpr size_t kShortestUrl = 5;

// Caches on the way keep a file for an hour at most.
std::string WithHour(const std::string& url) {
    const std::string hour = std::to_string(Clock::wallSeconds() / 3600 * 3600);
    if (url.find('?') == std::string::npos) return url + "?v=" + hour;
    const bool hasVersion = url.find("?v=") != std::string::npos || url.find("&v=") != std::string::npos;
    return hasVersion ? url : url + "&v=" + hour;
}

// The other resource servers have numbers from 1 on; any other number is the main one.
std::string ListUrl(int server) {
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    std::string url = lobby.szResourceURL;
    const int others = static_cast<int>(lobby.szResourceURLBak.size());
    if (server >= 1 && server <= others && lobby.szResourceURLBak[server - 1].size() >= kShortestUrl)
        url = lobby.szResourceURLBak[server - 1];
    if (url.empty()) return {};
    return WithHour(FormatText("%s/%d/server.conf", url, GameSceneBase::m_GlobalGameInfo.m_iLanguageType));
}

// The text of a failed transfer ends with whatever page has come in place of the answer. That is nothing to
// read.
std::string WithoutPage(const std::string& text) {
    if (!text.starts_with(g_szBaseText[kLineNoServer] + " code[")) return text;
    const size_t page = text.find("] [");
    return page == std::string::npos ? text : text.substr(0, page + 1);
}

// Whatever else a server sends, such as a page that says sorry, would come before the shipped list from then
// on.
bool SaveServerList(const std::string& content) {
    const std::string path = FileUtils::getInstance()->getWritablePath() + "server.conf",
                      fresh = path + ".new";
    if (!ReplaceFile(fresh, content)) return false;
    std::vector<std::string> sections;
    GetConfAllSecName(fresh, sections);
    ClearConfInfo(fresh);
    const bool isList = std::ranges::find(sections, VK_LogicLayer::m_LobbyInfo.cUsection) != sections.end();
    if (isList) return FileUtils::getInstance()->renameFile(fresh, path);
    FileUtils::getInstance()->removeFile(fresh);
    return false;
}

}  // namespace

void VK_QvLoginLogicLayer::GetGameConf() {
    delete PZLocalData::sharedLocalData();  // its file may be another one from now on
    Logic().ResetSDPath();
    NextGetGameConf();
}

void VK_QvLoginLogicLayer::NextGetGameConf() {
    ShowWaiting(this);
    const WebMsgResult sent = Logic().SendGetGameConfReq(this);
    if (!sent.Ok()) ShowLoginError(this, sent.text, [this](Ref*) { NextGetGameConf(); });
}

void VK_QvLoginLogicLayer::HandleGameConf(int result, const std::string& text) {
    if (result > 0 && m_iServerConfTimes < kMostLists) return UpdateServerConf();
    if (result != 0) return ShowLoginError(this, WithoutPage(text), [this](Ref*) { NextGetGameConf(); });
    GameSceneBase::CloseMsgBox();
    m_bGameConfReady = true;
    if (Logic().SendAppActivate().Ok()) Logic().SetSpecialDataEvent(VK_LogicLayer::kEventStart);
    AddAwardBadge();
    ShowBtns(true);
    if (Logic().m_UserLoginInfo.iGuestUserID == 0) Logic().ReadLocalUserInfo();
    if (!Logic().IfIosCheck()) NextGetUpdateInfo();
}

// The web server may have moved: the resource servers know where to. Each one is asked once.
void VK_QvLoginLogicLayer::UpdateServerConf() {
    constexpr int kSeconds = 4;
    ShowWaiting(this);
    const std::string url = ListUrl(m_iServerConfTimes++);
    if (url.empty()) return HandleServerConf({});
    HttpClient::getInstance()->send({.url = url, .timeoutSeconds = kSeconds}, this,
                                    [this](const HttpResponse& response) {
                                        if (isRunning()) HandleServerConf(response);
                                    });
}

void VK_QvLoginLogicLayer::HandleServerConf(const HttpResponse& response) {
    const bool hasList = response.succeeded && SaveServerList(response.data);
    if (!hasList && m_iServerConfTimes < kMostLists - 1) return UpdateServerConf();
    if (!hasList && m_iServerConfTimes == kMostLists)
        return ShowLoginError(this, {}, [this](Ref*) { NextGetGameConf(); });
    if (!hasList) m_iServerConfTimes = kMostLists;
    Logic().GetServerConf(0);
    NextGetGameConf();
}

void VK_QvLoginLogicLayer::NextGetUpdateInfo() {
    ShowWaiting(this);
    const WebMsgResult sent = Logic().SendCheckVerUpdateInfo(this);
    if (!sent.Ok()) return ShowLoginError(this, sent.text);
    if (Logic().m_LobbyInfo.iNoCheckFlag == 1) HandleUpdateInfo(0, {});  // then nobody was asked
}

void VK_QvLoginLogicLayer::HandleUpdateInfo(int result, const std::string& text) {
    log("HANDLE_VERSION_CHECK iRet[%d]", result);
    GameSceneBase::CloseMsgBox();
    if (result != 0) return ShowLoginError(this, text);
    const bool updateNow = m_iAutoLogin == kUpdateNow;
    if (updateNow) m_iAutoLogin = kLikeLastTime;
    if (!updateNow || Logic().m_CheckVersionUpdate.szUpdateUrl.empty()) return JudgeUpdate();
    OnUpdateEvent();
}
