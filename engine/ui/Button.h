// A button with three looks, each of which may be absent.
#pragma once

#include <array>

#include "engine/draw/Sprite.h"
#include "engine/text/Label.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

class Button : public Widget {
public:
    Button();
    static Button* create() { return make<Button>(); }
    static Button* create(const std::string& normal, const std::string& pressed = {}, const std::string& disabled = {},
                          TextureResType type = TextureResType::Local);
    // One more picture, centred above each look (tag kExtraTag) and pressed with it. An empty pressed or disabled
    // picture is the normal one; a missing disabled one is greyed; a pressed picture of its own switches the zoom
    // off. Null if the pictures are missing; without an extra picture the plain button.
    static Button* createWithExtraAbove(const std::string& normal, const std::string& pressed,
                                        const std::string& disabled, const std::string& extra,
                                        TextureResType type = TextureResType::Local);
    // The same with an extra picture for each look.
    static Button* createWithExtraAbove2(const std::string& normal, const std::string& pressed,
                                         const std::string& disabled, const std::string& extraNormal,
                                         const std::string& extraPressed, const std::string& extraDisabled,
                                         TextureResType type = TextureResType::Local);
    static constexpr int kExtraTag = 100;
    // Another picture above all looks, `offset` from their middle; false if it's missing.
    bool AddExtraImgAboveBtn(const std::string& picture, const Vec2& offset, TextureResType type = TextureResType::Plist,
                             int tag = kExtraTag);
    void RemoveExtraImgAboveBtn(int tag = kExtraTag);
    // The sprites of the looks: normal, pressed, disabled. Those that are absent are null.
    std::array<Sprite*, 3> GetBtnSpritePointer() const;

    void loadTextures(const std::string& normal, const std::string& pressed, const std::string& disabled = {},
                      TextureResType type = TextureResType::Local);
    void loadTextureNormal(const std::string& name, TextureResType type = TextureResType::Local);
    void loadTexturePressed(const std::string& name, TextureResType type = TextureResType::Local);
    void loadTextureDisabled(const std::string& name, TextureResType type = TextureResType::Local);
    void setScale9Enabled(bool enabled);
    void setCapInsets(const Rect& capInsets);

    // The button grows by `scale` while it's pressed.
    void setPressedActionEnabled(bool enabled) { m_zooms = enabled; }
    void setZoomScale(float scale) { m_zoomScale = scale; }
    float getZoomScale() const { return m_zoomScale; }

    void setTitleText(const std::string& text);
    std::string getTitleText() const;
    void setTitleColor(const Color3B& color);
    void setTitleFontSize(float size);
    void setTitleFontName(const std::string& fontFile);
    void setTitleLabel(Label* label);
    Label* getTitleRenderer() const { return m_title; }
    Size getVirtualRendererSize() const override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onPressStateChanged() override;
    void onSizeChanged() override;

private:
    enum Look { kNormal, kPressed, kDisabled, kLooks };
    struct Picture {
        std::string          name;
        TextureResType       type = TextureResType::Local;
        RefPtr<Scale9Sprite> sprite;
    };
    void loadLook(Look look, const std::string& name, TextureResType type);

    std::array<Picture, kLooks> m_looks;
    RefPtr<Label>               m_title;
    Rect                        m_capInsets;
    bool                        m_scale9 = false, m_zooms = true;
    float                       m_zoomScale = 0.1f;
};

}  // namespace engine::ui
