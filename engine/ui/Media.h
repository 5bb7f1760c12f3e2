// A web page and a video inside the screen. The platform shows them above the picture; without one a page has
// loaded and a video has ended in the next frame on stage, and a test triggers the rest.
#pragma once

#include "engine/ui/Widget.h"

namespace engine::ui {

// Something that the platform shows at the widget's place, while the player would see the widget.
class PlatformView : public Widget {
public:
    ~PlatformView() override;
    void onEnter() override;
    void onExit() override;

protected:
    // What the platform would report, where there is none.
    void reportInstead(std::function<void()> report);

private:
    void follow(float seconds = 0);
    void show(const Rect& place);
    Rect m_place;
};

class WebView : public PlatformView {
public:
    using PageCallback = std::function<void(WebView* view, const std::string& url)>;
    using StartCallback = std::function<bool(WebView* view, const std::string& url)>;
    static WebView* create() { return make<WebView>(); }
    void loadURL(const std::string& url) { load(url, {}); }
    void loadHTMLString(const std::string& html, const std::string& baseUrl = {}) { load(baseUrl, html); }
    void reload() { load(m_url, m_html); }
    void stopLoading();
    void evaluateJS(const std::string& script);
    void setScalesPageToFit(bool fits) { m_scales = fits; }
    bool isScalingPageToFit() const { return m_scales; }
    // Links with this scheme aren't opened, but come to `setOnJSCallback`.
    void setJavascriptInterfaceScheme(const std::string& scheme) { m_scheme = scheme; }
    const std::string& getUrl() const { return m_url; }
    // Whether a link may be opened.
    void setOnShouldStartLoading(StartCallback callback) { m_onStart = std::move(callback); }
    void setOnDidFinishLoading(PageCallback callback) { m_onFinish = std::move(callback); }
    void setOnDidFailLoading(PageCallback callback) { m_onFail = std::move(callback); }
    void setOnJSCallback(PageCallback callback) { m_onScript = std::move(callback); }
    // From the platform or a test: the player has followed a link. Whether the page may open it.
    bool navigate(const std::string& url);
    void finishLoading(bool succeeded);

protected:
    Widget* createCloneInstance() const override { return create(); }

private:
    void load(const std::string& url, const std::string& html);
    std::string m_url, m_html, m_scheme;
    bool m_scales = false;
    StartCallback m_onStart;
    PageCallback m_onFinish, m_onFail, m_onScript;
};

class VideoPlayer : public PlatformView {
public:
    // Screens know them by number. Prepared: the file is there and waits for `play`.
    enum class EventType { Playing, Paused, Stopped, Completed, Prepared };
    using VideoCallback = std::function<void(Ref* player, EventType type)>;
    static VideoPlayer* create() { return make<VideoPlayer>(); }
    void setFileName(const std::string& file);
    void setURL(const std::string& url) { setFileName(url); }
    const std::string& getFileName() const { return m_file; }
    void play();
    void pause();
    void resume();
    void stop();
    void seekTo(float seconds);
    bool isPlaying() const { return m_playing; }
    void setKeepAspectRatioEnabled(bool enabled) { m_keepsRatio = enabled; }
    bool isKeepAspectRatioEnabled() const { return m_keepsRatio; }
    void setFullScreenEnabled(bool enabled) { m_fullScreen = enabled; }
    bool isFullScreenEnabled() const { return m_fullScreen; }
    void addEventListener(VideoCallback callback) { m_onVideo = std::move(callback); }
    // From the platform or a test.
    void report(EventType type);

protected:
    Widget* createCloneInstance() const override { return create(); }

private:
    std::string m_file;
    bool m_playing = false, m_keepsRatio = false, m_fullScreen = false;
    VideoCallback m_onVideo;
};

// What a device installs to show both. It answers through the widgets' own functions, on the main thread.
class MediaHost {
public:
    virtual ~MediaHost() = default;
    // Pixels of the window, from above; an empty place hides the view.
    virtual void place(PlatformView* view, const Rect& pixels) = 0;
    // The view is gone.
    virtual void forget(PlatformView* view) = 0;
    // `html` is empty for a page of the web.
    virtual void loadPage(WebView* view, const std::string& url, const std::string& html) = 0;
    virtual void stopLoading(WebView* view) = 0;
    virtual void runScript(WebView* view, const std::string& script) = 0;
    virtual void openVideo(VideoPlayer* player, const std::string& file) = 0;
    enum class Command { Play, Pause, Resume, Stop };
    virtual void control(VideoPlayer* player, Command command) = 0;
    virtual void seek(VideoPlayer* player, float seconds) = 0;
    static void install(MediaHost* host);
    static MediaHost* installed();
};

}  // namespace engine::ui
