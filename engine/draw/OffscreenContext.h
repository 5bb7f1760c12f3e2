// A graphics context without a window, for desktops, tests and servers.
#pragma once

#include <memory>

namespace engine {

class OffscreenContext {
public:
    // Current from then on. Null if the machine has no OpenGL ES 2.
    static std::unique_ptr<OffscreenContext> create();
    ~OffscreenContext();

private:
    OffscreenContext() = default;
    void* m_display = nullptr;
    void* m_surface = nullptr;
    void* m_context = nullptr;
};

// Whether this thread has a context to draw with, whoever has made it.
bool isAnyContextCurrent();

}  // namespace engine
