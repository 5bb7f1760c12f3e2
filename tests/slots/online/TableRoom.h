// The table of the 777 room as its server keeps it, and a player who comes to it from the slot lobby.
#pragma once

#include "slots/online/vu777/VU777Zavoda_Records.h"
#include "tests/slots/themes/ThemePlayer.h"

namespace SLOTONLINE_NS {

extern const ThemeEntry kVU777Case;

// The local player gets this server seat, so the server's seats 2, 3, 4, 0, 1 are the screen's 0 to 4.
constexpr int kMyServerSeat = 3;

PlayerInfoMsg Guest(int userId, const std::string& name, int serverSeat, int64_t coins);
// The player's own record, with the coins of the room's books.
PlayerInfoMsg Myself(const SlotHouse& house, int serverSeat = kMyServerSeat);
// Answers each request for a seat with that result, and each emote with its notice.
void ServeTable(SlotHouse& house, int sitResult = 0);
// Ben, Carl, Dian and Eko sit down on the screen's seats 0, 2, 3 and 4. Their ids are 100 more than that.
void FillTable(ThemePlayer& player);

// Taps the room's button in the slot lobby, which is opened if it isn't yet.
void TapRoomInSlotLobby(ThemePlayer& player);
// The same, and on until he may spin.
void SitDown(ThemePlayer& player);
// In the details that are open.
void TapEmote(Stage& stage, int index);

ThemeArt RoomArt();
// What each row of the pay table is for.
void WritePayCaptions(const TempFolder& shipped);

}  // namespace SLOTONLINE_NS
