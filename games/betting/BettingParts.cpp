#include "games/betting/BettingParts.h"

#include "framework/GetTime.h"

namespace ns_bgame_qv_game {

FiniteTimeAction* Roll(float seconds, int64_t from, int64_t to, std::function<void(int64_t amount)> show) {
    const auto way = static_cast<double>(Minus(to, from));
    return ActionFloat::create(seconds, 0, 1, [=](float part) {
        show(part < 1 ? Plus(from, static_cast<int64_t>(way * part)) : to);
    });
}

void SetFitted(Label* label, const std::string& text, float width, float margin, float scale) {
    label->setString(text);
    ComMethod::SetLabelScaleByMaxWidth(label, width, margin, scale);
}

void SetButtonPicture(ui::Button* button, const std::string& frame) {
    button->loadTextures(frame, frame, frame, ui::TextureResType::Plist);
}

void PutCloseRule(Node* window, Node* parent, const std::string& frame, const Vec2& place) {
    PutButton(parent, "btnCloseRule", frame, "", place, [window] {
        PlayTap();
        window->removeFromParent();
    });
}

ui::ScrollView* PutScrollView(Node* parent, const Size& size, const Vec2& place) {
    ui::ScrollView* view = ui::ScrollView::create();
    view->setContentSize(size);
    view->setTouchEnabled(true);
    view->setBounceEnabled(true);
    view->setScrollBarEnabled(false);
    return PutAt(parent, view, place);
}

bool ClickGuard::IsOpen() const {
    constexpr int64_t kPause = 1000;
    return !m_llLastClickTime || GetTime() - *m_llLastClickTime >= kPause;
}

void ClickGuard::Shut() { m_llLastClickTime = GetTime(); }

bool ClickGuard::Passes() {
    const bool isOpen = IsOpen();
    if (isOpen) Shut();
    return isOpen;
}

}  // namespace ns_bgame_qv_game
