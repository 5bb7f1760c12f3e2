// An island on the map of gifts.
#pragma once

#include <functional>
#include <string>

#include "common/animation/ExSkeletonAnimation.h"

// Shows its awards and, until it's claimed, a button. The last one is larger, and holds the award for all.
class IslandNode : public Node {
public:
    // The caption, which may be null, is placed in the button's points.
    IslandNode(const std::string& awards, int state, bool isLast, Node* caption,
               std::function<void()> tapped);

    // The skeleton of all that is on the map, at play and under that name.
    static ExSkeletonAnimation* AddEffect(Node* parent, const char* name, const std::string& once,
                                          const std::string& loop, const Vec2& place = {});
    static constexpr Color3B kGrey = {180, 180, 180};  // of what was claimed

    void ShowItemCompeleAni();
    void ShowItemUnLockAni();

private:
    void AddButton(Node* caption, std::function<void()> tapped);
    void ShowOpen(const char* light);
    void AddFlag(const std::string& entrance);

    const bool m_isLast;
    Node* m_pAwards;
    WeakRef<Node> m_pButton;
};
