// The device and the platform application, as the rest of the program sees them.
#pragma once

#include <memory>
#include <string>

#include "framework/WeakListener.h"
#include "platform/PlatformListeners.h"

// The one way to everything outside the library. Here every operation behaves as on a machine without the
// service: requests do nothing and are never answered. A platform overrides what it has.
//
// Main thread only. What comes later (a purchase, a login, a key) reaches one of the CallBack operations,
// which tell the listener.
class OsApiBase {
public:
    OsApiBase();
    virtual ~OsApiBase();
    OsApiBase(const OsApiBase&) = delete;
    OsApiBase& operator=(const OsApiBase&) = delete;

    // The platform's object, or one of this class until there is one.
    static OsApiBase* shareOsApi();
    // Puts an object in the place of the present one, which goes. Start-up and tests do it.
    static void Install(std::unique_ptr<OsApiBase> platform);

    // --- device and system
    virtual std::string GetDeviceName() { return GetDeviceUserName(); }
    virtual std::string GetDeviceUserName() { return m_szDeviceUserName; }
    virtual std::string GetDeviceManufacturer() { return m_szDeviceManufacturer; }
    virtual std::string GetOsVersion() { return m_szOsVersion; }
    // "android", "tv" and others; `GetOsTypeID` is the number that servers know it by.
    virtual std::string GetOsTypeName(bool = false) { return "android"; }
    virtual int GetOsTypeID(bool = false);
    virtual float GetSystemVersion() { return 1; }
    virtual int GetOpenGLVersion() { return 0; }
    // Language and country, as in "ur_PK". What begins with just that is the game's language 1, all else
    // is 2.
    virtual std::string GetSysLanguageName() { return m_szSysLanguageName; }
    virtual std::string GetCountryName() { return m_szCountryName; }
    // The address that names this device to the servers; it stays the same from run to run.
    virtual std::string GetMacAddr() { return {}; }
    virtual std::string GetWifiMac() { return "null"; }
    virtual std::string GetIMSI() { return m_szIMSI; }
    virtual std::string GetIMEI() { return m_szIMEI; }
    virtual std::string GetICCID() { return m_szICCID; }
    virtual std::string GetPhoneNum() { return m_szPhoneNum; }
    virtual std::string GetDeviceToken() { return "defaultToken"; }
    virtual void SetDeviceToken(const std::string& token) {}
    // "WIFI", "3G/GPRS" or another name.
    virtual std::string GetNetStatusName() { return m_szNetStatusName; }
    enum NetStatus { kOffline, kMobileData, kWireless };
    virtual int GetNetStatusID();
    // 1 to 3, or 0 if unknown.
    virtual int GetNetWorkOperator() { return 0; }
    // Of the battery, in percent.
    virtual int GetDevicePower() { return 100; }
    virtual int GetElectricity(const std::string&) { return 0; }
    // 1 portrait, 0 landscape. The screen turns some time after it has been set.
    virtual void SetScreenOrientation(int orientation) {}
    virtual int GetScreenOrientation() { return 0; }
    // Otherwise screens are fitted into the window as it is.
    virtual bool CanTurnScreen() { return true; }
    // Pixels, or 0 if unknown.
    virtual int GetScreenHeight() { return 0; }
    virtual int GetScreenWidth() { return 0; }
    virtual int GetKeybordHeight() { return 0; }
    virtual void SendTouchPosition(int x, int y) {}
    // -1 if unknown.
    virtual int GetPrivacyState(int kind) { return -1; }
    virtual std::string GetContactInfo() { return {}; }

