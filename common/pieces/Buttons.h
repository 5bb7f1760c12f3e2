// Buttons, and what happens at a click.
#pragma once

#include <concepts>
#include <functional>
#include <optional>
#include <string>
#include <utility>

#include "common/ComMethod.h"
#include "common/pieces/Placing.h"

using Handler = std::function<void()>;

// Takes [this] { ... } and [this](Ref* sender) { ... }.
class Click : public std::function<void(Ref* sender)> {
public:
    using Function = std::function<void(Ref* sender)>;
    using Function::Function;
    Click() = default;
    Click(Function action) : Function(std::move(action)) {}
    Click(Handler action) {
        if (action) *this = [action = std::move(action)](Ref*) { action(); };
    }
    template <std::invocable Action>
    Click(Action action) : Click(Handler(std::move(action))) {}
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
// Puts a frame on a button; does nothing without one.
void AddCaptionFrame(ui::Button* button, const std::string& frame);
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
