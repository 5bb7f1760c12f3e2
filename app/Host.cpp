/*
 * Starts the game for a host and passes the host's calls on to the engine. StartGame sets the
 * folders first, then the platform, the window and the rooms, and makes the application last.
 * g_application is the sign that all this is done: frames, touches, keys and the other events do
 * nothing while it is null. Only the start string is taken earlier.
 */
#include "app/Host.h"

#include <unistd.h>

#include "app/GameApplication.h"
#include "app/Rooms.h"
#include "app/ScreenShape.h"
#include "app/SearchPaths.h"
#include "app/StartGame.h"
#include "engine/draw/OffscreenContext.h"
#include "framework/ConfigStore.h"
#include "framework/Paths.h"
#include "platform/OsApiBase.h"

namespace {

// To the end of the process, like all that the game has one of.
GameApplication* g_application = nullptr;

// A start refused here has set neither folders nor window, so the host can put things right and
// call again.
bool CanRun(const std::string& writable, bool draws) {
    if (!CheckLocalDir(writable + "/") || access(writable.c_str(), W_OK) != 0) {
        log("no start: the folder [%s] can't be written to", writable.c_str());
        return false;
    }
    if (draws && !isAnyContextCurrent()) {
        log("no start: there is no graphics context to draw with");
        return false;
    }
    return true;
}

}  // namespace

bool StartGame(const char* resources, const char* writable, int width, int height, bool draws,
               const std::function<void()>& installPlatform) {
    if (g_application || !resources || !writable || width <= 0 || height <= 0) return false;
    if (!CanRun(writable, draws)) return false;
    FileUtils* files = FileUtils::getInstance();
    files->setWritablePath(writable);
    files->setDefaultResourceRootPath(resources);
    // Replaces the whole list, so AddGameResPath below adds to a list that holds the shipped files
    // alone.
    files->setSearchPaths({files->getDefaultResourceRootPath()});
    UserDefault::getInstance()->reload();
    ClearConfInfo();  // what was looked for without the folders
    installPlatform();
    AddGameResPath();
    // Tried before there is a window or an application: without the sizes of the screens nothing
    // could be laid out.
    if (!ScreenShape::HasDesign()) return false;
    Director::getInstance()->setWindow(
        Window::create("game", {static_cast<float>(width), static_cast<float>(height)}));
    if (draws) Renderer::adoptCurrentContext(width, height);
    RegisterRooms();
    // Set before the launch, so a further start is refused from here on, whatever the launch
    // returns.
    g_application = new GameApplication;
    return g_application->applicationDidFinishLaunching();
}

int gamecore_start(const char* resources, const char* writable, int width, int height, int draws) {
    return StartGame(resources, writable, width, height, draws != 0, InstallHostPlatform);
}

// Doesn't ask for g_application, as the text may come before the start. It is kept in the platform
// object of that moment, from which InstallHostPlatform carries it over.
void gamecore_start_string(const char* text) { OsApiBase::shareOsApi()->m_strUserData = text ? text : ""; }

void gamecore_frame() {
    if (g_application) Director::getInstance()->mainLoop();
}

void gamecore_resized(int width, int height) {
    if (!g_application || width <= 0 || height <= 0) return;
    Director::getInstance()->getWindow()->setFrameSize(static_cast<float>(width), static_cast<float>(height));
}

// One finger for each call. A phase other than 0 to 3 matches no case and is ignored.
void gamecore_touch(int phase, int finger, float x, float y) {
    if (!g_application) return;
    Window& window = *Director::getInstance()->getWindow();
    switch (phase) {
        case 0: return window.touchesBegin({finger}, {{x, y}});
        case 1: return window.touchesMove({finger}, {{x, y}});
        case 2: return window.touchesEnd({finger}, {{x, y}});
        case 3: return window.touchesCancel({finger}, {{x, y}});
    }
}

void gamecore_key(int key, int pressed) {
    if (g_application) Director::getInstance()->getEventDispatcher()->dispatchKey(key, pressed != 0);
}

void gamecore_background() {
    if (g_application) g_application->enterBackground();
}

void gamecore_foreground() {
    if (g_application) g_application->enterForeground();
}

void gamecore_context_renewed() {
    if (g_application) g_application->rendererRecreated();
}
