#include "lobby/news/popups/VK_PopActLayer.h"

#include "lobby/logic/Shorthands.h"
#include "lobby/main/UsageLog.h"

namespace {

constexpr PopupRule::Kind kActivityRule = {.decider = "IfShowPopActLayer",
                                           .idKey = "key_vyx_pop_act_id",
                                           .timeKey = "key_vyx_pop_act_tm",
                                           .now = VK_LogicLayer::GetServerTime,
                                           .negativeIsNever = true};

PopActRecord ReadActivityRecord(const NewsFile& file) {
    using Record = PopActRecord;
    static constexpr std::pair<const char*, std::string Record::*> kTexts[] = {
        {"activity_btn_img", &Record::picture},
        {"activity_btn_img_ani", &Record::blinkingPicture},
        {"activity_btn_spine", &Record::skeleton},
        {"activity_btn_spine_ani_name", &Record::animation},
        {"activity_btn_spine_ani_loop_name", &Record::loop},
        {"btn_open_url", &Record::btn_open_url},
        {"btn_url_title", &Record::btn_url_title},
        {"btn_tips_text", &Record::btn_tips_text},
        {"lua_game_dir", &Record::lua_game_dir},
        {"lua_game_main", &Record::lua_game_main},
        {"lua_game_size", &Record::lua_game_size},
        {"lobby_window_text", &Record::lobby_window_text},
    };
    static constexpr std::tuple<const char*, int Record::*, int> kNumbers[] = {
        {"activity_btn_show", &Record::activity_btn_show, 0},
        {"acti_game_id", &Record::acti_game_id, 0},
        {"act_reward_gg_tm", &Record::act_reward_gg_tm, 0},
        {"act_reward_gg_coin", &Record::act_reward_gg_coin, 0},
        {"lobby_window_act_coin_num", &Record::lobby_window_act_coin_num, 20},
        {"lobby_window_time_gap", &Record::lobby_window_time_gap, 180},
        {"go_act_id", &Record::go_act_id, kActionPopupActivity},
    };
    Record record;
    for (const auto& [key, text] : kTexts) record.*text = file.Text(key);
    for (const auto& [key, number, otherwise] : kNumbers) record.*number = file.Int(key, otherwise);
    record.skeletonOnly = file.Int("activity_btn_icon_type") == 1;
    record.rule = {kActivityRule, file};
    record.realTime = file.Span("real_start_time", "real_end_time");
    record.popup = PopupPicture::Read(file, "activity_img");
    record.popup.action.text2 = file.Text("activity_other_title");
    return record;
}

}  // namespace

void VK_PopActLayer::ReadActData() {
    static PopActRecord record;
    const NewsFile file("game_activity.conf", "pop_activity");
    const bool isOffered =
        file.Exists() && (file.Int("activity_sh_type") < 1 || VK_LogicLayer::IFShowHFAndOtherCZ());
    if (isOffered) record = ReadActivityRecord(file);
    m_pPopActInfo = isOffered ? &record : nullptr;
    file.LogAccess(kActivityRule.decider);
}

const PopActRecord* VK_PopActLayer::ReadActivity() {
    ReadActData();
    const PopActRecord* activity = m_pPopActInfo;
    return activity && activity->rule.HasId() && activity->rule.FitsVersion() ? activity : nullptr;
}

bool VK_PopActLayer::IfShowPopActLayer() {
    ReadActData();
    const PopActRecord* activity = m_pPopActInfo;
    return activity && activity->rule.HasId() && activity->rule.IsDue() &&
           activity->popup.IsThere(kActivityRule.decider);
}

bool VK_PopActLayer::IfShowLobbyBtn() {
    const PopActRecord* activity = ReadActivity();
    return activity && activity->rule.Time().Surrounds(VK_LogicLayer::GetServerTime()) &&
           activity->activity_btn_show > 0;
}

bool VK_PopActLayer::IfActRealStart() {
    const PopActRecord* activity = ReadActivity();
    return activity && activity->realTime.Surrounds(VK_LogicLayer::GetServerTime());
}

bool VK_PopActLayer::IfShowActRewardGongGao() {
    return IfActRealStart() && (m_pPopActInfo->act_reward_gg_tm < 1 || VK_LogicLayer::IFShowHFAndOtherCZ()) &&
           User().iActiCoin >= m_pPopActInfo->act_reward_gg_coin;
}

bool VK_PopActLayer::IfShowGoBtn() {
    ReadActData();
    return !m_pPopActInfo || !m_pPopActInfo->rule.HasId() || m_pPopActInfo->popup.button.ShowsNow();
}

bool VK_PopActLayer::IfShowSmallGameLobbyBtn() {
    ReadActData();
    return true;
}

VK_PopActLayer* VK_PopActLayer::sharedPopActLayer() {
    static WeakRef<VK_PopActLayer> layer;
    if (!layer) layer = make<VK_PopActLayer>();
    return layer.get();
}

void VK_PopActLayer::onEnter() {
    ImagePopup::onEnter();
    m_isModal = false;
    const bool withButton = IfShowGoBtn();
    const PopActRecord* activity = m_pPopActInfo;
    if (ShowPicture(activity ? activity->popup : PopupPicture(), withButton)) activity->rule.MarkShown();
}

void VK_PopActLayer::ReportClose(int buttonAction) {
    LogLobbyUse(kUsePopupPicture, kPictureClosed, 0, kActivityPicture, buttonAction);
    LogLobbyUse(kUsePopupActivity, kActivityClosed);
}

void VK_PopActLayer::ReportGo(int buttonAction) {
    LogLobbyUse(kUsePopupPicture, kPictureFollowed, 0, kActivityPicture, buttonAction);
    LogLobbyUse(kUsePopupActivity, kActivityFollowed);
}
