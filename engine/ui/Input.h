// Where a player types. The platform shows the keyboard; a test types through `typeText`.
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Widgets.h"

namespace engine::ui {

class EditBox;

class EditBoxDelegate {
public:
    virtual ~EditBoxDelegate() = default;
    virtual void editBoxEditingDidBegin(EditBox* box) {}
    virtual void editBoxEditingDidEnd(EditBox* box) {}
    virtual void editBoxTextChanged(EditBox* box, const std::string& text) {}
    virtual void editBoxReturn(EditBox* box) = 0;
};

class EditBox : public Widget {
public:
    enum class InputMode { Any, EmailAddress, Numeric, PhoneNumber, Url, Decimal, SingleLine };
    enum class InputFlag { Password, Sensitive, InitialCapsWord, InitialCapsSentence, InitialCapsAllCharacters, LowercaseAllCharacters };
    enum class ReturnType { Default, Done, Send, Search, Go, Next };

    explicit EditBox(const Size& size);
    static EditBox* create(const Size& size, Scale9Sprite* normal, Scale9Sprite* pressed = nullptr,
                           Scale9Sprite* disabled = nullptr);
    static EditBox* create(const Size& size, const std::string& normal, TextureResType type = TextureResType::Local);
    void setDelegate(EditBoxDelegate* delegate) { m_delegate = delegate; }
    void setText(const std::string& text);
    const std::string& getText() const { return m_text; }
    void setPlaceHolder(const std::string& text);
    const std::string& getPlaceHolder() const { return m_hint; }
    void setFont(const std::string& name, float size);
    void setFontColor(const Color4B& color);
    void setPlaceholderFont(const std::string& name, float size);
    void setPlaceholderFontColor(const Color4B& color);
    void setTextHorizontalAlignment(TextHAlignment alignment);
    // Characters; 0 is no limit.
    void setMaxLength(int length) { m_most = length; }
    int getMaxLength() const { return m_most; }
    void setInputMode(InputMode mode) { m_mode = mode; }
    InputMode getInputMode() const { return m_mode; }
    void setInputFlag(InputFlag flag);
    InputFlag getInputFlag() const { return m_flag; }
    void setReturnType(ReturnType type) { m_returnType = type; }
    void openKeyboard();
    bool isEditing() const { return m_editing; }
    // From the keyboard: the whole new text, then the end (with or without Return).
    void typeText(const std::string& text);
    void closeKeyboard(bool withReturn);
    void onTouchEnded(Touch* touch, Event* event) override;

protected:
    void onSizeChanged() override;

private:
    void showText();
    EditBoxDelegate*     m_delegate = nullptr;
    RefPtr<Scale9Sprite> m_background;
    RefPtr<Label>        m_label, m_hintLabel;
    std::string          m_text, m_hint;
    int                  m_most = 0;
    InputMode            m_mode = InputMode::SingleLine;
    InputFlag            m_flag = InputFlag::Sensitive;
    ReturnType           m_returnType = ReturnType::Default;
    bool                 m_editing = false;
};

// The platform's keyboard; a device installs one.
class Keyboard {
public:
    virtual ~Keyboard() = default;
    virtual void open(EditBox* box) = 0;
    virtual void close() = 0;
    static void install(Keyboard* keyboard);
    static EditBox* current();
};

class TextField : public Widget {
public:
    enum class EventType { AttachWithIme, DetachWithIme, InsertText, DeleteBackward };
    using EditCallback = std::function<void(Ref* field, EventType type)>;
    TextField();
    static TextField* create() { return make<TextField>(); }
    static TextField* create(const std::string& placeHolder, const std::string& font, int fontSize);
    void setString(const std::string& text);
    const std::string& getString() const { return m_text; }
    void setPlaceHolder(const std::string& text);
    void setFontName(const std::string& font);
    void setFontSize(int size);
    void setTextColor(const Color4B& color);
    void setMaxLengthEnabled(bool enabled) { m_limits = enabled; }
    void setMaxLength(int length) { m_most = length; }
    void setPasswordEnabled(bool enabled);
    void addEventListener(EditCallback callback) { m_onEdit = std::move(callback); }
    void attachWithIME();
    void detachWithIME();
    void typeText(const std::string& text);
    void onTouchEnded(Touch* touch, Event* event) override;
    Size getVirtualRendererSize() const override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;

private:
    void showText();
    RefPtr<Label> m_label;
    std::string   m_text, m_hint;
    bool          m_limits = false, m_hidden = false, m_attached = false;
    int           m_most = 0;
    EditCallback  m_onEdit;
};

}  // namespace engine::ui
