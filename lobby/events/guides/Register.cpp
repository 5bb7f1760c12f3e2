#include "framework/Windows.h"
#include "lobby/events/guides/QvGameActiGuideLayer.h"
#include "lobby/events/guides/VK_QvAwardChangeGuideLayer.h"

void RegisterLobbyEventsGuides() {
    // text: its picture
    Windows::Add("activity_guide", [](const WindowRequest& request) {
        auto* guide = make<QvGameActiGuideLayer>();
        guide->initGameActiGuideLayer(request.text);
        return guide;
    });
    Windows::Add("award_change_guide",
                 [](const WindowRequest&) { return make<VK_QvAwardChangeGuideLayer>(); });
}
