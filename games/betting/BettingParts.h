// What the widgets of the betting games share, beside that of all tables.
#pragma once

#include <optional>

#include "common/ComMethod.h"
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

// Tells every frame where an amount is on its way to a higher one.
FiniteTimeAction* Roll(float seconds, int64_t from, int64_t to, std::function<void(int64_t amount)> show);

// The label shrinks if the text is too wide.
void SetFitted(Label* label, const std::string& text, float width, float margin = 0, float scale = 1);
// For all three looks.
void SetButtonPicture(ui::Button* button, const std::string& frame);
// The button that closes a window of rules.
void PutCloseRule(Node* window, Node* parent, const std::string& frame, const Vec2& place);
// Vertical, bouncing, without a bar, and placed by its lower left corner.
ui::ScrollView* PutScrollView(Node* parent, const Size& size, const Vec2& place);

// Lets one click a second pass.
class ClickGuard {
public:
    // Shuts it if it's open.
    bool Passes();
    bool IsOpen() const;
    void Shut();

private:
    std::optional<int64_t> m_llLastClickTime;
};

}  // namespace ns_bgame_qv_game
