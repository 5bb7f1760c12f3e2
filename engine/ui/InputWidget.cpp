/*
 * Keeps a text, shows it with a hint and a cursor, and lets an installed Keyboard change it. One
 * field at a time is current: openKeyboard closes the one before, typeText filters and stores what
 * comes in, and closeKeyboard or leaving the stage ends it. Setters that change the look go
 * through showText, which renews the label and adapts the size; placeTexts then lays out text and
 * hint.
 */
#include "engine/ui/InputWidget.h"

#include "engine/core/Clock.h"
#include "engine/text/Utf8.h"
#include "engine/ui/Box.h"
#include "engine/ui/Fonts.h"

namespace engine::ui {
namespace {

// Not owned. While it's null, fields can still become current, but nothing is opened or closed.
Keyboard* s_keyboard = nullptr;

// Not owned; forgotten when it leaves the stage or is closed.
InputWidget* s_current = nullptr;

}  // namespace

void Keyboard::install(Keyboard* keyboard) { s_keyboard = keyboard; }
InputWidget* Keyboard::current() { return s_current; }

void Keyboard::serve(InputWidget* field) {
    // Set before the keyboard is called, so that current() is already right inside open and close.
    s_current = field;
    if (!s_keyboard) return;
    field ? s_keyboard->open(field) : s_keyboard->close();
}

// Blinks behind the last letter.
class InputWidget::Cursor : public Node {
public:
    explicit Cursor(const InputWidget& field) : m_field(field) {}
    void draw(Renderer* renderer, const Mat4& transform, uint32_t) override {
        // On for the first half of each second since the last change: at 0.3 s it's seen, at 0.7 s
        // not. As showText sets m_changed, it's on right after typing.
        const bool isOn = std::fmod(Clock::steadySeconds() - m_field.m_changed, 1) < 0.5;
        if (!m_field.m_hasCursor || !m_field.m_editing || !isOn) return;
        const Rect text = m_field.m_label->getBoundingBox();
        const float height = m_field.m_label->getLineHeight(), x = text.getMaxX() + 1;
        // Without text it's centred on the label; otherwise it stands at the lower edge, on the
        // last line.
        const float y = m_field.m_text.empty() ? text.getMidY() - height / 2 : text.getMinY();
        const Color4F color(m_field.m_label->getTextColor());
        drawBox(*renderer, {.order = getGlobalZOrder()}, transform, {x, y, 2, height}, color, color);
    }

private:
    const InputWidget& m_field;
};

InputWidget::InputWidget(float padding)
    : m_pane(ClippingRectangleNode::create()),
      m_label(Label::create()),
      m_hint(Label::create()),
      m_padding(padding) {
    addPart(m_pane);
    for (Label* label : {m_label.get(), m_hint.get()}) {
        // With this anchor a position means the left edge and the middle of the height, which
        // placeTexts counts on.
        label->setAnchorPoint({0, 0.5f});
        m_pane->addChild(label);
    }
    m_pane->setCascadeColorEnabled(true);
    m_pane->setCascadeOpacityEnabled(true);
    // A part of the field and not of the pane, so the pane's clipping doesn't cut it.
    addPart(make<Cursor>(*this));
    setTouchEnabled(true, false);
}

// --- editing

void InputWidget::openKeyboard() {
    if (m_editing) return Keyboard::serve(this);  // it may have been hidden without a word
    // Keeps the field alive if a callback takes it off the stage.
    const RefPtr<Node> self = this;
    // Has to come before serve(this): closing the other field serves null, which would make this
    // one no longer current.
    if (InputWidget* other = Keyboard::current()) other->closeKeyboard();
    // Set before the keyboard opens, since typeText refuses text for a field that isn't being
    // edited.
    m_editing = true;
    m_changed = Clock::steadySeconds();
    Keyboard::serve(this);
    onEditingBegan();
}

// Only several lines have line ends, also in what is pasted.
std::string InputWidget::fit(std::string typed) const {
    if (!m_wraps) std::erase_if(typed, [](char letter) { return letter == '\n' || letter == '\r'; });
    // Characters are cut first, then bytes; a limit of 0 is none. With limits of 3 and 4, "ääää"
    // becomes three letters of 6 bytes, then two of 4.
    if (m_most > 0) typed.resize(bytesOfCharacters(typed, static_cast<size_t>(m_most)));
    if (m_mostBytes > 0) typed.resize(bytesWithin(typed, static_cast<size_t>(m_mostBytes)));
    return typed;
}

void InputWidget::typeText(const std::string& text) {
    if (!m_editing) return;
    const RefPtr<Node> self = this;
    // `text` is the whole new text, not just the added letters.
    const std::string next = fit(text);
    if (next == m_text || !accepts(next)) return;
    const std::string before = m_text;
    changeText(next);
    onTyped(before);
}

void InputWidget::closeKeyboard(bool withReturn) {
    if (!m_editing) return;
    const RefPtr<Node> self = this;
    // Cleared first, so that a second close from within the calls below returns at once.
    m_editing = false;
    Keyboard::serve(nullptr);
    onEditingEnded(withReturn);
}

// Nobody is told: the screen may be half gone.
void InputWidget::onExit() {
    if (std::exchange(m_editing, false)) Keyboard::serve(nullptr);
    Widget::onExit();
}

// --- look

void InputWidget::changeText(const std::string& text) {
    // Taken as it is: the limits, accepts and onTyped belong to typeText alone.
    m_text = text;
    showText();
}

void InputWidget::setPlaceHolder(const std::string& text) {
    m_hint->setString(text);
    showText();
}

void InputWidget::setFonts(const std::string& name, float size) {
    showFont(*m_label, name, size);
    setHintFont(name, size);
}

void InputWidget::setHintFont(const std::string& name, float size) {
    showFont(*m_hint, name, size);
    showText();
}

void InputWidget::setMasked(bool masked) {
    m_masked = masked;
    showText();
}

void InputWidget::setWrapped(bool wrapped) {
    m_wraps = wrapped;
    showText();
}

void InputWidget::setTextHorizontalAlignment(TextHAlignment alignment) {
    m_alignment = alignment;
    showText();
}

void InputWidget::showText() {
    m_changed = Clock::steadySeconds();
    // One star for each character, not each byte: "né" has 3 bytes and gets 2 stars.
    m_label->setString(m_masked ? std::string(decodeUtf8(m_text).size(), '*') : m_text);
    m_hint->setVisible(m_text.empty());
    adaptSize();
}

Size InputWidget::getVirtualRendererSize() const {
    return m_text.empty() ? m_hint->getContentSize() : m_label->getContentSize();
}

// The end of a text that is too long or too high is seen, the begin of such a hint.
void InputWidget::placeTexts() {
    const Size size = getContentSize();
    // For a width of 200 and a padding of 5 there is room for 190. A centred text of 150 leaves 40
    // free and starts at 25. One of 230 leaves -40 and starts at -35, so it ends at 195 and its
    // end is seen, while a hint that long starts at 5.
    const float room = size.width - 2 * m_padding;
    m_pane->setClippingRegion({{}, size});
    bool fits = true;
    for (Label* label : {m_label.get(), m_hint.get()}) {
        label->setDimensions(m_wraps ? room : 0, 0);
        label->setHorizontalAlignment(m_alignment);
        const Size text = label->getContentSize();
        const float free = room - text.width;
        const float share = m_alignment == TextHAlignment::Left     ? 0
                            : m_alignment == TextHAlignment::Center ? 0.5f
                                                                    : 1;
        const float shift = free >= 0 ? free * share : label == m_label ? free : 0;
        // Middles for a text at the bottom and at the top. In a height of 100, a wrapped text of
        // 40 has 25 and 75 and goes to the top. One of 120 has 65 and 35, and the larger keeps its
        // last line in sight.
        const float low = m_padding + text.height / 2, high = size.height - low;
        const float y = !m_wraps ? size.height / 2 : label == m_label ? std::max(high, low) : high;
        label->setPosition(m_padding + shift, y);
        fits = fits && free >= 0 && text.height <= size.height;
    }
    m_pane->setClippingEnabled(!fits);
}

void InputWidget::copySpecialProperties(const Widget& model) {
    const auto& other = static_cast<const InputWidget&>(model);
    m_most = other.m_most;
    m_mostBytes = other.m_mostBytes;
    m_masked = other.m_masked;
    m_wraps = other.m_wraps;
    m_hasCursor = other.m_hasCursor;
    m_alignment = other.m_alignment;
    m_label->setTextColor(other.m_label->getTextColor());
    m_hint->setTextColor(other.m_hint->getTextColor());
    m_hint->setString(other.getPlaceHolder());
    const TTFConfig &font = other.m_label->getTTFConfig(), &hintFont = other.m_hint->getTTFConfig();
    setFonts(font.fontFile, font.fontSize);
    // setFonts has just given the hint the label's font, so its own must follow.
    setHintFont(hintFont.fontFile, hintFont.fontSize);
    // Comes last, as its showText applies the fields set directly above.
    changeText(other.m_text);
}

}  // namespace engine::ui
