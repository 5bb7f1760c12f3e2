// Web pages of the game, in a window of its own, in the platform's or in the browser.
#include "common/pieces/Buttons.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/logic/VK_LogicLayer.h"
#include "lobby/main/VK_QvLobbyLayer.h"
#include "lobby/main/VK_QvWebView.h"
#include "lobby/main/WebLinks.h"
#include "platform/OsApiBase.h"
#include "platform/ShareTarget.h"

namespace {

constexpr size_t kShortestUrl = 6;

void ShowInGame(const std::string& link, const std::string& title, Node* parent) {
    Node* screen = parent && parent->isRunning() ? parent : VK_QvLobbyLayer::sharedLobbyLayer();
    if (!screen) return;
    constexpr int kLandscape = 0;
    VK_QvWebView* view = VK_QvWebView::create();
    view->setOrientation(kLandscape);
    const Size window = Director::getInstance()->getWinSize();
    view->createWebView({window.width, window.height - 68}, {window.width / 2, window.height / 2 - 30}, link,
                        title, kLandscape);
    // The platform knows who listens to pages at the moment: before the login that isn't the lobby.
    view->m_returnCallBack = [](const std::string& command) { Platform().CallbackWebReturnParam(command); };
    screen->addChild(view, 10000);
}

}  // namespace

void VK_QvLobbyLayer::ShowWebView(const std::string& url, ILobbyView* listener, const std::string& title,
                                  int gameId, int userId, int kind, Node* parent) {
    constexpr int kInGame = 1;
    if (url.size() < kShortestUrl) return;
    // Without a listener of its own the page talks to the lobby, if there is one.
    Platform().SetWebViewDeleget(listener ? listener : sharedLobbyLayer());
    const std::string link = SignedPageLink(url, gameId, userId);
    if (kind == kInGame)
        ShowInGame(link, title, parent);
    else
        Platform().OpenWebView(link, kWebPage, title, "0");
}

void VK_QvLobbyLayer::ShowWebPage(const std::string& url, int gameId, int userId, int paymentKind,
                                  const std::string& chargeId, int orderType) {
    if (url.size() >= kShortestUrl)
        Platform().OpenBrowser(BrowserPageLink(url, {gameId, userId, paymentKind, chargeId, orderType}));
}

void VK_QvLobbyLayer::ShowFBByUrl(int which) {
    const LobbyInfoDef& lobby = VK_LogicLayer::m_LobbyInfo;
    if (which != 0 && which != 1) return;
    const std::string& id = which == 0 ? lobby.strSocialApp1 : lobby.strSocialApp2;
    if (id.empty()) return ShowWebPage(which == 0 ? lobby.strSocialPage1 : lobby.strSocialPage2);
    Platform().GameShare(kTargetSocialPage, {}, {}, {}, id);
}

void VK_QvLobbyLayer::ShowWhatsApp() {
    PlayClick();
    Platform().GameShare(kTargetMessenger, "0", "0", "0", VK_LogicLayer::m_LobbyInfo.strVipLine);
}
