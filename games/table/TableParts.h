// What the widgets of all tables share, beside the pieces that every window is put together from.
#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "app/Dialogs.h"
#include "app/table/A_TableInfo.h"
#include "common/Sums.h"
#include "common/pieces/Pieces.h"
#include "framework/framework.h"

namespace ns_agame_qv_game {

// --- places
// Seen from the middle of the scene; the corners' ones move outwards on wide screens.
Vec2 AtMiddle(const Vec2& offset);
Vec2 AtRightCorner(const Vec2& offset);
Vec2 AtLeftCorner(const Vec2& offset);
Size DesignSize();
// In the node's points.
Vec2 TouchPoint(const Node* node, const Touch* touch);

// --- amounts, sounds and texts
std::string Money(int64_t amount, int style = 0);
// Into his figures, with his best win; from 1 up the game is won.
void CountGame(A_PlayerNode& player, int64_t won);
void PlaySound(const std::string& name);
// Without a name it's the usual click.
void PlayTap(const char* name = nullptr);
std::string GameText(int gameId, int line);
// The picture of the player's second balance.
std::string YBIcon();

// --- nodes. All but the first one add what they create to the parent.
// Its position is then that of its left edge.
template <class T>
T* LeftAligned(T* node) {
    node->setAnchorPoint({0, 0.5f});
    return node;
}
// In the system's font, centred.
Label* PutText(Node* parent, const std::string& text, float fontSize, const Color3B& color,
               const Vec2& place = {}, int zOrder = 0);
// The caption is a picture above it, and may be empty.
ui::Button* PutButton(Node* parent, const std::string& name, const std::string& frame,
                      const std::string& caption, const Vec2& place, std::function<void()> onClick);
ui::Button* PutInvisibleButton(Node* parent, const std::string& name, const Size& size, const Vec2& place,
                               std::function<void()> onClick);
// Darkens the screen behind the parent's other children, and lets touches pass.
LayerColor* PutVeil(Node* parent, uint8_t opacity);

// Takes a node off the stage and forgets it.
template <class T>
void Drop(RefPtr<T>& node) {
    if (const RefPtr<T> old = std::exchange(node, nullptr)) old->removeFromParent();
}

// The one object of its class, which moves from table to table and is never destroyed.
template <class T>
T* Lasting() {
    static T* const only = new T;
    return only;
}

// Remembers the newest widget of a class, for its accessor.
template <class T>
class Registered {
protected:
    explicit Registered(T* self) : m_self(self) { s_newest = self; }
    ~Registered() {
        if (s_newest == m_self) s_newest = nullptr;
    }
    static T* Newest() { return s_newest; }
    static T* NewestOrNew() { return s_newest ? s_newest : make<T>(); }

private:
    static inline T* s_newest = nullptr;
    T* const m_self;
};

// --- motions
// One second of a countdown's number: it appears at `scale`, pops and fades.
void Beat(Label* number, int value, float scale = 1);
// How a speech bubble appears.
void PopBubble(Node* bubble);
// Takes a bubble that is on stage away after some seconds.
void ShowBubbleFor(Node* bubble, float seconds, bool pops);
// The label on a bubble whose tail is at the node's origin, and which grows to the right or to the left.
Node* CreateBubble(Label* text, const std::string& frame, const Rect& insets, float height, float textLift,
                   bool growsLeft, float margin = 40, float leastWidth = 98);
// The animated face that a player shows, in place of the one before.
void ShowEmote(Node* seat, int face, bool show, float seconds, int zOrder);

}  // namespace ns_agame_qv_game
