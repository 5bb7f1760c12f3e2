// Buttons, and what happens at a click.
#pragma once

#include <concepts>
#include <cstddef>
#include <functional>
#include <optional>
#include <string>
#include <utility>

#include "common/ComMethod.h"
#include "common/pieces/Placing.h"

using Handler = std::function<void()>;

// Takes [this] { ... } and [this](Ref* sender) { ... }, and may be empty.
class Click {
public:
    using Function = std::function<void(Ref* sender)>;
    Click() = default;
    Click(std::nullptr_t) {}
    Click(Function action) : m_action(std::move(action)) {}
    Click(Handler action) {
        if (action) m_action = [action = std::move(action)](Ref*) { action(); };
    }
    template <std::invocable<Ref*> Action>
    Click(Action action) : m_action(std::move(action)) {}
    template <std::invocable Action>
    Click(Action action) : Click(Handler(std::move(action))) {}

    // An empty one gives an empty function.
    operator Function() const { return m_action; }
    explicit operator bool() const { return static_cast<bool>(m_action); }

private:
    Function m_action;
};
// For a method. The object must outlive whoever calls it.
template <class Object>
Click Calls(Object* object, void (Object::*method)()) {
    return [object, method] { (object->*method)(); };
}

inline constexpr const char *kGreenButton = "VK_btn_g.png", *kYellowButton = "VK_btn_y.png";

struct ButtonLook {
    std::string caption = {};
    std::string icon = {};  // a frame on the picture
    float captionSize = 36, scale = 1, zoom = 0.05f;
    std::optional<ComMethodBtnTYPE> letters = {};  // otherwise in the colours that go with the picture
};
// Without a picture it's empty and takes touches all the same. A downloaded picture comes before a frame.
ui::Button* CreateButton(const std::string& picture, const std::string& name, Click click,
                         const ButtonLook& look = {});
ui::Button* CreateEmptyButton(const Size& size, const std::string& name, Click click);
// Puts a frame on a button, or on an image that serves as one; does nothing without it.
void AddCaptionFrame(ui::Widget* button, const std::string& frame);
// A picture that hears clicks and doesn't change with them.
ui::ImageView* AddTouchable(Node* parent, const std::string& frame, const std::string& name,
                            const Vec2& place, Click click);

void PlayClick();
// A window's that opens or closes.
void PlayWindowSound(bool opening);
// The action after the sound of a button.
Handler WithClick(Handler action);

// The red dot that says "look here", which buttons carry above their faces.
inline constexpr const char* kRedDot = "VK_lb_dian.png";
// Does nothing without a button.
void SetRedDot(ui::Button* button, bool on, const Vec2& place);
// In the corner of the button.
void SetRedDotInCorner(ui::Button* button, bool on);
