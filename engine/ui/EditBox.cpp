/*
 * Adds backgrounds, input modes and a delegate to the typing that InputWidget does. The
 * backgrounds are stretched to the box and switched with the press state. The editing hooks pass
 * each event on to the delegate, which is a plain pointer: it must outlive the box or be taken
 * away with setDelegate.
 */
#include "engine/ui/EditBox.h"

namespace engine::ui {

EditBox::EditBox(const Size& size) : InputWidget(5) { setContentSize(size); }

EditBox* EditBox::create(const Size& size, Scale9Sprite* normal, Scale9Sprite* pressed,
                         Scale9Sprite* disabled) {
    auto* box = make<EditBox>(size);
    box->setBackgrounds(normal, pressed, disabled);
    return box;
}

EditBox* EditBox::create(const Size& size, const std::string& normal, TextureResType type) {
    auto* box = make<EditBox>(size);
    // If the picture is missing, the box simply has no background.
    Picture* background = Picture::create(normal, type);
    if (background) background->setScale9(true, {});
    box->setBackgrounds(background);
    return box;
}

void EditBox::setBackgrounds(Sprite* normal, Sprite* pressed, Sprite* disabled) {
    // The same sprite may be handed in again: the old array still holds it while it leaves its
    // parent.
    for (const RefPtr<Sprite>& old : m_backgrounds) {
        if (old) old->removeFromParent();
    }
    m_backgrounds = {normal, pressed, disabled};
    for (const RefPtr<Sprite>& background : m_backgrounds) {
        if (!background) continue;
        addPart(background);
        // Behind the text, though added after it.
        background->setLocalZOrder(-1);
    }
    onSizeChanged();
    onPressStateChanged();
}

void EditBox::onSizeChanged() {
    InputWidget::onSizeChanged();
    const Size size = getContentSize();
    for (const RefPtr<Sprite>& background : m_backgrounds) {
        if (!background) continue;
        background->setContentSize(size);
        background->setPosition(size.width / 2, size.height / 2);
    }
}

void EditBox::onPressStateChanged() {
    // Indices are 0 normal, 1 pressed, 2 disabled. With a normal and a disabled one, a press wants
    // 1, finds none and shows 0.
    const size_t wanted = !isBright() ? 2 : isHighlighted() ? 1 : 0;
    const size_t current = m_backgrounds[wanted] ? wanted : 0;
    if (!m_backgrounds[1] && !m_backgrounds[2]) return;  // a hidden background stays hidden
    for (size_t i = 0; i < m_backgrounds.size(); ++i) {
        if (m_backgrounds[i]) m_backgrounds[i]->setVisible(i == current);
    }
}

void EditBox::setInputMode(InputMode mode) {
    m_mode = mode;
    // In the other modes the text stays on one line, and line ends are dropped from what is typed.
    setWrapped(mode == InputMode::Any);
}

void EditBox::setInputFlag(InputFlag flag) {
    m_flag = flag;
    setMasked(flag == InputFlag::Password);
}

// --- editing

void EditBox::onEditingBegan() {
    if (m_delegate) m_delegate->editBoxEditingDidBegin(this);
}

void EditBox::onTyped(const std::string&) {
    // A copy, so that the delegate can call setText without changing the string it was given.
    const std::string typed = getText();
    if (m_delegate) m_delegate->editBoxTextChanged(this, typed);
}

void EditBox::onEditingEnded(bool withReturn) {
    if (m_delegate) m_delegate->editBoxEditingDidEnd(this);
    // Asked again, since the delegate may have been taken away during the call before.
    if (withReturn && m_delegate) m_delegate->editBoxReturn(this);
}

// --- copies

void EditBox::copySpecialProperties(const Widget& model) {
    const auto& other = static_cast<const EditBox&>(model);
    InputWidget::copySpecialProperties(model);
    m_delegate = other.m_delegate;
    // Set without the setters, as the base class has already copied masking and wrapping.
    m_mode = other.m_mode;
    m_flag = other.m_flag;
    m_returnType = other.m_returnType;
    // A node has one parent, so the copy needs sprites of its own, made from the same frames.
    const auto copyOf = [](const Sprite* sprite) {
        return sprite ? Scale9Sprite::createWithSpriteFrame(sprite->getSpriteFrame()) : nullptr;
    };
    setBackgrounds(copyOf(other.m_backgrounds[0]), copyOf(other.m_backgrounds[1]),
                   copyOf(other.m_backgrounds[2]));
}

}  // namespace engine::ui
