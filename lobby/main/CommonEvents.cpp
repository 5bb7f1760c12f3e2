#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::CallBackCommEvent(int event, int p1, int p2, int p3, int64_t q1, int64_t q2) {}

void VK_QvLobbyLayer::CallBackGameAni(int kind, int) {}

void VK_QvLobbyLayer::ClooseActLayer(int activity) {}

void VK_QvLobbyLayer::CreateDigDigLayer() {}

void VK_QvLobbyLayer::UpdateActGiftInfo(int kind, const std::array<int, 7>& values, int64_t last, int64_t) {}

void VK_QvLobbyLayer::CallBackLobbySendMoneyGuide(int step) {}

void VK_QvLobbyLayer::CallBackShopClickLuaAct() {}

void VK_QvLobbyLayer::ShowSecondPwdLayer(int mode) {}

void VK_QvLobbyLayer::ShowBindPhoneLayer(int mode) {}

void VK_QvLobbyLayer::ShowAwardChangeLayer(int) {}

void VK_QvLobbyLayer::ShowEventLayer(int mode) {}

void VK_QvLobbyLayer::ShowActiLayer() {}

void VK_QvLobbyLayer::OpenFeatureGiftPackages() {}

void VK_QvLobbyLayer::ShowPipSetLayer() {}

void VK_QvLobbyLayer::CallBackChangeName() {}

void VK_QvLobbyLayer::CallBackInitInviteSendMoney() {}

void VK_QvLobbyLayer::ShowLobbyChatLayer(int kind) {}

void VK_QvLobbyLayer::CallBackCreateCRank(int kind) {}

void VK_QvLobbyLayer::CallBackShowUserInfoBySlotsBull(int userId) {}

void VK_QvLobbyLayer::CallBackIntoActGameBySlotsActRwardBull(int) {}

void VK_QvLobbyLayer::IntoAct(int activity, int value) {}

void VK_QvLobbyLayer::NextFrameGetSendInfo(Ref* sender) {}

void VK_QvLobbyLayer::NextFrameOpenUnion(Ref* sender) {}

void VK_QvLobbyLayer::NextFrameShowDetail(Ref* sender) {}

Vec2 VK_QvLobbyLayer::GetSendMoneyBtnPos() const { return {}; }
