#include "app/GameSceneBase.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyHost.h"
#include "lobby/main/Neighbours.h"

Node* LobbyHost::OpenWindow(const char* window, WindowRequest request, int z, const std::string& name) {
    request.host = Screen();
    Node* node = Windows::Open(window, request);
    if (!node) return nullptr;
    if (!name.empty()) node->setName(name);
    Screen()->addChild(node, z);
    return node;
}

bool LobbyHost::HasCharged() { return VK_LogicLayer::m_UserInfo.iChargeFlag & 1; }

void LobbyHost::ShowFirstCharge(int offer, const std::string& name) {
    OpenWindow(windows::kFirstCharge, {.kind = offer < 0 ? Neighbours::Get().firstChargeOffer() : offer}, 100,
               name);
}

void LobbyHost::ShowShop(int page, int tab) { OpenWindow(windows::kShop, {.kind = page, .id = tab}); }

void LobbyHost::ShowAward(int type, int64_t amount, Node* over) {
    auto* award = make<Comm_AniAwardMoney>();
    award->initAnidAwardMoney(type, amount, this);
    award->setPosition(GameSceneBase::m_ptSceneMid);
    (over ? over : Screen())->addChild(award, 100);
}
