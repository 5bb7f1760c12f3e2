// The application as the platform starts, pauses and resumes it.
#pragma once

#include <string>

namespace engine {

// Bits of the graphics context that the platform is asked for.
struct ContextAttributes {
    int red = 8, green = 8, blue = 8, alpha = 8, depth = 24, stencil = 8;
};

enum class Orientation { Landscape, Portrait };

// The application derives from it. The platform makes one, starts it, then drives frames.
class Application {
public:
    Application();
    virtual ~Application();
    static Application* getInstance();

    virtual ContextAttributes contextAttributes() const { return {}; }
    // The first scene is to be set here; false ends the start.
    virtual bool applicationDidFinishLaunching() = 0;
    virtual void applicationDidEnterBackground() = 0;
    virtual void applicationWillEnterForeground() = 0;

    // From the platform: calls the hook and posts the engine's own event.
    void enterBackground();
    void enterForeground();
    // The graphics context was lost and made anew.
    void rendererRecreated();

    // Turns the window: its longer side becomes the wide or the high one, and the design size follows.
    static void setOrientation(Orientation orientation);
    static Orientation getOrientation();
};

}  // namespace engine
