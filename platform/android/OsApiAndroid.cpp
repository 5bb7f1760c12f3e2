#include "platform/android/OsApiAndroid.h"

#include "framework/ConfigStore.h"
#include "framework/PZLocalData.h"
#include "platform/GooglePay.h"
#include "platform/WebEvent.h"

// What the base class answers without a platform gives way to the application's answers.
OsApiAndroid::OsApiAndroid() {
    m_szOsVersion.clear();
    m_szDeviceUserName.clear();
    m_szSpreadName.clear();
}

OsApiAndroid::~OsApiAndroid() { Director::getInstance()->getScheduler()->unscheduleAllForTarget(this); }

// The application may end the process before a thread has saved what is due.
void OsApiAndroid::GameExit() {
    FinishConfFlushes();
    UserDefault::getInstance()->saveNow();
    kMainApi.Call("GameExit", "exit");
}

void OsApiAndroid::PushJniMsg(std::function<void(OsApiAndroid&)> report) {
    const std::lock_guard lock(m_JniLock);
    m_vcJniMsg.push_back(std::move(report));
}

void OsApiAndroid::StartEngineScheduler() {
    Director::getInstance()->getScheduler()->schedule(this, "reports",
                                                      [this](float) { OnEngineSchedulerTimer(); });
}

void OsApiAndroid::OnEngineSchedulerTimer() {
    std::function<void(OsApiAndroid&)> report;
    {
        const std::lock_guard lock(m_JniLock);
        if (m_vcJniMsg.empty()) return;
        report = std::move(m_vcJniMsg.front());
        m_vcJniMsg.pop_front();
    }
    report(*this);
}

void OsApiAndroid::TakeUserData(const std::string& info) {
    constexpr std::string_view kCommand = "game_ProcessExtraData=";
    // The text may hold a login, so only its length is logged.
    log("user data of %zu characters", info.size());
    if (!info.starts_with(kCommand)) {
        m_strUserData = info;
        return;
    }
    UserDefault* settings = UserDefault::getInstance();
    settings->setStringForKey("key_str_domain", info.substr(kCommand.size()));
    settings->flush();
    WebEvent::Post(info.substr(kCommand.size()));
}

void OsApiAndroid::TakeLinkCode(int result, const std::string& code) {
    log("JNI_AfLinkResult:[%d][%s]", result, code.c_str());
    UserDefault* settings = UserDefault::getInstance();
    // The lobby stores "null" once it has used a code; later ones don't count.
    if (result != 1 || settings->getStringForKey("key_af_link_code", "0") == "null") return;
    settings->setStringForKey("key_af_link_code", code);
    settings->flush();
}

void OsApiAndroid::TakePushExtra(int eventID, int eventStatus, int eventTime) {
    m_iFireBaseExtraFlag = 1;
    m_iFireBaseEventID = eventID;
    m_iFireBaseEventStatus = eventStatus;
    m_iFireBaseEventTime = eventTime;
}

void OsApiAndroid::TakePurchase(const std::string& order, const std::string& data,
                                const std::string& signature) {
    GooglePay::shareGooglePay()->SendGoogleData({order, data, signature});
}

std::string OsApiAndroid::AskKnown(const char* method) {
    const std::string answer = kMainApi.Ask(method);
    return answer.find("null") == std::string::npos ? answer : "";
}

std::string OsApiAndroid::GetOsVersion() {
    if (m_szOsVersion.empty()) {
        m_szOsVersion = (m_iTvGameType > 0 ? "tv" : "") + kMainApi.Ask("GetOsVersion");
        m_szOsVersion.resize(std::min<size_t>(m_szOsVersion.size(), 11));
    }
    return m_szOsVersion;
}

std::string OsApiAndroid::GetMacAddr() {
    if (!m_szMacAddr.empty()) return m_szMacAddr;
    constexpr const char* kKey = "local_mac_addr";
    constexpr size_t kShortest = 5;
    PZLocalData* store = PZLocalData::sharedLocalData();
    UserDefault* settings = UserDefault::getInstance();
    m_szMacAddr = store->getStringForKey(kKey);
    if (m_szMacAddr.size() < kShortest) m_szMacAddr = settings->getStringForKey(kKey);
    if (m_szMacAddr.size() < kShortest) {
        m_szMacAddr = kMainApi.Ask("GetMacAddr");
        if (m_szMacAddr.empty()) m_szMacAddr = "android_unknown_mac";
        settings->setStringForKey(kKey, m_szMacAddr);
        settings->flush();
        store->setStringForKey(kKey, m_szMacAddr);
        store->flush();
    }
    m_szMacAddr = CutAtCharacter(m_szMacAddr, 127);
    return m_szMacAddr;
}

std::string OsApiAndroid::GetWifiMac() {
    if (AskOnce(m_szWifiMac, "GetWifiMac").empty()) m_szWifiMac = "null";
    return m_szWifiMac;
}

int OsApiAndroid::GetNetWorkOperator() {
    const std::string answer = kMainApi.Ask("GetNetWorkOperator");
    return answer == "1" || answer == "2" || answer == "3" ? answer[0] - '0' : 0;
}

std::string OsApiAndroid::GetContactInfo() {
    const std::string answer = kMainApi.Ask("GetContactInfo");
    return answer == "null" ? "" : answer;
}

std::string OsApiAndroid::GetFireBaseToken() {
    if (m_szFireBaseToken.empty()) m_szFireBaseToken = CutAtCharacter(kThirdApi.Ask("GetFireBaseToken"), 255);
    return m_szFireBaseToken;
}

void OsApiAndroid::DeleteLowVerRes(const std::string& path) {
    log("DeleteLowVerRes %s  path = %s", AskYes("DeleteLowVerRes", path) ? "OK" : "ERROR", path.c_str());
}

void OsApiAndroid::OpenWebView(const std::string& url, WebEffectType effect, const std::string& title,
                               const std::string& text) {
    OsApiBase::OpenWebView(url, effect, title, text);
    if (effect <= 3) kMainApi.Call("OpenWebView", url, title, text);
}

void OsApiAndroid::OpenWebViewWithSize(const std::string& url, WebEffectType effect, const std::string& a,
                                       const std::string& b, const std::string& c) {
    OsApiBase::OpenWebViewWithSize(url, effect, a, b, c);
    if (effect <= 2) kMainApi.Call("OpenWebViewWithSize", url, a, b, c);
}

void OsApiAndroid::gameShareOneLinkWithContent(int kind, const std::string& title, const std::string& text,
                                               const std::string& url, const std::string& content,
                                               int shareAgent, const std::string& appId, const std::string& a,
                                               const std::string& b, int n, const std::string& transParam) {
    kThirdApi.Call("gameShareOneLink", kind, CutAtCharacter(content, 31), title, text, url, appId, a, b, n,
                   transParam);
}

bool OsApiAndroid::SetJWDBase(int kind) {
    constexpr int kReadLast = 2;
    m_szJWD = CutAtCharacter(kMainApi.Ask("SetJWDBase", kind), 63);
    if (kind != kReadLast) return m_szJWD.find('1') != std::string::npos;
    if (m_szJWD.find("null") != std::string::npos) m_szJWD.clear();
    return !m_szJWD.empty();
}
