// Placeholder art for the rocket game.
#include "framework/FormatText.h"
#include "tests/games/betting/rocket/RocketHouse.h"
#include "tests/games/table/TableArt.h"

namespace {

constexpr const char* kRocketOutline = R"(
sheet rocket_bg.plist
  rocket_bg_back_02.png 60x60 "" #0c1030
  rocket_bg_back_01.png 1560x400 "" #141c48
  rocket_bg_middle.png 1560x240 "" #1c2860
  rocket_bg_front.png 1560x200 "" #182448
  rocket_CB_0%d.png 1..6 200x40 "" #ffffff18
sheet rocket_ui.plist
  rocket_zb.png 3x10 "" #8fa8d8
  rocket_tips_bg_01.png 200x40 "" #10182cd0
  rocket_tips_bg_03.png 600x332 "" #25314d
  rocket_take_bg_other.png 150x34 "" #25314d
  rocket_bet_bg_new.png 1560x190 "" #00000000
  rocket_bet_xsq.png 410x132 "" #25314d
  rocket_bet_xsq_mask.png 410x132 "" #00000070
  rocket_btn_chat_new.png 80x70 "Chat" #3c5a94
  rocket_btn_reduce_0%d_new.png 1..2 70x48 "-" #3c5a94
  rocket_btn_plus_0%d_new.png 1..2 70x48 "+" #3c5a94
  rocket_btn_bet_new.png 160x120 "Bet" #2f9d5b
  rocket_btn_bet_down.png 160x120 "Bet" #237544
  rocket_btn_betted_down_new.png 160x120 "Waiting" #50586c
  rocket_btn_atuo_new.png 160x120 "Stop auto" #7a4fa3
  rocket_btn_take_new.png 160x120 "Take||" #c77f1f
  rocket_btn_take_down_new.png 160x120 "Take||" #9a6218
  rocket_btn_trend_new.png 76x44 "More" #3c5a94
  rocket_trend_bg_1_new.png 78x32 "" #2c58a8
  rocket_trend_bg_2_new.png 78x32 "" #2f8d5b
  rocket_trend_bg_3_new.png 78x32 "" #b8862b
  rocket_trend_bg_4_new.png 78x32 "" #b03a30
  rocket_rank_bg.png 352x474 "" #10182cc0
  rocket_rank_own.png 40x59 "" #3c5a9460
  rocket_rank_line.png 40x2 "" #25314d
  rocket_btn_tag_history_01.png 164x44 "This round" #25314d
  rocket_btn_tag_history_02.png 164x44 "This round" #3c5a94
  rocket_btn_tag_rank_01.png 164x44 "Today" #25314d
  rocket_btn_tag_rank_02.png 164x44 "Today" #3c5a94
  rocket_coin_bg.png 316x60 "" #10182c
  rocket_btn_recharge.png 48x48 "+" #2f9d5b
  rocket_btn_set.png 72x56 "Menu" #3c5a94
  rocket_btn_back.png 72x56 "Leave" #3c5a94
  rocket_btn_rule_new.png 72x56 "Rules" #3c5a94
  rocket_btn_chaton.png 72x56 "Chat" #3c5a94
  rocket_btn_chatoff.png 72x56 "Quiet" #50586c
  rocket_btn_soundon.png 72x56 "Loud" #3c5a94
  rocket_btn_soundoff.png 72x56 "Mute" #50586c
  rocket_icon_wifi%d.png 1..2 30x24 "" #4fc36a
  rocket_icon_wifi_bg.png 80x30 "" #10182c
  rocket_btn_confirm.png 170x64 "OK" #2f9d5b
  rocket_btn_cancel.png 170x64 "Cancel" #b03a30
  rocket_btn_close.png 52x52 "X" #b03a30
  rocket_chat_bg.png 430x416 "" #25314d
  rocket_line.png 40x2 "" #3c5a94
  rocket_chat_other.png 60x38 "" #000000a0
  rocket_chat_vip.png 100x50 "" #7a4fa3
sheet rocket_other.plist
  rocket_szjp_bg.png 526x510 "" #25314d
  rocket_szjp_btn_01.png 108x72 "" #3c5a94
  rocket_szjp_btn_02.png 220x72 "" #3c5a94
  rocket_szjp_btn_03.png 108x230 "" #2f9d5b
  rocket_trend_bg_01_new.png 326x720 "" #10182c
  rocket_trend_bg_02.png 290x92 "" #25314d
  rocket_trend_bg_lan.png 68x32 "" #2c58a8
  rocket_trend_bg_lv.png 68x32 "" #2f8d5b
  rocket_trend_bg_huang.png 68x32 "" #b8862b
  rocket_trend_bg_hong.png 68x32 "" #b03a30
  rocket_rule_bg.png 870x550 "" #25314d
  rocket_rule_0%d_new.png 1..4 745x390 "Rules, page %d" #3c5a94
  rocket_rule_page01.png 14x14 "" #ffd040
  rocket_rule_page02.png 14x14 "" #50586c
sheet rocket_word.plist
  rocket_finish_word.png 240x50 "Crashed" #b03a30
  rocket_start_ready.png 220x70 "Ready" #b8862b
  rocket_trend_text_01.png 200x26 "Highest today" #25314d
  rocket_trend_text_02.png 200x26 "Highest yesterday" #25314d
font rocket_start_num.fnt 70 0123456789.s
font rocket_zb_num.fnt 18 0123456789s
font rocket_btn_num.fnt 36 0123456789.KMB
font rocket_coin_num_02.fnt 30 0123456789,.
font rocket_trend_num.fnt 20 0123456789.x
font rocket_trend_num_0%d.fnt 1..2 36 0123456789.x
font rocket_szjp_num.fnt 60 0123456789.x
font rocket_szjp_btn_num.fnt 44 0123456789.
  ( 70x44 "Del"
  ) 70x44 "OK"
font rocket_finish_bet.fnt 80 0123456789.x
text 43_b_urge_text_%d.conf 0..2
  [1]
  urge_type=1
  sound_index=7
  text=To the moon!
  [2]
  urge_type=1
  sound_index=8
  text=Jump now!
  [4]
  urge_type=1
  text=Never read
)";

