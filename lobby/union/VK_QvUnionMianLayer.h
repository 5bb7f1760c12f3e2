// The window of the player's union. It has the tabs; what they show are pages, one at a time.
#pragma once

#include <array>

#include "framework/PZGameLayer.h"

class VK_QvUnionMianLayer : public PZGameLayer {
public:
    enum Tab { kMembers, kTasks, kStore, kTabCount };

    // The player's own profile reports to the host.
    explicit VK_QvUnionMianLayer(Node* host) : m_pHost(host) {}
    void onEnter() override;
    void onBtnClose();
    void ChangeUI(Tab tab);

    // --- for the pages
    // The red dot of the tasks' tab.
    void CheckBtnUnionXHD();
    // Closes the window. Without another player's id the chat is that of the union.
    void CallBackGotoChat(int userId);
    void CallBackShowUserDetail(int userId);

private:
    void AddTab(Node* frame, Tab tab);
    void OnClicLeftUnionBtn(Tab pressed);
    Node* CreatePage(Tab tab);

    WeakRef<Node> m_pHost, m_pPage;
    std::array<RefPtr<ui::Button>, kTabCount> m_pTabButtons;
    std::array<RefPtr<Node>, kTabCount> m_pTabOverlays;
};
