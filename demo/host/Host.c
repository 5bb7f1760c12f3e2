// The smallest host: loads the library as a platform application does, gives it a graphics context, sounds, a
// keyboard and views, and runs its frames. Types an account and its password into the login, and saves a
// picture of it.
//
//   host LIBRARY RESOURCES WRITABLE PICTURE
#include "app/Host.h"

#include <EGL/egl.h>
#include <EGL/eglext.h>
#include <GLES2/gl2.h>
#include <dlfcn.h>
#include <png.h>
#include <stdio.h>
#include <stdlib.h>
#include <unistd.h>

enum { kWidth = 1280, kHeight = 720, kMostFrames = 600 };

static void* library;

static void Need(int holds, const char* what) {
    if (holds) return;
    fprintf(stderr, "host: %s\n", what);
    exit(1);
}

static void* Find(const char* name) {
    void* function = dlsym(library, name);
    if (!function) Need(0, dlerror());
    return function;
}
#define FIND(name) ((__typeof__(&name))Find(#name))

static void MakeContextCurrent(void) {
    const EGLint wanted[] = {EGL_SURFACE_TYPE,
                             EGL_PBUFFER_BIT,
                             EGL_RENDERABLE_TYPE,
                             EGL_OPENGL_ES2_BIT,
                             EGL_RED_SIZE,
                             8,
                             EGL_GREEN_SIZE,
                             8,
                             EGL_BLUE_SIZE,
                             8,
                             EGL_ALPHA_SIZE,
                             8,
                             EGL_DEPTH_SIZE,
                             24,
                             EGL_STENCIL_SIZE,
                             8,
                             EGL_NONE};
    const EGLint size[] = {EGL_WIDTH, kWidth, EGL_HEIGHT, kHeight, EGL_NONE};
    const EGLint version[] = {EGL_CONTEXT_CLIENT_VERSION, 2, EGL_NONE};
    const EGLDisplay display =
        eglGetPlatformDisplay(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, NULL);
    EGLConfig config = NULL;
    EGLint found = 0;
    Need(eglInitialize(display, NULL, NULL) && eglChooseConfig(display, wanted, &config, 1, &found) && found,
         "this machine can't draw");
    const EGLSurface surface = eglCreatePbufferSurface(display, config, size);
    const EGLContext context = eglCreateContext(display, config, EGL_NO_CONTEXT, version);
    Need(eglMakeCurrent(display, surface, surface, context), "there is no graphics context");
}

// A phone comes in by these.
static void CheckExports(void) {
    Find("JNI_OnLoad");
    Find("Java_com_kestrova_publicFunc_GameHost_nativeStart");
    Find("Java_com_kestrova_publicFunc_VornMainApi_nativeSendUserData");
}

// --- what it lends the game. A real host plays the sounds, opens its keyboard, and shows pages and videos.

static int soundsPlayed, fieldOpen, fieldKind;

static void OpenSound(int sound, const char* file) {}
static void PlaySound(int sound) { ++soundsPlayed; }
static void IgnoreSound(int sound) {}
static void SetSoundLoop(int sound, int loops) {}
static void SetSoundVolume(int sound, float volume) {}

static void OpenKeyboard(int field, int kind) {
    fieldOpen = field;
    fieldKind = kind;
}
static void CloseKeyboard(void) { fieldOpen = 0; }

static void PlaceView(int view, float x, float y, float width, float height) {}
static void IgnoreView(int view) {}
static void LoadPage(int view, const char* url, const char* html, int fits) {}
static void RunScript(int view, const char* script) {}
static void OpenVideo(int view, const char* file, int keepsRatio) {}
static void ControlVideo(int view, int command) {}
static void SeekVideo(int view, float seconds) {}

static void LendServices(void) {
    const gamecore_sounds sounds = {OpenSound,    PlaySound,      IgnoreSound,
                                    SetSoundLoop, SetSoundVolume, IgnoreSound};
    const gamecore_keyboard keyboard = {OpenKeyboard, CloseKeyboard};
    const gamecore_views views = {PlaceView, IgnoreView, LoadPage,     IgnoreView,
                                  RunScript, OpenVideo,  ControlVideo, SeekVideo};
    FIND(gamecore_use_sounds)(&sounds);
    FIND(gamecore_use_keyboard)(&keyboard);
    FIND(gamecore_use_views)(&views);
}

// --- what its player does

static void PlayFrames(int count) {
    for (int frame = 0; frame < count; ++frame) {
        usleep(1000000 / 60);
        FIND(gamecore_frame)();
    }
}

static void Tap(float x, float y) {
    FIND(gamecore_touch)(0, 1, x, y);
    PlayFrames(3);
    FIND(gamecore_touch)(2, 1, x, y);
    PlayFrames(30);
}

static void TypeAccount(void) {
    enum { kNumber = 2, kPassword = 3 };
    for (int tries = 0; tries < 20 && !fieldOpen; ++tries) {
        Tap(179, 61);   // the button for accounts, once it's there
        Tap(640, 280);  // the first field of its window
    }
    Need(fieldOpen && fieldKind == kNumber, "no field for an account opens the keyboard");
    FIND(gamecore_type)(fieldOpen, "47112");
    FIND(gamecore_delete)(fieldOpen);
    Tap(640, 360);
    Need(fieldOpen && fieldKind == kPassword, "no field for a password opens the keyboard");
    FIND(gamecore_type)(fieldOpen, "open123");
    FIND(gamecore_keyboard_closed)(fieldOpen, 1);
    Need(!fieldOpen, "the game holds on to a closed keyboard");
    Need(soundsPlayed > 0, "a tap makes no sound");
    PlayFrames(1);
}

static void SavePicture(const char* file) {
    static unsigned char pixels[kHeight][kWidth][4];
    glReadPixels(0, 0, kWidth, kHeight, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
    for (int i = 0; i < kWidth * kHeight; ++i) pixels[i / kWidth][i % kWidth][3] = 255;
    png_image picture = {
        .version = PNG_IMAGE_VERSION, .width = kWidth, .height = kHeight, .format = PNG_FORMAT_RGBA};
    // The lowest row comes first.
    Need(png_image_write_to_file(&picture, file, 0, pixels, -4 * kWidth, NULL), "the picture can't be saved");
}

// The screens before the login are white or black.
static int ShowsLogin(void) {
    unsigned char pixel[4] = {0};
    glReadPixels(kWidth / 8, kHeight / 2, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, pixel);
    return pixel[0] != pixel[1] || pixel[1] != pixel[2];
}

int main(int count, char** words) {
    Need(count == 5, "say the library, the folder of shipped files, one to write into, and a picture");
    library = dlopen(words[1], RTLD_NOW);
    if (!library) Need(0, dlerror());
    CheckExports();
    MakeContextCurrent();
    LendServices();
    Need(FIND(gamecore_start)(words[2], words[3], kWidth, kHeight, 1), "the game doesn't start");
    FIND(gamecore_frame)();
    Need(!ShowsLogin(), "the game doesn't wait for its start string");
    FIND(gamecore_start_string)("1");
    for (int frame = 0; frame < kMostFrames && !ShowsLogin(); ++frame) PlayFrames(1);
    Need(ShowsLogin(), "the login doesn't show");

    FIND(gamecore_key)(0, 0);
    FIND(gamecore_background)();
    FIND(gamecore_foreground)();
    FIND(gamecore_context_renewed)();
    FIND(gamecore_frame)();
    Need(ShowsLogin(), "the login is gone after a moment in the background");
    TypeAccount();
    SavePicture(words[4]);
    puts("A host in plain C has loaded the library and typed an account into its login.");
    return 0;
}
