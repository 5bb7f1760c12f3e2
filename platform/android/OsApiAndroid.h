// The device and the platform application on Android.
#pragma once

#include <deque>
#include <functional>
#include <mutex>

#include "framework/Bytes.h"
#include "framework/Text.h"
#include "platform/OsApiBase.h"
#include "platform/android/JavaClass.h"

// Device, application, pages, typing, clipboard, photos, short messages, place and analytics.
inline constexpr JavaClass kMainApi("com/kestrova/publicFunc/VornMainApi");
// Purchases, outside logins and push messages.
inline constexpr JavaClass kThirdApi("com/kestrova/publicFunc/VornThirdApi");
inline constexpr JavaClass kShareApi("com/kestrova/publicFunc/VornShareApi");
inline constexpr JavaClass kRewardAdApi("com/kestrova/publicFunc/VornRewardAdApi");

// Asks static methods of the platform application, and keeps the answers that don't change. What the
// application reports by itself comes through native methods (Natives.cpp) on threads of its own; it waits in
// a queue that the main thread empties, one report a frame.
class OsApiAndroid : public OsApiBase {
public:
    OsApiAndroid();
    ~OsApiAndroid() override;

    // From any thread: has the report take effect on the main thread, once `StartEngineScheduler` has been
    // called.
    static void PushJniMsg(std::function<void(OsApiAndroid&)> report);
    void StartEngineScheduler() override;

    // --- reports that only this platform knows
    // The start string, or a command for the lobby from a link that the player has opened.
    void TakeUserData(const std::string& info);
    // The invitation code of the link that led to the installation; result 1 is success.
    void TakeLinkCode(int result, const std::string& code);
    // The values of a push message that the player has opened.
    void TakePushExtra(int eventID, int eventStatus, int eventTime);
    void TakeOpenResult(int result) { m_iMessageOpenResult = result; }
    void TakePurchase(const std::string& order, const std::string& data, const std::string& signature);

    // --- device and system
    std::string GetDeviceUserName() override { return AskOnce(m_szDeviceUserName, "GetDeviceUserName"); }
    std::string GetDeviceManufacturer() override {
        return AskOnce(m_szDeviceManufacturer, "GetDeviceManufacturer");
    }
    std::string GetOsVersion() override;
    std::string GetOsTypeName(bool = false) override { return m_iTvGameType > 0 ? "tv" : "android"; }
    int GetOpenGLVersion() override { return AskNumber("getOpenGLVersion"); }
    std::string GetSysLanguageName() override { return AskKnown("GetSysLanguageName"); }
    std::string GetCountryName() override { return AskKnown("GetCountryName"); }
    std::string GetMacAddr() override;
    std::string GetWifiMac() override;
    std::string GetIMSI() override { return AskOnce(m_szIMSI, "GetIMSI", 19); }
    std::string GetIMEI() override { return AskOnce(m_szIMEI, "GetIMEI", 19); }
    std::string GetICCID() override { return AskOnce(m_szICCID, "GetICCID", 23); }
    std::string GetPhoneNum() override { return AskKnown("GetPhoneNum"); }
    std::string GetNetStatusName() override { return kMainApi.Ask("GetNetStatusName"); }
    int GetNetWorkOperator() override;
    int GetDevicePower() override { return AskNumber("GetDevicePower"); }
    void SetScreenOrientation(int orientation) override {
        kMainApi.Call("SetScreenOrientation", orientation);
    }
    int GetScreenOrientation() override { return AskNumber("GetScreenOrientation"); }
    int GetScreenHeight() override { return AskNumber("GetScreenHeight"); }
    int GetScreenWidth() override { return AskNumber("GetScreenWidth"); }
    int GetKeybordHeight() override { return AskNumber("GetKeybordHeight"); }
    int GetPrivacyState(int kind) override { return AskNumber("GetXuNiJiState", kind); }
    std::string GetContactInfo() override;

