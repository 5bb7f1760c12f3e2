#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::ShowDZTips() {}

void VK_QvLobbyLayer::ShowFBGroupsTips() {}

void VK_QvLobbyLayer::SendHaoPingAwardTime(Ref* sender) {}

void VK_QvLobbyLayer::NextSendHaoPingAward(Ref* sender) {}

void VK_QvLobbyLayer::ShowShortMsgReward(int kind) {}

void VK_QvLobbyLayer::ClickShortMsgOpenMail(Ref* sender) {}

void VK_QvLobbyLayer::NextShowShortMsgReward(Ref* sender) {}

void VK_QvLobbyLayer::ShowHaoPingTips() {}
