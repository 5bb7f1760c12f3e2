#include "demo/Walk.h"
#include "engine/core/Log.h"

int main() {
    Walk walk("build/pictures");
    engine::setLogSink([](std::string_view) {});  // the walk speaks for itself
    ShowEngine(walk);
    ShowWidgets(walk);
    ShowShell(walk);
    ShowTable(walk);
    return walk.Finish();
}