    // --- application
    // The channel that this build is for, from "agent.txt".
    virtual int GetAgentIDInner();
    // Read as a decimal number with two places: 1.10 follows 1.09, and is older than 1.9. A third part
    // doesn't count.
    virtual std::string GetSelfVersion() { return "2.0"; }
    virtual std::string GetSelfPackageName() { return "com.kestrova.lobby"; }
    // The version of another application: the first call names it, the second answers.
    virtual void GetAppVersionBegin(const std::string& package) {}
    virtual std::string GetAppVersionRt() { return "2.0"; }
    virtual int GetAppVersionCode(const std::string& package) { return 1; }
    virtual std::string GetSpreadName() { return m_szSpreadName; }
    virtual std::string GetChannelSpread() { return m_szChannelSpread; }
    // A folder that lasts and can be written: it holds the remembered accounts, and a new version of the
    // application until it's installed. Empty for the writable folder, which has all else.
    virtual std::string GetSDResPath();
    virtual void GameExit();
    virtual int RestartApplication() { return 1; }
    virtual bool OpenApp(const std::string& package, const std::string&, const std::string&,
                         const std::string&, const std::string&) {
        return false;
    }
    // Whether another application can be opened, and opening it.
    virtual bool CanOooPpp(const std::string& package, const std::string& = {}) { return false; }
    virtual bool OooPpp(const std::string& package, const std::string& = {}, const std::string& = {},
                        const std::string& = {}, const std::string& = {}) {
        return false;
    }
    // Asks the system to install a package file, which may also lie in the writable folder; the web-view
    // listener hears the progress.
    virtual void InstattPpp(const std::string& path) {}
    virtual void StartListenInstallPackage(const std::string& package, int, int) {}
    virtual void CallBackListenInstallGame(const std::string& package, int, int);
    virtual bool InstallExtraPatch(const std::string&, const std::string&) { return false; }
    // Deletes the packages in a folder, and nothing else: the accounts lie there too.
    virtual void DeleteTempApkFile(const std::string& folder) {}
    virtual void DeleteLowVerRes(const std::string& path) {}
    virtual void DeleteLocalData() {}
    virtual void ShowOSMsg(const std::string&, const std::string&, const std::string&, const std::string&) {}
    virtual bool YiDongJDSoundOpen() { return false; }
    virtual void CallBackEnterForeground();
    virtual void CallBackEnterBackGround();
    // From now on the platform's reports are handed over, one a frame.
    virtual void StartEngineScheduler() {}

    // --- web pages
    void SetWebViewDeleget(ILobbyView* listener) { m_pWebViewDeleget = listener; }
    // Hears the commands of pages as well, whichever screen listens to them meanwhile.
    void SetPaymentPageDeleget(ILobbyView* listener) { m_pPaymentPageDeleget = listener; }
    void SetWebReturnParamDeleget(ICallBackWebReturnParam* listener) { m_pWebReturnParamDeleget = listener; }
    virtual void OpenWebView(const std::string& url, WebEffectType effect, const std::string& title,
                             const std::string& text = "0");
    virtual void OpenWebViewWithSize(const std::string& url, WebEffectType effect, const std::string&,
                                     const std::string&, const std::string&);
    virtual void OpenBrowser(const std::string& url) {}
    virtual void CallbackCloseWebView();
    virtual void CallbackWebReturnParam(const std::string& param);
    virtual void SendHttpsReq(const std::string& url, int msgType) {}
    virtual void CallBackHttpsRes(int respCode, int msgType, const std::string& text);

    // --- sharing. The kind says where to; the share listener hears the end.
    void SetGameShareDeleget(IGameShare* listener) { m_pGameShare = listener; }
    virtual void GameShare(int kind, const std::string&, const std::string& title, const std::string& text,
                           const std::string& url, const std::string& appId = {}, const std::string& = {},
                           const std::string& = {}, int = 0, const std::string& transParam = {}) {}
    virtual void GameImgShare(int kind, const std::string&, const std::string&, int, int,
                              const std::string&) {}
    virtual void gameShareOneLink(int kind, const std::string& title, const std::string& text,
                                  const std::string& url, int userId, const std::string& appId = {},
                                  const std::string& = {}, const std::string& = {}, int = 0,
                                  const std::string& transParam = {}) {}
    virtual void gameShareOneLinkWithContent(int kind, const std::string& title, const std::string& text,
                                             const std::string& url, const std::string& content,
                                             int shareAgent, const std::string& appId = {},
                                             const std::string& = {}, const std::string& = {}, int = 0,
                                             const std::string& transParam = {}) {}
    virtual void CloseShareWindow() {}
    virtual void SendShareLogByPlatformType(int platformType, int result, const std::string& transParam);

    // --- advertisements that pay a reward
    void SetGameGoogleAdMobDeleget(IGameGoogleAdMob* listener) { m_pGameGoogleAdMob = listener; }
    virtual void StartLoadAd(int kind) {}
    virtual void StartFirstLoadAd(int kind) {}
    virtual void OnShowAd(int kind) {}
    virtual bool GetShowAdAvailbility() { return false; }
    virtual void SendRewardedAdLogByPlatformType(int, int, const std::string&);
    virtual void SendAddCoinByAdScoreReq(const std::string&, int) {}

