#include "tests/lobby/rules/RuleArt.h"

#include "lobby/rules/VK_RulerLayer.h"  // who has the art has the window
#include "tests/kit/Art.h"

void WriteRuleArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
sheet VK_lobby_rule_and_bull.plist
  VK_gz_title.png 220x40 "Rules"
  VK_gg_btn_r.png 60x60 "" #3c2a4a
  VK_gg_btn_y.png 60x60 "" #e0b23c
  VK_gz_btn_1.png 200x44 "" #a0622d
  VK_gz_btn_2.png 200x44 "" #3c2a4a
picture lobby/frame_big.png 1200x640 "" #25314d
scene csd/Lobby_Kuang_Big.csb 0x0
  Image_Frame image 1200x640 at 0,0 picture lobby/frame_big.png
  Node_Tittle node at 0,280
  Button_Close button 46x46 at 565,285 picture lobby/close.png
text rule_qiuqiu_%d.conf 0..2
  [page_1]
  rule_title_1 = The deal
  rule_texts_1_1 = Each player gets three cards and bets.!@Whoever stays gets a fourth one.
  rule_title_2 = The count
  rule_texts_2_1 = The four cards make two pairs. Each pair counts the last digit of its pips, so nine is best.
  [page_2]
  rule_title_1 = Special hands
  rule_texts_1_1 = They beat all pairs.
  [page_3]
  rule_title_1 = The pot
  rule_texts_1_1 = The best hand takes it.
)");
}
