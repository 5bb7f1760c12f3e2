#include "common/pieces/Placing.h"

#include "framework/PZRemoveChildManage.h"

Vec2 PlaceIn(const Node* parent, const Node* node) {
    const Node* own = node->getParent();
    if (!own || !parent || own == parent) return node->getPosition();
    return parent->convertToNodeSpace(own->convertToWorldSpace(node->getPosition()));
}

Node* AddGroup(Node* parent, const Vec2& place, int z) {
    Node* group = Node::create();
    group->setCascadeOpacityEnabled(true);
    return PutAt(parent, group, place, z);
}

Node* CreateRow(const std::vector<Node*>& parts, float gap, const std::vector<float>& lifts) {
    float x = gap / 2;
    for (const Node* part : parts) x -= (WidthOf(part) + gap) / 2;
    Node* row = Node::create();
    row->setCascadeOpacityEnabled(true);
    for (size_t i = 0; i < parts.size(); ++i) {
        parts[i]->setAnchorPoint(kLeft);
        PutAt(row, parts[i], {x, i < lifts.size() ? lifts[i] : 0});
        x += WidthOf(parts[i]) + gap;
    }
    return row;
}

void RemoveSoon(Node* node) { PZRemoveChildManage::sharedRemoveChildManage()->RemoveChild(node); }

void RemoveAfter(Node* node, float seconds) {
    node->runAction(Sequence::create(DelayTime::create(seconds), RemoveSelf::create()));
}

void ComeIn(Node* node, float delay, std::initializer_list<FiniteTimeAction*> moves) {
    FiniteTimeAction* first = *moves.begin();
    Steps steps = {DelayTime::create(delay), Spawn::create(first, FadeIn::create(first->getDuration()))};
    steps.insert(steps.end(), moves.begin() + 1, moves.end());
    node->setCascadeOpacityEnabled(true);
    node->setOpacity(0);
    node->runAction(Sequence::create(steps));
}

void FadeInAfter(Node* node, float delay, float seconds) {
    ComeIn(node, delay, {DelayTime::create(seconds)});
}

Sequence* ScaleThrough(std::initializer_list<ScaleStep> steps) {
    Steps actions;
    for (const ScaleStep& step : steps) actions.push_back(ScaleTo::create(step.seconds, step.scale));
    return Sequence::create(actions);
}

void GrowFrom(Node* node, float scale, std::initializer_list<ScaleStep> steps) {
    node->setScale(scale);
    node->runAction(ScaleThrough(steps));
}

Action* BlinkForever(float shownSeconds, float hiddenSeconds, bool hiddenFirst) {
    constexpr float kFade = 0.1f;
    FiniteTimeAction* hide = Sequence::create({FadeTo::create(kFade, 0), DelayTime::create(hiddenSeconds)});
    FiniteTimeAction* show = Sequence::create({FadeTo::create(kFade, 255), DelayTime::create(shownSeconds)});
    return RepeatForever::create(hiddenFirst ? Sequence::create({hide, show})
                                             : Sequence::create({show, hide}));
}
