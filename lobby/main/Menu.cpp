// What the entries of the lobby's menu do.
#include "common/BaseText.h"
#include "common/LobbyTexts.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/UsageLog.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvLobbyMenu.h"

void VK_QvLobbyLayer::CallBackMeunEvent(int action) {
    constexpr size_t kShortestUrl = 5;
    constexpr int kPageTitleText = 600;
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    switch (action) {
        case VK_QvLobbyMenu::kService:
            if (lobby.strServicePage.size() >= kShortestUrl)
                ShowWebView(lobby.strServicePage, nullptr, g_szBaseText[kLineCustomerService], 0, 0, 0,
                            nullptr);
            else
                OpenWindow(windows::kService);
            break;
        case VK_QvLobbyMenu::kSettings: OpenWindow(windows::kSettings); break;
        case VK_QvLobbyMenu::kRules: OpenWindow(windows::kRules); break;
        case VK_QvLobbyMenu::kRedeemCode: OpenWindow(windows::kRedeemCode); break;
        case VK_QvLobbyMenu::kBulletins:
            LogUse(kUseLobby, kReadsNotices);
            OpenWindow(windows::kBulletins, {}, 100, "bullList");
            break;
        case VK_QvLobbyMenu::kDeleteAccount:
            if (!lobby.strMenuPage.empty())
                ShowWebView(lobby.strMenuPage, this, VK_QvGameText::g_szGameText[kPageTitleText], 0, 0, 1,
                            nullptr);
            break;
    }
    if (m_pMenu) m_pMenu->removeFromParent();
    m_pMenu = nullptr;
}

void VK_QvLobbyLayer::OnBtnServer(Ref*) { CallBackMeunEvent(VK_QvLobbyMenu::kService); }
