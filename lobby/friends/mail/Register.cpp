#include "framework/Windows.h"
#include "lobby/friends/mail/VK_MailLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/hooks/FriendsHooks.h"

void RegisterLobbyFriendsMail() {
    Windows::Add(windows::kMail, [](const WindowRequest&) {
        return VK_MailLayer::Opened() ? nullptr : VK_MailLayer::getInstance();
    });

    FriendsHooks::hasNewMail = VK_MailLayer::IfHaveNewMail;
    FriendsHooks::hasImportantMail = VK_MailLayer::IfHaveImportantMail;
    FriendsHooks::showMailGuide = [] {
        if (VK_MailLayer* mailbox = VK_MailLayer::Opened()) mailbox->ShowSendMoneyGuideReward();
    };
}
