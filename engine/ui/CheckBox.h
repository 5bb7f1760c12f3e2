#pragma once

#include <array>

#include "engine/ui/Picture.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

// A box with a cross that a click sets and takes away.
class CheckBox : public Widget {
public:
    using SelectCallback = std::function<void(Ref* box, bool selected)>;
    CheckBox();
    static CheckBox* create() { return make<CheckBox>(); }
    static CheckBox* create(const std::string& background, const std::string& cross,
                            TextureResType type = TextureResType::Local);
    // Those for the pressed and the disabled look may be empty.
    void loadTextures(const std::string& background, const std::string& backgroundPressed,
                      const std::string& cross, const std::string& backgroundDisabled,
                      const std::string& crossDisabled, TextureResType type = TextureResType::Local);
    // Doesn't call the listener.
    void setSelected(bool selected);
    bool isSelected() const { return m_selected; }
    void addEventListener(SelectCallback callback) { m_onSelect = std::move(callback); }
    // Null if there is no picture.
    Sprite* getRendererBackground() const { return m_pictures[kBackground]; }
    Size getVirtualRendererSize() const override;

protected:
    Widget* createCloneInstance() const override { return create(); }
    void copySpecialProperties(const Widget& model) override;
    void onPressStateChanged() override;
    void onSizeChanged() override;
    void onClicked() override;

private:
    enum Part { kBackground, kBackgroundPressed, kBackgroundDisabled, kCross, kCrossDisabled, kParts };
    void loadPart(Part part, const std::string& name, TextureResType type);

    std::array<RefPtr<Picture>, kParts> m_pictures;
    bool m_selected = false;
    SelectCallback m_onSelect;
};

}  // namespace engine::ui
