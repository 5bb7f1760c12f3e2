package com.kestrova.publicFunc;

import java.lang.reflect.Method;
import java.lang.reflect.Modifier;
import java.nio.charset.Charset;

/** Plays the platform application: notes what the library calls, and reports what a test wants reported. */
final class VornMainApi {
    static native void nativeWebViewClose();
    static native void nativeSendShareLogByPlatformType(int platformType, int result, String transParam);
    static native void nativeSendUserData(String info);
    static native void nativeSendSetUserNameAndPwdReq(String userName, String password);
    static native void nativeCallBackImageTake(int result);
    static native void nativeCallBackKeyboardChanged(int lastHeight, int newHeight);
    static native void nativeCallBackIntentMsg(String userName, String password, String msg);
    static native void nativeCallBackWebViewReturnParam(String param);
    static native void nativeCallBackKeyDown(int key, int action);
    static native void nativeCallBackVacResult(int result, String info, String failReason, int returnCode);
    static native void nativeCallBackMMBCheck(int result);
    static native void nativeCallBackHttpsRes(int respCode, int msgType, String resMsg);
    static native void nativeCallBackInstallPackage(String packageName, int a, int b);
    static native void nativeCallBackImeActionDone(int action);
    static native void nativeCallBackWXAuthReult(int result, String code);
    static native void nativeCallBackQQAuthReult(int result, String a, String b, String c);
    static native void nativeCallBackGPS(int result, String json);
    static native void nativeCallBackFBAuthReult(int errorCode, String code, String token);
    static native void nativeCallBackThirdAuthReult(int errorCode, int thirdType, String authInfo);
    static native void nativeCallBackLineAuthReult(int errorCode, String code, String token);
    static native void nativeCallBackGoogleVacData(String orderNo, String purchaseData, String dataSignature);
    static native void nativeRewardedAdLoadLogByPlatformType(int a, int b);
    static native void nativeCallBackFireBaseMessaging(String token, int value);
    static native void nativeCallBackMessageOpenResult(int result);
    static native void nativeCallBackAfLink(int result, String linkCode);
    static native void nativeCallBackFireBaseExtraMessage(int eventID, int eventStatus, int eventTime);
    static native void nativeCallBackPipStateChange(int state);

    static void load(String library) { System.load(library); }

    /**
     * Calls the native method of this name on a thread of its own. Whole numbers are 1, 2, 3 in their order, texts
     * are the given one followed by a, b, c.
     */
    static void report(String name, String text) throws Exception {
        Throwable[] failure = new Throwable[1];
        Thread thread = new Thread(() -> {
            try {
                for (Method method : VornMainApi.class.getDeclaredMethods()) {
                    if (Modifier.isNative(method.getModifiers()) && method.getName().equals(name)) {
                        method.invoke(null, arguments(method, text));
                        return;
                    }
                }
                throw new NoSuchMethodException(name);
            } catch (Throwable thrown) {
                failure[0] = thrown;
            }
        });
        thread.start();
        thread.join();
        if (failure[0] != null) throw new Exception(failure[0]);
    }

    private static Object[] arguments(Method method, String text) {
        Class<?>[] types = method.getParameterTypes();
        Object[] values = new Object[types.length];
        int number = 0;
        char letter = 'a';
        for (int i = 0; i < types.length; ++i) {
            if (types[i] == int.class) values[i] = ++number;
            else values[i] = text + letter++;
        }
        return values;
    }

    static byte[] convertToPointedCode(String from, String to, byte[] text) throws Exception {
        return new String(text, Charset.forName(from)).getBytes(to);
    }

