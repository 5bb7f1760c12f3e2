// The 777 room: a slot machine of one's own, at a table with four others.
#include "demo/slots/ThemeChapter.h"
#include "slots/framework/view/Slot_BaseGameView.h"
#include "slots/online/vu777/VU777Zavoda_GameView.h"
#include "tests/slots/online/TableRoom.h"

using namespace SLOTONLINE_NS;

namespace {

// The room is slow to give him a seat.
void WaitForSeat(Walk& walk, ThemePlayer& player) {
    SlotHouse& house = player.house;
    house.room.On(kSitReq, [](Bytes) { return RoomServer::Answer(); });
    TapRoomInSlotLobby(player);
    walk.Expect(house.Greet() && walk.RunUntil([&] { return walk.Find("95%") != nullptr; }),
                "the room loads");
    walk.StepSeconds(0.5f);
    walk.Show("loading",
              "The 777 room has been tapped in the slot lobby. Its last reel turns until there is a seat.");
    house.room.Send(kSitRes, SitRes{});
    house.room.Send(kSlotPlayerInfo, Myself(house));
    player.Await(SlotHouse::IsIdle, "the player may spin");
    SLOTCOMMON_NS::MoveSpeedButton(walk, {1228, 556});
}

void MeetTheOthers(Walk& walk, ThemePlayer& player) {
    FillTable(player);
    walk.StepSeconds(4);
    walk.Show("table", "Four others sit around the player's machine.");
    walk.Tap("BtnHead2");
    walk.Show("details", "A tap on Carl's head opens his details, with the emotes.");
    TapEmote(walk, 1);
    walk.StepSeconds(0.35f);
    walk.Show("emote", "The room has passed the emote on: a beer flies from the player's seat to Carl's.");
    player.house.room.Send(kBigWinNotice,
                           BigWinMsg{.cSeat = 2, .llMoney = 950'000, .iTier = 2, .iGift = kGiftLightSticks});
    walk.StepSeconds(1.45f);
    walk.Show("gifts", "Ben has a big win, which sends gifts to all the others.");
}

}  // namespace

void Play(Walk& walk) {
    ThemePlayer player(walk, kVU777Case.Make(),
                       [&](const std::string& name, const std::string& line) { walk.Show(name, line); });
    WaitForSeat(walk, player);
    MeetTheOthers(walk, player);
    for (const char* round : {"win", "respins", "777"}) player.Play(round);
    player.Leave();
    walk.Expect(VK_LogicLayer::m_UserInfo.iMoney == player.house.money, "the lobby has the room's coins");
    walk.Say("Back in the slot lobby, the player has the coins that the room has booked.");
}
