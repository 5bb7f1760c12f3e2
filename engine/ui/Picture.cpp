#include "engine/ui/Picture.h"

#include "engine/scene/Director.h"

namespace engine::ui {

Picture* Picture::create(const std::string& name, TextureResType type) {
    Picture* picture = create();
    return picture->load(name, type) ? picture : nullptr;
}

bool Picture::load(const std::string& name, TextureResType type) {
    if (name.empty()) return false;
    if (!(type == TextureResType::Local ? initWithFile(name) : initWithSpriteFrameName(name))) return false;
    m_name = name;
    m_type = type;
    m_ownSize = getSpriteFrame()->getOriginalSize() * (1 / Director::getInstance()->getContentScaleFactor());
    return true;
}

void Picture::cutOut(const Rect& rect) {
    setTextureRect(rect);
    m_ownSize = rect.size;
}

void Picture::setScale9(bool enabled, const Rect& capInsets) {
    enabled ? setCenterRect(capInsets) : removeCenterRect();
}

void Picture::fit(const Size& box, bool fills) {
    setContentSize(fills ? box : m_ownSize);
    setPosition(box.width / 2, box.height / 2);
}

}  // namespace engine::ui
