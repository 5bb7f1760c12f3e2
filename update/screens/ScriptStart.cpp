#include "update/screens/ScriptStart.h"

#include "lobby/main/CommonEvent.h"
#include "lobby/main/RunningLobby.h"

ScriptStart::ScriptStart() {
    const VK_QvLobbyLayer* lobby = RunningLobby();
    m_bLobbyWasVisible = lobby && lobby->isVisible();
}

bool ScriptStart::Run(const std::string& mainScript) {
    const RefPtr<Node> scene = Director::getInstance()->getRunningScene();
    const auto before = scene->getChildren();
    const bool runs = ScriptHost::getInstance()->executeScriptFile(mainScript);
    m_added.clear();
    for (const RefPtr<Node>& child : scene->getChildren())
        if (std::ranges::find(before, child) == before.end()) m_added.emplace_back(child);
    return runs;
}

void ScriptStart::Clear() {
    for (const WeakRef<Node>& node : std::exchange(m_added, {}))
        if (node) node->removeFromParent();
}

void ScriptStart::ShowHidden() const {
    VK_QvLobbyLayer* lobby = RunningLobby();
    if (VK_LogicLayer::m_iIsInSlotGame >= 1)
        Director::getInstance()->getEventDispatcher()->dispatchCustomEvent("CREATE_DIGDIG_INFULL_REFRESH");
    else if (m_bLobbyWasVisible && lobby && !lobby->isVisible())
        lobby->CallBackCommEvent(kCommonScriptGameHasEnded, 0, 0, 0, 0, 0);
}
