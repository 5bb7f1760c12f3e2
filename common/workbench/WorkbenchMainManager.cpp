#include "common/workbench/WorkbenchMainManager.h"

#include "common/workbench/WorkbenchMainLayer.h"

WorkbenchMainManager* WorkbenchMainManager::getInstance() {
    static auto* instance = new WorkbenchMainManager;
    return instance;
}

void WorkbenchMainManager::ShowMainLayer(Node* parent) {
    constexpr int kInFront = 10000;
    if (!parent || !parent->isRunning() || m_layer) return;
    m_layer = make<WorkbenchMainLayer>();
    parent->addChild(m_layer.get(), kInFront);
}

void WorkbenchMainManager::RemoveMainLayer() {
    if (m_layer) m_layer->removeFromParent();
}

void WorkbenchMainManager::ShowSubGameNode(ui::Layout* panel) {
    if (m_delegate) m_delegate->ShowSubGame(panel);
}
