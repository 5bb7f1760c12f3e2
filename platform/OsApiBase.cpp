#include "platform/OsApiBase.h"

#include "common/ComMethod.h"
#include "framework/ConfigStore.h"
#include "framework/Device.h"
#include "framework/PZLocalData.h"
#include "platform/osapiBaseData.h"

namespace {

// Stays when the program ends, since others that end later may ask it.
std::unique_ptr<OsApiBase>& Instance() {
    static auto& platform = *new std::unique_ptr<OsApiBase>(std::make_unique<OsApiBase>());
    return platform;
}

}  // namespace

OsApiBase::OsApiBase() { GetConfValue(m_iTvGameType, "tv_game_type", "agent.txt", "agent_info", "0"); }

OsApiBase::~OsApiBase() { ScriptHost::getInstance()->removeObjectHandlers(this); }

OsApiBase* OsApiBase::shareOsApi() { return Instance().get(); }

void OsApiBase::Install(std::unique_ptr<OsApiBase> platform) {
    Instance() = std::move(platform);
    Device::Get() = {
        .networkState = [] { return shareOsApi()->GetNetStatusID(); },
        .resourceFolder = [] { return shareOsApi()->GetSDResPath(); },
        .convertText =
            [](std::string_view text, const std::string& from, const std::string& to) {
                return shareOsApi()->ConvertToPointedCode(from, to, text);
            },
    };
}

int OsApiBase::GetOsTypeID(bool flag) {
    static const std::map<std::string, int, std::less<>> kTypes = {
        {"iphone", 0},   {"ipad", 1},    {"itouch", 2}, {"iphone_j", 3}, {"ipad_j", 4},
        {"itouch_j", 5}, {"android", 6}, {"wp8", 7},    {"tv", 8},
    };
    const auto found = kTypes.find(GetOsTypeName(flag));
    return found == kTypes.end() ? 6 : found->second;
}

int OsApiBase::GetNetStatusID() {
    const std::string name = GetNetStatusName();
    return name == "WIFI" ? kWireless : name == "3G/GPRS" ? kMobileData : kOffline;
}

int OsApiBase::GetAgentIDInner() {
    if (m_iAgentID <= 0) GetConfValue(m_iAgentID, "agent_id", "agent.txt", "agent_info", "0");
    return m_iAgentID;
}

std::string OsApiBase::GetSDResPath() { return FileUtils::getInstance()->getWritablePath(); }
std::string OsApiBase::GetImagePhotoPath() { return FileUtils::getInstance()->getWritablePath(); }

void OsApiBase::GameExit() { std::exit(0); }

void OsApiBase::CallBackEnterForeground() {
    m_pWebViewDeleget.Call(&ILobbyView::CallbackGameEnterForeground);
}
void OsApiBase::CallBackEnterBackGround() {
    m_pWebViewDeleget.Call(&ILobbyView::CallbackGameEnterBackground);
}

void OsApiBase::CallBackListenInstallGame(const std::string& package, int first, int second) {
    m_pWebViewDeleget.Call(&ILobbyView::CallBackListenInstallGame, package, first, second);
}

void OsApiBase::OpenWebView(const std::string&, WebEffectType effect, const std::string&,
                            const std::string&) {
    m_iWebEffectType = effect;
}

void OsApiBase::OpenWebViewWithSize(const std::string&, WebEffectType effect, const std::string&,
                                    const std::string&, const std::string&) {
    m_iWebEffectType = effect;
}

void OsApiBase::CallbackCloseWebView() {
    m_pPaymentPageDeleget.Call(&ILobbyView::CallbackCloseWebView, m_iWebEffectType);
    m_pWebViewDeleget.Call(&ILobbyView::CallbackCloseWebView, m_iWebEffectType);
    CallScript(kScriptWebViewClosed, {0, m_iWebEffectType});
}

void OsApiBase::CallbackWebReturnParam(const std::string& param) {
    m_pPaymentPageDeleget.Call(&ILobbyView::CallbackWebReturnParam, param);
    m_pWebViewDeleget.Call(&ILobbyView::CallbackWebReturnParam, param);
}

void OsApiBase::CallBackHttpsRes(int respCode, int msgType, const std::string& text) {
    m_pHttpsResDeleget.Call(&ICallBackHttpsRes::CallBackHttpsRes, respCode, msgType, text);
}

void OsApiBase::SendShareLogByPlatformType(int platformType, int result, const std::string& transParam) {
    m_pGameShare.Call(&IGameShare::SendShareLogReq, platformType, result, transParam);
    CallScript(kScriptShareLog, {platformType, result}, {transParam});
}

