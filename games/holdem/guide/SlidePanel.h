// A page that slides in from an edge of the table.
#pragma once

#include "framework/PZGameLayer.h"
#include "games/holdem/BTHem_Tool.h"

namespace ns_bouns_them_qv_game {

// While it's open, its cross closes it, and so does a tap beside it unless the guide runs.
class SlidePanel : public PZGameLayer {
public:
    void onEnter() override;
    void onExit() override;
    void onTouchesBegan(const std::vector<Touch*>&, Event*) override { CloseIfShown(); }
    bool IsShown() const { return m_bShown; }

protected:
    // The panel with its title and its cross.
    void AddPanel(const std::string& frame, const Size& size, const std::string& title, float crossX);
    // Calls `then` at the end. It counts as open from the end of the opening to the start of the closing.
    void Slide(bool opens, const Vec2& from, const Vec2& to, std::function<void()> then = {});
    virtual void Close() = 0;

    RefPtr<Sprite> m_pPanel;
    RefPtr<ui::Button> m_pCloseBtn;

private:
    void CloseIfShown();

    RefPtr<EventListener> m_pShield;  // keeps taps on the panel from what lies behind
    bool m_bShown = false;
};

}  // namespace ns_bouns_them_qv_game
