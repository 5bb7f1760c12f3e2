// Removes nodes at the end of the frame.
#pragma once

#include <vector>

#include "framework/framework.h"

// For whoever is inside a callback of the very node that should go.
class PZRemoveChildManage {
public:
    static PZRemoveChildManage* sharedRemoveChildManage();

    // Its child layers hear no touches from now on. A child that is off stage, or no longer this parent's
    // when its time comes, is left alone. Without a parent it's removed from whichever it has then.
    void RemoveChild(Node* child, Node* parent = nullptr);
    // After each frame. What is queued meanwhile waits for the next one.
    void RemoveAllChild();

private:
    struct RemoveChildElement {
        RefPtr<Node> child, parent;
        bool operator==(const RemoveChildElement&) const = default;
    };
    std::vector<RemoveChildElement> m_vcRemoveChild;
};
