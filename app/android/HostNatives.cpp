// How the platform application on Android runs the game: the native methods of its class GameHost. All of
// them are called on the thread that draws, with its context current, and that is the game's main thread.
#include "app/Host.h"
#include "app/StartGame.h"
#include "platform/android/OsApiAndroid.h"

#define HOST(result, method, ...)                                                       \
    extern "C" JNIEXPORT result JNICALL Java_com_kestrova_publicFunc_GameHost_##method( \
        JNIEnv* env, jclass __VA_OPT__(, ) __VA_ARGS__)

// Folders end in "/". Without `draws` nothing is drawn.
HOST(jboolean, nativeStart, jstring resources, jstring writable, jint width, jint height, jboolean draws) {
    const std::string shipped = BytesFromJava(env, resources), files = BytesFromJava(env, writable);
    return StartGame(shipped.c_str(), files.c_str(), width, height, draws,
                     [] { OsApiBase::Install(std::make_unique<OsApiAndroid>()); });
}

HOST(void, nativeFrame) { gamecore_frame(); }
HOST(void, nativeTouch, jint phase, jint finger, jfloat x, jfloat y) { gamecore_touch(phase, finger, x, y); }
HOST(void, nativeKey, jint key, jboolean pressed) { gamecore_key(key, pressed); }
HOST(void, nativeBackground) { gamecore_background(); }
HOST(void, nativeForeground) { gamecore_foreground(); }
HOST(void, nativeContextRenewed) { gamecore_context_renewed(); }
