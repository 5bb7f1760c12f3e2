// Reports how long one frame takes with 2,000 nodes, 200 actions and 200 timers, without drawing and with it.
#include <algorithm>
#include <chrono>
#include <cstdio>

#include "demo/benchmark/Benchmarks.h"
#include "engine/engine.h"

using namespace engine;

namespace {

constexpr int kGroups = 40, kSpritesInGroup = 49, kActions = 200, kTimers = 200, kFrames = 600;

Texture2D* makeTexture() {
    Image image = Image::blank(16, 16);
    std::fill(image.pixels.begin(), image.pixels.end(), 255);
    return Texture2D::create(std::move(image));
}

FiniteTimeAction* makeAction(int kind) {
    switch (kind % 4) {
        case 0: return MoveBy::create(1, Vec2{10, 5});
        case 1: return EaseSineInOut::create(ScaleBy::create(0.7f, 1.2f));
        case 2: return RotateBy::create(2, 90);
        default: return FadeOut::create(0.5f);
    }
}

// Groups of sprites, as screens have them; every tenth one moves, and every tenth one has a timer.
Scene* makeScene(int& calls) {
    Scene* scene = Scene::create();
    const RefPtr<Texture2D> texture = makeTexture();
    int number = 0;
    for (int i = 0; i < kGroups; ++i) {
        Node* group = Node::create();
        group->setPosition(static_cast<float>(i % 8) * 160, static_cast<float>(i / 8) * 144);
        scene->addChild(group);
        for (int j = 0; j < kSpritesInGroup; ++j, ++number) {
            Sprite* sprite = Sprite::createWithTexture(texture);
            sprite->setPosition(static_cast<float>(j % 7) * 20, static_cast<float>(j / 7) * 18);
            group->addChild(sprite);
            if (number < kActions * 9 && number % 9 == 0) {
                FiniteTimeAction* there = makeAction(number);
                sprite->runAction(RepeatForever::create(Sequence::create(there, there->reverse())));
            }
            if (number < kTimers * 9 && number % 9 == 1) {
                sprite->schedule([&calls](float) { ++calls; }, "timer", number % 2 ? 0 : 0.1f);
            }
        }
    }
    return scene;
}

// The average counts: a graphics driver may put off work and do it all in one frame.
void report(const char* what) {
    const auto run = [](int frames) {
        for (int i = 0; i < frames; ++i) Director::getInstance()->step(1 / 60.0f);
    };
    run(kFrames / 10);
    const auto start = std::chrono::steady_clock::now();
    run(kFrames);
    const std::chrono::duration<double, std::milli> passed = std::chrono::steady_clock::now() - start;
    std::printf("The engine alone, one frame %s: %.3f ms\n", what, passed.count() / kFrames);
}

}  // namespace

bool MeasureEngine() {
    int calls = 0;
    Director& director = *Director::getInstance();
    director.setWindow(Window::create("benchmark", {1280, 720}));
    director.replaceScene(makeScene(calls));
    report("without drawing");
    if (!Renderer::createOffscreen(1280, 720)) return false;
    report("with drawing");
    return calls > 0;
}
