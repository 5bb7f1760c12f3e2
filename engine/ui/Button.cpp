/*
 * Draws a button from four panes that lie on one another: one for each look, and a last one for
 * what is seen with all of them. Loading puts a picture into its pane and adapts the size; then
 * onPressStateChanged picks the pane to show, greys the normal picture if need be and scales the
 * panes. The title and extra pictures hang in a pane, or on a picture within one, and so grow
 * along. The factories and copying take the same loading path.
 */
#include "engine/ui/Button.h"

#include "engine/actions/Actions.h"
#include "engine/ui/Fonts.h"

namespace engine::ui {
namespace {

constexpr float kZoomSeconds = 0.05f;
// Marks the zoom, so that stopping it leaves other actions of a pane alone.
constexpr int kZoomTag = 0x2007;
constexpr Color3B kDisabledTint{150, 150, 150};

}  // namespace

// Scaling goes out from the anchor, so a pane grows around its middle, which onSizeChanged puts on
// the middle of the button.
Button::Pane::Pane() { setAnchorPoint({0.5f, 0.5f}); }

void Button::Pane::setPicture(Picture* next) {
    // The old picture has to leave the pane before its reference is replaced. Null just empties
    // the pane.
    if (picture && picture != next) picture->removeFromParent();
    picture = next;
    if (next) addPart(next);
}

Button::Button() {
    // Indices 0 to 2 are the looks. Index 3 is kAll, added last so that it lies above them.
    for (RefPtr<Pane>& pane : m_panes) {
        pane = make<Pane>();
        addPart(pane);
    }
    m_panes[kPressed]->setVisible(false);
    m_panes[kDisabled]->setVisible(false);
    setTouchEnabled(true, false);
}

Button* Button::create(const std::string& normal, const std::string& pressed, const std::string& disabled,
                       TextureResType type) {
    Button* button = create();
    button->loadTextures(normal, pressed, disabled, type);
    return button;
}

// --- pictures

void Button::loadLook(Look look, const std::string& name, TextureResType type) {
    Pane& pane = *m_panes[look];
    if (name.empty()) {
        pane.setPicture(nullptr);
    } else if (pane.picture) {
        // The node stays and keeps its children, so a caption outlives a change of picture.
        pane.picture->load(name, type);
    } else {
        pane.setPicture(Picture::create(name, type));
    }
    // A new picture doesn't know the button's scale9 state yet, so it's handed over after loading.
    if (pane.picture) pane.picture->setScale9(m_scale9, m_capInsets);
    adaptSize();
    // Which look is shown and whether it grows depend on which pictures there are, so both are
    // settled anew.
    onPressStateChanged();
}

void Button::loadTextureNormal(const std::string& name, TextureResType type) {
    loadLook(kNormal, name, type);
}
void Button::loadTexturePressed(const std::string& name, TextureResType type) {
    loadLook(kPressed, name, type);
}
void Button::loadTextureDisabled(const std::string& name, TextureResType type) {
    loadLook(kDisabled, name, type);
}

void Button::loadTextures(const std::string& normal, const std::string& pressed, const std::string& disabled,
                          TextureResType type) {
    loadTextureNormal(normal, type);
    loadTexturePressed(pressed, type);
    loadTextureDisabled(disabled, type);
}

void Button::setScale9Enabled(bool enabled) {
    m_scale9 = enabled;
    for (const RefPtr<Pane>& pane : m_panes) {
        if (pane->picture) pane->picture->setScale9(enabled, m_capInsets);
    }
}

void Button::setCapInsets(const Rect& capInsets) {
    m_capInsets = capInsets;
    // Hands the new insets to the pictures that are there; later ones get them in loadLook.
    setScale9Enabled(m_scale9);
}

std::array<Sprite*, 3> Button::GetBtnSpritePointer() const {
    return {m_panes[kNormal]->picture, m_panes[kPressed]->picture, m_panes[kDisabled]->picture};
}

// --- extra pictures

void Button::addCaption(Look look, const std::string& picture, TextureResType type) {
    // The caption hangs on the look's picture, not in its pane, so it goes when that picture is
    // taken away. It isn't in m_extras either, so RemoveExtraImgAboveBtn leaves it.
    Picture* below = m_panes[look]->picture;
    Picture* caption = Picture::create(picture, type);
    if (!below || !caption) return;
    // Without these two, the tint and opacity of the picture wouldn't reach its caption.
    below->setCascadeColorEnabled(true);
    below->setCascadeOpacityEnabled(true);
    caption->fit(below->getContentSize(), false);
    below->addChild(caption, 0, kExtraTag);
}

Button* Button::createWithExtraAbove(const std::string& normal, const std::string& pressed,
                                     const std::string& disabled, const std::string& extra,
                                     TextureResType type) {
    return createWithExtraAbove2(normal, pressed, disabled, extra, extra, extra, type);
}

Button* Button::createWithExtraAbove2(const std::string& normal, const std::string& pressed,
                                      const std::string& disabled, const std::string& extraNormal,
                                      const std::string& extraPressed, const std::string& extraDisabled,
                                      TextureResType type) {
    if (extraNormal.empty()) return create(normal, pressed, disabled, type);
    const auto orNormal = [](const std::string& name, const std::string& usual) -> const std::string& {
        return name.empty() ? usual : name;
    };
    // With "a.png" as the normal name and the other two empty, all three looks load "a.png". The
    // pressed file is then the normal one, so growsNow still lets the button grow.
    Button* button = create(normal, orNormal(pressed, normal), orNormal(disabled, normal), type);
    Picture* disabledPicture = button->m_panes[kDisabled]->picture;
    // Only a borrowed normal picture is darkened, to 150 of 255 in each channel; a disabled
    // picture of its own keeps its colours.
    if (disabled.empty() && disabledPicture) disabledPicture->setColor(kDisabledTint);
    button->addCaption(kNormal, extraNormal, type);
    button->addCaption(kPressed, orNormal(extraPressed, extraNormal), type);
    button->addCaption(kDisabled, orNormal(extraDisabled, extraNormal), type);
    return button;
}

bool Button::AddExtraImgAboveBtn(const std::string& picture, const Vec2& place, TextureResType type) {
    Picture* extra = Picture::create(picture, type);
    if (!extra) return false;
    extra->setPosition(place);
    // This pane has the size of the button and lies right on it, so `place` holds for both.
    m_panes[kAll]->addChild(extra);
    m_extras.emplace_back(extra);
    return true;
}

void Button::AddExtraImgAboveBtn(const std::array<Node*, 3>& nodes) {
    for (const Look look : {kNormal, kPressed, kDisabled}) {
        if (!nodes[look]) continue;
        // The node is seen when its pane is. The pressed and disabled panes are shown only if they
        // have a picture, so a node for an absent look stays unseen.
        m_panes[look]->addChild(nodes[look]);
        m_extras.emplace_back(nodes[look]);
    }
}

void Button::RemoveExtraImgAboveBtn() {
    // The local list holds the nodes until the loop is done, so a change to m_extras on the way
    // can't disturb it.
    const auto extras = std::move(m_extras);
    m_extras.clear();
    for (const RefPtr<Node>& extra : extras) extra->removeFromParent();
}

// --- looks

Button::Look Button::currentLook() const {
    // Disabled goes before pressed. If the wanted look has no picture the normal one is taken,
    // even if that has none either.
    const Look wanted = !isBright() ? kDisabled : isHighlighted() ? kPressed : kNormal;
    return m_panes[wanted]->picture ? wanted : kNormal;
}

bool Button::growsNow() const {
    if (!isBright() || !isHighlighted()) return false;
    const Picture *normal = m_panes[kNormal]->picture, *pressed = m_panes[kPressed]->picture;
    // A pressed picture from the same file as the normal one shows no difference, so it doesn't
    // count as its own.
    const bool hasOwnPressed = pressed && (!normal || pressed->getFile() != normal->getFile());
    return m_zooms.value_or(!hasOwnPressed);
}

void Button::onPressStateChanged() {
    const Look current = currentLook();
    // kAll is left out and so stays visible.
    for (const Look look : {kNormal, kPressed, kDisabled}) m_panes[look]->setVisible(look == current);
    if (Picture* normal = m_panes[kNormal]->picture) normal->setGray(!isBright());

    const float scale = growsNow() ? 1 + m_zoomScale : 1;
    // m_scaleNow is the scale aimed at, not the one reached, so a repeated call doesn't start a
    // running zoom again.
    if (scale == m_scaleNow) return;
    m_scaleNow = scale;
    // Hidden panes are scaled too, so a change of look in mid-zoom doesn't jump. With a zoom scale
    // of 0.1 the aim is 1.1; released at 1.05, a pane shrinks from there to 1.
    for (const RefPtr<Pane>& pane : m_panes) {
        pane->stopActionByTag(kZoomTag);
        if (isRunning()) {
            pane->runAction(ScaleTo::create(kZoomSeconds, scale))->setTag(kZoomTag);
        } else {
            pane->setScale(scale);
        }
    }
}

void Button::onSizeChanged() {
    const Size size = getContentSize();
    for (const RefPtr<Pane>& pane : m_panes) {
        pane->setContentSize(size);
        pane->setPosition(size.width / 2, size.height / 2);
        if (pane->picture) pane->picture->fit(size, !isIgnoreContentAdaptWithSize());
    }
    // The title lies in the kAll pane, which has just got the same size, so the middle of the
    // button is also that of the pane.
    if (m_title) m_title->setPosition(size.width / 2, size.height / 2);
}

Size Button::getVirtualRendererSize() const {
    // The first picture in this order decides, so the pressed one counts only if there is no
    // normal one. The title counts only without pictures.
    for (const Look look : {kNormal, kPressed, kDisabled}) {
        if (const Picture* picture = m_panes[look]->picture) return picture->getOwnSize();
    }
    return m_title ? m_title->getContentSize() : Size();
}

void Button::setCascadeColorEnabled(bool enabled) {
    Widget::setCascadeColorEnabled(enabled);
    // The panes stand between the button and its pictures, so colour would end at them if they
    // didn't pass it on.
    for (const RefPtr<Pane>& pane : m_panes) pane->setCascadeColorEnabled(enabled);
}

void Button::setCascadeOpacityEnabled(bool enabled) {
    Widget::setCascadeOpacityEnabled(enabled);
    for (const RefPtr<Pane>& pane : m_panes) pane->setCascadeOpacityEnabled(enabled);
}

// Growing and shrinking end at once, since actions may not survive the way back to the stage.
void Button::onExit() {
    Widget::onExit();
    for (const RefPtr<Pane>& pane : m_panes) {
        pane->stopActionByTag(kZoomTag);
        // Jumps to the scale aimed at, so that the comparison in onPressStateChanged still holds
        // afterwards.
        pane->setScale(m_scaleNow);
    }
}

// --- title

Label* Button::needTitle() {
    if (!m_title) setTitleLabel(Label::create());
    return m_title;
}

void Button::setTitleLabel(Label* label) {
    if (m_title) m_title->removeFromParent();
    m_title = label;
    if (!label) return;
    label->setAnchorPoint({0.5f, 0.5f});
    m_panes[kAll]->addPart(label);
    adaptSize();
}

void Button::setTitleText(const std::string& text) {
    // This also keeps an empty text from making a label for a button without a title.
    if (text == getTitleText()) return;
    needTitle()->setString(text);
    adaptSize();
}

std::string Button::getTitleText() const { return m_title ? m_title->getString() : std::string(); }
void Button::setTitleColor(const Color3B& color) { needTitle()->setTextColor(Color4B(color)); }

void Button::setTitleFontSize(float size) {
    showFont(*needTitle(), m_title->getTTFConfig().fontFile, size);
    adaptSize();
}

void Button::setTitleFontName(const std::string& font) {
    showFont(*needTitle(), font, m_title->getTTFConfig().fontSize);
    adaptSize();
}

// --- copies

void Button::copySpecialProperties(const Widget& model) {
    const auto& other = static_cast<const Button&>(model);
    // These four come before the pictures, since loadLook applies the scale9 state and ends in
    // onPressStateChanged, which reads the zoom.
    m_scale9 = other.m_scale9;
    m_capInsets = other.m_capInsets;
    m_zooms = other.m_zooms;
    m_zoomScale = other.m_zoomScale;
    for (const Look look : {kNormal, kPressed, kDisabled}) {
        if (const Picture* picture = other.m_panes[look]->picture) {
            loadLook(look, picture->getFile(), picture->getType());
            // Brings along captions, which are children of the picture. The nodes in m_extras
            // aren't taken over here.
            if (m_panes[look]->picture) copyChildren(*m_panes[look]->picture, *picture);
        }
    }
    if (!other.m_title) return;
    const TTFConfig& font = other.m_title->getTTFConfig();
    showFont(*needTitle(), font.fontFile, font.fontSize);
    m_title->setTextColor(other.m_title->getTextColor());
    m_title->setString(other.m_title->getString());
}

}  // namespace engine::ui
