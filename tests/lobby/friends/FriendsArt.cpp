#include "tests/lobby/friends/FriendsArt.h"

#include "tests/kit/Art.h"
#include "tests/kit/Reword.h"
#include "tests/lobby/rankings/card/CardArt.h"

namespace {

constexpr char kFriendsWindow[] = R"(
picture XK_friend_bg.jpg 1560x720 "" #1d2b55
picture XK_tc_03.png 956x580 "" #27407a
sheet XKVZ_friend_res.plist
  XK_friend_title.png 170x44 "Friends" #1d2b55
  XK_friend_jb_bg.png 30x30 "" #101a38
  XK_friend_btn_back.png 56x44 "<" #3c5a94
  XK_friend_btn_wxz.png 254x76 "" #27407a
  XK_friend_btn_xz.png 254x76 "" #4a7fd0
  XK_friend_btn_wxz_yxhy.png 200x40 "Game friends" #27407a
  XK_friend_btn_xz_yxhy.png 200x40 "Game friends" #4a7fd0
  XK_friend_btn_wxz_wdhy.png 200x40 "Social friends" #27407a
  XK_friend_btn_xz_wdhy.png 200x40 "Social friends" #4a7fd0
  XK_friend_btn_wxz_gift.png 200x40 "Daily gifts" #27407a
  XK_friend_btn_xz_gift.png 200x40 "Daily gifts" #4a7fd0
  XK_friend_btn_GN.png 124x48 "" #3c9a4e
  XK_friend_btn_GN_hysq.png 110x30 "Requests" #3c9a4e
  XK_friend_btn_GN_tjhy.png 110x30 "Add friend" #3c9a4e
  XK_friend_btn_GN_fh.png 90x30 "Return" #3c9a4e
  XK_friend_btn_GN_lq.png 90x30 "Collect" #3c9a4e
  XK_friend_btn_YL.png 100x44 "" #b8862b
  XK_friend_btn_YL_ss.png 84x30 "Search" #b8862b
  XK_friend_btn_YL_hl.png 92x30 "Give back" #b8862b
  XK_friend_pic_0%d.png 2..4 170x150 "" #4a7fd0 ring
  XK_friend_ss_bg.png 30x30 "" #101a38
  XK_friend_di.png 30x30 "" #142048
  XK_friend_bgt.png 30x30 "" #fdf0d8
  XK_friend_icon_M.png 28x28 "M" #3c78c8
  XK_friend_icon_FM.png 28x28 "W" #d0508c
  XK_friend_btn_gift.png 62x56 "Gift" #3c9a4e
  XK_friend_btn_gift_zz.png 62x56 "Given" #909090
  XK_friend_btn_give.png 62x56 "Coins" #b8862b
  XK_friend_btn_chat.png 62x56 "Chat" #3c78c8
  VZ_hy_btn_lt02.png 62x56 "Muted" #909090
  XK_friend_btn_sq.png 100x48 "Invite" #3c9a4e
  XK_friend_btn_jj.png 60x52 "No" #b84040
  XK_friend_btn_ty.png 60x52 "Yes" #3c9a4e
  XK_friend_tj_yfs.png 90x36 "Sent" #909090
  XK_friend_tj_ytj.png 90x36 "Friend" #909090
  XK_friend_sq_sqy.png 30x30 "" #ffffff
  XK_friend_sq_txd.png 130x130 "" #142048
  XK_friend_sq_id.png 30x28 "ID" #3c78c8
  XK_friend_sq_bg.png 30x30 "" #101a38
  XK_btn_lv_tjhy.png 150x36 "Add friend" #3c9a4e
  XK_btn_lv_hyp.png 150x36 "See others" #3c9a4e
  XK_btn_lv_fs.png 110x36 "Send" #3c9a4e
  XK_btn_share_fb_WT.png 236x80 "" #ffffff
  XK_btn_share_line.png 236x80 "" #3c9a4e
  VZ_hy_btn_hyz.png 220x56 "More friends" #3c9a4e
  VZ_hy_bz_ny.png 800x520 "Friends swap a gift every day" #27407a
  VZ_hy_wdrz_yq_wxz.png 184x48 "" #27407a
  VZ_hy_wdrz_yq_xz.png 184x48 "" #4a7fd0
  VZ_hy_wdrz_yq_wxz_xtjl.png 150x30 "Friendships" #27407a
  VZ_hy_wdrz_yq_xz_xtjl.png 150x30 "Friendships" #4a7fd0
  VZ_hy_wdrz_yq_wxz_sljl.png 150x30 "Props sent" #27407a
  VZ_hy_wdrz_yq_xz_sljl.png 150x30 "Props sent" #4a7fd0
  VZ_hy_wdrz_yq_wxz_sdlw.png 150x30 "Props got" #27407a
  VZ_hy_wdrz_yq_xz_sdlw.png 150x30 "Props got" #4a7fd0
  VZ_hy_di.png 30x30 "" #142048
  VZ_hy_bgt.png 30x30 "" #fdf0d8
  VZ_hy_cd_wdrz_xttz.png 90x24 "Notice" #b8862b
  VZ_hy_xx_fgx.png 2x70 "" #c9b48c
sheet VK_lobby_kuang_commmon.plist
  XK_tc_01.png 680x452 "" #f3dfb8
  XK_tc_bg.png 30x30 "" #142048
  XK_tc_icon.png 24x10 "" #4a7fd0
  XK_btn_h.png 218x72 "" #d8a020
sheet VK_lb_player_info.plist
  XK_grxx_icon_jb.png 32x32 "C" #d8a020
  XK_grxx_bg01.png 30x30 "" #101a38
  XK_grxx_bg02.png 50x50 "" #fdf0d8
  XK_grxx_txbg.png 190x190 "" #fdf0d8
  XK_grxx_txk02.png 130x130 "" #c9a24a30
  XK_grxx_btn_lh.png 96x48 "Block" #606060
  XK_grxx_btn_shy.png 96x48 "Delete" #b84040
  XK_grxx_btn_chat.png 96x48 "Chat" #3c78c8
  XK_grxx_icon_jz.png 36x36 "" #d83a3a ring
  VZ_grxx_game10.png 220x110 "Table game" #2f7d5b
  VZ_grxx_game12.png 220x110 "QiuQiu" #2f7d5b
)";

