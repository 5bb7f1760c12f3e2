#include "framework/PZRemoveChildManage.h"

PZRemoveChildManage* PZRemoveChildManage::sharedRemoveChildManage() {
    static auto* instance = new PZRemoveChildManage;
    return instance;
}

void PZRemoveChildManage::RemoveChild(Node* child, Node* parent) {
    if (!child || !child->isRunning()) return;
    for (const RefPtr<Node>& inner : Node::Children(child->getChildren())) {
        if (dynamic_cast<Layer*>(inner.get())) inner->setTouchSwitches({});
    }
    RemoveChildElement element{child, parent};
    if (std::ranges::find(m_vcRemoveChild, element) == m_vcRemoveChild.end()) {
        m_vcRemoveChild.push_back(std::move(element));
    }
}

void PZRemoveChildManage::RemoveAllChild() {
    for (const auto& [child, parent] : std::exchange(m_vcRemoveChild, {})) {
        if (child->isRunning() && (!parent || parent == child->getParent())) child->removeFromParent();
    }
}