    static String GetNetStatusName() { return Calls.of("GetNetStatusName"); }
    static String GetOsVersion() { return Calls.of("GetOsVersion"); }
    static String GetSelfVersion() { return Calls.of("GetSelfVersion"); }
    static String GetNetWorkOperator() { return Calls.of("GetNetWorkOperator"); }
    static String GetIMSI() { return Calls.of("GetIMSI"); }
    static String CanSendSMS() { return Calls.of("CanSendSMS"); }
    static String GetScreenOrientation() { return Calls.of("GetScreenOrientation"); }
    static String GetScreenHeight() { return Calls.of("GetScreenHeight"); }
    static String GetScreenWidth() { return Calls.of("GetScreenWidth"); }
    static String GetKeybordHeight() { return Calls.of("GetKeybordHeight"); }
    static String GetDevicePower() { return Calls.of("GetDevicePower"); }
    static String GetMacAddr() { return Calls.of("GetMacAddr"); }
    static String GetWifiMac() { return Calls.of("GetWifiMac"); }
    static String GetIMEI() { return Calls.of("GetIMEI"); }
    static String GetSDResPath() { return Calls.of("GetSDResPath"); }
    static String GetPhoneNum() { return Calls.of("GetPhoneNum"); }
    static String GetDeviceUserName() { return Calls.of("GetDeviceUserName"); }
    static String GetDeviceManufacturer() { return Calls.of("GetDeviceManufacturer"); }
    static String GetICCID() { return Calls.of("GetICCID"); }
    static String GetSelfPackageName() { return Calls.of("GetSelfPackageName"); }
    static String GetContactInfo() { return Calls.of("GetContactInfo"); }
    static String GetSysLanguageName() { return Calls.of("GetSysLanguageName"); }
    static String GetCountryName() { return Calls.of("GetCountryName"); }
    static String RestartApplication() { return Calls.of("RestartApplication"); }
    static String ReportDeviceActivate() { return Calls.of("ReportDeviceActivate"); }
    static String GetSysClipBoardText() { return Calls.of("GetSysClipBoardText"); }
    static String GetImagePhotoPath() { return Calls.of("GetImagePhotoPath"); }
    static String getOpenGLVersion() { return Calls.of("getOpenGLVersion"); }
    static String getMetaInfo(String a) { return Calls.of("getMetaInfo", a); }
    static String CheckNickNameCorrect(String a) { return Calls.of("CheckNickNameCorrect", a); }
    static String GetXuNiJiState(String a) { return Calls.of("GetXuNiJiState", a); }
    static String CanOpenApp(String a) { return Calls.of("CanOpenApp", a); }
    static String GetAppVersionRt(String a) { return Calls.of("GetAppVersionRt", a); }
    static String GetAppVersionCode(String a) { return Calls.of("GetAppVersionCode", a); }
    static String DeleteLowVerRes(String a) { return Calls.of("DeleteLowVerRes", a); }
    static String SetJWDBase(String a) { return Calls.of("SetJWDBase", a); }
    static String GetAesEncryptStr(String a, String b) { return Calls.of("GetAesEncryptStr", a, b); }
    static String InstallExtraPatch(String a, String b) { return Calls.of("InstallExtraPatch", a, b); }
    static String OpenApp(String a, String b, String c, String d, String e) { return Calls.of("OpenApp", a, b, c, d, e); }
    static void SetScreenOrientation(String a) { Calls.of("SetScreenOrientation", a); }
    static void GameExit(String a) { Calls.of("GameExit", a); }
    static void OpenBrowser(String a) { Calls.of("OpenBrowser", a); }
    static void InstallApp(String a) { Calls.of("InstallApp", a); }
    static void GetImageFromLocal(String a) { Calls.of("GetImageFromLocal", a); }
    static void GetImageFromCamera(String a) { Calls.of("GetImageFromCamera", a); }
    static void SetInputString(String a) { Calls.of("SetInputString", a); }
    static void DeleteTempApkFile(String a) { Calls.of("DeleteTempApkFile", a); }
    static void SetInterceptSmsContent(String a) { Calls.of("SetInterceptSmsContent", a); }
    static void CopyTextToSysClipBoard(String a) { Calls.of("CopyTextToSysClipBoard", a); }
    static void SendSMS(String a, String b) { Calls.of("SendSMS", a, b); }
    static void SendHttpsReq(String a, String b) { Calls.of("SendHttpsReq", a, b); }
    static void ReportEventLogin(String a, String b) { Calls.of("ReportEventLogin", a, b); }
    static void ReportEventLogout(String a, String b) { Calls.of("ReportEventLogout", a, b); }
    static void SendImageToSysPhoto(String a, String b) { Calls.of("SendImageToSysPhoto", a, b); }
    static void OpenWebView(String a, String b, String c) { Calls.of("OpenWebView", a, b, c); }
    static void StartListenInstallPackage(String a, String b, String c) { Calls.of("StartListenInstallPackage", a, b, c); }
    static void ReportEventRegister(String a, String b, String c) { Calls.of("ReportEventRegister", a, b, c); }
    static void ReportIntoGame(String a, String b, String c) { Calls.of("ReportIntoGame", a, b, c); }
    static void ReportIntoActivity(String a, String b, String c) { Calls.of("ReportIntoActivity", a, b, c); }
    static void ReportShare(String a, String b, String c) { Calls.of("ReportShare", a, b, c); }
    static void ShowOSMsg(String a, String b, String c, String d) { Calls.of("ShowOSMsg", a, b, c, d); }
    static void OpenWebViewWithSize(String a, String b, String c, String d) { Calls.of("OpenWebViewWithSize", a, b, c, d); }
    static void ReportEndGame(String a, String b, String c, String d) { Calls.of("ReportEndGame", a, b, c, d); }
    static void ReportEventOrder(String a, String b, String c, String d, String e) { Calls.of("ReportEventOrder", a, b, c, d, e); }
}
