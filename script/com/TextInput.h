// A line to type into, on the screens of scripts.
#pragma once

#include <functional>
#include <string>

#include "framework/framework.h"

namespace common_ns {

// It has no background. A change that its filter or its check refuses is undone at once.
class TextInput : public ui::EditBox, public ui::EditBoxDelegate {
public:
    // Bits of the filter. A sign may only come first. With kDecimal there are no letters.
    enum InputLimit { kNoLimit = -1, kDigits = 2, kSigned = 4, kDecimal = 8, kLetters = 16 };
    using Callback = std::function<void(TextInput* field)>;
    using Check = std::function<bool(TextInput* field, const std::string& text)>;

    TextInput(const std::string& placeholder, const Size& size, const std::string& font, float fontSize);
    static TextInput* create(const std::string& placeholder, const Size& size, const std::string& font,
                             float fontSize) {
        return make<TextInput>(placeholder, size, font, fontSize);
    }

    void setInputLimit(int mask) { m_iInputLimit = mask; }
    bool isEditting() const { return m_bEditting; }
    // Only native code can set these.
    void setTextChangedCallback(Check check) { m_funcTextChanged = std::move(check); }
    void setEnterClickedCallback(Callback callback) { m_funcEnterClicked = std::move(callback); }
    void setEditDidBeginCallback(Callback callback) { m_funcEditDidBegin = std::move(callback); }
    void setEditDidEndCallback(Callback callback) { m_funcEditDidEnd = std::move(callback); }

    void editBoxEditingDidBegin(ui::EditBox* box) override;
    void editBoxEditingDidEnd(ui::EditBox* box) override;
    void editBoxTextChanged(ui::EditBox* box, const std::string& text) override;
    void editBoxReturn(ui::EditBox* box) override { Tell(m_funcEnterClicked); }

private:
    bool PassesFilter(std::string_view text) const;
    // The callback may remove the field, or replace itself.
    void Tell(Callback callback);

    std::string m_strLastText;  // the last one that was accepted
    int m_iInputLimit = kNoLimit;
    bool m_bEditting = false;
    Check m_funcTextChanged;
    Callback m_funcEnterClicked, m_funcEditDidBegin, m_funcEditDidEnd;
};

}  // namespace common_ns
