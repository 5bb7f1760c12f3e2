#include "lobby/gifts/referrer/Invitations.h"

#include "app/GameSceneBase.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/WebLinks.h"

void ShareInvitation(const InvitationChannel& channel, const WeakListener<IGameBaseCallBack>& host) {
    constexpr int kWithOtherCharging = 10;
    if (!IsOn(GameSwitch::kOwnInviteLinks))
        return host.Call(&IGameBaseCallBack::CallBackShare, channel.hostCode, std::string());
    const std::string& page = VK_LogicLayer::m_LobbyInfo.strShareUrl;
    const int type = VK_LogicLayer::IFShowHFAndOtherCZ() ? kWithOtherCharging : channel.shareType;
    Platform().gameShareOneLink(channel.platform, channel.title, {},
                                channel.namesPlayer ? ShareLink(page, type) : ShortShareLink(page, type),
                                User().iUserID);
}

void CopyInvitation(PZGameLayer* layer) {
    constexpr int kInvitationText = 106;
    Platform().CopyTextToSysClipBoard(FormatText(LobbyText(kInvitationText), User().iUserID));
    GameSceneBase::ShowMsgBox(0, LobbyText(kTextIdCopied), kMsgStrip, layer, {}, {}, 1.5f);
}

ui::TextField* CreateReferrerField(float fontSize, const Color4B& hintColor, const Color4B& textColor) {
    constexpr int kFriendsIdText = 99;
    ui::TextField* field = CreateTextField(LobbyText(kFriendsIdText), {.area = {350, fontSize * 1.5f},
                                                                       .fontSize = fontSize,
                                                                       .hintColor = hintColor,
                                                                       .textColor = textColor,
                                                                       .mostCharacters = 10});
    field->setTextHorizontalAlignment(TextHAlignment::Center);
    return field;
}
