// The pieces that the shop's windows are put together from. Each Add returns what it has added.
#pragma once

#include <functional>
#include <initializer_list>
#include <optional>
#include <string>

#include "common/animation/ExSkeletonAnimation.h"
#include "framework/PZGameLayer.h"
#include "lobby/main/LobbyPictures.h"
#include "lobby/main/RunningLobby.h"

namespace shop {

// The styles of ComMethod::GetMonyString and the fonts of ComMethod::CreateLocalDefaultTTFLabel.
enum AmountStyle { kShort = 0, kGrouped = 1, kWhole = 2, kDigits = 3, kShortIfLong = 7 };
enum Font { kSystem, kRegular, kBold, kDemi, kMedium };

inline constexpr Vec2 kMiddle = {0.5f, 0.5f}, kLeft = {0, 0.5f}, kTopLeft = {0, 1};
inline constexpr const char *kGreenButton = "VK_btn_g.png", *kYellowButton = "VK_btn_y.png";

struct TextLook {
    float size = 24;
    Color3B color = {255, 255, 255};
    Font font = kRegular;
    Vec2 anchor = kMiddle;
    std::optional<Color3B> outline = {};
    int outlineWidth = 2;
};

std::string Amount(int64_t amount, AmountStyle style);

Label* CreateText(const std::string& text, const TextLook& look);
Label* AddText(Node* parent, const std::string& text, const TextLook& look, const Vec2& place, int z = 0);
Label* AddBitmapText(Node* parent, const std::string& font, const std::string& text, const Vec2& place,
                     float scale = 1);

// Frames of loaded sheets. They fade with their parent, and their children with them.
Sprite* CreateFrame(const std::string& frame, float scale = 1);
Sprite* AddFrame(Node* parent, const std::string& frame, const Vec2& place, float scale = 1, int z = 0);
Sprite* AddStretched(Node* parent, const std::string& frame, const Size& size, const Vec2& place, int z = 0);
ui::ImageView* AddTouchable(Node* parent, const std::string& frame, const std::string& name,
                            const Vec2& place, LobbyClick click);
// A line through the label, `extra` points longer than it.
void StrikeThrough(Label* label, const std::string& frame, float extra);
// Holds other nodes.
Node* AddGroup(Node* parent, const Vec2& place = {}, int z = 0);
// It fills from the left, in the middle of the parent.
ProgressTimer* AddBar(Node* parent, const std::string& frame, float percent);

// The caption's colours go with the picture.
ui::Button* CreateCaptionButton(const std::string& picture, const std::string& caption, float size,
                                const std::string& name, LobbyClick click);

// Plays the one animation and then the other for ever; either may be empty. Without its files it's an empty
// node.
ExSkeletonAnimation* CreateSkeleton(const std::string& name, const std::string& once,
                                    const std::string& loop = {});

// Waits unseen, then fades in while it makes the first of its moves, and makes the others after that.
void ComeIn(Node* node, float delay, std::initializer_list<FiniteTimeAction*> moves);

void AddSheets(PZGameLayer* layer, std::initializer_list<const char*> sheets);
// At the end of the frame.
void RemoveSoon(Node* node);
void PlayClick();

// Does nothing unless the lobby is on stage.
void RunLobbyAction(int action);

}  // namespace shop
