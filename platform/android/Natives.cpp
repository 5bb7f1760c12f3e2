// The native methods of the platform application's main class, by which it reports what has happened. They
// come on threads of its own, so each only copies its arguments and leaves the rest to the main thread.
#include "framework/Bytes.h"
#include "platform/android/OsApiAndroid.h"

namespace {

// At most so many bytes of a text.
std::string Text(JNIEnv* env, jstring text, size_t most = 1023) {
    return std::string(CutAtCharacter(BytesFromJava(env, text), most));
}

template <class Effect, class... Values>
void Queue(Effect effect, Values... values) {
    OsApiAndroid::PushJniMsg([=](OsApiAndroid& platform) { (platform.*effect)(values...); });
}

}  // namespace

#define PARAMETERS(...) __VA_OPT__(, ) __VA_ARGS__

// A native method, its parameters, the operation that it leads to, and what that gets.
#define REPORT(method, parameters, operation, ...)                                       \
    extern "C" JNIEXPORT void JNICALL Java_com_kestrova_publicFunc_VornMainApi_##method( \
        JNIEnv* env, jclass PARAMETERS parameters) {                                     \
        Queue(&OsApiAndroid::operation __VA_OPT__(, ) __VA_ARGS__);                      \
    }

// clang-format off
REPORT(nativeWebViewClose, (), CallbackCloseWebView)
REPORT(nativeCallBackWebViewReturnParam, (jstring param), CallbackWebReturnParam, Text(env, param))
REPORT(nativeCallBackHttpsRes, (jint respCode, jint msgType, jstring text),
       CallBackHttpsRes, respCode, msgType, Text(env, text))

REPORT(nativeSendUserData, (jstring info), TakeUserData, Text(env, info))
REPORT(nativeSendSetUserNameAndPwdReq, (jstring user, jstring password),
       SendSetUserNameAndPwd, Text(env, user, 31), Text(env, password, 31), true)
REPORT(nativeCallBackIntentMsg, (jstring user, jstring password, jstring message),
       CallBackIntentMsg, Text(env, user, 31), Text(env, password, 31), Text(env, message))
REPORT(nativeCallBackAfLink, (jint result, jstring code), TakeLinkCode, result, Text(env, code, 63))
REPORT(nativeCallBackInstallPackage, (jstring package, jint a, jint b),
       CallBackListenInstallGame, Text(env, package, 63), a, b)
REPORT(nativeCallBackPipStateChange, (jint state), CallBackIntoPip, state)
REPORT(nativeCallBackGPS, (jint result, jstring json), CallBackGPS, result, Text(env, json))

REPORT(nativeCallBackKeyDown, (jint key, jint action), CallBackKeyDown, key, action)
REPORT(nativeCallBackKeyboardChanged, (jint lastHeight, jint newHeight),
       CallbackKeyboardHeightChanged, lastHeight, newHeight)
REPORT(nativeCallBackImeActionDone, (jint action), CallbackKeyboardDoneAction, action)
REPORT(nativeCallBackImageTake, (jint result), CallBackImageTake, result)

REPORT(nativeSendShareLogByPlatformType, (jint platformType, jint result, jstring transParam),
       SendShareLogByPlatformType, platformType, result, Text(env, transParam))
REPORT(nativeCallBackMessageOpenResult, (jint result), TakeOpenResult, result)
REPORT(nativeRewardedAdLoadLogByPlatformType, (jint a, jint b), SendRewardedAdLogByPlatformType, a, b, "")

REPORT(nativeCallBackVacResult, (jint result, jstring info, jstring failReason, jint returnCode),
       CallBackVacResult, result, Text(env, info, 1020), Text(env, failReason, 1020), returnCode)
REPORT(nativeCallBackMMBCheck, (jint result), CallBackMMBAccountCheck, result)
// The server checks the signature of the purchase data, so these must come whole.
REPORT(nativeCallBackGoogleVacData, (jstring order, jstring data, jstring signature),
       TakePurchase, BytesFromJava(env, order), BytesFromJava(env, data), BytesFromJava(env, signature))

REPORT(nativeCallBackWXAuthReult, (jint result, jstring code), CallbackWXAuthRt, result, Text(env, code, 127))
REPORT(nativeCallBackQQAuthReult, (jint result, jstring a, jstring b, jstring c),
       CallbackQQAuthRt, result, Text(env, a, 127), Text(env, b, 127), Text(env, c, 127))
REPORT(nativeCallBackFBAuthReult, (jint errorCode, jstring code, jstring token),
       CallbackFaceBookAuthRt, errorCode, Text(env, code, 63), Text(env, token))
REPORT(nativeCallBackLineAuthReult, (jint errorCode, jstring code, jstring token),
       CallbackLineAuthRt, errorCode, Text(env, code, 63), Text(env, token, 255))
REPORT(nativeCallBackThirdAuthReult, (jint errorCode, jint thirdType, jstring authInfo),
       CallbackThirdAuthRt, errorCode, thirdType, Text(env, authInfo))

REPORT(nativeCallBackFireBaseMessaging, (jstring token, jint value),
       SendSaveFireBaseInfo, value, Text(env, token, 255))
REPORT(nativeCallBackFireBaseExtraMessage, (jint eventID, jint eventStatus, jint eventTime),
       TakePushExtra, eventID, eventStatus, eventTime)
// clang-format on
