#include <cstdlib>

#include "demo/Walk.h"
#include "engine/core/Log.h"

// The program demo-shop saves its pictures in build/pictures/shop.
int main(int, char** words) {
    const std::string program = words[0];
    Walk walk("build/pictures/" + program.substr(program.rfind('-') + 1));
    if (!std::getenv("GAMECORE_LOG"))
        engine::setLogSink([](std::string_view) {});  // the walk speaks for itself
    try {
        Play(walk);
    } catch (const std::exception& fault) {
        walk.Expect(false, fault.what());
    }
    return walk.Finish();
}
