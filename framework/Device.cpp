/*
 * Creates the one Device on first use, with default answers that can be replaced through the
 * reference.
 */
#include "framework/Device.h"

Device& Device::Get() {
    static Device device{
        .networkState = [] { return 2; },
        .resourceFolder = [] { return std::string(); },
        .convertText = [](std::string_view, const std::string&, const std::string&) { return std::string(); },
    };
    return device;
}
