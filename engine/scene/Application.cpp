#include "engine/scene/Application.h"

#include "engine/draw/Renderer.h"
#include "engine/draw/Texture.h"
#include "engine/files/UserDefault.h"
#include "engine/scene/Director.h"

namespace engine {
namespace {

Application* g_application = nullptr;

}  // namespace

Application::Application() { g_application = this; }
Application::~Application() { g_application = nullptr; }
Application* Application::getInstance() { return g_application; }

void Application::enterBackground() {
    applicationDidEnterBackground();
    Director::getInstance()->getEventDispatcher()->dispatchCustomEvent(kEventComeToBackground);
    if (Renderer::getInstance()) Texture2D::keepDrawnPictures();
    UserDefault::getInstance()->saveNow();
}

void Application::enterForeground() {
    applicationWillEnterForeground();
    Director::getInstance()->getEventDispatcher()->dispatchCustomEvent(kEventComeToForeground);
}

void Application::setOrientation(Orientation orientation) {
    Window* window = Director::getInstance()->getWindow();
    if (!window || getOrientation() == orientation) return;
    const Size frame = window->getFrameSize();
    window->turn(frame.height, frame.width);
}

Orientation Application::getOrientation() {
    const Window* window = Director::getInstance()->getWindow();
    const Size frame = window ? window->getFrameSize() : Size{1, 0};
    return frame.height > frame.width ? Orientation::Portrait : Orientation::Landscape;
}

}  // namespace engine