    // --- application
    std::string GetSelfVersion() override { return kMainApi.Ask("GetSelfVersion"); }
    std::string GetSelfPackageName() override { return kMainApi.Ask("GetSelfPackageName"); }
    void GetAppVersionBegin(const std::string& package) override { m_szAppVersionPackage = package; }
    std::string GetAppVersionRt() override { return kMainApi.Ask("GetAppVersionRt", m_szAppVersionPackage); }
    int GetAppVersionCode(const std::string& package) override {
        return AskNumber("GetAppVersionCode", package);
    }
    std::string GetSpreadName() override { return AskOnce(m_szSpreadName, "getMetaInfo", 31, "spread_"); }
    std::string GetChannelSpread() override {
        return AskOnce(m_szChannelSpread, "getMetaInfo", 63, "channel_");
    }
    // Kept, since every look for a file asks for it.
    std::string GetSDResPath() override { return AskOnce(m_szSDResPath, "GetSDResPath", 1023); }
    void GameExit() override;
    int RestartApplication() override { return AskNumber("RestartApplication"); }
    bool CanOooPpp(const std::string& package, const std::string& a) override {
        return AskYes("CanOpenApp", package);
    }
    bool OooPpp(const std::string& package, const std::string& a, const std::string& b, const std::string& c,
                const std::string& d) override {
        return AskYes("OpenApp", package, a, b, c, d);
    }
    void InstattPpp(const std::string& path) override { kMainApi.Call("InstallApp", path); }
    void StartListenInstallPackage(const std::string& package, int a, int b) override {
        kMainApi.Call("StartListenInstallPackage", package, a, b);
    }
    bool InstallExtraPatch(const std::string& a, const std::string& b) override {
        return !AskYes("InstallExtraPatch", a, b);
    }
    void DeleteTempApkFile(const std::string& path) override { kMainApi.Call("DeleteTempApkFile", path); }
    void DeleteLowVerRes(const std::string& path) override;
    void ShowOSMsg(const std::string& a, const std::string& b, const std::string& c,
                   const std::string& d) override {
        kMainApi.Call("ShowOSMsg", a, b, c, d);
    }

    // --- web pages
    void OpenWebView(const std::string& url, WebEffectType effect, const std::string& title,
                     const std::string& text) override;
    void OpenWebViewWithSize(const std::string& url, WebEffectType effect, const std::string& a,
                             const std::string& b, const std::string& c) override;
    void OpenBrowser(const std::string& url) override { kMainApi.Call("OpenBrowser", url); }
    void SendHttpsReq(const std::string& url, int msgType) override {
        kMainApi.Call("SendHttpsReq", url, msgType);
    }

    // --- sharing
    void GameShare(int kind, const std::string& a, const std::string& title, const std::string& text,
                   const std::string& url, const std::string& appId, const std::string& b,
                   const std::string& c, int n, const std::string& transParam) override {
        kShareApi.Call("GameShare", kind, a, title, text, url, appId, b, c, n, transParam);
    }
    void GameImgShare(int kind, const std::string& a, const std::string& b, int p, int q,
                      const std::string& c) override {
        kShareApi.Call("GameImgShare", kind, a, b, p, q, c);
    }
    void gameShareOneLink(int kind, const std::string& title, const std::string& text, const std::string& url,
                          int userId, const std::string& appId, const std::string& a, const std::string& b,
                          int n, const std::string& transParam) override {
        kThirdApi.Call("gameShareOneLink", kind, userId, title, text, url, appId, a, b, n, transParam);
    }
    void gameShareOneLinkWithContent(int kind, const std::string& title, const std::string& text,
                                     const std::string& url, const std::string& content, int shareAgent,
                                     const std::string& appId, const std::string& a, const std::string& b,
                                     int n, const std::string& transParam) override;

    // --- advertisements that pay a reward
    void StartLoadAd(int kind) override { kRewardAdApi.Call("StartLoadAd", kind); }
    void StartFirstLoadAd(int kind) override { kRewardAdApi.Call("StartFirstLoadAd", kind); }
    void OnShowAd(int kind) override { kRewardAdApi.Call("OnShowAd", kind); }
    bool GetShowAdAvailbility() override { return kRewardAdApi.Ask("GetShowAdAvailbility") == "1"; }

    // --- purchases
    void googleVac(const std::string& order, const std::string& product) override {
        kThirdApi.Call("googleVac", order, product);
    }
    void closeGoogleVac(const std::string& flag) override { kThirdApi.Call("closeGoogleVac", flag); }
    void WWVac(const std::string& a, const std::string& b, const std::string& c, const std::string& d,
               const std::string& e, const std::string& f, const std::string& g) override {
        kThirdApi.Call("WXVac", a, b, c, d, e, f, g);
    }
    void MMBAccountCheck() override { kThirdApi.Ask("CheckAlixAccount"); }

    // --- outside logins
    void facebookLogin() override { kThirdApi.Call("facebookLogin", ""); }
    void facebookLogingOut() override { kThirdApi.Call("facebookLogingOut", ""); }
    void lineLogin() override { kThirdApi.Call("lineLogin", ""); }
    void lineLogingOut() override { kThirdApi.Call("lineLogingOut", ""); }
    void WXAuthRequest(const std::string& request) override { kThirdApi.Call("WXAuth", request); }
    void QQAuthRequest(const std::string& request) override { kThirdApi.Call("QQAuth", request); }
    void ThirdAuthRequest(int thirdType, const std::string& request) override {
        kThirdApi.Call("ThirdAuth", thirdType, request);
    }

