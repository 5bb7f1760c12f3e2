// A picture that widgets are built of.
#pragma once

#include "engine/draw/Sprite.h"
#include "engine/ui/Widget.h"

namespace engine::ui {

// Knows its picture by name, and its size before it was stretched.
class Picture : public Sprite {
public:
    static Picture* create() { return make<Picture>(); }
    // Null if there is no such picture.
    static Picture* create(const std::string& name, TextureResType type);
    // False if there is no such picture; then it keeps the one that it has.
    bool load(const std::string& name, TextureResType type);
    const std::string& getFile() const { return m_name; }
    TextureResType getType() const { return m_type; }
    const Size& getOwnSize() const { return m_ownSize; }

    // Shows only that part of the picture: points from its upper left corner.
    void cutOut(const Rect& rect);
    // Whether only the part within the cap insets stretches.
    void setScale9(bool enabled, const Rect& capInsets);
    // In the middle of a box: as large as that, or with its own size.
    void fit(const Size& box, bool fills);

private:
    std::string m_name;
    TextureResType m_type = TextureResType::Local;
    Size m_ownSize;
};

}  // namespace engine::ui