    // --- purchases; the purchase view hears the end
    void SetVacView(IVacView* view) { m_pVacView = view; }
    void SetChargeDeleget(IMallLayer* listener) { m_pChargeDeleget = listener; }
    // Starts a purchase in the device's store for an order of our server.
    virtual void googleVac(const std::string& order, const std::string& product) {}
    // The purchase is settled, and is to be finished in the store either way: "0" it has been credited now,
    // "1" it was refused, or had been credited before.
    virtual void closeGoogleVac(const std::string& flag) {}
    virtual void WWVac(const std::string&, const std::string&, const std::string&, const std::string&,
                       const std::string&, const std::string&, const std::string&) {}
    virtual void sdkOOOP(int, const std::string&, const std::string&, int, float, int) {}
    virtual bool MakeOOOPment(int, const std::string&, const std::string&) { return true; }
    virtual void MMBAccountCheck() {}
    virtual bool IsStoreControllerPresented() { return true; }
    virtual void CallBackVacResult(int result, const std::string& order, const std::string& failReason,
                                   int returnCode);
    virtual void CallBackMMBAccountCheck(int result);
    virtual void CallbackChargeResult(int result, const std::string&, const std::string&);

    // --- outside logins; the listeners are members
    virtual void facebookLogin() {}
    virtual void facebookLogingOut() {}
    virtual void lineLogin() {}
    virtual void lineLogingOut() {}
    virtual void WXAuthRequest(const std::string&) {}
    virtual void QQAuthRequest(const std::string&) {}
    virtual void ThirdAuthRequest(int thirdType, const std::string&) {}
    virtual void CallbackFaceBookAuthRt(int errorCode, const std::string& code, const std::string& token);
    virtual void CallbackLineAuthRt(int errorCode, const std::string& code, const std::string& token);
    virtual void CallbackWXAuthRt(int result, const std::string& code);
    virtual void CallbackQQAuthRt(int result, const std::string&, const std::string&, const std::string&);
    virtual void CallbackThirdAuthRt(int errorCode, int thirdType, const std::string& authInfo);
    // Remembers an account; the password is stored encrypted.
    virtual void SendSetUserNameAndPwd(const std::string& user, const std::string& password, bool);
    // The account and the message that another application has started this one with.
    virtual void CallBackIntentMsg(const std::string& user, const std::string& password,
                                   const std::string& message);

    // --- typing, clipboard and photos
    virtual void SetInputInsertEnabled(bool enabled) {}
    virtual void SetInputString(const std::string& text) {}
    virtual bool CheckNickNameCorrect(const std::string& nick) { return true; }
    virtual void CallbackKeyboardHeightChanged(int lastHeight, int newHeight);
    virtual void CallbackKeyboardDoneAction(int action);
    virtual void SetCallBackKeyDown(ICallBackKeyDown* listener) { m_pCallBackKeyDown = listener; }
    virtual void CallBackKeyDown(int key, int action);
    virtual void CopyTextToSysClipBoard(const std::string& text) {}
    virtual std::string GetSysClipBoardText() { return {}; }
    // The listener hears when the picture lies in the photo folder.
    void SetCallBackImageTake(ICallBackImageTake* listener) { m_pCallBackImageTake = listener; }
    virtual void GetImageFromLocal() {}
    virtual void GetImageFromCamera() {}
    virtual void CallBackImageTake(int result);
    virtual std::string GetImagePhotoPath();
    virtual void SendImageToSysPhoto(const std::string&, const std::string&) {}

    // --- short messages
    virtual bool CanSendSMS() { return false; }
    virtual bool SendSMS(const std::string& number, const std::string& text) { return true; }
    virtual int GetSMSResult() { return 0; }
    virtual void SetInterceptSmsContent(const std::string& text) {}

    // --- place and picture-in-picture
    // The last known place in degrees; false leaves both values as they are.
    virtual bool GetJWD(float& longitude, float& latitude);
    // 1 asks for the place, which the location listener hears; 2 reads the last one into m_szJWD.
    virtual bool SetJWDBase(int kind) { return false; }
    virtual void CallBackGPS(int result, const std::string& json);
    virtual void CallBackIntoPip(int state);
    int GetPipState() const { return m_iPipState; }  // above 0: the application is a small picture

    // --- push messages
    virtual std::string GetFireBaseToken() { return m_szFireBaseToken; }
    virtual void SendSaveFireBaseInfo(int, const std::string& token) { m_szFireBaseToken = token; }
    virtual void ClearFirebaseExttaData();
    virtual void XGSetLocalNotification(const std::string&, int, const std::string&) {}
    virtual void XGDelLocalNotification(const std::string&) {}

