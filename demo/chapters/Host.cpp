// What ships: the library itself, in the hands of a host that knows only its exported functions.
#include <cstdlib>

#include "demo/Walk.h"
#include "tests/visit/Visit.h"

void Play(Walk& walk) {
    const Visit files(walk);
    walk.Ship("sound music/vorn_button_click.mp3 0.1");
    const std::string command = "build/release/host build/release/libgamecore.so '" + walk.shipped.Path() +
                                "' '" + walk.writable.Path() +
                                "' build/pictures/host/01-account.png 2>build/host.log";
    walk.Expect(std::system(command.c_str()) == 0, "the host runs the library (see build/host.log)");
}
