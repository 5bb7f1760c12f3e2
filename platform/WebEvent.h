// What a page outside the application has sent back with the player.
#pragma once

#include <string>
#include <utility>

#include "engine/scene/Event.h"

// The sender of the notification of that name.
struct WebEvent : engine::Ref {
    static constexpr const char* kName = "web_event";

    explicit WebEvent(std::string text) : text(std::move(text)) {}
    static void Post(std::string text) {
        engine::NotificationCenter::getInstance()->postNotification(kName,
                                                                    engine::make<WebEvent>(std::move(text)));
    }

    const std::string text;
};
