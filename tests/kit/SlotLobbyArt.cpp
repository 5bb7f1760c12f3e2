#include "tests/kit/SlotLobbyArt.h"

#include <string>

#include "tests/kit/Art.h"

// A picture and a title for each game.
static std::string GamePictures() {
    constexpr int kFirst = 80, kLast = 99, kLarge = 85;
    std::string pictures = "  Slot_lobby_room_-1.png 252x246 \"Soon\"\n";
    for (int game = kFirst; game <= kLast; ++game) {
        const std::string number = std::to_string(game);
        pictures +=
            "  Slot_lobby_room_" + number + (game == kLarge ? ".png 252x500 \"\"\n" : ".png 252x246 \"\"\n");
        pictures += "  Slot_lobby_room_" + number + "_z.png 170x44 \"Slot " + number + "\"\n";
    }
    return pictures;
}

void WriteSlotLobbyArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
picture Slot_lobby_bg.jpg 1560x720 " "
picture Slot_lobby_top_bg.png 1560x100 " "
picture Slot_lobby_UI_bg2.png 1288x88 " "
picture vorn_lb_shou.png 80x80 "hand"
font Slot_lobby_top_lv_jdt_num.fnt 24 0123456789%
font Slot_lobby_top_lv_num.fnt 26 0123456789
font Slot_lobby_lackpot_num.fnt 24 0123456789,
font Slot_lobby_renshu_num.fnt 20 0123456789,
sheet slot_base_more_game_word.plist
  Slot_lobby_top_btn_buy.png 120x36 "BUY"
  Slot_lobby_UI_btn_start.png 200x40 "QUICK START"
  Slot_lobby_UI_btn_R_ph.png 110x30 "Ranking"
  Slot_lobby_UI_btn_R_jl.png 110x30 "History"
  Slot_lobby_lackpot.png 180x30 "JACKPOT"
  Slot_lobby_fffqp.png 180x30 "FREE GAMES"
  Slot_lobby_crazy777.png 180x30 "CRAZY 777"
  Slot_lobby_32400WAYS.png 180x30 "32400 WAYS"
  Slot_lobby_5000XBet.png 180x30 "5000 X BET"
  Slot_lobby_icon_new.png 50x50 "new"
)" + ("sheet slot_base_more_game.plist\n" + GamePictures()) +
                          R"(
  Slot_lobby_top_txk.png 88x8 " "
  Slot_lobby_top_coin_bg.png 340x54 " "
  Slot_lobby_top_btn_buy_bg.png 170x64 " "
  Slot_lobby_top_lv_bg.png 290x54 " "
  Slot_lobby_top_lv_jdt.png 220x24 " "
  Slot_lobby_top_lv_icon.png 56x56 " "
  Slot_lobby_top_btn_back.png 90x80 "Back"
  Slot_lobby_UI_bg3.png 1280x70 " "
  Slot_lobby_UI_btn_R_bg.png 190x80 " "
  Slot_lobby_UI_btn_start_bg.png 330x100 " "
  Slot_lobby_UI_talk_bg.png 430x76 " "
  Slot_lobby_lackpot_bg.png 238x44 " "
  Slot_lobby_renshu_bg.png 150x34 " "
  Slot_lobby_renshu_icon.png 26x26 "i"
scene csd/LobbyChatQuestionActSlotsSmall.csb 10x10
  Node_Slots node hidden
    Node_Text node
)");
}
