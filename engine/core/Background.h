// Work that would hold up a frame, such as decoding pictures.
#pragma once

#include <functional>

namespace engine {

class Background {
public:
    // `work` runs on a thread that all of them share, in the order asked; then `done` runs, and goes, on the
    // main thread.
    static void run(std::function<void()> work, std::function<void()> done);
    // How many the thread hasn't finished yet.
    static int underWay();
};

}  // namespace engine
