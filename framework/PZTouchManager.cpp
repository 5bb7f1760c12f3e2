#include "framework/PZTouchManager.h"

namespace {

bool IsAllParentRunning(const Node* node) {
    while (node && node->isRunning()) node = node->getParent();
    return !node;
}

}  // namespace

PZTouchManager* PZTouchManager::sharedTouchManager() {
    static auto* instance = new PZTouchManager;
    return instance;
}

// Switching one may bring others on stage or remove them.
std::vector<RefPtr<Node>> PZTouchManager::AllNodes() const {
    std::vector<RefPtr<Node>> nodes;
    for (const auto& [node, element] : m_elements) nodes.emplace_back(node);
    return nodes;
}

void PZTouchManager::DisableAllTouch(const Node* modal) {
    m_modals.push_back(modal);
    for (const RefPtr<Node>& node : AllNodes()) {
        const auto found = m_elements.find(node);
        if (found == m_elements.end() || !IsAllParentRunning(node)) continue;
        found->second.disabledBy.push_back(modal);
        node->setTouchSwitches({});
    }
}

void PZTouchManager::RecoverAllTouch(const Node* modal) {
    if (std::erase(m_modals, modal) == 0) return;
    for (const RefPtr<Node>& node : AllNodes()) {
        const auto found = m_elements.find(node);
        if (found == m_elements.end()) continue;
        PZTouchElement& element = found->second;
        if (std::erase(element.disabledBy, modal) > 0 && element.disabledBy.empty()) {
            node->setTouchSwitches(element.switches);
        }
    }
}

bool PZTouchManager::IsInFront(Node* node) const {
    const auto found = m_elements.find(node);
    return found != m_elements.end() && found->second.disabledBy.empty();
}

void* PZTouchManager::nodeEntered(Node* node) {
    return &m_elements.insert_or_assign(node, PZTouchElement{node->getTouchSwitches(), {}}).first->second;
}

void PZTouchManager::nodeExits(Node* node) {
    const auto element = m_elements.extract(node);
    if (!element.empty() && !element.mapped().disabledBy.empty()) {
        node->setTouchSwitches(element.mapped().switches);
    }
}

void PZTouchManager::touchSwitched(Node* node, bool on) {
    const auto found = m_elements.find(node);
    if (found != m_elements.end()) found->second.switches.touch = on;
}

void PZTouchManager::keysSwitched(Node* node, bool on) {
    const auto found = m_elements.find(node);
    if (found != m_elements.end()) found->second.switches.keys = on;
}