constexpr char kMailbox[] = R"(
picture friends/frame.png 30x30 "" #5a1630
scene csd/Lobby_Kuang_Big.csb 0x0
  Image_Frame image 1200x640 at 0,0 picture friends/frame.png
  Node_Tittle node at 0,280
  Button_Close button 46x46 at 565,285 picture lobby/close.png
sheet VK_lobby_inbox.plist
  VK_yj_title.png 200x44 "Your mail" #5a1630
  VK_yj_bg_1.png 56x54 "" #a03050
  VK_yj_sc_icon.png 150x32 "Delete read" #a03050
  VK_yj_sx_icon.png 50x30 "New" #a03050
  VK_yj_bg_2.png 200x40 "" #a03050
  VK_yj_xz_btn.png 278x82 "" #ffd98a
  VK_yj_xz_btn_2.png 278x82 "" #7a2040
  VK_yj_xz_btn_mask.png 278x82 "" #00000050
  VK_yj_icon_bg.png 64x64 "" #5a1630
  VK_yj_icon_bg_xz.png 64x64 "" #e0b060
  VK_yj_icon_close.png 54x36 "new" #c04060
  VK_yj_icon_close_xz.png 54x36 "new" #c04060
  VK_yj_icon_open.png 54x36 "read" #806070
  VK_yj_icon_open_xz.png 54x36 "read" #806070
  VK_yj_icon_close_fj.png 22x22 "+" #d8a020
  VK_yj_icon_close_xz_fj.png 22x22 "+" #d8a020
  VK_yj_important.png 18x36 "!" #e02020
  VK_yj_important2.png 18x36 "!" #806070
  VK_yj_fj_btn.png 22x22 "+" #d8a020
  VK_yj_line.png 12x2 "" #a03050
  VK_yj_pzk_bg_1.png 90x90 "" #7a2040
  VK_yj_pzk_bg_3.png 90x90 "" #a07020
  VK_yj_pzk_bg_2.png 90x24 "" #000000a0
  VK_yj_pzk_bg_mask.png 90x90 "Claimed" #000000a0
  VK_yx_btn_delete.png 100x44 "Delete" #b84040
