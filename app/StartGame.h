// The start of the library for hosts that bring a platform of their own.
#pragma once

#include <functional>

// As gamecore_start (see Host.h). `installPlatform` is called only if the game does start, once its files can
// be found.
bool StartGame(const char* resources, const char* writable, int width, int height, bool draws,
               const std::function<void()>& installPlatform);
