#pragma once

#include "engine/ui/InputWidget.h"
#include "engine/ui/Picture.h"

namespace engine::ui {

class EditBox;

class EditBoxDelegate {
public:
    virtual ~EditBoxDelegate() = default;
    virtual void editBoxEditingDidBegin(EditBox* box) {}
    virtual void editBoxEditingDidEnd(EditBox* box) {}
    // By the player, not by `setText`.
    virtual void editBoxTextChanged(EditBox* box, const std::string& text) {}
    // The keyboard's return key, after the end of editing.
    virtual void editBoxReturn(EditBox* box) = 0;
};

// A box of a fixed size with a background.
class EditBox : public InputWidget {
public:
    enum class InputMode {
        Any,
        EmailAddress,
        Numeric,
        PhoneNumber,
        Url,
        Decimal,
        SingleLine
    };  // Any: several lines
    enum class InputFlag {
        Password,
        Sensitive,  // not to be remembered
        InitialCapsWord,
        InitialCapsSentence,
        InitialCapsAllCharacters,
        LowercaseAllCharacters
    };
    enum class ReturnType { Default, Done, Send, Search, Go, Next };

    explicit EditBox(const Size& size);
    static EditBox* create(const Size& size, Scale9Sprite* normal, Scale9Sprite* pressed = nullptr,
                           Scale9Sprite* disabled = nullptr);
    static EditBox* create(const Size& size, const std::string& normal,
                           TextureResType type = TextureResType::Local);
    // Stretched to the box. Without a pressed or disabled one the normal one stays.
    void setBackgrounds(Sprite* normal, Sprite* pressed = nullptr, Sprite* disabled = nullptr);
    void setDelegate(EditBoxDelegate* delegate) { m_delegate = delegate; }
    void setText(const std::string& text) { changeText(text); }
    const std::string& getText() const { return text(); }
    // The hint takes the same font, until it gets its own.
    void setFont(const std::string& name, float size) { setFonts(name, size); }
    void setFontColor(const Color4B& color) { setTextColor(color); }
    void setPlaceholderFont(const std::string& name, float size) { setHintFont(name, size); }
    void setPlaceholderFontColor(const Color4B& color) { setPlaceHolderColor(color); }
    void setInputMode(InputMode mode);
    InputMode getInputMode() const { return m_mode; }
    void setInputFlag(InputFlag flag);
    InputFlag getInputFlag() const { return m_flag; }
    void setReturnType(ReturnType type) { m_returnType = type; }
    ReturnType getReturnType() const { return m_returnType; }

protected:
    Widget* createCloneInstance() const override { return make<EditBox>(getContentSize()); }
    void copySpecialProperties(const Widget& model) override;
    void onSizeChanged() override;
    void onPressStateChanged() override;
    void onEditingBegan() override;
    void onTyped(const std::string& before) override;
    void onEditingEnded(bool withReturn) override;

private:
    EditBoxDelegate* m_delegate = nullptr;
    std::array<RefPtr<Sprite>, 3> m_backgrounds;
    InputMode m_mode = InputMode::SingleLine;
    InputFlag m_flag = InputFlag::Sensitive;
    ReturnType m_returnType = ReturnType::Default;
};

}  // namespace engine::ui
