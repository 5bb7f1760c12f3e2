// A button with three looks, each of which may be absent.
#pragma once

#include <array>
#include <optional>

#include "engine/text/Label.h"
#include "engine/ui/Picture.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

// Without pictures it's as large as its title, or as it's told, and takes touches all the same. Looks of
// another size than the normal one lie in its middle. Without a pressed look the normal one grows, without a
// disabled one it turns grey.
class Button : public Widget {
public:
    Button();
    static Button* create() { return make<Button>(); }
    static Button* create(const std::string& normal, const std::string& pressed = {},
                          const std::string& disabled = {}, TextureResType type = TextureResType::Local);
    // Has all three looks, and one more picture in the middle of each (tag kExtraTag). An empty pressed or
    // disabled picture is the normal one, in grey for the disabled look. Without an extra picture it's the
    // plain button.
    static Button* createWithExtraAbove(const std::string& normal, const std::string& pressed,
                                        const std::string& disabled, const std::string& extra,
                                        TextureResType type = TextureResType::Local);
    // The same with an extra picture for each look; an empty one is that of the normal look.
    static Button* createWithExtraAbove2(const std::string& normal, const std::string& pressed,
                                         const std::string& disabled, const std::string& extraNormal,
                                         const std::string& extraPressed = {},
                                         const std::string& extraDisabled = {},
                                         TextureResType type = TextureResType::Local);
    static constexpr int kExtraTag = 100;

    // A picture above all looks (a red dot, a mark), at a place in the button's own points. It grows with the
    // looks, and fades with the button only if that passes its opacity on. False if it's missing.
    bool AddExtraImgAboveBtn(const std::string& picture, const Vec2& place,
                             TextureResType type = TextureResType::Plist);
    // One node for each look: normal, pressed, disabled. Only that of the current look is seen.
    void AddExtraImgAboveBtn(const std::array<Node*, 3>& nodes);
    // Takes away all that were added so.
    void RemoveExtraImgAboveBtn();
    // The sprites of the looks: normal, pressed, disabled. Those that are absent are null.
    std::array<Sprite*, 3> GetBtnSpritePointer() const;

    void loadTextures(const std::string& normal, const std::string& pressed, const std::string& disabled = {},
                      TextureResType type = TextureResType::Local);
    // An empty name takes the look away; a missing picture leaves it as it is.
    void loadTextureNormal(const std::string& name, TextureResType type = TextureResType::Local);
    void loadTexturePressed(const std::string& name, TextureResType type = TextureResType::Local);
    void loadTextureDisabled(const std::string& name, TextureResType type = TextureResType::Local);
    void setScale9Enabled(bool enabled);
    bool isScale9Enabled() const { return m_scale9; }
    void setCapInsets(const Rect& capInsets);

    // Whether the looks grow by `scale` while it's pressed. Until it's said, they do, unless there is a
    // pressed picture other than the normal one.
    void setPressedActionEnabled(bool enabled) { m_zooms = enabled; }
    void setZoomScale(float scale) { m_zoomScale = scale; }
    float getZoomScale() const { return m_zoomScale; }

    void setTitleText(const std::string& text);
    std::string getTitleText() const;
    void setTitleColor(const Color3B& color);
    void setTitleFontSize(float size);
    void setTitleFontName(const std::string& font);
    void setTitleLabel(Label* label);
    // Null until there is a title.
    Label* getTitleRenderer() const { return m_title; }

    Size getVirtualRendererSize() const override;
    void setCascadeColorEnabled(bool enabled) override;
    void setCascadeOpacityEnabled(bool enabled) override;
    void onExit() override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onPressStateChanged() override;
    void onSizeChanged() override;

private:
    enum Look { kNormal, kPressed, kDisabled, kLooks, kAll = kLooks };
    // Holds what is seen with one look, or with all: grows as a whole.
    struct Pane : Node {
        Pane();
        void setPicture(Picture* picture);
        RefPtr<Picture> picture;
        using Node::addPart;
    };
    void loadLook(Look look, const std::string& name, TextureResType type);
    void addCaption(Look look, const std::string& picture, TextureResType type);
    Look currentLook() const;
    bool growsNow() const;
    Label* needTitle();

    std::array<RefPtr<Pane>, kLooks + 1> m_panes;
    std::vector<RefPtr<Node>> m_extras;
    RefPtr<Label> m_title;
    Rect m_capInsets;
    std::optional<bool> m_zooms;
    bool m_scale9 = false;
    float m_zoomScale = 0.1f, m_scaleNow = 1;
};

}  // namespace engine::ui
