#include "tests/lobby/union/UnionArt.h"

#include "tests/kit/Art.h"
#include "tests/kit/Reword.h"
#include "tests/lobby/rankings/card/CardArt.h"

namespace {

constexpr char kPictures[] = R"(
picture union/frame.png 20x20 "" #5a1630
picture union/dialog.png 20x20 "" #7a2040
picture union/well.png 20x20 "" #3a0e20
picture union/shade.png 20x20 "" #00000090
picture union/plate.png 20x20 "" #fdf0d8
picture union/tile.png 20x20 "" #a03050
picture union/lit.png 20x20 "" #c8802b
picture union/dot.png 16x16 "" #ff3a3a
picture union/close.png 46x46 "X" #a03050
picture union/left.png 46x46 "<" #a03050
picture union/right.png 46x46 ">" #a03050
picture union/minus.png 50x40 "-" #3c9a4e
picture union/plus.png 50x40 "+" #3c9a4e
picture union/edit.png 64x34 "Edit" #b8862b
picture union/chat.png 140x56 "Chat" #3c9a4e
picture union/manage.png 140x56 "Manage" #b8862b
picture union/quit.png 140x56 "Quit" #b84040
picture union/rank.png 120x44 "Ranking" #b8862b
picture union/history.png 120x44 "History" #b8862b
picture union/settings.png 120x44 "Settings" #b8862b
picture union/go.png 160x56 "To the shop" #3c9a4e
font VK_vip_font.fnt 22 0123456789,/
sheet VK_VIP_layer_res.plist
  VK_vip_jdt_bg.png 500x34 "" #24101f
  VK_vip_jdt.png 496x30 "" #2f7d4b
sheet VK_lobby_send_money.plist
  VK_zs_btn.png 160x56 "" #e0b23c
  VK_jl_title.png 240x44 "History" #7a2040
sheet VK_package.plist
  VK_bag_bg_prop.png 150x150 "" #7c2450
  VK_bag_bg_prop_num.png 24x24 "" #24101f
  VK_bag_choose.png 156x156 "" #ffe033 ring
sheet VK_prop_img_ui.plist
  VK_prop_03.png 100x90 "Key" #3c78c8
  VK_prop_05.png 100x90 "Box" #8a4fc3
sheet VK_lobby_union_word.plist
  VK_gh_title_Bantuan.png 240x44 "Your union" #5a1630
  VK_gh_ssgh_bt.png 240x44 "Find a union" #5a1630
  VK_gh_sqlb_bt.png 240x44 "Invitations" #5a1630
  VK_gh_title_hmd.png 240x44 "Black list" #5a1630
  VK_gh_title_zmcy.png 240x44 "Find a player" #5a1630
  VK_gh_title_rhsq.png 240x44 "Applications" #5a1630
sheet VK_lobby_union.plist
  VK_gh_L_bg.png 250x540 "" #3a0e20
  VK_gh_tab_1.png 241x86 "" #7a2040
  VK_gh_tab_2.png 241x86 "" #ffd98a
  VK_gh_player_bg.png 30x30 "" #fdf0d8
  VK_gh_icon_1.png 26x24 "L" #d8a020
  VK_gh_icon_grjf_s.png 26x26 "P" #d9643c
  VK_gh_icon_grjf.png 48x48 "P" #d9643c
  VK_gh_icon_ghjf_s.png 26x26 "U" #8a4fc3
  VK_gh_btn_set_bg.png 170x262 "" #7a2040
  VK_gh_btn_set_btn.png 146x48 "" #ffd98a
  VK_gh_cjgh_qw_bnt.png 100x46 "Go" #3c9a4e
  VK_gh_cjgh_dc_icon.png 70x40 "Met" #909090
  VK_gh_sqlb_tbg.png 520x66 "" #5a1630
  VK_gh_sqlb_txz.png 520x66 "" #a03050
  VK_gh_rw_lqcc.png 130x44 "Claimed" #909090
  VK_gh_rw_wwc.png 130x44 "Not yet" #b89070
  VK_gh_ghbx_dz.png 130x24 "" #a03050
  VK_gh_ghbx_jddian_1.png 18x18 "" #7a5060
  VK_gh_ghbx_jddian_2.png 18x18 "" #ffd040
  VK_gh_ghbx_jdlin_1.png 194x6 "" #7a5060
  VK_gh_ghbx_jdlin_2.png 194x6 "" #ffd040
  VK_gh_ck_ls_icon_simpan.png 70x32 "In" #3c9a4e
  VK_gh_ck_ls_icon_ambil.png 70x32 "Out" #b8862b
  VK_gh_ck_line.png 12x4 "" #d08090
)";

