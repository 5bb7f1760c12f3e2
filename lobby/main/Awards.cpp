#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::CallBackGetAward(int type, int64_t amount) {}

void VK_QvLobbyLayer::CallBackLevelAward(int, int) {}

void VK_QvLobbyLayer::CallBackGetPropAward(int, int64_t, int, int64_t) {}

void VK_QvLobbyLayer::CallBackUserBuy3() {}

void VK_QvLobbyLayer::CallBackCreateShopLayer() {}

void VK_QvLobbyLayer::CallBackCloseShop(int kind) {}

void VK_QvLobbyLayer::ShowNormalChargeLayer() {}

void VK_QvLobbyLayer::OpenShop(int tab) {}

void VK_QvLobbyLayer::CallBackGetPropInfo() {}

void VK_QvLobbyLayer::CallBackGouMaiSuccess() {}

void VK_QvLobbyLayer::CallBackHHpBuySuccess() {}

void VK_QvLobbyLayer::ShowVipChatChargeLayer(int vipLevel, int amount) {}

void VK_QvLobbyLayer::CallBackShowBindPhoneLayer(Ref* sender) {}

void VK_QvLobbyLayer::NextFrameLevelAward(Ref* sender) {}

void VK_QvLobbyLayer::NextFramePayTurnTable(Ref* sender) {}
