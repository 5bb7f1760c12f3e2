#include "slots/themes/train/Train_GameView.h"

#include "slots/framework/shared/Slot_BaseSound.h"

namespace SLOTCOMMON_NS {

static std::vector<Slot_ThemeFiles::Step> TrainSteps() {
    const std::vector<std::vector<std::string>> skeletons = {{"bg_bs"},
                                                             {"bg_respin", "grand"},
                                                             {"jackpot"},
                                                             {"line"},
                                                             {"nearwin"},
                                                             {"pop_fx"},
                                                             {"pop_mid"},
                                                             {"S_bonus_frame", "S_bonus1"},
                                                             {"S_bonus2", "S_frame"},
                                                             {"S_low", "S_scatter"},
                                                             {"S_wild"},
                                                             {"S3"},
                                                             {"S4", "S5"},
                                                             {"S6", "waring"},
                                                             {"wheel"}};
    std::vector<Slot_ThemeFiles::Step> steps;
    for (const auto& names : skeletons) {
        steps.emplace_back();
        for (const std::string& name : names)
            steps.back().skeletons.push_back("slot_" + name + "_Eff_VezereZoraz");
    }
    steps.back().skeletons.push_back("vorn_collectcoins_EFF_universal");
    steps.back().pictures = {"Train_rule_ui.png"};
    return steps;
}

Train_GameView::Train_GameView(Slot_MoreGameDelegate* delegate)
    : Slot_ThemeView(delegate, {.folder = "train",
                                .searched = {"music", "ani"},
                                .texts = "train.txt",
                                .sheets = {"msg_box_base_game_u.plist", "slot_wordUI_lanterns47.plist"},
                                .ahead = {"slot_vado_game_bj_free.jpg", "slot_vado_holdrespin_bj.jpg",
                                          "slot_hl_js_num.png", "slot_hl_tc_num.png", "slot_zp_num.png"},
                                .steps = TrainSteps()}) {}

Train_GameLoading::Train_GameLoading()
    : Slot_ThemeLoading({.background = "slot_vado_loading_bj.jpg",
                         .sheets = {"vk_slot_train_load_word.plist"},
                         .skeleton = "slot_loading_Eff_VezereZoraz",
                         .animation = "loading",
                         .skeletonDepth = Look::kBehindBar,
                         .pictures = {{"slot_vado_loading_wz_1.png", {-479.77f, 46.5f}},
                                      {"slot_vado_loading_wz_2.png", {446.96f, 29.27f}}}}) {}

void Train_GameLoading::Leave() {
    Slot_BaseSound::PlayEffectSound("train_loading_trans");
    for (Node* part : std::initializer_list<Node*>{Background(), Skeleton(), Content()}) FadeAway(part, 0.5f);
    Slot_BaseSound::PlayEffectSound("train_enter_game");
    LeaveAfter(2.5f);
}

}  // namespace SLOTCOMMON_NS
