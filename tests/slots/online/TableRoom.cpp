/*
 * Stands in for the room behind the 777 table and leads a player from the slot lobby to his seat.
 * ServeTable installs the answers to seat requests and emotes, so it has to run before SitDown
 * taps the room's button. A granted seat sends the player's own record, and FillTable then adds
 * four guests around him.
 */
#include "tests/slots/online/TableRoom.h"

#include "app/GameSceneBase.h"
#include "lobby/logic/records/GameNumbers.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "slots/framework/slotlobby/Slot_MoreGameLayer.h"
#include "tests/kit/SlotLobbyArt.h"

namespace SLOTONLINE_NS {

PlayerInfoMsg Guest(int userId, const std::string& name, int serverSeat, int64_t coins) {
    return {.iUserID = userId,
            .szNickName = std::string_view(name),
            .llMoney = coins,
            .fLevel = 7.9f,
            .iHeadIndex = 101,
            .cSeat = static_cast<int8_t>(serverSeat)};
}

PlayerInfoMsg Myself(const SlotHouse& house, int serverSeat) {
    return Guest(Visit::kGuestId, "Ann", serverSeat, house.money);
}

// The handlers keep a reference to the house, so it must outlive them. The coins in the own record
// are read when the request arrives, not when the handler is installed. Any result but 0 is sent
// without a record, so the player gets no seat.
void ServeTable(SlotHouse& house, int sitResult) {
    house.room.On(kSitReq, [&house, sitResult](Bytes) {
        house.room.Send(kSitRes, SitRes{.cResult = static_cast<uint8_t>(sitResult)});
        return sitResult == 0 ? RoomServer::Answer(Myself(house)) : RoomServer::Answer();
    });
    house.room.On(kFaceChat, [](Bytes emote) { return RoomServer::Answer(std::string(AsText(emote))); });
}

void FillTable(ThemePlayer& player) {
    for (const PlayerInfoMsg& guest : {Guest(100, "Ben", 2, 52'000), Guest(102, "Carl", 4, 3'400'000),
                                       Guest(103, "Dian", 0, 780'000), Guest(104, "Eko", 1, 12'500'000)})
        player.house.room.Send(kSlotPlayerInfo, guest);
    player.stage.Step(6);
}

void TapRoomInSlotLobby(ThemePlayer& player) {
    Stage& stage = player.stage;
    player.house.Announce();
    if (!Slot_MoreGameLayer::sharedMoreGameLayer()) {
        WriteSlotLobbyArt(stage.shipped);
        VK_LogicLayer::m_vcSlotGameInfo = {{.iGameID = kSlotVU777Zavoda, .szGameName = "777"}};
        static_cast<VK_QvLobbyLayer*>(GameSceneBase::m_pLobbyView.get())
            ->CallBackIntoGame({.iEntryKind = kSlotLobby});
    }
    stage.StepSeconds(1);
    stage.Tap("BtnSlot83");
}

void SitDown(ThemePlayer& player) {
    TapRoomInSlotLobby(player);
    player.Need(player.house.Open(), "the room loads");
    player.Await(SlotHouse::IsIdle, "the player may spin");
}

// Faces lie six to a row, 74 apart: index 0 is at x = -185, index 5 at 185, and index 7 at -111 in
// the second row. The picker must be open, as the result of Find is used unchecked.
void TapEmote(Stage& stage, int index) {
    stage.TapAt(
        stage.Find("FacePicker")->convertToWorldSpace(Vec2(74 * (index % 6) - 185, -78 * (index / 6))));
}

}  // namespace SLOTONLINE_NS
