#include "framework/Windows.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/rooms/VK_QvBtnMoreGameInfo.h"
#include "lobby/rooms/VK_QvGameRoomLayer.h"
#include "lobby/rooms/VK_QvMoreGameLayer.h"
#include "lobby/rooms/VK_QvMsgRewardLayer.h"

void RegisterLobbyRooms() {
    Windows::Add("room_list", [](const WindowRequest&) { return VK_QvGameRoomLayer::create(); });
    Windows::Add(windows::kMoreGames, [](const WindowRequest& request) {
        VK_QvMoreGameLayer* panel = VK_QvMoreGameLayer::create();
        panel->InitMoreGameLayer(dynamic_cast<VK_QvLobbyLayer*>(request.host), request.amount == 1,
                                 request.kind, request.id);
        return panel;
    });
    Windows::Add(windows::kMessageReward, [](const WindowRequest& request) {
        return make<VK_QvMsgRewardLayer>(dynamic_cast<VK_QvLobbyLayer*>(request.host), request.kind);
    });
}
