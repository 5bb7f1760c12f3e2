// Who hears what the platform application reports. All calls come on the main thread.
#pragma once

#include <string>

// How a web page is shown; the platform application knows 0 to 3.
enum WebEffectType : int { kWebPage = 2 };

class ILobbyView {
public:
    virtual ~ILobbyView() = default;
    virtual void CallbackCloseWebView(WebEffectType effect) {}
    // A command from the page.
    virtual void CallbackWebReturnParam(const std::string& param) {}
    virtual void CallbackGameEnterForeground() {}
    virtual void CallbackGameEnterBackground() {}
    virtual void CallBackListenInstallGame(const std::string& package, int, int) {}
};

class IVacView {
public:
    virtual ~IVacView() = default;
    // The end of a purchase; result 1 is success.
    virtual void CallbackVacRt(int result, const std::string& order, const std::string& failReason,
                               int returnCode) {}
    virtual void MMBAccountCheck(int result) {}
    virtual void CallBackGetOrderID(const std::string& order) {}
};

class IGameShare {
public:
    virtual ~IGameShare() = default;
    // A share has ended; result 1 is success.
    virtual void SendShareLogReq(int platformType, int result, const std::string& transParam) {}
};

class IGameGoogleAdMob {
public:
    virtual ~IGameGoogleAdMob() = default;
    virtual void SendShowGoogleAdmReq(int, int, const std::string&) {}
};

class IMallLayer {
public:
    virtual ~IMallLayer() = default;
    virtual void CallbackChargeResult(int result, const std::string&, const std::string&) {}
};

class ICallBackHttpsRes {
public:
    virtual ~ICallBackHttpsRes() = default;
    virtual void CallBackHttpsRes(int respCode, int msgType, const std::string& text) {}
};

class ICallBackWebReturnParam {
public:
    virtual ~ICallBackWebReturnParam() = default;
    virtual void CallbackWebReturnParam(const std::string& param) {}
};

// Outside logins. Error code 1 is success for some of them and 0 for others: see the login screen.
class ICallBackFaceBookAuth {
public:
    virtual ~ICallBackFaceBookAuth() = default;
    virtual void CallBackFaceBookAuthRt(int errorCode, const std::string& code, const std::string& token) {}
};
class ICallBackLineAuth {
public:
    virtual ~ICallBackLineAuth() = default;
    virtual void CallBackLineAuthRt(int errorCode, const std::string& code, const std::string& token) {}
};
class ICallBackThirdAuth {
public:
    virtual ~ICallBackThirdAuth() = default;
    virtual void CallBackThirdAuth(int errorCode, int thirdType, const std::string& authInfo) {}
};
class ICallBackWXAuth {
public:
    virtual ~ICallBackWXAuth() = default;
    virtual void CallbackWXAuthRt(int result, const std::string& code) {}
};
class ICallBackQQAuth {
public:
    virtual ~ICallBackQQAuth() = default;
    virtual void CallbackQQAuthRt(int result, const std::string&, const std::string&, const std::string&) {}
};

class ICallBackGPS {
public:
    virtual ~ICallBackGPS() = default;
    virtual void CallBackGPSResult(int result, const std::string& json) {}
};
class ICallBackIntoPIP {
public:
    virtual ~ICallBackIntoPIP() = default;
    // The application has become a small picture over others, or a whole screen again.
    virtual void CallBackIntoPip(int state) {}
};
class ICallBackImageTake {
public:
    virtual ~ICallBackImageTake() = default;
    virtual void CallBackImageTake(int result) {}
};
class ICallBackKeyDown {
public:
    virtual ~ICallBackKeyDown() = default;
    virtual void CallBackKeyDown(int key, int action) {}
};
class ICallBackKeyboardHeight {
public:
    virtual ~ICallBackKeyboardHeight() = default;
    virtual void CallbackKeyboardHeightChanged(int lastHeight, int newHeight) {}
};
class ICallBackKeyboardDone {
public:
    virtual ~ICallBackKeyboardDone() = default;
    virtual void CallbackKeyboardDoneAction(int action) {}
};
