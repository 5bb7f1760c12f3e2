/*
 * Builds buttons and clickable images, and plays the sounds that go with them. The two button
 * makers share FinishButton for the name and the click, and leave it to the caller to add the
 * button to a parent, while AddTouchable does that itself. None of them plays a sound at a click:
 * a handler that wants one is wrapped in WithClick.
 */
#include "common/pieces/Buttons.h"

#include "common/pieces/Pictures.h"
#include "common/sound/GameSound.h"

static ui::Button* FinishButton(ui::Button* button, const std::string& name, Click click) {
    button->setName(name);
    button->addClickEventListener(std::move(click));
    return button;
}

ui::Button* CreateButton(const std::string& picture, const std::string& name, Click click,
                         const ButtonLook& look) {
    // Name and type belong together: the type tells the button whether the name is a file or a
    // frame.
    const PictureSource face = FindPicture(picture);
    ui::Button* button = ui::Button::create(face.name, {}, {}, face.type);
    // The usual 0.05 makes the button a twentieth larger while it's pressed.
    button->setZoomScale(look.zoom);
    button->setScale(look.scale);
    // Lets the caption and the icon fade along with the button.
    button->setCascadeOpacityEnabled(true);
    // Unless the look names its letters, only kYellowButton gets brown ones; any other picture
    // gets green.
    if (!look.caption.empty()) {
        ComMethod::AddBtnExtraTTF(
            button, look.caption, look.captionSize,
            look.letters.value_or(picture == kYellowButton ? kCaptionBrown : kCaptionGreen));
    }
    if (!look.icon.empty()) AddCaptionFrame(button, look.icon);
    return FinishButton(button, name, std::move(click));
}

ui::Button* CreateEmptyButton(const Size& size, const std::string& name, Click click) {
    ui::Button* button = ui::Button::create();
    // Must come before the size, which would otherwise follow the picture, and there is none.
    button->ignoreContentAdaptWithSize(false);
    button->setContentSize(size);
    return FinishButton(button, name, std::move(click));
}

void AddCaptionFrame(ui::Widget* button, const std::string& frame) {
    if (!button) return;
    // An image from AddTouchable is no ui::Button, so it gets the frame as an ordinary child in
    // its middle.
    if (auto* pressed = dynamic_cast<ui::Button*>(button))
        ComMethod::AddBtnExtraImage(pressed, frame, MiddleOf(*button), true);
    else
        AddFrame(button, frame, MiddleOf(*button));
}

ui::ImageView* AddTouchable(Node* parent, const std::string& frame, const std::string& name,
                            const Vec2& place, Click click) {
    ui::ImageView* image = ui::ImageView::create(frame, ui::TextureResType::Plist);
    image->setName(name);
    image->setCascadeOpacityEnabled(true);
    // Image views take no touches unless told to.
    image->setTouchEnabled(true);
    image->addClickEventListener(std::move(click));
    return PutAt(parent, image, place);
}

void PlayClick() { GameSound::shareGameSound()->PlayButtonSound(); }

void PlayWindowSound(bool opening) { GameSound::shareGameSound()->PlayWindowOpenCloseSound(opening); }

// The action mustn't be empty: it's called without a check, and an empty function throws.
Handler WithClick(Handler action) {
    return [action = std::move(action)] {
        PlayClick();
        action();
    };
}

void SetRedDot(ui::Button* button, bool on, const Vec2& place) {
    if (!button) return;
    // Removed in either case, so that switching it on twice doesn't leave two dots.
    button->RemoveExtraImgAboveBtn();
    if (on) button->AddExtraImgAboveBtn(kRedDot, place);
}

void SetRedDotInCorner(ui::Button* button, bool on) {
    // The check is needed here as well, since CornerOf takes the button by reference. A corner at
    // (200, 80) puts the dot at (185, 65).
    if (button) SetRedDot(button, on, CornerOf(*button) - Vec2(15, 15));
}
