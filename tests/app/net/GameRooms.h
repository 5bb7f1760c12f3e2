// A list of rooms as the web server tells it, for tests that enter one.
#pragma once

#include "app/net/GameLogicLayer.h"
#include "tests/kit/Packed.h"

constexpr uint32_t kLoopback = 0x0100007F;  // 127.0.0.1 in network order

inline HttpRoomTypeRecord RoomType(int game, int type, const char* least, const char* most,
                                   const char* stake) {
    HttpRoomTypeRecord record{};
    record.iGameID = game;
    record.iRoomTypeID = type;
    record.szMinMoney = least;
    record.szMaxMoney = most;
    record.szBasePoint = stake;
    return record;
}

inline HttpServerInfo GameServer(int game, int server, int type, int port = 1, int openHour = 0,
                                 int openHours = 24) {
    return {.iGameID = game,
            .iServerID = server,
            .server = {.uiAddress = kLoopback, .iPort = port},
            .iRoomTypeID = type,
            .iOpenHour = openHour,
            .iOpenHours = openHours,
            .iOnlineNum = 5};
}

inline std::string RoomsPayload(const std::vector<HttpRoomTypeRecord>& types,
                                const std::vector<HttpServerInfo>& servers) {
    std::string payload = Packed(static_cast<int32_t>(types.size()), static_cast<int32_t>(servers.size()));
    for (const auto& type : types) payload += Packed(type);
    for (const auto& server : servers) payload += Packed(server);
    return payload;
}

inline bool TellRooms(const std::vector<HttpRoomTypeRecord>& types,
                      const std::vector<HttpServerInfo>& servers) {
    return GameLogicLayer::shareGameLogicLayer()->HandleGameServerRoomInfo(
        AsBytes(RoomsPayload(types, servers)));
}
