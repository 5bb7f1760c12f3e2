#include "tests/kit/Stage.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <optional>
#include <stdexcept>

#include "common/animation/SpineCache.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Capture.h"
#include "engine/draw/Renderer.h"
#include "engine/files/FileUtils.h"
#include "engine/files/UserDefault.h"
#include "engine/text/Label.h"
#include "framework/ConfigStore.h"
#include "framework/PZGameScene.h"
#include "tests/kit/FrameWatch.h"
#include "tests/kit/Outside.h"

using namespace engine;

namespace {

constexpr float kFrame = 1 / 60.0f;
constexpr int64_t kStart = 1705320000000;  // noon of 15 January 2024, UTC

Director& director() { return *Director::getInstance(); }

// The new stage's window comes first: scenes take its size.
Scene* OpenWindow() {
    director().setWindow(Window::create("test", {1280, 720}));
    return PZGameScene::create();
}

std::string OwnText(const Node& node) {
    if (const auto* label = dynamic_cast<const Label*>(&node)) return label->getString();
    return {};
}

// Calls `visit` for all that the player sees, in the order in which it is drawn: what comes last lies in
// front.
void VisitSeen(Node& node, const std::function<void(Node&)>& visit) {
    if (!node.isVisible() || !node.isRunning()) return;
    const auto& children = node.getChildren();
    const auto isBehind = [](const RefPtr<Node>& child) { return child->getLocalZOrder() < 0; };
    const auto front = std::find_if_not(children.begin(), children.end(), isBehind);
    std::for_each(children.begin(), front, [&](const auto& child) { VisitSeen(*child, visit); });
    visit(node);
    for (const auto& part : node.getParts()) VisitSeen(*part, visit);
    std::for_each(front, children.end(), [&](const auto& child) { VisitSeen(*child, visit); });
}

Vec2 MiddleOf(const Node* node) {
    const Size size = node->getContentSize();
    return nodeToWindow(*node, {size.width / 2, size.height / 2});
}

}  // namespace

Stage::Stage() : scene(OpenWindow()) {
    // Software drawing without threads of its own: they would still be ending while the leak checker looks.
    setenv("LP_NUM_THREADS", "0", 0);
    setenv("MESA_SHADER_CACHE_DISABLE", "true", 0);
    setLogSink([this](std::string_view line) {
        std::fprintf(stderr, "%.*s\n", static_cast<int>(line.size()), line.data());
        const std::lock_guard lock(m_logLock);
        m_log.emplace_back(line);
    });
    FileUtils& files = *FileUtils::getInstance();
    files.setWritablePath(writable.Path());
    files.setDefaultResourceRootPath(shipped.Path());
    files.setSearchPaths({shipped.Path()});
    UserDefault::getInstance()->reload();
    setenv("TZ", "UTC", 1);
    tzset();
    Clock::simulate(kStart);
    Random::seed(1);
    director().runWithScene(scene);
    director().step(0);
}

Stage::~Stage() {
    director().resume();
    director().setTimeScale(1);
    director().runWithScene(Scene::create());
    director().step(0);
    director().setWindow(nullptr);
    SpineCache::GetInstance()->ClearCache();  // its pictures go with the renderer
    Renderer::destroy();
    UserDefault::getInstance()->saveNow();  // its folder goes
    FinishConfFlushes();
    Clock::useRealTime();
    setLogSink({});
}

void Stage::Step(int frames) {
    for (int i = 0; i < frames; ++i) {
        outside::Settle();
        Clock::advance(kFrame);
        FrameWatch::Count([] { director().step(kFrame); });
        FrameWatch::EndFrame();
    }
    outside::Settle();
}

void Stage::StepSeconds(float seconds) { Step(static_cast<int>(std::lround(seconds / kFrame))); }

bool Stage::RunUntil(const std::function<bool()>& condition, float limitSeconds) {
    for (float passed = 0; passed <= limitSeconds; passed += kFrame) {
        if (condition()) return true;
        Step();
    }
    return condition();
}

