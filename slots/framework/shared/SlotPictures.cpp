/*
 * Looks a name up among the frames of loaded sheets first and falls back to a file, so a sheet
 * must be loaded before its pictures are asked for by frame name. The Add functions build on the
 * Create ones and hand the result to PutAt.
 */
#include "slots/framework/shared/SlotPictures.h"

namespace SLOTCOMMON_NS {

Sprite* CreateSlotPicture(const std::string& name) {
    SpriteFrame* frame = SpriteFrameCache::getInstance()->findSpriteFrame(name);
    return frame ? Sprite::createWithSpriteFrame(frame) : Sprite::create(name);
}

Sprite* AddSlotPicture(Node* parent, const std::string& name, const Vec2& place) {
    return PutAt(parent, CreateSlotPicture(name), place);
}

// Both lookups come before the change, so a name that neither finds leaves the node untouched.
void ChangeSlotPicture(Node* picture, const std::string& name) {
    if (SpriteFrameCache::getInstance()->findSpriteFrame(name))
        ChangePicture(picture, name);
    else if (TextureCache::getInstance()->addImage(name))
        ChangePicture(picture, name, ui::TextureResType::Local);
}

// The left half is anchored at its right edge and moved right by the overlap, the mirrored one the
// other way round. At 300 wide with an overlap of 1 they cover -299 to 1 and -1 to 299.
Node* CreateSlotHalves(const std::string& name, float overlap) {
    Node* both = Node::create();
    for (const float side : {-1.0f, 1.0f}) {
        Sprite* half = CreateSlotPicture(name);
        half->setFlippedX(side > 0);
        half->setAnchorPoint({side > 0 ? 0.0f : 1.0f, 0.5f});
        PutAt(both, half, {-side * overlap, 0});
    }
    return both;
}

Node* CreateSlotStretched(const std::string& name, const Size& size, const Rect& insets) {
    SpriteFrame* frame = SpriteFrameCache::getInstance()->findSpriteFrame(name);
    auto* picture =
        frame ? Scale9Sprite::createWithSpriteFrame(frame, insets) : Scale9Sprite::create(name, insets);
    picture->setPreferredSize(size);
    return picture;
}

Node* AddSlotStretched(Node* parent, const std::string& name, const Size& size, const Vec2& place,
                       const Rect& insets, int z) {
    return PutAt(parent, CreateSlotStretched(name, size, insets), place, z);
}

void LiftCaption(ui::Button* button, float lift) {
    for (Sprite* sprite : button->GetBtnSpritePointer()) {
        Node* caption = sprite ? sprite->getChildByTag(ui::Button::kExtraTag) : nullptr;
        if (caption) caption->setPosition(MiddleOf(*sprite) + Vec2(0, lift));
    }
}

}  // namespace SLOTCOMMON_NS
