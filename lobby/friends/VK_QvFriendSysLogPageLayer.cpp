#include "lobby/friends/VK_QvFriendSysLogPageLayer.h"

#include "common/BaseText.h"
#include "lobby/friends/VK_QvFriendSysLogInfoItem.h"

void VK_QvFriendSysLogPageLayer::onEnter() {
    PZGameLayer::onEnter();
    AddPlist("VZ_lobby_user_info_res.plist");
    AddRoot({830, 540});
    AddTabs();
    Select(kSystemLog);
}

void VK_QvFriendSysLogPageLayer::AddTabs() {
    constexpr std::pair<const char*, const char*> kTabs[] = {
        {"TabSysLog", "xtjl"}, {"TabSendPropLog", "sljl"}, {"TabGetPropLog", "sdlw"}};
    for (int tab = 0; const auto& [name, caption] : kTabs) {
        ui::Button* button = ui::Button::createWithExtraAbove2(
            "VZ_hy_wdrz_yq_wxz.png", {}, "VZ_hy_wdrz_yq_xz.png",
            FormatText("VZ_hy_wdrz_yq_wxz_%s.png", caption), {},
            FormatText("VZ_hy_wdrz_yq_xz_%s.png", caption), ui::TextureResType::Plist);
        button->setName(name);
        button->setZoomScale(0);
        button->addClickEventListener([this, tab](Ref*) {
            PlayClick();
            Select(tab);
        });
        m_pSubTabBtn[tab] = PutAt(m_pRootNode.get(), button, {120 + 190.f * tab, 542}, 10);
        ++tab;
    }
}

void VK_QvFriendSysLogPageLayer::Select(int tab) {
    if (m_bLoading || tab == m_iCurTab) return;
    m_iCurTab = tab;
    for (ui::Button* button : m_pSubTabBtn) button->setEnabled(button != m_pSubTabBtn[tab]);
    SendGetLogData();
}

void VK_QvFriendSysLogPageLayer::SendGetLogData() {
    RemoveList();
    ShowNotice(g_szBaseText[kLineWait], kPaleBlue);
    if (m_iCurTab != kSystemLog) return;
    const WebMsgResult result = Logic().SendGetGameFDApplyLog(this);
    m_bLoading = result.Ok();
    ShowAfterRequest(result);
}

void VK_QvFriendSysLogPageLayer::ShowNotice(const std::string& text, const Color3B& color) {
    ShowPicture("XK_friend_pic_03.png", MiddleOf(*m_pRootNode.get()) + Vec2(0, 70), text,
                {24, color, kSystem}, -80);
}

void VK_QvFriendSysLogPageLayer::CallBackHandleWebMsg(int, int, const std::string&) {
    m_bLoading = false;
    RefreshShowFriendList();
}

void VK_QvFriendSysLogPageLayer::RefreshShowFriendList() {
    constexpr int kNoEntries = 254;
    if (!Logic().m_vcGameFDApplyLogInfo.empty()) return ShowFriendList();
    RemoveList();
    ShowNotice(LobbyText(kNoEntries), {232, 189, 98});
}

void VK_QvFriendSysLogPageLayer::ShowFriendList() {
    RemovePicture();
    AddListFrame("VZ_hy_di.png", {828, 484}, MiddleOf(*m_pRootNode.get()) + Vec2(0, 6));
    NewList({828, 470}, {10, 44});
    AddCells<VK_QvFriendSysLogInfoItem>(Logic().m_vcGameFDApplyLogInfo, {806, 94}, {806, 100}, 6);
}
