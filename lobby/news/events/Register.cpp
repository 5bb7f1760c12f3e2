/*
 * Connects the board of events to the lobby through function hooks and a window factory, so that
 * callers needn't know its class.
 */
#include "framework/Windows.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/hooks/NewsHooks.h"
#include "lobby/news/events/VKEventLayer.h"

void RegisterLobbyNewsEvents() {
    VK_LogicLayer::m_isEventForPlayer = VKEventLayer::CheckEvent;
    VK_LogicLayer::m_hearOfLobbyEvents = VKEventLayer::DownloadEvent;
    NewsHooks::hasNewEvent = VKEventLayer::IfHaveNewEvent;
    // Whoever asks opens the board if it's due.
    NewsHooks::eventsAreDue = [] {
        const bool isDue = VKEventLayer::IfPopEventLayer();
        // Recorded when asked, before the board opens, so asking again the same day finds no daily
        // event due.
        if (isDue) VKEventLayer::RecordPopUp();
        return isDue;
    };
    Windows::Add(windows::kEvents,
                 [](const WindowRequest& request) { return make<VKEventLayer>(request.kind); });
}
