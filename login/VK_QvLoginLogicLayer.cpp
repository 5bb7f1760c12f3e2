#include "login/VK_QvLoginLogicLayer.h"

#include "app/GameSceneBase.h"

namespace {
constexpr int kLobby = 9999;
VK_QvLoginLogicLayer* g_pLoginLogicLayer = nullptr;
}  // namespace

VK_QvLoginLogicLayer::VK_QvLoginLogicLayer(int) { g_pLoginLogicLayer = this; }

VK_QvLoginLogicLayer::~VK_QvLoginLogicLayer() {
    if (g_pLoginLogicLayer == this) g_pLoginLogicLayer = nullptr;
}

VK_QvLoginLogicLayer* VK_QvLoginLogicLayer::sharedLoginLogicLayer() { return g_pLoginLogicLayer; }

void VK_QvLoginLogicLayer::ShowLobbyLoading(int) {
    if (GameSceneBase* scene = GameSceneBase::m_pGameScene) scene->ShowLobbyLoding(kLobby);
}

void VK_QvLoginLogicLayer::ShowUpdateLayer() {}
void VK_QvLoginLogicLayer::OnBtnFBLogin(Ref*) {}
void VK_QvLoginLogicLayer::OnBtnLineLogin(Ref*) {}
void VK_QvLoginLogicLayer::OnBtnGuestLogin(Ref*) {}

void VK_QvLoginLogicLayer::onEnter() { PZGameLayer::onEnter(); }
void VK_QvLoginLogicLayer::onExit() { PZGameLayer::onExit(); }
