// The smallest host: loads the library as a platform application does, gives it a graphics context, a window,
// sounds, a keyboard and views, and runs its frames. Types an account and its password into the login, enters
// a game that stands upright, and saves a picture of each.
//
//   host LIBRARY RESOURCES WRITABLE PICTURES
#include "app/Host.h"

#include <EGL/egl.h>
#include <EGL/eglext.h>
#include <GLES2/gl2.h>
#include <dlfcn.h>
#include <png.h>
#include <stdio.h>
#include <stdlib.h>
#include <unistd.h>

// The window's two sides, swapped when it turns, and the most frames to wait for the login: 600,
// at least ten seconds at the pace of PlayFrames.
enum { kLong = 1280, kShort = 720, kMostFrames = 600 };

// Set once in main, before the first Find.
static void* library;

// Ends the whole program with code 1 when a condition doesn't hold, so the code after a call can
// rely on it.
static void Need(int holds, const char* what) {
    if (holds) return;
    fprintf(stderr, "host: %s\n", what);
    exit(1);
}

// Never returns null: a missing name ends the program with the loader's own message. dlerror gives
// that message once, so it is asked right after the failed dlsym.
static void* Find(const char* name) {
    void* function = dlsym(library, name);
    if (!function) Need(0, dlerror());
    return function;
}
#define FIND(name) ((__typeof__(&name))Find(#name))

// --- the window

static EGLDisplay display;
static EGLConfig config;
static EGLContext context;
static int width, height, hasQuit;

// A pbuffer keeps the size it was made with, so each new size needs a new surface. The context
// stays the same, and with it the textures and buffers that the game has loaded.
static void OpenWindow(int newWidth, int newHeight) {
    const EGLint size[] = {EGL_WIDTH, newWidth, EGL_HEIGHT, newHeight, EGL_NONE};
    const EGLSurface old = eglGetCurrentSurface(EGL_DRAW),
                     surface = eglCreatePbufferSurface(display, config, size);
    Need(eglMakeCurrent(display, surface, surface, context), "there is no graphics context");
    // The old surface goes only after the new one is current. The first call has no old one.
    if (old != EGL_NO_SURFACE) eglDestroySurface(display, old);
    width = newWidth;
    height = newHeight;
}

// The game calls this through gamecore_window. It is told the new size only when the new surface
// is in place: 720 by 1280 upright, 1280 by 720 otherwise.
static void TurnWindow(int upright) {
    OpenWindow(upright ? kShort : kLong, upright ? kLong : kShort);
    FIND(gamecore_resized)(width, height);
}
// Only notes the wish. The program goes on, which lets it play further after LeaveTheGameAndStay.
static void Quit(void) { hasQuit = 1; }

// Sets the display, the configuration and the context in this order, since each needs the one
// before and OpenWindow needs all three.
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
    const EGLint version[] = {EGL_CONTEXT_CLIENT_VERSION, 2, EGL_NONE};
    EGLint found = 0;
    // Mesa's surfaceless platform needs no window system, which is why the window is an off-screen
    // surface.
    display = eglGetPlatformDisplay(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, NULL);
    // eglChooseConfig also succeeds when nothing matches, so the number found is checked as well.
    Need(eglInitialize(display, NULL, NULL) && eglChooseConfig(display, wanted, &config, 1, &found) && found,
         "this machine can't draw");
    context = eglCreateContext(display, config, EGL_NO_CONTEXT, version);
    OpenWindow(kLong, kShort);
}