constexpr char kPages[] = R"(
scene csd/Lobby_Kuang_Big.csb 0x0
  Image_Frame image 1220x650 at 0,0 picture union/frame.png
  Node_Tittle node at 0,290
  Button_Close button 46x46 at 575,292 picture union/close.png
scene csd/Lobby_Union_BaseInfo_Layer.csb 0x0
  Text_UserName text at -230,242
  Text_UserName_0 text at -80,242
  Text_15 text at 120,242
  Text_Number text at 220,242
  ListView_1 list 578x490 at -325,-272
  Text_GH_Name text at 285,230 anchor 0,0.5
  Button_Change button 64x34 at 555,230 picture union/edit.png
  Text_Name text at 285,170 anchor 0,0.5
  Button_ChangeRemark button 64x34 at 555,170 picture union/edit.png
  Image_3 image 305x370 at 435,-45 picture union/well.png
  Text_Decribe text 280x350 at 435,-45
  Button_2 button 140x56 at 355,-275 picture union/chat.png
  Button_3 button 140x56 at 515,-275 picture union/manage.png
    SP_Dian image 16x16 at 134,50 hidden picture union/dot.png
  Button_3_0 button 140x56 at 515,-275 picture union/quit.png
scene csd/Lobby_Union_Task_Layer.csb 0x0
  Image_1 image 200x52 at -220,232 picture union/tile.png
    Text_Tittle text at 100,26
  Image_2 image 200x52 at -10,232 picture union/tile.png
    Text_Tittle text at 100,26
  Image_Highlight_1 image 200x52 at -220,232 picture union/lit.png
    Text_Tittle text at 100,26
  Image_Highlight_2 image 200x52 at -10,232 hidden picture union/lit.png
    Text_Tittle text at 100,26
  Button_Rank button 120x44 at 508,232 picture union/rank.png
  Text_Up text at -320,172 anchor 0,0.5
  Sprite_Up sprite at -160,172
  Text_Up_Num text at -138,172 anchor 0,0.5
  Text_Self text at 280,172 anchor 0,0.5
  Text_Self_2 text at 470,172 anchor 0,0.5
  Image_Well image 900x400 at 124,-60 picture union/well.png
  ScrollView_1 scroll 888x390 at -320,-255
  Text_Describe_Self text at 124,-290
  Text_Describe_Union text at 124,-290 hidden
scene csd/Lobby_Union_StoreInfo_Layer.csb 0x0
  Text_1 text at -110,226
  Text_2 text at 360,226
  ScrollView_L scroll 455x455 at -340,-255
  ScrollView_R scroll 455x455 at 130,-255
  Button_2 button 120x44 at -260,-288 picture union/history.png
  Button_3 button 120x44 at -125,-288 picture union/settings.png
scene csd/Lobby_Union_Frame_CunQu.csb 0x0
  Image_mask image 2600x900 picture union/shade.png
  Image_BG image 310x365 at 0,200 anchor 0.5,1 picture union/dialog.png
  Node_ItemPos node at -90,135
  Text_ItemName text at -25,155 anchor 0,0.5
  Text_ItemCount text at -25,115 anchor 0,0.5
  Text_ItemDescribe text at -140,70
  SpriteBg image 130x40 at 0,-35 picture union/well.png
  Text_Number text at 0,-35
  Button_Muins button 50x40 at -105,-35 picture union/minus.png
  Button_ADD button 50x40 at 105,-35 picture union/plus.png
  Node_BoxInfo node
    Text_Today text at -140,-90 anchor 0,0.5 "Today"
    Text_DayCun text at 20,-90
    Btn_AddVip button 50x40 at 105,-90 picture union/plus.png
    Text_Anew text at -140,-130 anchor 0,0.5 "Anew in"
    Text_Time text at 20,-130
  Node_BtnPos_Confirm node at 0,-115
  Node_BtnPos_BoxConfirm node at 0,-190
)";

// A window over the whole screen or a frame: its name, its background, and what it has beside that and a
// cross.
struct Dialog {
    const char* name;
    int width, height;
    const char* parts;
};

