#pragma once

#include "engine/draw/Clipping.h"
#include "engine/text/Label.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

// What players type into: a line of text, or a hint while it's empty. A click opens the keyboard, which types
// into one field at a time, until another widget is clicked.
class InputWidget : public Widget {
public:
    void openKeyboard();
    bool isEditing() const { return m_editing; }
    // From the keyboard, or a test: the whole new text; then the end, by its return key or otherwise. They do
    // nothing while it isn't edited.
    void typeText(const std::string& text);
    void closeKeyboard(bool withReturn = false);

    // In characters, and in bytes of UTF-8; 0 is no limit. Only typing is limited.
    void setMaxLength(int length) { m_most = length; }
    int getMaxLength() const { return m_most; }
    void setMaxBytes(int bytes) { m_mostBytes = bytes; }
    void setPlaceHolder(const std::string& text);
    const std::string& getPlaceHolder() const { return m_hint->getString(); }
    void setPlaceHolderColor(const Color4B& color) { m_hint->setTextColor(color); }
    void setTextColor(const Color4B& color) { m_label->setTextColor(color); }
    void setTextHorizontalAlignment(TextHAlignment alignment);
    // A line after the text while it's edited.
    void setCursorEnabled(bool enabled) { m_hasCursor = enabled; }
    void onExit() override;

protected:
    explicit InputWidget(float padding);
    const std::string& text() const { return m_text; }
    void changeText(const std::string& text);
    void setFonts(const std::string& name, float size);
    void setHintFont(const std::string& name, float size);
    // Shows stars.
    void setMasked(bool masked);
    // Several lines, wrapped at its width.
    void setWrapped(bool wrapped);
    virtual bool accepts(const std::string& next) { return true; }
    virtual void onEditingBegan() {}
    virtual void onTyped(const std::string& before) {}
    virtual void onEditingEnded(bool withReturn) {}
    void onClicked() override { openKeyboard(); }
    void onSizeChanged() override { placeTexts(); }
    Size getVirtualRendererSize() const override;
    void copySpecialProperties(const Widget& model) override;

private:
    class Cursor;
    // What the field takes of it.
    std::string fit(std::string typed) const;
    void showText();
    void placeTexts();

    RefPtr<ClippingRectangleNode> m_pane;
    RefPtr<Label> m_label, m_hint;
    std::string m_text;
    const float m_padding;  // on the left and the right
    TextHAlignment m_alignment = TextHAlignment::Left;
    int m_most = 0, m_mostBytes = 0;
    double m_changed = 0;  // when, so that the cursor is seen at first
    bool m_masked = false, m_wraps = false, m_hasCursor = false, m_editing = false;
};

// The platform's keyboard; a device installs one. It answers through the field's `typeText` and
// `closeKeyboard`.
class Keyboard {
public:
    virtual ~Keyboard() = default;
    // Again for the field that is edited, when the player taps it.
    virtual void open(InputWidget* field) = 0;
    virtual void close() = 0;
    static void install(Keyboard* keyboard);
    // The field that is edited; null if there is none.
    static InputWidget* current();

private:
    friend class InputWidget;
    static void serve(InputWidget* field);
};

}  // namespace engine::ui
