// A developer's panel in which a game can be tried out inside the running application.
#pragma once

#include <memory>

#include "common/workbench/SubGameTestDelegate.h"

// Nothing opens it until a developer adds the call.
class WorkbenchMainManager {
public:
    static WorkbenchMainManager* getInstance();

    // Does nothing while the parent is off stage.
    void ShowMainLayer(Node* parent);
    void RemoveMainLayer();
    void SetGameDelegate(std::unique_ptr<SubGameTestDelegate> delegate) { m_delegate = std::move(delegate); }
    void RemoveGameDelegate() { m_delegate = nullptr; }
    void ShowSubGameNode(ui::Layout* panel);

private:
    WeakRef<Node> m_layer;
    std::unique_ptr<SubGameTestDelegate> m_delegate;
};
