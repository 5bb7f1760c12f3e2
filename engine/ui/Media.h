// A web page and a video inside the screen. The platform shows them; without one a page reports at once that it
// has loaded, a video that it has ended, and a test triggers the rest.
#pragma once

#include "engine/ui/Widget.h"

namespace engine::ui {

class WebView : public Widget {
public:
    using PageCallback = std::function<void(WebView* view, const std::string& url)>;
    WebView();
    ~WebView() override;
    static WebView* create() { return make<WebView>(); }
    void loadURL(const std::string& url);
    void loadHTMLString(const std::string& html, const std::string& baseUrl = {});
    void reload();
    void stopLoading();
    void evaluateJS(const std::string& script);
    void setScalesPageToFit(bool fits);
    // Links with this scheme come to `onJSCallback` instead of being opened.
    void setJavascriptInterfaceScheme(const std::string& scheme) { m_scheme = scheme; }
    const std::string& getUrl() const { return m_url; }
    void setOnShouldStartLoading(std::function<bool(WebView*, const std::string&)> callback) { m_onStart = std::move(callback); }
    void setOnDidFinishLoading(PageCallback callback) { m_onFinish = std::move(callback); }
    void setOnDidFailLoading(PageCallback callback) { m_onFail = std::move(callback); }
    void setOnJSCallback(PageCallback callback) { m_onScript = std::move(callback); }
    // From the platform or a test: the page wants to go there; whether it may.
    bool navigate(const std::string& url);
    void finishLoading(bool succeeded);

private:
    std::string                                       m_url, m_scheme;
    std::function<bool(WebView*, const std::string&)> m_onStart;
    PageCallback                                      m_onFinish, m_onFail, m_onScript;
};

class VideoPlayer : public Widget {
public:
    enum class EventType { Playing, Paused, Stopped, Completed };
    using VideoCallback = std::function<void(Ref* player, EventType type)>;
    VideoPlayer();
    ~VideoPlayer() override;
    static VideoPlayer* create() { return make<VideoPlayer>(); }
    void setFileName(const std::string& file) { m_file = file; }
    void setURL(const std::string& url) { m_file = url; }
    void play();
    void pause();
    void resume();
    void stop();
    void seekTo(float seconds);
    bool isPlaying() const { return m_playing; }
    void setKeepAspectRatioEnabled(bool enabled) { m_keepsRatio = enabled; }
    void setFullScreenEnabled(bool enabled) { m_fullScreen = enabled; }
    void addEventListener(VideoCallback callback) { m_onVideo = std::move(callback); }
    // From the platform or a test.
    void report(EventType type);

private:
    std::string   m_file;
    bool          m_playing = false, m_keepsRatio = false, m_fullScreen = false;
    VideoCallback m_onVideo;
};

// What a device installs to show both. Places are pixels of the window, from above.
class MediaHost {
public:
    virtual ~MediaHost() = default;
    virtual void showWeb(WebView* view, const Rect& place) = 0;
    virtual void hideWeb(WebView* view) = 0;
    virtual void evaluate(WebView* view, const std::string& script) = 0;
    virtual void showVideo(VideoPlayer* player, const std::string& file, const Rect& place) = 0;
    virtual void controlVideo(VideoPlayer* player, const std::string& command) = 0;
    static void install(MediaHost* host);
    static MediaHost* installed();
};

}  // namespace engine::ui
