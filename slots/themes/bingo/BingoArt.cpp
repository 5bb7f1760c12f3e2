#include "slots/themes/bingo/BingoArt.h"

#include "common/ComMethod.h"

namespace SLOTCOMMON_NS::Bingo {

ExSkeletonAnimation* AddSkinned(Node* parent, const std::string& skeleton, const Motion& motion,
                                const Vec2& place, int z, const std::string& skin) {
    ExSkeletonAnimation* added = AddSkeleton(parent, skeleton, {}, place, z);
    added->setSkin(skin);
    PlayMotion(added, motion);
    return added;
}

Label* AddAmountLabel(Node* parent, const std::string& font, int64_t coins, const Vec2& place, float width) {
    Label* label = Label::createWithBMFont(font, ComMethod::GetMonyString(coins));
    const float needed = label->getContentSize().width;
    if (needed > width) label->setScaleX(width / needed);
    label->setPosition(place);
    parent->addChild(label);
    return label;
}

Node* ScenePart(Node* parent, const std::string& name) {
    if (!parent->find(name)) parent->addChild(Node::create(), 0, name);
    return parent->find(name);
}

}  // namespace SLOTCOMMON_NS::Bingo
