// Writes art from outlines: short texts that say only what behaviour depends on.
#pragma once

#include <string_view>

#include "tests/kit/TempFolder.h"

// Each unindented line names a file below the folder; the lines under it say what is in it.
//
//   picture lobby/back.png 1280x720        also .jpg
//   sheet slots/roma/ui.plist              with its picture beside it; outlines add to a sheet that's there
//     roma_btn_spin.png 120x120            which no other sheet of that folder may have
//     roma_btn_help.png 200x80 "Help"      with a caption in place of its name
//     roma_dot.png 20x20 "" #d03030        in this colour; two more digits say how far it covers
//     roma_meter.png 90x90 "" ring       a round band; "disc" fills it
//     roma_board.png 900x500 "" hole 400 at 600,250   what lies below shows in it; from the upper left
//     roma_icon_%d.png 0..11 150x150     one for each number; so can the lines that name a file
//   font fonts/money.fnt 32 0123456789,.   height in pixels, or 24x32, the letters, and a colour behind them;
//                                          "*" is drawn as "x", which is what it means in pictures of letters
//     ) 60x32 "OK"                         a letter that is drawn as something else
//   sound sound/win.mp3 1.5                seconds of silence
//   text agent.txt                         the lines below, as they are
//     [agent_info]
//   skeleton slots/roma/win                .json, .skel, .atlas and the picture
//     slots btn title                      of 40x40, in the middle
//     slot num 80x20 at 0,-50              one with a size and a place
//     skins gold silver
//     play appear 0.8, event out at 0.6
//     play loop 2.0, shows num           the other animations hide that slot
//   scene csd/Lobby_Small.csb 800x500      children are indented below their parent
//     Node_Title node turned 90
//     Button_Close button 40x40 at 760,460
//     Panel_Money layout 300x50 hidden tag 3 order 5
//       Text_Money text at 10,20 anchor 0,0.5 "10,500"
//       Text_Prize bitmaptext at 10,50 font fonts/money.fnt "500"
//       Image_Coin image 30x30 picture lobby/coin.png
//     List_Heads list 600x100 horizontal
//     Panel_News layout 400x40 clipped   what reaches beyond it isn't seen
//
// A line that makes no sense throws, with the line in the message.
void WriteArt(const TempFolder& folder, std::string_view outline);