constexpr Dialog kDialogs[] = {
    {"Join_Layer", 860, 500, R"(
  Image_InputBg_1 image 440x64 at -130,110 picture union/well.png
  Node_BtnSS node at 240,110
  Image_BtnCJ image 330x180 at -185,-90 picture union/tile.png
    Text_2 text at 165,90
  Image_BtnYQ image 330x180 at 185,-90 picture union/tile.png
    Text_2_0 text at 165,90
    dian image 16x16 at 318,168 hidden picture union/dot.png)"},
    {"InviteList_Layer", 940, 560, R"(
  Text_1 text at -370,180
  Text_2 text at -182,180
  Text_3 text at -20,180
  ListView_1 list 520x400 at -445,-245
  Text_Name text at 270,180
  Text_Decribe text 320x280 at 270,10
  Node_BtnPos1 node at 185,-215
  Node_BtnPos2 node at 360,-215)"},
    {"BlackListZhaoMu_Layer", 940, 600, R"(
  Image_InputBg_1 image 440x56 at -210,185 picture union/well.png
  Node_BtnSS node at 120,185
  Text_2 text at -425,115 anchor 0,0.5
  ScrollView_1 scroll 860x316 at -430,-230
  Text_NoUser text at 0,-60
  Text_Di text at 0,-265)"},
    {"ApplyList_Layer", 940, 600, R"(
  Text_1_0 text at -425,190 anchor 0,0.5
  Text_ApplyText text at -230,190 anchor 0,0.5
  Node_BtnSS node at 345,190
  ListView_1 list 852x410 at -426,-270
  Text_NoDate text at 0,-50)"},
    {"Frame_SearchJion", 680, 440, R"(
  Text_GH_Name text at 0,160
  Text_3 text at -280,95 anchor 0,0.5
  Text_number text at -120,95 anchor 0,0.5
  Text_1 text at -280,45 anchor 0,0.5
  Text_Shuoming text 400x130 at 80,-8
  Node_Btn node at 0,-150)"},
    {"Frame_CreateCondition", 680, 440, R"(
  Text_Head text at 0,160 "To found a union"
  Image_1 image 600x76 picture union/well.png
    Text_1 text at 20,38 anchor 0,0.5
    Node_Btn node at 580,38
  Image_2 image 600x76 picture union/well.png
    Text_1 text at 20,38 anchor 0,0.5
    Node_Btn node at 580,38
  Image_3 image 600x76 picture union/well.png
    Text_1 text at 20,38 anchor 0,0.5
    Node_Btn node at 580,38)"},
    {"Frame_CreateUnion", 680, 440, R"(
  Text_1 text at 0,150
  Image_InputBg_1 image 540x64 at 0,70 picture union/well.png
  Text_2 text at -270,-20 anchor 0,0.5
  Text_money text at -170,-20 anchor 0,0.5
  Text_3 text at 0,-20 anchor 0,0.5
  Node_Btn node at 0,-140)"},
    {"Frame_ChangeName", 680, 440, R"(
  Image_InputBg_1 image 540x64 at 0,70 picture union/well.png
  Text_2 text at -270,-20 anchor 0,0.5
  Text_money text at -170,-20 anchor 0,0.5
  Text_3 text at 0,-20 anchor 0,0.5
  Node_Btn node at 0,-140)"},
    {"Frame_ChangeRemark", 680, 440, R"(
  Image_InputBg_1 image 590x180 at 0,40 picture union/well.png
  Node_Btn node at 0,-140)"},
    {"Frame_KickUser", 680, 440, R"(
  Text_1 text at 0,140
  Image_UserBg image 480x90 at 0,30 picture union/plate.png
  Image_Btn_L image 260x64 at -150,-130 picture union/tile.png
    Text_7_0 text at 130,32
  Image_Btn_R image 260x64 at 150,-130 picture union/tile.png
    Text_7 text at 130,32)"},
    {"Frame_QuitAndBreak", 680, 440, R"(
    tittle_zi_out text hidden "Quit"
    tittle_zi_Jiesan text hidden "Dismiss"
  Text_Out text at 0,30 hidden
  Text_JieSan text at 0,30 hidden
  Node_Btn node at 0,-140)"},
    {"Frame_ApplyLimit", 680, 440, R"(
  Button_L button 46x46 at -220,40 picture union/left.png
  Text_1 text at 0,40
  Button_R button 46x46 at 220,40 picture union/right.png
  Node_Btn node at 0,-140)"},
    {"Frame_StoreSet", 680, 440, R"(
  Text_AA text at -290,90 anchor 0,0.5
  Button_L_1 button 46x46 at -30,90 picture union/left.png
  Text_1 text at 110,90
  Button_R_1 button 46x46 at 250,90 picture union/right.png
  Text_AA_0 text at -290,0 anchor 0,0.5
  Button_L_2 button 46x46 at -30,0 picture union/left.png
  Text_2 text at 110,0
  Button_R_2 button 46x46 at 250,0 picture union/right.png
  Node_Btn node at 0,-140)"},
    {"Frame_UpdateVip", 680, 440, R"(
  Text_1 text at 0,80
  Text_2 text at -90,20 anchor 0,0.5
  Text_3 text at 0,20 anchor 0,0.5
  Button_Go button 160x56 at 0,-130 picture union/go.png)"},
    {"Frame_StoreHistory", 900, 560, R"(
  Text_1 text at -310,180
  Text_2 text at -91,180
  Text_3 text at 60,180
  Text_4 text at 290,180
  ListView_1 list 825x370 at -412,-215
  Text_NoDate text at 0,-30 hidden
  Text_ddd text at 0,-245)"},
};

