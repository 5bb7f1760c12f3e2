#include "common/messages/VK_QvLobbyWordTips.h"

VK_QvLobbyWordTips* VK_QvLobbyWordTips::sharedGameWordTips() {
    // It keeps its first reference to the end.
    static auto* tips = new VK_QvLobbyWordTips({.backgrounds = {"VK_ty_bubble.png"},
                                                .color = {255, 230, 169},
                                                .margin = 50,
                                                .fadeInSeconds = 0.2f,
                                                .rise = 20});
    return tips;
}

void VK_QvLobbyWordTips::ShowGameWordTips(const std::string& text, Node* node, float seconds,
                                          const Vec2& position, int zOrder, Node* parent) {
    WordTip::ShowGameWordTips(text, kWordTipPlain, node, std::max(1.0f, seconds), position, zOrder, parent);
}
