#include "tests/lobby/chat/ChatArt.h"

#include "tests/kit/Art.h"

void WriteChatArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
picture vorn_headProp_103.png 120x120 "" #e0b23c ring
sheet VK_VIP_res.plist
  XK_vip_level_icon3.png 40x30 "V3" #b8862b
sheet VK_lb_chat_res.plist
  VK_chat_bg.png 1166x640 "" #4a1c33
  VK_chat_input_bg.png 60x58 "" #2c0f1e
  VK_chat_emoji.png 76x58 "Emoji" #b8862b
  VK_chat_emoji_bg.png 338x196 "" #2c0f1e
  Xko_chat_input_bq_%d.png 0..7 66x66 ":D" #b8862b
  VK_chat_tag.png 238x64 "" #2c0f1e
  VK_chat_tag_xz.png 238x64 "" #a03a5c
  VK_chat_newmessage.png 130x68 "" #8c2848
  VK_chat_bubble_l.png 60x46 "" #ffe9c8
  VK_chat_bubble_r.png 60x46 "" #ffd2dc
  VK_chat_rank_bg.png 40x28 "" #2c0f1e
  VK_chat_warn_bg.png 60x46 "" #000000e0
  VK_chat_notice_icon.png 32x32 "!" #b8862b
  XK_chat_notice_bg.png 62x54 "" #1b2440
  XK_chat_notice_line.png 9x3 "" #70a8c1
  XK_chat_txk.png 76x76 "" #c9a24a
  XK_chat_icon_hd.png 30x26 "" #d83a3a
  VK_chat_operate_bg.png 248x188 "" #22101a
  VK_chat_operate_xz.png 60x60 "" #a03a5c
  VK_chat_group_bg.png 60x60 "" #35132a
  XK_chat_group_bg.png 280x553 "" #35132a
  VK_chat_group_xz.png 284x86 "" #7a2c4a
  VK_chat_group_fgx.png 280x2 "" #7a2c4a
  VK_chat_blacklist_bg.png 60x60 "" #ffe9c8
  VK_chat_blacklist_btn_qxlh.png 70x60 "Unblock" #3c9a4e
sheet VK_chat_word.plist
  VK_chat_sj_title.png 130x40 "World" #a03a5c
  VK_chat_sj_title_2.png 130x40 "World" #2c0f1e
  VK_chat_vip_title.png 130x40 "VIP" #a03a5c
  VK_chat_vip_title_2.png 130x40 "VIP" #2c0f1e
  VK_chat_gh_title.png 130x40 "Union" #a03a5c
  VK_chat_gh_title_2.png 130x40 "Union" #2c0f1e
  VK_chat_sl_title.png 130x40 "Private" #a03a5c
  VK_chat_sl_title_2.png 130x40 "Private" #2c0f1e
  VK_chat_lh_title.png 130x40 "Blacklist" #a03a5c
  VK_chat_lh_title_2.png 130x40 "Blacklist" #2c0f1e
  VK_chat_group_friend_%d.png 1..2 160x40 "Friends" #7a2c4a
  VK_chat_group_stranger_%d.png 1..2 160x40 "Strangers" #7a2c4a
sheet VK_lb_chat_vip_res.plist
  XK_lb_chat_icon_award.png 20x20 "" #e0b23c
  XK_chat_VIP_broadcast_bg_01.png 90x110 "" #27598c
  XK_chat_VIP_broadcast_bg_02.png 90x110 "" #6f2f86
  XK_chat_VIP_broadcast_bg_03.png 90x110 "" #96551c
  XK_chat_VIP_broadcast_icon.png 104x104 "" #e0b23c ring
  XK_task_icon_%d.png 10..13 90x90 "Play" #2f7d5b
  XK_chat_VIP_broadcast_like.png 60x36 "Liked" #d83a3a
  XK_chat_VIP_broadcast_btn_notlike_0%d.png 1..3 90x96 "|Like|" #9cc4e8
  XK_chat_VIP_award_bg.png 90x44 "" #ffe9a8
  XK_chat_VIP_award.png 22x22 "" #e0b23c
sheet VK_lobby_invite_send.plist
  XK_give_invite_tips_bg.png 510x88 "" #27598c
  XK_give_invite_btn_bg.png 132x64 "" #3c9a4e
  XK_give_invite_btn_view.png 90x36 "View" #3c9a4e
scene csd/LobbyChatQuestionActLobbySmall.csb 0x0
  Node_Before node at 0,40
    Text_Time text "00:00"
  Node_Lobby node at 0,40
    Node_Text node at 0,50
    Text_1 text at 0,25 "Quiz in"
    Text_2 text at 0,25 "Quiz now"
    Text_Time text "00:00"
)");
}

