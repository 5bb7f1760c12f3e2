#include "lobby/main/VK_QvLobbyLayer.h"

#include "lobby/main/VK_QvLobbyMenu.h"

static VK_QvLobbyLayer* g_pLobbyLayer = nullptr;

VK_QvLobbyLayer::VK_QvLobbyLayer() { g_pLobbyLayer = this; }

VK_QvLobbyLayer::~VK_QvLobbyLayer() {
    if (g_pLobbyLayer == this) g_pLobbyLayer = nullptr;
}

VK_QvLobbyLayer* VK_QvLobbyLayer::sharedLobbyLayer() { return g_pLobbyLayer; }

void VK_QvLobbyLayer::onEnter() { PZGameLayer::onEnter(); }

void VK_QvLobbyLayer::onExit() { PZGameLayer::onExit(); }

void VK_QvLobbyLayer::update(float seconds) {}

void VK_QvLobbyLayer::CallbackEnterBackGround() {}

void VK_QvLobbyLayer::CallbackEnterForeGround() {}

void VK_QvLobbyLayer::initLobbyElement() {}

void VK_QvLobbyLayer::addKeyboardLis() {}

void VK_QvLobbyLayer::removeKeyboardLis() {}

void VK_QvLobbyLayer::OnKeyBack() {}

void VK_QvLobbyLayer::OnQuitLobby(Ref* sender) {}

void VK_QvLobbyLayer::CallBackBindSucsece(Ref* sender) {}

void VK_QvLobbyLayer::ResumePopups() {}

void VK_QvLobbyLayer::ConnectListeners() {}

void VK_QvLobbyLayer::LoadSheets() {}

void VK_QvLobbyLayer::StartMusic() {}

void VK_QvLobbyLayer::SendEntryRequests() {}

bool VK_QvLobbyLayer::RunPendingEntry() { return {}; }

void VK_QvLobbyLayer::ShowMoreGamesPanel() {}

void VK_QvLobbyLayer::StartPopupsOrPushAction() {}

ui::Button* VK_QvLobbyLayer::BottomButton(const std::string& name) const { return nullptr; }

ui::Button* VK_QvLobbyLayer::TopButton(const std::string& name) const { return nullptr; }

ui::Button* VK_QvLobbyLayer::ActivityButton(const std::string& name) const { return nullptr; }
