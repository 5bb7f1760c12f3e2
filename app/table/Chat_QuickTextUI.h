// The phrases that players can send with a tap, one below the other.
#pragma once

#include <functional>
#include <vector>

#include "app/table/Chat_QuickTextSliderItem.h"
#include "framework/PZGameLayer.h"

// Tells its owner the phrase that was tapped: at most one in three seconds, and never the same twice in a
// row.
class Chat_QuickTextUI : public PZGameLayer {
public:
    using Callback = std::function<void(const ChatTextInfo& phrase)>;
    Chat_QuickTextUI(const Size& size, const QuickTextLook& look, std::vector<ChatTextInfo> phrases,
                     Callback onChosen)
        : m_size(size), m_look(look), m_vcText(std::move(phrases)), m_onChosen(std::move(onChosen)) {}
    void onEnter() override;
    void setTouchEnabled(bool enabled, bool withoutListener = false, bool record = true) override;
    // Also for the phrase that was told last.
    void CallBackSliderItemSelected(const Chat_QuickTextSliderItem* row);

private:
    void OnRowSelected(int row);
    void OnTimerQuickChat(float) { m_bReady = true; }

    const Size m_size;
    const QuickTextLook m_look;
    const std::vector<ChatTextInfo> m_vcText;
    const Callback m_onChosen;
    WeakRef<ui::ListView> m_pList;
    bool m_bReady = true;
    int m_iLastRow = -1;
};
