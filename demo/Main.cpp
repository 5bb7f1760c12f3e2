#include "demo/Walk.h"
#include "engine/core/Log.h"

int main() {
    engine::setLogSink([](std::string_view) {});  // the walk speaks for itself
    Walk walk("build/pictures");
    ShowEngine(walk);
    ShowWidgets(walk);
    ShowShell(walk);
    ShowTable(walk);
    ShowSlots(walk);
    return walk.Finish();
}
