// Where nodes stand, how they come and how they go.
#pragma once

#include <initializer_list>
#include <string>
#include <vector>

#include "framework/framework.h"

// Anchors.
inline constexpr Vec2 kMiddle = {0.5f, 0.5f}, kLeft = {0, 0.5f}, kRight = {1, 0.5f}, kLowerLeft = {0, 0},
                      kTopLeft = {0, 1};

// In the node's own points.
inline Vec2 CornerOf(const Node& node) { return {node.getContentSize().width, node.getContentSize().height}; }
inline Vec2 MiddleOf(const Node& node) { return CornerOf(node) / 2; }
// As large as it's shown.
inline float WidthOf(const Node* node) { return node->getContentSize().width * node->getScaleX(); }
inline float HeightOf(const Node* node) { return node->getContentSize().height * node->getScaleY(); }

// Where the node stands, in the points of another parent.
Vec2 PlaceIn(const Node* parent, const Node* node);

// Adds the child at that place and returns it.
template <class Child>
Child* PutAt(Node* parent, Child* child, const Vec2& place = {}, int z = 0, const std::string& name = {}) {
    child->setPosition(place);
    if (!name.empty()) child->setName(name);
    parent->addChild(child, z);
    return child;
}
// Holds other nodes.
Node* AddGroup(Node* parent, const Vec2& place = {}, int z = 0);
// Side by side around the row's origin; `lifts` moves each one up.
Node* CreateRow(const std::vector<Node*>& parts, float gap = 0, const std::vector<float>& lifts = {});

// At the end of the frame, for whoever is inside a callback of the node.
void RemoveSoon(Node* node);
void RemoveAfter(Node* node, float seconds);
// Takes the node off the stage, if there is one, and forgets it.
template <class Part>
void Discard(WeakRef<Part>& node) {
    if (node) node->removeFromParent();
    node = nullptr;
}

// Waits unseen, then fades in while it makes the first of its moves, and makes the others after that.
void ComeIn(Node* node, float delay, std::initializer_list<FiniteTimeAction*> moves);
void FadeInAfter(Node* node, float delay, float seconds = 0.2f);
struct ScaleStep {
    float seconds, scale;
};
Sequence* ScaleThrough(std::initializer_list<ScaleStep> steps);
void GrowFrom(Node* node, float scale, std::initializer_list<ScaleStep> steps = {{0.15f, 1}});
// Shows and hides in turn: for the second face of an activity's icon.
Action* BlinkForever(float shownSeconds, float hiddenSeconds, bool hiddenFirst);
