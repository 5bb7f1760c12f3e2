// The smallest host: loads the library as a platform application does, gives it a graphics context, and runs
// its frames until the login is on the screen.
//
//   host LIBRARY RESOURCES WRITABLE
#include "app/Host.h"

#include <EGL/egl.h>
#include <EGL/eglext.h>
#include <GLES2/gl2.h>
#include <dlfcn.h>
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

// The screens before the login are white or black.
static int ShowsLogin(void) {
    unsigned char pixel[4] = {0};
    glReadPixels(kWidth / 8, kHeight / 2, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, pixel);
    return pixel[0] != pixel[1] || pixel[1] != pixel[2];
}

int main(int count, char** words) {
    Need(count == 4, "say the library, the folder of shipped files and one to write into");
    library = dlopen(words[1], RTLD_NOW);
    if (!library) Need(0, dlerror());
    CheckExports();
    MakeContextCurrent();
    Need(FIND(gamecore_start)(words[2], words[3], kWidth, kHeight, 1), "the game doesn't start");
    FIND(gamecore_frame)();
    Need(!ShowsLogin(), "the game doesn't wait for its start string");
    FIND(gamecore_start_string)("1");
    for (int frame = 0; frame < kMostFrames && !ShowsLogin(); ++frame) {
        usleep(1000000 / 60);
        FIND(gamecore_frame)();
    }
    Need(ShowsLogin(), "the login doesn't show");

    FIND(gamecore_touch)(0, 1, 5, 5);
    FIND(gamecore_touch)(2, 1, 5, 5);
    FIND(gamecore_key)(0, 0);
    FIND(gamecore_background)();
    FIND(gamecore_foreground)();
    FIND(gamecore_context_renewed)();
    FIND(gamecore_frame)();
    Need(ShowsLogin(), "the login is gone after a moment in the background");
    puts("A host in plain C has loaded the library, which shows the login.");
    return 0;
}