    // --- typing, clipboard and photos
    void SetInputString(const std::string& text) override { kMainApi.Call("SetInputString", text); }
    bool CheckNickNameCorrect(const std::string& nick) override {
        return AskYes("CheckNickNameCorrect", nick);
    }
    void CopyTextToSysClipBoard(const std::string& text) override {
        kMainApi.Call("CopyTextToSysClipBoard", text);
    }
    std::string GetSysClipBoardText() override { return kMainApi.Ask("GetSysClipBoardText"); }
    void GetImageFromLocal() override { kMainApi.Call("GetImageFromLocal", 1); }
    void GetImageFromCamera() override { kMainApi.Call("GetImageFromCamera", 1); }
    std::string GetImagePhotoPath() override { return kMainApi.Ask("GetImagePhotoPath"); }
    void SendImageToSysPhoto(const std::string& a, const std::string& b) override {
        kMainApi.Call("SendImageToSysPhoto", a, b);
    }

    // --- short messages
    bool CanSendSMS() override { return AskYes("CanSendSMS"); }
    bool SendSMS(const std::string& number, const std::string& text) override {
        return kMainApi.Call("SendSMS", number, text);
    }
    void SetInterceptSmsContent(const std::string& text) override {
        kMainApi.Call("SetInterceptSmsContent", text);
    }

    bool SetJWDBase(int kind) override;
    std::string GetFireBaseToken() override;

    // --- analytics
    void ReportDeviceActivate() override { kMainApi.Ask("ReportDeviceActivate"); }
    void ReportEventRegister(const std::string& userId, const std::string& a, const std::string& b) override {
        kMainApi.Call("ReportEventRegister", userId, a, b);
    }
    void ReportEventLogin(const std::string& userId, const std::string& a) override {
        kMainApi.Call("ReportEventLogin", userId, a);
    }
    void ReportEventLogout(const std::string& userId, const std::string& a) override {
        kMainApi.Call("ReportEventLogout", userId, a);
    }
    void ReportEventOrder(const std::string& userId, const std::string& a, int amount, const std::string& b,
                          const std::string& order) override {
        kMainApi.Call("ReportEventOrder", userId, a, amount, b, order);
    }
    void ReportIntoGame(const std::string& userId, const std::string& a, const std::string& game) override {
        kMainApi.Call("ReportIntoGame", userId, a, game);
    }
    void ReportEndGame(const std::string& userId, const std::string& a, const std::string& game,
                       long n) override {
        kMainApi.Call("ReportEndGame", userId, a, game, n);
    }
    void ReportIntoActivity(const std::string& userId, const std::string& a, const std::string& b) override {
        kMainApi.Call("ReportIntoActivity", userId, a, b);
    }
    void ReportShare(const std::string& userId, const std::string& a, const std::string& b) override {
        kMainApi.Call("ReportShare", userId, a, b);
    }
    // The application hears of these through the same method as of the end of a game.
    void ReportCustomEvent(const std::string& a, const std::string& b, const std::string& c,
                           const std::string& d) override {
        kMainApi.Call("ReportEndGame", a, b, c, d);
    }

    // --- whatever else the platform application understands by name
    void SdkThirdApiCommand(const std::string& command, const std::string& a, const std::string& b,
                            const std::string& c, const std::string& d, const std::string& e) override {
        kThirdApi.Call("sdkThirdApiCommand", command, a, b, c, d, e);
    }
    std::string sdkThirdGetCommInfo(const std::string& type, const std::string& exParam) override {
        return kThirdApi.Ask("sdkThirdGetCommInfo", type, exParam);
    }

    // --- conversions
    std::string ConvertToPointedCode(const std::string& from, const std::string& to,
                                     std::string_view text) override {
        return kMainApi.Convert("convertToPointedCode", from, to, text);
    }
    std::string GetAesEncryptStr(const std::string& text, const std::string& key) override {
        return kMainApi.Ask("GetAesEncryptStr", text, key);
    }

private:
    template <class... Arguments>
    static int AskNumber(const char* method, const Arguments&... arguments) {
        return ToInt(kMainApi.Ask(method, arguments...));
    }
    template <class... Arguments>
    static bool AskYes(const char* method, const Arguments&... arguments) {
        return kMainApi.Ask(method, arguments...) == "1";
    }
    // Empty if the application answers that it doesn't know.
    static std::string AskKnown(const char* method);
    // Asks only while `kept` is empty, and keeps at most so many characters.
    template <class... Arguments>
    static std::string AskOnce(std::string& kept, const char* method, size_t most = 255,
                               const Arguments&... arguments) {
        if (kept.empty()) kept = CutAtCharacter(kMainApi.Ask(method, arguments...), most);
        return kept;
    }

    void OnEngineSchedulerTimer();

    static inline std::mutex m_JniLock;
    static inline std::deque<std::function<void(OsApiAndroid&)>> m_vcJniMsg;  // oldest first

    std::string m_szAppVersionPackage, m_szMacAddr, m_szWifiMac, m_szSDResPath;
};