// A phone comes in by these.
static void CheckExports(void) {
    // The functions are only looked up, never called; Find ends the program if one is missing.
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

// Called by the game when a field wants input. The field's number also serves as the sign that the
// keyboard is open, and 0 means closed.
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

// The initializers go by position, so their order must be that of the members in app/Host.h.
// Ignoring functions stand in more than one place.
static void LendServices(void) {
    const gamecore_sounds sounds = {OpenSound,    PlaySound,      IgnoreSound,
                                    SetSoundLoop, SetSoundVolume, IgnoreSound};
    const gamecore_window window = {TurnWindow, Quit};
    const gamecore_keyboard keyboard = {OpenKeyboard, CloseKeyboard};
    const gamecore_views views = {PlaceView, IgnoreView, LoadPage,     IgnoreView,
                                  RunScript, OpenVideo,  ControlVideo, SeekVideo};
    FIND(gamecore_use_sounds)(&sounds);
    FIND(gamecore_use_window)(&window);
    FIND(gamecore_use_keyboard)(&keyboard);
    FIND(gamecore_use_views)(&views);
}

// --- what its player does

static void PlayFrames(int count) {
    for (int frame = 0; frame < count; ++frame) {
        // gamecore_frame isn't told how much time has passed, so the sleep keeps the frames at
        // least 16,666 microseconds apart.
        usleep(1000000 / 60);
        FIND(gamecore_frame)();
    }
}

// Presses and releases at the same place with three frames between, then gives the game 30 frames,
// half a second, to react.
static void Tap(float x, float y) {
    FIND(gamecore_touch)(0, 1, x, y);
    PlayFrames(3);
    FIND(gamecore_touch)(2, 1, x, y);
    PlayFrames(30);
}

static void TypeAccount(void) {
    enum { kNumber = 2, kPassword = 3 };
    // A try is two taps of 33 frames each, so 20 tries wait for about 22 seconds. The loop ends as
    // soon as the game calls OpenKeyboard.
    for (int tries = 0; tries < 20 && !fieldOpen; ++tries) {
        Tap(179, 61);   // the button for accounts, once it's there
        Tap(640, 280);  // the first field of its window
    }
    Need(fieldOpen && fieldKind == kNumber, "no field for an account opens the keyboard");
    FIND(gamecore_type)(fieldOpen, "47112");
    FIND(gamecore_delete)(fieldOpen);
    Tap(640, 360);
    // fieldOpen may still be set from the first field, so it's the kind that shows that the second
    // has taken over.
    Need(fieldOpen && fieldKind == kPassword, "no field for a password opens the keyboard");
    FIND(gamecore_type)(fieldOpen, "open123");
    FIND(gamecore_keyboard_closed)(fieldOpen, 1);
    // Only CloseKeyboard clears the field, so the game must have called it before
    // gamecore_keyboard_closed returned; no frame runs in between.
    Need(!fieldOpen, "the game holds on to a closed keyboard");
    Need(soundsPlayed > 0, "a tap makes no sound");
    // Draws the typed text, so that the picture saved next shows it.
    PlayFrames(1);
}

// Presses and releases the back key, waits half a second for the question, and taps its answer,
// until the game calls Quit.
static void LeaveTheGameAndStay(void) {
    enum { kBack = 6 };
    for (int tries = 0; tries < 20 && !hasQuit; ++tries) {
        FIND(gamecore_key)(kBack, 1);
        FIND(gamecore_key)(kBack, 0);
        PlayFrames(30);
        Tap(754, 458);  // yes
    }
    Need(hasQuit, "the host doesn't hear that the player leaves");
}

static void PlayUprightGame(void) {
    Tap(640, 486);  // logs in
    // The game calls TurnWindow within a frame, which changes width and height under this loop. It
    // waits for 60 taps of 33 frames, about 33 seconds.
    for (int tries = 0; tries < 60 && height < width; ++tries)
        Tap(508, 474);  // the game, once the lobby is there
    Need(height > width, "no game turns the window");
    PlayFrames(600);  // it loads
    // From here on the places are those of the upright window; 1216 lies outside the wide one.
    Tap(566, 1216);   // the reels spin
    PlayFrames(300);
}

// Reads the current surface, so it saves what the last frame has drawn.
static void SavePicture(const char* folder, const char* name) {
    // Large enough both ways up, since the two sides only swap: 3,686,400 bytes, static to keep
    // them off the stack.
    static unsigned char pixels[kLong * kShort * 4];
    char file[1000];
    snprintf(file, sizeof(file), "%s/%s.png", folder, name);
    glReadPixels(0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
    // The game's blending may leave see-through pixels in the surface; the picture has to be
    // opaque.
    for (int i = 0; i < kLong * kShort; ++i) pixels[4 * i + 3] = 255;
    png_image picture = {
        .version = PNG_IMAGE_VERSION, .width = width, .height = height, .format = PNG_FORMAT_RGBA};
    // The lowest row comes first.
    Need(png_image_write_to_file(&picture, file, 0, pixels, -4 * width, NULL), "the picture can't be saved");
}

// The screens before the login are white or black.
static int ShowsLogin(void) {
    // Looks at one pixel, an eighth from the left and halfway up. White, black and every grey have
    // three equal parts, so any difference means a coloured screen.
    unsigned char pixel[4] = {0};
    glReadPixels(width / 8, height / 2, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, pixel);
    return pixel[0] != pixel[1] || pixel[1] != pixel[2];
}

int main(int count, char** words) {
    Need(count == 5, "say the library, and the folders of shipped files, to write into, and for pictures");
    // RTLD_NOW resolves the library's functions at once, so one that it lacks fails here and not
    // in the middle of the game.
    library = dlopen(words[1], RTLD_NOW);
    if (!library) Need(0, dlerror());
    CheckExports();
    // Must precede the start, which gets the width and height that are set here.
    MakeContextCurrent();
    LendServices();
    Need(FIND(gamecore_start)(words[2], words[3], width, height, 1), "the game doesn't start");
    // One frame without the start string, after which the login must not show yet.
    FIND(gamecore_frame)();
    Need(!ShowsLogin(), "the game doesn't wait for its start string");
    FIND(gamecore_start_string)("1");
    // Ends at the first frame that shows the login, or gives up after 600.
    for (int frame = 0; frame < kMostFrames && !ShowsLogin(); ++frame) PlayFrames(1);
    Need(ShowsLogin(), "the login doesn't show");

    FIND(gamecore_key)(0, 0);
    FIND(gamecore_background)();
    FIND(gamecore_foreground)();
    // The context is in fact the same one; the game is only told of a new one, and has a single
    // frame to show the login again.
    FIND(gamecore_context_renewed)();
    FIND(gamecore_frame)();
    Need(ShowsLogin(), "the login is gone after a moment in the background");
    LeaveTheGameAndStay();
    TypeAccount();
    SavePicture(words[4], "01-account");
    puts("A host in plain C has loaded the library and typed an account into its login.");
    PlayUprightGame();
    SavePicture(words[4], "02-upright-game");
    puts("A game that stands upright has turned its window, and its reels have spun.");
    return 0;
}