void OsApiBase::SendRewardedAdLogByPlatformType(int first, int second, const std::string& text) {
    m_pGameGoogleAdMob.Call(&IGameGoogleAdMob::SendShowGoogleAdmReq, first, second, text);
}

void OsApiBase::CallBackVacResult(int result, const std::string& order, const std::string& failReason,
                                  int returnCode) {
    m_pVacView.Call(&IVacView::CallbackVacRt, result, order, failReason, returnCode);
}

void OsApiBase::CallBackMMBAccountCheck(int result) { m_pVacView.Call(&IVacView::MMBAccountCheck, result); }

void OsApiBase::CallbackChargeResult(int result, const std::string& first, const std::string& second) {
    m_pChargeDeleget.Call(&IMallLayer::CallbackChargeResult, result, first, second);
}

void OsApiBase::CallbackFaceBookAuthRt(int errorCode, const std::string& code, const std::string& token) {
    m_pCallBackFaceBookAuth.Call(&ICallBackFaceBookAuth::CallBackFaceBookAuthRt, errorCode, code, token);
}

void OsApiBase::CallbackLineAuthRt(int errorCode, const std::string& code, const std::string& token) {
    m_pCallBackLineAuth.Call(&ICallBackLineAuth::CallBackLineAuthRt, errorCode, code, token);
}

void OsApiBase::CallbackWXAuthRt(int result, const std::string& code) {
    m_pWXAuthListener.Call(&ICallBackWXAuth::CallbackWXAuthRt, result, code);
    CallScript(kScriptWXAuth, {result}, {code});
}

void OsApiBase::CallbackQQAuthRt(int result, const std::string& first, const std::string& second,
                                 const std::string& third) {
    m_pQQAuthListener.Call(&ICallBackQQAuth::CallbackQQAuthRt, result, first, second, third);
}

void OsApiBase::CallbackThirdAuthRt(int errorCode, int thirdType, const std::string& authInfo) {
    m_pCallBackThirdAuth.Call(&ICallBackThirdAuth::CallBackThirdAuth, errorCode, thirdType, authInfo);
}

void OsApiBase::SendSetUserNameAndPwd(const std::string& user, const std::string& password, bool) {
    PZLocalData* store = PZLocalData::sharedLocalData();
    store->setStringForKey("key_str_username", user);
    store->setStringForKey("key_str_pwd", ComMethod::GetAesEncHexStr(password, {}));
    store->flush();
}

void OsApiBase::CallBackIntentMsg(const std::string& user, const std::string& password,
                                  const std::string& message) {
    m_IntentMsg = {user, password, message};
}

void OsApiBase::CallbackKeyboardHeightChanged(int lastHeight, int newHeight) {
    m_pKeyboardHeightListener.Call(&ICallBackKeyboardHeight::CallbackKeyboardHeightChanged, lastHeight,
                                   newHeight);
}

void OsApiBase::CallbackKeyboardDoneAction(int action) {
    m_pKeyboardDoneListener.Call(&ICallBackKeyboardDone::CallbackKeyboardDoneAction, action);
}

void OsApiBase::CallBackKeyDown(int key, int action) {
    m_pCallBackKeyDown.Call(&ICallBackKeyDown::CallBackKeyDown, key, action);
}

void OsApiBase::CallBackImageTake(int result) {
    m_pCallBackImageTake.Call(&ICallBackImageTake::CallBackImageTake, result);
}

bool OsApiBase::GetJWD(float& longitude, float& latitude) {
    float x, y;
    if (!SetJWDBase(2) || std::sscanf(m_szJWD.c_str(), "%f,%f", &x, &y) != 2) return false;
    longitude = x;
    latitude = y;
    return true;
}

void OsApiBase::CallBackGPS(int result, const std::string& json) {
    m_pCallBackGPS.Call(&ICallBackGPS::CallBackGPSResult, result, json);
    CallScript(kScriptGPS, {result}, {json});
}

void OsApiBase::CallBackIntoPip(int state) {
    m_iPipState = state;
    m_pCallBackIntoPIP.Call(&ICallBackIntoPIP::CallBackIntoPip, state);
}

void OsApiBase::ClearFirebaseExttaData() {
    m_iFireBaseExtraFlag = m_iFireBaseEventID = m_iFireBaseEventStatus = m_iFireBaseEventTime = 0;
}

void OsApiBase::CallScript(ScriptEvent event, std::vector<int> numbers, std::vector<std::string> texts) {
    const int handler = ScriptHost::getInstance()->getObjectHandler(this, event);
    if (handler) osapiBaseData{std::move(numbers), std::move(texts), {}}.Call(handler);
}