void WriteQuizArt(const TempFolder& shipped) {
    WriteArt(shipped, R"(
text question_fakename.txt
  Adi
  Budi
  Citra
  Dewi
  Eko
picture quiz/page.png 900x560 "" #fff3dc
picture quiz/dark.png 60x60 "" #7a5a3c
picture quiz/bar.png 12x36 "" #5fb93c
picture quiz/confirm.png 200x64 "Confirm" #3c9a4e
picture quiz/close.png 80x44 "Fold" #3c5a94
picture quiz/open.png 80x44 "Open" #3c5a94
sheet Xko_lb_question_res.plist
  XK_dthd_btn_select.png 60x60 "" #cfe6f5
  XK_dthd_btn_selected.png 60x60 "" #c9f0b8
  XK_dthd_btn_select_no.png 60x60 "" #d8d8d8
  XK_dthd_barrage.png 30x26 "" #ffffff
sheet Xko_lb_question_word.plist
  XK_dthd_answer_title_01.png 300x60 "Right!" #3c9a4e
  XK_dthd_answer_title_02.png 300x60 "A winner!" #b8862b
  XK_dthd_answer_title_03.png 300x60 "The fastest!" #b8862b
scene csd/LobbyChatQuestionActLayer.csb 1280x720
  BG image 900x560 at 640,320 picture quiz/page.png
    Node_Start node at 450,280
      Image_Back image 600x200 picture quiz/dark.png
      Node_Text_1 node at 0,40
        Text_1 text at -100,0 "Begins at"
        Text_2 text at 100,0 "00:00"
      Node_Text_2 node at 0,-40
        Text_1 text at -100,0 "Questions"
        Text_2 text at 80,0 "0"
        Text_3 text at 160,0 "0"
    Node_WaitAnser node at 450,0
      Image_Back image 100x44 at -380,520 picture quiz/dark.png
      Text_1 text at -380,520 "0/0"
      Node_Content node at -400,440
      Node_Select node at 0,90
      Node_other_pos node at 320,430
      Button_Comfirm button 200x64 at 0,55 picture quiz/confirm.png
    Node_Wait node
    Node_Result node
      Node_Info image 800x170 at 450,450 picture quiz/dark.png
        Text_1 text at 80,120 "0/0"
        Text_3 text at 650,120 "answer"
        Node_A node
          Image_Rate image 12x36 picture quiz/bar.png
          Text_Number text "0"
        Node_B node
          Image_Rate image 12x36 picture quiz/bar.png
          Text_Number text "0"
        Node_C node
          Image_Rate image 12x36 picture quiz/bar.png
          Text_Number text "0"
        Node_D node
          Image_Rate image 12x36 picture quiz/bar.png
          Text_Number text "0"
      Image_Back image 800x150 at 450,270 picture quiz/dark.png
      Node_Mid_win node at 450,290
        Icon_tittle image 300x60 picture quiz/bar.png
        Text_Mail text at 0,-60 "Your prize comes by mail."
      Node_Mid_Fail node at 450,270
        Text_1 text "Better luck next time."
      Image_Bottom image 800x140 at 450,100 picture quiz/dark.png
        Node_1 node at 60,100
          Node_Head node
            Node_1 node
          Node_Nick_1 node at 40,0
          Text_number1 text at 500,0 "0"
          Icon_coin image 60x30 at 620,0 picture quiz/bar.png
        Node_2 node at 60,40
          Node_Nick_2 node at 40,0
          Node_Nick_3 node at 160,0
          Text_number2 text at 500,0 "0"
          Icon_jp image 60x30 at 620,0 picture quiz/bar.png
    Node_Over node
  TopNode image 900x60 at 640,640 picture quiz/dark.png
    Node_Start node at 450,30
      Text_1 text at -100,0 "The quiz begins in"
      Text_2 text at 100,0 "00:00"
    Node_WaitAnser node at 450,30
      Text_1 text at -100,0 "Time left"
      Text_2 text at 100,0 "00:00"
    Node_Wait node
    Node_Result node at 450,30
      Text_1 text at -260,0 "Question"
      Text_2 text at -170,0 "0"
      Text_3 text at -100,0 "A"
      Text_4 text at 100,0 "00:00"
    Node_Over node at 450,30
      Text_1 text "The quiz is over."
  Button_Close button 80x44 at 1030,640 picture quiz/close.png
  Button_Open button 80x44 at 1030,640 picture quiz/open.png
)");
}
