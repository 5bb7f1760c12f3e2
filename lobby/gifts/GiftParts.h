// The pieces that the windows of gifts are put together from, beside those of the shop.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "app/GameSceneBase.h"
#include "common/award/AwardBurst.h"
#include "framework/Windows.h"
#include "lobby/shop/ShopParts.h"

namespace gifts {

using namespace shop;
using Handler = std::function<void()>;

inline const Vec2& SceneMiddle() { return GameSceneBase::m_ptSceneMid; }
inline IGameBaseCallBack* HostOf(const WindowRequest& request) {
    return dynamic_cast<IGameBaseCallBack*>(request.host);
}

// Lets the slot carry the node, and returns that.
template <class Child>
Child* Hold(ExSkeletonAnimation* skeleton, const std::string& slot, Child* node) {
    HoldOnSlot(skeleton, slot, node);
    return node;
}
inline Sprite* HoldFrame(ExSkeletonAnimation* skeleton, const std::string& slot, const std::string& frame) {
    return Hold(skeleton, slot, CreateFrame(frame));
}
// Seconds; 0 if the skeleton doesn't have it.
float LengthOf(const SkeletonAnimation* skeleton, const std::string& animation);

// For the player's taps; it plays no sound of its own.
ui::Button* CreateButton(const std::string& picture, const std::string& name, Handler click);
// Its caption is a frame.
ui::Button* CreateButton(const std::string& picture, const std::string& caption, const std::string& name,
                         Handler click);
void AddCaptionFrame(ui::Button* button, const std::string& frame);
// The action after the sound of a button.
Handler WithClick(Handler action);

// A bitmap font's text with its letters so many points further apart.
Label* CreateKerned(const std::string& font, const std::string& text, float kerning = 0);
// Side by side around the row's origin; `lifts` moves each one up.
Node* CreateRow(const std::vector<Node*>& parts, float gap = 0, const std::vector<float>& lifts = {});
// A scene file in the middle of the screen.
Node* AddScene(Node* window, const std::string& file, int z = 0);

struct ScaleStep {
    float seconds, scale;
};
Sequence* ScaleThrough(std::initializer_list<ScaleStep> steps);
void GrowFrom(Node* node, float scale, std::initializer_list<ScaleStep> steps = {{0.15f, 1}});
void FadeInAfter(Node* node, float delay, float seconds = 0.2f);

void PlayWindowSound(bool opening);
// With the sound of a window.
void CloseWindow(Node* window);
// In the message box, which the player confirms.
void TellPlayer(PZGameLayer* layer, const std::string& text, Handler confirmed = {});

}  // namespace gifts
