#include "framework/Windows.h"
#include "lobby/friends/mail/VK_MailLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/Neighbours.h"

void RegisterLobbyFriendsMail() {
    Windows::Add(windows::kMail, [](const WindowRequest&) {
        return VK_MailLayer::Opened() ? nullptr : VK_MailLayer::getInstance();
    });

    Neighbours& lobby = Neighbours::Get();
    lobby.hasNewMail = VK_MailLayer::IfHaveNewMail;
    lobby.hasImportantMail = VK_MailLayer::IfHaveImportantMail;
    lobby.showMailGuide = [] {
        if (VK_MailLayer* mailbox = VK_MailLayer::Opened()) mailbox->ShowSendMoneyGuideReward();
    };
}
