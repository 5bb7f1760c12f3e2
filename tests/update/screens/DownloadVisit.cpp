#include "tests/update/screens/DownloadVisit.h"

#include "framework/FormatText.h"
#include "tests/lobby/rooms/RoomVisit.h"
#include "update/screens/ResourceScreen.h"  // so that the program has these screens

void WriteResourcePanelArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
sheet VK_VIP_layer_res.plist
  VK_vip_jdt_bg.png 500x34 "" #141a2b
  VK_vip_jdt.png 492x26 "" #2f9d5b
font VK_vip_font.fnt 26 0123456789%
)");
}

void OfferDownloads(Stage& player, Visit& visit, const std::string& resourceUrl,
                    const std::string& otherUrl) {
    OfferRooms(player, visit,
               {RoomType(12, 1, "1000", "9000000", "100"), RoomType(46, 2, "1000", "9000000", "100")},
               {GameServer(12, 5, 1), GameServer(46, 7, 2)});
    WriteResourcePanelArt(player.shipped);
    player.Ship(R"(
sheet VK_lobby_room.plist
  VK_lb_room_46_bg.png 212x216 "" #25314d
  VK_lb_room_46.png 180x120 "Script game" #a0622d
  VZ_lb_room_46_zi.png 190x36 "Dice" #25314d
  VK_lb_room_200_bg.png 212x216 "" #25314d
  VK_lb_room_200.png 180x120 "Script game" #a0622d
  VZ_lb_room_200_zi.png 190x36 "Fish" #25314d
)");
    player.shipped.Write("server.conf",
                         FormatText("[release]\nhttp_url = %s\nresource_url = %s\nresource_url_bak_1 = %s\n",
                                    visit.server.Url(), resourceUrl, otherUrl));
    player.shipped.Write("game_info_2.conf", FormatText(R"([lobby_info]
lobby_main_show_gameid_0 = 12,46,200,11
[0]
game_id = 12
if_down_res = 1
down_res_version = 3
lua_game_dir = game_qiuqiu
lua_game_size = %s
[1]
game_id = 200
lua_game_dir = game_fish
lua_game_size = %s
)",
                                                        kDownloadQuestion, kDownloadQuestion));
}
