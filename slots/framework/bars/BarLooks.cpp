// The looks of the two bars, and what the skin changes of their spin buttons.
#include "slots/framework/bars/Slot_BaseVerticalBottomUILayer.h"

namespace SLOTCOMMON_NS {

namespace {

constexpr const char* kSheets[] = {"gamebase_bottom_u.plist"};
constexpr BarPart kParts[] = {
    {"rules", {192, 43}, {"slot_main_btn_gz.png", "slot_main_btn_gz.png", "slot_main_btn_gz_2.png"}},
    {"minus", {268, 43}, {"slot_main_btn_sub.png", "slot_main_btn_sub.png", "slot_main_btn_sub_2.png"}},
    {"total_bet_word", {402, 59}, {"slot_main_word_total.png"}},
    {"total_bet", {402, 35}},
    {"plus", {537, 43}, {"slot_main_btn_add.png", "slot_main_btn_add.png", "slot_main_btn_add_2.png"}},
    {"win_word", {780, 65}, {"slot_main_word_win.png"}},
    {"line_win", {780, 68}},
    {"win", {780, 32}},
    {"spin_tips", {780, 45}},
    {"max_bet",
     {1067, 43},
     {"slot_main_btn_bet_bg.png", "slot_main_btn_bet_bg.png", "slot_main_btn_bet2_bg.png"}},
    {"free_spins", {1067, 43}, {"slot_main_btn_bet2_bg.png"}},
    {"choices", {1273, 80}, {"slot_main_cishu_bg.png"}},
    {.name = "spin_plate", .place = {1273, 49}, .shown = true},
};
constexpr BarLook kLook = {.sheets = kSheets,
                           .bar = {"", {0, 0}, {"slot_main_bg.png"}},
                           .parts = kParts,
                           .spinPlace = {1273, 49},
                           .maxBetMark = {40, 16},
                           .freeSpinWord = {62, 33},
                           .freeSpinCount = {62, 15}};

constexpr const char* kSkinSheets[] = {"gamebase_bottom_skin_1_u.plist", "basegame_word_skin1_u.plist"};
constexpr BarPart kSkinParts[] = {
    {"rules", {184.5f, 45.85f}, {"slot_main_btn_gz_hf.png", "", "slot_main_btn_gz_2_hf.png"}},
    {"minus", {259.39f, 49.13f}, {"slot_main_btn_sub_hf.png", "", "slot_main_btn_sub_2_hf.png"}},
    {"total_bet_word", {397.27f, 65.4f}},
    {"total_bet", {397.61f, 34.17f}},
    {"plus", {537.8f, 49.13f}, {"slot_main_btn_add_hf.png", "", "slot_main_btn_add_2_hf.png"}},
    {"win_word", {776.71f, 71.76f}, {"slot_main_word_win.png"}},
    {"win", {780.12f, 42.4f}},
    {"max_bet", {1058.45f, 47.47f}, {"slot_main_btn_bet_bg_hf.png", "", "slot_main_btn_bet2_bg_hf.png"}},
    {"free_spins", {1058.45f, 47.47f}, {"slot_main_btn_bet2_bg_hf.png"}},
    {"choices", {1271.59f, 95}},
    {.name = "spin_plate", .place = {1273, 49}, .shown = false},
};
constexpr BarLook kSkinLook = {.sheets = kSkinSheets,
                               .bar = {"", {0, -6}, {"slot_main_bg_hf.png"}},
                               .parts = kSkinParts,
                               .spinPlace = {1272, 52.82f},
                               .maxBetMark = {48.36f, 21},
                               .freeSpinWord = {66, 39},
                               .freeSpinCount = {66, 21},
                               .countdownPlace = {1278, 143},
                               .countdownClose = "slot_tips_btn_gb.png"};

constexpr const char* kUprightSheets[] = {"aztec_bottom_ui.plist", "gamebase_bottom_u.plist",
                                          "gamebase_word_u.plist", "gamevertical_bot_u.plist"};
constexpr const char *kSub = "slot_vertical_bott_btn_sub.png", *kAdd = "slot_vertical_bott_btn_add.png",
                     *kMax = "slot_vertical_bott_btn_max.png";
constexpr BarPart kUprightParts[] = {
    {"bg_left", {-179, 0}, {"slot_vertical_bott_bg.png"}},
    {"bg_right", {179, 0}, {"slot_vertical_bott_bg.png"}},
    {"spin_tips", {0, 167}},
    {"pSpinFrame", {206, 73}, {"slot_vertical_bott_di_2.png"}, {272, 82}, true},
    {"win_word", {0, 186}, {"slot_vertical_bott_word_win.png"}},
    {"win", {0, 162}},
    {"choices", {206, 100}, {"slot_vertical_bott_bg_menu.png"}, {250, 270}},
    {"max_frame", {-20, 72}, {"slot_vertical_bott_di_2.png"}, {139, 84}},
    {"max_bet", {-20, 72}, {kMax, kMax, "slot_vertical_bott_btn_max_gray.png"}},
    {"free_spins", {-20, 72}, {"slot_vertical_bott_bg_freespin.png"}},
    {"total_frame", {-231, 92}, {"slot_vertical_bott_di_1.png"}, {232, 54}},
    {"total_bet", {-231, 85}},
    {"pSubBtnFrame", {-290, 44}, {"slot_vertical_bott_di_1.png"}, {111, 37}, true},
    {"pAddBtnFrame", {-170, 44}, {"slot_vertical_bott_di_1.png"}, {111, 37}, true},
    {"minus", {-290, 44}, {kSub, kSub, "slot_vertical_bott_btn_sub_gray.png"}},
    {"plus", {-170, 44}, {kAdd, kAdd, "slot_vertical_bott_btn_add_gray.png"}},
};
constexpr BarLook kUprightLook = {.sheets = kUprightSheets,
                                  .bar = {"", {0, -9}},
                                  .parts = kUprightParts,
                                  .spinPlace = {206, 72},
                                  .maxBetMark = {39, 25},
                                  .freeSpinWord = {},
                                  .freeSpinCount = {68, 20},
                                  .firstChoice = 45,
                                  .choiceFont = "gamebase_menuspintimes_f.fnt",
                                  .endlessChoice = "slot_vertical_bott_word_unless_2.png"};

constexpr const char* kUprightSkinSheets[] = {"basegame_word_skin1_u.plist",
                                              "slot_vertical_bot_skin1_u.plist"};
constexpr const char *kSkinSub = "slot_vertical_bott_btn_sub_hf.png",
                     *kSkinAdd = "slot_vertical_bott_btn_add_hf.png";
constexpr BarPart kUprightSkinParts[] = {
    {"bg_left", {-179, 0}, {"slot_vertical_bott_bg_hf.png"}},
    {"bg_right", {179, 0}, {"slot_vertical_bott_bg_hf.png"}},
    {.name = "pSpinFrame", .place = {206, 73}, .shown = false},
    {"win_word", {0, 186}, {"slot_main_word_win.png"}},
    {"choices", {206, 76}},
    {"max_frame", {-20, 54}, {"slot_vertical_bott_btn_max_bg.png"}},
    {"max_bet",
     {-20, 60},
     {"slot_vertical_bott_btn_max_hf.png", "", "slot_vertical_bott_btn_max_gray_hf.png"}},
    {"free_spins", {-20, 60}, {"slot_vertical_bott_bg_freespin_hf.png"}},
    {"total_frame", {-231, 81}, {"slot_vertical_bott_di_hf.png"}},
    {"total_bet", {-231, 78}},
    {.name = "pSubBtnFrame", .place = {-290, 44}, .shown = false},
    {.name = "pAddBtnFrame", .place = {-170, 44}, .shown = false},
    {"minus", {-300, 29}, {kSkinSub, kSkinSub, "slot_vertical_bott_btn_sub_gray_hf.png"}},
    {"plus", {-180, 29}, {kSkinAdd, kSkinAdd, "slot_vertical_bott_btn_add_gray_hf.png"}},
};
constexpr BarLook kUprightSkinLook = {.sheets = kUprightSkinSheets,
                                      .bar = {"", {0, 0}},
                                      .parts = kUprightSkinParts,
                                      .spinPlace = {206, 55},
                                      .maxBetMark = {43, 24},
                                      .freeSpinWord = {},
                                      .freeSpinCount = {68, 20},
                                      .firstChoice = 45,
                                      .countdownPlace = {206, 155},
                                      .countdownClose = "slot_tips_btn_sb_gb.png",
                                      .burnsAboveStop = true};

constexpr const char *kSkinStop = "slot_main_btn_zb_RD_bg_hf2.png",
                     *kSkinStopWord = "slot_main_btn_RD_stop.png";

}  // namespace

const BarLook& Slot_BaseBottomUILayer::LookOf(bool skin) const { return skin ? kSkinLook : kLook; }

const BarLook& Slot_BaseVerticalBottomUILayer::LookOf(bool skin) const {
    return skin ? kUprightSkinLook : kUprightLook;
}

void Slot_BaseBottomUILayer::setSpinStyle() {
    const std::string spin = "slot_main_btn_GN_bg.png", stop = "slot_main_btn_RD_bg.png";
    m_stSpinStyle = {
        .plate = "slot_main_btn_di.png",
        .spin = {spin, spin, spin},
        .spinWord = {"slot_main_btn_GN_spin.png", "slot_main_btn_GN_spin.png", "slot_main_btn_GY_spin.png"},
        .spinWordPos = {119, 51},
        .autoMark = "slot_main_btn_GN_auto.png",
        .autoMarkPos = {119, 18},
        .effectPos = {119, 43},
        .stop = {stop, stop, "slot_main_btn_GY.png"},
        .stopWord = {"slot_main_btn_RD_stop.png", "slot_main_btn_RD_stop.png", "slot_main_btn_GY_stop.png"},
        .stopWordPos = {119, 43},
        .stopWordPosWithCount = {119, 51},
        .countPos = {119, 18},
        .endlessPos = {119, 18}};
}

void Slot_BaseVerticalBottomUILayer::setSpinStyle() {
    const std::string spin = "slot_vertical_bott_btn_spin.png", word = "slot_vertical_bott_word_spin.png",
                      stop = "slot_vertical_bott_btn_spin_red.png",
                      stopWord = "slot_vertical_bott_word_stop.png";
    m_stSpinStyle = {.spin = {spin, spin, spin},
                     .spinWord = {word, word, word},
                     .spinWordPos = {133, 46},
                     .effectKind = Slot_SpinStyleInfo::kNoEffect,
                     .stop = {stop, stop, "slot_vertical_bott_btn_spin_gray.png"},
                     .stopWord = {stopWord, stopWord, "slot_vertical_bott_word_stop_gray.png"},
                     .stopWordPos = {133, 44},
                     .stopWordPosWithCount = {133, 46},
                     .countScale = 0.8f,
                     .endlessScale = 0.8f,
                     .countPos = {206, 47},
                     .endlessPos = {206, 47},
                     .countOnBar = true,
                     .endlessOnBar = true};
}

void Slot_BaseBottomUILayer::PutSkinOn(Slot_SpinStyleInfo& style) const {
    style.spin = {"slot_main_btn_zb_BL_bg_hf1.png", "slot_main_btn_zb_BL_bg_hf2.png", ""};
    style.spinWordPos = {127.03f, 73.61f};
    style.spinWordSinks = 6;
    style.autoMark = "slot_main_btn_GN_auto_hf.png";
    style.autoMarkPos = {126.94f, 41};
    style.effectKind = Slot_SpinStyleInfo::kSkinEffect;
    style.effectPos = LookOf(true).spinPlace;
    style.stop = {kSkinStop, kSkinStop, "slot_main_btn_zb_BL_bg_hf3.png"};
    style.stopWord = {"slot_main_btn_RD_stop_hf.png", kSkinStopWord, kSkinStopWord};
    style.stopWordPos = {127.03f, 55.96f};
    style.stopWordPosWithCount = {127.03f, 69.32f};
    style.countFont = "gamemain_RD_btn_stop_n_hf.fnt";
    style.countPos = {126.94f, 33.05f};
    style.endlessPos = {126.94f, 29.12f};
}

void Slot_BaseVerticalBottomUILayer::PutSkinOn(Slot_SpinStyleInfo& style) const {
    Slot_BaseBottomUILayer::PutSkinOn(style);
    style.spinWord[0] = "slot_main_btn_GN_spin_hf.png";
    style.autoMark = "slot_main_btn_GN_auto.png";
    style.spinWordPos = {128.71f, 67.36f};
    style.spinWordSinks = 0;
    style.stopWordPos = {128.71f, 59};
    style.stopWordPosWithCount = {128.71f, 69};
    style.countOnBar = false;
    style.countScale = 0.72f;
    style.countPos = {128.71f, 33.61f};
    style.endlessPos = {200.71f, 40.61f};
}

}  // namespace SLOTCOMMON_NS
