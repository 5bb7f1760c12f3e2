// The order in which the lobby's windows pop up, as the server has set it.
#pragma once

#include <functional>
#include <map>
#include <set>
#include <vector>

struct PopupEventGroup;

// Has one queue for the arrival after the login and one for the return from a game. Whether an event may show
// is the lobby's to say. Searches answer the lobby's action for the next one that does, or 0.
class VK_PopupEventManager {
public:
    static VK_PopupEventManager* getInstance();

    // Takes over the lists that the server has sent last, and begins at their tops.
    void init();
    // Searches find nothing before it, nor after the groups have run out. Lists that have come only since the
    // login count from now on.
    void StartChain();

    // Special events come before each group, and each of them once a chain.
    int checkSpecialLoginEvents() { return FindSpecial(m_login); }
    int checkSpecialReturnEvents() { return FindSpecial(m_return); }
    // One event of each group, from the highest priority down; after a game two in all.
    int findLoginEvent();
    int findReturnEvent();

private:
    struct Queue {
        std::vector<std::vector<int>> groups;
        std::vector<int> special;
        size_t nextGroup = 0, nextSpecial = 0;

        bool IsEmpty() const { return groups.empty() && special.empty(); }
    };

    VK_PopupEventManager() { init(); }
    static Queue ReadQueue(const std::vector<PopupEventGroup>& records);
    static int judgeEvent(int id);
    int FindSpecial(Queue& queue);
    int FindInGroups(Queue& queue);

    Queue m_login, m_return;
    std::set<int> m_shownSpecial;
    bool m_bIsPoping = false;
    int m_iReturnLobbyPopEventNum = 0;
};
