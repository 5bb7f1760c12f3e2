// How the platform application on Android runs the game: the native methods of its class GameHost, and the
// static ones by which it lends the game its sounds, keyboard, pages and videos. All of them are called on
// the thread that draws, with its context current, and that is the game's main thread. What each does is told
// in app/Host.h.
#include "app/Host.h"
#include "app/StartGame.h"
#include "platform/android/OsApiAndroid.h"

#define HOST(result, method, ...)                                                       \
    extern "C" JNIEXPORT result JNICALL Java_com_kestrova_publicFunc_GameHost_##method( \
        JNIEnv* env, jclass __VA_OPT__(, ) __VA_ARGS__)

namespace {

constexpr JavaClass kGameHost("com/kestrova/publicFunc/GameHost");

constexpr gamecore_sounds kSounds{
    .open = [](int sound, const char* file) { kGameHost.Call("openSound", sound, file); },
    .play = [](int sound) { kGameHost.Call("playSound", sound); },
    .pause = [](int sound) { kGameHost.Call("pauseSound", sound); },
    .set_loop = [](int sound, int loops) { kGameHost.Call("setSoundLoop", sound, loops); },
    .set_volume = [](int sound, float volume) { kGameHost.Call("setSoundVolume", sound, volume); },
    .close = [](int sound) { kGameHost.Call("closeSound", sound); },
};

constexpr gamecore_keyboard kKeyboard{
    .open = [](int field, int kind) { kGameHost.Call("openKeyboard", field, kind); },
    .close = [] { kGameHost.Call("closeKeyboard"); },
};

constexpr gamecore_views kViews{
    .place = [](int view, float x, float y, float width,
                float height) { kGameHost.Call("placeView", view, x, y, width, height); },
    .close = [](int view) { kGameHost.Call("closeView", view); },
    .load_page = [](int view, const char* url, const char* html,
                    int fits) { kGameHost.Call("loadPage", view, url, html, fits); },
    .stop_loading = [](int view) { kGameHost.Call("stopLoading", view); },
    .run_script = [](int view, const char* script) { kGameHost.Call("runScript", view, script); },
    .open_video = [](int view, const char* file,
                     int keepsRatio) { kGameHost.Call("openVideo", view, file, keepsRatio); },
    .control_video = [](int view, int command) { kGameHost.Call("controlVideo", view, command); },
    .seek_video = [](int view, float seconds) { kGameHost.Call("seekVideo", view, seconds); },
};

void InstallPlatform() {
    OsApiBase::Install(std::make_unique<OsApiAndroid>());
    gamecore_use_sounds(&kSounds);
    gamecore_use_keyboard(&kKeyboard);
    gamecore_use_views(&kViews);
}

}  // namespace

// Folders end in "/". Without `draws` nothing is drawn.
HOST(jboolean, nativeStart, jstring resources, jstring writable, jint width, jint height, jboolean draws) {
    const std::string shipped = BytesFromJava(env, resources), files = BytesFromJava(env, writable);
    return StartGame(shipped.c_str(), files.c_str(), width, height, draws, InstallPlatform);
}

HOST(void, nativeFrame) { gamecore_frame(); }
HOST(void, nativeResized, jint width, jint height) { gamecore_resized(width, height); }
HOST(void, nativeTouch, jint phase, jint finger, jfloat x, jfloat y) { gamecore_touch(phase, finger, x, y); }
HOST(void, nativeKey, jint key, jboolean pressed) { gamecore_key(key, pressed); }
HOST(void, nativeBackground) { gamecore_background(); }
HOST(void, nativeForeground) { gamecore_foreground(); }
HOST(void, nativeContextRenewed) { gamecore_context_renewed(); }

HOST(void, nativeType, jint field, jstring text) { gamecore_type(field, BytesFromJava(env, text).c_str()); }
HOST(void, nativeDelete, jint field) { gamecore_delete(field); }
HOST(void, nativeKeyboardClosed, jint field, jboolean withReturn) {
    gamecore_keyboard_closed(field, withReturn);
}
HOST(jboolean, nativePageFollows, jint view, jstring url) {
    return gamecore_page_follows(view, BytesFromJava(env, url).c_str()) != 0;
}
HOST(void, nativePageLoaded, jint view, jboolean succeeded) { gamecore_page_loaded(view, succeeded); }
HOST(void, nativeVideoEvent, jint view, jint event) { gamecore_video_event(view, event); }
