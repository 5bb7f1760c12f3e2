/*
 * Gives InputWidget's editing the interface of a plain text field. Calls from outside are passed
 * on to the base under other names, and the base reports back through the protected overrides,
 * which become events for one listener. The filter has its say in accepts.
 */
#pragma once

#include "engine/ui/InputWidget.h"

namespace engine::ui {

// A line of text without a box: as large as its text, or its hint.
class TextField : public InputWidget {
public:
    enum class EventType { AttachWithIme, DetachWithIme, InsertText, DeleteBackward };
    using EditCallback = std::function<void(Ref* field, EventType type)>;
    using InsertFilter = std::function<bool(Ref* field, const std::string& added)>;
    TextField() : InputWidget(0) {}
    static TextField* create() { return make<TextField>(); }
    static TextField* create(const std::string& placeHolder, const std::string& font, float fontSize);
    void setString(const std::string& text) { changeText(text); }
    // The reference is to the field's own text, so copy it if it must outlast a change.
    const std::string& getString() const { return text(); }
    void setFontName(const std::string& font);
    void setFontSize(float size);
    void setPasswordEnabled(bool enabled) { setMasked(enabled); }
    void addEventListener(EditCallback callback) { m_onEdit = std::move(callback); }
    // Asked about each text that the player adds; false keeps it out.
    void setInsertFilter(InsertFilter filter) { m_filter = std::move(filter); }
    void attachWithIME() { openKeyboard(); }
    void detachWithIME() { closeKeyboard(); }

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    // Gets the whole text as it would become, not just the added part.
    bool accepts(const std::string& next) override;
    void onEditingBegan() override { emit(EventType::AttachWithIme); }
    // Gets the text from before the change; text() already holds the new one.
    void onTyped(const std::string& before) override;
    // The flag is dropped, so listeners get the same event however editing ended.
    void onEditingEnded(bool) override { emit(EventType::DetachWithIme); }

private:
    void emit(EventType type);
    std::string m_fontName;
    // Kept beside the name because setFonts takes both, and each setter changes just one.
    float m_fontSize = 12;
    EditCallback m_onEdit;
    InsertFilter m_filter;
};

}  // namespace engine::ui
