// What the chat's windows ask of the lobby. Without a lobby on stage nothing happens.
#pragma once

#include "lobby/chat/Lobby_ChatManage.h"
#include "lobby/main/CommonEvent.h"
#include "lobby/main/RunningLobby.h"

inline void TellLobby(CommonEvent event) {
    if (VK_QvLobbyLayer* lobby = RunningLobby()) lobby->CallBackCommEvent(event, 0, 0, 0, 0, 0);
}

// True if the player's level is too low to write to the VIPs or to like their wins.
inline bool OfferVipIfNeeded() {
    const bool isTooLow = VK_LogicLayer::GetVip() < LobbyChat().m_iVipChatNeedVip;
    if (isTooLow) TellLobby(kCommonOfferVipChat);
    return isTooLow;
}
