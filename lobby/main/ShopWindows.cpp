#include "app/Dialogs.h"
#include "common/award/Comm_AniAwardMoney.h"
#include "common/messages/RunBlocking.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/FeatureWindows.h"
#include "lobby/main/LobbyHost.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/hooks/ShopHooks.h"

Node* LobbyHost::OpenWindow(const char* window, WindowRequest request, std::optional<int> z,
                            const std::string& name) {
    request.host = Screen();
    Node* node = Windows::Open(window, request);
    if (node) ShowWindow(node, z.value_or(WindowOrder()), name);
    return node;
}

void LobbyHost::ShowWindow(Node* window, int z, const std::string& name) {
    std::erase_if(m_windows, [](const WeakRef<Node>& old) { return !old || !old->getParent(); });
    if (z >= WindowOrder()) m_windows.emplace_back(window);
    if (!name.empty()) window->setName(name);
    Screen()->addChild(window, z);
}

bool LobbyHost::HasWindow() const {
    return std::ranges::any_of(m_windows, [](const WeakRef<Node>& window) {
        return window && window->isRunning() && window->isVisible();
    });
}

bool LobbyHost::HasCharged() { return VK_LogicLayer::m_UserInfo.iChargeFlag & 1; }

void LobbyHost::ShowFirstCharge(int offer, const std::string& name) {
    OpenWindow(windows::kFirstCharge, {.kind = offer < 0 ? ShopHooks::firstChargeOffer() : offer}, {}, name);
}

int LobbyHost::HintedOffer() {
    constexpr int kOnlyOffer = 10, kWithText = 1;
    const int offer = ShopHooks::firstChargeOffer();
    const bool hasText = ShopHooks::firstChargeHasText() && VK_LogicLayer::m_UserInfo.iFirstChargeType == 1 &&
                         VK_LogicLayer::GetVip() < 1;
    return offer != kOnlyOffer && hasText ? kWithText : offer;
}

void LobbyHost::ShowShop(bool closesSilently, int tab) {
    OpenWindow(windows::kShop, {.kind = closesSilently, .id = tab});
}

void LobbyHost::ShowAwardChangeLayer(int) {
    constexpr int kNoPrizesText = 121, kTitle = 202;
    constexpr size_t kShortestUrl = 5;
    const std::string& page = VK_LogicLayer::m_LobbyInfo.strExchangeUrl;
    if (page.size() < kShortestUrl) return Say(Screen(), g_szBaseText[kNoPrizesText]);
    VK_QvLobbyLayer::ShowWebView(page, this, LobbyText(kTitle), 0, 0, 1, Screen());
}

void LobbyHost::ShowSignInWheel(IWebMsgInterface* listener) {
    if (!HasFlag(UserFlag::kSignInWheel)) return;
    if (Logic().m_SignInWheel.bInfoLoaded)
        OpenWindow(windows::kSignInWheel);
    else
        WaitForReply([listener] { return Logic().SendWheelSigninInfoReq(listener); });
}

void LobbyHost::WaitForReply(const std::function<WebMsgResult()>& send) {
    ShowWaiting(Screen());
    const WebMsgResult result = send();
    if (!result.Ok()) ShowRefusal(Screen(), result);
}

void LobbyHost::ShowAward(AwardKind kind, int64_t amount, Node* over, std::optional<int> z) {
    auto* award = make<Comm_AniAwardMoney>();
    // The screen below pays if the other one can't.
    auto* payer = dynamic_cast<IGameBaseCallBack*>(over);
    award->initAnidAwardMoney(kind, amount, payer ? payer : this);
    PutAt(over ? over : Screen(), award, ScreenMiddle(), z.value_or(WindowOrder()));
}
