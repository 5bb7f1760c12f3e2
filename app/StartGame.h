// The start of the library for hosts that bring a platform of their own.
#pragma once

#include <functional>

// As gamecore_start (see Host.h). `installPlatform` is called once files can be found, and not if the game
// runs already.
bool StartGame(const char* resources, const char* writable, int width, int height, bool draws,
               const std::function<void()>& installPlatform);

// The platform of hosts without Java: a window, and no services of a device.
void InstallHostPlatform();
