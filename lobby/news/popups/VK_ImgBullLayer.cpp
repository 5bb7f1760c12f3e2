#include "lobby/news/popups/VK_ImgBullLayer.h"

#include <algorithm>

#include "lobby/main/UsageLog.h"

static constexpr PopupRule::Kind kPictureRule = {.decider = "IfShowImgBullLayer",
                                                 .idKey = "key_img_bull_showid",
                                                 .timeKey = "key_img_bull_tm",
                                                 .now = VK_LogicLayer::GetServerTime};

void VK_ImgBullLayer::ReadActData() {
    const NewsFile file("game_img_bull.conf", "img_bull");
    file.LogAccess("ReadActData");
    m_pImgBullInfo.reset();
    if (!file.Exists()) return;
    m_pImgBullInfo = ImgBullInfo{.rule = {kPictureRule, file},
                                 .popup = PopupPicture::Read(file, "bull_img"),
                                 .activity = file.Int("check_activity_id"),
                                 .tagsFit = file.TagsFit()};
}

bool VK_ImgBullLayer::IfShowImgBullLayer() {
    ReadActData();
    const auto& info = m_pImgBullInfo;
    if (!info || !info->rule.HasId() || !info->rule.IsDue() || !info->popup.IsThere(kPictureRule.decider))
        return false;
    if (info->activity != 0 && std::ranges::count(VK_LogicLayer::m_vcShowActivity, info->activity) == 0)
        return false;
    if (!info->tagsFit) log("IfShowImgBullLayer,UserTag == 0");
    return info->tagsFit;
}

void VK_ImgBullLayer::onEnter() {
    ImagePopup::onEnter();
    ReadActData();
    const auto& info = m_pImgBullInfo;
    const bool withButton = info && (!info->rule.HasId() || info->popup.button.ShowsNow());
    if (ShowPicture(info ? info->popup : PopupPicture(), withButton)) info->rule.MarkShown();
}

void VK_ImgBullLayer::ReportClose(int buttonAction) {
    LogLobbyUse(kUsePopupPicture, kPictureClosed, 0, kBulletinPicture, buttonAction);
}
void VK_ImgBullLayer::ReportGo(int buttonAction) {
    LogLobbyUse(kUsePopupPicture, kPictureFollowed, 0, kBulletinPicture, buttonAction);
}
