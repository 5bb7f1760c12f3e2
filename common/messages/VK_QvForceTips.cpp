#include "common/messages/VK_QvForceTips.h"

#include "common/PointingHand.h"

VK_QvForceTips* VK_QvForceTips::sharedForceTips() {
    static auto* tips = new VK_QvForceTips;  // keeps its first reference to the end
    return tips;
}

void VK_QvForceTips::ShowForceTips(PZGameLayer* layer, const Rect& opening, const Vec2& bubble,
                                   const Vec2& hand, const std::string& text, const TipsLook& look) {
    constexpr int kZOrder = 100000, kHandZOrder = 3;
    removeFromParent();
    if (!layer || !layer->isRunning()) return;
    m_opening = opening;
    layer->addChild(this, kZOrder);
    addChild(CreateCover());

    if (Node* tips = VK_QvLobbyTipsNode::CreateTipsNode(text, look)) {
        tips->setPosition(bubble);
        addChild(tips);
    }
    auto* finger = Sprite::createWithSpriteFrameName("VZ_lb_shou.png");
    const bool isBelow = look.side == kArrowBottom;
    finger->setFlippedX(isBelow || look.side == kArrowRight);
    finger->setFlippedY(isBelow);
    const bool isAside = look.side == kArrowLeft || look.side == kArrowRight;
    addChild(PointAt(finger, hand, {isAside ? 13.0f : -13.0f, 13}), kHandZOrder);
}

Node* VK_QvForceTips::CreateCover() const {
    auto* hole = Scale9Sprite::createWithSpriteFrameName("JVVZ_lb_tips_bg.png");
    hole->setPreferredSize(m_opening.size);
    hole->setPosition(m_opening.origin + Vec2{m_opening.size.width / 2, m_opening.size.height / 2});

    ClippingNode* cover = ClippingNode::create(hole);
    cover->setAlphaThreshold(0.1f);
    cover->setInverted(true);
    LayerColor* dark = LayerColor::create({0, 0, 0, 220});
    dark->setPosition(convertToNodeSpace({}));
    cover->addChild(dark);
    return cover;
}

void VK_QvForceTips::onEnter() {
    PZGameLayer::onEnter();
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
}

bool VK_QvForceTips::onTouchBegan(Touch* touch, Event*) {
    return !m_opening.containsPoint(convertToNodeSpace(touch->getLocation()));
}
