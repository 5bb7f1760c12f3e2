/*
 * Connects the page and video widgets with the installed host, which shows them. On stage a view
 * works out its pixels in each frame and tells the host only of changes. Requests go to the host,
 * and answers come back through navigate, finishLoading and report, which call the listeners.
 * Without a host, reportInstead schedules the answer that it would have given.
 */
#include "engine/ui/Media.h"

#include "engine/scene/Director.h"

namespace engine::ui {
namespace {

// Not owned: whoever installs a host keeps it alive until another one, or null, is installed.
MediaHost* s_host = nullptr;

}  // namespace

void MediaHost::install(MediaHost* host) { s_host = host; }
MediaHost* MediaHost::installed() { return s_host; }

// --- place

PlatformView::~PlatformView() {
    // The derived part is already destroyed here, so the host may use the pointer only to find its
    // own entry.
    if (s_host) s_host->forget(this);
}

void PlatformView::show(const Rect& place) {
    if (place == m_place) return;
    m_place = place;
    if (s_host) s_host->place(this, place);
}

void PlatformView::follow(float) {
    bool isSeen = true;
    // One hidden ancestor is enough to hide the view.
    for (const Node* node = this; node && isSeen; node = node->getParent()) isSeen = node->isVisible();
    const Window* window = Director::getInstance()->getWindow();
    if (!isSeen || !window) return show({});
    const Rect box = transformRect({{}, getContentSize()}, getNodeToWorldTransform());
    // Heights grow upwards on stage but downwards in pixels, so the box's top left corner becomes
    // the origin. In a window 600 high at scale 1, a box from 100 to 300 starts at pixel 300 and
    // ends at 500.
    const Vec2 from = window->pointToPixel({box.getMinX(), box.getMaxY()});
    const Vec2 to = window->pointToPixel({box.getMaxX(), box.getMinY()});
    show({from.x, from.y, to.x - from.x, to.y - from.y});
}

void PlatformView::onEnter() {
    Widget::onEnter();
    // A view that enters without a host isn't followed, even if one is installed later, until it
    // enters again.
    if (!s_host) return;
    follow();
    schedule(&PlatformView::follow);
}

void PlatformView::onExit() {
    // Stops following before hiding, and hides while the widget is still on stage.
    unschedule(&PlatformView::follow);
    show({});
    Widget::onExit();
}

void PlatformView::reportInstead(std::function<void()> report) {
    // The key lets stopLoading, pause and stop cancel a report that is still waiting.
    if (!s_host) scheduleOnce([report = std::move(report)](float) { report(); }, 0, "report");
}

// --- pages

void WebView::load(const std::string& url, const std::string& html) {
    m_url = url;
    m_html = html;
    if (s_host) s_host->loadPage(this, url, html);
    reportInstead([this] { finishLoading(true); });
}

void WebView::stopLoading() {
    if (s_host) s_host->stopLoading(this);
    unschedule("report");
}

void WebView::evaluateJS(const std::string& script) {
    if (s_host) s_host->runScript(this, script);
}

bool WebView::navigate(const std::string& url) {
    const RefPtr<Node> self = this;
    // The colon keeps longer schemes apart: "app" matches "app:x" but not "apple:x".
    if (!m_scheme.empty() && url.starts_with(m_scheme + ":")) {
        const PageCallback callback = m_onScript;
        if (callback) callback(this, url);
        return false;
    }
    const StartCallback callback = m_onStart;
    if (callback && !callback(this, url)) return false;
    m_url = url;
    // Otherwise reload would bring back the old HTML under the new address.
    m_html.clear();
    return true;
}

void WebView::finishLoading(bool succeeded) {
    const RefPtr<Node> self = this;
    const PageCallback callback = succeeded ? m_onFinish : m_onFail;
    if (callback) callback(this, m_url);
}

// --- videos

void VideoPlayer::setFileName(const std::string& file) {
    m_file = file;
    if (s_host) s_host->openVideo(this, file);
    reportInstead([this] { report(EventType::Prepared); });
}

void VideoPlayer::play() {
    if (s_host) return s_host->control(this, MediaHost::Command::Play);
    report(EventType::Playing);
    reportInstead([this] { report(EventType::Completed); });
}

void VideoPlayer::pause() {
    if (s_host) return s_host->control(this, MediaHost::Command::Pause);
    unschedule("report");
    report(EventType::Paused);
}

// Without a host this starts over: Playing now, Completed later.
void VideoPlayer::resume() { s_host ? s_host->control(this, MediaHost::Command::Resume) : play(); }

void VideoPlayer::stop() {
    if (s_host) return s_host->control(this, MediaHost::Command::Stop);
    // Cancelled first, so that no Completed follows Stopped.
    unschedule("report");
    report(EventType::Stopped);
}

void VideoPlayer::seekTo(float seconds) {
    if (s_host) s_host->seek(this, seconds);
}

void VideoPlayer::report(EventType type) {
    const RefPtr<Node> self = this;
    // Set before the listener runs, so isPlaying is right inside it. Every event but Playing
    // clears it.
    m_playing = type == EventType::Playing;
    const VideoCallback callback = m_onVideo;
    if (callback) callback(this, type);
}

}  // namespace engine::ui
