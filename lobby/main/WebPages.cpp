#include "lobby/main/VK_QvLobbyLayer.h"

void VK_QvLobbyLayer::ShowWebView(const std::string& url, ILobbyView* listener, const std::string& title,
                                  int gameId, int userId, int kind, Node* parent) {}

void VK_QvLobbyLayer::ShowWebPage(const std::string& url, int gameId, int userId, int paymentKind,
                                  const std::string& chargeId, int orderType) {}

void VK_QvLobbyLayer::ShowFBByUrl(int which) {}

void VK_QvLobbyLayer::ShowWhatsApp() {}