std::string OutlineOf(const Dialog& dialog) {
    const bool isFrame = std::string_view(dialog.name).starts_with("Frame");
    const int top = dialog.height / 2 - 35;
    return FormatText(R"(scene csd/Lobby_Union_%s.csb 0x0
  Image_Shade image 1600x900 %spicture union/shade.png
  Image_Back image %dx%d picture union/%s.png
  Button_Close button 46x46 at %d,%d picture union/close.png
  Node_Tittle node at 0,%d)",
                      dialog.name, isFrame ? "" : "hidden ", dialog.width, dialog.height,
                      isFrame ? "dialog" : "frame", dialog.width / 2 - 35, top, top) +
           dialog.parts + "\n";
}

const Wording kUnionWording = {
    {156, "A player's ID"},
    {162, "That is no player's ID."},
    {309, "You have too few points."},
    {318, " coins"},
    {321, "Enter a union's name."},
    {322, "There is no such union."},
    {323, "Reach level %d"},
    {324, "Be a %s VIP"},
    {325, "Have %s coins"},
    {326, "You have no invitations."},
    {327, "Nobody is on the black list."},
    {328, "Nobody was found."},
    {329, "On the black list"},
    {330, "Found"},
    {331, "%s VIPs may deposit"},
    {332, "Your union is founded."},
    {333, "Done."},
    {334, "The leader"},
    {335, "All members"},
    {336, "Anybody"},
    {337, "Who is accepted"},
    {338, "Nobody"},
    {339, "Welcome to the union!"},
    {340, "That is its name already."},
    {341, "No notice yet."},
    {342, "Write to your members."},
    {343, "Your application is on its way."},
    {476, "That is more than you may deposit today."},
    {477, "Only the leader may withdraw."},
    {485, "You have left the union."},
    {486, "The union is dismissed."},
    {487, "That is your own ID."},
    {488, "This player is a member already."},
    {512, "Only the leader may deposit."},
    {539, "Player"},
    {581, "Found a union"},
    {582, "Your invitations"},
    {583, "Expel and black-list"},
    {584, "Expel"},
    {585, "My tasks"},
    {586, "Union boxes"},
    {591, "Who may join:"},
    {592, "There are no tasks."},
    {593, "The points are yours."},
    {594, "Win %s coins"},
    {595, "Play %d games"},
    {596, "Log in today"},
    {597, "Opens at"},
    {598, "Union points"},
    {599, "Score"},
    {623, "Player"},
    {624, "Way"},
    {625, "Prop"},
    {626, "Time"},
    {627, "The last days are kept."},
    {628, "Who may deposit"},
    {629, "Who may withdraw"},
    {630, "Members"},
    {631, "The union's store"},
    {632, "Your bag"},
    {633, "Tasks earn points for you and for the union."},
    {634, "The union's points open a box; yours claim it."},
    {646, "Do you want to leave the union?"},
    {647, "Do you want to dismiss the union?"},
    {648, "Expel this member?"},
    {649, "Notice"},
    {650, "Members"},
    {651, "Name"},
    {652, "Price:"},
    {653, "These players can't apply."},
    {654, " a day."},
    {655, "Nothing here yet."},
    {656, "Members"},
    {657, "Invited"},
    {658, "Points to spend"},
};

const Wording kUnionCaptions = {
    {4, "Claim"},     {27, "Search"},     {28, "Found it"},    {29, "Join"},         {30, "Refuse"},
    {31, "Members"},  {32, "Tasks"},      {33, "Store"},       {34, "Chat"},         {35, "Expel"},
    {36, "Change"},   {37, "Ignore"},     {38, "Agree"},       {39, "Remove"},       {40, "Add"},
    {41, "Invite"},   {42, "Black list"}, {43, "Find player"}, {44, "Applications"}, {45, "Dismiss"},
    {46, "Withdraw"}, {47, "Deposit"},
};

}  // namespace

void WriteUnionArt(const TempFolder& shipped) {
    WriteCardArt(shipped);
    for (const char* outline : {kPictures, kPages}) WriteArt(shipped, outline);
    for (const Dialog& dialog : kDialogs) WriteArt(shipped, OutlineOf(dialog));
    Reword(shipped, "vorngame_text", kUnionWording);
    Reword(shipped, "base_btn_text", kUnionCaptions);
}
