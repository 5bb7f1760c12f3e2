#include "common/workbench/WorkbenchMainLayer.h"

#include "common/ComMethod.h"
#include "common/workbench/WorkbenchMainManager.h"

void WorkbenchMainLayer::onEnter() {
    PZGameLayer::onEnter();
    Node* view = ComMethod::CreateMyCSNode("workbench/Workbench_MainNode.csb");
    addChild(view);
    auto* panel = view->find<ui::Layout>("Panel_1");
    auto* add = view->find<ui::Button>("Button_AddTest");
    auto* close = view->find<ui::Button>("Button_Close");
    if (!panel || !add || !close) return;
    add->addClickEventListener(
        [panel](Ref*) { WorkbenchMainManager::getInstance()->ShowSubGameNode(panel); });
    close->addClickEventListener([](Ref*) { WorkbenchMainManager::getInstance()->RemoveMainLayer(); });
}
