#include "lobby/news/popups/VK_PopupEventManager.h"

#include "app/BaseGlobal.h"
#include "framework/Text.h"
#include "lobby/logic/Shorthands.h"
#include "lobby/main/VK_QvLobbyLayer.h"

VK_PopupEventManager* VK_PopupEventManager::getInstance() {
    static VK_PopupEventManager manager;
    return &manager;
}

void VK_PopupEventManager::init() {
    m_login = ReadQueue(Logic().m_vcLoginEvent);
    m_return = ReadQueue(Logic().m_vcReturnEvent);
    m_iReturnLobbyPopEventNum = 0;
}

void VK_PopupEventManager::StartChain() {
    if (m_login.IsEmpty() && m_return.IsEmpty()) init();
    m_bIsPoping = true;
    m_shownSpecial.clear();
}

// Of groups with the same priority the last one holds.
VK_PopupEventManager::Queue VK_PopupEventManager::ReadQueue(const std::vector<PopupEventGroup>& records) {
    constexpr int kSpecialPriority = 9999;
    Queue queue;
    std::map<int, std::vector<int>, std::greater<>> groups;
    for (const PopupEventGroup& record : records) {
        const int priority = record.iGroupID;
        std::vector<int>& ids = priority == kSpecialPriority ? queue.special : (groups[priority] = {});
        for (const std::string& id : BaseGlobal::CutString(record.szEventID, ",")) ids.push_back(ToInt(id));
    }
    for (auto& [priority, ids] : groups) queue.groups.push_back(std::move(ids));
    return queue;
}

int VK_PopupEventManager::judgeEvent(int id) {
    VK_QvLobbyLayer* lobby = VK_QvLobbyLayer::sharedLobbyLayer();
    return lobby ? lobby->JudgeAutoLobbyEventById(id) : 0;
}

int VK_PopupEventManager::FindSpecial(Queue& queue) {
    while (queue.nextSpecial < queue.special.size()) {
        if (!m_bIsPoping) return 0;
        const int id = queue.special[queue.nextSpecial++];
        const int action = m_shownSpecial.contains(id) ? 0 : judgeEvent(id);
        if (action < 1) continue;
        m_shownSpecial.insert(id);
        return action;
    }
    queue.nextSpecial = 0;
    return 0;
}

int VK_PopupEventManager::FindInGroups(Queue& queue) {
    while (queue.nextGroup < queue.groups.size()) {
        if (!m_bIsPoping) return 0;
        const std::vector<int> ids = queue.groups[queue.nextGroup++];
        for (const int id : ids)
            if (const int action = judgeEvent(id); action >= 1) return action;
    }
    m_bIsPoping = false;
    queue.nextGroup = 0;
    return 0;
}

int VK_PopupEventManager::findLoginEvent() {
    if (m_login.groups.empty() && VK_LogicLayer::IsTestApk()) log("findLoginEvent m_bIsPoping false");
    return FindInGroups(m_login);
}

int VK_PopupEventManager::findReturnEvent() {
    constexpr int kMostAfterGame = 2;
    const bool logs = VK_LogicLayer::IsTestApk();
    if (m_iReturnLobbyPopEventNum >= kMostAfterGame) {
        if (logs) log("findReturnEvent m_iReturnLobbyPopEventNum %d", m_iReturnLobbyPopEventNum);
        m_bIsPoping = false;
        return 0;
    }
    if (!m_bIsPoping && logs) log("findReturnEvent m_bIsPoping false");
    const int action = FindInGroups(m_return);
    if (action >= 1) ++m_iReturnLobbyPopEventNum;
    return action;
}
