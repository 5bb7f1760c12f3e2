/*
 * Shows a box and, while it's selected, a cross, out of up to five pictures that are all parts of
 * the widget at once. Loading fills their slots, then onPressStateChanged makes visible the
 * background and the cross that suit the press state. A click flips the selection before it tells
 * the listener.
 */
#include "engine/ui/CheckBox.h"

namespace engine::ui {

CheckBox::CheckBox() { setTouchEnabled(true, false); }

CheckBox* CheckBox::create(const std::string& background, const std::string& cross, TextureResType type) {
    CheckBox* box = create();
    box->loadTextures(background, {}, cross, {}, {}, type);
    return box;
}

void CheckBox::loadPart(Part part, const std::string& name, TextureResType type) {
    RefPtr<Picture>& picture = m_pictures[part];
    // A picture that can load the new name is kept. If it can't, it's dropped and a new one is
    // tried; if that fails too, the slot ends up empty, where a button would keep its old picture.
    if (picture && picture->load(name, type)) return;
    if (picture) picture->removeFromParent();
    picture = Picture::create(name, type);
    if (!picture) return;
    addPart(picture);
    // The z order is the Part value: backgrounds have 0 to 2, crosses 3 and 4, whatever the order
    // of loading.
    picture->setLocalZOrder(part);  // crosses lie above
}

void CheckBox::loadTextures(const std::string& background, const std::string& backgroundPressed,
                            const std::string& cross, const std::string& backgroundDisabled,
                            const std::string& crossDisabled, TextureResType type) {
    loadPart(kBackground, background, type);
    loadPart(kBackgroundPressed, backgroundPressed, type);
    loadPart(kBackgroundDisabled, backgroundDisabled, type);
    loadPart(kCross, cross, type);
    loadPart(kCrossDisabled, crossDisabled, type);
    adaptSize();
    onPressStateChanged();
}

void CheckBox::setSelected(bool selected) {
    m_selected = selected;
    onPressStateChanged();
}

void CheckBox::onClicked() {
    setSelected(!m_selected);
    // A copy, since the listener may set another one while it runs and would otherwise destroy the
    // function being called.
    const SelectCallback callback = m_onSelect;
    if (callback) callback(this, m_selected);
}

void CheckBox::onPressStateChanged() {
    // Falls back to the usual picture if the wanted one is absent. A disabled, selected box with
    // just a background and a cross shows these two, both in grey.
    const auto orUsual = [this](Part wanted, Part usual) { return m_pictures[wanted] ? wanted : usual; };
    const Part background = !isBright()       ? orUsual(kBackgroundDisabled, kBackground)
                            : isHighlighted() ? orUsual(kBackgroundPressed, kBackground)
                                              : kBackground;
    const Part cross = isBright() ? kCross : orUsual(kCrossDisabled, kCross);
    for (int part = 0; part < kParts; ++part) {
        Picture* picture = m_pictures[part];
        if (!picture) continue;
        picture->setVisible(part == background || (part == cross && m_selected));
        // Pictures made for the disabled look are shown as they are; only the usual ones turn
        // grey.
        picture->setGray(!isBright() && (part == kBackground || part == kCross));
    }
}

void CheckBox::onSizeChanged() {
    for (const RefPtr<Picture>& picture : m_pictures) {
        if (picture) picture->fit(getContentSize(), !isIgnoreContentAdaptWithSize());
    }
}

Size CheckBox::getVirtualRendererSize() const {
    // Goes by the order of Part, so the background gives the size if there is one.
    for (const RefPtr<Picture>& picture : m_pictures) {
        if (picture) return picture->getOwnSize();
    }
    return {};
}

void CheckBox::copySpecialProperties(const Widget& model) {
    const auto& other = static_cast<const CheckBox&>(model);
    for (int part = 0; part < kParts; ++part) {
        const Picture* picture = other.m_pictures[part];
        if (picture) loadPart(static_cast<Part>(part), picture->getFile(), picture->getType());
    }
    // loadPart doesn't settle what is visible; this does, once the slots are filled.
    setSelected(other.m_selected);
    m_onSelect = other.m_onSelect;
}

}  // namespace engine::ui