void Stage::PutFinger(TouchPhase phase, const Vec2& point) {
    constexpr int kFinger = 0;
    // What comes before the next frame was meant for what was there before a blocking call.
    if (phase == TouchPhase::Began && director().hasWaited()) Step();
    Window& window = *director().getWindow();
    const Vec2 pixel = window.pointToPixel(point);
    FrameWatch::Count([&] {
        switch (phase) {
            case TouchPhase::Began: return window.touchesBegin({kFinger}, {pixel});
            case TouchPhase::Moved: return window.touchesMove({kFinger}, {pixel});
            case TouchPhase::Ended: return window.touchesEnd({kFinger}, {pixel});
            case TouchPhase::Cancelled: return window.touchesCancel({kFinger}, {pixel});
        }
    });
}

void Stage::TapAt(const Vec2& point) {
    PutFinger(TouchPhase::Began, point);
    Step(3);
    PutFinger(TouchPhase::Ended, point);
    Step();
}

void Stage::Tap(Node* node) {
    if (!node || !node->isRunning()) throw std::runtime_error("Tap: the node isn't on stage");
    TapAt(MiddleOf(node));
}

void Stage::Drag(const Vec2& from, const Vec2& to, float seconds) {
    const int frames = std::max(1, static_cast<int>(std::lround(seconds / kFrame)));
    PutFinger(TouchPhase::Began, from);
    for (int i = 1; i <= frames; ++i) {
        Step();
        PutFinger(TouchPhase::Moved, from.lerp(to, static_cast<float>(i) / static_cast<float>(frames)));
    }
    PutFinger(TouchPhase::Ended, to);
    Step();
}

void Stage::Drag(Node* node, const Vec2& by, float seconds) {
    if (!node || !node->isRunning()) throw std::runtime_error("Drag: the node isn't on stage");
    const Vec2 from = MiddleOf(node);
    Drag(from, from + by, seconds);
}

void Stage::PressBack() {
    director().getEventDispatcher()->dispatchKey(kKeyBack, true);
    Step(3);
    director().getEventDispatcher()->dispatchKey(kKeyBack, false);
    Step();
}

void Stage::Type(std::string_view shown, const std::string& text) {
    Tap(shown);
    if (!ui::Keyboard::current()) throw std::runtime_error("no field takes letters: " + std::string(shown));
    ui::Keyboard::current()->typeText(text);
    Step();
}

void Stage::CloseKeyboard() {
    if (ui::Keyboard::current()) ui::Keyboard::current()->closeKeyboard();
    Step();
}

Node* Stage::Find(std::string_view name) const {
    Node *named = nullptr, *showing = nullptr;
    VisitSeen(*director().getRunningScene(), [&](Node& node) {
        if (node.getName() == name) named = &node;
        if (OwnText(node) == name) showing = &node;
    });
    return named ? named : showing;
}

Node* Stage::Need(std::string_view name) const {
    if (Node* node = Find(name)) return node;
    throw std::runtime_error("the player sees nothing called " + std::string(name));
}

std::string Stage::TextOf(std::string_view name) const {
    std::string text;
    VisitSeen(*Need(name), [&text](Node& node) {
        if (text.empty()) text = OwnText(node);
    });
    return text;
}

bool Stage::Screenshot(const std::string& path) {
    const char* const folder = std::getenv("GAMECORE_PICTURES");
    const std::string place = folder ? std::string(folder) + "/" : writable.Path();
    const Size size = director().getWindow()->getFrameSize();
    if (!Renderer::getInstance()) {
        if (!Renderer::createOffscreen(static_cast<int>(size.width), static_cast<int>(size.height)))
            return false;
        Renderer::getInstance()->setDrawsEveryFrame(false);
    }
    std::optional<bool> isSaved;
    captureScreen([&](bool saved, const std::string&) { isSaved = saved; },
                  path.find('/') == std::string::npos ? place + path : path);
    RunUntil([&] { return isSaved.has_value(); });
    return isSaved.value_or(false);
}

bool Stage::HasLogged(std::string_view part) const {
    const std::lock_guard lock(m_logLock);
    return std::any_of(m_log.begin(), m_log.end(),
                       [part](const std::string& line) { return line.find(part) != std::string::npos; });
}