    // --- analytics
    virtual void ReportDeviceActivate() {}
    virtual void ReportEventRegister(const std::string& userId, const std::string&, const std::string&) {}
    virtual void ReportEventLogin(const std::string& userId, const std::string&) {}
    virtual void ReportEventLogout(const std::string& userId, const std::string&) {}
    // The amount is in hundredths.
    virtual void ReportEventOrder(const std::string& userId, const std::string&, int amount,
                                  const std::string&, const std::string& order) {}
    virtual void ReportIntoGame(const std::string& userId, const std::string&, const std::string& game) {}
    virtual void ReportEndGame(const std::string& userId, const std::string&, const std::string& game, long) {
    }
    virtual void ReportIntoActivity(const std::string& userId, const std::string&, const std::string&) {}
    virtual void ReportShare(const std::string& userId, const std::string&, const std::string&) {}
    virtual void ReportCustomEvent(const std::string&, const std::string&, const std::string&,
                                   const std::string&) {}
    virtual void DataRecordByThirdPlatform() {}

    // --- whatever else the platform application understands by name
    virtual void SdkThirdApiCommand(const std::string& command, const std::string& = {},
                                    const std::string& = {}, const std::string& = {}, const std::string& = {},
                                    const std::string& = {}) {}
    virtual std::string sdkThirdGetCommInfo(const std::string& type, const std::string& exParam) {
        return {};
    }
    virtual std::string JniNativeCommand(const std::string& command, const std::string& param) { return {}; }

    // --- conversions
    // A text in another character set; empty if it can't be converted.
    virtual std::string ConvertToPointedCode(const std::string& from, const std::string& to,
                                             std::string_view text) {
        return {};
    }
    virtual std::string GetAesEncryptStr(const std::string& text, const std::string& key) { return {}; }
    // The address by which an IPv4 address is reached from here.
    virtual std::string GetIPV6(const std::string& address) { return address; }

    // --- what scripts hear of, too: kinds of events of this object, see ScriptHost::setObjectHandler
    enum ScriptEvent { kScriptShareLog = 10001, kScriptWebViewClosed, kScriptWXAuth, kScriptGPS };

    // --- what the platform has told
    // The start string; "1" is a normal start.
    std::string m_strUserData;
    // Above 0 on a television.
    int m_iTvGameType = 0;
    // The last place as "longitude,latitude".
    std::string m_szJWD;
    int m_iPipState = 0;
    // The values of a push message that the player has opened, if the flag is 1.
    int m_iFireBaseExtraFlag = 0, m_iFireBaseEventID = 0, m_iFireBaseEventStatus = 0,
        m_iFireBaseEventTime = 0;
    // Whether the other application could be opened for a share.
    int m_iMessageOpenResult = 1;
    struct IntentMsg {
        std::string userName, password, message;
    } m_IntentMsg;

    // --- listeners that their owner sets without an operation
    WeakListener<ICallBackHttpsRes> m_pHttpsResDeleget;
    WeakListener<ICallBackKeyboardHeight> m_pKeyboardHeightListener;
    WeakListener<ICallBackKeyboardDone> m_pKeyboardDoneListener;
    WeakListener<ICallBackWXAuth> m_pWXAuthListener;
    WeakListener<ICallBackQQAuth> m_pQQAuthListener;
    WeakListener<ICallBackThirdAuth> m_pCallBackThirdAuth;
    WeakListener<ICallBackFaceBookAuth> m_pCallBackFaceBookAuth;
    WeakListener<ICallBackLineAuth> m_pCallBackLineAuth;
    WeakListener<ICallBackGPS> m_pCallBackGPS;
    WeakListener<ICallBackIntoPIP> m_pCallBackIntoPIP;

protected:
    // What a platform has asked once and keeps.
    std::string m_szSpreadName = "null", m_szChannelSpread, m_szPhoneNum, m_szNetStatusName = "WIFI",
                m_szDeviceUserName = "null", m_szDeviceManufacturer, m_szOsVersion = "5.1", m_szIMSI,
                m_szIMEI, m_szICCID, m_szFireBaseToken, m_szSysLanguageName, m_szCountryName;
    int m_iAgentID = 0;

private:
    void CallScript(ScriptEvent event, std::vector<int> numbers, std::vector<std::string> texts = {});

    WebEffectType m_iWebEffectType = {};
    WeakListener<ILobbyView> m_pWebViewDeleget, m_pPaymentPageDeleget;
    WeakListener<ICallBackWebReturnParam> m_pWebReturnParamDeleget;
    WeakListener<IMallLayer> m_pChargeDeleget;
    WeakListener<IVacView> m_pVacView;
    WeakListener<IGameShare> m_pGameShare;
    WeakListener<IGameGoogleAdMob> m_pGameGoogleAdMob;
    WeakListener<ICallBackImageTake> m_pCallBackImageTake;
    WeakListener<ICallBackKeyDown> m_pCallBackKeyDown;
};
