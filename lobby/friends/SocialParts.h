// What the windows of friends, mail and coin gifts have in common.
#pragma once

#include <optional>
#include <string>

#include "app/GameSceneBase.h"
#include "common/ComMethod.h"
#include "common/messages/RunBlocking.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/shop/ShopParts.h"

namespace social {

// Labels, frames and buttons are made as in the shop.
using namespace shop;

inline constexpr int kWindowOrder = 100;
inline constexpr int kCellTag = 100;
inline constexpr Vec2 kRight = {1, 0.5f};
inline constexpr Color3B kRose = {236, 122, 120};

// The result of a request without a network, or whose reply makes no sense.
inline constexpr int kNoUsableReply = -999;
// The style of ComMethod::TimeToString in all lists.
inline constexpr int kDayAndMinute = 7;

inline const Vec2& SceneMid() { return GameSceneBase::m_ptSceneMid; }

// For buttons, message boxes and jobs. The object must outlive whoever calls it.
template <class Object>
LobbyClick Calls(Object* object, void (Object::*method)()) {
    return [object, method](Ref*) { (object->*method)(); };
}

// --- talking to the player and the server

// A message box with one button.
void Say(PZGameLayer* layer, const std::string& text, const PZGameLayer::Job& confirm = {});
// A question; `confirm` hears the yes.
void Ask(PZGameLayer* layer, const std::string& text, const PZGameLayer::Job& confirm,
         const PZGameLayer::Job& cancel = {});
// False without a network, which the player is told then.
bool NeedNetwork(PZGameLayer* layer);
void PlayWindowSound(bool opening);
// The host hears that a window over the whole lobby has gone.
void TellClosed(IGameBaseCallBack* host);

// The id that a player has typed; nothing unless it's all digits and can be an id.
std::optional<int> ParseUserId(std::string_view text);

// --- pieces

// A picture with another one on it.
ui::Button* CreateIconButton(const std::string& picture, const std::string& icon, const std::string& name,
                             LobbyClick click);
// A copy of what `create` makes, under that name, on each look of the button.
void PutOnLooks(ui::Button* button, const std::string& name,
                const std::function<Node*(Sprite* look)>& create);
// Stretched, with that point of it at the place.
Sprite* AddBox(Node* parent, const std::string& frame, const Size& size, const Vec2& anchor,
               const Vec2& place);
// Cut to that width.
Label* AddCutText(Node* parent, std::string_view text, const TextLook& look, const Vec2& place, float width);
// `shift` moves the number out of the badge's middle.
void AddLevelBadge(Node* parent, int level, const Vec2& place, float scale, const Vec2& shift);
// One of the lobby's common frames in the middle of the screen, with its cross connected.
Node* AddCommonFrame(Node* window, const std::string& title, int size, std::function<void()> close);

// Takes the node off the stage, if there is one, and forgets it.
template <class Part>
void Discard(WeakRef<Part>& node) {
    if (node) node->removeFromParent();
    node = nullptr;
}

// --- lists

// With its lower left corner at the place.
ui::ListView* AddList(Node* parent, const Size& size, const Vec2& place);
// An empty row at the list's end.
ui::Layout* AddSlot(ui::ListView* list, const Size& size);
// Seconds after which the row of that index is built.
float RowDelay(size_t index, int atOnce);

// The first record of that player, or null.
template <class Record>
Record* FindRecord(std::vector<Record>& records, int userId, int Record::*id = &Record::iUserID) {
    const auto isHis = [&](const Record& record) { return record.*id == userId; };
    const auto found = std::ranges::find_if(records, isHis);
    return found == records.end() ? nullptr : &*found;
}

}  // namespace social
