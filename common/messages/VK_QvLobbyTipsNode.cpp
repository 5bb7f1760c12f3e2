#include "common/messages/VK_QvLobbyTipsNode.h"

#include "common/ComMethod.h"
#include "common/messages/LineStack.h"
#include "framework/Text.h"

namespace {

constexpr int kArrowInMiddle = 10000;

// What depends on the side that the arrow is on.
struct Side {
    Vec2 edge;       // where the arrow lies, in parts of the bubble's size
    float rotation;  // of the arrow, in degrees
    Vec2 awayFromTarget;
};
const Side kSides[] = {
    {{0, 0.5f}, 90, {1, 0}}, {{0.5f, 0}, 0, {0, 1}}, {{1, 0.5f}, -90, {-1, 0}}, {{0.5f, 1}, 180, {0, -1}}};

std::vector<Label*> CreateLines(const std::string& text, const TipsLook& look) {
    const auto size = static_cast<float>(look.fontSize);
    const TextHAlignment alignment = look.alignment == 2 ? TextHAlignment::Left : TextHAlignment::Center;
    std::vector<Label*> lines;
    for (const std::string& line : CutString(text, kLineEnd)) {
        Label* label = ComMethod::CreateThaiDefaultTTFLabel(line, size, alignment);
        label->setColor(look.color);
        lines.push_back(label);
    }
    const auto maxWidth = static_cast<float>(look.maxWidth);
    if (lines.size() == 1 && lines[0]->getContentSize().width > maxWidth) lines[0]->setWidth(maxWidth);
    return lines;
}

Node* CreateBubble(const std::string& text, const TipsLook& look) {
    const std::vector<Label*> labels = CreateLines(text, look);
    const float lineHeight = labels[0]->getLineHeight();
    LineStack lines(lineHeight);
    for (Label* label : labels) lines.Add(label);

    const Size size{lines.Width() + lineHeight, lines.Height() + 0.8f * lineHeight};
    auto* bubble = Scale9Sprite::createWithSpriteFrameName(look.bubbleFrame, {15, 15, 16, 16});
    bubble->setPreferredSize(size);
    bubble->setCascadeOpacityEnabled(true);
    const float above = (labels.size() == 1 ? 0.28f : 0.4f) * lineHeight + 5;
    lines.AddTo(bubble, {size.width / 2, size.height - above});
    return bubble;
}

// The bubble then hangs on the point at which the arrow is.
void AddArrow(Node* bubble, const TipsLook& look, const Side& side) {
    const Size& size = bubble->getContentSize();
    Vec2 place{side.edge.x * size.width, side.edge.y * size.height};
    if (side.awayFromTarget.x == 0 && look.arrow < kArrowInMiddle) place.x = static_cast<float>(look.arrow);
    bubble->setAnchorPoint({place.x / size.width, place.y / size.height});

    auto* arrow = Sprite::createWithSpriteFrameName(look.arrowFrame);
    arrow->setPosition(place - side.awayFromTarget * (2 + look.arrowGap));
    arrow->setRotation(side.rotation);
    bubble->addChild(arrow);
}

}  // namespace

Node* VK_QvLobbyTipsNode::CreateTipsNode(const std::string& text, const TipsLook& look) {
    if (text.empty()) return nullptr;
    Node* tips = Node::create();
    tips->setCascadeColorEnabled(true);
    tips->setCascadeOpacityEnabled(true);
    Node* bubble = CreateBubble(text, look);
    tips->addChild(bubble);
    if (look.side < kArrowLeft || look.side > kArrowTop) return tips;

    const Side& side = kSides[look.side];
    if (look.arrow > 0) AddArrow(bubble, look, side);
    if (look.bob > 0) {
        const Vec2 way = side.awayFromTarget * static_cast<float>(look.bob);
        tips->runAction(
            RepeatForever::create(Sequence::create(MoveBy::create(0.4f, way), MoveBy::create(0.6f, -way))));
    }
    return tips;
}
