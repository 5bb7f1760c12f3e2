#include "common/pieces/Pictures.h"

Sprite* CreateFrame(const std::string& frame, float scale) {
    Sprite* sprite = Sprite::createWithSpriteFrameName(frame);
    sprite->setScale(scale);
    sprite->setCascadeOpacityEnabled(true);
    return sprite;
}

Sprite* AddFrame(Node* parent, const std::string& frame, const Vec2& place, const PictureLook& look) {
    Sprite* sprite = CreateFrame(frame, look.scale);
    sprite->setAnchorPoint(look.anchor);
    return PutAt(parent, sprite, place, look.z, look.name);
}

Sprite* AddStretched(Node* parent, const std::string& frame, const Size& size, const Vec2& place,
                     const PictureLook& look) {
    Sprite* sprite = Scale9Sprite::createWithSpriteFrameName(frame, look.insets);
    const Size own = sprite->getContentSize();
    sprite->setContentSize(
        {size.width > 0 ? size.width : own.width, size.height > 0 ? size.height : own.height});
    sprite->setScale(look.scale);
    sprite->setAnchorPoint(look.anchor);
    sprite->setCascadeOpacityEnabled(true);
    return PutAt(parent, sprite, place, look.z, look.name);
}

void StrikeThrough(Label* label, const std::string& frame, float extra) {
    label->setCascadeOpacityEnabled(true);
    AddStretched(label, frame, {label->getContentSize().width + extra, 2}, MiddleOf(*label));
}

ProgressTimer* AddBar(Node* parent, const std::string& frame, float percent) {
    ProgressTimer* bar = ProgressTimer::create(CreateFrame(frame));
    bar->setType(ProgressTimer::Type::Bar);
    bar->setMidpoint(kLeft);
    bar->setBarChangeRate({1, 0});
    bar->setPercentage(percent);
    return PutAt(parent, bar, MiddleOf(*parent));
}

Sprite* CreateFrameIfLoaded(const std::string& name) {
    SpriteFrame* frame = SpriteFrameCache::getInstance()->getSpriteFrameByName(name);
    return frame ? Sprite::createWithSpriteFrame(frame) : nullptr;
}

void AddSheets(PZGameLayer* layer, std::initializer_list<const char*> sheets) {
    for (const char* sheet : sheets) layer->AddPlist(sheet);
}

PictureSource FindPicture(const std::string& name) {
    const std::string file = FileUtils::getInstance()->getWritablePath() + name;
    if (!name.empty() && FileUtils::getInstance()->isFileExist(file))
        return {file, ui::TextureResType::Local};
    return {name, ui::TextureResType::Plist};
}

bool HasPicture(const std::string& name) {
    return FindPicture(name).type == ui::TextureResType::Local ||
           SpriteFrameCache::getInstance()->getSpriteFrameByName(name);
}

Sprite* CreatePicture(const std::string& name) {
    const PictureSource source = FindPicture(name);
    return source.type == ui::TextureResType::Local ? Sprite::create(source.name)
                                                    : Sprite::createWithSpriteFrameName(source.name);
}

void ChangePicture(Node* part, const std::string& name, ui::TextureResType type) {
    if (auto* image = dynamic_cast<ui::ImageView*>(part)) image->loadTexture(name, type);
    if (auto* button = dynamic_cast<ui::Button*>(part)) button->loadTextureNormal(name, type);
    if (auto* sprite = dynamic_cast<Sprite*>(part))
        type == ui::TextureResType::Plist ? sprite->setSpriteFrame(name) : sprite->setTexture(name);
}
