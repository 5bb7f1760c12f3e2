// What the windows of the rankings, the race and the challenge have in common.
#pragma once

#include <string>
#include <string_view>

#include "framework/PZGameLayer.h"
#include "lobby/logic/WebMessage.h"
#include "lobby/shop/ShopParts.h"

namespace rankings {

// Labels, frames and buttons are made as in the shop.
using namespace shop;

inline constexpr int kWindowOrder = 100;
inline constexpr const char* kCoinIcon = "VK_icon_jb.png";

// Nothing was sent, since the list in the records is recent enough.
inline bool IsFresh(const WebMsgResult& result) { return result.code == 1 && !result.isLost; }
// In place of the waiting box. A failure without a text tells its number.
void TellFailure(PZGameLayer* window, const WebMsgResult& result, const PZGameLayer::Job& confirm = {});
// True once for each player on this device; the key has a placeholder for his id.
bool IsFirstVisit(const char* key);
// Code that presses a button passes no sender, and nobody hears it.
void ClickIf(const Ref* sender);

// A player's name, cut to that width.
Label* AddName(Node* parent, std::string_view name, const TextLook& look, const Vec2& place, float width);
// The node follows the slot, and keeps its own place and scale beside it.
Node* PutOnSlot(SkeletonAnimation* skeleton, const std::string& slot, Node* node);
// A scene file in the middle of the screen.
Node* AddScene(Node* window, const std::string& file, int z = 0);
// The part of that name anywhere in a scene. If the art lacks it, it's one that nobody sees and that goes
// with the frame.
template <class Part = Node>
Part* PartOf(const Node* scene, std::string_view name) {
    Part* part = scene->find<Part>(name);
    return part ? part : make<Part>();
}
// Such a part gets a text, or hears taps.
ui::TextWidget* WritePart(const Node* scene, std::string_view name, const std::string& text);
template <class Part = ui::Widget>
Part* ConnectPart(const Node* scene, std::string_view name, LobbyClick click) {
    Part* part = PartOf<Part>(scene, name);
    part->setTouchEnabled(true);
    part->addClickEventListener(std::move(click));
    return part;
}
// Puts the nodes side by side, as large as they are shown, around that point.
void LineUp(const std::vector<Node*>& nodes, float gap, const Vec2& middle = {});

}  // namespace rankings