sheet VK_lobby_rule_and_bull.plist
  VK_gg_lihat.png 150x56 "Details" #3c9a4e
)";

constexpr char kSendCoins[] = R"(
scene csd/Lobby_Kuang_Medum.csb 0x0
  Image_Frame image 960x580 at 0,0 picture friends/frame.png
  Node_Tittle node at 0,255
  Button_Close button 46x46 at 445,255 picture lobby/close.png
font vorn_give_btn_num.fnt 26 0123456789+-.KMB
picture guideMask.png 30x30 ""
picture friends/ring.png 40x40 "" #ffd98a ring
picture friends/dot.png 18x18 "" #3cd060
sheet VK_lobby_send_money.plist
  VK_zs_title.png 220x44 "Send coins" #5a1630
  VK_zs_1_title.png 220x40 "How many?"
  VK_jl_title.png 240x44 "History" #7a2040
  VK_zs_s_icon.png 64x56 "Lock" #a03050
  VK_zs_history_icon.png 64x56 "Log" #a03050
  VK_zs_search_icon.png 26x26 "" #ffd98a ring
  VK_zs_btn.png 124x46 "" #9ad08a
  VK_zs_btn_2.png 110x60 "" #a03050
  VK_zs_bg.png 30x30 "" #fdf0d8
  VK_zs_bg_2.png 560x76 "" #00000060
  VK_zs_bg_3.png 420x270 "" #fdf0d8
  VK_zs_hzs_bg.png 30x30 "" #f0d0b0
  VK_zs_hzs_icon.png 64x56 "Write" #3c9a4e
  VK_zs_line.png 12x2 "" #a03050
  VK_zs_icon_yfs.png 110x34 "" #f0d0b0
  VK_zs_icon_ylq.png 110x34 "" #9ad08a
  VK_grxx_zj_line_2.png 2x30 "" #a03050
  VK_give_icon_prove.png 36x36 "OK" #3c9a4e
  VK_give_guide_icon_vip.png 150x150 "VIP" #b8862b
  XK_give_lock_title_bg.png 520x80 "" #27407a
  XK_give_lock_title.png 360x50 "Something new!" #27407a
  XK_give_lock_icon.png 130x130 "Send" #b8862b
sheet VK_lobby_invite_send.plist
  XK_give_invite_tips_bg.png 506x90 "" #27407a
  XK_give_invite_btn_bg.png 132x64 "" #ffd98a
  XK_give_invite_btn_view.png 70x30 "View" #b8862b
  XK_give_invite_icon_rz.png 160x28 "Our partner" #3c9a4e
  XK_grxx_avatar_box_default2.png 120x120 "" #c9a24a30
skeleton vorn_functionaward_EFF_universal
  slot daoju 20x20
  play cx_down 0.5
  play loop_down 2
  play cx_up 0.5
  play loop_up 2
scene csd/VornHallMoneySafeLockLayer.csb 0x0
  Image_Frame image 760x520 at 0,0 picture friends/frame.png
  Button_Close button 46x46 at 345,225 picture lobby/close.png
  Text_10 text at 0,215 "title"
  Btn_1 button 40x40 at -260,140 picture friends/ring.png
  Dot_1 image 18x18 at -260,140 picture friends/dot.png
  Text_10_0 text at -160,140 "on"
  Btn_2 button 40x40 at 80,140 picture friends/ring.png
  Dot_2 image 18x18 at 80,140 picture friends/dot.png
  Text_10_0_0 text at 180,140 "off"
  Node_2 node
  Btn_3 button 40x40 at -260,50 picture friends/ring.png
  Dot_3 image 18x18 at -260,50 picture friends/dot.png
  Text_10_0_1 text at 20,50 "once"
  Btn_4 button 40x40 at -260,-20 picture friends/ring.png
  Dot_4 image 18x18 at -260,-20 picture friends/dot.png
  Text_10_0_1_0 text at 20,-20 "always"
  Btn_5 button 40x40 at -260,-90 picture friends/ring.png
  Dot_5 image 18x18 at -260,-90 picture friends/dot.png
  Text_10_0_1_0_0 text at 20,-90 "sometimes"
  Node_Btn node at 0,-190
)";

