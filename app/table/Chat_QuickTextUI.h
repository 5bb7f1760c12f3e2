// The phrases of the chat panel, one below the other.
#pragma once

#include <vector>

#include "app/table/ChatData.h"
#include "framework/PZGameLayer.h"

class Chat_UI;

// Belongs to the panel, which it tells the phrase that was touched: at most one in three seconds, and never
// the same twice.
class Chat_QuickTextUI : public PZGameLayer {
public:
    Chat_QuickTextUI(Chat_UI* panel, const Size& size) : m_pPanel(panel), m_size(size) {}
    void onEnter() override;
    void setTouchEnabled(bool enabled, bool withoutListener = false, bool record = true) override;

private:
    ui::Widget* MakeRow(const std::string& text) const;
    void OnRowSelected(int row);
    void OnTimerQuickChat(float) { m_bReady = true; }

    Chat_UI* const m_pPanel;
    const Size m_size;
    std::vector<ChatTextInfo> m_vcText;
    WeakRef<ui::ListView> m_pList;
    bool m_bReady = true;
    int m_iLastRow = -1;
};
