#include "tests/lobby/rankings/card/CardArt.h"

#include "tests/kit/Art.h"

void WriteCardArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
picture card/dark.png 20x20 "" #000000b0
picture card/panel.png 20x20 "" #7a2848
picture card/box.png 20x20 "" #4e1830
picture card/close.png 46x46 "X"
picture card/copy.png 20x20 "" #3c9a4e
picture card/coin.png 28x28 "C" #d8a020
scene csd/LobbyRankPlayerDetailLayer.csb 0x0
  Image_40 image 40x40 at 0,0 picture card/dark.png
  Image_Panel image 820x420 at 0,0 picture card/panel.png
  Node_Tittle node at 0,210
  Node_Content node
    Button_1 button 46x46 at 395,195 picture card/close.png
    Node_head node at -260,90
    Image_sex image 28x28 at -370,-20
    Text_name text at -260,-20 "name"
    Text_id text at -280,-70 "id"
    Button_copy button 64x30 at -170,-70 picture card/copy.png "Copy"
    Image_coin image 28x28 at -370,-120 picture card/coin.png
    Text_money text at -260,-120 "0"
    Node_right_total_info node at 140,0
      Text_Level text at -110,130 "Level"
      Image_lev_bg image 80x50 at -110,80 picture card/box.png
        Text_lev text at 40,25 "0"
      Image_vip_bg image 60x40 at 110,80
      Image_Remark image 460x130 at 0,-80 picture card/box.png
      Text_1 text at 0,-80 "signature"
)");
}
