/*
 * Opens an OpenGL ES 2 context through EGL and makes it current on the calling thread, with a
 * surface of one pixel in place of a window. The display is shared by the whole process, while
 * each object owns its context and surface. An object is handed out only once its context is
 * current. Destruction therefore frees those two and leaves the display open.
 */
#include "engine/draw/OffscreenContext.h"

#include <EGL/egl.h>
#include <EGL/eglext.h>
#include <GLES2/gl2.h>

#include "engine/core/Log.h"

namespace engine {
namespace {

// The surfaceless platform needs neither a window system nor a device; elsewhere the default display serves.
EGLDisplay openDisplay() {
    // An extension, so it is looked up at run time. If the lookup gives null, the first candidate
    // becomes EGL_NO_DISPLAY and the loop passes over it.
    const auto getPlatformDisplay =
        reinterpret_cast<PFNEGLGETPLATFORMDISPLAYEXTPROC>(eglGetProcAddress("eglGetPlatformDisplayEXT"));
    const EGLDisplay candidates[] = {
        getPlatformDisplay ? getPlatformDisplay(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr)
                           : EGL_NO_DISPLAY,
        eglGetDisplay(EGL_DEFAULT_DISPLAY)};
    for (const EGLDisplay display : candidates) {
        if (display != EGL_NO_DISPLAY && eglInitialize(display, nullptr, nullptr)) return display;
    }
    return EGL_NO_DISPLAY;
}

// Opened once and kept: drivers are slow to load, and unloading one leaks.
EGLDisplay sharedDisplay() {
    // A failure is kept as well: later calls get EGL_NO_DISPLAY without another attempt.
    static const EGLDisplay display = openDisplay();
    return display;
}

}  // namespace

std::unique_ptr<OffscreenContext> OffscreenContext::create() {
    // On an early return the destructor runs on a half-filled object, which is why it tests each
    // handle.
    std::unique_ptr<OffscreenContext> result(new OffscreenContext);
    result->m_display = sharedDisplay();
    if (result->m_display == EGL_NO_DISPLAY) {
        log("no display for a graphics context");
        return nullptr;
    }
    const EGLint wanted[] = {EGL_SURFACE_TYPE, EGL_PBUFFER_BIT, EGL_RENDERABLE_TYPE, EGL_OPENGL_ES2_BIT,
                             EGL_NONE};
    const EGLint version[] = {EGL_CONTEXT_CLIENT_VERSION, 2, EGL_NONE};
    // Drawing goes to a framebuffer object; the surface only makes the context valid.
    const EGLint smallest[] = {EGL_WIDTH, 1, EGL_HEIGHT, 1, EGL_NONE};
    EGLConfig config = nullptr;
    EGLint found = 0;
    eglBindAPI(EGL_OPENGL_ES_API);
    if (eglChooseConfig(result->m_display, wanted, &config, 1, &found) && found > 0) {
        result->m_context = eglCreateContext(result->m_display, config, EGL_NO_CONTEXT, version);
        result->m_surface = eglCreatePbufferSurface(result->m_display, config, smallest);
    }
    if (result->m_context &&
        eglMakeCurrent(result->m_display, result->m_surface, result->m_surface, result->m_context)) {
        return result;
    }
    log("no graphics context: EGL error 0x%x", eglGetError());
    return nullptr;
}

OffscreenContext::~OffscreenContext() {
    if (!m_display) return;
    // EGL puts off destroying a context or surface while it is current, so they are let go first.
    eglMakeCurrent(m_display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
    if (m_surface) eglDestroySurface(m_display, m_surface);
    if (m_context) eglDestroyContext(m_display, m_context);
}

// Without a current context glGetString has nothing to ask and gives null.
bool isAnyContextCurrent() { return glGetString(GL_VERSION) != nullptr; }

}  // namespace engine