const Wording kLobbyWording = {
    {62, "Offline"},
    {119, "This lock protects your coins."},
    {149, "Delete all mails that you have read?"},
    {150, "From:"},
    {152, "Attachments"},
    {153, "The casino"},
    {155, "You have no mail."},
    {156, "A player's ID"},
    {157, "You haven't sent coins yet."},
    {159, "Today:"},
    {162, "That is no player's ID."},
    {163, "You need %s coins to send some."},
    {164, "You can't send coins to yourself."},
    {165, "It's on its way!"},
    {166, "You can send no more today."},
    {167, "Last sent"},
    {168, "You can send %s at once."},
    {169, "Free:"},
    {177, "Find"},
    {199, "Password"},
    {216, "Fee"},
    {217, "none"},
    {240, "Invite:"},
    {241, "Chat app"},
    {242, "Network"},
    {244, "You have no friends here yet."},
    {246, "None of your friends plays yet."},
    {247, "Log in with your social account to see your friends."},
    {248, "Nobody is asking."},
    {249, "Here is a gift for you!"},
    {250, "No gifts today."},
    {251, "Say who you are:"},
    {252, "I'm %s. Let's be friends!"},
    {253, "Your request is on its way."},
    {254, "Nothing has happened yet."},
    {255, "Online"},
    {256, "Just left"},
    {257, "%d minutes ago"},
    {258, "hours ago"},
    {259, "%d days ago"},
    {262, "Friends"},
    {263, "Name or ID"},
    {264, "%s is your friend now."},
    {265, "%s is your friend no longer."},
    {266, "Block this friend?"},
    {267, "Delete %s from your friends?"},
    {268, "This friend is blocked. See your blacklist?"},
    {269, "You have given all gifts of today"},
    {270, "You have collected all gifts of today"},
    {271, "Your list of friends is full"},
    {272, " but VIPs get more."},
    {273, "That is your own ID."},
    {300, "Quib takes no coins."},
    {301, "Quib is only here to show you around."},
    {353, "My friends"},
    {354, "online:"},
    {355, "Players you have met"},
    {356, "Find friends"},
    {357, "Friend requests"},
    {358, "Gifts for you"},
    {360, "Found"},
    {364, "Looking for new mail."},
    {365, "Try again in %d seconds."},
    {366, "A fee of %d%% comes on top."},
    {369, "Time"},
    {370, "To"},
    {371, "Coins"},
    {372, "Your second password"},
    {482, "Found"},
    {483, "Our partners"},
    {484, "You have sent coins to"},
    {489, "You can send coins to other players now."},
    {492, "Send these coins?"},
    {493, "Player:"},
    {494, "ID:"},
    {495, "Coins:"},
    {496, "Only VIPs can send coins.!@Become one in the shop."},
    {498, "Your first purchase does it"},
    {500, "Online"},
    {531, "Sendings:"},
    {532, "Went well:"},
    {533, "I am a partner of this casino."},
    {534, "Write to me:"},
    {535, "Write"},
    {536, "Later"},
    {537, "Copied. Your messenger opens in %d seconds."},
    {556, "%d days"},
    {635, "Coin lock"},
    {637, "Lock off"},
    {638, "Lock on"},
    {639, "Ask for the password once after each login"},
    {640, "Ask for the password at every sending"},
    {641, "Ask only when something looks odd"},
};

}  // namespace

void WriteFriendsArt(const TempFolder& shipped) {
    WriteCardArt(shipped);
    for (const char* outline : {kFriendsWindow, kMailbox, kSendCoins}) WriteArt(shipped, outline);
    Reword(shipped, "vorngame_text", kLobbyWording);
    Reword(shipped, "vorn_com_text", {{128, "Protect your coins with a second password?"}});
    Reword(shipped, "vorn_act_text", {{53, "Sent"}, {54, "Taken"}, {55, "State"}});
    Reword(shipped, "base_btn_text", {{4, "Claim"}, {20, "Shop"}});
}
