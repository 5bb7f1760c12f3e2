#include "tests/lobby/rooms/RoomArt.h"

#include "framework/FormatText.h"
#include "tests/kit/Art.h"

namespace {

constexpr const char* kRoomList = R"(
sheet VK_lobby_room_word.plist
  VK_xf_gz_icon.png 70x56 "Rules" #3c5a94
  VK_xf_xx_1.png 47x27 "" #25314d
  VK_xf_icon_exchange.png 110x90 "Prizes" #b8862b
  VK_xf_icon_exchange_2.png 110x90 "" #ffffff30
  VK_xf_rs_1.png 24x24 "" #f08200
  XK_xf_sd.png 229x380 "" #25314d
sheet VK_lobby_room_vip.plist
  room_card.png 270x420 "" #25314d
  room_players.png 24x24 "" #f08200
font XK_xf_number%d.fnt 1..2 30 0123456789.,+-KMB
sheet VK_lobby_zjshare.plist
  XK_fx_bq.png 90x70 "" #d83a3a60
picture lobby/share_results.png 640x440 "" #d9b77a
font vorn_fx_num.fnt 80 0123456789,
font vorn_fx_bq_num.fnt 30 0123456789.+KM
scene csd/VornHallRoomListZJShare.csb 0x0
  Image_1 image 640x440 at 0,0 picture lobby/share_results.png
    Node_Fnt_Share node at 320,300
    Node_Fnt_Share_0 node at 320,200
    Node_Btn_Share node at 320,90
    Node_Btn_Close node at 605,405
)";

constexpr const char* kPanels = R"(
sheet VK_lobby_room.plist
  VK_lb_room_-1_bg.png 212x216 "" #25314d
  VK_lb_room_-1.png 180x120 "More games" #a0622d
sheet VK_lobby_more_game.plist
  VK_more_bg.png 964x600 "" #25314d
  XK_mg_bg_x.png 1560x340 "" #25314d
  VK_more_title_mini.png 280x44 "More games" #a0622d
  VK_more_zz.png 150x280 "" #1b2440
  VK_more_icon_ph.png 110x90 "Top wins" #b8862b
  VK_mg_room_b_%d.png 12..13 200x240 "Table game" #2f7d5b
  VK_mg_room_b_47.png 200x240 "Betting game" #7a4fa3
  VK_mg_room_b_%d.png 43..44 200x240 "Mini game" #7a4fa3
  VK_mg_room_b_46.png 200x240 "Mini game" #7a4fa3
  VK_mg_room_b_cs.png 200x240 "Coming soon" #4a5a80
  VK_more_Jackpot.png 238x36 "" #b8862b
  VK_more_5000XBet.png 200x32 "up to 5000x" #b8862b
  VK_more_9900XBet.png 200x32 "up to 9900x" #b8862b
  VK_more_10000XBet.png 200x32 "up to 10000x" #b8862b
  VK_mg_people.png 120x30 "" #1b2440
skeleton vorn_more_EFF_mini
  slot title 4x4 "" #00000000
  play cx_d 0.3
  play idle_d 2
  play cx_u 0.3
  play idle_u 2
picture VK_wyzh_bg.png 700x420 "A reward waits in your mailbox" #25314d
picture VK_wyzh_bt.png 400x60 "Welcome back" #a0622d
picture VK_dxzh_bt.png 400x60 "A gift for you" #a0622d
)";

constexpr const char* kCard = R"(
  RoomBg_%d image 270x420 at %d,20 picture room_card.png
    Text_Stake text at 135,380 "Stake"
    Fnt_BetMoney text at 135,330 "0"
    Text_Coins text at 135,190 "For players with"
    Fnt_MoneyScope text at 135,150 "0"
    Node_Mid node at 135,50
      Sp_UserIcon image 24x24 picture room_players.png
      Text_OnLineNum text "0"
    Button button 270x420 at 135,210)";

}  // namespace

void WriteRoomArt(const TempFolder& shipped) {
    std::string cards = "scene csd/VornHallRoomList.csb 0x0";
    for (int card = 0; card < 4; ++card) cards += FormatText(kCard, card, card * 300 - 450);
    WriteArt(shipped, kRoomList + cards + kPanels);
}
