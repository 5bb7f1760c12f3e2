#include "tests/lobby/rooms/RoomVisit.h"

#include "app/GameSceneBase.h"
#include "framework/FormatText.h"
#include "lobby/rooms/VK_QvGameRoomLayer.h"
#include "tests/lobby/rooms/RoomArt.h"

void OfferRooms(Stage& player, Visit& visit, const std::vector<HttpRoomTypeRecord>& types,
                const std::vector<HttpServerInfo>& servers) {
    constexpr int kRooms = 8;
    WriteRoomArt(player.shipped);
    visit.server.On(kRooms, [rooms = RoomsPayload(types, servers)](Bytes) { return rooms; });
}

bool OpenRoomList(Stage& player, int game) {
    player.Tap(FormatText("pBtnGame%d", game));
    const bool isThere = player.RunUntil([] {
        const auto* list = dynamic_cast<VK_QvGameRoomLayer*>(GameSceneBase::m_pRoomList.get());
        return list && list->isRunning();
    });
    player.StepSeconds(1);
    return isThere;
}

void TapRoomCard(Stage& player, int card) { player.Tap(FormatText("RoomBg_%d", card)); }
