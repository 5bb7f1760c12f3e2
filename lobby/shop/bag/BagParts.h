// What the lobby's bag and that of the slot games have in common beside their grid.
#pragma once

#include <functional>
#include <string>

#include "framework/PZGameLayer.h"
#include "lobby/logic/records/Shop.h"

namespace shop {

inline constexpr Color3B kAmountColor = {255, 214, 89};

// Does he want to use these free spins now? On a window whose origin is the middle of the screen; the cross
// removes that.
void AddCardQuestion(PZGameLayer* window, const VK_ItemInfo& card, std::function<void()> use);

// What is typed into the box can't be seen: the label shows what has become of it.
struct AmountBox {
    WeakRef<ui::EditBox> box;
    WeakRef<Label> label;
};
// In the middle of the field.
AmountBox AddAmountBox(Node* field, const Size& size, ui::EditBoxDelegate* delegate);

// "You get", so many times the worth, and its picture. Its place is its middle.
Node* CreateWorthLine(int64_t worth, int64_t times, const std::string& picture);

}  // namespace shop
