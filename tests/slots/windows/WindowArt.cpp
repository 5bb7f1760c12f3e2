#include "tests/slots/windows/WindowArt.h"

#include "tests/kit/Art.h"

namespace {

constexpr const char* kActivities = R"(
sheet gamecommon_act_u.plist
  VK_lb_icon_tbet.png 100x100 "Turbo" #c0502a
  VK_HDXB_zy_icon.png 50x50 "" #f0e8ff ring
sheet slot_dig_ui.plist
  VK_lb_icon_jcwb_slotn_jdd.png 100x22 " " #402818
  VK_lb_icon_jcwb_slotn_jdt.png 100x22 " " #e0a020
skeleton vorn_jcwb_icon_Eff_activity
  slot shovel 30x50 " " #a06a30 at 0,16
  skins tc yc jc
  play idle 1
  play idle2 1
  play collect 0.5
font VK_dt_rk_num.fnt 18 0123456789:
)";

constexpr const char* kOffers = R"(
sheet game_by_freespins_u.plist
  Slot_BuyFree_icon_title_bg.png 150x84 " " #a02850
  Slot_BuyFree_icon_title.png 140x24 "FREE SPINS" #a02850
  Slot_BuyFree_icon_mask.png 150x84 " " #00000090
  Slot_BuyFree_title.png 360x44 "BUY FREE SPINS" #a02850
  Slot_BuyFree_num_bg.png 90x90 " " #e0a0b0
  Slot_BuyFree_fmyc_bg.png 228x420 " " #5a2a78
  Slot_BuyFree_fmyc%d.png 1..4 180x200 "%d" #7a4fa3
  Slot_BuyFree_line.png 900x2 " " #a02850
sheet slot_jbdj_ui.plist
  Slot_bag_btn_close.png 50x50 "x"
font game_BuyFree_n.fnt 36 0123456789,.KMB-
font base_slot_numb_btn.fnt 32 0123456789,.KMB
sheet vk_slots_turbo_ui.plist
  TB_turbo.png 240x80 "TURBO" #c0502a
  TB_bet.png 160x80 "BET" #c0502a
  tb_wz_bt1.png 300x36 "Bet up to" #402818
  tb_wz_bt2.png 300x36 "You may bet up to" #402818
  tb_wz_djs.png 30x30 "" #e0b23c ring
  tb_wz_djs2.png 30x30 "" #e0b23c ring
  tb_btn_gb.png 60x60 "x"
  tb_tc_wz.png 500x60 "The turbo bet is over. Keep this bet?" #a02850
  tb_btn_wz1.png 150x34 "NO" #b03a3a
  tb_btn_wz2.png 150x34 "KEEP IT" #3c9a4e
skeleton slot_turbo_bet_Eff_activity
  slot kuang 204x60 " " #c0502a60
  slot turbo 1x1 at -85,130
  slot bet 1x1 at 125,130
  slot sum_text 1x1 at 0,40
  slot sum 1x1 at 0,-30
  slot time 1x1 at 0,-110
  skins EN
  play TC1_appear 0.5
  play TC2_appear 0.5
  play TC2_loop 1
  play TC2_disappear 0.5
  play kuang_loop 1, shows kuang
  play kuang_loop_pf 1, shows kuang
  play kuang_loop_shu 1, shows kuang
font slot_cut_git_k_num.fnt 70 0123456789,
font bs_turbo_num2.fnt 22 0123456789:for
font bs_turbo_num3.fnt 20 0123456789:
)";

constexpr const char* kReplay = R"(
sheet gamebase_replay_u.plist
  VK_rank_hf_k.png 50x50 " " #ffffff80
  VK_rank_hf_bf.png 160x160 "AGAIN" #3c9a4e
  VK_rank_rec.png 100x58 "REC    " #000000b0
  VK_rank_rec2.png 16x16 " " #d83a3a
  VK_rank_grxx_bg.png 260x66 " " #000000b0
picture guideMask.png 30x30 ""
)";

constexpr const char* kLists = R"(
picture gamerank_bg.png 1166x660 " " #2a1424
sheet gamebase_ranking_u.plist
  Slot_rank_title.png 300x44 "SLOT RANKING" #a02850
  Slot_rank_btn_wxz.png 200x50 " " #4a2438
  Slot_rank_btn_xz.png 200x50 " " #a02850
  Slot_rank_btn_wxz_jr.png 150x30 "Today" #4a2438
  Slot_rank_btn_wxz_bz.png 150x30 "This week" #4a2438
  Slot_rank_btn_wxz_by.png 150x30 "This month" #4a2438
  Slot_rank_btn_xz_jr.png 150x30 "Today" #a02850
  Slot_rank_btn_xz_bz.png 150x30 "This week" #a02850
  Slot_rank_btn_xz_by.png 150x30 "This month" #a02850
  Slot_rank_tiao_%d.png 1..4 1120x76 " " #4a2438
  Slot_rank_tiao_bg.png 1188x98 " " #28506a
  Slot_rank_mc_%d.png 1..3 50x50 "%d" #b8862b
font gamerank_mc_n.fnt 30 0123456789+-
font gamerank_win_n.fnt 30 0123456789,
font gamerank_win_n_me.fnt 30 0123456789,
picture Slot_record_bg_rivo.jpg 1280x720 " " #3a2a5c
picture bs_share_bg_rivo.jpg 1280x720 " " #3a2a5c
)";

}  // namespace

void WriteSlotWindowArt(const TempFolder& shipped) {
    for (const char* outline : {kActivities, kOffers, kReplay, kLists}) WriteArt(shipped, outline);
}
