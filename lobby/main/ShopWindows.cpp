#include "app/GameSceneBase.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyHost.h"
#include "lobby/main/Neighbours.h"

Node* LobbyHost::OpenWindow(const char* window, WindowRequest request, std::optional<int> z,
                            const std::string& name) {
    request.host = Screen();
    Node* node = Windows::Open(window, request);
    if (!node) return nullptr;
    if (!name.empty()) node->setName(name);
    Screen()->addChild(node, z.value_or(WindowOrder()));
    return node;
}

bool LobbyHost::HasCharged() { return VK_LogicLayer::m_UserInfo.iChargeFlag & 1; }

void LobbyHost::ShowFirstCharge(int offer, const std::string& name) {
    OpenWindow(windows::kFirstCharge, {.kind = offer < 0 ? Neighbours::Get().firstChargeOffer() : offer}, {},
               name);
}

int LobbyHost::HintedOffer() {
    constexpr int kOnlyOffer = 10, kWithText = 1;
    const Neighbours& others = Neighbours::Get();
    const int offer = others.firstChargeOffer();
    const bool hasText = others.firstChargeHasText() && VK_LogicLayer::m_UserInfo.iFirstChargeType == 1 &&
                         VK_LogicLayer::GetVip() < 1;
    return offer != kOnlyOffer && hasText ? kWithText : offer;
}

void LobbyHost::ShowShop(bool closesSilently, int tab) {
    OpenWindow(windows::kShop, {.kind = closesSilently, .id = tab});
}

void LobbyHost::ShowAward(int type, int64_t amount, Node* over, std::optional<int> z) {
    auto* award = make<Comm_AniAwardMoney>();
    // The screen below pays if the other one can't.
    auto* payer = dynamic_cast<IGameBaseCallBack*>(over);
    award->initAnidAwardMoney(type, amount, payer ? payer : this);
    award->setPosition(GameSceneBase::m_ptSceneMid);
    (over ? over : Screen())->addChild(award, z.value_or(WindowOrder()));
}
