// Short ways to what the widgets of the betting games are built of, beside those of all tables.
#pragma once

#include <optional>

#include "common/ComMethod.h"
#include "common/animation/ExSkeletonAnimation.h"
#include "common/labels/MyTTFLabel.h"
#include "common/pieces/Placing.h"
#include "framework/FormatText.h"
#include "framework/PZGameLayer.h"
#include "framework/RunLater.h"
#include "framework/WeakListener.h"
#include "games/betting/BIGameCallBack.h"
#include "games/table/TableParts.h"

namespace ns_bgame_qv_game {

using namespace ns_agame_qv_game;

// How a widget keeps its view.
using ViewRef = WeakListener<BIGameCallBack>;
inline void Command(const ViewRef& view, int kind, int value = 0) {
    view.Call(&BIGameCallBack::CallBackGameAni, kind, value);
}

inline constexpr const char* kCoinIcon = "VK_icon_jb_slot.png";

// What wide screens add to the place of a widget at the right edge.
inline Vec2 EdgeShift() { return AtRightCorner({}) - ScreenMiddle(); }
// Tells every frame where an amount is on its way to a higher one.
FiniteTimeAction* Roll(float seconds, int64_t from, int64_t to, std::function<void(int64_t amount)> show);

// --- texts
inline Label* PlainLabel(const std::string& text, float size, bool inSystemFont = false) {
    return ComMethod::CreateThaiDefaultTTFLabel(text, size, TextHAlignment::Left, inSystemFont);
}
inline Label* BigLabel(const std::string& text, float size) {
    return ComMethod::CreateThaiBigChangebTTFLabel(text, size);
}
inline Label* BoldLabel(const std::string& text, float size) {
    return ComMethod::CreateLocalDefaultTTFLabel(text, size, 2);
}
inline Label* KanitLabel(const std::string& text, float size) {
    return ComMethod::CreateLocalDefaultTTFLabel(text, size, 4);
}
Label* PutLabel(Node* parent, Label* label, const Color3B& color, const Vec2& place = {},
                const std::string& name = {});
// The label shrinks if the text is too wide.
void SetFitted(Label* label, const std::string& text, float width, float margin = 0, float scale = 1);

// --- skeletons
// It shows the first pose at once. The result is the skeleton.
ExSkeletonAnimation* Start(ExSkeletonAnimation* skeleton, const std::string& animation, bool loop = false);
// For all three looks.
void SetButtonPicture(ui::Button* button, const std::string& frame);
// The button that closes a window of rules.
void PutCloseRule(Node* window, Node* parent, const std::string& frame, const Vec2& place);
// Vertical, bouncing, without a bar, and placed by its lower left corner.
ui::ScrollView* PutScrollView(Node* parent, const Size& size, const Vec2& place);

// Lets one click a second pass.
class ClickGuard {
public:
    bool Passes();

private:
    std::optional<int64_t> m_llLastClickTime;
};

}  // namespace ns_bgame_qv_game
