#include "framework/PZImageSprite.h"

PZImageSprite* PZImageSprite::spriteWithFile(const std::string& file, PZGameLayer* layer) {
    auto* sprite = make<PZImageSprite>();
    if (!sprite->initWithFile(file)) return nullptr;
    if (layer) layer->AddTextureNoLoad(file);
    return sprite;
}