constexpr const char* kCrashSkeleton = R"(skeleton eff_spine_XK_crash_tx
  slot rocket 70x40 "Rocket" #7a4fa3
  slot blast 170x110 "BOOM" #e05a3a
  slot jumper 120x60 "" #25314d
  slot beishu 2x2 "" #00000000 at 200,190
  slot djs_shu 2x2 "" #00000000 at 120,80
  slot shujv_zj 2x2 "" #00000000
  slot ready 2x2 "" #00000000 at 200,0
  slots go go_guang
  play unused 1, shows go , shows go_guang
  play hj_idle_B 1, shows rocket
  play hj_s_B 1, shows rocket
  play hj_b_B 1, shows rocket
  play baozha_x 1, shows blast
  play baozha_d 1.5, shows blast
  play tiao_zj 1, shows jumper
)";

}  // namespace

void WriteRocketArt(const TempFolder& shipped) {
    std::string outline = kRocketOutline;
    for (const char* level : {"low", "mid", "hight"})
        outline += FormatText(
            "font rocket_bet_%s_num.fnt 80 0123456789.x\nfont rocket_bet_%s_02_num.fnt 26 0123456789.x\n",
            level, level);
    outline += kCrashSkeleton;
    for (const char* animation : {"yun", "beishu_d", "beishu_u", "djs", "ready", "anniu3", "anniu4"})
        outline += FormatText("  play %s 1\n", animation);
    WriteArt(shipped, outline);
    WriteGameTexts(
        shipped, 43,
        {"-", "-", "Times", "Player", "Coins", "Cash out before the rocket crashes!", "Bets of %s", "-",
         "You have too few coins", "Bets begin at level %d.", "Leave the game?", "The chat is on",
         "The chat is off", "You have bet already.", "Please wait for the next round", "Betting is closed."});
}
