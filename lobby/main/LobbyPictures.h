// The pictures, buttons and skeletons of the lobby. A downloaded file comes before the frame of that name.
#pragma once

#include <functional>
#include <string>

#include "framework/framework.h"

// A face that is there and says where it is from.
struct LobbyFace {
    std::string name;
    ui::TextureResType type = ui::TextureResType::Plist;
};
LobbyFace FindLobbyFace(const std::string& name);
// Whether there is a picture of that name at all.
bool HasLobbyFace(const std::string& name);
// An empty sprite if there is none.
Sprite* CreateLobbyPicture(const std::string& name);
// A frame of that name, or null, which isn't worth a line in the log.
Sprite* CreateFrameIfLoaded(const std::string& name);
// A question mark for a game without an icon. The frames are in "VK_game_icon_ui.plist".
Sprite* CreateGameIcon(int gameId);

// In the node's own points.
inline Vec2 CornerOf(const Node& node) { return {node.getContentSize().width, node.getContentSize().height}; }
inline Vec2 MiddleOf(const Node& node) { return CornerOf(node) / 2; }

// Adds the child at that place and returns it.
template <class Child>
Child* PutAt(Node* parent, Child* child, const Vec2& position, int z = 0) {
    child->setPosition(position);
    parent->addChild(child, z);
    return child;
}

using LobbyClick = std::function<void(Ref* sender)>;
// Without a picture it's empty and takes touches all the same.
ui::Button* CreateLobbyButton(const std::string& picture, const std::string& name, LobbyClick click,
                              float zoom = 0.05f);
ui::Button* CreateEmptyButton(const Size& size, const std::string& name, LobbyClick click);

// Plays that animation for ever. Null if there is no such skeleton.
SkeletonAnimation* CreateLoopingSkeleton(const std::string& skeleton, const std::string& animation);

// The red dot that says "look here", which buttons carry above their faces.
inline constexpr const char* kRedDot = "VK_lb_dian.png";
// Does nothing without a button.
void SetRedDot(ui::Button* button, bool on, const Vec2& place);
// In the corner of the button.
void SetRedDotInCorner(ui::Button* button, bool on);

// Shows and hides in turn: for the second face of an activity's icon.
Action* BlinkForever(float shownSeconds, float hiddenSeconds, bool hiddenFirst);
