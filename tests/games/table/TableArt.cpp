#include "tests/games/table/TableArt.h"

#include "framework/FormatText.h"
#include "tests/kit/Art.h"

namespace {

constexpr const char* kTableOutline = R"(
sheet vorn_viz_card_res.plist
  zuzadu_card_me_0.png 74x160 "" #f4efe0
  zuzadu_card_me_%d.png 1..4 78x160 "" #c9a25a
  zuzadu_card_me_zz.png 74x160 "" #00000090
  zuzadu_card_me_point_%d.png 1..6 56x56 "%d" #b03a30
  zuzadu_card_ground_H.png 36x84 "" #dccfa8
  zuzadu_card_ground_V.png 74x46 "" #f4efe0
  zuzadu_card_ground_U.png 36x76 "" #c9a25a
  zuzadu_card_ground_point_%d_H.png 1..6 28x28 "%d" #b03a30
  zuzadu_card_ground_point_%d_V.png 1..6 28x28 "%d" #b03a30
sheet VK_game_baseui_res.plist
  VZ_game_icon_wifi.png 30x24 "" #4fc36a
  VZ_game_icon_wifi2.png 30x24 "" #e0b63c
  VZ_game_icon_wifi3.png 30x24 "" #d83a3a
  VZ_game_xhbg.png 80x32 "" #10182c
  VZ_game_tx_hb_bg.png 60x34 "" #10182c
  VZ_game_xf_hfk_ico.png 30x26 "YB" #7a4fa3
  VZ_game_xf_hfk_ico_rs.png 30x26 "YB" #7a4fa3
  VZ_game_icon_ready.png 70x30 "Ready" #2f9d5b
  VZ_game_icon_zhuang.png 32x32 "D" #c77f1f
  VZ_game_icon_zt_fh.png 60x28 "Leaves" #3c5a94
  VZ_game_icon_zt_hz.png 60x28 "Moves" #3c5a94
  VZ_game_icon_zt_zq.png 60x28 "Rises" #3c5a94
  VZ_game_tx_time1.png 124x124 "" #ffd040 ring
  VZ_result_icon_pc.png 90x34 "Broke" #d83a3a
  VZ_ltk_ltqp_bg1.png 98x50 "" #f4efe0
sheet VZ_game_tips_res.plist
  VZ_game_tips_bg.png 700x56 "" #10182cd0
  VZ_game_tg_bg.png 700x70 "" #10182cd0
sheet VK_game_userinfo_res.plist
  VK_plcommon_info_self.png 480x210 "" #25314d
  VK_plcommon_info_player.png 480x376 "" #25314d
sheet com_vorn_game_userinfo_res.plist
  VK_plcommon_info_bq_bg.png 68x68 "" #3c5a94
  Com_grxx_dj_icon_%d.png 1..6 50x50 "%d" #b8862b
  Com_grxx_dj_icon_vip%d.png 1..6 50x50 "V%d" #7a4fa3
sheet com_vorn_top_ui.plist
  VK_plcommon_btn_more.png 76x60 "Menu" #3c5a94
  VK_plcommon_btn_chat.png 76x60 "Chat" #3c5a94
  VK_plcommon_more_frame.png 240x310 "" #25314d
  VK_plcommon_more_choose.png 220x60 "" #b8862b
  VK_plcommon_more_icon_exit.png 220x60 "Leave" #3c5a94
  VK_plcommon_more_icon_change.png 220x60 "Change table" #3c5a94
  VK_plcommon_more_icon_standup.png 220x60 "Stand up" #3c5a94
  VK_plcommon_more_icon_rule.png 220x60 "Rules" #3c5a94
  Com_game_djs.png 90x90 "" #10182c
picture VK_grxx_tx0%d.png 0..6 96x96 "" #5b7fb8
font vorn_game_gold.fnt 22 0123456789.-KMB
font vorn_game_tx_time_num.fnt 40 0123456789
font vorn_com_djs_num.fnt 50 0123456789
font vorn_result_jf_add.fnt 40 0123456789+.KMB
font vorn_result_jf_less.fnt 40 0123456789-.KMB
skeleton vorn_viz_EFF_robot
  slot robot 120x60 "Auto" #3c5a94
  play animation 1
)";

}  // namespace

void WriteTableArt(const TempFolder& shipped) { WriteArt(shipped, kTableOutline); }

void WriteCaptionedSkeleton(const TempFolder& shipped, const std::string& name, const std::string& size,
                            const std::vector<CaptionedAnimation>& animations) {
    std::string outline = "skeleton " + name, clips;
    int index = 0;
    for (const CaptionedAnimation& animation : animations) {
        const std::string region = FormatText("clip%d", index++);
        outline += FormatText("\n  slot %s %s \"%s\" #b8862b", region, size, animation.caption);
        clips += FormatText(
            R"(%s{"name": "%s", "duration": %.2f, "slots": {"caption": {"attachment": [[0, "%s"]]}}})",
            clips.empty() ? "" : ",", animation.name.empty() ? region : animation.name,
            double{animation.seconds}, animation.caption.empty() ? "" : region);
    }
    WriteArt(shipped, outline);
    for (const char* ending : {".json", ".skel"})
        shipped.Write(name + ending, R"({"slots": [{"name": "caption"}], "animations": [)" + clips + "]}");
}

void WriteGameTexts(const TempFolder& shipped, int game, const std::vector<std::string>& lines) {
    std::string table;
    for (const std::string& line : lines) table += line + "\n";
    for (const int language : {0, 1, 2})
        shipped.Write(FormatText("game_text_%d_%d.conf", game, language), table);
}
